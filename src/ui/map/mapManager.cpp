/*
 * Lays out each kind of map on the battlefield: home, a friend's home, dungeons and the various
 * war scenes. Each update first clears the old map and names the new scene, then places towers,
 * picture, free cells and walking grid, and lastly the heroes. Maps from the map table share
 * layOut(); the six year war and the parade have tables of their own and come with manned towers.
 * CurrentMap, Placements and UserData carry the state between these steps. Two hooks set at
 * startup tell the background loader what the current map needs.
 */
#include "ui/map/mapManager.h"

#include "com/zolt/events/eventManager.h"
#include "data/building.h"
#include "data/combat.h"
#include "data/parade.h"
#include "data/sixYearWar.h"
#include "globals/duplicateData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "modules/paradeWar/data/paradeData.h"
#include "net/message/heroList.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/battleCast.h"
#include "ui/common/npcManager.h"
#include "ui/common/session.h"
#include "ui/map/battlefield.h"
#include "ui/map/placement.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/monster.h"
#include "ui/units/unitsManager.h"
#include "util/duplicateUtils.h"
#include "util/heroBuilders.h"
#include "util/heroUtil.h"
#include "util/waveUtil.h"
#include "vo/petAppend.h"

namespace {

void title(const MapTitle& title) { EventManager::dispatchEvent(GameEvent(GameEvent::MAP_CHANGED, title)); }

void clearFor(int scene) {
    // The old map goes before the new scene is named, so nothing of it counts as belonging to the
    // new one.
    MapManager::clear();
    CurrentMap.scene = scene;
    DuplicateData.isDupFight = scene == SceneType.DUPLICATE_WORLD_SCENE;
    if (scene != SceneType.MAIN) GlobalVarData.isBackFromDieWar = true;  // home has to be laid out again
}

// What all maps of the map table have in common. False: this one has no row, and its towers stand on the old picture.
bool layOut(const MapBean& bean) {
    // Taken over even if the map has no row, since placing the heroes reads this list.
    Placements.herosHadDispatch = bean.heroInUse;
    // Towers come before the free cells, because the loop below leaves out each cell that
    // towerHadBuild knows.
    for (const auto& [towerId, x, y] : bean.towersHadBuild) MapManager::addTower(towerId, {x, y});
    // A missing row leaves null here, which tells later steps such as initNpcWalk() that there are
    // no paths to read.
    CurrentMap.mapData = mapData().find(bean.mapId);
    if (!CurrentMap.mapData) return false;
    const MapTemplateData& map = *CurrentMap.mapData;
    battlefield().updateMapImg(map.imgKey, map.movie);
    Monster::domainKey = map.monsterDomainType;
    for (const GridPoint cell : map.mapSpace)
        if (!Placements.towerHadBuild.contains(cell)) battlefield().addMapSpace(cell, map.spaceImage);
    CurrentMap.grid.upMapData(map.protagonistWalkingPath);
    return true;
}

void addStarterTower() {
    constexpr GridPoint PLACE{9, 9};
    constexpr int HERO = 120004;
    UnitsManager::addTower(1, PLACE);
    UnitsManager::addHeroToTower(HeroUtil::getHeroVo(HERO), PLACE);
}

void layOutHome(const MapBean& bean) {
    // Only a player still at wave 1 whose map holds no tower gets this one.
    if (UserData.maxWaveId == 1 && bean.towersHadBuild.empty()) addStarterTower();
    if (layOut(bean)) {
        MapManager::showTitle(*CurrentMap.mapData, bean.waveId);
        battlefield().updateMapSpace();
        UnitsManager::initTowerBlood();
    }
    // Runs even without a row; then the lord appears but no townspeople.
    MapManager::initNpcWalk();
}

void placeHeroes() {
    // An answer may come while the player is visiting a friend, and his own heroes must not be put
    // on that map.
    if (!UserData.isFriendHome) MapManager::heroListData();
}
void askForHeroes() {
    const auto unanswered = [](int feedback) {
        constexpr double PAUSE = 5000;
        // Placing goes on with the heroes known so far, as heroListData() also reports the end of
        // the refresh that a battle start waits for. Only a lost request is repeated; other
        // refusals end here.
        placeHeroes();  // a battle may wait for it
        if (feedback == Feedback::LOST) Session::askLater(wholeRun(), PAUSE, askForHeroes);
    };
    send(CG_Loading_HeroMessage{}, wholeRun(), {.done = placeHeroes, .refused = unanswered});
}

// The map has told who they are. They come at once where they are known, and again with the server's answer.
void loadHeroes() {
    // Filled before any answer, so the heroes on the map already count as in use while the list is
    // on its way.
    UserData.curMapHeroInUse.clear();
    for (const auto& place : Placements.herosHadDispatch) UserData.curMapHeroInUse.push_back(place.heroId);
    if (CurrentMap.hadInitHero) MapManager::heroListData();
    askForHeroes();
}

// What loading in advance asks of the map.
const struct Loading {
    // Building this object at program start sets both hooks, so they are in place before any map
    // is laid out.
    Loading() {
        // Gathers the skills that may be seen in a fight here: those of manned towers, of heroes
        // sent out, of items in a duplicate fight, of the pet and of the parade. The same skill
        // may be listed twice.
        battleCast = [] {
            BattleCast cast{.monsterKind = Monster::domainKey};
            for (const auto& [cell, skill] : Units.skillHeroHadIn) cast.towerSkills.push_back(skill);
            for (const auto& place : Placements.herosHadDispatch)  // they may still be on their way into the towers
                if (const HeroRef hero = HeroUtil::getHeroByHeroID(place.heroId))
                    cast.towerSkills.push_back(hero->skillId);
            if (DuplicateData.isDupFight)
                for (const auto& [item, skill] : DuplicateUtils::itemSkills(DuplicateData.mapId))
                    cast.towerSkills.push_back(skill);
            if (const auto* skill = skillData().find(PetAppend.pveId())) cast.petSkillDomain = skill->domainKey;
            if (SceneType.curType == SceneType.PARADE_WARMAIN_SCENE) cast.paradeSkills = ParadeData.skillList;
            return cast;
        };
        BackgroundLoadManager.mapArrived = [](int mapId) {
            const auto* map = mapData().find(mapId);
            // Both pointers lead into the same table, so being equal means that this map is still
            // the current one. A picture that arrives for a map already left changes nothing.
            if (map && map == CurrentMap.mapData) battlefield().updateMapImg(map->imgKey, map->movie);
        };
    }
} loading;

}  // namespace

