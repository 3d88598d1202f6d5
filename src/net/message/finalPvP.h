/*
 * Carries the tournament's state, the search for an opponent, its rankings and rewards, its fight
 * logs, and the changes to heroes, banners and skills. The info answer brings the whole selection
 * at once, and the update messages then change single parts of it. The messages for the fight logs
 * take their members from those of fuzion.h and differ in their numbers.
 */
#pragma once
#include "net/message/fuzion.h"

// The ultimate tournament. Heroes are named by their rows of the roster, banners and skills by those of the selection.
struct FinalPvPPlace {
    int32_t heroCode = 0, battleIndex = 0;
    void fields(Fields& f) { f(heroCode, battleIndex); }
};
using CG_UltTounament_InfoMessage = Empty<21401>;
struct GC_UltTounament_InfoMessage {
    static constexpr int type = 21402;
    // NONE is -1, so LATER, READY and TAKEN are 0, 1 and 2, in step with the status of a row in
    // GC_UltTounament_CompleteInfoMessage. Testing for nonzero would take NONE for a reward.
    enum Reward : int32_t { NONE = -1, LATER, READY, TAKEN };
    struct Skill {
        // Inside Skill this name hides the message's own static type: it is a part of the data,
        // not the message number.
        int32_t type = 0, skillCode = 0;
        void fields(Fields& f) { f(type, skillCode); }
    };
    struct Leader {
        int32_t rank = 0;
        std::string name{};
        void fields(Fields& f) { f(rank, name); }
    };
    int32_t matchStatus = 0, hasFightNum = 0, myScore = 0, rewardStatus = NONE;
    Long rewardTime{};  // milliseconds
    std::vector<FinalPvPPlace> lineUp{};
    std::vector<int32_t> banners{};
    std::vector<Skill> skills{};
    std::vector<Leader> leaders{};
    void fields(Fields& f) {
        f(matchStatus, hasFightNum, myScore, rewardStatus, rewardTime, lineUp, banners, skills, leaders);
    }
};
struct CG_UltTounament_FightMessage {
    static constexpr int type = 21403;
    // One message starts the search, asks how it stands and calls it off. It begins as START, so a
    // poll or a cancel has to set operation.
    enum Operation : int32_t { START = 1, POLL, CANCEL };
    int32_t operation = START;
    void fields(Fields& f) { f(operation); }
};
struct GC_UltTounament_FightMessage {
    static constexpr int type = 21404;
    // Belongs to the status of the answer; that START is 1 as well has no meaning.
    static constexpr int32_t WAITING = 1;
    int32_t status = 0;
    void fields(Fields& f) { f(status); }
};
using CG_UltTounament_ScoreRankInfoMessage = Empty<21405>;
struct GC_UltTounament_ScoreRankInfoMessage {
    static constexpr int type = 21406;
    struct Entry {
        int32_t index = 0;
        std::string name{};
        int32_t score = 0;
        void fields(Fields& f) { f(index, name, score); }
    };
    int32_t myRankIndex = 0, myScore = 0;
    std::vector<Entry> rewardList{};
    void fields(Fields& f) { f(myRankIndex, myScore, rewardList); }
};
using CG_UltTounament_CompleteInfoMessage = Empty<21407>;
struct GC_UltTounament_CompleteInfoMessage {
    static constexpr int type = 21408;
    struct Entry {
        int32_t id = 0, status = 0;  // 0 not reached, 1 reached, 2 paid
        void fields(Fields& f) { f(id, status); }
    };
    int32_t myScore = 0;
    std::vector<Entry> reachList{};
    void fields(Fields& f) { f(myScore, reachList); }
};
using CG_UltTounament_FightLogListMessage = Empty<21409>;
// Inherits the members and fields() and only replaces the number. Since type is static, code that
// sees the message as its base would read the base's number, so pass it on under its own type.
struct GC_UltTounament_FightLogListMessage : GC_Fuzion_FightLogListMessage {
    static constexpr int type = 21410;
};
// The same holds for this request: the number comes from the type that the caller names.
struct CG_UltTounament_FightLog_ShowMessage : CG_Fuzion_FightLog_ShowMessage {
    static constexpr int type = 21411;
};
using GC_UltTounament_FightLog_ShowMessage = Empty<21412>;
struct CG_UltTounament_HeroInfo_UpdateMessage {
    static constexpr int type = 21413;
    // Only the heroes are sent, without places; the answer returns the line-up with the
    // battleIndex of each.
    std::vector<int32_t> heroes{};
    void fields(Fields& f) { f(heroes); }
};
struct GC_UltTounament_HeroInfo_UpdateMessage {
    static constexpr int type = 21414;
    std::vector<FinalPvPPlace> lineUp{};
    void fields(Fields& f) { f(lineUp); }
};
struct CG_UltTounament_VexInfo_UpdateMessage {
    static constexpr int type = 21415;
    // Names both the banner that leaves and the one that takes its place. The answer is Empty, so
    // the sender has to make the swap in its own copy or ask for the info again.
    int32_t oldId = 0, newId = 0;
    void fields(Fields& f) { f(oldId, newId); }
};
using GC_UltTounament_VexInfo_UpdateMessage = Empty<21416>;
struct CG_UltTounament_DogzInfo_UpdateMessage {
    static constexpr int type = 21417;
    // The same pair as in Skill above, in the same order: first the type, then the skill.
    int32_t skilltype = 0, skillID = 0;
    void fields(Fields& f) { f(skilltype, skillID); }
};
using GC_UltTounament_DogzInfo_UpdateMessage = Empty<21418>;
struct CG_UltTounament_AwardMessage {
    static constexpr int type = 21419;
    int32_t kind = 1;
    void fields(Fields& f) { f(kind); }
};
using GC_UltTounament_AwardMessage = Empty<21420>;
