#pragma once
#include "runtime/clip.h"
#include "ui/units/units.h"
#include "vo/heroVo.h"

struct BulletVo;
struct MonsterInWave;

// Brings units onto the battlefield, moves them and takes them away. What they ask about each other stands in
// unitQueries.h, who is drawn in front of whom in depthOrder.h, the lord and the townspeople in lordAndTown.h.
namespace UnitsManager {

void run();  // one frame of all units

// Towers, by column and row of their build cell.
void addTower(int buildingId, GridPoint cell);
void addToTowers(const Ref<Tower>&);                         // one that stands on no cell
void addHeroToTower(const HeroRef&, GridPoint cell);         // once its figure is loaded; null takes out the one in it
void virtualAddHeroToTower(const HeroRef&, GridPoint cell);  // its skill alone, without showing it
inline constexpr std::string_view TOWER_SKILLS_CHANGED = "tower_skills_changed";  // a hero has come or gone
void removeTower(GridPoint cell);
void removeAllTower();
void changeAllTowerTanHao(bool show);  // marks the towers that lack a hero
void initTowerBlood();
Tower* towerAt(GridPoint cell);  // null: none
bool isIntower(int heroCode);

struct TowerInMap {  // a tower with its hero, as the ends of battles report it
    int codeId = 0;
    double attack = 0, range = 0, speed = 0;
    GridPoint cell{};
};
std::vector<TowerInMap> getTowerInMap();

// Monsters.
struct MonsterOrigin {
    double bloodRate = 1;
    bool hidePass = false;  // as strong as the player's level asks
    bool parade = false;    // of the parade war
};
void addMonster(const MonsterInWave&, const MonsterOrigin& = {});  // after the entry's delay
void removeAllMonster();                                           // also those still to come
void monsterDie(Monster&);     // it leaves the list, and stays on the field until it has fallen
void monsterPass(Monster&);    // it has reached the base
void removeMonster(Monster&);  // it is gone

// Shots, skills and what they leave on the ground.
void addBullet(const BulletVo&);
void removeBullet(Bullet&);
void removeAllBullet();
void addSkillEffect(const SkillVo&, std::optional<Point> stagePoint = {});
void removeSkillEffect(SkillEffect&);
void removeAllSkillEffect();
void triggerSkill(int skillId, int magicCost = -1, double attack = 1);
std::vector<SkillVo> getSkills();  // of the heroes in the towers, the strongest first
void addGroundEffect(const Ref<DisplayObject>&);
void clearAllGroundEffect();
void addWords(const Ref<Clip>&, double lower = 0);  // a word that pops up askew and goes after a second

}  // namespace UnitsManager
