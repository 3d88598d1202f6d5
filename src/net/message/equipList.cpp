/*
 * Defines a file-local Layouts object for the answer with the bag's contents.
 */
#include "net/message/equipList.h"

namespace {
const Layouts<GC_Send_Bag_ListMessage> messages;
}
