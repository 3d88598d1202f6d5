/*
 * Trades one of several owned kinds and an item for the activation of a target kind. Target and
 * offers arrive through show(); the pager picks an offer, offered() turns its page number into an
 * element of _offers, and the button sends both codes. The held number of the item is asked for on
 * opening and written in by setItemNum() when the answer comes.
 */
#include "net/message/barracks.h"
#include "ui/component/pageButton.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/soldier/soldierViews.h"

namespace {

// Activates a kind of soldiers for one of another kind and an item.
class SoldierExchangePanel final : public BasePanel, public Shows<SoldierVo, std::vector<SoldierVo>> {
public:
    SoldierExchangePanel()
        : BasePanel({.panelId = 461, .isMask = true, .isPopType = true, .size = {360, 300}, .picture = "soldier_bg"}) {}

    void show(SoldierVo target, std::vector<SoldierVo> offers) override {
        _target = target.code();
        _item = target.soldierTemp->activeSoldierItem.value_or(Prize{});
        _offers = std::move(offers);
        // Set before offered() is called below, since that reads the page from the pager.
        _pager->set(1, static_cast<int>(_offers.size()));
        _none->visible = _offers.empty();
        _activate->enable(!_offers.empty());
        // With no offers, offered() would throw from at(); the button is disabled for the same
        // reason.
        if (!_offers.empty()) _head->updata(offered());
        _cell->update(_item);
        send(CG_SOLDIER_ITEM_NUMMessage{_item.itemId});
    }
    void clear() override {
        _head->clear();
        _cell->clear();
    }

    void setItemNum(const GC_SOLDIER_ITEM_NUMMessage& held, const CG_SOLDIER_ITEM_NUMMessage& asked) {
        // An answer about an earlier target's item is dropped, or its count would stand against
        // this item's need.
        if (asked.value == _item.itemId) _cell->numTxt()->myHtmlText(haveNeed(held.value, _item.itemNum));
    }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_littlePanelTitleBg", {0, -12}));
        centreAcross(*picture("soldier_title", {0, -10}));
        text({.at = {30, 46}, .color = Ink::gold, .bold = true})->mytext("Đủ các điều kiện:");
        _head = put(make<SoldierHead>(), {56, 78});
        _none = text({.at = {60, 112}, .width = 94, .color = Ink::lacking, .align = "center"});
        _none->mytext("Chưa có binh sĩ phù hợp");
        _pager = put(make<PageButton>([this](int) { _head->updata(offered()); }), {59, 196});
        text({.at = {172, 116}, .color = Ink::gold, .size = 22, .bold = true})->mytext("+");
        _cell = put(make<PrizeItem>(), {212, 86});
        centreAcross(*(_activate = button({{0, 244}, "soldier_active", "comAbility_btn"}, [this] {
                           // Closes without waiting; SoldierPanel takes the reply and asks for its
                           // category anew.
                           send(CG_SOLDIER_EXCHANGEMessage{_target, offered().code()});
                           closePanel();
                       })));
    }

    // Pages count from 1 and the vector from 0: page 3 is _offers[2].
    const SoldierVo& offered() const { return _offers.at(static_cast<size_t>(_pager->curNum() - 1)); }

    int _target = 0;
    Prize _item;
    std::vector<SoldierVo> _offers;
    Ref<SoldierHead> _head;
    Ref<GameTextField> _none;
    Ref<PageButton> _pager;
    Ref<PrizeItem> _cell;
    Ref<Button> _activate;
};
const PanelEntry<SoldierExchangePanel> entry{"soldierExchangePanel"};
const ReplyTo<&SoldierExchangePanel::setItemNum> onCount;

}  // namespace
