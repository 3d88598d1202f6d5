/*
 * Runs the war in which the player sends monsters against standing towers, from the server's start
 * reply to the prize. begin() fills SixWarData, loads assets and towers and enters the scene,
 * whose enter() reads that data. A slot's event leads to select(), a later click to drop(), and a
 * monster that gets through to escape(). The clock, the way out, an emptied blood bar and
 * GAME_OVER all meet in end(), which reports the battle once. showPrizes() takes the answer.
 */
#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/utils/cdUtil.h"
#include "com/zolt/utils/gameTimeout.h"
#include "data/sixYearWar.h"
#include "data/wave.h"
#include "events/myEvent.h"
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/sixWarData.h"
#include "globals/userData.h"
#include "manager/link/campaign.h"
#include "manager/link/link.h"
#include "net/message/robWar.h"
#include "ui/common/battleReport.h"
#include "ui/common/loadRun.h"
#include "ui/common/npcManager.h"
#include "ui/component/backButtton.h"
#include "ui/face/mapNameFace.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/map/mapManager.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/panel/monsterPanel.h"
#include "ui/scene/battle/battleCore.h"
#include "ui/scene/sixWar/sixWarLayer.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/monster.h"
#include "util/bagItem.h"
#include "util/componentUtil.h"
#include "util/purse.h"

namespace {

constexpr int MAGIC_START = 30, SECONDS = 180, FULL_BLOOD = 10;
const AfterBattle BACK_TO_EVENT{[](int) { LinkManager::hideSixMapWarEnd(); }};

void raise(std::string_view name) { EventManager::dispatchEvent(Event(name)); }

// The wave battle with its roles swapped: the player drops monsters against towers that stand.
class SixYearWarScene final : public Scene {
public:
    void enter() override {
        _stage = sixYearmapData().find(SixWarData.wave);
        _isFightEnd = false;
        listen();
        UserData.magic = MAGIC_START;
        UserData.isInPve = true;
        // Counts as lost until end() has decided otherwise.
        CampaignData.fightResult = GlobalVarData.loseNum;
        // Sets the scene's blood and the layer's limit together, so that the bar starts full.
        _layer->init(_blood = SixWarData.curLimit);
        showMagic();
        _layer->update(SixWarData.monsters);
        UnitsManager::changeAllTowerTanHao(false);
        UnitsManager::removeRole();
        beginFight();
        NpcManager::clear();
        offerWayOut();
        addChild(&shell<MapNameFace>());
        shell<MapNameFace>().addChild(&shell<MusicUnit>());
    }
    void clear() override { UnitsManager::selectLord(false); }
    void exit() override {
        // Set first: from here on escape() and end() do nothing.
        _isFightEnd = true;
        UserData.isInPve = UserData.isInPveFighting = false;
        // The countdown sets itself anew each second and would run on without this.
        _clock.end();
        endSelection();
        _layer->clear();
        UnitsManager::removeAllMonster();
        // Belongs to this stage; beginFight() sets it for the next one.
        Units.endPoint.reset();
        CDUtil::clear();
        SoundManager::stopMusic();
        shell<MonsterPanel>().close();
    }

private:
    void listen() {
        shell<MonsterPanel>();
        using Hub = EventManager;
        Hub::addEventListener(GameEvent::MONSTER_ESCAPE, current,
                              [this](const Event& event) { escape(std::any_cast<MonsterVoRef>(event.data)->hit); });
        Hub::addEventListener(MyEvent::MONSTER_SELECT, current, [this](const Event& event) {
            select(std::any_cast<Ref<MonsterItemInSixPve>>(event.data));
        });
        Hub::addEventListener(MyEvent::MONSTER_CANCEL_SELECTED, current, [this] { endSelection(); });
        Hub::addEventListener(MyEvent::GAME_OVER, current, [this] { end(); });
    }
    void beginFight() {
        UserData.isInPveFighting = true;
        countDown(SECONDS);
        BattleCore::playMusic();
        Global.stage->stage.on(event::KEY_UP, current, [this](const Event& event) {
            // Key '1' presses slot 0, '9' slot 8 and '0' slot 9. Codes below '0' give negative
            // numbers, such as 32 - 49 = -17 for the space bar, which selectedIndex() ignores.
            if (event.keyCode <= '9') _layer->selectedIndex(event.keyCode == '0' ? 9 : event.keyCode - '1');
        });
        // Without a stage the clock still runs, but drop() refuses each click.
        if (!_stage) return;
        _layer->initStartRange(_stage->putMonsterPoint);
        _layer->initHpXY(_stage->endPoint);
        BloodMc::setPveHpPosition(_stage->endPoint);
        Units.endPoint = _stage->endPoint;
    }

