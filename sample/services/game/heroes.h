#pragma once
#include "net/message/heroList.h"

// The player's heroes, and of which kind each is.
struct Heroes {
    static constexpr const char* name = "heroes";

    struct Hero : HeroBean {
        int32_t kind = 1;  // 1 bow, 2 gun, 3 magic, 4 arms: also the number of its first tower
        void fields(Fields& f) { HeroBean::fields(f), f(kind); }
    };
    std::vector<Hero> all{of(1, 101001, 1), of(2, 102001, 2), of(3, 103001, 3), of(4, 104001, 4), of(5, 101002, 1)};

    const Hero* find(const Long& id) const {
        const auto found = std::ranges::find(all, id, &Hero::heroId);
        return found == all.end() ? nullptr : &*found;
    }
    void fields(Fields& f) { f(all); }

private:
    static Hero of(int64_t id, int32_t code, int32_t kind) {
        Hero hero;
        hero.heroId = Long::of(id), hero.heroCode = code, hero.kind = kind;
        hero.level = 10;
        return hero;
    }
};
