#include "net/message/suggestBuy.h"

namespace {
const Layouts<GC_Suggest_Buy_InfoMessage> messages;
}
