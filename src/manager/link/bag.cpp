#include "manager/link/bag.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "ui/common/newGuide.h"

void LinkManager::toBag() { Link{.panel = 3, .shows = true}(); }
void LinkManager::buyMax(int kind) { ask(11012, kind); }
void LinkManager::toUseProp(int tokenType, int costNum, int time, const BagItemVo& item, int battleNum) {
    Link{.load = {"MallAssets"}, .panel = 28}(tokenType, costNum, time, item, battleNum);
}
