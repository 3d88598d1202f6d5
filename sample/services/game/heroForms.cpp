/*
 * Serves the later growth of heroes: skins, the upgraded form with its book levels and magic
 * slots, and a pet that strengthens them. Handlers that cost something check and pay first, then
 * change the stored record and reply. Book and magic progress lives in the Immortals record,
 * looked up by hero id, and the pet in a record of its own. Pet deeds share the wrapper petDeed.
 * The four functions at the end turn this stored progress into fighting figures.
 */
#include "data/heroSkin.h"
#include "data/pet.h"
#include "duel.h"
#include "heroes.h"
#include "lord.h"
#include "net/message/heroForm.h"
#include "net/message/pet.h"
#include "net/message/pvpFight.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

// Skins, the highest form of heroes, and the pet.
namespace {

constexpr int32_t PILL = 7011, PAGE = 7012, CHARM = 7013, UNOWNED_SKIN = 2;

const Serves skins(CG_Skin_GetInfoMessage::type, [](Visit& visit) {
    using Skin = GC_Skin_GetInfoMessage::Skin;
    const auto& heroes = visit.player.record<Heroes>();
    const auto* const hero = heroes.find(visit.body.readLong());
    GC_Skin_GetInfoMessage reply;
    for (const auto& row : heroSkinData()) {
        if (!hero || row.heroCode != Heroes::tableCode(hero->heroCode)) continue;
        auto& skin =
            reply.skins.emplace_back(Skin{row.skinCode, row.skinCode == UNOWNED_SKIN ? Skin::NOT_OWNED : Skin::OWNED});
        for (const auto& worn : heroes.skins)
            if (worn.heroId == hero->heroId && worn.skinCode == row.skinCode) skin.state = worn.state;
    }
    visit.reply.add(reply);
});
const Serves dress(CG_Skin_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Skin_OptMessage>();
    if (asked.skinCode == UNOWNED_SKIN) return visit.reply.refuse(GC_Skin_OptMessage::type, Refusal::FAILED);
    auto& all = visit.player.record<Heroes>().skins;
    const auto found = std::ranges::find(all, asked.heroId, &HeroSkinBean::heroId);
    HeroSkinBean& worn = found == all.end() ? all.emplace_back(HeroSkinBean{asked.heroId}) : *found;
    // Relies on the numeric order of the options: wear and takeOff set the skin, to the asked one
    // or to 0, while options above takeOff leave it and touch state alone.
    if (asked.option <= asked.takeOff) worn.skinCode = asked.option == asked.wear ? asked.skinCode : 0;
    worn.state = asked.option == asked.hide;
    visit.reply.add(GC_Skin_OptMessage{worn});
});

struct Learned {
    Long heroId{};
    int32_t book = 0;
    // The slots stand in number order, which newMagic needs: it reaches slot n at index n - 1.
    std::vector<HeroMagicSlot> slots{{1, 1001}, {2, 1002}, {3, 1003}};
    void fields(Fields& f) { f(heroId, book, slots); }
};
struct Immortals {
    static constexpr const char* name = "immortals";
    std::vector<Learned> all;
    int32_t draws = 0;
    // Adds an entry with the defaults when the hero has none, so even reading creates one. Adding
    // may move the vector's contents, so a returned reference must not be kept across a call for
    // another hero.
    Learned& of(const Long& id) {
        const auto found = std::ranges::find(all, id, &Learned::heroId);
        return found == all.end() ? all.emplace_back(Learned{id}) : *found;
    }
    void fields(Fields& f) { f(all, draws); }
};

