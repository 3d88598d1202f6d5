/*
 * Names three replies without fields in one object of layouts.
 */
#include "net/message/santa.h"

namespace {
const Layouts<GC_GET_SANTA_TASKREWARDMessage, GC_GET_SANTA_TASKGOLDMessage, GC_GET_SANTA_TASKCHNAMEMessage> results;
}
