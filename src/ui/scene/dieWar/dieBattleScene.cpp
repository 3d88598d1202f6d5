/*
 * Plays a run of waves in one scene that is entered again for each wave. The answer to a start
 * request loads the assets, fills DieWarData and enters; enter() then hands blood and monsters to
 * the battle core, which calls back on deaths and at the end of the wave. A won wave is reported,
 * and the answer starts a countdown that asks for the next one, so the circle closes without
 * exit(). DieWarData has to be filled before enter() reads it. Work tied to _run stops when the
 * player leaves, while work tied to wholeRun() may outlast this scene.
 */
#include "ui/scene/dieWar/dieBattleScene.h"

#include "base/drawing.h"
#include "base/lang.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/global.h"
#include "data/wave.h"
#include "globals/campaignData.h"
#include "globals/dieWarData.h"
#include "globals/globalVarData.h"
#include "net/message/dieWar.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/battleReport.h"
#include "ui/common/loadRun.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/panel/dropPanel.h"
#include "ui/scene/battle/fightReport.h"
#include "ui/scene/dieWar/dieWarMapName.h"
#include "ui/scene/dieWar/dieWarWorldScene.h"
#include "util/bagItem.h"
#include "util/textStyle.h"
#include "util/waveUtil.h"

namespace {

void proclaim(Life& life, std::string_view clip) {
    playOnce(life, {clip, "dieWarScene"}, Point{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0});
}

// A number without a list adds nothing, so the wave is then just shorter.
void append(std::vector<MonsterInWave>& all, int spawnList) {
    if (const auto* const more = monsterWaveData().find(spawnList)) all.insert(all.end(), more->begin(), more->end());
}

void showGains(const std::vector<Prize>& items) {  // also while the door closes and leads to another scene
    updateDrop(EquipUtil::parseArr(items), {.parent = Global.game->topLayer.get()});
}

// One of the row's lists is picked, so the same wave can differ between tries. The boss goes in
// last, behind the monsters of that list; a bossCode of 0 means that there is none. The same code
// serves as key of a spawn list here and as codeId of the monster in monsterFell().
BattleWave drawWave(const WaveDieWarTemplateData& row) {
    BattleWave wave{.monsters = {}, .origin = {.bloodRate = row.pveMonsterHpRate}, .mapId = DieWarData.curMapId};
    const auto& lists = row.pathMonstersIds;
    if (!lists.empty()) append(wave.monsters, anyOf(lists));
    if (DieWarData.bossCode) append(wave.monsters, DieWarData.bossCode);
    return wave;
}

}  // namespace

DieBattleScene::DieBattleScene()
    : _core(*this, battles::DIE_WAR,
            {.ended = [this] { waveEnded(); }, .killed = [this](const MonsterDeath& death) { monsterFell(death); }}) {
    const double width = Global.GAME_WIDTH();
    _stopAndSave =
        button({.at = {width - 126, 545}, .word = "copyArea_stopAndSave", .background = ButtonUtil::BigYellow},
               [this] { leaveBattle(); });
    tooltip(*_stopAndSave, getString("dieWar_endFighting_tip"), 150);
    _nextWave = put(make<TimerLabel>(getString("dieWar_label_1")), {width / 2 - 100, 60});
    _nextWave->defaultTextFormat(TextStyle::getTextFormat(0xffffff, 16, true));
}

