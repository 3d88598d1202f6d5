/*
 * Lets the player roll, lock, save and clear the inscriptions of one legend item. Every button and
 * lock ends in request, which names the operation and keeps the working buttons off until the
 * answer. The answer comes to updata, which takes over the item and redraws the rows, the price
 * and the range of values, so nothing on display changes before the server has replied.
 */
#include "ui/kit/ask.h"
#include "ui/panel/legend/legendPanel.h"

namespace {

using Engrave = CG_LegendEquip_EngraveMessage;

// Engraving rolls new values for the inscriptions that are not locked; the player saves or clears them.
class LegendEngravePanel final : public LegendDeedPanel {
public:
    LegendEngravePanel()
        : LegendDeedPanel(legendWindow({.panelId = 763, .size = {400, 430}, .title = "legendEngrave_title"})) {}

    void updata(const GC_LegendEquip_EngraveMessage& reply) {
        // Comes first, because the rows and the count of locks below read the item that take has
        // stored.
        const auto* deed = take(reply.item);
        _rows->update(item);
        if (!deed) return;
        const Prize price{deed->engraveType, deed->engraveId, deed->engraveNum};
        const auto locks = std::ranges::count_if(item->mwList, [](const auto& row) { return row.engraveLock != 0; });
        // The number of locked rows picks the surcharge. Without locks the plain price stands; a
        // costPer of 500 passes 1500 to costLine; a count without a row leaves the cost blank.
        const auto* dearer = legendLockCostData().find(int(locks));
        cost->mytext(!locks   ? LegendRules::costLine(price)
                     : dearer ? LegendRules::costLine(price, 1000 + dearer->costPer)
                              : "");
        tooltip(*deedBar, substitute("当前镌刻随机数值范围[{0}~{1}]", {deed->minEngrave, deed->maxEngrave}));
    }
    void ask() override {
        if (item) send(Engrave{LegendOp::QUERY, item->id});
    }
    void clear() override {
        LegendDeedPanel::clear();
        _rows->update(nullptr);
    }

private:
    void initChildUI() override {
        _rows = put(make<LegendMwRows>(LegendMwItem::ENGRAVING, "未解锁", [this](const auto& row) { switchLock(row); }),
                    {50, 50});
        working.add(
            *button({.at = {32, 336}, .background = "legendEngrave_saveBtn"}, [this] { request(Engrave::SAVE); }));
        working.add(*button({.at = {146, 336}, .background = "legendEngrave_engraveBtn"},
                            [this] { request(Engrave::ENGRAVE); }));
        working.add(
            *button({.at = {260, 336}, .background = "legendEngrave_clearBtn"}, [this] { request(Engrave::CLEAR); }));
    }
    // Without an item nothing is sent. The index matters only for SWITCH_LOCK; the other
    // operations leave it at 0.
    void request(int op, int index = 0) {
        if (item) send(Engrave{op, item->id, index}, wholeRun(), {.until = working.off()});
    }
    // Unlocking goes through at once, while locking raises the cost and is asked about first.
    void switchLock(const LegendMwBean& row) {
        // The index is copied, as the row may have been replaced by the time the question is
        // answered.
        const Call act = [this, index = row.index] { request(Engrave::SWITCH_LOCK, index); };
        if (row.engraveLock)
            act();
        else
            confirmThen<AlertNew>(shown, "锁定后镌刻的消耗将会增加，是否锁定？", act);
    }

    Ref<LegendMwRows> _rows;
};
const PanelEntry<LegendEngravePanel> entry{"legendEngravePanel"};
const LatestReplyTo<&LegendEngravePanel::updata> onEngraving;

}  // namespace
