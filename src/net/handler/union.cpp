/*
 * Keeps `UnionData` in step with the server and moves the player when his membership changes.
 * Leaving, dissolving, expulsion and a refused entry all pass through `leaveUnion`, which wipes
 * the data and takes him out of the union scene before any other panel opens.
 */
#include "net/message/union.h"

#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "ui/kit/offer.h"
#include "ui/kit/replyTo.h"

namespace {

void takeUnion(const GC_Alliance_myInfoMessage& info) {
    UnionData.unionId = info.unionId;
    UnionData.unionLevel = info.level;
    UnionData.unionMoney = info.money.value();
    UnionData.selfPositionId = info.rankId;
    UnionData.curPosition = info.post;
    // Must follow the assignments above, so that `isHead()` is asked with the new rank and post in
    // place.
    UnionData.curPostLimistData = UnionUtil::updatePosition(info.post, UnionData.isHead());
    UnionData.redIsOpen = info.redIsOpen;
    UnionData.strengthNum = info.strengthNum;
}
const OnReply<&takeUnion> onInfo;

void takeChariot(const GC_Alliance_getBuildingInfoMessage& chariot) { UnionData.strengthNum = chariot.strengthNum; }
const OnReply<&takeChariot> onChariot;

void leaveUnion() {
    UnionData = {};
    if (SceneType.curType == SceneType.UNION_MAIN_SCENE) LinkManager::backToMainScene();
}

void takeOperation(const GC_Alliance_operateMessage& done) {
    using Operation = CG_Alliance_operateMessage;
    // Other operations do not end the membership and need nothing here.
    if (done.kind != Operation::leave && done.kind != Operation::dissolve) return;
    leaveUnion();
    // A late reply still ends the membership; it merely no longer pulls the player to the rank
    // list.
    if (!replyIsLate()) LinkManager::toUnionRank();
}
const OnReply<&takeOperation> onOperation;

void takeExpulsion(const GC_Alliance_fireMessage& fired) {
    // The expulsion of another member leaves the own union data untouched.
    if (fired.uid != UserData.uId) return;
    leaveUnion();
    // The message is captured by value because the notice may have to wait until after this call
    // has returned.
    whenFree(wholeRun(), [fired] { LinkManager::toOutUnion(fired.rankId, fired.name, fired.unionName); });
}
const OnReply<&takeExpulsion> onExpulsion;

void enter(const GC_Alliance_EnterMessage& player) {
    if (player.isMember) return LinkManager::toUnionTownScene();
    leaveUnion();  // the answer to that may have got lost
    LinkManager::toUnionRank();
}
const GoOnReply<&enter> onEnter;

}  // namespace
