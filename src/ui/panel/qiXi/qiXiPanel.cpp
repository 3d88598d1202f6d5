/*
 * Runs a festival where two shrines give blessings, free at times or for gold, and the score earns
 * tier and ranking rewards. The state arrives in one message, which update spreads over the
 * shrines, the ranking and the tiers. A blessing's own reply opens the reward panel and refreshes
 * the main one. Each shrine remembers when its free blessing is due and forgets it when the panel
 * is cleared, so its single button does nothing until the next state.
 */
#include "base/seconds.h"
#include "data/festival.h"
#include "data/globalDes.h"
#include "globals/constObject.h"
#include "net/message/doubleSeventh.h"
#include "ui/common/session.h"
#include "ui/component/bar.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/prizeGrid.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/textRow.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"

namespace {

using State = GC_QixiFestival_OpenMessage;
using Reward = CG_QixiFestival_RewardMessage;
constexpr size_t TIERS = 5, RANKS = 50;

// blessing must be 1 to 4, as it picks the cost unchecked: 1 and 2 belong to the first shrine, 3
// and 4 to the second.
int priceOf(int blessing) {
    return std::array{ConstObject.qixiCost1, ConstObject.qixiCost2, ConstObject.qixiCost3,
                      ConstObject.qixiCost4}[size_t(blessing - 1)];
}
void bless(int blessing) { Session::sendOrAsk(CG_QixiFestival_BlessMessage{blessing}, CG_QixiFestival_OpenMessage{}); }
void blessForGold(Life& about, int blessing) {
    confirmThen<AlertNew>(about, substitute("请问您确认消耗{0}金币进行祝福吗？", {priceOf(blessing)}),
                          [blessing] { bless(blessing); });
}
// Keeps the rows of this festival, ordered by award and cut to the number of cells. It works on a
// copy of the table, and the min keeps resize from padding a short list with blank tiers.
std::vector<XmasTemplateData> scoreTiers() {
    auto tiers = xmasData();
    std::erase_if(tiers, [](const auto& row) { return row.actType != State::ACT_TYPE; });
    std::ranges::stable_sort(tiers, {}, &XmasTemplateData::award);
    tiers.resize(std::min(tiers.size(), TIERS));
    return tiers;
}

class Shrine final : public View {
public:
    explicit Shrine(int index) {
        // Shrine 0 offers blessings 1 and 2, shrine 1 offers 3 and 4. The odd one can be free; the
        // even one costs gold.
        const int single = index * 2 + 1;
        const auto* const described = globalDes().find(19 + index);
        tooltip(*picture(index ? "actQiXi_yuelao" : "actQiXi_hongniang", {21, 0}, {173, 200}),
                described ? described->des1 : "", 150);
        _free = text({.at = {0, 202}, .width = 215, .color = Ink::gain, .align = "center"});
        _countdown = put(make<TimerLabel>("Miễn phí sau "), {38, 202});
        button({.at = {16, 226}, .label = "Chúc 1 Lần"}, [this, single] {
            if (!_freeTime) return;
            // The countdown is asked as well as the stored time: once it has run out, the blessing
            // counts as free even if the new state has not come yet. A negative time means no free
            // ones are left, so gold is offered.
            if (_countdown->leaveTime() > 0 || *_freeTime < 0) return blessForGold(lifeAround(*this), single);
            // Set before sending, so a quick second press asks for gold instead of sending another
            // free blessing.
            _freeTime = USED_UP;  // until the next state says otherwise
            bless(single);
        });
        button({.at = {116, 226}, .word = "actQiXi_txt1"},
               [this, single] { blessForGold(lifeAround(*this), single + 1); });
        for (int i = 0; i < 2; ++i) {
            picture("actQiXi_gold", {28.0 + i * 100, 259}, {16, 16});
            text({.at = {48.0 + i * 100, 257}, .color = Ink::gold})->mytext(std::to_string(priceOf(single + i)));
        }
    }
    void update(int64_t freeTime) {
        _freeTime = freeTime;
        // The old count must go first, or the button could still take a blessing that is now free
        // for a waiting one.
        _countdown->clear();
        _free->mytext(freeTime == 0 ? "本次免费" : freeTime < 0 ? "免费次数已用完" : "");
        // Adding 999 rounds a begun second up: 1500 becomes 2499 and counts as 2 seconds. When the
        // count ends, a new state is asked for.
        if (freeTime > 0)
            _countdown->countDown(wholeSeconds(freeTime + 999), [] { send(CG_QixiFestival_OpenMessage{}); });
    }
    void forget() { _freeTime.reset(); }

private:
    static constexpr int64_t USED_UP = -1;
    std::optional<int64_t> _freeTime;  // unknown before each opening's first state: a free one may have been used
    Ref<GameTextField> _free;
    Ref<TimerLabel> _countdown;
};

class QiXiPanel final : public BasePanel {
public:
    QiXiPanel()
        : BasePanel({.panelId = 561,
                     .isMask = true,
                     .size = {780, 530},
                     .frame = FrameStyle::gift,
                     .title = "actQiXi_title"}) {}

