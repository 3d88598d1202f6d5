/*
 * Runs the Thanksgiving event in two windows. The main one asks for the state, and its update
 * spreads the answer over three reward columns, the gift cards and the article on offer. Opening a
 * card shows the result at once and then asks for the state again, as a purchase does. The smaller
 * window lists up to three packs of one kind, with their states handed over as a string of digits.
 * Odd row types belong to the reward columns, and types 2 and 4 to the packs.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/festival.h"
#include "data/gift.h"
#include "data/shop.h"
#include "data/textPieces.h"
#include "globals/userData.h"
#include "manager/link/festivals.h"
#include "net/message/harvest.h"
#include "ui/common/session.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"

namespace {

using namespace Thanksgiving;
using Rows = std::vector<ThanksGivingData>;
constexpr int ACTIVITY = 265;

// Filters a copy of the table, so the shared data is untouched and the rows keep their order.
// Callers rely on that order, by position or by taking the last row.
Rows rowsOfType(int type) {
    Rows rows = thanksGivingData();
    std::erase_if(rows, [type](const auto& row) { return row.type != type; });
    return rows;
}
// A missing character reads as '1', which is not '0', so a short or empty state string leaves a
// button disabled instead of offering a claim.
char letterAt(const std::string& text, size_t place) { return place < text.size() ? text[place] : '1'; }

class GoodsIcon final : public SWFLoader {
public:
    // Works for any row type with imgKey and des, and is used here for both shop articles and
    // gifts. A null row empties the icon, so a failed lookup can be passed straight in.
    template <class Row>
    void show(const Row* row) {
        if (!row) return empty();
        load(ResourcePath.getPropUrl(row->imgKey));
        View::tooltip(*this, row->des, 150);
    }
    void empty() {
        clear();
        View::tooltip(*this, "");
    }
};

class ThanksGivingBuyPanel final : public BasePanel, public Shows<int, std::string> {
public:
    ThanksGivingBuyPanel()
        : BasePanel({.panelId = 232,
                     .isMask = true,
                     .isPopType = true,
                     .size = {320, 340},
                     .frame = FrameStyle::tidings,
                     .title = "thanksGiving_buyTitle"}) {}

    // The 40 is added right after the base class has opened the window, and only when centring was
    // asked for, so other openings keep their place.
    void open(bool centre) override {
        BasePanel::open(centre);
        if (centre) y += 40;
    }
    void show(int kind, std::string states) override {
        const Rows rows = rowsOfType(kind);
        // Kinds 2 and 4 give backgrounds 1 and 2.
        _ground->show("thanksGiving_bg" + std::to_string(kind / 2));
        for (size_t i = 0; i < _lines.size() && i < rows.size(); ++i) {
            // The digit is held to 0 to 2: '0' enables the button with word 6, '1' disables it
            // with word 7, and '2' or anything higher disables it with word 8.
            const int state = std::clamp(letterAt(states, i) - '0', 0, 2);
            _lines[i].id = rows[i].id;
            _lines[i].buy->enable(state == 0);
            _lines[i].buy->setIcon2("thanksGiving_word" + std::to_string(6 + state));
            const auto* const article = shopData().find(rows[i].need);
            _lines[i].icon->show(article);
            _lines[i].name->mytext(article ? article->name : "");
            _lines[i].price->myHtmlText(article ? shopPriceHtml(article->id) : "");
        }
    }
    void clear() override {
        for (auto& line : _lines) {
            line.icon->empty();
            line.name->mytext("");
            line.price->mytext("");
            line.buy->enable(false);
            line.buy->setIcon2("thanksGiving_word6");
        }
    }

private:
    struct Line {
        Ref<GoodsIcon> icon;
        Ref<Button> buy;
        Ref<GameTextField> name, price;
        int id = 0;
    };
    void initChildUI() override {
        _ground = picture("", {24, 48});
        for (size_t i = 0; i < 3; ++i) {
            const double top = 56 + 88.0 * double(i);
            const auto icon = put(make<GoodsIcon>(), {50, top});
            icon->width(75);
            icon->height(75);
            _lines.push_back({icon,
                              button({.at = {170, top + 20}, .background = ButtonUtil::BigYellow},
                                     [this, i] {
                                         // The line is looked up by its index at the moment of the
                                         // press, so the id sent is that of the latest show().
                                         send(CG_Thanksgiving_BuyMessage{_lines[i].id});
                                         closePanel();
                                     }),
                              text({.at = {32, top + 58}, .width = 112, .height = 20, .align = "center"}),
                              text({.at = {152, top + 52}, .width = 130, .align = "center"})});
        }
        clear();
    }

    Ref<Image> _ground;
    std::vector<Line> _lines;
};
const PanelEntry<ThanksGivingBuyPanel> buyEntry{"thanksGivingBuyPanel", ACTIVITY};

class ThankGiftGetItem final : public View {
public:
    ThankGiftGetItem() {
        inset({0, 0, 78, 108});
        _item = put(make<PrizeItem>(), {-4, 16});
        _item->bgVisible(false);
        _item->setIconScale(0.7);
        // The cell is only 78 wide and carries the day as its caption, so the item's own name
        // field is taken out.
        _item->nameTextField()->removeFromParent();
        _day = text({.at = {0, 2}, .width = 78, .color = Ink::label, .align = "center"});
    }
    void update(const Gift& gift) {
        _item->update(gift.prize);
        _day->mytext(substitute("Ngày {0}", {gift.day}));
    }
    void clear() {
        _item->clear();
        _day->mytext("Chưa mở");
    }

private:
    Ref<PrizeItem> _item;
    Ref<GameTextField> _day;
};

class ThanksGivingPanel final : public BasePanel {
public:
    ThanksGivingPanel()
        : BasePanel({.panelId = 231,
                     .isMask = true,
                     .size = {790, 520},
                     .frame = FrameStyle::gift,
                     .title = "thanksGiving_title",
                     .close = {.background = "thanksGiving_close"}}) {}

    void ask() override { send(CG_Thanksgiving_InfoMessage{}); }
    void update(const GC_Thanksgiving_InfoMessage& state) {
        showNumbers(state);
        const auto& rows = thanksGivingData();
        // A VIP gift's row is found by id, VIP_ROWS plus the player's VIP level. If no such row
        // exists, the icon is emptied.
        const auto vip = std::ranges::find(rows, VIP_ROWS + int(UserData.vipLv()), &ThanksGivingData::id);
        _vipGift->show(vip == rows.end() ? nullptr : gifBoxData().find(vip->item.itemId));
        // The state text is cut at ';' into groups. Groups 0, 4 and 8 hold the flags of the three
        // reward columns, and the groups between them those of the packs. The flag is one
        // character at a fixed place, index 2 or, in group 8, index 5, and '0' there means it can
        // be claimed.
        const TextPieces states(state.states, ';');
        const char letters[]{letterAt(states[0], 2), letterAt(states[4], 2), letterAt(states[8], 5)};
        for (size_t i = 0; i < _claims.size(); ++i) {
            _claims[i]->enable(letters[i] == '0');
            _claims[i]->setIcon2(letters[i] == '0' ? "thanksGiving_word3" : "thanksGiving_word4");
        }
        // The last claim button is the VIP one, so the glow around its gift shows just while that
        // gift can be claimed.
        _glow->visible = _claims.back()->enable();
        // The braces build a three-character string, one digit for each line of the buying window.
        _buyStates[2] = {letterAt(states[1], 2), letterAt(states[2], 2), letterAt(states[3], 2)};
        _buyStates[4] = {letterAt(states[5], 2), letterAt(states[6], 2), letterAt(states[7], 2)};
        curDay = state.day;
        // Once the step reaches STEPS there is no further article, so the last one stays on show
        // as SOLD and _onSale becomes 0, which makes a click on it do nothing.
        const int step = std::clamp(state.step, 0, STEPS - 1), giftState = state.step >= STEPS ? SOLD : state.giftState;
        _onSale = giftState == SOLD ? 0 : FIRST_ARTICLE + step;
        _shopGift->show(shopData().find(FIRST_ARTICLE + step));
        showCards(state.gifts, state.cardState, step, giftState);
    }
    // The article on show is that of the step before, so nothing is sold until the new state has come.
    void starRun(const GC_Act_Thanksgiving_OpenCardMessage& opened) {
        // An answer without gifts gets the plain notice; one with gifts needs none, as the cards
        // themselves show them.
        if (opened.gifts.empty()) AutoTip::claimed();
        showCards(opened.gifts, opened.cardState, std::clamp(opened.step, 0, STEPS - 1), opened.giftState);
        _onSale = 0;
        refresh();
    }
    void bought(const GC_Thanksgiving_BuyInfoMessage&) {
        AutoTip::claimed();
        refresh();
    }
    void clear() override {
        // Nothing has been built before initChildUI, so the null _cards stands for all the parts
        // and guards the lines below.
        if (!_cards) return;
        for (const auto& number : _numbers) number->removeChildren();
        _vipGift->empty();
        _shopGift->empty();
        for (const auto& claim : _claims)
            claim->setIcon2(claim == _claims.back() ? "thanksGiving_word3" : "thanksGiving_word1");
        _glow->visible = false;
        _cards->show(std::vector<Gift>());
        _days->mytext("");
        // With the day forgotten, the card button sends nothing until an update brings a new one.
        curDay.reset();
        _onSale = 0;
    }

private:
    void initChildUI() override {
        // The order of these calls matters: _numbers takes 6 + 5 + 2 = 13 slots in the order of
        // the values in showNumbers, and _claims takes its three buttons in the order of the flags
        // in update.
        addReward(1, 24, "Tri Ân Đồng Hành", {"Năm", "Tháng", "Ngày", "Số ngày chơi", "Vàng", "Lệnh bài"});
        addReward(3, 274, "Tri Ân Cấp Độ", {"Cấp", "Vàng", "Đá cường hóa", "Bạc", "Chiến Công"});
        addReward(5, 524, "Tri Ân VIP", {"Điểm VIP", "Cấp VIP"});
        addBuyEntry(2, 24);
        addBuyEntry(4, 274);
        _vipGift = put(make<GoodsIcon>(), {608, 160});
        _glow = clip({"Light", "FirstChargeNew"}, {607, 157});
        _glow->visible = _glow->mouseEnabled = _glow->mouseChildren = false;
        _cards = put(
            make<PagedCells<ThankGiftGetItem>>(CellGrid{.columns = 7, .step = {83, 0}, .empty = EmptyCell::cleared}),
            {24, 330});
        _days = text({.at = {30, 460}, .color = Ink::gold});
        _openCard =
            button({.at = {262, 452}, .word = "thanksGiving_word3", .background = ButtonUtil::BigYellow}, [this] {
                if (!curDay) return;
                Session::sendOrAsk(CG_Act_Thanksgiving_OpenCardMessage{*curDay}, CG_Thanksgiving_InfoMessage{});
            });
        inset({612, 330, 154, 164});
        text({.at = {612, 338}, .width = 154, .color = Ink::label, .bold = true, .align = "center"})
            ->mytext("Quà Ưu Đãi");
        // The click reads _onSale when it happens, so it buys the article of the latest state and
        // is ignored while that is 0.
        _shopGift = put(make<GoodsIcon>(), {659, 376});
        _shopGift->scale(0.8);
        _shopGift->handCursor = true;
        _shopGift->onClick([this] {
            if (!_onSale) return;
            buyShopRow(_onSale);
            closePanel();
        });
        _price = text({.at = {612, 456}, .width = 154, .color = Ink::gold, .size = 14, .align = "center"});
    }
    void addReward(int number, double left, std::string_view heading,
                   std::initializer_list<std::string_view> captions) {
        inset({left, 50, 242, 272});
        text({.at = {left, 58}, .width = 242, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext(heading);
        double top = 92;
        for (const auto caption : captions) {
            text({.at = {left + 16, top}, .color = Ink::label})->mytext(caption);
            _numbers.push_back(put(make<DigitSlot>("thanksGiving", DigitSlot::Align::middle), {left + 172, top}));
            top += 29;
        }
        _claims.push_back(
            untilTold(button({.at = {left + 72, 274}, .background = ButtonUtil::BigYellow}, [this, number] {
                const Rows rows = rowsOfType(number);
                // The VIP column sends the fixed VIP_ROWS id, while the other columns send the id
                // of the last row of their type, or 0 if there is none.
                const int id = number == 5 ? VIP_ROWS : rows.empty() ? 0 : rows.back().id;
                Festival::take(*this, CG_Thanksgiving_AwardMessage{id});
            })));
        _claims.back()->setIcon2("thanksGiving_word3");
    }
    void addBuyEntry(int kind, double left) {  // the event does not offer these packs at present
        const ButtonLook look{.at = {left + 172, 278}, .word = "thanksGiving_word5", .id = uint32_t(kind)};
        button(look, [this, kind] { LinkManager::toThanksGivingBuyPanel(kind, _buyStates[kind]); })->visible = false;
    }
    // Lists one value for each digit slot, column by column, so a caption added in initChildUI
    // needs a value at the same place here. At level 10 the second column shows 10, 20, 20, 6000
    // and 660.
    void showNumbers(const GC_Thanksgiving_InfoMessage& state) {
        const TextPieces date(state.numbers, '-');
        const int level = int(UserData.level);
        const Value numbers[]{
            date[0],   date[1],   date[2],     state.count, state.count * 6.0, state.count,          level,
            level * 2, level * 2, level * 600, level * 66,  UserData.vipScore, int(UserData.vipLv())};
        for (size_t i = 0; i < _numbers.size(); ++i) _numbers[i]->show(numbers[i]);
    }
    // Both the full state and the answer to an opened card are drawn here, so the two paths can't
    // drift apart. The step must already be clamped, as the price depends on it.
    void showCards(const std::vector<Gift>& gifts, int cardState, int step, int giftState) {
        _cards->show(gifts);
        _openCard->enable(cardState == 1);
        ColorUtil::greyUnless(giftState == ON_SALE, *_shopGift);
        // The price falls by 10 with each step: 70 at step 0, 50 at step 2.
        _price->mytext(substitute("{0}Q点", {70 - 10 * step}));
        // The day count is the highest day among the gifts, whatever their order, and 0 when there
        // are none, since max must not be given an empty range.
        _days->mytext(
            substitute("当前签到天数：{0}", {gifts.empty() ? 0 : std::ranges::max(gifts, {}, &Gift::day).day}));
    }

    std::optional<int> curDay;                                      // unknown until the state has come
    int _onSale = 0;                                                // the shop row that a click buys; 0: none
    // The keys are the kinds passed to addBuyEntry, and the button reads the string when pressed,
    // so it hands over the digits of the latest update.
    std::map<int, std::string> _buyStates{{2, "000"}, {4, "000"}};  // by the kind of the rows, a digit for each
    std::vector<Ref<DigitSlot>> _numbers;
    std::vector<Ref<Button>> _claims;
    Ref<GoodsIcon> _vipGift, _shopGift;
    Ref<Clip> _glow;
    Ref<PagedCells<ThankGiftGetItem>> _cards;
    Ref<Button> _openCard;
    Ref<GameTextField> _days, _price;
};
const PanelEntry<ThanksGivingPanel> entry{"thanksGivingPanel", ACTIVITY};
const ReplyTo<&ThanksGivingPanel::update> onState;
const ReplyTo<&ThanksGivingPanel::starRun> onCard;
const ReplyTo<&ThanksGivingPanel::bought> onPurchase;

}  // namespace
