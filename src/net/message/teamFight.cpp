#include "net/message/teamFight.h"

namespace {
const Ignored<GC_Teamfight_OperateMessage> operated;  // what follows on it goes with the request
}
