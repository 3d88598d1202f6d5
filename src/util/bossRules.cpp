/*
 * Answers questions about boss fights from the data tables and the state of the fight, keeping no
 * state of its own. Rewards and awards are returned as pointers to what the tables hold, so
 * callers don't own them. The other functions compare values of the fight or turn a buff into
 * text.
 */
#include "util/bossRules.h"

#include <algorithm>
#include <array>

#include "base/number.h"
#include "data/boss.h"
#include "util/stringUtil.h"

const Prize* SuperBossUtil::getRewardItem(double damage) {
    const Prize* prize = nullptr;
    // The loop doesn't stop at the first match, so the last step reached wins and the rows must
    // stand in rising order of damage. With steps of 100, 500 and 1000, a damage of 700 gives the
    // second.
    for (const auto& step : lvbuRewardData())
        if (toReal(step.damage) <= damage) prize = &step.item;
    return prize;
}

const SuperBossAwardTemplateData* SuperBossUtil::getAward(int rank, bool ofGuildBoss) {
    // Both ends of a tier belong to it.
    for (const auto& tier : ofGuildBoss ? unionBossAwardData() : superBossAwardData())
        if (tier.lowRanking <= rank && rank <= tier.highRanking) return &tier;
    return nullptr;
}

bool SuperBossUtil::allowsAutoFight(const AutoFightData& wanted, const SuperBossMyData& fight) {
    // A rank of 0 or below passes whatever rankParam is. Otherwise the rank must be a larger
    // number: with a rankParam of 10, rank 11 passes and rank 10 doesn't.
    return fight.bossBlood >= wanted.bossHpParam && fight.attack >= wanted.attackParam &&
           (fight.myRank <= 0 || fight.myRank > wanted.rankParam);
}

std::string SuperBossUtil::getBuffText(const std::vector<BossBuff>& buffs, int buffType) {
    constexpr int ATTACK = 1, SPEED = 3, BLOOD = 4;  // all others count per mille
    const auto buff = std::ranges::find(buffs, buffType, &BossBuff::buffType);
    if (buff == buffs.end()) return "không";
    if (buffType == SPEED) return std::to_string(buff->buffValue);
    // A stored 250 is 2.5 for attack and blood, and 25% for the rest.
    return buffType == ATTACK || buffType == BLOOD ? Value(buff->buffValue / 100.0).text
                                                   : Value(buff->buffValue / 10.0).text + "%";
}

std::string SuperBossUtil::getAttributeName(int buffType) {
    constexpr std::array<std::string_view, 12> names{
        "",           "攻击力：{0}", "攻击力：{0}%", "攻击速度：{0}",  "血量：{0}",          "血量：{0}%",
        "命中：{0}%", "闪避：{0}%",  "暴击：{0}%",   "暴击伤害：{0}%", "技能触发几率：{0}%", "技能伤害：{0}%"};
    return std::string(names[buffType > 0 && buffType < int(names.size()) ? size_t(buffType) : 0]);
}

bool UnionUtil::isProtect(const SuperBossMyData& fight, bool mainBoss) {
    const int main = fight.bossBlood, second = fight.contractBossBlood;
    // With the main boss at 30, the second is shielded at exactly 1. With the second at 30, the
    // main one is shielded at exactly 1.
    if (!mainBoss) return second == 1 && main >= 10;
    return (second >= 50 && second <= 100) || (main == 1 && second > 10);
}
