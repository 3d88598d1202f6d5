/*
 * Applies answers about a hero's growth, lock and dismissal, and about the number of hero slots.
 * Where fields are simply written, the hero is looked up by id, passed over if he is not held, and
 * announced once his fields are set. Raising also uses up other heroes, so it sorts the heroes and
 * asks for their list again. The two slot handlers share allSlots, so that an addition is not
 * counted on top of a total that includes it.
 */
#include "net/message/heroGrowth.h"

#include "base/lang.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "net/newestState.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/dropHero.h"
#include "util/heroChanged.h"
#include "util/stringUtil.h"

namespace {

void openUniversalSlot(const GC_Hero_Open_UniversalEquipMessage& opened) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(opened.heroId);
    if (!hero) return;
    hero->wnEquipOpenType = 1;
    heroChanged(*hero);
}
const OnReply<&openUniversalSlot> onUniversalSlot;

void dismiss(const GC_Delete_HeroMessage& fired) {
    // The name has to be read before dropHeroes takes him away.
    if (const HeroRef hero = HeroUtil::getHeroByHeroID(fired.heroId))
        AutoTip::alert(substitute(getString("word_haveLeave"), {hero->name}));
    dropHeroes({fired.heroId});
}
const OnReply<&dismiss> onFired;

void lock(const GC_LOCK_DOMessage& done) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(done.heroId);
    if (!hero) return;
    // An action other than LOCK unlocks him.
    hero->isLock = done.action == done.LOCK;
    heroChanged(*hero);
}
const OnReply<&lock> onLocked;

void promote(const GC_Hero_TraitUpMessage& post) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(post.heroId);
    if (!hero) return;
    hero->level = post.level;
    hero->trait = post.trait;
    heroChanged(*hero);
}
const OnReply<&promote> onPromoted;

template <class Reply>
void raise(const Reply& raised) {
    for (const Long& id : raised.consumed)
        if (id != raised.heroId) dropHero(id);
    // The new form is worked out from the code he has now; the reply is not asked for it.
    if (const HeroRef hero = HeroUtil::getHeroByHeroID(raised.heroId))
        HeroUtil::getTraitUpHero(hero->id, hero->heroCode);
    // Sorted after the drops and the raise, so that the order takes in both.
    UserData.sortHeroes();
    anew([] { send(CG_Loading_HeroMessage{}); });  // which bonds hold now
}
const OnReply<&raise<GC_Get_GodHeroMessage>> onRaised;
const OnReply<&raise<GC_Get_God_Omnipotent_HeroMessage>> onRaisedWithCards;

void wake(const GC_Hero_AwakeningMessage& woken) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(woken.heroId);
    if (!hero) return;
    hero->lvStar(woken.lvStar);
    heroChanged(*hero);
}
const OnReply<&wake> onWoken;

void seal(const GC_Hero_SealMessage& sealed) { dropHeroes(sealed.heroIds); }
const OnReply<&seal> onSealed;

NewestState allSlots;  // the server counts in them what it is still to answer

void addSlots(const GC_Hero_OpenGridMessage& slots) {
    // This count is an addition: 5 slots and a count of 3 make 8, and a negative count adds
    // nothing. While allSlots.isNews() holds it is left out, as the stored total has it already.
    if (!allSlots.isNews()) UserData.addedHeroGrid += std::max(slots.count, 0);
}
const OnReply<&addSlots> onSlotsAdded;

void takeSlots(const GC_HERO_GRID_INFOMessage& slots) {
    allSlots.changes();
    // This count is the total, so it replaces the former one.
    UserData.addedHeroGrid = std::max(slots.count, 0);
}
const OnReply<&takeSlots> onSlots;

}  // namespace
