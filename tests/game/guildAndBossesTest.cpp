/*
 * Checks rules and requests around bosses, expeditions, guilds and families. Rules are called
 * directly with small values. The other tests let messages arrive or press buttons, and then
 * expect one certain request to be open in the fake network, which shows that a window or scene
 * asks again for what may have changed. What opening it has sent is answered beforehand where it
 * would blur that count.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/bossData.h"
#include "globals/familyData.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "manager/link/openings.h"
#include "net/message/familyActivities.h"
#include "net/message/harvest.h"
#include "net/message/heroBoss.h"
#include "net/message/pvpFight.h"
#include "net/message/union.h"
#include "net/message/unionBoss.h"
#include "net/wire/fields.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "ui/scene/expedition/passView.h"
#include "util/bossRules.h"

namespace {

TEST(Bosses, theAutomaticFightGoesOnWhileEveryConditionHolds) {
    // The blood and the attack may equal their limits, 40 and 1200, but the rank must lie behind
    // its own: 5 passes a limit of 4 and fails one of 5. A limit left out does not restrict the
    // fight.
    const SuperBossMyData fight{.bossBlood = 40, .myRank = 5, .attack = 1200};
    const auto allows = [&](AutoFightData wanted) { return SuperBossUtil::allowsAutoFight(wanted, fight); };
    EXPECT_TRUE(allows({}));
    EXPECT_TRUE(allows({.bossHpParam = 40, .rankParam = 4, .attackParam = 1200}));
    EXPECT_FALSE(allows({.bossHpParam = 41}));
    EXPECT_FALSE(allows({.rankParam = 5}));
    EXPECT_FALSE(allows({.attackParam = 1201}));
    EXPECT_TRUE(SuperBossUtil::allowsAutoFight({.rankParam = 5}, {.bossBlood = 40})) << "without a place yet";
}

TEST(Bosses, aStateThatComesWhileTheOtherBossIsShownWaitsForItsOwn) {
    SuperBossDataState bosses;
    bosses.enter(SuperBossDataState::TYPE_SUPER_BOSS);
    // The first argument says that the state is that of the union boss. It is kept aside while the
    // other boss is shown, and enter brings it out.
    bosses.take(true, {.bossId = 2001}, 0);
    EXPECT_FALSE(bosses.myData);
    bosses.enter(SuperBossDataState::TYPE_UNION_BOSS);
    ASSERT_TRUE(bosses.myData);
    EXPECT_EQ(bosses.myData->bossId, 2001);
}

TEST(Bosses, aBuffIsAFigureOrAShareByItsType) {
    // Type 1 is divided by 100, so 30000 reads 300, and type 2 by 10, so 125 reads 12.5%. Of two
    // entries with the same type the first counts.
    const std::vector<BossBuff> buffs{{1, 30000}, {2, 125}, {1, 999}};
    EXPECT_EQ(SuperBossUtil::getBuffText(buffs, 1), "300");
    EXPECT_EQ(SuperBossUtil::getBuffText(buffs, 2), "12.5%");
    EXPECT_EQ(SuperBossUtil::getBuffText(buffs, 3), "không");
}

TEST(Bosses, whatIsClaimedOnlyAfterAnOutageIsShownInTheOpenWindow) {
    const Client client;
    UIManager::init();
    UIManager::initActiveUI({327});
    FakeNetwork network;
    // Opening the window sends requests of its own. They are answered until none is left, so the
    // one found after the claim can only come from the claim.
    const auto asksAgain = [&](uint32_t window, int question, const auto& claimed) {
        UIManager::openPanel(window);
        while (!network.open.empty()) network.reply(0, Reply());
        arrives(claimed);
        ASSERT_EQ(network.open.size(), 1u) << window;
        EXPECT_EQ(network.type(0), question);
    };
    asksAgain(339, CG_BossWarAlone_Panel_InfoMessage::type, GC_BossWarAlone_GetBuffMessage{});
    asksAgain(405, CG_Food_Exchange_InfoMessage::type, GC_Food_PickAwardMessage{});
}

TEST(Expedition, thePlayerStandsAtTheNextCityOrAtTheLastWhenAllAreTaken) {
    const ExpeditionCity ahead{}, next{.status = ExpeditionCity::next}, taken{.status = ExpeditionCity::taken};
    EXPECT_EQ(PassView::indexs({}), 0u);
    EXPECT_EQ(PassView::indexs({taken, next, ahead}), 1u);
    EXPECT_EQ(PassView::indexs({taken, taken, taken}), 2u);
    // Without a next city and with some not yet taken there is no place to name, and the index
    // falls back to 0.
    EXPECT_EQ(PassView::indexs({taken, ahead, ahead}), 0u);
}

TEST(Guild, aDonationNamesIronBeforeWoodAndAQueryNeither) {
    using Offer = CG_Alliance_offerMessage;
    // The kind, 2, is written first, then iron, wood and points. A query consists of the kind
    // alone, hence its 4 bytes.
    GameByteArray donation(bodyOf(Offer{.kind = Offer::donate, .iron = 5, .wood = 10, .points = 80}).bytes());
    for (const int expected : {2, 5, 10, 80}) EXPECT_EQ(donation.readInt(), expected);
    EXPECT_EQ(bodyOf(Offer{}).bytes().size(), 4u);
}

TEST(Guild, itsOfficersAreAskedForOnceTheServerHasHeardOfANewOne) {
    Client client;
    UIManager::init();
    FakeNetwork network;
    UIManager::openPanel(156);
    network.reply(0, Reply().tell(GC_Alliance_officerInfoMessage{}));
    LinkManager::toUnionSetPosition(11, Long::of(int64_t{7}));
    // The buttons carry no names here, so the right one is found by its height in the window, 176.
    for (auto* const one : allOf<Button>(*UIManager::getPanelByID(155)))
        if (one->y == 176) one->clickCallback(*one);
    client.after(2000);
    // Even after two seconds only the appointment is open. Asking for the officers earlier could
    // bring back the list without the new one.
    ASSERT_EQ(network.open.size(), 1u);
    ASSERT_EQ(network.type(0), CG_Alliance_setOfficerMessage::type);
    network.reply(0, Reply());
    EXPECT_EQ(network.type(0), CG_Alliance_officerInfoMessage::type);
}

TEST(Guild, itsBossIsAskedForIfAnotherOfficerWasQuickerToOpenIt) {
    const Client client;
    UIManager::init();
    FakeNetwork network;
    UIManager::openPanel(307);
    press(*UIManager::getPanelByID(307), 1);
    // The refusal, -5, may mean that the boss is open already, so the window asks for its state.
    network.reply(0, Reply().id(GC_ARMYBOSS_STARTMessage::type).ints({-5}));
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_ARMYBOSS_OPENPANELMessage::type);
}

TEST(Family, whoFindsHimselfRaisedAmongItsMembersHasTheRightsOfHisPost) {
    const Client client;
    FakeNetwork network;
    UserData.uId = Long::of(int64_t{7});
    // The player finds his own uid in the list with a higher post than he knew of, and the panel
    // is asked for again to learn his rights.
    arrives(GC_FamilyStronghold_InfoMessage{.members = {{.uid = UserData.uId, .post = GREAT_ELDER}}});
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_FamilyStronghold_PanelMessage::type);
    UserData = {};
    FamilyData = {};
}

TEST(Family, whatAnActivityShowsIsAskedForAgainAfterALostAnswer) {
    const Client client;
    FakeNetwork network;
    arrives(GC_FamilyCountry_MainMessage{});
    ASSERT_EQ(SceneType.curType, SceneType.FAMILY_COUNTRY_SCENE);
    // Asks again for what the current view shows, which here is the scene that the message has
    // just opened.
    askForWindows();
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_FamilyCountry_MainMessage::type);
}

TEST(Family, aLostFightAgainstItsBossHasUsedUpTheHelperToo) {
    const Client client;
    FakeNetwork network;
    SceneManager::enter(SceneType.FAMILY_BOSS_SCENE);
    while (!network.open.empty()) network.reply(0, Reply());
    // The state of the boss arrives without having been asked for, and the scene then has to ask
    // for the helper as well.
    arrives(GC_FamilyBoss_PanelMessage{});
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_FamilyBoss_AssistMessage::type);
}

}  // namespace
