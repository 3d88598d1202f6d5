/*
 * Builds one file-local Layouts constant over the raised-heroes and skin-change replies.
 */
#include "net/message/heroForm.h"

namespace {
const Layouts<GC_Hero_UpGradeMessage, GC_Skin_OptMessage> messages;
}
