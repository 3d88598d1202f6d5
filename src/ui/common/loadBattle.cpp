/*
 * Lists the files that each kind of battle needs and hands the list to load(), which leaves out
 * what is already there. The war and die-war lists follow battleCast(), the PvP list follows its
 * arguments, and the others are fixed. addSkill() and addEffects() also ask which domains exist
 * while the list is being built, so the same battle can give a shorter list later on.
 */
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/combat.h"
#include "data/guideHero.h"
#include "globals/guideLimits.h"
#include "globals/userData.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/battleCast.h"
#include "ui/common/loadRun.h"

namespace {

using Files = std::vector<AssetFile>;
// Entries without this type are domain packages, the default of AssetFile. In the short braces
// below the order is file, type, text.
constexpr auto ASSETS = RequestType::ASSETS;

// Heroes who come to help during the tutorial: their skill's package, and whether a movie of their own comes with it.
// A few fight from a tower that the player has not reached yet.
struct Helper {
    int code, skill;
    bool movie = true, needsTower3 = false;
};
// The row {254003, 16} asks for pveHeromc/towerHero254003 and pveSkillmc/skill16. The row {142025,
// 61, false, true} asks for pveSkillmc/skill61 without a movie, and for tower 3 besides.
constexpr Helper HELPERS[] = {{254003, 16},
                              {154005, 51},
                              {454003, 19},
                              {346005, 25},
                              {142025, 61, false, true},
                              {342003, 65, false, true},
                              {430002, 2, false},
                              {156005, 120},
                              {256003, 115},
                              {348005, 210},
                              {456003, 312}};

// The text is the key of a label and not the label itself; all names of one call share it.
void add(Files& files, std::initializer_list<const char*> names, const char* text = "") {
    for (const char* name : names) files.push_back({.file = name, .text = text});
}
// Domain 16 is looked for under two names: "skill16" among the loaded domains and
// "pveSkillmc/skill16" in the list so far. A skill that several heroes share is therefore listed
// once, with the text of whoever came first.
void addSkill(Files& files, int domain, const char* text = "") {
    const std::string name = "skill" + std::to_string(domain), file = "pveSkillmc/" + name;
    const bool isListed = std::ranges::any_of(files, [&](const AssetFile& one) { return one.file == file; });
    if (isListed || ResourceManager::isDomainExist(name)) return;
    files.push_back({.file = file, .text = text});
    // Noted together with the entry, so the path stands there before load() begins. It has to be
    // built the same way as the path of the file, ending included.
    Resources.filterNoVersion.push_back(ResourcePath.in("", file, ".pkg"));
}
void addSkills(Files& files, const std::vector<int>& skills) {
    // A skill without a row in the table is passed over. Different skills may name the same
    // domainKey, which addSkill() then lists once.
    for (const int skill : skills)
        if (const auto* row = skillData().find(skill)) addSkill(files, row->domainKey, "initSkillIng");
}

void addHelpers(Files& files) {
    const auto* row = newGuideHelpHeroData().find(UserData.curWaveId);
    // Wider than HelpHeroes::hasHeroHelp(), which also asks for MAX_HERO_GUIDE_WAVE: whenever that
    // says yes, the files are listed here.
    if (!row || UserData.maxWaveId > GuideLimits.LAST_HELPED_WAVE) return;
    add(files, {"tower4"});
    for (const auto& tower : row->towerList) {
        const auto* helper = std::ranges::find(HELPERS, tower.heroCode, &Helper::code);
        // A hero who is not in HELPERS adds nothing of his own; the others of the wave are still
        // looked at.
        if (helper == std::end(HELPERS)) continue;
        // This goes to the background loader and not into the list, so onDone does not depend on
        // it. It belongs to the whole run and goes on when the caller's Life ends.
        if (helper->needsTower3) BackgroundLoadManager.loadTowers(wholeRun(), {3});
        if (helper->movie) files.push_back({"pveHeromc/towerHero" + std::to_string(helper->code)});
        addSkill(files, helper->skill);
    }
}

// The first of these effects stands for all of them.
void addEffects(Files& files) {
    // If the first domain exists, none of the six names is listed.
    if (!ResourceManager::isDomainExist("pveSkilShout"))
        add(files, {"pveSkilShout", "skillRing", "words", "door", "fightScene", "monsterSkill"});
}

}  // namespace

