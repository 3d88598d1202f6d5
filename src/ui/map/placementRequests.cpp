#include "ui/map/placementRequests.h"

#include "globals/duplicateData.h"
#include "net/message/placement.h"
#include "net/serviceManager.h"
#include "ui/map/mapManager.h"
#include "ui/scene/sceneType.h"

namespace {

template <class Layout, class InCopy = Layout>
void ask(const PlacementIds& ids, const Layout& what, const InCopy& inCopy, const Answer& answer = {}) {
    if (!MapManager::mayPlace()) return answer.refused(0);
    const auto sendAs = [&](int type) { send({type, bodyOf(what)}, wholeRun(), answer); };
    switch (SceneType.curType) {
        case scenes::MAIN:
            return sendAs(ids.home);
        case scenes::DIE_WORLD:
            return sendAs(ids.dieWar);
        case scenes::HIDE_PASS_SCENE:
            return sendAs(ids.hiddenMap);
        case scenes::DUPLICATE_WORLD_SCENE:
            return send({ids.specialCopy, bodyOf(CopyPlacement<0, InCopy>{inCopy, DuplicateData.mapId})}, wholeRun(),
                        answer);
    }
}
template <class Layout>
void ask(const PlacementIds& ids, const Layout& what, Answer::Refused refused = {}) {
    ask(ids, what, what, {.refused = std::move(refused)});
}

}  // namespace

void PlacementRequests::insertTower(const Long& heroOrBuilding, GridPoint at, Answer::Refused refused) {
    ask(INSERT_TOWER, HeroPlace{heroOrBuilding, at.x, at.y}, std::move(refused));
}
void PlacementRequests::insertHero(const Long& heroId, GridPoint at, Answer::Refused refused) {
    ask(INSERT_HERO, HeroPlace{heroId, at.x, at.y}, std::move(refused));
}
void PlacementRequests::removeHero(const Long& heroId, GridPoint at) {
    ask(REMOVE_HERO, HeroPlace{heroId, at.x, at.y}, CellAt{at.x, at.y});
}
void PlacementRequests::removeTower(int towerId, GridPoint at) {
    ask(REMOVE_TOWER, TowerPlace{towerId, at.x, at.y}, CellAt{at.x, at.y});
}
void PlacementRequests::transformTower(int nextTowerId, GridPoint at, Call heroTooLow) {
    constexpr int HERO_TOO_LOW = -8978;
    const TowerPlace next{nextTowerId, at.x, at.y};
    ask(TRANSFORM_TOWER, next, next, {.refused = [heroTooLow = std::move(heroTooLow)](int result) {
            if (result == HERO_TOO_LOW) heroTooLow();
        }});
}
