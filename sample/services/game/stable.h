/*
 * Keeps the player's horses, each with the id of its rider or an empty one, and finds a horse by
 * its own id.
 */
#pragma once
#include "net/message/horse.h"

// The first hero rides; another horse waits in the stable.
struct Stable {
    static constexpr const char* name = "stable";
    std::vector<HorseBean> horses{horse(201, 1007, Long::of(int64_t{1})), horse(202, 2007, {})};
    void fields(Fields& f) { f(horses); }

    // The pointer leads into horses and lasts only until the vector changes size.
    HorseBean* horseOf(const Long& id) {
        const auto found = std::ranges::find(horses, id, &HorseBean::id);
        return found == horses.end() ? nullptr : &*found;
    }

private:
    static HorseBean horse(int64_t id, int32_t code, const Long& rider) {
        HorseBean horse;
        horse.id = Long::of(id);
        horse.code = code;
        horse.lv = 3;
        horse.heroId = rider;
        return horse;
    }
};
