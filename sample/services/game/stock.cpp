/*
 * Books what the player gains, sells, opens and pays on his Stock and Lord records. Rewards pass
 * through grant, which sorts them by kind; give adds the messages to the client, and award leaves
 * out those for currencies. Payments go through the two pay functions, which check before they
 * deduct, while payAll tests a whole price first. The handlers list the tabs, sell, open gifts and
 * widen the bag, using the same functions. Prize kinds become bag tabs through tabOf wherever
 * stacks are searched or filled by kind.
 */
#include "stock.h"

#include "data/equip.h"
#include "data/gift.h"
#include "data/item.h"
#include "data/poker.h"
#include "data/progress.h"
#include "draws.h"
#include "held.h"
#include "heroes.h"
#include "lord.h"
#include "lordEstate.h"
#include "net/message/gift.h"
#include "purse.h"
#include "securityLock.h"
#include "till.h"
#include "training.h"

namespace {

// Adds the gain to what is held and spends it level by level. If levels 1 and 2 had limits of 100
// and 200, a lord of level 1 with 50 who gains 300 would have 350, pass both and keep 50 at level
// 3. At the last level of the table nothing more is deducted and the experience just grows.
void gainExperience(Lord& lord, int64_t exp) {  // with the levels that it brings
    exp += lord.exp.value();
    for (const double* limit;
         (limit = playerExpData().find(lord.level)) && exp >= *limit && playerExpData().has(lord.level + 1);
         ++lord.level)
        exp -= int64_t(*limit);
    lord.exp = Long::of(exp);
}

// A payment passes a negative amount. Silver is held in 64 bits; gold and exploit stop at
// INT32_MAX instead of overflowing. There is no lower bound here, so callers check the price
// first. A currency not named here is ignored.
void change(Lord& lord, int32_t currency, int64_t by) {
    const auto add = [by](Long& value) { value = Long::of(value.value() + by); };
    if (currency == SILVER) add(lord.silver);
    const auto count = [by](int32_t& held) { held = int32_t(std::min<int64_t>(held + by, INT32_MAX)); };
    if (currency == GOLD) count(lord.gold);
    if (currency == EXPLOIT) count(lord.exploit);
    if (currency == EXPERIENCE) gainExperience(lord, by);
    if (currency == ARMY_ORDER) lord.armyOrder += int32_t(by);
}

// Three prize kinds are mapped to their tab, the others pass through unchanged. A stack's itemType
// must be compared with this result, not with the prize kind itself.
int32_t tabOf(int32_t prizeType) {
    switch (prizeType) {
        case ITEM:
            return BagItemType::PROPS;
        case Prize::GIFT_BOX:
            return BagItemType::GIFT_BOXES;
        case Prize::HERO_FRAGMENT:
            return BagItemType::HERO_FRAGMENTS;
        default:
            return prizeType;
    }
}

template <class List>
Serves lists(int32_t request, int32_t itemType) {
    return {request, [itemType](Visit& visit) {
                auto& stock = visit.player.record<Stock>();
                List list;
                list.openNum = stock.openCells();
                const int64_t left = std::max<int64_t>(0, stock.lostAt.value() - epochMilliseconds());
                const auto waits = [](const Stock::Stack& one) { return one.place == Stock::TEMPORARY_BAG; };
                // One deadline holds for the whole temporary bag. Once it has passed, a request
                // for one tab removes the waiting stacks of all tabs.
                if (!left) std::erase_if(stock.stacks, waits);
                for (const auto& stack : stock.stacks) {
                    if (stack.itemType != itemType) continue;
                    list.stacks.push_back(stack);
                    list.stacks.back().time = waits(stack) ? int32_t(left) : 0;
                }
                visit.reply.add(list);
            }};
}
const Serves items = lists<GC_Get_Item_ListMessage>(13000, BagItemType::PROPS);
const Serves gifts = lists<GC_Get_Gift_ListMessage>(12000, BagItemType::GIFT_BOXES);
const Serves equipFragments = lists<GC_Get_Fragment_ListMessage>(11004, BagItemType::EQUIP_FRAGMENTS);
const Serves heroFragments = lists<GC_Hero_Fragment_ListMessage>(11010, BagItemType::HERO_FRAGMENTS);
const Serves books = lists<GC_SkillbookListMessage>(32599, BagItemType::SKILL_BOOKS);

// Page 1 is the whole list, worn pieces included. Later pages count only pieces in the bag, skip
// those of the pages before and return all that follow: page 3 skips 36, so 40 pieces leave 4 and
// 20 leave none. min keeps the start inside the list.
std::vector<EquipItemBean> equipmentFrom(int32_t page, std::vector<EquipItemBean> pieces) {
    constexpr int32_t CELLS = 18;
    if (page <= 1) return pieces;
    std::erase_if(pieces, [](const EquipItemBean& piece) { return piece.place != Stock::BAG; });
    const auto before = std::min(pieces.size(), size_t(page - 1) * CELLS);
    return {pieces.begin() + int64_t(before), pieces.end()};
}

const Serves equipment(CG_Get_Bag_ListMessage::type, [](Visit& visit) {
    auto& stock = visit.player.record<Stock>();
    GC_Send_Bag_ListMessage list;
    if (visit.body.bytesAvailable()) list.currentPage = visit.asked<CG_Get_Bag_PageMessage>().page;
    list.dataProvider = equipmentFrom(list.currentPage, stock.equipment);
    list.jewelryList = visit.player.record<JewelPotentials>().all;
    list.openNum = stock.openCells();
    visit.reply.add(list);
});

Prize priceOf(const Stock::Stack& stack) {  // for one of it
    constexpr int32_t SILVER_FOR_ONE = 50;
    const auto* const item = stack.itemType == BagItemType::PROPS ? propData().find(stack.codeId) : nullptr;
    return item ? Prize{item->type, item->sellBackItemId, item->sellPriceBase}
                : Prize{CURRENCY, SILVER, SILVER_FOR_ONE};
}

void sellPiece(Visit& visit, const CG_Sell_BagMessage& asked) {
    const auto* const piece = pieceOf(visit.player, asked.id);
    // Only a piece lying in the bag can be sold, not one that is worn. The pointer piece is void
    // after dropPiece, so the price is read from row.
    const auto* const row = piece && piece->place == Stock::BAG ? wornTemplate(piece->code) : nullptr;
    if (!row) return visit.reply.refuse(GC_Sell_BagMessage::type, Refusal::FAILED);
    dropPiece(visit.player, asked.id);
    visit.reply.add(GC_Sell_BagMessage{.id = asked.id, .itemType = asked.itemType});
    give(visit, {{CURRENCY, SILVER, row->sellPriceBase}});
}

const Serves sale(CG_Sell_BagMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Sell_BagMessage>();
    if (!unlocks(visit, asked.password)) return;
    if (asked.itemType == BagItemType::EQUIPMENT) return sellPiece(visit, asked);
    auto& stock = visit.player.record<Stock>();
    const auto* const stack = stock.find(asked.id);
    // A count of 0 means the whole stack. held and gain are copied before take, which may erase
    // the stack behind the pointer. Selling 3 of 7 at 50 silver leaves 4 and brings 150.
    const int32_t held = stack ? stack->num : 0, count = asked.count ? asked.count : held;
    Prize gain = stack ? priceOf(*stack) : Prize();
    if (!held || !stock.take(asked.id, count)) return visit.reply.refuse(GC_Sell_BagMessage::type, Refusal::FAILED);
    visit.reply.add(GC_Sell_BagMessage{.id = asked.id, .itemType = asked.itemType, .left = held - count});
    gain.itemNum *= count;
    give(visit, {gain});
});

