#pragma once
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "util/bagItem.h"

// What a token shop does after an exchange: it names the goods and asks for its tokens again.
template <class Reply, class AskTokens>
void tellExchanged(const Reply& reply) {
    AutoTip::addItem(substitute("{0} * {1}", {EquipUtil::getBagItemVo(reply.goods).name, reply.goods.itemNum}));
    send(AskTokens{});
}
