/*
 * Hands out the platform's one-time gifts, the listed rewards and the gifts of the evening
 * windows. Each claim is kept in Claims under the type of its reply, with a row that says which
 * gift it was. The listed rewards and the evening gifts share one request and one type: the id
 * asked for decides between them, and the evening rows carry the day in their key so that they can
 * be claimed again tomorrow. The lists are built from the same tables and states that the claims
 * check.
 */
#include "net/message/platformGifts.h"

#include "../edition.h"
#include "base/clock.h"
#include "dayGifts.h"
#include "draws.h"
#include "globals/platformParam.h"
#include "purse.h"
#include "till.h"

namespace {

// No platform stands behind the sample: whatever it would have to confirm counts as done.
constexpr int32_t INSTALL_GIFT = 1221, TENPAY = 1014, TENPAY_GIFT = 1307, CLOUD_GIFT = 2803, RETURN_GIFT = 2804;

const Serves installGift(CG_FastIcon_AwardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_FastIcon_AwardMessage::type, 1, true, giftContents(INSTALL_GIFT)))
        visit.reply.add(GC_FastIcon_AwardMessage{});
});

// A request that isn't a claim goes straight to the state. After a claim the state is read again,
// so the reply already shows the gift as taken.
const Serves serviceGift(CG_NewAct_InfoMessage::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_NewAct_InfoMessage::type;
    const auto asked = visit.asked<CG_NewAct_InfoMessage>();
    if (asked.operation == asked.CLAIM &&
        !claim(visit, REPLY, asked.giftCode, true, giftContents(asked.giftCode == TENPAY ? TENPAY_GIFT : INSTALL_GIFT)))
        return;
    visit.reply.add(GC_NewAct_InfoMessage{asked.giftCode, asked.operation,
                                          visit.player.record<Claims>().state(REPLY, asked.giftCode, true)});
});

const Serves cloudGift(CG_WeiYunMessage::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_WeiYunMessage::type;
    if (visit.asked<CG_WeiYunMessage>().operation == CG_WeiYunMessage::CLAIM &&
        !claim(visit, REPLY, 1, true, giftContents(CLOUD_GIFT)))
        return;
    visit.reply.add(GC_WeiYunMessage{CLOUD_GIFT, visit.player.record<Claims>().state(REPLY, 1, true)});
});

const Serves returnGift(CG_Dthl_Get_RewardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_Dthl_Get_RewardMessage::type, 1, true, giftContents(RETURN_GIFT)))
        visit.reply.add(GC_Dthl_Get_RewardMessage{});
});

// Rewards by the ids of their activities. A state is 1 not reached, 2 ready, 3 claimed.
struct ListedReward {
    int32_t activityId;
    bool isReached;
    Prize prize;
};
// The last two are fixed as not reached, so they are listed with state 1 and their claims are
// passed on with a false condition.
constexpr ListedReward LISTED[]{{80001, true, {ITEM, 2, 5}},
                                {80002, true, {ITEM, 4, 5}},
                                {80003, false, {ITEM, 9, 3}},
                                {80004, false, {ITEM, 10, 2}}};
constexpr int32_t REWARD = GC_Online_RewardMessage::type;

const Serves list(CG_Brush_ListMessage::type, [](Visit& visit) {
    GC_Brush_ListMessage reply{.states = festivalGiftStates(visit.player),
                               .giftId = FESTIVAL_GIFT,
                               .start = Calendar::start(),
                               .end = Calendar::end()};
    // Adds "id:state" pairs behind the festival's own states, with a comma unless the text is
    // still empty. Before any claim the part added reads 80001:2,80002:2,80003:1,80004:1.
    for (const auto& one : LISTED)
        reply.states += (reply.states.empty() ? "" : ",") + std::to_string(one.activityId) + ":" +
                        std::to_string(1 + visit.player.record<Claims>().state(REWARD, one.activityId, one.isReached));
    visit.reply.add(reply);
});

// Several windows show the same gifts, each for some minutes of every evening. One of them knows the first by another
// id.
constexpr int32_t FIRST_ONLINE = 90020, FIRST_ALONE = 90016;
struct EveningGift {
    int32_t giftId, start, end;  // in minutes of the day
};
constexpr int32_t EIGHT = 20 * 60, NINE = 21 * 60;
// Both ends belong to the window, which is why the next one starts a minute after the last one
// ends.
constexpr EveningGift EVENING[]{
    {1985, EIGHT, EIGHT + 30}, {1986, NINE + 1, NINE + 15}, {1987, NINE + 16, NINE + 30}, {2802, NINE + 31, NINE + 45}};
// On some platforms the first begins half an hour later.
bool beginsLater() {
    const auto& edition = World.record<Edition>();
    return edition.platform == PlatformParam.QQ_BLUE || edition.pf == PlatformParam.PF_QZONE;
}
enum { NOT_YET = 1, READY, CLAIMED, OVER };
// The day is part of the key, so yesterday's claim doesn't block tonight's. The last digit is the
// row, which leaves room for ten windows a day.
int32_t tonights(int32_t row) { return Calendar::today() * 10 + row; }
int32_t eveningState(Player& player, int32_t row) {
    const LocalTime now = localTime(epochMilliseconds());
    // Rather than moving the window, the clock is set back for the first row. At 20:45, minute
    // 1245 becomes 1215 and lies within 1200 to 1230; without the delay the window would be over.
    const int32_t late = row == 0 && beginsLater() ? 30 : 0, minute = now.hour * 60 + now.minute - late;
    // Checked before the time, so that a gift taken tonight stays CLAIMED after its window has
    // closed.
    if (player.record<Claims>().has(REWARD, tonights(row))) return CLAIMED;
    return minute < EVENING[row].start ? NOT_YET : minute <= EVENING[row].end ? READY : OVER;
}

// The states carry no ids; the client has to read them in the order of EVENING.
const Serves onlineList(CG_Online_ListMessage::type, [](Visit& visit) {
    GC_Online_ListMessage reply;
    for (int32_t row = 0; row < std::ssize(EVENING); ++row)
        reply.states += (row ? "," : "") + std::to_string(eveningState(visit.player, row));
    visit.reply.add(reply);
});

const Serves reward(CG_Online_RewardMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_Online_RewardMessage>().activityId;
    // Ids 90020 to 90023 become rows 0 to 3, and 90016 is the other name of row 0. The subtraction
    // is done in 64 bits because a very low id from the client would overflow 32.
    if (const auto row = id == FIRST_ALONE ? 0 : int64_t(id) - FIRST_ONLINE; row >= 0 && row < std::ssize(EVENING)) {
        // The state is worked out again at the claim, so a window that has closed since the list
        // was sent gives nothing. The reply repeats the id as it was asked, which may be 90016.
        if (claim(visit, REWARD, tonights(int32_t(row)), eveningState(visit.player, int32_t(row)) == READY,
                  giftContents(EVENING[row].giftId)))
            visit.reply.add(GC_Online_RewardMessage{id});
        return;
    }
    const auto one = std::ranges::find(LISTED, id, &ListedReward::activityId);
    // An id that is in neither table is refused here, before the row is dereferenced.
    if (one == std::end(LISTED)) return visit.reply.refuse(REWARD, Refusal::FAILED);
    if (claim(visit, REWARD, one->activityId, one->isReached, {one->prize}))
        visit.reply.add(GC_Online_RewardMessage{one->activityId});
});

}  // namespace
