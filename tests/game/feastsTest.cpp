/*
 * Checks seasonal events: how server messages change the stored state and the windows, and what
 * the windows ask in return. Most tests open a panel or send a request, feed in a message or a
 * reply, and then read the texts, the buttons or the open requests. The snowman bar is a plain
 * function and is tested without the fixture.
 */
#include <gmock/gmock.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/constObject.h"
#include "net/message/loveDay.h"
#include "net/message/monkeyYear.h"
#include "net/message/santa.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/component/pageButton.h"
#include "ui/kit/panel.h"
#include "ui/panel/snowMan/snowManProgress.h"

namespace {

using testing::HasSubstr;

class Feasts : public GameDataTest {
protected:
    Feasts() { UIManager::init(); }
    // The panel belongs to UIManager; the reference is just borrowed from it.
    BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    Client client;
    FakeNetwork network;
};

TEST(SnowmanBar, eachTierIsAFifth) {
    const std::vector tiers{100, 300, 600, 1000, 2000};
    // Inside a tier the bar grows evenly: 450 is half-way from 300 to 600, so 0.4 + 0.5 * 0.2 =
    // 0.5. A total above the last tier stays at 1.
    for (const auto& [total, fraction] :
         {std::pair(0, 0.0), {300, 0.4}, {450, 0.5}, {600, 0.6}, {1500, 0.9}, {2001, 1.0}})
        EXPECT_EQ(snowManFraction(tiers, total), fraction) << total;  // exactly: the figure's stages begin there
    // Tiers of 0 have no width to divide by; the result must still be a number, one tier's share.
    EXPECT_EQ(snowManFraction({0, 0}, 0), 0.2);
}

TEST_F(Feasts, santasStateIsKeptWithoutHisWindow) {
    send(CG_GET_SANTA_PANELMessage{});
    // 7, 135, 4 and 1 near the end are the values kept. No window is opened here, so storing them
    // must not depend on one.
    network.reply(0, Reply().id(3202).ints({1000, 0, 1, 0, 2, 3, 1, 2, 7, 135, 4, 1, 0}));
    EXPECT_THAT((std::array{ConstObject.santaMapId, ConstObject.santaWaveId, ConstObject.santaTaskId,
                            ConstObject.santaTaskStatus}),
                testing::ElementsAre(7, 135, 4, 1));
}

TEST_F(Feasts, thePairsReplyAnswersTheOpeningRequest) {
    bool done = false;
    // done runs only if the reply, which has another type number, is matched to this request.
    send(CG_Act_Love_Bind_OpenPanelMessage{}, wholeRun(), {.done = [&] { done = true; }});
    network.reply(0, Reply().id(7147).ints({1000, 0, 1, 0, 2, 25, 0, 0, 0, 0, 0, 9}));
    EXPECT_TRUE(done);
    EXPECT_FALSE(UIManager::getPanelByID(523)->isOpened);  // nobody has asked for the window
}

TEST_F(Feasts, theRuffiansLogShowsNamesAsTheyAre) {
    const auto& boss = open(522);
    // A negative value is displayed as 0%. The first field of a log entry picks the sentence: 1
    // tells the damage, here 40%, and 0 tells that the ruffian was driven off. The name's markup
    // must appear as plain text.
    arrives(GC_Act_Love_Bind_BossMessage{-5, {{1, "<b>A", 40}, {0, "B"}}, 2});
    EXPECT_THAT(textsOn(boss), testing::AllOf(HasSubstr("0%|<b>A对流氓造成40%的伤害。"), HasSubstr("B打跑了流氓。")));
    EXPECT_FALSE(allOf<Button>(boss).back()->enable());
}

TEST_F(Feasts, theLetterThatIsReadStaysWhenItMovesToThePageBefore) {
    const auto& box = open(524);
    std::vector<LoveLetter> letters;
    for (int64_t sender = 7001; sender <= 7007; ++sender) letters.push_back({0, Long::of(sender)});
    arrives(GC_Act_Love_Bind_BookMessage{letters});
    const auto buttons = allOf<Button>(box);
    const auto push = [](Button& one) { one.clickCallback(one); };
    // Turns to the next page, which 7006 leads when five letters fit on a page.
    push(*allOf<Button>(*allOf<PageButton>(box).front()).back());
    // Without 7001 the first page holds 7002 to 7006, so the letter being read moves there.
    // Accepting must still name 7006, not 7007, which now leads the second page.
    letters.erase(letters.begin());  // he had refused it before he turned the page
    arrives(GC_Act_Love_Bind_BookMessage{letters});
    push(*buttons.at(buttons.size() - 2));
    EXPECT_EQ(readHttpFrame(network.open.back().body)->body.bytes(),
              bodyOf(CG_Act_Love_Bind_Book_OptMessage{CG_Act_Love_Bind_Book_OptMessage::ACCEPT, "7006"}).bytes());
}

TEST_F(Feasts, aMonkeyIsPolledOnlyWhileItRuns) {
    open(352);
    arrives(GC_Monkey_PanelMessage{{{1, PrizeMonkey::OPEN}, {2, PrizeMonkey::RUNNING}}});
    // Runs 130 frames of 40 ms, 5.2 s in all, by which time exactly one poll is open.
    for (int now = 0; now < 5200; now += 40) client.after(40);
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), 5474);
    // The reply turns monkey 2 from RUNNING to READY. No monkey runs any more, so another 5.2 s
    // bring no request.
    network.reply(0, Reply().id(5475).ints({1000, 2, PrizeMonkey::READY, 1, 2, 50, 0}));
    for (int now = 0; now < 5200; now += 40) client.after(40);
    EXPECT_TRUE(network.open.empty());
}

}  // namespace
