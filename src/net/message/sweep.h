#pragma once
#include "net/wire/message.h"

// A wave that the player has won before is won again without a battle, as often as he likes at once.
using CGFastWarInfoMessage = Empty<10329>;  // may he?
using GCFastWarInfoMessage = Empty<10330>;

struct CGFastWarStartMessage {
    static constexpr int type = 10319;
    int32_t mapId = 0, waveId = 0, num = 0;  // all 0: the battle that is going on ends at once
    bool endsBattle() const { return !mapId && !waveId && !num; }
    void fields(Fields& f) { f(mapId, waveId, num); }
};
struct GCFastWarStartMessage {
    static constexpr int type = 10320;
    struct Item {
        int32_t type = 0, codeId = 0;
        int32_t index = 0;  // of the battle that gave it
        void fields(Fields& f) { f(type, codeId, index); }
    };
    int32_t mapCode = 0, waveCode = 0;
    int32_t pokerId = 0;
    std::string poker{};   // the cards drawn of that set, by their slots: "1|4"
    int32_t multiple = 1;  // of what a card says
    Long silver{};         // gained, as all but `exp` and `level`, which tell how the player stands now
    int32_t gold = 0, exploit = 0;
    Long exp{};
    int32_t chExp = 0, level = 0;
    std::vector<Item> itemList{};
    void fields(Fields& f) {
        f(mapCode, waveCode, pokerId, poker, multiple, silver, gold, exploit, exp, chExp, level, itemList);
    }
};
