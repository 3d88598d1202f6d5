#include "net/message/bag.h"

#include "com/zolt/events/eventManager.h"
#include "globals/roleData.h"
#include "net/reply.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace {

void takeItems(const GC_Get_Item_ListMessage& list, const HoldingsAsked& asked) {
    if (!takesItems(asked)) return;
    RoleData.proDataArr.clear();
    for (const auto& stack : list.stacks) {
        PropVo prop = EquipUtil::getPropVo(stack.codeId);
        prop.id = stack.id;
        prop.num = stack.num;
        prop.place = stack.place;
        prop.time = static_cast<uint32_t>(stack.time);
        RoleData.proDataArr.push_back(std::move(prop));
    }
    EventManager::dispatchEvent(GameEvent(GameEvent::ITEMS_CHANGED));
}
const OnReply<&takeItems> onItems;

void sell(const GC_Sell_BagMessage& sale) {  // nothing else tells what is left
    const auto stack = std::ranges::find(RoleData.proDataArr, sale.id, &PropVo::id);
    if (sale.itemType == BagItemType::PROPS && stack != RoleData.proDataArr.end())
        changeItems(stack->codeId, std::min(0, std::max(0, sale.left) - stack->num));
}
const OnReply<&sell> onSold;

}  // namespace
