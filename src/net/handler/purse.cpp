#include "net/message/purse.h"

#include "net/reply.h"
#include "util/purse.h"

namespace {

constexpr int CURRENCIES = 1, ITEMS = 3;  // kinds; all other things come with lists of their own

void change(int kind, int code, double amount) {
    if (kind == CURRENCIES) changePurse(code, amount);
    if (kind == ITEMS) changeItems(code, amount);
}

void pay(const GCMinusMessage& cost) { change(cost.itemType, cost.unitId, -cost.num.number()); }
const OnReply<&pay> onCost;

void gain(const GCAddMessage& gained) { change(gained.itemType, gained.unitId, gained.num.number()); }
const OnReply<&gain> onGain;

}  // namespace
