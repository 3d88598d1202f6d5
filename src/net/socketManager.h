#pragma once
#include <string_view>

#include "net/messageSocket.h"

// The tournament's connection to a server of its own, whose address comes with the fight request's reply. Its server
// sends heartbeats, perhaps only one a minute; when two fail to come the connection counts as lost, and with it the
// search for a match.
class SocketManager {
public:
    static MessageSocket& getInstance(std::string_view name = "BUDOKAI");  // there is no other
};
