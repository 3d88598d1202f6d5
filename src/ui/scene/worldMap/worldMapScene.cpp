/*
 * Runs the world map scene, from loading its assets to sending the player to the wave he picks.
 * enter() loads, builds the views on the first visit only, and calls arrive(), which selects the
 * current map and asks the server for visitors and copy areas. Selecting a map sets _map, fills
 * the wave bar and requests the stars, which showStars() takes only if they belong to that map.
 * Picking a wave leads to enterMainScene() or to the quick battle panel. exit() empties the views
 * but keeps them for the next visit.
 */
#include "ui/scene/worldMap/worldMapScene.h"

#include "base/clock.h"
#include "base/lang.h"
#include "com/zolt/frame.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/wave.h"
#include "globals/campaignData.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/hidePassData.h"
#include "globals/localCacheData.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/campaign.h"
#include "manager/link/home.h"
#include "manager/link/linkWorld.h"
#include "manager/link/openings.h"
#include "manager/link/social.h"
#include "manager/tooltipManager.h"
#include "net/message/dieWar.h"
#include "net/message/hidePass.h"
#include "net/message/sweep.h"
#include "net/message/worldMap.h"
#include "net/serviceManager.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadRun.h"
#include "ui/common/newGuide.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/kit/ask.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/veil.h"
#include "ui/map/mapManager.h"
#include "ui/scene/worldMap/copyLayer.h"
#include "ui/scene/worldMap/mapAreaLayer.h"
#include "ui/scene/worldMap/waveLayer.h"
#include "ui/scene/worldMap/waveStarShowLayer.h"
#include "util/stringUtil.h"

namespace {

constexpr const char* PICTURE = "map/worldMap.jpg";
constexpr int WAVES_OF_MAP = 20;

std::string chapterPackage() { return "chapter" + std::to_string(UserData.sectionIndex()); }

std::vector<AssetFile> files() {
    std::vector<AssetFile> all{{.file = "WorldMapAssets", .type = RequestType::ASSETS},
                               {.file = "VisitAssets", .type = RequestType::ASSETS},
                               {.file = "hideMapMovie"},
                               {.file = PICTURE, .type = RequestType::ASSETS, .text = "initWorldMap"}};
    // The animations are fetched only when showNews() may need them, so the flags must still be up
    // here; arrive() has them lowered later.
    if (CampaignData.hadNewChapter) all.push_back({.file = chapterPackage(), .text = "initChapterMap"});
    if (CampaignData.hadNewMap) all.push_back({.file = "worldMap", .text = "initPassMap"});
    return all;
}

void enterHidePass() {
    // With 20 waves to a map and 10 maps to a chapter, five chapters hold 1000 waves, so 1001 is
    // the first of the sixth.
    constexpr int OPEN_WAVE = 1001;
    if (UserData.maxWaveId < OPEN_WAVE) return ErrorTip::getInstance().alert("Chưa đạt yêu cầu, cần nỗ lực hơn!");
    ask(CG_HiddenMap_InItMessage{HidePassData.mapId, HidePassData.waveId});
}

void refreshVisitors() {
    askOnce(sceneLife(), LocalCacheData.costRefreshHero,
            substitute(getString("wordMap_info1"), {GlobalVarData.mapHeroNeedGold}),
            CG_VisitHero_ListMessage{.mode = 1});
}

}  // namespace

WorldMapScene::WorldMapScene() {
    addChild(_bg);
    addChild(_content);
    drawVeil(_news->graphics());
}
// Defined here, where the types that the header only declares are complete.
WorldMapScene::~WorldMapScene() = default;

void WorldMapScene::enter() {
    if (!_bg->picture()) _bg->show("worldmap_bg");
    if (_bg->picture()) _bg->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 75.0, 400});
    SoundManager::playMusic(randomNumber() < 0.5 ? "dorvakelin/World" : "dorvakelin/World2", 0);
    LoadRun::load(current, files(), [this] {
        if (!_mapAreaLayer) build();
        arrive();
    });
}

