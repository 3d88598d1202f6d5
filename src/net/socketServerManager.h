#pragma once
#include "net/messageSocket.h"

// The city battle's own connection to the game server. It is kept up while the battle is on the screen.
class SocketServerManager {
public:
    static SocketServerManager& getInstance();

    void connect();
    void close() { _socket.close(); }
    void sendMsg(const Request&);
    void whenLost(Call call) { _socket.lost = std::move(call); }  // for good: it is not connected again

private:
    MessageSocket _socket{{.reconnects = true}};
};
