/*
 * Tests MessageSocket against a real TCP server on this machine: its greeting, frames that arrive
 * in pieces, closing from within a handler, and when it connects again or gives up. A Loopback
 * script plays the server on its own thread, while the test turns the main loop until something
 * has happened. Pushed messages go through the ordinary reply handlers, and onMinus notes their
 * amounts. Pauses and silences are measured on a ManualClock, so half a minute costs no waiting.
 */
#include "net/messageSocket.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "../loopback.h"
#include "base/clock.h"
#include "net/message/nodeLogin.h"
#include "net/message/purse.h"
#include "net/networkView.h"
#include "net/reply.h"

using testing::ElementsAre;

namespace {

std::vector<int32_t> amounts;
Call afterMinus;

// Notes the amount before it calls afterMinus, so that a test which closes the socket there still
// sees the message that caused it.
void onMinus(const GCMinusMessage& cost) {
    amounts.push_back(static_cast<int32_t>(cost.num.value()));
    if (afterMinus) afterMinus();
}
const OnReply<&onMinus> minus;

// A pushed frame of 30 bytes: two ints, a short with the message id, and five ints. The last two
// ints are the halves of num, of which the lower carries the amount.
std::string minusFrame(int32_t amount) {
    GameByteArray frame;
    for (const int32_t value : {0, 20}) frame.writeInt(value);
    frame.writeShort(10904);
    for (const int32_t value : {1000, 1, 2, 0, amount}) frame.writeInt(value);
    return {frame.bytes().begin(), frame.bytes().end()};
}
std::string text(const Bytes& bytes) { return {bytes.begin(), bytes.end()}; }

class Pushed : public testing::Test {
protected:
    Pushed() {
        amounts.clear();
        afterMinus = {};
        useClock(&clock);
    }
    // afterMinus may refer to variables of the finished test, and the clock is a member about to
    // be destroyed. Neither may stay behind in a global.
    ~Pushed() override {
        afterMinus = {};
        useClock(nullptr);
    }

