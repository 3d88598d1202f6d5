/*
 * Plays the clips of one cast and does harm whenever one of them raises "fire" or "groundFire".
 * init() fixes the aim, adds the first clip and leaves the others to a timer. Each clip that ends,
 * and each that can't be shown, lowers _clipsLeft, and the last one hands the effect back to
 * UnitsManager. All harm runs through strike(), which lets the monsters' own skills alter it and
 * adds it to _total, shown once the expected fires are used up. The timer and the clips' listeners
 * hang on _life, so ending it silences them together.
 */
#include "ui/units/skillEffect.h"

#include <cmath>

#include "base/clock.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/tween.h"
#include "data/battleSkill.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "globals/userIDList.h"
#include "runtime/text.h"
#include "ui/buff/buffManager.h"
#include "ui/common/autoTip.h"
#include "ui/kit/playOnce.h"
#include "ui/map/battlefield.h"
#include "ui/map/ownField.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"
#include "ui/units/monster.h"
#include "ui/units/monsterManager.h"
#include "ui/units/unitQueries.h"

namespace {

constexpr int FIRST_TYPE = 5, LAST_TYPE = 10;  // of skills that do harm
constexpr std::string_view FROM_THE_SIDE = "1009";
constexpr std::array<std::string_view, 2> TRAVELLING{"6002", "4014"};

// Where the second clip and those after it stand, from the aim.
struct Places {
    int skill;
    std::array<Point, 7> offsets;
    size_t count;
};
constexpr std::array<Places, 6> places{
    {{3, {{{0, -15}, {20, 0}, {0, 15}, {-20, 0}}}, 4},
     {15, {{{-20, -20}, {20, -20}}}, 2},
     {21, {{{-5, -5}, {5, 5}}}, 2},
     {37, {{{-10, -17}, {20, 0}, {-10, 17}}}, 3},
     {41, {{{-13, 21}, {13, -21}, {13, 21}, {-13, -21}, {25, 0}, {-25, 0}, {0, 0}}}, 7},
     {43, {{{-15, -20}, {15, -20}, {-30, 20}, {30, 20}}}, 4}}};

double pauseOf(int skill) { return skill == 21 || skill == 37 ? 850 : 300; }  // milliseconds between two clips

template <class List, class Entry>
bool has(const List& list, const Entry& entry) {
    return std::ranges::count(list, entry) > 0;
}

// Taking this from a point on the stage gives the point on the field. The own field counts as
// lying at the stage's origin, so there both are the same.
Point fieldOnScreen() { return ownField() ? Point{} : battlefield().onScreen({}); }

// What these symbols do beside their frames.
const struct Behaviours {
    // Runs while the statics are being built, so the symbols know their functions before a cast
    // asks for them.
    Behaviours() {
        for (const auto key : TRAVELLING)
            Clip::behave("Skill" + std::string(key), [](Clip& clip) {
                clip.function("run", [&clip](const std::any& from) {  // across the whole field
                    // The crossing takes as long as the clip itself: 60 frames at 30 a second make
                    // 2 seconds.
                    const double start = std::any_cast<double>(from),
                                 seconds = double(clip.totalFrames()) / Global.frameRate;
                    clip.x = start;
                    tween(wholeRun(), clip, seconds, {.x = start + Global.GAME_WIDTH(), .ease = ease::linear});
                });
            });
        Clip::behave("SkillHarmTotal", [](Clip& clip) {
            clip.function("update", [&clip](const std::any& total) {
                if (auto* const number = clip.child<TextField>("num")) number->text(std::any_cast<std::string>(total));
            });
        });
    }
} behaviours;

}  // namespace

// Three clips with a triggerNum of 2 make six fires. The timer counts one less than num, since
// init() adds the first clip itself.
SkillEffect::SkillEffect(const SkillVo& skill)
    : _skill(skill),
      _clipsLeft(skill.num),
      _firesLeft(skill.num * skill.triggerNum),
      _repeat(pauseOf(skill.id), skill.num - 1) {}

// A given point wins over all else, even for the skills that have a place of their own.
Point SkillEffect::aimOnStage(std::optional<Point> given) const {
    const Point middle{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0};
    if (given) return *given;
    if (_skill.effectKey == FROM_THE_SIDE) return {725, 350};
    return has(ConstObject.pveSkillFullKeys, _skill.effectKey) ? middle : _pointer;
}

void SkillEffect::init(std::optional<Point> stagePoint) {
    _pointer = stagePoint.value_or(Point{Global.stage->mouseX(), Global.stage->mouseY()});
    const Point field = fieldOnScreen();
    _aim = aimOnStage(stagePoint) - field;
    // With no clips nothing would ever end, so the effect has to be taken off here.
    if (_skill.num <= 0) return UnitsManager::removeSkillEffect(*this);
    if (_skill.num > 1) _repeat.start(_life, [this] { repeat(); });
    addClip();
    // Only the clip stands at the side. Once it is placed, the aim moves to the middle, where the
    // later harm falls.
    if (_skill.effectKey == FROM_THE_SIDE) _aim = Point{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0} - field;
}

