/*
 * Builds one file-local Layouts constant over the map's request and reply.
 */
#include "net/message/homeMap.h"

namespace {
const Layouts<CGInitMapMessage, GCInitMapMessage> messages;
}
