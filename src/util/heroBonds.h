#pragma once
#include "vo/heroVo.h"

// Bonds of a hero with equipment, jewelry or other heroes. The server says which bonds with heroes are active; those
// with equipment follow from what the hero wears at the moment.
namespace HeroUtil {

struct ComboSuitBean {  // the bonds of one hero as the server sends them
    Long heroId;
    std::vector<ComboSuitSingleBean> comboSuitList;
    ComboSuitData rooms;
};
void updateHeroComboSuit(const std::vector<ComboSuitBean>&);

void judgeBonds(HeroVo&);  // tells nobody, unlike the next two
void invalidateComboSuitAppend(HeroVo&);
void invalidateComboSuitAppend(const Long& heroId);  // a hero that is not held changes nothing

std::vector<HeroRef> getHeroComboSuitHeroList(const HeroVo&);     // the partners that the server names
std::vector<HeroRef> getHeroAllComboSuitHeroList(const HeroVo&);  // all who could be one

}  // namespace HeroUtil
