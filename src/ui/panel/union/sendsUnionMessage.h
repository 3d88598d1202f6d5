#pragma once
#include "net/message/union.h"
#include "net/message/unionBoss.h"
#include "net/serviceManager.h"

// Requests that several of the guild's windows send.
namespace SendsUnionMessage {

inline void sendUnionRankMsg(int kind, int page) { send(CG_Alliance_RankMessage{kind, page}); }
inline void sendUnionMemberMsg(int kind, int order, int page) {
    send(CG_Alliance_memberRankInfoMessage{kind, order, page});
}
inline void sendUnionTechnologyPanelMsg() { send(CG_Alliance_TechInfoMessage{}); }
inline void sendUnionTechnologyUpPanelMsg(int type, int techId, int itemCode, int count) {
    send(CG_Alliance_UpTechMessage{type, techId, itemCode, count});
}
inline void sendUnionBossPanelMsg() { send(CG_ARMYBOSS_OPENPANELMessage{}); }

}  // namespace SendsUnionMessage
