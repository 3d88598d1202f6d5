<<<<<<< HEAD
#include "dayGifts.h"

#include "calendar.h"
#include "data/dailyReward.h"
#include "net/message/aiWanUnion.h"
#include "net/message/dailyReward.h"
#include "net/message/festivalGift.h"
#include "refusals.h"
=======
#include "net/message/dayGifts.h"

#include "../order.h"
#include "calendar.h"
#include "data/platformGift.h"
#include "memberships.h"
>>>>>>> 5c1598c (The platforms' privileges, gift codes and events, and the small activities, have their windows)
#include "till.h"

namespace {

<<<<<<< HEAD
int32_t ofToday(int32_t reward) { return Calendar::today() * 1000 + reward; }  // a claim that each day brings anew
int32_t stateOf(Player& player, int32_t feature, int32_t reward, bool reached) {
    return player.record<Claims>().state(feature, reward, reached);
}

// The days on which the player has looked at his gifts, and the first of them.
struct GiftDays {
    static constexpr const char* name = "giftDays";
    int32_t first = 0, last = 0, count = 0;
    void fields(Fields& f) { f(first, last, count); }
};
const GiftDays& daysOf(Player& player) {
    auto& days = player.record<GiftDays>();
    if (!days.first) days.first = Calendar::today();
    if (std::exchange(days.last, Calendar::today()) != Calendar::today()) ++days.count;
    return days;
}

constexpr int32_t FESTIVAL = GC_Brush_RewardMessage::type, FESTIVALS[]{214, 303};

const Serves festivalGift(CG_Brush_RewardMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_Brush_RewardMessage>().actId;
    if (!std::ranges::count(FESTIVALS, id)) return visit.reply.refuse(FESTIVAL, Refusal::FAILED);
    if (claim(visit, FESTIVAL, ofToday(id), true, contentsOfGift(FESTIVAL_GIFT)))
        visit.reply.add(GC_Brush_RewardMessage{festivalGiftStates(visit.player), id});
});

// A platform's numbered gift can be taken on its day alone.
constexpr int32_t PLATFORM = GC_PlatGift_AwardMessage::type;
int32_t platformClaim(int32_t day) { return day ? day : ofToday(0); }
int32_t platformState(Player& player, int32_t day) {
    const int32_t today = Calendar::today() - daysOf(player).first + 1;
    const int32_t state = stateOf(player, PLATFORM, platformClaim(day), !day || day == today);
    return !state && day < today ? GC_PlatGift_InfoMessage::EXPIRED : state;
}
const Serves platformStates(CG_PlatGift_InfoMessage::type, [](Visit& visit) {
    GC_PlatGift_InfoMessage reply;
    for (int32_t day = 0; day <= 7; ++day) reply.states.push_back(platformState(visit.player, day));
    visit.reply.add(reply);
});
const Serves platformGift(CG_PlatGift_AwardMessage::type, [](Visit& visit) {
    const auto* const gift = dailyRewardData().find(visit.asked<CG_PlatGift_AwardMessage>().ID);
    if (!gift) return visit.reply.refuse(PLATFORM, Refusal::FAILED);
    const bool isReady = platformState(visit.player, gift->day()) == GC_PlatGift_InfoMessage::READY;
    if (claim(visit, PLATFORM, platformClaim(gift->day()), isReady, contentsOfGift(gift->itemId)))
        visit.reply.add(GC_PlatGift_AwardMessage{gift->ID});
});

constexpr int32_t UNION = GC_GET_IWAN_INFOMessage::type;
enum UnionGift { EVERY_DAY = 1, LOGIN_DAYS };
GC_GET_IWAN_INFOMessage unionState(Player& player) {
    constexpr int32_t DAY_GIFTS = 16010;  // and the seven that follow
    GC_GET_IWAN_INFOMessage state{{DAY_GIFTS, stateOf(player, UNION, ofToday(0), true), EVERY_DAY, 0}};
    for (const int32_t day : {1, 3, 7})
        state.loginDays.push_back(
            {DAY_GIFTS + day, stateOf(player, UNION, day, daysOf(player).count >= day), LOGIN_DAYS, day});
    return state;
}
const Serves unionStates(CG_GET_IWAN_INFOMessage::type,
                         [](Visit& visit) { visit.reply.add(unionState(visit.player)); });
const Serves unionGift(CG_GET_IWAN_REWARDMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_GET_IWAN_REWARDMessage>();
    const auto state = unionState(visit.player);
    const bool isDaily = asked.giftType == EVERY_DAY;
    const auto row = std::ranges::find(state.loginDays, asked.giftDay, &UnionActivityBean::giftDay);
    if (!isDaily && row == state.loginDays.end()) return visit.reply.refuse(UNION, Refusal::FAILED);
    const auto& gift = isDaily ? state.everyDay : *row;
    if (claim(visit, UNION, isDaily ? ofToday(0) : gift.giftDay, gift.getStatus,
              {{Prize::GIFT_BOX, gift.giftBoxId, 1}}))
        visit.reply.add(unionState(visit.player));
});

}  // namespace

