/*
 * Sends equal questions once and shares the answer among all who asked. ask() files each asker
 * under the bytes of the question; answered() takes the entry out, lets tell() read the reply and
 * settle the askers, and then asks again for those who need a newer answer. While a reply is
 * handled, Occasion describes it, and through it the questions of its handlers inherit the guards
 * that are still held.
 */
#include "net/questions.h"

#include <algorithm>
#include <utility>

#include "base/inAnyCase.h"
#include "net/networkView.h"
#include "net/pressed.h"

namespace {

// Ties two guards into one that holds both until its last copy is gone. If one is null the other
// is returned as it is, and two nulls give null.
std::shared_ptr<void> both(std::shared_ptr<void> one, std::shared_ptr<void> other) {
    if (!one || !other) return one ? one : other;
    return std::make_shared<std::pair<std::shared_ptr<void>, std::shared_ptr<void>>>(std::move(one), std::move(other));
}

// What a deed leaves resting until the player sees what became of it. An equal question that only brings the screen up
// to date may have joined it, and must end.
std::shared_ptr<void> heldByDeeds(const auto& askers) {
    std::shared_ptr<void> held;
    for (const auto& asker : askers)
        if (asker.isDeed) held = both(held, asker.followUp.until);
    return held;
}

}  // namespace

void Questions::ask(const Bytes& question, int subject, Life& life, FollowUp then, const Call& post) {
    then.until = both(std::move(then.until), Occasion.held);
    // The button is captured now, since Pressed may be another one when the answer comes.
    if (Pressed)
        then.refused = [pressed = Pressed, refused = std::move(then.refused)](int feedback) {
            // The server may have carried out a lost order that reached it, so the button joins
            // Occasion.held and rests until the questions that inherit this are answered.
            const bool mayBeDone = feedback == Feedback::LOST && !Occasion.answer.isUnheard;
            if (mayBeDone) Occasion.held = both(std::move(Occasion.held), pressed());
            refused(feedback);
        };
    ask(question, subject, {life.token(), visit.token(), std::move(then), Occasion.isDeed, Occasion.isAnew}, post);
}

void Questions::ask(const Bytes& question, int subject, Asker asker, const Call& post) {
    Life& newest = _newest[subject];
    // Ends the token of the previous question about this subject, even one with other bytes, so
    // its reply counts as overtaken.
    newest.end();
    // The argument is built even if an equal question exists: _count grows with each call, while
    // the entry keeps its older askedAt.
    const auto [found, isNew] = _underWay.try_emplace(question, UnderWay{subject, ++_count, post});
    UnderWay& one = found->second;
    const auto& reading = Occasion.answer;
    // If a deed's answer came when 7 questions had been asked, an equal one numbered 5 may not
    // know of the change, so the asker waits in next. One numbered 8 was asked afterwards and can
    // be joined.
    const bool isOlder = reading.isToDeed && one.askedAt <= reading.heardAt;  // than what the player's deed has changed
    if (!isNew && (asker.followUp.afterTwin || Occasion.afterTwin || isOlder)) {
        one.next.push_back(std::move(asker));
        return;
    }
    // Renewed for a joining asker too, as the token that the entry had was ended above.
    one.isNewest = newest.token();
    one.askers.push_back(std::move(asker));
    if (isNew) post();
}

// The question must be under way, as extracting an unknown one yields no entry to take.
void Questions::answered(const Bytes& question, const Request* request, const Read& read) {
    // Taken out first: whoever asks the same from now on waits for the next answer.
    const UnderWay one = std::move(_underWay.extract(question).mapped());
    inAnyCase({[&] { tell(one, request, read); },
               [&] {
                   // The entry is gone from the map by now, so asking posts anew unless a handler
                   // has already asked the same. Askers whose Life has ended are dropped.
                   for (const Asker& asker : one.next)
                       if (asker.life) ask(question, one.subject, asker, one.post);
               }});
}

// What its handlers ask is no deed, and holds what those who asked for it hold.
OccasionState Questions::occasionOf(const UnderWay& one) const {
    // The askers are judged together: one deed among them makes it an answer to a deed, but isAnew
    // needs all of them, and isLate goes by whoever asked last.
    OccasionState reading{.isDeed = false,
                          .isAnew = std::ranges::all_of(one.askers, &Asker::isAnew),
                          .answer = {.askedAt = one.askedAt,
                                     .heardAt = _count,
                                     .isLate = !one.askers.back().visit,
                                     .isNewest = one.isNewest,
                                     .isToDeed = std::ranges::any_of(one.askers, &Asker::isDeed)}};
    for (const Asker& asker : one.askers) reading.held = both(reading.held, asker.followUp.until);
    return reading;
}

void Questions::tell(const UnderWay& one, const Request* request, const Read& read) const {
    const During now(Occasion, occasionOf(one));
    Asked asked{.request = request};
    for (const Asker& asker : one.askers)
        if (asker.followUp.carries.has_value()) asked.carried.push_back(asker.followUp.carries);
    // The reply is read before anybody is settled, so the follow-ups find its outcome known.
    const Outcome outcome = read(asked);
    Occasion.answer.isDeedLost = outcome.feedback == Feedback::LOST && Occasion.answer.isToDeed;
    if (Occasion.answer.isDeedLost) Occasion.held = heldByDeeds(one.askers);
    std::vector<Call> told;
    for (const Asker& asker : one.askers)
        told.push_back([&] {
            if (asker.life) asker.followUp.settle(outcome.feedback);
        });
    // Goes last, so that what it asks also inherits the guards that refusals have just added to
    // Occasion.held.
    if (outcome.isOutOfStep) told.push_back([] { NetworkView.outOfStep(); });
    inAnyCase(told);
}
