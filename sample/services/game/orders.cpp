#include "lord.h"
#include "net/message/token.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

// Who has no orders left may use a tablet from his bag instead of waiting; see the battles, which offer it.
namespace {

constexpr int32_t ORDERS = 5;  // for one tablet

const Serves useTablet(CG_Token_BuyMessage::type, [](Visit& visit) {
    if (!pay(visit, {ITEM, Lord::ORDER_TABLET, 1}))
        return visit.reply.refuse(GC_Token_BuyMessage::type, Refusal::NO_MATERIAL);
    visit.player.record<Lord>().armyOrder += ORDERS;
    visit.reply.add(GC_Token_BuyMessage{});
    change<GCAddMessage>(visit, {CURRENCY, ARMY_ORDER, ORDERS});
});

}  // namespace
