/*
 * Feeds messages of the server about gifts and the player's role to the client and looks at the
 * windows, tips, user data and requests that follow. The fixture supplies the names of items 5 and
 * 6 and a fake network, whose open requests can be counted and read by type.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "base/lang.h"
#include "client.h"
#include "globals/userData.h"
#include "net/message/gift.h"
#include "net/message/role.h"
#include "net/message/side.h"
#include "net/networkView.h"
#include "screen.h"
#include "ui/component/tickBox.h"
#include "ui/kit/panel.h"
#include "ui/scene/sceneType.h"
#include "util/waveUtil.h"

namespace {

class Gifts : public GameDataTest {
protected:
    Gifts() {
        UIManager::init();
        readRows("app_item.csv", {{{0, "5"}, {1, "Đá"}}, {{0, "6"}, {1, "Ngọc"}}});
    }
    // One test adds this package, and the destructor takes it away even if an assertion has ended
    // that test early.
    ~Gifts() override { Resources.merged.erase("BagAssets"); }
    Client client;
    FakeNetwork network;
};

TEST_F(Gifts, whatWasInTheBoxIsShown) {
    arrives(GC_Gift_OpenMessage{Long(0, 9), 1, {{3, 5, 2}, {3, 6, 1}}});
    const auto* const window = UIManager::getPanelByID(20);
    ASSERT_TRUE(window->isOpened);
    EXPECT_EQ(textsOn(*window), "Đá|2|Ngọc|1|1/1");
}

TEST_F(Gifts, anAcceptedCodeIsTold) {
    std::string told;
    NetworkView.floatingTip = [&](std::string_view text) { told += text; };
    LangManager.langPackage["getSuccess"] = "Đã nhận";
    // A text that came with the answer is told as it is, and an empty one is replaced by
    // getSuccess. The two rounds therefore add up to one string.
    for (const char* text : {"Quà VIP. ", ""}) {
        GameByteArray answer;
        answer.writeInt(1000);
        answer.writeString(text);
        receive(*MessageRegister::getInstance().getGC_Message(SideGiftCode::type), answer, {});
    }
    EXPECT_EQ(told, "Quà VIP. Đã nhận");
    NetworkView = {};
    LangManager = {};
}

TEST_F(Gifts, oneThingIsChosenAndConfirmed) {
    Resources.merged.insert("BagAssets");
    // The entry in the middle has item 0 and gets no box, which leaves two for three entries.
    arrives(GC_SELECT_GIFT_LIST{Long(0, 9), {{3, 5, 2}, {3, 0, 0}, {3, 6, 1}}});
    auto* const window = UIManager::getPanelByID(458);
    ASSERT_TRUE(window->isOpened);
    const auto boxes = allOf<CheckBox>(*window);
    ASSERT_EQ(boxes.size(), 2u);
    client.click(*boxes[0]);
    client.click(*boxes[1]);
    EXPECT_FALSE(boxes[0]->selected());
    EXPECT_TRUE(boxes[1]->selected());
}

TEST_F(Gifts, theRoleLeadsToTheHomeMap) {
    GC_Loading_RoleMessage role;
    role.level = 7;
    // The first part of a Long is the high one, so 1 and 0 make 2 to the power of 32.
    role.silver = Long(1, 0);
    role.curMapId = 3;
    role.curWaveId = 41;
    role.switches = 8;
    // An index beyond the total, 31 of 30, means that the tutorial is over.
    role.newGuidIndex = 31;
    role.newGuidTotal = 30;
    SceneType.curType = SceneType.MAIN;
    arrives(role);
    SceneType = {};
    EXPECT_EQ(UserData.level, 7u);
    EXPECT_EQ(UserData.silver, 4294967296.0);
    EXPECT_TRUE(UserData.leaderOpen && !UserData.backOpen && !UserData.inTutorial());
    ASSERT_EQ(network.open.size(), 2u);
    EXPECT_EQ(network.type(0), 11200);
    EXPECT_EQ(network.type(1), 10301);
}

TEST_F(Gifts, wavesBelongToTheirMaps) {
    // Wave 21 belongs to map 2 but neither to map 1 nor to 100003, so the wave alone does not
    // decide.
    for (const auto& [map, wave, belongs] :
         {std::tuple(2, 21, true), {1, 21, false}, {100002, 6, true}, {100003, 21, false}})
        EXPECT_EQ(WaveUtil::waveIsInMapt(map, wave), belongs) << map << " " << wave;
}

}  // namespace
