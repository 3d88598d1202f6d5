#pragma once
#include "ui/scene/battle/battleCore.h"
#include "ui/scene/duplicate/duplicatePrizeShow.h"
#include "ui/scene/duplicate/duplicateSpecialSkill.h"

// A special copy: one battle against time, with prizes for every monster and skills that cost items.
class DuplicateBattleScene final : public Scene {
public:
    DuplicateBattleScene();
    void enter() override;
    void exit() override { _core.leave(); }
    void clear() override;

    void fightResultShow(Call reopened);  // the door closes on the battle and opens again

private:
    void buildItemPanel();
    void showItemPanel(bool);
    void fillSlots();
    void useSpecialSkill(const SkillVo&);  // the server has taken its item
    void startClock();
    void countDown(int left);  // seconds
    void monsterFell(const MonsterDeath&);
    void report();
    void quit();

    BattleCore _core;
    const Ref<DuplicatePrizeShow> _prizeShow = make<DuplicatePrizeShow>();
    const Ref<Container> _flying = make<Container>();
    std::vector<Ref<DuplicateSpecialSkill>> _slots;
    Ref<View> _itemPanel, _itemWord;  // one of them shows
    Ref<GameTextField> _time;
    Life _clock;
    bool _quits = false, _isDoorClosed = false;
    Call _reopened;
};
