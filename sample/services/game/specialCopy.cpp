/*
 * Runs the special copies: a daily allowance of attempts and tools, the start of a battle, the use
 * of tools and the loot at the end. Handlers that need the attempts go through copiesOf, which
 * renews them on a new day before they are read. start only checks that an attempt is left and
 * numbers the battle; the attempt itself is taken off by end.
 */
#include "specialCopy.h"

#include <algorithm>

#include "calendar.h"
#include "globals/globalVarData.h"
#include "home.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t GIFT = 4;
constexpr Prize TOOLS_OF_A_DAY[]{{ITEM, 15, 2}, {ITEM, 16, 5}, {ITEM, 17, 1}};  // what the skills cost

struct Loot {  // what a monster drops
    int32_t monster;
    Prize prize;
    bool isSpecial = false;
};
constexpr Loot LOOT[]{{3001, {CURRENCY, SILVER, 100}},  {3002, {CURRENCY, SILVER, 150}}, {3003, {CURRENCY, EXPLOIT, 5}},
                      {3004, {GIFT, 80101, 1}},         {3008, {GIFT, 80102, 1}, true},  {3009, {GIFT, 80103, 1}, true},
                      {881001, {GIFT, 80102, 1}, true}, {881002, {GIFT, 80103, 1}, true}};

SpecialCopies& copiesOf(Visit& visit) {
    auto& copies = visit.player.record<SpecialCopies>();
    // Unused attempts lapse on a new day, as left is set afresh, while unused tools pile up, as
    // give adds to what is there.
    if (Calendar::isNewDay(copies.day)) {
        copies.left = SpecialCopies::MOST;
        give(visit, {std::begin(TOOLS_OF_A_DAY), std::end(TOOLS_OF_A_DAY)});
    }
    return copies;
}

const Serves attempts(CG_SpecialCopy_OpenPanelMessage::type, [](Visit& visit) {
    const auto& copies = copiesOf(visit);
    visit.reply.add(GC_SpecialCopy_OpenPanelMessage{copies.left, SpecialCopies::MOST, 0, 0});
});

const Serves map(CG_SpecialCopy_MapMessage::type, [](Visit& visit) {
    const int32_t mapId = visit.asked<CG_SpecialCopy_MapMessage>().mapId;
    if (!SpecialCopies::isCopy(mapId)) return visit.reply.refuse(GC_SpecialCopy_MapMessage::type, Refusal::NOT_OPEN);
    GC_SpecialCopy_MapMessage reply;
    reply.mapId = mapId;
    reply.waveId = copiesOf(visit).left;
    visit.player.record<Home>().map(mapId).tell(reply);
    visit.reply.add(reply);
});

const Serves start(CG_SpecialCopyStartMessage::type, [](Visit& visit) {
    auto& copies = copiesOf(visit);
    if (copies.left < 1) return visit.reply.refuse(GC_SpecialCopyStartMessage::type, Refusal::NO_ATTEMPTS);
    GC_SpecialCopyStartMessage reply{visit.asked<CG_SpecialCopyStartMessage>().mapId, ++copies.battle};
    // The reply carries what the player holds of each tool, not the daily amounts.
    for (const Prize& tool : TOOLS_OF_A_DAY)
        reply.tools.push_back({tool.itemId, heldOf(visit.player, ITEM, tool.itemId)});
    visit.reply.add(reply);
});

const Serves useItem(CG_SpecialCopy_USEITEMMessage::type, [](Visit& visit) {
    const int32_t tool = visit.asked<CG_SpecialCopy_USEITEMMessage>().itemId;
    // The list is checked first, so an item that is not one of the tools is refused before pay
    // could take it from the bag.
    if (!std::ranges::count(TOOLS_OF_A_DAY, tool, &Prize::itemId) || !pay(visit, {ITEM, tool, 1}))
        return visit.reply.refuse(GC_SpecialCopy_USEITEMMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_SpecialCopy_USEITEMMessage{});
});

// Only a copy that was fought to its end counts, and only a win pays.
const Serves end(CG_SpecialCopy_EndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_SpecialCopy_EndMessage>();
    --copiesOf(visit).left;
    GC_SpecialCopy_EndMessage reply{.mapCode = asked.mapId};
    for (const auto& [monster, count] : asked.monsters) {
        const auto loot = std::ranges::find(LOOT, monster, &Loot::monster);
        // A lost battle or a monster outside LOOT adds no prize, yet the reply still goes out and
        // the attempt stays spent.
        if (asked.result != GlobalVarData.winNum || loot == std::end(LOOT)) continue;
        Prize prize = loot->prize;
        prize.itemNum *= count;
        (loot->isSpecial ? reply.specialPrizeList : reply.normalPrizeList).push_back({prize, monster, count});
        // The normal and special lists keep an entry per reported monster; this one sums equal
        // prizes. Two of monster 3008 and one of 881001 make special entries of 2 and 1, but a
        // single total of 3 of gift 80102, and that total is what give books.
        const auto same = std::ranges::find_if(reply.alllPrizeList, [&](const Prize& one) {
            return one.itemType == prize.itemType && one.itemId == prize.itemId;
        });
        if (same == reply.alllPrizeList.end())
            reply.alllPrizeList.push_back(prize);
        else
            same->itemNum += prize.itemNum;
    }
    visit.reply.add(reply);
    give(visit, reply.alllPrizeList);
});

}  // namespace
