/*
 * Shows the hub of the comeback event: the date of return, the event's period, two gifts to claim,
 * and buttons that lead to the tasks and the shop. One answer from the server fills all of it,
 * with the two gifts drawn by the same view. A claim names its side, and the grant is matched to
 * that side through the request it answers.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/gift.h"
#include "manager/link/events.h"
#include "net/message/comeback.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/backUser/comebackEvent.h"
#include "util/bagItem.h"
#include "util/utils.h"

namespace {

using Side = CG_ReBack_GetGiftMessage::Side;

class BackUserPrizeItem final : public View {
public:
    // The icon already exists here, because members with initialisers are made before the
    // constructor's body runs.
    BackUserPrizeItem() { _icon->scale(0.6); }
    void update(const BagItemVo& item) {
        _icon->load(ResourcePath.getPropUrl(item.imgKey));
        _caption->mytext(item.name + "x" + std::to_string(item.num));
        tooltip(*this, itemTip(item), 170);
    }

private:
    const Ref<SWFLoader> _icon = put(make<SWFLoader>(), {});
    const Ref<GameTextField> _caption = text({.at = {54, 11}, .width = 170});
};

// One of the hub's two gifts: what it holds, and the button that takes it.
class GiftSide final : public View {
public:
    // The side is fixed for the life of the view and goes into each claim. The button lies at y =
    // 298, just below the 290 high box, so the view takes more height than its frame.
    GiftSide(Side side, int cells, std::string_view claim) {
        inset({0, 0, 250, 290});
        _cells = put(make<PagedCells<BackUserPrizeItem>>(CellGrid{.rows = cells, .step = {0, 55}}), {16, 8});
        _claim = button({.at = {65, 298}, .background = claim}, [side] { send(CG_ReBack_GetGiftMessage{side}); });
    }
    void setRewards(const GC_ReBack_PanelMessage::Gift& gift) {
        // A gift id that the table lacks leaves the cells as they were; the button follows the
        // state in either case.
        if (gifBoxData().has(gift.giftId)) _cells->show(EquipUtil::parseGift(gift.giftId));
        _claim->enable(gift.state.isReady());
    }
    void enable(bool on) { _claim->enable(on); }

private:
    Ref<PagedCells<BackUserPrizeItem>> _cells;
    Ref<Button> _claim;
};

class BackUserNewPanel final : public BasePanel {
public:
    BackUserNewPanel()
        : BasePanel({.panelId = 383,
                     .isMask = true,
                     .size = {720, 490},
                     .picture = "backUserNew_bg",
                     .title = "backUserNew_title"}) {}

    // The text parts and both sides exist only after initChildUI, so this must not run before it.
    void updata(const GC_ReBack_PanelMessage& event) {
        _date->mytext(Utils::transDate1(event.returned, false, true));
        _description->myHtmlText(substitute(getString("backUser_Dis"), {Utils::transDate(event.start, false, true),
                                                                        Utils::transDate(event.end, false, true)}));
        _left->setRewards(event.left);
        _right->setRewards(event.right);
    }
    // The grant itself is not read; the side comes from the request that was sent. Only that side
    // is locked, so the other gift can still be claimed.
    void getSuccess(const GC_ReBack_GetGiftMessage&, const CG_ReBack_GetGiftMessage& asked) {
        (asked.side == Side::LEFT ? _left : _right)->enable(false);
        AutoTip::claimed();
    }

private:
    void initChildUI() override {
        text({.at = {28, 44}, .color = Ink::label, .size = 13})->mytext("Ngày trở về:");
        _date = text({.at = {116, 44}, .color = Ink::gold, .size = 13});
        _description = text({.at = {28, 68}, .width = 664});
        // The left side has room for five items on a page and the right for four. Starting at x =
        // 24 and 284 with a width of 250, they stand 10 apart.
        _left = untilTold(put(make<GiftSide>(Side::LEFT, 5, "backUserNew_lBtn"), {24, 134}));
        _right = untilTold(put(make<GiftSide>(Side::RIGHT, 4, "backUserNew_rBtn"), {284, 134}));
        button({.at = {560, 170}, .background = "backUserNew_taskBtn"}, [] { LinkManager::toBackUserTaskPanel(); });
        button({.at = {560, 300}, .background = "backUserNew_shopBtn"}, [] { LinkManager::toBackUserShopPanel(); });
    }

    Ref<GameTextField> _date, _description;
    Ref<GiftSide> _left, _right;
};
const PanelEntry<BackUserNewPanel> entry{"backUserNewPanel", COMEBACK_ACTIVITY};
const ReplyTo<&BackUserNewPanel::updata> onEvent;
const ReplyTo<&BackUserNewPanel::getSuccess> onClaimed;

}  // namespace