void DieBattleScene::enter() {
    _isOver = false;
    _nextWave->visible = false;
    const int place = WaveUtil::placeOnMap(DieWarData.curMapId, DieWarData.curWaveId);
    // Nothing is kept yet on the first wave or while the saved wave is 0, so the button is left
    // out then.
    setChild(_stopAndSave, DieWarData.curSaveWaveId > 0 && place > 1);
    // A lost wave disabled it, and the same button serves the next run.
    _stopAndSave->enable(true);
    addChild(&shell<MusicUnit>());
    addChild(&shell<DieWarMapName>());
    shell<DieWarMapName>().updateWave(place, DieWarData.curTotalWave);
    shell<DieWarMapName>().waveVisible(true);

    // The start answer has just overwritten curHp with the server's figure, which lacks a heal
    // that came after the report. With 12 from the server and a late heal of 3, the wave begins at
    // 15, or at the limit if that is lower. The exchange empties _lateHeal, so it counts once.
    DieWarData.curHp = std::min(DieWarData.curHp + std::exchange(_lateHeal, 0), battles::DIE_WAR.bloodLimit);
    _core.enter(DieWarData.curHp);
    const auto* const row = waveDieWarData().find(DieWarData.curWaveId);
    // A wave without a row still begins, but with no monsters.
    _core.begin(row ? drawWave(*row) : BattleWave());
    if (row && row->junmNum) proclaim(_run, "BossWillAppear");
}

// Not called between the waves of a run, so what is reset here lasts for the whole run. The late
// heal must go, or the first wave of another run would get it.
void DieBattleScene::exit() {
    _isOver = true;
    _lateHeal = 0;
    _run.end();
    _nextWave->clear();
    _core.leave();
    DieWarData.bossCode = 0;
    DieWarData.warStartSign = false;
}

// ---------------------------------------------------------------------------------------------------------- one wave

void DieBattleScene::monsterFell(const MonsterDeath& death) {
    // Other deaths need no message of their own: waveEnded() sends the core's count of kills.
    if (death.data->codeId != DieWarData.bossCode) return;
    // Kept because bossFell() needs the place for its rising number when the answer comes.
    DieWarData.diePoint = death.at;
    send(CG_DieWarKbossMessage{.bossCode = DieWarData.bossCode, .waveId = DieWarData.curWaveId}, wholeRun(),
         {.afterTwin = true});  // each brings prizes of its own
}

void DieBattleScene::bossFell(const GC_DieWarKbossMessage& boss) {
    // Shown before the return below, since the prizes count even when the heal no longer does.
    showGains(boss.items);
    const bool isLate = _core.isFightEnd();  // as a rule: the boss comes last
    if (boss.hp <= 0 || _isOver || (isLate && CampaignData.fightResult != GlobalVarData.winNum)) return;
    // The report took the blood as it was at the end of the wave, so the next enter() has to add
    // this heal again.
    if (isLate) _lateHeal += boss.hp;
    AutoTip::alertRise("+" + std::to_string(boss.hp), 0x00ff00, *battlefield().effectLayer,
                       {.at = DieWarData.diePoint});
    // Starts from the core's blood, as curHp is not brought up to date while the wave runs.
    DieWarData.curHp = std::min(_core.blood() + boss.hp, battles::DIE_WAR.bloodLimit);
    addHp();
}
void DieBattleScene::addHp() { _core.blood(DieWarData.curHp); }

// Sends the result and decides how the run goes on. After a win the answer does that:
// waveReported() calls fightSuccess(), or the callback here does when the answer is lost. After a
// loss nothing waits for the server, and a timer leads out. The callback holds untilKnown, the
// hold that off() put on the button, for as long as it exists itself.
void DieBattleScene::waveEnded() {
    DieWarData.curHp = _core.blood();
    const int result = CampaignData.fightResult;
    const bool isWon = result == GlobalVarData.winNum;
    // Whoever left before the server knows would find the area without his win.
    reportBattle(CG_DieWarEndMessage{result, fightingHeroes(), _core.killed(), _core.blood()}, _run,
                 [this, isWon, untilKnown = _stopAndSave->off()](int feedback) {
                     // The timer below already takes a loser out.
                     if (!isWon) return;
                     if (Occasion.answer.isUnheard)  // he may wait for the next wave, or leave
                         setChild(_stopAndSave, true);
                     else if (feedback == Feedback::LOST)
                         fightSuccess(DieWarData.curMapId, DieWarData.curWaveId);
                     else
                         leaveBattle();  // no other wave would follow
                 });
    if (isWon) return proclaim(_run, "DieWarSuccess");
    constexpr double PAUSE = 1000;
    _stopAndSave->enable(false);
    // Tied to _run, so leaving earlier by another way cancels it.
    after(_run, PAUSE, [this] { leaveBattle("DieWarFail"); });
}

