/*
 * Runs a single battle in a special copy, with a clock, three item skills on keys, and prizes that
 * fly up as monsters fall. The start answer loads the assets and enters; the battle then ends
 * through the core, the clock or the quit button. report() sends the result unless the player
 * quit, and the answer goes through showPrizes() to fightResultShow(), which closes the door once
 * and then opens the prizes. DuplicateData carries blood, kills and result between these steps.
 */
#include "ui/scene/duplicate/duplicateBattleScene.h"

#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/utils/gameTimeout.h"
#include "data/wave.h"
#include "globals/campaignData.h"
#include "globals/duplicateData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "net/message/specialCopy.h"
#include "ui/common/autoTip.h"
#include "ui/common/battleReport.h"
#include "ui/common/loadRun.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/ask.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"
#include "ui/map/battlefield.h"
#include "ui/scene/battle/fieldFace.h"
#include "ui/scene/battle/fightReport.h"
#include "ui/scene/duplicate/duplicateWorldScene.h"
#include "util/duplicateUtils.h"
#include "util/skillUtil.h"
#include "util/stringUtil.h"

namespace {

constexpr std::array<std::string_view, 3> KEYS{"Q", "W", "E"};

// Only the first wave of the map is looked at; a map without waves, or a wave without a row, gives
// null.
const WaveDieWarTemplateData* waveOf(int mapId) {  // how strong the monsters are
    const auto* const map = mapData().find(mapId);
    return map && !map->waveIds.empty() ? waveDieWarData().find(map->waveIds.front()) : nullptr;
}

void showPrizes(const GC_SpecialCopy_EndMessage& end) {
    // Holds a copy of the answer, because behind the door it runs only after the handler has
    // returned.
    const Call open = [end] {
        const Link PRIZES{.panel = 214};
        PRIZES(end);
    };
    // With the battle on screen the panel waits for the door; anywhere else it opens at once.
    auto* const battle = whileShown<DuplicateBattleScene>();
    if (battle)
        battle->fightResultShow(open);
    else
        open();
}

}  // namespace

DuplicateBattleScene::DuplicateBattleScene()
    : _core(*this, battles::SPECIAL_COPY,
            {.ended = [this] { report(); }, .killed = [this](const MonsterDeath& death) { monsterFell(death); }}) {
    const double width = Global.GAME_WIDTH();
    picture("face_mapNameBg", {0, 5})->mouseEnabled = false;
    _time = text({.at = {10, 9}, .size = 15, .bold = true});
    put(_prizeShow, DuplicatePrizeShow::PLACE);
    buildItemPanel();
    const auto out = button(
        {.at = {width - 76, 534}, .word = "duplicateScene_quit", .background = "duplicateScene_chooseDuplicateBtn"},
        [this] {
            confirmThen(
                sceneLife(),
                "thoát Chiến Đấu sẽ không nhận được bất kỳ phần thưởng nào, bạn chắc chắn muốn Thoát không ? (không "
                "tiêu hao số lần Khiêu Chiến) ",
                [this] { quit(); });
        });
    tooltip(*out,
            "thoát Phụ Bản sẽ không nhận được bất kỳ phần thưởng nào, ngoài ra những Tiên Thuật Quyển đã sử dụng sẽ "
            "không được hoàn lại",
            200);
    // Lies above all else, so it must let clicks through to the buttons and the field below.
    _flying->mouseEnabled = _flying->mouseChildren = false;
    addChild(_flying);
}

void DuplicateBattleScene::enter() {
    const int mapId = DuplicateData.mapId;
    // The same scene object serves one battle after another, so flags left from the last must go.
    _quits = _isDoorClosed = false;
    DuplicateData.killedMonster.clear();
    addChild(&shell<MusicUnit>());
    addChild(&shell<FieldMapName>());
    shell<FieldMapName>().show(mapId, "Xuất trận");
    fillSlots();

    const auto* const wave = waveOf(mapId);
    _core.enter(DuplicateData.curHp);
    // Without a wave row the monsters keep a blood rate of 1.
    _core.begin({.monsters = DuplicateUtils::getMonster(mapId),
                 .origin = {.bloodRate = wave ? wave->pveMonsterHpRate : 1},
                 .mapId = mapId});
    if (wave && wave->junmNum) AutoTip::addMc({"BossWillAppear", "dieWarScene"});
    startClock();
}

