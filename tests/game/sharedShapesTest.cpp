/*
 * Checks the building blocks that windows share, from movement on opening and closing through
 * polling and a ladder of tiers to text rows and cards, and the dropping of heroes. Small panels
 * under the ids 9201 to 9204 count calls or keep the last value they were given, so a test can
 * read from their fields what the shared code did. Tests move the clock with client.after, which
 * lets them step in halfway through a movement.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/common/dropHero.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/flipCard.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/textRow.h"
#include "ui/kit/tierLadder.h"
#include "ui/kit/zoomInPanel.h"
#include "util/heroUtil.h"
#include "vo/legendVo.h"

namespace {

// Derives from the window under test, and its Id gives each instantiation a panel of its own. The
// counter shows how often the base's leaving ends in clear().
template <class Base, uint32_t Id>
struct Moving final : Base {
    Moving() : Base({.panelId = Id, .isMask = true}) {}
    void clear() override { ++cleared; }
    int cleared = 0;
};
using Zooming = Moving<ZoomInPanel, 9201>;
using Sliding = Moving<DropInPanel, 9202>;
const PanelEntry<Zooming> zooming{"testZooming"};
const PanelEntry<Sliding> sliding{"testSliding"};

using Invitation = Empty<32001>;
struct Invited final : BasePanel {
    Invited() : BasePanel({.panelId = 9203}) {}
    void update(const Invitation&) { ++filled; }
    int filled = 0;
};
const PanelEntry<Invited> invited{"testInvited"};
const Layouts<Invitation> invitation;
const OpenOnReply<&Invited::update> onInvitation;

struct Ladder final : TierLadder {
    Ladder() : TierLadder({.panelId = 9204}, {.prefix = "test_", .boxes = {{100, 180}, {240, 180}}}) {}
    void initChildUI() override { buildLadder(); }
    void take(int, const Tier& tier) override { bought = tier.shopId; }
    void showDetails(int place, const Tier&) override { looksAt = place; }
    using TierLadder::showTiers;
    int bought = 0, looksAt = 0;
};
const PanelEntry<Ladder> ladder{"testLadder"};

class SharedShapes : public testing::Test {
protected:
    SharedShapes() { UIManager::init(); }
    ~SharedShapes() override { UserData = {}; }
    Client client;
    FakeNetwork network;
};

TEST_F(SharedShapes, aLeavingWindowLeavesAloneWhatHasOpenedSince) {
    auto* const window = openPanel<Zooming>();
    client.after(800);
    const Box full = window->bounds();
    UIManager::closePanel(*window);
    // After a hundred milliseconds the window is still on its way out when it opens again. clear()
    // must have run once, and the old movement must neither take the window off the stage nor
    // leave it small.
    client.after(100);
    openPanel<Zooming>();
    client.after(800);
    EXPECT_EQ(window->cleared, 1);
    EXPECT_TRUE(window->parent());
    EXPECT_EQ(window->bounds(), full);

    openPanel<Sliding>();
    client.after(100);
    openPanel<Zooming>();
    client.after(800);
    EXPECT_FALSE(panel<Sliding>()->parent());
    // Both windows use the mask, so the one that leaves must not take it away from the one that
    // came.
    EXPECT_TRUE(window->parent() && UIManager::gameMask()->parent());
}

TEST_F(SharedShapes, onlyTheAwaitedReplyOpensItsWindow) {
    auto& window = *panel<Invited>();
    arrives(Invitation{});
    EXPECT_FALSE(window.isOpened);
    Link{.replyOpens = 9203}();
    arrives(Invitation{});
    arrives(Invitation{});
    // Of three arrivals two reach update: the one that opens the window and the one that finds it
    // open. The first came before anything waited for it.
    EXPECT_EQ(window.filled, 2);
    UIManager::closePanel(window);
    // Opening has used up the waiting, so a later reply does not open again what the player
    // closed.
    arrives(Invitation{});
    EXPECT_FALSE(window.isOpened);

    awaitWindow(9203);
    sceneLife().end();
    arrives(Invitation{});
    EXPECT_FALSE(window.isOpened);

    awaitWindow(9203);
    openPanel<Ladder>();  // the player has changed his mind
    arrives(Invitation{});
    EXPECT_FALSE(window.isOpened);
}

TEST_F(SharedShapes, aPollKeepsItsBeat) {
    int asked = 0;
    Life scene;
    PollWhile waiting{5000, [&] { ++asked; }};
    for (int second = 0; second < 11; ++second) {
        // Holding again does not restart the interval: in eleven seconds it fires at about 5 and
        // 10, so twice. After holds(scene, false) ten more seconds add nothing.
        waiting.holds(scene);
        client.after(1000);
    }
    waiting.holds(scene, false);
    client.after(10000);
    EXPECT_EQ(asked, 2);
}

TEST_F(SharedShapes, onlyTheNextTierCanBeBought) {
    auto* const window = openPanel<Ladder>();
    const std::vector<Tier> tiers{{.shopId = 11}, {.shopId = 12}, {.shopId = 13}};
    // The number is the place of the next tier, counted from 0: 1 offers shopId 12. With 2 it
    // would be shopId 13, but the ladder has two boxes.
    window->showTiers(tiers, 1);
    Button& buy = *allOf<Button>(*window).back();
    ASSERT_TRUE(buy.enable());
    buy.clickCallback(buy);
    EXPECT_EQ(window->bought, 12);
    window->showTiers(tiers, 2);  // the third has no box
    EXPECT_FALSE(buy.enable());
}

TEST_F(SharedShapes, aLadderKeepsWhatWasChosenButSellsNothingBeforeItsStateIsHereAnew) {
    auto* const window = openPanel<Ladder>();
    const std::vector<Tier> tiers{{.shopId = 11}, {.shopId = 12}};
    window->showTiers(tiers, 0);
    const Button& buy = *allOf<Button>(*window).back();
    std::vector<View*> boxes = allOf<View>(*window);
    std::erase_if(boxes, [](const View* one) { return !one->handCursor; });
    const auto choose = [&](size_t place) {
        Event click(mouse::CLICK);
        boxes.at(place)->dispatch(click);
    };
    choose(1);
    UIManager::closePanel(*window);
    openPanel<Ladder>();
    EXPECT_EQ(window->looksAt, 1);
    // Place 0 is the next tier and was on sale before, but the reopened window waits for showTiers
    // before it sells.
    choose(0);
    EXPECT_FALSE(buy.enable());
    window->showTiers(tiers, 0);
    EXPECT_TRUE(buy.enable());
}

TEST_F(SharedShapes, aNameInARowIsNoMarkup) {
    const auto row = make<TextRow>(TextRowLook{.columns = {{}, {}, {.html = true}}});
    row->update({{1, "<b>Tào</b>", "<b>9</b>"}});
    EXPECT_EQ(textsOn(*row), "1|<b>Tào</b>|9");
}

TEST_F(SharedShapes, aDroppedHeroLeavesHisLegendBehind) {
    const HeroRef hero = HeroUtil::getItem(Long::of(int64_t{7}), 110001);
    UserData.curMapHeroInUse = {hero->id};
    UserData.legendOnHero[hero->id] = std::make_shared<LegendVo>();
    dropHero(hero->id);
    EXPECT_TRUE(UserData.hero.empty() && UserData.curMapHeroInUse.empty() && UserData.legendOnHero.empty());
    EXPECT_EQ(UserData.legendList.size(), 1u);
}

TEST_F(SharedShapes, onlyAListFromNowOnTellsWhichBondsADroppedHeroHasEnded) {
    const Long hero = Long::of(int64_t{7});
    const GC_Loading_HeroMessage earlier{{{.heroId = hero, .heroCode = 110001}}, {}};
    arrives(earlier);
    send(CG_Loading_HeroMessage{});
    // He is dropped while a question for the list is out. The late answer is the list from before
    // and would bring him back, so he is kept out and a new question goes out.
    dropHeroes({hero});
    Reply late = Reply().id(GC_Loading_HeroMessage::type).ints({1000});
    late.writeBytes(bodyOf(earlier).bytes());
    network.reply(0, late);
    EXPECT_TRUE(UserData.hero.empty()) << "it still names him";
    ASSERT_EQ(network.open.size(), 1u);
    EXPECT_EQ(network.type(0), CG_Loading_HeroMessage::type);
}

TEST_F(SharedShapes, aCardWithoutItsPictureCanBePressed) {
    int pressed = 0;
    // The Extent gives the card its size, as there is no picture to take it from; the click needs
    // that area to hit.
    const auto card = make<FlipCard>("lost", "lost", Extent{60, 70});
    card->onClick([&] { ++pressed; });
    client.stage->addChild(card);
    client.click(*card);
    EXPECT_EQ(pressed, 1);
}

}  // namespace