constexpr int32_t CHOICE_GIFT = 4;  // the player takes one thing out of it

// The things of its row, or cards of the set that this names.
std::vector<Prize> opened(Player& player, int32_t giftCode, int32_t count) {
    constexpr int32_t GIVES_A_CARD = 3;
    std::vector<Prize> inside;
    const auto put = [&](const Prize& more, int32_t times) {
        const auto same = std::ranges::find_if(
            inside, [&](const Prize& one) { return one.itemType == more.itemType && one.itemId == more.itemId; });
        if (same == inside.end())
            inside.push_back({more.itemType, more.itemId, more.itemNum * times});
        else
            same->itemNum += more.itemNum * times;
    };
    const auto* const gift = gifBoxData().find(giftCode);
    const auto* const cards = gift && gift->openType == GIVES_A_CARD ? pokerData().find(gift->openFactor) : nullptr;
    // With a card set, each box draws its own card. Otherwise the things of the row are
    // multiplied: 2 of an item in a box opened 3 times give 6. A box whose set is not found falls
    // back to its row, and an unknown code gives nothing.
    for (int32_t i = 0; cards && i < count; ++i)
        if (const Prize* const card = cards->items.find(drawOf(player, int32_t(cards->items.length()) - 1)))
            put(*card, 1);
    for (const Prize& thing : gift && !cards ? gift->items : std::vector<Prize>()) put(thing, count);
    return inside;
}

