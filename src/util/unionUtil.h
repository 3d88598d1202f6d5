#pragma once
#include <string>

// What the posts of a guild are called and may do.
struct UnionRights {
    std::string positionName;
    bool fireMember = false, setCondition = false, setPrize = false, upgradeUnion = false, expandUnion = false;
    bool changeDescribe = false, openBoss = false;
    bool dissolveUnion = false, transfer = false;  // of the leader
    bool outUnion = false;                         // may leave
};

namespace UnionUtil {

std::string getPosition(int post);
UnionRights updatePosition(int post, bool isLeader);

}  // namespace UnionUtil
