/*
 * Sorts the heroes in place; those equal in all three keys keep their order.
 */
#include "globals/userData.h"

#include <tuple>

#include "vo/heroVo.h"

void UserDataState::sortHeroes() {
    std::ranges::stable_sort(hero, std::greater(),
                             [](const HeroRef& one) { return std::tuple(one->grade, one->trait, one->level); });
}
