#pragma once
#include <vector>

class HeroVo;
struct ComboSuitTemplateData;

struct SuitMember {
    int code = 0;
    bool owned = false;
    friend bool operator==(const SuitMember&, const SuitMember&) = default;
};

// One for each group of a hero's suit: first those that he has, at their best, then the least of those that he lacks.
std::vector<SuitMember> suitMembers(const ComboSuitTemplateData&, const HeroVo&);
