/*
 * Answers questions about a battle's parameters, pairs rounds with talks by their place in two
 * lists, and clears what belongs to a single battle.
 */
#include "ui/scene/soldierBattle/battleConfig.h"

#include <algorithm>

namespace {

std::string joined(const std::vector<unsigned>& numbers) {
    std::string text;
    for (const unsigned number : numbers) text += (text.empty() ? "" : ",") + std::to_string(number);
    return text;
}

}  // namespace

bool BattleModuleParams::hasTeamNameInfo() const {
    return !selfLeaderName.value_or("").empty() && !armyLeaderName.value_or("").empty();
}
bool BattleModuleParams::hasTalkid(unsigned talkId) const { return std::ranges::count(talkidList, talkId); }
bool BattleModuleParams::isRoundHasTalk(unsigned round) const { return std::ranges::count(roundList, round); }

// With rounds 2, 5 and talks 11, 12, round 5 is at place 1 and gives 12. Round 3 is not found, so
// its place is 2, the length, and gives -1; so does a round beyond the end of a shorter talk list.
int BattleModuleParams::getTalkidWithRound(unsigned round) const {
    const auto place = static_cast<size_t>(std::ranges::find(roundList, round) - roundList.begin());
    return place < std::min(roundList.size(), talkidList.size()) ? static_cast<int>(talkidList[place]) : -1;
}

std::string BattleModuleParams::traceInfo() const {
    return "battleString:" + battleString + "\n  talkidList:" + joined(talkidList) +
           "\n   roundList:" + joined(roundList) + "\n  endTalk:" + std::to_string(endTalkid) +
           "\n   isChallenged:" + (isChallenged ? "true" : "false");
}

// Leaves isRecord, serverid and the leader names as they are; a caller who wants them changed must
// set them.
void BattleModuleParams::reset() {
    battleString.clear();
    talkidList.clear();
    roundList.clear();
    endTalkid = 0;
    isChallenged = isFirstFight = false;
    brid = "";
}