// The timer's first tick brings the second clip, so count 1 reads offset 0. A tick that has no
// place in the table still counts as an ended clip; otherwise _clipsLeft would never reach zero.
void SkillEffect::repeat() {
    const auto row = std::ranges::find(places, _skill.id, &Places::skill);
    const auto step = static_cast<size_t>(_repeat.currentCount() - 1);
    if (row != places.end() && step < row->count)
        addClip(row->offsets[step]);
    else
        clipEnded();
}

void SkillEffect::addClip(Point offset) {
    if (!UserData.isInPve && !ownField()) return clipEnded();
    Container* const layer = ownField() ? &ownField()->effectLayer() : battlefield().effectLayer.get();
    const std::string symbol = "Skill" + _skill.effectKey, domain = "skill" + std::to_string(_skill.domainKey);
    const Ref<SkillEffect> held = this;
    // Without the symbol no clip can raise "fire", so its share of the harm is done at once.
    if (!ResourceManager::hasDefinition(symbol, domain))  // its magic has been paid for
        for (int i = 0; i < _skill.triggerNum; ++i) fire();
    const auto clip =
        playOnce(_life, {symbol, domain}, {.at = _aim + offset, .parent = layer}, [this] { clipEnded(); });
    if (!clip) return;
    _latest = clip;
    clip->on("fire", _life, [this] { fire(); });
    // The ground has its own range and share of the attack. It leaves no effect and is not counted
    // in _firesLeft, but its harm does go into the total.
    clip->on("groundFire", _life,
             [this] { strike(_skill.groundAttRange, _skill.attack * _skill.groundAttackRate, false); });
    clip->on("arriveGround", _life, [clip = clip.get()] { UnitsManager::addGroundEffect(clip); });
    clip->on("floatGround", _life, [layer, clip = clip.get()] { layer->addChild(clip); });
    // The clip needs its start in the field's own coordinates: with the field at -200 on the
    // screen, the left edge of the stage is at 200.
    if (has(TRAVELLING, _skill.effectKey))
        clip->on("init", _life, [clip = clip.get()] { clip->call("run", -fieldOnScreen().x); });
}

void SkillEffect::clipEnded() {
    if (--_clipsLeft > 0) return;
    // UnitsManager may hold the last other reference, and this one keeps the object alive until
    // the function returns.
    const Ref<SkillEffect> held = this;
    clear();
    UnitsManager::removeSkillEffect(*this);
}

void SkillEffect::clear() { _life.end(); }

// ----------------------------------------------------------------------------------------------------------- the harm

void SkillEffect::fire() {
    const Ref<SkillEffect> held = this;
    // A travelling clip strikes where it is at this moment, not where the cast was aimed.
    if (has(TRAVELLING, _skill.effectKey) && _latest) _aim = {_latest->x, _latest->y};
    --_firesLeft;
    if (UserIDList::isInnerUser()) UIManager::showTowerAttackRange(_aim, _skill.range);
    strike(_skill.range, _skill.attack, true);
    // Tested for exactly zero, so fires beyond the expected number don't show the total again.
    if (_firesLeft == 0 && _total > 0) tellTotal();
}

void SkillEffect::strike(double range, double attack, bool leavesEffect) {
    if (_skill.type < FIRST_TYPE || _skill.type > LAST_TYPE) return;
    if (ownField()) ownField()->struck(_aim, range);
    const Ref<SkillEffect> held = this;
    // Only the number shown is scaled: harm of 250,000 counts as 25 in the total, while the
    // monster takes it in full.
    const double shown = SceneType.curType == SceneType.PARADE_WARBATTLE_SCENE ? 1 : 10'000;
    for (const auto& [monster, rate] : UnitsManager::getMonstersByRange(_aim, range, _skill.type)) {
        // Immunity comes first and the multiple after it. An attack of 100 at rate 1 against an
        // immuneNum of 20 leaves 80, and an attackMultiple of 3 makes that 240.
        double harm = MonsterManager::checkImmuneBuff(*monster, attack * rate);
        const auto* own = monster->skill();
        if (own && own->attackMultiple && has(own->attackTypeList, std::to_string(_skill.type)) &&
            BuffManager::hasCertainBuff(*monster))
            harm *= own->attackMultiple;
        // Before the effect, so that leaveEffect() can pass over a monster this hit has killed.
        monster->harm(harm);
        _total += harm / shown;
        if (leavesEffect && _skill.effectData) leaveEffect(*monster, harm);
    }
}

void SkillEffect::leaveEffect(Monster& monster, double harm) {  // once at a time, however often the clips fire
    // A monster not met before starts at 0 and so is free. With a slowTime of 3000 and four
    // triggers of 500 each, it is spared a second effect for the longer of the two, 3000
    // milliseconds.
    double& until = _affected[monster.dataVo()->id];
    if (monster.state() == Monster::DEAD || clockMilliseconds() < until) return;
    const EffectTemplateData& effect = *_skill.effectData;
    until = clockMilliseconds() + std::max(effect.slowTime, effect.triggerTime * effect.triggerNum);
    BuffManager::add(monster, effect, effect.harmRate * harm);
}

void SkillEffect::tellTotal() const {
    if (const auto clip = AutoTip::addMc({"SkillHarmTotal", "fightScene"}, {.at = _pointer}))
        clip->call("update", numberText(std::round(_total)));
}
