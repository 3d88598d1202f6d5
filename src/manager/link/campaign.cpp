/*
 * Carries the player on from the end of a battle: it moves his place in the campaign, returns him
 * to a map, opens the door and then shows words, tasks and missions. warEnd() handles ordinary
 * waves, with won() deciding between a new map, a first win and a repeated one; the other endings
 * serve dungeons and hidden maps. They share UserData for the current and best place and
 * CampaignData for the result. Several values are compared before they are overwritten, so the
 * order of steps matters.
 */
#include "manager/link/campaign.h"

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "data/wave.h"
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/hidePassData.h"
#include "globals/userData.h"
#include "manager/link/daily.h"
#include "manager/link/events.h"
#include "manager/link/home.h"
#include "manager/link/linkWorld.h"
#include "net/message/dungeon.h"
#include "net/message/hidePass.h"
#include "ui/common/door.h"
#include "ui/common/newGuide.h"
#include "ui/common/waveGuides.h"
#include "ui/map/mapManager.h"
#include "ui/panel/alertNotice.h"
#include "ui/units/unitsManager.h"
#include "util/sectionMissions.h"
#include "util/stringUtil.h"

namespace LinkManager {

const Link toFightPrizePanel{.panel = 11, .centre = false};
const Link toQuickBattlePanel{.load = {"WorldMapAssets"}, .panel = 37, .shows = true};
const Link toDuplicateWorldScene{.load = {"DuplicateAssets"}, .scene = scenes::DUPLICATE_WORLD_SCENE};
const Link toDuplicateStagePanel{.load = {"DuplicateAssets", "monster1000"}, .panel = 213};
const Link toFastBattlePanel{.load = {"FastBattle"}, .panel = 472, .ask = {CG_HIDMAP_INFOMessage{}}};
const LinkWith<int, int> toChooseWave{{.panel = 80}};
const LinkWith<const DungeonTemplateData*, Call> toWantedPanel{{.panel = 40}};

}  // namespace LinkManager

namespace {

using LinkManager::WavePlace;

constexpr GridPoint STARTER_TOWER{9, 9};  // lent for the first wave

// The player stays on the world map until it has shown what is new there. What home has to tell waits for him.
void whenHome(Call call) {
    if (SceneType.curType == SceneType.MAIN) return call();
    // One Life serves all waits, so a new wait ends the one before it and only the latest call is
    // made.
    static Life waiting;
    waiting.end();
    EventManager::addEventListener(GameEvent::SCENE_CHANGED, waiting, [call = std::move(call)](const Event& event) {
        if (std::any_cast<int>(event.data) != SceneType.MAIN) return;
        // The call is copied out first, because ending the wait may destroy the listener that
        // holds it.
        const Call now = call;
        waiting.end();
        now();
    });
}

void presentMonster(std::string key) {  // of its picture, cut by "|"
    // A key such as "ab|c" becomes "abc". An empty key or "0" means that there is no monster to
    // present.
    std::erase(key, '|');
    constexpr uint32_t LESSON = 203;  // would not begin if its page were closed
    if (!key.empty() && key != "0" && !isOpen(LESSON)) LinkManager::toMonsterDesc(key);
}

// The best map never falls, while the best wave is taken as given. refreshPvpHeroNum() reads the
// new best wave, so it comes after both, and listeners are told last.
void raiseBestWave(WavePlace best) {
    UserData.maxMapId = std::max(UserData.maxMapId, best.mapCode);
    UserData.maxWaveId = best.waveCode;
    LinkManager::refreshPvpHeroNum();
    EventManager::dispatchEvent(GameEvent(GameEvent::BEST_WAVE_CHANGED, best.waveCode));
}

void showNewMap(WavePlace opened) {
    // Must be worked out before raiseBestWave(), which raises maxMapId. Map 11 begins a chapter,
    // since 11 % 10 is 1; map 12 is only a new map.
    const bool isChapter = opened.mapCode > UserData.maxMapId && opened.mapCode % 10 == 1;
    raiseBestWave(opened);
    (isChapter ? CampaignData.hadNewChapter : CampaignData.hadNewMap) = true;
    LinkManager::enterMainScene(opened.mapCode, opened.waveCode, false);
    linkWorld().enter(SceneType.WORLD_MAP);
}

void firstWin(WavePlace next) {
    CampaignData.isFirstWin = true;
    // The lent tower goes when the best wave is still 1, so this test has to come before the best
    // wave is raised.
    if (UserData.maxWaveId == 1) UnitsManager::removeTower(STARTER_TOWER);
    raiseBestWave(next);
}

void tellWhyNoNewMap(int mapId) {
    const auto* const map = mapData().find(mapId);
    // A map that is not in the data, as after the last one, gives no notice.
    if (!map) return;
    AlertNotice::show(map->hasOpened ? substitute(getString("map_levelLimit"), {map->levelLimit})
                                     : getString("map_not_open"));
}

void won(WavePlace next) {
    // Compared before the current place is overwritten below; afterwards it would always be true.
    const bool stays = next.mapCode == UserData.curMapId && next.waveCode == UserData.curWaveId;
    UserData.curMapId = next.mapCode;
    UserData.curWaveId = next.waveCode;

    const bool isNewWave = next.waveCode > UserData.maxWaveId;
    const bool isNewPart = next.mapCode == 1 && (next.waveCode == 6 || next.waveCode == 11);  // of the first map
    // Waves 6 and 11 of map 1 are treated like new maps when first reached. With best wave 5, a
    // next place of map 1, wave 6 goes to showNewMap(), while wave 7 with best wave 6 goes to
    // firstWin().
    if (next.mapCode > UserData.maxMapId || (isNewWave && isNewPart)) return showNewMap(next);
    if (isNewWave)
        firstWin(next);
    else if (stays && next.mapCode == UserData.maxMapId)
        tellWhyNoNewMap(next.mapCode + 1);
    LinkManager::enterMainScene(next.mapCode, next.waveCode);
    WaveUtil::trigger();
}

void sayWords() {
    const auto* const wave = waveData().find(UserData.curWaveId);
    if (!wave) return;
    // After a loss the words come anywhere; words of victory need a first win and the main scene.
    if (CampaignData.fightResult == GlobalVarData.loseNum)
        LinkManager::addAlertNoticeItems(wave->loseWords);
    else if (CampaignData.isFirstWin && SceneType.curType == SceneType.MAIN)
        LinkManager::addAlertNoticeItems(wave->winWords, wave->guideHeroCode);
}

void doorOpened(bool leadsOn) {
    LinkManager::refreshUserData();
    // An open guide stops everything after the refresh, so words and tasks do not cover it.
    if (NewGuide::getInstance().isOpen()) return;
    // Only a loss with a button that leads on goes without words.
    if (!leadsOn || CampaignData.fightResult != GlobalVarData.loseNum) sayWords();
    if (!UserData.inTutorial()) LinkManager::toMainTask(false);
    refreshCompleteMission();
}
void openDoor(Call opened) { shell<Door>().open(std::move(opened)); }

}  // namespace

