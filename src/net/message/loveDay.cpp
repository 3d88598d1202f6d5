/*
 * Gives three replies without content to one static Layouts object.
 */
#include "net/message/loveDay.h"

namespace {
const Layouts<GC_Act_Love_Bind_Book_OptMessage, GC_Act_Love_Bind_AwardMessage, GC_Act_Love_Bind_OptMessage> results;
}
