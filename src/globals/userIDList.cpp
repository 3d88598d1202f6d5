/*
 * Answers whether the current player's id stands in a comma-separated list read from the settings.
 * Nothing is kept between calls.
 */
#include "globals/userIDList.h"

#include "base/settings.h"
#include "com/zolt/global/gameParam.h"
#include "data/row.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"

namespace {

bool isListed(std::string_view list) {
    const auto ids = splitText(setting(list), ",");
    return std::find(ids.begin(), ids.end(), GameParam.uid) != ids.end();
}

}  // namespace

bool UserIDList::myUIDIsInList() {
    // XIN_MA has a special list of its own, and debugging skips either list.
    const bool regional = GameConfig.platform == PlatformParamState::XIN_MA;
    return GameConfig.isDebug || isListed(regional ? "special_players_xinma" : "special_players");
}
bool UserIDList::isInnerUser() { return GameConfig.isDebug && isListed("inner_players"); }
bool UserIDList::isBlackUser() { return isListed("black_players"); }
