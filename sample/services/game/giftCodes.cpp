/*
 * Hands out gift codes and exchanges entered ones for a gift. A player's codes are not looked up
 * but worked out by codeFor from a prefix, his uid and a number, so redeeming compares the entered
 * text with codes computed afresh. One side service both redeems codes and tells the pair for the
 * two mobile systems, while the game's own requests cover the stored pair, the blue codes and the
 * recharge tiers. What a player has taken is noted in his Claims under a message type and a
 * number.
 */
#include "net/message/giftCodes.h"

#include "base/number.h"
#include "data/mobileCharge.h"
#include "draws.h"
#include "net/message/side.h"
#include "purse.h"
#include "till.h"

namespace {

constexpr int32_t H5_ACTIVITY = 297, TIER = GC_PelmCdkeyAct_CdkeyMessage::type;
constexpr std::string_view GOOD_CODE = "TAMQUOC2014";
constexpr Prize H5_GIFT{Prize::GIFT_BOX, 1424, 1};

// For uid 5 and number 2 with "LAM" the sum is 730000 + 4985 + 8482, giving LAM743467. Changing
// the formula makes blue codes already handed out unknown to giftOf.
std::string codeFor(const Player& player, std::string_view kind, int32_t number) {
    return std::string(kind) + std::to_string(730'000 + player.uid * 997 + number * 4241);
}

constexpr int32_t BLUE_CODES = 11;
std::string blueCode(const Player& player, int32_t number) { return codeFor(player, "LAM", number); }

// The common code is gift 1, and blue codes 1 to 11 are gifts 2 to 12. The blue ones are computed
// for the asking player, so those of another player give 0.
int32_t giftOf(const Player& player, const std::string& code) {  // 0: no such code
    if (code == GOOD_CODE) return 1;
    for (int32_t number = 1; number <= BLUE_CODES; ++number)
        if (code == blueCode(player, number)) return 1 + number;
    return 0;
}

void redeem(Player& player, const std::string& code, GameReply& reply) {
    const int32_t gift = giftOf(player, code);
    auto& claims = player.record<Claims>();
    const auto refuse = [&](const std::string& reason) {  // a side service brings its own words
        auto& body = reply.message(SideGiftCode::type);
        body.writeInt(Refusal::FAILED);
        body.writeString(reason);
    };
    if (!gift) return refuse("Mã quà không đúng.");
    if (claims.has(SideGiftCode::type, gift)) return refuse("Mã quà đã được dùng.");
    // The gift number serves to mark this code as used; the box granted is the same for all codes.
    claims.taken.push_back({SideGiftCode::type, gift});
    grant(player, {{Prize::GIFT_BOX, 2801, 1}});
    reply.add(SideGiftCode{"Đổi mã thành công, quà đã vào túi."});
}

const ServesSide service(SideKind::GIFT_CODE, [](SideVisit& visit) {
    if (!visit.player) return visit.reply.refuse(SideGiftCode::type, Refusal::FAILED);
    int32_t kind = 0, isClaim = 0;
    std::string code, activity, unused;
    FieldReader reader(visit.body);
    // The fields are read in the order in which they were sent, so the two unused ones must be
    // read to reach isClaim.
    reader(kind, code, activity, unused, unused, isClaim);
    if (!isClaim) return redeem(*visit.player, code, visit.reply);
    // This only tells the codes. The claim itself is made in h5Record.
    visit.reply.add(SideGiftClaim{H5_ACTIVITY, H5_GIFT.itemType, H5_GIFT.itemId, H5_GIFT.itemNum,
                                  codeFor(*visit.player, "IOS", 1), codeFor(*visit.player, "AND", 2)});
});

struct H5Codes {
    static constexpr const char* name = "h5Codes";
    std::string ios, android;
    void fields(Fields& f) { f(ios, android); }
};
const Serves h5State(CG_Cdkey_InfoMessage::type, [](Visit& visit) {
    const auto& codes = visit.player.record<H5Codes>();
    // A stored ios code stands for the whole pair having been claimed.
    visit.reply.add(GC_Cdkey_InfoMessage{!codes.ios.empty(), H5_GIFT, codes.ios, codes.android});
});
const Serves h5Record(CG_Cdkey_UpdateMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Cdkey_UpdateMessage>();
    // The codes are stored only once claim has succeeded, so a refused request leaves the stored
    // pair alone.
    if (!claim(visit, GC_Cdkey_UpdateMessage::type, 1, true, {H5_GIFT})) return;
    visit.player.record<H5Codes>() = {asked.iosCdkey, asked.androidCdkey};
    visit.reply.add(GC_Cdkey_UpdateMessage{});
});

const Serves codeActivities(CG_CdkeyMessage::type, [](Visit& visit) {
    visit.reply.add(GC_CdkeyMessage{{{1, "cdkey_newcomer", "Mã dành cho người mới.", ""},
                                     {2, "cdkey_hall", "Lấy mã tại sảnh trò chơi.", "http://127.0.0.1:8080/pay"},
                                     {7, "cdkey_bag", "Mã của túi quà QQ.", ""},
                                     {3, "cdkey_feast", "", ""},
                                     {4, "cdkey_forum", "Mã do diễn đàn trao tặng.", ""}}});
});

const Serves blueWelfare(CG_GetBlueCdkStatusMessage::type,
                         [](Visit& visit) { visit.reply.add(GC_GetBlueCdkStatusMessage{1}); });
const Serves blueCodes(CG_GetBlueCdkStrsMessage::type, [](Visit& visit) {
    GC_GetBlueCdkStrsMessage reply;
    // Runs through the same numbers as giftOf, so each code listed here is one it recognises.
    for (int32_t number = 1; number <= BLUE_CODES; ++number) reply.codes.push_back(blueCode(visit.player, number));
    visit.reply.add(reply);
});

// A tier without a row in the table counts as not reached, which also turns down made-up tier
// numbers in tierCode.
bool hasReached(Player& player, int32_t tier) {
    const auto* const row = pelmCDKeyData().find(tier);
    return row && player.record<Till>().recharged >= toInt(row->amount);
}
const Serves tiers(CG_PelmCdkeyAct_infoMessage::type, [](Visit& visit) {
    GC_PelmCdkeyAct_infoMessage reply{Calendar::start(), Calendar::end(), visit.player.record<Till>().recharged};
    for (int32_t tier = 1; tier <= 6; ++tier)
        reply.dataProvider.push_back(
            {tier, visit.player.record<Claims>().state(TIER, tier, hasReached(visit.player, tier)) == 1});
    visit.reply.add(reply);
});
const Serves tierCode(CG_PelmCdkeyAct_CdkeyMessage::type, [](Visit& visit) {
    const int32_t tier = visit.asked<CG_PelmCdkeyAct_CdkeyMessage>().tier;
    // The claim brings no prizes, because the code in the reply is the reward. It is noted under
    // TIER, the same type that tiers asks about.
    if (claim(visit, TIER, tier, hasReached(visit.player, tier), {}))
        visit.reply.add(GC_PelmCdkeyAct_CdkeyMessage{tier, codeFor(visit.player, "MOB", tier)});
});

}  // namespace
