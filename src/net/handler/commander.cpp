/*
 * Keeps what heroes carry as commanders: seals, soldiers and banners. Seals and soldiers are only
 * taken from whole lists, so the replies to changes just ask for the list again. Banners are also
 * changed on the spot when one is put on or taken off, and a NewestState keeps an older list from
 * undoing that.
 */
#include "data/commander.h"

#include "globals/userData.h"
#include "net/message/vexil.h"
#include "net/newestState.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "util/heroUtil.h"
#include "util/soldierUtil.h"
#include "vo/equipVo.h"
#include "vo/vexilVo.h"

namespace {

void takeSeals(const GC_CommanderSeal_ListMessage& list) {
    UserData.sealOnHero.clear();
    for (const auto& [heroId, sealId, code] : list.seals) {
        const auto* stage = commanderSealData().find(code);
        if (!stage) continue;
        // The map and this pointer share one object, so what is set below reaches the hero's seal.
        const auto seal = UserData.sealOnHero[heroId] = std::make_shared<EquipVo>(*stage);
        seal->id = sealId;
        seal->heroId = heroId;
        // The last two digits of the code are the level: a code ending in 07 is level 7.
        seal->level = code % 100;
        seal->figures = {.attack = stage->attack, .speed = stage->speed, .hp = stage->hp};
    }
    // Bonuses worked out from the former seals no longer hold.
    HeroUtil::invalidateSealAppend();
}
const OnReply<&takeSeals> onSeals;

// One body for replies of any type, since nothing in them is read.
template <class Reply>
void askForSeals(const Reply&) {
    send(CG_CommanderSeal_ListMessage{});
}
const OnReply<&askForSeals<GC_CommanderSeal_StrengthenMessage>> onStrengthened;
const OnReply<&askForSeals<GC_CommanderSeal_ResetMessage>> onSealReset;

void takeSoldiers(const GC_CommanderAbility_ListMessage& list) {
    for (const HeroRef& hero : UserData.hero) {
        // A hero missing from the list gets the default troops; otherwise he would keep those of
        // an earlier list.
        const auto led = std::ranges::find(list.heroes, hero->id, &LedSoldiers::heroId);
        SoldierUtil::updateSoldierNum(*hero, led == list.heroes.end() ? LedSoldiers().troops : led->troops);
    }
}
const OnReply<&takeSoldiers> onSoldiers;

template <class Reply>
void askForSoldiers(const Reply&) {
    send(CG_CommanderAbility_ListMessage{});
}
const OnReply<&askForSoldiers<GC_CommanderAbility_UpSoldierMessage>> onKindChanged;
const OnReply<&askForSoldiers<GC_CommanderAbility_SaveSoldierMessage>> onSaved;
const OnReply<&askForSoldiers<GC_CommanderReturnMessage>> onAbilityReset;
const OnReply<&askForSoldiers<GC_Soldier_StrengthenMessage>> onSoldiersRaised;

// Removes the banner by its id before adding it, so one that passes from one hero to another
// stands in the list once, with its new bearer.
void carry(const CarriedVexil& carried) {
    std::erase_if(UserData.vexilList, [&](const VexilRef& known) { return known->id == carried.banner.id; });
    const auto banner = UserData.vexilList.emplace_back(std::make_shared<VexilVo>(carried.banner.codeId));
    banner->id = carried.banner.id;
    banner->place = carried.banner.place;
    banner->heroId = carried.heroId;
}

// Both changes below mark it, and takeBanners asks it before clearing anything.
NewestState choices;  // of what heroes carry

void takeBanners(const GC_Get_VexHero_ListMessage& list) {
    if (choices.isNews()) return;  // the list doesn't know of them
    UserData.vexilList.clear();
    for (const auto& carried : list.worn) carry(carried);
}
const OnReply<&takeBanners> onBanners;

void takeBannerOn(const GC_Wear_VexHeroMessage& done) {
    choices.takes();
    carry(done.worn);
}
const OnReply<&takeBannerOn> onBannerOn;

void takeBannerOff(const GC_TakeOff_VexHeroMessage& done) {
    choices.takes();
    std::erase_if(UserData.vexilList, [&](const VexilRef& banner) { return banner->id == done.wornId; });
}
const OnReply<&takeBannerOff> onBannerOff;

}  // namespace
