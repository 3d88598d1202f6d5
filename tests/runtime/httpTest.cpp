/*
 * Runs the HTTP client against servers on the loopback address, and the queue that brings results
 * from other threads back to the caller's. Requests return at once; their callbacks run when the
 * test turns that queue through turnUntil or deliverOutside, provided the Life given with them has
 * not ended. The fixture replaces the clock by a manual one, so time limits, sleeps and simulated
 * delays pass by advancing it. Plain answers come from an httplib server, while Loopback serves
 * the cases where a connection has to misbehave.
 */
#include "runtime/http.h"

#include <gtest/gtest.h>
#include <httplib.h>

#include <atomic>

#include "../loopback.h"
#include "base/clock.h"

namespace {

class Http : public testing::Test {
protected:
    Http() {
        clock.advance(600'000);  // what an earlier test has slept through is long past
        useClock(&clock);
        _server.set_keep_alive_max_count(1);  // a kept connection would hold up the end of each test
        // Binding before the thread starts makes the port known here, and the wait below keeps a
        // test from asking before the server listens.
        _port = _server.bind_to_any_port("127.0.0.1");
        _thread = std::thread([this] { _server.listen_after_bind(); });
        while (!_server.is_running()) std::this_thread::yield();
    }
    ~Http() override {
        // stop lets the listening thread return, without which join would wait forever. The
        // switches that outlast a test are put back after that, for whichever test comes next.
        _server.stop();
        _thread.join();
        http::repeatable(false);
        useClock(nullptr);
    }
    std::string at(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(_port) + path; }

    // Makes a blocking call of an asynchronous one: it turns the queue until the answer has
    // arrived. The last progress count stays in _loaded for the test to look at.
    http::Answer fetch(const std::string& url) {
        http::Answer answer;
        bool done = false;
        http::get(
            url, _life,
            [&](http::Answer arrived) {
                answer = std::move(arrived);
                done = true;
            },
            [this](double loaded, double) { _loaded = loaded; });
        EXPECT_TRUE(turnUntil([&] { return done; }));
        return answer;
    }

    // One for all: a change of clocks would look like a sleep, after which no kept connection is taken.
    static inline ManualClock clock{};

    httplib::Server _server;
    int _port = 0;
    std::thread _thread;
    Life _life;
    double _loaded = 0;
};

TEST_F(Http, bringsTextsBytesAndProgress) {
    const std::string large(3'000'000, 'x');
    _server.Get("/large",
                [&](const httplib::Request&, httplib::Response& answer) { answer.set_content(large, "a/b"); });
    _server.Post("/echo", [](const httplib::Request& request, httplib::Response& answer) {
        answer.set_content(request.get_header_value("Content-Type") + request.body, "a/b");
    });
    double lastTotal = 0, lastLoaded = 0;
    http::Answer got, posted;
    http::get(
        at("/large"), _life, [&](http::Answer answer) { got = std::move(answer); },
        [&](double loaded, double total) {
            EXPECT_GE(loaded, lastLoaded);
            lastLoaded = loaded;
            lastTotal = total;
        });
    // The zero bytes would cut the body short if it were handled as a C string anywhere on its
    // way.
    const http::Bytes body{0, 255, 0};
    http::post(at("/echo"), body, _life, [&](http::Answer answer) { posted = std::move(answer); });
    EXPECT_TRUE(turnUntil([&] { return got.ok() && posted.ok(); }));
    EXPECT_EQ(got.text(), large);
    EXPECT_EQ(lastLoaded, 3e6);
    EXPECT_EQ(lastTotal, 3e6);
    EXPECT_EQ(posted.text(), "application/octet-stream" + std::string(body.begin(), body.end()));
    EXPECT_FALSE(isSomethingOut());
}

TEST_F(Http, tellsWhatWentWrongWithoutTheAddress) {
    EXPECT_EQ(fetch(at("/nowhere")).status, 404);
    // In turn: a port where nobody listens, a scheme that is not HTTP, and no address at all.
    // Status 0 tells that no server answered, and the error must not repeat the query, which may
    // hold a password.
    for (const auto& url :
         {std::string("http://127.0.0.1:1/?pass=secret"), std::string("file:///etc/passwd"), std::string()}) {
        const http::Answer answer = fetch(url);
        EXPECT_EQ(answer.status, 0) << url;
        EXPECT_NE(answer.error, "");
        EXPECT_EQ(answer.error.find("secret"), std::string::npos);
    }
}

// A cache may keep what it got for somebody else, and some servers name a set of letters where the encoding stands.
TEST_F(Http, unpacksWhatComesCompressedUnasked) {
    static constexpr char ZIPPED[] =
        "\x1f\x8b\x08\x00\x00\x00\x00\x00\x02\x03"
        "\xcb\xcf\x06\x00\x47\xdd\xdc\x79\x02\x00\x00\x00";
    _server.Get("/zipped", [](const httplib::Request&, httplib::Response& answer) {
        answer.set_header("Content-Encoding", "gzip");
        // The size is passed because the data holds zero bytes, and less one because sizeof counts
        // the zero that ends the literal.
        answer.set_content(ZIPPED, sizeof ZIPPED - 1, "a/b");
    });
    _server.Get("/plain", [](const httplib::Request&, httplib::Response& answer) {
        answer.set_header("Content-Encoding", "UTF-8");
        answer.set_content("ok", "a/b");
    });
    // Progress is counted in bytes as they came over the network, not as unpacked: for the zipped
    // path that is the size of the array, for the plain one 2.
    for (const auto& [path, size] : {std::pair("/zipped", sizeof ZIPPED - 1), std::pair("/plain", size_t(2))}) {
        EXPECT_EQ(fetch(at(path)).text(), "ok") << path;
        EXPECT_EQ(_loaded, size) << path;  // else a progress bar would run past its end
    }
}

// Status 200 is the same in all cases, so the body alone decides. A byte order mark, blank lines
// and an XML declaration before the markup do not hide a page, but markup further inside a text,
// as in "1:<html>", does not make one.
TEST(HttpAnswer, isNoneIfAPageStandsInItsPlace) {
    const std::pair<std::string_view, bool> cases[]{
        {"\xEF\xBB\xBF\r\n<!doctype HTML><title>Room</title>", false},
        {"<?xml version='1.0'?>\n<HTML><body>Room</body></HTML>", false},
        {"<script>top.location='http://10.0.0.1'</script>", false},
        {"<?xml version='1.0'?>\n<config><server url='http://g'/></config>", true},
        {"1:<html>\n", true},
        {"", true},
    };
    for (const auto& [text, isOk] : cases)
        EXPECT_EQ((http::Answer{.status = 200, .body = {text.begin(), text.end()}}.ok()), isOk) << text;
}

TEST_F(Http, givesUpWithItsLife) {
    _server.Get("/", [](const httplib::Request&, httplib::Response&) {});
    bool delivered = false;
    Life panel;
    http::get(at("/"), panel, [&](const http::Answer&) { delivered = true; });
    panel.end();
    // A second request under a life that goes on gives the first answer time to arrive, so that
    // its absence means something.
    fetch(at("/"));
    EXPECT_FALSE(delivered);
    EXPECT_FALSE(isSomethingOut());
}

TEST_F(Http, callsThirtySecondsWithoutAByteAnError) {
    std::atomic<bool> asked = false;
    Loopback silent([&](int connection) {
        // Reading one byte proves that the request is out; the second read then holds the
        // connection open without answering.
        asked = !Loopback::read(connection, 1).empty();
        Loopback::read(connection, 9999);
    });
    // No answer has the status -1, so the test can tell a callback that has not run from one that
    // reports 0.
    http::Answer answer{.status = -1};
    http::get("http://127.0.0.1:" + std::to_string(silent.port), _life,
              [&](http::Answer arrived) { answer = arrived; });
    EXPECT_TRUE(turnUntil([&] { return asked.load(); }));
    // 29 seconds are within the limit, 29 + 2 = 31 are past it.
    clock.advance(29'000);
    deliverOutside();
    EXPECT_EQ(answer.status, -1);
    clock.advance(2'000);
    deliverOutside();
    EXPECT_EQ(answer.status, 0);
}

// A kept connection that breaks may have done its work already: buying twice is worse than an error.
TEST_F(Http, neverPostsTwice) {
    std::atomic<int> posts = 0;
    const auto wholePost = [](const std::string& request) { return request.ends_with("buy!"); };
    Loopback server(
        [&](int connection) {
            // The first post is counted and answered, which leaves the connection open for the
            // next. The second is counted too, but then the handler returns without a word. The
            // client sees 200 and then 0, with posts at 2; a repeat on a fresh connection would
            // make it 3.
            if (Loopback::readUntil(connection, wholePost).empty()) return;
            ++posts;
            Loopback::write(connection, "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
            if (!Loopback::readUntil(connection, wholePost).empty()) ++posts;
        },
        2);
    const std::string url = "http://127.0.0.1:" + std::to_string(server.port);
    std::vector<int> answers;
    // The second post has to wait for the first answer, or there would be no kept connection for
    // it to take.
    for (const size_t expected : {1u, 2u}) {
        http::post(url, {'b', 'u', 'y', '!'}, _life,
                   [&](const http::Answer& answer) { answers.push_back(answer.status); });
        EXPECT_TRUE(turnUntil([&] { return answers.size() == expected; }));
    }
    EXPECT_EQ(answers, (std::vector<int>{200, 0}));
    EXPECT_EQ(posts, 2);
}

// A refused connection means that no byte of the post has left, so unlike in the test above
// nothing can have been done with it.
TEST_F(Http, knowsAPostThatHasNotGoneOut) {
    http::Answer answer;
    http::post("http://127.0.0.1:1", {1}, _life, [&](http::Answer given) { answer = std::move(given); });
    EXPECT_TRUE(turnUntil([&] { return !answer.error.empty(); }));
    EXPECT_TRUE(answer.isUnsent);
}

// What a connection is after the machine has slept: neither side has closed it, and nothing comes any more.
TEST_F(Http, takesAFreshConnectionAfterASleep) {
    std::vector<int> kept;
    Loopback server(
        [&](int connection) {
            Loopback::readUntil(connection, [](const std::string& head) { return head.ends_with("\r\n\r\n"); });
            Loopback::write(connection, "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok");
            // The duplicate keeps the connection open after the handler has returned, so the
            // client gets no sign of its end. Were it used again, the second fetch would wait on a
            // connection that nobody reads.
            kept.push_back(dup(connection));
        },
        2);
    const std::string url = "http://127.0.0.1:" + std::to_string(server.port);
    EXPECT_TRUE(fetch(url).ok());
    clock.sleep(60'000);
    EXPECT_TRUE(fetch(url).ok());
    std::ranges::for_each(kept, close);
}

// In this mode requests reach the server one by one in the order of asking, however long each
// takes, and answers are held back by the virtual clock instead of the network.
TEST_F(Http, repeatsARunWhateverTheNetworkDoes) {
    http::repeatable(true);
    std::string served;
    _server.Get("/(.*)", [&served](const httplib::Request& request, httplib::Response& answer) {
        EXPECT_TRUE(request.has_header("X-Virtual-Time"));
        const std::string name = request.matches[1];
        if (name == "slow") std::this_thread::sleep_for(std::chrono::milliseconds(80));
        served += name + ' ';
        // The delay is virtual milliseconds, and a negative one stands for an answer that never
        // comes.
        if (name == "delayed") answer.set_header("X-Simulated-Delay", "500");
        if (name == "silent") answer.set_header("X-Simulated-Delay", "-1");
        answer.set_content(name, "text/plain");
    });
    std::string order;
    for (const std::string name : {"silent", "slow", "delayed", "quick"}) {
        http::get(at("/" + name), _life,
                  [&order, name](const http::Answer& answer) { order += name + std::to_string(answer.status) + " "; });
    }
    // Answers that wait for the virtual clock do not count as being out, else this would not end
    // while "delayed" and "silent" are pending.
    EXPECT_TRUE(turnUntil([] { return !isSomethingOut(); }));
    EXPECT_EQ(order, "slow200 quick200 ");
    EXPECT_EQ(served, "silent slow delayed quick ");
    clock.advance(500);
    deliverOutside();
    // The silent request ends as an error with status 0 once the longest silence has passed.
    clock.advance(http::LONGEST_SILENCE);
    deliverOutside();
    EXPECT_EQ(order, "slow200 quick200 delayed200 silent0 ");
}

TEST(Outside, callsFromOtherThreadsUnlessTheirLifeHasEnded) {
    Life life, over;
    std::string called;
    // The tokens are taken before the thread starts, so it never touches the Life objects
    // themselves.
    std::thread([&, token = life.token(), ended = over.token()] {
        fromOutside(token, [&] { called += "1"; });
        fromOutside(ended, [&] { called += "2"; });
        fromOutside(token, [&] { called += "3"; });
    }).join();
    // The call is already in the queue when its life ends, so the token must be looked at on
    // delivery and not just on entry.
    over.end();
    EXPECT_TRUE(isSomethingOut());
    deliverOutside();
    EXPECT_EQ(called, "13");
}

TEST(Outside, aCallThatFailsTakesNoOtherAlong) {
    Life life;
    bool isCalled = false;
    fromOutside(life.token(), [] { throw std::runtime_error("a picture's fault"); });
    fromOutside(life.token(), [&] { isCalled = true; });
    // The exception comes out of the delivery, but the calls behind the failed one stay queued for
    // the next turn.
    EXPECT_THROW(deliverOutside(), std::runtime_error);
    deliverOutside();
    EXPECT_TRUE(isCalled);
}

}  // namespace
