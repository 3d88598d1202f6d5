#pragma once
#include <array>
#include <optional>
#include <vector>

#include "net/data/unionEvent.h"
#include "util/unionUtil.h"

struct UnionWarInfo {  // where the guild stands in the war for the cities
    struct Vanguard {
        std::string name;
        int32_t level = 0, position = 0;
    };
    int32_t cityId = 0;              // 0: it has none
    std::vector<int32_t> prizeList;  // how many of each of the city's prizes
    std::vector<Vanguard> vanguardList;
    int32_t canGetPrize = 0;
};

// The player's guild. Replies write it, windows read it.
struct UnionDataState {
    static constexpr int32_t HEAD = 1;                         // of the ranks
    static constexpr int32_t FIRST_POST = 11, LAST_POST = 15;  // of the officers; the first is the general

    int32_t unionId = 0, unionLevel = 0;
    int64_t unionMoney = 0;
    int32_t strengthNum = 0;                      // what the player holds to strengthen the chariot with
    int32_t selfPositionId = 0, curPosition = 0;  // his rank, and his post if he is an officer
    UnionRights curPostLimistData;
    bool isHead() const { return selfPositionId == HEAD; }

    bool redIsOpen = false;  // its red packets

    UnionWarInfo unionWarInfo;
    int32_t unionWarSelectCity = 0;

    struct TimeType {
        int32_t id;
        std::string label;
    };
    static constexpr int EVENTS_PER_PAGE = 4;
    static std::string getPosition(int rankOrPost);  // "" for an unknown one
    static std::string getStausTxt(int64_t have, int64_t need);
    static std::vector<TimeType> getTimeTypeList();  // the log's filters; each stands at its id + 1
    static std::array<std::optional<UnionEvent>, EVENTS_PER_PAGE> getAllPageEvents(int page,
                                                                                   const std::vector<UnionEvent>&);
    static std::string getEventsTxt(int eventType, const std::vector<std::string>& parameters);  // markup
};
inline UnionDataState UnionData;
