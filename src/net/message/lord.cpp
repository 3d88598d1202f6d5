/*
 * Names the layouts of the lord's state and figure list.
 */
#include "net/message/lord.h"

namespace {
const Layouts<GC_Main_Role_DataMessage, GC_Xing_Xiang_Open_ListMessage> messages;
}
