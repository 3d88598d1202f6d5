/*
 * Sells a row of gift boxes whose discount depends on how many have been bought before, not on
 * which box is taken. A message brings the ids of the bought gifts in the order of purchase, and
 * the place of an id in that list is the discount step it was bought at. From this updateData
 * marks the next step, greys the bought boxes and settles which box is chosen, and select then
 * shows its contents and prices. The buy button is held off from closing until the state of the
 * next visit arrives.
 */
#include "base/number.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/discount.h"
#include "data/gift.h"
#include "net/message/discountPacks.h"
#include "ui/common/session.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/offerCard.h"
#include "ui/panel/discount/packPrices.h"
#include "util/colorUtil.h"

namespace {

class DisItem final : public View {
public:
    // The digit is the whole tenths of the percentage, so 80 gives "8". Nothing is drawn until the
    // first call of selected.
    DisItem(int percent, bool isHot) : _digit(std::to_string(percent / 10)), _isHot(isHot) {}
    void selected(bool on) {
        // The two looks differ in pictures and positions, so the step is rebuilt from nothing each
        // time; without the removal the old look would stay underneath.
        removeChildren();
        if (on) picture("fourDiscount_disBg", {}, {110, 60});
        picture((on ? "fourDiscount_num_selected_" : "fourDiscount_num_nomal_") + _digit, {on ? 20.0 : 6.0, 12});
        if (!on) picture("fourDiscount_disWord", {72, 22}, {38, 20});
        if (_isHot) picture("fourDiscount_hot", on ? Point{80, -8} : Point{70, 0});
    }

private:
    const std::string _digit;
    const bool _isHot;
};

class BoxItem final : public View {
public:
    explicit BoxItem(int giftId) {
        _ground = picture("fourDiscount_giftBg", {}, {130, 130});
        picture("fourDiscount_giftBottom", {20, 84}, {90, 10});
        picture("fourDiscount_giftName", {6, 100}, {118, 24});
        mouseChildren = false;
        handCursor = true;
        const auto* const gift = gifBoxData().find(giftId);
        // A gift id without a row leaves an empty box that can still be marked by selected, which
        // needs just the ground.
        if (!gift) return;
        put(make<SWFLoader>(ResourcePath.getPropUrl(gift->imgKey)), {34, 16})->scale(0.8);
        text({.at = {8, 103}, .width = 114, .height = 20, .align = "center"})->mytext(gift->name);
        tooltip(*this, gift->des, 170);
    }
    void selected(bool on) { _ground->show(on ? "fourDiscount_giftSelectedBg" : "fourDiscount_giftBg"); }

private:
    Ref<Image> _ground;
};

// The first purchase gets the first discount, the second one the next, whichever boxes they are.
class FourDiscountPanel final : public BasePanel {
public:
    FourDiscountPanel()
        : BasePanel({.panelId = 288,
                     .isMask = true,
                     .size = {790, 510},
                     .picture = "fourDiscount_bg",
                     .title = "fourDiscount_title"}) {}

    void updateData(const GC_NewSale_InfoMessage& sale) {
        _bought = sale.bought;
        // The number of purchases is the index of the next step. After two purchases the third
        // step is marked; once the steps are used up, none is.
        for (size_t i = 0; i < _steps.size(); ++i) _steps[i]->selected(i == _bought.size());
        size_t first = 0;
        // Running backwards leaves the lowest box not yet bought in first. If everything has been
        // bought, first stays 0 and the first box is shown as bought.
        for (size_t i = _boxes.all().size(); i-- > 0;) {
            ColorUtil::greyIf(stepOf(i).has_value(), *_boxes.all()[i]);
            if (!stepOf(i)) first = i;
        }
        // With no boxes there is no table entry for select to read, and the button stays held off.
        if (_boxes.all().empty()) return;
        _rest.reset();
        const int chosen = _boxes.selected();  // perhaps while the answer was on its way
        // A box chosen by hand is kept as long as it has not been bought; after its purchase, or
        // with nothing chosen (-1), the choice moves to first.
        const size_t next = chosen >= 0 && !stepOf(size_t(chosen)) ? size_t(chosen) : first;
        _boxes.select(int(next));
        // Called directly so that the figures are worked out again even when the same box stays
        // chosen, since its price changes with the number of purchases.
        select(next);
    }
    void bought(const GC_NewSale_BuyMessage& sale) {
        AutoTip::claimed();
        updateData(sale);
    }
    void clear() override {
        _rest = _buy->off();
        // Dropping the choice makes the next visit start at the first box not yet bought.
        _boxes.select(-1);
    }

private:
    static const FourDiscountData& table() { return fourDiscountData(); }
    // The id of the first item stands for the box in the messages, in _bought and in the contents,
    // so two boxes must not share it.
    static int giftOf(size_t box) { return Prize(table().gifts[box].items).itemId; }
    // If _bought is {7, 5}, the box with gift 5 gives step 1; a box that is not in the list gives
    // nullopt.
    std::optional<size_t> stepOf(size_t box) const {  // at which it was bought
        const auto found = std::ranges::find(_bought, giftOf(box));
        return found == _bought.end() ? std::nullopt : std::optional(size_t(found - _bought.begin()));
    }

