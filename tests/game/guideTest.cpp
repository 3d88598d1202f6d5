/*
 * Leads the guide for new players through its steps and checks what it says, where its arrow
 * points and whether the screen stays usable. A step is a group of rows in app_newGuide.csv, which
 * toStepGuide starts and goOn, clicks, elapsed time or obeyed steps carry forward. Scenes, windows
 * and answers of the server hide, delay or end it. NewGuide is a single shared instance and reads
 * UserData, GameConfig and SceneType, so a test sets these before it starts a step, and the
 * fixture clears the game data afterwards. The last tests cover the helping heroes and the
 * stories.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "com/zolt/events/eventManager.h"
#include "data/gameData.h"
#include "globals/gameConfig.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "net/message/guide.h"
#include "net/message/role.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "runtime/graphics.h"
#include "screen.h"
#include "ui/common/globalRun.h"
#include "ui/common/helpHeroes.h"
#include "ui/common/newGuide.h"
#include "ui/common/waveGuides.h"
#include "ui/face/faceLayer.h"
#include "ui/face/fightButton.h"
#include "ui/kit/panel.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/guideDialog.h"
#include "ui/panel/introPages.h"
#include "ui/units/unitsManager.h"

namespace {

class Guide : public testing::Test {
protected:
    // The player starts at lesson 1 with his first battle won. Tests that are about the time
    // before that win set maxWaveId back to 1.
    Guide() {
        UIManager::init();
        GameConfig.openNewGuide = true;
        UserData.newGuidIndex = 1;
        UserData.maxWaveId = 2;
        //                          id step words wordX wordY x y width height direction box
        table("app_newGuide.csv", {{"500", "1", "Xin <b>chào</b>", "200", "300", "0", "0", "0", "0", "0", "1"},
                                   {"501", "1", "Hai", "200", "300", "0", "0", "0", "0", "0", "1"},
                                   {"502", "1", "", "0", "0", "400", "100", "50", "50", "3", "1"},
                                   {"503", "2", "Nói mãi", "0", "0", "0", "0", "0", "0", "0", "1"},
                                   {"504", "3", "Ghi chú", "300", "300", "0", "0", "0", "0", "0", "2"},
                                   {"505", "4", "", "0", "0", "880", "441", "88", "88", "2", "1"},
                                   {"506", "25", "Ghi chú", "300", "300", "0", "0", "0", "0", "0", "2"},
                                   {"507", "16", "", "0", "0", "400", "100", "50", "50", "3", "1"}});
    }
    ~Guide() override {
        clearGameData();
        GameConfig = {};
        UserData = {};
    }
    static void table(std::string_view file, const std::vector<std::vector<std::string>>& rows) {
        std::vector<Cells> all;
        for (const auto& row : rows) {
            all.emplace_back();
            // The size is taken before the new cell is inserted, so the cells get the columns 0,
            // 1, 2 and so on.
            for (const auto& cell : row) all.back()[all.back().size()] = cell;
        }
        readRows(file, all);
    }
    static std::string texts() { return textsOn(*Global.game->topLayer); }
    // Time goes by in steps of 50 ms, so that what one timer starts can run its course within the
    // same call. A remainder below 50 is dropped: pass(120) lasts 100 ms.
    void pass(int milliseconds) {
        for (int i = 0; i < milliseconds / 50; ++i) client.after(50);
    }
    // The point 20, 20 is empty unless a test puts something there, so whatever is found under it
    // is the mask of the guide.
    bool screenIsFree() { return !client.stage->under({20, 20}); }

    Client client;
    NewGuide& guide = NewGuide::getInstance();
};

TEST_F(Guide, talksAndThenPointsAtWhatToPress) {
    SceneType.curType = SceneType.MAIN;
    guide.toStepGuide(1);
    // The words are typed out letter by letter, and the first letter is there at once. The tags of
    // the table do not appear among them.
    EXPECT_EQ(texts(), "X");
    pass(1000);
    EXPECT_EQ(texts(), "Xin chào");
    EXPECT_FALSE(screenIsFree());
    client.click({20, 20});
    pass(1000);
    EXPECT_EQ(texts(), "Hai");  // and without a click
    EXPECT_TRUE(screenIsFree());
    // The box of row 502 reaches from 400 to 450 and from 100 to 150, so this is its middle. The
    // arrow must let the press through to what lies beneath.
    EXPECT_EQ(client.stage->under({425, 125}), nullptr);
}

TEST_F(Guide, waitsAtHomeWhileThePlayerIsElsewhere) {
    // The second argument is the row within the step, counted from 0: step 1 has the rows 500 to
    // 502, and 2 begins at the arrow of 502.
    guide.toStepGuide(1, 2);
    for (const int scene : {SceneType.WORLD_MAP, SceneType.MAIN}) {
        SceneType.curType = scene;
        EventManager::dispatchEvent(GameEvent(GameEvent::SCENE_CHANGED, scene));
        EXPECT_EQ(guide.visible, scene == SceneType.MAIN);
    }
}

TEST_F(Guide, whatHeDoesInAWindowThatItDidNotPointAtIsNoPartOfTheLesson) {
    FakeNetwork network;
    SceneType.curType = SceneType.MAIN;
    auto& face = shell<FaceLayer>();
    const auto icons = make<View>();
    icons->graphics().beginFill(0);
    // The first icon lies away from the arrow, the second within its box of 400 to 450 by 100 to
    // 150. Both need a drawn area to be hit by a click.
    for (const Point at : {Point{20, 20}, Point{405, 105}}) icons->graphics().rect({at.x, at.y, 40, 40});
    face.addChild(icons);
    Global.game->sceneLayer->addChild(&face);
    guide.toStepGuide(1, 2);
    pass(300);

    // Plays a press that opens a window and the closing of that window, in the order in which the
    // guide hears of them. The result is true if the arrow stands where it stood before.
    const auto opensAndCloses = [&](Point icon) {
        const auto pointed = guide.pointsAt();
        client.click(icon);
        guide.awaitWindow();
        guide.goOn();
        guide.endLesson();
        return guide.pointsAt() == pointed;
    };
    EXPECT_TRUE(opensAndCloses({30, 30}));
    EXPECT_TRUE(opensAndCloses({200, 200})) << "a place for a tower";
    EXPECT_FALSE(opensAndCloses({415, 115}));

    guide.closeGuide();
    // With true as third argument the guide is less strict: the first press beside the arrow
    // changes nothing, but the same press repeated is taken for the one that was meant.
    guide.toStepGuide(1, 2, true);
    pass(300);
    EXPECT_TRUE(opensAndCloses({30, 30}));
    EXPECT_FALSE(opensAndCloses({30, 30})) << "the arrow may stand beside the icon that it means";

    // With the fight button on the face the arrow of step 4 has a known target, so even a repeated
    // press elsewhere does not count.
    face.addChild(make<FightButton>());
    guide.closeGuide();
    guide.toStepGuide(4, 0, true);
    pass(300);
    for (int i = 0; i < 2; ++i) EXPECT_TRUE(opensAndCloses({30, 30})) << "the battle has its place";
}

TEST_F(Guide, theFriendsWindowHasNoCrossAndClosesAtAClickBesideItInATutorialToo) {
    FakeNetwork network;
    SceneType.curType = SceneType.MAIN;
    UIManager::openPanel(55);
    pass(1000);
    client.click({900, 300});
    EXPECT_FALSE(UIManager::hasOpenedPanel());
}

TEST_F(Guide, aPageThatABattleHasOpenedCanBeClosedFirst) {
    SceneType.curType = SceneType.MAIN;
    // The page is panel 203. It is open before the lesson starts, and the guide has to stay hidden
    // until it is closed.
    showGuideIntro(2, 1);
    guide.toStepGuide(1, 1);
    pass(1000);
    EXPECT_FALSE(guide.visible);
    UIManager::closePanel(203);
    pass(100);
    EXPECT_TRUE(guide.visible);
}

TEST_F(Guide, aFeatureThatHasNoLessonLeavesTheTutorialAlone) {
    SceneType.curType = SceneType.MAIN;
    guide.toStepGuide(1, 2);
    // Reaching wave 12 brings up panel 203 for a new feature. Its first button is pressed, and the
    // arrow of the tutorial has to be there still.
    UserData.maxWaveId = 12;
    WaveUtil::trigger();
    pass(1000);
    press(*UIManager::getPanelByID(203), 0);
    pass(1000);
    EXPECT_TRUE(guide.pointsAt());
}

TEST_F(Guide, itsWordsDoNotCoverAQuestionThatItsWindowAsks) {
    constexpr uint32_t BAG = 3, QUESTION = 10;
    SceneType.curType = SceneType.MAIN;
    // The bag is open before the lesson begins and so does not hide it. The question comes later
    // and lies on top, where the words would cover it.
    UIManager::openPanel(BAG);
    guide.toStepGuide(1, 1);
    pass(1000);
    EXPECT_TRUE(guide.visible);
    UIManager::openPanel(QUESTION);
    pass(100);
    EXPECT_FALSE(guide.visible);
}

TEST_F(Guide, itsArrowLeavesWithTheWindowHoweverEarlyHePresses) {
    constexpr uint32_t BAG = 3;
    SceneType.curType = SceneType.MAIN;
    UIManager::openPanel(BAG);
    guide.toStepGuide(1, 2);
    // The click falls before any time has passed since the arrow was asked for, so the guide must
    // remember the bag even at this early moment.
    client.click({20, 20});
    pass(500);
    UIManager::closePanel(BAG);
    pass(1000);
    EXPECT_FALSE(guide.pointsAt());
}

TEST_F(Guide, itsArrowLeavesWithAWindowThatClosesBeforeItHasComeToRest) {
    constexpr uint32_t BAG = 3;
    table("app_newGuide.csv", {{"600", "6", "", "0", "0", "132", "536", "58", "58", "1", "1"},
                               {"601", "6", "", "0", "0", "20", "500", "50", "50", "3", "1"}});
    SceneType.curType = SceneType.MAIN;
    guide.toStepGuide(6);
    pass(300);
    const auto icon = guide.pointsAt();
    client.click({20, 20});
    UIManager::openPanel(BAG);
    // Obeying row 0 moves the arrow on to row 601 inside the bag. When the bag closes, that target
    // is gone, and the arrow has to return to the icon of row 600.
    guide.obeyedIn(BAG, 0);
    pass(300);
    EXPECT_NE(guide.pointsAt(), icon);
    UIManager::closePanel(BAG);
    pass(1000);
    EXPECT_EQ(guide.pointsAt(), icon);
}

// Starts from a house in the scene that the arrow points at and the player has just pressed. The
// house fills the box of row 600 exactly, and the click at 525, 325 hits its middle. Row 601
// points at a place where nothing is drawn.
class GuideFromAHouse : public Guide {
protected:
    GuideFromAHouse() {
        table("app_newGuide.csv", {{"600", "6", "", "0", "0", "500", "300", "50", "50", "3", "1"},
                                   {"601", "6", "", "0", "0", "200", "400", "50", "50", "3", "1"},
                                   {"602", "16", "", "0", "0", "400", "100", "50", "50", "3", "1"}});
        _house->graphics().beginFill(0);
        _house->graphics().rect({500, 300, 50, 50});
        _house->handCursor = true;
        Global.game->sceneLayer->addChild(_house);
        SceneType.curType = SceneType.MAIN;
        guide.toStepGuide(6);
        pass(300);
        client.click({525, 325});
    }
    // This runs before the destructor of Guide, so the house leaves the scene while the client and
    // its layers still exist.
    ~GuideFromAHouse() override { _house->removeFromParent(); }

private:
    const Ref<View> _house = make<View>();
};

TEST_F(GuideFromAHouse, anArrowInTheBagShowsOnceWhatCoveredThatHasClosed) {
    constexpr uint32_t BAG = 3, GIFT = 20;
    UIManager::openPanel(BAG);
    UIManager::openPanel(GIFT);
    guide.toStepGuide(GuideStep::GIFT_BOX, 0, true);
    // The gift window covers the bag, so the arrow holds back even though its step has started.
    // Closing the gift is enough to bring it out, without another call to the guide.
    pass(500);
    EXPECT_FALSE(guide.pointsAt());
    UIManager::closePanel(GIFT);
    pass(500);
    EXPECT_TRUE(guide.pointsAt());
}

TEST_F(GuideFromAHouse, anArrowAtBareGroundLeadsBackThereWhateverElseHePressesFirst) {
    const auto house = guide.pointsAt();
    // Going on leads from the house to row 601, over bare ground. A press elsewhere must not use
    // up the way back: the later press on the bare spot still returns the arrow to the house.
    guide.goOn();
    pass(500);
    const auto bare = guide.pointsAt();
    client.click({700, 200});
    client.click(*bare);
    EXPECT_EQ(guide.pointsAt(), house);
}

TEST_F(Guide, aLessonThatBeganInTheBagDoesNotBeginAgainWithoutIt) {
    constexpr uint32_t BAG = 3;
    SceneType.curType = SceneType.MAIN;
    UserData.newGuidIndex = GuideStep::GIFT_BOX;
    UIManager::openPanel(BAG);
    guide.toStepGuide(GuideStep::GIFT_BOX);
    EXPECT_TRUE(guide.pointsAt());
    UIManager::closePanel(BAG);
    // The lesson ended with the bag, and its arrow would now point at a window that is not there.
    // Going on must therefore not start it afresh, although newGuidIndex still names it.
    guide.goOn();
    EXPECT_FALSE(guide.pointsAt());
}

TEST_F(Guide, itsArrowLeavesWithTheWindowAlsoRightAfterARefusal) {
    constexpr uint32_t BAG = 3;
    SceneType.curType = SceneType.MAIN;
    UIManager::openPanel(BAG);
    guide.toStepGuide(1, 2);
    pass(500);
    // awaitReply gives back the function that takes the result, and calling it at once with 0
    // plays a refusal. The arrow that returns after it still belongs to the bag and has to leave
    // with it.
    guide.awaitReply()(0);
    UIManager::closePanel(BAG);
    pass(1000);
    EXPECT_FALSE(guide.pointsAt());
}

TEST_F(Guide, goesOnBesideTheChat) {
    constexpr uint32_t CHAT = 175;
    FakeNetwork network;
    SceneType.curType = SceneType.MAIN;
    guide.toStepGuide(1, 2);
    pass(500);
    // Other windows that open over a lesson hide its arrow, but the chat is an exception.
    UIManager::openPanel(CHAT);
    pass(500);
    EXPECT_TRUE(guide.pointsAt());
}

TEST_F(Guide, itsArrowStaysBeneathAPageAboutANewEnemy) {
    constexpr uint32_t ENEMY = 167;
    SceneType.curType = SceneType.MAIN;
    // Like the bag elsewhere, this page is open when the lesson starts. The arrow does not belong
    // to it, however, and so must outlast its closing.
    UIManager::openPanel(ENEMY);
    guide.toStepGuide(1, 2);
    pass(500);
    UIManager::closePanel(ENEMY);
    pass(1000);
    EXPECT_TRUE(guide.pointsAt());
}

TEST_F(Guide, wordsThatAScreenHasPassedDoNotLeadOn) {
    table("app_newGuide.csv", {{"600", "6", "Quà thật hậu!", "0", "0", "0", "0", "0", "0", "0", "1"},
                               {"601", "6", "", "0", "0", "400", "100", "50", "50", "3", "1"},
                               {"602", "6", "", "0", "0", "600", "100", "50", "50", "3", "1"}});
    SceneType.curType = SceneType.MAIN;
    guide.toStepGuide(6);
    // This skips the words of row 600 while they are being typed. Their timer must be dropped with
    // them, or it would later push the arrow from row 601 on to 602.
    guide.goOn();
    const auto pointed = guide.pointsAt();
    ASSERT_TRUE(pointed);
    pass(1000);
    EXPECT_EQ(guide.pointsAt(), pointed);
}

TEST_F(Guide, neverLocksTheScreen) {
    FakeNetwork network;
    // Stores a step and answers the reports that were sent before it, until the request to store,
    // 22000, is the first open one. While that is unanswered, the mask covers the screen.
    const auto waits = [&] {
        guide.setGuidStep();
        while (network.type(0) != 22000) network.answer(0, {.status = 200});  // usage reports
        EXPECT_FALSE(screenIsFree());
    };
    waits();
    // A refusal and a lost connection free the screen at once. An empty answer tells the guide
    // nothing, so there the mask has to give way by itself, within 11 seconds.
    network.reply(0, Reply().id(22001).ints({-5}));
    EXPECT_TRUE(screenIsFree());
    waits();
    network.answer(0, {.error = "lost"});
    EXPECT_TRUE(screenIsFree());
    waits();
    network.reply(0, Reply());  // an answer with nothing in it
    pass(11'000);
    EXPECT_TRUE(screenIsFree());
    for (const int next : {2, 3, 77}) {  // words for ever, a note alone, and the end
        // The index is set back since the round before has moved it on, and each round is to store
        // the same step.
        UserData.newGuidIndex = 1;
        waits();
        network.reply(0, Reply().id(22001).ints({1000, next}));
        EXPECT_EQ(UserData.newGuidIndex, next);
        pass(3000);
        EXPECT_TRUE(screenIsFree()) << next;
    }
    UserData.newGuidIndex = 1;
    guide.fullScreenMask();  // the screen that asked for it never goes on
    pass(11'000);
    EXPECT_TRUE(screenIsFree());
    SceneType.curType = SceneType.MAIN;
    guide.toStepGuide(4, 0, true);
    // The lesson starts at its first arrow, so there is no earlier one to return to after the
    // loss. The guide must still let go of the screen.
    guide.awaitReply(true)(Feedback::LOST);  // no arrow comes before the one at which he was
    pass(500);
    EXPECT_TRUE(screenIsFree());
}

TEST_F(Guide, goesOnWhereTheServerIsAfterALostAnswer) {
    FakeNetwork network;
    GC_Loading_RoleMessage role;
    role.newGuidIndex = 3;
    // The player's data arrive again as after a reconnection, and the index of the server, 3,
    // replaces the local 1.
    anew([&] { arrives(role); });
    EXPECT_EQ(UserData.newGuidIndex, 3);
}

TEST_F(Guide, asksForTheFirstBattleUntilAnAnswerComes) {
    FakeNetwork network;
    UserData.maxWaveId = 1;
    guide.reFreshReGuid();
    network.answer(0, {.error = "lost"});
    pass(4000);
    // Exactly one request is open: the lost one has been repeated, and the repetition waits for
    // its answer without others piling up.
    EXPECT_EQ(network.open.size(), 1u);
}

TEST_F(Guide, theLessonsBeginAlsoIfTheEndOfTheFirstBattleGotNoAnswerInTime) {
    FakeNetwork network;
    UserData.uId = {0, 9};
    UserData.maxWaveId = 1;
    guide.reFreshReGuid();
    SceneType.curType = SceneType.MAIN;
    GC_Loading_RoleMessage role;
    role.maxWaveId = 2;
    // An index equal to the total still has its last lesson ahead. The tutorial is over only
    // beyond it.
    role.newGuidIndex = role.newGuidTotal = 1;
    arrives(role);
    guide.endLesson();
    EXPECT_NE(network.type(network.open.size() - 1), 22000) << "a window that he had opened is only leaving";
    pass(1000);
    EXPECT_EQ(texts(), "Xin chào");
}

TEST_F(Guide, noLessonBeginsOrIsStoredBeforeThePlayerIsHomeFromHisFirstWin) {
    FakeNetwork network;
    UserData.uId = {0, 9};
    UserData.maxWaveId = 1;
    guide.reFreshReGuid();
    // Tries both ways by which a lesson could start, going on and storing a step. Neither may open
    // the guide until the win is known and the player is home.
    const auto isLeftAlone = [&] {
        guide.goOn();
        guide.setGuidStep();
        return !guide.isOpen();
    };
    SceneType.curType = SceneType.MAIN;
    EXPECT_TRUE(isLeftAlone()) << "he has lost it, and looks at his heroes";
    SceneType.curType = SceneType.BATTLE;
    GC_Loading_RoleMessage role;
    role.maxWaveId = 2;
    role.newGuidIndex = role.newGuidTotal = 1;
    arrives(role);
    EXPECT_TRUE(isLeftAlone()) << "the result of the next one closes, whose end got no answer";
    SceneType.curType = SceneType.MAIN;
    // The win became known during the battle, when the guide had to keep still. It is the change
    // of scene that now starts the lesson.
    EventManager::dispatchEvent(GameEvent(GameEvent::SCENE_CHANGED, int(SceneType.MAIN)));
    pass(1000);
    EXPECT_EQ(texts(), "Xin chào");
}

TEST_F(Guide, aStepIsStoredBeforeItIsReported) {
    FakeNetwork network;
    // With reports switched on, one call sends both kinds of request. The step has to come first,
    // so that it is not held up by a report.
    GameConfig.isReport = true;
    guide.setGuidStep();
    EXPECT_EQ(network.type(0), 22000);
}

TEST_F(Guide, aSideGuideThatEndsInANoteLeavesTheScreen) {
    UserData.newGuidIndex = 23;
    // The only row of step 25 is a note of box 2, which leaves nothing to press. With the tutorial
    // past its end, the guide closes at once.
    guide.toStepGuide(25);
    EXPECT_FALSE(guide.isOpen());
}

TEST_F(Guide, theTaxLessonIsOverOnceItsWindowIsOpen) {
    guide.sideGuide = SideGuide::taxGuide;
    LinkManager::toTax();
    EXPECT_FALSE(guide.inSideGuide());
}

TEST_F(Guide, theWayToTheLineUpWaitsForWhoeverTurnsBackOrChoosesByHimself) {
    table("app_newGuide.csv", {{"600", "26", "", "0", "0", "400", "100", "50", "50", "3", "1"},
                               {"601", "26", "Vô Song", "0", "0", "0", "0", "0", "0", "0", "1"},
                               {"602", "26", "", "0", "0", "400", "100", "50", "50", "3", "1"},
                               {"603", "26", "Nhấn để lưu", "0", "0", "0", "0", "0", "0", "0", "1"},
                               {"604", "26", "", "0", "0", "400", "100", "50", "50", "3", "1"},
                               {"605", "26", "Xong", "0", "0", "0", "0", "0", "0", "0", "1"}});
    for (const int tutorial : {23, 1}) {  // over, and waiting
        UserData.newGuidIndex = tutorial;
        SceneType.curType = SceneType.MAIN;
        guide.sideGuide = SideGuide::pvpGuide;
        guide.toStepGuide(26, 0, true);
        for (int visits = 0; visits < 2; ++visits) {
            SceneType.curType = SceneType.MAIN_TOWN_SCENE;
            // Obeying moves to row 601 however often it is repeated, so a player who turned back
            // and came again finds the same words instead of those of a later row.
            guide.obeyed(SideGuide::pvpGuide, 1);
            pass(1000);
            EXPECT_EQ(texts(), "Vô Song");
        }
        // Whoever has done everything by himself skips the rows between and gets the last one,
        // 605, which also ends the side guide.
        guide.obeyedAll(SideGuide::pvpGuide);
        pass(1000);
        EXPECT_EQ(texts(), "Xong");
        EXPECT_FALSE(guide.inSideGuide());
    }
}

TEST_F(Guide, onTheWayToTheLineUpNoOtherWindowOfTheTownIsCovered) {
    FakeNetwork network;
    table("app_newGuide.csv", {{"600", "26", "", "0", "0", "400", "100", "50", "50", "3", "1"},
                               {"601", "26", "", "0", "0", "400", "100", "50", "50", "3", "1"}});
    SceneType.curType = SceneType.MAIN_TOWN_SCENE;
    UserData.newGuidIndex = 23;
    guide.toStepGuide(26, 1);
    pass(500);
    EXPECT_TRUE(guide.visible);
    LinkManager::toTax();
    pass(100);
    EXPECT_FALSE(guide.visible);
}

TEST_F(Guide, theNextLessonWaitsForTheOneThatABattleBringsButNotForOneThatHeIgnored) {
    FakeNetwork network;
    SceneType.curType = SceneType.MAIN;
    const auto answer = [&] { network.reply(0, Reply().tell(GC_GuidMessage{.nextStep = 4})); };
    // This names a side guide without starting any of its rows, as when the player ignored it. The
    // answer may then show step 4 at once and drop the side guide.
    guide.sideGuide = SideGuide::equipStrongGuide;
    guide.setGuidStep();
    answer();
    EXPECT_TRUE(guide.pointsAt());
    EXPECT_FALSE(guide.inSideGuide());

    guide.setGuidStep();
    guide.sideGuide = SideGuide::pvpGuide;
    // Here the side guide is really under way, so the arrow of step 4 is held back until finish is
    // called.
    guide.toStepGuide(25, 0, true);
    answer();
    EXPECT_FALSE(guide.pointsAt());
    guide.finish(SideGuide::pvpGuide);
    pass(1000);
    EXPECT_TRUE(guide.pointsAt());
}

TEST_F(Guide, pointsAtTheBattleForWhoeverDoesNothing) {
    UserData.maxWaveId = 9;
    GlobalRun::addTimer(GlobalRun::TIMER_BATTLE);
    pass(4000);
    // The click starts the wait anew: 4000 ms after it nothing shows, and after 5500 ms the finger
    // is there. The 8000 ms since the timer was added do not count.
    client.click({20, 20});
    pass(4000);
    EXPECT_FALSE(guide.isOpen());
    pass(1500);
    EXPECT_TRUE(guide.isOpen());
    EXPECT_TRUE(screenIsFree());
    guide.toStepGuide(1, 2);
    guide.fingerBattleEnd();
    EXPECT_TRUE(guide.isOpen()) << "a lesson that has begun meanwhile stays";
    guide.closeGuide();
    client.click({20, 20});
    pass(6000);
    EXPECT_FALSE(guide.isOpen());
}

TEST_F(Guide, vipIsOfferedAfterEightMinutesWithoutAClick) {
    FakeNetwork network;
    GlobalRun::run();
    const auto rest = [&](int best) {
        UserData.maxWaveId = best;
        client.click({20, 20});
        // 470 seconds stay below the eight minutes, and 11 more make 481, just beyond them. The
        // same rest brings an offer at wave 21 but not at 20.
        client.after(470'000);
        EXPECT_TRUE(network.open.empty());
        client.after(11'000);
        return !network.open.empty();
    };
    EXPECT_FALSE(rest(20));
    ASSERT_TRUE(rest(21));
    EXPECT_EQ(network.type(0), 28001);
}

TEST_F(Guide, heroesHelpInTheFirstWavesAndLeaveWithTheBattle) {
    UserData.curWaveId = 2;
    readRow("app_building.csv", {{0, "7"}, {3, "1"}, {4, "1"}, {8, "1"}, {11, "1"}, {15, "1"}});
    // The first hero comes after 1000 ms and the others after 9000. The last number but one orders
    // the farewells, so the words are heard as một, hai, ba, although the row with ba stands
    // first.
    table("app_newGuideHero.csv", {{"2", "7,3,4", "24,0,0,5", "", "", "1000", "3", "24,ba"},
                                   {"2", "7,5,4", "24,0,0,5", "", "", "9000", "1", "24,một"},
                                   {"2", "7,6,4", "24,0,0,5", "", "", "9000", "2", "24,hai"}});
    auto appears = std::make_shared<ClipSymbol>(ClipSymbol{.frames = {{}, {.events = {"showHeroStart"}}, {}}});
    Resources.symbols.insert_or_assign("ShowHeroMc", appears);
    Resources.domainCache.insert("newGuideSkill");

    std::string told;
    EXPECT_TRUE(HelpHeroes::hasHeroHelp());
    HelpHeroes::addHelpHero();
    pass(1500);
    EXPECT_NE(UnitsManager::towerAt({3, 4}), nullptr);
    HelpHeroes::removeTowerAndHero([&] { told += 'e'; });
    EXPECT_EQ(UnitsManager::towerAt({3, 4}), nullptr);
    // A notice that comes in between must not swallow the farewells or the function that is called
    // after them.
    AlertNotice::show("chen ngang");
    pass(700);
    client.click({20, 20});
    for (const auto* words : {"một", "hai", "ba"}) {
        EXPECT_NE(texts().find(words), std::string::npos) << texts();
        pass(700);
        client.click({20, 20});
    }
    pass(10'000);
    EXPECT_EQ(UnitsManager::towerAt({5, 4}), nullptr);  // was still to come
    EXPECT_EQ(told, "e");
    // Nothing is left to remove or to say, so the function is called at once. A caller may rely on
    // it in this case too.
    HelpHeroes::removeTowerAndHero([&] { told += 'e'; });
    EXPECT_EQ(told, "ee");
    UserData.maxWaveId = 3;
    EXPECT_FALSE(HelpHeroes::hasHeroHelp());
}

TEST_F(Guide, storiesAreClickedThrough) {
    std::string told;
    const auto end = [&] { told += 'e'; };
    auto& story = GuideDialog::getInstance();
    story.openTalk({1, 2}, end);
    EXPECT_EQ(told, "e");  // nobody knows these lines

    table("app_hero.csv", {{"24", "Quân sư"}});
    table("app_dialogGuide.csv", {{"1", "24", "Một hai ba", "100", "200", "1"}, {"2", "24", "Bốn", "100", "200", "2"}});
    // Hides the texts of the fixture on purpose, since stories are shown on the panel layer and
    // not on the top one.
    const auto texts = [] { return textsOn(*Global.game->panelLayer); };
    story.openTalk({1, 7, 2}, end);
    client.click({20, 20});  // while he comes in
    pass(800);
    client.click({20, 20});
    EXPECT_EQ(texts(), "Quân sư|Một hai ba|Tôi đồng ý với điều khoản sử dụng");
    auto* const agreed = allOf<CheckBox>(*Global.game->panelLayer).at(0);
    for (const bool tick : {false, true}) {  // without it the story waits
        client.click(*agreed);
        EXPECT_EQ(agreed->selected(), tick);
        if (!tick) client.click({20, 20});
        EXPECT_EQ(texts().find("Bốn"), std::string::npos);
    }
    client.click({20, 20});
    pass(1000);
    EXPECT_EQ(texts(), "Quân sư|Bốn");
    client.click({20, 20});
    EXPECT_EQ(texts(), "");
    EXPECT_EQ(told, "ee");
}

}  // namespace
