/*
 * Names both usage reports in one file-local object of layouts.
 */
#include "net/message/report.h"

namespace {
const Layouts<CG_Guid_LogMessage, CG_Open_Panel_LogMessage> messages;
}