    void initChildUI() override {
        constexpr double MIDDLE = 462;
        picture("fourDiscount_time", {MIDDLE - 200, 42}, {400, 24});
        for (size_t i = 0; i < table().gifts.size(); ++i) {
            // One discount is read for each gift, so the table needs at least as many discounts as
            // gifts. The last step gets the hot mark.
            _steps.push_back(
                put(make<DisItem>(table().discounts[i], i + 1 == table().gifts.size()), {32, 92 + 70.0 * double(i)}));
            _boxes.add(put(make<BoxItem>(giftOf(i)), {172 + 150.0 * double(i), 76}));
        }
        _boxes.chosen = [this](int box) { select(size_t(box)); };
        picture("fourDiscount_giftContent", {172, 218}, {580, 128});
        const CellKeys cells{"activity_equipBg_default", "activity_equipBg_over"};
        _contents = put(make<RewardRow>(RewardLook{.step = {90, 0}, .centred = true, .keys = cells, .room = 570}),
                        {MIDDLE, 234});
        text({.at = {190, 364}, .color = Ink::gold, .size = 13})->mytext("Giá gốc:");
        text({.at = {364, 364}, .color = Ink::gold, .size = 13})->mytext("Giá (vàng):");
        picture("fourDiscount_save", {560, 363}, {84, 22});
        for (const auto& [slot, x] : {std::pair{&_full, 256.0}, {&_price, 446}, {&_saving, 650}})
            (*slot = put(make<DigitSlot>(), {x, 364}))->show(0);
        strikeThrough(*this, {250, 374}, 100);
        // The handler needs a chosen box, as -1 would index outside the table. The button is held
        // off from clear until updateData has chosen one.
        _buy = button({.at = {MIDDLE - 64, 400}, .word = "fourDiscount_buy", .background = ButtonUtil::BigActBtn},
                      [this] { buy(giftOf(size_t(_boxes.selected()))); });
        _rest = _buy->off();
        text({.at = {20, 460}, .width = 750, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("fourDiscount_tip"));
    }
    void buy(int giftId) {  // each purchase changes the price of the others
        Session::sendOrAsk(CG_NewSale_BuyMessage{giftId}, CG_NewSale_InfoMessage{}, _buy->off());
    }
    void select(size_t box) {
        const auto step = stepOf(box);
        const int64_t full = toInt(table().gifts[box].price);
        // A box not yet bought is priced at the coming step: 1000 with discounts 90 and 80 after
        // one purchase gives 1000 * 8 / 10 = 800. A bought box keeps the step it was bought at, so
        // its price no longer moves. Beyond the last discount the full price holds.
        const int64_t price = PackPrices::ofBox(full, table().discounts, _bought.size(), step);
        _buy->setIcon2(step ? "fourDiscount_hasBuy" : "fourDiscount_buy");
        _buy->enable(!step);
        _contents->showGift(giftOf(box));
        _full->show(full);
        _price->show(price);
        _saving->show(full - price);
    }

    std::shared_ptr<void> _rest;  // of the button, until the state of this visit is here
    std::vector<int32_t> _bought;
    std::vector<Ref<DisItem>> _steps;
    TabGroup<BoxItem> _boxes;
    Ref<RewardRow> _contents;
    Ref<DigitSlot> _full, _price, _saving;
    Ref<Button> _buy;
};
const PanelEntry<FourDiscountPanel> entry{"fourDiscountPanel"};
const ReplyTo<&FourDiscountPanel::updateData> onSale;
const ReplyTo<&FourDiscountPanel::bought> onBought;

}  // namespace
