/*
 * Tells the player how a fight ended, with the new rank put into the words; a loss brings up a
 * second notice.
 */
#include "ui/common/arenaResultTip.h"

#include "base/lang.h"
#include "ui/common/autoTip.h"
#include "ui/panel/alertNotice.h"
#include "util/stringUtil.h"

void ArenaUtil::battleResultAutoTip(int rankBefore, int rankAfter, bool won) {
    if (!won) AlertNotice::show(getString("arena_loseWords"));
    // A smaller number ranks higher: 8 to 5 rose, 5 to 5 did not.
    const bool rose = won && rankAfter < rankBefore;
    const std::string_view key = rose  ? "arena_battle_result_1"
                                 : won ? "arena_battle_result_2"
                                       : "arena_battle_result_3";
    AutoTip::addItem(substitute(getString(key), {rankAfter}));
}
