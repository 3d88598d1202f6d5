#include "ui/kit/buyShopRow.h"

#include "globals/platformParam.h"
#include "net/message/shop.h"
#include "net/serviceManager.h"

void buyShopRow(int id, int num) { buyShopRow(id, num, wholeRun(), {}); }

void buyShopRow(int id, int num, Life& life, Answer answer) {
    if (Launch.platform == PlatformParam.OGP)
        send(CG_Shop_Buy_Item_tgpMessage{.id = id, .num = num}, life, std::move(answer));
    else
        send(CG_Shop_Buy_ItemMessage{.id = id, .num = num}, life, std::move(answer));
}
