/*
 * Lists the players of a battle royale by pages and lets the player claim a reward. The rows come
 * with the ranking reply, the claim status either from show() or from a later info reply, and both
 * replies set the button from the stored status. Only status 1 enables it, and a successful claim
 * sets it back to 0.
 */
#include "data/royalePrizes.h"
#include "net/message/battleRoyale.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/rank/serverLabel.h"

namespace {

// The heading and the rows share these widths, so that they stay aligned and differ only in
// colour. They add up to 480, the width of a row.
TextRowLook columns(uint32_t color) { return {.columns = {{60}, {160}, {80}, {80}, {100}}, .color = color}; }

class EatRankItem final : public View {
public:
    EatRankItem() {
        inset({0, 0, 480, 62});
        _texts = put(make<TextRow>(columns(Ink::plain)), {0, 21});
        // The fifth column begins at 60 + 160 + 80 + 80 = 380, so the prizes at 401 stand inside
        // it.
        _prize = put(make<SmallPrizes>(SmallPrizesLook{"festival_cell", 0.55}), {401, 2});
    }
    void update(const GC_ROUND_GET_RANKMessage::Entry& entry) {
        _texts->update({{entry.rank, entry.name, serverLabel(entry.server), entry.score}});
        // A row can be updated with another entry later, so a rank without a prize must clear what
        // the former one left.
        const auto* const prize = royalePrize(RoyaleList::ranking, entry.rank);
        if (prize)
            _prize->show({*prize});
        else
            _prize->clear();
    }

private:
    Ref<TextRow> _texts;
    Ref<SmallPrizes> _prize;
};

// The ranking of the battle royale, with what each rank brings.
class EatResultRankPanel final : public BasePanel, public Shows<int> {
public:
    EatResultRankPanel()
        : BasePanel({.panelId = 518,
                     .isMask = true,
                     .isPopType = true,
                     .size = {530, 460},
                     .picture = "eatChicken_rankBg",
                     .title = "eatChicken_titleWord",
                     .close = {.background = "eatChicken_closeBtn"}}) {}

    // Only stores the status; the button follows when the ranking arrives.
    void show(int status) override { _status = status; }
    void updataRankList(const GC_ROUND_GET_RANKMessage& ranking) {
        _rows->show(ranking.entries);
        _claim->enable(_status == 1);
    }
    void stateTold(const GC_ROUND_GET_INFOMessage& state) {  // the window beneath didn't know it yet
        _status = state.status;
        _claim->enable(_status == 1);
    }
    void success(const GC_ROUND_GET_REWARDMessage&) {
        AutoTip::claimed();
        // Without this the next ranking reply would enable the button again from the old status.
        _status = 0;
        _claim->enable(false);
    }
    void clear() override {
        send(CG_ROUND_GET_INFOMessage{});  // for the window beneath
        _rows->show(GC_ROUND_GET_RANKMessage{}.entries);
    }

private:
    void initChildUI() override {
        put(make<TextRow>(columns(Ink::label)), {25, 46})
            ->update({{"Hạng", "Người chơi", "Máy chủ", "Điểm", "Thưởng"}});
        // Five rows of 66 take 330, which puts the pager at 342 just below the last one.
        const CellGrid grid{.rows = 5, .step = {0, 66}, .pager = Point{180, 342}, .leastPages = 0};
        _rows = put(make<PagedCells<EatRankItem>>(grid), {25, 70});
        _claim = untilTold(
            button({{404, 408}, "eatChicken_getWord", "button2_dailyBtn"}, [] { send(CG_ROUND_GET_REWARDMessage{}); }));
    }

    int _status = 0;
    Ref<PagedCells<EatRankItem>> _rows;
    Ref<Button> _claim;
};
const PanelEntry<EatResultRankPanel> entry{"eatResultRankPanel"};
const ReplyTo<&EatResultRankPanel::updataRankList> onRanking;
const ReplyTo<&EatResultRankPanel::stateTold> onState;
const ReplyTo<&EatResultRankPanel::success> onClaimed;

}  // namespace
