/*
 * Checks how chat lines become HTML and pieces, and how the chat window asks for news and sends.
 * The first tests hand messages straight to ChatText. The window tests write into the real input,
 * press Enter and read the request back from the fake network, while a listener notes each news
 * event as a plus or a minus.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "com/zolt/events/eventManager.h"
#include "net/message/chat.h"
#include "runtime/html.h"
#include "runtime/keys.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "util/chatText.h"

namespace {

// Reads the produced HTML back as a player would see it: escaped markup returns as characters,
// working markup vanishes from the text.
std::string plain(const ChatMessage& line) { return readHtml(ChatText::lineHtml(line), {}).text; }

TEST(ChatText, whatPlayersWriteStaysText) {
    const std::string attacks[]{"<font size='99'>x</font>",
                                "</font><a href='event:x'>x</a>",
                                "<img src='../../x' />",
                                "<img src='19' />",
                                "/:00 /:19 /:1",
                                "&amp;<br/>{0}",
                                "<img src='1\" />",
                                "<img src='"};
    // Each string is tried as text, as sender and as level, since all three are put into the same
    // HTML.
    for (const auto& attack : attacks) {
        EXPECT_EQ(plain({.type = ChatMessage::WORLD, .src = "A", .text = attack, .vipLevel = "V"}), "V A: " + attack);
        EXPECT_EQ(plain({.type = ChatMessage::WORLD, .src = attack, .text = "b", .vipLevel = attack}),
                  attack + " " + attack + ": b");
    }
    // System lines are read as HTML, so the entity becomes a bracket. The line break turns into a
    // space, and the sender isn't shown.
    EXPECT_EQ(plain({.type = ChatMessage::SYSTEM, .src = "A", .text = "&lt;b>\nB: hi"}), "<b> B: hi");
    EXPECT_EQ(plain({.type = ChatMessage::SYSTEM, .text = "<font color='#ff0000'>A</font> has won"}), "A has won");
}

TEST(ChatText, facesOfBothEditionsBecomePictures) {
    // Gives "a", face 7, face 18 and the rest. There is no face 99, so its code stays in the text.
    const auto pieces = ChatText::pieces({.text = "a/:07<img  src='18'/>b /:99"});
    ASSERT_EQ(pieces.size(), 4u);
    EXPECT_EQ(pieces[1].face, 7);
    EXPECT_EQ(pieces[2].face, 18);
    EXPECT_EQ(pieces[3].text, "b /:99");

    std::string flood;
    for (int i = 0; i < 1000; ++i) flood += "/:07";
    // A thousand codes still give only 21 pieces, which bounds what one line can cost to show.
    EXPECT_EQ(ChatText::pieces({.text = flood + "end"}).size(), 21u);
}

class ChatWindow : public testing::Test {
protected:
    ChatWindow() {
        UIManager::init();
        SceneType.curType = SceneType.MAIN;
        EventManager::addEventListener(GameEvent::CHAT_NEWS, _life, [this](const Event& event) {
            news += std::any_cast<bool>(event.data) ? '+' : '-';
        });
    }
    void toggle() { UIManager::openPanel(175); }
    static TextField& input() {
        for (auto* const field : allOf<TextField>(*UIManager::getPanelByID(175)))
            if (field->input) return *field;
        throw std::logic_error("nothing to write in");
    }
    // The focus comes first, because the key goes to the stage and reaches the window through the
    // focused field.
    void say(std::string_view text) {
        client.stage->focus(&input());
        input().text(text);
        client.stage->keyDown(key::Enter);
        client.stage->keyUp(key::Enter);
    }
    // Reads the fields in the order in which they were written: a number, a string, then the text.
    // The newest request must be a chat line.
    std::string sent() {  // the latest line
        GameByteArray body = readHttpFrame(network.open.back().body)->body;
        body.readInt();
        body.readString();
        return body.readString();
    }
    size_t requests(int type) const {
        size_t count = 0;
        for (size_t i = 0; i < network.open.size(); ++i) count += network.type(i) == type;
        return count;
    }

    Client client;
    FakeNetwork network;
    std::string news;

private:
    // Declared last and so destroyed first, which ends the listening before the string it writes
    // to is gone.
    Life _life;
};

TEST_F(ChatWindow, askForNewsAlsoWhileClosedAndStopAtTheFirst) {
    client.after(20'001);
    EXPECT_EQ(requests(32697), 1u);
    // An answer without lines is no news.
    arrives(GC_ChatPullMesMessage{});
    EXPECT_EQ(news, "");
    arrives(GC_ChatPullMesMessage{.lines = {{.text = "one"}}});
    arrives(GC_ChatPullMesMessage{.lines = {{.text = "two"}}});
    // Two answers with lines give a single plus, since the mark is already up.
    EXPECT_EQ(news, "+");
    client.after(20'001);
    EXPECT_EQ(requests(32697), 1u);
    toggle();
    // Opening the window takes the mark away and shows the lines that came while it was closed.
    EXPECT_EQ(news, "+-");
    EXPECT_NE(textsOn(*UIManager::getPanelByID(175)).find("one|two"), std::string::npos);
    toggle();
    EXPECT_FALSE(UIManager::getPanelByID(175)->isOpened || UIManager::hasOpenedPanel());
}

TEST_F(ChatWindow, sendsCleanLinesWithAGapBetween) {
    toggle();
    const size_t before = network.open.size();
    say("  ");
    EXPECT_EQ(network.open.size(), before);
    // The tab becomes a space and the bracket is escaped. Five faces are kept, the sixth and
    // seventh go, and the c between them stays.
    say("a\t<b>/:01/:02/:03/:04/:05/:06c/:07");
    EXPECT_EQ(sent(), "a &lt;b>/:01/:02/:03/:04/:05c");
    say("too soon");
    EXPECT_EQ(requests(32699), 1u);
    // Brings back the last line sent, in its cleaned form but without the escaping.
    client.stage->keyDown(key::Up);
    EXPECT_EQ(input().text(), "a <b>/:01/:02/:03/:04/:05c");
    client.after(2101);
    say("later");
    EXPECT_EQ(sent(), "later");
}

}  // namespace
