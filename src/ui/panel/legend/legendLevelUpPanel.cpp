/*
 * Raises a legend item's experience by resonance and shows its level, experience and the price of
 * the next step. ask() queries the state, the button performs a resonance, and both answers arrive
 * in updata(). The requests need `item`, so nothing is sent before the first reply has set it.
 */
#include "ui/panel/legend/legendPanel.h"

namespace {

// Resonance: each one adds some experience to the item.
class LegendLevelUpPanel final : public LegendDeedPanel {
public:
    LegendLevelUpPanel()
        : LegendDeedPanel(legendWindow({.panelId = 761, .size = {400, 340}, .title = "legendUp_title"})) {}

    void updata(const GC_LegendEquip_ResonateMessage& reply, const CG_LegendEquip_ResonateMessage& asked) {
        const auto* deed = take(reply.item);
        _card->update(item);
        // A level without a row in the table leaves the bar as it was.
        if (const auto* level = legendStrengthData().find(item->level)) {
            _exp->update(item->exp, level->needExp);
            _exp->text(substitute("Exp:{0}/{1}", {item->exp, level->needExp}));
        }
        // Only a resonance plays the effect; a mere query refreshes the figures.
        if (asked.op == LegendOp::ACT) _card->item->playMc(shown);
        if (!deed) return;
        cost->mytext(LegendRules::costLine({deed->stItemType, deed->stItemId, deed->stItemNum}));
        tooltip(*deedBar, substitute("当前每次共鸣可为装备随机增加{0}~{1}点经验", {deed->minExp, deed->maxExp}));
    }
    void ask() override {
        if (item) send(CG_LegendEquip_ResonateMessage{LegendOp::QUERY, item->id});
    }
    void clear() override {
        LegendDeedPanel::clear();
        _card->clear();
        // A maximum of 1 gives an empty bar without a range of zero.
        _exp->update(0, 1);
        _exp->text("");
    }

private:
    void initChildUI() override {
        inset({24, 44, 352, 166});
        _card = put(make<LegendCard>(std::array<std::string_view, 4>{"共鸣等级：", "攻击：", "攻速：", "血量："}),
                    {54, 56});
        _exp = put(make<Bar>("legendUp_expBar", "legendUp_expBarBg"), {50, 178});
        centreAcross(*button({.at = {0, 246}, .background = "legendUp_sureBtn"}, [this] {
            if (item) send(CG_LegendEquip_ResonateMessage{LegendOp::ACT, item->id});
        }));
    }

    Ref<LegendCard> _card;
    Ref<Bar> _exp;
};
const PanelEntry<LegendLevelUpPanel> entry{"legendLevelUpPanel"};
const LatestReplyTo<&LegendLevelUpPanel::updata> onResonance;

}  // namespace
