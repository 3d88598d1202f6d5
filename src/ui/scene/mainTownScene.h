#pragma once
#include "base/long.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/panScene.h"

// The main town, by day or by night: its houses are the ways into most features. See townHouses.h for where they lead.
class MainTownScene final : public PanScene {
public:
    MainTownScene();
    void enter() override;
    void clear() override;
    void exit() override;

    void tip(std::string_view house, std::string_view html);

    void updataFenghuoNum(int usedClaims, Long wait);  // milliseconds
    void claimBeacon();

private:
    void arrived() override;
    void chosen(std::string_view house) override;
    bool pans(const DisplayObject& pressed) override { return &pressed == _picture->loaded().get(); }

    void fit();
    void sign(GameTextField&, std::string_view house, int line = 1);  // above it
    void update();
    void cdEnd();

    int _fenghuoNum = 0;  // claims left; not known yet: none
    Ref<GameTextField> _pvpNum, _arenaNum, _fenghuoNumTxt;
    const Ref<TimerLabel> _cdLabel = make<TimerLabel>("Thời gian nhận:");
};
