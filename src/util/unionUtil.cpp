/*
 * Finds the name of a guild post and works out what its holder may do. getPosition() takes the
 * name from the language dictionary, whereas updatePosition() takes name and rights from the table
 * of posts.
 */
#include "util/unionUtil.h"

#include <array>

#include "base/lang.h"
#include "data/guild.h"

std::string UnionUtil::getPosition(int post) {
    constexpr std::array<std::string_view, 5> names{"jiangJun", "pianJiang", "qianQiZhang", "baiQiZhang",
                                                    "shouLieGuan"};
    // Posts 11 to 15 have names: 13 gives place 2, "qianQiZhang". Other numbers fall back to
    // "no_position".
    const int place = post - 11;
    const bool known = place >= 0 && place < int(names.size());
    return getString("union_setPosition_" + std::string(known ? names[size_t(place)] : "no_position"));
}

UnionRights UnionUtil::updatePosition(int post, bool isLeader) {
    const auto* row = unionPositionPower().find(post);
    UnionRights rights;
    if (row) rights.positionName = row->positionName;
    // A leader has these rights even without a row in the table; anyone else needs a row with
    // exactly 1 in the column.
    const auto may = [&](int UnionPositionPowerTemplateData::*right) { return isLeader || (row && row->*right == 1); };
    using Row = UnionPositionPowerTemplateData;
    rights.fireMember = may(&Row::fireMember);
    rights.setCondition = may(&Row::setCondition);
    rights.setPrize = may(&Row::setPrize);
    rights.upgradeUnion = may(&Row::upgradeUnion);
    rights.expandUnion = may(&Row::expandUnion);
    rights.changeDescribe = may(&Row::changeDescribe);
    rights.openBoss = may(&Row::openBoss);
    // These depend on leadership alone, whatever the table says.
    rights.dissolveUnion = rights.transfer = isLeader;
    rights.outUnion = !isLeader;
    return rights;
}
