/*
 * Lays out a knockout bracket in MSWarData and looks up the stakes for bets. Tier 0 has 32 seats
 * and each later tier half as many, down to a single one at CHAMPION_TIER; places 2n and 2n + 1
 * lead to place n of the next tier. Seating players rebuilds the empty bracket first, so nothing
 * of an earlier one remains.
 */
#include "util/msWarUtil.h"

#include "base/launch.h"

namespace {

using namespace MSWarUtil;

MSWarSeat emptySeat(int tier, int place) {
    const double shift = Launch.STAGE_MOVECENTER();
    // Has to return before the sums below: at tier 5 half would be 0, and the modulo would divide
    // by it.
    if (tier == CHAMPION_TIER) return {{460 + shift, 280}};
    const int half = 16 >> tier, feeders = 1 << tier;
    const bool isLeft = place < half;
    // Centres a seat between those that feed it: tier 1, place 0 lies at 85, midway between 70 and
    // 100.
    const double y = 70 + 30 * (place % half * feeders + (feeders - 1) / 2.0);
    return {{(isLeft ? 20 + 75 * tier : 900 - 75 * tier) + shift, y}, isLeft};
}

// The line leaves the seat on its inner side, runs level to the near edge of the next one, then
// turns up or down to its middle.
MSWarLine lineBetween(const MSWarSeat& from, const MSWarSeat& to) {
    const double start = from.at.x + (from.isLeft ? SEAT_WIDTH : 0), end = to.at.x + (from.isLeft ? 0 : SEAT_WIDTH);
    const double level = from.at.y + SEAT_HEIGHT / 2;
    return {{start, level}, {end, level}, {end, to.at.y + SEAT_HEIGHT / 2}, 0xFEEF00};
}

}  // namespace

void MSWarUtil::initPosition() {
    MSWarData.memberInfoList.assign(CHAMPION_TIER + 1, {});
    MSWarData.btnPosInfoList.assign(FINAL_TIER, {});
    MSWarData.lineInfoList.clear();
    for (int tier = 0; tier <= CHAMPION_TIER; ++tier)
        for (int place = 0; place < 32 >> tier; ++place) {
            const MSWarSeat empty = emptySeat(tier, place);
            MSWarData.memberInfoList[size_t(tier)].push_back(empty);
            // Tier 0 has no button position, so this list is shifted by one: tier 1 is at index 0.
            if (tier >= 1 && tier <= FINAL_TIER) MSWarData.btnPosInfoList[size_t(tier - 1)].push_back(empty.at);
        }
}

void MSWarUtil::seat(const std::vector<SideMatch::Player>& players) {
    initPosition();
    auto& tiers = MSWarData.memberInfoList;
    for (const auto& one : players)
        if (size_t(one.tier) < tiers.size() && size_t(one.seat) < tiers[size_t(one.tier)].size())
            tiers[size_t(one.tier)][size_t(one.seat)].playerInfo = one;
    for (size_t tier = 0; tier < CHAMPION_TIER; ++tier)
        for (size_t place = 0; place < tiers[tier].size(); ++place) {
            const MSWarSeat &from = tiers[tier][place], &to = tiers[tier + 1][place / 2];
            // Whoever also sits in the next tier has won this round; uid and server must both
            // match.
            if (from.playerInfo && to.playerInfo && from.playerInfo->uid == to.playerInfo->uid &&
                from.playerInfo->server == to.playerInfo->server)
                MSWarData.lineInfoList.push_back(lineBetween(from, to));
        }
    MSWarData.hasGetPlayerInfo = !players.empty();
}

std::vector<MSWarBetTemplateData> MSWarUtil::stakesFor(int stage, int level) {
    std::vector<MSWarBetTemplateData> stakes;
    if (const auto* const rules = msWarBetRuleData().find(stage))
        for (const auto& rule : *rules)
            if (rule.levelFloor <= level && level <= rule.levelUpper) stakes.push_back(rule);
    // Stakes with equal itemPayNum keep their order from the table.
    std::ranges::stable_sort(stakes, {}, &MSWarBetTemplateData::itemPayNum);
    return stakes;
}

const MSWarBetTemplateData* MSWarUtil::stakeOf(const ChampionshipBet& bet) {
    if (const auto* const rules = msWarBetRuleData().find(bet.stage))
        for (const auto& rule : *rules)
            if (rule.codeId == bet.betId) return &rule;
    return nullptr;
}
