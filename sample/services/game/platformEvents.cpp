/*
 * Answers the requests of the platform's event windows: gifts for old, returning and following
 * users, the login reminder, the charity, the summer gifts, the web shop and the coupons. The
 * handlers share two records of the player: PlatformVisits keeps what he has done, and Claims what
 * he has taken, under a reply's message type and a row number. A gift goes through claim, which is
 * given the condition and the contents, and the confirming reply follows when it returns true. The
 * run of days behind the summer gifts moves on in the reminder handler alone, so that request has
 * to come before theirs for today to count.
 */
#include "net/message/platformEvents.h"

#include "../order.h"
#include "calendar.h"
#include "net/message/coupon.h"
#include "net/message/giftCodes.h"
#include "net/message/loginGift.h"
#include "net/message/vipGift.h"
#include "refusals.h"
#include "till.h"

namespace {

struct PlatformVisits {
    static constexpr const char* name = "platformVisits";
    std::string greeting;  // what the platform has for him at a login
    // The day of the last reminder request, and the length of the run that ends on it.
    int32_t lastDay = 0, daysInARow = 0;
    std::vector<int32_t> shops;  // the rows whose link he has followed
    void fields(Fields& f) { f(greeting, lastDay, daysInARow, shops); }
};
PlatformVisits& visitsOf(Visit& visit) { return visit.player.record<PlatformVisits>(); }
Claims& claimsOf(Visit& visit) { return visit.player.record<Claims>(); }
// The text is stored as it comes and compared whole below. As there is one greeting at a time, a
// player can't be an old user and a returning one at once; a text that no handler knows leaves
// these offers closed.
const Order greeting("greeting", [](const Ordered& o) { o.player().record<PlatformVisits>().greeting = o.text; });

// Every login asks for these three.
constexpr int32_t OLD_USER = GC_Old_User_Get_GiftMessage::type, OLD_USER_GIFT = 16602, OLD_USER_PROMOTION = 16601;
const Serves oldUser(CG_Old_User_Gift_InfoMessage::type, [](Visit& visit) {
    // Read once, so that the offer and the taken flag in the reply can't disagree.
    const bool isTaken = claimsOf(visit).has(OLD_USER, 1);
    visit.reply.add(GC_Old_User_InfoMessage{visitsOf(visit).greeting == "oldUser" && !isTaken, OLD_USER_GIFT, isTaken,
                                            OLD_USER_PROMOTION});
});
const Serves oldUserGift(CG_Old_User_Get_GiftMessage::type, [](Visit& visit) {
    if (claim(visit, OLD_USER, 1, visitsOf(visit).greeting == "oldUser", {{Prize::GIFT_BOX, OLD_USER_GIFT, 1}}))
        visit.reply.add(GC_Old_User_Get_GiftMessage{});
});
const Serves returning(CG_HuiliuMessage::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_HuiliuMessage::type, GIFT = 16603, PROMOTION = 16602;
    const int32_t operation = visit.asked<CG_HuiliuMessage>().operation;
    const bool isBack = visitsOf(visit).greeting == "returning";
    // Any operation other than CLAIM skips the claim and just gets the state. A failed claim ends
    // here, without the state reply.
    if (operation == CG_HuiliuMessage::CLAIM && !claim(visit, REPLY, 1, isBack, {{Prize::GIFT_BOX, GIFT, 1}})) return;
    visit.reply.add(GC_HuiliuMessage{operation, isBack ? GIFT : 0, claimsOf(visit).has(REPLY, 1), PROMOTION});
});
const Serves reminder(CG_Vip_DueRemindMessage::type, [](Visit& visit) {
    using Due = GC_Vip_DueRemindMessage;
    auto& visits = visitsOf(visit);
    // The exchange stores today while giving back the old day, so a second request on the same day
    // yields 0 and leaves the run alone. With a run of 4 and lastDay 100, day 101 makes it 5,
    // while day 103 yields 3 and starts again at 1.
    if (const int32_t days = Calendar::today() - std::exchange(visits.lastDay, Calendar::today()))
        visits.daysInARow = days == 1 ? visits.daysInARow + 1 : 1;
    visit.reply.add(Due{visits.greeting == "ranOut"    ? Due::RAN_OUT
                        : visits.greeting == "runsOut" ? Due::RUNS_OUT
                                                       : Due::NOT_DUE});
    // This greeting gets two replies: NOT_DUE from the line above, and then the panel for the
    // code.
    if (visits.greeting == "hallCode") visit.reply.add(GC_OPEN_CDKEYGIFT_PANALMessage{});
});

