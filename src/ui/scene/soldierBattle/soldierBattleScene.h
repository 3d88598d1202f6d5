#pragma once
#include "ui/kit/scene.h"
#include "ui/kit/shows.h"
#include "ui/scene/soldierBattle/abActionRunner.h"
#include "ui/scene/soldierBattle/battleFacade.h"
#include "ui/scene/soldierBattle/fightCommandParser.h"

// Replays a battle of soldiers, one action after the other. It only plays a step when it is told to: the mediators in
// battleMediators.h answer its notifications with the next step, and in the end with the result.
class SoldierBattleScene final : public Scene, public Shows<SoldierBattleRecord> {
public:
    SoldierBattleScene();
    ~SoldierBattleScene() override { emptyField(); }  // while the cache can still take their clips
    void enter() override;
    void exit() override;
    void show(SoldierBattleRecord) override;

    void generateNextAction();  // both do nothing while one is running
    void runNextAction();
    void replay();
    void showRound(int round);

    const PlayerList& playerList() const { return _players; }
    BattleFacade facade;

private:
    const SoldierBattleRecord& record() const;
    void addPlayersUI();
    void dropAction();
    void emptyField();
    void oneActionPlayEnd();
    void sendEndBattleEvent();
    void reportEnd();
    void showEffectSwitch();

    BattleConfiger _config;
    BattleClipCache _cache;
    RenderManager _render;
    FightCommandParser _commandData;
    PlayerList _players;
    Ref<AbActionRunner> _currentAction;
    DelayCall _ending;
    bool _running = false, _battlePlayEnd = false;

    Ref<View> _warLayer;
    Ref<GameTextField> _round;
    std::array<Ref<GameTextField>, 2> _owners;
    Ref<Button> _effect, _skip;
    Ref<Image> _effectWord;
};
