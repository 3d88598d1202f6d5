/*
 * Puts both teams on the field and plays a battle record action by action. Once the record is
 * stored, the players are built and a notification starts the play; from then on
 * generateNextAction() takes an action and runNextAction() starts it, in this order. The end of an
 * action is announced through the facade, which is what asks for the next. When no action is left,
 * or the player skips, the result is reported to the play window's mediator. Record, players,
 * render list and clip cache are shared by these steps, so a rebuild first empties the field.
 */
#include "ui/scene/soldierBattle/soldierBattleScene.h"

#include "com/zolt/global/stageContainer.h"
#include "globals/pvpFight.h"
#include "runtime/html.h"
#include "ui/kit/sceneBackground.h"
#include "ui/scene/soldierBattle/battleGrid.h"
#include "ui/scene/soldierBattle/battleMediators.h"

namespace {

using Names = BattleNotificationsNames;
// A short pause after the last action, in ticks, so it passes in half the frames at double speed.
constexpr int END_TICKS = 15;

const SceneEntry<SoldierBattleScene> entry{SceneType.SOLDIERBATTLE_SCENE};

}  // namespace

SoldierBattleScene::SoldierBattleScene() {
    const double middle = Global.GAME_WIDTH() / 2.0;
    sceneGround(*this, "pvp_arenaMapBg", "soldierBattleBG/bg_001.jpg");
    _warLayer = put(make<View>(), {});
    inset({middle - 380, 12, 760, 40});
    _owners[0] = text({.at = {middle - 366, 21}, .width = 290, .size = 14, .bold = true});
    _owners[1] = text({.at = {middle + 76, 21}, .width = 290, .size = 14, .bold = true, .align = "right"});
    _round =
        text({.at = {middle - 70, 18}, .width = 140, .color = Ink::gold, .size = 18, .bold = true, .align = "center"});
    _effect = button({.at = {middle - 80, 516}, .background = "SoldierBattle_effect2"}, [this] {
        _config.showAnimation = !_config.showAnimation;
        showEffectSwitch();
    });
    _effectWord = picture("SoldierBattle_effectTxt2", {middle - 102, 570}, {96, 22});
    _skip =
        button({.at = {middle + 28, 516}, .background = "SoldierBattle_battleOver"}, [this] { sendEndBattleEvent(); });
    picture("SoldierBattle_battleOverTxt1", {middle + 6, 570}, {96, 22});
}

void SoldierBattleScene::enter() {
    PvpFight.type = FightType::SOLDIERBATTLE;
    // A proxy left from an earlier visit is used again; show() relies on there being one.
    if (!facade.retrieve<BattleDataProxy>()) facade.add(make<BattleDataProxy>());
    facade.add(make<BattleMediator>(*this));
}

void SoldierBattleScene::exit() {
    facade.remove(BattleMediator::NAME);
    _render.stopRender();
    // The field goes before the cache, because the players hand their clips back as they are
    // destroyed and would fill an emptied cache again.
    emptyField();
    _cache.dispose();
}

void SoldierBattleScene::emptyField() {
    // The action was made with the players, so it is disposed of while they still exist.
    dropAction();
    _render.removeAll();
    _warLayer->removeChildren();
    _players.clear();
}

void SoldierBattleScene::dropAction() {
    // The member is already empty when dispose() runs, so a call that comes back here in the
    // meantime finds nothing to dispose of twice.
    if (_currentAction) std::exchange(_currentAction, {})->dispose();
    _running = false;
}

// --------------------------------------------------------------------------------------------------------- the record

const SoldierBattleRecord& SoldierBattleScene::record() const {
    const auto* const proxy = facade.retrieve<BattleDataProxy>();
    // Reaching this without a record is an error in the order of calls: the data has to be stored
    // before players are built or actions counted.
    if (!proxy || !proxy->battleData) throw std::logic_error("data Error!!");
    return *proxy->battleData;
}

void SoldierBattleScene::show(SoldierBattleRecord battle) {
    // The record has to be stored first, since addPlayersUI() reads it back. The mediator is added
    // before the notification so that it is there to hear it.
    facade.retrieve<BattleDataProxy>()->iniBattleData(std::move(battle));
    addPlayersUI();
    facade.add(make<BattlePlayWindowMediator>(*this));
    facade.sendNotification(Names::BATTLE_JUMP_TO_BATTTEL, &record());
}

