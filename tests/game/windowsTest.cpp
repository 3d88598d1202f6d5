/*
 * Checks how windows and scenes open, close, cover and replace one another while a Client stands.
 * The small panels and scenes write letters into the shared string told when they are built,
 * opened, cleared, entered or left, so that one comparison settles both what happened and in which
 * order. The entries at namespace scope are constructed before any test runs; the fixture then
 * starts UIManager and empties told. Windows are opened by type or by number, and client.after
 * lets time pass for what they have scheduled.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <numeric>

#include "client.h"
#include "com/zolt/events/eventManager.h"
#include "net/dispatch.h"
#include "net/message/token.h"
#include "ui/kit/panel.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/scene.h"
#include "ui/map/battlefield.h"

namespace {

std::string told;

// Writes i when its children are built, NAME once BasePanel::open has returned, and c with NAME
// when it is cleared: iPcP means that Plain was built, opened and cleared. ID has to differ from
// class to class, since UIManager finds a window by it.
template <char NAME, uint32_t ID, bool MASK = false, bool POP = false>
class Window : public BasePanel {
public:
    Window() : BasePanel({.panelId = ID, .isMask = MASK, .isPopType = POP}) {}
    void initChildUI() override { told += 'i'; }
    void open(bool centre) override {
        BasePanel::open(centre);
        told += NAME;
    }
    void clear() override {
        told += 'c';
        told += NAME;
    }
    Button& closeButton() { return *_closeButton; }
};
using Plain = Window<'P', 9001>;
using Modal = Window<'M', 9002, true>;
using ModalPop = Window<'Q', 9003, true, true>;
using Pop = Window<'O', 9004, false, true>;
const PanelEntry<Plain> plain{"testPlain"};
const PanelEntry<Modal> modal{"testModal"};
const PanelEntry<ModalPop> modalPop{"testModalPop"};
const PanelEntry<Pop> pop{"testPop"};
using Seasonal = Window<'S', 9005>;
// The 413 ties the window to an activity: openPanel gives nullptr until initActiveUI has been
// handed that number.
const PanelEntry<Seasonal> seasonal{"testSeasonal", 413};

class Answered : public Window<'A', 9006> {
public:
    void update(const GCGetTokenMessage& state) { told += std::to_string(state.armyOrder); }
};
const PanelEntry<Answered> answered{"testAnswered"};
const ReplyTo<&Answered::update> onTokens;

template <char NAME>
class Place : public Scene {
public:
    void enter() override {
        told += 'e';
        told += NAME;
        // Bound to current, so the timer ends with the stay in this scene and writes no ! into the
        // next one.
        after(current, 100, [] { told += '!'; });
    }
    void exit() override {
        told += 'x';
        told += NAME;
    }
    void clear() override {
        told += 'c';
        told += NAME;
    }
};
const SceneEntry<Place<'1'>> first{901};
const SceneEntry<Place<'2'>> second{902};

class Windows : public testing::Test {
protected:
    // The member client already stands when init runs. told is shared by the tests and has to be
    // emptied for each.
    Windows() {
        UIManager::init();
        told.clear();
    }
    int depth(const DisplayObject* object) const { return Global.game->panelLayer->childIndex(*object); }
    Client client;
};

}  // namespace

TEST_F(Windows, areBuiltOnceAndCentred) {
    auto* const window = openPanel<Plain>();
    EXPECT_EQ(told, "iP");
    EXPECT_EQ(window->x, 182);
    EXPECT_EQ(depth(window), 0);
    window->x = 7;
    // The second opening adds a P but no i, and with centre false the 7 set by hand stays.
    UIManager::openPanel(9001, false);
    EXPECT_EQ(window->x, 7);
    EXPECT_EQ(told, "iPP");
    UIManager::closePanel(9001);
    // Closing a closed window does nothing, so told gets a single cP.
    UIManager::closePanel(9001);
    EXPECT_EQ(told, "iPPcP");
    EXPECT_EQ(window->parent(), nullptr);
    EXPECT_EQ(UIManager::getPanelByID(4711), nullptr);
}

TEST_F(Windows, closeEachOtherUnlessTheyPopUp) {
    openPanel<Plain>();
    openPanel<Pop>();
    EXPECT_EQ(UIManager::hasOpenedNum(), 2);
    openPanel<Modal>();
    // Plain and Pop stay open together because Pop pops up. Modal does not, so both are cleared
    // (cPcO) before it is even built.
    EXPECT_EQ(told, "iPiOcPcOiM");
    EXPECT_EQ(UIManager::hasOpenedNum(), 1);
}

TEST_F(Windows, shareOneMaskBeneathTheTopmostModal) {
    auto* const below = openPanel<Modal>();
    auto* const above = openPanel<ModalPop>();
    const auto* const mask = UIManager::gameMask();
    // The one mask lies directly under the topmost modal and moves down to the next when that
    // closes. Pop brings no mask, so opening it leaves the mask where it was.
    EXPECT_EQ(depth(mask) + 1, depth(above));
    UIManager::closePanel(*above);
    EXPECT_EQ(depth(mask) + 1, depth(below));
    auto* const free = openPanel<Pop>();
    EXPECT_LT(depth(mask), depth(below));
    EXPECT_LT(depth(below), depth(free));
    UIManager::closePanel(*below);
    // Pop is still open, but no modal is, and the mask leaves the layer.
    EXPECT_EQ(mask->parent(), nullptr);
}

TEST_F(Windows, closeByTheirButtonWithAOneTimeCallback) {
    auto* const window = openPanel<Plain>();
    int called = 0;
    window->closeCallback([&] { ++called; });
    // Belongs to the first showing, which the button ends before the 100 ms are over, so late must
    // not turn up in told.
    after(window->shown, 100, [] { told += "late"; });
    for (int i = 0; i < 2; ++i) {
        window->closeButton().clickCallback(window->closeButton());
        EXPECT_FALSE(window->isOpened);
        openPanel<Plain>();
    }
    client.after(200);
    // The button closed the window twice; the callback was used up by the first time.
    EXPECT_EQ(called, 1);
    EXPECT_EQ(told, "iPcPPcPP");
}

TEST_F(Windows, ofAnActivityComeWithIt) {
    EXPECT_EQ(openPanel<Seasonal>(), nullptr);
    UIManager::initActiveUI({7, 413});
    const auto* const made = panel<Seasonal>();
    ASSERT_NE(made, nullptr);
    UIManager::initActiveUI({});
    // A list without 413 does not take away a window that has already been made.
    EXPECT_EQ(UIManager::getPanelByID(9005), made);
}

TEST_F(Windows, hearRepliesWhileTheyAreShown) {
    // The 7 is the field that arrives as armyOrder. Only the reply before the closing reaches
    // update, hence one 7 in front of cA.
    const auto reply = [] {
        GameByteArray body;
        body.writeInt(0);
        body.writeShort(GCGetTokenMessage::type);
        for (const int field : {1000, 7, 0, 0, 0}) body.writeInt(field);
        receiveAll(body, {});
    };
    auto* const window = openPanel<Answered>();
    told.clear();
    reply();
    UIManager::closePanel(*window);
    reply();
    EXPECT_EQ(told, "7cA");
}

TEST_F(Windows, noTwoClaimOneNumber) {
    // With activities 1 to 20000 running together, windows that depend on different ones are
    // present at once, and a number used twice shows.
    std::vector<int32_t> activities(20'000);
    std::iota(activities.begin(), activities.end(), 1);
    UIManager::initActiveUI(activities);
    EXPECT_THAT(UIManager::doubledIds(), testing::IsEmpty());
}

TEST_F(Windows, anActivitysIconFindsItsWindowWhenNoOtherActivityRuns) {
    UIManager::initActiveUI({244, 251, 254, 300, 376});
    for (const uint32_t window : {161, 169, 186, 338, 508}) EXPECT_TRUE(UIManager::getPanelByID(window)) << window;
}

TEST_F(Windows, theRangeOfATowerFollowsTheBattlefield) {
    Global.battlefield->moveTo({-120, 40});
    UIManager::showTowerAttackRange({300, 200}, 50);
    const Box drawn = Global.game->panelLayer->content();
    // 300 - 120 = 180 and 200 + 40 = 240: the range is given on the battlefield but drawn in the
    // panel layer.
    EXPECT_NEAR(drawn.centre().x, 180, 0.01);
    EXPECT_NEAR(drawn.centre().y, 240, 0.01);
    EXPECT_NEAR(drawn.height / drawn.width, 0.9, 0.01);
    // The drawing must not catch the mouse.
    EXPECT_EQ(client.stage->under({180, 240}), nullptr);
    UIManager::hideTowerAttackRange();
    EXPECT_TRUE(Global.game->panelLayer->content().empty());
}

TEST_F(Windows, scenesFollowEachOther) {
    openPanel<Plain>();
    told.clear();
    EXPECT_EQ(SceneManager::getSceneByID(901), nullptr);
    auto& one = enterScene<Place<'1'>>();
    EXPECT_EQ(told, "cPe1");
    SceneManager::enter(901);
    // Neither entering 901 again nor asking for this scene changes anything: curType stays 901 and
    // told gets no letter.
    SceneManager::enter(SceneType.DRILL_SCENE);
    EXPECT_EQ(SceneType.curType, 901);
    EXPECT_EQ(one.parent(), Global.game->sceneLayer.get());
    SceneManager::enter(902);
    // The old scene is cleared (c1) and left (x1) before the new one is entered (e2).
    EXPECT_EQ(told, "cPe1c1x1e2");
    EXPECT_EQ(one.parent(), nullptr);
    client.after(100);
    EXPECT_EQ(told, "cPe1c1x1e2!");  // only the second scene's
}
