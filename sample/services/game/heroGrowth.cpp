/*
 * Answers the requests that change a hero: wearing gear, locking, dismissing, raising his trait or
 * form, waking, sealing and buying roster places. The changing handlers find their records by id,
 * test what can be refused, take payment last and only then alter the record and add the reply, so
 * a refusal costs the player nothing. heroOf and rowOf pass null along, which lets one test cover
 * an unknown id and a missing table row. Soul is shared: seal earns it, wake spends it and spirits
 * reports it. HeroMeans likewise links raise, which uses up cards, with the handler that reports
 * how many are left.
 */
#include "net/message/heroGrowth.h"

#include "base/number.h"
#include "calendar.h"
#include "data/cost.h"
#include "data/equip.h"
#include "data/hero.h"
#include "data/heroGrowth.h"
#include "heroes.h"
#include "lord.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

// NEXT_FORM is added to a hero's code to reach his next form, so 142011 leads to 144011.
// MOST_ADDED caps all bought places together, not a single purchase.
constexpr int32_t NEXT_FORM = 2000, MOST_ADDED = 100;

// Counts of the cards that stand in for missing material in raise(). Unspent cards carry over,
// since a new day adds one of each instead of resetting the counts.
struct HeroMeans {
    static constexpr const char* name = "heroMeans";
    int32_t redCards = 2, day = 0, goldCards = 2;
    // Returns a reference so that raise() can deduct from the right count directly. Grades 5 and
    // up use gold cards, lower ones red. The daily card is added here, on the first call of a new
    // day, so both counts should be read through this method.
    int32_t& cardsFor(int32_t grade) {  // of a hero who rises
        if (Calendar::isNewDay(day)) {
            ++redCards;
            ++goldCards;
        }
        return grade > 4 ? goldCards : redCards;
    }
    void fields(Fields& f) { f(redCards, day, goldCards); }
};

// The pointer leads into the roster's vector, so it must not be used after removeHero() or
// Heroes::add(). It is null for an id the player does not own.
Heroes::Hero* heroOf(Visit& visit, const Long& id) { return visit.player.record<Heroes>().find(id); }
// Accepts null, so a lookup can be passed in untested. The code is reduced first: 1142011, a
// highest form, finds the row of 142011.
const HeroTemplateData* rowOf(const HeroBean* hero) {
    return hero ? heroData().find(Heroes::tableCode(hero->heroCode)) : nullptr;
}
const Serves putOn(CG_Equip_OnMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Equip_OnMessage>();
    const auto* const hero = heroOf(visit, asked.heroId);
    auto* const piece = pieceOf(visit.player, asked.equipId);
    const auto* const row = piece ? wornTemplate(piece->code) : nullptr;
    const bool universal = asked.place == asked.UNIVERSAL_SLOT;
    // The piece must lie in the bag, so gear worn by another hero has to be taken off first. The
    // universal slot also needs wnEquipOpenType, which the universalSlot handler sets.
    if (!hero || !row || piece->place != Stock::BAG || (universal && !hero->wnEquipOpenType))
        return visit.reply.refuse(GC_Equip_OnMessage::type, Refusal::FAILED);
    if (hero->level < row->requireHeroLv) return visit.reply.refuse(GC_Equip_OnMessage::type, Refusal::LEVEL_TOO_LOW);
    // Frees the slot by sending its present piece back to the bag. In ordinary places the position
    // must match too; the universal slot gives way whatever the position. The place is compared
    // first, so templates are looked up only for pieces this hero wears there.
    for (auto& worn : visit.player.record<Stock>().equipment)
        if (worn.heroId == asked.heroId && worn.place == asked.place &&
            (universal || wornTemplate(worn.code)->position == row->position)) {
            worn.heroId = {};
            worn.place = Stock::BAG;
        }
    // Must follow the loop: set earlier, the new piece would itself match the hero and place and
    // go straight back to the bag.
    piece->heroId = asked.heroId;
    piece->place = asked.place;
    visit.reply.add(GC_Equip_OnMessage{asked.equipId, asked.heroId, asked.place});
});

const Serves takeOff(CG_Equip_OffMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Equip_OffMessage>();
    auto* const piece = pieceOf(visit.player, asked.equipId);
    // The named hero must be the one who wears the piece, otherwise nothing changes.
    if (!piece || piece->heroId != asked.heroId) return visit.reply.refuse(GC_Equip_OffMessage::type, Refusal::FAILED);
    piece->heroId = {};
    piece->place = Stock::BAG;
    visit.reply.add(GC_Equip_OffMessage{asked.equipId, asked.heroId});
});

