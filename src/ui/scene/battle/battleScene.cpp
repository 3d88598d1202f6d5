/*
 * Fights a campaign wave or a dungeon stage through a BattleCore and tells the server how it went.
 * The fight waits for two signals that may come in either order, the end of the opening talk and
 * the readiness of the heroes, and beginFight() starts it when both are in. When the core ends it,
 * report() sends the result, and after a pause the helpers leave, the door closes and the prize
 * panel opens. The reply handlers at the top fill that panel and decide where it leads.
 */
#include "ui/scene/battle/battleScene.h"

#include "base/debugLog.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "data/dungeon.h"
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/campaign.h"
#include "manager/link/equipment.h"
#include "manager/link/heroes.h"
#include "manager/link/lotteries.h"
#include "net/message/role.h"
#include "net/message/sweep.h"
#include "ui/common/battleReport.h"
#include "ui/common/helpHeroes.h"
#include "ui/common/session.h"
#include "ui/common/skillGuide.h"
#include "ui/face/mapNameFace.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"
#include "ui/map/battlefield.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/panel/guideDialog.h"
#include "ui/scene/battle/fightReport.h"
#include "ui/units/unitQueries.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace {

// startWave() sets dungeonId to 0, which is how a campaign wave is told from a dungeon stage
// throughout the scene.
bool inDungeon() { return CampaignData.dungeonId != 0; }
int battleMap() { return inDungeon() ? CampaignData.mapId : UserData.curMapId; }

const SceneEntry<BattleScene> entry{SceneType.BATTLE};

// ------------------------------------------------------------------------------------- where the result leads

void strengthen(int link) {
    if (UserData.inTutorial()) return;
    if (link == 1) LinkManager::toPub();
    if (link == 2) LinkManager::equipToStrong();
    if (link == 3) LinkManager::toTrain();
}

AfterBattle leadsTo(std::optional<LinkManager::WavePlace> next) {
    return {.goOn =
                [next](int link) {
                    LinkManager::warEnd(next, link > 0);
                    strengthen(link);
                },
            .hasLinks = true};
}
// The id is kept in the closure, so the way back stays right even if CampaignData has moved on by
// then.
AfterBattle backToDungeon(int dungeonId) {
    return {[dungeonId](int) { LinkManager::dungeonWarEnd(dungeonId); }};
}

// parseGetMoney() runs even when nobody waits for the report any more; only the panel is left out
// then.
void showPrizes(const BattlePrizes& prizes, const BattleReport& report, const AfterBattle& after) {
    EquipUtil::parseGetMoney(EquipUtil::parseArr(prizes.items));
    if (report.isAwaited) permanentPanel<FightPrizePanel>().update(prizes, after);
}
void waveEnded(const GCWarEndMessage& end, const BattleReport& report) {
    showPrizes(end, report, leadsTo(LinkManager::WavePlace{end.mapCode, end.waveCode}));
    if (!report.isAwaited) Session::insistOnEach(CG_Loading_RoleMessage{});  // the next wave may be open
}
void dungeonEnded(const GCDungeonEndMessage& end, const BattleReport& report) {
    showPrizes(end, report, backToDungeon(end.dungeonId));
}
const OnReply<&waveEnded> onWaveEnd;
const OnReply<&dungeonEnded> onDungeonEnd;

void passed(const GCFastWarStartMessage&, const CGFastWarStartMessage& asked) {
    if (auto* const battle = whileShown<BattleScene>(); battle && asked.endsBattle()) battle->forceFightEnd();
}
const OnReply<&passed> onPassed;

void ask(const Request& request, Life& result) {
    reportBattle(request, result, [] { permanentPanel<FightPrizePanel>().update({}); });
}

}  // namespace

BattleScene::BattleScene()
    : _core(*this, battles::CAMPAIGN,
            {.ended = [this] { report(); },
             .killed = [this](const MonsterDeath& death) { count(death); },
             .skillChosen = [] { SkillGuide::getInstance().seekMonster(); },
             .skillDropped =
                 [] {
                     if (SkillGuide::getInstance().inSkillGuide()) SkillGuide::getInstance().useSkillGuide();
                 },
             .skillUsed = [] { SkillGuide::getInstance().closeSkillGuide(); }}) {
    // Hangs on the scene's whole life, because a dungeon makes the scene before entering it, and
    // the heroes may be ready by then.
    EventManager::addEventListener(GameEvent::PVE_REFRESH_HERO_END, _wholeLife, [this] { heroesReady(); });
}

void BattleScene::enter() {
    // _heroesAreReady is not reset here: the heroes may have reported before this, and clearing it
    // would leave beginFight() waiting for a signal already spent. exit() clears it.
    _hasSpoken = _begun = false;
    _dieMonster.clear();
    // Must be in place before toWantedPanel() below, whose callback sends DIALOG_PLAY for a
    // dungeon; for a campaign wave startWave() sends it after entering the scene.
    EventManager::addEventListener(GameEvent::DIALOG_PLAY, current, [this] { playDialog(); });
    _core.enter(battles::CAMPAIGN.bloodLimit);
    UnitsManager::initTowerBlood();
    addChild(&shell<MapNameFace>());
    shell<MapNameFace>().addChild(&shell<MusicUnit>());  // other battles may have had it
    // Centred: a bar 300 wide in a game 1000 wide starts at 350.
    put(_monsterProgressBar, {(Global.GAME_WIDTH() - _monsterProgressBar->width()) / 2, 50});
    _monsterProgressBar->visible = false;

    const auto* const stage = inDungeon() ? dungeonData().find(CampaignData.dungeonId) : nullptr;
    _curTemplate = stage;
    if (!inDungeon()) _curTemplate = waveData().find(UserData.curWaveId);
    if (inDungeon())
        LinkManager::toWantedPanel(stage, [] { EventManager::dispatchEvent(GameEvent(GameEvent::DIALOG_PLAY)); });
}

