#include "net/message/purse.h"

#include "base/prize.h"
#include "net/message/bag.h"
#include "net/message/role.h"
#include "net/reply.h"
#include "util/purse.h"

namespace {

// Other kinds of things come with lists of their own.
void change(int kind, int code, double amount) {
    if (kind == Prize::CURRENCY) changePurse(code, amount);
    if (kind == Prize::ITEM) changeItems(code, amount);
}

void pay(const GCMinusMessage& cost, const CG_Sell_BagMessage& sale) {
    const bool isSold = cost.itemType == Prize::ITEM && sale.itemType == BagItemType::PROPS;
    if (!isSold) change(cost.itemType, cost.unitId, -cost.num.number());  // else it is taken with that answer
}
const OnReply<&pay> onCost;

void gain(const GCAddMessage& gained) { change(gained.itemType, gained.unitId, gained.num.number()); }
const OnReply<&gain> onGain;

const OnReply<&holdMoney> onMoney;

}  // namespace