template <class Reply>
void tellMaterials(Visit& visit) {
    Reply reply;
    for (const int32_t code : {PILL, PAGE, CHARM})
        reply.items.push_back({ITEM, code, heldOf(visit.player, ITEM, code)});
    visit.reply.add(reply);
}
const Serves materials(CG_Hero_Material_OpenMessage::type, tellMaterials<GC_Hero_Material_OpenMessage>);
const Serves exchange(CG_Hero_Material_ExchangeMessage::type, [](Visit& visit) {
    const int32_t code = visit.body.readInt();
    // PILL, PAGE and CHARM are consecutive, so the range check covers exactly these three. It has
    // to precede the lookup, whose result is dereferenced.
    if (code < PILL || code > CHARM || !pay(visit, *heroUpgradeCosts().find(code)))
        return visit.reply.refuse(GC_Hero_Material_ExchangeMessage::type, Refusal::NO_MATERIAL);
    give(visit, {{ITEM, code, 1}});
    tellMaterials<GC_Hero_Material_ExchangeMessage>(visit);
});
const Serves upgrade(CG_Hero_UpGradeMessage::type, [](Visit& visit) {
    auto* const hero = visit.player.record<Heroes>().find(visit.body.readLong());
    if (!hero || !heroGradeDict().has(hero->heroCode) || !pay(visit, *heroUpgradeCosts().find(HeroUpgradeCost::FORM)))
        return visit.reply.refuse(GC_Hero_UpGradeMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_Hero_UpGradeMessage{{{hero->heroId, hero->heroCode += Heroes::UPGRADED}}});
    tellHeroes(visit);
});
const Serves book(CG_Hero_HeavenlyBook_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Hero_HeavenlyBook_OptMessage>();
    if (!visit.player.record<Heroes>().find(asked.heroId) ||
        (asked.raise && !pay(visit, *heroUpgradeCosts().find(HeroUpgradeCost::BOOK))))
        return visit.reply.refuse(GC_Hero_HeavenlyBook_OptMessage::type, Refusal::NO_MATERIAL);
    // Adds 1 at most, whatever number raise holds; with 0 the request just reads the level, at no
    // cost.
    visit.reply.add(GC_Hero_HeavenlyBook_OptMessage{
        asked.heroId, visit.player.record<Immortals>().of(asked.heroId).book += asked.raise != 0});
    if (asked.raise) tellHeroes(visit);
});
const Serves magic(CG_Hero_Magic_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Hero_Magic_OptMessage>();
    auto& slots = visit.player.record<Immortals>().of(asked.heroId).slots;
    // Without take this just lists the slots. Taking moves the candidate into skill and zeroes it,
    // so a repeated take changes nothing.
    for (auto& slot : slots)
        if (asked.take && slot.slot == asked.slot && slot.candidate) slot.skill = std::exchange(slot.candidate, 0);
    visit.reply.add(GC_Hero_Magic_OptMessage{asked.heroId, slots});
});
const Serves newMagic(CG_Hero_Magic_RefreshMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Hero_Magic_RefreshMessage>();
    auto& immortals = visit.player.record<Immortals>();
    if (asked.slot < 1 || asked.slot > 3 || !pay(visit, *heroUpgradeCosts().find(HeroUpgradeCost::MAGIC)))
        return visit.reply.refuse(GC_Hero_Magic_RefreshMessage::type, Refusal::NO_MATERIAL);
    auto& slot = immortals.of(asked.heroId).slots[size_t(asked.slot - 1)];
    // The draw count is shared by all the player's heroes and runs through 1001 to 1006: the first
    // draw gives 1002, the fifth 1006, the sixth 1001. It replaces a candidate not yet taken,
    // while skill stays until the magic handler takes the new one.
    visit.reply.add(
        GC_Hero_Magic_RefreshMessage{asked.heroId, asked.slot, slot.candidate = 1001 + ++immortals.draws % 6});
});

constexpr int32_t PET_LEVEL = 80;
struct Pet {
    static constexpr const char* name = "pet";
    int32_t level = 1, pve = 111, pvp = 311, passive = 0, star = 0, exp = 0;
    // An id that is not the current pve skill falls to pvp. The reference lets deeds change the
    // field in place.
    int32_t& skill(int32_t id) { return id == pve ? pve : pvp; }
    void fields(Fields& f) { f(level, pve, pvp, passive, star, exp); }
};
GC_DOGZ_STATE_OPENPANELMessage stateOf(const Pet& pet) {
    // Level and star weigh the same: level 3 with star 2 gives 5, hence 10000, 5 and 45000 in the
    // result.
    const int32_t might = pet.level + pet.star;
    return {pet.level, pet.pve, pet.pvp, pet.passive, 2000 * might, might, 9000 * might};
}
const Serves petTab(CG_DOGZY_OPENPANELMessage::type, [](Visit& visit) {
    const auto& pet = visit.player.record<Pet>();
    const int32_t tab = visit.body.readInt();
    if (tab == 1) return visit.reply.add(stateOf(pet));
    if (tab != 2) return visit.reply.add(GC_DOGZ_STAR_OPENPANELMessage{pet.star, pet.exp});
    GC_DOGZ_JISI_OPENPANELMessage reply{pet.level};
    for (const auto& need : petData().find(pet.level)->need)
        reply.held.push_back({ITEM, need.itemId, heldOf(visit.player, ITEM, need.itemId)});
    visit.reply.add(reply);
});

