#pragma once
#include "base/life.h"
#include "base/long.h"

// Who has asked for a fight between heroes. It decides how the replay looks and where it leads: see fightKinds.cpp.
struct FightType {
    enum : int {
        PVP_NORMAL,
        PVP_ARENA,
        PVP_BOSS,
        PVP_WORLD,
        PVP_BOSS_WORLD,
        PVP_SUPER_BOSS,
        PVP_MSWAR,
        PVP_THOUSANDTOWER,
        PVP_MSARENA,
        PVP_CITYBATTLE,
        PVP_HERO_TOWER,
        PVP_EXPEDITION,
        PVP_TOP_WAR,
        PVP_HERO_VISIT,
        PVP_FIGHT_BOSS,
        PVP_FINAL,
        PVP_FUZION,
        SOLDIERBATTLE,
        PVP_BUDOKAI,
        PVP_FOOD,
        PVP_FIGHT_FOOTBOSS,
        PVP_GUILDWAR,
        PVP_NEWARENA,
        PVP_REWARSOLDIER,
        PVP_DRILL_WAR,
        PVP_ALLSTAR_WAR,
        MINEBATTLE,
        CHESS,
        FAMILYBOSS,
        FAMILYFIGHT,
        PVP_YEARMONSTER,
        WORLDBESTARENA,
        URBAN
    };
};

// What the asker knows of a fight and the server's record does not say.
struct FightSwitches {
    Long enemyUID{};                          // whose banners are shown; without it they are asked for by his name
    bool isFromPve = false;                   // the boss of a wave: it costs an army order and leads back there
    bool isMSArenaTop5 = false;               // a fight of the best five across servers
    int myRankIndex = 0, enemyRankIndex = 0;  // for the name plates
    int curHeroCode = 0;                      // who is visited
    int heroTowerFloorNum = 0;
};

// What a request for a fight carries, see net/followUp.h. A record that comes unasked goes by PvpFight.
struct FightAsked {
    static constexpr int UNASKED = -1;
    int type = UNASKED;
    FightSwitches switches{};
};

// The fight between heroes that the server computes and the client shows. Features set it with sendFight().
struct PvpFightState : FightSwitches {
    int type = FightType::PVP_NORMAL;
    int isWin = 0;             // 1 won, 2 lost, 0 none that anybody still asks about
    int askedAt = 0;           // in questions, see net/occasion.h
    LifeToken loading;         // a fight has come, and the scene that asked for it still stands
    bool isBeginning = false;  // the scene that is being left makes room for the replay
    bool isUnbooked = false;   // another one has come during the replay: what it brought must be asked for
};
inline PvpFightState PvpFight;
