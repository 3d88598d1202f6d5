#pragma once
#include <optional>
#include <string>

#include "base/prize.h"
#include "net/data/bossDrop.h"
#include "net/data/heroPvpBean.h"

struct FightSide {
    enum : int { OWN = 1, ENEMY };  // the first side of a record, and the second
    static constexpr int other(int side) { return side == OWN ? ENEMY : OWN; }
};

struct PvpHit {
    enum Type : int32_t { BLOW = 1, HEAL, RECOIL, REBIRTH, SKILL };  // only the enemy's recoil hurts who deals it
    int32_t isMe = 0, type = BLOW;
    double hp = 0;                       // in hundredths of the shown value
    std::optional<BossDrop> dropInfo{};  // the client hangs it there

    int side() const { return isMe % 10; }  // who acts; with tens in front it is no damage dealt
    void fields(auto& f) {
        f(isMe, type);
        wholeField(f, hp);
    }
};

struct PvpFightOneBean {  // a bout: one fighter of each side, until one of them gives way
    Long heroId{};
    int32_t heroCode = 0;
    Long heroIdO{};
    int32_t heroCodeO = 0, lv = 0;
    std::vector<PvpHit> attackItems{};
    void fields(auto& f) { f(heroId, heroCode, heroIdO, heroCodeO, lv, attackItems); }
};

// A fight as the server has worked it out.
struct PvpFightBean {
    enum Outcome : int32_t { WON = 1, LOST };
    int32_t lv = 0, exp = 0;  // the player's, after it
    int32_t silver = 0, exploit = 0, addExp = 0, iswin = 0;
    int32_t win = 0, lose = 0, enemyWin = 0, enemyLose = 0;
    std::string enemyName{}, enemyImage{};
    int32_t enemyLv = 0;
    int32_t poker = 0, pokerId = 0, multiple = 1;  // the card that was drawn, its set, and how often it counts
    int32_t oldScore = 0, addScore = 0;            // of the qualifying, as its prizes
    std::vector<Prize> itemList{};
    std::vector<PvpFightOneBean> items{};
    std::string myName{}, myImage{};  // not sent

    void fields(auto& f) {
        f(lv, exp, silver, exploit, addExp, iswin, win, lose, enemyWin, enemyLose, enemyName, enemyImage, enemyLv);
        f(poker, pokerId, multiple, oldScore, addScore, itemList, items);
    }
};
