#include <algorithm>

#include "lord.h"
#include "net/message/token.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

// Who has no orders left may use a tablet from his bag instead of waiting; see the battles, which offer it.
namespace {

constexpr int32_t ORDERS = 5;  // for one tablet

const Serves useTablet(CG_Token_BuyMessage::type, [](Visit& visit) {
    auto& stock = visit.player.record<Stock>();
    const auto tablets = std::ranges::find(stock.stacks, Lord::ORDER_TABLET, &Stock::Stack::codeId);
    if (tablets == stock.stacks.end()) return visit.reply.refuse(GC_Token_BuyMessage::type, Refusal::NO_MATERIAL);
    stock.take(Long(tablets->id), 1);
    visit.player.record<Lord>().armyOrder += ORDERS;
    visit.reply.add(GC_Token_BuyMessage{});
    change<GCAddMessage>(visit, {CURRENCY, ARMY_ORDER, ORDERS});
    change<GCMinusMessage>(visit, {ITEM, Lord::ORDER_TABLET, 1});
});

}  // namespace
