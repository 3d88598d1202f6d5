// The wishing tree and its party, the tree of four wishes, and the wishing pool.
#include "../onGranted.h"
#include "../order.h"
#include "data/anniversaryWish.h"
#include "data/textPieces.h"
#include "data/wishPool.h"
#include "feastKit.h"
#include "lord.h"
#include "net/message/fiveParty.h"
#include "net/message/gamble.h"
#include "net/message/harvest.h"
#include "net/message/openEggs.h"
#include "net/message/pub.h"
#include "net/message/regression.h"
#include "net/message/sendWarm.h"
#include "net/message/wishPool.h"
#include "net/message/wishTree.h"

namespace {

// Both the warm tree and the wishing pool measure their tasks with this. A login task stands at 1
// from the start, as whoever asks is logged in, and a type outside the first three counts the gold
// recharged.
int32_t progressOf(Player& player, int32_t taskType) {
    enum { LOGIN = 1, LEVEL, SPENT, PAID_IN };
    const auto& till = player.record<Till>();
    if (taskType == LEVEL) return player.record<Lord>().level;
    return taskType == LOGIN ? 1 : taskType == SPENT ? till.spent : till.recharged;
}

constexpr int32_t CARD = 17401, CARD_ARTICLE = 17410, FREE_GIFT = 17405, PREMIUM_GIFT = 17406;
// Four tasks bring up to 16 charms, enough for the 14 wishes that the seventh stage needs.
constexpr int32_t TASKS = 4, CHARMS_PER_TASK = 4, STAGES = 7, WISHES_PER_STAGE = 2;

struct WarmTree {
    static constexpr const char* name = "warmTree";
    int32_t wishes = 0, stagesTaken = 0;
    // The four places are numbered from 1, and a state of 0 marks a place as empty.
    std::vector<SendWarmGift> gifts{{1}, {2}, {3}, {4}};

