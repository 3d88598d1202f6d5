/*
 * Decides what a player gets to see from his level, VIP level, wave and user id. The rules are id
 * tables searched by isIn(), and isHeldBack() puts a few single rules before its table. placeAt()
 * is apart from them: it only moves an id within a vector.
 */
#include "ui/face/activityGates.h"

#include <algorithm>
#include <array>

#include "globals/constantType.h"
#include "globals/userData.h"
#include "globals/userIDList.h"

namespace {

struct Held {
    uint32_t untilLevel;
    std::vector<int> activities;
};
// The level named is the first that is enough: 385 is held at 59 and free at 60.
const Held HELD[]{
    {20, {27,  28,  29,  30,  311, 317, 401, 402, 241, 264, 254, 268, 269, 236, 214, 262, 265, 266, 272, 288,
          293, 299, 306, 307, 308, 331, 381, 386, 387, 388, 397, 398, 405, 406, 407, 408, 409, 410, 411, 412}},
    {30, {229, 277, 296, 301, 303, 10001}},
    {40, {377, 396}},
    {60, {298, 375, 378, 379, 385}},
    {71, {999}},
    {80, {399}},
};
constexpr std::array ALWAYS_SHOW_BTN_ID{
    1001, 10008, 10009, 10010, 4,   26,  10,  27,  28,  29,  30,  208, 211, 212, 220, 231, 232, 240, 241, 244,
    246,  214,   257,   260,   261, 263, 264, 265, 266, 267, 269, 270, 229, 272, 273, 276, 277, 278, 279, 280,
    281,  282,   283,   284,   285, 286, 287, 288, 290, 291, 293, 294, 295, 296, 298, 306, 307, 308, 373, 381};
constexpr std::array IN_GARDEN{304, 378, 379, 374, 321, 243, 332};  // each has a house there

bool isIn(const auto& activities, int activity) { return std::ranges::count(activities, activity) > 0; }

}  // namespace

bool isOpenToPlayer(int status) { return status == FOR_ALL || (status == FOR_SOME && UserIDList::myUIDIsInList()); }

// 276, 263 and 295 have a rule of their own and skip the table. 317 may reach it: above VIP level
// 6 it is held at any level, otherwise until level 20.
bool isHeldBack(int activity) {
    if (activity == 276) return UserData.vipLv() < 4;
    if (activity == 263) return UserData.maxWaveId < ConstantType.zhuGongOpenWave();
    if (activity == 317 && UserData.vipLv() > 6) return true;
    if (activity == 295) return UserData.maxWaveId <= 303;
    return std::ranges::any_of(
        HELD, [&](const Held& held) { return UserData.level < held.untilLevel && isIn(held.activities, activity); });
}
bool isInGarden(int activity) { return isIn(IN_GARDEN, activity); }
bool staysWhenFolded(int activity) { return isIn(ALWAYS_SHOW_BTN_ID, activity); }

void placeAt(std::vector<int>& activities, int activity, size_t place) {
    if (!isIn(activities, activity)) return;
    std::erase(activities, activity);
    // The place is capped by the size after the erase: in {232, 7} with place 2 one id is left, so
    // 232 goes to index 1, the end.
    activities.insert(activities.begin() + std::ptrdiff_t(std::min(place, activities.size())), activity);
}
