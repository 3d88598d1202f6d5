#include "net/message/lordEquip.h"

namespace {
// No window asks for these.
const Ignored<GC_MainRole_Equip_OpenPanelMessage, GC_MainRole_Equip_OptMessage> unasked;
}  // namespace
