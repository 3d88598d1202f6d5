#pragma once
#include "../game.h"
#include "net/message/family.h"

// The families of the sample world. A character of the first server heads the first of them from the start; the order
// `family=head|elder|member|none` puts him elsewhere.
struct Family {
    Long id{};
    std::string name{}, notice{};
    int32_t level = 1, activity = 0, lastActivity = 0, needLevel = 0, needVip = 0;
    Long exp{};
    std::vector<FamilyMember> members{};
    std::vector<FamilyApplicant> applicants{};

    FamilyMember* member(Long uid);
    void fields(Fields& f) {
        f(id, name, notice, level, activity, lastActivity, needLevel, needVip, exp, members, applicants);
    }
};
std::vector<Family>& families();

// A request of a member, with his family and his own entry in it.
struct FamilyVisit : Visit {
    Family& family;
    FamilyMember& me;
    const int replyId;

    bool isOfficer() const { return me.post != FAMILY_MEMBER; }
    void refuse(int code) { reply.refuse(replyId, code); }
    void contribute(int32_t points);
};
Serves servesKin(int request, std::function<void(FamilyVisit&)>);  // refuses whoever has no family