const Serves universalSlot(CG_Hero_Open_UniversalEquipMessage::type, [](Visit& visit) {
    using Reply = GC_Hero_Open_UniversalEquipMessage;
    auto* const hero = heroOf(visit, visit.body.readLong());
    // Row 304 has to exist in the cost table, as the result is dereferenced at once.
    const auto& cost = *costData().find(304);
    // An open slot is refused before pay(), so it can't be bought twice.
    if (!hero || hero->wnEquipOpenType) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    if (!pay(visit, {cost.type, cost.itemId, cost.value})) return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
    hero->wnEquipOpenType = 1;
    visit.reply.add(Reply{hero->heroId});
});

const Serves fire(CG_Delete_HeroMessage::type, [](Visit& visit) {
    // The id is kept as a copy because the hero it belongs to is erased before the reply is built.
    const Long id = visit.body.readLong();
    const auto* const hero = heroOf(visit, id);
    // An unknown hero gets the same refusal as a locked one.
    if (!hero || hero->isLock) return visit.reply.refuse(GC_Delete_HeroMessage::type, Refusal::HERO_LOCKED);
    removeHero(visit.player, id);
    visit.reply.add(GC_Delete_HeroMessage{id});
});

const Serves lock(CG_LOCK_DOMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LOCK_DOMessage>();
    auto* const hero = heroOf(visit, asked.heroId);
    if (!hero) return visit.reply.refuse(GC_LOCK_DOMessage::type, Refusal::FAILED);
    // Any action other than LOCK unlocks the hero.
    hero->isLock = asked.action == asked.LOCK;
    visit.reply.add(GC_LOCK_DOMessage{asked.action, asked.heroId});
});

const Serves promote(CG_Hero_TraitUpMessage::type, [](Visit& visit) {
    const auto refuse = [&](int32_t why) { visit.reply.refuse(GC_Hero_TraitUpMessage::type, why); };
    auto* const hero = heroOf(visit, visit.body.readLong());
    // The step is looked up by the trait he has now, so a trait without a row is the last one and
    // ends in FAILED.
    const auto* const step = rowOf(hero) ? transferData().find(hero->trait) : nullptr;
    if (!step) return refuse(Refusal::FAILED);
    if (hero->level < step->needLevel) return refuse(Refusal::LEVEL_TOO_LOW);
    // Costs are listed by grade from 1, so grade 3 reads index 2. Within them silver comes first
    // and exploit second; at() throws if the table is shorter.
    const auto& costs = step->upTraitCost.at(size_t(rowOf(hero)->grade - 1));
    const int32_t silver = toInt(costs.at(0).costValue), exploit = toInt(costs.at(1).costValue);
    // Exploit is tested before silver is taken, so a player short of exploit loses no silver. That
    // is also why the second payment's result is not looked at.
    if (visit.player.record<Lord>().exploit < exploit) return refuse(Refusal::NO_EXPLOIT);
    if (!pay(visit, SILVER, silver)) return refuse(Refusal::NO_SILVER);
    pay(visit, {CURRENCY, EXPLOIT, exploit});
    // The trait is raised while the reply is built, so the client gets the new value.
    visit.reply.add(GC_Hero_TraitUpMessage{hero->heroId, hero->level, ++hero->trait});
});

