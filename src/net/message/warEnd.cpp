/*
 * Hands the start and end replies of wave and dungeon battles to Layouts.
 */
#include "net/message/warEnd.h"

namespace {
const Layouts<GCWarStartMessage, GCDungeonStartMessage, GCWarEndMessage, GCDungeonEndMessage> messages;
}
