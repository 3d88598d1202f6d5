/*
 * Plays the lord on a battle map and the people who walk across the home map, frame by frame. The
 * fixtures write the table rows, figures and global data that the game code reads; the second
 * builds on the first and then turns the battle into the home scene. A test adds the lord or
 * starts the walkers, lets server messages arrive or dispatches clicks, and lets frames pass
 * before it looks at Units and UserData. Rows and globals have to be in place before the call that
 * reads them.
 */
#include <gmock/gmock.h>

#include "arrives.h"
#include "battleground.h"
#include "com/zolt/events/eventManager.h"
#include "globals/constObject.h"
#include "linkRecord.h"
#include "net/message/activityList.h"
#include "net/message/giftGiver.h"
#include "net/message/lord.h"
#include "net/message/santa.h"
#include "net/message/walkGift.h"
#include "ui/common/npcManager.h"
#include "ui/map/mapManager.h"
#include "ui/panel/zhuGong/zhuGongNPC.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/npc.h"
#include "ui/units/towerMaster.h"

namespace {

using Frame = ClipSymbol::Frame;

class LordInBattle : public Battleground {
protected:
    LordInBattle() {
        std::vector<Frame> frames{Frame{.label = "stand", .stops = 1}, Frame{.label = "move"}, Frame{.next = 2}};
        // Both attacks have the same shape: "fire" on the first frame, "fireEnd" on the second,
        // which leads back to frame 1, the stand. Counted the same way, next = 2 in the frame
        // before them returns to "move", so the walk repeats.
        for (const char* label : {"attackNormal", "attackSpecial"}) {
            frames.push_back({.label = label, .events = {"fire"}});
            frames.push_back({.events = {"fireEnd"}, .next = 1});
        }
        figure("Master_1", "Master1", frames);
        figure("BulletEffect1", "roleTower", {Frame{.events = {"realFire"}}, Frame{.events = {"playEnd"}}});
        readRow("app_xingxiang.csv", {{0, "1"}, {3, "1"}});
        readRow("app_towerRoleN.csv", {{0, "1"}, {2, "1"}, {6, "1"}, {8, "1"}, {9, "1"}, {12, "200"}, {14, "1000"}});
        RoleData.curXingXiangId(1);
        RoleData.curSkillId = 1;
        GlobalVarData.zhuGongIconOpen = true;
        UserData.roleVo = std::make_shared<RoleVo>();
        UserData.roleVo->attack = 1000;
        UserData.roleVo->moveSpeed = 5;
        CurrentMap.grid.upMapData("10,10");
        monsterRow("5", "1000000", "0");
    }
    // CurrentMap is global, so the grid of one cell would otherwise still be there for the next
    // test.
    ~LordInBattle() override { CurrentMap = {}; }
};

TEST_F(LordInBattle, itShootsFromWhereThePlayerSendsIt) {
    UnitsManager::addRoleTower();
    // The second call has to find the lord already there and add nothing.
    UnitsManager::addRoleTower();
    ASSERT_EQ(Units.towers.size(), 1U);
    const TowerMaster& lord = *Units.towerMaster;
    // The two differ in their distance alone: the first is hit from where the lord starts, the
    // second not before he has been sent to 850.
    const Ref<Monster> near = monster(5, {{15, 10}, {16, 10}}), far = monster(5, {{45, 10}, {46, 10}});
    frame(24);
    EXPECT_LT(near->bloodRate(), 1);
    EXPECT_EQ(far->bloodRate(), 1);

    const double before = near->bloodRate();
    // An order is refused until the lord has been selected.
    EXPECT_FALSE(UnitsManager::sendLord({850, 200}));
    UnitsManager::selectLord(true);
    EXPECT_TRUE(UnitsManager::sendLord({850, 200}));
    // After 96 frames he has walked 480 pixels and must not have shot on the way. The next 60 make
    // 156 frames, more than the 130 that the whole way takes.
    frame(96);  // 650 pixels, 5 in a frame
    EXPECT_EQ(near->bloodRate(), before) << "not on its way";
    EXPECT_LT(lord.x, 850);
    frame(60);
    EXPECT_EQ((Point{lord.x, lord.y}), (Point{850, 200}));
    EXPECT_LT(far->bloodRate(), 1);
    UserData.isInPveFighting = false;  // between two waves
    UnitsManager::selectLord(true);
    UnitsManager::sendLord({800, 200});
    // 50 pixels back take 10 of these 24 frames, so he obeys although no wave is being fought.
    frame(24);
    EXPECT_EQ(lord.x, 800);
    UnitsManager::removeRoleTower();
    EXPECT_TRUE(Units.towers.empty());
}

class Townspeople : public LordInBattle {
protected:
    // The base constructor has run by now and left the data of a battle, so scene and flags are
    // turned to home here. Map and wave 1 are also the ones that Santa's message names further
    // down.
    Townspeople() {
        SceneType.curType = SceneType.MAIN;
        UserData.isInPve = UserData.isInPveFighting = false;
        UserData.curMapId = UserData.curWaveId = 1;
        figure("Person1", "npcWalk",
               {Frame{.label = "walk", .stops = 1}, Frame{.label = "stop", .stops = 1},
                Frame{.label = "preSay", .events = {"say"}, .stops = 1},
                Frame{.label = "say", .events = {"sayEnd"}, .stops = 1},
                Frame{.label = "fadeOut", .events = {"playEnd"}, .stops = 1}});
        figure("DialogBg", "npcWalk",
               {Frame{.events = {"say"}}, Frame{.events = {"sayEnd"}}, Frame{.events = {"playEnd"}, .stops = 1}});
        figure("Panel", "panelMc", {Frame{}});
        // Row 9 is the path that the tests hand to NpcManager::init. It has four cells, so a
        // walker reaches its end well within the frames they allow.
        readRow("app_mapPath.csv", {{0, "9"}, {1, "1"}, {2, "1,10|2,10|3,10|3,11"}});
        readRow("app_walk.csv", {{0, "1"}, {3, "1"}, {4, "4"}, {5, "a|b"}, {9, "1:x;2:y"}});
    }
    static int carriers() {
        return static_cast<int>(std::ranges::count_if(Units.npcs, [](const auto& npc) { return npc->carriesGift(); }));
    }
};

TEST_F(Townspeople, peopleComeAndGoAndStayAwayFromABattle) {
    NpcManager::init({9});
    ASSERT_EQ(Units.npcs.size(), 1U);
    // The reference keeps the person alive after he has left the stage, so that his missing parent
    // can still be checked.
    const Ref<Npc> first = Units.npcs[0];
    frame(24 * 60);
    EXPECT_FALSE(first->parent());
    EXPECT_FALSE(Units.npcs.empty());
    NpcManager::clear();
    // The list must still be empty after 480 frames, so nobody may be added once the manager is
    // cleared.
    frame(24 * 20);
    EXPECT_TRUE(Units.npcs.empty());
}

TEST_F(Townspeople, giftsAreCarriedOneAtATime) {
    for (const char* code : {"11", "12"})
        readRow("app_walk.csv", {{0, code}, {3, "1"}, {4, "1"}, {6, "3"}, {7, "1"}, {8, "1"}});
    UserData.npcDropNum = 3;
    NpcManager::init({9});
    // Two rows could each bring a carrier and three gifts are left, yet after 4800 frames there
    // must be exactly one.
    frame(24 * 200);
    ASSERT_EQ(carriers(), 1);
    const auto carrier = *std::ranges::find_if(Units.npcs, [](const auto& npc) { return npc->carriesGift(); });
    // The answer names the carrier by his id; it takes the gift from him and lowers npcDropNum
    // from 3 to 2.
    arrives(GC_GetWalkMessage{.npcId = carrier->id});
    frame(2);
    EXPECT_EQ(carriers(), 0);
    EXPECT_EQ(UserData.npcDropNum, 2U);
}

TEST_F(Townspeople, theGiftGiverAwaitsWhoHasPaidElsewhere) {
    readRow("app_walk.csv", {{0, "24"}, {3, "1"}, {4, "4"}});
    // The message comes while another scene is on, and init runs after the return. What it told
    // must therefore be kept, not just shown at once.
    SceneType.curType = SceneType.MAIN_TOWN_SCENE;
    arrives(GC_Get_Cost_QDian_ActInfoMessage{1});
    SceneType.curType = SceneType.MAIN;
    NpcManager::init({9});
    EXPECT_EQ(Units.npcs[0]->data.codeId, Npc::GIFT_GIVER);
}

TEST_F(Townspeople, theLordAppearsOnceTheServerHasToldOfHim) {
    using Figures = GC_Xing_Xiang_Open_ListMessage;
    readRow("app_role.csv", {{0, "3"}, {3, "500"}, {8, "10"}});
    GlobalVarData.zhuGongIconOpen = false;
    UserData.maxWaveId = 201;
    UserData.level = 11;
    // The role alone is not enough: the lord appears when the list of figures has opened figure 1,
    // which this message selects.
    arrives(GC_Main_Role_DataMessage{.roleId = 3, .curXingXiangId = 1});
    EXPECT_FALSE(Units.zhuGongNpc) << "his figure is not known yet";
    arrives(Figures{.figures = {{.code = 1}}});
    ASSERT_TRUE(Units.zhuGongNpc);
    EXPECT_TRUE(Units.zhuGongNpc->parent());
    EXPECT_TRUE(RoleData.curXingXiangData().isOpen);
    // 500 from the role's row and 10 for each level above the first: 500 + 10 * 10 = 600 at level
    // 11, and 610 at level 12 below.
    EXPECT_EQ(UserData.roleVo->attack, 600);

    EXPECT_FALSE(GlobalVarData.zhuGongIconOpen);
    UserData.maxWaveId = 302;
    UserData.level = 12;
    // UserData is changed before the events are sent, so that listeners who read it find the new
    // wave and level.
    EventManager::dispatchEvent(GameEvent(GameEvent::BEST_WAVE_CHANGED, 302));
    EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
    EXPECT_TRUE(GlobalVarData.zhuGongIconOpen) << "he joins the battles";
    EXPECT_EQ(UserData.roleVo->attack, 610);
}

TEST_F(Townspeople, theLordComesForAWordAndBothGoOn) {
    GlobalVarData.zhuGongOpen = RoleData.xingXiangComplete = true;
    UserData.maxWaveId = 300;
    UnitsManager::addZhuGongNPC();
    ZhuGongNPC& lord = *Units.zhuGongNpc;
    NpcManager::init({9});
    const Ref<Npc> npc = Units.npcs[0];
    frame(3);
    Event click(mouse::CLICK);
    npc->dispatch(click);
    EXPECT_TRUE(lord.isTalking());
    const double stands = npc->x;
    // For 24 frames the walker has to stay where the click stopped him; the 960 after that must
    // suffice for the talk and the rest of his way.
    frame(24);
    EXPECT_EQ(npc->x, stands);
    frame(24 * 40);
    EXPECT_FALSE(lord.isTalking());
    EXPECT_FALSE(npc->parent()) << "it has gone on to the end of its way";
}

TEST_F(Townspeople, theMerchantSellsWhetherOrNotTheLordIsThere) {
    readRow("app_walk.csv", {{0, "22"}, {3, "1"}, {4, "4"}});
    // The lord is allowed by these flags, but the test never calls addZhuGongNPC, so the click has
    // nobody to fetch and must not hold the merchant up.
    GlobalVarData.zhuGongOpen = GlobalVarData.openBlackShop = true;
    UserData.maxWaveId = 300;
    UserData.ownVipLv = 12;
    ConstObject.santaTaskId = 4;
    arrives(GC_Get_Act_Type_ListMessage{});  // that event is over
    NpcManager::init({9});
    ASSERT_EQ(Units.npcs[0]->data.codeId, Npc::MERCHANT);
    const Ref<Npc> merchant = Units.npcs[0];
    Event click(mouse::CLICK);
    merchant->dispatch(click);
    const Point before{merchant->x, merchant->y};
    frame(3);
    EXPECT_NE((Point{merchant->x, merchant->y}), before) << "he has not stopped to greet";
}

TEST_F(Townspeople, santaHasTasksAlsoForWhoHasNoLordYet) {
    readRow("app_walk.csv", {{0, "23"}, {3, "1"}, {4, "4"}});
    UserData.maxWaveId = 60;
    arrives(GC_GET_SANTA_PANELMessage{.showMapId = 1, .showWaveId = 1, .taskId = 4});
    NpcManager::init({9});
    // The record has to exist before the click, since it collects the places that links lead to.
    LinkRecord went;
    Event click(mouse::CLICK);
    Units.npcs[0]->dispatch(click);
    EXPECT_THAT(went.places, testing::ElementsAre("581"));
}

}  // namespace
