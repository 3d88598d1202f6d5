/*
 * Names the layouts of six replies about gifts, platform, loading and mail.
 */
#include "net/message/loginGift.h"

namespace {
const Layouts<GC_Get_Activity_InfoMessage, GC_Old_User_InfoMessage, GC_Old_User_Get_GiftMessage,
              GC_IS_IWAN_AUTHORMessage, GC_Loading_PositionInfoMessage, GC_Mail_InfoMessage>
    messages;
}
