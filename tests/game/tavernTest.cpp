/*
 * Tests the recruitment window, panel 8, and the tutorial arrow that points into it. The base
 * fixture opens the panel, which leaves its requests waiting in the fake network; a test answers
 * them or uses them up, then feeds messages, clicks and time. The lesson fixture adds two heroes
 * and finds the hire button, whose place on the stage is written into the guide's table, so the
 * arrow can be compared with the real control.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/gameConfig.h"
#include "globals/userData.h"
#include "net/message/pub.h"
#include "screen.h"
#include "ui/common/newGuide.h"
#include "ui/component/buttonIcon.h"
#include "ui/kit/panel.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/scene/sceneType.h"

namespace {

class Tavern : public GameDataTest {
protected:
    Tavern() {
        UserData.activityList = {329};  // crazy recruitment
        UIManager::init();
        UIManager::openPanel(8);
    }
    const Container& window() { return *UIManager::getPanelByID(8); }
    Client client;
    FakeNetwork network;
};

TEST_F(Tavern, whatASealedHeroHasBroughtIsCountedOnce) {
    network.reply(0, Reply().tell(GC_Pub_ListMessage{.soulItems = {{7, 10910, 36}}}));  // knows of him already
    while (!network.open.empty()) network.reply(0, Reply());
    // The list has already told of 36 souls. The 1 that arrives now must not be added to make 37;
    // the window asks for a fresh list instead, and for nothing else.
    arrives(GC_Pub_RecruitmentMessage{.soulItem = {7, 10910, 1}});
    EXPECT_NE(textsOn(window()).find("|36|"), std::string::npos) << textsOn(window());
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_Pub_ListMessage::type);
    for (const double shown : {1000, 400}) client.after(shown);  // what he has got flies away
}

TEST_F(Tavern, crazyRecruitmentIsAskedForAlsoAfterARefusedList) {
    // The list is refused with -7, yet the next request must still go out.
    network.reply(0, Reply().id(GC_Pub_ListMessage::type).ints({-7}));
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_Pub_Crazy_InfoMessage::type);
}

class TavernLesson : public Tavern {
protected:
    TavernLesson() {
        readRow("app_hero.csv", {{0, "154005"}});
        GameConfig.openNewGuide = true;
        UserData.newGuidIndex = 1;
        SceneType.curType = SceneType.MAIN;
        while (!network.open.empty()) network.reply(0, Reply());
        arrives(GC_Pub_ListMessage{.heroes = {{Long::of(int64_t{1}), 154005}, {Long::of(int64_t{2}), 154005}}});
        // The buttons are searched by their place, so this time has to pass first.
        client.after(2000);  // the window has come down
        const auto buttons = allOf<Button>(window());
        // The hire button is known only by its place; if it is moved in the window, this point has
        // to move with it.
        hire = *std::ranges::find(buttons, Point{540, 245}, [](const auto* one) { return Point{one->x, one->y}; });
    }
    ~TavernLesson() override {
        GameConfig = {};
        UserData = {};
    }
    // Makes a guide row for lesson 1 whose columns 5 and 6 are the centre of the control in stage
    // coordinates, cut to whole numbers. The control must already stand where it will be during
    // the test.
    static Cells arrowAt(const DisplayObject& control) {
        const Point at = control.toStage()(control.content()).centre();
        return {{1, "1"}, {5, std::to_string(int(at.x))}, {6, std::to_string(int(at.y))}, {9, "1"}};
    }
    const Button* hire;
    NewGuide& guide = NewGuide::getInstance();
};

TEST_F(TavernLesson, whoLooksAtAnotherHeroIsStillShownWhereToHire) {
    // The second row has no place of its own, so a lesson that wrongly moved on would show in what
    // pointsAt() gives.
    readRows("app_newGuide.csv", {arrowAt(*hire), {{1, "1"}, {9, "1"}}});
    guide.toStepGuide(1);
    client.after(500);
    const auto pointed = guide.pointsAt();
    client.click(*allOf<PubHeroItem>(window())[1]);
    EXPECT_EQ(guide.pointsAt(), pointed);
    client.click(*allOf<ButtonIcon>(window())[0]);  // calls others
    network.reply(0, Reply().tell(GC_Pub_ListMessage{.heroes = {{Long::of(int64_t{3}), 154005}}}));
    EXPECT_EQ(guide.pointsAt(), pointed);
}

TEST_F(TavernLesson, whoHiresAtOnceIsNotLedToPayForASecondHero) {
    // The rows lead from the first hero to the hire button and then on. Hiring while the arrow is
    // still on the hero must skip the second row, or the player would be led to hire again.
    readRows("app_newGuide.csv", {arrowAt(*allOf<PubHeroItem>(window())[0]), arrowAt(*hire), {{1, "1"}, {9, "1"}}});
    for (const bool isLost : {false, true}) {
        guide.toStepGuide(1, 0, true);
        client.after(500);
        client.click(*hire);
        // Here the answer to the hiring is lost, and only a new list with another hero shows that
        // something has changed. The arrow must stay away from the button in this case too.
        if (isLost) {
            network.answer(0, {.error = "lost"});
            arrives(GC_Pub_ListMessage{.heroes = {{Long::of(int64_t{3}), 154005}}});
        } else {
            network.reply(0, Reply().tell(GC_Pub_RecruitmentMessage{.heroId = Long::of(int64_t{1})}));
        }
        ASSERT_TRUE(guide.pointsAt());
        EXPECT_GT(distance(*guide.pointsAt(), hire->toStage()(hire->content()).centre()), 50) << isLost;
    }
}

TEST_F(Tavern, aCardThatHasRunOutIsToldBeforeARefreshMayCostAgain) {
    while (!network.open.empty()) network.reply(0, Reply());
    press(window(), 6);  // to the crazy recruitment
    arrives(GC_Pub_Crazy_StartMessage{{.left = Long::of(int64_t{60'000})}});
    client.after(60'000);
    EXPECT_NE(textsOn(*Global.game->topLayer), "");
    constexpr uint32_t TOP_TIER = 3;
    // The card's 60 seconds are over and the tip is on the top layer. For the moment press()
    // throws, as the button cannot be pressed; 2 seconds later it can be again.
    EXPECT_THROW(press(window(), TOP_TIER), std::logic_error);
    client.after(2000);
    EXPECT_NO_THROW(press(window(), TOP_TIER));
}

}  // namespace
