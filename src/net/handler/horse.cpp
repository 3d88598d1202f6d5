/*
 * Keeps the horses he owns, the map of who rides which, and the paged stable. Replies that state a
 * horse's growth are written to it at once and invalidate what horses add to heroes; those that
 * move or use up horses ask for the list again. The rider map points to the same objects as the
 * list, so growth written to one shows in the other.
 */
#include "net/message/horse.h"

#include "globals/userData.h"
#include "net/reply.h"
#include "util/heroUtil.h"
#include "util/horseUtil.h"
#include "util/outfits.h"

namespace {

// The last page allowed begins at cell 999 * 18 = 17982, which bounds how far a page number can
// stretch the stable.
constexpr int PAGE = 18, MOST_PAGES = 1000;  // cells of a page of the stable

void grow(EquipVo& horse, int level, int star, int exp) {
    // A level of 0 becomes 1.
    horse.level = std::max(1, level);
    horse.starLevel = star;
    horse.exp = exp;
    horse.invalidateAttack();
}

EquipRef newHorse(const HorseBean& bean) {
    // A bean with level 0 gets code 0 whatever code it names, though grow then sets its level to
    // 1.
    auto horse = std::make_shared<EquipVo>(bean.lv ? bean.code : 0);
    horse->id = bean.id;
    horse->place = bean.place;
    horse->heroId = bean.heroId;
    grow(*horse, bean.lv, bean.starLv, bean.exp);
    return horse;
}

NewestState listed;

void takeHorses(const GC_getHorseInfosMessage& list) {
    if (!listed.takes()) return;
    // List and rider map are emptied together, or the map would go on pointing to horses of the
    // former list.
    UserData.horse.clear();
    UserData.horseOnHero.clear();
    for (const auto& bean : list.horses) {
        const EquipRef& horse = UserData.horse.emplace_back(newHorse(bean));
        // A zero heroId means that nobody rides it.
        if (!horse->heroId.isZero()) UserData.horseOnHero[horse->heroId] = horse;
    }
    // Has to follow the refilling of both, and comes before the append is invalidated, so that
    // what it alters is counted too.
    Outfits.redo();
    HeroUtil::invalidateHorseAppend();
}
const OnReply<&takeHorses> onHorses;

void takeStable(const GC_HorseBagMessage& list) {
    // Pages count from 1; page 0 would wrap round in the unsigned arithmetic below.
    if (list.page < 1 || list.page > MOST_PAGES) return;
    auto& stable = UserData.bagHorse;
    const auto first = static_cast<size_t>(list.page - 1) * PAGE;
    // Grows but does not shrink. If 18 cells are held and page 3 brings 5 horses, first is 36 and
    // the size becomes 41; cells 18 to 35 stay null until page 2 comes.
    stable.resize(std::max(stable.size(), first + list.horses.size()));
    for (size_t i = 0; i < list.horses.size(); ++i) {
        stable[first + i] = newHorse(list.horses[i]);
        stable[first + i]->time = static_cast<uint32_t>(list.horses[i].time);
    }
}
const OnReply<&takeStable> onStable;

void takeCatch(const GC_freshHorseMessage&) { HorseUtil::askAnew(); }  // the list has their ids
const OnReply<&takeCatch> onCatch;

void leaveStable(const GC_getHorseFromBagMessage& moved) {
    HorseUtil::askAnew();
    // Cells of pages that have not come are null, hence the test before the id is read.
    std::erase_if(UserData.bagHorse,
                  [&](const EquipRef& horse) { return horse && std::ranges::count(moved.ids, horse->id); });
}
const OnReply<&leaveStable> onMoved;

void mount(const GC_On_HorseMessage& ride) {
    // Captures copies of the ids, so the step does not depend on the message living on.
    Outfits.make([=] { HorseUtil::horseOnHandle(ride.heroId, ride.horseId); });
}
const OnReply<&mount> onMounted;

void dismount(const GC_Off_HorseMessage& ride) {
    Outfits.make([=] { HorseUtil::horseOffHandle(ride.heroId, ride.horseId); });
}
const OnReply<&dismount> onDismounted;

// Looks only among the owned horses; an id that is in the stable alone changes nothing.
void growOwned(const Long& id, int level, int star, int exp) {
    for (const EquipRef& horse : UserData.horse)
        if (horse->id == id) grow(*horse, level, star, exp);
}

void takeInheritance(const GC_Horse_ExtendsMessage& heirs) {
    for (const auto& heir : heirs.horses) growOwned(heir.id, heir.lv, heir.star, heir.exp);
    // Once, after the last heir has been written.
    HeroUtil::invalidateHorseAppend();
}
const OnReply<&takeInheritance> onInheritance;

template <class Reply>
void takeGrowth(const Reply& horse) {
    growOwned(horse.id, horse.lv, horse.starLv, horse.exp);
    HeroUtil::invalidateHorseAppend();
}
const OnReply<&takeGrowth<GC_horse_starMessage>> onStar;
const OnReply<&takeGrowth<GC_horse_star_fastMessage>> onBoughtStar;

template <class Reply>
void takeLevels(const Reply& horse) {
    // The growth shows at once, without waiting for the list asked for next.
    takeGrowth(horse);
    HorseUtil::askAnew();  // it has cost other horses; the list tells which
}
const OnReply<&takeLevels<GC_improveHorseMessage>> onLevel;
const OnReply<&takeLevels<GC_batch_improveHorseMessage>> onLevels;

}  // namespace
