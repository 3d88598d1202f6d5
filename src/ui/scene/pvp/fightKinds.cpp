/*
 * Keeps one table that says, for a type of fight, what the duel shows and where it leads
 * afterwards. The table holds plain function pointers, so the short functions above it bring calls
 * to HeroUtil, the data tables and LinkManager into the shapes that FightKind asks for. fightKind
 * looks a type up and hands out its row, or a default one. The table itself is constant, but the
 * functions in it read globals, and some change them, so their outcome depends on the moment at
 * which they are called.
 */
#include "ui/scene/pvp/fightKinds.h"

#include <map>

#include "data/heroVisit.h"
#include "globals/bossData.h"
#include "globals/globalVarData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/link/bosses.h"
#include "manager/link/fights.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "manager/link/soldiers.h"
#include "net/occasion.h"
#include "ui/scene/sceneManager.h"
#include "util/heroBuilders.h"
#include "util/purse.h"
#include "vo/vexilVo.h"

namespace {

using namespace LinkManager;
using Bean = HeroPvpBean;
using Kind = FightKind;

// ----------------------------------------------------------------------------------------------------------- bosses

HeroRef stageBoss(const Bean& bean) { return HeroUtil::getWarBossVo(bean); }
HeroRef foodBoss(const Bean& bean) { return HeroUtil::getWarFootBossVo(bean); }
// The builder takes only a code, so this picks it from the bean to fit the bossVo pointer.
HeroRef yearMonster(const Bean& bean) { return HeroUtil::getYearMonsterBossVo(bean.heroCode); }
// Two rows of the table share this builder, and the kind of boss is read from SuperBossData at the
// call. It must therefore be set before the duel is put together. A union boss is built from
// another source altogether; TYPE_NIAN_SHOU is built like an ordinary super boss and then gets a
// fixed picture.
HeroRef worldBoss(const Bean& bean) {
    if (SuperBossData.bossType() == SuperBossData.TYPE_UNION_BOSS) return HeroUtil::getRelatedBossVo(bean);
    const HeroRef boss = HeroUtil::getWarSuperBossVo(bean);
    if (SuperBossData.bossType() == SuperBossData.TYPE_NIAN_SHOU) boss->imgKey = "1048";
    return boss;
}

// Sorts a copy, so the template keeps its own order. The sort is stable: banners a, b, c of types
// 2, 1, 2 come out as b, a, c, with a still before c. A null template gives an empty list.
std::vector<int> byKind(const BossTemplateData* boss) {
    auto banners = boss ? boss->vexilArr : std::vector<int>();
    std::ranges::stable_sort(banners, {}, [](int code) { return VexilVo(code).type; });
    return banners;
}
std::vector<int> getBossVexil(int code) { return byKind(HeroUtil::getBossTemplate(code)); }
std::vector<int> getSuperBossVexil(int code) { return byKind(HeroUtil::getSuperBossTemplate(code)); }
// The duel scene passes the heroCode of the first enemy, and here it is compared with the id of a
// row, so in the hero tower the two must be the same number. The first match wins, its banners
// stay in the order of the table, and an unknown code gives none.
std::vector<int> guardBanners(int code) {
    for (const auto& row : heroTowerData())
        if (row.id == code) return row.vexilArr;
    return {};
}
// Unlike the tower's rows, these are found by their heroCode.
std::vector<int> visitorBanners(int code) {
    for (const auto& row : heroVisitData())
        if (row.heroCode == code) return row.vexilArr;
    return {};
}

// -------------------------------------------------------------------------------------------------------- ways back

void toPvpMap() { enterPvpWorldMap(); }
void toWave() { enterMainScene(UserData.curMapId, UserData.curWaveId); }
// The flag is read and lowered in one step, so it counts for one return only; a later boss fight
// that does not raise it again leads to the world of bosses.
void fromBoss() {
    if (!std::exchange(PvpFight.isFromPve, false)) return enterBossWorldScene();
    {
        // The inner braces end this object before toWave, so it covers the change of the purse and
        // not the change of scene.
        const During then(Occasion.answer.askedAt, PvpFight.askedAt);  // what the server has told since counts it
        changePurse(Currency::ARMY_ORDER, -1);
    }
    toWave();
}
// The scene is entered first and the panel opened after it. The type is fixed here, while the row
// of PVP_SUPER_BOSS goes back to whatever curSceneType holds at that moment.
void fromHeroBoss() {
    enterSuperBossWorldScene(SuperBossData.TYPE_SUPER_BOSS);
    toFigthBossPanel();
}
// The flag is set before the town is entered, so that whatever runs on entering already finds it.
void toThousandTower() {
    GlobalVarData.isOpenThousandTower = true;
    toMainTownScene();
}

// Bare file names: the duel scene puts the folder before them. A row without a background keeps
// the empty name, which the scene passes on without the folder.
constexpr std::string_view FIELD = "battleBg_pvp.jpg", ARENA = "battleBg_arena.jpg", WAR = "battleBg_msWar.jpg",
                           TOWER = "battleBg_thousandTower.jpg", ACROSS = "battleBg_msPvp.jpg",
                           LAIR = "battleBg_heroBoss.jpg", EXPEDITION = "expeditionMap.jpg";

// clang-format off
const std::map<int, Kind> KINDS{
    {FightType::PVP_NORMAL, {.background = FIELD, .plates = Kind::rates, .wayBack = toPvpMap}},
    {FightType::PVP_ARENA, {.background = ARENA, .plates = Kind::ranks, .wayBack = enterArenaScene}},
    {FightType::PVP_BOSS,
     {.background = FIELD, .sheet = Kind::boss, .hasBar = true, .marker = Bean::BOSS, .bossVo = stageBoss,
      .bossBanners = getBossVexil, .isPlayer = false, .wayBack = fromBoss}},
    {FightType::PVP_WORLD, {.wayBack = toPvpMap}},
    {FightType::PVP_BOSS_WORLD, {.wayOut = enterBossWorldScene}},
    {FightType::PVP_SUPER_BOSS,
     {.background = FIELD, .sheet = Kind::superBoss, .marker = Bean::SUPER_BOSS, .bossVo = worldBoss,
      .bossBanners = getSuperBossVexil, .isPlayer = false,
      .wayBack = [] { enterSuperBossWorldScene(SuperBossData.curSceneType); }}},
    {FightType::PVP_MSWAR, {.background = WAR, .isReport = true, .result = Kind::championship}},
    {FightType::PVP_THOUSANDTOWER,
     {.background = TOWER, .plates = Kind::ranks, .marker = Bean::THOUSAND_TOWER,
      .enemyHero = HeroUtil::getThousandTowerVo, .isPlayer = false, .wayOut = toThousandTower}},
    {FightType::PVP_MSARENA, {.background = ACROSS, .result = Kind::crossArena}},
    {FightType::PVP_CITYBATTLE,
     {.background = ARENA, .plates = Kind::ranks, .wayBack = [] { toCityRegistrationPanel(); }}},
    {FightType::PVP_HERO_TOWER,
     {.background = TOWER, .sheet = Kind::guard, .enemyHero = HeroUtil::getHeroTowerVo,
      .bossVo = HeroUtil::getHeroTowerVo, .bossBanners = guardBanners, .isPlayer = false,
      .wayBack = [] { Link{.scene = scenes::HERO_TOWER_MAIN_SCENE, .shows = true}(); }}},
    {FightType::PVP_EXPEDITION,
     {.background = EXPEDITION, .hasDoor = true, .plates = Kind::ranks, .isPlayer = false,
      .wayBack = [] { toExpeditionScene(); }}},
    {FightType::PVP_TOP_WAR, {.background = ACROSS, .result = Kind::topWar, .wayBack = toTopWarScene}},
    {FightType::PVP_HERO_VISIT,
     {.background = FIELD, .sheet = Kind::visitor, .hasBar = true, .enemyHero = HeroUtil::getHeroVisitVo,
      .bossVo = HeroUtil::getHeroVisitVo, .bossBanners = visitorBanners, .isPlayer = false,
      .wayBack = [] { SceneManager::enter(scenes::WORLD_MAP); }}},
    {FightType::PVP_FIGHT_BOSS,
     {.background = LAIR, .sheet = Kind::superBoss, .marker = Bean::SUPER_BOSS, .bossVo = worldBoss,
      .bossBanners = getSuperBossVexil, .isPlayer = false, .wayBack = fromHeroBoss}},
    {FightType::PVP_FINAL, {.background = FIELD, .wayBack = toFinalPvPScene}},
    {FightType::PVP_FUZION, {.background = FIELD, .wayBack = toFuzionScene}},
    {FightType::SOLDIERBATTLE, {.wayBack = [] { toPlunderScene(); }}},
    {FightType::PVP_BUDOKAI, {.background = FIELD, .wayBack = [] { toBudokaiScene(); }}},
    {FightType::PVP_FIGHT_FOOTBOSS,
     {.background = "foodBossMap.jpg", .sheet = Kind::superBoss, .hasBar = true, .plates = Kind::ranks,
      .marker = Bean::FOOD_BOSS, .bossVo = foodBoss, .isPlayer = false, .result = Kind::pickedUp, .wayBack = toWave}},
    {FightType::PVP_GUILDWAR, {.background = FIELD, .wayBack = [] { toGuildWarScene(); }}},
    {FightType::PVP_NEWARENA, {.background = ACROSS, .result = Kind::qualifying}},
    {FightType::PVP_REWARSOLDIER,
     {.sheet = Kind::boss, .hasBar = true, .marker = Bean::REWARSOLDIER_BOSS, .bossVo = stageBoss,
      .bossBanners = getBossVexil, .isPlayer = false}},
    {FightType::PVP_ALLSTAR_WAR, {.background = WAR}},
    {FightType::FAMILYBOSS, {.wayOut = [] { toFamilyBossScene(); }}},
    {FightType::FAMILYFIGHT, {.wayOut = [] { tofamilyFightScene(); }}},
    {FightType::PVP_YEARMONSTER,
     {.background = LAIR, .sheet = Kind::guard, .marker = Bean::YEARMONSTER_BATTLE,
      .enemyHero = HeroUtil::getYearMonsterPvpHeroVo, .bossVo = yearMonster, .isPlayer = false}},
    {FightType::WORLDBESTARENA, {.background = ACROSS}},
    {FightType::URBAN, {.background = EXPEDITION, .hasDoor = true}}};
// clang-format on

}  // namespace

const FightKind& fightKind(int type) {
    // Static, because a reference to it is returned. It has the default members of FightKind:
    // heroes on the enemy's side, a player as the enemy, the usual prizes and no ways back or out.
    static const FightKind plainDuel;
    // The rows never change after they are made, so a caller may keep the reference; it need not
    // be copied.
    const auto found = KINDS.find(type);
    return found == KINDS.end() ? plainDuel : found->second;
}
