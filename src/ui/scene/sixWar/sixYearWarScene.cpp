#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/utils/cdUtil.h"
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
#include "ui/common/loadRun.h"
#include "ui/common/npcManager.h"
#include "ui/common/session.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/window.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/panel/monsterPanel.h"
#include "ui/scene/battle/battleCore.h"
#include "ui/scene/battle/bloodMc.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/monster.h"
#include "util/componentUtil.h"

namespace {

constexpr int MAGIC_START = 30, SECONDS = 180, FULL_BLOOD = 10, SLOT_COOLDOWN = 1000;
const AfterBattle BACK_TO_EVENT{[](int) { LinkManager::hideSixMapWarEnd(); }};

void raise(std::string_view name) { EventManager::dispatchEvent(Event(name)); }

// The wave battle with its roles swapped: the player drops monsters against towers that stand.
class SixYearWarScene final : public Scene {
public:
    SixYearWarScene() {
        _marks->mouseEnabled = _marks->mouseChildren = false;
        put(_time, {410, 20});
        inset({135, 535, 715, 62});
        _standing = text({.at = {148, 544}, .width = 130, .size = 14, .bold = true});
        addChild(_bar);
    }
    void enter() override {
        _stage = sixYearmapData().find(SixWarData.selectCanFigthWaveId);
        _isFightEnd = false;
        UserData.magic = MAGIC_START;
        UserData.isInPve = UserData.isInPveFighting = true;
        CampaignData.fightResult = GlobalVarData.loseNum;
        _blood = SixWarData.curLimit;
        UnitsManager::changeAllTowerTanHao(false);
        UnitsManager::removeRole();
        NpcManager::clear();
        addChild(&shell<MusicUnit>());
        showStage(), fillBar(), listen(), showStanding();
        _time->tick = [this] { gainMagic(); };
        _time->countDown(SECONDS, [this] { end(); });
        constexpr int PAUSE = 6000, QUIET_PLATFORM = 4;
        SoundManager::playMusic("battle1", Launch.platform == QUIET_PLATFORM ? 0 : PAUSE);
    }
    void clear() override { UnitsManager::selectLord(false); }
    void exit() override {
        _isFightEnd = true;
        UserData.isInPve = UserData.isInPveFighting = false;
        _time->clear();
        endSelection();
        _slots.clear(), _bar->removeChildren(), _marks->removeChildren();
        _base->removeFromParent();
        UnitsManager::removeAllMonster();
        Units.endPoint.reset();
        CDUtil::clear();
        SoundManager::stopMusic();
        shell<MonsterPanel>().close();
    }

private:
    struct Slot {
        const SixMonsterTemplateData* data;
        Ref<Button> button;
        bool isCooling = false;
    };

    void showStage() {
        if (!_stage) return;
        for (const auto& point : _stage->putMonsterPoint)
            _marks
                ->text({.at = {point.x - 40.0, point.y - 10.0},
                        .width = 80,
                        .color = Ink::gold,
                        .bold = true,
                        .align = "center"})
                ->mytext("Điểm thả");
        BloodMc::setPveHpPosition(_stage->endPoint);
        Units.endPoint = _stage->endPoint;
        _base->moveTo(_stage->endPoint);
        battlefield().unitGround->addChild(_base);
    }
    void fillBar() {
        for (const int code : SixWarData.monsterSixVoList) {
            const auto* const row = sixYearMonsterData().find(code);
            if (!row) continue;
            const size_t index = _slots.size();
            const double left = 280 + 140.0 * double(index);
            _slots.push_back(
                {row, _bar->button({.at = {left, 542}, .label = row->name}, [this, index] { select(index); })});
            _bar->text({.at = {left, 574}})->mytext(substitute("[{0}] {1} phép", {int(index) + 1, row->costAbility}));
            tooltip(*_slots.back().button, row->des, 170);
        }
    }
    void listen() {
        shell<MonsterPanel>();
        EventManager::addEventListener(GameEvent::MONSTER_ESCAPE, current, [this](const Event& event) {
            escape(std::any_cast<MonsterVoRef>(event.data)->hit);
        });
        EventManager::addEventListener(MyEvent::GAME_OVER, current, [this] { end(); });
        Global.stage->stage.on(event::KEY_UP, current, [this](const Event& event) {
            constexpr int ZERO = 48, ONE = 49, NINE = 57;
            if (event.keyCode >= ZERO && event.keyCode <= NINE)
                select(size_t(event.keyCode == ZERO ? 9 : event.keyCode - ONE));
        });
    }

    bool isReady(const Slot& slot) const {
        return !_isFightEnd && !slot.isCooling && slot.data->costAbility <= UserData.magic;
    }
    void showStanding() {
        _standing->myHtmlText(labelValueHtml("Máu địch: ", substitute("{0}/{1}", {_blood, SixWarData.curLimit})) +
                              "<br>" +
                              labelValueHtml("Phép: ", substitute("{0}/{1}", {UserData.magic, SixWarData.magicLimit})));
        _base->num(_blood);
        for (const auto& slot : _slots) slot.button->enable(isReady(slot));
    }
    void gainMagic() {
        UserData.magic = std::min(UserData.magic + 1, SixWarData.magicLimit);
        showStanding();
        raise(MyEvent::UPDATA_MAGIC);
        const auto affordable = [](const Slot& slot) { return slot.data->costAbility <= SixWarData.magicLimit; };
        if (Units.monsters.empty() && std::ranges::none_of(_slots, affordable)) raise(MyEvent::GAME_OVER);
    }

