#pragma once
#include "net/wire/byteArray.h"
#include "net/wire/message.h"

// The player as the server knows him: everything that the home battlefield needs before it can be built.
using CG_Loading_RoleMessage = Empty<10201>;
struct GC_Loading_RoleMessage {
    static constexpr int type = 10202;
    Long uId;
    std::string userName, faceUrl;
    int32_t level = 0;
    Long curExp;
    int32_t incomeRate = 100;  // percent
    int32_t gold = 0;
    Long silver;
    int32_t exploit = 0, soul = 0, heroGold = 0;
    int32_t armyOrder = 0, armyOrderLimit = 0, pvpOrderNum = 0, pvpOrderLimit = 0, pvpHeroNum = 0;
    int32_t arenaLv = 0, arenaBattleNum = 0, npcDropNum = 0;
    int32_t heroMax = 0, addedHeroGrid = 0, heroGridNeed = 0, bagMax = 0;
    int32_t openTopPub = 0, openTopTrain = 0, gambleLv = 0;
    int32_t maxMapId = 0, maxWaveId = 0, curMapId = 0, curWaveId = 0, curWaveBossId = 0, mapWarHardLevel = 0;
    int32_t newGuidIndex = 0, newGuidTotal = 0;
    int32_t vipLv = 0, vipScore = 0, yellowLv = 0;
    bool isYearYellow = false, isSuperYellow = false;
    int32_t blueLv = 0;
    bool isYearBlue = false, isSuperBlue = false;
    int32_t qqVipLv = 0;
    bool isYearQQVip = false, isSuperQQVip = false;
    int32_t thr366Lv = 0;
    bool isOpenClock = false;
    int32_t chenMiOnlineHour = 0, dayNum = 0;
    enum Switch { backOpen = 1, backTempOpen = 2, tenYearBackOpen = 4, leaderOpen = 8, isOpenLv = 16 };
    int32_t switches = 0;
    void fields(Fields&);
};

// The purse after a payment.
using CG_Loading_FB_RoleMessage = Empty<10209>;
struct CG_Loading_FB_PaymentMessage {  // the same request, with what a payment page has reported
    static constexpr int type = 10209;
    std::string second, third;
    int32_t first = 0;
    std::string fourth;
    void fields(Fields& f) { f(second, third, first, fourth); }
};
struct GC_Loading_FB_RoleMessage {
    static constexpr int type = 10210;
    int32_t gold = 0;
    Long silver;
    int32_t exploit = 0, vipLv = 0, vipScore = 0;
    void fields(Fields& f) { f(gold, silver, exploit, vipLv, vipScore); }
};

// Both end the game. Where the server sends no text, or only its result code, the client says so itself.
struct EndOfGame {
    std::string text;
    void fields(Fields& f) {
        try {
            f(text);
        } catch (const EndOfData&) {
            text.clear();
        }
    }
};
struct GC_BlackUser_InfoMessage : EndOfGame {
    static constexpr int type = 10300;
};
struct GC_Re_LoginMessage : EndOfGame {
    static constexpr int type = 23008;
};
