#pragma once
#include "ui/component/timerLabel.h"
#include "ui/scene/battle/battleCore.h"

struct GC_DieWarKbossMessage;

// A run through the waves of a copy area. Blood and magic go with the player from wave to wave, until one is lost, none
// is left, or he stops and keeps what he has reached.
class DieBattleScene final : public Scene {
public:
    DieBattleScene();
    void enter() override;  // again for each wave that follows, without leaving in between
    void exit() override;

    void addHp();  // DieWarData.curHp has grown
    void fightSuccess(int mapId, int waveId);
    void bossFell(const GC_DieWarKbossMessage&);
    bool isOver() const { return _isOver; }  // the run, not just its wave

private:
    void monsterFell(const MonsterDeath&);
    void waveEnded();
    void leaveBattle(std::string_view clip = {});

    BattleCore _core;
    Ref<Button> _stopAndSave;
    Ref<TimerLabel> _nextWave;
    bool _isOver = true;
    int _lateHeal = 0;  // that the report of a won wave did not count yet
    Life _run;
};
