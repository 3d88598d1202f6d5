/*
 * Hands two GC types to Layouts through one static object.
 */
#include "net/message/lordMaterial.h"

namespace {
const Layouts<GC_Material_ListMessage, GC_Ti_Lian_StartMessage> messages;
}