void BattleScene::exit() {
    _core.leave();
    _monsterProgressBar->battleEnd();
    _hasSpoken = _heroesAreReady = false;
    SkillGuide::getInstance().closeSkillGuide();
}

// --------------------------------------------------------------------------------- it begins when all have spoken

void BattleScene::playDialog() {
    std::vector<int> ids;
    if (_curTemplate)
        for (const auto& id : _curTemplate->dialogGuideIds) ids.push_back(toInt(id));
    // Asked even with no ids, since its callback is what sets _hasSpoken.
    GuideDialog::getInstance().openTalk(ids, [this] { dialogEnded(); });
}
void BattleScene::dialogEnded() {
    _hasSpoken = true;
    beginFight();
}
void BattleScene::heroesReady() {
    _heroesAreReady = true;
    beginFight();
}

void BattleScene::beginFight() {
    // _begun is set last in the chain, so a call that comes too early leaves it false and the
    // second signal can still start the fight, while a later repeat is turned away.
    if (!_hasSpoken || !_heroesAreReady || std::exchange(_begun, true)) return;
    updateSkills();
    if (HelpHeroes::hasHeroHelp()) HelpHeroes::addHelpHero();
    if (_curTemplate) {
        _monsterProgressBar->visible = _curTemplate->waveId >= 6;
        _monsterProgressBar->monsterList(_curTemplate->monsterListInBar);
        _monsterProgressBar->battleStart();
        debugLog("怪物个数：" + std::to_string(_curTemplate->pathMonsters.size()) + "，出怪时间：" +
                 std::to_string(_curTemplate->delayMax));
    }
    auto& guide = SkillGuide::getInstance();
    guide.skill = _core.layer().firstSkill();
    // Looked up anew at each call, so the guide gets where the monster is then, not a point taken
    // now.
    guide.monster = [] { return battlefield().onScreen(UnitsManager::newGuideSkillSeekMonsterPoint()); };
    if (UserData.newGuidIndex < UserData.newGuidTotal) guide.useSkillGuide();
    // Without a template the wave is empty, and as CAMPAIGN isn't timed the core ends it at once
    // as lost, which leads straight to report().
    _core.begin(_curTemplate ? BattleWave{.monsters = _curTemplate->pathMonsters,
                                          .origin = {.bloodRate = _curTemplate->pveMonsterHpRate},
                                          .mapId = battleMap()}
                             : BattleWave());
}

// ---------------------------------------------------------------------------------------------------- and it ends

void BattleScene::count(const MonsterDeath& death) {
    constexpr int HATCHED = 81140001, OTHER_EGG = 81160001;  // what comes out counts as one that it was
    const int code = death.data->codeId;
    const bool isCalled = death.data->isCalled();
    const bool isBrokenEgg = (code == MonsterVo::EGG && !death.notAdd) || code == OTHER_EGG;
    // Of the called ones only a broken egg is booked, under HATCHED. Of the others a HATCHED is
    // skipped, and the rest go under their own code. So two called monsters with code 81160001
    // give one entry for 81140001 with num 2.
    if (isCalled ? !isBrokenEgg : code == HATCHED) return;
    const int counted = isCalled ? HATCHED : code;
    const auto found = std::ranges::find(_dieMonster, counted, &KilledMonster::monsterCode);
    if (found != _dieMonster.end())
        ++found->num;
    else
        _dieMonster.push_back({counted, 1});
}

void BattleScene::forceFightEnd() { _core.end(GlobalVarData.winNum); }

void BattleScene::report() {
    SkillGuide::getInstance().closeSkillGuide();  // there is nobody left to point at
    const int result = CampaignData.fightResult;
    auto* const prizes = panel<FightPrizePanel>();
    // A dungeon is told how many of each kind were killed, a campaign wave only the total, without
    // those called in.
    if (inDungeon()) {
        ask(CGDungeonEndMessage{result, CampaignData.dungeonId, fightingHeroes(), _dieMonster},
            prizes->expect(_core.blood(), backToDungeon(CampaignData.dungeonId)));
    } else {
        ask(CGWarEndMessage{result, fightingHeroes(), _core.killed()}, prizes->expect(_core.blood(), leadsTo({})));
    }
    constexpr double PAUSE = 1000;  // the last one falls
    after(current, PAUSE, [this] { HelpHeroes::removeTowerAndHero([this] { openResult(); }); });
}

void BattleScene::openResult() {
    BattleCore::close([] {
        UnitsManager::initTowerBlood();
        LinkManager::toFightPrizePanel();
        if (HelpHeroes::hasHeroHelp()) panel<FightPrizePanel>()->resetLeaveTime();  // their closing words took time
    });
}
