/*
 * Serves the rewards for returning players: a hub with two gifts, a chain of tasks, a ticket shop,
 * the calling back of friends, pages of goals and single gifts offered by window. Most of it rests
 * on progress, which measures a goal from the Comeback, Claims and Till records, and on openOnce,
 * which grants a reward. A reward is known by its reply type and a number, so the code that shows
 * its state and the code that grants it must use the same pair.
 */
#include "comeback.h"

#include "../order.h"
#include "base/number.h"
#include "data/comeback.h"
#include "data/returningPlayer.h"
#include "draws.h"
#include "feastKit.h"
#include "folk.h"
#include "net/message/comeback.h"
#include "net/message/platformGifts.h"
#include "newCharacter.h"

namespace {

using namespace Feast;

// The ticket is an item id, while the equal RETURN_GIFT below goes to giftContents; the two
// numbers are used separately. The negative values are refusal codes.
constexpr int32_t TICKET = 18001, NO_TICKETS = -18001, NO_SUCH_PLAYER = -11;
constexpr int32_t RETURN_GIFT = 18001, RECHARGE_GIFT = 18002, FRIEND_GIFT = 18003, REUNION_GIFT = 18004,
                  GIFT_PER_FRIEND = 4581;

// Every player of the sample has come back on the day on which he first asks.
struct Comeback {
    static constexpr const char* name = "comeback";
    // The default sets the day of return when the record is first made. An offeredWindow of 0
    // matches none of the offers below.
    int32_t day = Calendar::today(), offeredWindow = 0;
    std::vector<ComebackPurchases> bought;
    // Zero until the player names who called him back; after that it can't be changed.
    Long caller{};
    void fields(Fields& f) { f(day, offeredWindow, bought, caller); }
};

// The values are compared with taskType in the data rows, so their order must not change.
enum Goal { DAYS = 1, GIFT_TAKEN, PURCHASES, GOLD_SPENT, GOLD_RECHARGED };

int32_t progress(Player& player, int goal) {
    const auto& comeback = player.record<Comeback>();
    // The day of return counts as 1, so two days later the progress is 3.
    if (goal == DAYS) return Calendar::today() - comeback.day + 1;
    // Gives 1 or 0, looking for the hub's gift number 1, the one for coming back.
    if (goal == GIFT_TAKEN) return player.record<Claims>().has(GC_ReBack_GetGiftMessage::type, 1);
    if (goal == GOLD_SPENT) return player.record<Till>().spent;
    if (goal == GOLD_RECHARGED) return player.record<Till>().recharged;
    // PURCHASES ends up here, as does any goal not handled above. It sums pieces bought, not
    // separate purchases.
    int32_t purchases = 0;
    for (const auto& one : comeback.bought) purchases += one.num;
    return purchases;
}

// The empty Reply is sent only when claim succeeds. The caller works out whether the reward is
// reached, and claim receives that along with the reward's number.
template <class Reply>
void openOnce(Visit& visit, int32_t reward, bool reached, const std::vector<Prize>& prizes) {
    if (claim(visit, Reply::type, reward, reached, prizes)) visit.reply.add(Reply{});
}

// The hub: one gift for coming back, one for paying in again.

bool isDue(Player& player, int32_t side) {
    // The second gift needs some recharge; a side that is neither of the two is never due.
    return side == CG_ReBack_GetGiftMessage::LEFT ||
           (side == CG_ReBack_GetGiftMessage::RIGHT && progress(player, GOLD_RECHARGED) > 0);
}
const Serves hub(CG_ReBack_PanelMessage::type, [](Visit& visit) {
    const auto state = [&](int32_t side) {
        return claimState<GC_ReBack_GetGiftMessage>(visit.player, side, isDue(visit.player, side));
    };
    // Turns progress back into the day of return: on day 3 the offset is 1 - 3 = -2, the midnight
    // two days ago.
    visit.reply.add(GC_ReBack_PanelMessage{Calendar::midnight(1 - progress(visit.player, DAYS)),
                                           Calendar::start(),
                                           Calendar::end(),
                                           {RETURN_GIFT, state(1)},
                                           {RECHARGE_GIFT, state(2)}});
});
const Serves hubGift(CG_ReBack_GetGiftMessage::type, [](Visit& visit) {
    const int32_t side = visit.asked<CG_ReBack_GetGiftMessage>().side;
    // Any side but 1 gets the recharge contents here, but isDue turns down unknown sides, so they
    // reach claim as not reached.
    openOnce<GC_ReBack_GetGiftMessage>(visit, side, isDue(visit.player, side),
                                       giftContents(side == 1 ? RETURN_GIFT : RECHARGE_GIFT));
});

std::vector<ComebackTask> chainOf(Player& player) {  // a task is done only when those before it are
    std::vector<ComebackTask> tasks;
    // Once one task falls short, isDone stays false for the rest. With targets 1, 1, 5 and
    // progress 1, 0, 7, only the first is done, though the third shows 5 of 5.
    for (bool isDone = true; const auto& row : backUserTaskData()) {
        // Capped at the target, so the equality test below also holds when progress has gone past
        // it.
        const int32_t has = std::min(row.target, progress(player, row.taskType));
        isDone = isDone && has == row.target;
        // Tasks are numbered from 1 by their place in the data; the size is read before the push.
        tasks.push_back({claimState<GC_ReBack_TaskAwardMessage>(player, int32_t(tasks.size()) + 1, isDone), has});
    }
    return tasks;
}
const Serves chain(CG_ReBack_TasksMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_ReBack_TasksMessage{chainOf(visit.player)}); });
const Serves taskReward(CG_ReBack_TaskAwardMessage::type, [](Visit& visit) {
    const int32_t task = visit.asked<CG_ReBack_TaskAwardMessage>().task;
    const auto tasks = chainOf(visit.player);
    // Task 0 or a negative one wraps round to a huge unsigned value, so the single upper check
    // refuses it too.
    const auto place = size_t(task) - 1;
    if (place >= tasks.size()) return refuse<GC_ReBack_TaskAwardMessage>(visit);
    // A task already claimed also passes as reached, which leaves the repeat for claim to handle.
    // The same place indexes the data because chainOf keeps its order.
    openOnce<GC_ReBack_TaskAwardMessage>(visit, task, tasks[place].state != ClaimState::NOT_YET,
                                         giftContents(backUserTaskData()[place].itemId));
});

