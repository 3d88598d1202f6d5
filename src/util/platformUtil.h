#pragma once
#include <string>

// How far somebody is a member of the platforms that the game runs on.
struct Membership {
    int blueLv = 0, isYearBlue = 0, isSuperBlue = 0;
    int yellowLv = 0, isYearYellow = 0, isSuperYellow = 0;
    int thr366Lv = 0;
};

namespace PlatformUtil {

std::string signsHtml(const Membership&);  // the badges that stand before a name; "" for no member
Membership myMembership();

}  // namespace PlatformUtil
