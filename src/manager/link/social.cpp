#include "manager/link/social.h"

#include <set>

#include "data/kingdomTask.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "ui/common/loadRun.h"
#include "ui/scene/sceneManager.h"

void LinkManager::getMyFriendList(int page) { ask(10207, page); }
void LinkManager::toFriendsPanel(int page) { Link{.panel = 55, .ask = {{10207, page}}}(); }

void LinkManager::toNotice(int kind) {
    Link{.load = {"MallAssets"}}.then([kind] {
        if (!showIn(18, given(kind))) return;  // opens itself once there is something to read
        askSide({2, kind});
        ask(5762);
    });
}

void LinkManager::toRank() {
    Link{.load = {"MallAssets", "superMan"}, .panel = 36}.go(given(), [] {
        askSide({1, 1, 1, UserData.sectionIndex()});
    });
}
void LinkManager::toAllRankPanel() {
    Link{.panel = 481}.then([] { askSide({54, 1}); });
}

void LinkManager::toServerSelectPanel() {
    std::vector<std::string> servers;
    for (int i = 1; i <= 16; ++i) servers.push_back("game" + std::to_string(i));
    Link{.panel = 71}(servers);
}

void LinkManager::toKingDomPanel() {
    Link{.load = {"kingDomAssets", "npcWalk kingZgMc"}}.then([] {
        std::set<int> heroes;
        for (const auto& task : kingdomDic()) heroes.insert(task.heroCode);
        LoadRun::loadHeroMC(sceneLife(), {heroes.begin(), heroes.end()}, [] { Link{.panel = 534, .ask = {7224}}(); });
    });
}
