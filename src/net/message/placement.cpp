/*
 * Names the message types of placement.h for which Layouts is set up: hero and tower replies for
 * the four kinds of maps, then both directions of the two bulk operations.
 */
#include "net/message/placement.h"

namespace {
// Requests for a single cell have no entry here, as the header gives them ids in PlacementIds and
// no types. The object is used nowhere by name; constructing it at start-up is its whole purpose.
const Layouts<GCInserHeroMessage, GC_DieWarInserHeroMessage, GC_HiddenMap_InserHeroMessage,
              GC_SpecialCopy_InserHeroMessage, GCInsertTowerMessage, GC_DieWarInsertTowerMessage,
              GC_HiddenMap_InsertTowerMessage, GC_SpecialCopy_InsertTowerMessage, GCRemoveHeroMessage,
              GC_DieWarRemoveHeroMessage, GC_HiddenMap_RemoveHeroMessage, GC_SpecialCopy_RemoveHeroMessage,
              GCRemoveTowerMessage, GC_DieWarRemoveTowerMessage, GC_HiddenMap_RemoveTowerMessage,
              GC_SpecialCopy_RemoveTowerMessage, GCTransformTowerMessage, GC_DieWarTransformTowerMessage,
              GC_HiddenMap_TransformTowerMessage, GC_SpecialCopy_TransformTowerMessage, CGInsertManyTowerMessage,
              GCInsertManyTowerMessage, CG_RemoveAllTowersMessage, GC_RemoveAllTowersMessage>
    messages;
}
