/*
 * Sends the player's wishes for towers and heroes to the server, in the message that belongs to
 * the current scene. The public functions pack their arguments into a layout and go through ask,
 * which refuses at once if nothing may be placed, and otherwise picks the message number by scene.
 * Nothing changes on the map here; that waits for the reply. When an answer is lost, or when a
 * placement is confirmed while the map of a copy is still being fetched, the map is asked for
 * again.
 */
#include "ui/map/placementRequests.h"

#include "globals/dieWarData.h"
#include "globals/duplicateData.h"
#include "globals/hidePassData.h"
#include "net/message/dieWar.h"
#include "net/message/hidePass.h"
#include "net/message/placement.h"
#include "net/message/specialCopy.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "ui/common/session.h"
#include "ui/kit/scene.h"
#include "ui/map/homeMap.h"
#include "ui/map/mapManager.h"
#include "ui/scene/sceneType.h"

namespace {

// Weak, so it expires by itself once nobody holds the guard made in askForMap any more.
std::weak_ptr<void> mapUnderWay;  // of a copy: what is placed meanwhile may not stand on it yet

void askForMap(int place) {
    if (place == SceneType.MAIN) return HomeMap::refresh();
    if (place != SceneType.curType) return;  // whoever enters it again asks for its map
    const auto guard = std::make_shared<int>();
    // Replaces the former guard, so that the newest request for a map is the one that counts.
    mapUnderWay = guard;
    const auto insist = [&](const Request& map) {
        anew([&] { Session::insistOnLast(map, sceneLife(), {.until = guard}); });
    };
    if (place == SceneType.DIE_WORLD) insist(CG_InDieWarMapMessage{.mapId = DieWarData.curMapId});
    if (place == SceneType.HIDE_PASS_SCENE) insist(CG_HiddenMap_InItMessage{{HidePassData.mapId, HidePassData.waveId}});
    if (place == SceneType.DUPLICATE_WORLD_SCENE) insist(CG_SpecialCopy_MapMessage{.mapId = DuplicateData.mapId});
}

template <class Layout, class InCopy = Layout>
void ask(const PlacementIds& ids, const Layout& what, const InCopy& inCopy, FollowUp told = {}) {
    // Nothing is sent, and the caller hears of it before ask returns, with 0 as the feedback.
    if (!MapManager::mayPlace()) return told.refused(0);
    // The scene is noted at the time of asking, since the player may be elsewhere when the answer
    // comes. The caller's own callback runs first, then the map is fetched anew if it was still
    // under way.
    const auto placed = [place = SceneType.curType, done = std::move(told.done)] {
        if (done) done();
        if (place != SceneType.MAIN && !mapUnderWay.expired()) askForMap(place);
    };
    // PlacedOn is made now, with the request, and comes back to the reply handlers, which compare
    // it with the map then shown.
    const FollowUp then{
        .done = placed, .refused = PlacementRequests::elseAskForMap(std::move(told.refused)), .carries = PlacedOn()};
    const auto sendAs = [&](int type) { send({type, bodyOf(what)}, wholeRun(), then); };
    switch (SceneType.curType) {
        case scenes::MAIN:
            return sendAs(ids.home);
        case scenes::DIE_WORLD:
            return sendAs(ids.dieWar);
        case scenes::HIDE_PASS_SCENE:
            return sendAs(ids.hiddenMap);
        // This scene wants the map's id as well, and may take a shorter layout; the other three
        // send the first layout unchanged.
        case scenes::DUPLICATE_WORLD_SCENE:
            return send({ids.specialCopy, bodyOf(CopyPlacement<0, InCopy>{inCopy, DuplicateData.mapId})}, wholeRun(),
                        then);
    }
}
template <class Layout>
void ask(const PlacementIds& ids, const Layout& what, FollowUp told = {}) {
    ask(ids, what, what, std::move(told));
}

}  // namespace

void PlacementRequests::askForMap() { ::askForMap(SceneType.curType); }
// Keeps the scene as it is when this is called, not when the refusal arrives. The caller's
// callback hears of each refusal; the map is fetched only after a lost answer.
FollowUp::Refused PlacementRequests::elseAskForMap(FollowUp::Refused refused) {
    return [place = SceneType.curType, refused = std::move(refused)](int feedback) {
        refused(feedback);
        if (feedback == Feedback::LOST) ::askForMap(place);
    };
}

void PlacementRequests::insertTower(const Long& heroOrBuilding, GridPoint at, FollowUp told) {
    ask(INSERT_TOWER, HeroPlace{heroOrBuilding, at.x, at.y}, std::move(told));
}
void PlacementRequests::insertHero(const Long& heroId, GridPoint at, FollowUp told) {
    ask(INSERT_HERO, HeroPlace{heroId, at.x, at.y}, std::move(told));
}
void PlacementRequests::removeHero(const Long& heroId, GridPoint at) {
    // The special copy gets the cell alone, the other scenes the hero's id too.
    ask(REMOVE_HERO, HeroPlace{heroId, at.x, at.y}, CellAt{at.x, at.y});
}
void PlacementRequests::removeTower(int towerId, GridPoint at) {
    ask(REMOVE_TOWER, TowerPlace{towerId, at.x, at.y}, CellAt{at.x, at.y});
}
void PlacementRequests::transformTower(int nextTowerId, GridPoint at, Call heroTooLow) {
    constexpr int HERO_TOO_LOW = -8978;
    const TowerPlace next{nextTowerId, at.x, at.y};
    // Other refusals pass without a word here, but a lost answer still leads to a new map, because
    // ask wraps this callback in elseAskForMap.
    const auto refused = [heroTooLow = std::move(heroTooLow)](int result) {
        if (result == HERO_TOO_LOW) heroTooLow();
    };
    ask(TRANSFORM_TOWER, next, next, {.refused = refused});
}
