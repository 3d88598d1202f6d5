#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "base/lives.h"

// What the player needs before he may lead monsters into the anniversary's war, or sweep one of its waves.
namespace SixWar {

inline constexpr int ACTIVITY = 323;
inline constexpr uint32_t EVENT_PANEL = 372;
inline constexpr int VITALITY = 10, GOLD = 100;  // one war costs either
inline constexpr size_t SLOTS = 4;

// The first slots are kept for the monsters that the wave asks for. He has to pick these too.
class LineUp {
public:
    enum Pick { taken, twice, full };
    struct Slot {
        int code = 0;  // 0: none
        bool isMustNeed = false, waits = true;
    };

    explicit LineUp(std::vector<int32_t> required = {});
    Pick pick(int code);
    void drop(int code);
    std::vector<int32_t> codes() const;  // the required picks, then the free ones
    std::vector<Slot> slots() const;

private:
    std::vector<int32_t> _required, _requiredPicks, _freePicks;
};

struct Cost {
    int vitality = 0, gold = 0;
};
Cost sweepCost(int count, int vitality);  // gold makes up for the vitality that he lacks

// Tells him what is missing for so many wars; else asks, unless he has switched that off, and goes on.
void confirmWars(Lives about, int count, std::string_view question, Call goOn);

}  // namespace SixWar
