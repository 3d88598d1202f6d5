/*
 * Runs a quiz in two views that share one place: a start view with the tries and the gifts, and a
 * question view. A state reply fills the first, and a start reply brings the question ids and
 * switches to the second. Each answer is sent to the server, and its reply moves on to the next
 * question. After the last one the state is asked for again, which leads back to the start view.
 */
#include "data/answerQuestions.h"
#include "data/gift.h"
#include "data/textPieces.h"
#include "globals/constObject.h"
#include "net/message/quiz.h"
#include "ui/component/tickBox.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "util/tipHtml.h"

namespace {

using State = GC_ANSWER_OPENPANELMessage;

// Both bounds are inclusive and the ranges do not overlap, so a result fits one tier at most: 7
// right answers fall in the second. The gift is a pointer to member, so the table can be constexpr
// while the id itself is read from ConstObject at each update.
struct Tier {
    int least, most;  // right answers
    std::string_view label;
    int32_t ConstObjectState::*giftId;
};
constexpr Tier TIERS[]{{0, 5, "答对0-5题", &ConstObjectState::answer1GiftId},
                       {6, 9, "答对6-9题", &ConstObjectState::answer2GiftId},
                       {10, 10, "全部答对", &ConstObjectState::answer3GiftId}};

class AnswerGiftItem final : public View {
public:
    explicit AnswerGiftItem(const Tier& tier) : _tier(tier) {
        const ClaimLook look{.notYet = "answer_unGet", .ready = "answer_canGet", .taken = "answer_unGet"};
        _claim = put(make<ClaimButton>(look, [] { send(CG_ANSWER_AWARDMessage{}); }), {26, 104});
        text({.at = {0, 138}, .width = 120, .color = Ink::gold, .align = "center"})->mytext(tier.label);
    }
    void update(int right, ClaimState award) {
        const auto* const gift = gifBoxData().find(ConstObject.*_tier.giftId);
        _gift->setIconPng(ConstObject.*_tier.giftId, GiftItem::gift);
        tooltip(*_gift, gift ? tip::described(gift->name, gift->des) : "", 200);
        // The award state is one for the whole quiz. It is passed on only to the tier that holds
        // the result, and the others show as not yet earned.
        _claim->state(right >= _tier.least && right <= _tier.most ? award : ClaimState::NOT_YET);
    }

private:
    const Tier _tier;
    const Ref<GiftItem> _gift = put(make<GiftItem>(), {17, 0});
    Ref<ClaimButton> _claim;
};

class AnswerPanel final : public BasePanel {
public:
    AnswerPanel() : BasePanel({.panelId = 290, .isMask = true, .size = {560, 420}, .title = "answer_title"}) {}

