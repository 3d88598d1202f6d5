/*
 * Puts heroes and towers on a player's maps and takes them off again. The static Placing object
 * registers a handler for each request and kind of map; the handler finds the Home::Map and passes
 * it on with the answer's id, so the functions that do the work are shared by all kinds. They
 * change the map's two lists and answer through confirm, or refuse before changing anything. A
 * tower and the hero in it are tied only by having the same cell. insertMany and removeAll replace
 * or clear the whole layout of the lord's current map.
 */
#include "net/message/placement.h"

#include "data/building.h"
#include "data/dungeon.h"
#include "dieWar.h"
#include "guide.h"
#include "heroes.h"
#include "home.h"
#include "lord.h"
#include "refusals.h"
#include "specialCopy.h"

namespace {

Home::Map& homeOf(Visit& visit) { return visit.player.record<Home>().map(visit.player.record<Lord>().map); }

// The coordinates are copied, so the test does not depend on the request staying alive.
auto at(const auto& place) {
    return [x = place.xIndex, y = place.yIndex](const auto& one) { return one.x == x && one.y == y; };
}
// Does nothing if the hero is not on this map, so it can be called before every placing.
void leave(Home::Map& home, const Long& hero) {
    std::erase_if(home.heroes, [&](const auto& one) { return one.id == hero; });
}

// Two replies bring their result last.
template <class Placed>
void confirm(Visit& visit, const Home::Map& map, int type, Placed placed) {
    // The order of the writes is the layout of the message. Usually it is 1000, the map's id if it
    // is a special copy, then the body; for these two types the 1000 follows the body instead.
    const bool atEnd = type == GC_DieWarTransformTowerMessage::type || type == GC_HiddenMap_RemoveTowerMessage::type;
    auto& body = visit.reply.message(type);
    if (!atEnd) body.writeInt(1000);
    if (SpecialCopies::isCopy(map.id)) body.writeInt(map.id);
    body.writeBytes(bodyOf(std::move(placed)).bytes());
    if (atEnd) body.writeInt(1000);
}

// A tower for a hero, or for the building that the number names.
void insertTower(Visit& visit, Home::Map& map, int answer) {
    const auto asked = visit.asked<HeroPlace>();
    constexpr int32_t ENOUGH_TOWERS = -13;
    const auto copy = std::ranges::find(duplicateData(), map.id, &DuplicateTemplateData::codeId);
    // A map without a row in the table has no limit on towers. On a full map that reason is given
    // even if the cell is taken as well.
    const bool isFull = copy != duplicateData().end() && int(map.towers.size()) >= copy->towerNumMax;
    if (isFull || std::ranges::any_of(map.towers, at(asked)))
        return visit.reply.refuse(answer, isFull ? ENOUGH_TOWERS : Refusal::FAILED);
    const auto* hero = visit.player.record<Heroes>().find(asked.heroId);
    TowerBuilt built;
    // If the id belongs to none of the player's heroes, its low half is read as the building's
    // code.
    built.towerId = hero ? hero->kind : int32_t(asked.heroId.low);
    built.xIndex = asked.xIndex;
    built.yIndex = asked.yIndex;
    map.towers.push_back({built.towerId, asked.xIndex, asked.yIndex});
    if (hero) {
        built.heroId = asked.heroId;
        // Takes the hero from his former cell first, or he would stand on the map twice. The tower
        // he leaves stays where it is.
        leave(map, asked.heroId);
        map.heroes.push_back({asked.heroId, asked.xIndex, asked.yIndex});
    }
    confirm(visit, map, answer, built);
    towerLessonEnds(visit, map.id);
}

void insertHero(Visit& visit, Home::Map& map, int answer) {
    const auto asked = visit.asked<HeroPlace>();
    if (!visit.player.record<Heroes>().find(asked.heroId)) return visit.reply.refuse(answer, Refusal::FAILED);
    // Clears both the hero's old cell and whoever held the new one, so that a hero has one cell
    // and a cell one hero.
    leave(map, asked.heroId);
    std::erase_if(map.heroes, at(asked));
    map.heroes.push_back({asked.heroId, asked.xIndex, asked.yIndex});
    confirm(visit, map, answer, asked);
    towerLessonEnds(visit, map.id);
}

void removeHero(Visit& visit, Home::Map& map, int answer) {
    const auto asked = visit.asked<HeroPlace>();
    leave(map, asked.heroId);
    confirm(visit, map, answer, asked);
}

void removeTower(Visit& visit, Home::Map& map, int answer) {
    const auto asked = visit.asked<TowerPlace>();
    // The hero goes with his tower, since the lists know nothing of each other.
    std::erase_if(map.heroes, at(asked));
    std::erase_if(map.towers, at(asked));
    confirm(visit, map, answer, asked);
}

// A tower rises with the hero in it, whose grade must be above its level.
void transformTower(Visit& visit, Home::Map& map, int answer) {
    constexpr int GRADE_TOO_LOW = -8978;
    const auto asked = visit.asked<TowerPlace>();
    const auto tower = std::ranges::find_if(map.towers, at(asked));
    const auto place = std::ranges::find_if(map.heroes, at(asked));
    // A tower with no hero in its cell ends up without one here and is refused below, as is a step
    // that the building does not list among its next levels.
    const auto* const hero = place == map.heroes.end() ? nullptr : visit.player.record<Heroes>().find(place->id);
    const auto* const building = tower == map.towers.end() ? nullptr : buildingData().find(tower->building);
    if (!hero || !building || !std::ranges::count(building->nextLevelIds, asked.towerId))
        return visit.reply.refuse(answer, Refusal::FAILED);
    // Equal is not enough: a building of level 3 needs a trait of at least 4.
    if (hero->trait <= building->level) return visit.reply.refuse(answer, GRADE_TOO_LOW);
    tower->building = asked.towerId;
    confirm(visit, map, answer, asked);
}

// On a special copy the cell alone says who or what is to go.
template <bool TowerGoes>
void clearCell(Visit& visit, Home::Map& map, int answer) {
    const auto cell = visit.asked<CellAt>();
    std::erase_if(map.heroes, at(cell));
    // When only the hero is to go, the tower stays and can take another.
    if (TowerGoes) std::erase_if(map.towers, at(cell));
    confirm(visit, map, answer, cell);
}

// Each kind of map asks under ids of its own, and hears under the next one.
const struct Placing {
    using Place = void (*)(Visit&, Home::Map&, int answer);

    Placing() {
        struct Request {
            PlacementIds ids;
            // Special copies use the same function unless a third entry names another one.
            Place place, onCopy = place;
        };
        constexpr Request REQUESTS[]{{INSERT_TOWER, insertTower},
                                     {INSERT_HERO, insertHero},
                                     {REMOVE_HERO, removeHero, clearCell<false>},
                                     {REMOVE_TOWER, removeTower, clearCell<true>},
                                     {TRANSFORM_TOWER, transformTower}};
        for (const auto& [ids, place, onCopy] : REQUESTS) {
            on(ids.home, place, [](Visit& visit) { return visit.player.record<Lord>().map; });
            on(ids.dieWar, place, [](Visit& visit) { return visit.player.record<CopyAreas>().current; });
            on(ids.hiddenMap, place, [](Visit&) { return Home::HIDDEN; });
            // The request for a special copy begins with the map's id. Reading it here moves the
            // body on to the fields that the placing function then reads.
            on(ids.specialCopy, onCopy, [](Visit& visit) { return visit.body.readInt(); });
        }
    }
    static void on(int request, Place place, int32_t (*map)(Visit&)) {
        // The map is looked up anew at each request, because the player's current one can change.
        // It is evaluated as an argument, so before the placing function reads the rest of the
        // body. The captures are copies, as the handler outlives this call.
        Serves(request, [=](Visit& visit) { place(visit, visit.player.record<Home>().map(map(visit)), request + 1); });
    }
} placing;

const Serves insertMany(CGInsertManyTowerMessage::type, [](Visit& visit) {
    auto& home = homeOf(visit);
    // The request describes the whole layout, so what stood there before must go first.
    home.heroes.clear();
    home.towers.clear();
    GCInsertManyTowerMessage reply;
    for (const auto& one : visit.asked<CGInsertManyTowerMessage>().towers) {
        home.towers.push_back({one.towerCode, one.xIndex, one.yIndex});
        // A zero hero id means a tower with nobody in it.
        if (!one.heroId.isZero()) home.heroes.push_back({one.heroId, one.xIndex, one.yIndex});
        reply.towers.push_back({one.heroId, one.towerCode, one.xIndex, one.yIndex});
    }
    visit.reply.add(reply);
    towerLessonEnds(visit, home.id);
});

const Serves removeAll(CG_RemoveAllTowersMessage::type, [](Visit& visit) {
    auto& home = homeOf(visit);
    home.heroes.clear();
    home.towers.clear();
    visit.reply.add(GC_RemoveAllTowersMessage{});
});

}  // namespace