    // By frames, as the monsters walk: on a slow machine few of them would get there in time.
    void countDown(int left) {
        // Each call shows one second and sets the timer for the next. From 180 down to 0 that
        // makes 180 gains of magic, the last one just before end().
        _time->mytext("Đếm ngược: " + countdownText(left));
        if (left <= 0) return end();
        const auto second = [this, left] {
            gainMagic();
            countDown(left - 1);
        };
        GameIndexTimeout::setTimeout(_clock, second, 1000);
    }

    // It ends the war as the clock would: what he has paid for it is not lost with the stars that he has won.
    void offerWayOut() {
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 65.0, 500}, [this] {
            offerWayOut();  // he may think better of it
            // The monster chosen before must not be dropped by a click while the question is open.
            endSelection();
            confirmThen(current, "Kết thúc trận đấu ngay? Số sao được tính theo máu địch đã mất.", [this] { end(); });
        });
    }

    void showMagic() { _layer->updateMagic(UserData.magic, SixWarData.magicLimit); }
    void gainMagic() {
        // The limit also cuts downwards: with a limit of 20 the 30 at the start become 20 after
        // the first second.
        UserData.magic = std::min(UserData.magic + 1, SixWarData.magicLimit);
        showMagic();
        // On this the slots turn grey or bright and the layer checks whether the war is stuck, so
        // the new magic has to be stored before.
        raise(MyEvent::UPDATA_MAGIC);
    }

    void select(const Ref<MonsterItemInSixPve>& slot) {
        // Ends the ring and the click listener of an earlier choice; otherwise two of them would
        // be waiting for the same click. It also clears all marks, so the new one is set after it.
        endSelection();
        _selected = slot;
        Monster::domainKey = slot->data.monsterDomainType;
        GlobalVarData.pveMonsterSelected = true;
        _layer->updateMonsterSelected(slot.get());
        constexpr double RADIUS = 10, PAUSE = 60;  // the click that chose it does not drop it
        // The ring is mere decoration: if there is none, aiming goes on without it. It ignores the
        // mouse, as it lies right under the pointer.
        if ((_ring = ComponentUtil::getSkillRing(RADIUS))) {
            _ring->mouseEnabled = false;
            put(_ring, mousePoint());
            everyFrame(_aiming, [this] { _ring->moveTo(mousePoint()); });
        }
        // The pause and the click listener both hang on _aiming, so a cancelled choice cannot
        // start listening afterwards.
        after(_aiming, PAUSE, [this] { parent()->on(mouse::CLICK, _aiming, [this] { drop(mousePoint()); }); });
    }
    // Also called when nothing is chosen, as by select() and exit(). Whoever still needs _selected
    // must use it before.
    void endSelection() {
        _aiming.end();
        removeChild(std::exchange(_ring, {}));
        _selected = {};
        _layer->updateMonsterSelected(nullptr);
        GlobalVarData.pveMonsterSelected = false;
    }
    void drop(Point at) {
        // The same area as the layer's bar: it begins at 135, 535 and is 715 wide, hence 135 + 715
        // = 850. A click there is meant for a slot and keeps the choice.
        const bool isOnBar = at.y >= 535 && at.x >= 135 && at.x <= 850;
        // std::ranges::min needs at least one point, so an empty list must leave here.
        if (isOnBar || !_stage || _stage->putMonsterPoint.empty()) return;
        // However far away the click is, the closest point decides the path. For a click at 180,
        // 260 a point at 100, 200 is 100 away and one at 400, 200 about 228, so the monster takes
        // the path of the first.
        const auto nearest = std::ranges::min(_stage->putMonsterPoint, {}, [at](const auto& point) {
            return std::hypot(point.x - at.x, point.y - at.y);
        });
        const auto* const way = pathData().find(nearest.path);
        if (!way || _selected->data.costAbility > UserData.magic) return;  // a low cap may have cut it since the pick
        UnitsManager::addMonster({.monsterCode = _selected->data.codeId, .pathId = way->id, .path = way->path});
        // Paid before MONSTER_USE is raised, because the slots compare their cost with what is
        // left.
        UserData.magic -= _selected->data.costAbility;
        showMagic();
        raise(MyEvent::MONSTER_USE);
        // Must come before endSelection(), which lets go of _selected.
        _selected->cdRun();
        endSelection();
    }

    // The blood stops at zero: with 2 left a hit of 5 gives 0, while the layer is still told the
    // full 5. Monsters that get through after the end no longer change the result.
    void escape(int hit) {
        if (_isFightEnd) return;
        _blood = std::max(0, _blood - hit);
        _layer->updateHp(_blood, hit);
        if (_blood == 0) end();
    }
    void end() {
        // Several causes can come together, such as the last blood and the last second; the first
        // one through does the work and the others return.
        if (std::exchange(_isFightEnd, true)) return;
        UserData.isInPveFighting = false;
        // Counted from ten, not from the blood at the start: a fight that begins at 7 and ends at
        // 5 gives 5, since the 3 missing at the start count too.
        const int taken = FULL_BLOOD - _blood;
        CampaignData.fightResult = taken > 0 ? GlobalVarData.winNum : GlobalVarData.loseNum;
        endSelection();
        UIManager::backButton().unShow(*this);
        BloodMc::pveFightEnd();
        // expect() is an argument here, so the panel knows the blood taken before reportBattle()
        // runs.
        reportBattle(CG_RobWar_EndMessage{SixWarData.wave, SixWarData.ran, starsFor(taken), SixWarData.monsters},
                     permanentPanel<FightPrizePanel>().expect(taken, BACK_TO_EVENT),
                     [] { permanentPanel<FightPrizePanel>().update({}); });
        after(current, 1000, [] { BattleCore::close([] { LinkManager::toFightPrizePanel(); }); });
    }

    const SixWarMapTemplateData* _stage = nullptr;
    // True outside a fight, so nothing can be lost or reported before enter().
    bool _isFightEnd = true;
    int _blood = 0;  // of the defender
    Ref<MonsterItemInSixPve> _selected;
    // Lasts for one choice: the moving ring, the pause and the click listener end with it.
    Life _aiming;
    Ref<Clip> _ring;
    const Ref<SixWarLayer> _layer = put(make<SixWarLayer>(), {});
    const Ref<GameTextField> _time = text({.at = {410, 20}, .size = 14, .bold = true});
    Life _clock;
};
const SceneEntry<SixYearWarScene> entry{SceneType.SIX_YEAR_WAR_SCENE};

