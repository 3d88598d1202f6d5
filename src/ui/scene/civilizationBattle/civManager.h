#pragma once
#include "ui/scene/civilizationBattle/civSoldier.h"
#include "vo/skillVo.h"

using CivCities = std::vector<Ref<CivCityItem>>;

// The troops on the map, and the shots of the cities at them. A troop whose march is over is told of on the hub:
// MyEvent::SOLDIERS_DIE, with its Ref<CivSoldier>.
class CivManager {
public:
    CivManager(const CivCities& cities, View& unitLayer, View& effectLayer)
        : _cities(cities), _unitLayer(unitLayer), _effectLayer(effectLayer) {}

    void addMonster(CivCityItem& from, CivCityItem& to);  // half of its garrison sets out
    void run(double milliseconds);
    void removeMonster(CivSoldier&);
    void removeAllMonster();
    void removeAllBullet();
    const std::vector<Ref<CivSoldier>>& troops() const { return _troops; }

    static std::vector<SkillVo> getCivSkills();  // of the heroes who guard the player's home; here they cost nothing

private:
    void shoot(CivCityItem&);

    const CivCities& _cities;
    View &_unitLayer, &_effectLayer;
    std::vector<Ref<CivSoldier>> _troops;
    Life _shots;
};
