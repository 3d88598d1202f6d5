#pragma once
#include "base/lives.h"
#include "net/data/superBossMyData.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/textTable.h"

// What lies over the scene of a great boss: the ranking, the player's figures and his controls.
class SuperBossFaceLayer final : public View {
public:
    explicit SuperBossFaceLayer(Life& sceneIsCurrent);
    void update(const SuperBossMyData&);
    void clear();  // until the next update nothing can be pressed

private:
    void addFightControls(Point at);
    void buy(int32_t buff, std::string_view name);
    void revive();
    void showWait();
    void fight(bool automatic);
    void startAutoFight();

    Life& _current;
    Quoted<int> _buffGold, _reviveGold;
    ButtonLock _buying;
    bool _asking = false;  // a fight has been asked for
    Ref<TextTable> _ranks;
    Ref<GameTextField> _own, _buffs;
    Ref<View> _controls, _worldOnly;
    Ref<Button> _fight, _revive;
    Ref<TimerLabel> _wait;
    Ref<CheckBox> _auto;
};
