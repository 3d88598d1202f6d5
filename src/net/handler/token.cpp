#include "net/message/token.h"

#include "globals/userData.h"
#include "net/reply.h"
#include "util/purse.h"

namespace {

void takeOrders(const GCGetTokenMessage& orders) {
    UserData.armyOrderLimit = countOf(orders.armyOrderLimit);
    UserData.pvpOrderLimit = countOf(orders.pvpOrderLimit);
    changePurse(Currency::ARMY_ORDER, orders.armyOrder - double(UserData.armyOrder));
    changePurse(Currency::PVP_ORDER, orders.pvpOrderNum - double(UserData.pvpOrderNum));
}
const OnReply<&takeOrders> onOrders;

}  // namespace
