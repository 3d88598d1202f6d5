/*
 * Keeps which heroes and towers stand on each of a player's maps. Heroes and towers are separate
 * lists joined only by their coordinates, so a tower with its hero is two entries on one cell.
 * Callers get a map by id, change its lists or clear a cell, and use tell() to copy it into a
 * reply.
 */
#pragma once
#include <algorithm>
#include <vector>

#include "net/message/homeMap.h"

// What stands on the player's maps, by build cell.
struct Home {
    static constexpr const char* name = "home";
    // Maps away from home that begin with towers.
    static constexpr int32_t COPY_AREA = 10001, HIDDEN = 20001, SPECIAL_COPY = 30101;

    struct Hero {
        Long id{};
        int32_t x = 0, y = 0;
        void fields(Fields& f) { f(id, x, y); }
    };
    struct Tower {
        int32_t building = 0, x = 0, y = 0;
        void fields(Fields& f) { f(building, x, y); }
    };
    struct Map {
        int32_t id = 0;
        std::vector<Hero> heroes{};
        std::vector<Tower> towers{};
        void fields(Fields& f) { f(id, heroes, towers); }
        // Empties the cell in both lists, so no hero is left without his tower. A cell with
        // nothing on it is no error.
        void clear(int32_t x, int32_t y) {
            const auto isThere = [=](const auto& one) { return one.x == x && one.y == y; };
            std::erase_if(heroes, isThere);
            std::erase_if(towers, isThere);
        }
        void tell(MapBean& reply) const {
            // The bindings follow the order of the struct's members, so reordering those would mix
            // up the values. Entries are appended to what the reply already holds.
            for (const auto& [hero, x, y] : heroes) reply.heroInUse.push_back({hero, x, y});
            for (const auto& [building, x, y] : towers) reply.towersHadBuild.push_back({building, x, y});
        }
    };
    static constexpr Tower STARTER{1, 9, 9};  // of the first battle; the client takes it down after the victory

    // Each hero shares his cell with the tower of his own kind: on map 1 hero 3 and tower 3 both
    // stand at 14, 6.
    std::vector<Map> maps{
        {.id = 1,
         .heroes = {{Long::of(int64_t{1}), 11, 5}, {Long::of(int64_t{3}), 14, 6}, {Long::of(int64_t{2}), 22, 9}},
         .towers = {{1, 11, 5}, {3, 14, 6}, {2, 22, 9}}},
        {.id = COPY_AREA,
         .heroes = {{Long::of(int64_t{1}), 4, 8}, {Long::of(int64_t{3}), 7, 8}, {Long::of(int64_t{2}), 13, 10}},
         .towers = {{1, 4, 8}, {3, 7, 8}, {2, 13, 10}}},
        {.id = SPECIAL_COPY,
         .heroes = {{Long::of(int64_t{1}), 4, 8}, {Long::of(int64_t{3}), 7, 8}, {Long::of(int64_t{2}), 13, 10}},
         .towers = {{1, 4, 8}, {3, 7, 8}, {2, 13, 10}}},
        {.id = HIDDEN,
         .heroes = {{Long::of(int64_t{1}), 14, 6}, {Long::of(int64_t{3}), 17, 6}, {Long::of(int64_t{2}), 10, 10}},
         .towers = {{1, 14, 6}, {3, 17, 6}, {2, 10, 10}}}};

    // An unknown id gets a new empty map, so the call doesn't fail. That may move the vector, so a
    // reference from an earlier call should not be kept across it.
    Map& map(int32_t id) {
        const auto found = std::ranges::find(maps, id, &Map::id);
        return found == maps.end() ? maps.emplace_back(Map{.id = id}) : *found;
    }
    void fields(Fields& f) { f(maps); }
};
