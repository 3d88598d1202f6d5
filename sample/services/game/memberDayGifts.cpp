/*
 * Shows and hands out the daily gifts of blue, QQ and thr366 members, and a single prize for those
 * with a QQ level. The levels are kept in Memberships, while Claims remembers what was taken under
 * the reply's type and a key, mostly the date. A request for daily gifts has to name exactly the
 * gifts that are due, so the panel and the claim must work them out alike.
 */
#include "net/message/dayGifts.h"

#include "../order.h"
#include "calendar.h"
#include "data/platformGift.h"
#include "memberships.h"
#include "till.h"

namespace {

constexpr int32_t MEMBER = GC_Vip_Get_BlueGiftMessage::type, THR366 = GC_Vip_Get_threeSixGiftMessage::type;

// Makes an order that writes its number straight into the chosen field.
Order setting(const char* name, int32_t Memberships::*value) {
    return {name, [value](const Ordered& o) { o.player().record<Memberships>().*value = o.number(); }};
}
const Order orders[]{setting("yearMember", &Memberships::isYear), setting("superBlue", &Memberships::isSuper),
                     setting("thr366", &Memberships::thr366Lv)};

// The blue level goes before the QQ level, and the super gift needs the blue one. The order of the
// ids matters, because memberGifts compares the whole list: a yearly super blue member has the
// level's gift, then YEAR, then SUPER_BLUE.
std::vector<int32_t> giftsDue(const Memberships& member) {
    const int32_t level = member.blueLv ? member.blueLv : member.qqVipLv;
    if (!level) return {};
    std::vector<int32_t> ids{DayGift::ofLevel(level)};
    if (member.isYear) ids.push_back(DayGift::YEAR);
    if (member.blueLv && member.isSuper) ids.push_back(DayGift::SUPER_BLUE);
    return ids;
}

const Serves privileges(CG_Vip_Gift_BlueInfoMessage::type, [](Visit& visit) {
    const auto& member = visit.player.record<Memberships>();
    const auto due = giftsDue(member);
    // One claim covers the level's gift and the yearly one, so they share this state.
    const int32_t state = visit.player.record<Claims>().state(MEMBER, Calendar::today(), !due.empty());
    visit.reply.add(GC_Vip_Gift_BlueInfoMessage{.giftid = due.empty() ? 0 : due.front(),
                                                .status = state,
                                                .newgiftid = Memberships::HERO,
                                                .newstatus = member.heroState(),
                                                .yeargiftid = DayGift::YEAR,
                                                .yearstatus = member.isYear ? state : 0,
                                                .heroState = member.shownStatus()});
});
const Serves memberGifts(CG_Vip_Get_BlueGiftMessage::type, [](Visit& visit) {
    const auto ids = visit.asked<CG_Vip_Get_BlueGiftMessage>().giftIds;
    std::vector<Prize> prizes;
    for (const int32_t id : ids)
        if (const auto* const gift = qqBlueGiftData().find(id))
            prizes.insert(prizes.end(), gift->items.begin(), gift->items.end());
    // Someone without a level has an empty list due; without the first test an empty request would
    // match it and count as a claim.
    const bool areDue = !ids.empty() && ids == giftsDue(visit.player.record<Memberships>());
    if (claim(visit, MEMBER, Calendar::today(), areDue, prizes)) visit.reply.add(GC_Vip_Get_BlueGiftMessage{ids});
});

const Serves specialPrize(CG_Tgp_InfoMessage::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_Tgp_InfoMessage::type, GIFT = 16603;
    const bool isMember = visit.player.record<Memberships>().qqVipLv > 0;
    // The key is a fixed 1 and not the date, so this prize can be had only once. A request that
    // doesn't claim just gets the state.
    if (visit.asked<CG_Tgp_InfoMessage>().operation == CG_Tgp_InfoMessage::CLAIM &&
        !claim(visit, REPLY, 1, isMember, giftContents(GIFT)))
        return;
    visit.reply.add(GC_Tgp_InfoMessage{visit.player.record<Claims>().state(REPLY, 1, isMember), GIFT});
});

const Serves thr366State(CG_Vip_Gift_threeSixInfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Vip_Gift_threeSixInfoMessage{!visit.player.record<Claims>().has(THR366, Calendar::today())});
});
const Serves thr366Gift(CG_Vip_Get_threeSixGiftMessage::type, [](Visit& visit) {
    constexpr int32_t BANDS_FROM[]{1, 6, 11, 21, 31, 46, 101};
    const int32_t level = visit.player.record<Memberships>().thr366Lv;
    // upper_bound counts the bands that begin at or below the level: 25 lies past 1, 6, 11 and 21,
    // which makes 4, and from 101 on it is 7. The row found may be null, and then nothing is due.
    const auto* const gift =
        thr366VipData().find(DayGift::ofLevel(std::ranges::upper_bound(BANDS_FROM, level) - BANDS_FROM));
    const auto ids = visit.asked<CG_Vip_Get_threeSixGiftMessage>().giftIds;
    if (claim(visit, THR366, Calendar::today(), gift && ids == std::vector{gift->id},
              gift ? gift->item : std::vector<Prize>()))
        visit.reply.add(GC_Vip_Get_threeSixGiftMessage{ids});
});

}  // namespace
