/*
 * Holds a legend as the server sends it, with its elements and its rows of inscriptions. Each
 * fields method hands over the members in the order of the wire, so moving one shifts what is read
 * into those behind it.
 */
#pragma once
#include <vector>

#include "base/long.h"

struct LegendMwBean {     // one row of inscriptions
    int32_t index = 0;    // 1 to 5
    int32_t curCode = 0;  // 0: empty
    int32_t state = 0;
    int32_t lock = 0;  // against the weekly reset
    int32_t per = 0;
    int32_t curValue = 0, engraveLock = 0, newValue = 0;  // engraved; spared by the next engraving; not saved yet
    void fields(auto& f) { f(index, curCode, state, lock, per, curValue, engraveLock, newValue); }
};

struct LegendElement {
    int32_t type = 0, attrValue = 0, attrAdd = 0;
    // A value of 100 with 20 for each star gives 160 at 3 stars. Widening before the product keeps
    // it from overflowing 32 bits.
    int64_t at(int starLv) const { return attrValue + int64_t(attrAdd) * starLv; }
    void fields(auto& f) { f(type, attrValue, attrAdd); }
};

struct LegendBean {
    Long id;
    int32_t codeId = 0;
    Long heroId;
    int32_t level = 1, exp = 0, starLv = 0, actionLv = 1, actionExp = 0, skillId = 0, grade = 1;
    std::vector<LegendElement> infoList;
    std::vector<LegendMwBean> mwList;
    void fields(auto& f) {
        f(id, codeId, heroId, level, exp, starLv, actionLv, actionExp, skillId, grade, infoList, mwList);
    }
};
