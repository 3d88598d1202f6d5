/*
 * Offers ways into the wars: arena, qualifying, championship, city war, map war and the replayed
 * city battle, in that order and parted by blank lines. Small functions open each war, and many
 * rows share one of them and differ in the presses that follow. Order strings ask for a state that
 * presses cannot bring about, such as a later stage of the championship. Several rows end in the
 * same scene or panel, so the number alone does not tell them apart.
 */
#include "globals/unionData.h"
#include "manager/link/arenas.h"
#include "manager/link/guild.h"
#include "net/message/cityWar.h"
#include "net/serviceManager.h"
#include "ways.h"

namespace {

using namespace LinkManager;
using Steps = decltype(Way::steps);

// The position is set before the panel opens, so that the panel finds a guild head. UnionData is
// shared, and nothing here sets the old value back.
void toCityWar() {
    UnionData.selfPositionId = UnionData.HEAD;  // as the guild's hall would have learnt
    toUnionWarPanel();
}
// The info panel for city 1 is handed to then, to come after the scene; opened right away, it
// would not wait for the city to be there.
void toCity() {
    toUnionCityScene.then([] { toUnionCityInfoPanel(1); });
}
// cityBattle ends in the army scene. The two other rows wait until scene 16 before they go on, as
// PvpToEndBtn belongs to the fight and not to the scene before it.
void toBattle() { send(CG_Alliance_warReportMessage{2}); }
// The map war rows build on each other: the city's name leads to 468, GuildWar_txt28 from there to
// 493, Xem to the fight, and PvpToEndBtn to the result on 469. A changed label early in this chain
// breaks every longer row too.
void toMapWar() { toGuildWarScene(); }
// Most rows from here need one press. qualifyingResult plays a whole match: it waits for the text
// VS before it reports ready, and for scene 5 before it presses PvpToEndBtn.
void toQualifying() { toNewArenaScene(); }
// Without an order this leads to the low scene. With championship=12 or 15 the rows expect the
// high one, where the bracket, the scores and the bets are found.
void toChampionship() { toMSWarScene(); }

// Puts the three steps that change to the second line in front of the caller's own. With the
// ranking press as more, the result has four steps and that press comes last; without an argument
// it is just the three.
Steps onLine(const Steps& more = {}) {
    // The wait for the text keeps a following press from landing on the screen of the old line.
    Steps steps{"press \"Liên Server\"", "press \"Tuyến 2\"", "until text \"Giờ kết toán\""};
    steps.insert(steps.end(), more.begin(), more.end());
    return steps;
}

// Shared by the three rows that end on the arena map, at home or on another line. Both texts
// concern the price of one more challenge.
const std::vector<Excuse> CHALLENGES{{"AddCountMessage, which", "only the server knows what one more challenge costs"},
                                     {"Add_ChallengeNumMessage, which", "the same in the arena at home"}};
// Each name needs its own star to be a pointer. The bets row writes its order out in full, since
// it adds bet=1 to what BRACKET holds.
constexpr const char *FOUGHT = "cityWar=3", *BRACKET = "championship=12&signed=1";

// enterArenaScene, arenaLine and toTopWarScene all end on ARENA_MAP; what differs is the link and
// the change of line. citySignUp and cityFought likewise share panel 188, and only the order makes
// the second show a war already fought.
const std::vector<Way> rows{
    {.name = "enterArenaScene", .go = enterArenaScene, .scene = scenes::ARENA_MAP, .excuses = CHALLENGES},
    {.name = "arenaRanks", .go = enterArenaScene, .panel = 49, .steps = {"press \"Bảng xếp hạng\""}},
    {.name = "arenaShop", .go = enterArenaScene, .panel = 50, .steps = {"press ExchangeIcon"}},
    {.name = "toAreanActivePanel", .go = [] { toAreanActivePanel(); }, .panel = 137},
    {.name = "arenaEventOver", .go = [] { toAreanActivePanel(); }, .panel = 137, .order = "arenaEvent=7"},
    {.name = "arenaLines", .go = enterArenaScene, .panel = 314, .steps = {"press \"Liên Server\""}},
    {.name = "arenaLine", .go = enterArenaScene, .scene = scenes::ARENA_MAP, .steps = onLine(), .excuses = CHALLENGES},
    {.name = "arenaLineRanks", .go = enterArenaScene, .panel = 227, .steps = onLine({"press \"Bảng xếp hạng\""})},
    {.name = "arenaRecords", .go = toTopWarScene, .panel = 226, .steps = {"press ArenaRecordIcon"}},
    {.name = "arenaTopFive", .go = toTopWarScene, .panel = 237, .steps = {"press ArenaTop5Icon"}},
    {.name = "toTopWarScene", .go = toTopWarScene, .scene = scenes::ARENA_MAP, .excuses = CHALLENGES},
    {.name = "topWarPrizes", .go = toTopWarScene, .panel = 328, .steps = {"press \"Phần thưởng\""}},

    {.name = "toNewArenaScene", .go = toQualifying, .scene = scenes::NEWARENASCENE},
    {.name = "qualifyingShop", .go = toQualifying, .panel = 538, .steps = {"press NewArena_btn1"}},
    {.name = "qualifyingRanks", .go = toQualifying, .panel = 539, .steps = {"press NewArena_btn2"}},
    {.name = "qualifyingTiers", .go = toQualifying, .panel = 541, .steps = {"press NewArena_btn6"}},
    {.name = "qualifyingResult",
     .go = toQualifying,
     .panel = 540,
     .steps = {"press NewArena_txt4", "until text VS", "press \"Sẵn sàng\"", "until scene 5", "wait 3000",
               "press PvpToEndBtn", "until panel 540", "wait 1000"}},

    {.name = "toMSWarScene", .go = toChampionship, .scene = scenes::MSWAR_LOW_SCENE},
    {.name = "bracket", .go = toChampionship, .scene = scenes::MSWAR_HIGH_SCENE, .order = BRACKET},
    {.name = "champion", .go = toChampionship, .scene = scenes::MSWAR_HIGH_SCENE, .order = "championship=15&signed=1"},
    {.name = "championshipRules", .go = toChampionship, .panel = 140, .steps = {"press word_mswarRule"}},
    {.name = "championshipHistory", .go = toChampionship, .panel = 141, .steps = {"press word_mswarHistoryRank"}},
    {.name = "championshipShop", .go = toChampionship, .panel = 168, .steps = {"press word_mswarExchange"}},
    {.name = "championshipScores",
     .go = toChampionship,
     .panel = 142,
     .order = BRACKET,
     .steps = {"press word_mswarMyScale"}},
    {.name = "bet", .go = toChampionship, .panel = 144, .order = BRACKET, .steps = {"press word_mswarSupport"}},
    {.name = "bets",
     .go = toChampionship,
     .panel = 143,
     .order = "championship=12&signed=1&bet=1",
     .steps = {"press word_mswarMyBet"}},
    {.name = "betRules", .go = toChampionship, .panel = 150, .order = BRACKET, .steps = {"press word_mswarBetRule"}},

    {.name = "toUnionWarPanel", .go = toCityWar, .panel = 411},
    {.name = "vanguards", .go = toCityWar, .panel = 189, .steps = {"press unionWar_btnXianFeng"}},
    {.name = "cityWarShop", .go = toCityWar, .panel = 192, .steps = {"press unionWar_btnJiangLi"}},
    {.name = "toUnionCityScene", .go = [] { toUnionCityScene(); }, .scene = scenes::UNIONWAR_CITY_SCENE},
    {.name = "citySignUp", .go = toCity, .panel = 188},
    {.name = "cityGuilds", .go = toCity, .panel = 191, .steps = {"press \"Xem tất cả\""}},
    {.name = "cityFought",
     .go = toCity,
     .panel = 188,
     .order = FOUGHT,
     .excuses = {{"không có trận nào", "his guild has not fought for this city"}}},
    {.name = "cityFights", .go = toCity, .panel = 196, .order = FOUGHT, .steps = {"press \"Toàn bộ chiến báo\""}},
    {.name = "cityOwnFights", .go = toCity, .panel = 207, .order = FOUGHT, .steps = {"press \"Chiến báo của tôi\""}},

    {.name = "toGuildWarScene", .go = toMapWar, .scene = scenes::GUILDWAR_SCENE},
    {.name = "mapWarCity", .go = toMapWar, .panel = 468, .steps = {"press \"Hứa Xương*\""}},
    {.name = "mapWarBattles", .go = toMapWar, .panel = 467, .steps = {"press \"Hứa Xương*\"", "press GuildWar_txt7"}},
    {.name = "mapWarOwnFights",
     .go = toMapWar,
     .panel = 493,
     .steps = {"press \"Hứa Xương*\"", "press GuildWar_txt28"}},
    {.name = "mapWarShow",
     .go = toMapWar,
     .scene = scenes::GUILDWAR_FIGHT_SCENE,
     .steps = {"press \"Hứa Xương*\"", "press GuildWar_txt28", "press Xem"}},
    {.name = "mapWarResult",
     .go = toMapWar,
     .panel = 469,
     .steps = {"press \"Hứa Xương*\"", "press GuildWar_txt28", "press Xem", "press PvpToEndBtn"}},
    {.name = "mapWarRewards", .go = toMapWar, .panel = 470, .steps = {"press GuildWar_Reward"}},
    {.name = "mapWarShop", .go = toMapWar, .panel = 484, .steps = {"press GuildWar_exchangeBtn"}},
    {.name = "mapWarRanks", .go = toMapWar, .panel = 485, .steps = {"press GuildWar_rankBtn"}},
    {.name = "leagues",
     .go = toMapWar,
     .panel = 503,
     .steps = {"press GuildWar_leagueBtn"},
     .excuses = {{"No reply 32558", "each of its three lists has a reply of its own"}}},
    {.name = "newLeague",
     .go = toMapWar,
     .panel = 504,
     .steps = {"press GuildWar_leagueBtn", "press \"Lập liên minh\""},
     .excuses = {{"请先输入联盟名称", "nothing has been typed"}}},
    {.name = "supplies", .go = toMapWar, .panel = 519, .steps = {"press support_icon"}},
    {.name = "mapWarBonus", .go = toMapWar, .panel = 553, .steps = {"press GuildWar_activeBtn"}},

    {.name = "cityBattle", .go = toBattle, .scene = scenes::UNION_WAR_ARMY_SCENE},
    {.name = "vanguardDuels",
     .go = toBattle,
     .scene = scenes::UNION_WAR_FIGHT_SCENE,
     .steps = {"until scene 16", "wait 3000"}},
    {.name = "warResult", .go = toBattle, .panel = 163, .steps = {"until scene 16", "press PvpToEndBtn", "wait 500"}},
};
const Ways ways{"wars", rows};

}  // namespace
