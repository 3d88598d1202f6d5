/*
 * Drives the socket against a Loopback server and checks which events it reports, and in which
 * order. Connecting and reading happen outside, so events reach the test when turnUntil or
 * deliverOutside runs. An ending is told once: as closed if the other side finishes properly, as
 * an error if the connection breaks or never comes about.
 */
#include "runtime/socket.h"

#include <gtest/gtest.h>

#include <semaphore>

#include "../loopback.h"

namespace {

std::string textOf(std::span<const uint8_t> bytes) { return {bytes.begin(), bytes.end()}; }

TEST(Socket, reportsInOrder) {
    Loopback server([](int connection) { Loopback::write(connection, "<" + Loopback::read(connection, 5) + ">"); });
    std::string events;
    Socket socket({.connected = [&] { events += "connected "; },
                   .data = [&](auto bytes) { events += textOf(bytes); },
                   .closed = [&] { events += " closed"; }});
    socket.connect("localhost", server.port);
    EXPECT_TRUE(isSomethingOut());
    EXPECT_TRUE(turnUntil([&] { return socket.isConnected(); }));
    const std::string hello = "hello";
    socket.write(std::span(reinterpret_cast<const uint8_t*>(hello.data()), hello.size()));
    EXPECT_TRUE(turnUntil([&] { return events.ends_with("closed"); }));
    EXPECT_EQ(events, "connected <hello> closed");
    EXPECT_FALSE(socket.isConnected());
}

TEST(Socket, mayEndInsideItsOwnEvents) {
    // It is declared outside the block so that the server, which writes it, has ended before it is
    // read.
    std::string received;
    {
        Loopback server([&](int connection) {
            Loopback::write(connection, "push");
            received = Loopback::read(connection, 100);
        });
        std::unique_ptr<Socket> socket;
        int events = 0;
        // The callback holds the pointer by reference, as the socket does not exist yet when the
        // callback is made.
        socket = std::make_unique<Socket>(SocketEvents{.data = [&](auto) {
            ++events;
            const uint8_t goodbye[] = {'b', 'y', 'e'};
            socket->write(goodbye);
            // The socket dies within its own callback, yet what it has just written must still go
            // out: the server has to receive "bye".
            socket.reset();
            ++events;  // what was captured is still there
        }});
        socket->connect("127.0.0.1", server.port);
        EXPECT_TRUE(turnUntil([&] { return events > 0; }));
        EXPECT_EQ(events, 2);
    }
    EXPECT_EQ(received, "bye");
}

TEST(Socket, tellsABreakThatItMeetsWhileWriting) {
    std::binary_semaphore isConnected{0};
    Loopback server([&](int connection) {
        // The handler waits here so that the break cannot come before the client knows it is
        // connected.
        isConnected.acquire();
        // Closing with a linger time of zero sends a reset instead of an orderly end.
        const linger breaks{.l_onoff = 1, .l_linger = 0};
        setsockopt(connection, SOL_SOCKET, SO_LINGER, &breaks, sizeof breaks);
    });
    std::string events;
    Socket socket({.error = [&] { events += "error"; }, .closed = [&] { events += "closed"; }});
    socket.connect("127.0.0.1", server.port);
    EXPECT_TRUE(turnUntil([&] { return socket.isConnected(); }));
    isConnected.release();
    waitOutside(30'000);  // until the break is there
    socket.write(std::array<uint8_t, 1>{});
    EXPECT_TRUE(turnUntil([&] { return !events.empty(); }));
    // The break is told as an error alone, with no closed event after it.
    EXPECT_EQ(events, "error");
}

TEST(Socket, tellsWhenNobodyListens) {
    int errors = 0;
    Socket socket({.connected = [] { ADD_FAILURE(); }, .error = [&] { ++errors; }});
    socket.connect("127.0.0.1", 1);
    EXPECT_TRUE(turnUntil([&] { return errors == 1; }));
    socket.connect("127.0.0.1", 1);
    // Closing before the result is delivered silences it, so the count stays at 1.
    socket.close();
    deliverOutside();
    EXPECT_EQ(errors, 1);
}

}  // namespace
