/*
 * Loads the player's friends page by page, and one friend's home in detail. The list answer
 * repeats the page next to the number of pages, so the next one can be asked for. The detail is
 * asked for by uid and brings the friend's heroes and towers with their places.
 */
#pragma once
#include "net/message/homeMap.h"

struct CG_Loading_FriendMessage {
    static constexpr int type = 10207;
    int32_t page = 1;
    void fields(Fields& f) { f(page); }
};
struct FriendBean {
    Long id{};
    std::string name{};
    int32_t level = 0;
    std::string image{}, openId{};
    int32_t bluelv = 0, isyearblue = 0, yellowLv = 0, isInvite = 0;
    void fields(Fields& f) { f(id, name, level, image, openId, bluelv, isyearblue, yellowLv, isInvite); }
};
struct GC_Loading_FriendMessage {
    static constexpr int type = 10208;
    int32_t page = 1, pages = 1, invited = 0;
    std::vector<FriendBean> friends{};
    void fields(Fields& f) { f(page, pages, invited, friends); }
};

struct CG_Get_Friend_InfoMessage {
    static constexpr int type = 23004;
    Long uid{};
    int32_t option1 = 0, option2 = 0;
    void fields(Fields& f) { f(uid, option1, option2); }
};
struct GC_Get_Friend_InfoMessage {
    static constexpr int type = 23005;
    struct Hero : HeroPlace {
        int32_t heroCode = 0, level = 1;
        void fields(Fields& f) {
            /* This fields() hides the one of HeroPlace, so the base must be passed on by hand. It
               goes first: the place precedes heroCode and level. */
            HeroPlace::fields(f);
            f(heroCode, level);
        }
    };
    Long uid{};
    std::string name{};
    int32_t level = 1, npcDropNum = 0, mapId = 0, waveId = 0;
    std::vector<Hero> heroes{};
    std::vector<TowerPlace> towers{};
    void fields(Fields& f) { f(uid, name, level, npcDropNum, mapId, waveId, heroes, towers); }
};
