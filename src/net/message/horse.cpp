/*
 * Lists the horse replies in one Layouts constant and names four of them again in an Ignored
 * constant. A reply whose window gets built leaves the second list but stays in the first.
 */
#include "net/message/horse.h"

namespace {
const Layouts<GC_getHorseInfosMessage, GC_freshHorseMessage, GC_On_HorseMessage, GC_Off_HorseMessage,
              GC_Horse_ExtendsMessage, GC_HorseBagMessage, GC_getHorseFromBagMessage, GC_improveHorseMessage,
              GC_batch_improveHorseMessage, GC_horse_starMessage, GC_horse_star_fastMessage,
              GC_HorseStar_Material_StatusMessage, GC_Horse_ExtendsItemsNumMessage, GC_Horse_ActMessage>
    messages;

// Until their windows are built.
const Ignored<GC_freshHorseMessage, GC_HorseStar_Material_StatusMessage, GC_Horse_ActMessage,
              GC_Horse_ExtendsItemsNumMessage>
    awaited;
}  // namespace
