#include "net/message/homeMap.h"

namespace {
const Layouts<CGInitMapMessage, GCInitMapMessage, CG_ClickWalkMessage> messages;
}
