/*
 * Drives the windows for tasks, gifts and daily signing through a real client and a fake network,
 * and checks what they show, ask and pay. A test opens a panel by its number, feeds messages
 * either as the reply to a pending request or through arrives(), presses buttons by id and then
 * looks at UserData.gold, the open requests or the texts on the window. UserData, GameConfig and
 * LangManager are globals shared by the tests, so the fixture clears them at the end of each one.
 * The last test needs no window and only reads a message out of raw numbers.
 */
#include <gmock/gmock.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "base/lang.h"
#include "client.h"
#include "globals/gameConfig.h"
#include "globals/userData.h"
#include "manager/link/daily.h"
#include "net/message/festivalGift.h"
#include "net/message/loginGift.h"
#include "net/message/mammonSign.h"
#include "net/message/newDaySign.h"
#include "net/message/platformGifts.h"
#include "net/message/task.h"
#include "net/networkView.h"
#include "numbers.h"
#include "screen.h"
#include "ui/common/newGuide.h"
#include "ui/component/menuButtons.h"
#include "ui/component/pageButton.h"
#include "ui/kit/panel.h"

namespace {

using testing::HasSubstr;
using Chain = GC_Get_Activity_InfoMessage;

class Tasks : public GameDataTest {
protected:
    // Members are built before this body runs, so client and network already exist when the UI
    // starts. The lesson index is put past the total, and a test that wants the tutorial has to
    // set its own step.
    Tasks() {
        UIManager::init();
        UIManager::initActiveUI({214, 304});
        UserData.newGuidIndex = UserData.newGuidTotal + 1;
        UserData.gold = 0;
    }
    ~Tasks() override {
        UserData = {};
        GameConfig = {};
        LangManager.langPackage.clear();
    }
    static BasePanel& open(uint32_t panel) {
        UIManager::openPanel(panel);
        return *UIManager::getPanelByID(panel);
    }
    // An id that no button carries gives false just as a disabled button does, so a false result
    // alone does not prove that the button is there.
    static bool canPress(const Container& window, uint32_t id) {
        return std::ranges::any_of(allOf<Button>(window), [&](auto* one) { return one->id == id && one->enable(); });
    }
    // Reads the newest request, so at least one must be open. The type check is an EXPECT: a
    // request of another type fails the test but is still read as a Request.
    template <class Request>
    Request last() const {
        const auto request = *readHttpFrame(network.open.back().body);
        EXPECT_EQ(request.type, Request::type);
        return Asked{&request}.as<Request>();
    }
    // The reply goes to request 0, so opening panel 12 must have left one. In the numbers 71 and
    // 72 are the ids by which the two gifts are claimed, and the 10 and 20 that close their groups
    // are the gold.
    BasePanel& openWeek() {  // on its second day, with 10 and 20 gold to be taken
        auto& window = open(12);
        network.reply(0, Reply().id(11203).ints({1000, 102, 2, 2, 71, 1, 1, 0, 1, 1, 2, 10, 72, 2, 1, 0, 1, 1, 2, 20}));
        return window;
    }
    static constexpr uint32_t WEEK_BUTTON = 8, TASK_BUTTON = 100;