    void updata(const State& state) {
        _count = state.tries;
        _tries->mytext(getString("answerLastNum") + ":" + std::to_string(_count));
        // A new attempt needs a try left and no award waiting, so a ready gift has to be claimed
        // before the next start.
        _start->enable(_count >= 1 && !state.awardState.isReady());
        for (const auto& tier : _tiers) tier->update(state.right, state.awardState);
        showResults(state.right);
        showQuestions(false);
    }
    void updataAnswer(const GC_ANSWER_STARTMessage& attempt) {
        const TextPieces ids(attempt.ids, ',');
        _questionList.clear();
        for (size_t i = 0; i < ids.size(); ++i) _questionList.push_back(std::atoi(ids[i].c_str()));
        showResults(attempt.right);
        // The list must be filled before this, as questions() gives the upper bound: number 12 of
        // 10 questions becomes 10. With no ids at all the number is 1, and showQuestion then shows
        // an empty row.
        showQuestion(std::clamp(attempt.number, 1, std::max(1, questions())));
        showQuestions(true);
    }
    void answerSuccess(const GC_ANSWER_SBMessage& result, const CG_ANSWER_SBMessage& asked) {
        // A reply that comes after the question view was left is dropped.
        if (!_answerView->visible) return;
        // Compared with the choice that was sent, not with the radio buttons, which may have
        // changed since. The current index still points at the answered question, because it moves
        // only in showQuestion below.
        const bool isRight = question() && std::atoi(question()->daan.c_str()) == asked.choice;
        AutoTip::addItem(getString(isRight ? "answerRight" : "answerError"));
        showResults(result.right);
        if (_curIndex < questions()) return showQuestion(_curIndex + 1);
        // The state reply switches the view through updata. If the request is refused no such
        // reply comes, so the start view is brought back here.
        send(CG_ANSWER_OPENPANELMessage{}, shown, {.refused = [this] { showQuestions(false); }});
    }
    void getAwardSuccess(const GC_ANSWER_AWARDMessage&) {
        AutoTip::claimed();
        // Redraws without asking the server: the known tries are kept, and the other fields of the
        // state take their defaults.
        updata({.tries = _count});
    }
    void clear() override { showQuestions(false); }

private:
    void initChildUI() override {
        inset({28, 78, 504, 314});
        // Sits on the panel itself and not in either view, so the score stays visible in both.
        _results = text({.at = {34, 50}, .color = Ink::gold, .size = 14, .bold = true});
        _startView = put(make<View>(), {28, 78});
        _start = _startView->button({.at = {203, 34}, .word = "answer_startTxt", .background = ButtonUtil::BigYellow},
                                    [] { send(CG_ANSWER_STARTMessage{}); });
        _tries = _startView->text({.at = {0, 74}, .width = 504, .align = "center"});
        _tries->mytext(getString("answerLastNum"));
        for (const auto& tier : TIERS)
            _tiers.push_back(_startView->put(make<AnswerGiftItem>(tier), {42.0 + 150.0 * double(_tiers.size()), 130}));

        _answerView = put(make<View>(), {28, 78});
        _question = _answerView->text({.at = {24, 22}, .width = 456, .size = 14, .bold = true});
        for (int i = 0; i < 4; ++i) {
            _choices.push_back(_answerView->put(make<RadioButton>(), {50, 96.0 + i * 38}));
            _chosen->addRadioButton(_choices.back());
        }
        _remaining = _answerView->text({.at = {24, 272}, .color = Ink::faint});
        _next = _answerView->button({.at = {380, 264}, .background = ButtonUtil::BigYellow}, [this] {
            // The group counts from 0 and the message from 1: the first choice is sent as 1, the
            // same counting as the stored answer.
            send(CG_ANSWER_SBMessage{_chosen->selectedIndex() + 1}, shown, {.until = _next->off()});
        });
        showQuestions(false);
    }
    void showQuestions(bool on) {
        _answerView->visible = on;
        _startView->visible = !on;
    }
    void showResults(int right) {
        // Each right answer is worth ten points, so 7 gives 70/100. Widening first keeps a very
        // large count from overflowing.
        _results->myHtmlText(getString("answerResults") + std::to_string(int64_t(right) * 10) + "/100");
    }
    void showQuestion(int number) {
        // Set before question() is called, which looks up the row by this index. A missing row
        // gives empty texts instead of stopping the quiz.
        _curIndex = number;
        const AnswerData row = question() ? *question() : AnswerData();
        _question->myHtmlText(std::to_string(number) + ":" + row.question);
        _remaining->myHtmlText(getString("answerTimuNum") + std::to_string(std::max(0, questions() - number)));
        const std::array choices{row.choice1, row.choice2, row.choice3, row.choice4};
        for (size_t i = 0; i < choices.size(); ++i) _choices[i]->text(choices[i]);
        // The first choice is selected again for each question, so an earlier selection is not
        // carried over.
        _chosen->selectedIndex(0);
        _next->setIcon2(number < questions() ? "answer_nextTxtBtn" : "answer_over");
    }
    int questions() const { return int(_questionList.size()); }
    const AnswerData* question() const {
        // The index counts from 1 and the list from 0. Only the upper end is checked here; the
        // lower one rests on callers passing showQuestion a number of at least 1.
        return _curIndex <= questions() ? answerquestionsData().find(_questionList[size_t(_curIndex - 1)]) : nullptr;
    }

    int _count = 0, _curIndex = 1;  // tries left; the number of the question shown
    std::vector<int> _questionList;
    std::vector<Ref<AnswerGiftItem>> _tiers;
    std::vector<Ref<RadioButton>> _choices;
    const Ref<RadioButtonGroup> _chosen = make<RadioButtonGroup>();
    Ref<View> _startView, _answerView;
    Ref<GameTextField> _results, _tries, _question, _remaining;
    Ref<Button> _start, _next;
};
const PanelEntry<AnswerPanel> entry{"answerPanel"};
const ReplyTo<&AnswerPanel::updata> onState;
const ReplyTo<&AnswerPanel::updataAnswer> onStart;
const ReplyTo<&AnswerPanel::answerSuccess> onAnswer;
const ReplyTo<&AnswerPanel::getAwardSuccess> onAward;

}  // namespace
