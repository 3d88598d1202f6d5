#pragma once
#include "vo/legendVo.h"

// The player's legend items. Each is either in `legendList` or in `legendOnHero`; one object stands for one item.
namespace LegendUtil {

LegendRef store(const LegendBean&);         // brings its record up to date, or adds one
LegendRef getItemByLongId(const Long& id);  // null: not held
LegendRef wornBy(const Long& heroId);       // null: he wears none
std::vector<LegendRef> allItems();
void dropItem(const Long& id);

void equipOnHandle(const Long& heroId, const Long& id);  // what he wore before lies in the bag again
void equipOffHandle(const Long& heroId);

}  // namespace LegendUtil
