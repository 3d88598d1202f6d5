/*
 * Drives single interface blocks and a few windows against a fake server: number boxes, count
 * fields, pagers, exchange offers, the security lock and the guild windows. Each test builds a
 * block or opens a window on the fixture's client, feeds it keys, clicks or server answers through
 * arrives, then reads back its texts, its buttons or the requests that the fake network holds. The
 * lock tests also share the list of passwords that the guarded request receives. The cached
 * globals are emptied after each test, so that a remembered password or a guild rank doesn't reach
 * the next one.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/localCacheData.h"
#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "manager/link/social.h"
#include "net/message/bag.h"
#include "net/message/securityLock.h"
#include "net/message/union.h"
#include "net/occasion.h"
#include "screen.h"
#include "ui/component/inputTxt.h"
#include "ui/component/tickBox.h"
#include "ui/kit/countField.h"
#include "ui/kit/panel.h"
#include "ui/kit/serverPager.h"
#include "ui/panel/common/exchangeItem.h"
#include "ui/panel/securityLock/behindLock.h"

namespace {

class Blocks : public testing::Test {
protected:
    // The members are built before this body runs, so the interface already finds a client with
    // its stage.
    Blocks() { UIManager::init(); }
    ~Blocks() override {
        LocalCacheData = {};
        UserData = {};
        UnionData = {};
    }

    static BasePanel& window(uint32_t id) { return *UIManager::getPanelByID(id); }
    static void click(Button& button) { button.clickCallback(button); }
    // Finds its targets by their place in window 90: the first input, the first tick box and the
    // last button. A control added before or after them changes what this helper works on.
    static void typePassword(bool remember) {
        allOf<InputTxt>(window(90)).at(0)->numTxt->typed("a_1");  // set on another edition, with rules of its own
        allOf<CheckBox>(window(90)).at(0)->selected(remember);
        click(*allOf<Button>(window(90)).back());
    }

    Client client;
    FakeNetwork network;
    std::vector<std::string> passwords;
    // Each entry in passwords stands for one run of the request, so the list tells both how often
    // the lock let it pass and with what.
    const WithPassword request = [this](std::string password) { passwords.push_back(password); };
};

TEST_F(Blocks, aNumberBoxCorrectsOnlyWhatThePlayerTypes) {
    std::vector<int> heard;
    const auto box = make<InputTxt>();
    box->minNum = 1;
    box->total = 99;
    box->handler = [&] { heard.push_back(box->num()); };
    // The 0 lies below the minimum of 1 but stays, because the value was set by code. The handler
    // hears nothing of it either, as the list checked below begins with 99.
    box->text("0");
    EXPECT_EQ(box->text(), "0");
    box->text("");
    // The letter is dropped, which leaves 150, and that is cut to the total of 99.
    box->numTxt->typed("1x50");
    EXPECT_EQ(box->text(), "99");
    box->numTxt->select(0, 2);
    // Backspace over both selected digits leaves an empty box and not the minimum, and the handler
    // then reads 0.
    box->numTxt->key(8, false, false);
    EXPECT_EQ(box->text(), "");
    EXPECT_EQ(heard, (std::vector{99, 0}));
    // The handler writes into the box that has just called it. After "0" the box holds 1, and the
    // next digit has to replace that 1: the result is 5 and not 15.
    box->handler = [&] { box->num(std::max(1, box->num())); };  // some windows leave it no room for nothing
    for (const char* digit : {"0", "5"}) box->numTxt->typed(digit);
    EXPECT_EQ(box->text(), "5");
}

TEST_F(Blocks, whatThePlayerHasEnteredStaysWhenTheWindowAsksAnew) {
    const auto box = make<InputTxt>();
    const auto field = make<CountField>(CountField::Look{});
    const auto offered = [&](int number) {
        box->offer(number, number);
        field->offer(number);
        return std::pair(box->num(), field->value());
    };
    EXPECT_EQ(offered(9), std::pair(9, 9));
    // Nothing has been typed yet, so both blocks follow the new offer from 9 to 8.
    anew([&] { EXPECT_EQ(offered(8), std::pair(8, 8)); });
    box->numTxt->select(0, 1);
    box->numTxt->typed("5");
    auto* const input = allOf<TextField>(*field).at(0);
    input->select(0, 1);
    input->typed("5");
    // The typed 5 survives an offer of 7, as it still fits. An offer of 4 then pulls the box down
    // to 4.
    anew([&] { EXPECT_EQ(offered(7), std::pair(5, 5)); });
    anew([&] { EXPECT_EQ(offered(4).first, 4); });  // no more are left
    // Without anew around it, an offer counts as a fresh start and replaces what was typed.
    EXPECT_EQ(offered(6), std::pair(6, 6));
}

TEST_F(Blocks, anAnswerAddsNoDigitsToWhatHeTypes) {
    const auto box = make<InputTxt>();
    client.stage->addChild(box);
    box->num(2);
    // The click has to select the old 2, or the first digit would be added to it.
    client.click(*box->numTxt);
    for (const char* digit : {"3", "5"}) {
        // An offer comes before each key. If the second one rewrote the text, the 5 would join 298
        // and not the 3.
        box->offer(298, 298);  // what is left to give
        client.stage->typed(digit);
    }
    EXPECT_EQ(box->num(), 35);

    const auto field = make<CountField>(CountField::Look{});
    client.stage->addChild(field);
    // Moved down so that the click doesn't land on the box, which stands at the same origin.
    field->moveTo({0, 100});
    client.click(*allOf<GameTextField>(*field).front());
    for (const char* digit : {"3", "5"}) {
        client.stage->typed(digit);
        field->offer(1);
    }
    EXPECT_EQ(field->value(), 35);
}

TEST_F(Blocks, aServersPagerStaysOnItsPageUntilTheNextHasCome) {
    std::vector<int> asked;
    const auto pager = make<ServerPager>([&](int page) { asked.push_back(page); });
    pager->update(2, 5);
    click(*allOf<Button>(*pager).back());
    click(*allOf<Button>(*pager).back());
    // The second click asks for page 3 again and not for 4, since the pager counts from page 2
    // until an update brings another.
    EXPECT_EQ(asked, (std::vector{3, 3}));
    EXPECT_EQ(textsOn(*pager), "2/5");
}

TEST_F(Blocks, aServersPagerAsksForTheLastPageOnceItsOwnHasGone) {
    std::vector<int> asked;
    const auto pager = make<ServerPager>([&](int page) { asked.push_back(page); });
    pager->update(5, 5);
    // Page 5 of 4 no longer exists, so the pager asks for 4 by itself. The update that follows
    // fits and must not ask again.
    pager->update(5, 4);  // empty
    pager->update(4, 4);
    EXPECT_EQ(asked, std::vector{4});
}

TEST_F(Blocks, anOfferNeedsItsTokensAndKeepsItsLimit) {
    const auto cell = make<ExchangeItem>([](const ExchangeTempData&) {});
    // The offer costs 10 tokens, so 9 are too few. A limit of 0 means no limit, which is why 7
    // exchanges don't matter there, while a limit of 2 is used up after the second.
    const auto offered = [&](int held, int limit, int exchanged) {
        cell->update({{.needObj = {3, 1, 10}, .changeMax = limit}, {.held = held}, exchanged});
        return allOf<Button>(*cell).back()->enable();
    };
    EXPECT_TRUE(offered(10, 0, 7) && offered(10, 2, 1));
    EXPECT_FALSE(offered(9, 0, 0) || offered(10, 2, 2));
}

TEST_F(Blocks, anUnknownRuleShowsTheLastOneFromItsFirstPage) {
    LinkManager::toUnionWarRulePanel("search");
    click(*allOf<Button>(window(190)).back());
    EXPECT_TRUE(textsOn(window(190)).ends_with("2/2"));
    // Differs from the known name only by its capital, and has to turn the window back from page
    // 2.
    LinkManager::toUnionWarRulePanel("Search");
    EXPECT_TRUE(textsOn(window(190)).ends_with("1/2"));
}

TEST_F(Blocks, theLockLetsARequestPassByItsState) {
    // The state of the lock isn't known yet, so this call only asks the server. The request isn't
    // made up for later, as one run is all that the three calls leave in the list.
    behindLock(request);
    EXPECT_EQ(network.type(0), CG_Force_Cancel_LockMessage::type);
    arrives(GC_LockInfoMessage{SecurityLock::none});
    behindLock(request);
    arrives(GC_Set_PwdMessage{1});
    // A lock is set now, so the request waits for the password typed into window 90.
    behindLock(request);
    EXPECT_EQ(passwords, std::vector<std::string>{""});
    typePassword(true);
    // The ticked box has kept the password, so this call passes without opening the window.
    behindLock(request);
    EXPECT_FALSE(window(90).isOpened);
    EXPECT_EQ(passwords, (std::vector<std::string>{"", "a_1", "a_1"}));

    arrives(GC_Sell_ErrorMessage{});  // a refused password is not tried again
    behindLock(request);
    EXPECT_TRUE(window(90).isOpened);
    EXPECT_EQ(allOf<InputTxt>(window(90)).at(0)->text(), "");

    EXPECT_EQ(network.type(1), CG_Lock_InfoMessage::type);  // the lock may be another one than he knows of
    arrives(GC_LockInfoMessage{SecurityLock::none});
    EXPECT_FALSE(window(90).isOpened);
}

TEST_F(Blocks, aSalesCheckNeverRunsTheRequestOfAnEarlierOne) {
    arrives(GC_LockInfoMessage{SecurityLock::set});
    // Leaves a request waiting in the window. The check opened next takes its place, so the
    // password must go into the sale and not into the request.
    behindLock(request);
    LinkManager::toSecurityPanel("check", 2, 5);
    typePassword(false);
    EXPECT_TRUE(passwords.empty());
    EXPECT_EQ(network.type(0), CG_Sell_BagMessage::type);
    EXPECT_EQ(LocalCacheData.securiteLock, "");
}

TEST_F(Blocks, aFormerHeadOfAGuildKeepsNoneOfHisRights) {
    // A reference, so each check below sees the rights as the latest answer left them.
    const auto& rights = UnionData.curPostLimistData;
    EXPECT_FALSE(rights.outUnion || rights.openBoss);
    arrives(GC_Alliance_myInfoMessage{.rankId = UnionData.HEAD});
    EXPECT_TRUE(rights.dissolveUnion && rights.transfer && !rights.outUnion);
    // Rank 3 must take away what the head was given, not merely add the right to leave.
    arrives(GC_Alliance_myInfoMessage{.rankId = 3});
    EXPECT_TRUE(!rights.dissolveUnion && !rights.transfer && rights.outUnion);
}

TEST_F(Blocks, aGuildsNewDeclarationStaysWhileItIsWritten) {
    UIManager::openPanel(109);
    const auto declaration = allOf<InputTxt>(window(109)).at(0);
    const GC_Alliance_myInfoMessage guild{.declaration = "Cũ", .rankId = UnionData.HEAD};
    arrives(guild);
    EXPECT_EQ(declaration->text(), "Cũ");
    declaration->numTxt->typed(" và mới");
    // The same declaration comes a second time and must not replace the text being written.
    arrives(guild);  // he has donated
    EXPECT_EQ(declaration->text(), "Cũ và mới");
}

}  // namespace
