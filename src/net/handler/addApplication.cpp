#include "base/lang.h"
#include "net/message/platformGifts.h"
#include "net/networkView.h"
#include "net/reply.h"

namespace {

// The hosting page claims the gift for adding the game to the player's applications; it has no window.
void thank(const GC_NewAct_InfoMessage& reply) {
    constexpr int32_t ADD_APPLICATION = 1015;
    if (reply.giftCode == ADD_APPLICATION) NetworkView.floatingTip(getString("getSuccess"));
}
const OnReply<&thank> onGift;

}  // namespace