// ------------------------------------------------------------------------------------------------------ and the next

void DieBattleScene::fightSuccess(int mapId, int waveId) {
    // Place counts from 1 while waveIds counts from 0, so the place of the won wave is the index
    // of the next. With waves 11, 12, 13 and 12 just won, place is 2 and waveIds[2] is 13.
    constexpr int REST = 5;  // seconds
    const auto* const map = mapData().find(mapId);
    const int place = WaveUtil::placeOnMap(mapId, waveId);
    // The answer can come after the player has left; no countdown may start then.
    if (_isOver) return;
    // Has to stand before the lines that use map and place unchecked.
    if (!place) return leaveBattle();
    // Keeps the index below in range: after the last wave, place equals the size of waveIds.
    if (waveId == map->waveIds.back()) return leaveBattle("DieWarAllSuccess");
    _nextWave->visible = true;
    _nextWave->countDown(REST, [this, mapId, next = map->waveIds[static_cast<size_t>(place)]] {
        _nextWave->visible = false;
        // If the start is refused, the run ends here instead of standing on an empty field.
        DieWarWorldScene::toWarStart(mapId, next, true, [this] { leaveBattle(); });
    });
}

void DieBattleScene::leaveBattle(std::string_view clip) {
    // The button, the timer after a loss, a refusal and a report can all lead here; the first one
    // wins and the door closes once.
    if (std::exchange(_isOver, true)) return;
    _run.end();
    _nextWave->clear();
    _core.leave();
    BattleCore::shortEnd([] {
        enterScene<DieWarWorldScene>();
        MapManager::initNpcWalk();
    });
    // _run has ended above, so the clip needs the longer life.
    if (!clip.empty()) proclaim(wholeRun(), clip);  // over the door and what it opens on
}

namespace {

const SceneEntry<DieBattleScene> entry{SceneType.DIE_BATTLE};
const ReplyTo<&DieBattleScene::bossFell> onBoss;

void startWave(const GC_DieWarStartMessage& wave, const CG_DieWarStartMessage& asked) {
    LoadRun::loadDieWarAssets(sceneLife(), [wave, follows = asked.isFightSave] {
        auto& battle = scene<DieBattleScene>();
        // Loading takes a while, and the player may stop in the meantime. A first start is not
        // asked this, because _isOver is still true before it.
        if (follows && battle.isOver()) return;  // the player has left
        DieWarData.curWaveId = wave.waveId;
        DieWarData.curHp = wave.hp;
        DieWarData.bossCode = wave.bossCode;
        DieWarData.orderNum = wave.orderNum;
        DieWarData.warStartSign = true;
        // Within a run this scene is already the current one, so it is entered directly and exit()
        // is not called.
        if (follows)
            battle.enter();
        else
            SceneManager::enter(SceneType.DIE_BATTLE);
    });
}
const GoOnReply<&startWave> onStart;

// Saved wave, boxes and prizes are taken over from any report, even a late one. The run goes on
// only if this report is still awaited and the last fight was won.
void waveReported(const GC_DieWarEndMessage& end, const BattleReport& report) {
    DieWarData.curSaveWaveId = end.saveWaveId;
    DieWarData.bossNum = end.bossNum;
    showGains(end.items);
    if (report.isAwaited && CampaignData.fightResult == GlobalVarData.winNum)
        scene<DieBattleScene>().fightSuccess(end.mapId, end.waveId);
    // If the player is back in the area already, it still shows the old saved wave until this.
    if (auto* const world = whileShown<DieWarWorldScene>()) world->update();
}
const OnReply<&waveReported> onEnd;

}  // namespace