// The sample's forms take the hero himself and others of his grade.
template <class Request, class Reply>
void raise(Visit& visit) {
    // The first entry is the hero to raise, the others are the material he consumes.
    const auto given = visit.asked<Request>().heroes;
    auto* const hero = given.empty() ? nullptr : heroOf(visit, given.front().id);
    // Needs both the canTraitUp mark and a row for the next code; without either there is no form
    // to rise to.
    const auto* const next =
        rowOf(hero) && rowOf(hero)->canTraitUp ? heroData().find(hero->heroCode + NEXT_FORM) : nullptr;
    if (!next) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    Reply reply{hero->heroId};
    // Each material must be owned, unlocked, of the hero's own grade, not the hero himself and not
    // named twice. Nothing has been altered yet, so a refusal in mid-loop leaves the roster whole.
    for (size_t i = 1; i < given.size(); ++i) {
        const auto* const material = heroOf(visit, given[i].id);
        if (!rowOf(material) || material == hero || material->isLock || rowOf(material)->grade != rowOf(hero)->grade ||
            std::ranges::count(reply.consumed, given[i].id))
            return visit.reply.refuse(Reply::type, Refusal::NO_MATERIAL);
        reply.consumed.push_back(given[i].id);
    }
    int32_t& cards = visit.player.record<HeroMeans>().cardsFor(rowOf(hero)->grade);
    // The given list includes the hero, and so does the needed count. With 4 needed and the hero
    // plus 2 others given, 1 is missing: the plain request refuses, the other one spends a card if
    // there is one. A negative result means too many were given and is refused as well.
    const int32_t missing = int32_t(next->mixSuperNeedItems.size()) - int32_t(given.size());
    if (missing < 0 || missing > (std::same_as<Request, CG_Get_GodHeroMessage> ? 0 : cards))
        return visit.reply.refuse(Reply::type, Refusal::NO_MATERIAL);
    cards -= missing;
    // The new code must be set before the material goes, because erasing shifts the vector and
    // leaves this pointer on another hero or past the end.
    hero->heroCode = next->id;
    for (const Long& id : reply.consumed) removeHero(visit.player, id);
    visit.reply.add(reply);
}
const Serves plain(CG_Get_GodHeroMessage::type, raise<CG_Get_GodHeroMessage, GC_Get_GodHeroMessage>);
const Serves withCards(CG_Get_God_Omnipotent_HeroMessage::type,
                       raise<CG_Get_God_Omnipotent_HeroMessage, GC_Get_God_Omnipotent_HeroMessage>);
const Serves cards(CG_Get_God_CountMessage::type, [](Visit& visit) {
    const int32_t grade = visit.asked<CG_Get_God_CountMessage>().grade;
    visit.reply.add(GC_Get_God_CountMessage{visit.player.record<HeroMeans>().cardsFor(grade)});
});

const Serves spirits(CG_Get_HeroSpiritCountMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Get_HeroSpiritCountMessage{visit.player.record<Lord>().soul});
});

const Serves wake(CG_Hero_AwakeningMessage::type, [](Visit& visit) {
    auto* const hero = heroOf(visit, visit.body.readLong());
    const auto* const row = rowOf(hero);
    // The key joins grade and next star: grade 5 with 2 stars looks for 503. No such row means he
    // can't be woken further, and is refused like a lack of soul.
    const auto* const step = row && row->canWake ? heroWakeData().find(row->grade * 100 + hero->lvStar + 1) : nullptr;
    int32_t& held = visit.player.record<Lord>().soul;
    if (!step || held < step->costNum) return visit.reply.refuse(GC_Hero_AwakeningMessage::type, Refusal::NO_MATERIAL);
    held -= step->costNum;
    // Braced values are evaluated from left to right, so the reply holds the new star and the soul
    // left after payment.
    visit.reply.add(GC_Hero_AwakeningMessage{hero->heroId, ++hero->lvStar, held});
});

const Serves seal(CG_Hero_SealMessage::type, [](Visit& visit) {
    const Long id = visit.body.readLong();
    const auto* const row = rowOf(heroOf(visit, id));
    // A row implies that the hero was found, so the second lookup can be dereferenced.
    if (!row || !row->canClose || heroOf(visit, id)->isLock)
        return visit.reply.refuse(GC_Hero_SealMessage::type, Refusal::FAILED);
    removeHero(visit.player, id);
    // The row belongs to the hero table, not the roster, so it can still be read after the
    // removal. The addition yields the new total for the reply.
    visit.reply.add(GC_Hero_SealMessage{visit.player.record<Lord>().soul += row->soleNum, {id}});
});

const Serves slotOffer(CG_Hero_OpenGridOpenPanelMessage::type, [](Visit& visit) {
    visit.reply.add(
        GC_Hero_OpenGridOpenPanelMessage{visit.player.record<Heroes>().addedPlaces, visit.player.record<Lord>().gold});
});
const Serves slots(CG_Hero_OpenGridMessage::type, [](Visit& visit) {
    const int32_t count = visit.asked<CG_Hero_OpenGridMessage>().count;
    int32_t& added = visit.player.record<Heroes>().addedPlaces;
    // Subtracting from the cap avoids the overflow that added + count could have with a huge
    // count. With 95 added, at most 5 more are accepted.
    if (count < 1 || count > MOST_ADDED - added)
        return visit.reply.refuse(GC_Hero_OpenGridMessage::type, Refusal::SOLD_OUT);
    // The price depends on the places already added, so it must be worked out before the count
    // grows.
    if (!pay(visit, GOLD, heroSlotsPrice(added, count)))
        return visit.reply.refuse(GC_Hero_OpenGridMessage::type, Refusal::NO_GOLD);
    added += count;
    visit.reply.add(GC_Hero_OpenGridMessage{count});
});

}  // namespace
