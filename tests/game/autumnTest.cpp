/*
 * Drives the windows of several seasonal events as a player would and checks what they show and
 * send. Each test opens a panel by number, lets server messages arrive, then reads the texts and
 * button states or clicks. Requests end in the fake network, where lastAsked decodes the newest
 * one. Buttons are found by label or by their order in the window, so a changed layout can shift
 * the indices used here.
 */
#include <gmock/gmock.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "net/message/doubleEleven.h"
#include "net/message/doubleSeventh.h"
#include "net/message/harvest.h"
#include "net/message/moonCake.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/panel.h"

namespace {

using testing::AllOf;
using testing::HasSubstr;

class Autumn : public GameDataTest {
protected:
    // The members are built before this body runs, so the fake network is already in place when
    // the interface starts.
    Autumn() {
        UIManager::init();
        UIManager::initActiveUI({265, 366});
    }
    BasePanel& open(uint32_t panel) {  // its own opening request stays unanswered
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    static std::vector<Button*> labelled(const BasePanel& window, std::string_view label) {
        auto buttons = allOf<Button>(window);
        // The label has to be the button's whole text, not a part of it.
        std::erase_if(buttons, [&](const Button* one) { return textsOn(*one) != label; });
        return buttons;
    }
    static void push(Button* button) { button->clickCallback(*button); }
    // Returns the message id and then that many integers: lastAsked(2) gives three values.
    std::vector<int32_t> lastAsked(size_t numbers) const {  // its id first
        auto frame = *readHttpFrame(network.open.back().body);
        std::vector<int32_t> asked{frame.type};
        GameByteArray body(frame.body);
        while (asked.size() <= numbers) asked.push_back(body.readInt());
        return asked;
    }
    Client client;
    // Declared after client and so destroyed first: its destructor answers what is still open
    // while the client exists.
    FakeNetwork network;
};

TEST_F(Autumn, theBossCountsFollowTheTimesOnTheWire) {
    const auto& window = open(404);
    send(CG_Food_BossInfoMessage{});
    // After the result 1000 come two times of two words each, 0 7 and 0 8, and only then the
    // counts 2, 0 and 1.
    network.reply(0, Reply().id(5757).ints({1000, 0, 7, 0, 8, 2, 0, 1}));
    EXPECT_THAT(textsOn(window), testing::ContainsRegex("lại: 2.*lại: 0.*lại: 1"));
    // The second boss has a count of 0.
    EXPECT_FALSE(labelled(window, "Khiêu Chiến")[1]->enable());
}

TEST_F(Autumn, aBlessingIsFreeOnlyByThisOpeningsState) {
    auto& window = open(561);
    arrives(GC_QixiFestival_OpenMessage{.rankReward = 1});
    push(allOf<ClaimButton>(window)[0]);
    EXPECT_THAT(lastAsked(2), testing::ElementsAre(3102, 2, 0));
    push(labelled(window, "Chúc 1 Lần")[1]);
    EXPECT_THAT(lastAsked(1), testing::ElementsAre(3104, 3));
    UIManager::closePanel(window);
    open(561);
    // Counted after the reopening, so that a request made by the opening itself does not matter.
    const size_t asked = network.open.size();
    push(labelled(window, "Chúc 1 Lần")[0]);
    // No state has arrived since the window was reopened, so the click must send nothing; the
    // earlier state may not linger.
    EXPECT_EQ(network.open.size(), asked);
}

TEST_F(Autumn, bakingOffersOneStepAtATime) {
    struct Case {
        int32_t base, chosen, claimed;
        std::string_view enabled;  // the base pack, then each pack with its reward
    };
    // Digits 1, 3 and 5, counted from 0, are the packs, and 2, 4 and 6 their rewards. Choosing
    // 10875 therefore enables the second pack's reward and 10874 the third's: the codes do not
    // follow the order on screen.
    const auto& window = open(502);
    for (const Case one : {Case{0, 0, 0, "1000000"},
                           {1, 0, 0, "0101010"},
                           {1, 10875, 0, "0000100"},
                           {1, 10874, 0, "0000001"},
                           {1, 10873, 1, "0000000"}}) {
        arrives(GC_Act_Mooncakes_OpenPanelMessage{
            .baseBought = one.base, .chosenPack = one.chosen, .claimed = one.claimed});
        std::string enabled;
        for (const auto* const button : allOf<Button>(window)) enabled += button->enable() ? '1' : '0';
        // Only the last seven buttons are compared, as the window may hold others before them.
        EXPECT_THAT(enabled, testing::EndsWith(std::string(one.enabled)));
    }
}

TEST_F(Autumn, aDrinkIsOfferedWhileItsTabHasOneLeft) {
    const auto& window = open(587);
    arrives(GC_WineTalkHeroPanelOpenMessage{.already = "3,0,1"});
    // Each tab allows three drinks, so 3, 0 and 1 already taken leave 0, 3 and 2.
    EXPECT_THAT(textsOn(window), HasSubstr("Lượt uống: 0|Lượt uống: 3|Lượt uống: 2"));
    Button* const buy = labelled(window, "Mua")[0];
    EXPECT_FALSE(buy->enable());
    push(allOf<ButtonTab>(window)[2]);
    push(buy);
    // The same button now buys for the third tab, whose number follows the message id.
    EXPECT_THAT(lastAsked(4), testing::ElementsAre(6900, 3, 1, 1, 1));
}

TEST_F(Autumn, theThanksGiftIsSoldOnlyAtThePriceShown) {
    auto& window = open(231);
    // Only icons with a hand cursor get the click, each with an event of its own.
    const auto clickGift = [&] {
        for (auto* const icon : allOf<SWFLoader>(window))
            if (Event click(mouse::CLICK); icon->handCursor) icon->dispatch(click);
    };
    arrives(GC_Thanksgiving_InfoMessage{.step = 9, .giftState = Thanksgiving::ON_SALE});
    EXPECT_THAT(textsOn(window), HasSubstr("|10Q点"));
    clickGift();
    arrives(GC_Thanksgiving_InfoMessage{.step = 1, .giftState = Thanksgiving::ON_SALE});
    // This message moves the step from 1 to 2 without fresh panel information; the window must
    // survive the click that follows.
    arrives(GC_Act_Thanksgiving_OpenCardMessage{.giftState = Thanksgiving::ON_SALE, .step = 2});
    clickGift();
    ASSERT_TRUE(window.isOpened);
    arrives(GC_Thanksgiving_InfoMessage{.step = 2, .giftState = Thanksgiving::ON_SALE});
    EXPECT_THAT(textsOn(window), HasSubstr("|50Q点"));
    clickGift();
    EXPECT_THAT(lastAsked(3), testing::ElementsAre(10401, 2, 11049, 1));
}

TEST_F(Autumn, theShoppingDayBuysTheOpenOfferOfItsStage) {
    const auto& window = open(570);
    arrives(GC_DoubleElevenOpenMessage{.stage = 4, .buyState = 2, .canReceive = 1});
    EXPECT_TRUE(labelled(window, "Nhận")[0]->enable());
    arrives(GC_DoubleElevenOpenMessage{.stage = 2, .buyState = 1, .canReceive = 1});
    // canReceive is 1 in both messages, so it alone does not enable the button.
    EXPECT_FALSE(labelled(window, "Nhận")[0]->enable());
    push(labelled(window, "Mua Thêm")[0]);
    // The same message as for the thanks gift; only the third number differs.
    EXPECT_THAT(lastAsked(3), testing::ElementsAre(10401, 2, 11184, 1));
}

TEST_F(Autumn, theFlashSaleShowsItsDayAndDiscounts) {
    readRow("app_secondKill.csv",
            {{0, "3"}, {1, "3"}, {5, "5"}, {6, "10"}, {7, "3"}, {11, "1"}, {12, "3"}, {13, "3"}, {17, "9"}, {18, "0"}});
    const auto& window = open(509);
    EXPECT_THAT(textsOn(window), HasSubstr("90%|x99|现价|原价"));
    arrives(GC_Act_SecondKill_OpenPanelMessage{
        .left = {0, 1000}, .daysLeft = 3, .offers = {{1, 4, 1}, {2, 0, 1}, {3, 2, 1}}});
    const std::string texts = textsOn(window);
    // The second offer costs 1 instead of 3, which is shown as 67% off.
    EXPECT_THAT(texts, AllOf(HasSubstr("已结束|火爆进行中|敬请期待|敬请期待"), HasSubstr("67%")));
    EXPECT_EQ(std::ranges::count(texts, '%'), 1);  // none on the first card, none without a former price

    const auto enabled = [&] {
        return std::ranges::count_if(allOf<Button>(window), [](auto* one) { return one->enable(); });
    };
    // Compared as a difference, because buttons that have nothing to do with the sale count too.
    const auto onSale = enabled();
    // The time left was sent as the words 0 and 1000, so this wait just uses it up.
    client.after(1000);
    EXPECT_EQ(enabled(), onSale - 2);  // until the next day's goods are shown
}

}  // namespace
