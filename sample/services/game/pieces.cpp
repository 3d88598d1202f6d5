/*
 * Turns pieces from a player's Stock into whole things at ten to one, empties the temporary bag
 * and lists stacks by item type. The synthesis handlers refuse first, then take the pieces, and
 * only then answer and hand out the result. All of them work on the same Stock record, where a
 * stack is found by its id.
 */
#include "feastItems.h"
#include "net/message/gather.h"
#include "net/message/lordMaterial.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"

// What is put together from pieces, refined, or taken out of the temporary bag.
namespace {

constexpr int32_t UNIT = 10;  // pieces for one whole thing

// The division drops the rest: 37 pieces make 3 and leave 7 over. A missing stack gives 0, just
// like one with fewer than ten, so callers need a single check.
int32_t wholeOnes(const Stock& stock, const Long& id) {
    const auto stack = std::ranges::find(stock.stacks, id, &Stock::Stack::id);
    return stack == stock.stacks.end() ? 0 : stack->num / UNIT;
}

const Serves fragments(CG_Fragment_SynthesisMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Fragment_SynthesisMessage>();
    auto& stock = visit.player.record<Stock>();
    const int32_t most = wholeOnes(stock, asked.id);
    // For ALL_EQUIP_FRAGMENTS the asked count is ignored and everything possible is made.
    // Otherwise a count of zero or less is taken as one.
    const int32_t count = asked.itemType == BagItemType::ALL_EQUIP_FRAGMENTS ? most : std::max(asked.count, 1);
    if (!most || count > most) return visit.reply.refuse(GC_Fragment_SynthesisMessage::type, Refusal::NO_MATERIAL);
    // Read before the pieces are taken, while the stack is sure to be there: a nonzero most proves
    // that it was found.
    const int32_t code = stock.find(asked.id)->codeId;
    stock.take(asked.id, count * UNIT);
    visit.reply.add(GC_Fragment_SynthesisMessage{.id = asked.id, .itemType = asked.itemType, .count = count});
    if (asked.itemType == BagItemType::HERO_FRAGMENTS)
        give(visit, {{HERO, code / 100, count}});
    else
        give(visit, {{EQUIPMENT, code, count}});
});

const Serves gifts(CG_Gift_Fragment_All_SynthesisMessage::type, [](Visit& visit) {
    constexpr int32_t ONE = 1, WHOLE_BOX = 3;
    const auto asked = visit.asked<CG_Gift_Fragment_All_SynthesisMessage>();
    auto& stock = visit.player.record<Stock>();
    // In mode ONE at most one box is made, in any other mode as many as the pieces allow. The
    // count is 0 only if there are fewer than ten.
    const int32_t most = wholeOnes(stock, asked.id), count = asked.mode == ONE ? std::min(most, 1) : most;
    if (!count) return visit.reply.refuse(GC_Gift_Fragment_SynthesisMessage::type, Refusal::NO_MATERIAL);
    stock.take(asked.id, count * UNIT);
    stock.add(BagItemType::GIFT_BOXES, WHOLE_BOX, count);
    visit.reply.add(GC_Gift_Fragment_SynthesisMessage{.id = asked.id, .itemType = asked.itemType});
});

const Serves books(CG_SkillbookSynthesisMessage::type, [](Visit& visit) {
    constexpr int32_t WHOLE_BOOKS = 2;  // the first ones
    const auto asked = visit.asked<CG_SkillbookSynthesisMessage>();
    auto& stock = visit.player.record<Stock>();
    // Here take itself is the check, so nothing has to be counted before. One request makes one
    // book, however many pieces are held.
    if (!stock.take(asked.id, UNIT))
        return visit.reply.refuse(GC_SkillbookSynthesisMessage::type, Refusal::NO_MATERIAL);
    stock.add(BagItemType::SKILL_BOOKS, rollBetween(1, WHOLE_BOOKS), 1);
    visit.reply.add(GC_SkillbookSynthesisMessage{.id = asked.id});
});

const Serves receiving(CG_Bag_ReceiveMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Bag_ReceiveMessage>();
    // A zero id moves every temporary stack of the asked type, any other id just that stack. The
    // reply goes out even if nothing was moved.
    for (auto& stack : visit.player.record<Stock>().stacks)
        if (stack.place == Stock::TEMPORARY_BAG && stack.itemType == asked.itemType &&
            (asked.id.isZero() || stack.id == asked.id))
            stack.place = Stock::BAG;
    visit.reply.add(GC_Bag_Receive_BackMessage{.id = asked.id, .itemType = asked.itemType});
});

const Serves collection(CG_Get_Gather_ListMessage::type, [](Visit& visit) {
    auto& stock = visit.player.record<Stock>();
    GC_Get_Gather_ListMessage list;
    list.openNum = stock.openCells();
    for (const auto& stack : stock.stacks)
        if (stack.itemType == BagItemType::COLLECTION_ITEMS) list.stacks.push_back(stack);
    // Must come before the list is added to the reply, as it still writes to it.
    addCoupletOpenings(visit.player, list);
    visit.reply.add(list);
    tellChristmasScore(visit);
});

const Serves materials(CG_Material_ListMessage::type, [](Visit& visit) {
    auto& stock = visit.player.record<Stock>();
    GC_Material_ListMessage list;
    list.openNum = stock.openCells();
    // No filter on the place, so stacks in the temporary bag are listed too; the place sent with
    // each tells them apart.
    for (const auto& stack : stock.stacks)
        if (stack.itemType == BagItemType::MATERIALS)
            list.arr.push_back({.id = stack.id, .itemId = stack.codeId, .num = stack.num, .place = stack.place});
    visit.reply.add(list);
});
}  // namespace
