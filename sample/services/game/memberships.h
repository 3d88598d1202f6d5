#pragma once
#include "data/vip.h"
#include "net/wire/message.h"

// What the player has bought on the platforms' own pages. The orders yellow=3, blue=2 and qq=1 stand for that.
struct Memberships {
    static constexpr const char* name = "memberships";
    int32_t yellowLv = 0, blueLv = 0, qqVipLv = 0;
    int32_t isYear = 0, isSuper = 0, thr366Lv = 0;  // by the orders yearMember=1, superBlue=1 and thr366=12
    int32_t openings = 0;                           // since the activity began: one for each level
    int32_t heroStatus = 1;                         // of the members' hero, from 1, the best, to 8

    static constexpr int32_t HERO = 340002;
    bool hasHero = false;  // he comes with the membership, where his pack is not sold
    int32_t heroState() const { return !hasHero ? 1 : isMember() ? 2 : 3; }  // to take, to heal, frozen
    int32_t shownStatus() const { return !hasHero ? 0 : isMember() ? heroStatus : 8; }
    bool isMember() const { return yellowLv || blueLv || qqVipLv; }
    void fields(Fields& f) { f(yellowLv, blueLv, qqVipLv, openings, heroStatus, isYear, isSuper, thr366Lv, hasHero); }
};

struct Player;
int32_t vipLevelOf(Player&);                   // a platform's member counts as VIP 2
const VipTemplateData& privilegesOf(Player&);  // that this level grants
