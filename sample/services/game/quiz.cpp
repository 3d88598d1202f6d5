/*
 * Runs a quiz of ten questions, with up to three finished attempts a day. One sheet per player
 * carries everything between requests: start opens an attempt or resumes the running one, each
 * answer moves it on, and the tenth ends it and makes the award ready. That award has to be taken
 * before another start is accepted.
 */
#include "net/message/quiz.h"

#include "data/answerQuestions.h"
#include "feastKit.h"
#include "globals/constObject.h"

namespace {

using State = GC_ANSWER_OPENPANELMessage;
// Question ids run from 1 to ROWS, and the table needs a row for each.
constexpr int32_t QUESTIONS = 10, TRIES = 3, ROWS = 12;

struct QuizSheet {
    static constexpr const char* name = "quizSheet";
    int32_t attempts = 0, usedToday = 0, day = 0;
    int32_t number = 0;  // of the question to answer; 0: no attempt runs
    int32_t right = 0, award = ClaimState::NOT_YET;

    // Attempts go round the table: the first asks 1 to 10, the second 11, 12 and then 1 to 8.
    // attempts must be at least 1 here.
    int32_t question(int32_t n) const { return ((attempts - 1) * QUESTIONS + n - 1) % ROWS + 1; }
    void fields(Fields& f) { f(attempts, usedToday, day, number, right, award); }
};
QuizSheet& sheetOf(Player& player) {
    auto& sheet = player.record<QuizSheet>();
    if (Calendar::isNewDay(sheet.day)) sheet.usedToday = 0;
    return sheet;
}

const Serves state(CG_ANSWER_OPENPANELMessage::type, [](Visit& visit) {
    const auto& sheet = sheetOf(visit.player);
    visit.reply.add(State{sheet.right, sheet.award, TRIES - sheet.usedToday});
});
const Serves start(CG_ANSWER_STARTMessage::type, [](Visit& visit) {
    auto& sheet = sheetOf(visit.player);
    if (sheet.usedToday >= TRIES || sheet.award == ClaimState::READY)
        return Feast::refuse<GC_ANSWER_STARTMessage>(visit, Refusal::NO_ATTEMPTS);
    if (!sheet.number) {
        ++sheet.attempts;
        sheet.number = 1;
        sheet.right = 0;
        sheet.award = ClaimState::NOT_YET;
    }
    std::string ids;
    for (int32_t n = 1; n <= QUESTIONS; ++n) ids += (n > 1 ? "," : "") + std::to_string(sheet.question(n));
    visit.reply.add(GC_ANSWER_STARTMessage{ids, sheet.number, sheet.right});
});
const Serves answer(CG_ANSWER_SBMessage::type, [](Visit& visit) {
    auto& sheet = sheetOf(visit.player);
    if (!sheet.number) return Feast::refuse<GC_ANSWER_SBMessage>(visit);
    const int32_t choice = visit.asked<CG_ANSWER_SBMessage>().choice;
    sheet.right += answerquestionsData().find(sheet.question(sheet.number))->daan == std::to_string(choice);
    if (++sheet.number > QUESTIONS) {
        sheet.number = 0;
        sheet.award = ClaimState::READY;
        // Counted only at the end, so an attempt left open uses up no try and can be resumed on a
        // later day.
        ++sheet.usedToday;
    }
    visit.reply.add(GC_ANSWER_SBMessage{sheet.right});
});
const Serves award(CG_ANSWER_AWARDMessage::type, [](Visit& visit) {
    auto& sheet = sheetOf(visit.player);
    if (sheet.award != ClaimState::READY) return Feast::refuse<GC_ANSWER_AWARDMessage>(visit);
    sheet.award = ClaimState::TAKEN;
    // Ten right answers give the third gift, six to nine the second, five or fewer the first.
    const int32_t fair = sheet.right > 5 ? ConstObject.answer2GiftId : ConstObject.answer1GiftId;
    give(visit, {Feast::giftBox(sheet.right == QUESTIONS ? ConstObject.answer3GiftId : fair)});
    visit.reply.add(GC_ANSWER_AWARDMessage{});
});

}  // namespace
