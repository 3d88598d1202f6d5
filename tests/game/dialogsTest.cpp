/*
 * Drives the questions, notices, error bar, tooltips and network notices through a simulated
 * client. A test shows something, moves the clock or the pointer, and reads back which texts stand
 * on the top layer and which callbacks ran. Callbacks leave their mark by appending a letter to
 * one shared string, so its content gives both their number and their order. Time passes only
 * through the client, which makes the limits in milliseconds exact.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "client.h"
#include "manager/link/equipment.h"
#include "manager/tooltipManager.h"
#include "net/networkView.h"
#include "screen.h"
#include "ui/common/autoTip.h"
#include "ui/common/errorTip.h"
#include "ui/common/networkNotices.h"
#include "ui/component/tickBox.h"
#include "ui/kit/ask.h"
#include "ui/kit/panel.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/equip/equipBreakSurePanel.h"
#include "ui/panel/heroList/alertTxt.h"
#include "ui/panel/search/searchAlertPanel.h"

namespace {

constexpr uint32_t OK = 0, CANCEL = 1;

class Dialogs : public testing::Test {
protected:
    // The client is a member, so it already exists when this body runs.
    Dialogs() { UIManager::init(); }
    // The "don't ask again" choices live in this global, and a tick left in it would silence
    // questions in the next test.
    ~Dialogs() override { LocalCacheData = {}; }

    static const Container& top() { return *Global.game->topLayer; }
    static std::string texts() { return textsOn(top()); }
    // Registers a made-up animation whose last frame fires the given events, and enters the domain
    // "testClips" in the cache, which is the one the tests hand to addMc.
    void clip(std::string_view name, int frames, std::vector<std::string> eventsOfLast) {
        auto symbol = std::make_shared<ClipSymbol>(ClipSymbol{.name = std::string(name)});
        symbol->frames.resize(static_cast<size_t>(frames));
        symbol->frames.back().events = std::move(eventsOfLast);
        Resources.symbols.insert_or_assign(std::string(name), symbol);
        Resources.domainCache.insert("testClips");
    }

    Client client;
    Life life;
    std::string told;
};

TEST_F(Dialogs, noticesFollowEachOther) {
    for (const auto* text : {"a", "", "b", "c"}) AutoTip::addItem(text);
    EXPECT_EQ(texts(), "a");
    const auto pass = [&](int milliseconds) {
        // Steps of 10 ms give each notice its own frames. One long step would run several changes
        // into one.
        for (int i = 0; i < milliseconds / 10; ++i) client.after(10);
        return texts();
    };
    EXPECT_EQ(pass(830), "a");
    // The second notice joins between 830 and 890 ms and the third between 1690 and 1770, so they
    // come a little over 800 ms apart. The empty text takes no turn.
    EXPECT_EQ(pass(60), "a|b");
    EXPECT_EQ(pass(800), "a|b");
    EXPECT_EQ(pass(80), "a|b|c");
    EXPECT_EQ(pass(3000), "");
}

TEST_F(Dialogs, effectsPlayOnceAndABattleClearsThemUnheard) {
    clip("Arrives", 3, {"playEnd"});
    const Call tell = [this] { told += 'e'; };
    // Neither of these two symbols is registered. The callback must run at once all the same, or
    // whoever waits for the effect would wait for ever, and no mask may be left over the game.
    EXPECT_FALSE(AutoTip::addMc({"ShoutArrives", "testClips"}, {}, tell));
    EXPECT_FALSE(AutoTip::addMc({"Missing", "testClips"}, {}, tell, true));
    EXPECT_EQ(told, "ee");
    EXPECT_EQ(UIManager::gameMask(), nullptr);

    const auto shown = AutoTip::addMc({"Arrives", "testClips"}, {}, tell, true);
    ASSERT_TRUE(shown);
    EXPECT_TRUE(UIManager::gameMask()->parent());
    // Four frames are one more than the clip has, so it passes the event on its last frame. It
    // then tells once and takes itself and the mask away.
    for (int i = 0; i < 4; ++i) client.after(42);
    EXPECT_EQ(told, "eee");
    EXPECT_FALSE(shown->parent());
    EXPECT_FALSE(UIManager::gameMask()->parent());

    const auto cleared = AutoTip::addMc({"Arrives", "testClips"}, {}, tell, true);
    AutoTip::clearAllMc();
    EXPECT_FALSE(cleared->parent());
    EXPECT_FALSE(UIManager::gameMask()->parent());
    // Long enough for the cleared clip to have played out, so the unchanged string shows that
    // clearing drops the callback.
    for (int i = 0; i < 4; ++i) client.after(42);
    EXPECT_EQ(told, "eee");
}

TEST_F(Dialogs, theErrorBarStaysAsLongAsTheLatestAsks) {
    auto& bar = ErrorTip::getInstance();
    bar.alert("first");
    client.after(2900);
    bar.alert("second", 5);
    // The five seconds count from the second alert: at 4900 ms its text still stands, at 5100 ms
    // it is gone.
    client.after(4900);
    EXPECT_EQ(texts(), "second");
    client.after(200);
    EXPECT_EQ(texts(), "");
    // Zero sets no time limit, so the text outlasts a minute and goes on close().
    bar.alert("stays", 0);
    client.after(60'000);
    EXPECT_EQ(texts(), "stays");
    bar.close();
    EXPECT_EQ(texts(), "");
}

TEST_F(Dialogs, theNetworkSpeaksThroughThem) {
    showNetworkNotices();
    NetworkView.errorTip("lost", 3);
    NetworkView.floatingTip("not open");
    EXPECT_EQ(texts(), "lost|not open");
    const int before = top().numChildren();
    NetworkView.busy(true);
    // The busy sign is held back: it is absent after 250 ms and there after 310. A request that is
    // answered sooner never shows it.
    client.after(250);
    EXPECT_EQ(top().numChildren(), before);
    client.after(60);
    EXPECT_EQ(top().numChildren(), before + 1);
    NetworkView.busy(false);
    EXPECT_EQ(top().numChildren(), before);
}

TEST_F(Dialogs, answersActOnceAndOnlyForTheLatestQuestion) {
    const auto tell = [this](char c) { return [this, c] { told += c; }; };
    Alert::show(life, "first", {.ok = tell('1')});
    // The second question takes the place of the first, whose callback is dropped: told never
    // receives '1'.
    Alert::show(life, "second", {.ok = tell('2'), .cancel = tell('c')});
    EXPECT_EQ(texts(), "second");
    press(top(), OK);
    EXPECT_EQ(told, "2");
    EXPECT_FALSE(Alert::isOpened());
    EXPECT_EQ(top().numChildren(), 0);  // nor its veil

    Alert::show(life, "one button", {.buttons = 1});
    // With one button there is no CANCEL to be found, and the press helper throws. That also makes
    // the CANCEL pressed further down the one of the upper question.
    EXPECT_THROW(press(top(), CANCEL), std::logic_error);
    AlertNew::show(life, "above", {.cancel = tell('n')});
    // Entering a scene leaves open questions standing, in the order in which they were asked.
    SceneManager::enter(SceneType.MAIN);
    EXPECT_EQ(texts(), "one button|above");
    press(top(), CANCEL);
    press(top(), OK);
    EXPECT_EQ(told, "2n");
    EXPECT_EQ(texts(), "");
}

// Whatever asks: it goes with what it speaks of, and an OK that comes before the next frame does nothing any more.
TEST_F(Dialogs, aQuestionEndsWithItsPriceAndItsWindow) {
    Quoted<int> price = 20;
    const Call act = [this] { told += 'a'; };
    // Place of AlertTxt in the list below, counted from 0. Its OK is button 1, while the others
    // have it at 0.
    constexpr size_t ALERT_TXT = 4;
    // Each entry ties its question to both the life and the quoted price, so that either can end
    // it. A new kind of dialog is covered by adding it here, but one put before AlertTxt shifts
    // the index above.
    const Call dialogs[]{[&] {
                             Alert::show({life, price}, "?", {.ok = act});
                         },
                         [&] {
                             AlertNew::show({life, price}, "?", {.ok = act});
                         },
                         [&] {
                             ConfirmPanelNew::show({life, price}, LocalCacheData.valentine, "?", {.ok = act});
                         },
                         [&] {
                             SearchAlertPanel::show({life, price}, LocalCacheData.buyVoucher, "?", act);
                         },
                         [&] {
                             AlertTxt::show({life, price}, "?", act);
                         },
                         [&] {
                             EquipBreakSurePanel::ask({life, price}, EquipBreakSurePanel::EXTRACT_HERO, "?", act);
                         },
                         [&] {
                             LinkManager::toPolySoulSpeedPanel(Lives{life, price}, "?", [&](bool) { act(); });
                         }};
    const auto isAsking = [&] { return UIManager::hasOpenedNum() > 0; };
    // Presses in the panel that was opened last, whichever kind of dialog that is.
    const auto ok = [](uint32_t button) { press(*UIManager::getPanelByID(UIManager::openedIds().back()), button); };
    for (size_t i = 0; i < std::size(dialogs); ++i) {
        SCOPED_TRACE(i);
        dialogs[i]();
        // Writing the same value again is no change, so the question has to survive it.
        price = 20;
        client.after(100);
        EXPECT_TRUE(isAsking());
        price = 40;
        client.after(100);
        EXPECT_FALSE(isAsking());

        dialogs[i]();
        // No time passes between the end of the life and the press, so the window is still there
        // to be pressed. Its OK must close it without acting.
        life.end();
        ok(i == ALERT_TXT ? 1 : OK);
        EXPECT_FALSE(isAsking());
        // Back to 20 for the next dialog. Were it left at 40, the repeated 20 above would be a
        // real change and would close the question too early.
        price = 20;
    }
    EXPECT_EQ(told, "");
    // A question whose life and price both hold does act, which shows that the silence before came
    // from the endings and not from a callback that can't run.
    confirmThen({life, price}, "?", act);
    ok(OK);
    EXPECT_EQ(told, "a");
}

TEST_F(Dialogs, aTickSwitchesAQuestionOff) {
    const auto tick = [](const Container& layer) {
        Event click(mouse::CLICK);
        allOf<CheckBox>(layer).at(0)->dispatch(click);
    };
    const Call act = [this] { told += 'a'; };
    auto& confirm = LocalCacheData.valentine;
    // askOnce acts at once when the stored choice says so, and otherwise after OK. A tick followed
    // by CANCEL is not stored: the second call asks again, the third is ticked and confirmed, and
    // the fourth acts unasked, which makes three letters.
    askOnce(life, confirm, "card?", act);
    tick(top());
    press(top(), CANCEL);
    askOnce(life, confirm, "card?", act);  // no longer ticked
    press(top(), OK);
    EXPECT_EQ(confirm.value, 0);
    askOnce(life, confirm, "card?", act);
    tick(top());
    press(top(), OK);
    askOnce(life, confirm, "card?", act);
    EXPECT_EQ(told, "aaa");
    EXPECT_EQ(texts(), "");

    auto& search = LocalCacheData.buyVoucher;
    // This flag's question opens on the panel layer and not on the top one. Here a confirmed tick
    // is stored as 2, and an OK without a tick leaves 0.
    const Container& windows = *Global.game->panelLayer;
    askOnce(life, search, "buy?", act);
    press(windows, OK);
    EXPECT_EQ(search.value, 0);
    askOnce(life, search, "buy?", act);
    tick(windows);
    press(windows, OK);
    EXPECT_EQ(search.value, 2);
    askOnce(life, search, "buy?", act);
    EXPECT_EQ(told, "aaaaaa");

    for (const bool ticks : {true, false}) {
        // Starts as the opposite of what is expected, so a callback that never runs fails the
        // test.
        bool noMore = !ticks;
        LinkManager::toPolySoulSpeedPanel(life, "speed?", [&](bool ticked) { noMore = ticked; });
        if (ticks) tick(windows);
        Button& ok = *allOf<Button>(windows).at(1);  // after the one that closes it
        ok.clickCallback(ok);
        EXPECT_EQ(noMore, ticks);
    }
}

TEST_F(Dialogs, theAdviserSaysOneThingAfterTheOther) {
    client.after(1000);
    AlertNotice::show("one", 0, -1, [this] { told += '1'; });
    // The blanks around the text are gone when it is read back below.
    AlertNotice::show(" two ");
    AlertNotice::show("three", 0, -1, [this] { told += '3'; });
    EXPECT_EQ(texts(), "one");
    client.click({10, 10});
    EXPECT_EQ(texts(), "two");
    EXPECT_FALSE(AlertNotice::isOpen());
    EXPECT_TRUE(AlertNotice::running());
    client.click({10, 10});
    client.click({10, 10});
    EXPECT_EQ(texts(), "three");  // too soon to close
    client.after(700);
    client.click({10, 10});
    EXPECT_FALSE(AlertNotice::running());
    // The last notice ran its callback when it was clicked away. The first one had a callback too,
    // but it gave way to the next notice without running it.
    EXPECT_EQ(told, "3");

    // The third argument is a time in milliseconds after which the notice closes without a click.
    // The notices above pass -1 and are clicked away.
    AlertNotice::show("by itself", 0, 2000);
    client.after(2100);
    EXPECT_FALSE(AlertNotice::running());
}

TEST_F(Dialogs, hoverTextsFollowThePointerAndGoWithTheirObject) {
    const auto target = make<Bitmap>(Client::symbol("hoverTarget", 40, 40));
    // The object covers 930 to 970 by 560 to 600, close to the lower right corner of the 980 by
    // 600 screen. A tip placed simply below and right of the pointer would run off it.
    target->moveTo({930, 560});
    Global.game->panelLayer->addChild(target);
    TooltipManager::addTooltip(*target, "first");
    // A second call for the same object replaces its text instead of adding another.
    TooltipManager::addTooltip(*target, "<b>second</b>");
    client.stage->pointerMove({940, 570});
    EXPECT_EQ(texts(), "second");
    TooltipManager::addTooltip(*target, "third");  // while it is read
    EXPECT_EQ(texts(), "third");
    TooltipManager::addTooltip(*target, "<b>second</b>");
    const Box shown = top().childAt(0)->bounds();
    // The tip must lie wholly on the screen and may not cover the pointer.
    EXPECT_TRUE(shown.right() <= 980 && shown.bottom() <= 600 && !shown.contains({940, 570}));
    client.stage->pointerMove({100, 100});
    EXPECT_EQ(texts(), "");

    client.stage->pointerDown({940, 570}, true);  // a finger does not hover
    EXPECT_EQ(texts(), "second");
    target->removeFromParent();
    client.after(42);
    EXPECT_EQ(texts(), "");
    Global.game->panelLayer->addChild(target);
    // An empty text takes the tip off the object, so hovering shows nothing.
    TooltipManager::addTooltip(*target, "");
    client.stage->pointerMove({941, 571});
    EXPECT_EQ(texts(), "");

    // Needs no pointer movement, yet this tip is bound to its object like the others and goes on
    // the frame after that is removed.
    TooltipManager::showTipHtml(*target, "at once");
    EXPECT_EQ(texts(), "at once");
    target->removeFromParent();
    client.after(42);
    EXPECT_EQ(texts(), "");
}

}  // namespace
