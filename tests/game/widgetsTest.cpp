/*
 * Drives buttons, tabs, scroll bars, lists and other widgets through the pointer, wheel and clock
 * of a simulated client, and checks what they show and report. Most tests put a widget on the
 * stage, move the pointer at fixed coordinates and compare the picture on it or the letters its
 * handlers have added to heard. Order matters in that string, as it shows which handler ran first.
 * The sizes registered in the fixture enter the expected positions, so changing one changes the
 * numbers in the tests.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "client.h"
#include "com/zolt/frame.h"
#include "com/zolt/views/component/bitmapScale9Grid.h"
#include "com/zolt/views/component/comboBox.h"
#include "com/zolt/views/component/viewStack.h"
#include "globals/platformParam.h"
#include "net/message/tax.h"
#include "net/serviceManager.h"
#include "runtime/graphics.h"
#include "runtime/surface.h"
#include "screen.h"
#include "ui/component/backButtton.h"
#include "ui/component/buttonIcon.h"
#include "ui/component/buttonTab.h"
#include "ui/component/gameTextField.h"
#include "ui/component/pageButton.h"
#include "ui/kit/textTable.h"

namespace {

class Widgets : public testing::Test {
protected:
    Widgets() {
        for (const auto* name : {"button_scrollUpBtn_default", "button_scrollDownBtn_default"})
            Client::symbol(name, 14, 14);
        Client::symbol("button_scrollBar_default", 14, 13);
        Client::symbol("button_comboBox", 18, 18);
    }
    // The sound handler is static and one test's captures the fixture, so it must not stay behind.
    ~Widgets() override { Button::clickSound = {}; }
    template <class T>
    Ref<T> show(Ref<T> object, Point at = {}) {
        object->moveTo(at);
        client.stage->addChild(object);
        return object;
    }
    // Casting to a reference throws if the first child is no Bitmap, so a changed layout fails
    // loudly instead of giving a null picture.
    static const Picture* face(const Button& button) {
        return dynamic_cast<const Bitmap&>(*button.childAt(0)).picture().get();
    }

    Client client;
    static Ref<Picture> picture() { return make<Picture>(Pixels(40, 20)); }
    // Four separate objects of equal size: the tests compare addresses, not pixels.
    const Ref<Picture> up = picture(), over = picture(), down = picture(), off = picture();
    std::string heard;
};

}  // namespace

TEST_F(Widgets, buttonsShowWhatThePointerDoes) {
    const auto button = show(make<Button>(ButtonPictures{up, over, down, off}));
    Stage& stage = *client.stage;
    stage.pointerMove({5, 5});
    EXPECT_EQ(face(*button), over.get());
    stage.pointerDown({5, 5});
    EXPECT_EQ(face(*button), down.get());
    stage.pointerUp({5, 5});
    EXPECT_EQ(face(*button), over.get());
    stage.pointerMove({500, 500});
    EXPECT_EQ(face(*button), up.get());
    button->enable(false);
    EXPECT_EQ(face(*button), off.get());
    // Swapping pictures must not wake a disabled button. Afterwards the picture called over is its
    // resting face, as the pointer is far away at 500, 500.
    button->resetBgBitmapData({.up = over});
    EXPECT_EQ(face(*button), off.get());
    EXPECT_EQ(button->alpha, 0.4);
    button->enable(true);
    EXPECT_EQ(face(*button), over.get());
    EXPECT_EQ(button->alpha, 1);
}

// A reply says what a button may do while the press before it still locks it, and its cell may have gone by the end.
TEST_F(Widgets, aLockOutlastsWhatRepliesSayMeanwhile) {
    auto button = show(make<Button>(ButtonPictures{up, over, down, off}, [this](Button&) { heard += 'c'; }));
    const auto click = [&] { client.click({5, 5}); };
    // Two locks are held at once, and what enable says meanwhile is only remembered. The button
    // wakes when the last lock goes, so the first click is lost and the second gives the single c.
    auto first = button->off(), second = button->off();
    button->enable(false);
    button->enable(true);
    click();
    first.reset();
    EXPECT_FALSE(button->enable());
    EXPECT_EQ(face(*button), off.get());
    second.reset();
    EXPECT_EQ(face(*button), up.get());
    click();
    EXPECT_EQ(heard, "c");

    // The other way round: a button disabled during the lock stays disabled after it.
    first = button->off();
    button->enable(false);
    first.reset();
    EXPECT_FALSE(button->enable());

    // A group of buttons shares one lock. The first button leaves while it holds, and one that
    // joins late is locked at once and released with the group.
    ButtonLock lock;
    lock.add(*button);
    first = lock.off();
    button->removeFromParent();
    button = show(make<Button>(ButtonPictures{up, over, down, off}));
    lock.add(*button);
    EXPECT_FALSE(button->enable());
    first.reset();
    EXPECT_TRUE(button->enable());
}

TEST_F(Widgets, plainButtonsAreDimmedWhilePressed) {
    const auto button = show(make<Button>(ButtonPictures{up}));
    client.stage->pointerDown({5, 5});
    EXPECT_TRUE(button->hasEffect("half"));
    client.stage->pointerUp({5, 5});
    EXPECT_FALSE(button->hasEffect("half"));
    client.stage->pointerMove({500, 500});
    EXPECT_FALSE(button->hasEffect("light"));
}

// A click runs its handler and then the sound. The second click comes too soon for another sound,
// the one after 210 is heard, and the next again is not. A disabled button still reports the
// pointer with o but does not run its click, so the string ends in 1o.
TEST_F(Widgets, clicksRunTheirHandlersAndSoundOnceInAWhile) {
    Button::clickSound = [this] { heard += '*'; };
    const auto handler = [this](Button& button) { heard += char('0' + button.id); };
    const auto one = show(make<Button>(ButtonPictures{up}, handler)),
               two = show(make<Button>(ButtonPictures{up}, handler), {100, 0});
    one->id = 1;
    two->id = 2;
    two->onOverHandler = [this](Button&) { heard += 'o'; };
    client.click({5, 5});
    client.click({105, 5});
    client.after(210);
    client.click({105, 5});
    two->enable(false);
    client.click({5, 5});
    client.click({105, 5});
    EXPECT_EQ(heard, "1*o22*1o");
}

// By its second half the next offer may stand there.
TEST_F(Widgets, aDoubleClickOrdersOnceAndIsTwoClicksWhereItOrdersNothing) {
    FakeNetwork network;
    const Call note = [this] { heard += 'x'; }, order = [&] {
        note();
        send(CG_Tax_RewardMessage{});
    };
    const auto cell = [this](const Call& click) {
        const auto made = make<Container>();
        made->addChild(make<Bitmap>(up));
        made->onClick(click);
        return made;
    };
    const auto list = make<Container>();
    // The handler replaces the very cell that was clicked, so the second half of a double click
    // lands on a new object and must still be held back.
    const Call refill = [&] {
        list->removeChildren();
        list->addChild(cell([&] {
            order();
            refill();
        }));
    };
    refill();
    const auto pager = make<PageButton>([&](int) { order(); });
    pager->set(9, 9);
    const auto lines = make<TextTable>(TableLook{.columns = {{"", 100}}, .pager = {}});
    lines->show({{.cells = {""}, .actions = {{"x", note}}}});
    const auto table = make<Container>();
    table->addChild(lines);
    const Button& button = *allOf<Button>(*lines).front();
    // The table's button is brought under 5, 5, where the clicks go. The lines move inside a
    // container because show sets the position of the object it is given.
    lines->moveTo(Point{5, 5} - button.toStage()(button.content()).centre());
    const struct {
        const char* pressed;
        Ref<Container> object;
        const char* expected;
    } cases[]{{"a button", make<Button>(ButtonPictures{up}, [&](Button&) { order(); }), "xx"},
              {"a cell", cell(order), "xx"},
              {"what makes room for the next", list, "xx"},
              {"what orders a moment later", cell([&] { after(wholeRun(), 50, order); }), "xx"},
              {"what only moves a table's lines", table, "xx"},
              {"a counter", cell(note), "xxxxx"},
              {"an arrow that asks for the next page", pager, "xxxxx"}};
    for (const auto& [pressed, object, expected] : cases) {
        SCOPED_TRACE(pressed);
        show(object);
        // Clicks fall at 0, 150, 250, 750 and 900. What orders hears those at 0 and 750, hence xx;
        // a counter or a page arrow hears all five. Requests are answered after each pause, so an
        // open request is not what holds the others back.
        for (const double pause : {150, 100, 500, 150, 500}) {
            client.click({5, 5});
            client.after(pause);
            while (!network.open.empty()) network.reply(0, Reply().tell(GC_Tax_InfoMessage{}));
        }
        EXPECT_EQ(std::exchange(heard, ""), expected);
        object->removeFromParent();
    }
}

TEST_F(Widgets, aSelectedTabIgnoresClicks) {
    const auto tab = show(make<ButtonTab>(ButtonPictures{up}, [this](Button&) { heard += 'x'; }));
    tab->selectedBgBtmData(over);
    tab->selected(true);
    EXPECT_EQ(face(*tab), over.get());
    client.click({5, 5});
    EXPECT_EQ(heard, "");
    tab->selected(false);
    // The tab selects itself inside its own click, with the pointer still on it, and must lose its
    // highlight all the same.
    tab->clickCallback = [&](Button&) { tab->selected(true); };
    client.click({5, 5});
    EXPECT_TRUE(tab->selected());
    EXPECT_FALSE(tab->hasEffect("light"));
}

// A selected tab must still notice the pointer leaving, or whoever was told of its coming would
// wait for the end.
TEST_F(Widgets, aTabThatIsChosenUnderThePointerIsToldWhenThatLeaves) {
    const auto tab = show(make<ButtonTab>(ButtonPictures{up}));
    tab->onOverHandler = [this](Button&) { heard += 'o'; };
    tab->onOutHandler = [this](Button&) { heard += 'x'; };
    client.stage->pointerMove({5, 5});
    tab->selected(true);
    client.stage->pointerMove({500, 500});
    EXPECT_EQ(heard, "ox");
}

// The special way serves one click, then the usual one returns. Showing the button again without a
// special way also drops one that was not used, hence the second d.
TEST_F(Widgets, theWayBackCanBeAnotherOnce) {
    const auto back = make<BackButtton>("FaceBackCityIcon", [this] { heard += 'd'; });  // which the content lacks
    back->show(*client.stage, {50, 50}, [this] { heard += 'o'; });
    client.click({55, 55});
    client.click({55, 55});
    back->show(*client.stage, {50, 50}, [this] { heard += 'o'; });
    back->show(*client.stage, {50, 50});
    client.click({55, 55});
    EXPECT_EQ(heard, "odd");
}

TEST_F(Widgets, anIconFollowsItsButtonAndACountdownStandsOnIt) {
    const auto plain = Client::symbol("plain", 10, 10), grey = Client::symbol("grey", 10, 10);
    const auto button = make<ButtonIcon>(ButtonPictures{.up = Client::symbol("skin", 100, 40)});
    button->updateIcons(plain, {}, grey, Point{3, 4});
    const auto& icon = static_cast<const Bitmap&>(*button->childAt(1));
    // Called through the base type, so the icon must follow even where only a Button is known.
    static_cast<Button&>(*button).enable(false);
    EXPECT_EQ(icon.picture(), grey);
    button->enable(true);
    EXPECT_EQ(icon.picture(), plain);
    EXPECT_EQ(icon.x, 3);
    // 61 seconds are 01:01. The label must not add to the button's height of 40, and at 0 the
    // prefix and suffix vanish too.
    button->timeText(61, {}, {.prefix = "(", .suffix = ")", .form = TimeForm::minutes});
    EXPECT_EQ(button->timerLabel->text(), "(01:01)");
    EXPECT_EQ(button->height(), 40);
    button->timeText(0);
    EXPECT_EQ(button->timerLabel->text(), "");
}

TEST_F(Widgets, textFieldsFitTheirHeight) {
    const auto field = make<GameTextField>();
    double seen = 0;
    field->changed = [&](GameTextField& changed) { seen = changed.height(); };
    field->mytext("a\nb");
    EXPECT_EQ(seen, field->textHeight() + 4);
    EXPECT_EQ(field->numLines(), 2);
    EXPECT_FALSE(field->hasEffect("outline"));  // a phone
    // The device is looked at when a field is made, so a new one is needed here. The setting is
    // global and is put back for later tests.
    PlatformParam.device = PlatformParam.D_PC;
    EXPECT_TRUE(make<GameTextField>()->hasEffect("outline"));
    PlatformParam.device = PlatformParam.D_MOBI;
}

TEST_F(Widgets, scrollBarsKeepTheirRange) {
    const auto bar = show(make<ScrollBar>());
    std::vector<double> sent;
    bar->on(ScrollBar::SCROLL, [&](const Event& event) { sent.push_back(std::any_cast<double>(event.data)); });
    bar->height(100);
    // At the end the thumb stands at 60, which is 14 for the upper button plus 46. Positions are
    // kept within 0 and 46, the upper button goes back 20 to 26, and a drag from 50 to 40 takes 10
    // more, even with the pointer beside the bar. After release nothing is sent. A height of 40
    // leaves no room to scroll.
    EXPECT_EQ(bar->maxScrollPosition(), 46);
    bar->scrollPosition(-5);
    bar->scrollPosition(99);
    EXPECT_EQ(bar->bar->y, 60);
    bar->downBtn->clickCallback(*bar->downBtn);
    bar->upBtn->clickCallback(*bar->upBtn);
    client.stage->pointerDown({5, 50});
    client.stage->pointerMove({300, 40});
    client.stage->pointerUp({300, 40});
    client.stage->pointerMove({300, 90});
    EXPECT_EQ(sent, (std::vector<double>{0, 46, 46, 26, 16}));
    bar->height(40);
    EXPECT_EQ(bar->maxScrollPosition(), 0);
    EXPECT_FALSE(bar->bar->visible);
}

TEST_F(Widgets, aContentScrollsByBarWheelAndFinger) {
    const auto view = show(make<ScrollContainer>(100, 100, make<ScrollBar>()));
    EXPECT_FALSE(view->vScrollBar()->visible);
    for (int i = 0; i < 10; ++i) {
        const auto row = make<Button>(ButtonPictures{up}, [this](Button&) { heard += 'x'; });
        row->y = i * 30;
        view->addMyChild(row);
    }
    view->updateDisplayList();
    // Ten rows 30 apart and 20 high end at 290, less the 100 in view. The bar's own range is 46,
    // so its middle at 23 means 95 here, and a wheel step takes 30 off.
    EXPECT_EQ(view->maxScrollPosition(), 190);
    view->vScrollBar()->scrollPosition(23);
    EXPECT_NEAR(view->scrollPosition(), 95, 1e-6);
    client.stage->wheel({5, 5}, 1);
    EXPECT_NEAR(view->scrollPosition(), 65, 1e-6);

    view->scrollPosition(0);
    // The row pressed at 65 has moved with the finger and lies under it again at 35, so only the
    // drag itself can tell that this was no click.
    client.stage->pointerDown({5, 65});
    client.stage->pointerMove({5, 35});
    client.stage->pointerUp({5, 35});
    EXPECT_EQ(view->scrollPosition(), 30);
    EXPECT_EQ(heard, "");  // the finger moved the list, it did not press what lay beneath it
    client.click({5, 65});
    EXPECT_EQ(heard, "x");
}

TEST_F(Widgets, comboBoxesKeepAChoice) {
    const auto box = show(make<ComboBox>(), {100, 100});
    box->on(event::CHANGE, [this] { heard += '!'; });
    // A choice beyond the list is kept within it: 5 of three entries becomes 2. With nothing
    // chosen, a new list selects its first entry.
    box->selectedIndex(5);
    box->dataProvider({"one", "two", "<b>three</b>"});
    EXPECT_EQ(box->selectedIndex(), 2);
    EXPECT_EQ(box->selectedLabel(), "three");
    box->selectedIndex(-7);
    EXPECT_EQ(box->selectedLabel(), "");
    box->dataProvider({"one", "two"});
    EXPECT_EQ(box->selectedLabel(), "one");

    client.click({110, 110});
    ASSERT_TRUE(box->isOpen());
    client.click({110, 134 + 23 + 5});  // the second row, one pixel beneath the box
    EXPECT_FALSE(box->isOpen());
    EXPECT_EQ(box->selectedLabel(), "two");
    // Choosing the same row again is no change. One mark in all also shows that choices set by
    // code were not reported.
    client.click({110, 110});
    client.click({110, 134 + 23 + 5});
    EXPECT_EQ(heard, "!");
    client.click({110, 110});
    client.click({600, 500});
    EXPECT_FALSE(box->isOpen());
    client.click({110, 110});
    client.stage->removeChild(box);
    EXPECT_FALSE(box->isOpen());

    // Free text stands for no entry, and an empty list leaves it alone.
    box->htmlText("other");
    EXPECT_EQ(box->selectedIndex(), -1);
    box->dataProvider({});
    EXPECT_EQ(box->selectedLabel(), "other");
}

TEST_F(Widgets, nineSlicesKeepTheirCorners) {
    Pixels pixels(5, 5, 0xFF0000FF);
    for (const auto& [x, y] : {std::pair{0, 0}, {4, 0}, {0, 4}, {4, 4}}) pixels.at(x, y) = 0xFFFF0000;
    const auto frame = make<BitmapScale9Grid>(make<Picture>(pixels), 1, 1, 4, 4);
    frame->width(40);
    EXPECT_EQ(frame->height(), 5);
    frame->height(20);
    Surface surface(40, 20);
    frame->render(surface.canvas());
    const Pixels drawn = surface.pixels();
    EXPECT_EQ(drawn.at(0, 0), 0xFFFF0000);
    EXPECT_EQ(drawn.at(39, 19), 0xFFFF0000);
    // Plain stretching by 8 and 4 would spread the corner pixel over 3, 3; here the corner stays
    // one pixel wide and the middle colour shows.
    EXPECT_EQ(drawn.at(3, 3), 0xFF0000FF);
}

TEST_F(Widgets, aViewStackShowsOnePage) {
    const auto stack = make<ViewStack>();
    for (int i = 0; i < 5; ++i) stack->add(make<Container>());
    // The first page shows without being chosen, and choosing another hides it.
    EXPECT_TRUE(stack->childAt(0)->visible);
    stack->selectedIndex(3);
    for (int i = 0; i < 5; ++i) EXPECT_EQ(stack->childAt(i)->visible, i == 3);
}
