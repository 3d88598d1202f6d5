/*
 * Plays one wave of the run: enter readies the core and the listeners and begins the wave, and the
 * core calls back for skills, kills and the end. The score of this battle is kept here and shown
 * on top of the run's, while the remaining blood goes to ParadeData as monsters break through. At
 * the end report sends result, blood and score, then moves on to the prize panel without waiting
 * for the answer. isReported and warResult in ParadeData tell whether that answer has come.
 */
#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "data/parade.h"
#include "events/myEvent.h"
#include "globals/campaignData.h"
#include "manager/link/fights.h"
#include "modules/paradeWar/paradeHeroUtil.h"
#include "modules/paradeWar/scene/paradeStanding.h"
#include "ui/common/battleReport.h"
#include "ui/component/backButtton.h"
#include "ui/component/tickBox.h"
#include "ui/face/musicUnit.h"
#include "ui/kit/window.h"
#include "ui/scene/battle/battleCore.h"
#include "util/skillUtil.h"

namespace {

constexpr BattleRules PARADE{
    .bloodLimit = ParadeDataState::HP_LIMIT, .magicStart = 50, .hasPet = false, .hasLord = false};

BattleWave waveOf(int waveCode) {
    const auto* const row = paradeWaveData().find(waveCode);
    const auto* const map = paradeMapSiteData().find(WaveCode::map(waveCode));
    BattleWave wave{row ? row->pathMonsters : std::vector<MonsterInWave>(), {.parade = true}};
    // wave.monsters is a copy of the row's list, so writing paths into it leaves the table alone.
    // A monster whose path id has no row keeps the path it had.
    for (auto& monster : wave.monsters)
        if (const auto* const way = paradeMapPathData().find(monster.pathId)) monster.path = way->path;
    // The base needs both coordinates. x is scaled and y is taken as it is: (400, 300) at a scale
    // of 1.5 becomes (600, 300).
    if (map && map->endPoint.size() > 1)
        wave.base = Point{toReal(map->endPoint[0]) * Global.SCALE_WIDTH(), toReal(map->endPoint[1])};
    return wave;
}

// They cost nothing, and each hit is as strong as the best hero on the map.
std::vector<SkillVo> skillsOfRun() {
    // Stays 0 with nobody on the map. Worn pieces count, as the hero is built with his id.
    double attack = 0;
    for (const auto& one : ParadeData.heroList)
        if (const HeroRef hero = one.isPlaced() ? ParadeHeroUitl::getParadeHeroVo(one.heroCode, one.id) : nullptr)
            attack = std::max(attack, hero->attackTotal());
    std::vector<SkillVo> skills;
    for (const int id : ParadeData.skillList)
        if (auto skill = SkillUtil::createSkillData(id)) {
            skill->attack = attack;
            skill->magicCost = 0;
            skills.push_back(*skill);
        }
    return skills;
}

// One wave of the run, with the towers as they stand on its map.
class ParadeBattleScene final : public Scene {
public:
    ParadeBattleScene() {
        addChild(_standing);
        stretched("panel_brown_bg", {12, 12, 13, 13}, {6, 6, 140, 34});
        _numbers = put(make<CheckBox>(), {14, 14});
        _numbers->text("Hiện sát thương");
        _numbers->on(event::CHANGE, [this] { ParadeData.isOpenShow = _numbers->selected(); });
    }
    void enter() override {
        _score = 0;
        _numbers->selected(ParadeData.isOpenShow);
        _standing->update();
        addChild(&shell<MusicUnit>());
        EventManager::addEventListener(MyEvent::PARADE_SCORE_CHANGE, current, [this] { _standing->update(_score); });
        _core.enter(ParadeData.lastHp);
        // The core was told first, and has counted the loss by now.
        EventManager::addEventListener(GameEvent::MONSTER_ESCAPE, current, [this] {
            if (!ParadeData.curWaveId) return;  // the run is over, while its last monsters still come in
            ParadeData.lastHp = _core.blood();
            _standing->update(_score);
        });
        // Who was placed just before joins the battle once the server has answered, as on all other maps.
        EventManager::addEventListener(ParadeData.CHANGED, current, [] {
            for (const auto& [towerId, cell, hero] : ParadeHeroUitl::towers()) {
                // The hub also speaks after changes that place nobody, so a cell with a tower must
                // not get a second one; the hero is handed over again with his present figures.
                if (!UnitsManager::towerAt(cell)) UnitsManager::addTower(towerId, cell);
                UnitsManager::addHeroToTower(hero, cell);
            }
        });
        // Comes last, so that the listeners are in place before the wave starts.
        _core.begin(waveOf(ParadeData.curWaveId));
    }
    void clear() override { UIManager::backButton().unShow(*this); }
    void exit() override { _core.leave(); }

private:
    void count(const MonsterDeath& death) {
        const auto* const row = paradeMonsterData().find(death.data->codeId);
        // A monster without a row, one that has not died, or a kill after the fight's end adds
        // nothing, so the shown score stays the one that report sends.
        if (!row || !death.died || _core.isFightEnd()) return;
        _score += row->score;
        EventManager::dispatchEvent(Event(MyEvent::PARADE_SCORE_CHANGE, _score));
    }
    void report() {
        ParadeData.lastHp = _core.blood();
        // The old outcome is wiped before sending, so that the last battle's result or equipment
        // cannot pass for this one's. takeOutcome fills them in again.
        ParadeData.warResult = 0;
        ParadeData.isReported = false;
        ParadeData.prizeEquipList.clear();
        reportBattle(
            CG_Battle_Field_EndBattleMessage{ParadeData.curWaveId, CampaignData.fightResult, _core.blood(), _score},
            current, [] {
                // Ends the wait without an outcome: warResult is still 0, which tells this case
                // from a real answer, and CHANGED wakes whoever watches for one.
                ParadeData.isReported = true;
                EventManager::dispatchEvent(Event(ParadeData.CHANGED));
            });
        after(current, 1000, [this] {
            BattleCore::close([] { LinkManager::toParadeFightPrizePanel(); });
            // The way out should the server not let the player back into the run.
            UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 65.0, 552},
                                         [] { LinkManager::toParadeWarStartScene(); });
        });
    }

    int _score = 0;
    const Ref<ParadeStanding> _standing = make<ParadeStanding>();
    Ref<CheckBox> _numbers;
    BattleCore _core{*this,
                     PARADE,
                     {.ended = [this] { report(); },
                      .killed = [this](const MonsterDeath& death) { count(death); },
                      .skills = skillsOfRun,
                      .cast = [](const SkillVo& skill) { send(CG_Battle_Field_SkillCastMessage{skill.id}); }}};
};
const SceneEntry<ParadeBattleScene> entry{SceneType.PARADE_WARBATTLE_SCENE};

}  // namespace
