/*
 * Opens the views of ore plundering from the server's replies: mine, formation, target and battle.
 * Where soldiers appear, their codes are first gathered in a `SoldierPackages`, whose files go to
 * `LinkManager` together with the data. Showing a fight and booking its loot are separate handlers
 * of the same reply.
 */
#include "net/message/robOre.h"

#include "manager/link/soldiers.h"
#include "ui/kit/replyTo.h"
#include "ui/scene/soldierBattle/battleMediators.h"
#include "ui/scene/soldierBattle/soldierClips.h"
#include "util/purse.h"

namespace {

void showMine(const GC_RobOre_InfoMessage& mine) {
    if (replyIsOvertaken()) return;  // he has chosen another since
    SoldierPackages clips;
    for (const auto& defender : mine.soldierList) clips.add(defender.soldierCode);
    LinkManager::toOpenPlunderScene(clips.files, OreMine(mine));
}
const GoOnReply<&showMine> onMine;

void showFormation(const GC_RobOre_Embattle_InfoMessage& own) {
    SoldierPackages clips;
    for (const auto& soldier : own.soldierList) clips.add(soldier.soldierCode);
    LinkManager::toOpenFormationPanel(clips.files, own.soldierList, own.battleList);
}
const GoOnReply<&showFormation> onFormation;

void showTarget(const GC_RobOre_Refresh_OreMessage&) { LinkManager::toPlunderScene(); }
const GoOnReply<&showTarget> onTarget;

// One body serves live and logged fights; the flag written into the record tells them apart. Just
// the live reply is also bound to `book`, so watching a logged fight brings no loot again.
template <class Message, bool isFromLog>
void replay(const Message& message) {
    SoldierBattleRecord record = message;
    record.isFromLog = isFromLog;
    SoldierPackages clips;
    // Both teams go into one collection, since the scene gets a single list of files.
    for (const auto* const team : {&record.team1, &record.team2})
        for (const auto& fighter : team->arrHero) clips.add(fighter.htid);
    LinkManager::toSoldierBattleScene(record, clips.files);
}
const GoOnReply<&replay<GC_SoldierWar_Fight_ShowMessage, false>> onFight;
const GoOnReply<&replay<GC_RobOre_Log_ShowMessage, true>> onLoggedFight;

void book(const GC_SoldierWar_Fight_ShowMessage& fight) {  // also for who has gone elsewhere meanwhile
    EquipUtil::parseGetMoney(LinkManager::prizesOf(outcomeOf(fight)).items);
}
const OnReply<&book> onLoot;

const Ignored<GC_RobOre_Embattle_UpMessage> accepted;  // the fight that follows tells

}  // namespace