    void ask() override { send(CG_QixiFestival_OpenMessage{}); }
    void update(const State& state) {
        _timeTxt->mytext("活动时间：" + periodText(state.start, state.end, "-", DateForm::withoutYear));
        _currentScore->mytext(substitute("当前积分：{0}", {state.score}));
        _shrines[0]->update(state.hongniangFreeTime.value());
        _shrines[1]->update(state.yuelaoFreeTime.value());
        _myRankTxt->mytext("我的排名：" + (state.rank ? std::to_string(state.rank) : "未上榜"));
        _receiveBtn->state(state.rankReward);
        showRanking(state.ranking);
        showTiers(state);
    }
    void clear() override {
        for (const auto& shrine : _shrines) shrine->forget();
    }

private:
    void initChildUI() override {
        _timeTxt = text({.at = {30, 44}, .color = Ink::gold});
        _timeTxt->mytext("活动时间：");
        ruleButton({.at = {716, 38}}, "QiXiRule", 1);
        for (int i = 0; i < 2; ++i) {
            inset({24.0 + i * 240, 68, 232, 290});
            _shrines.push_back(put(make<Shrine>(i), {32.0 + i * 240, 74}));
        }
        inset({24, 364, 472, 146});
        _currentScore = text({.at = {34, 368}, .color = Ink::gold, .bold = true});
        _rewardList = put(makePrizeGrid({.columns = TIERS, .step = {90, 0}}, "actQiXi_cell", 0.6), {52, 392});
        for (size_t i = 0; i < TIERS; ++i) {
            _rewardList->cells[i]->nameTextField()->removeFromParent();
            _txtList.push_back(text({.at = {46 + 90.0 * double(i), 454}, .width = 70, .align = "center"}));
        }
        _scoreBar = put(make<Bar>("actQiXi_bar", "actQiXi_barBg"), {45, 480});
        inset({504, 68, 252, 442});
        const TextRowLook columns{.columns = {{50}, {120}, {70}}};
        put(make<TextRow>(TextRowLook{.columns = columns.columns, .color = Ink::label, .bold = true}), {510, 80})
            ->update({{"Hạng", "Người chơi", "Điểm"}});
        _ranks = put(make<PagedCells<TextRow>>(CellGrid{.rows = 7, .step = {0, 40}, .pager = Point{60, 286}},
                                               TextRow::maker(columns)),
                     {510, 118});
        _myRankTxt = text({.at = {516, 470}, .color = Ink::gold});
        _receiveBtn = untilTold(
            put(make<ClaimButton>(ClaimLook{}, [this] { Festival::take(*this, Reward{.kind = Reward::RANK}); }),
                {664, 466}));
    }
    // Fills all 50 places: those past the end of the ranking carry just their number, and players
    // beyond the 50th are dropped.
    void showRanking(const std::vector<State::Rank>& ranking) {
        std::vector<TextLine> lines(RANKS);
        for (size_t i = 0; i < RANKS; ++i) {
            lines[i].cells = {int(i + 1)};
            if (i < ranking.size()) lines[i].cells = {int(i + 1), ranking[i].name, ranking[i].score};
        }
        _ranks->show(lines);
    }
    // The index cannot leave the grid, as scoreTiers gives at most TIERS rows. Cells past the last
    // tier are not touched.
    void showTiers(const State& state) {
        const auto tiers = scoreTiers();
        for (size_t i = 0; i < tiers.size(); ++i) {
            // Flags are matched by award, not by position. A tier without a flag cannot be
            // claimed, and that is tested before the flag is read.
            const auto flag = std::ranges::find(state.flags, tiers[i].award, &State::Flag::award);
            const bool ready = state.score >= tiers[i].condition && flag != state.flags.end() && !flag->claimed;
            PrizeItem& slot = *_rewardList->cells[i];
            slot.update(Festival::giftBox(tiers[i].giftId));
            slot.handCursor = ready;
            // The cells are reused for each state, so the old handler is dropped before a new one
            // is set; a claimed tier would otherwise keep its claim.
            slot.clickHandle = {};
            if (ready)
                slot.clickHandle = [this, claim = Reward{.tier = tiers[i].award}](auto&) {
                    Festival::take(*this, claim);
                };
            ColorUtil::greyUnless(ready, slot);
            _txtList[i]->mytext(std::to_string(tiers[i].condition));
        }
        // The last tier's condition is the full bar. The list may be empty, and back() would then
        // be undefined.
        if (!tiers.empty()) _scoreBar->update(state.score, tiers.back().condition);
    }

