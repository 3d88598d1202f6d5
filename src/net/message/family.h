/*
 * Carries what a player does with a family: founding, finding and joining one, reading its panel
 * and members, and, for those who run it, handling applicants, members and the notice. Three small
 * templates serve the messages that hold a single text, number or id. Many of the changes are
 * answered by an Empty message, which brings no new state; a screen that shows the changed data
 * has to ask for it again or adjust its own copy.
 */
#pragma once
#include "net/message/claimState.h"

// The family: a small group of players beside the guild, with a stronghold of its own.
enum FamilyPost : int32_t { FAMILY_HEAD = 1, GREAT_ELDER, FAMILY_MEMBER };

template <int Type>
struct FamilyText {
    static constexpr int type = Type;
    std::string text{};
    void fields(Fields& f) { f(text); }
};
// The number means something else in each alias, so its sense has to be taken from the message and
// not from this template.
template <int Type>
struct FamilyNumber {
    static constexpr int type = Type;
    int32_t number = 0;
    void fields(Fields& f) { f(number); }
};
template <int Type>
struct FamilyId {
    static constexpr int type = Type;
    Long id{};
    void fields(Fields& f) { f(id); }
};

using CG_FamilyStronghold_IsFamilyMessage = Empty<9211>;
struct GC_FamilyStronghold_IsFamilyMessage {
    static constexpr int type = 9212;
    bool isMember = false;
    void fields(Fields& f) { f(isMember); }
};

using CG_FamilyStronghold_PanelMessage = Empty<9181>;
struct GC_FamilyStronghold_PanelMessage {
    static constexpr int type = 9182;
    std::string familyName{}, notice{};
    // Differs from myPosition, which is the post he holds: this one tells of a promotion, and 0
    // matches no post.
    int32_t positionStatus = 0;  // the post that he has just been raised to
    int32_t myPosition = 0;
    int32_t thisActive = 0, previousActive = 0;
    ClaimState status{};  // of last week's reward
    void fields(Fields& f) { f(familyName, notice, positionStatus, myPosition, thisActive, previousActive, status); }
};

using CG_FamilyStronghold_CreateMessage = FamilyText<9183>;
using GC_FamilyStronghold_CreateMessage = Empty<9184>;

using CG_FamilyStronghold_ListMessage = FamilyText<9185>;  // an id as it was typed; "" for all
struct GC_FamilyStronghold_ListMessage {
    static constexpr int type = 9186;
    struct Family {
        Long id{};
        // The list is searched by a text, but joining takes the id above, so keep the id with the
        // row that is shown.
        std::string name{}, head{};
        int32_t level = 0, members = 0, cap = 0, needLevel = 0, needVip = 0;
        void fields(Fields& f) { f(id, name, head, level, members, cap, needLevel, needVip); }
    };
    std::vector<Family> families{};
    void fields(Fields& f) { f(families); }
};
using CG_FamilyStronghold_JoinMessage = FamilyId<9187>;
using GC_FamilyStronghold_JoinMessage = Empty<9188>;

struct FamilyMember {
    Long uid{};
    std::string name{};
    // Starts as the lowest post, 3, so an entry without a post set grants no rank.
    int32_t level = 0, post = FAMILY_MEMBER;
    Long contribution{};
    void fields(Fields& f) { f(uid, name, level, post, contribution); }
};
using CG_FamilyStronghold_InfoMessage = Empty<9189>;
struct GC_FamilyStronghold_InfoMessage {
    static constexpr int type = 9190;
    Long id{};
    std::string name{};
    int32_t level = 0;
    Long exp{};
    std::vector<FamilyMember> members{};
    void fields(Fields& f) { f(id, name, level, exp, members); }
};

struct FamilyApplicant {
    Long uid{};
    std::string name{};
    // The applicant's own levels; the fields of the same names in the message below are the ones
    // required.
    int32_t level = 0, vipLevel = 0;
    void fields(Fields& f) { f(uid, name, level, vipLevel); }
};
using CG_FamilyStronghold_ApplyMessage = Empty<9191>;
struct GC_FamilyStronghold_ApplyMessage {
    static constexpr int type = 9192;
    int32_t level = 0, vipLevel = 0;  // that an applicant needs
    std::vector<FamilyApplicant> applicants{};
    void fields(Fields& f) { f(level, vipLevel, applicants); }
};
struct CG_FamilyStronghold_UpdateApplyMessage {
    static constexpr int type = 9193;
    // Both values travel together, so to change one the other must be filled in with its present
    // value, or it is sent as 0.
    int32_t level = 0, vipLevel = 0;
    void fields(Fields& f) { f(level, vipLevel); }
};
using GC_FamilyStronghold_UpdateApplyMessage = Empty<9194>;
using CG_FamilyStronghold_CleanApplyMessage = Empty<9195>;
using GC_FamilyStronghold_CleanApplyMessage = Empty<9196>;
struct CG_FamilyStronghold_DisposeApplyMessage {
    static constexpr int type = 9197;
    Long uid{};
    // False turns the applicant down, and that is also what an untouched message does.
    bool accept = false;
    void fields(Fields& f) { f(uid, accept); }
};
using GC_FamilyStronghold_DisposeApplyMessage = Empty<9198>;

struct CG_FamilyStronghold_DisposeMemberMessage {
    static constexpr int type = 9199;
    // These are not the values of FamilyPost, though two of them agree: makeElder and GREAT_ELDER
    // are 2, makeOrdinary and FAMILY_MEMBER are 3. But 1 expels here and is the head there, and
    // handOver is 4, which is no post.
    enum Action : int32_t { expel = 1, makeElder, makeOrdinary, handOver };
    Long uid{};
    // Starts as expel, so set it explicitly; a message with only the uid filled in would throw
    // that member out.
    int32_t action = expel;
    void fields(Fields& f) { f(uid, action); }
};
using GC_FamilyStronghold_DisposeMemberMessage = Empty<9200>;

using CG_FamilyStronghold_RewardMessage = FamilyNumber<9201>;  // the row that he chooses
using GC_FamilyStronghold_RewardMessage = Empty<9202>;
using CG_FamilyStronghold_UpdateNoticeMessage = FamilyText<9203>;
using GC_FamilyStronghold_UpdateNoticeMessage = Empty<9204>;
