/*
 * Two windows share one ranking message. The main one shows the prizes for the first ranks with
 * the names of those who hold them, and keeps the message so that its button can open the list
 * with it. The list shows the ranks with their gold and offers a refresh while the activity runs,
 * or the prize after its end. Both windows listen to the ranking and to the granted award, so a
 * refresh asked for in one also reaches the other's handler.
 */
#include "data/recharge.h"
#include "net/message/recharge.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"

namespace {

using Ranking = GC_RECHARGE_ACTIVE_OPENPANELMessage;
void askForRanking() { send(CG_RECHARGE_ACTIVE_OPENPANELMessage{}); }

// The whole list, and beside it the player's own place: with the time left, or after the end with his prize.
class ChargeActiveRankPanel final : public BasePanel {
public:
    ChargeActiveRankPanel()
        : BasePanel({.panelId = 131,
                     .isMask = true,
                     .isPopType = true,
                     .size = {640, 400},
                     .title = "chargeActive_rankTitle"}) {}

    // Used on opening, when the ranking is fresh enough that the refresh button starts with its
    // wait. Later replies go to setData and leave a running wait alone.
    void show(const Ranking& ranking) {
        setData(ranking);
        limitRefreshing();
    }
    void setData(const Ranking& ranking) {
        std::vector<TextLine> lines;
        for (const auto& one : ranking.ranks) {
            // The rank is the position in the message, so the entries must come sorted. The line
            // whose rank equals the player's own is marked, and a rank of 0 marks none.
            const int rank = int(lines.size()) + 1;
            lines.push_back({{rank, one.name, one.gold}, rank == ranking.rank});
        }
        _rows->show(lines);
        // Decides between two faces of the window. Refresh and claim buttons stand at the same
        // place, and exactly one of them is visible.
        const bool runs = ranking.seconds > 0;
        _own->myHtmlText(labelValueHtml("Hạng của bạn: ", rankText(ranking.rank)) + "<br>" +
                         (runs ? labelValueHtml("Đã nạp: ", ranking.gold) : "Hoạt động đã kết thúc."));
        _time->visible = _refresh->visible = runs;
        _time->countDown(ranking.seconds);
        _claim->visible = !runs;
        _claim->state(ranking.state);
    }
    void claimed(const GC_RECHARGE_ACTIVE_AWARDMessage&) {
        AutoTip::claimed();
        _claim->granted();
    }

private:
    void initChildUI() override {
        // Headings and rows use the same columns and so line up. The widths add up to 390, that of
        // the inset behind them.
        const std::vector<TextColumn> columns{{70}, {200}, {120}};
        inset({25, 50, 390, 290});
        inset({425, 50, 190, 290});
        put(make<TextRow>(TextRowLook{.columns = columns, .color = Ink::label, .bold = true}), {25, 58})
            ->update({{"Hạng", "Chúa công", "Vàng đã nạp"}});
        const CellGrid grid{.rows = 7, .step = {0, 35}, .pager = Point{140, 256}, .leastPages = 0};
        _rows = put(make<PagedCells<TextRow>>(grid, TextRow::maker({.columns = columns})), {25, 94});
        _own = text({.at = {437, 70}, .width = 170, .leading = 10});
        _time = put(make<TimerLabel>("", TimeForm::days), {437, 160});
        _refresh = button({.at = {478, 285}, .label = "Làm mới"}, [this] {
            askForRanking();
            limitRefreshing();
        });
        _claim =
            put(make<ClaimButton>(ClaimRowLook{}.button, [] { send(CG_RECHARGE_ACTIVE_AWARDMessage{}); }), {478, 285});
    }

    // Blocks the button for the length of BETWEEN, with a tooltip that gives the reason and goes
    // away with the block.
    void limitRefreshing() {
        constexpr double BETWEEN = 30'000;
        _refresh->enable(false);
        tooltip(*_refresh, getString("refresh_time_limited"));
        after(shown, BETWEEN, [this] {
            _refresh->enable(true);
            tooltip(*_refresh, "");
        });
    }

