/*
 * Brings units onto the battlefield, runs them frame by frame and takes them away, keeping the
 * lists in Units in step with the display layers. A monster waits out its delay on Units.wave
 * before it enters; towers are entered in the sorted list and, if they stand on a cell, in
 * towerDic as well. The skills of seated heroes are kept by cell in skillHeroHadIn, from which the
 * skill bar and the battle report are built. Removal holds a reference of its own, since the lists
 * may own the last one.
 */
#include "ui/units/unitsManager.h"

#include "base/drawing.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/gameTimeout.h"
#include "com/zolt/utils/gameTween.h"
#include "data/building.h"
#include "data/wave.h"
#include "globals/constObject.h"
#include "globals/globalVarData.h"
#include "globals/guideLimits.h"
#include "globals/userData.h"
#include "ui/common/loadRun.h"
#include "ui/kit/playOnce.h"
#include "ui/map/battlefield.h"
#include "ui/map/ownField.h"
#include "ui/scene/battle/bloodMc.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"
#include "ui/units/bloodBar.h"
#include "ui/units/bullet.h"
#include "ui/units/depthOrder.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/monster.h"
#include "ui/units/monsterManager.h"
#include "ui/units/skillEffect.h"
#include "ui/units/towerFigure.h"
#include "ui/units/towerMaster.h"
#include "ui/units/unitFactory.h"

namespace {

template <class Unit>
void takeOff(const Ref<Unit>& unit) {
    // Callers take the unit out of its list first, so the lists no longer hold it when clear runs.
    unit->removeFromParent();
    unit->clear();
}

bool usesSkill(int skillId) {  // while it lives
    // Monsters with one of these skills, or with skill 0, are not handed to MonsterManager on
    // entering.
    constexpr int AT_DEATH[]{50039, 8, 9};
    return skillId && !std::ranges::count(AT_DEATH, skillId);
}

void enter(const MonsterInWave& entry, const UnitsManager::MonsterOrigin& origin) {
    const bool isCalled = entry.callType == entry.CALLED;
    const auto monster = make<Monster>();
    if (!monster->init(entry, origin)) {  // nobody waits for one that another would have called
        if (!isCalled) EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_FAULT, entry.monsterCode));
        return;
    }
    // Counted only now, after init has succeeded, so a called monster that fails leaves no trace
    // in the total.
    if (isCalled) ++GlobalVarData.callMonsterTotal;
    battlefield().unitLayer->addChild(monster);
    Units.monsters.add(monster);
    UnitsManager::markUnitOrder();
    if (usesSkill(monster->dataVo()->skillId)) MonsterManager::addMonster(*monster);
    if (std::ranges::count(ConstObject.monsterImgKey, monster->dataVo()->imgKey))
        playOnce(Units.wave, {"BoxMonsterAppear", "dieWarScene"}, ClipShow());
}

bool heroesHelpOut() { return UserData.maxWaveId <= GuideLimits.MAX_HERO_GUIDE_WAVE; }

}  // namespace

void UnitsManager::run() {
    if (scenes::shows(scenes::WALKERS_MOVE)) runWalkers();
    // lastFrame is renewed even in scenes without fighting. Otherwise the first frame of a fight
    // would count all the time since the last one as lag to catch up on.
    Global.frameTrigger = catchUpSteps(Global.timeStamp - std::exchange(Units.lastFrame, Global.timeStamp));
    if (!scenes::shows(scenes::UNITS_FIGHT)) return;
    // Monsters walk without changing the list's change count, so the order by way left has to be
    // dropped by hand in each frame of a fight.
    Units.byWayLeft.of.reset();
    const auto run = [](IUnit& unit) { unit.run(); };
    Units.monsters.visit(run);
    Units.towers.visit(run);  // they aim at where the monsters have got to
    Units.bullets.visit(run);
    BloodMc::run();
}

void UnitsManager::addTower(int buildingId, GridPoint cell) {
    const auto* building = buildingData().find(buildingId);
    // Attack types run from 1 to heroTypeTotal, both included; a building outside that adds no
    // tower.
    if (!building || building->attackType < 1 || building->attackType > ConstObject.heroTypeTotal) return;
    const auto tower = make<Tower>();
    tower->init(*building);
    tower->cell(cell);
    tower->initCenterPoint();
    // The list is sorted by y on adding, so the tower must have its place by now.
    addToTowers(tower);
    battlefield().unitLayer->addChildAt(tower, 0);
    Units.towerDic[cell] = tower;
    markUnitOrder();
}

void UnitsManager::addToTowers(const Ref<Tower>& tower) {
    // A tower added by this call alone is missing from towerDic: towerAt and removeTower do not
    // find it, while isIntower and initTowerBlood do reach it.
    Units.towers.add(tower);
    Units.towers.sort([](const Tower& a, const Tower& b) { return a.y < b.y; });
}

