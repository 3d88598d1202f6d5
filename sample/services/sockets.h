#pragma once
#include <functional>

#include "game.h"

// The two servers that speak over TCP, each on a port of its own on the loopback address. The first request on a
// connection is its login, and begins with the player's id.
// Orders: drop=game breaks the connections of that server, hangUp=tournament closes them in good order, and after
// mute=tournament they stay open and bring nothing more.
enum class SocketServer { game, tournament };

void openSockets();
int portOf(SocketServer);
void turnSockets();  // by the machine's clock; does nothing once a driver sets the pace

class Connection;

// As a visit over HTTP; each message of the reply goes out in a frame of its own.
struct SocketVisit : Visit {
    using Serve = std::function<void(SocketVisit&)>;
    Connection& connection;

    // Pushes by the services' clock, for as long as the connection stands. Their visits have an empty body.
    void after(int milliseconds, Serve);
    void every(int milliseconds, Serve);
    void hangUp();  // behind the reply
};

// What one of the servers does for one request, a static object in the feature's own file. Others get no answer.
struct ServesOnSocket {
    ServesOnSocket(SocketServer, int request, SocketVisit::Serve);
};

// From a request over HTTP or an order, to all who are connected.
void pushOnSocket(SocketServer, const SocketVisit::Serve&);
