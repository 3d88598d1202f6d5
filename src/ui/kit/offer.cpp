/*
 * Holds back what comes unasked while the player is in a fight, a game or a loading module.
 * whenFree() delays a single call, while offer() keeps windows in a map by their id and lets a
 * poll open them one at a time. An entry stays after its window has opened and leaves only through
 * endOffer(), so a window that was displaced is opened again.
 */
#include "ui/kit/offer.h"

#include <map>

#include "com/zolt/frame.h"
#include "manager/link/linkWorld.h"
#include "net/occasion.h"
#include "ui/common/moduleLoading.h"
#include "ui/common/newGuide.h"
#include "ui/kit/pollWhile.h"
#include "ui/uiManager.h"

namespace {

constexpr double PAUSE = 1000;
// Counts as true until the life of that game ends.
LifeToken played;  // a game in a window

bool isBusy() {
    using namespace scenes;
    constexpr std::array REPLAYS{PVP_BATTLE,           FIGHT_3V3,
                                 BUDOKAI_BATTLE_SCENE, SOLDIERBATTLE_SCENE,
                                 GUILDWAR_FIGHT_SCENE, UNION_WAR_FIGHT_SCENE,
                                 UNION_WAR_ARMY_SCENE};
    constexpr std::array GAMES{ZHUGONG_BATTLE_SCENE, CIVILIZATION_SCENE, EAT_CHICKEN_SCENE, MONEY_TREE_SCENE,
                               CATCH_TREASURE_SCENE};
    return played || shows(UNITS_FIGHT) || shows(REPLAYS) || shows(GAMES) || ModuleLoading::running();
}

struct Offers : Counted {
    std::map<uint32_t, Call> open;  // by their windows, until he has closed them
    PollWhile turn{PAUSE, [this] { next(); }};

    void next() {
        if (open.empty()) return turn.stop();
        if (isBusy() || NewGuide::getInstance().isOpen()) return;  // or it would cover what an arrow points at
        // The lowest window id goes first, not the oldest offer. The call is copied, because
        // opening may end the offer and so destroy the stored one.
        if (std::ranges::none_of(UIManager::openedWindows(), isOpen)) Call(open.begin()->second)();
    }
};

}  // namespace

void occupy(Life& game) { played = game.token(); }

void whenFree(Life& life, const Call& call) {
    if (!isBusy()) return call();
    // Looks again every second until he is free; the wait ends with the life.
    after(life, PAUSE, [&life, call] { whenFree(life, call); });
}

void offer(uint32_t panelId, const Call& open) {
    // On such an occasion an offer may only renew one that is still held.
    if (Occasion.isAnew && !isOffered(panelId)) return;  // he has closed it since
    auto& offers = shell<Offers>();
    offers.open[panelId] = open;
    // An open window gets the new data at once, even in a fight.
    if (isOpen(panelId)) return open();
    offers.next();
    offers.turn.holds(wholeRun());
}
bool isOffered(uint32_t panelId) { return shell<Offers>().open.contains(panelId); }
void endOffer(uint32_t panelId) { shell<Offers>().open.erase(panelId); }