const Serves opening(CG_Gift_OpenMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Gift_OpenMessage>();
    auto& stock = visit.player.record<Stock>();
    const auto* const gift = stock.find(asked.id);
    // This box is not used up here: the client gets the list, and the handler choice takes the box
    // once something is picked.
    if (gift && gift->itemType == BagItemType::GIFT_BOXES && gift->codeId == CHOICE_GIFT) {
        visit.reply.add(GC_Gift_OpenMessage{.id = asked.id, .num = 0, .items = {}});
        return visit.reply.add(GC_SELECT_GIFT_LIST{.id = asked.id, .items = giftContents(CHOICE_GIFT)});
    }
    // Read before take, which may erase the stack. A missing stack gives code 0, and take then
    // refuses.
    const int32_t code = gift ? gift->codeId : 0;
    if (!stock.take(asked.id, asked.num)) return visit.reply.refuse(GC_Gift_OpenMessage::type, Refusal::FAILED);
    const auto inside = opened(visit.player, code, asked.num);
    visit.reply.add(GC_Gift_OpenMessage{.id = asked.id, .num = asked.num, .items = inside});
    give(visit, inside);
});

const Serves choice(CG_SELECT_GIFT_DO::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_SELECT_GIFT_DO>();
    const auto& choices = giftContents(CHOICE_GIFT);
    const auto chosen = std::ranges::find(choices, asked.itemId, &Prize::itemId);
    // The pick is checked before take, so a wrong itemId costs no box.
    if (chosen == choices.end() || !visit.player.record<Stock>().take(asked.id, 1))
        return visit.reply.refuse(GC_SELECT_GIFT_DO::type, Refusal::FAILED);
    visit.reply.add(GC_SELECT_GIFT_DO{*chosen});
    give(visit, {*chosen});
});

const Serves moreCells(CG_Buy_MaxMessage::type, [](Visit& visit) {
    constexpr int32_t PRICE = 10, TRAINING_PLACE = 3;
    if (!pay(visit, GOLD, PRICE)) return visit.reply.refuse(GC_Buy_MaxMessage::type, Refusal::NO_GOLD);
    const int32_t kind = visit.asked<CG_Buy_MaxMessage>().kind;
    // Kind 3 adds a training place, any other kind a cell to the bag.
    ++(kind == TRAINING_PLACE ? visit.player.record<HeroTraining>().queue : visit.player.record<Stock>().openNum);
    visit.reply.add(GC_Buy_MaxMessage{.kind = kind});
});

}  // namespace

std::vector<Stock::Stack> Stock::first() {
    std::vector<Stack> stacks;
    const auto add = [&](int32_t itemType, int32_t code, int32_t num, int32_t place = BAG) {
        Stack stack;
        // Ids count from 1, so the 30 stacks made here stay below lastId, and those that
        // Stock::add makes later start at 1001.
        stack.id = Long::of(int64_t(stacks.size() + 1));
        stack.codeId = code;
        stack.num = num;
        stack.place = place;
        stack.itemType = itemType;
        stacks.push_back(stack);
    };
    for (int32_t code = 1; code <= 8; ++code) add(BagItemType::PROPS, code, code * 3);
    add(BagItemType::PROPS, 9, 2, TEMPORARY_BAG);
    for (int32_t code = 1; code <= 4; ++code) add(BagItemType::GIFT_BOXES, code, code);
    add(BagItemType::GIFT_BOXES, 5, 25);  // pieces of one
    for (int32_t code = 1; code <= 4; ++code) add(BagItemType::COLLECTION_ITEMS, code, 5);
    for (int32_t code = 1; code <= 5; ++code) add(BagItemType::MATERIALS, code, 6 * code);
    add(BagItemType::HERO_FRAGMENTS, 10100100, 8);
    add(BagItemType::HERO_FRAGMENTS, 10300100, 25);
    add(BagItemType::EQUIP_FRAGMENTS, 2001, 24);
    add(BagItemType::EQUIP_FRAGMENTS, 3001, 6);
    for (int32_t code = 1; code <= 3; ++code) add(BagItemType::SKILL_BOOKS, code, 2);
    return stacks;
}