void WorldMapScene::exit() {
    removeChild(_news);
    _news->removeChildren();
    if (_ambience) _ambience->clear();
    if (_waveLayer) _waveLayer->clear();
    if (_copyLayer) _copyLayer->clear();
    if (_mapAreaLayer) _mapAreaLayer->clear();
    // Lets a late star reply be dropped by showStars(), and the same map be selected again on the
    // next visit, which selectMap() would otherwise skip.
    _map = nullptr;
    SoundManager::stopMusic();
}

void WorldMapScene::build() {
    const auto found = Resources.loadCache.find(ResourcePath.in("", PICTURE, ""));
    if (found != Resources.loadCache.end()) {
        _bg->scale(1);
        _bg->picture(found->second);
        _bg->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    }
    constexpr double AMBIENCE = 760, BAR = 147;
    // Centres the animation: at a width of 1000 and a scale of 1 it starts at 120.
    _ambience = _content->put(make<SWFLoader>(), {(Global.GAME_WIDTH() - AMBIENCE * Global.SCALE_WIDTH()) / 2, 0});
    _ambience->scaleX = Global.SCALE_WIDTH();
    _ambience->mouseEnabled = _ambience->mouseChildren = false;
    _mapAreaLayer = _content->put(make<MapAreaLayer>([this](int mapId) { selectMap(mapId); }), {});

    const double top = Global.GAME_HEIGHT - BAR;
    _waveLayer = _content->put(make<WaveLayer>([this](size_t place) { selectWave(place); }), {0, top});
    _waveLayer->dungeonBtn->clickCallback = [this](Button&) {
        // Map 12 gives 100000 + 1200 + 10 = 101210.
        LinkManager::toTranScriptPanel(100000 + _selectedMapId * 100 + 10);
    };
    // Here the wave bar has the width to itself; elsewhere the copy layer stands at its right.
    // _copyLayer stays null on this platform, so each later use tests it.
    if (Launch.platform == PlatformParam.FACE_BOOK) {
        _waveLayer->x = (Global.GAME_WIDTH() - _waveLayer->width()) / 2;
    } else {
        _waveLayer->x = -20 + Global.STAGE_MOVECENTER();
        _copyLayer = _content->put(make<CopyLayer>(), {_waveLayer->x + _waveLayer->width(), top});
    }
    buildSide();
    onClick([this](const Event& event) { _mapAreaLayer->removePopMenu(event.target); });
}

void WorldMapScene::buildSide() {  // beneath each other at the right edge
    const double left = Global.GAME_WIDTH() - 110.0;
    const auto island = _content->clip({"HideMapMovie", "hideMapMovie"}, {left, 90});
    island->gotoAndPlay(1);
    island->handCursor = true;
    island->onClick(enterHidePass);
    tooltip(*island,
            "Thần Bí Đảo<br>đến Hoa Dương-Chương 6 có thể vào.<br>tiêu hao Thuyền Phiếu và Bạc.<br/>rơi Đạo Cụ hiếm.");

    _refresh = _content->button({.at = {left, 190}, .word = "worldmap_wordRefresh"}, refreshVisitors);
    tooltip(*_refresh, getString("wordMap_info"), 100);
    _content->text({.at = {left, 220}, .width = 66, .color = 0xffd800, .size = 11, .align = "center"})
        ->text(std::to_string(GlobalVarData.mapHeroNeedGold));
    _waveStarShowLayer = _content->put(make<WaveStarShowLayer>(), {left, 260});
}

void WorldMapScene::arrive() {
    _selectedWaveId = UserData.curWaveId;
    _mapAreaLayer->update();  // selects the map that he is on
    _ambience->load(ResourcePath.getMapEffect("worldMapMovie"));
    askWithScene([this] {
        Session::insistOnLast(CG_VisitHero_ListMessage{}, current, {.until = _refresh->off()});
        if (_copyLayer) Session::insistOnLast(CG_DieWarListMessage{}, current);
    });
    after(current, 1, [this] { showNews(); });  // it may lead home, which is no way to enter a scene
}

