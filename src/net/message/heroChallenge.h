#pragma once
#include "net/data/pvpFightBean.h"
#include "net/message/claimState.h"

// The hero challenge: a dozen heroes, each against one of the enemy's.
inline constexpr int HERO_CHALLENGE = 305;  // its activity

struct ContestAward {
    int32_t awardID = 0;
    ClaimState state{};
    void fields(Fields& f) { f(awardID, state); }
};
using CG_ContestHeroAct_Panel_InfoMessage = Empty<20701>;
struct GC_ContestHeroAct_Panel_InfoMessage {
    static constexpr int type = 20702;
    int32_t fightNum = 0, winNum = 0, curContinuousWinNum = 0, surplusFreeNum = 0;
    std::vector<ContestAward> dataProvider{};  // of the day
    ContestAward continuousWinAward{};
    void fields(Fields& f) {
        f(fightNum, winNum, curContinuousWinNum, surplusFreeNum, dataProvider, continuousWinAward);
    }
};

using CG_ContestHeroAct_Fight_StartMessage = Empty<20703>;
struct GC_ContestHeroAct_Fight_StartMessage {
    static constexpr int type = 20704;
    std::vector<int32_t> heroCodes{};  // of the enemy
    void fields(Fields& f) { f(heroCodes); }
};

struct CG_ContestHeroAct_FightMessage {
    static constexpr int type = 20705;
    std::vector<Long> heroIds{};
    void fields(Fields& f) { f(heroIds); }
};
struct ChallengeFightBean {
    PvpFightBean beanData{};
    std::vector<HeroPvpBean> myHerobean{}, enemyHerobean{};
    std::vector<HeroPvpBean> myHerobeanShow{}, enemyHerobeanShow{};  // the first of each; code 0 is nobody
    void fields(Fields& f) { f(beanData, myHerobean, enemyHerobean, myHerobeanShow, enemyHerobeanShow); }
};
struct GC_ContestHeroAct_FightMessage {
    static constexpr int type = 20706;
    int32_t iswin = 0;  // of the whole
    std::vector<ChallengeFightBean> fights{};
    void fields(Fields& f) { f(iswin, fights); }
};

struct CG_ContestHeroAct_AwardMessage {
    static constexpr int type = 20707;
    enum Kind : int32_t { DAILY = 1, RUN_OF_WINS };
    int32_t kind = DAILY, awardID = 0;
    void fields(Fields& f) { f(kind, awardID); }
};
struct GC_ContestHeroAct_AwardMessage {
    static constexpr int type = 20708;
    int32_t kind = 0;
    ContestAward award{};  // for a run of wins: the one that is to be won next
    void fields(Fields& f) { f(kind, award); }
};