std::vector<EquipItemBean> Stock::firstEquipment() {  // the first hero wears simple gear, better pieces lie in the bag
    std::vector<EquipItemBean> all;
    for (const int32_t code : {1001, 1002, 1003, 1004, 1006})
        all.push_back({.id = Long::of(int64_t(5000 + code)),
                       .code = code,
                       .place = ON_HERO,
                       .heroId = Long::of(int64_t{1}),
                       .lv = 5});
    for (const int32_t code : {2001, 2002, 2003, 2004, 3001, 4001})
        all.push_back({.id = Long::of(int64_t(5000 + code)), .code = code, .place = BAG, .heroId = {}, .lv = 1});
    return all;
}

int32_t Stock::openCells() {
    std::map<int32_t, int32_t> filled;  // cells of each tab
    // Only what lies in the bag counts, one cell for each stack or piece. The fullest tab sets
    // openNum, which is stored and not lowered again: 30 pieces against 24 cells raise it to 30,
    // and it stays there after a sale.
    for (const auto& stack : stacks) filled[stack.itemType] += stack.place == BAG;
    for (const auto& piece : equipment) filled[BagItemType::EQUIPMENT] += piece.place == BAG;
    for (const auto& [tab, cells] : filled) openNum = std::max(openNum, cells);
    return openNum;
}

Stock::Stack* Stock::find(const Long& id) {
    const auto found = std::ranges::find(stacks, id, &Stack::id);
    return found == stacks.end() ? nullptr : &*found;
}

// The first stack of the same tab and code takes the whole amount, so only a new code uses up an
// id. A full tab turns nothing away, as openCells grows with it.
void Stock::add(int32_t itemType, int32_t code, int32_t num) {
    for (auto& stack : stacks)
        if (stack.itemType == itemType && stack.codeId == code) {
            stack.num += num;
            stack.place = BAG;  // what waited in the temporary bag comes along
            return;
        }
    Stack stack;
    stack.id = Long::of(int64_t(++lastId));
    stack.codeId = code;
    stack.num = num;
    stack.place = BAG;
    stack.itemType = itemType;
    stacks.push_back(stack);
}

// Pieces do not stack: each gets its own id, from the counter that stacks use too. The reference
// lasts only until equipment changes size.
EquipItemBean& Stock::addPiece(int32_t code, int32_t lv, int32_t place) {
    return equipment.emplace_back(
        EquipItemBean{.id = Long::of(int64_t{++lastId}), .code = code, .place = place, .heroId = {}, .lv = lv});
}

// Worn equipment counts as well, and so do stacks in the temporary bag.
int64_t Stock::count(int32_t kind, int32_t code) const {
    if (kind == EQUIPMENT) return std::ranges::count(equipment, code, &EquipItemBean::code);
    int64_t all = 0;
    for (const auto& stack : stacks)
        if (stack.itemType == tabOf(kind) && stack.codeId == code) all += stack.num;
    return all;
}

bool Stock::take(const Long& id, int32_t num) {
    auto* const stack = find(id);
    // Amounts below 1 are refused, since a negative one would enlarge the stack. An emptied stack
    // is erased below, so pointers from find are void after a success.
    if (!stack || num < 1 || stack->num < num) return false;
    stack->num -= num;
    if (!stack->num) std::erase_if(stacks, [&](const Stack& one) { return one.id == id; });
    return true;
}

EquipItemBean* pieceOf(Player& player, const Long& id) {
    auto& all = player.record<Stock>().equipment;
    const auto found = std::ranges::find(all, id, &EquipItemBean::id);
    return found == all.end() ? nullptr : &*found;
}

// The id comes by value so that it stays the same while erase_if moves pieces, even if it was read
// from one of them.
void dropPiece(Player& player, Long id) {
    std::erase_if(player.record<Stock>().equipment, [&](const EquipItemBean& piece) { return piece.id == id; });
}