void LinkManager::warEnd(std::optional<WavePlace> next, bool leadsOn) {
    setGuidStep();
    // Cleared for each battle, as firstWin() alone sets it and sayWords() reads it later.
    CampaignData.isFirstWin = false;
    if (next && CampaignData.fightResult == GlobalVarData.winNum) {
        won(*next);
    } else {
        backToMainScene();
        UnitsManager::changeAllTowerTanHao(true);
    }
    // Comes after won(), so it compares the places already moved. The monster is shown only if the
    // player stands at his best wave.
    if (const auto* best = waveData().find(UserData.maxWaveId); best && UserData.curWaveId == UserData.maxWaveId)
        whenHome([monster = best->specialMonster] { presentMonster(monster); });
    UnitsManager::clearAllGroundEffect();
    openDoor([leadsOn] { doorOpened(leadsOn); });
}

void LinkManager::dungeonWarEnd(int dungeonId) {
    linkWorld().enter(SceneType.WORLD_MAP);
    openDoor([] { doorOpened(false); });
    // The tens digit less one: dungeon 1234 gives 3 - 1, tab 2.
    showIn(39, given(dungeonId / 10 % 10 - 1));  // the tab of its difficulty
    toTranScriptPanel(dungeonId);
    CampaignData.dungeonId = 0;
    if (const auto* const map = mapData().find(UserData.curMapId)) MapManager::showTitle(*map, UserData.curWaveId);
}
void LinkManager::hideMapWarEnd() {
    openDoor([] { linkWorld().insistOnLast(CG_HiddenMap_InItMessage{HidePassData.mapId, HidePassData.waveId}); });
}
void LinkManager::hideSixMapWarEnd() {
    enterMainScene(UserData.curMapId, UserData.curWaveId);
    openDoor([] { toSixActivityPanel(); });
}

void LinkManager::addAlertNoticeItems(const std::vector<std::string>& words, int heroCode) {
    for (const auto& text : words) AlertNotice::show(text, heroCode);
}
// An unknown best wave leaves the former number of heroes standing.
void LinkManager::refreshPvpHeroNum() {
    if (const auto* const wave = waveData().find(UserData.maxWaveId)) UserData.pvpHeroNum = uint32_t(wave->pvpHeroNum);
}

void LinkManager::toTranScriptPanel(int dungeonId) { Link{.panel = 39, .ask = {CGDungeonInfoMessage{dungeonId}}}(); }
