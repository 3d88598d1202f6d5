/*
 * Sets up a task window for the upper VIP levels: the constructor hands the shared window its look
 * and limits, and initChildUI lays the prize backgrounds and empty cells around the shared
 * content.
 */
#include "manager/link/shops.h"
#include "ui/panel/vip/vipTaskWindow.h"

namespace {

// The tasks of the levels 10 to 15.
class SuperVipPanel final : public VipTaskWindow {
public:
    SuperVipPanel()
        : VipTaskWindow({.panelId = 205,
                         .isMask = true,
                         .size = {740, 490},
                         .picture = "superVip_bg",
                         .title = "superVip_title",
                         .close = {.at = Point{695, -10}}},
                        {.firstLevel = 10,
                         .path = {{230, 370}, {380, 380}, {505, 320}, {370, 270}, {245, 210}, {480, 160}},
                         .style = "superVip",
                         .hero = "superVip_hero",
                         .knownTasks = 15,
                         .leastShownLevel = 11,
                         .heroSkill = 70,
                         .pvpSkill = 78,
                         .iconSide = 39,
                         .smallGoldOnOgp = false}) {}

private:
    void initChildUI() override {
        picture("superVip_prizeBg", {22, 110}, {160, 362});
        // Flipped about its own x, so 718 is the right edge and it mirrors the picture on the
        // left.
        picture("superVip_prizeBg", {718, 110})->scaleX = -1;
        addEmptyCells(46, 6);
        addEmptyCells(582, 4);
        addContent();
        text({.at = {295, 420}, .width = 255, .color = Ink::faint, .size = 11})
            ->myHtmlText("Làm nhiệm vụ VIP được phần thưởng trên<br/>Đạt VIP13 được Hán Hiến Đế");
        // _dayGiftState is read at the click, not when the button is built.
        button({{605, 52}, "superVip_vipWordNormal", "button_blueBtn", 2},
               [this] { LinkManager::toNewVipPanel(_dayGiftState); });
    }
    // Two columns 62 apart, rows 56 apart. i / 2 is a whole division, so with left 46 cell 3
    // stands at (108, 204).
    void addEmptyCells(double left, int count) {
        for (int i = 0; i < count; ++i)
            picture("common_itemBg_1", {left + i % 2 * 62, 148.0 + i / 2 * 56})->resize(47, 47);
    }
};
const PanelEntry<SuperVipPanel> entry{"superVipPanel"};

}  // namespace