// The deed gives what it has brought; 0: it cannot be done.
template <class Request, class Deed>
Serves petDeed(Deed deed) {
    // Replies are numbered one above their requests, for success and refusal alike. id goes back
    // as it was asked, which after otherSkill or higherSkill is no longer the skill held; value
    // carries the new one.
    return {Request::type, [deed](Visit& visit) {
                const int32_t id = visit.asked<Request>().id, value = deed(visit, visit.player.record<Pet>(), id);
                if (value)
                    visit.reply.add(PetDeed<Request::type + 1>{id, value});
                else
                    visit.reply.refuse(Request::type + 1, Refusal::NO_MATERIAL);
            }};
}
const Serves otherSkill = petDeed<CG_DOGZ_CHOICE_SKILLMessage>([](Visit&, Pet& pet, int32_t id) {
    int32_t& skill = pet.skill(id);
    // The tens digit picks the variant: 111 becomes 121 and 121 goes back to 111, likewise 311 and
    // 321.
    return skill += skill / 10 % 10 == 1 ? 10 : -10;
});
const Serves higherSkill = petDeed<CG_DOGZ_UP_SKILLMessage>([](Visit& visit, Pet& pet, int32_t id) {
    const auto* const next = petSkillData().find(pet.skill(id) + 1);
    return next && pay(visit, GOLD, next->cost) ? ++pet.skill(id) : 0;
});
const Serves passiveSkill = petDeed<CG_DOGZ_UNLOCKMessage>([](Visit&, Pet& pet, int32_t) { return pet.passive = 701; });
const Serves offering = petDeed<CG_DOGZ_JISHIMessage>([](Visit& visit, Pet& pet, int32_t) {
    const auto& needs = petData().find(pet.level)->need;
    const auto lacks = [&](const auto& need) { return heldOf(visit.player, ITEM, need.itemId) < need.itemNum; };
    // All needs are checked before the first payment, so lacking the last item does not cost the
    // others. A level with no row after it is the highest.
    if (!petData().has(pet.level + 1) || std::ranges::any_of(needs, lacks)) return 0;
    for (const auto& need : needs) pay(visit, {ITEM, need.itemId, need.itemNum});
    ++pet.level;
    tellHeroes(visit);
    return pet.level;
});
const Serves nextStar = petDeed<CG_DOGZ_UP_STARMessage>([](Visit& visit, Pet& pet, int32_t) {
    const auto* const step = petAddData().find(pet.star + 1);
    if (!step || pet.exp < step->limit) return 0;
    // Points above the limit are dropped: fedStar adds 25 at a time, so with 90 towards a limit of
    // 100 it reaches 115, and 15 are lost here.
    pet.exp = 0;
    ++pet.star;
    tellHeroes(visit);
    return pet.star;
});
const Serves fullStar = petDeed<CG_DOGZ_STRONG_STARMessage>([](Visit& visit, Pet& pet, int32_t) {
    const auto* const step = petAddData().find(pet.star + 1);
    // Each missing point costs one gold. This fills exp but does not raise the star; that takes a
    // separate nextStar request.
    return step && pet.exp < step->limit && pay(visit, GOLD, step->limit - pet.exp) ? pet.exp = step->limit : 0;
});
const Serves fedStar = petDeed<CG_DOGZ_ADD_STARMessage>([](Visit& visit, Pet& pet, int32_t) {
    constexpr int32_t GAIN = 25;
    const auto* const step = petAddData().find(pet.star + 1);
    // The value sent back is the gain of 25, not the new total.
    return step && pet.exp < step->limit && pay(visit, GOLD, step->cost) ? (pet.exp += GAIN, GAIN) : 0;
});

}  // namespace

void strengthenByForm(Player& player, HeroBean& hero) {
    // An upgraded hero with book 3 counts 13 steps: 260 attack and 1300 HP.
    const int32_t highest = hero.heroCode > Heroes::UPGRADED ? 10 : 0;
    const int32_t steps = highest + player.record<Immortals>().of(hero.heroId).book;
    strengthen(hero, Figure::ATTACK, 20 * steps);
    strengthen(hero, Figure::HP, 100 * steps);
}
void strengthenByPet(Player& player, HeroBean& hero) {
    // Level 80 itself already counts, here and in petOf.
    if (player.record<Lord>().level < PET_LEVEL) return;
    const auto pet = stateOf(player.record<Pet>());
    hero.attackAppend += pet.attack;
    hero.speedAppend += pet.speed;
    hero.hpAppend += pet.hp;
}

PvpPet petOf(Player& player) {
    const auto& pet = player.record<Pet>();
    return {player.record<Lord>().level >= PET_LEVEL, pet.pvp, pet.passive};
}
void addMagic(Player& player, HeroPvpBean& hero) {  // he strikes with his best one
    if (hero.heroCode < Heroes::UPGRADED) return;
    const auto& slots = player.record<Immortals>().of(hero.heroId).slots;
    // The highest skill number wins, and candidates not yet taken do not count; untouched slots
    // give 1003. max needs at least one slot, which the defaults in Learned provide.
    hero.pvpSkillId = std::ranges::max(slots, {}, &HeroMagicSlot::skill).skill;
}
