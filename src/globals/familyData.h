/*
 * Shares the player's own post and the member list of his family, with a test for its two leading
 * posts.
 */
#pragma once
#include "net/message/family.h"

struct FamilyDataState {
    int32_t myPosition = 0;  // a FamilyPost; 0: not known yet
    std::vector<FamilyMember> numberList;
    bool isOfficer() const { return myPosition == FAMILY_HEAD || myPosition == GREAT_ELDER; }
};
inline FamilyDataState FamilyData;