    Client client;
    FakeNetwork network;
};

TEST_F(Tasks, anEarlierDayPaysItsOwnGiftEvenAfterTheWindowHasClosed) {
    auto& window = openWeek();
    // Chooses the first day, so the claim must name 71 and not the 72 of the current day. The
    // reply comes after the window is closed and still has to book its 10 gold.
    press(window, 1);
    press(window, WEEK_BUTTON);
    EXPECT_EQ(last<CG_Act_RewardMessage>().id, 71);
    UIManager::closePanel(window);
    network.reply(0, Reply().id(11205).ints({1000, 71, 102, 1}));
    EXPECT_EQ(UserData.gold, 10u);
}

TEST_F(Tasks, aRefusedClaimTakesTheTutorialsMaskAway) {
    auto& window = openWeek();
    UserData.newGuidIndex = 9;
    GameConfig.openNewGuide = true;
    press(window, WEEK_BUTTON);
    // Without this check the last expectations would also pass if the mask had never appeared.
    ASSERT_TRUE(NewGuide::getInstance().isOpen());
    network.reply(0, Reply().id(11205).ints({-1, 72, 102, 2}));
    EXPECT_FALSE(NewGuide::getInstance().isOpen());
    EXPECT_EQ(UserData.gold, 0u);
}

TEST_F(Tasks, aReadyGiftAsksNothingMoreAndOneWithoutPrizesDoesNotEndTheChain) {
    const auto& window = open(14);
    // 210 has to come first: 103 leaves one request open after its claim, which would trip the
    // check for an empty network in a further round.
    for (const auto& [actId, asksOn] : {std::pair{210, false}, {103, true}}) {
        arrives(Chain{Chain::ONLINE, 1, {{.actId = actId, .state = ActivityBean::READY}}});
        // Two seconds pass to show that a READY gift sends nothing by itself. It also makes sure
        // that request 0 below is the one sent by the press.
        client.after(2000);
        ASSERT_TRUE(network.open.empty());
        press(window, 1);
        network.reply(0, Reply().id(11205).ints({1000, 0, 104, actId}));
        EXPECT_EQ(network.open.size(), size_t{asksOn});
    }
}

TEST_F(Tasks, theEndOfTheWaitAsksAgainOnlyInTheOpenWindowAndLeadsOnInTheTenthLesson) {
    readRows("app_newGuide.csv", {{{0, "1"}, {1, "10"}}, {{0, "1"}, {1, "11"}}});
    GameConfig.openNewGuide = true;
    UserData.newGuidTotal = 22;
    // Step 23 lies past the total of 22, so no lesson runs. Only there, with the window open, is
    // the chain asked for again; in step 10 the guide opens instead, and an open window is closed.
    const struct {
        uint32_t step;
        bool isOpen, asks;
    } cases[]{{23, false, false}, {10, true, false}, {10, false, false}, {23, true, true}};
    for (const auto& [step, isOpen, asks] : cases) {
        UserData.newGuidIndex = step;
        auto& window = open(13);
        arrives(Chain{Chain::THREE_DAYS, 1, {{.actId = 1, .param = 2}}});
        if (!isOpen) UIManager::closePanel(window);
        // Thirty steps of 100 ms outlast the wait that began with param 2.
        for (int i = 0; i < 30; ++i) client.after(100);
        EXPECT_EQ(window.isOpened, asks) << step;
        EXPECT_EQ(!network.open.empty() && network.type(0) == CG_Get_Activity_InfoMessage::type, asks) << step;
        EXPECT_EQ(NewGuide::getInstance().isOpen(), step == 10);
        // All cases share one fixture, so the guide is closed and the requests are used up by
        // hand; otherwise they would be counted in the next case.
        NewGuide::getInstance().closeGuide();
        while (!network.open.empty()) network.reply(0, Reply());
    }
}

TEST_F(Tasks, theEndOfTheWaitLeavesAnArrowOutsideOfItsWindowWhereItIs) {
    // Both rows belong to lesson 10 and differ in column 5, the x of the arrow. If the end of the
    // wait led on, the arrow would move from 400 to 600 and the last check would fail.
    readRows("app_newGuide.csv", {{{1, "10"}, {5, "400"}, {9, "1"}}, {{1, "10"}, {5, "600"}, {9, "1"}}});
    GameConfig.openNewGuide = true;
    UserData.newGuidTotal = 22;
    UserData.newGuidIndex = 10;
    SceneType.curType = SceneType.MAIN;
    auto& guide = NewGuide::getInstance();
    guide.toStepGuide(10);
    const auto pointed = guide.pointsAt();
    ASSERT_TRUE(pointed);
    arrives(Chain{Chain::THREE_DAYS, 1, {{.actId = 1, .param = 2}}});
    for (int i = 0; i < 30; ++i) client.after(100);
    EXPECT_EQ(guide.pointsAt(), pointed);
}

TEST_F(Tasks, theGiftThatHasNoWindowIsToldByATip) {
    LangManager.langPackage["getSuccess"] = "taken";
    std::string told;
    // The recorder holds a reference to the local string, so the usual function must be put back
    // before the test ends. Texts are appended, so a tip for both codes would read "takentaken"
    // and fail.
    const auto usual = std::exchange(NetworkView.floatingTip, [&](std::string_view text) { told += text; });
    for (const int code : {1014, 1015}) arrives(GC_NewAct_InfoMessage{.giftCode = code, .operation = 2});
    NetworkView.floatingTip = usual;
    EXPECT_EQ(told, "taken");
}

TEST_F(Tasks, aRefreshRightAfterThePressDoesNotSwallowTheWindow) {
    LinkManager::toMainTask();
    // The second call is the refresh. The reply answers the request at the front of the queue, and
    // panel 15 has to open in spite of the refresh.
    LinkManager::toMainTask(false);
    network.reply(0, Reply().id(11101).ints({0}));
    auto& window = *UIManager::getPanelByID(15);
    EXPECT_TRUE(window.isOpened);
    press(window, TASK_BUTTON);
    arrives(GC_Get_Task_Main_ListMessage{});
    EXPECT_FALSE(window.isOpened);
}

TEST_F(Tasks, aClaimIsBookedOnceAndNotAtAllInTheTutorial) {
    readRow("app_taskMain.csv", {{0, "7"}, {10, "1"}, {11, "2"}, {12, "30"}});
    // A step equal to the total already counts as past the tutorial: there the claim books the 30
    // of column 12, one step earlier it books nothing. The round without gold comes first, so the
    // sum still starts at 0 in the second.
    for (const auto& [step, gold] : {std::pair{UserData.newGuidTotal - 1, 0u}, {UserData.newGuidTotal, 30u}}) {
        UserData.newGuidIndex = step;
        const auto& window = open(15);
        // The id is taken from the step, so the second round claims a task that has not been
        // rewarded before and cannot be mistaken for a repeat of the first.
        const Long id = Long::of(int64_t{step});
        arrives(GC_Get_Task_Main_ListMessage{{{Long::of(int64_t{1}), 7, 0, ""}, {id, 7, 1, ""}}});
        press(window, TASK_BUTTON);
        EXPECT_EQ(window.isOpened, gold > 0);
        // The task has left the list before its reward is told, so the booking cannot depend on
        // finding it there. The reward then comes twice, and the gold must be 30 and not 60.
        arrives(GC_Get_Task_Main_ListMessage{});
        arrives(GC_Task_Main_RewardMessage{id});
        arrives(GC_Task_Main_RewardMessage{id});
        EXPECT_EQ(UserData.gold, gold);
    }
}

TEST_F(Tasks, theChosenTaskIsMarkedOnItsOwnPageAlone) {  // a marked row takes no press
    const auto& window = open(15);
    GC_Get_Task_Main_ListMessage six;
    // Six tasks need more than one page, so the first row shows another task after paging. The
    // mark has to follow the task and not the row.
    for (int64_t id = 1; id <= 6; ++id) six.dataProvider.push_back({Long::of(id), 0, 0, ""});
    arrives(six);
    const auto arrows = allOf<Button>(*allOf<PageButton>(window).front());
    const auto isFirstRowMarked = [&] { return allOf<ButtonTaskMenu>(window).front()->selected(); };
    EXPECT_TRUE(isFirstRowMarked());
    arrows.back()->clickCallback(*arrows.back());
    EXPECT_FALSE(isFirstRowMarked());
    arrows.front()->clickCallback(*arrows.front());
    EXPECT_TRUE(isFirstRowMarked());
}

TEST_F(Tasks, aStageIsNumberedWithinItsMap) {
    LangManager.langPackage["task_completeJf"] = "stage {1}.";
    readRow("app_taskMain.csv", {{0, "7"}, {6, "34"}});
    const auto& window = open(15);
    // A map has 20 stages, so the number shown fits (n - 1) % 20 + 1: 40 gives 20, the last of its
    // map, and 41 gives 1. Without a number after the comma no text appears.
    for (const auto& [info, shown] : {std::pair{"3,40", "stage 20."}, {"3,41", "stage 1."}, {"3,", ""}}) {
        arrives(GC_Get_Task_Main_ListMessage{{{{}, 7, 0, info}}});
        EXPECT_EQ(textsOn(window), shown);
    }
}

TEST_F(Tasks, aFestivalGiftGoesByItsOwnEntryOrElseTheFirst) {
    const auto& window = open(357);
    // State 2 lets a gift be taken. In "303:1,304:2" the first entry decides, so the 2 of 304 does
    // not help, while 214 is found behind another entry. The unreadable "abc" is passed over, and
    // an empty text offers nothing.
    const std::pair<const char*, int> cases[]{
        {"303:2", 303}, {"303:1,304:2", 0}, {"abc,305:2", 305}, {"", 0}, {"80001:1,214:2", 214}};
    for (const auto& [states, claimed] : cases) {
        arrives(GC_Brush_ListMessage{.states = states});
        ASSERT_EQ(canPress(window, 1), claimed != 0) << states;
        if (!claimed) continue;
        press(window, 1);
        EXPECT_EQ(last<CG_Brush_RewardMessage>().actId, claimed);
    }
}

TEST_F(Tasks, aColumnCanBeOpenedWhileItsDecidingCellIsLocked) {
    const auto& window = open(344);
    // After two leading numbers comes a count of five, then pairs of cell and state: 12 has 4, 23
    // has 5, 34 has 2, 22 has 2 and 1003 has 1.
    arrives(readFrom<GC_SignAct_PanelMessage>({0, 0, 5, 12, 4, 23, 5, 34, 2, 22, 2, 1003, 1}));
    EXPECT_FALSE(canPress(window, 12));
    EXPECT_TRUE(canPress(window, 13) && canPress(window, 14));
    EXPECT_TRUE(canPress(window, 1000));
    EXPECT_FALSE(canPress(window, 1));
}

TEST_F(Tasks, madeUpDaysEarnWhatTheTableAddsToTheDaysSigned) {
    LangManager.langPackage["repeatSignAddGold"] = "{0} days, {1} gold";
    readRows("app_mammonSign.csv", {{{0, "2"}, {1, "30"}}, {{0, "3"}, {1, "60"}}, {{0, "5"}, {1, "150"}}});
    const auto& window = open(356);
    // The gold is the table's sum for signed and made-up days together, less the sum for the
    // signed days alone. With 5 owned, 3 days can be made up: after 2 signed days that is 150 - 30
    // = 120. With 5 signed, a sixth day has no row of its own, so 150 - 150 = 0.
    const std::tuple<int, int, const char*> cases[]{
        {5, 0, "3 days, 60 gold"}, {5, 2, "3 days, 120 gold"}, {0, 2, "0 days, 0 gold"}, {1, 5, "1 days, 0 gold"}};
    for (const auto& [owned, signedDays, line] : cases) {
        arrives(GC_MammonSignAct_Resign_ShowMessage{3, 3, 1, owned, signedDays});
        EXPECT_THAT(textsOn(window), HasSubstr(line));
        EXPECT_EQ(canPress(window, 1), owned > 0);
    }
}

TEST(TaskReplies, theGodOfWealthIsReadInTheServersOrder) {
    // A Long takes two numbers, the high half first, so 0, 12 is read as 12. The four times are 11
    // to 14, all different, so that two fields read in the wrong order are noticed. The days and
    // the coins each start with their count, here 1.
    const auto event = readFrom<GC_MammonSignAct_Panel_InfoMessage>(
        {2, 50, 30, 8, 0, 11, 0, 12, 0, 13, 0, 14, 0, 1, 1, 0, 21, 2, 1, 0, 22, 40, 1});
    EXPECT_EQ(std::tuple(event.hasSignDay, event.canGetNum, event.surplusNum), std::tuple(2, 50, 30));
    EXPECT_EQ(std::tuple(event.signEndTime.value(), event.resignBeginTime.value()), std::tuple(12, 13));
    EXPECT_EQ(std::tuple(event.cansign, event.canResign, event.days.at(0).status), std::tuple(0, 1, 2));
    EXPECT_EQ(std::tuple(event.coins.at(0).coinNum, event.coins.at(0).status), std::tuple(40, 1));
}

}  // namespace