const Serves shop(CG_ReBack_ShopMessage::type, [](Visit& visit) {
    // Opening the shop is what hands out the day's 60 tickets, before the list of purchases goes
    // out.
    giveDaily(visit, GC_ReBack_ShopMessage::type, {{ITEM, TICKET, 60}});
    visit.reply.add(GC_ReBack_ShopMessage{visit.player.record<Comeback>().bought});
});
const Serves sale(CG_ReBack_BuyMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_ReBack_BuyMessage>();
    const auto* const row = backUserShopData().find(asked.id);
    // The upper bound on count also keeps the products and sums below small.
    if (!row || !row->isOn || asked.count < 1 || asked.count > 999) return refuse<GC_ReBack_BuyMessage>(visit);
    auto& bought = visit.player.record<Comeback>().bought;
    auto entry = std::ranges::find(bought, asked.id, &ComebackPurchases::shopId);
    // The entry is added with 0 before the later checks, so a refused purchase can leave an empty
    // one; it adds nothing to progress.
    if (entry == bought.end()) entry = bought.insert(entry, {asked.id, 0});
    // A negative buyTotal means no limit. With a limit of 10 and 8 bought, 2 more fit and 3 are
    // refused.
    if (row->buyTotal >= 0 && entry->num + asked.count > row->buyTotal)
        return refuse<GC_ReBack_BuyMessage>(visit, Refusal::SOLD_OUT);
    // Payment is the last check, so nothing is charged for a refused purchase, and the count and
    // goods follow only once it is paid.
    if (!pay(visit, {ITEM, TICKET, row->costNum * asked.count})) return refuse<GC_ReBack_BuyMessage>(visit, NO_TICKETS);
    entry->num += asked.count;
    give(visit, {{row->itemType, row->itemId, row->itemNum * asked.count}});
    visit.reply.add(GC_ReBack_BuyMessage{});
});

