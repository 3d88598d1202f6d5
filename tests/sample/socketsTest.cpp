/*
 * Runs the client's sockets against the sample's socket servers over loopback, with time moved by
 * hand. Handlers registered at the top serve two message types, and the reply hook notes the clock
 * time of every answer in heard. A test connects, lets play pass the time in steps of 100 ms, and
 * compares those times or the isLost flag. World, the parameters, the network hook and the clock
 * are global, so the fixture sets them up and puts them back.
 */
#include "sockets.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "../loopback.h"
#include "base/clock.h"
#include "com/zolt/global/gameParam.h"
#include "globals/serverParam.h"
#include "net/message/nodeLogin.h"
#include "net/reply.h"
#include "net/socketServerManager.h"
#include "order.h"
#include "runtime/http.h"
#include "socketPace.h"
#include "web.h"

using testing::ElementsAre;

namespace {

using Search = Empty<21941>;
using Cancel = Empty<21973>;
using Answer = GC_MSG_NODE_LOGIN_RESPONSEMessage;

std::vector<int> heard;  // when, by the driver's clock
void hear(const Answer&) { heard.push_back(int(clockMilliseconds())); }
const OnReply<&hear> onAnswer;

void answer(SocketVisit& visit) { visit.reply.add(Answer{}); }
// Two answers at once, then one more every 300 ms for as long as the visit lasts.
const ServesOnSocket search(SocketServer::tournament, Search::type, [](SocketVisit& visit) {
    answer(visit);
    answer(visit);
    visit.every(300, answer);
});
const ServesOnSocket cancel(SocketServer::tournament, Cancel::type,
                            [](SocketVisit& visit) { visit.player.name = "cancelled"; });

// The client's own sockets against the sample's servers. Only the turns, which go over HTTP, take a short cut.
class SampleSockets : public testing::Test {
protected:
    static void SetUpTestSuite() {
        Options.state = testing::TempDir() + "sampleSockets";
        openSockets();
    }
    SampleSockets() {
        heard.clear();
        useClock(&clock);
        World.players.emplace_back().uid = 12;
        http::useNetwork([](http::Request request) {
            WebRequest turn{.path = "control/sockets", .query = {}, .body = {}};
            // Splits the part after the question mark into names, up to '=', and values, up to
            // '&'. The turn is answered before this call returns.
            std::istringstream query(request.url.substr(request.url.find('?') + 1));
            for (std::string port; std::getline(query, port, '=');) std::getline(query, turn.query[port], '&');
            const std::string body = serve(turn).body;
            request.done({.status = 200, .body = {body.begin(), body.end()}});
        });
        tournament.lost = [this] { isLost = true; };
    }
    ~SampleSockets() override {
        // The manager is a singleton and outlives the fixture, so its socket is closed here, while
        // the manual clock still exists.
        SocketServerManager::getInstance().close();
        http::useNetwork({});
        useClock(nullptr);
        World = {};
        GameParam = {};
        ServerParam = {};
    }
    void play(int milliseconds) {
        for (int passed = 0; passed < milliseconds; passed += 100) {
            // Everything due at this moment is settled before the clock moves, so times in heard
            // are exact multiples of 100.
            do turnUntil([] { return !isSomethingOut(); });
            while (pace.turn(""));
            clock.advance(100);
        }
    }
    void logIn(int64_t uid) {
        GameByteArray body;
        body.writeLong(Long::of(uid));
        tournament.open("127.0.0.1", portOf(SocketServer::tournament), {Search::type, body});
    }
    static void connectToGame() {
        GameParam.uid = "12";
        ServerParam.socketUrl = "127.0.0.1";
        ServerParam.socketport = portOf(SocketServer::game);
        SocketServerManager::getInstance().connect();
    }

    ManualClock clock;
    SocketPace pace;
    MessageSocket tournament{{.longestSilence = 1000}};
    bool isLost = false;
};

TEST_F(SampleSockets, theNodeLoginIsAnsweredAndRepeatedAfterADrop) {
    connectToGame();
    play(200);
    pushOnSocket(SocketServer::game, answer);
    play(200);
    carryOut({{"drop", "game"}});
    play(200);
    carryOut({{"hangUp", "game"}});
    play(200);
    // The login is answered at 0, the push at 200 and the repeated login at 400, after the drop.
    // After the hang-up at 600 nothing more is heard.
    EXPECT_THAT(heard, ElementsAre(0, 200, 400));
    EXPECT_TRUE(Socket::traffic().empty());
}

TEST_F(SampleSockets, pushesComeByTheDriversClockUntilTheServerFallsSilent) {
    logIn(12);
    play(700);
    carryOut({{"mute", "tournament"}});
    play(900);
    EXPECT_THAT(heard, ElementsAre(0, 0, 300, 600));
    EXPECT_FALSE(isLost);
    // The last answer came at 600. The previous play ended with a turn at 1500, 900 ms later; this
    // one turns at 1600 and reaches the longest silence of 1000.
    play(100);
    EXPECT_TRUE(isLost);
}

TEST_F(SampleSockets, whatIsSentRightBeforeClosingIsServed) {
    logIn(12);
    play(100);
    tournament.send(Cancel{});
    tournament.close();
    play(100);
    EXPECT_EQ(World.players[0].name, "cancelled");
}

TEST_F(SampleSockets, strangersAreSentAway) {
    // The world holds player 12 alone.
    logIn(13);
    play(100);
    EXPECT_TRUE(isLost && heard.empty());
}

TEST_F(SampleSockets, withoutADriverTheyRunByThemselves) {
    connectToGame();
    EXPECT_TRUE(turnUntil([] {
        // Nothing calls play here, so turnSockets alone must bring the answer.
        turnSockets();
        return !heard.empty();
    }));
}

}  // namespace
