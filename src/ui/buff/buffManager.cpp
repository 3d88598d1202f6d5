/*
 * Keeps the timed effects of monsters and towers in one shared record, keyed by each unit's
 * address. An effect on a monster joins one of its lists and starts a timer; the last tick takes
 * it out, works out the rate that now holds and drops its picture if nothing else uses it. Burns
 * and heals run side by side, while slowness, speed and cover compete. Locks on towers wait for an
 * event instead of a timer. Keys and callbacks refer to units by address, so a unit must outlive
 * its entry, which `remove` takes out.
 */
#include "ui/buff/buffManager.h"

#include <cmath>
#include <list>

#include "base/clock.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/gameTimer.h"
#include "data/battleSkill.h"
#include "data/combat.h"
#include "ui/kit/shell.h"
#include "ui/kit/view.h"
#include "ui/units/bloodBar.h"
#include "ui/units/monster.h"
#include "ui/units/tower.h"
#include "ui/units/unitQueries.h"

namespace {

constexpr int IMMUNE_MONSTER = 96030001, OVERHEAD_EFFECT = 5;

struct Ticks {
    double period;  // milliseconds
    int count = 1;
};

// The timer's callbacks refer to the buff itself, so it must not move. `std::list` keeps it in
// place while others come, go or are sorted.
struct Buff {  // one effect that runs until its last tick
    // The end is fixed when the buff is made: 6 ticks of 500 ms end 3000 ms from now.
    Buff(int type, std::string mcKey, double value, const Ticks& ticks)
        : type(type),
          mcKey(std::move(mcKey)),
          value(value),
          ends(clockMilliseconds() + ticks.period * ticks.count),
          timer(ticks.period, ticks.count) {}

    const int type;
    const std::string mcKey;  // of its picture
    const double value;       // a rate, or the harm of a tick
    const double ends;        // on the clock
    GameTimer timer;
    Life life;

    double leaveTime() const { return ends - clockMilliseconds(); }
};
using Buffs = std::list<Buff>;

struct OnMonster {
    Buffs harm, slow, hp, speed, defend;
    std::map<std::string, Ref<Clip>> clips;

    template <class Which>
    bool any(Which which) const {
        return std::ranges::any_of(std::array{&harm, &slow, &hp, &speed, &defend},
                                   [&](const Buffs* buffs) { return std::ranges::any_of(*buffs, which); });
    }
};

struct OnTower {
    Ref<Clip> lock;
    Life locked;
};

// Running timers hold references to lists inside these entries. A `std::map` keeps them valid when
// other units are added.
struct AllBuffs : Counted {
    std::map<const Monster*, OnMonster> monsters;
    std::map<const Tower*, OnTower> towers;
    Ref<Clip> guide;  // points at the tower that was locked last
};
AllBuffs& all() { return shell<AllBuffs>(); }

template <class Type>
bool lists(const std::vector<std::string>& column, const Type& entry) {
    // The columns hold numbers as text, so an entry 7 matches "7" but not "07".
    return std::ranges::count(column, std::to_string(entry)) > 0;
}

// ----------------------------------------------------------------------------------------------------- on monsters

// Of several that slow, speed up or cover a monster, only the strongest works. Weaker ones that last longer wait.
struct Kind {
    Buffs OnMonster::*list;
    void (Monster::*rate)(double);
    bool lowest;      // is the strongest
    bool equalWaits;  // one that is as strong as another may wait for its end