// The charity counts the gold that has been bought.
constexpr int32_t CHARITY = GC_CharityAct_AwardMessage::type, GIVEN_BY_OTHERS = 64'200, ALL_GIFTS = 16601,
                  OWN_GIFTS = 16606;
// Builds the state of one kind of charity afresh from the gold recharged. The prize handler uses
// it too, so what the window shows and what can be claimed follow the same rule.
GC_CharityAct_InfoMessage charityOf(Visit& visit, int32_t kind) {
    const bool isOwn = kind == CG_CharityAct_InfoMessage::OWN;
    GC_CharityAct_InfoMessage state{kind, visit.player.record<Till>().recharged + (isOwn ? 0 : GIVEN_BY_OTHERS),
                                    "Các mốc của toàn máy chủ: 5 vạn, 10 vạn và 20 vạn vàng."};
    for (int32_t index = 0; index < 3; ++index) {
        // The shift doubles the mark for each tier: 500, 1000 and 2000 for his own gold, 50'000,
        // 100'000 and 200'000 for everybody's. The 64'200 given by others passes the first common
        // mark at once; the second needs 35'800 from him.
        const bool isReached = state.value >= (isOwn ? 500 : 50'000) << index;
        // Ten rows are set aside for each kind, so kind 1 claims under 10 to 12 and kind 2 under
        // 20 to 22.
        state.tiers.push_back({index, (isOwn ? OWN_GIFTS : ALL_GIFTS) + index,
                               claimsOf(visit).state(CHARITY, 10 * kind + index, isReached)});
    }
    return state;
}
const Serves charity(CG_CharityAct_InfoMessage::type, [](Visit& visit) {
    visit.reply.add(charityOf(visit, visit.asked<CG_CharityAct_InfoMessage>().kind));
});
const Serves charityPrize(CG_CharityAct_Award::type, [](Visit& visit) {
    const auto [kind, index] = visit.asked<CG_CharityAct_Award>();
    // Kind and index come from the client. The check has to stand before the index is used on the
    // three tiers and in the claim's row.
    if (kind < 1 || kind > 2 || index < 0 || index > 2) return visit.reply.refuse(CHARITY, Refusal::FAILED);
    // A copy, because the state it is taken from is gone at the end of this statement; a reference
    // would dangle.
    const auto tier = charityOf(visit, kind).tiers[size_t(index)];
    if (claim(visit, CHARITY, 10 * kind + index, tier.state != 0, giftContents(tier.giftId)))
        visit.reply.add(GC_CharityAct_AwardMessage{kind, index});
});

const Serves followers(CG_WeixinMessage::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_WeixinMessage::type, FIRST_GIFT = 1453, REACHED = 2;
    const auto asked = visit.asked<CG_WeixinMessage>();
    // Ids 1 and 2 are reached and lead to gifts 1453 and 1454. For any other id the contents are
    // looked up under 0, as the argument is worked out even when the claim can't succeed.
    const bool isDue = asked.id >= 1 && asked.id <= REACHED;
    if (asked.kind == asked.CLAIM &&
        !claim(visit, REPLY, asked.id, isDue, giftContents(isDue ? FIRST_GIFT + asked.id - 1 : 0)))
        return;
    GC_WeixinMessage list;
    for (int32_t id = 1; id <= 3; ++id)
        list.tiers.push_back({id, FIRST_GIFT + id - 1, 1 + claimsOf(visit).state(REPLY, id, id <= REACHED)});
    visit.reply.add(list);
});

