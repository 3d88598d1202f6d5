#pragma once
#include <map>

#include "data/finalPvP.h"
#include "vo/equipVo.h"
#include "vo/heroVo.h"
#include "vo/roleVo.h"

// The heroes of a tournament, who are equally strong for all players. Each mode makes its own.
//     const TemplateRoster roster(finalPvPHeroData());
struct TemplateRoster {
    static constexpr size_t SLOTS = 9;
    using Worn = std::array<EquipRef, SLOTS>;  // null: the row has none

    TemplateRoster() = default;
    explicit TemplateRoster(const SparseList<FinalPvPHero>&);

    std::map<int, HeroRef> heroList;  // by the id of their row, which is their own id as well
    std::map<int, Worn> equipList;    // by hero code
};

namespace HeroTemplateUtil {
std::vector<WuXingBean> getWuXingBean();  // the five elements that all have there
std::vector<int> choices(int type);       // what may be picked: 1 banners, 2 and 3 skills
}  // namespace HeroTemplateUtil
