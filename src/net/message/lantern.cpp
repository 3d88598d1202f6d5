/*
 * Names the layouts of the two lantern replies that carry no fields.
 */
#include "net/message/lantern.h"

namespace {
const Layouts<GC_Act_GoldMinus_EatActionMessage, GC_Act_GoldMinus_AwardMessage> results;
}