void LoadRun::loadWarAssets(Life& life, Call onDone) {
    const BattleCast cast = battleCast();
    Files files;
    // Helpers come first, so a skill that a helper and a tower share keeps the helper's entry,
    // which has no label.
    addHelpers(files);
    if (cast.petSkillDomain) addSkill(files, *cast.petSkillDomain);
    files.push_back({.file = "monster" + cast.monsterKind, .text = "initMosterIng"});
    add(files, {"fightResult"}, "initEffectsIng");
    files.push_back({"PetAssets", ASSETS});
    addEffects(files);
    add(files, {"roleTower"});
    // The strict comparison leaves this package out once newGuidIndex has reached newGuidTotal.
    if (UserData.newGuidIndex < UserData.newGuidTotal) add(files, {"newGuideSkill"});
    addSkills(files, cast.towerSkills);
    addSkills(files, cast.paradeSkills);
    load(life, files, std::move(onDone));
}

void LoadRun::loadDieWarAssets(Life& life, Call onDone) {
    const BattleCast cast = battleCast();
    Files files;
    if (cast.petSkillDomain) addSkill(files, *cast.petSkillDomain);
    files.push_back({.file = "monster" + cast.monsterKind, .text = "initMosterIng"});
    add(files, {"monsterBox"}, "initMosterIng");
    add(files, {"dieWarScene"}, "initEffectsIng");
    files.push_back({"PetAssets", ASSETS});
    // addEffects() only lists files and loads none, so its own test gives the same answer as this
    // one. Skills 411 and 89 thus come in the same batch as the effects.
    const bool first = !ResourceManager::isDomainExist("pveSkilShout");
    addEffects(files);
    if (first) {
        addSkill(files, 411);
        addSkill(files, 89);
    }
    add(files, {"roleTower"});
    addSkills(files, cast.towerSkills);
    load(life, files, std::move(onDone));
}

void LoadRun::loadMonsterAssets(Life& life, Call onDone) {
    Files files;
    // The numbers serve as parts of names only: 7101 becomes monster7101. A kind that is already
    // loaded drops out in load().
    for (const int kind : {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 1000, 7101, 100})
        files.push_back({.file = "monster" + std::to_string(kind), .text = "initMosterIng"});
    add(files, {"monsterSkill"}, "initMosterIng");
    load(life, files, std::move(onDone));
}

void LoadRun::loadPvpAssets(Life& life, int fightType, const std::vector<int>& heroImages, Call onDone) {
    constexpr int BOSS = 2, OTHER_BOSS = 23;
    Files files;
    add(files, {"pvpHero"}, "initHeroIng");
    // It shares the domain of the package before it. Since that name may exist after the first of
    // the two, load() tells this one by its own path.
    files.push_back({.file = "pvpHero2", .text = "initHeroIng", .domain = "pvpHero"});
    add(files, {"PvpSoul"}, "initHeroIng");
    for (const int hero : heroImages)
        files.push_back({.file = "pvpImgmc/pvpHero" + std::to_string(hero), .text = "initHeroIng"});
    add(files, {"pvpScene"});
    files.push_back({"pvpMap/battleBg_pvp.jpg", ASSETS, "initMapIng"});
    add(files, {"pvpSkill"}, "initSkillIng");
    // Either of these two fight types adds the package; other values leave it out without
    // complaint.
    if (fightType == BOSS || fightType == OTHER_BOSS) add(files, {"pvpBoss"});
    files.push_back({"PvpAssets", ASSETS});
    add(files, {"vexilEffect"}, "initVexil");
    add(files, {"wuXingShow"});
    files.push_back({"PetAssets", ASSETS});
    load(life, files, std::move(onDone));
}

void LoadRun::loadBossBattleAssets(Life& life, Call onDone) {
    Files files{{"BossBattleAssets", ASSETS}, {"pvpMap/bossWorldMap.jpg", ASSETS, "initMapIng"}};
    add(files, {"cutMC", "arenaIcon"});
    files.push_back({"PvpAssets", ASSETS});
    add(files, {"bossFastFight", "upMovie"}, "initBattleIng");
    load(life, files, std::move(onDone));
}

void LoadRun::loadSuperBossWorldAssets(Life& life, Call onDone) {
    Files files{{"VipAssets", ASSETS}, {"SuperBossAssets", ASSETS, "initSuperBossIng"}, {"PvpAssets", ASSETS}};
    add(files, {"arenaIcon", "superBoss", "BossMovie", "pvpHero"});
    files.push_back({.file = "pvpHero2", .domain = "pvpHero"});
    load(life, files, std::move(onDone));
}
