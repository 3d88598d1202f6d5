#pragma once
#include <optional>
#include <vector>

#include "net/messageRegister.h"

// What became of one server message.
struct Received {
    int id = 0;              // 0: nothing that the protocol knows
    int32_t feedback = 0;    // SUCCESS: its handlers have run
    bool isWhole = false;    // the next message can be found behind it
    bool isDamaged = false;  // it was cut off or garbled on its way
};

// How the player hears that something is not open yet: as a floating tip, or as an error like any other.
enum class NotOpen { tip, error };

// Reads one message, runs its handlers or tells the player why not.
Received receive(ServerMessage&, GameByteArray& from, const Asked&, NotOpen = NotOpen::tip);

// The answer to a post: a word of no use here, then messages back to back, each an id and its fields. It may be empty.
std::vector<Received> receiveAll(GameByteArray reply, const Asked&);

// Requests and replies that go out and come in again and again, of the chat and of team fights: they'd fill the log.
bool isPolled(int type);

// Tells the player that nothing came back, at most once in ten seconds.
void showFailure();
