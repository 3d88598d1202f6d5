/*
 * Instantiates Layouts for the dungeon's info and news replies.
 */
#include "net/message/dungeon.h"

namespace {
const Layouts<GCDungeonInfoMessage, GC_Dungeon_Horn_ListMessage> messages;
}
