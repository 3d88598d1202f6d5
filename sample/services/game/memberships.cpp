/*
 * Keeps the memberships and what follows from them: daily gifts, rewards for openings, the
 * members' hero, lower shop prices and a minimum VIP level. Orders raise the levels and count the
 * openings; the handlers then test the levels and record in Claims what was taken. Openings are
 * never reduced when a reward is bought: what is left is worked out anew from the claims. The last
 * two functions give other services the effective VIP level and its privileges.
 */
#include "memberships.h"

#include "../edition.h"
#include "../order.h"
#include "data/item.h"
#include "data/platformGift.h"
#include "draws.h"
#include "globals/platformParam.h"
#include "lord.h"
#include "net/message/heroList.h"
#include "net/message/memberGifts.h"
#include "net/message/vipGift.h"
#include "newCharacter.h"
#include "purse.h"
#include "saleTerms.h"
#include "stock.h"
#include "till.h"

namespace {

constexpr int32_t JOINED = 1280, ACTIVITY_GIFT = 2802, PACK = 10202;
constexpr int32_t DAY_GIFT = GC_Vip_Get_GiftMessage::type, REWARD = GC_GetRoleAct_RewardMessage::type;
constexpr Prize GIFT{ITEM, 2, 5};
constexpr int32_t REMEDIES[]{8, 7};  // items; the first heals wholly, the second by one step

// Only a rise counts as openings: from level 2 to 5 adds 3, and a lower number adds none.
Order joining(const char* name, int32_t Memberships::*level) {
    return {name, [level](const Ordered& o) {
                auto& member = o.player().record<Memberships>();
                member.openings += std::max(0, o.number() - member.*level);
                member.*level = o.number();
                const bool isSold = World.record<Edition>().pf == PlatformParam.PF_THREE366;
                // hasHero is set last in the chain, so it changes only when the hero is really
                // granted, and a second membership brings no second hero. On the THREE366 platform
                // the hero isn't given here; there packSold sets the flag.
                if (!isSold && member.isMember() && !std::exchange(member.hasHero, true))
                    grant(o.player(), {{HERO, Memberships::HERO, 1}});
            }};
}
const Order yellow = joining("yellow", &Memberships::yellowLv), blue = joining("blue", &Memberships::blueLv),
            qq = joining("qq", &Memberships::qqVipLv);

// The boxes of the VIP levels and the offers of a new level have a price for members beside the common one.
std::optional<int32_t> memberPrice(Player& player, const ShopTemplateData& article) {
    return player.record<Memberships>().isMember() ? article.memberCost() : article.due();
}
const SaleTerms vipBoxes(27101, 27115, memberPrice), levelOffers(14051, 14052, memberPrice),
    levelPacks(30020, 30027, memberPrice);

const Serves privileges(CG_Vip_Gift_InfoMessage::type, [](Visit& visit) {
    const auto& member = visit.player.record<Memberships>();
    const int32_t state = visit.player.record<Claims>().state(DAY_GIFT, Calendar::today(), member.yellowLv > 0);
    visit.reply.add(GC_Vip_Gift_InfoMessage{GIFT, state, Memberships::HERO, member.heroState(), member.shownStatus()});
});
const Serves dayGift(CG_Vip_Get_GiftMessage::type, [](Visit& visit) {
    // The test and the key must match those in privileges, or the panel would show a gift that
    // can't be taken.
    if (claim(visit, DAY_GIFT, Calendar::today(), visit.player.record<Memberships>().yellowLv > 0, {GIFT}))
        visit.reply.add(GC_Vip_Get_GiftMessage{});
});

// The rewards for openings: their numbers, what each costs, and the digit of the state that tells of it.
const struct {
    // The ids must run from 1 in the order of the rows, since claimReward uses id - 1 as the
    // index.
    int32_t id, cost, digit;
    std::vector<Prize> prizes;
} REWARDS[]{
    {1, 1, 100, {{ITEM, 7, 1}}}, {2, 3, 10, {{ITEM, 17, 1}, {2, 4102, 1}}}, {3, 6, 1, {{2, 4101, 1}, {2, 5101, 1}}}};

// Only the number depends on the kind: a fixed figure for the hero, otherwise all openings, with
// those already spent included. Rewards 1 and 3 taken add 100 + 1 to state and give "1,3" in
// states, which also lists rewards from the activity tables.
GC_Vip_GiftMessage offerTo(Player& player, int32_t kind) {
    GC_Vip_GiftMessage offer{kind, "open" + std::to_string(player.uid), "sample", "1", "act1", 1, 1};
    offer.number = kind == CG_Vip_GiftMessage::HERO ? JOINED : player.record<Memberships>().openings;
    offer.heroCode = Memberships::HERO;
    offer.giftId = ACTIVITY_GIFT;
    for (const auto& reward : REWARDS) {
        if (!player.record<Claims>().has(REWARD, reward.id)) continue;
        offer.state += reward.digit;
    }
    for (const auto& taken : player.record<Claims>().taken)
        if (taken.feature == REWARD) offer.states += (offer.states.empty() ? "" : ",") + std::to_string(taken.reward);
    return offer;
}
// The state has two meanings: the rewards taken for members of the blue diamond, for all others 1, "it can be joined".
const Serves offer(CG_Vip_GiftMessage::type, [](Visit& visit) {
    auto reply = offerTo(visit.player, visit.asked<CG_Vip_GiftMessage>().kind);
    if (!visit.player.record<Memberships>().blueLv) reply.state = 1;
    visit.reply.add(reply);
});

// An id found in one of the activity tables is decided there, by the total of openings. Any other
// is bought from REWARDS with the openings still unspent: of 7, reward 3 takes 6, and the 1 left
// is enough for reward 1 but not for reward 2.
bool claimReward(Visit& visit, int32_t id) {
    int32_t points = visit.player.record<Memberships>().openings;
    for (const auto* const gifts : {&actHuangData(), &actLanData(), &actFenData()})  // these are reached, not bought
        if (const auto* const row = gifts->find(id))
            return claim(visit, REWARD, id, points >= row->maxRecharge, {{Prize::GIFT_BOX, row->giftId, 1}});
    // Must come before REWARDS[id - 1], which an id outside 1 to 3 would overrun.
    if (id < 1 || id > std::ssize(REWARDS)) {
        visit.reply.refuse(REWARD, Refusal::FAILED);
        return false;
    }
    for (const auto& one : REWARDS)
        if (visit.player.record<Claims>().has(REWARD, one.id)) points -= one.cost;
    return claim(visit, REWARD, id, points >= REWARDS[id - 1].cost, REWARDS[id - 1].prizes);
}
const Serves reward(CG_GetRoleAct_RewardMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_GetRoleAct_RewardMessage>().giftType;
    // The answer is built after the claim, so that its list of taken rewards includes this one.
    if (claimReward(visit, id))
        visit.reply.add(GC_GetRoleAct_RewardMessage{id, offerTo(visit.player, CG_Vip_GiftMessage::ACTIVITY).states});
});

