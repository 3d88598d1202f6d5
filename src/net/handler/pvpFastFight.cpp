/*
 * Books the gains of a fast-fight reply and shows them in a prize panel. `book` also needs the
 * request, because the number of orders spent is read from there; `show` lives on the reply alone.
 */
#include "manager/link/fights.h"
#include "net/message/pvpMap.h"
#include "ui/kit/replyTo.h"
#include "util/bagItem.h"
#include "util/fightGains.h"
#include "util/purse.h"

namespace {

std::vector<BagItemVo> itemsOf(const GC_PVP_FastFightMessage& fights) {
    std::vector<BagItemVo> items;
    for (const auto& card : fights.cards)
        if (auto item = EquipUtil::getPokerItem(card.pokerId, card.poker, fights.multiple)) items.push_back(*item);
    return items;
}

void book(const GC_PVP_FastFightMessage& fights, const CG_PVP_FastFightMessage& asked) {
    changePurse(Currency::PVP_ORDER, -asked.pvpOrder);
    bookFightGains({fights.silvers.number(), fights.exploits, fights.nowLv, fights.nowExp.number()});
    EquipUtil::parseGetMoney(itemsOf(fights), false);
}
const OnReply<&book> onFights;

void show(const GC_PVP_FastFightMessage& fights) {
    // Clamped before the cast to int: a total of 3,000,000,000 is shown as 2,147,483,647, a
    // negative one as 0.
    const int silver = int(std::clamp<int64_t>(fights.silvers.value(), 0, INT32_MAX));
    LinkManager::toFastFightPvpPrizePanel(
        {.silver = silver, .exploit = fights.exploits, .exp = fights.addExp, .items = itemsOf(fights)});
}
const GoOnReply<&show> onResult;

}  // namespace
