#pragma once
#include "base/prize.h"
#include "globals/pvpFight.h"
#include "manager/link/link.h"
#include "vo/bagItemVo.h"

class HeroVo;

// Fights between players, and the battle modes beside the campaign.
namespace LinkManager {

inline constexpr Packages CITY_BATTLE{"CityBattleAssets PvpAssets", "arenaIcon iconMovie CityBattleMc"};
inline constexpr Packages PARADE{"paradeWarAssets"};

inline constexpr Link toPvpWavePopPanel{.set = PackageSet::bossBattle, .panel = 139, .shows = true};
inline constexpr Link toZhuGongFightPrizePanel{.load = {"", "fightResult"}, .panel = 442, .centre = false};
inline constexpr Link toBattle3V3ReadyPanel{.load = {"Battle3V3Assets VipAssets"}, .panel = 256, .ask = {5606}};
inline constexpr Link toBattle3V3ResultPanel{.load = {"Battle3V3Assets", "pvpScene"}, .panel = 255};
inline constexpr Link toBattle3V3RecordPanel{.load = {"Battle3V3Assets"}, .panel = 254, .ask = {5613}};
inline constexpr Link enter3V3Scence{.set = PackageSet::lords,
                                     .load = {"Battle3V3Assets PvpAssets", "arenaIcon"},
                                     .scene = scenes::BATTLE_3V3,
                                     .askFirst = true,
                                     .ask = {5606, {5600, 1}}};
inline constexpr Link enter3V3FightScence{
    .set = PackageSet::lords, .load = {"Battle3V3Assets", "pvpScene pvpHero"}, .scene = scenes::FIGHT_3V3};
inline constexpr Link toChallengePanel{.load = {"challengeAssets", "challenge"}, .panel = 347, .ask = {20701}};
inline constexpr Link toChallengeHeroPanel{.load = {"challengeAssets PvpAssets"}, .panel = 348, .ask = {20703}};
inline constexpr Link toChallengeFightPanel{
    .set = PackageSet::lords, .load = {"challengeAssets PvpAssets", "pvpHero pvpScene"}, .panel = 350};  // fights
inline constexpr Link toChallengeResultPanel{.load = {"challengeAssets PvpAssets"}, .panel = 349};  // fights, results
inline constexpr Link toCityBattle{.load = CITY_BATTLE, .ask = {5640}};
inline constexpr Link toCityRegistrationPanel{.load = CITY_BATTLE, .ask = {5640}};
inline constexpr Link toCityBattleReportPanel{.load = {"CityBattleAssets", "vexilEffect"}, .panel = 271, .ask = {5656}};
inline constexpr Link toZhugongBattleScene{
    .set = PackageSet::monsters,
    .load = {"", "fightResult door words fightScene roleTower"},
    .scene = scenes::ZHUGONG_BATTLE_SCENE};  // map, strikes, two scores, monsters
inline constexpr Link toCivilizationBattlePanel{.load = {"rBattleAssets"}, .panel = 505};
inline constexpr Link toParadeWarStartScene{
    .gate = {.level = 60, .wave = 1400, .notice = Gate::tip, .text = "Chưa mở, cần đạt cấp 60 và vượt ải Kiến Nghiệp!"},
    .set = PackageSet::towers,
    .load = {"paradeWarAssets", "fightScene ParadeEffect"},
    .scene = scenes::PARADE_WARSTART_SCENE,
    .ask = {3550}};
inline constexpr Link toParadeHechengPanel{.load = PARADE, .panel = 658, .shows = true};
inline constexpr Link toParadeMonsterPanel{.load = PARADE, .panel = 660};
inline constexpr Link toParadeEquipPanel{.load = PARADE, .panel = 661, .ask = {3556}};
inline constexpr Link toParadeGetCardPanel{.load = PARADE, .panel = 662, .ask = {{3572, 0}}};
inline constexpr Link toParadeSkillPanel{.load = PARADE, .panel = 677, .ask = {{3584, 0, 0}}};
inline constexpr Link toParadeFightPrizePanel{.load = PARADE, .panel = 664, .centre = false, .shows = true};

inline constexpr LinkWith<int> to3V3PopPanel{
    {.load = {"Battle3V3Assets"}, .panel = 257}};  // password of a team, its number, password of a new one

inline constexpr LinkWith<std::shared_ptr<HeroVo>> toHeroEquipPanel{{.load = PARADE, .panel = 663}};

void enterPvpWorldMap(bool withVexil = false);
void toHeroPvpSelectPanel(int type = 0);
void toPvpQuickBattlePanel(Long uid);

struct FightPrizes {  // what the window of prizes shows
    int isWin = 0;    // 1 won, 2 lost, 3 a quick fight
    int silver = 0, exploit = 0, exp = 0;
    std::vector<BagItemVo> items{};
};
struct FightOutcome : FightPrizes {  // of a fight that the server has computed
    int poker = 0, pokerId = 0, multiple = 1;
    int type = PvpFight.type;
};
FightPrizes prizesOf(FightOutcome);       // with what its card stands for in this type of fight
void toFightPvpPrizePanel(FightOutcome);  // books that as well
void toFastFightPvpPrizePanel(FightPrizes);
void toBossFastChallengePrizePanel(const FightPrizes&);

// What the windows of fights across servers show when the replay is over.
struct WarFightResult {
    int iswin = 0;
    std::string myName{}, enemyName{};
    std::string mode{};  // "msWar", "msArena", "topWar", "unionWar"
};
struct QualifyingResult {
    int isWin = 0, oldScore = 0, addScore = 0;
    std::vector<Prize> itemList{};
};

void enterCityBattleScene(int infoType = 1);
void toCityItemInfoPanel(int viewType, int cityId, int state);

void toParadeWarMainScene(int type, int waveId = 0, std::shared_ptr<void> until = {});  // see net/answer.h

}  // namespace LinkManager
