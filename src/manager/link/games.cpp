#include "manager/link/games.h"

#include "base/launch.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"

void LinkManager::toEatRankPanel(int status) {
    Link{.panel = 518}.go(given(status), [] { ask(32609, Launch.sNum, UserData.uId); });
}
