/*
 * Lets the player pick one prize out of those that a gift offers, and shows the prize once it is
 * granted. An incoming list goes through offer(), which loads the pictures, opens the panel and
 * fills it. The boxes are made once in initChildUI() and refilled by update(); select() makes them
 * act as a group with a single tick. confirm() asks before it sends the choice.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "net/message/gift.h"
#include "net/serviceManager.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadRun.h"
#include "ui/common/rewards.h"
#include "ui/component/tickBox.h"
#include "ui/kit/ask.h"
#include "ui/kit/panel.h"
#include "ui/kit/replyTo.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

// One thing that the gift offers, with a box to tick.
class GiftChoice final : public View {
public:
    explicit GiftChoice(std::function<void(GiftChoice&)> chosen) {
        _cell = put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{"Bag_slotBG", ""}), {24, 0});
        _cell->setIconScale(0.7);
        _cell->nameTextField()->removeFromParent();  // it would lengthen the list
        _cell->numTxt()->moveTo({-20, 46});
        _name = text({.at = {90, 20}, .width = 85});
        _name->wordWrap(true);
        _box = put(make<CheckBox>(), {0, 20});
        _box->resetBgBitmapData({"button2_checkboxBG", "button2_checkboxTick"});
        _box->on(event::CHANGE, [this, chosen = std::move(chosen)] { chosen(*this); });
    }

    void update(const Prize& prize) {
        this->prize = prize;
        const BagItemVo item = EquipUtil::getBagItemVo(prize);
        _cell->update(item);
        // The coloured name is kept as well, because confirm() puts it into its question.
        _name->myHtmlText(nameHtml = coloured(item.trait, item.name));
    }
    bool selected() const { return _box->selected(); }
    void selected(bool on) { _box->selected(on); }

    Prize prize;
    std::string nameHtml;

private:
    Ref<PrizeItem> _cell;
    Ref<GameTextField> _name;
    Ref<CheckBox> _box;
};

class SelectGiftPanel final : public BasePanel {
public:
    SelectGiftPanel() : BasePanel({.panelId = 458, .isMask = true, .isPopType = true, .picture = "Bag_bg"}) {}

    void update(const GC_SELECT_GIFT_LIST& gift) {
        _id = gift.id;
        // Ends a question still open about the previous gift. Its callback holds the old itemId
        // but reads _id when answered, so it would otherwise send the old prize with the new
        // gift's id.
        _offer.end();
        select(nullptr);
        _list->removeAllChildren();
        for (size_t i = 0; i < _choices.size(); ++i) {
            // Slots without an item are left off the list, and items past the eighth are not read.
            // A box left out keeps its old prize, but it is unticked and off the list, so
            // confirm() does not find it.
            if (i >= gift.items.size() || !gift.items[i].itemId) continue;
            _choices[i]->update(gift.items[i]);
            _list->addMyChild(_choices[i]);
        }
        _list->updateDisplayList();
        _list->scrollPosition(0);
    }
    void clear() override { select(nullptr); }

private:
    static constexpr size_t TOTAL = 8;  // as many as a gift box can hold

    void initChildUI() override {
        centreAcross(*picture("Bag_title", {0, 6}));
        picture("Bag_txt1", {30, 50});
        const auto bar = make<ScrollBar>(
            ScrollBarLook{.up = "Bag_upBtn", .down = "Bag_downBtn", .bar = "Bag_bar", .track = "Bag_track"});
        _list = put(make<ScrollContainer>(366, 165, bar), {30, 75});
        for (size_t i = 0; i < TOTAL; ++i) {
            _choices.push_back(make<GiftChoice>([this](GiftChoice& one) { select(&one); }));
            // Two columns, filled row by row: the sixth box, i = 5, goes to x 178, y 150.
            _choices[i]->moveTo({double(i % 2) * 178, double(i / 2) * 75});
        }
        centreAcross(*button({.at = {0, 255}, .word = "Bag_txt3", .background = "Bag_btn"}, [this] { confirm(); }));
    }

    // Sets each box anew, so pressing the ticked one again leaves it ticked. A null pointer
    // unticks them all.
    void select(const GiftChoice* one) {
        for (const auto& choice : _choices) choice->selected(choice.get() == one);
    }

    void confirm() {
        const auto chosen = std::ranges::find_if(_choices, [](const auto& one) { return one->selected(); });
        if (chosen == _choices.end()) return ErrorTip::getInstance().alert("Hãy chọn phần thưởng");
        const int32_t itemId = (*chosen)->prize.itemId;
        confirmThen<AlertNew>({shown, _offer}, "Xác nhận chọn " + (*chosen)->nameHtml + " ?", [this, itemId] {
            send(CG_SELECT_GIFT_DO{_id, itemId});
            closePanel();
        });
    }

    Long _id;
    Life _offer;
    std::vector<Ref<GiftChoice>> _choices;
    Ref<ScrollContainer> _list;
};
const PanelEntry<SelectGiftPanel> entry{"selectGiftPanel"};

void offer(const GC_SELECT_GIFT_LIST& gift) {
    // The gift is captured by value, since the callback may run after the message is gone.
    // update() needs the list and boxes from initChildUI(), so it is called on the opened window.
    LoadRun::loadResources(sceneLife(), {"BagAssets"}, {}, [gift] {
        if (auto* const window = openPanel<SelectGiftPanel>()) window->update(gift);
    });
}
const GoOnReply<&offer> onOffer;

void granted(const GC_SELECT_GIFT_DO& prize) { showRewards({prize}); }
const OnReply<&granted> onGranted;

}  // namespace