// Builds a tower with its own hero for each place of the stage. A hero code without a row is left
// out, so the list may be shorter than mapTower.
std::vector<MapManager::Manned> defendersOf(const SixWarMapTemplateData& stage) {
    std::vector<MapManager::Manned> towers;
    for (const auto& [column, line, heroCode] : stage.mapTower) {
        const auto* const row = sixYearheroData().find(heroCode);
        if (!row) continue;
        const auto hero = std::make_shared<HeroVo>();
        hero->isReadOly = true;
        hero->heroCode = heroCode;
        hero->name = row->name;
        hero->type = row->type;
        hero->grade = row->grade;
        hero->superSkill = row->superSkill;
        hero->attack = row->attack;
        hero->speed = row->speed;
        hero->range = row->square;
        towers.push_back({row->type, {toInt(column), toInt(line)}, hero});  // the first tower of his kind
    }
    return towers;
}

void begin(const GC_RobWar_StartMessage& war, const SixWarAsked& asked) {
    const auto* const stage = sixYearmapData().find(asked.wave);
    // An unknown wave leaves SixWarData as it was and loads nothing.
    if (!stage) return;
    SixWarData.wave = asked.wave;
    SixWarData.monsters = asked.monsters;
    SixWarData.curLimit = war.curLimit;
    SixWarData.magicLimit = war.magicLimit;
    SixWarData.ran = war.ran;
    // Each step waits for the one before; the scene comes last, because its enter() changes towers
    // that updateSixMap() has to have placed.
    Link{.set = PackageSet::monsters}.then([stage] {
        LoadRun::loadWarAssets(sceneLife(), [stage] {
            MapManager::loadTowers(sceneLife(), {}, [stage] {
                MapManager::updateSixMap(stage->id, defendersOf(*stage));
                enterScene<SixYearWarScene>();
            });
        });
    });
}
const GoOnReply<&begin> onStart;

void showPrizes(const GC_RobWar_EndMessage& end, const BattleReport& report) {
    EquipUtil::parseGetMoney(EquipUtil::parseArr(end.items));
    // The items are taken in for each reply, but the panel is filled only if the report is still
    // awaited.
    if (report.isAwaited) permanentPanel<FightPrizePanel>().update(end, BACK_TO_EVENT);
}
const OnReply<&showPrizes> onEnd;

}  // namespace
