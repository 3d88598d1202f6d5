/*
 * Once a frame, run() asks each monster in Units.casters whether its skill has rested, whether it
 * is far enough from the base and whether the moment suits, and sets the monster's cast going. The
 * effect comes later through releaseSkill(), which picks it by the skill's type and then strikes
 * the monster off the list unless its skill may be used again. Cast times are kept by skill id, so
 * monsters with the same skill share one cooldown. The last two functions weigh a hit against the
 * monster's own skill, which may lessen it or turn it into a fire.
 */
#include "ui/units/monsterManager.h"

#include <cmath>

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "data/battleSkill.h"
#include "data/combat.h"
#include "data/wave.h"
#include "ui/buff/buffManager.h"
#include "ui/scene/sceneType.h"
#include "ui/units/monster.h"
#include "ui/units/tower.h"
#include "ui/units/unitQueries.h"

namespace {

enum Type { HEALS = 1, SPEEDS, COVERS, LOCKS, CALLS, EXPLODES = 8, BURNS = 10, KNOCKS_OUT = 17 };
constexpr int LOCKS_ANY = 40002;
constexpr std::array USED_AGAIN{LOCKS_ANY, 50060, 50061};

// A skill with no entry in castTimes counts as rested. With a cdTime of 8000 and a last cast at
// 10000, the next may come from 18000 on.
bool mayCast(const Monster& monster, const MonsterSkillTemplateData& skill) {
    constexpr double TOO_LATE = 150;  // pixels from the base
    const auto last = Units.castTimes.find(skill.id);
    const bool rested = last == Units.castTimes.end() || Global.timeStamp - last->second >= skill.cdTime;
    return rested && std::hypot(monster.x - Units.endPoint->x, monster.y - Units.endPoint->y) > TOO_LATE;
}

// The two skills aimed at towers wait only for a tower in range. The others need a monster older
// than five seconds with at least 30% of its blood, and then an even chance that is drawn again
// each frame until it succeeds.
bool wantsToCast(Monster& monster, const MonsterSkillTemplateData& skill) {
    constexpr int64_t SETTLED = 5000;  // milliseconds
    if (skill.type == LOCKS) return UnitsManager::getTowerByRange(monster);
    if (skill.type == KNOCKS_OUT) return UnitsManager::getTower1ByRange(monster);
    return Global.timeStamp - monster.creatTime() > SETTLED && monster.bloodRate() >= 0.3 && randomNumber() < 0.5;
}

void lockTower(Monster& monster, const MonsterSkillTemplateData& skill) {
    if (skill.id == LOCKS_ANY) {
        if (monster.lockTower) monster.lockTower->hadDueTo = false;  // it only made up the monster's mind
        UnitsManager::getRomTower(monster);
    }
    // The tower is held weakly and may be gone or never found, and one that is already locked gets
    // no second lock.
    if (monster.lockTower && monster.lockTower->lockNum <= 0)
        BuffManager::addTowerBuff(*monster.lockTower.get(), skill);
}

// Each pass drops one more cell from the front, so those called start at different places further
// along. With num 3, a draw of 2 and five cells left, the first gets four cells and the second
// three. At least one cell must remain, so a path of two cells calls only one.
void callAhead(const Monster& monster, const MonsterSkillTemplateData& skill) {
    auto path = monster.path();
    int count = std::min({skill.num, randomNumber() < 0.5 ? 1 : 2, static_cast<int>(path.size())});
    for (; count > 0 && path.size() > 1; --count) {
        path.erase(path.begin());
        MonsterManager::callMonster(skill, path);
    }
}

}  // namespace

void MonsterManager::run() {
    if (!scenes::shows(scenes::MONSTERS_CAST) || !Units.endPoint) return;
    // The skill is dereferenced untested because addMonster() lets in only monsters that have one.
    Units.casters.visit([](Monster& monster) {
        const auto& skill = *monster.skill();
        if (monster.state() != Monster::WALKING || !mayCast(monster, skill) || !wantsToCast(monster, skill)) return;
        // Noted before the cast, so that another monster with this skill, visited later in the
        // same frame, finds it still cooling down.
        Units.castTimes[skill.id] = Global.timeStamp;
        monster.releaseSkill();
    });
}

void MonsterManager::addMonster(Monster& monster) {
    const bool casts = monster.dataVo()->casts() || SceneType.curType == SceneType.PARADE_WARBATTLE_SCENE;
    if (monster.skill() && casts) Units.casters.add(&monster);
}
void MonsterManager::removeMonster(Monster& monster) { Units.casters.remove(monster); }

void MonsterManager::releaseSkill(Monster& monster) {
    // Keeps the monster alive down to the last line, whatever the effects below do to it.
    const Ref<Monster> held = &monster;
    const auto& skill = *monster.skill();
    const auto near = [&] { return UnitsManager::getMonsterByRange2({monster.x, monster.y}, skill.range); };
    switch (skill.type) {
        case HEALS:
        case SPEEDS:
        case COVERS:
            for (const auto& other : near()) BuffManager::addMonsterSkillBuff(*other, skill);
            break;
        case LOCKS:
            lockTower(monster, skill);
            break;
        case CALLS:
            callAhead(monster, skill);
            break;
        case EXPLODES:
            for (const auto& other : near()) other->harm(checkImmuneBuff(*other, skill.hpRate * 100));
            break;
        case KNOCKS_OUT:
            if (Tower* const tower = UnitsManager::getTower1ByRange(monster))
                BuffManager::addTowerNewLockBuff(*tower, skill, monster.dataVo()->hit);
            break;
        default:
            break;
    }
    if (!std::ranges::count(USED_AGAIN, skill.id)) removeMonster(monster);
}

void MonsterManager::callMonster(const MonsterSkillTemplateData& skill, const std::vector<GridPoint>& path,
                                 double bloodRate) {
    UnitsManager::addMonster({.monsterCode = skill.monsterCodeId, .callType = MonsterInWave::CALLED, .path = path},
                             {.bloodRate = bloodRate});
}

// Takes immuneNum percent off: harm of 200 against an immuneNum of 30 leaves 140. Without a skill
// or with zero the harm passes unchanged.
double MonsterManager::checkImmuneBuff(const Monster& monster, double harm) {
    const auto* skill = monster.skill();
    return skill && skill->immuneNum > 0 ? harm * (100 - skill->immuneNum) / 100 : harm;
}

// The fire grows with the shot: a harmRate of 0.2 and a shot of 500 give 100. The tower codes are
// listed as text, hence the conversion, and a bufferId that is not in the table lights nothing.
void MonsterManager::checkFireSelfBuff(Monster& monster, const BulletVo& shot) {
    const auto* skill = monster.skill();
    if (!skill || skill->type != BURNS || !std::ranges::count(skill->bufferTowerList, std::to_string(shot.towerCode)))
        return;
    if (const auto* fire = effectData().find(skill->bufferId))
        BuffManager::add(monster, *fire, fire->harmRate * shot.harm);
}
