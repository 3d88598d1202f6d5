/*
 * Runs the fight of one wave, from its scene's entry until it is left. enter() resets the counts,
 * magic and listeners and has to come before begin(), which sends the monsters in. From then on
 * events drive it: a death or an escape changes the counts, testWin() looks at them, and end()
 * settles the result and calls the ended hook. Listeners on _visit last until leave(), while those
 * on _fight stop with end(), so deaths are still heard between two waves.
 */
#include "ui/scene/battle/battleCore.h"

#include "base/clock.h"
#include "base/drawing.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/utils/cdUtil.h"
#include "data/wave.h"
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "ui/buff/buffManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/door.h"
#include "ui/common/errorTip.h"
#include "ui/common/npcManager.h"
#include "ui/kit/shell.h"
#include "ui/map/battlefield.h"
#include "ui/panel/monsterPanel.h"
#include "ui/scene/battle/magicDrop.h"
#include "ui/units/lordAndTown.h"
#include "util/skillUtil.h"

namespace {

// Rolls once against the rate and returns one of the entries, or null if the roll fails: with a
// rate of 30 a roll of 0.45 gives 45 > 30 and nothing is picked. The pointer leads into entries,
// so it must not outlive that vector.
const std::string* pick(const std::vector<std::string>& entries, int rate) {  // percent
    if (entries.empty() || entries[0].empty() || randomNumber() * 100 > rate) return nullptr;
    return &anyOf(entries);
}

void cry(const MonsterDeath& death) {
    if (const auto* sound = pick(death.data->dieSound, death.data->soundRate)) SoundManager::playAudio("die" + *sound);
    const auto* word = pick(death.data->dieWord, death.data->wordRate);
    const auto clip = word ? ResourceManager::getMovieClip("Word_Die_" + *word, "words") : nullptr;
    if (!clip) return;
    clip->moveTo(death.at);
    UnitsManager::addWords(clip);
}

// A damaged row or factor makes a monster that stands where it came in, or that no shot can wear down.
bool neverEnds(const MonsterInWave& entry, const UnitsManager::MonsterOrigin& origin) {
    constexpr int CLICKED[]{10, 16};  // these go without walking
    const MonsterVoRef monster = origin.parade ? MonsterVo::parade(entry) : MonsterVo::of(entry);
    if (!monster || monster->codeId == MonsterVo::EGG || std::ranges::count(CLICKED, monster->type)) return false;
    return monster->speed <= 0 || std::isnan(monster->blood * origin.bloodRate);
}

void clearField() {
    UnitsManager::removeAllMonster();
    SoundManager::stopMusic();
    AutoTip::clearAllMc();
}
void clearEffects() {
    UnitsManager::removeAllSkillEffect();
    UnitsManager::removeAllBullet();
    UnitsManager::clearAllGroundEffect();
    BuffManager::clear();
    UnitsManager::initTowerBlood();
}

}  // namespace

BattleCore::BattleCore(Scene& scene, const BattleRules& rules, Hooks hooks)
    : _scene(scene),
      _rules(rules),
      _hooks(std::move(hooks)),
      _petSkill(make<PetPveSkill>([this](const SkillVo& skill) { usePetSkill(skill); })),
      _aim(rules, [this](SkillItemInPve& item) {
          cast(*item.data());
          item.cdRun();
      }) {
    scene.addChild(_layer);
    _petSkill->moveTo({Global.GAME_WIDTH() - rules.petSkillRight, rules.petSkillTop});
    // The drops lie above the layer with the skill bar, so they must let the mouse through or they
    // would catch clicks meant for it.
    _drops->mouseEnabled = _drops->mouseChildren = false;
    scene.addChild(_drops);
}

// ------------------------------------------------------------------------------------------------- coming and going

void BattleCore::enter(int blood) {
    _isFightEnd = false;
    _killed = _escaped = _calledKilled = _calledEscaped = 0;
    CampaignData.fightResult = GlobalVarData.loseNum;
    // isInPve is still true when no leave() came between, which marks the next wave of a run: it
    // goes on with the magic saved by end(). Only the other branch calls listen(), since a second
    // set of listeners would count each death twice.
    if (std::exchange(UserData.isInPve, true)) {
        UserData.magic = _lastMagic;
        _layer->updateSkillState();  // what was cast since the last wave's end has been given back
    } else {
        listen();
        Units.guideSkills.clear();  // of another battle, with other heroes
        UserData.magic = _rules.magicStart;
        _layer->init(_rules.bloodLimit);
        updateSkills();
    }
    this->blood(blood);
    showMagic();
    UnitsManager::changeAllTowerTanHao(false);
    NpcManager::clear();
    if (_rules.hasLord) UnitsManager::addRoleTower();

    const auto pet = _rules.hasPet ? SkillUtil::getPetPveSkill() : std::nullopt;
    _scene.setChild(_petSkill, pet.has_value());
    if (pet) _petSkill->update(*pet);
}

