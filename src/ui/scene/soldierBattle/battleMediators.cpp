/*
 * Links the notifications of a soldier battle to its scene. The proxy holds the record,
 * BattleMediator steps the scene on after each action, and the window's mediator shows the rounds
 * and finally the result. A replay rewinds the scene and lets the result be shown again.
 */
#include "ui/scene/soldierBattle/battleMediators.h"

#include "com/zolt/global/global.h"
#include "globals/pvpFight.h"
#include "net/message/robOre.h"
#include "ui/component/backButtton.h"
#include "ui/uiManager.h"

using Names = BattleNotificationsNames;

LinkManager::FightOutcome outcomeOf(const SoldierBattleRecord& record) {
    constexpr Prize NO_SILVER{1, 1, 0};  // stands for no prize, which would else show as an empty cell
    const bool pays = record.multiple > 0 && !record.isFromLog;  // what is seen again has paid long ago
    const Prize prize = pays ? Prize{record.poker, record.pokerId, record.multiple} : NO_SILVER;
    return {{.isWin = record.iswin}, prize.itemType, prize.itemId, prize.itemNum, FightType::SOLDIERBATTLE};
}

void BattleDataProxy::iniBattleData(SoldierBattleRecord record) {
    // Heroes outside 0 to FORMATION_SLOTS - 1 have no place in the formation and are removed from
    // both teams before the record is kept.
    for (auto* const team : {&record.team1, &record.team2})
        std::erase_if(team->arrHero,
                      [](const auto& one) { return one.position < 0 || one.position >= FORMATION_SLOTS; });
    battleData = std::move(record);
}

void BattleMediator::handleNotification(std::string_view name, const std::any&) {
    if (name == Names::BATTLE_REQUEST_REPLAY) _scene.replay();
    if (name != Names::BATTLE_JUMP_TO_BATTTEL && name != Names::BATTLE_ONE_HERO_ROUND_END) return;
    _scene.generateNextAction();
    _scene.runNextAction();
}

BattlePlayWindowMediator::BattlePlayWindowMediator(SoldierBattleScene& scene) : _scene(scene) {
    UIManager::backButton().unShow(scene);
}

void BattlePlayWindowMediator::handleNotification(std::string_view name, const std::any& body) {
    if (name == Names::BATTLE_ROUND_CHANGE) _scene.showRound(std::any_cast<int>(body));
    if (name == Names::BATTLE_REQUEST_REPLAY) _hasShownResult = false;
    if (name == Names::BATTLE_ANIMATION_END && !std::exchange(_hasShownResult, true)) showResult();
}

void BattlePlayWindowMediator::showResult() {
    // The proxy must be registered and filled by now, as both are used here without a check.
    const auto outcome = outcomeOf(*_scene.facade.retrieve<BattleDataProxy>()->battleData);
    UIManager::backButton().show(_scene, {Global.GAME_WIDTH() - 65.0, 500});  // should the mine not answer afterwards
    PvpFight.isWin = outcome.isWin;
    LinkManager::toBossFastChallengePrizePanel(LinkManager::prizesOf(outcome));
}
