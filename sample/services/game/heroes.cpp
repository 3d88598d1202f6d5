#include "heroes.h"

#include "../game.h"

namespace {

const Serves list(10203, [](Visit& visit) {
    GC_Loading_HeroMessage reply;
    for (const auto& hero : visit.player.record<Heroes>().all) reply.dataProvider.push_back(hero);
    visit.reply.add(reply);
});

}  // namespace
