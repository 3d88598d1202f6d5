/*
 * Fills the friends windows with made-up friends whose data follows from their number, and pays
 * the prizes for inviting and calling back. How many friends count as invited or called back
 * depends on hasComeFar alone. What is remembered is which prizes were taken, kept in Claims under
 * the type of the reply and a number. In the list, number 0 is the player himself.
 */
#include "net/message/friends.h"

#include "../game.h"
#include "data/share.h"
#include "folk.h"
#include "home.h"
#include "lord.h"
#include "net/message/invitations.h"
#include "newCharacter.h"
#include "refusals.h"
#include "till.h"

namespace {

constexpr int32_t FRIENDS = 14;
int32_t invitedBy(const Player& player) { return hasComeFar(player) ? 6 : 0; }  // every second friend, who still play

// Number 3 is odd and so not among the invited, whose names come straight from Folk::name.
std::string nameOf(int32_t number) {
    const bool isPrankster = number == 3 && World.record<Folk::Prankster>().isAbout;
    return isPrankster ? Folk::Prankster::OWN_NAME : Folk::name(number);
}

const Serves list(CG_Loading_FriendMessage::type, [](Visit& visit) {
    // Numbers 0 to 14 make fifteen entries, and (14 + 6) / 6 gives 3 pages. The last one holds
    // just 12, 13 and 14. A page outside 1 to 3 is moved to the nearest.
    constexpr int32_t PAGE = 6, PAGES = (FRIENDS + PAGE) / PAGE;
    GC_Loading_FriendMessage reply{std::clamp(visit.asked<CG_Loading_FriendMessage>().page, 1, PAGES), PAGES,
                                   invitedBy(visit.player)};
    for (int32_t n = (reply.page - 1) * PAGE; n < reply.page * PAGE && n <= FRIENDS; ++n) {
        FriendBean one{Long::of(Folk::FIRST_ID + n), nameOf(n), Folk::level(n), Folk::face(n)};
        if (!n)
            one = {Long::of(int64_t{visit.player.uid}), visit.player.name, visit.player.record<Lord>().level,
                   visit.player.avatar};
        // Set after the player's own entry has been filled in. With six invited, the even numbers
        // from 2 to 12 are marked.
        one.isInvite = n > 0 && n % 2 == 0 && n <= 2 * reply.invited;
        reply.friends.push_back(one);
    }
    visit.reply.add(reply);
});

const Serves home(CG_Get_Friend_InfoMessage::type, [](Visit& visit) {
    const Long uid = visit.asked<CG_Get_Friend_InfoMessage>().uid;
    const bool isNpc = uid == Long(0, 1);
    // A friend's number is the distance of his id from FIRST_ID. The NPC's id lies outside that
    // scheme, so she borrows the level and heroes of number 0.
    const int64_t number = isNpc ? 0 : uid.value() - Folk::FIRST_ID;
    // Checked on the wide number, before it is narrowed to 32 bits.
    if (number < 0 || number > FRIENDS) return visit.reply.refuse(GC_Get_Friend_InfoMessage::type, Refusal::FAILED);
    const auto n = int32_t(number);
    const Home::Map map = Home().map(1);  // the others begin without towers
    GC_Get_Friend_InfoMessage reply{
        uid, isNpc ? "Điêu Thuyền" : nameOf(n), Folk::level(n), 0, map.id, map.id * Lord::WAVES};
    for (const auto& [building, x, y] : map.towers) {
        reply.towers.push_back({building, x, y});
        // Folk::hero picks the thousands by the remainder of 4, so buildings 1 to 4 get four
        // different ones, and 4 * n varies the rest by friend. Friend 1 at building 2 has number
        // 5, which gives hero 102002.
        reply.heroes.push_back({{Long::of(Folk::FIRST_ID + building), x, y}, Folk::hero(building - 1 + 4 * n), 20 + n});
    }
    visit.reply.add(reply);
});

// Tiers 1 to 4 need 1, 2, 4 and 6 friends, so six invited reach all four. A tier below 1 would
// pass too, so the caller has to make sure that the tier exists.
bool reaches(const Player& player, int32_t tier) { return invitedBy(player) >= std::max(1, 2 * tier - 2); }

const Serves invitations(CG_Invite_ListMessage::type, [](Visit& visit) {
    const auto& claims = visit.player.record<Claims>();
    const int32_t invited = invitedBy(visit.player);
    GC_Invite_ListMessage reply{invited, invited, 3};
    for (const auto& tier : invitePrizeData())
        if (!claims.has(GC_Invite_RewardMessage::type, tier.id))
            reply.tiers.push_back({tier.id, reaches(visit.player, tier.id)});
    // One claim, number 0, stands for the whole group, so the flags of these friends change
    // together.
    for (int32_t n = 2; n <= 2 * invited; n += 2)
        reply.friends.push_back(
            {Folk::name(n), Folk::face(n), Folk::level(n), !claims.has(GC_Last_Invite_RewardMessage::type, 0)});
    visit.reply.add(reply);
});
const Serves invitePrize(CG_Invite_RewardMessage::type, [](Visit& visit) {
    const int32_t tier = visit.asked<CG_Invite_RewardMessage>().tier;
    const auto* const row = invitePrizeData().find(tier);
    // The row is tested first: an unknown tier counts as not reached and brings an empty prize
    // list.
    if (claim(visit, GC_Invite_RewardMessage::type, tier, row && reaches(visit.player, tier),
              row ? row->prizeItems : std::vector<Prize>()))
        visit.reply.add(GC_Invite_RewardMessage{tier});
});
const Serves activePrize(CG_Last_Invite_RewardMessage::type, [](Visit& visit) {
    // Pays for the invited friends together, 6 times 1000, and just once.
    if (claim(visit, GC_Last_Invite_RewardMessage::type, 0, invitedBy(visit.player) > 0,
              {{1, 1, 1000 * invitedBy(visit.player)}}))
        visit.reply.add(GC_Last_Invite_RewardMessage{});
});

constexpr int32_t FIRST_GIFT = 1988;
int32_t tiersCalledBack(const Player& player) { return hasComeFar(player) ? 2 : 0; }
const Serves calledBack(CG_getInviteActInfosMessage::type, [](Visit& visit) {
    GC_getInviteActInfosMessage reply;
    for (int32_t tier = 1; tier <= 4; ++tier)
        reply.status[tier - 1] = visit.player.record<Claims>().state(GC_getInviteAct_AwardMessage::type, tier,
                                                                     tier <= tiersCalledBack(visit.player));
    visit.reply.add(reply);
});
const Serves calledBackPrize(CG_getInviteAct_AwardMessage::type, [](Visit& visit) {
    using Reply = GC_getInviteAct_AwardMessage;
    const int32_t tier = visit.asked<CG_getInviteAct_AwardMessage>().tier;
    const bool reached = tier >= 1 && tier <= tiersCalledBack(visit.player);
    // Tier 1 leads to gift 1988 and tier 2 to 1989. For a tier out of reach 0 is looked up, so the
    // asked number does not enter the gift id.
    if (claim(visit, Reply::type, tier, reached, giftContents(reached ? FIRST_GIFT + tier - 1 : 0)))
        visit.reply.add(Reply{tier, Reply::GRANTED});
});

}  // namespace