    // Strict both ways: equal rates are never stronger than each other, which is why `equalWaits`
    // is asked separately.
    bool stronger(double one, double other) const { return lowest ? one < other : one > other; }
};
constexpr Kind SLOW{&OnMonster::slow, &Monster::slowRate, true, true};
constexpr Kind SPEED{&OnMonster::speed, &Monster::speedRate, false, false};
constexpr Kind DEFEND{&OnMonster::defend, &Monster::defendRate, true, false};

void rate(const Kind& kind, Monster& monster, const Buffs& buffs) {
    // 1 is the unchanged rate, so an empty list sets the monster back to it. The whole list is
    // searched because new buffs are appended unsorted: slow rates of 0.7 and 0.5 give 0.5.
    double strongest = 1;
    for (const Buff& buff : buffs)
        if (kind.stronger(buff.value, strongest)) strongest = buff.value;
    (monster.*kind.rate)(strongest);
}

// Lets in a buff that would matter now or later. With a slow rate of 0.5 that has 2000 ms left,
// 0.7 for 3000 ms is let in and works for the last 1000 ms, while 0.7 for 1500 ms is refused, as
// it would end unseen.
bool admits(const Kind& kind, const Buffs& buffs, double rate, double time) {
    if (time <= 0) return false;
    if (buffs.empty() || kind.stronger(rate, buffs.front().value)) return true;
    return std::ranges::any_of(buffs, [&](const Buff& buff) {
        // A second slow rate of 0.5 may thus prolong the first, but a second speed rate of 1.5 is
        // refused while the first runs.
        const bool asStrong = kind.equalWaits && buff.value == rate;
        return (asStrong || kind.stronger(buff.value, rate)) && buff.leaveTime() < time;
    });
}

void showClip(Monster& monster, const std::string& key, Symbol symbol, double y) {
    // One clip for each key: a repeated effect reuses it and only sets its place again.
    auto& clip = all().monsters[&monster].clips[key];
    if (!clip) clip = ResourceManager::getMovieClip(symbol.name, symbol.domain);
    if (!clip) return;
    clip->mouseEnabled = clip->mouseChildren = false;
    clip->y = y;
    monster.addChild(clip);
}

void dropClip(Monster& monster, OnMonster& on, const std::string& key) {
    // One skill can heal, speed up and cover under the same key, so the picture stays until the
    // last buff that uses it has left any of the lists.
    if (on.any([&](const Buff& buff) { return buff.mcKey == key; })) return;
    const auto clip = on.clips.extract(key);
    if (clip) monster.removeChild(clip.mapped());
}

// `over` is called when it has left its list.
void start(Monster& monster, Buffs& buffs, Buff& buff, const Call& tick, const Call& over = {}) {
    buff.timer.start(buff.life, tick, [&monster, &buffs, &buff, over] {
        // Copied first, because the next line destroys the buff and its key. That line compares
        // addresses, since two buffs may hold equal values.
        const std::string picture = buff.mcKey;
        buffs.remove_if([&](const Buff& one) { return &one == &buff; });
        if (over) over();
        dropClip(monster, all().monsters[&monster], picture);
    });
}

bool startRate(const Kind& kind, Monster& monster, int type, const std::string& key, double value, double time) {
    Buffs& buffs = all().monsters[&monster].*kind.list;
    if (!admits(kind, buffs, value, time)) return false;
    // A single tick spans the whole time, so only the end does any work. `kind` is captured by
    // reference and must outlive the timer, as the constants above do.
    start(monster, buffs, buffs.emplace_back(type, key, value, Ticks{time}), {}, [&kind, &monster, &buffs] {
        // Brings the strongest that is left to the front, which `admits` compares with first.
        buffs.sort([&](const Buff& a, const Buff& b) { return kind.stronger(a.value, b.value); });
        rate(kind, monster, buffs);
    });
    rate(kind, monster, buffs);
    return true;
}

bool isImmune(const Monster& monster, const EffectTemplateData& effect) {
    return monster.dataVo()->codeId == IMMUNE_MONSTER ||
           (monster.skill() && lists(monster.skill()->immuneBuffList, effect.id));
}

int longer(const Monster& monster, int effectType) {  // how many times as long it lasts on this one
    const auto* skill = monster.skill();
    const bool longer = skill && skill->buffTimeMultipleNum > 0 && lists(skill->buffTimeMultipleList, effectType);
    return longer ? skill->buffTimeMultipleNum : 1;
}

// A factor, not an addition: 1 leaves the harm as it is.
int certainBuffHarmAdd(const Monster& monster, int effectType) {
    const auto* skill = monster.skill();
    const bool hurtsMore = skill && skill->harmAddMultiple > 0 && lists(skill->harmAddBuffList, effectType);
    return hurtsMore ? skill->harmAddMultiple : 1;
}

// -------------------------------------------------------------------------------------------------------- on towers

constexpr int OUT_FOR_GOOD = 99999;  // clicks

Ref<Clip> showLock(Tower& tower, const std::string& symbol) {
    auto& lock = all().towers[&tower].lock;
    // A tower shows one lock at a time, so the earlier one goes before its successor is fetched.
    tower.removeChild(lock);
    lock = ResourceManager::getMovieClip(symbol, "monsterSkill");
    if (!lock) return {};
    lock->scale(0.85);
    tower.addChild(lock);
    return lock;
}

void breakLock(Tower& tower) {
    const auto found = all().towers.find(&tower);
    if (found == all().towers.end()) return;
    // Stops listening for the end of this lock. The entry itself stays until `remove`, and the
    // clip plays its break to the end before it leaves the tower.
    found->second.locked.end();
    if (all().guide) all().guide->removeFromParent();
    if (const auto lock = found->second.lock) {
        lock->gotoAndPlay("break");
        // Captures a plain pointer, because a counted one held by the clip's own listener could
        // keep the clip alive.
        lock->on("breakEnd", [lock = lock.get()] { lock->removeFromParent(); });
    }
    tower.lockNum = 0;
    UnitsManager::clearBuffTower();
}

}  // namespace