void BattleCore::listen() {
    shell<MonsterPanel>();
    constexpr int BEFORE_THE_SKILL_BAR = 1;  // which looks whether the magic is enough now
    using Hub = EventManager;
    Hub::addEventListener(
        GameEvent::MONSTER_DIE, _visit, [this](const Event& event) { die(std::any_cast<MonsterDeath>(event.data)); },
        BEFORE_THE_SKILL_BAR);
    Hub::addEventListener(GameEvent::MONSTER_ESCAPE, _visit,
                          [this](const Event& event) { escape(*std::any_cast<MonsterVoRef>(event.data)); });
    Hub::addEventListener(GameEvent::MONSTER_FAULT, _visit, [this](const Event& event) {
        if (_isFightEnd) return;
        constexpr int SECONDS = 8;
        const std::string code = std::to_string(std::any_cast<int>(event.data));
        ErrorTip::getInstance().alert("Thiếu dữ liệu của quái " + code + ", trận đấu không thể tiếp tục.", SECONDS);
        end(GlobalVarData.loseNum);  // a monster that never came was not beaten
    });
    Hub::addEventListener(UnitsManager::TOWER_SKILLS_CHANGED, _visit, [this] { _layer->follow(skills()); });
    Hub::addEventListener(GameEvent::SKILL_SELECT, _visit, [this](const Event& event) {
        const auto item = std::any_cast<Ref<SkillItemInPve>>(event.data);
        _layer->updateSkillSelected(*item);
        _aim.start(item);
        if (_hooks.skillChosen) _hooks.skillChosen();
    });
    Hub::addEventListener(GameEvent::SKILL_CANCEL_SELECTED, _visit, [this] {
        _aim.cancel();
        if (_hooks.skillDropped) _hooks.skillDropped();
    });
}

void BattleCore::leave() {
    // The listeners go first, so nothing the clearing below sets off can be counted or end the
    // fight.
    _visit.end();
    _fight.end();
    _isFightEnd = true;
    UserData.isInPve = UserData.isInPveFighting = false;
    UnitsManager::removeAllMonster();  // whoever leaves in the middle takes none along into the next battle
    UnitsManager::selectLord(false);
    if (_rules.hasLord) UnitsManager::removeRoleTower();
    Units.endPoint.reset();
    _left = 0;
    _aim.cancel();
    CDUtil::clear();
    _layer->clear();
    _petSkill->clear();
    _drops->removeChildren();
    SoundManager::stopMusic();
    shell<MonsterPanel>().close();
}

void BattleCore::playMusic() {
    constexpr int PAUSE = 6000;
    SoundManager::playMusic("battle1", Launch.platform == Platform::FACE_BOOK ? 0 : PAUSE);
}

// closed runs once the effects are gone and is called without a check, so it must be set;
// shortEnd() accepts an empty reopens.
void BattleCore::close(Call closed) {
    shell<Door>().close([closed = std::move(closed)] {
        clearEffects();
        closed();
    });
    clearField();
}

void BattleCore::shortEnd(Call reopens) {
    const auto reopen = [reopens = std::move(reopens)] {
        AutoTip::clearAllMc();
        shell<Door>().open({}, true);
        if (reopens) reopens();
    };
    shell<Door>().close(
        [reopen] {
            clearEffects();
            UnitsManager::changeAllTowerTanHao(true);
            after(wholeRun(), 100, reopen);
        },
        true);
    clearField();
}

// -------------------------------------------------------------------------------------------------------- the fight

void BattleCore::begin(const BattleWave& wave) {
    UserData.isInPveFighting = true;
    _isFightEnd = false;
    UnitsManager::setRoleTowerAbove();
    _total = _left = static_cast<int>(wave.monsters.size());
    // testWin() waits for all called monsters to be gone, so a total left from the last fight
    // would keep this one from ending.
    GlobalVarData.callMonsterTotal = 0;

    playMusic();
    const auto* const map = mapData().find(wave.mapId);
    if (const auto base = map ? map->endPoint : wave.base) {
        BloodMc::setPveHpPosition(*base);
        _layer->initHpXY(*base);
        Units.endPoint = base;
    }
    // Key 1 gives index 0 and key 9 gives 8, while 0 stands for the last skill, SKILLS - 1.
    // Hanging on _fight, the keys stop working once the fight ends.
    Global.stage->stage.on(event::KEY_UP, _fight, [this](const Event& event) {
        _layer->selectedIndex(event.keyCode == '0' ? PveLayer::SKILLS - 1 : event.keyCode - '1');
    });
    // Each monster is a copy, so filling in its path leaves the wave untouched. With wave.base set
    // it keeps the path it brought, as it does when no row has its pathId.
    for (MonsterInWave monster : wave.monsters) {
        if (const auto* const path = wave.base ? nullptr : pathData().find(monster.pathId)) monster.path = path->path;
        UnitsManager::addMonster(monster, wave.origin);
    }
    if (_rules.timed) return;
    if (wave.monsters.empty()) end(GlobalVarData.loseNum);  // nothing would ever happen
    // One such monster would keep _left above 0 for good, so the first one found is reported, and
    // the MONSTER_FAULT listener ends the fight as lost.
    const auto stuck =
        std::ranges::find_if(wave.monsters, [&](const auto& one) { return neverEnds(one, wave.origin); });
    if (stuck != wave.monsters.end())
        EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_FAULT, stuck->monsterCode));
}