// What the last battle has opened. The player watches, and then goes there.
void WorldMapScene::showNews() {
    // Read and lowered in one step, so that the news plays once. A new map comes before a new
    // chapter, whose flag is then left as it was.
    const bool newMap = std::exchange(CampaignData.hadNewMap, false);
    if (!newMap && !std::exchange(CampaignData.hadNewChapter, false)) return;
    addChild(_news);
    const auto end = [this, newMap] {
        removeChild(_news);
        newsShown(newMap);
    };
    const Point middle{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0};
    const std::string chapter = std::to_string(UserData.sectionIndex());
    if (newMap)
        playOnce(current, {"EnterNewMap", "worldMap"}, {.at = middle, .parent = _news.get()}, end);
    else
        playOnce(current, {"Chapter" + chapter, "chapter" + chapter}, {.at = Point{}, .parent = _news.get()}, end);
}

void WorldMapScene::newsShown(bool newMap) {
    constexpr int CHAPTER = 100, BOSS = 6;
    if (auto& guide = NewGuide::getInstance(); newMap && guide.sideGuide == SideGuide::newMapGuid) {
        UIManager::clear();
        return guide.toStepGuide(GuideStep::NEW_MAP);  // it lets him pick the wave himself
    }
    // A new chapter shares 100 plus maxMapId / 10, so map 21 gives 102. A new map shares the wave
    // just won, which is the one before maxWaveId.
    if (!newMap)
        LinkManager::toShareNew(CHAPTER + UserData.maxMapId / MAPS_OF_CHAPTER);
    else if (const auto* const won = waveData().find(UserData.maxWaveId - 1))
        LinkManager::toShareNew(BOSS, won->name, won->bossName);
    enterMainScene();
}

void WorldMapScene::selectMap(int mapId) {
    if (mapId <= GUIDE_MAP && _map && _map->id == mapId) return;
    // For a part, requests and UserData get map 1, while _map keeps the part itself.
    _selectedMapId = mapId > GUIDE_MAP ? 1 : mapId;
    _map = mapData().find(mapId);
    // The list starts at chapter 2, so chapter 2 gives 0 and chapter 1 gives -1, for none.
    if (_copyLayer) _copyLayer->selectedIndex(chapterOf(mapId) - 2);  // the first chapter has no copy area
    Session::insistOnLast(CG_WarStarInfoMessage{.mapId = _selectedMapId}, current);
    if (!_map) return _waveLayer->clear();
    _waveLayer->show(_map->name, _map->waveIds, openedWaves(mapId), int(wavesBefore()) + 1);
    gateDungeon();
}

size_t WorldMapScene::openedWaves(int mapId) const {
    const auto& waves = _map->waveIds;
    // While the first map is being won, a part holding waves 6 to 10 has 3 open when maxWaveId is
    // 8.
    if (mapId > GUIDE_MAP && UserData.maxMapId == 1)
        return size_t(std::ranges::count_if(waves, [](int wave) { return wave <= UserData.maxWaveId; }));
    // A map other than the newest counts as wholly open; the gate in MapAreaLayer is what holds
    // back those not reached.
    if (mapId != UserData.maxMapId) return waves.size();
    // The newest wave is itself open, hence the + 1: at index 4 it opens 5. If the map doesn't
    // hold it, none is open.
    const auto frontier = std::ranges::find(waves, UserData.maxWaveId);
    return frontier == waves.end() ? 0 : size_t(frontier - waves.begin()) + 1;
}

// Serves as an offset twice: a part that starts at wave 6 yields 5, so its buttons count from 6
// and its stars begin at index 5 of the reply.
size_t WorldMapScene::wavesBefore() const {  // a part of the first map begins somewhere within it
    return _map->id > GUIDE_MAP && !_map->waveIds.empty() ? size_t(_map->waveIds[0] - 1) : 0;
}

