#pragma once
#include <cstdint>
#include <vector>

// The anniversary's war, in which the player leads the monsters.
struct SixWarDataState {
    int32_t hasBloodNum = 0;  // his vitality for it
    int32_t selectCanFigthWaveId = 0;
    std::vector<int32_t> monsterNeedList;   // codes that this wave asks for
    std::vector<int32_t> monsterSixVoList;  // his line-up: those first, then his own picks

    // Of the war that is on.
    int32_t curLimit = 0;  // the defender's blood at its start
    int32_t magicLimit = 0;
    int32_t ran = 0;  // goes back to the server with its end
    int32_t wave = 0;
    std::vector<int32_t> monsters;  // as they were sent into it
};
inline SixWarDataState SixWarData;

struct SixWarAsked {  // what the request for a war carries
    int32_t wave = 0;
    std::vector<int32_t> monsters{};
};
