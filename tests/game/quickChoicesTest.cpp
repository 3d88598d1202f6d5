/*
 * Checks that the screen's state follows the order in which requests were sent, not the order in
 * which answers come in. The tests send through the fake network, hold the answers back, let them
 * arrive in reverse or after the hero is gone, and then read UserData, RoleData or the util
 * lookups. Within a test the steps build on what the steps before them left behind, so their order
 * matters.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/equipList.h"
#include "net/message/equipWork.h"
#include "net/message/heroGrowth.h"
#include "net/message/heroList.h"
#include "net/message/horse.h"
#include "net/message/legend.h"
#include "net/message/lordGrowth.h"
#include "net/message/vexil.h"
#include "net/serviceManager.h"
#include "ui/common/dropHero.h"
#include "util/equipUtil.h"
#include "util/heroUtil.h"
#include "util/legendUtil.h"
#include "vo/equipVo.h"
#include "vo/legendVo.h"

// Answers overtake each other: the server goes by what was chosen last, and so must the screen.
namespace {

const Long HERO = Long::of(int64_t{7}), OTHER_HERO = Long::of(int64_t{8}), FIRST = Long::of(int64_t{1}),
           SECOND = Long::of(int64_t{2});

// Every test starts with FIRST and SECOND present as equipment, as horses and as legends, worn by
// nobody. The same two ids can serve all three kinds because each kind is kept apart.
struct QuickChoices : GameDataTest {
    QuickChoices() {
        for (const Long& id : {FIRST, SECOND}) {
            // Pointers to the two lists, so that the pieces land in UserData itself and not in
            // copies.
            for (auto* const list : {&UserData.equip, &UserData.horse}) {
                list->push_back(std::make_shared<EquipVo>(0));
                list->back()->id = id;
            }
            LegendBean legend;
            legend.id = id;
            LegendUtil::store(legend);
        }
    }
    // The globals outlive the fixture, so without this the next test would find each piece twice
    // and heroes still wearing things.
    ~QuickChoices() override {
        UserData = {};
        RoleData = {};
    }

    // The plain case, with the answer following at once. Place 0 is the oldest request still open,
    // so nothing else may be waiting when this is called.
    template <class Told>
    void choose(const Request& request, const Told& answer) {
        send(request);
        network.reply(0, Reply().tell(answer));
    }
    // Both requests are on their way before either is answered, and the second answer comes first.
    // Answering place 1 first also keeps the places valid, since the first request stays at 0
    // until its own turn.
    template <class First, class Second>
    void choose(const Request& first, const Request& second, const First& toFirst, const Second& toSecond) {
        for (const Request& request : {first, second}) send(request);
        network.reply(1, Reply().tell(toSecond));
        network.reply(0, Reply().tell(toFirst));
    }
    FakeNetwork network;
};

// In each block the answer about the first choice arrives last and must not replace the second.
// The skill answer carries just the skill's number, so only the order of the requests can tell
// that 2 outranks the late 1.
TEST_F(QuickChoices, theLaterOneCountsWhicheverAnswerComesFirst) {
    choose(CG_Equip_OnMessage{FIRST, HERO}, CG_Equip_OnMessage{SECOND, HERO}, GC_Equip_OnMessage{FIRST, HERO},
           GC_Equip_OnMessage{SECOND, HERO});
    EXPECT_EQ(UserData.equipOnHero[HERO].at(0)->id, SECOND);

    choose(CG_On_HorseMessage{FIRST, HERO}, CG_On_HorseMessage{SECOND, HERO}, GC_On_HorseMessage{FIRST, HERO},
           GC_On_HorseMessage{SECOND, HERO});
    EXPECT_EQ(UserData.horseOnHero.at(HERO)->id, SECOND);

    choose(CG_LegendEquip_PutOnMessage{HERO, FIRST}, CG_LegendEquip_PutOnMessage{HERO, SECOND},
           GC_LegendEquip_PutOnMessage{HERO, FIRST}, GC_LegendEquip_PutOnMessage{HERO, SECOND});
    EXPECT_EQ(LegendUtil::wornBy(HERO)->id, SECOND);

    choose(CG_LordPvpSkillSwitchMessage{0, 1}, CG_LordPvpSkillSwitchMessage{0, 2}, GC_LordPvpSkillSwitchMessage{1},
           GC_LordPvpSkillSwitchMessage{2});
    EXPECT_EQ(RoleData.curUsedPvpSkillId, 2);
}

// Each list is requested before a change but arrives after it, so it describes the state before
// the change. Taken at its word, it would undo what the player has just done.
TEST_F(QuickChoices, aListThatWasAskedForBeforeUndoesNothing) {
    readRow("app_equip.csv", {{0, "1001"}, {1, "Kiếm"}});
    EquipItemBean piece;
    piece.id = FIRST;
    piece.code = 1001;
    piece.place = 1;
    choose(CG_Get_Bag_ListMessage{}, CG_Equip_OnMessage{FIRST, HERO}, GC_Send_Bag_ListMessage{.dataProvider = {piece}},
           GC_Equip_OnMessage{FIRST, HERO});
    EXPECT_TRUE(EquipUtil::hadEquipOn(HERO));
    // The piece in the list carries no level, while the update has already raised it to 2; the
    // late list must leave that 2 alone.
    choose(CG_Get_Bag_ListMessage{}, CG_Equip_Update_OperatorMessage{.id = FIRST},
           GC_Send_Bag_ListMessage{.dataProvider = {piece}}, GC_Equip_Update_OperatorMessage{.id = FIRST, .level = 2});
    EXPECT_EQ(EquipUtil::getEquipByID(FIRST)->level, 2);

    choose(CG_getHorseInfosMessage{}, CG_On_HorseMessage{FIRST, HERO},
           GC_getHorseInfosMessage{.horses = {{.id = FIRST, .code = 5701, .lv = 1}}}, GC_On_HorseMessage{FIRST, HERO});
    EXPECT_TRUE(UserData.horseOnHero.contains(HERO));

    // The fixture stores no vexil, so the single entry can only come from the wear answer, and the
    // empty list that follows must not clear it.
    choose(CG_Get_VexHero_ListMessage{}, CG_Wear_VexHeroMessage{FIRST, HERO}, GC_Get_VexHero_ListMessage{},
           GC_Wear_VexHeroMessage{.worn = {{FIRST}, HERO}});
    EXPECT_EQ(UserData.vexilList.size(), 1u);

    HeroBean unlocked;
    unlocked.heroId = HERO;
    // Fetched before the answers, so the check below reads this same object and not one looked up
    // afterwards.
    const auto hero = HeroUtil::getItem(HERO, 101001);
    choose(CG_Loading_HeroMessage{}, CG_LOCK_DOMessage{.heroId = HERO},
           GC_Loading_HeroMessage{.dataProvider = {unlocked}}, GC_LOCK_DOMessage{.heroId = HERO});
    EXPECT_TRUE(hero->isLock);

    // The late answer names the hero but no legend, which must not be read as taking SECOND off.
    choose(CG_LegendEquip_GetInfoMessage{LegendOp::QUERY, HERO}, CG_LegendEquip_PutOnMessage{HERO, SECOND},
           GC_LegendEquip_GetInfoMessage{.heroId = HERO}, GC_LegendEquip_PutOnMessage{HERO, SECOND});
    EXPECT_TRUE(LegendUtil::wornBy(HERO));
    LegendBean legend;
    legend.id = FIRST;
    choose(CG_LegendEquip_ListMessage{}, CG_LegendEquip_PutOnMessage{HERO, FIRST},
           GC_LegendEquip_ListMessage{.items = {legend}}, GC_LegendEquip_PutOnMessage{HERO, FIRST});
    EXPECT_TRUE(LegendUtil::wornBy(HERO));
}

// The late answer for HERO must not fetch the piece back from OTHER_HERO. A new request afterwards
// does move it, so having lost once does not bar a hero for good.
TEST_F(QuickChoices, aPieceGivenToTwoHeroesIsWornByTheLaterOneAlone) {
    choose(CG_Equip_OnMessage{FIRST, HERO}, CG_Equip_OnMessage{FIRST, OTHER_HERO}, GC_Equip_OnMessage{FIRST, HERO},
           GC_Equip_OnMessage{FIRST, OTHER_HERO});
    EXPECT_FALSE(EquipUtil::hadEquipOn(HERO));
    choose(CG_Equip_OnMessage{FIRST, HERO}, GC_Equip_OnMessage{FIRST, HERO});
    EXPECT_FALSE(EquipUtil::hadEquipOn(OTHER_HERO));
}

// HERO takes FIRST from OTHER_HERO and changes to SECOND at once. The answer about FIRST comes
// last and is outdated for HERO, yet it still has to take FIRST away from OTHER_HERO, so FIRST
// ends with nobody.
TEST_F(QuickChoices, whatAHeroHasHadOnlyForAMomentIsNobodysAndHasStillDrivenOutTheOther) {
    choose(CG_On_HorseMessage{FIRST, OTHER_HERO}, GC_On_HorseMessage{FIRST, OTHER_HERO});
    choose(CG_On_HorseMessage{FIRST, HERO}, CG_On_HorseMessage{SECOND, HERO}, GC_On_HorseMessage{FIRST, HERO},
           GC_On_HorseMessage{SECOND, HERO});
    EXPECT_FALSE(UserData.horseOnHero.contains(OTHER_HERO));

    choose(CG_LegendEquip_PutOnMessage{OTHER_HERO, FIRST}, GC_LegendEquip_PutOnMessage{OTHER_HERO, FIRST});
    choose(CG_LegendEquip_PutOnMessage{HERO, FIRST}, CG_LegendEquip_PutOnMessage{HERO, SECOND},
           GC_LegendEquip_PutOnMessage{HERO, FIRST}, GC_LegendEquip_PutOnMessage{HERO, SECOND});
    EXPECT_FALSE(LegendUtil::wornBy(OTHER_HERO));

    // The same the other way round: SECOND passes through HERO on its way to OTHER_HERO. Its short
    // stay has pushed FIRST out of the same place, so HERO ends with nothing.
    choose(CG_Equip_OnMessage{FIRST, HERO}, GC_Equip_OnMessage{FIRST, HERO});
    choose(CG_Equip_OnMessage{SECOND, HERO}, CG_Equip_OnMessage{SECOND, OTHER_HERO}, GC_Equip_OnMessage{SECOND, HERO},
           GC_Equip_OnMessage{SECOND, OTHER_HERO});
    EXPECT_FALSE(EquipUtil::hadEquipOn(HERO));
}

TEST_F(QuickChoices, aPieceThatIsPutOnAgainStaysOn) {
    choose(CG_Equip_OffMessage{FIRST, HERO}, CG_Equip_OnMessage{FIRST, HERO}, GC_Equip_OffMessage{FIRST, HERO},
           GC_Equip_OnMessage{FIRST, HERO});
    EXPECT_TRUE(EquipUtil::hadEquipOn(HERO));
}

// The request to leave is the later one, but it names FIRST, which SECOND has already replaced by
// then. It must therefore not cancel SECOND, whose answer arrives after it.
TEST_F(QuickChoices, whoLeavesAHorseThatHasMadeRoomForAnotherStaysOnThatOne) {
    choose(CG_On_HorseMessage{FIRST, HERO}, GC_On_HorseMessage{FIRST, HERO});
    choose(CG_On_HorseMessage{SECOND, HERO}, CG_Off_HorseMessage{FIRST, HERO}, GC_On_HorseMessage{SECOND, HERO},
           GC_Off_HorseMessage{FIRST, HERO});
    ASSERT_TRUE(UserData.horseOnHero.contains(HERO));
    EXPECT_EQ(UserData.horseOnHero.at(HERO)->id, SECOND);
}

TEST_F(QuickChoices, aHeroDismissedMeanwhileLeavesAllBehind) {
    // The hero goes between the request and its answer, so the answer speaks of somebody who is no
    // longer there.
    const auto dismissMeanwhile = [&](const Request& asked, const auto& late) {
        send(asked);
        dropHero(HERO);
        network.reply(0, Reply().tell(late));
    };
    dismissMeanwhile(CG_On_HorseMessage{FIRST, HERO}, GC_On_HorseMessage{FIRST, HERO});
    EXPECT_FALSE(UserData.horseOnHero.contains(HERO));
    dismissMeanwhile(CG_Equip_OnMessage{FIRST, HERO}, GC_Equip_OnMessage{FIRST, HERO});
    EXPECT_FALSE(EquipUtil::hadEquipOn(HERO));
    // This request names no hero; the link to HERO stands only in the late list, and must be
    // ignored there too.
    LegendBean legend;
    legend.id = FIRST;
    legend.heroId = HERO;
    dismissMeanwhile(CG_LegendEquip_ListMessage{}, GC_LegendEquip_ListMessage{.items = {legend}});
    EXPECT_FALSE(LegendUtil::wornBy(HERO));
}

// The order counts per hero: a later choice for OTHER_HERO does not make the one for HERO
// outdated.
TEST_F(QuickChoices, thoseForTwoHeroesBothCount) {
    choose(CG_On_HorseMessage{FIRST, HERO}, CG_On_HorseMessage{SECOND, OTHER_HERO}, GC_On_HorseMessage{FIRST, HERO},
           GC_On_HorseMessage{SECOND, OTHER_HERO});
    EXPECT_EQ(UserData.horseOnHero.size(), 2u);
}

TEST_F(QuickChoices, aHorseGivenToTwoHeroesStandsWithTheLaterOne) {
    choose(CG_On_HorseMessage{FIRST, HERO}, CG_On_HorseMessage{FIRST, OTHER_HERO}, GC_On_HorseMessage{FIRST, HERO},
           GC_On_HorseMessage{FIRST, OTHER_HERO});
    EXPECT_FALSE(UserData.horseOnHero.contains(HERO));
    EXPECT_EQ(UserData.horseOnHero.at(OTHER_HERO)->id, FIRST);
}

}  // namespace