    // Stages open one after another at every second wish: with two taken, the third needs six
    // wishes. After the seventh nothing more is ready.
    bool isStageReady() const { return stagesTaken < STAGES && wishes >= (stagesTaken + 1) * WISHES_PER_STAGE; }
    void fields(Fields& f) { f(wishes, stagesTaken, gifts); }
};
// The free charms are not stored. They start at minus the wishes made and gain four for each
// finished task, so three finished tasks and five wishes leave 12 - 5 = 7. The wish handler relies
// on this same number.
GC_Act_SendWarmOpenpanelMessage warmState(Player& player) {
    const auto& tree = player.record<WarmTree>();
    GC_Act_SendWarmOpenpanelMessage state{Calendar::start(),
                                          Calendar::end(),
                                          std::min(tree.stagesTaken + 1, STAGES),
                                          tree.isStageReady(),
                                          tree.wishes,
                                          STAGES * WISHES_PER_STAGE,
                                          heldOf(player, ITEM, CARD),
                                          CARD_ARTICLE,
                                          -tree.wishes,
                                          {},
                                          tree.gifts};
    for (int32_t aid = 1; aid <= TASKS; ++aid) {
        const auto& task = *sendWarmData().find(aid);
        // The count is capped at the amount asked, which lets the next line test for equality to
        // see that the task is finished.
        state.taskCounts.push_back(std::min(task.amount, progressOf(player, task.type)));
        if (state.taskCounts.back() == task.amount) state.freeNum += CHARMS_PER_TASK;
    }
    return state;
}
const Serves warm(CG_Act_SendWarmOpenpanelMessage::type,
                  [](Visit& visit) { visit.reply.add(warmState(visit.player)); });
const Serves wish(CG_Act_SendWarmAddSoceMessage::type, [](Visit& visit) {
    using Reply = GC_Act_SendWarmAddSoceMessage;
    constexpr int32_t TREE_IS_FULL = -17401;
    const bool isPremium = visit.asked<CG_Act_SendWarmAddSoceMessage>().kind == CG_Act_SendWarmAddSoceMessage::PREMIUM;
    auto& tree = visit.player.record<WarmTree>();
    const auto place = std::ranges::find(tree.gifts, 0, &SendWarmGift::state);
    if (place == tree.gifts.end()) return Feast::refuse<Reply>(visit, TREE_IS_FULL);
    // A premium wish needs a free charm as well as the card. The charm is checked first and the
    // card is paid last, so a refusal for want of charms costs nothing.
    if (warmState(visit.player).freeNum < 1 || (isPremium && !pay(visit, Prize{ITEM, CARD, 1})))
        return Feast::refuse<Reply>(visit, Refusal::NO_MATERIAL);
    ++tree.wishes;
    place->itemId = isPremium ? PREMIUM_GIFT : FREE_GIFT;
    place->state = SendWarmGift::HANGING;
    // The reply lists the places from the fourth to the first, while the panel's state lists them
    // in rising order.
    visit.reply.add(Reply{heldOf(visit.player, ITEM, CARD), {tree.gifts.rbegin(), tree.gifts.rend()}});
});
const Serves warmGift(CG_Act_SendWarmAwardMessage::type, [](Visit& visit) {
    constexpr int32_t NOTHING_THERE = -17402;
    const auto asked = visit.asked<CG_Act_SendWarmAwardMessage>();
    auto& tree = visit.player.record<WarmTree>();
    // A place of 0 turns into a huge index here, which the size check of the tree's branch then
    // rejects. In the stage branch the comparison with stagesTaken keeps the index between 0 and
    // 6.
    const auto place = size_t(asked.place - 1);
    if (asked.kind == asked.STAGE && asked.place == tree.stagesTaken + 1 && tree.isStageReady()) {
        ++tree.stagesTaken;
        // The row after the four tasks holds the boxes of all stages in one text, split at the
        // bars. Stage 3 takes the piece with index 2.
        give(visit, {Feast::giftBox(std::stoi(TextPieces(sendWarmData().find(TASKS + 1)->other, '|')[place]))});
    } else if (asked.kind == asked.TREE && place < tree.gifts.size() && tree.gifts[place].state) {
        give(visit, {Feast::giftBox(tree.gifts[place].itemId)});
        // Only the place number is set again, so the state falls back to 0 and a new wish can hang
        // there. The gift's id has to be read before this.
        tree.gifts[place] = {asked.place};
    } else {
        return Feast::refuse<GC_Act_SendWarmAwardMessage>(visit, NOTHING_THERE);
    }
    visit.reply.add(GC_Act_SendWarmAwardMessage{});
});

struct Party {
    static constexpr const char* name = "party";
    std::vector<int32_t> deeds;  // a task's id for each time
    void fields(Fields& f) { f(deeds); }
};
// The task number is captured by value, so each entry of the table below keeps its own after this
// function has returned.
OnGranted counts(int request, int32_t task) {
    return {request, [task](Player& player) { player.record<Party>().deeds.push_back(task); }};
}
// Deed 4 is a wish on the warm tree served above, so a wish there also moves the party forward.
const OnGranted deeds[]{
    counts(CG_Pub_RecruitmentMessage::type, 1),           counts(CG_TurnMessage::type, 2),
    counts(CG_Act_OpenEggs_TriggerMessage::type, 3),      counts(CG_Act_SendWarmAddSoceMessage::type, 4),
    counts(CG_Act_Thanksgiving_OpenCardMessage::type, 5), counts(CG_Act_Back_AwardMessage::type, 6)};
// Seven deeds for a task that asks for five count as five. Callers depend on the cap, as they
// compare the result with num for equality.
int32_t partyCount(Player& player, const PartyTemplateData& task) {
    return std::min(task.num, int32_t(std::ranges::count(player.record<Party>().deeds, task.id)));
}
const Serves party(CG_Act_Party_OpenPanelMessage::type, [](Visit& visit) {
    GC_Act_Party_OpenPanelMessage state;
    for (const auto& task : partyData()) {
        const int32_t count = partyCount(visit.player, task);
        state.dataList.push_back(
            {task.id, count, Feast::claimState<GC_Act_Party_AwardMessage>(visit.player, task.id, count == task.num)});
    }
    visit.reply.add(state);
});
const Serves partyGift(CG_Act_Party_AwardMessage::type, [](Visit& visit) {
    using Reply = GC_Act_Party_AwardMessage;
    const auto* const task = partyData().find(visit.asked<CG_Act_Party_AwardMessage>().id);
    if (!task) return Feast::refuse<Reply>(visit);
    if (!claim(visit, Reply::type, task->id, partyCount(visit.player, *task) == task->num, {*task})) return;
    // Tasks with an even id bring a second box, those with an odd one do not: task 4 gives 17406,
    // task 3 reports 0.
    const int32_t drawn = task->id % 2 ? 0 : PREMIUM_GIFT;
    if (drawn) give(visit, {Feast::giftBox(drawn)});
    visit.reply.add(Reply{drawn});
});

constexpr int32_t WISH_PRICES[]{100, 300, 600, 1000}, FIRST_WISH_GIFT = 17411, FINAL_GIFT = 17401, FINAL_WISH = 5;
// The last price is the highest, so reaching it means that the other three are lit too.
bool allWishesLit(Player& player) { return player.record<Till>().spent >= WISH_PRICES[3]; }

// Opening the panel already hands out the gifts of lit wishes that are still unclaimed; only the
// final gift waits for a request. With 650 spent, wishes 1 to 3 are lit and bring 17411, 17412 and
// 17413.
const Serves fourWishes(CG_WishTree_InfoMessage::type, [](Visit& visit) {
    using Award = GC_WishTree_AwardMessage;
    GC_WishTree_InfoMessage state;
    for (const int32_t price : WISH_PRICES) {
        // The number of a wish comes from how many are already in the list, so the final wish must
        // be added after the loop.
        const int32_t wid = int32_t(state.wishes.size()) + 1, gift = FIRST_WISH_GIFT + wid - 1;
        const bool isLit = visit.player.record<Till>().spent >= price;
        if (Feast::claimState<Award>(visit.player, wid, isLit) == ClaimState::READY)
            claim(visit, Award::type, wid, true, giftContents(gift));
        state.wishes.push_back({gift, isLit, wid});
    }
    state.wishes.push_back(
        {FINAL_GIFT, Feast::claimState<Award>(visit.player, FINAL_WISH, allWishesLit(visit.player)), FINAL_WISH});
    visit.reply.add(state);
});
const Serves finalGift(CG_WishTree_AwardMessage::type, [](Visit& visit) {
    // A request for one of the four single wishes is not due here, since the panel has already
    // dealt with those.
    const bool isDue = visit.asked<CG_WishTree_AwardMessage>().wid == FINAL_WISH && allWishesLit(visit.player);
    if (claim(visit, GC_WishTree_AwardMessage::type, FINAL_WISH, isDue, giftContents(FINAL_GIFT)))
        visit.reply.add(GC_WishTree_AwardMessage{});
});

using PoolTask = GC_WishPool_Task_RewardMessage;
using PoolBox = GC_WishPool_Bless_RewardMessage;
constexpr int32_t ALL_TASKS = CG_WishPool_Task_RewardMessage::ALL_TASKS, POOL_BAG = 10860;

struct PoolBlessings {
    static constexpr const char* name = "poolBlessings";
    int32_t received = 4, day = Calendar::today();
    void fields(Fields& f) { f(received, day); }
};
// Asking for the count also updates it, so read it through here and not from the record. A record
// two days old that holds 4 becomes 4 + 3 * 2 = 10.
int32_t blessingsOf(Player& player) {
    constexpr int32_t BY_MATES = 3;  // a day, or the last boxes would stay shut
    auto& own = player.record<PoolBlessings>();
    return own.received += BY_MATES * Calendar::daysSince(own.day);
}
// The order replaces the count but leaves the day as it is, so days not yet counted are still
// added at the next look.
const Order blessed("blessed", [](const Ordered& o) { o.player().record<PoolBlessings>().received = o.number(); });

bool isDone(Player& player, const WishpoolTemplateData& task) { return progressOf(player, task.type) >= task.need; }
bool allDone(Player& player) {
    for (const auto& task : wishpoolData())
        if (!isDone(player, task)) return false;
    return true;
}
const Serves pool(CG_WishPool_OpenPanelMessage::type, [](Visit& visit) {
    Player& player = visit.player;
    GC_WishPool_OpenPanelMessage state{Calendar::start(), Calendar::end(),
                                       Feast::claimState<PoolTask>(player, ALL_TASKS, allDone(player)),
                                       blessingsOf(player)};
    // Progress is sent without a cap here, unlike on the warm tree, which is why isDone compares
    // with at least and not with equality.
    for (const auto& task : wishpoolData())
        state.tasks.push_back({task.id, progressOf(player, task.type),
                               Feast::claimState<PoolTask>(player, task.id, isDone(player, task))});
    for (const auto& box : wishpoolReward())
        state.boxes.push_back({box.id, Feast::claimState<PoolBox>(player, box.id, state.blessings >= box.need)});
    visit.reply.add(state);
});
const Serves poolTask(CG_WishPool_Task_RewardMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_WishPool_Task_RewardMessage>().id;
    // The table is asked first, so ALL_TASKS must not be the id of a task. Any other id that is
    // not in the table falls through to the last line, where it is not due.
    if (const auto* const task = wishpoolData().find(id))
        return Feast::grantOnce<PoolTask>(visit, id, isDone(visit.player, *task), task->item);
    Feast::grantOnce<PoolTask>(visit, id, id == ALL_TASKS && allDone(visit.player), Feast::giftBox(POOL_BAG));
});
const Serves poolBox(CG_WishPool_Bless_RewardMessage::type, [](Visit& visit) {
    const auto* const box = wishpoolReward().find(visit.asked<CG_WishPool_Bless_RewardMessage>().boxId);
    if (!box) return Feast::refuse<PoolBox>(visit);
    Feast::grantOnce<PoolBox>(visit, box->id, blessingsOf(visit.player) >= box->need, box->item);
});

}  // namespace