// Leaves nothing of this battle for the next: ending _clock stops the countdown, and curHp goes
// back to the limit because enter() starts from it.
void DuplicateBattleScene::clear() {
    _clock.end();
    _time->text("");
    _prizeShow->clear();
    _flying->removeChildren();
    for (const auto& slot : _slots) slot->clear();
    showItemPanel(true);
    DuplicateData.curHp = DuplicateData.HP_LIMIT;
}

void DuplicateBattleScene::startClock() {
    const auto* const copy = DuplicateData.row();
    DuplicateData.warTime = copy ? copy->timesMax : 0;
    // An old countdown must end even if this copy has no time limit, or it would go on and lose
    // the new battle.
    _clock.end();
    if (DuplicateData.warTime > 0) countDown(DuplicateData.warTime);  // else it takes as long as it takes
}

// By frames, as the monsters come: on a slow machine time would be over before the last of them is there.
void DuplicateBattleScene::countDown(int left) {
    constexpr int SECOND = 1000;
    // 125 left is split into 2 minutes and 5 seconds.
    _time->text("Thời gian: " + std::to_string(left / 60) + ":" + StringUtil::formatNumToString(left % 60, 2));
    // Reached after the text, so the player sees zero before the battle counts as lost.
    if (left <= 0) return _core.end(GlobalVarData.loseNum);
    // Each step plans just the next one, so ending _clock breaks the chain.
    GameIndexTimeout::setTimeout(
        _clock, [this, left] { countDown(left - 1); }, SECOND);
}

// -------------------------------------------------------------------------------------------------------- item skills

void DuplicateBattleScene::buildItemPanel() {
    constexpr double STEP = 85;
    // Three steps of 85 and a margin of 36 put the panel 291 from the right edge.
    const Point at{Global.GAME_WIDTH() - 3 * STEP - 36, 422};
    _itemPanel = put(make<View>(), at);
    _itemPanel->picture("duplicateScene_skillShowBg");
    _itemPanel->button({.at = {4, 34}, .background = "duplicateScene_skillStopBtn"}, [this] { showItemPanel(false); });
    const auto strike = [this](const SkillVo& skill) { useSpecialSkill(skill); };
    // The size is read before the new slot is added, so it runs 0, 1, 2 and the slots stand at 28,
    // 113 and 198.
    for (const auto key : KEYS)
        _slots.push_back(
            _itemPanel->put(make<DuplicateSpecialSkill>(key, strike), {28 + double(_slots.size()) * STEP, 2}));
    // Takes the same place as the panel; showItemPanel() keeps exactly one of the two visible.
    _itemWord = put(make<View>(), at);
    _itemWord->button({.at = {4, 34}, .background = "duplicateScene_skillStartBtn"}, [this] { showItemPanel(true); });
    _itemWord->picture("duplicateScene_skillStopWord", {32, 38});
    showItemPanel(true);
}

void DuplicateBattleScene::showItemPanel(bool on) {
    _itemPanel->visible = on;
    _itemWord->visible = !on;
}

void DuplicateBattleScene::fillSlots() {
    const auto skills = DuplicateUtils::itemSkills(DuplicateData.mapId);
    // Skills beyond the three slots are dropped, and a slot whose skill cannot be made is not
    // updated.
    for (size_t i = 0; i < std::min(skills.size(), _slots.size()); ++i)
        if (const auto skill = SkillUtil::createSkillData(skills[i].skillId))
            _slots[i]->update(*skill, skills[i].itemId);
    Global.stage->stage.on(event::KEY_UP, current, [this](const Event& event) {
        for (size_t i = 0; i < KEYS.size(); ++i)
            if (event.keyCode == KEYS[i][0]) _slots[i]->ask();
    });
}

// Slots call this through the strike callback. Refilling magic is done by the core itself; other
// skills go to the units with their cost and attack.
void DuplicateBattleScene::useSpecialSkill(const SkillVo& skill) {
    constexpr int REFILL = 74;
    if (skill.id == REFILL) {
        const auto shine = AutoTip::addMc({"AddFullMagicShine", "fightScene"},
                                          {.at = Point{54, 7}, .parent = _core.layer().magicMc.get()});
        // The magic is filled when the clip reaches its "fullMagic" event, so that bar and shine
        // agree. Without a clip no such event would come, so it is filled at once.
        if (shine)
            shine->on("fullMagic", current, [this] { _core.fillMagic(); });
        else
            _core.fillMagic();
    } else {
        UnitsManager::triggerSkill(skill.id, skill.magicCost, skill.baseAttack);
    }
}

