#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "client.h"
#include "globals/teamFightData.h"
#include "screen.h"
#include "ui/kit/window.h"
#include "ui/panel/battle3V3/teamHp.h"
#include "ui/panel/battle3V3/teamOperations.h"

namespace {

HeroPvpBean hero(int code, double hp) {
    HeroPvpBean bean;
    bean.heroCode = code, bean.hp = hp;
    return bean;
}

class TeamFight : public GameDataTest {
protected:
    TeamFight() { UIManager::init(); }
    ~TeamFight() override { TeamFightData = {}; }

    bool sends(int form, const std::vector<std::string>& typed) {
        BasePanel& window = *UIManager::getPanelByID(257);
        if (!window.isOpened) UIManager::openPanel(window);
        dynamic_cast<Shows<int>&>(window).show(form);
        auto next = typed.begin();
        for (auto* const field : allOf<TextField>(window))
            if (field->input && next != typed.end()) field->text(*next++);
        const size_t before = network.open.size();
        Button& sure = *allOf<Button>(window).rbegin()[1];
        sure.clickCallback(sure);
        return network.open.size() > before;
    }

    FakeNetwork network;
    Client client;
};

TEST_F(TeamFight, aNewPasswordHasEightCharactersAndIsTypedTwice) {
    EXPECT_FALSE(sends(TeamPop::NEW_PASSWORD, {"12345678", "12345679"}));
    EXPECT_FALSE(sends(TeamPop::NEW_PASSWORD, {"123456789", "123456789"}));
    EXPECT_FALSE(sends(TeamPop::PASSWORD, {"1234567"}));
    EXPECT_FALSE(sends(TeamPop::NUMBER, {""}));
    EXPECT_TRUE(sends(TeamPop::NEW_PASSWORD, {"12345678", "12345678"}));
}

TEST_F(TeamFight, theBarCountsTheFighterAndAllWhoWait) {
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
    side.heroUp(HeroPvpBean::LORD);
    side.harm(HeroPvpBean::LORD, 50);
    side.heal(HeroPvpBean::LORD, 50);
    EXPECT_EQ(side.current(), 650);
}

}  // namespace
