/*
 * Turns membership levels into image tags for badges, in the order blue, yellow, thr366, and
 * gathers the player's own levels from UserData.
 */
#include "util/platformUtil.h"

#include "globals/userData.h"

namespace {

std::string sign(const std::string& symbol) { return "<img src='" + symbol + "' width='18' height='18'/>"; }

// Blue at level 3 with both flags gives platform_blueSuper3, then platform_blueYear. Without a
// level the flags count for nothing.
std::string signsOf(const std::string& colour, int level, int isYear, int isSuper) {
    if (level <= 0) return {};
    return sign("platform_" + colour + (isSuper ? "Super" : "") + std::to_string(level)) +
           (isYear ? sign("platform_" + colour + "Year") : "");
}

}  // namespace

std::string PlatformUtil::signsHtml(const Membership& member) {
    return signsOf("blue", member.blueLv, member.isYearBlue, member.isSuperBlue) +
           signsOf("yellow", member.yellowLv, member.isYearYellow, member.isSuperYellow) +
           signsOf("thr366", member.thr366Lv, 0, 0);
}

// A snapshot: later changes in UserData don't reach it.
Membership PlatformUtil::myMembership() {
    return {.blueLv = UserData.blueLv,
            .isYearBlue = UserData.isYearBlue,
            .isSuperBlue = UserData.isSuperBlue,
            .yellowLv = UserData.yellowLv,
            .isYearYellow = UserData.isYearYellow,
            .isSuperYellow = UserData.isSuperYellow,
            .thr366Lv = UserData.thr366Lv};
}