Tower* UnitsManager::towerAt(GridPoint cell) {
    const auto found = Units.towerDic.find(cell);
    return found == Units.towerDic.end() ? nullptr : found->second.get();
}

void UnitsManager::addHeroToTower(const HeroRef& hero, GridPoint cell) {
    const Weak<Tower> tower = towerAt(cell);
    if (!tower) return;
    tower->seating.end();  // of whoever was on the way to it
    // The load hangs on the tower's own seating, so a later call for the same tower ends it and a
    // slow figure cannot replace a newer hero. A null hero has no files to load but takes the same
    // path.
    LoadRun::load(tower->seating, hero ? towerFigure(*hero) : std::vector<AssetFile>(), [hero, cell, tower] {
        tower->updateHeroInTower(hero);
        virtualAddHeroToTower(hero, cell);
    });
}

void UnitsManager::virtualAddHeroToTower(const HeroRef& hero, GridPoint cell) {
    // Keeps the rule that each cell in skillHeroHadIn has a tower. getTowerInMap and getSkills use
    // the result of towerAt unchecked and depend on it, so whatever takes a tower from towerDic
    // must erase its skill too.
    if (!towerAt(cell)) return;
    if (hero)
        Units.skillHeroHadIn[cell] = hero->skillId;
    else
        Units.skillHeroHadIn.erase(cell);
    EventManager::dispatchEvent(GameEvent(TOWER_SKILLS_CHANGED));
}

void UnitsManager::removeTower(GridPoint cell) {
    UIManager::hideTowerAttackRange();
    const auto found = Units.towerDic.extract(cell);
    if (!found) return;
    // Keeps the tower alive after it has left the map and the list. The event goes out last, when
    // no skill of this tower is left for listeners to find.
    const Ref<Tower> tower = found.mapped();
    Units.skillHeroHadIn.erase(cell);
    std::erase_if(Units.guideSkills, [&](const SkillVo& skill) { return skill.tower.get() == tower.get(); });
    Units.towers.remove(*tower);
    takeOff(tower);
    EventManager::dispatchEvent(GameEvent(TOWER_SKILLS_CHANGED));
}

void UnitsManager::removeAllTower() {
    // The copy holds the towers until each has been taken off, while the shared lists are already
    // empty.
    const auto towers = Units.towers;
    Units.towers.clear();
    Units.towerDic.clear();
    Units.skillHeroHadIn.clear();
    Units.guideSkills.clear();
    Units.towerMaster = {};
    for (const auto& tower : towers) takeOff(tower);
}

void UnitsManager::changeAllTowerTanHao(bool show) {
    for (const auto& [cell, tower] : Units.towerDic) {
        if (show)
            tower->addTanHao();
        else
            tower->removeTanHao();
    }
}

void UnitsManager::initTowerBlood() {
    for (const auto& tower : Units.towers) tower->refillBlood();
}

bool UnitsManager::isIntower(int heroCode) {
    return heroCode &&
           std::ranges::any_of(Units.towers, [=](const auto& tower) { return tower->heroCode() == heroCode; });
}

std::vector<UnitsManager::TowerInMap> UnitsManager::getTowerInMap() {
    std::vector<TowerInMap> towers;
    // Going by the seated skills leaves out towers without a hero.
    for (const auto& [cell, skill] : Units.skillHeroHadIn) {
        const TowerVo& tower = towerAt(cell)->data();
        towers.push_back(
            {tower.id, double(tower.attackTotal()), double(tower.attackRange), double(tower.attackCD), cell});
    }
    return towers;
}

void UnitsManager::addMonster(const MonsterInWave& entry, const MonsterOrigin& origin) {
    // The timer belongs to Units.wave, so ending that drops all who still wait. Entry and origin
    // are copied, as this call returns long before the delay is over.
    GameIndexTimeout::setTimeout(
        Units.wave, [entry, origin] { enter(entry, origin); }, entry.delay);
}

void UnitsManager::removeAllMonster() {
    // Ended first, so that nobody enters while the field is being cleared.
    Units.wave.end();
    const auto monsters = Units.monsters;
    Units.monsters.clear();
    for (const auto& monster : monsters) takeOff(monster);
    // monsterDie takes a monster from the list but not from the layer, so the dying are found only
    // among the children. The loop runs over a copy because takeOff removes from the layer.
    for (const auto& child : std::vector(battlefield().unitLayer->children()))  // those that are still falling
        if (auto* monster = dynamic_cast<Monster*>(child.get())) takeOff(Ref(monster));
}

void UnitsManager::monsterDie(Monster& monster) { Units.monsters.remove(monster); }