void MapManager::loadTowers(Life& life, const MapBean& bean, Call loaded) {
    // Two towers of level 3 give {1, 3, 3}. Level 1 is there even for an empty map, and a tower
    // that the building table does not know adds nothing.
    std::vector<int> levels{1};  // for every new one
    for (const auto& tower : bean.towersHadBuild)
        if (const auto* building = buildingData().find(tower.towerId)) levels.push_back(building->level);
    BackgroundLoadManager.loadTowers(life, levels, std::move(loaded));
}

void MapManager::updateMyHomeMap(const MapBean& bean) {
    // Set before the layout, and read by HomeMap when it asks for the map again.
    UserData.curMapId = bean.mapId;
    UserData.curWaveId = bean.waveId;
    clearFor(SceneType.MAIN);
    layOutHome(bean);
    // Comes last: it needs the list of heroes that layOut() has taken from the map, and towers to
    // put them in.
    loadHeroes();
}

void MapManager::updateFriendHomeMap(const MapBean& bean, const std::vector<Manned>& towers) {
    // layOut() overwrites this list with the one from the friend's map, so it is kept aside and
    // put back afterwards.
    auto ownPlaces = Placements.herosHadDispatch;  // his own heroes stay where they are
    // Scene 0 matches no scene in which mayPlace() would allow clicks.
    clearFor(0);
    layOutHome(bean);
    Placements.herosHadDispatch = std::move(ownPlaces);
    // These heroes go straight to the towers and are not entered in heroInDic, which is about the
    // player's own.
    for (const auto& [towerId, cell, hero] : towers) UnitsManager::addHeroToTower(hero, cell);
}