void SoldierBattleScene::replay() {
    addPlayersUI();
    // The record is the same and has been set back to its first action, so the usual end-of-action
    // signal is enough to start it.
    facade.sendNotification(Names::BATTLE_ONE_HERO_ROUND_END);
}

void SoldierBattleScene::addPlayersUI() {
    const auto& battle = record();
    emptyField();
    _battlePlayEnd = false;
    _commandData.battleData(battle.battle);
    const Point middle{Global.GAME_WIDTH() / 2.0, 370};
    for (const bool isLeft : {true, false}) {
        const auto& team = isLeft ? battle.team1 : battle.team2;
        // The left team has index 0 and the right team 1, hence the negation. Names are escaped
        // because they go into HTML.
        _owners[!isLeft]->myHtmlText(Ink::link(escapeHtml(team.name)) + " Cấp " + std::to_string(team.roleLv));
        for (const auto& fighter : team.arrHero)
            _players.push_back(
                make<PlayerRole>(_cache, fighter, isLeft, BattleGrid().feet(middle, isLeft, fighter.position)));
    }
    // The greatest depth comes first, so that the rows in front are added later and drawn over
    // those behind. Soldiers of equal depth keep their order.
    std::ranges::stable_sort(_players, std::greater(), [](const auto& role) { return role->deep(); });
    for (const auto& role : _players) {
        _warLayer->addChild(role);
        _render.addToRenderList(*role);
        if (_config.showAnimation) role->comeIn();
    }
    // Has to be set before startRender(), which reads it once.
    _render.speedUp = _config.isdoubleSpeed;
    _render.startRender();
    showEffectSwitch();
}

void SoldierBattleScene::showEffectSwitch() {
    const bool isOn = _config.showAnimation;
    _effect->resetBgBitmapData(ButtonPictures::named(isOn ? "SoldierBattle_effect2" : "SoldierBattle_effect"));
    _effectWord->show(isOn ? "SoldierBattle_effectTxt2" : "SoldierBattle_effectTxt1");
}

// Before the first action the round is 0, and 1 is shown for it.
void SoldierBattleScene::showRound(int round) { _round->mytext("Hiệp " + std::to_string(std::max(1, round))); }

// ------------------------------------------------------------------------------------------------------ the play loop

void SoldierBattleScene::generateNextAction() {
    if (_running) return;
    dropAction();
    // At the end of the record no action is made, and this is how runNextAction() knows that the
    // battle is over. The round is announced all the same, as that of the last action taken.
    if (!_commandData.finished()) {
        _currentAction = make<AbActionRunner>(_commandData.startParse(), _players, _config);
        // The action is already counted here, so the first of 20 reads "1/20".
        Event taken("onBattleRound",
                    std::to_string(_commandData.next()) + "/" + std::to_string(record().battle.size()));
        Global.stage->stage.dispatch(taken);
    }
    facade.sendNotification(Names::BATTLE_ROUND_CHANGE, _commandData.round());
}

void SoldierBattleScene::runNextAction() {
    if (_running) return;
    if (!_currentAction) {
        // Skipping may have reported the end already; the flag keeps it from being reported a
        // second time.
        _ending.setItem(END_TICKS, [this] {
            if (!_battlePlayEnd) reportEnd();
        });
        return _render.addToRenderList(_ending);
    }
    _running = true;
    _currentAction->events.on(BattleMovieClip::EVENT_END, [this] { oneActionPlayEnd(); });
    _currentAction->start(_render);
}

void SoldierBattleScene::oneActionPlayEnd() {
    // Clears the running flag before the notification, as generateNextAction() and runNextAction()
    // would otherwise refuse the next step.
    dropAction();
    facade.sendNotification(Names::BATTLE_ONE_HERO_ROUND_END);
}

void SoldierBattleScene::sendEndBattleEvent() {
    // Emptying the list also takes off a waiting end call. The soldiers stay on show as they are,
    // until a replay or the exit clears the field.
    _render.removeAll();
    _render.stopRender();
    reportEnd();
}

void SoldierBattleScene::reportEnd() {
    _battlePlayEnd = true;
    if (auto* const window = facade.retrieve<BattlePlayWindowMediator>()) window->sendEnd();
}