const Past tired([](Player& player) { player.record<Memberships>().heroStatus = 3; });

// Serves as the handler of the hero's panel and also as the answer to a healing, so both show the
// status and the remedies left.
void tellHero(Visit& visit) {
    GC_Vip_Hero_InfoMessage reply{.status = visit.player.record<Memberships>().heroStatus};
    for (const int32_t item : REMEDIES)
        reply.remedies.push_back(
            {item == REMEDIES[0] ? "Hồi phục hoàn toàn sinh lực của tướng." : "Hồi phục một bậc sinh lực của tướng.",
             heldOf(visit.player, ITEM, item), propData().find(item)->imgKey});
    visit.reply.add(reply);
}
const Serves hero(CG_Vip_Hero_InfoMessage::type, tellHero);
const Serves healing(CG_Up_Hero_InfoMessage::type, [](Visit& visit) {
    const bool wholly = visit.asked<CG_Up_Hero_InfoMessage>().offer == 1;
    // 1 means well, and higher numbers are worse. It is a reference into the record, so the
    // assignment below is what heals him.
    int32_t& status = visit.player.record<Memberships>().heroStatus;
    // Tested before payment, so a healthy hero uses up no remedy and the status can't sink from 1
    // to 0.
    if (status == 1) return visit.reply.refuse(GC_Vip_Hero_InfoMessage::type, Refusal::HERO_WELL);
    // The negated flag is the index: healing wholly takes item 8 at index 0, a single step takes
    // item 7 at index 1.
    if (!pay(visit, {ITEM, REMEDIES[!wholly], 1}))
        return visit.reply.refuse(GC_Vip_Hero_InfoMessage::type, Refusal::NO_MATERIAL);
    status = wholly ? 1 : status - 1;
    tellHero(visit);
});

// Marks the hero as owned, so that joining doesn't grant it again.
const OnPurchase packSold({PACK}, [](Visit& visit, const auto&) { visit.player.record<Memberships>().hasHero = true; });
const Serves pack(CG_Shop_Buy_3366Message::type, [](Visit& visit) {
    const int32_t bought = visit.player.record<Till>().count(PACK);
    visit.reply.add(GC_Shop_Buy_3366Message{bought > 0, JOINED + bought});
});

const Serves yearGift(CG_NewYear_DailyGiftMessage::type, [](Visit& visit) {
    const bool isSecond = visit.asked<CG_NewYear_DailyGiftMessage>().gift == 2;
    if (visit.player.record<Memberships>().blueLv < 1)
        return visit.reply.refuse(GC_NewYear_DailyGiftMessage::type, Refusal::NO_MEMBER);
    // Doubling the date leaves room for two keys a day: day 100 has 200 and 201, day 101 starts at
    // 202. Each of the two gifts can thus be taken once daily, and any number but 2 asks for the
    // first.
    if (claim(visit, GC_NewYear_DailyGiftMessage::type, 2 * Calendar::today() + isSecond, true,
              {{ITEM, isSecond ? 9 : 12, 3}}))
        visit.reply.add(GC_NewYear_DailyGiftMessage{});
});

}  // namespace

// A member counts as at least VIP 2; a higher level of his own stays.
int32_t vipLevelOf(Player& player) {
    const int32_t own = player.record<Lord>().vipLevel;
    return player.record<Memberships>().isMember() ? std::max(own, 2) : own;
}

const VipTemplateData& privilegesOf(Player& player) {
    // Static because a reference to it is returned; it stands in for levels that have no row, so
    // callers need no null test.
    static const VipTemplateData none;
    const auto* const level = vipData().find(vipLevelOf(player));
    return level ? *level : none;
}
