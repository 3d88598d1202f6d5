#include "net/message/purse.h"

#include "base/prize.h"
#include "net/reply.h"
#include "util/purse.h"

namespace {

// Other kinds of things come with lists of their own.
void change(int kind, int code, double amount) {
    if (kind == Prize::CURRENCY) changePurse(code, amount);
    if (kind == Prize::ITEM) changeItems(code, amount);
}

void pay(const GCMinusMessage& cost) { change(cost.itemType, cost.unitId, -cost.num.number()); }
const OnReply<&pay> onCost;

void gain(const GCAddMessage& gained) { change(gained.itemType, gained.unitId, gained.num.number()); }
const OnReply<&gain> onGain;

}  // namespace
