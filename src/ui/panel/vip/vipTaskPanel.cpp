/*
 * Supplies the look and the rules of the VIP task window for levels 1 to 10, while the base class
 * handles the messages and fills the contents. initChildUI lays the frames, lets addContent build
 * the shared parts and then adds a text and a button of its own. The base calls back through
 * checkVipLevel at the start of show, so those two fields must exist before the first show.
 */
#include "globals/userData.h"
#include "manager/link/shops.h"
#include "ui/panel/vip/vipTaskWindow.h"

namespace {

// The tasks of the levels 1 to 10.
class VipTaskPanel final : public VipTaskWindow {
public:
    VipTaskPanel()
        : VipTaskWindow(
              {.panelId = 86, .isMask = true, .size = {740, 490}, .picture = "vipMain_bg", .title = "vipMain_title"},
              {.firstLevel = 1,
               .path = {{225, 375},
                        {320, 385},
                        {420, 375},
                        {510, 345},
                        {445, 285},
                        {345, 295},
                        {235, 265},
                        {290, 195},
                        {400, 200},
                        {505, 160}},
               .style = "vipMain",
               .hero = "vipMain_zhangFei",
               .knownTasks = 13,
               .leastShownLevel = 1,
               .heroSkill = 22,
               .pvpSkill = 14,
               .iconSide = 45,
               .smallGoldOnOgp = true}) {}

    void clear() override { forgetAll(); }

private:
    void initChildUI() override {
        // These are the columns GIFT_LEFT, TASK_LEFT and COLUMN of vipTaskWindow.cpp, repeated by
        // value; moving one there means moving it here too.
        for (const double left : {22, 558}) inset({left, 110, 160, 362});
        addContent();
        text({.at = {295, 416}, .width = 255, .color = Ink::faint, .size = 11})->myHtmlText(getString("vip_label_2"));
        _heroText = text({.at = {295, 450}, .width = 255, .size = 11});
        _heroText->myHtmlText(substitute(getString("vip_label_16"), {""}));
        _super = button({{605, 52}, "superVip_vipWordSuper", "button_yellowBtn", 2},
                        [this] { LinkManager::toSuperVipPanel(_dayGiftState); });
    }

    void checkVipLevel() override {
        _heroText->visible = int(UserData.vipLv()) < UserData.vipMaxLv;
        _super->visible = UserData.vipLv() >= LAST_LEVEL;
    }
    bool isChainOver() const override { return UserData.vipLv() > LAST_LEVEL; }
    // The place counts from 0, so 11 is the first that wins. The cast keeps the comparison signed:
    // placeOf gives -1 for no place, which against an unsigned 10 would turn into a huge number
    // and win.
    bool winsHero(int task) const override { return task > int(LAST_LEVEL); }

    static constexpr uint32_t LAST_LEVEL = 10;
    Ref<GameTextField> _heroText;
    Ref<Button> _super;
};
const PanelEntry<VipTaskPanel> entry{"vipTaskPanel"};

}  // namespace
