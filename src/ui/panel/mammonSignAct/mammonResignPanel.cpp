/*
 * Lets the player choose how many missed days to make up for, and shows what that costs in items
 * and adds in gold. The server's offer sets the item, the days already signed and the bounds of
 * the input. Each change of the number runs showCount, which rewrites both lines and switches the
 * button. A successful signing asks for a new offer, so the figures follow the server.
 */
#include "data/activitySign.h"
#include "net/message/mammonSign.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"

namespace {

// The sum belonging to a number of signed days, or 0 when the table has no row for it.
int coinsOf(int signedDays) {
    const auto* const row = mammonSignData().find(signedDays);
    return row ? row->coinSum : 0;
}

// Makes up for missed days of the god of wealth, with an item for each.
class MammonResignPanel final : public BasePanel {
public:
    MammonResignPanel()
        : BasePanel({.panelId = 356, .isMask = true, .size = {420, 320}, .title = "mammonSign_resignTitle"}) {}

    void updata(const GC_MammonSignAct_Resign_ShowMessage& offer) {
        _cost = EquipUtil::getBagItemVo({offer.costItemType, offer.costItemCode, offer.hasItemNum});
        _signedDays = offer.hasSignDay;
        // A negative number is raised to 0 first, because std::clamp must not get an upper bound
        // below its lower one.
        const int missed = std::max(0, offer.canResignDay);
        // The number proposed is what both items and missed days allow: 3 items for 5 missed days
        // propose 3, and 8 items propose 5.
        _count->offer(std::clamp(offer.hasItemNum, 0, missed), missed);
        // Needed even if the number stays the same, since the item held and the signed days may
        // have changed.
        showCount();
        _prop->myHtmlText(substitute(getString("repeatSignPropNum"), {_cost.name}));
        _open->show(offer.canResignDay);
        _info->myHtmlText(substitute(getString("repeatSignInfo"), {_cost.name}));
    }
    void hasSigned(const GC_MammonSignAct_SignMessage&) {
        AutoTip::addItem("Đã báo danh bù.");
        send(CG_MammonSignAct_Resign_ShowMessage{});
    }
    void clear() override {
        _info->mytext("");
        _open->removeChildren();
    }

private:
    void initChildUI() override {
        inset({20, 44, 380, 156});
        text({.at = {40, 60}, .color = Ink::label})->mytext("Số ngày có thể bù:");
        _open = put(make<DigitSlot>("mammonSign"), {160, 56});
        text({.at = {40, 99}, .color = Ink::label})->mytext("使用");
        _count = put(make<InputTxt>(InputLook{}, [this] { showCount(); }), {112, 96});
        _count->addSteps("FastBattle_minus", "FastBattle_plus");
        _count->total = 999;
        _count->num(0);
        _prop = text({.at = {212, 99}, .width = 180});
        _price = text({.at = {40, 136}, .width = 350});
        _gold = text({.at = {40, 164}, .width = 350, .color = Ink::gold});
        // The number and _resign are read on the click, not when the callback is made, so the
        // button can refer to itself here.
        _resign = untilTold(button({{161, 210}, "mammonSign_resignWord", ButtonUtil::BigYellow, 1}, [this] {
            send(CG_MammonSignAct_SignMessage{_count->num()}, wholeRun(), {.until = _resign->off()});
        }));
        text({.at = {28, 256}, .color = Ink::label})->mytext("说明：");
        _info = text({.at = {72, 256}, .width = 324, .color = Ink::faint});
    }
    void showCount() {
        const int days = _count->num();
        // Each day costs one item. Choosing 5 days with 3 items turns the figure red, and with 5
        // items it stays white.
        _price->myHtmlText(substitute(getString("repeatSignCostNum"),
                                      {_cost.name, days > _cost.num ? "#FF0000" : "#FFFFFF", days, _cost.num}));
        // The sums are running totals, so the gain is a difference: with 5 days signed and 2
        // chosen, sums of 90 at 7 and 50 at 5 give 40. A total beyond the table counts as 0, and
        // max keeps that from showing as a loss.
        const int gold = std::max(0, coinsOf(_signedDays + days) - coinsOf(_signedDays));
        _gold->mytext(substitute(getString("repeatSignAddGold"), {days, gold}));
        // Only the number of days switches the button; too few items just colour the figure.
        _resign->enable(days > 0);
    }

    BagItemVo _cost;  // with what the player holds of it
    int _signedDays = 0;
    Ref<InputTxt> _count;
    Ref<DigitSlot> _open;
    Ref<GameTextField> _prop, _price, _gold, _info;
    Ref<Button> _resign;
};
const PanelEntry<MammonResignPanel> entry{"mammonResignPanel"};
const ReplyTo<&MammonResignPanel::updata> onOffer;
const ReplyTo<&MammonResignPanel::hasSigned> onSigned;

}  // namespace
