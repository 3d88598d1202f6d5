/*
 * Takes a server reply apart into its messages, runs the handlers of each and tells the player of
 * refusals and failures. The messages stand back to back without a length, so the next one can be
 * found only if the one before was read to its end. That is why receiveAll stops at the first
 * message that receive doesn't report as whole.
 */
#include "net/dispatch.h"

#include <algorithm>
#include <array>

#include "base/clock.h"
#include "base/debugLog.h"
#include "base/lang.h"
#include "net/message/chat.h"
#include "net/message/teamFight.h"
#include "net/networkView.h"
#include "net/wire/messageType.h"

namespace {

constexpr int NOT_OPEN = -4;
constexpr int TIP = 3, DECODING_TIP = 5;  // seconds
constexpr double FAILURE_PAUSE = 10'000;

// A code without a text of its own is shown as a bare number, so that the player has something to
// report.
void showRefusal(int32_t feedback, NotOpen notOpen) {
    const auto text = NetworkView.errorText(feedback);
    if (!text)
        NetworkView.errorTip("error：" + std::to_string(feedback), TIP);
    else if (feedback == NOT_OPEN && notOpen == NotOpen::tip)
        NetworkView.floatingTip(getString("tip_notOpen"));
    else
        NetworkView.errorTip(*text, TIP);
}

}  // namespace

bool isPolled(int type) {
    constexpr std::array TYPES{CG_Teamfight_InfoMessage::type,       GC_Teamfight_InfoMessage::type,
                               CG_Teamfight_MyTeamInfoMessage::type, GC_Teamfight_MyTeamInfoMessage::type,
                               CG_ChatPullMesMessage::type,          GC_ChatPullMesMessage::type};
    return std::ranges::count(TYPES, type) > 0;
}

// Reading and handling are guarded apart: an error in reading may mean damage on the way, while
// one in a handler goes only to the log and leaves the feedback at SUCCESS.
Received receive(ServerMessage& message, GameByteArray& from, const Asked& asked, NotOpen notOpen) {
    Received received;
    try {
        message.readMessage(from);
        received.isWhole = message.isBuilt();
        received.feedback = message.feedback;
    } catch (const std::exception& error) {
        // Servers cut refusals short: then the refusal is what the player should see.
        if (message.feedback < 0) {
            // Only the code is taken over. isWhole stays false, because where the next message
            // begins is unknown.
            received.feedback = message.feedback;
        } else {
            received.isDamaged = true;
            NetworkView.errorTip("net.message::" + message.className() + " \t" + error.what(), DECODING_TIP);
        }
    }
    if (received.feedback < 0) showRefusal(received.feedback, notOpen);
    if (!message.isBuilt()) debugLog(message.className() + " has no fields yet: the rest of the reply is dropped");
    // A refused message ends here without its handlers, but it can still be whole, and then
    // receiveAll goes on behind it.
    if (!received.isWhole || received.feedback != SUCCESS) return received;

    try {
        message.handlerMessage(asked);
    } catch (const std::exception& error) {
        debugLog(message.className() + " was not handled to its end: " + error.what());
        received.isWhole = false;
    }
    return received;
}

std::vector<Received> receiveAll(GameByteArray reply, const Asked& asked) {
    std::vector<Received> all;
    const auto garbled = [&] { all.push_back({.isDamaged = true}); };
    // An empty reply gives an empty list; one to three bytes can't even hold the leading word and
    // count as garbled.
    if (reply.length() < 4) {
        if (reply.length()) garbled();
        return all;
    }
    reply.position(4);
    while (reply.bytesAvailable() >= 2) {
        const int id = reply.readShort();
        ServerMessage* message = MessageRegister::getInstance().getGC_Message(id);
        if (!isPolled(id)) debugLog("收到消息：" + (message ? message->className() : "null"));
        if (!message) {
            debugLog("Nothing reads " + std::to_string(id) + ": the rest of the reply is dropped");
            // Without a reader the length of the message is unknown, so reading ends either way.
            // An id that the protocol names leaves no entry; one that it doesn't name is reported
            // as damage.
            if (MessageType::name(id).empty()) garbled();  // no server has such a message
            return all;
        }
        all.push_back(receive(*message, reply, asked));
        all.back().id = id;
        if (!all.back().isWhole) return all;
    }
    // Five bytes, for example, are the leading word and half an id. A single byte left over after
    // a message that was read is passed over.
    if (all.empty() && reply.bytesAvailable()) garbled();  // cut off within the number of its first message
    return all;
}

void showFailure() {
    const double now = clockMilliseconds();
    // Returning before the time is noted makes the pause run from the last tip shown: failures in
    // between don't prolong it.
    if (now - NetworkView.lastFailure < FAILURE_PAUSE) return;
    NetworkView.lastFailure = now;
    NetworkView.errorTip("Lỗi xảy ra, hãy thử lại sau !", TIP);
}