    void select(size_t index) {  // the same slot again takes the pick back
        if (index >= _slots.size() || !isReady(_slots[index])) return;
        const bool again = _selected == index;
        endSelection();
        if (again) return;
        _selected = index;
        Monster::domainKey = _slots[index].data->monsterDomainType;
        GlobalVarData.pveMonsterSelected = true;
        constexpr double RADIUS = 10, PAUSE = 60;  // the click that chose it does not drop it
        if ((_ring = ComponentUtil::getSkillRing(RADIUS))) {
            _ring->mouseEnabled = false;
            put(_ring, mousePoint());
            everyFrame(_aiming, [this] { _ring->moveTo(mousePoint()); });
        }
        after(_aiming, PAUSE, [this] { parent()->on(mouse::CLICK, _aiming, [this] { drop(mousePoint()); }); });
    }
    void endSelection() {
        _aiming.end();
        removeChild(std::exchange(_ring, {}));
        _selected.reset();
        GlobalVarData.pveMonsterSelected = false;
    }
    void drop(Point at) {
        const bool isOnBar = at.y >= 535 && at.x >= 135 && at.x <= 850;
        if (isOnBar || !_stage || _stage->putMonsterPoint.empty()) return;
        const auto nearest = std::ranges::min(_stage->putMonsterPoint, {}, [at](const auto& point) {
            return std::hypot(point.x - at.x, point.y - at.y);
        });
        const auto* const way = pathData().find(nearest.path);
        if (!way) return;
        Slot& slot = _slots[*_selected];
        UnitsManager::addMonster({.monsterCode = slot.data->codeId, .pathId = way->id, .path = way->path});
        UserData.magic -= slot.data->costAbility;
        slot.isCooling = true;
        after(current, SLOT_COOLDOWN, [this, index = *_selected] { _slots[index].isCooling = false, showStanding(); });
        showStanding();
        raise(MyEvent::MONSTER_USE);
        endSelection();
    }

    void escape(int hit) {
        if (_isFightEnd) return;
        _blood = std::max(0, _blood - hit);
        showStanding();
        _base->reducePlay(hit);
        if (_blood == 0) end();
    }
    void end() {
        if (std::exchange(_isFightEnd, true)) return;
        UserData.isInPveFighting = false;
        const int taken = FULL_BLOOD - _blood;
        CampaignData.fightResult = taken > 0 ? GlobalVarData.winNum : GlobalVarData.loseNum;
        endSelection(), showStanding();
        BloodMc::pveFightEnd();
        permanentPanel<FightPrizePanel>().expect(taken, BACK_TO_EVENT);
        Session::reportBattle(CG_RobWar_EndMessage{SixWarData.selectCanFigthWaveId, SixWarData.ran, starsFor(taken),
                                                   SixWarData.monsterSixVoList},
                              wholeRun(), [] { permanentPanel<FightPrizePanel>().update({}); });
        after(current, 1000, [] { BattleCore::close([] { LinkManager::toFightPrizePanel(); }); });
    }

    const SixWarMapTemplateData* _stage = nullptr;
    bool _isFightEnd = true;
    int _blood = 0;  // of the defender
    std::vector<Slot> _slots;
    std::optional<size_t> _selected;
    Life _aiming;
    Ref<Clip> _ring;
    Ref<GameTextField> _standing;
    const Ref<View> _marks = put(make<View>(), {}), _bar = make<View>();
    const Ref<BloodMc> _base = make<BloodMc>();
    const Ref<TimerLabel> _time = make<TimerLabel>("Đếm ngược: ");
};
const SceneEntry<SixYearWarScene> entry{SceneType.SIX_YEAR_WAR_SCENE};

std::vector<MapManager::Manned> defendersOf(const SixWarMapTemplateData& stage) {
    std::vector<MapManager::Manned> towers;
    for (const auto& [column, line, heroCode] : stage.mapTower) {
        const auto* const row = sixYearheroData().find(heroCode);
        if (!row) continue;
        const auto hero = std::make_shared<HeroVo>();
        hero->isReadOly = true;
        hero->heroCode = heroCode, hero->name = row->name;
        hero->type = row->type, hero->grade = row->grade, hero->superSkill = row->superSkill;
        hero->attack = row->attack, hero->speed = row->speed, hero->range = row->square;
        towers.push_back({row->type, {toInt(column), toInt(line)}, hero});  // the first tower of his kind
    }
    return towers;
}

void begin(const GC_RobWar_StartMessage& war) {
    const auto* const stage = sixYearmapData().find(SixWarData.selectCanFigthWaveId);
    if (!stage) return;
    SixWarData.curLimit = war.curLimit, SixWarData.magicLimit = war.magicLimit, SixWarData.ran = war.ran;
    Link{.set = PackageSet::monsters}.then([stage] {
        LoadRun::loadWarAssets(sceneLife(), [stage] {
            MapManager::loadTowers({}, [stage] {
                MapManager::updateSixMap(stage->id, defendersOf(*stage));
                enterScene<SixYearWarScene>();
            });
        });
    });
}
const GoOnReply<&begin> onStart;

void showPrizes(const GC_RobWar_EndMessage& end) { permanentPanel<FightPrizePanel>().update(end, BACK_TO_EVENT); }
const OnReply<&showPrizes> onEnd;

}  // namespace
