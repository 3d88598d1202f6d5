/*
 * Shows a legend item's star level and what the next one brings, and tries to raise it.
 * breakThrough() checks the conditions, notes the present level and sends the attempt. The reply
 * carries no verdict that is read here: updata() compares the new level with the noted one to tell
 * success from failure. Plain queries use the same path without that comparison.
 */
#include "ui/panel/legend/legendPanel.h"

namespace {

// Star force: a breakthrough may fail.
class LegendStarLvPanel final : public LegendDeedPanel {
public:
    LegendStarLvPanel()
        : LegendDeedPanel(legendWindow({.panelId = 762, .size = {428, 400}, .title = "legendStarLv_title"})) {}

    void updata(const GC_LegendEquip_StarOptMessage& reply, const CG_LegendEquip_StarOptMessage& asked) {
        const auto* deed = take(reply.item);
        // No row for the present level means the highest is reached; a missing next row only
        // shortens the text of the cap.
        const auto *star = legendEquipStarData().find(item->starLv),
                   *next = legendEquipStarData().find(item->starLv + 1);
        _elements->update(item);
        _step->visible = star;
        // Tried from level 4, a 5 in the reply plays the effect and a 4 reports the failure.
        if (asked.op == LegendOp::ACT && item->starLv > _triedAt)
            playOnce(shown, {"LegendStarMc", "legendeffectsMc"}, {.at = Point{214, 197}, .parent = this});
        else if (asked.op == LegendOp::ACT)
            AutoTip::addItem("Đột phá thất bại!");
        if (deed)
            cost->mytext(star ? LegendRules::costLine({deed->starType, deed->starId, deed->starNum}, star->costPer)
                              : "");
        // The texts below belong to _step, which is hidden by now, so their old contents do not
        // show.
        if (!star) return;
        _now->mytext(std::to_string(item->starLv) + "级");
        _next->mytext(std::to_string(item->starLv + 1) + "级");
        _unlocks->myHtmlText(star->info);
        // With values of 40 and 50 this reads "40→50", and without a next row just "40".
        _cap->mytext(std::to_string(star->engraveValue) + (next ? "→" + std::to_string(next->engraveValue) : ""));
        _chance->mytext(LegendRules::starChance(*star, deed));
    }
    void ask() override {
        if (item) send(CG_LegendEquip_StarOptMessage{LegendOp::QUERY, item->id});
    }
    void clear() override {
        LegendDeedPanel::clear();
        _step->visible = false;
    }

private:
    void initChildUI() override {
        inset({24, 44, 380, 226});
        // Holds the texts that concern the next step, so one flag hides them together; the
        // elements are put on the window itself and stay visible.
        _step = put(make<View>(), {});
        const auto level = [this](double left, std::string_view caption) {
            const auto made = _step->text(
                {.at = {left, 58}, .width = 90, .color = Ink::gold, .size = 22, .bold = true, .align = "center"});
            made->mytext(caption);
            return made;
        };
        // The captions here are placeholders until the first reply.
        _now = level(90, "1级");
        level(169, "→");
        _next = level(248, "2级");
        text({.at = {56, 112}, .color = Ink::label})->mytext("Nguyên tố");
        _elements = put(make<LegendElements>(true), {190, 112});
        const auto line = [this](double top, std::string_view label, std::string_view caption) {
            _step->text({.at = {56, top}, .color = Ink::label})->mytext(label);
            const auto made = _step->text({.at = {190, top}, .width = 205});
            made->mytext(caption);
            return made;
        };
        _unlocks = line(170, "Mở khóa", "可解锁铭文");
        _cap = line(200, "Giới hạn điêu khắc", "上限");
        _chance = line(230, "Tỉ lệ đột phá", "突破成功率");
        centreAcross(*button({.at = {0, 306}, .background = "legendStarLv_surenBtn"}, [this] { breakThrough(); }));
    }
    void breakThrough() {
        if (!item) return;
        const auto* star = legendEquipStarData().find(item->starLv);
        if (!star) return AutoTip::alert("星力等级已经最大");
        // Reaching the needed level is enough: with needLv 20, level 19 is turned away and 20 may
        // try.
        if (item->level < star->needLv)
            return AutoTip::alert(substitute("共鸣等级达到{0}级才可继续提升", {star->needLv}));
        // Noted before sending, since updata() judges the answer by it. Attempts refused above
        // leave it alone.
        _triedAt = item->starLv;
        send(CG_LegendEquip_StarOptMessage{LegendOp::ACT, item->id});
    }

    int _triedAt = 0;  // the level from which he has last tried to break through
    Ref<View> _step;   // none follows the highest level
    Ref<LegendElements> _elements;
    Ref<GameTextField> _now, _next, _unlocks, _cap, _chance;
};
const PanelEntry<LegendStarLvPanel> entry{"legendStarLvPanel"};
const LatestReplyTo<&LegendStarLvPanel::updata> onStar;

}  // namespace
