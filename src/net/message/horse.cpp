#include "net/message/horse.h"

namespace {
const Layouts<GC_getHorseInfosMessage, GC_freshHorseMessage, GC_On_HorseMessage, GC_Off_HorseMessage,
              GC_Horse_ExtendsMessage, GC_HorseBagMessage, GC_getHorseFromBagMessage>
    messages;
}
