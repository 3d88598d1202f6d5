/*
 * The views of the robbing map: a city with its marks and buttons, a panel of standings and waits,
 * and a panel of silver and cheers. They take values from the scene's message handlers and hold no
 * messages themselves. A city tells the scene of a click and lets it decide whose buttons are
 * shown.
 */
#pragma once
#include "net/message/robCity.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/view.h"

// One city of the map, about its origin.
class CityItem final : public View {
public:
    CityItem(int id, std::function<void(CityItem&)> clicked);
    void state(int country);
    // Called on every city with the same id, so setting the mark on one takes it off the others.
    void updataMyEffect(int cityId) { _mine->visible = cityId == id; }
    void updataRichEffect(int cityId) { _rich->visible = cityId == id; }
    void markFought(bool fought) { _fought->visible = fought; }
    void showBtn(bool mayAttack);
    void unshowBtn() { _buttons->visible = false; }
    bool isShow() const { return _buttons->visible; }
    const int id;

private:
    // The owner last shown, 0 to 3; it is handed on when a panel is opened for the city.
    int _state = 0;
    Ref<Shape> _fought;
    Ref<Image> _mine, _rich;
    Ref<GameTextField> _name;
    Ref<View> _buttons;
    Ref<Button> _attack;
};

// How the countries stand, and what the player waits for.
class CityBattleInfoView final : public View {
public:
    // The values index _times, and the first two also _speedUps, so RICH has to stay behind them.
    enum Countdown { ATTACK, VIEW, RICH };
    CityBattleInfoView();
    void updata(const GC_Robcity_MyZoneMessage&);
    void updataNum(const std::array<int, 3>& cities);
    void updataTotalNum(int cityId, int count);
    void updataCd(Countdown, int seconds);
    void clear();

private:
    void speedUp(Countdown);
    Ref<GameTextField> _countries, _own;
    std::array<Ref<TimerLabel>, 3> _times;
    std::array<Ref<Button>, 2> _speedUps;
};

// The silver gathered, which is claimed once the event is over.
class CityBattleProfitView final : public View {
public:
    CityBattleProfitView();
    void silverNum(int);
    void updataBuff();
    void updataSilver();
    void clear();

private:
    // Kept so that the claim button can be judged again when the event ends without a new amount.
    int _silver = 0;
    bool _isOver = false;
    Ref<GameTextField> _amount, _cheers;
    Ref<Button> _claim;
};
