#pragma once
#include "com/zolt/utils/gameTimer.h"
#include "ui/scene/civilizationBattle/civManager.h"

struct CivMarchOrder {  // what MyEvent::SOLDIERS_ATTACK carries
    std::vector<CivCityItem*> citlist;
    CivCityItem* targetItem;
};

// Plays every side but the player's: from its fullest city against the weakest that is not its own.
class CivCityRobot {
public:
    explicit CivCityRobot(const CivCities& cities) : _cities(cities) {}
    void start(Life&);

private:
    void move(int camp) const;
    const CivCities& _cities;
    GameTimer _timer{5000};
};
