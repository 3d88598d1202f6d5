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

extern const Link toPvpWavePopPanel, toZhuGongFightPrizePanel, toBattle3V3ReadyPanel, toBattle3V3ResultPanel,
    toBattle3V3RecordPanel, enter3V3Scence, enter3V3FightScence, toChallengePanel, toChallengeHeroPanel;
extern const Link toChallengeFightPanel;   // fights
extern const Link toChallengeResultPanel;  // fights, results
extern const Link toCityBattle, toCityRegistrationPanel, toCityBattleReportPanel;
extern const Link toZhugongBattleScene;  // map, strikes, two scores, monsters
extern const Link toCivilizationBattlePanel, toParadeWarStartScene, toParadeHechengPanel, toParadeMonsterPanel,
    toParadeEquipPanel, toParadeGetCardPanel, toParadeSkillPanel, toParadeFightPrizePanel;

extern const LinkWith<int> to3V3PopPanel;  // password of a team, its number, password of a new one

extern const LinkWith<std::shared_ptr<HeroVo>> toHeroEquipPanel;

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

void toParadeWarMainScene(int type, int waveId = 0, std::shared_ptr<void> until = {});  // see net/followUp.h

}  // namespace LinkManager
