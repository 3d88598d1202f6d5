// What a script may order for the player. Before anybody has logged in, level and wave are those of new characters.
#include "../order.h"
#include "data/vip.h"
#include "lord.h"
#include "stock.h"

namespace {

Lord& lord(const Ordered& ordered) { return ordered.player().record<Lord>(); }

void setLevel(const Ordered& ordered) { (World.newest() ? lord(ordered).level : Lord::firstLevel) = ordered.number(); }

void setWave(const Ordered& ordered) {
    if (!World.newest()) {
        Lord::firstWave = ordered.number();
        return;
    }
    Lord& player = lord(ordered);
    player.maxWave = ordered.number();
    player.maxMap = (player.maxWave - 1) / Lord::WAVES + 1;
    if (player.wave > player.maxWave) {
        player.wave = player.maxWave;
        player.map = player.maxMap;
    }
}

void giveThings(const Ordered& ordered) {  // kind, code and count of each
    const auto numbers = ordered.numbers();
    for (size_t i = 0; i < numbers.size(); i += 3)
        grant(ordered.player(), {{numbers.at(i), numbers.at(i + 1), numbers.at(i + 2)}});
}

void setVip(const Ordered& ordered) {
    const auto* const row = vipData().find(ordered.number());
    lord(ordered).vipLevel = ordered.number();
    lord(ordered).vipScore = row ? row->fen : 0;
}

const Order orders[]{
    {"level", setLevel},
    {"wave", setWave},
    {"gold", [](const Ordered& o) { lord(o).gold = o.number(); }},
    {"silver", [](const Ordered& o) { lord(o).silver = Long::of(int64_t{o.number()}); }},
    {"vip", setVip},
    {"give", giveThings},
};

}  // namespace