// Calling friends back. Every third of a veteran's eight has come.

constexpr int32_t FRIENDS = 8, FIRST_FRIEND_CLAIM = 100;

bool isBack(const Player& caller, int64_t number) {
    // Numbers 1, 4 and 7 are back, and only for a caller who has come far enough. The range test
    // comes before callReward narrows the number to 32 bits.
    return hasComeFar(caller) && number >= 0 && number < FRIENDS && number % 3 == 1;
}
int32_t callState(Player& player, int32_t reward, bool reached) {
    // Claimed is tested first, so a reward once taken shows as claimed whatever reached says.
    if (player.record<Claims>().has(GC_GET_HUILIU_GIFTMessage::type, reward)) return CallBackState::CLAIMED;
    return reached ? CallBackState::READY : CallBackState::NOT_YET;
}
void tellFriends(Visit& visit) {
    const Long caller = visit.player.record<Comeback>().caller;
    GC_OPEN_BACKUSER_PANNALMessage reply{.inputState = caller.isZero(),
                                         .inputText = caller.isZero() ? "" : caller.text()};
    // Friends are claimed under 100 to 107, beside the two award kinds of the same reply type, so
    // a kind must not fall in that range.
    for (int32_t i = 0; i < FRIENDS; ++i)
        reply.friends.push_back({Long::of(Folk::FIRST_ID + i), Folk::name(i), Folk::level(i), isBack(visit.player, i),
                                 callState(visit.player, FIRST_FRIEND_CLAIM + i, isBack(visit.player, i))});
    constexpr auto OWN = CallBackAward::BACK_USER_GIFT, FRIENDLY = CallBackAward::FRIEND_GIFT;
    // The player's own gift is ready from the start; the other opens once he has named a caller.
    reply.awards = {{OWN, REUNION_GIFT, callState(visit.player, OWN, true)},
                    {FRIENDLY, FRIEND_GIFT, callState(visit.player, FRIENDLY, !caller.isZero())}};
    visit.reply.add(reply);
}
const Serves friends(CG_OPEN_BACKUSER_PANNALMessage::type, tellFriends);
const Serves callReward(CG_GET_HUILIU_GIFTMessage::type, [](Visit& visit) {
    using Reply = GC_GET_HUILIU_GIFTMessage;
    const auto [uid, kind] = visit.asked<CG_GET_HUILIU_GIFTMessage>();
    // The two award kinds are settled first, since they don't depend on the uid; any other kind is
    // read as a claim for a friend.
    if (kind == CallBackAward::BACK_USER_GIFT) return openOnce<Reply>(visit, kind, true, giftContents(REUNION_GIFT));
    if (kind == CallBackAward::FRIEND_GIFT)
        return openOnce<Reply>(visit, kind, !visit.player.record<Comeback>().caller.isZero(),
                               giftContents(FRIEND_GIFT));
    // Undoes the numbering of tellFriends: FIRST_ID + 4 gives 4, which is back and is claimed as
    // 104.
    const int64_t number = uid.value() - Folk::FIRST_ID;
    if (!isBack(visit.player, number)) return refuse<Reply>(visit);
    openOnce<Reply>(visit, FIRST_FRIEND_CLAIM + int32_t(number), true, giftContents(GIFT_PER_FRIEND));
});
const Serves naming(CG_TO_COMMONDMessage::type, [](Visit& visit) {
    const Long named = visit.asked<CG_TO_COMMONDMessage>().commondUid;
    Long& caller = visit.player.record<Comeback>().caller;
    if (!caller.isZero()) return refuse<GC_TO_COMMONDMessage>(visit);
    // Only the eight folk that tellFriends lists can be named.
    if (named.value() < Folk::FIRST_ID || named.value() >= Folk::FIRST_ID + FRIENDS)
        return refuse<GC_TO_COMMONDMessage>(visit, NO_SUCH_PLAYER);
    // The assignment inside the reply stores the caller through the reference and echoes him to
    // the client; this is also what opens the friend gift.
    visit.reply.add(GC_TO_COMMONDMessage{caller = named});
});

