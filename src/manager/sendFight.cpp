/*
 * Sends requests for fights together with the type and switches that their records will need.
 * expectFight() prepares PvpFight and returns the same settings, which travel with the request as
 * `carries`.
 */
#include "manager/sendFight.h"

#include "globals/heroBossData.h"
#include "net/message/lineUp.h"
#include "ui/scene/sceneType.h"

bool isFightOnScreen() { return PvpFight.loading || SceneType.curType == SceneType.PVP_BATTLE; }

FightAsked expectFight(int type, const FightSwitches& switches) {
    // The fight on screen still reads PvpFight and the drop list, so a request made meanwhile
    // leaves both alone; its settings travel in the returned value.
    if (!isFightOnScreen()) {
        // Assigns the base part alone, so members such as `loading` keep their values.
        static_cast<FightSwitches&>(PvpFight) = switches;
        PvpFight.type = type;
        PvpFight.isWin = 0;
        HeroBossData.fightLBDropList.clear();
    }
    return {type, switches};
}

void sendFight(int type, const Request& request, const FightSwitches& switches) {
    sendFight(type, request, switches, wholeRun(), {});
}
void sendFight(int type, const Request& request, const FightSwitches& switches, Life& life, FollowUp then) {
    // Replaces whatever the caller had put into `carries`.
    then.carries = expectFight(type, switches);
    send(request, life, std::move(then));
}

void sendLineUp(int formation, std::vector<Long> heroIds, bool changeHero) {
    send(CG_PVP_Hero_UPMessage{.formation = formation, .heroIds = std::move(heroIds)}, wholeRun(),
         {.carries = LineUpAsked{changeHero}});
}