void MapManager::updateDungeon(const MapBean& bean, int difficulty) {
    UserData.curMapId = bean.mapId;
    UserData.curWaveId = bean.waveId;
    clearFor(SceneType.BATTLE);
    if (layOut(bean)) {
        title({.difficulty = difficulty, .des = CurrentMap.mapData->des, .name = CurrentMap.mapData->name});
        UnitsManager::initTowerBlood();
    }
    loadHeroes();
    // Set only after loadHeroes(), so the first dungeon waits for the server's answer, while later
    // maps place their heroes at once as well.
    CurrentMap.hadInitHero = true;
}

void MapManager::updateDieWarMap(const MapBean& bean) {
    clearFor(SceneType.DIE_WORLD);
    if (layOut(bean)) {
        UnitsManager::initZhuGongPosition();
        UnitsManager::initTowerBlood();
    }
    // Has to come before heroListData(), which resets pveWarStartSign. The other way round, the
    // walkers would appear although a battle is about to begin.
    initNpcWalk();
    // Places the heroes from what is known and does not ask the server for the list, unlike home
    // and dungeons.
    heroListData();
}

void MapManager::updateHidePassMap(const MapBean& bean) {
    clearFor(SceneType.HIDE_PASS_SCENE);
    if (layOut(bean)) UnitsManager::initZhuGongPosition();
    initNpcWalk();
    heroListData();
}

void MapManager::updateDuplicateWarMap(const MapBean& bean) {
    clearFor(SceneType.DUPLICATE_WORLD_SCENE);
    if (layOut(bean)) UnitsManager::initZhuGongPosition();
    initNpcWalk();
    heroListData();
}

void MapManager::updateSixMap(int mapId, const std::vector<Manned>& towers) {
    clearFor(SceneType.SIX_YEAR_WAR_SCENE);
    // The towers do not depend on the map's row, so they stand even if it is not found below. They
    // bypass MapManager::addTower(), which would enter them among the player's own placements.
    for (const auto& [towerId, cell, hero] : towers) {
        UnitsManager::addTower(towerId, cell);
        UnitsManager::addHeroToTower(hero, cell);
    }
    const auto* map = sixYearmapData().find(mapId);
    if (!map) return;
    title({.wave = map->id, .des = std::to_string(map->id), .name = map->name});
    battlefield().updateMapImg(map->imgKey, map->movie);
}

void MapManager::updateParadeMap(int siteId, const std::vector<Manned>& towers) {
    clearFor(SceneType.PARADE_WARMAIN_SCENE);
    for (const auto& [towerId, cell, hero] : towers) {
        UnitsManager::addTower(towerId, cell);
        UnitsManager::addHeroToTower(hero, cell);
    }
    // No overlay is named here; clearFor() has already emptied the one of the map before.
    if (const auto* site = paradeMapSiteData().find(siteId)) battlefield().updateMapImg(site->imgKey);
}

void MapManager::showTitle(const MapTemplateData& map, int waveId) {
    title({.wave = WaveUtil::placeOnMap(map.id, waveId), .des = map.des, .name = map.name});
}
void MapManager::initNpcWalk() {
    // The sign means that a battle is to begin, and then nobody walks about.
    if (UserData.pveWarStartSign) return;
    UnitsManager::addZhuGongNPC();
    // The townspeople need the paths from the map's row, and are left out during the tutorial.
    if (!UserData.inTutorial() && CurrentMap.mapData) NpcManager::init(CurrentMap.mapData->pathIds);
}

bool MapManager::mayPlace() {
    // The scene on show and the one the map was laid out for have to agree. They differ while a
    // new map is still awaited, and a click would then act on the old one.
    return scenes::shows(scenes::CELLS_REACT) && CurrentMap.scene == SceneType.curType && !UserData.isFriendHome;
}

void MapManager::clear() {
    // Comes first: it drops the building clips under way, so that none of them raises a tower on
    // the map that follows. herosHadDispatch is left as it is.
    clearPlacements();
    battlefield().clear();
    UnitsManager::removeAllTower();
    UIManager::hideTowerAttackRange();
}
