#include "net/questions.h"

#include <algorithm>
#include <utility>

#include "net/holding.h"
#include "net/networkView.h"

namespace {

std::shared_ptr<void> held;
bool isUnprompted = false;

std::shared_ptr<void> both(std::shared_ptr<void> one, std::shared_ptr<void> other) {
    if (!one || !other) return one ? one : other;
    return std::make_shared<std::pair<std::shared_ptr<void>, std::shared_ptr<void>>>(std::move(one), std::move(other));
}

}  // namespace

void holding(std::shared_ptr<void> guard, const Call& ask) {
    std::swap(held, guard);
    ask();
    std::swap(held, guard);
}
std::shared_ptr<void> heldNow() { return held; }
void unprompted(const Call& ask) {
    const bool before = std::exchange(isUnprompted, true);
    ask();
    isUnprompted = before;
}

void Questions::ask(const Bytes& question, int subject, Life& life, Answer answer, const Call& post) {
    answer.until = both(std::move(answer.until), held);
    const bool isDeed = !_reading && !_asksAnew && !isUnprompted;
    ask(question, subject, {life.token(), visit.token(), std::move(answer), isAnew(), isDeed}, post);
}

void Questions::ask(const Bytes& question, int subject, Asker asker, const Call& post) {
    const int turn = ++_latest[subject];
    const auto [found, isNew] = _underWay.try_emplace(question);
    UnderWay& one = found->second;
    if (!isNew && (asker.answer.afterTwin || _asksAnew)) {
        one.next.push_back(std::move(asker));
        return;
    }
    one.subject = subject;
    one.turn = turn;
    one.askers.push_back(std::move(asker));
    if (!isNew) return;
    one.post = post;
    one.posted = ++_posted;
    post();
}

void Questions::anew(const Call& ask) {
    const bool before = std::exchange(_asksAnew, true);
    ask();
    _asksAnew = before;
}

void Questions::answered(const Bytes& question, const Request* request,
                         const std::function<Outcome(const Asked&)>& read) {
    // Taken out first: whoever asks the same from now on waits for the next answer.
    const auto one = std::make_shared<UnderWay>(std::move(_underWay.extract(question).mapped()));
    Asked asked{.request = request};
    for (const Asker& asker : one->askers) {
        if (asker.answer.carries.has_value()) asked.carried.push_back(asker.answer.carries);
    }
    const bool isGuarded =
        std::ranges::any_of(one->askers, [](const Asker& asker) { return asker.answer.until != nullptr; });
    holding(isGuarded ? one : nullptr, [&] {
        _reading = one->posted;
        isLate = !one->askers.back().visit;
        isOvertaken = one->turn < _latest[one->subject];
        _readsAnew = std::ranges::all_of(one->askers, &Asker::isAnew);
        isDeed = std::ranges::any_of(one->askers, &Asker::isDeed);
        const Outcome outcome = read(asked);
        for (const Asker& asker : one->askers) {
            if (asker.life) asker.answer.settle(outcome.feedback);
        }
        if (outcome.isOutOfStep) NetworkView.outOfStep();
        isLate = isOvertaken = isDeed = _readsAnew = false;
        _reading = 0;
    });
    for (const Asker& asker : one->next) {
        if (asker.life) ask(question, one->subject, asker, one->post);
    }
}
