/*
 * Covers the team fight: the forms for passwords and numbers, the automatic match, the wait of a
 * member, the answer for a player without a team and the health bar. Most tests set UserData.uId
 * or open a panel, let team messages arrive and then look at the requests sent or at the layer
 * that holds the panel. The bar is tested alone, without window or network. TeamFightData and
 * UserData are globals and are cleared after each test.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/teamFightData.h"
#include "globals/userData.h"
#include "net/message/teamFight.h"
#include "screen.h"
#include "ui/component/tickBox.h"
#include "ui/kit/window.h"
#include "ui/panel/battle3V3/teamHp.h"
#include "ui/panel/battle3V3/teamOperations.h"

namespace {

HeroPvpBean hero(int code, double hp) {
    HeroPvpBean bean;
    bean.heroCode = code;
    bean.hp = hp;
    return bean;
}

class TeamFight : public GameDataTest {
protected:
    TeamFight() { UIManager::init(); }
    ~TeamFight() override {
        TeamFightData = {};
        UserData = {};
    }

    // Shows the form, types the texts into the input fields in the order in which they are found,
    // and confirms. The result tells whether a request went out. The panel is used again by later
    // calls, and a field for which no text is given keeps what it has.
    bool sends(int form, const std::vector<std::string>& typed) {
        BasePanel& window = *UIManager::getPanelByID(257);
        if (!window.isOpened) UIManager::openPanel(window);
        dynamic_cast<Shows<int>&>(window).show(form);
        auto next = typed.begin();
        for (auto* const field : allOf<TextField>(window))
            if (field->input && next != typed.end()) field->text(*next++);
        const size_t before = network.open.size();
        // The confirming button is the last but one found in the window, so a button added at the
        // end would shift this choice.
        Button& sure = *allOf<Button>(window).rbegin()[1];
        sure.clickCallback(sure);
        return network.open.size() > before;
    }

    FakeNetwork network;
    Client client;
};

TEST_F(TeamFight, aNewPasswordHasEightCharactersAndIsTypedTwice) {
    // The refused inputs are two unequal passwords, one of nine characters, one of seven and an
    // empty number.
    EXPECT_FALSE(sends(TeamPop::NEW_PASSWORD, {"12345678", "12345679"}));
    EXPECT_FALSE(sends(TeamPop::NEW_PASSWORD, {"123456789", "123456789"}));
    EXPECT_FALSE(sends(TeamPop::PASSWORD, {"1234567"}));
    EXPECT_FALSE(sends(TeamPop::NUMBER, {""}));
    EXPECT_TRUE(sends(TeamPop::NEW_PASSWORD, {"12345678", "12345678"}));
}

GC_Teamfight_MyTeamInfoMessage readyTeam(int32_t state) {  // of the players 1, 2 and 3, led by the first
    GC_Teamfight_MyTeamInfoMessage team{state, Long::of(int64_t{9})};
    for (const int32_t side : {1, 2, 3})
        team.members.push_back({.memberUid = Long::of(int64_t{side}), .state = 1, .isLeader = side == 1, .side = side});
    return team;
}

TEST_F(TeamFight, theAutomaticMatchWaitsForThreeReadyMembersWithSidesAndAsksOnce) {
    UserData.uId = Long::of(int64_t{1});
    UIManager::openPanel(256);
    const auto set = readyTeam(GC_Teamfight_MyTeamInfoMessage::MAY_MATCH);
    arrives(set);
    CheckBox& automatic = *allOf<CheckBox>(*UIManager::getPanelByID(256)).at(0);
    automatic.selected(true);

    // Each copy breaks just one condition: a member is missing, one is not ready, one has no side.
    // The box is ticked all the while, so a request after any of them would be wrong.
    auto two = set, unready = set, sideless = set;
    two.members.pop_back();
    unready.members[1].state = 0;
    sideless.members[2].side = 0;
    for (const auto& team : {two, unready, sideless}) arrives(team);
    EXPECT_TRUE(network.open.empty());

    arrives(set);
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_Teamfight_MatchMessage::type);
    // The tick is taken away with the request, so the next team message does not ask for a second
    // match.
    EXPECT_FALSE(automatic.selected());
}

TEST_F(TeamFight, aMemberIsLetGoWhenNoNewsOfTheMatchComes) {
    // Player 2 is a member and not the leader. The match puts one more child on the panel's layer,
    // which is still there after 9 seconds and gone after 10.1 when no further message has come.
    UserData.uId = Long::of(int64_t{2});
    UIManager::openPanel(256);
    const Container& layer = *UIManager::getPanelByID(256)->parent();
    const auto uncovered = layer.numChildren();
    arrives(readyTeam(GC_Teamfight_MyTeamInfoMessage::MATCHING));
    client.after(9000);
    EXPECT_EQ(layer.numChildren(), uncovered + 1);
    client.after(1100);
    EXPECT_EQ(layer.numChildren(), uncovered);
}

TEST_F(TeamFight, whoIsToldOfNoTeamMayFoundOne) {
    SceneManager::enter(SceneType.BATTLE_3V3);
    client.after(3100);
    // Only the requests for the team are answered, with -1 in place of a team.
    for (size_t i = 0; i < network.open.size(); ++i)
        if (network.type(i) == CG_Teamfight_MyTeamInfoMessage::type)
            network.reply(i, Reply().id(GC_Teamfight_MyTeamInfoMessage::type).ints({-1}));
    EXPECT_FALSE(TeamFightData.hasInTeam);
}

TEST_F(TeamFight, theBarCountsTheFighterAndAllWhoWait) {
    // The total is 1000 + 500 + 200 = 1700. Harm to a hero who is not up is ignored, and the 5000
    // takes only the 1000 that hero 1 has, which leaves 700. After the rebirth healing stops at
    // his full 1000.
    TeamHp side({hero(1, 1000), hero(2, 500)}, 200);
    EXPECT_EQ(side.total(), 1700);
    side.heroUp(1);
    side.harm(2, 100);  // not his turn
    side.harm(1, 5000);
    EXPECT_EQ(side.current(), 700);
    side.reBorn();
    side.harm(1, 300);
    side.heal(1, 900);
    EXPECT_EQ(side.current(), 1700);
    // Once the lord is up, hero 1 no longer counts and the waiting hero 2 still does: 500 + 200 -
    // 50 = 650. The lord cannot be healed, so the 50 does not come back.
    side.heroUp(HeroPvpBean::LORD);
    side.harm(HeroPvpBean::LORD, 50);
    side.heal(HeroPvpBean::LORD, 50);
    EXPECT_EQ(side.current(), 650);
}

}  // namespace
