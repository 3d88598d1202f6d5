/*
 * Works the chat window of the computer edition and some parts of its kit: picture loading, the
 * scroll bar, the frame beat and the day count. The fixture puts the window on a stage, writes
 * into its input and takes the sent request apart into channel, receiver and text. The window is a
 * single instance shared by the tests, while client and network are new for each.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "../tempFolder.h"
#include "client.h"
#include "component/centerFrame.h"
#include "component/cimg.h"
#include "component/cscroll.h"
#include "component/root.h"
#include "game/kit/dateKit.h"
#include "game/window/chat/chat.h"
#include "package/packageWriter.h"
#include "runtime/files.h"
#include "runtime/keys.h"
#include "runtime/outside.h"
#include "screen.h"

namespace {

class ChatOnComputers : public testing::Test {
protected:
    ChatOnComputers() {
        PlatformParam.device = PlatformParam.D_PC;
        Resources.addToDomain("index");
        Root::instance().addChild(&window);
        client.stage->addChild(&Root::instance());
        window.showState(true);
    }
    ~ChatOnComputers() override { Resources = {}; }

    TextField& input() {
        for (auto* const field : allOf<TextField>(window))
            if (field->input) return *field;
        throw std::logic_error("nothing to write in");
    }
    // Compares the number of requests before and after, so that a refused line gives an empty
    // result and not the previous line once more.
    std::string say(std::string_view text) {  // what went out: channel, whom to, text
        const size_t before = network.open.size();
        input().text(text);
        window.sendMSG();
        if (network.open.size() == before) return "";
        GameByteArray body = readHttpFrame(network.open.back().body)->body;
        // The two reads are safe in one declaration, as each variable is finished before the next
        // begins. The receiver must be read after the channel.
        const std::string channel = std::to_string(body.readInt()), whom = body.readString();
        return channel + "|" + whom + "|" + body.readString();
    }

    Client client;
    FakeNetwork network;
    Chat& window = Chat::instance();
};

TEST_F(ChatOnComputers, aNameInFrontMakesALinePrivate) {
    EXPECT_EQ(say("/Triệu hi you"), "4|Triệu|hi you");
    // The name stays in the input, so that the next line goes to the same player.
    EXPECT_EQ(input().text(), "/Triệu ");
    // The receiver is remembered even when the name is missing from the input. The short form of a
    // face becomes a picture tag.
    EXPECT_EQ(say("no name [f 3]"), "4|Triệu|no name <img src='3' />");
    EXPECT_EQ(say("/Triệu "), "4|Triệu|");
    EXPECT_EQ(say(""), "");
    // This name contains a space. It must be known beforehand, or the line would be cut after
    // "Quan".
    window.addPlayerName("Quan Vũ");
    EXPECT_EQ(say(input().text() + "hi you"), "4|Quan Vũ|hi you");
}

TEST_F(ChatOnComputers, linesToEverybodyKeepFiveSecondsApart) {
    // No space follows the name, so this is an ordinary line to everybody.
    EXPECT_EQ(say("/one"), "2||/one");
    client.after(3500);
    // Of the 5000 milliseconds 1500 are left, which the message rounds up to 2 seconds. The
    // refused line stays in the input.
    EXPECT_EQ(say("two"), "");
    EXPECT_NE(textsOn(window).find("Chat quá nhanh, chờ 2 giây"), std::string::npos);
    EXPECT_EQ(input().text(), "two");
    client.after(1501);
    EXPECT_EQ(say("two"), "2||two");
}

TEST_F(ChatOnComputers, eachTabShowsItsChannelAndWhatTheSystemSays) {
    for (const auto& [channel, text] : {std::pair{1, "sys"}, {2, "all"}, {3, "guild"}, {4, "me"}, {5, "srv"}})
        window.addMSG({.type = channel, .src = "A", .text = text});
    // Clicks a tab and lists the lines then on show. Only their ends are compared, because the
    // sender stands in front.
    const auto shown = [&](size_t tab) {
        auto buttons = allOf<Cbutton>(window);
        std::erase_if(buttons, [](const Cbutton* one) { return one->y >= 0; });  // the tabs stand above the list
        Event click(mouse::CLICK);
        buttons.at(tab)->dispatch(click);
        std::string all;
        for (const auto* line : allOf<TextField>(window))
            for (const std::string text : {"sys", "all", "guild", "me", "srv"})
                if (line->text().ends_with(text)) all += text + " ";
        return all;
    };
    // The first tab shows all five channels. The others show the system's lines and one channel
    // each, so the guild's line appears under the first tab alone.
    EXPECT_EQ(shown(0), "sys all guild me srv ");
    EXPECT_EQ(shown(1), "sys all ");
    EXPECT_EQ(shown(2), "sys srv ");
    EXPECT_EQ(shown(3), "sys me ");
}

TEST_F(ChatOnComputers, picturesWaitInLineAndEachAddressIsReadOnce) {
    const TempFolder folder;
    // The old folder is put back before the checks, so later tests don't read from the temporary
    // one.
    const Folder before = std::exchange(storageFolder(), Folder(folder));
    for (const char* name : {"a.png", "b.png"})
        storageFolder().write(name, wrapped(encodePng(Pixels(3, 4, 0xFF102030))));
    std::string order;
    std::vector<Ref<Cimg>> all;
    for (const std::string name : {"a.png", "gone.png", "b.png", "a.png"}) {
        all.push_back(make<Cimg>(name));
        all.back()->on("C_finish", [&order, name] { order += name[0]; });
        all.back()->on("C_error", [&order] { order += '!'; });
    }
    for (int i = 0; i < 50; ++i) deliverOutside();
    storageFolder() = before;
    // Both pictures of a.png finish together, ahead of b.png, because the second joins the first
    // one's reading. The missing file reports one error and doesn't stop the line.
    EXPECT_EQ(order.substr(0, 2), "aa");
    EXPECT_EQ(std::ranges::count(order, '!'), 1);
    EXPECT_EQ(order.size(), 4u);
    EXPECT_EQ(all[2]->width(), 3);
}

TEST_F(ChatOnComputers, aBarOnContentThatJustFitsStandsAtTheTop) {
    const auto content = make<Container>();
    content->addChild(make<Bitmap>(make<Picture>(Pixels(10, 138, 0xFFFFFFFF))));
    const auto bar = make<Cscroll>();
    // As high as the content, so there is no way to scroll and even the lowest point is 0.
    bar->visiHeight = 138;
    bar->height(20);
    bar->target(content.get());
    bar->setMaxPoint();
    EXPECT_EQ(bar->scrollPosition(), 0);
    EXPECT_EQ(content->y, 0);
}

TEST_F(ChatOnComputers, lateBeatsAreMadeUp) {
    int beats = 0;
    Life life;
    CenterFrame::instance().on(CenterFrame::ENTER_FRAME, life, [&] { ++beats; });
    client.after(0);
    // Three beats of 33 milliseconds take 99 of the 100. The 1 that remains and the next 32 make
    // up the fourth beat.
    client.after(100);
    EXPECT_EQ(beats, 3);
    client.after(32);
    EXPECT_EQ(beats, 4);  // the one left over counts
}

TEST(DateKit, countsDaysWhereTheServersStand) {
    // 16:00 UTC is midnight eight hours further east. One second before it is already another day,
    // while 86399 seconds after it is still the same one.
    constexpr int64_t MIDNIGHT = 16 * 3600;  // there
    EXPECT_EQ(DateKit::getDisDay(MIDNIGHT - 1, MIDNIGHT), 1);
    EXPECT_EQ(DateKit::getDisDay(MIDNIGHT + 86'399, MIDNIGHT), 0);
}

}  // namespace
