/*
 * Handles three small answers from around the game: sharing, gift codes and the reminder. The
 * first two only show a floating tip; the last sets a flag in UserData.
 */
#include "base/lang.h"
#include "globals/userData.h"
#include "net/message/share.h"
#include "net/message/side.h"
#include "net/networkView.h"
#include "net/reply.h"

namespace {

void thankForSharing(const GC_TryPlayShareMessage& reply) {  // the silver itself comes as a message of its own
    if (reply.silver > 0) NetworkView.floatingTip(getString("getSuccess"));
}
const OnReply<&thankForSharing> onShared;

void tellOfGiftCode(const SideGiftCode& reply) {
    // The server's own text goes first; the general message of success stands in when it is empty.
    NetworkView.floatingTip(reply.text.empty() ? getString("getSuccess") : reply.text);
}
const OnReply<&tellOfGiftCode> onGiftCode;

void markReminder(const GC_Alarm_ClockMessage&) { UserData.isOpenClock = true; }
const OnReply<&markReminder> onReminder;

}  // namespace
