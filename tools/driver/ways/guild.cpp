/*
 * Goes through the guild's buildings to the windows inside them. Most rows come from one helper
 * that starts at toUnion, and their steps enter a building and press on to the window. Rows are
 * written out where they need a scene, excuses or another start. The guild's own state, such as
 * guild=none or guild=member, is asked for by an order.
 */
#include "manager/link/guild.h"

#include "ways.h"

namespace {

using namespace LinkManager;

// Most of the guild's windows are opened from others, which have loaded their pictures and the guild's state.
Way inHall(std::string name, int panel, std::vector<std::string> steps, std::string order = {}) {
    // The strings come by value and are moved into the row. The lambda captures nothing, as the
    // start is the same for each row and only steps and order make the difference.
    return {.name = std::move(name),
            .go = [] { toUnion(); },
            .panel = panel,
            .order = std::move(order),
            .steps = std::move(steps)};
}
// The first four strings are steps and the last is an order. PACKETS holds two groups of three
// numbers, 3,11011,2 and 3,11014,1, for the rows that choose a packet to send.
constexpr const char *HOME = "house unionMain", *SCIENCE = "house unionTechnology", *RED = "house unionPay",
                     *BOSS = "house unionBoss", *PACKETS = "give=3,11011,2,3,11014,1";

// toUnionRank passes no steps because toUnion itself should end at 108 under guild=none.
// toSetupInUnion and unionBid both end at 112: one presses its way there, the other loads GUILD
// and calls the link with 1. Steps build on each other, so 415 is reached by entering RED,
// pressing the send word, then the item, then the choose button. toCreatUnion and
// toUnionSetPosition are spelled out since inHall takes no excuses.
const std::vector<Way> rows{
    {.name = "toUnion", .go = [] { toUnion(); }, .scene = SceneType.UNION_MAIN_SCENE},
    inHall("toUnionRank", 108, {}, "guild=none"),
    {.name = "toCreatUnion",
     .go = [] { toUnion(); },
     .panel = 110,
     .order = "guild=none",
     .steps = {"press unionMain_creatUnion_2"},
     .excuses = {{"\"unionJoin_sure\" does nothing", "no name is typed"}}},
    inHall("toUnionMy", 109, {HOME}),
    inHall("unionOfMember", 109, {HOME}, "guild=member"),
    inHall("toSetupInUnion", 112, {HOME, "press unionMain_setupInUnionCondition"}),
    {.name = "unionBid", .go = [] { Link{.load = GUILD}.then([] { toSetupInUnion(1); }); }, .panel = 112},
    {.name = "toGuildRenamePanel", .go = [] { toGuildRenamePanel(); }, .panel = 371},
    inHall("toUnionEvents", 128, {HOME, "press unionVersion_2_unionEvents"}),
    inHall("toUnionCheckPosition", 156, {HOME, "press unionPosition_checkPosition"}),
    {.name = "toUnionSetPosition",
     .go = [] { toUnion(); },
     .panel = 155,
     .steps = {HOME, "press \"Phong\""},
     .excuses = {{"Đã đủ người", "the guild has its general"}}},
    inHall("toUnionDonate", 113, {HOME, "press \"Quyên Góp\""}),
    inHall("toUnionDaikySign", 111, {HOME, "press \"Phúc Lợi\""}),
    inHall("toUnionTechnologyNewPanel", 413, {SCIENCE}),
    inHall("toUnionTechnologyStPanel", 278, {SCIENCE, "press unionTechnologyNew_st"}),
    inHall("toUnionTechnologyUpPanel", 277, {SCIENCE, "press unionTechnologyNew_giveBtn"}),
    inHall("toUnionChariot", 414, {"house unionCar"}),
    inHall("toUnionTechnology", 187, {"house unionCar", "press unionTechnology_up"}),
    inHall("toUnionRedPanel", 412, {RED}),
    inHall("toUnionGetRedShopPanel", 301, {RED, "press unionRed_redShopBtnWord"}),
    inHall("toUnionGetRedPanel", 302, {RED, "press unionRed_redgetWord"}),
    inHall("toUnionChooseRedPanel", 300, {RED, "press unionRed_redsendWord"}, PACKETS),
    inHall("toUnionSelectRolePanel", 415,
           {RED, "press unionRed_redsendWord", "press ChooseRedItem 4", "press unionRed_chooseBtnTxt"}, PACKETS),
    inHall("toUnionBossPanel", 410, {BOSS}),
    inHall("unionBossOpening", 307, {BOSS, "press unionBossNew_btnIcon_1"}),
    inHall("toUnionBossFundPanel", 308, {BOSS, "press unionBossNew_btnIcon_3"}),
    inHall("unionBossHistory", 309, {BOSS, "press unionBossNew_btnIcon_3", "press unionBoss_btnIcon_4"}),
};
const Ways ways{"guild", rows};

}  // namespace
