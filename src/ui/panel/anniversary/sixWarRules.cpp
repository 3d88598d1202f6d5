/*
 * Decides which monsters fill the four slots, what sweeping costs, and whether a war may start.
 * Required and free picks are kept in separate lists, so free ones cannot use up the places of
 * those the wave asks for. confirmWars() counts the picks in SixWarData, so they have to be stored
 * there first.
 */
#include "ui/panel/anniversary/sixWarRules.h"

#include "globals/sixWarData.h"
#include "globals/userData.h"
#include "ui/common/autoTip.h"
#include "ui/kit/ask.h"

namespace SixWar {

LineUp::LineUp(std::vector<int32_t> required) : _required(std::move(required)) {
    // Keeps SLOTS - _required.size() in pick() from wrapping below zero.
    if (_required.size() > SLOTS) _required.resize(SLOTS);
}

LineUp::Pick LineUp::pick(int code) {
    const bool isRequired = std::ranges::count(_required, code) > 0;
    auto& picks = isRequired ? _requiredPicks : _freePicks;
    if (std::ranges::count(picks, code)) return twice;
    // With one required monster there is 1 place for it and 3 for free picks.
    if (picks.size() >= (isRequired ? _required.size() : SLOTS - _required.size())) return full;
    picks.push_back(code);
    return taken;
}

void LineUp::drop(int code) {
    std::erase(_requiredPicks, code);
    std::erase(_freePicks, code);
}

std::vector<int32_t> LineUp::codes() const {
    auto all = _requiredPicks;
    all.insert(all.end(), _freePicks.begin(), _freePicks.end());
    return all;
}

std::vector<LineUp::Slot> LineUp::slots() const {
    std::vector<Slot> all;
    // The slot is there before its monster is picked, and `waits` until then.
    for (const int code : _required) all.push_back({code, true, !std::ranges::count(_requiredPicks, code)});
    for (const int code : _freePicks) all.push_back({code, false, false});
    all.resize(SLOTS);
    return all;
}

Cost sweepCost(int count, int vitality) {
    const int spent = std::clamp(vitality, 0, VITALITY * count);
    // For 5 wars with 30 vitality, 30 of the 50 are spent, and the missing 20 cost 10 gold a
    // point, so 200.
    return {spent, (VITALITY * count - spent) * (GOLD / VITALITY)};
}

void confirmWars(Lives about, int count, std::string_view question, Call goOn) {
    if (SixWarData.hasBloodNum < VITALITY * count && UserData.gold < uint32_t(GOLD * count))
        return AutoTip::addItem(getString("noEnougGold"));
    if (SixWarData.monsterSixVoList.size() < SLOTS) return AutoTip::addItem(getString("noEnougMonster"));
    askOnce(std::move(about), LocalCacheData.costSixWar, question, std::move(goOn));
}

}  // namespace SixWar