// ------------------------------------------------------------------------------------------------- prizes and the end

void DuplicateBattleScene::monsterFell(const MonsterDeath& death) {
    if (!death.died) return;  // only struck by a click
    const MonsterVo& monster = *death.data;
    // Counted before the check below, so a monster that falls after the end still enters the tally
    // but brings no prize to the screen.
    ++DuplicateData.killedMonster[monster.codeId];
    if (_core.isFightEnd()) return;
    if (const auto* const kind = prizeKind(monster))
        flyPrize(current, *_flying, *kind, battlefield().onScreen(death.at));
    _prizeShow->updatePrize(monster);
}

void DuplicateBattleScene::report() {
    // Result and blood are stored even for a quitter; only the message to the server is left out
    // for him.
    DuplicateData.curHp = _core.blood();
    DuplicateData.warResult = CampaignData.fightResult;
    if (_quits) return;
    std::vector<KilledMonster> killed;
    // One entry for each kind: three monsters of code 7 become {7, 3}.
    for (const auto& [code, count] : DuplicateData.killedMonster) killed.push_back({code, count});
    reportBattle(CG_SpecialCopy_EndMessage{.result = DuplicateData.warResult,
                                           .warRan = DuplicateData.warRan,
                                           .mapId = DuplicateData.mapId,
                                           .heroes = fightingHeroes(),
                                           .towers = fightingTowers(),
                                           .monsters = killed},
                 current, [](int feedback) {
                     // With any feedback but LOST the battle counts as lost, whatever its outcome;
                     // with LOST the result stays as fought. Either way the panel opens with an
                     // empty answer, so the player does not wait in a finished battle.
                     if (feedback != Feedback::LOST) DuplicateData.warResult = GlobalVarData.loseNum;
                     showPrizes({});
                 });
}

void DuplicateBattleScene::quit() {
    if (SceneManager::getCurrentScene() != this) return;  // the question stood longer than the battle
    // Must be set before the core ends, because report() reads it to send nothing.
    _quits = true;
    _core.end(GlobalVarData.loseNum);
    // No prizes to open: the door closes, and _quits then leads back to the world scene.
    fightResultShow({});
}

void DuplicateBattleScene::fightResultShow(Call reopened) {
    // Stored before the door is checked, so a call that comes while it closes still gets its panel
    // opened afterwards. An empty call leaves the stored one as it is.
    if (reopened) _reopened = std::move(reopened);
    if (std::exchange(_isDoorClosed, true)) return;
    BattleCore::shortEnd([this] {
        _isDoorClosed = false;
        // Read and reset in one step, so a later end does not throw the player out as a quitter.
        if (std::exchange(_quits, false)) {
            enterScene<DuplicateWorldScene>();
            DuplicateWorldScene::ask(DuplicateData.mapId);  // what is left of the day's attempts
        }
        // Emptied before it runs, so the same prizes cannot open again at the next end.
        if (const Call next = std::exchange(_reopened, {})) next();
    });
}

namespace {

const SceneEntry<DuplicateBattleScene> entry{SceneType.DUPLICATE_BATTLE_SCENE};

void startBattle(const GC_SpecialCopyStartMessage& battle) {
    LoadRun::loadDieWarAssets(sceneLife(), [battle] {
        DuplicateData.warRan = battle.warRan;
        // The list is filled by appending, so the tools of the last battle have to go first.
        DuplicateData.toolsNumInfo.clear();
        for (const auto& [itemId, itemNum] : battle.tools) DuplicateData.toolsNumInfo.push_back({itemId, itemNum});
        enterScene<DuplicateBattleScene>();
    });
}
const GoOnReply<&startBattle> onStart;

void ended(const GC_SpecialCopy_EndMessage& end, const BattleReport& report) {
    // A late answer still shows its prizes as long as no battle is running.
    if (report.isAwaited || !UserData.isInPve) showPrizes(end);  // else he is in the next battle already
}
const OnReply<&ended> onEnd;

}  // namespace
