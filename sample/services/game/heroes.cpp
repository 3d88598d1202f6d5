/*
 * Builds the roster the client sees and keeps the other records in step when heroes come and go.
 * tellHeroes notes new codes, sends each hero with his bonuses added to a copy, and then sends one
 * set of bonds per hero. The stored heroes stay without bonuses, so these are worked out anew each
 * time. removeHero is the counterpart of Heroes::add and also clears what other records hold under
 * the hero's id.
 */
#include "heroes.h"

#include "../order.h"
#include "data/artifact.h"
#include "data/hero.h"
#include "data/suit.h"
#include "duel.h"
#include "home.h"
#include "memberships.h"
#include "stable.h"
#include "stock.h"
#include "training.h"

namespace {

// A bond holds at the grade of its weakest member, when he has one hero of each of its groups.
HeroBondsBean bondsOf(const Heroes::Hero& hero, const Heroes& heroes) {
    constexpr int OF_HEROES = 10;
    HeroBondsBean bean{hero.heroId, {}};
    const auto* const row = heroData().find(Heroes::tableCode(hero.heroCode));
    if (!row) return bean;
    for (const auto& id : row->comboSuitIDs) {
        const auto* const bond = comboSuitData().find(id);
        // Suits of other types are passed over.
        if (!bond || bond->type != OF_HEROES) continue;
        // Starts from his own grade, so a bond can't stand higher than the hero himself.
        int32_t weakest = row->grade;
        for (const auto& group : bond->items) {
            // Stays 0 if the player has nobody of this group, which pulls the whole bond to 0. For
            // a hero of grade 5, group bests of 4 and 3 give a bond of grade 3; bests of 4 and 0
            // give none.
            int32_t best = 0;
            // Groups list their codes as text, hence the conversion. A listed code that is owned
            // needs a hero row, since its grade is read untested.
            for (const auto& other : heroes.all)
                if (std::ranges::count(group, std::to_string(Heroes::tableCode(other.heroCode))))
                    best = std::max(best, heroData().find(Heroes::tableCode(other.heroCode))->grade);
            weakest = std::min(weakest, best);
        }
        // Bonds that don't hold are sent too, with a false state.
        bean.bonds.push_back({bond->id, weakest, weakest > 0});
    }
    return bean;
}

}  // namespace

// Works on a copy passed by value. Feeding it a hero that is already strengthened would count the
// bonuses twice.
HeroBean strengthened(Player& player, HeroBean hero) {
    for (const auto by :
         {strengthenByGuild, strengthenByForm, strengthenByPet, strengthenByArtifact, strengthenByBeast})
        by(player, hero);
    return hero;
}

const std::vector<int32_t>& heroesEverOwned(Player& player) {
    auto& heroes = player.record<Heroes>();
    // Codes are noted when this is called, not when a hero is added, and are not taken out again.
    // A highest form reduces to its table code, so it makes no second entry.
    for (const auto& hero : heroes.all)
        if (const int32_t code = Heroes::tableCode(hero.heroCode); !std::ranges::count(heroes.met, code))
            heroes.met.push_back(code);
    return heroes.met;
}

void tellHeroes(Visit& visit) {
    heroesEverOwned(visit.player);  // notes those who are new
    const auto& heroes = visit.player.record<Heroes>();
    GC_Loading_HeroMessage reply;
    for (const auto& hero : heroes.all) reply.dataProvider.push_back(strengthened(visit.player, hero));
    reply.skins = heroes.skins;
    for (const auto& hero : heroes.all) reply.bonds.push_back(bondsOf(hero, heroes));
    visit.reply.add(reply);
}

namespace {

const Serves list(CG_Loading_HeroMessage::type, tellHeroes);

// "hero=142011,100": one more of that code and level. "heroPlaces=0": so many places are free.
const Order more("hero", [](const Ordered& order) {
    order.player().record<Heroes>().add(order.numbers().at(0), order.numbers().at(1));
});
const Order room("heroPlaces", [](const Ordered& order) {
    auto& heroes = order.player().record<Heroes>();
    // Solves for the total that leaves the ordered number free: with 12 heroes, 5 added places and
    // an order of 2, places becomes 9, and 9 + 5 is 2 more than 12.
    heroes.places = int32_t(heroes.all.size()) - heroes.addedPlaces + order.number();
});

}  // namespace

Heroes::Hero& Heroes::add(int32_t code, int32_t level) {
    const auto* const row = heroData().find(code);
    // Ids continue from lastId, which starts at 100, so they don't meet the first heroes' 1 to 5
    // and leave pvpState at 0. An unknown code gets kind 1. The returned reference holds only
    // until the roster next grows.
    Hero& hero = all.emplace_back(of(++lastId, code, row ? row->type : 1));
    hero.level = level;
    return hero;
}

void strengthen(HeroBean& hero, Figure figure, int32_t gain) {
    // Attack and HP are kept in hundredths: a gain of 5 adds 500 to them, but 5 to speed or range.
    if (figure == Figure::ATTACK) hero.attackAppend += 100 * gain;
    if (figure == Figure::SPEED) hero.speedAppend += gain;
    if (figure == Figure::HP) hero.hpAppend += 100 * gain;
    if (figure == Figure::RANGE) hero.squareAppend += gain;
}
void strengthen(HeroBean& hero, int32_t bonus) {
    // The bonus is a row id; one without a row changes nothing.
    if (const auto* const row = artifactAttrData().find(bonus)) strengthen(hero, Figure(row->attrType), row->addNum);
}

int32_t heroPlaces(Player& player) {
    const int32_t ordered = player.record<Heroes>().places;
    // Zero stands for no order, and the VIP level decides.
    return ordered ? ordered : privilegesOf(player).heroMax;
}

void Heroes::addVeterans() {
    // The trait is set through the returned reference at once, before the next add() can move the
    // heroes.
    for (const int32_t code : {142011, 140012, 138013, 136014}) add(code, VETERAN).trait = 4;
    for (const int32_t code : {136011, 134012, 134013, 132014, 132011, 132012}) add(code, 8);
    for (const int32_t code : {130011, 130012, 130013, 130014}) add(code);
    add(142012, 90);  // keeps the war souls open once the best hero rises to his highest form
}

// The id comes by value because the hero it was read from may be the one erased. Pointers into the
// roster are no longer good afterwards.
void removeHero(Player& player, Long heroId) {
    const auto isHis = [&](const auto& one) { return one.heroId == heroId; };
    std::erase_if(player.record<Heroes>().all, isHis);
    std::erase_if(player.record<HeroTraining>().running, isHis);
    // Only the hero leaves each map; the tower on his cell stays. Home::Hero names its id
    // differently, so isHis can't serve here.
    for (auto& map : player.record<Home>().maps)
        std::erase_if(map.heroes, [&](const Home::Hero& one) { return one.id == heroId; });
    for (auto& piece : player.record<Stock>().equipment)
        if (isHis(piece)) {
            piece.heroId = {};
            piece.place = Stock::BAG;
        }
    for (HorseBean& horse : player.record<Stable>().horses)
        if (isHis(horse)) horse.heroId = {};
}

void addBonds(Player& player, HeroPvpBean& hero) {
    const auto& heroes = player.record<Heroes>();
    // The hero must be in the roster, as the lookup is dereferenced untested.
    for (const auto& bond : bondsOf(*heroes.find(hero.heroId), heroes).bonds) {
        if (!bond.state) continue;
        for (const auto& gain : comboSuitData().find(bond.id)->propertyList)
            if (gain.grade == bond.grade) addFigure(hero, Figure(gain.addType), gain.addValue);
    }
}