void UnitsManager::monsterPass(Monster& monster) {
    // A listener may empty the list, so the monster is held until the end. Two events go out:
    // MONSTER_ESCAPE while it is still listed, then MONSTER_GONE after it has left.
    const Ref<Monster> held = &monster;
    EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_ESCAPE, monster.dataVo()));
    removeMonster(monster);
}

void UnitsManager::removeMonster(Monster& monster) {
    const Ref<Monster> held = &monster;
    Units.monsters.remove(monster);
    EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_GONE, monster.dataVo()));
    takeOff(held);
}

void UnitsManager::addBullet(const BulletVo& data) {
    const auto bullet = UnitFactory::createBullet(data);
    if (!bullet) return;
    bullet->init(data);
    Units.bullets.add(bullet);
    // A bullet without isOpenPve is still in the list and run each frame, but put on no layer.
    if (bullet->isOpenPve) battlefield().effectLayer->addChild(bullet);
}

void UnitsManager::removeBullet(Bullet& bullet) {
    const Ref<Bullet> held = &bullet;
    bullet.removeFromParent();
    Units.bullets.remove(bullet);
}

void UnitsManager::removeAllBullet() {
    const auto bullets = Units.bullets;
    Units.bullets.clear();
    for (const auto& bullet : bullets) takeOff(bullet);
}

void UnitsManager::addSkillEffect(const SkillVo& skill, std::optional<Point> stagePoint) {
    const auto effect = make<SkillEffect>(skill);
    // Listed before init: an effect that ends within init is removed there, and adding it
    // afterwards would leave it in the list.
    Units.skillEffects.add(effect);
    effect->init(stagePoint);  // it may be over at once
}
void UnitsManager::removeSkillEffect(SkillEffect& effect) { Units.skillEffects.remove(effect); }
void UnitsManager::removeAllSkillEffect() {
    const auto effects = Units.skillEffects;
    Units.skillEffects.clear();
    for (const auto& effect : effects) effect->clear();
}

void UnitsManager::triggerSkill(int skillId, int magicCost, double attack) {
    const auto* row = skillData().find(skillId);
    if (!row) return;
    SkillVo skill(*row);
    // The table's baseAttack is the floor: with a base of 50, the default attack of 1 gives 50. A
    // negative magicCost keeps the table's cost, while 0 makes the skill free.
    skill.attack = std::max(attack, double(skill.baseAttack));
    if (magicCost >= 0) skill.magicCost = magicCost;
    addSkillEffect(skill);
}

std::vector<SkillVo> UnitsManager::getSkills() {
    std::vector<SkillVo> skills;
    for (const auto& [cell, id] : Units.skillHeroHadIn) {
        Tower* const tower = towerAt(cell);
        const auto* row = skillData().find(id);
        if (!row || tower->heroAttack() <= 0) continue;
        SkillVo& skill = skills.emplace_back(*row);
        skill.tower = tower;
        // The star addition is in percent: base 2, hero attack 150 and addition 20 give 2 * 150 *
        // 120 / 100 = 360.
        skill.attack = skill.baseAttack * tower->heroAttack() * (100 + tower->starAddition()) / 100;
    }
    if (!heroesHelpOut()) {
        std::ranges::stable_sort(skills, std::greater(), &SkillVo::harmTotal);
        return skills;
    }
    // A helper who takes over a tower does not change the bar under the player's finger.
    for (const auto& skill : skills)
        if (std::ranges::find(Units.guideSkills, skill.tower, &SkillVo::tower) == Units.guideSkills.end())
            Units.guideSkills.push_back(skill);
    // In order of arrival, not by strength. An entry keeps its first skill until its tower is
    // removed.
    return Units.guideSkills;
}

void UnitsManager::addGroundEffect(const Ref<DisplayObject>& effect) { shownGround().addChild(effect); }
void UnitsManager::clearAllGroundEffect() { battlefield().unitGround->removeChildren(); }

void UnitsManager::addWords(const Ref<Clip>& word, double lower) {
    struct Askew {
        double x, y, rotation;
    };
    // Offsets in x and y, then the rotation. A word at 300, 200 with the fourth preset and lower
    // 10 lands at 300, 160, turned by 25.
    constexpr Askew presets[]{{-10, -40, 0}, {0, -50, 15}, {-20, -50, -15}, {0, -50, 25}, {-25, -50, -25}};
    const auto& [x, y, rotation] = anyOf(presets);
    word->moveTo({word->x + x, word->y + y + lower});
    word->rotation = rotation;
    (ownField() ? ownField()->effectLayer() : *battlefield().unitLayer).addChild(word);
    GameTween::toNew(wholeRun(), *word, 1, {}, [word] { word->removeFromParent(); });
}
