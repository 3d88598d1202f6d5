/*
 * Applies two equipment replies. A refined piece gets its new `jingLianTime` and is announced as
 * changed, or is skipped if it is no longer held; broken pieces are dropped before the rewards are
 * shown.
 */
#include "net/message/refine.h"

#include "net/reply.h"
#include "ui/common/rewards.h"
#include "util/equipChanged.h"
#include "util/equipUtil.h"

namespace {

void takeRefining(const GC_Refinement_EquipMessage& done) {
    const EquipRef piece = EquipUtil::getEquipByID(done.id);
    if (!piece) return;
    piece->jingLianTime = done.jingLianTime;
    equipChanged(*piece);
}
const OnReply<&takeRefining> onRefined;

void takeBreaking(const GC_Split_Fast_EquipMessage& done) {
    for (const Long& id : done.broken) EquipUtil::dropItem(id);
    if (!done.gained.empty()) showRewards(done.gained);
}
const OnReply<&takeBreaking> onBroken;

}  // namespace