// The four pages.

bool isReached(Player& player, const RebackAwardVo& row) {
    // Each row stands alone here, without the order that chainOf imposes.
    return progress(player, row.taskType) >= toInt(row.reqData1);
}

const Serves pages(CG_ReBack_InfoMessage::type, [](Visit& visit) {
    // The division drops the part of a day, so two and a half days left give 2 + 1 = 3.
    const auto daysLeft = int32_t(Calendar::millisecondsTo(Calendar::end()) / Calendar::DAY) + 1;  // with today
    GC_ReBack_InfoMessage reply{daysLeft, Calendar::start(), Calendar::end()};
    // Progress is sent uncapped, so it may exceed what the row requires.
    for (const auto& row : rebackAwardData())
        reply.tasks.push_back(
            {row.taskId, claimState<GC_ReBack_AwardMessage>(visit.player, row.taskId, isReached(visit.player, row)),
             progress(visit.player, row.taskType)});
    visit.reply.add(reply);
});
const Serves pageReward(CG_ReBack_Award::type, [](Visit& visit) {
    const auto* const row = rebackAwardData().find(visit.asked<CG_ReBack_Award>().taskId);
    if (!row) return refuse<GC_ReBack_AwardMessage>(visit);
    openOnce<GC_ReBack_AwardMessage>(visit, row->taskId, isReached(visit.player, *row), row->giftData);
});

// The single gifts.

template <int32_t Window, class Offer, class Granted>
struct SingleGift {
    // Silent unless this window is the one offered. After the gift is taken the offer still goes
    // out, but with false.
    static void offer(Visit& visit) {
        if (visit.player.record<Comeback>().offeredWindow == Window)
            visit.reply.add(Offer{!visit.player.record<Claims>().has(Granted::type, 0)});
    }
    // The three windows share the same contents, but each is claimed under its own Granted type,
    // so taking one leaves the others open.
    static void take(Visit& visit) {
        openOnce<Granted>(visit, 0, visit.player.record<Comeback>().offeredWindow == Window,
                          giftContents(REUNION_GIFT));
    }
};
using FirstGift = SingleGift<264, GC_BACKACTIVITYY_OPENPANELMessage, GC_BACKACTIVITYD_AWARDMessage>;
using TempGift = SingleGift<282, GC_JUMP_BACKUSER_PANNALMessage, GC_GETJUMP_BACKUSERGIFTMessage>;
using TenYearGift = SingleGift<303, GC_TENYEAR_BACKUSER_PANNALMessage, GC_GETTENYEAR_BACKUSERGIFTMessage>;
const Serves first(CG_BACKACTIVITY_AWARDMessage::type, FirstGift::take),
    temp(CG_GETJUMP_BACKUSERGIFTMessage::type, TempGift::take),
    tenYear(CG_GETTENYEAR_BACKUSERGIFTMessage::type, TenYearGift::take);
void offerSummerGift(Visit& visit) {  // it is taken among the platforms' gifts
    constexpr int32_t WINDOW = 105, GIFT = 2804;
    // Unlike the gifts above, this offer falls silent once claimed. The claim is looked up as
    // number 1 of the platform gifts' reply.
    if (visit.player.record<Comeback>().offeredWindow == WINDOW &&
        !visit.player.record<Claims>().has(GC_Dthl_Get_RewardMessage::type, 1))
        visit.reply.add(GC_Dthl_InfoMessage{GIFT});
}
// Holds one window at a time: a new order replaces the one before, which closes its offer and its
// claim.
const Order offered("backGift", [](const Ordered& o) { o.player().record<Comeback>().offeredWindow = o.number(); });

}  // namespace

// The four windows differ, so at most one of these calls adds a reply.
void offerComebackGift(Visit& visit) {
    FirstGift::offer(visit);
    TempGift::offer(visit);
    TenYearGift::offer(visit);
    offerSummerGift(visit);
}