    std::vector<Ref<Shrine>> _shrines;
    Ref<GameTextField> _timeTxt, _currentScore, _myRankTxt;
    Ref<ClaimButton> _receiveBtn;
    Ref<Bar> _scoreBar;
    Ref<PagedCells<TextRow>> _ranks;
    Ref<PrizeGrid> _rewardList;
    std::vector<Ref<GameTextField>> _txtList;
};
const PanelEntry<QiXiPanel> entry{"qiXiPanel"};
const ReplyTo<&QiXiPanel::update> onState;

class QiXiRewardPanel final : public BasePanel {
public:
    QiXiRewardPanel()
        : BasePanel({.panelId = 562,
                     .isMask = true,
                     .isPopType = true,
                     .size = {560, 350},
                     .frame = FrameStyle::tidings,
                     .title = "actQiXi_rewardTitle",
                     .close = {.background = ""}}) {}

    // The blessing is kept for the button that repeats it. That button works for 2 and 4, the
    // second offer of each shrine, and is off for 1 and 3.
    void update(const std::vector<Prize>& rewards, int blessing) {
        type = blessing;
        _rewards->show(rewards);
        _again->enable(type == 2 || type == 4);
    }

private:
    void initChildUI() override {
        const RewardLook look{.step = {102, 112}, .columns = 5, .centred = true, .iconScale = 0.8};
        _rewards = put(make<RewardRow>(look), {280, 56});
        button({.at = {150, 290}, .word = "actQiXi_btn4", .background = ButtonUtil::BigYellow},
               [this] { closePanel(); });
        _again = button({.at = {312, 290}, .word = "actQiXi_btn5", .background = ButtonUtil::BigYellow},
                        [this] { bless(type); });
    }

    int type = 0;
    Ref<RewardRow> _rewards;
    Ref<Button> _again;
};
const PanelEntry<QiXiRewardPanel> rewardEntry{"qiXiRewardPanel"};

// The rewards open whether or not the main panel is shown. If it is, it is refreshed too, as its
// score and free times come with the state message.
void showBlessing(const GC_QixiFestival_BlessMessage& blessed) {
    openWith(&QiXiRewardPanel::update, blessed.rewards, blessed.blessing);
    if (auto* const shrines = whileShown<QiXiPanel>()) shrines->refresh();
}
const GoOnReply<&showBlessing> onBlessing;

}  // namespace
