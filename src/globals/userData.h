#pragma once
#include <algorithm>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "base/launch.h"
#include "base/long.h"
#include "data/row.h"

class HeroVo;
struct EquipVo;
struct LegendVo;
struct RoleVo;
struct VexilVo;

// The logged-in player. Replies fill it; a few rules and screens change parts of it between them.
class UserDataState {
public:
    Long uId;
    std::string userName, faceUrl;
    uint32_t level = 1;
    double curExp = 0, curExpLimit = 0;
    double incomeRate = 1;  // on silver, exploit and experience
    int32_t chenMiOnlineHour = 0;

    uint32_t gold = 0, exploit = 0, soul = 0, heroGold = 0;
    double silver = 0;
    int32_t glodNum = 0;      // gold of the last wave battle
    double currentMoney = 0;  // meteor gold,
    int32_t specialItem = 0;  // and steel of the legend scene
    uint32_t dragonLevel = 0;
    int32_t dayNum = 0, chessMondel = 0;

    uint32_t armyOrder = 20, armyOrderLimit = 20, pvpOrderNum = 12, pvpOrderLimit = 12;
    uint32_t pvpHeroNum = 3;
    uint32_t arenaLv = 1, arenaBattleNum = 10;
    uint32_t npcDropNum = 0;
    int32_t heroMax = 0;
    uint32_t addedHeroGrid = 0, heroGridNeed = 0;  // bought hero slots, on top of heroMax
    int32_t bagMax = 0, openTopPub = 0, openTopTrain = 0;
    int32_t gambleLv = 1;
    std::vector<int32_t> gambleLvs;  // by VIP level

    // The campaign: the farthest map and wave, and those chosen now. The farthest wave opens most features.
    int32_t maxMapId = 1, maxWaveId = 1, curMapId = 0, curWaveId = 1, curWaveBossId = 0;
    int32_t mapWarHardLevel = 0;
    int32_t sectionIndex() const { return (maxMapId - 1) / 10 + 1; }  // ten maps make a chapter

    bool isInPve = false, isInPveFighting = false;
    bool pveWarStartSign = false;  // a battle waits for the hero list
    int32_t magic = 0;             // battle energy
    bool isFriendHome = false;
    Long curFriendUId;
    bool isOpenClock = false;

    int32_t newGuidIndex = 22, newGuidTotal = 22;  // the tutorial runs until the index passes the total
    bool inTutorial() const { return newGuidIndex <= newGuidTotal; }
    int32_t activity3DayTotal = 0;

    static constexpr int32_t vipMaxLv = 15;
    uint32_t ownVipLv = 0;
    bool isMember() const;   // of the platform that he plays on
    uint32_t vipLv() const;  // a membership counts as level 2
    int32_t vipLvPlatform() const;
    int32_t vipScore = 0;
    int32_t yellowLv = 0, isYearYellow = 0, isSuperYellow = 0;
    int32_t blueLv = 0, isYearBlue = 0, isSuperBlue = 0;
    int32_t qqVipLv = 0, isYearQQVip = 0, isSuperQQVip = 0, thr366Lv = 0;

    std::shared_ptr<RoleVo> roleVo, nextRoleVo;  // the lord now and a grade higher; null: there is none
    int32_t securityLockState = 2;               // 0 no password, 1 locked, 2 cancelled by force or not known yet
    bool backOpen = false, backTempOpen = false, tenYearBackOpen = false, leaderOpen = false, isOpenLv = false;

    std::vector<std::shared_ptr<HeroVo>> hero;
    void sortHeroes();                            // by grade, trait and level, the highest first
    std::vector<Long> curMapHeroInUse;            // in the towers of the current map
    std::vector<std::shared_ptr<EquipVo>> equip;  // every piece, wherever it lies
    using Worn = std::vector<std::shared_ptr<EquipVo>>;
    std::map<Long, Worn> equipOnHero;  // by hero, each at its position - 1
    std::vector<std::shared_ptr<EquipVo>> horse, bagHorse;
    std::map<Long, std::shared_ptr<EquipVo>> horseOnHero, sealOnHero;
    std::vector<std::shared_ptr<LegendVo>> legendList;  // those that nobody wears
    std::map<Long, std::shared_ptr<LegendVo>> legendOnHero;
    std::vector<std::shared_ptr<VexilVo>> vexilList;

    struct Food {
        Long heroId;
        int32_t heroCode = 0, attPoint = 0, speedPoint = 0, hpPoint = 0;
    };
    std::vector<Food> foodDataList;
    std::vector<int32_t> activityList;  // open activities
    bool hasActivity(int32_t activity) const { return std::ranges::find(activityList, activity) != activityList.end(); }

    struct BoardReward {
        Prize obj;
        int32_t num = 0;
    };
    std::vector<BoardReward> getedRewards;
};
inline UserDataState UserData;

inline bool UserDataState::isMember() const {
    const int32_t platform = Launch.platform;
    return (platform == Platform::QQ_YELLOW && yellowLv > 0) || (platform == Platform::QQ_BLUE && blueLv > 0) ||
           ((platform == Platform::WEBSITE || platform == Platform::TGP) && qqVipLv > 0);
}
inline uint32_t UserDataState::vipLv() const { return isMember() ? std::max(ownVipLv, 2u) : ownVipLv; }
inline int32_t UserDataState::vipLvPlatform() const {
    const auto level = static_cast<int32_t>(vipLv());
    const bool isQQ = Launch.platform == Platform::QQ_YELLOW || Launch.platform == Platform::QQ_BLUE;
    return isQQ ? std::max(level, 2) : level;
}
