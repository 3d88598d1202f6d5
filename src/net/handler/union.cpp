#include "net/message/union.h"

#include "globals/unionData.h"
#include "net/reply.h"

namespace {

void takeUnion(const GC_Alliance_myInfoMessage& info) {
    UnionData.unionId = info.unionId;
    UnionData.unionLevel = info.level;
    UnionData.unionMoney = info.money.value();
    UnionData.selfPositionId = info.rankId;
    UnionData.curPosition = info.post;
    UnionData.curPostLimistData = UnionUtil::updatePosition(info.post, UnionData.isHead());
    UnionData.redIsOpen = info.redIsOpen;
    UnionData.strengthNum = info.strengthNum;
}
const OnReply<&takeUnion> onInfo;

void takeChariot(const GC_Alliance_getBuildingInfoMessage& chariot) { UnionData.strengthNum = chariot.strengthNum; }
const OnReply<&takeChariot> onChariot;

}  // namespace
