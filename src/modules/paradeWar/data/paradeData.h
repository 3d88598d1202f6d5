#pragma once
#include "net/message/paradeWar.h"

// The battlefield run that is under way, as the server has told it.
struct ParadeDataState {
    static constexpr int HP_LIMIT = 10;
    static constexpr std::string_view CHANGED = "parade_changed";  // on the hub, after each reply that changes the run

    int curMapId = 0, curWaveId = 0, curMaxWaveId = 0;  // the last two are wave codes
    int lastHp = HP_LIMIT, cardNum = 1, coin = 0, score = 0;
    int warResult = 0;       // as the server knows it; 0: not yet
    bool isReported = true;  // it has answered, or will not
    bool isOpenShow = true;  // each hit shows its damage

    std::vector<ParadeHeroBean> heroList;
    std::vector<ParadeEquipBean> equipList, prizeEquipList;  // the second came with the last battle
    std::vector<int> skillList, canGetSkillList;
    std::vector<ParadeCard> cards;

    ParadeHeroBean* hero(const Long& id) {
        const auto found = std::ranges::find(heroList, id, &ParadeHeroBean::id);
        return found == heroList.end() ? nullptr : &*found;
    }
};
inline ParadeDataState ParadeData;
