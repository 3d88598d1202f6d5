#pragma once
#include "manager/link/guild.h"
#include "net/message/union.h"
#include "net/message/unionBoss.h"
#include "net/serviceManager.h"
#include "ui/common/session.h"
#include "ui/scene/sceneManager.h"

// Requests that several of the guild's windows send.
namespace SendsUnionMessage {

// What joins, founds or leaves a guild. After a lost answer the entrance tells whether he has one.
inline void sendMembershipMsg(const Request& change, const std::shared_ptr<void>& rest = {}) {
    const auto lost = [](int feedback) {
        if (feedback == Feedback::LOST) LinkManager::toUnion();
    };
    send(change, sceneLife(), {.refused = lost, .until = rest});
}

inline void sendUnionRankMsg(int kind, int page) { send(CG_Alliance_RankMessage{kind, page}); }
inline void sendUnionMemberMsg(int kind, int order, int page) {
    send(CG_Alliance_memberRankInfoMessage{kind, order, page});
}
inline void sendUnionTechnologyPanelMsg() { send(CG_Alliance_TechInfoMessage{}); }
inline void sendUnionTechnologyUpPanelMsg(int type, int techId, int itemCode, int count,
                                          const std::shared_ptr<void>& rest) {
    Session::sendOrAsk(CG_Alliance_UpTechMessage{type, techId, itemCode, count},
                       CG_Alliance_openTeckMessage{techId, itemCode ? TECH_UPGRADE : TECH_STUDY}, rest);
}
inline void sendUnionBossPanelMsg() { send(CG_ARMYBOSS_OPENPANELMessage{}); }

}  // namespace SendsUnionMessage
