/*
 * Reads the two play-time replies so that one without a body means no limit instead of an error.
 */
#include "net/message/identity.h"

#include "net/wire/byteArray.h"

namespace {

// Only a missing first field counts as empty and restores the defaults, such as a rate of 100. The
// rest is read outside the try, so a reply cut off later still throws EndOfData.
template <class Reply, class... Rest>
void unlessEmpty(Fields& f, Reply& reply, Rest&... rest) {
    try {
        f(reply.incomeRate);
    } catch (const EndOfData&) {
        reply = {};
        return;
    }
    f(rest...);
}

const Layouts<CG_Identity_VerifyMessage, GC_Identity_VerifyMessage, GC_Identity_Local_VerifyMessage> messages;

}  // namespace

void GC_Identity_VerifyMessage::fields(Fields& f) { unlessEmpty(f, *this, isLimited); }
void GC_Identity_Local_VerifyMessage::fields(Fields& f) { unlessEmpty(f, *this, text, mayClose); }
