#include "manager/sendFight.h"

#include "globals/heroBossData.h"
#include "globals/replyModes.h"
#include "net/message/lineUp.h"
#include "ui/scene/sceneType.h"

bool isFightOnScreen() { return PvpFight.loading || SceneType.curType == SceneType.PVP_BATTLE; }

void expectFight(int type, const FightSwitches& switches) {
    if (isFightOnScreen()) return;
    static_cast<FightSwitches&>(PvpFight) = switches;
    PvpFight.type = type;
    HeroBossData.fightLBDropList.clear();
}

void sendFight(int type, const Request& request, const FightSwitches& switches) {
    sendFight(type, request, switches, wholeRun(), {});
}
void sendFight(int type, const Request& request, const FightSwitches& switches, Life& life, Answer answer) {
    expectFight(type, switches);
    send(request, life, std::move(answer));
}

void sendLineUp(int formation, std::vector<Long> heroIds, bool changeHero) {
    ReplyModes.changeHero = changeHero;
    send(CG_PVP_Hero_UPMessage{.formation = formation, .heroIds = std::move(heroIds)});
}
