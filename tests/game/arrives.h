#pragma once
#include "net/dispatch.h"
#include "net/wire/fields.h"

// A successful message of the game server or of a service beside it, handled as if it had just come in.
template <class Message>
void arrives(Message message, const Asked& asked = {}) {
    GameByteArray reply;
    if (startsWithResult<Message>()) reply.writeInt(1000);
    reply.writeBytes(bodyOf(std::move(message)).bytes());
    ServerMessage* const reader = MessageRegister::getInstance().getGC_Message(Message::type);
    if (!reader) throw std::logic_error("no reply " + std::to_string(Message::type) + " is known");
    GameByteArray body(reply.bytes());
    receive(*reader, body, asked);
}
