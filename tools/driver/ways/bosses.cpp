/*
 * Registers two features at once, "towers" and "bosses", each by a Ways object of its own, so
 * either can be toured by name. Rows lead to a scene or to a panel. Where a window is reached from
 * inside a scene, go enters the scene and the steps press on from there. The shared steps and
 * excuses are copied while the two objects are built, so they have to stand above them.
 */
#include "manager/link/bosses.h"

#include "manager/link/guild.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Five rows start here. newYearMonster calls the same function with 2 instead, after ordering
// another boss from the services.
void toWorldBoss() { enterSuperBossWorldScene(1); }
// Opens window 339 from the boss scene. The ways to 340 and 341 press it first and then one more
// button inside that window.
const std::string ALONE = "press \"Đơn Đấu\"";
// The pause comes first, so that the scene has time to settle before a city is pressed.
const std::vector<std::string> SCOUT{"wait 500", "press ExpeditionCityItem 1"};

// Shared by the three ways that end in the exchange windows 305 and 294. The piece of text starts
// with the message's name, so it covers that message alone.
const std::vector<Excuse> TWO_FOR_ONE{{"KillHero_ExchangeMessage, which", "the window names the rate and how often"}};
// Belongs to the rows that end in the boss scene itself, where the changing words would look like
// a difference between two visits.
const std::vector<Excuse> TAUNTS{{"at SuperBossRoleLayer1/GameTextField1", "the boss chooses his words by chance"}};

// The rank, exchange and fight windows are reached by pressing buttons, as a player would, and not
// by links of their own. heroTowerBooks ends at the same number as toHeroTowerChangePanel, 305,
// but goes two presses deeper into it. heroTowerFloors waits for a picture before it clicks, since
// a click made earlier would have nothing to hit. heroTowerItems hands over a Link itself, which
// std::function copies and calls like a function.
const Ways towers{
    "towers",
    {
        {.name = "toHeroTowerScene", .go = [] { toHeroTowerScene(); }, .scene = SceneType.HERO_TOWER_SCENE},
        {.name = "heroTowerFloors",
         .go = [] { toHeroTowerScene(); },
         .scene = SceneType.HERO_TOWER_MAIN_SCENE,
         .steps = {"until picture EnterMC", "click middle 400"}},
        {.name = "toHeroTowerRankPanel",
         .go = [] { toHeroTowerScene(); },
         .panel = 292,
         .steps = {"press heroTowerScene_rankWorld"}},
        {.name = "toHeroTowerChangePanel",
         .go = [] { toHeroTowerScene(); },
         .panel = 305,
         .steps = {"press heroTowerScene_wordSmallChange"},
         .excuses = TWO_FOR_ONE},
        {.name = "heroTowerBooks",
         .go = [] { toHeroTowerScene(); },
         .panel = 305,
         .steps = {"press heroTowerScene_wordSmallChange", "press heroTowerScene_skill_book_default", "press BookItem"},
         .excuses = TWO_FOR_ONE},
        {.name = "heroTowerItems",
         .go = Link{.load = {"HeroTowerAssets"}, .panel = 294},
         .panel = 294,
         .excuses = TWO_FOR_ONE},
        {.name = "toThousandTowerPanel", .go = [] { toThousandTowerPanel(); }, .panel = 179},
        {.name = "toThousandTowerRankPanel",
         .go = [] { toThousandTowerPanel(); },
         .panel = 180,
         .steps = {"press thousandTower_rankTxt"}},
        {.name = "toThousandToweFightTipPanel",
         .go = [] { toThousandTowerPanel(); },
         .panel = 181,
         .steps = {"press \"Tầng 116\"", "press thousandTower_allFight"}},
    }};

// Three rows end in SUPER_BOSS_WAR: the world boss, the new year monster and the guild's boss, so
// the scene number alone does not tell them apart. guildBossFight is the long way round, through
// the guild, a house and three presses. toSuperBossAward waits until the attack button's text is
// there before it presses the next button. toExpeditionWaveInfoPanel orders a state of the
// expedition first and then scouts a city, whereas toExpeditionExchangePanel opens its window
// directly.
const Ways bosses{
    "bosses",
    {
        {.name = "enterBossWorldScene",
         .go = enterBossWorldScene,
         .scene = SceneType.BOSS_WORLD,
         .excuses = {{"bossBattleMain_resetIcon", "a section on its first round has nothing to reset"}}},
        {.name = "enterSuperBossWorldScene",
         .go = [] { toWorldBoss(); },
         .scene = SceneType.SUPER_BOSS_WAR,
         .excuses = TAUNTS},
        {.name = "newYearMonster",
         .go = [] { enterSuperBossWorldScene(2); },
         .scene = SceneType.SUPER_BOSS_WAR,
         .order = "worldBoss=year",
         .excuses = TAUNTS},
        {.name = "guildBossFight",
         .go = [] { toUnion(); },
         .scene = SceneType.SUPER_BOSS_WAR,
         .steps = {"house unionBoss", "press unionBossNew_btnIcon_1", "press unionBoss_btnIcon_5",
                   "press unionBossNew_btnIcon_4"},
         .excuses = TAUNTS},
        {.name = "toSetautoFightBossPanel", .go = [] { toSetautoFightBossPanel(); }, .panel = 359},
        {.name = "toBossInfoPanel", .go = [] { toBossInfoPanel(); }, .panel = 370},
        {.name = "toSuperBossAward",
         .go = [] { toWorldBoss(); },
         .panel = 136,
         .steps = {"until text \"Tấn Công\"", "press \"Thưởng\""}},
        {.name = "toFigthBossPanel", .go = [] { toWorldBoss(); }, .panel = 339, .steps = {ALONE}},
        {.name = "toFigthRewardShowPanel",
         .go = [] { toWorldBoss(); },
         .panel = 340,
         .steps = {ALONE, "press heroFightBoss_view"}},
        {.name = "toHurtShowPanel",
         .go = [] { toWorldBoss(); },
         .panel = 341,
         .steps = {ALONE, "press heroFightBoss_hurt"}},
        {.name = "toKillBossPanel", .go = [] { toKillBossPanel(); }, .panel = 1016},
        {.name = "killBossRewards", .go = [] { toKillBossPanel(); }, .panel = 1214, .steps = {"press \"Phần Thưởng\""}},
        {.name = "toExpeditionScene", .go = [] { toExpeditionScene(); }, .scene = SceneType.EXPEDITION_SCENE},
        {.name = "toExpeditionWaveInfoPanel",
         .go = [] { toExpeditionScene(); },
         .panel = 320,
         .order = "expedition=0",
         .steps = SCOUT},
        {.name = "toExpeditionExchangePanel", .go = [] { toExpeditionExchangePanel(); }, .panel = 321},
    }};

}  // namespace
