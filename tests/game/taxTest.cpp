/*
 * Checks when the levy buttons of panel 19 can be pressed and that hasty clicks send nothing. The
 * tests feed tax messages to the open window, move the client's clock and look at the buttons, the
 * texts or the open requests.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "net/message/tax.h"
#include "screen.h"
#include "ui/kit/clearWait.h"
#include "ui/kit/panel.h"

namespace {

class Tax : public testing::Test {
protected:
    Tax() {
        UIManager::init();
        UIManager::openPanel(19);
    }
    BasePanel& window() { return *UIManager::getPanelByID(19); }
    bool canLevy(uint32_t kind) {
        for (const auto* button : allOf<Button>(window()))
            if (button->id == kind) return button->enable();
        return false;
    }
    bool canClear() { return !allOf<ClearWait>(window()).empty(); }

    Client client;
    FakeNetwork network;
};

TEST_F(Tax, aLevyIsPossibleOnceLessThanTenMinutesAreLeft) {
    EXPECT_FALSE(canLevy(1));
    arrives(GC_Tax_InfoMessage{.allowed = 10, .forcedAllowed = 5, .secondsLeft = 601});
    EXPECT_FALSE(canLevy(1));
    EXPECT_TRUE(canClear());
    client.after(2000);
    EXPECT_TRUE(canLevy(1));
    // From 601 seconds, 2 have passed, so 599 are left and the text stays 00:09:59. The 300 of
    // this message must not restart the running countdown.
    arrives(GC_Tax_InfoMessage{.allowed = 10, .forcedAllowed = 5, .secondsLeft = 300});  // the countdown goes on
    EXPECT_NE(textsOn(window()).find("00:09:59"), std::string::npos);
    // With both allowances used up neither levy is possible, and there is no wait left worth
    // clearing.
    arrives(GC_Tax_InfoMessage{.used = 10, .allowed = 10, .forcedUsed = 5, .forcedAllowed = 5, .secondsLeft = 700});
    EXPECT_FALSE(canLevy(1) || canLevy(2) || canClear());
    arrives(GC_Tax_InfoMessage{.used = 1, .allowed = 10, .forcedAllowed = 5});
    EXPECT_TRUE(canLevy(1) && canLevy(2));
}

TEST_F(Tax, aSecondClickTooSoonIsDropped) {
    arrives(GC_Tax_InfoMessage{.allowed = 10, .forcedAllowed = 5});
    press(window(), 1);
    press(window(), 2);
    // The third press repeats kind 1 too soon and is dropped, while kind 2 went through, so two
    // requests are open. One is then answered, and after 1201 ms a new press brings the count back
    // to two.
    press(window(), 1);
    ASSERT_EQ(network.open.size(), 2u);
    network.answer(0, {.error = "gone"});
    client.after(1201);
    press(window(), 1);
    EXPECT_EQ(network.open.size(), 2u);
}

}  // namespace
