/*
 * Runs an event that a player joins by buying one of two packs, after which he can collect a gift
 * and a refund. The pages, the purchase hook and the award handlers share two stores: a count of
 * leader places for the whole world, and the player's Till, whose pack counts tell whether he
 * takes part. Each award is checked against that record at the moment it is asked for, so the
 * handlers keep no membership flag of their own.
 */
#include "net/message/inviteRecharge.h"

#include "../order.h"
#include "calendar.h"
#include "net/message/side.h"
#include "purse.h"
#include "till.h"

namespace {

struct InviteLeaders {
    static constexpr const char* name = "inviteLeaders";
    int32_t places = 5;
    void fields(Fields& f) { f(places); }
};
// The order overwrites the same count that each leader purchase lowers, so the number can be set
// while the event runs.
const Order places("inviteLeaders", [](const Ordered& o) { World.record<InviteLeaders>().places = o.number(); });

bool isIn(Player& player) {
    // Owning either pack is enough, as one leader pack and no invited pack give 1 + 0 > 0.
    return player.record<Till>().count(InvitePack::LEADER) + player.record<Till>().count(InvitePack::INVITED) > 0;
}

void tell(SideVisit& visit, int32_t page) {
    if (!visit.player) return;
    SideInvite state;
    state.page = page;
    state.start = Calendar::start();
    state.end = Calendar::end();
    state.places = World.record<InviteLeaders>().places;
    state.infoList = {"Tào Tháo đã thành đội trưởng.", "Chu Du đã mời 3 người bạn.", "Lữ Bố đã nhận hoàn Vàng."};
    state.status = page == 0 && isIn(*visit.player) ? 2 : 1;  // who has bought a pack buys no other
    // The names are sent only when the count stands at exactly 0.
    if (state.places == 0) state.roleText = "Tào Tháo|s3|3-1024|1024";
    if (isIn(*visit.player)) {
        // This is the key, type and index 0, under which the award handler claims, so the friend's
        // mark turns from 1 to 2 once the gift is taken.
        const bool isTaken = visit.player->record<Claims>().has(GC_Act_PyramidSelling_AwardMessage::type, 0);
        state.inviteText = std::to_string(visit.player->server) + "-" + std::to_string(visit.player->uid);
        state.inviteList = {{"Mã Siêu", 1 + isTaken}, {"Hoàng Trung", 0}};
        state.inviteNumber = 2;
        state.lastNumber = 8;
    }
    visit.reply.add(state);
}
const ServesSide buying(SideKind::INVITE_BUYING, [](SideVisit& visit) { tell(visit, 0); });
const ServesSide inviting(SideKind::INVITE_FRIENDS, [](SideVisit& visit) { tell(visit, 1); });

const OnPurchase bought({InvitePack::LEADER, InvitePack::INVITED},
                        [](Visit& visit, const CG_Shop_Buy_ItemMessage& asked) {
                            // Only the leader pack uses up a place, while both packs get the same
                            // answer.
                            if (asked.id == InvitePack::LEADER) --World.record<InviteLeaders>().places;
                            visit.reply.add(GC_Act_PyramidSelling_BuyMessage{});
                        });

const Serves announced(CG_Act_PyramidSelling_RadioMessage::type,
                       [](Visit& visit) { visit.reply.add(GC_Act_PyramidSelling_RadioMessage{}); });
const Serves award(CG_Act_PyramidSelling_AwardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_Act_PyramidSelling_AwardMessage::type, 0, isIn(visit.player), giftContents(14002)))
        visit.reply.add(GC_Act_PyramidSelling_AwardMessage{});
});

constexpr int32_t NEEDED = 500, RETURNED = 100;
// A pack is needed as well as the sum: with one, 499 recharged is not due and 500 is.
bool isDue(Player& player) { return isIn(player) && player.record<Till>().recharged >= NEEDED; }
const Serves gold(CG_Act_PyramidSelling_LuckMessage::type, [](Visit& visit) {
    // The state is asked with the same key and condition that the claim below uses, so the page
    // and the payment agree.
    const int32_t state =
        visit.player.record<Claims>().state(GC_Act_PyramidSelling_Luck_AwardMessage::type, 0, isDue(visit.player));
    visit.reply.add(GC_Act_PyramidSelling_LuckMessage{visit.player.record<Till>().recharged, NEEDED, isIn(visit.player),
                                                      RETURNED, state, "Mua gói và nạp đủ mốc để nhận hoàn Vàng."});
});
const Serves goldTaken(CG_Act_PyramidSelling_Luck_AwardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_Act_PyramidSelling_Luck_AwardMessage::type, 0, isDue(visit.player),
              {{CURRENCY, GOLD, RETURNED}}))
        visit.reply.add(GC_Act_PyramidSelling_Luck_AwardMessage{});
});

}  // namespace
