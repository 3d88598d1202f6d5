// What the highest heroes own: a divine beast and five special pieces; and the gift for artifacts.
#include "../order.h"
#include "data/specialEquip.h"
#include "data/therion.h"
#include "duel.h"
#include "heroes.h"
#include "lordEstate.h"
#include "net/message/specialEquip.h"
#include "net/message/therion.h"
#include "stable.h"

namespace {

// One record for each player: entries per hero in all, plus a single level shared by the pieces of
// every hero. Entries are made on demand by of, so a hero without one has nothing yet.
struct Possessions {
    static constexpr const char* name = "beasts";
    struct OfHero {
        Long heroId{};
        GC_THERION_GET_INFOMessage beast{};
        // Place and state come first: the piece at place 1 starts active, and the other four wait
        // for activating. Handlers index this list by place - 1, so it must keep five pieces in
        // this order.
        std::vector<SpecialPiece> pieces{{1, 1}, {2}, {3}, {4}, {5}};
        void fields(Fields& f) { f(heroId, beast, pieces); }
    };
    std::vector<OfHero> all;
    Long lastShown{};  // a step names only its row
    // Its row in specialEquipUpgradeData caps what feeding may reach and holds the price of the
    // next level.
    int32_t level = 1;
    void fields(Fields& f) { f(all, lastShown, level); }
};

// Finds the hero's entry or appends a fresh one. The reference points into the vector, so it may
// dangle once another hero is added.
Possessions::OfHero& of(Visit& visit, const Long& heroId) {
    auto& all = visit.player.record<Possessions>().all;
    const auto found = std::ranges::find(all, heroId, &Possessions::OfHero::heroId);
    return found != all.end() ? *found : all.emplace_back(Possessions::OfHero{heroId});
}
// Used as an id of therionGridData, so the rows there must be numbered from 1 without gaps. 0 is
// left out because taking reads it as no talent on offer.
int32_t anyTalent() { return 1 + anyBelow(therionGridData().size()); }
// One type from 1 and 2 and one from 3 and 4, such as {2, 3}; addCombos wants both to be met.
std::vector<int32_t> anyTypes() { return {1 + anyBelow(2), 3 + anyBelow(2)}; }

const Serves owners(CG_THERION_HERO_LISTMessage::type, [](Visit& visit) {
    GC_THERION_HERO_LISTMessage reply;
    for (const auto& hero : visit.player.record<Heroes>().all)
        if (therionHeroData().has(Heroes::tableCode(hero.heroCode))) reply.ids.push_back(hero.heroId);
    visit.reply.add(reply);
});

const Serves food(CG_THERION_MATERIAL_REMINDMessage::type, [](Visit& visit) {
    visit.reply.add(
        GC_THERION_MATERIAL_REMINDMessage{held(visit, LordItem::BEAST_FOOD), held(visit, LordItem::TALENT_PILL)});
});

const Serves beast(CG_THERION_GET_INFOMessage::type, [](Visit& visit) {
    // Remembers the hero because a step request does not say whose beast it is for; step applies
    // it to the hero shown last.
    const Long hero = visit.player.record<Possessions>().lastShown = visit.asked<CG_THERION_GET_INFOMessage>().id;
    visit.reply.add(of(visit, hero).beast);
});

// Each step opens a talent and a combo, as long as there are any.
const Serves step(CG_THERION_DO_GODMessage::type, [](Visit& visit) {
    using Reply = GC_THERION_DO_GODMessage;
    const auto* const row = therionData().find(visit.asked<CG_THERION_DO_GODMessage>().value);
    const auto* const hero = visit.player.record<Heroes>().find(visit.player.record<Possessions>().lastShown);
    // The row must exist, the hero must still be there, and the row must belong to that hero's
    // table code.
    if (!row || !hero || Heroes::tableCode(hero->heroCode) != row->heroID) return decline<Reply>(visit);
    auto& own = of(visit, hero->heroId).beast;
    // A row opens once only. This is tested before paying, so a repeated request costs no food.
    if (std::ranges::count(own.steps, row->id)) return decline<Reply>(visit);
    if (!pay(visit, {ITEM, LordItem::BEAST_FOOD, 10})) return decline<Reply>(visit, Refusal::NO_MATERIAL);
    own.steps.push_back(row->id);
    // The number of steps including this one. The third step gives level 3: a talent with id 3 and
    // a combo with index 2. The fifth gives a talent but no combo, and a sixth neither.
    const auto level = int32_t(own.steps.size());
    if (level <= 5) own.talents.push_back({level, Long::of(int64_t{level}), anyTalent()});
    // The index counts from 0 because addCombos uses it as a position in the hero's combo rows.
    if (level <= 4) own.combos.push_back({level - 1, Long::of(int64_t{level}), anyTypes()});
    visit.reply.add(Reply{});
    // The new step and talent both count in strengthenByBeast, so the heroes are told again.
    tellHeroes(visit);
});

// Finds a talent or a combo, as the member pointer chooses, by the hero and the id in the request.
// Returns null if there is none. The pointer leads into the vector, so use it before anything is
// added there.
template <class Request, class Part>
Part* partOf(Visit& visit, std::vector<Part> GC_THERION_GET_INFOMessage::*parts) {
    const auto asked = visit.asked<Request>();
    auto& all = of(visit, asked.heroId).beast.*parts;
    const auto found = std::ranges::find(all, asked.id, &Part::Id);
    return found == all.end() ? nullptr : &*found;
}

const Serves talent(CG_THERION_REF_BOTTOMMessage::type, [](Visit& visit) {
    auto* const slot = partOf<CG_THERION_REF_BOTTOMMessage>(visit, &GC_THERION_GET_INFOMessage::talents);
    // The slot is looked at first, so nothing is paid for an unknown one; both failures give the
    // same refusal.
    if (!slot || !pay(visit, {ITEM, LordItem::TALENT_PILL, 8}))
        return decline<GC_THERION_REF_BOTTOMMessage>(visit, Refusal::NO_MATERIAL);
    // The roll is only an offer in soulId2. The working soulId stays until taking confirms it, and
    // another roll replaces the offer.
    visit.reply.add(GC_THERION_REF_BOTTOMMessage{slot->soulId2 = anyTalent()});
});

const Serves taking(CG_THERION_SURE_BOTTOMMessage::type, [](Visit& visit) {
    auto* const slot = partOf<CG_THERION_SURE_BOTTOMMessage>(visit, &GC_THERION_GET_INFOMessage::talents);
    if (!slot || !slot->soulId2) return decline<GC_THERION_SURE_BOTTOMMessage>(visit);
    // Moves the offer into place and clears it, so a second confirmation is declined: soulId 4
    // with soulId2 9 becomes 9 and 0.
    slot->soulId = std::exchange(slot->soulId2, 0);
    visit.reply.add(GC_THERION_SURE_BOTTOMMessage{});
    tellHeroes(visit);
});

const Serves combo(CG_THERION_REF_RIGHTMessage::type, [](Visit& visit) {
    auto* const own = partOf<CG_THERION_REF_RIGHTMessage>(visit, &GC_THERION_GET_INFOMessage::combos);
    if (!own || !pay(visit, {ITEM, LordItem::TALENT_PILL, 5}))
        return decline<GC_THERION_REF_RIGHTMessage>(visit, Refusal::NO_MATERIAL);
    // Unlike a talent, a new pair of types replaces the old one at once. The heroes are not told
    // again, as strengthenByBeast does not read combos.
    visit.reply.add(GC_THERION_REF_RIGHTMessage{own->item = anyTypes()});
});

const Serves devouring(CG_THERION_EAT_HORSEMessage::type, [](Visit& visit) {
    const auto ids = visit.asked<CG_THERION_EAT_HORSEMessage>().ids;
    // Walks the stable rather than the ids, so an id sent twice counts one horse, and horses with
    // a rider or unknown ids are passed over.
    const auto eaten = std::erase_if(visit.player.record<Stable>().horses, [&](const HorseBean& horse) {
        return horse.heroId.isZero() && std::ranges::count(ids, horse.id);
    });
    if (!eaten) return decline<GC_THERION_EAT_HORSEMessage>(visit);
    // Pays for horses really removed: of three ids, one of them ridden, two horses go and 60 food
    // is given.
    give(visit, {{ITEM, LordItem::BEAST_FOOD, 30 * int32_t(eaten)}});
    visit.reply.add(GC_THERION_EAT_HORSEMessage{held(visit, LordItem::BEAST_FOOD)});
});

// "spareHorses=3": so many that a beast may devour.
const Order spare("spareHorses", [](const Ordered& order) {
    // They get no rider, since devouring takes only horses whose heroId is zero.
    for (int32_t i = 0; i < order.number(); ++i)
        order.player().record<Stable>().horses.push_back(
            {.id = Long::of(int64_t{8000 + i}), .code = 4007, .heroId = {}});
});

const Serves special(CG_SpecialEquip_OpenMessage::type, [](Visit& visit) {
    visit.reply.add(GC_SpecialEquip_OpenMessage{visit.player.record<Possessions>().level});
});

// Lists the player's special materials whose table row passes the test. The item type is compared
// as well as the code, so a stack of another kind with the same code stays out.
std::vector<SpecialStack> stacks(Visit& visit,
                                 const std::function<bool(const SpecialEquipMaterialTemplateData&)>& wanted) {
    std::vector<SpecialStack> list;
    for (const auto& stack : visit.player.record<Stock>().stacks)
        if (const auto* row = specialEquipMaterialData().find(stack.codeId);
            stack.itemType == LordPrizeKind::SPECIAL_MATERIAL && row && wanted(*row))
            list.push_back({stack.id, stack.itemType, stack.codeId, stack.num});
    return list;
}
const Serves materials(CG_SpecialEquip_MaterialMessage::type, [](Visit& visit) {
    visit.reply.add(GC_SpecialEquip_MaterialMessage{stacks(visit, [](const auto&) { return true; })});
});
const Serves usable(CG_SpecialEquip_Strengthen_OpenMessage::type, [](Visit& visit) {
    const bool breaks = SpecialPiece{visit.asked<CG_SpecialEquip_Strengthen_OpenMessage>().value}.breaksArmour();
    // The table keeps these figures as text, and "0" marks a material that adds nothing to this
    // kind of piece.
    visit.reply.add(GC_SpecialEquip_Strengthen_OpenMessage{
        stacks(visit, [breaks](const auto& row) { return (breaks ? row.pojia : row.hujia) != "0"; })});
});

const Serves raising(CG_SpecialEquip_UpgradeMessage::type, [](Visit& visit) {
    int32_t& level = visit.player.record<Possessions>().level;
    // The next row must exist, but the price is that of the current one: going from 3 to 4 needs
    // row 4 and pays the items of row 3. Testing the next row first means nothing is paid at the
    // top level, and the level keeps pointing at a real row.
    if (!specialEquipUpgradeData().has(level + 1) || !payAll(visit, specialEquipUpgradeData().find(level)->itemList))
        return decline<GC_SpecialEquip_UpgradeMessage>(visit, Refusal::NO_MATERIAL);
    visit.reply.add(GC_SpecialEquip_UpgradeMessage{++level});
});

const Serves pieces(CG_SpecialEquip_Hero_InfoMessage::type, [](Visit& visit) {
    visit.reply.add(
        GC_SpecialEquip_Hero_InfoMessage{of(visit, visit.asked<CG_SpecialEquip_Hero_InfoMessage>().id).pieces});
});

const Serves activating(CG_SpecialEquip_ActivateMessage::type, [](Visit& visit) {
    using Reply = GC_SpecialEquip_ActivateMessage;
    const auto asked = visit.asked<CG_SpecialEquip_ActivateMessage>();
    const auto* const hero = visit.player.record<Heroes>().find(asked.id);
    // The key is the hero's table code times 100 plus the place: code 12 and place 3 give 1203.
    const auto* const row =
        hero ? specialEquipActiveData().find(Heroes::tableCode(hero->heroCode) * 100 + asked.value) : nullptr;
    // The range is needed even when a row was found: code 12 with place 103 would give 1303, the
    // row of code 13. It also guards the index below.
    if (!row || asked.value < 1 || asked.value > 5) return decline<Reply>(visit);
    auto& piece = of(visit, asked.id).pieces[size_t(asked.value - 1)];
    // An active piece is refused before anything is paid.
    if (piece.state || !payAll(visit, row->itemList)) return decline<Reply>(visit, Refusal::NO_MATERIAL);
    piece.state = 1;
    visit.reply.add(Reply{});
});

const Serves feeding(CG_SpecialEquip_StrengthenMessage::type, [](Visit& visit) {
    using Reply = GC_SpecialEquip_StrengthenMessage;
    const auto asked = visit.asked<CG_SpecialEquip_StrengthenMessage>();
    auto& stock = visit.player.record<Stock>();
    const auto* const stack = stock.find(asked.itemId);
    const auto* const row = stack ? specialEquipMaterialData().find(stack->codeId) : nullptr;
    if (!row || asked.place < 1 || asked.place > 5 || asked.count > stack->num) return decline<Reply>(visit);
    auto& piece = of(visit, asked.heroId).pieces[size_t(asked.place - 1)];
    const auto& caps = *specialEquipUpgradeData().find(visit.player.record<Possessions>().level);
    // The result is worked out aside so that the caps can be tested before the piece changes:
    // hujia 40 fed three materials of 5 gives 55.
    const SpecialPiece fed{piece.place, 1, piece.hujia + toInt(row->hujia) * asked.count,
                           piece.pojia + toInt(row->pojia) * asked.count};
    // Taking from the stock stands last, so a feeding that would pass a cap uses up nothing. It is
    // refused whole, not trimmed to fit.
    if (!piece.state || fed.hujia > caps.hujia || fed.pojia > caps.pojia || !stock.take(asked.itemId, asked.count))
        return decline<Reply>(visit, Refusal::HIGHEST_LEVEL);
    piece = fed;
    visit.reply.add(Reply{});
});

}  // namespace

