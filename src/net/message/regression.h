/*
 * Lays out the welcome's messages. The opening reply lists pages, and each page of
 * Regression::Page has its own empty request and its own reply with a list of rows. Claims from
 * all pages go through CG_Act_Back_AwardMessage, where page decides how id is to be read. Naming a
 * friend stands apart and takes two steps with one message: a look-up, then a confirmation.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// The welcome of a player who has been away.

struct Regression {
    // Starts at 1, so the 0 that CG_Act_Back_AwardMessage has by default is no page, and a sender
    // must set it.
    enum Page : int32_t { GIFTS = 1, DAYS, MISSED, GOALS };
};

using CG_Act_Back_OpenPanelMessage = Empty<7032>;
struct GC_Act_Back_OpenPanelMessage {
    static constexpr int type = 7033;
    std::vector<int32_t> pages{};
    void fields(Fields& f) { f(pages); }
};

using CG_Act_Back_OpenPanel_1Message = Empty<7034>;
struct GC_Act_Back_OpenPanel_1Message {
    static constexpr int type = 7035;
    struct Gift {
        int32_t giftId = 0;
        ClaimState state{};
        void fields(Fields& f) { f(giftId, state); }
    };
    std::vector<Gift> dataProvider{};
    int32_t hasNamedFriend = 0;
    void fields(Fields& f) { f(dataProvider, hasNamedFriend); }
};

using CG_Act_Back_OpenPanel_2Message = Empty<7036>;
struct GC_Act_Back_OpenPanel_2Message {
    static constexpr int type = 7037;
    struct Day {
        int32_t day = 0, giftId = 0;
        ClaimState state{};
        void fields(Fields& f) { f(day, giftId, state); }
    };
    std::vector<Day> dataProvider{};
    void fields(Fields& f) { f(dataProvider); }
};

using CG_Act_Back_OpenPanel_3Message = Empty<7038>;
struct GC_Act_Back_OpenPanel_3Message {
    static constexpr int type = 7039;
    struct Resource {
        int32_t id = 0;
        ClaimState state{};
        int32_t gold = 0;  // for each unit
        Prize missed{};
        // Widened before the multiplication, because the product can outgrow 32 bits: 50,000 gold
        // for each of 50,000 units is 2,500,000,000, above the limit of 2,147,483,647. It is
        // worked out on demand and is not part of the message.
        int64_t price() const { return int64_t(gold) * missed.itemNum; }
        void fields(Fields& f) { f(id, state, gold, missed); }
    };
    std::vector<Resource> dataProvider{};
    void fields(Fields& f) { f(dataProvider); }
};

using CG_Act_Back_OpenPanel_4Message = Empty<7040>;
struct GC_Act_Back_OpenPanel_4Message {
    static constexpr int type = 7041;
    struct Goal {
        int32_t numType = 0, curNum = 0, needNum = 0, itemId = 0;  // the item is a gift box
        ClaimState state{};
        void fields(Fields& f) { f(numType, curNum, needNum, itemId, state); }
    };
    std::vector<Goal> dataProvider{};
    void fields(Fields& f) { f(dataProvider); }
};

struct CG_Act_Back_AwardMessage {
    static constexpr int type = 7042;
    enum Mode : int32_t { FREE, FOR_GOLD };
    // These share the field id with single resources, so a resource numbered 98 or 99 could not be
    // claimed by itself.
    static constexpr int32_t ALL_FREE = 98, ALL_FOR_GOLD = 99;
    int32_t page = 0, mode = FREE;
    int32_t id = 0;  // a resource, one of the two above, a day, or on the other pages a gift box
    void fields(Fields& f) { f(page, mode, id); }
};
using GC_Act_Back_AwardMessage = Empty<7043>;

struct CG_Act_Back_ShareUidMessage {  // names the friend who has called him back
    static constexpr int type = 7044;
    enum Step : int32_t { LOOK_UP, CONFIRM };
    int32_t step = LOOK_UP;
    Long uid{};
    void fields(Fields& f) { f(step, uid); }
};
// Does not say which step it answers; the asker has to remember whether it sent LOOK_UP or
// CONFIRM.
struct GC_Act_Back_ShareUidMessage {
    static constexpr int type = 7045;
    std::string name{};
    void fields(Fields& f) { f(name); }
};