std::string festivalGiftStates(Player& player) {
    std::string states;
    for (const int32_t id : FESTIVALS)
        states += (states.empty() ? "" : ",") + std::to_string(id) + ":" +
                  std::to_string(1 + stateOf(player, FESTIVAL, ofToday(id), true));
    return states;
}
=======
constexpr int32_t MEMBER = GC_Vip_Get_BlueGiftMessage::type, THR366 = GC_Vip_Get_threeSixGiftMessage::type;

Order setting(const char* name, int32_t Memberships::*value) {
    return {name, [value](const Ordered& o) { o.player().record<Memberships>().*value = o.number(); }};
}
const Order orders[]{setting("yearMember", &Memberships::isYear), setting("superBlue", &Memberships::isSuper),
                     setting("thr366", &Memberships::thr366Lv)};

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
    const bool areDue = !ids.empty() && ids == giftsDue(visit.player.record<Memberships>());
    if (claim(visit, MEMBER, Calendar::today(), areDue, prizes)) visit.reply.add(GC_Vip_Get_BlueGiftMessage{ids});
});

const Serves specialPrize(CG_Tgp_InfoMessage::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_Tgp_InfoMessage::type, GIFT = 16603;
    const bool isMember = visit.player.record<Memberships>().qqVipLv > 0;
    if (visit.asked<CG_Tgp_InfoMessage>().operation == CG_Tgp_InfoMessage::CLAIM &&
        !claim(visit, REPLY, 1, isMember, contentsOfGift(GIFT)))
        return;
    visit.reply.add(GC_Tgp_InfoMessage{visit.player.record<Claims>().state(REPLY, 1, isMember), GIFT});
});

const Serves thr366State(CG_Vip_Gift_threeSixInfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Vip_Gift_threeSixInfoMessage{!visit.player.record<Claims>().has(THR366, Calendar::today())});
});
const Serves thr366Gift(CG_Vip_Get_threeSixGiftMessage::type, [](Visit& visit) {
    constexpr int32_t BANDS_FROM[]{1, 6, 11, 21, 31, 46, 101};
    const int32_t level = visit.player.record<Memberships>().thr366Lv;
    const auto* const gift =
        thr366VipData().find(DayGift::ofLevel(std::ranges::upper_bound(BANDS_FROM, level) - BANDS_FROM));
    const auto ids = visit.asked<CG_Vip_Get_threeSixGiftMessage>().giftIds;
    if (claim(visit, THR366, Calendar::today(), gift && ids == std::vector{gift->id},
              gift ? gift->item : std::vector<Prize>()))
        visit.reply.add(GC_Vip_Get_threeSixGiftMessage{ids});
});

}  // namespace
>>>>>>> 5c1598c (The platforms' privileges, gift codes and events, and the small activities, have their windows)
