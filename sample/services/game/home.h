#pragma once
#include <algorithm>
#include <vector>

#include "net/wire/message.h"

// What stands on the home maps, by build cell.
struct Home {
    static constexpr const char* name = "home";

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
    };
    std::vector<Map> maps{
        {.id = 1,
         .heroes = {{Long::of(int64_t{1}), 10, 5}, {Long::of(int64_t{3}), 14, 6}, {Long::of(int64_t{2}), 22, 9}},
         .towers = {{1, 10, 5}, {3, 14, 6}, {2, 22, 9}, {4, 19, 12}}}};

    Map& map(int32_t id) {
        const auto found = std::ranges::find(maps, id, &Map::id);
        return found == maps.end() ? maps.emplace_back(Map{.id = id}) : *found;
    }
    void fields(Fields& f) { f(maps); }
};
