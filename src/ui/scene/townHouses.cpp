/*
 * Decides for the houses of the main town who may enter, where each one leads and what its tip
 * says. The HOUSES table joins a name to a gate, an entry function and either two text keys or a
 * tip function. enterTownHouse finds the row by name, asks its gate and then runs the entry, while
 * showTownTips walks the table and hands the texts to the town. Conditions that a gate does not
 * express, such as an active boss or a hero of a certain grade, are tested in the entry functions.
 */
#include "ui/scene/townHouses.h"

#include "base/lang.h"
#include "com/zolt/global/gameParam.h"
#include "data/progress.h"
#include "globals/bossData.h"
#include "globals/constantType.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/linkManager.h"
#include "net/message/family.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/errorTip.h"
#include "ui/scene/mainTownScene.h"
#include "util/stringUtil.h"
#include "vo/heroVo.h"
#include "vo/petAppend.h"

namespace {

using namespace LinkManager;

// The highest possible value, used as a required level to keep a house shut while its gate still
// gives a notice.
constexpr uint32_t NEVER = std::numeric_limits<uint32_t>::max();
constexpr std::string_view FROM_100 = "Chúa Công đạt cấp 100 sẽ mở tính năng!";
constexpr int PVP_ORDERS = 2;  // a row of the token table

// Turns a function without arguments into one with the signature that the table needs. A call that
// passes arguments, such as enterPvpWorldMap(true), needs a lambda instead.
template <auto& way>
void go(MainTownScene&) {
    way();
}

template <class Wanted>
bool hasHero(Wanted wanted) {
    return std::ranges::any_of(UserData.hero, [&](const auto& hero) { return wanted(*hero); });
}

// The stored level is reset even if the arena turns out to be closed; in that case nothing else
// happens, and only the tip tells why.
void toArena(MainTownScene&) {
    UserData.arenaLv = 0;
    if (isArenaOpen()) enterArenaScene();
}
std::string arenaTip() {
    return isArenaOpen() ? substitute(getString("pvp_enterTips"), {UserData.arenaBattleNum})
                         : getString("pvp_unenterTips");
}

std::string ordersTip() {
    constexpr std::string_view FONT = "Arial Black";
    // Below this wave the empty result makes showTownTips skip the house.
    if (UserData.maxWaveId < PVP_WAVE) return {};
    const auto* const row = tokenData().find(PVP_ORDERS);
    // Without a row the tip is still built, from a default row.
    const TokenTemplateData orders = row ? *row : TokenTemplateData();
    // The seven values fill {0} to {6} by position, so the font has to stay in front of each group
    // of numbers.
    return substitute(getString("pvp_challengeLast"), {FONT, UserData.pvpOrderNum, UserData.pvpOrderLimit, FONT,
                                                       orders.restoreTime, FONT, orders.restoreNum});
}

void toWorldBoss(MainTownScene&) {
    if (SuperBossData.isActive) enterSuperBossWorldScene(SuperBossData.TYPE_SUPER_BOSS);
}
std::string worldBossTip() {
    if (!SuperBossData.isActive) return getString("superBoss_not_in_active");
    return getString(GameParam.sNum == 1 ? "superBoss_tip_s1" : "superBoss_tip");
}

bool isBossWarOpen() { return UserData.maxWaveId >= BossData.openWave; }
bool lacksBossWar() { return GameConfig.platform == PlatformParam.XIN_MA; }
// Too low a wave ends the call without a word. On the platform that lacks this war, a player who
// has come far enough gets a new tip on the house instead of the scene.
void toBossWar(MainTownScene& town) {
    if (!isBossWarOpen()) return;
    if (lacksBossWar())
        town.tip("bossWar", getString("tip_notOpen"));
    else
        enterBossWorldScene();
}
// The wave is judged first, so the platform only affects the text for players who have not reached
// it.
std::string bossWarTip() {
    return getString(isBossWarOpen() ? "bossWar_tip" : lacksBossWar() ? "bossWar_open1" : "bossWar_open");
}

constexpr uint32_t HOTEL_LEVEL = 30;
std::string hotelTip() { return getString(UserData.level >= HOTEL_LEVEL ? "superMan_tip3" : "superMan_tip2"); }

// Level 59 gets the first text, 60 to 79 the second, and 80 or more the third. The limit of 60
// repeats the gate level in the petStone row, so the two have to change together.
std::string soulStoneTip() {
    return getString(UserData.level < 60   ? "stoneOpen_tip3"
                     : UserData.level < 80 ? "stoneOpen_tip4"
                                           : "stoneOpen_tip5");
}

// Reads the grade from the hero's tempData, whereas toUpgrade below reads the grade of the hero
// itself; the two tests are not interchangeable.
void toAltar(MainTownScene&) {
    if (hasHero([](const HeroVo& hero) { return hero.tempData().grade >= HeroGrade::ULTIMATE; }))
        toSpecialEquipScene();
    else
        ErrorTip::getInstance().alert("Chưa có tướng cực (thánh), chưa thể dùng tính năng này");
}
void toUpgrade(MainTownScene&) {
    if (hasHero([](const HeroVo& hero) { return hero.grade >= HeroGrade::UPGRADED; }))
        enterHeroUpgradeScene();
    else
        ErrorTip::getInstance().alert("Chưa có tướng nào lĩnh ngộ Thiên Thư !");
}

void toFamily(MainTownScene&) { send(CG_FamilyStronghold_IsFamilyMessage{}); }
void toBeacon(MainTownScene& town) { town.claimBeacon(); }

// A closed gate keeps the player out and tells what its row says. The tip follows the gate, or says more than that.
struct TownHouse {
    std::string_view name;
    Gate gate{};
    void (*enter)(MainTownScene&) = nullptr;
    std::string_view openTip{}, closedTip{};  // keys
    std::string (*tip)() = nullptr;           // "" leaves the one before
};
// Sets a wave but no notice, so a refused player gets no text from the row's gate.
constexpr Gate silent(int32_t wave) { return {.wave = wave}; }
constexpr Gate tip(uint32_t level, std::string_view key) { return {.level = level, .notice = Gate::tip, .key = key}; }
constexpr Gate from100{.level = 100, .notice = Gate::tip, .text = FROM_100};

// Names have to be unique, as the lookup stops at the first match. soldierBattle and allStarWar
// have no entry function and depend on NEVER: enterTownHouse does not test the pointer, so opening
// their gates requires adding one.
const TownHouse HOUSES[]{
    {"arena", {}, toArena, {}, {}, arenaTip},
    {"pvpHero", silent(PVP_WAVE), [](auto&) { enterPvpWorldMap(true); }, {}, {}, ordersTip},
    {"superBoss", {}, toWorldBoss, {}, {}, worldBossTip},
    {"bossWar", {}, toBossWar, {}, {}, bossWarTip},
    {"comboSuit", silent(123), go<toNewComboSuitPanel>, "comboSuit_tip", "tip_comboSuit_open_condition"},
    {"heroFameHall", {}, go<toHeroFameHall>, "heroFameHall_tip"},
    {"ore", {}, go<toOrePanel>, "ore_tip"},
    {"horse", silent(ConstantType.HORSE_OPEN_WAVE), go<toHorseScene>, "horseScene_tip", "horse_open_wave"},
    {"extract", silent(402), go<toExtract>, "extract_tip", "tip_extract_open_condition"},
    {"thousandTower", {.level = 35}, go<toThousandTowerPanel>, "thousandTower_tip", "thousandTower_noOpen"},
    {"dragon", {}, go<toDragonsPanel>, "dragons_tip"},
    {"superManHotel", {}, go<toSuperManHotel>, {}, {}, hotelTip},
    {"snowBoy", {}, go<toSnowManPanel>},
    {"pet",
     {.level = PetAppend.LEVEL, .notice = Gate::error, .key = "petOpen_tip"},
     go<toPet>,
     "petOpen_tip1",
     "petOpen_tip3"},
    {"petStone",
     {.level = 60, .notice = Gate::error, .key = "stoneOpen_tip1"},
     go<toPolySoulPanel>,
     {},
     {},
     soulStoneTip},
    {"heroTower",
     {.wave = 401, .notice = Gate::tip, .key = "hero_tower_no_open"},
     go<toHeroTowerScene>,
     "hero_tower_opened",
     "hero_tower_no_open"},
    {"jewelry", tip(60, "jewelry_no_open"), go<toJewelryStrongPanel>, "jewelry_opened", "jewelry_no_open"},
    {"soldier", {}, go<toSoldierPanel>, "soldierSeal_opened"},
    {"soldierBattle", tip(NEVER, "tip_notOpen")},
    {"farm", {}, go<toFarmPanel>},
    {"spectrum", tip(100, "artiface_noopen"), go<toArtifactScene>},
    {"therion", tip(100, "artiface_noopen"), go<toTherionScene>},
    {"pvpBook", tip(80, "pvpBook_noopen"), go<toPvpBookScene>},
    {"petAltar", tip(80, "pvpBook_noopen"), toAltar},
    {"allStarWar", tip(NEVER, "tip_notOpen"), nullptr, {}, "allStarWar_tips"},
    {"holyEquip", from100, go<toEquipHolyPanel>, "holyEquip_opened", "fenghuo_no_open"},
    {"fenghuoTower", from100, toBeacon, "fenghuo_opened", "fenghuo_no_open"},
    {"family", {}, toFamily},
    {"cornucopia", {}, go<toCornucopiaPanel>},
    {"legend", {}, [](auto&) { toLegendMainScene(); }},
    {"heroUpgrade", {}, toUpgrade},
};

std::string tipOf(const TownHouse& house) {
    // A tip function takes precedence over both keys, whatever the gate says.
    if (house.tip) return house.tip();
    const std::string_view key = house.gate.isOpen() ? house.openTip : house.closedTip;
    // The text may name the required level as {0}, which is 35 for thousandTower. A row without a
    // fitting key gives an empty text.
    return key.empty() ? "" : substitute(getString(key), {house.gate.level});
}

}  // namespace

// At wave 80 the arena is open on the FACE_BOOK platform, which asks for 61, but closed elsewhere,
// where 122 is needed.
bool isArenaOpen() {
    return UserData.maxWaveId >= 122 || (GameConfig.platform == PlatformParam.FACE_BOOK && UserData.maxWaveId >= 61);
}

void enterTownHouse(std::string_view name, MainTownScene& town) {
    const auto* const house = std::ranges::find(HOUSES, name, &TownHouse::name);
    // An unknown name is ignored. The gate is asked only for a found row and before the entry
    // runs.
    if (house != std::end(HOUSES) && house->gate.pass()) house->enter(town);
}

// The texts reflect the player's data at the time of the call, so a new level or wave shows up
// only after another call.
void showTownTips(MainTownScene& town) {
    for (const auto& house : HOUSES)
        if (const std::string html = tipOf(house); !html.empty()) town.tip(house.name, html);
}
