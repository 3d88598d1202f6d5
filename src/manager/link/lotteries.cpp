#include "manager/link/lotteries.h"

#include "globals/userData.h"
#include "ui/common/newGuide.h"

void LinkManager::toPub() {
    if (UserData.inTutorial()) NewGuide::getInstance().fullScreenMask();
    Link{.load = {"MallAssets", "heroGetMovie PubEffect CrazyCardEffect PubEffect2"}, .panel = 8, .shows = true}();
}