// Adds the attributes of the opened steps and of the talents in force. A talent still on offer in
// soulId2 does not count, and ids without a row are skipped.
void strengthenByBeast(Player& player, HeroBean& hero) {
    for (const auto& own : player.record<Possessions>().all) {
        if (own.heroId != hero.heroId) continue;
        for (const int32_t step : own.beast.steps)
            if (const auto* const row = therionData().find(step)) strengthen(hero, row->attr);
        for (const auto& talent : own.beast.talents)
            if (const auto* const row = therionGridData().find(talent.soulId)) strengthen(hero, row->attr);
    }
}

void addBeastGear(Player& player, HeroPvpBean& hero) {
    for (const auto& own : player.record<Possessions>().all) {
        if (own.heroId != hero.heroId) continue;
        SpecialPiece all;
        for (const auto& piece : own.pieces) {
            all.pojia += piece.pojia;
            all.hujia += piece.hujia;
        }
        // A pojia sum of 50,000 gives 1.5 times the attack; the factor nears 2 but does not reach
        // it.
        hero.attack *= 1 + all.pojia / (all.pojia + 50'000.0);  // by the percentages that the scene tells
        // This one grows evenly: a hujia sum of 30,000 gives 1.2 times the hp.
        hero.hp *= 1 + all.hujia / 150'000.0;                   // so much less harm is done to him
    }
}

// Works only for beasts whose hero stands in this army, but what a combo gains goes to every
// fighter of it.
void addCombos(Player& player, Army& army) {
    for (const auto& own : player.record<Possessions>().all) {
        const auto hero = std::ranges::find(army.fighters, own.heroId, &HeroPvpBean::heroId);
        const auto* const rows =
            hero == army.fighters.end() ? nullptr : therionComboData().find(Heroes::tableCode(hero->heroCode));
        // Met when at least one talent in force has a grid row of this type.
        const auto isMet = [&](int32_t type) {
            return std::ranges::any_of(own.beast.talents, [type](const TherionTalent& talent) {
                const auto* const row = therionGridData().find(talent.soulId);
                return row && row->type == type;
            });
        };
        for (const auto& combo : own.beast.combos) {
            // A combo {2, 3} needs a talent of type 2 and one of type 3. The index is checked
            // against the rows before it is used below.
            if (!rows || combo.index >= std::ssize(*rows) || !std::ranges::all_of(combo.item, isMet)) continue;
            if (const auto* const gain = artifactAttrData().find((*rows)[size_t(combo.index)].attr))
                for (auto& fighter : army.fighters) addPercent(fighter, Figure(gain->attrType), gain->addNum);
        }
    }
}
