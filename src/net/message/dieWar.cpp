#include "net/message/dieWar.h"

namespace {
const Layouts<GC_DieWarListMessage, CG_DieWarStartMessage> messages;
}