// Also runs for deaths after the end: the hook, the cry and the magic don't ask for _isFightEnd,
// and testWin() turns back by itself.
void BattleCore::die(const MonsterDeath& death) {
    if (_hooks.killed) _hooks.killed(death);
    const MonsterVo& monster = *death.data;
    cry(death);
    // With a limit of 30, 28 magic and a revive of 5 make 30; the surplus is lost.
    UserData.magic = std::min(UserData.magic + monster.magicRevive, _rules.magicLimit);
    _petSkill->checkMagic();
    if (monster.magicRevive > 0)
        magicDrop(_visit, *_drops, battlefield().onScreen(death.at), *_layer->magicMc, [this] { showMagic(true); });
    if (!death.died) return;
    if (monster.isCalled()) {
        ++_calledKilled;
    } else {
        ++_killed;
        --_left;
    }
    testWin();
}

void BattleCore::escape(const MonsterVo& monster) {
    if (_isFightEnd) return;
    blood(std::max(0, _blood - monster.hit), monster.hit);
    // Called monsters count toward escapesLose too, though _left knows only those of the wave.
    ++_escaped;
    if (_blood <= 0 || (_rules.escapesLose && _escaped >= _rules.escapesLose)) return end(GlobalVarData.loseNum);
    if (monster.isCalled())
        ++_calledEscaped;
    else
        --_left;
    testWin();
}

// Ends the fight once neither the wave nor the called monsters have anyone left. Take 30 monsters
// and 4 called, with 22 and 3 of them killed and the rest escaped: unkilled is 30 + 4 - 22 - 3 =
// 9. With unkilledLose at 10 that wins, while one kill fewer makes 10 and loses.
void BattleCore::testWin() {
    const int called = GlobalVarData.callMonsterTotal;
    if (_isFightEnd || _left > 0 || called - _calledKilled - _calledEscaped > 0) return;
    const int unkilled = _total + called - _killed - _calledKilled;
    end(!_rules.unkilledLose || unkilled < _rules.unkilledLose ? GlobalVarData.winNum : GlobalVarData.loseNum);
}

// The first call decides and later ones return at once. The ended hook must be set and comes last,
// so that it finds fightResult, the saved magic and the ended state in place.
void BattleCore::end(int result) {
    if (std::exchange(_isFightEnd, true)) return;
    UserData.isInPveFighting = false;
    CampaignData.fightResult = result;
    // enter() restores this for the next wave, so magic gained or spent after the end is dropped.
    _lastMagic = UserData.magic;
    _fight.end();
    _aim.cancel();
    BloodMc::pveFightEnd();
    _hooks.ended();
}

// -------------------------------------------------------------------------------------------- blood, magic and skills

void BattleCore::blood(int now, int lost) {
    _blood = now;
    _layer->updateHp(now, lost);
}
void BattleCore::showMagic(bool fromDrop) {
    _layer->updateMagic(UserData.magic, _rules.magicLimit, fromDrop);
    _petSkill->checkMagic();
}

void BattleCore::fillMagic() {
    UserData.magic = _rules.magicLimit;
    showMagic();
    _layer->updateSkillState();
}

std::vector<SkillVo> BattleCore::skills() const { return _hooks.skills ? _hooks.skills() : UnitsManager::getSkills(); }
void BattleCore::updateSkills() { _layer->update(skills()); }

void BattleCore::cast(const SkillVo& skill) {
    UnitsManager::addSkillEffect(skill);
    // A skill is free only if the activity is on and the rules let it count, as CAMPAIGN does. The
    // cost is taken before SKILL_USE goes out, so its listeners find the new amount.
    if (!CampaignData.isFirepower || !_rules.firepower) UserData.magic -= skill.magicCost;
    showMagic();
    EventManager::dispatchEvent(GameEvent(GameEvent::SKILL_USE));
    if (_hooks.skillUsed) _hooks.skillUsed();
    if (_hooks.cast) _hooks.cast(skill);
}

void BattleCore::usePetSkill(const SkillVo& skill) {
    // Drops a skill still waiting for its target, so that a later click can't cast it after the
    // pet's.
    _aim.cancel();
    cast(skill);
}