void BuffManager::add(Monster& monster, const EffectTemplateData& effect, double harm) {
    if (monster.state() == Monster::DEAD || isImmune(monster, effect)) return;
    // With `triggerNum` 3 and a factor of 2 the harm comes in 6 ticks. The slow time is stretched
    // by the same factor.
    const int times = longer(monster, effect.type), ticks = effect.triggerNum * times;
    // At least 1 ms, so that the timer never gets a period of zero or less.
    const double pause = std::max(1, effect.triggerTime);
    const std::string& key = effect.mcKey;
    // A rate of 0 counts as slowing; 1 would change nothing and is left out.
    const bool slows = effect.slowRate >= 0 && effect.slowRate < 1 &&
                       startRate(SLOW, monster, effect.type, key, effect.slowRate, double(effect.slowTime) * times);
    const bool burns = harm >= 1 && ticks >= 1;
    if (burns) {
        Buffs& burning = all().monsters[&monster].harm;
        // The monster's own factor goes into the ticks but not into the stored value: harm of 12.7
        // with a factor of 2 is kept as 12 and takes 24 each time.
        const double each = std::trunc(harm) * certainBuffHarmAdd(monster, effect.type);
        start(monster, burning, burning.emplace_back(effect.type, key, std::trunc(harm), Ticks{pause, ticks}),
              [&monster, each] { monster.harm(each); });
    }
    // A slow effect that was refused shows no picture unless the same effect also burns.
    if (slows || burns)
        showClip(monster, key, {"BuffState" + key, "fightScene"},
                 effect.type == OVERHEAD_EFFECT ? -monster.mcHeight() : 0);
}

void BuffManager::addMonsterSkillBuff(Monster& monster, const MonsterSkillTemplateData& skill) {
    const std::string key = "skill" + skill.mcKey();
    const double time = skill.delayTime;
    // `delayTime` is the pause between heals but the whole length of speed and cover: 2000 ms with
    // `num` 3 heals over 6000 ms, while the others end after 2000.
    const bool heals = skill.hpRate > 1 && skill.num > 0 && time > 0;
    if (heals) {
        Buffs& healing = all().monsters[&monster].hp;
        start(monster, healing, healing.emplace_back(skill.type, key, skill.hpRate, Ticks{time, skill.num}),
              [&monster, rate = skill.hpRate] { monster.addBlood(rate); });
    }
    const bool speeds = skill.speedRate > 1 && startRate(SPEED, monster, skill.type, key, skill.speedRate, time);
    const bool covers = skill.defendRate > 0 && skill.defendRate < 1 &&
                        startRate(DEFEND, monster, skill.type, key, skill.defendRate, time);
    if (heals || speeds || covers)
        showClip(monster, key, {"MonsterBuff_" + skill.mcKey(), "monsterSkill"}, covers ? -5 : speeds ? 5 : 0);
}

// Burns are appended and not sorted, so of several with the same key the oldest answers, with its
// harm before the monster's own factor.
double BuffManager::getCertainBuffHarm(const Monster& monster, const EffectTemplateData& effect) {
    const auto found = all().monsters.find(&monster);
    if (found == all().monsters.end()) return 0;
    const auto burning = std::ranges::find(found->second.harm, effect.mcKey, &Buff::mcKey);
    return burning == found->second.harm.end() ? 0 : burning->value;
}

bool BuffManager::hasCertainBuff(const Monster& monster) {
    const auto found = all().monsters.find(&monster);
    return found != all().monsters.end() && monster.skill() &&
           found->second.any([&](const Buff& buff) { return lists(monster.skill()->buffTypeList, buff.type); });
}

void BuffManager::remove(Monster& monster) {
    // The extracted entry lives until the method returns, so its clips can still be taken down;
    // then its buffs go with their timers. Nothing here sets the rates back to 1.
    const auto gone = all().monsters.extract(&monster);
    if (!gone) return;
    for (const auto& [key, clip] : gone.mapped().clips) monster.removeChild(clip);
}

void BuffManager::addTowerBuff(Tower& tower, const MonsterSkillTemplateData& skill) {
    if (skill.delayTime <= 0 || skill.num <= 0) return;
    tower.lockNum = skill.num;
    if (const auto lock = showLock(tower, "MonsterBuff_" + skill.mcKey())) lock->gotoAndPlay("addBuff");
    Life& locked = all().towers[&tower].locked;
    // Ends the wait of an earlier lock, or locking the tower again would leave two listeners for
    // one event.
    locked.end();
    tower.on(Tower::LOCK_END, locked, [&tower] { breakLock(tower); });
    auto& guide = all().guide;
    if (!guide) guide = ResourceManager::getMovieClip("MonsterBuff_4_guide", "monsterSkill");
    if (!guide) return;
    guide->y = -75;
    tower.addChild(guide);
}

void BuffManager::addTowerNewLockBuff(Tower& tower, const MonsterSkillTemplateData&, int hit) {
    tower.updataHarm(hit);
    // The harm has been dealt by now; a tower that still stands gets no lock.
    if (!tower.hasFallen()) return;
    tower.towerMcVisible(false);
    tower.lockNum = OUT_FOR_GOOD;
    showLock(tower, "MonsterBuff_5");
}

void BuffManager::remove(Tower& tower) {
    // Reset even for a tower that has no entry here.
    tower.lockNum = 0;
    tower.hadDueTo = false;
    const auto gone = all().towers.extract(&tower);
    if (!gone) return;
    tower.removeChild(gone.mapped().lock);
    tower.removeChild(all().guide);
}

void BuffManager::clear() {
    for (const auto& monster : Units.monsters) remove(*monster);
    for (const auto& tower : Units.towers) remove(*tower);
}