constexpr int32_t SUMMER = GC_Get_RewardMessage::type;
constexpr GC_Find_Rward_ListMessage::Gift SUMMER_GIFTS[]{{1, 1361}, {3, 1362}, {5, 1363}};
const Serves summer(CG_Find_Rward_ListMessage::type, [](Visit& visit) {
    GC_Find_Rward_ListMessage list;
    // The condition is today's run, not the best one. After a break the count is back at 1, so a
    // gift for 3 or 5 days that wasn't taken in time has to be earned again.
    for (const auto& gift : SUMMER_GIFTS)
        list.gifts.push_back({gift.conDay, gift.giftId,
                              claimsOf(visit).state(SUMMER, gift.conDay, visitsOf(visit).daysInARow >= gift.conDay)});
    visit.reply.add(list);
});
const Serves summerGift(CG_Get_RwardMessage::type, [](Visit& visit) {
    const int32_t days = visit.asked<CG_Get_RwardMessage>().conDay;
    // The days asked for must be one of 1, 3 and 5. Another number, such as 2, is refused before
    // the gift is dereferenced.
    const auto gift = std::ranges::find(SUMMER_GIFTS, days, &GC_Find_Rward_ListMessage::Gift::conDay);
    if (gift == std::end(SUMMER_GIFTS)) return visit.reply.refuse(SUMMER, Refusal::FAILED);
    if (claim(visit, SUMMER, days, visitsOf(visit).daysInARow >= days, {{Prize::GIFT_BOX, gift->giftId, 1}}))
        visit.reply.add(GC_Get_RewardMessage{days});
});

constexpr int32_t WEB_SHOP = GC_GROUPON_OPENMessage::type, WEB_SHOP_GIFT = 1950;
bool hasVisited(Visit& visit, int32_t row) { return std::ranges::count(visitsOf(visit).shops, row) > 0; }
void tellWebShop(Visit& visit) {
    GC_GROUPON_OPENMessage list;
    for (int32_t row = 1; row <= 3; ++row)
        list.offers.push_back({row, claimsOf(visit).state(WEB_SHOP, row, hasVisited(visit, row))});
    visit.reply.add(list);
}
const Serves webShop(CG_GROUPON_OPENMessage::type, tellWebShop);
const Serves webShopLink(CG_GROUPON_LINKMessage::type, [](Visit& visit) {
    const int32_t row = visit.asked<CG_GROUPON_LINKMessage>().row;
    // A row is stored once and within 1 to 3, however often the link is followed. The list is sent
    // in any case.
    if (row >= 1 && row <= 3 && !hasVisited(visit, row)) visitsOf(visit).shops.push_back(row);
    tellWebShop(visit);
});
const Serves webShopGift(CG_GROUPON_AWARDMessage::type, [](Visit& visit) {
    const int32_t row = visit.asked<CG_GROUPON_AWARDMessage>().row;
    // The row needs no range check of its own: hasVisited is true just for rows that the link
    // handler has stored. The three rows hold the same gift but are claimed separately.
    if (claim(visit, WEB_SHOP, row, hasVisited(visit, row), giftContents(WEB_SHOP_GIFT))) tellWebShop(visit);
});

// He has coupons for one purchase.
constexpr int32_t COUPON = GC_Buy_Coupon_InfoMessage::type, COUPONS = 20, COUPON_GIFT = 1206;
// Claiming the coupon gift uses up the whole stock, so the number goes from 20 straight to 0.
const Serves coupons(CG_Get_Coupon_InfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Get_Coupon_InfoMessage{claimsOf(visit).has(COUPON, 1) ? 0 : COUPONS});
});
const Serves couponGift(CG_Buy_Coupon_InfoMessage::type, [](Visit& visit) {
    if (claim(visit, COUPON, 1, true, giftContents(COUPON_GIFT)))
        visit.reply.add(GC_Buy_Coupon_InfoMessage{visit.asked<CG_Buy_Coupon_InfoMessage>().offer});
});

}  // namespace