// METEOR_GOLD is picked out first, because change() has no branch for it. Heroes and equipment are
// added one at a time, num times; the rest goes into stacks.
void grant(Player& player, const std::vector<Prize>& prizes) {
    for (const auto& [kind, code, num] : prizes)
        if (kind == CURRENCY && code == METEOR_GOLD)
            addMeteorGold(player, num);
        else if (kind == CURRENCY)
            change(player.record<Lord>(), code, num);
        else if (kind == HERO)
            for (int32_t i = 0; i < num; ++i) player.record<Heroes>().add(code);
        else if (auto& stock = player.record<Stock>(); kind == EQUIPMENT)
            for (int32_t i = 0; i < num; ++i) stock.addPiece(code);
        else
            stock.add(tabOf(kind), code, num);
}

void give(Visit& visit, const std::vector<Prize>& prizes) {
    grant(visit.player, prizes);
    // Only prizes of kind CURRENCY and ITEM get a message of their own. Heroes are told once for
    // the whole list, however many there are.
    for (const Prize& prize : prizes)
        if (prize.itemType == CURRENCY || prize.itemType == ITEM) change<GCAddMessage>(visit, prize);
    if (std::ranges::count(prizes, HERO, &Prize::itemType)) tellHeroes(visit);
}

void award(Visit& visit, const std::vector<Prize>& prizes) {
    for (const Prize& prize : prizes)
        if (prize.itemType == CURRENCY)
            grant(visit.player, {prize});
        else
            give(visit, {prize});
}

bool pay(Visit& visit, int32_t currency, int32_t price) {
    auto& lord = visit.player.record<Lord>();
    // Whatever is not silver is measured against gold, so this overload must be called with one of
    // the two.
    const int64_t held = currency == SILVER ? lord.silver.value() : lord.gold;
    if (held < price) {
        visit.reply.lack(currency == SILVER ? Refusal::NO_SILVER : Refusal::NO_GOLD);
        return false;
    }
    change(lord, currency, -int64_t(price));
    notePayment(currency, price);
    if (currency == GOLD) visit.player.record<Till>().spend(price);
    change<GCMinusMessage>(visit, {CURRENCY, currency, price});
    return true;
}

bool payAll(Visit& visit, std::span<const Prize> price) {
    // This pass deducts nothing. If a part is short, pay fails for it and reports the lack, so no
    // other part has been paid. Each part is compared with the full holding, so a price must name
    // a thing only once.
    for (const Prize& part : price)
        if (heldOf(visit.player, part.itemType, part.itemId) < part.itemNum)
            return pay(visit, part);  // says what lacks
    for (const Prize& part : price) pay(visit, part);
    return true;
}

int32_t heldOf(Player& player, int32_t kind, int32_t code) {
    // Silver is cut to INT32_MAX to fit the result, and a currency other than gold and silver
    // reads as exploit. Below, stacks in the temporary bag count, but pieces of equipment do not.
    if (const auto& lord = player.record<Lord>(); kind == CURRENCY)
        return code == GOLD     ? lord.gold
               : code == SILVER ? int32_t(std::min<int64_t>(lord.silver.value(), INT32_MAX))
                                : lord.exploit;
    int32_t held = 0;
    for (const auto& stack : player.record<Stock>().stacks)
        if (stack.itemType == tabOf(kind) && stack.codeId == code) held += stack.num;
    return held;
}

bool pay(Visit& visit, const Prize& price) {
    const auto [kind, code, num] = price;
    // A price of 0 counts as paid at once, a negative one fails.
    if (num <= 0) return num == 0;
    if (kind == CURRENCY && code != EXPLOIT) return (code == SILVER || code == GOLD) && pay(visit, code, num);
    auto& lord = visit.player.record<Lord>();
    if ((kind == CURRENCY ? lord.exploit : heldOf(visit.player, kind, code)) < num) {
        if (kind == CURRENCY) visit.reply.lack(Refusal::NO_EXPLOIT);
        return false;
    }
    if (kind == CURRENCY) lord.exploit -= num;
    auto& stock = visit.player.record<Stock>();
    int32_t due = kind == CURRENCY ? 0 : num;
    // Walks over a copy, since take may erase stacks from the real vector. A price of 7 against
    // stacks of 5 and 4 empties the first and leaves 2 in the second. For exploit due is 0, so the
    // bag stays untouched.
    for (const auto& stack : std::vector(stock.stacks)) {
        if (!due || stack.itemType != tabOf(kind) || stack.codeId != code) continue;
        const int32_t taken = std::min(due, stack.num);
        stock.take(stack.id, taken);
        due -= taken;
    }
    if (kind == CURRENCY || kind == ITEM) change<GCMinusMessage>(visit, price);
    return true;
}
