/*
 * Names three gift answers in one Layouts constant at namespace scope.
 */
#include "net/message/gift.h"

namespace {
const Layouts<GC_Gift_OpenMessage, GC_SELECT_GIFT_LIST, GC_SELECT_GIFT_DO> messages;
}
