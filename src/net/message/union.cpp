/*
 * Hands the guild's messages to Layouts, and the replies that still await a window to Ignored.
 * Nothing here calls the two constants, so whatever they do happens in their construction. Every
 * type in the second list stands in the first as well; the replies in the first alone are those of
 * myInfo, editDeclaration, transferHead, getBuildingInfo and operateBuilding.
 */
#include "net/message/union.h"

namespace {
// The unnamed namespace keeps this name private to the file, so walkGift.cpp and warEnd.cpp can
// each have a messages of their own.
const Layouts<
    GC_Alliance_EnterMessage, GC_Alliance_RankMessage, GC_Alliance_joinMessage, GC_Alliance_createMessage,
    GC_Alliance_myInfoMessage, GC_Alliance_operateMessage, GC_Alliance_memberRankInfoMessage, GC_Alliance_offerMessage,
    GC_Alliance_editDeclarationMessage, GC_Alliance_fireMessage, GC_Alliance_transferHeadMessage,
    GC_Alliance_bidRankMessage, GC_Alliance_normalMessage, GC_Alliance_eventsMessage, GC_Alliance_officerInfoMessage,
    GC_Alliance_getBuildingInfoMessage, GC_Alliance_operateBuildingMessage, GC_Alliance_UpTechMessage,
    GC_Alliance_openTeckMessage, GC_Alliance_TechInfoMessage, GC_Alliance_BoonInitListMessage,
    GC_Alliance_BoonGiftMessage, GC_Alliance_RenameInfoMessage, GC_Alliance_RenameDoMessage, CG_Alliance_normalMessage,
    CG_Alliance_bidRankMessage, CG_Alliance_openTeckMessage, CG_Alliance_eventsMessage, CG_Alliance_offerMessage>
    messages;

// Until their windows are built.
const Ignored<GC_Alliance_EnterMessage, GC_Alliance_RankMessage, GC_Alliance_joinMessage, GC_Alliance_createMessage,
              GC_Alliance_operateMessage, GC_Alliance_memberRankInfoMessage, GC_Alliance_offerMessage,
              GC_Alliance_fireMessage, GC_Alliance_bidRankMessage, GC_Alliance_normalMessage, GC_Alliance_eventsMessage,
              GC_Alliance_officerInfoMessage, GC_Alliance_UpTechMessage, GC_Alliance_openTeckMessage,
              GC_Alliance_TechInfoMessage, GC_Alliance_BoonInitListMessage, GC_Alliance_BoonGiftMessage,
              GC_Alliance_RenameInfoMessage, GC_Alliance_RenameDoMessage>
    awaited;
}  // namespace