    Ref<PagedCells<TextRow>> _rows;
    Ref<GameTextField> _own;
    Ref<TimerLabel> _time;
    Ref<Button> _refresh;
    Ref<ClaimButton> _claim;
};
const PanelEntry<ChargeActiveRankPanel> list{"chargeActiveRankPanel"};
const ReplyTo<&ChargeActiveRankPanel::setData> onListed;
const ReplyTo<&ChargeActiveRankPanel::claimed> onClaimedInList;

struct RankPrize {
    const ChargeActiveTemplateData* row;  // null: the table has none for this rank
    // Empty if nobody holds the rank yet.
    std::string holder;
};

class ChargeActiveItem final : public View {
public:
    ChargeActiveItem() {
        inset({0, 0, 400, 92});
        _rank = text({.at = {0, 30}, .width = 80, .color = Ink::gold, .size = 16, .bold = true, .align = "center"});
        _gift = put(make<GiftItem>(), {82, 10});
        _gift->setBgVisible(false);
        _about = text({.at = {175, 12}, .width = 215, .color = Ink::faint});
        _holder = text({.at = {175, 60}, .width = 215, .color = Ink::link, .bold = true});
    }
    void update(const RankPrize& prize) {
        // Set on each update, so an item hidden for lack of a row comes back with the next one
        // that has it. The return below keeps the missing row from being read.
        visible = prize.row;
        if (!prize.row) return;
        _rank->mytext(substitute("Hạng {0}", {prize.row->codeId}));
        _gift->setIconPng(prize.row->prizeId, GiftItem::gift);
        _about->myHtmlText(prize.row->des);
        _holder->mytext(prize.holder);
    }

private:
    Ref<GameTextField> _rank, _about, _holder;
    Ref<GiftItem> _gift;
};

// Prizes for those who buy most gold.
class ChargeActivePanel final : public BasePanel {
public:
    ChargeActivePanel() : BasePanel({.panelId = 130, .size = {660, 420}, .title = "chargeActive_title"}) {}

    void updata(const Ranking& ranking) {
        constexpr size_t PRIZES = 9;
        _ranking = ranking;
        // Negative seconds count as 0. When the time has run out, an open window asks for the
        // ranking again, which brings the state after the end.
        _time->countDown(std::max(ranking.seconds, 0), [this] {
            if (isOpened) askForRanking();
        });
        // A rank of 0 or less means that the player has none.
        _own->myHtmlText(ranking.rank > 0 ? substitute(getString("charge_active_my_rank"), {ranking.rank})
                                          : getString("charge_active_no_rank"));
        _toList->setIcon2(ranking.seconds > 0 ? "chargeActive_checkRankWord" : "chargeActive_checkPrizeWord");
        _toList->enable(true);
        std::vector<RankPrize> prizes;
        // Makes nine entries however many ranks came, which fills three pages of three. Index 0
        // looks up rank 1, and with 4 names in the message, ranks 5 to 9 are shown without a
        // holder.
        for (size_t i = 0; i < PRIZES; ++i)
            prizes.push_back(
                {chargeActiveData().find(int(i) + 1), i < ranking.ranks.size() ? ranking.ranks[i].name : ""});
        _prizes->show(prizes);
    }
    // Keeps the stored ranking true. Without it, the list opened from here would offer a prize
    // that has already been taken.
    void claimed(const GC_RECHARGE_ACTIVE_AWARDMessage&) { _ranking.state = ClaimState::TAKEN; }

private:
    void initChildUI() override {
        picture("chargeActive_role", {25, 50}, {195, 250});
        _prizes =
            put(make<PagedCells<ChargeActiveItem>>(CellGrid{.rows = 3, .step = {0, 100}, .pager = Point{150, 312}}),
                {232, 55});
        _own = text({.at = {25, 312}, .width = 195, .color = Ink::gold, .align = "center"});
        _toList = untilTold(button({{60, 356}, "chargeActive_checkRankWord", ButtonUtil::BigYellow}, [this] {
            // The stored seconds date from the message, so the time still left replaces them: if
            // 600 came and 100 have passed, the list counts down from 500. Once it is 0, the list
            // opens with the claim button.
            _ranking.seconds = _time->leaveTime();
            openWith(&ChargeActiveRankPanel::show, _ranking);
        }));
    }

    Ranking _ranking;
    const Ref<TimerLabel> _time = make<TimerLabel>();  // only the list shows it
    Ref<PagedCells<ChargeActiveItem>> _prizes;
    Ref<GameTextField> _own;
    Ref<Button> _toList;
};
const PanelEntry<ChargeActivePanel> entry{"chargeActivePanel"};
const ReplyTo<&ChargeActivePanel::updata> onRanking;
const ReplyTo<&ChargeActivePanel::claimed> onClaimed;

}  // namespace
