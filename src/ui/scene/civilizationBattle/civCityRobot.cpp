/*
 * Gives each computer side one order per tick of the timer, sent as an event like any other march.
 */
#include "ui/scene/civilizationBattle/civCityRobot.h"

#include <set>

#include "com/zolt/events/eventManager.h"
#include "events/myEvent.h"

void CivCityRobot::start(Life& life) {
    _timer.start(life, [this] {
        // Gathered first, so that a side moves once however many cities it holds.
        std::set<int> camps;
        for (const auto& city : _cities) camps.insert(city->camp());
        for (const int camp : camps)
            if (camp != CivCamp::NEUTRAL && camp != CivCamp::PLAYER) move(camp);
    });
}

void CivCityRobot::move(int camp) const {
    CivCityItem *fullest = nullptr, *weakest = nullptr;
    for (const auto& city : _cities) {
        // On equal numbers the city earlier in the list is kept.
        if (city->camp() == camp && (!fullest || city->totalNum() > fullest->totalNum())) fullest = city.get();
        if (city->camp() != camp && (!weakest || city->totalNum() < weakest->totalNum())) weakest = city.get();
    }
    if (weakest) EventManager::dispatchEvent(Event(MyEvent::SOLDIERS_ATTACK, CivMarchOrder{{fullest}, weakest}));
}