    const Request login{CG_MSG_NODE_LOGIN_REVMessage{Long::of(int64_t(12))}};
    ManualClock clock;
};

TEST_F(Pushed, greetsThenSendsWhatWaitedAndReadsWhatIsPushed) {
    const Request early(1234, GameByteArray(Bytes{5}));
    std::string greeting = "tgw_l7_forward\r\nHost: 127.0.0.1:";
    std::string received;
    Loopback server([&](int connection) {
        // Put together on the server's thread, because the port is known only once the server
        // listens. The zero byte is added as a char: within a literal it would end the text.
        greeting +=
            std::to_string(server.port) + "\r\n\r\n" + '\0' + text(socketFrame(1, login)) + text(socketFrame(1, early));
        received = Loopback::read(connection, greeting.size());
        const std::string frames = minusFrame(1) + minusFrame(2);
        // 33 bytes are the whole first frame and 3 bytes of the second, which has to wait for its
        // other 27.
        Loopback::write(connection, frames.substr(0, 33));
        // Holds the rest back until the client sends again, which it does once the first amount
        // has been seen.
        Loopback::read(connection, 1);
        Loopback::write(connection, frames.substr(33));
    });
    MessageSocket socket({});
    bool lost = false;
    socket.lost = [&] { lost = true; };
    socket.open("127.0.0.1", server.port, login);
    socket.send(early);
    EXPECT_TRUE(turnUntil([] { return amounts.size() == 1; }));
    socket.send(early);
    EXPECT_TRUE(turnUntil([&] { return lost; }));
    // early was given to send before the connection stood, yet it follows the login. The script is
    // done with both strings by the time the loss is noticed.
    EXPECT_EQ(received, greeting);
    EXPECT_THAT(amounts, ElementsAre(1, 2));
    EXPECT_FALSE(socket.isOpen());
}

TEST_F(Pushed, mayBeClosedByWhatItBrings) {
    Loopback server([&](int connection) {
        Loopback::write(connection, minusFrame(1) + minusFrame(2));
        Loopback::read(connection, 9999);
    });
    MessageSocket socket({});
    socket.lost = [] { ADD_FAILURE(); };
    // Closes the socket in the middle of reading: the second frame, sent along with the first,
    // must no longer be handled, and lost is not called for a closing of one's own.
    afterMinus = [&] { socket.close(); };
    socket.open("127.0.0.1", server.port, login);
    EXPECT_TRUE(turnUntil([] { return !amounts.empty(); }));
    deliverOutside();
    EXPECT_THAT(amounts, ElementsAre(1));
}

TEST_F(Pushed, waitsLongerAfterEachFailure) {
    MessageSocket socket({.reconnects = true});
    socket.open("127.0.0.1", 1, login);
    const auto failed = [] { return !isSomethingOut(); };
    EXPECT_TRUE(turnUntil(failed));
    deliverOutside();  // the first try again comes at once
    // The pause doubles from one second to 16 and then stays at 30. One millisecond before its end
    // nothing may be out; with the last one the next try starts.
    for (const double pause : {1'000, 2'000, 4'000, 8'000, 16'000, 30'000, 30'000}) {
        EXPECT_TRUE(turnUntil(failed));
        clock.advance(pause - 1);
        deliverOutside();
        EXPECT_FALSE(isSomethingOut()) << pause;
        clock.advance(1);
        deliverOutside();
    }
    socket.close();
    clock.advance(60'000);
    deliverOutside();
    EXPECT_FALSE(isSomethingOut());
}

// Each of these connections breaks once it has brought something: its server leaves the login unread.
TEST_F(Pushed, doesNotLogInAgainAndAgain) {
    std::atomic<int> logins = 0;
    // Ready for 99 connections, far more than expected, so that a login too many would be counted
    // and not left waiting.
    Loopback server(
        [&](int connection) {
            ++logins;
            char first;
            recv(connection, &first, 1, 0);  // what stays unread breaks the connection: else it may end in good order
            Loopback::write(connection, minusFrame(1));
        },
        99);
    int resynchronised = 0;
    NetworkView.outOfStep = [&] { ++resynchronised; };
    MessageSocket socket({.reconnects = true});
    socket.open("127.0.0.1", server.port, login);
    EXPECT_TRUE(turnUntil([&] { return logins == 2; }));
    // Real time passes here but the manual clock stands still, so a third login would mean that
    // the pause is not kept.
    for (int i = 0; i < 10; ++i) {
        waitOutside(10);
        deliverOutside();
    }
    EXPECT_EQ(logins, 2);
    EXPECT_EQ(resynchronised, 1) << "what was pushed between the two is missing";
    clock.advance(1'000);
    EXPECT_TRUE(turnUntil([&] { return logins == 3; }));
    // outOfStep refers to a local variable and has to be dropped before the test ends.
    NetworkView = {};
}

TEST_F(Pushed, logsInAgainAfterTheMachineHasSlept) {
    std::atomic<int> logins = 0;
    Loopback server(
        [&](int connection) {
            ++logins;
            Loopback::write(connection, minusFrame(1));
            Loopback::read(connection, 9999);
        },
        2);
    MessageSocket socket({.reconnects = true});
    socket.open("127.0.0.1", server.port, login);
    EXPECT_TRUE(turnUntil([] { return !amounts.empty(); }));
    // The server keeps the connection open, so the second login comes from the sleep alone. As
    // Loopback serves one connection at a time, it also shows that the old one was given up.
    clock.sleep(600'000);
    EXPECT_TRUE(turnUntil([&] { return logins == 2; }));
}

TEST_F(Pushed, isLostInSilenceOrNonsense) {
    for (const bool nonsense : {false, true}) {
        Loopback server([&](int connection) {
            Loopback::write(connection, nonsense ? std::string(10, '\xff') : minusFrame(1));
            Loopback::read(connection, 9999);
        });
        amounts.clear();
        MessageSocket socket({.longestSilence = 30'000});
        int lost = 0;
        socket.lost = [&] { ++lost; };
        socket.open("127.0.0.1", server.port, login);
        EXPECT_TRUE(turnUntil([&] { return lost || !amounts.empty(); }));
        // Nonsense ends the connection at once (1), a proper frame does not (0).
        EXPECT_EQ(lost, nonsense);
        clock.advance(30'000);
        deliverOutside();
        // After 30 seconds of silence the good connection is lost as well, while the one already
        // lost is not reported twice.
        EXPECT_EQ(lost, 1);
    }
}

}  // namespace
