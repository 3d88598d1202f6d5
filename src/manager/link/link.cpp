/*
 * Carries out every Link: checks the gate, loads packages, goes to the scene or window, hands over
 * data and sends requests. Link::go sets the order and leaves each effect to the LinkWorld that
 * linkWorld() returns, so another world put in by useLinkWorld sees the same steps. Loading may
 * outlast the call, so the steps after it run in a callback with its own copy of the row. A
 * missing scene or unfitting data ends the callback early, and what was done before stays done.
 */
#include "manager/link/link.h"

#include <iterator>
#include <sstream>
#include <vector>

#include "base/debugLog.h"
#include "base/lang.h"
#include "base/number.h"
#include "globals/pvpFight.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "manager/link/openings.h"
#include "net/httpServerManager.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadRun.h"
#include "ui/common/session.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "util/stringUtil.h"

namespace {

// Not owned; whoever sets it must keep it alive until it is replaced or reset to null.
LinkWorld* replaced = nullptr;

// Splits at white space, so "A  B" gives A and B, and an empty string gives no names at all.
LoadRun::Names split(std::string_view names) {
    std::istringstream stream{std::string(names)};
    return {std::istream_iterator<std::string>(stream), {}};
}

// With none the callback runs at once, inside this call; otherwise it is passed on to the loader.
// For pvpFight the type is read here, so it must be set before the link is called.
void loadSet(Life& life, PackageSet set, Call loaded) {
    switch (set) {
        case PackageSet::none:
            return loaded();
        case PackageSet::lords:
            return LoadRun::loadZhugongAssets(life, RoleData.zhugongMcList(), std::move(loaded));
        case PackageSet::ownLord:
            return LoadRun::loadZhugongAssets(life, {toInt(RoleData.curXingXiangData().pic), 2}, std::move(loaded));
        case PackageSet::monsters:
            return LoadRun::loadMonsterAssets(life, std::move(loaded));
        case PackageSet::towers:
            return BackgroundLoadManager.loadTowers(life, {1, 2, 3, 4, 5}, std::move(loaded));
        case PackageSet::bossBattle:
            return LoadRun::loadBossBattleAssets(life, std::move(loaded));
        case PackageSet::worldBoss:
            return LoadRun::loadSuperBossWorldAssets(life, std::move(loaded));
        case PackageSet::pvpFight:
            return LoadRun::loadPvpAssets(life, PvpFight.type, {}, std::move(loaded));
        case PackageSet::single:
            return LoadRun::singleAssets(life, std::move(loaded));
    }
}

std::string name(int scene, uint32_t panelId) {
    return scene ? "Scene " + std::to_string(scene) : "Window " + std::to_string(panelId);
}

}  // namespace

// Both conditions must hold: with level 30 and wave 5, a player of level 30 whose best wave is 4
// is kept out.
bool Gate::isOpen() const { return UserData.level >= level && UserData.maxWaveId >= wave; }
bool Gate::pass() const {
    if (isOpen()) return true;
    // A silent gate refuses without a word. A key wins over the plain text, and its "{0}" becomes
    // the level; the wave is not passed on.
    if (notice != silent)
        linkWorld().tell(notice, key.empty() ? std::string(text) : substitute(getString(key), {level}));
    return false;
}

void Link::go(Showing showing, Call then) const {
    if (!gate.pass()) return;
    linkWorld().load(set, load, [link = *this, showing = std::move(showing), then = std::move(then)] {
        LinkWorld& world = linkWorld();
        const auto askAll = [&] {
            for (const Request& request : link.ask) {
                if (link.scene)
                    world.insistOnLast(request);  // nobody enters a scene again because it stays empty
                else
                    world.send(request);
            }
        };
        // Having nothing to show counts as success, so a row without data goes on.
        const auto show = [&] { return !showing.show || world.show(link.scene, link.panel, showing); };

        // Noted before any request leaves, even with askFirst, so that the reply finds its window
        // awaited.
        if (link.replyOpens) {
            awaitWindow(link.replyOpens);
            noteOpening(link.replyOpens, sceneLife(), link.ask);
        }
        if (link.askFirst) askAll();
        if (link.showFirst && !show()) return;
        if (link.scene) {
            if (!world.enter(link.scene)) return;
            noteEntering(link.ask);
        }
        if (link.panel) {
            world.open(link.panel, link.centre);
            // Looked up again because open() reports no failure. A missing window is merely
            // logged, and if there is nothing to show, the requests below still go out.
            if (auto* const window = UIManager::getPanelByID(link.panel))
                noteOpening(link.panel, window->shown, link.ask);
        }
        if (!link.showFirst && !show()) return;
        // Comes before the requests, unless askFirst has already sent them.
        if (then) then();
        if (!link.askFirst) askAll();
    });
}

bool showIn(uint32_t panelId, const Showing& showing) { return linkWorld().show(0, panelId, showing); }
bool isOpen(uint32_t panelId) {
    const auto* const window = UIManager::getPanelByID(panelId);
    return window && window->isOpened;
}

LinkWorld& linkWorld() {
    static LinkWorld game;
    return replaced ? *replaced : game;
}
// Null brings back the game's own world.
void useLinkWorld(LinkWorld* other) { replaced = other; }

void LinkWorld::load(PackageSet set, const Packages& own, Call loaded) {
    // The shared set comes first and the own packages follow. The names are views that are split
    // after the set has loaded, so they must point to text that lasts, such as literals.
    loadSet(sceneLife(), set, [own, loaded = std::move(loaded)] {  // a wish ends with the scene that it came from
        LoadRun::loadResources(sceneLife(), split(own.assets), split(own.domains), loaded);
    });
}
bool LinkWorld::enter(int scene) {
    const bool isThere = SceneManager::hadRegister(scene);
    if (isThere)
        SceneManager::enter(scene);
    else
        debugLog(name(scene, 0) + " does not exist yet");
    return isThere;
}
void LinkWorld::open(uint32_t panelId, bool centre) {
    if (UIManager::getPanelByID(panelId))
        UIManager::openPanel(panelId, centre);
    else
        debugLog(name(0, panelId) + " does not exist yet, or its activity is closed");
}
bool LinkWorld::show(int scene, uint32_t panelId, const Showing& showing) {
    Counted* place = UIManager::getPanelByID(panelId);
    // The scene wins if a row names both a scene and a window.
    if (scene) place = SceneManager::getGameScene(scene);
    // Tested first because show() casts to a reference, which throws if the place does not show
    // such data.
    if (place && showing.fits(*place)) {
        showing.show(*place);
        return true;
    }
    debugLog(name(scene, panelId) + (place ? " does not show what it is given" : " is not there to be filled"));
    return false;
}
void LinkWorld::insistOnLast(const Request& request) { Session::insistOnLast(request, sceneLife()); }
// Without the :: the name would find this member, which takes no life. The request belongs to the
// whole run, while insistOnLast ties it to the scene.
void LinkWorld::send(const Request& request, FollowUp then) { ::send(request, wholeRun(), std::move(then)); }
void LinkWorld::askSide(const std::vector<int32_t>& question, FollowUp then) {
    HttpServerManager::getInstance().setMsg({question.begin(), question.end()}, Questions::visit, then);
}
void LinkWorld::tell(Gate::Notice notice, std::string_view text) {
    if (notice == Gate::error)
        ErrorTip::getInstance().alert(text);
    else
        AutoTip::addItem(text);
}
