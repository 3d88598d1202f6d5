/*
 * Keeps the search for an opponent alive and ends it when the server says so. An accepted match
 * starts the poll; a cancel, a fight, or a state with both sides idle stops it.
 */
#include "ui/scene/newArena/newArenaManager.h"

#include "net/message/pvpFight.h"
#include "net/message/qualifying.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/scene/sceneType.h"

NewArenaManager::NewArenaManager()
    : _poll(3000, [this] {
          send(CG_QUALIFYING_STATEMessage{}, _life, {.refused = [this](int feedback) {
                   if (PollWhile::isOver(feedback)) isMatch(false);  // the day's hours may have ended
               }});
      }) {}

// Takes the last tier whose score is reached, so the table must run from low to high. With tiers
// at 0, 100 and 200, a score of 150 gives the one at 100.
const NewArenaRankTemplateData* NewArenaManager::getRank(int score) {
    const NewArenaRankTemplateData* reached = nullptr;
    for (const auto& tier : newArenaRankData())
        if (!reached || tier.score <= score) reached = &tier;
    return reached;
}

namespace {

void accepted(const GC_QUALIFYING_MATCHMessage&) {
    if (SceneType.curType == SceneType.NEWARENASCENE) return NewArenaManager::getInstance().isMatch(true);
    send(CG_QUALIFYING_CANCELMessage{});  // he has left meanwhile, and no fight is to break into what he does now
}
template <class Reply>
void ended(const Reply&) {
    NewArenaManager::getInstance().battleEnd();
}
void polled(const GC_QUALIFYING_STATEMessage& state) {
    // One idle side is not enough to stop the search.
    if (state.mine == state.IDLE && state.other == state.IDLE) NewArenaManager::getInstance().isMatch(false);
}

const OnReply<&accepted> onAccepted;
const OnReply<&ended<GC_QUALIFYING_CANCELMessage>> onCancelled;
const OnReply<&ended<GC_PVP_Fight_NewArenaMessage>> onFight;
const OnReply<&polled> onState;

}  // namespace
