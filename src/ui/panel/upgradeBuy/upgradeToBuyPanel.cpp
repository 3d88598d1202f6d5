/*
 * Shows one pack with its presents and prices and lets the player buy it. show() fills the window
 * and keeps a copy of the row, which buy() later uses; clear() empties both. Title and notice
 * depend on the isActivity flag of the shared UpgradeOffer, which must be set before show() and is
 * turned off by clear(). Whether there is a second price for members is settled once, by the
 * platform, when the parts are built.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/recharge.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeIcons.h"
#include "ui/panel/upgradeBuy/upgradeOffer.h"
#include "util/bagItem.h"

namespace {

constexpr std::string_view ACTIVITY_NOTICE =
    "提示：<br>1.本活动仅限大于等于70级、并且没有买过此推荐道具的用户。<br>2.每人限购一次，买过的不可以再买。<br>"
    "3.活动时间：7月2日10:00--7月5日23:59";

// What a player who has reached a level is advised to buy, once.
class UpgradeToBuyPanel final : public BasePanel, public Shows<UpgradeToBuyTempData, int> {
public:
    UpgradeToBuyPanel()
        : BasePanel(
              {.panelId = 65, .isMask = true, .isPopType = true, .size = {480, 370}, .frame = FrameStyle::notice}) {}

    // A state of 0 means that the pack can still be bought; any other disables the button and
    // gives it the second label.
    void show(UpgradeToBuyTempData row, int state) override {
        _buy->enable(state == 0);
        _buy->setIcon2(state == 0 ? "upgrade_label_1" : "upgrade_label_2");
        _level->show(row.lv);
        _goods->load(ResourcePath.getPropUrl(row.imgKey));
        _name->mytext(row.name);
        const std::string about = EquipUtil::getBagItemVo(row).des;
        tooltip(*_goods, Ink::label(getString("name")) + row.name + "<br>" + Ink::label(getString("desc")) + about,
                160);
        _gifts->show(EquipUtil::parseArr(row.presentItems));
        // Without presents both the heading and the discount picture are blanked, which also
        // removes those of a pack shown earlier. With presents, a discountNum of 5 picks
        // "upgrade_discount_5".
        _withIt->mytext(row.presentItems.empty() ? "" : "Ưu đãi kèm theo");
        _discount->show(row.presentItems.empty() ? substitute("upgrade_discount_{0}", {row.discountNum}) : "");
        _price->mytext(std::to_string(row.cost));
        // Null on platforms without a member icon, where the one price is shown alone.
        if (_memberPrice) _memberPrice->mytext(std::to_string(row.memberCost()));

        const bool isActivity = shell<UpgradeOffer>().isActivity;
        _notice->myHtmlText(isActivity ? std::string(ACTIVITY_NOTICE) : getString("upgrade_buy_notice"));
        _title->show(isActivity ? "upgrade_activityTitle" : "upgrade_newTitle");
        // Centred after the picture has been chosen, as its width may differ between the two
        // titles.
        centreAcross(*_title);
        // Must stay last: the row is moved from here, and the lines above still read its fields.
        _row = std::move(row);
    }

    void clear() override {
        // With no row left, buy() does nothing.
        _row.reset();
        _gifts->clear();
        _discount->show("");
        _goods->clear();
        _name->mytext("");
        tooltip(*_goods, "");
        _price->mytext("");
        if (_memberPrice) _memberPrice->mytext("");
        // The flag is shared and outlives this showing; left on, it would give a later offer for a
        // level the title and notice of the activity.
        shell<UpgradeOffer>().isActivity = false;
    }

private:
    void initChildUI() override {
        // Has no picture yet; show() chooses between the two titles.
        _title = picture("", {0, -50});
        inset({30, 75, 170, 195});
        inset({245, 75, 215, 195});
        text({.at = {120, 38}, .width = 130, .color = Ink::gold, .size = 14, .align = "right"})->mytext("Ưu đãi cấp");
        _level = put(make<DigitSlot>("upgrade", DigitSlot::Align::middle), {287, 37});
        _goods = put(make<SWFLoader>(), {70, 88});
        _name = text({.at = {30, 160}, .width = 170, .align = "center"});
        _withIt = text({.at = {255, 128}, .width = 195, .color = Ink::label, .align = "center"});
        _gifts = put(make<PrizeIcons>(PrizeIcons::Look{.columns = 3, .step = {50, 50}, .tipWidth = 160}), {305, 156});
        _discount = picture("", {260, 75});
        addPrices();
        _buy = button({.at = {50, 230}, .background = ButtonUtil::LongYellow}, [this] { buy(); });
        _notice = text({.at = {35, 280}, .width = 390, .color = Ink::faint, .size = 11, .leading = 2});
    }

    // With a member icon, the member price stands at 78 and the ordinary one stays at 145. Without
    // it there is a single price, moved left to 120 to stand beside its gold icon at 88.
    void addPrices() {
        _price = text({.at = {145, 187}});
        if (!addMemberIcon()) {
            picture("common_smallGoldIcon", {88, 182});
            _price->x = 120;
            return;
        }
        picture("face_QMoney", {113, 182});
        _memberPrice = text({.at = {78, 187}});
    }
    // The result doubles as the test for member prices: platforms not named here get no icon and
    // return null.
    Ref<Image> addMemberIcon() {
        switch (GameConfig.platform) {
            case PlatformParamState::QQ_YELLOW:
                return picture("face_qqYellowIcon", {53, 188});
            case PlatformParamState::QQ_BLUE:
                return picture("qqBlueVip_blueDiamond", {55, 189});
            case PlatformParamState::WEBSITE:
            case PlatformParamState::TGP:
                return picture("face_websiteIcon", {59, 183});
            default:
                return {};
        }
    }

    void buy() {
        if (!_row) return;
        // Reads the row before the window closes, since clear() empties it.
        BuyUtil::buyItem(_row->froms, _row->id, _row->num);
        closePanel();
    }

    // A copy of its own, so buying does not depend on the caller's row lasting.
    std::optional<UpgradeToBuyTempData> _row;
    Ref<Image> _title, _discount;
    Ref<DigitSlot> _level;
    Ref<SWFLoader> _goods;
    Ref<PrizeIcons> _gifts;
    Ref<GameTextField> _name, _withIt, _price, _memberPrice, _notice;
    Ref<Button> _buy;
};
const PanelEntry<UpgradeToBuyPanel> entry{"upgradeToBuyPanel"};

}  // namespace