void WorldMapScene::gateDungeon() {
    constexpr int FIRST_MAP = 11, WAVE = 11;
    constexpr uint32_t LEVEL = 45;
    const auto set = [this](bool open, std::string_view tip) {
        _waveLayer->dungeonBtn->enable(open);
        tooltip(*_waveLayer->dungeonBtn, tip.empty() ? "" : getString(tip));
    };
    if (Launch.platform == PlatformParam.XIN_MA) {
        if (UserData.level < LEVEL) return set(false, "tip_dungeonBtn_3");
        const bool open = UserData.maxWaveId >= ConstantType.zhuGongShowWave;
        return set(open, open ? "" : "tip_dungeonBtn_2");
    }
    if (_selectedMapId > UserData.maxMapId) return set(false, "waveLayer_tips");
    // From map 11 on, the button opens at the map's wave 11: for map 12, at 11 * 20 + 11 = 231.
    if (_selectedMapId < FIRST_MAP) return set(false, "tip_dungeonBtn_2");
    set(UserData.maxWaveId >= (_selectedMapId - 1) * WAVES_OF_MAP + WAVE, "tip_dungeonBtn_1");
}

void WorldMapScene::selectWave(size_t place) {
    NewGuide::getInstance().giveUp(SideGuide::newMapGuid);
    TooltipManager::closeTip();
    // _map is set here, as the wave bar is emptied whenever _map becomes null.
    const int wave = _map->waveIds.at(place);
    if (wave > UserData.maxWaveId) return;
    _selectedWaveId = wave;
    UserData.mapWarHardLevel = 0;
    // The newest wave is fought in the main scene; an earlier one goes to the quick battle panel
    // once the server has answered.
    if (wave == UserData.maxWaveId) return enterMainScene();
    // The map is copied into the callback and compared on reply, so the panel isn't opened once
    // the player has chosen another map or left the scene.
    send(CGFastWarInfoMessage{}, current, {.done = [this, map = _map] {
             if (map == _map) LinkManager::toQuickBattlePanel();  // the wave is on no other
         }});
}

void WorldMapScene::enterMainScene() {
    // Must be read before curMapId is overwritten, or a change of map would go unnoticed.
    const bool isThere = UserData.curMapId == _selectedMapId;
    UserData.curMapId = _selectedMapId;
    UserData.curWaveId = _selectedWaveId;
    if (!isThere) return LinkManager::enterMainScene(_selectedMapId, _selectedWaveId);
    LinkManager::backToMainScene();
    if (const auto* const map = mapData().find(_selectedMapId)) MapManager::showTitle(*map, _selectedWaveId);
}

void WorldMapScene::showStars(const GC_WarStarInfoMessage& reply) {
    if (reply.mapId != _selectedMapId || !_map) return;
    // Capping from at the reply's size keeps the subtraction below from wrapping when the reply is
    // short. With 20 stars and a part of waves 6 to 10, from and count are both 5, which takes
    // indexes 5 to 9.
    const size_t from = std::min(wavesBefore(), reply.stars.size());
    const size_t count = std::min(_map->waveIds.size(), reply.stars.size() - from);
    const auto begin = reply.stars.begin() + std::ptrdiff_t(from);
    const std::vector<int32_t> stars(begin, begin + std::ptrdiff_t(count));
    _waveLayer->stars(stars);
    _waveStarShowLayer->update(stars);
}
void WorldMapScene::updataVisitList(const GC_VisitHero_ListMessage& reply) {
    _mapAreaLayer->updataHero(reply.visitors);
}
void WorldMapScene::updateDieWarList(const GC_DieWarListMessage& reply) {
    if (_copyLayer) _copyLayer->update(reply);
}

namespace {
// Static objects whose construction ties the scene to its type and the three replies to their
// handlers; nothing else here refers to them.
const SceneEntry<WorldMapScene> entry{SceneType.WORLD_MAP};
const ReplyTo<&WorldMapScene::showStars> onStars;
const ReplyTo<&WorldMapScene::updataVisitList> onVisitors;
const ReplyTo<&WorldMapScene::updateDieWarList> onAreas;
}  // namespace
