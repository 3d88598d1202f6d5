#include <map>

#include "globals/userData.h"
#include "net/message/legendEvent.h"
#include "net/newestState.h"
#include "net/reply.h"
#include "util/equipUtil.h"
#include "util/heroUtil.h"
#include "util/legendUtil.h"
#include "util/purse.h"

namespace {

std::map<Long, NewestState> wearers, worn;  // of two quick choices the later one counts, for hero and item

LegendBean inPlace(LegendBean item) {  // an answer that was asked for before his choice doesn't know of it
    if (!wearers[item.heroId].isNews() && !worn[item.id].isNews()) return item;
    const LegendRef known = LegendUtil::getItemByLongId(item.id);
    item.heroId = known ? known->heroId : Long();
    return item;
}

void takeList(const GC_LegendEquip_ListMessage& list) {
    std::vector<LegendBean> items;
    for (const auto& item : list.items) items.push_back(inPlace(item));
    UserData.legendList.clear();
    UserData.legendOnHero.clear();
    for (const auto& item : items) LegendUtil::store(item);
    HeroUtil::invalidateLegendEquipAppend();
}
const OnReply<&takeList> onList;

void takeHero(const GC_LegendEquip_GetInfoMessage& hero) {
    if (hero.items.empty() && !wearers[hero.heroId].isNews()) LegendUtil::equipOffHandle(hero.heroId);
    for (const auto& item : hero.items) LegendUtil::store(inPlace(item));
}
const OnReply<&takeHero> onHero;

template <class Reply>
void takeItem(const Reply& reply) {
    LegendUtil::store(inPlace(reply.item));
}
const OnReply<&takeItem<GC_LegendEquip_ResonateMessage>> onResonance;
const OnReply<&takeItem<GC_LegendEquip_StarOptMessage>> onStar;
const OnReply<&takeItem<GC_LegendEquip_InscriptionMessage>> onInscription;
const OnReply<&takeItem<GC_LegendEquip_EngraveMessage>> onEngraving;
const OnReply<&takeItem<GC_LegendEquip_MadeMessage>> onMade;

void takeForged(const GC_LegendEquip_ForgeMessage& forged, const CG_LegendEquip_ForgeMessage& asked) {
    LegendUtil::store(forged.item);
    for (const Long& piece : asked.pieces) EquipUtil::dropItem(piece);
}
const OnReply<&takeForged> onForged;

void takeInheritance(const GC_LegendEquip_InheritMessage& both) {
    LegendUtil::store(inPlace(both.source));
    LegendUtil::store(inPlace(both.target));
}
const OnReply<&takeInheritance> onInheritance;

// It has used up pieces of equipment, and does not name them.
void takeRefined(const GC_LegendEquip_RecoverOptMessage&) { askWhatHeHas(); }
const OnReply<&takeRefined> onRefined;

void putOn(const GC_LegendEquip_PutOnMessage& choice) {
    const bool isHisLast = wearers[choice.heroId].takes(), isItsLast = worn[choice.id].takes();
    if (isHisLast && isItsLast) return LegendUtil::equipOnHandle(choice.heroId, choice.id);
    if (isHisLast) LegendUtil::equipOffHandle(choice.heroId);  // another hero has it by now
    const LegendRef item = LegendUtil::getItemByLongId(choice.id);
    if (isItsLast && item) LegendUtil::equipOffHandle(item->heroId);  // he has another one by now
}
const OnReply<&putOn> onPutOn;

void putOff(const GC_LegendEquip_PutOffMessage& choice) {
    if (wearers[choice.heroId].takes()) LegendUtil::equipOffHandle(choice.heroId);
}
const OnReply<&putOff> onPutOff;

template <class Reply>
void dropItems(const Reply& removed) {
    for (const Long& id : removed.legendIdList) LegendUtil::dropItem(id);
}
const OnReply<&dropItems<GC_LegendEquip_RecoverMessage>> onRecovered;
const OnReply<&dropItems<GC_LegendEquip_RefineMessage>> onSmelted;

}  // namespace
