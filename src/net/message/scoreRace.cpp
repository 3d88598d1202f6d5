#include "net/message/scoreRace.h"

namespace {
const Ignored<GC_Act_Rank_AwardMessage, GC_Act_AnminAllSerever_LocalServerRankMessage,
              GC_Act_AnminAllSerever_LocalServerRank_AwardMessage>
    unread;  // no window asks for them any more
}
