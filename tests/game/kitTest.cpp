/*
 * Drives windows, cells, labels, fields, sequences and tabs through a test client and a fake
 * network, and checks what a player would see. The panels declared first are registered at
 * namespace scope and opened by their type; answers fed to FakeNetwork reach Asking and Listing
 * through their ReplyTo entries. Callbacks append to the one string told, which the Kit fixture
 * empties before each test, so a comparison checks the order and number of calls at once. Tests
 * move time by hand with client.after, in milliseconds.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "client.h"
#include "net/message/share.h"
#include "net/serviceManager.h"
#include "runtime/keys.h"
#include "screen.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/countField.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/sequence.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/texts.h"

namespace {

std::string told;

class Asking final : public BasePanel {
public:
    Asking() : BasePanel({.panelId = 9101}) {}
    void ask() override { send(CG_Share_InfoMessage{.shareId = 7}); }
    void update(const GC_Share_InfoMessage& reply, const CG_Share_InfoMessage& asked) {
        told += std::to_string(reply.shareId) + "/" + std::to_string(asked.shareId);
    }
};
const PanelEntry<Asking> asking{"testAsking"};
const ReplyTo<&Asking::update> onReply;

class Listing final : public BasePanel {  // filled by its reply, from the first tab and page on
public:
    Listing() : BasePanel({.panelId = 9103}) {}
    void ask() override { send(CG_Share_InfoMessage{.shareId = 8}); }
    // Asks for the first tab at each answer, even the one to a refresh, so keeping the player's
    // tab and page is left to the classes it calls.
    void update(const GC_Share_InfoMessage&) {
        tabs.choose(0);
        pager->refill(3);
        claim->enable(true);
    }
    TabGroup<> tabs;
    Ref<PageButton> pager;
    Ref<Button> claim;

private:
    void initChildUI() override {
        for (int i = 0; i < 2; ++i) tabs.add(tab({}));
        pager = put(make<PageButton>([](int) {}), {});
        claim = untilTold(button({}, [] {}));
    }
};
const PanelEntry<Listing> listing{"testListing"};
const ReplyTo<&Listing::update> onList;

class Dropping final : public DropInPanel {
public:
    Dropping() : DropInPanel({.panelId = 9102, .isMask = true}) {}
    void clear() override { told += 'c'; }
};
const PanelEntry<Dropping> dropping{"testDropping"};

class Kit : public testing::Test {
protected:
    // The member client is already built when UIManager::init runs. told outlives the fixture and
    // would carry one test's text into the next.
    Kit() {
        UIManager::init();
        told.clear();
    }
    Client client;
};

TEST_F(Kit, whatIsAskedForAnewFindsThePlayerWhereHeWas) {
    FakeNetwork network;
    const auto answer = [&] { network.reply(0, Reply().id(GC_Share_InfoMessage::type).ints({1000, 8})); };
    Listing& window = *openPanel<Listing>();
    answer();
    // Tab 1 and page 2 of 3 must survive the refresh, although update asks for tab 0 again.
    // Closing and opening anew must give tab 0 and page 1.
    window.tabs.choose(1);
    window.pager->set(2, 3);
    window.refresh();
    answer();
    EXPECT_EQ(window.tabs.selected(), 1);
    EXPECT_EQ(window.pager->curNum(), 2);
    UIManager::closePanel(window);
    openPanel<Listing>();
    answer();
    EXPECT_EQ(window.tabs.selected(), 0);
    EXPECT_EQ(window.pager->curNum(), 1);
    window.tabs.choose(1);
    window.tabs.all()[1]->visible = false;  // there are fewer now
    window.refresh();
    answer();
    EXPECT_EQ(window.tabs.selected(), 0);
}

TEST_F(Kit, whatWaitsForTheAnswerRestsAtEachOpening) {
    FakeNetwork network;
    // The first round leaves the window open, so the second opens one that is already open, and
    // the third one that was closed. Both must find the button disabled again.
    for (const bool isClosedBetween : {false, true, true}) {
        Listing& window = *openPanel<Listing>();
        EXPECT_FALSE(window.claim->enable());
        network.reply(0, Reply().id(GC_Share_InfoMessage::type).ints({1000, 8}));
        EXPECT_TRUE(window.claim->enable());
        if (isClosedBetween) UIManager::closePanel(window);
    }
}

TEST_F(Kit, aReplyReachesItsWindowOnlyWhileItIsOpen) {
    FakeNetwork network;
    const auto answer = [&](int left) { network.reply(0, Reply().id(23014).ints({1000, left})); };
    auto* const window = openPanel<Asking>();
    answer(1);
    window->refresh();
    UIManager::closePanel(*window);
    // This answers a request sent before the closing. Were it delivered, told would read 1/72/7.
    // The refresh after it must leave nothing waiting in network.open.
    answer(2);
    window->refresh();
    EXPECT_TRUE(network.open.empty());
    EXPECT_EQ(told, "1/7");
}

TEST_F(Kit, cellsLeafThroughAListOfAnyLength) {
    struct Cell : View {
        void update(int number) { shown = number; }
        void clear() { shown = -1; }
        int shown = 0;
    };
    const auto cells = make<PagedCells<Cell>>(
        CellGrid{.columns = 2, .rows = 2, .step = {10, 20}, .empty = EmptyCell::cleared, .pager = Point{0, 50}});
    const auto shown = [&] {
        std::vector<int> all;
        for (const auto& cell : cells->cells) all.push_back(cell->shown);
        return all;
    };
    // The callback is run directly, so a disabled arrow has to be skipped here. Arrow 0 leafs back
    // and 1 forward.
    const auto turn = [&](size_t arrow) {
        auto& button = *allOf<Button>(*cells).at(arrow);
        if (button.enable()) button.clickCallback(button);
    };
    using testing::ElementsAre;
    cells->show(std::vector{1, 2, 3, 4, 5, 6, 7, 8, 9});
    EXPECT_EQ(cells->cells[3]->x, 10);
    EXPECT_EQ(cells->cells[3]->y, 20);
    turn(0);
    EXPECT_THAT(shown(), ElementsAre(1, 2, 3, 4));
    // Nine numbers on four cells make three pages. Two turns reach the last, and the third finds
    // the arrow disabled.
    for (int i = 0; i < 3; ++i) turn(1);
    EXPECT_THAT(shown(), ElementsAre(9, -1, -1, -1));
    EXPECT_EQ(textsOn(*cells), "3/3");
    // The list shrinks from three pages to two while page 3 is open, so the cells fall back to the
    // last page left, which holds just 5.
    cells->show(std::vector{1, 2, 3, 4, 5}, Refill::samePage);
    EXPECT_THAT(shown(), ElementsAre(5, -1, -1, -1));
    cells->show(std::vector{6});
    EXPECT_THAT(shown(), ElementsAre(6, -1, -1, -1));
    EXPECT_EQ(textsOn(*cells), "1/1");
}

TEST_F(Kit, whatIsPressedShowsEvenWithoutItsPicture) {
    const auto view = make<View>();
    int presses = 0;
    const Call press = [&] { ++presses; };
    const auto button = view->button({.background = "missing_btn"}, press);
    const auto close = view->button({.at = {100, 0}, .background = "missing_closeBtn"}, press);
    const auto icon = view->clip({"MissingIcon", "nowhere"}, {200, 0});
    icon->onClick(press);
    const auto cell = view->put(make<View>(), {300, 0});
    cell->picture("missing_cellBg", {}, {80, 90});
    cell->picture("missing_mark", {500, 0});
    cell->onClick(press);
    EXPECT_TRUE(view->picture("missing_ground")->content().empty());
    EXPECT_TRUE(view->button({.background = ""}, press)->content().empty());  // bare on purpose
    EXPECT_EQ(cell->width(), 80);
    client.stage->addChild(view);
    for (const DisplayObject* one : std::initializer_list<const DisplayObject*>{&*button, &*close, &*icon, &*cell})
        client.click(*one);
    EXPECT_EQ(presses, 4);

    const auto known = Client::symbol("known_btn", 70, 20);
    button->resetBgBitmapData(ButtonPictures::named("known_btn"));
    button->resetBgBitmapData(ButtonPictures::named("missing_other"));
    EXPECT_EQ(button->width(), 70);
}

TEST_F(Kit, aWindowDropsInAndSlidesOut) {
    auto* const window = openPanel<Dropping>();
    EXPECT_LT(window->y, -300);
    client.after(800);
    EXPECT_EQ(window->y, 45);

    UIManager::closePanel(*window);
    EXPECT_FALSE(window->isOpened);
    EXPECT_TRUE(window->parent());
    client.after(100);
    EXPECT_EQ(told, "");
    // Opening in the middle of the slide runs the pending clear at once, and the slide that was
    // cut off must not clear or remove the window later.
    openPanel<Dropping>();  // comes back before it is gone
    EXPECT_EQ(told, "c");
    client.after(800);
    EXPECT_EQ(window->y, 45);
    EXPECT_TRUE(window->mouseChildren);

    UIManager::closePanel(*window);
    client.after(400);
    EXPECT_EQ(told, "cc");
    EXPECT_FALSE(window->parent());
}

TEST_F(Kit, aCountdownGoesOnAndEndsOnce) {
    const auto label = make<TimerLabel>("Còn lại: ");
    label->limit = 3600;
    // 3601 seconds lie above the limit of 3600 and show in red; two seconds later, 3599 no longer
    // does.
    label->countDown(3601, [] { told += 'e'; });
    EXPECT_EQ(label->text(), "Còn lại: 01:00:01");
    EXPECT_NE(label->htmlText().find("#ff0000"), std::string::npos);
    client.after(2000);
    EXPECT_EQ(label->text(), "Còn lại: 00:59:59");
    EXPECT_EQ(label->htmlText().find("#ff0000"), std::string::npos);
    // The clock jumps three seconds without a frame and one more passes: 3599 - 4 = 3595, or
    // 00:59:55. A label that counted its own ticks would lose the jump.
    client.frames.clock.sleep(3000);  // the lid was closed
    client.after(1000);
    EXPECT_EQ(label->text(), "Còn lại: 00:59:55");
    // Replaces the running countdown, whose callback must not add its e. Five seconds pass for a
    // count of two, to show that the end is told once.
    label->countDown(2, [] { told += 'E'; });
    for (int i = 0; i < 5; ++i) client.after(1000);
    EXPECT_EQ(told, "E");
    EXPECT_EQ(countdownText(2 * 86400 + 3 * 3600, TimeForm::days), "2 ngày 03:00:00");
    EXPECT_EQ(countdownText(3723, TimeForm::minutes), "62:03");
}

TEST_F(Kit, aCountKeepsToItsBounds) {
    const auto field =
        make<CountField>(CountField::Look{.most = 20}, [](int number) { told += std::to_string(number) + ","; });
    client.stage->addChild(field);
    auto* const input = allOf<TextField>(*field).at(0);
    for (const auto* typed : {"1", "5", "7", "x"}) {
        client.stage->focus(input);
        input->caret(99);
        client.stage->typed(typed);
    }
    EXPECT_EQ(field->value(), 20);
    const auto buttons = allOf<Button>(*field);
    buttons.at(1)->clickCallback(*buttons[1]);
    buttons.at(0)->clickCallback(*buttons[0]);
    EXPECT_EQ(field->value(), 19);
    client.stage->focus(input);
    // Both ways pass through a state below the least number, empty or 0. Putting 1 back too early
    // would turn the typed 5 into 15.
    for (const bool erases : {true, false}) {  // he corrects the least number to 5
        field->value(1);
        client.stage->keyDown('A', true);
        if (erases)
            client.stage->keyDown(key::Backspace);
        else
            client.stage->typed("0");
        client.stage->typed("5");
        EXPECT_EQ(field->value(), 5);
    }
    field->bounds(0, 0);
    EXPECT_EQ(field->value(), 0);
}

TEST_F(Kit, aSequenceEndsWithItsLife) {
    const auto card = make<Container>();
    Life life;
    const auto run = [&] {
        // The move ends at 200 ms and the wait at 300, so at 250 the card has arrived but r is not
        // told yet. The missing clip must not hold up the last step.
        play(life, {moving(*card, 0.2, {.x = 40}), waiting(100), playing({"Missing", "nowhere"}), [] { told += 'r'; }});
    };
    run();
    client.after(250);
    EXPECT_EQ(card->x, 40);
    EXPECT_EQ(told, "");
    client.after(150);
    EXPECT_EQ(told, "r");
    run();
    client.after(250);
    life.end();
    client.after(500);
    EXPECT_EQ(told, "r");
}

TEST_F(Kit, aClosedTabStaysClosed) {
    TabGroup tabs;
    for (int i = 0; i < 3; ++i) tabs.add(make<ButtonTab>(ButtonPictures{}));
    tabs.gate = [](int index) { return index != 2; };
    tabs.chosen = [](int index) { told += std::to_string(index); };
    // Tab 1 is chosen, 2 is refused by gate without a call of chosen, and 0 is chosen, so told
    // reads 10.
    for (const size_t i : {1, 2, 0}) tabs.all()[i]->clickCallback(*tabs.all()[i]);
    EXPECT_EQ(told, "10");
    EXPECT_TRUE(tabs.all()[0]->selected());
    EXPECT_FALSE(tabs.all()[1]->selected());
}

}  // namespace
