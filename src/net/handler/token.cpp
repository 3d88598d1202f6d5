/*
 * Writes the limits of both kinds of orders to `UserData` and hands their current numbers to
 * `holdOrders`.
 */
#include "net/message/token.h"

#include "globals/userData.h"
#include "net/reply.h"
#include "util/purse.h"

namespace {

void takeOrders(const GCGetTokenMessage& orders) {
    UserData.armyOrderLimit = countOf(orders.armyOrderLimit);
    UserData.pvpOrderLimit = countOf(orders.pvpOrderLimit);
    holdOrders(orders.armyOrder, orders.pvpOrderNum);
}
const OnReply<&takeOrders> onOrders;

}  // namespace
