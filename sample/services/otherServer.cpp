#include "otherServer.h"

#include <algorithm>
#include <set>

#include "net/message/aiWanUnion.h"
#include "net/message/battleRoyale.h"
#include "net/message/chat.h"
#include "net/message/cockFight.h"
#include "net/message/comeback.h"
#include "net/message/giftGiver.h"
#include "net/message/heroList.h"
#include "net/message/horse.h"
#include "net/message/lineUp.h"
#include "net/message/pokerAct.h"
#include "net/message/pub.h"
#include "net/message/purse.h"
#include "net/message/pvpFight.h"
#include "net/message/role.h"
#include "net/message/soldierBattle.h"
#include "net/message/tax.h"
#include "net/message/teamFight.h"
#include "net/message/vexilList.h"
#include "net/wire/messageType.h"
#include "onGranted.h"
#include "order.h"

namespace {

struct OtherServer {
    static constexpr const char* name = "otherServer";
    bool isPlain = false, isReversed = false;
    void fields(Fields& f) { f(isPlain, isReversed); }
};
const Order plain("plain", [](const Ordered& o) { World.record<OtherServer>().isPlain = o.number(); });
const Order reversed("reversed", [](const Ordered& o) { World.record<OtherServer>().isReversed = o.number(); });

// His purse and bag, his figures, heroes and horses, the fight that he has asked for, and what no button asks for: how
// his battle royale ended, the talk of others, and gifts for his return or for what he has spent.
const std::set<int> OWN{
    GCAddMessage::type,
    GCMinusMessage::type,
    GC_Loading_RoleMessage::type,
    GC_Loading_HeroMessage::type,
    GC_getHorseInfosMessage::type,
    GC_PVP_FightMessage::type,
    GC_SoldierWar_Fight_ShowMessage::type,
    GC_CHICKEN_STARTMessage::type,
    GC_BACKACTIVITYY_OPENPANELMessage::type,
    GC_JUMP_BACKUSER_PANNALMessage::type,
    GC_TENYEAR_BACKUSER_PANNALMessage::type,
    GC_ROUND_GET_SCOREMessage::type,
    GC_ChatPullMesMessage::type,
    GC_Get_Cost_QDian_ActInfoMessage::type,
};

// These also answer requests without a reply of their own. All others of those only bring their costs and gains.
const std::set<int> SHARED{
    GC_Tax_InfoMessage::type,          GC_Pub_ListMessage::type,    GC_PokerAct_InfoMessage::type,
    GC_Teamfight_OperateMessage::type, GC_PVP_Hero_UPMessage::type, GC_Get_Vexillum_ListMessage::type,
    GC_GET_IWAN_INFOMessage::type,
};

bool canBeAskedFor(int type) {
    static const std::set<int> answers = [] {
        const auto modules = MessageType::moduleReplies();
        std::set<int> all(modules.begin(), modules.end());
        for (const auto& entry : MessageType::all())
            if (const auto reply = MessageType::replyTo(entry.id)) all.insert(*reply);
        return all;
    }();
    return answers.contains(type);
}

int typeOf(std::span<const uint8_t> message) {
    return GameByteArray(Bytes(message.begin(), message.end())).readShort();
}

// Two keep their place in reverse too: his figures, before what the client adds to them, and a fight, once all that its
// feature tells of it is known.
int placeOf(std::span<const uint8_t> message) {
    const int type = typeOf(message);
    return type == GC_Loading_RoleMessage::type ? -1 : type == GC_PVP_FightMessage::type;
}

bool comesAnyway(int type, int request) {
    const auto answer = MessageType::replyTo(request);
    return type == answer || OWN.contains(type) || (!answer && SHARED.contains(type)) || !canBeAskedFor(type);
}

}  // namespace

void answerAsOtherServersIfOrdered(int request, GameReply& reply) {
    const auto& [isPlain, isReversed] = World.record<OtherServer>();
    if ((!isPlain && !isReversed) || isRefused(reply)) return;
    auto messages = reply.messages();
    if (isReversed) {
        std::ranges::reverse(messages);
        std::ranges::stable_sort(messages, {}, placeOf);
    }
    GameReply other;
    for (const auto& message : messages)
        if (!isPlain || comesAnyway(typeOf(message), request))
            other.message(typeOf(message)).writeBytes(message.subspan(2));
    reply = other;
}
