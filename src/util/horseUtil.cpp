/*
 * Keeps two records of who rides what in step: the heroId in each horse, where zero means free,
 * and the map UserData.horseOnHero. Mounting and dismounting change both, and then
 * invalidateHorseAppend works out the heroes' bonuses from the map.
 */
#include "util/horseUtil.h"

#include "globals/userData.h"
#include "net/message/horse.h"
#include "net/serviceManager.h"
#include "util/heroUtil.h"

namespace {

void dismount(const Long& heroId) {
    const auto ridden = UserData.horseOnHero.find(heroId);
    if (ridden == UserData.horseOnHero.end()) return;
    if (const EquipRef horse = ridden->second) {
        horse->heroId = {};
        horse->heroHtmlName.clear();
    }
    // Erased by iterator, not by key: horseOnHandle passes the horse's own heroId by reference,
    // and that field has just become zero.
    UserData.horseOnHero.erase(ridden);
}

}  // namespace

bool HorseUtil::hadHorseOn(const Long& heroId) { return UserData.horseOnHero.contains(heroId); }

std::vector<EquipRef> HorseUtil::freeHorses() {
    std::vector<EquipRef> free;
    for (const EquipRef& horse : UserData.horse)
        if (horse->heroId.isZero()) free.push_back(horse);
    return free;
}

EquipRef HorseUtil::getCodeHorseOnHeroFromPool(int code, const Long& heroId) {
    const auto ridden = UserData.horseOnHero.find(heroId);
    return ridden != UserData.horseOnHero.end() && ridden->second->codeId == code ? ridden->second : nullptr;
}

void HorseUtil::horseOnHandle(const Long& heroId, const Long& horseId) {
    const auto held = std::ranges::find(UserData.horse, horseId, [](const EquipRef& horse) { return horse->id; });
    if (held == UserData.horse.end()) return;
    // Both old ties go before the new one is made. The horse's former rider loses it, and the
    // horse that this hero rode becomes free; otherwise one horse could stand under two heroes in
    // the map.
    dismount((*held)->heroId);
    dismount(heroId);
    (*held)->heroId = heroId;
    UserData.horseOnHero[heroId] = *held;
    HeroUtil::invalidateHorseAppend();
}

void HorseUtil::horseOffHandle(const Long& heroId, const Long& horseId) {
    const auto ridden = UserData.horseOnHero.find(heroId);
    if (ridden != UserData.horseOnHero.end() && ridden->second->id == horseId) horseOff(heroId);
}

void HorseUtil::horseOff(const Long& heroId) {
    dismount(heroId);
    HeroUtil::invalidateHorseAppend();
}

// The ranch chooses its first horse again.
void HorseUtil::askAnew() { send(CG_getHorseInfosMessage{}, wholeRun(), {.afterTwin = true}); }
