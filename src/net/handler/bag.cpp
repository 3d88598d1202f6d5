/*
 * Keeps the bag's stacks in step with the server: a list replaces them all, and a sale changes
 * one.
 */
#include "net/message/bag.h"

#include "globals/roleData.h"
#include "net/reply.h"
#include "util/bagItem.h"
#include "util/purse.h"

namespace {

void fillItems(const GC_Get_Item_ListMessage& list) {
    RoleData.proDataArr.clear();
    for (const auto& stack : list.stacks) {
        // The template gives what is common to the code; the stack then adds its own id, number,
        // place and time.
        PropVo prop = EquipUtil::getPropVo(stack.codeId);
        prop.id = stack.id;
        prop.num = stack.num;
        prop.place = stack.place;
        prop.time = static_cast<uint32_t>(stack.time);
        RoleData.proDataArr.push_back(std::move(prop));
    }
}
void takeItems(const GC_Get_Item_ListMessage& list) {
    holdItems([&] { fillItems(list); });
}
const OnReply<&takeItems> onItems;

void sell(const GC_Sell_BagMessage& sale, const CG_Sell_BagMessage& asked) {
    // The count sold is taken from the request, what is left from the reply. Other item types are
    // not handled here.
    if (sale.itemType == BagItemType::PROPS) sellStack(sale.id, asked.count, sale.left);
}
const OnReply<&sell> onSold;

}  // namespace
