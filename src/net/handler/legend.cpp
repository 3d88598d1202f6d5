/*
 * Keeps the legend items and who wears them. Items from a reply are stored through LegendUtil, and
 * take then has Outfits redo its work on top of them. Putting on and taking off go through
 * Outfits.make instead, and replies that do not name what was spent lead to a fresh question.
 */
#include "globals/userData.h"
#include "net/message/legendEvent.h"
#include "net/reply.h"
#include "util/equipUtil.h"
#include "util/heroUtil.h"
#include "util/legendUtil.h"
#include "util/outfits.h"
#include "util/purse.h"

namespace {

// redo runs once, after the last item is stored; with an empty list it still runs.
void take(const std::vector<LegendBean>& items) {
    for (const auto& item : items) LegendUtil::store(item);
    Outfits.redo();
}

void takeList(const GC_LegendEquip_ListMessage& list) {
    // Both are emptied, so that an item missing from the full list does not stay on a hero.
    UserData.legendList.clear();
    UserData.legendOnHero.clear();
    take(list.items);
    HeroUtil::invalidateLegendEquipAppend();
}
const OnReply<&takeList> onList;

void takeHero(const GC_LegendEquip_GetInfoMessage& hero) {
    // No items means that the hero wears none, and there would be no item to say so; he is
    // therefore stripped here.
    if (hero.items.empty()) LegendUtil::equipOffHandle(hero.heroId);
    take(hero.items);
}
const OnReply<&takeHero> onHero;

template <class Reply>
void takeItem(const Reply& reply) {
    // The braces make a list of one, so that a single item takes the same path as many.
    take({reply.item});
}
const OnReply<&takeItem<GC_LegendEquip_ResonateMessage>> onResonance;
const OnReply<&takeItem<GC_LegendEquip_StarOptMessage>> onStar;
const OnReply<&takeItem<GC_LegendEquip_InscriptionMessage>> onInscription;
const OnReply<&takeItem<GC_LegendEquip_EngraveMessage>> onEngraving;
const OnReply<&takeItem<GC_LegendEquip_MadeMessage>> onMade;

void takeForged(const GC_LegendEquip_ForgeMessage& forged, const CG_LegendEquip_ForgeMessage& asked) {
    LegendUtil::store(forged.item);
    // The reply brings only the forged item; the pieces spent on it are known from the request.
    for (const Long& piece : asked.pieces) EquipUtil::dropItem(piece);
}
const OnReply<&takeForged> onForged;

// Both items go in one call, so that redo does not run with only one of them stored.
void takeInheritance(const GC_LegendEquip_InheritMessage& both) { take({both.source, both.target}); }
const OnReply<&takeInheritance> onInheritance;

// It has used up pieces of equipment, and does not name them.
void takeRefined(const GC_LegendEquip_RecoverOptMessage&) { askWhatHeHas(); }
const OnReply<&takeRefined> onRefined;

void putOn(const GC_LegendEquip_PutOnMessage& choice) {
    // The ids are captured by copy, so the step does not depend on the message living on.
    Outfits.make([=] { LegendUtil::equipOnHandle(choice.heroId, choice.id); });
}
const OnReply<&putOn> onPutOn;

void putOff(const GC_LegendEquip_PutOffMessage& choice) {
    Outfits.make([=] { LegendUtil::equipOffHandle(choice.heroId); });
}
const OnReply<&putOff> onPutOff;

template <class Reply>
void dropItems(const Reply& removed) {
    for (const Long& id : removed.legendIdList) LegendUtil::dropItem(id);
}
const OnReply<&dropItems<GC_LegendEquip_RecoverMessage>> onRecovered;
const OnReply<&dropItems<GC_LegendEquip_RefineMessage>> onSmelted;

}  // namespace
