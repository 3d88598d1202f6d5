/*
 * Serves four pages of rewards and the claims made on them. gifts, days, missed and goals build
 * the pages from the player's records, and award builds its pages again to see what he may claim,
 * so the state he is shown and the claim follow one rule. Claims on the missed page go through
 * retrieve, which may charge gold. Naming a friend sets the flag that opens the second gift.
 */
#include "net/message/regression.h"

#include "feastKit.h"
#include "folk.h"
#include "purse.h"

namespace {

using Award = CG_Act_Back_AwardMessage;
using Granted = GC_Act_Back_AwardMessage;
using Resource = GC_Act_Back_OpenPanel_3Message::Resource;

// Five days use gifts 18522 to 18526 and the goals start at 18527, so a sixth day would share its
// gift with the first goal.
constexpr int32_t WELCOME_GIFT = 18520, FRIEND_GIFT = 18521, FIRST_DAY_GIFT = 18522, DAYS = 5, FOLK = 1000;
const Resource MISSED[]{{1, 0, 2, {ITEM, 2, 20}}, {2, 0, 3, {ITEM, 3, 10}}, {3, 0, 1, {ITEM, 4, 30}},
                        {4, 0, 5, {ITEM, 5, 6}},  {5, 0, 1, {ITEM, 7, 20}}, {6, 0, 4, {ITEM, 9, 10}},
                        {7, 0, 10, {ITEM, 10, 4}}};
struct SpendingGoal {
    int32_t gold, giftId;
};
constexpr SpendingGoal GOALS[]{{100, 18527}, {500, 18528}, {2000, 18529}};

struct Return {
    static constexpr const char* name = "regression";
    int32_t day = Calendar::today(), hasNamedFriend = 0;
    void fields(Fields& f) { f(day, hasNamedFriend); }
};

// The page becomes the last digit, so that equal ids on two pages stay two claims: id 3 on page 2
// gives 32. This holds while pages are below 10.
int32_t rewardNumber(int32_t page, int32_t id) { return id * 10 + page; }
int32_t stateOf(Player& player, int32_t page, int32_t id, bool reached = true) {
    return Feast::claimState<Granted>(player, rewardNumber(page, id), reached);
}

GC_Act_Back_OpenPanel_1Message gifts(Player& player) {
    const int32_t named = player.record<Return>().hasNamedFriend;
    return {{{WELCOME_GIFT, stateOf(player, Regression::GIFTS, WELCOME_GIFT)},
             {FRIEND_GIFT, stateOf(player, Regression::GIFTS, FRIEND_GIFT, named)}},
            named};
}
GC_Act_Back_OpenPanel_2Message days(Player& player) {
    GC_Act_Back_OpenPanel_2Message page;
    // On the first day passed is 0 and day 1 alone is reached; two days later days 1 to 3 are. A
    // day once reached stays so.
    const int32_t passed = Calendar::today() - player.record<Return>().day;
    for (int32_t day = 1; day <= DAYS; ++day)
        page.dataProvider.push_back(
            {day, FIRST_DAY_GIFT + day - 1, stateOf(player, Regression::DAYS, day, day <= passed + 1)});
    return page;
}
GC_Act_Back_OpenPanel_3Message missed(Player& player) {
    GC_Act_Back_OpenPanel_3Message page{{std::begin(MISSED), std::end(MISSED)}};
    for (auto& one : page.dataProvider) one.state = stateOf(player, Regression::MISSED, one.id);
    return page;
}
GC_Act_Back_OpenPanel_4Message goals(Player& player) {
    GC_Act_Back_OpenPanel_4Message page;
    const int32_t spent = player.record<Till>().spent;
    for (const auto& [gold, giftId] : GOALS)
        page.dataProvider.push_back(
            {1, spent, gold, giftId, stateOf(player, Regression::GOALS, giftId, spent >= gold)});
    return page;
}

const Serves pages(CG_Act_Back_OpenPanelMessage::type, [](Visit& visit) {
    visit.player.record<Return>();  // his days count from here
    visit.reply.add(
        GC_Act_Back_OpenPanelMessage{{Regression::GIFTS, Regression::DAYS, Regression::MISSED, Regression::GOALS}});
});
const Serves first(CG_Act_Back_OpenPanel_1Message::type, [](Visit& visit) { visit.reply.add(gifts(visit.player)); });
const Serves second(CG_Act_Back_OpenPanel_2Message::type, [](Visit& visit) { visit.reply.add(days(visit.player)); });
const Serves third(CG_Act_Back_OpenPanel_3Message::type, [](Visit& visit) { visit.reply.add(missed(visit.player)); });
const Serves fourth(CG_Act_Back_OpenPanel_4Message::type, [](Visit& visit) { visit.reply.add(goals(visit.player)); });

// Hands out one row by its id in full, or all that are ready: free at 50 percent, or for gold at
// 80. It works on its own copy of the rows.
void retrieve(Visit& visit, const Award& asked) {
    const bool isFree = asked.id == Award::ALL_FREE;
    auto chosen = missed(visit.player).dataProvider;
    std::erase_if(chosen, [&](const Resource& one) {
        return !one.state.isReady() || !(isFree || asked.id == Award::ALL_FOR_GOLD || asked.id == one.id);
    });
    if (chosen.empty()) return Feast::refuse<Granted>(visit, Refusal::TAKEN);
    int32_t price = 0;
    for (const auto& one : chosen) price += isFree ? 0 : int32_t(one.price());
    // Paying comes before the first claim, so a lack of gold leaves the rows unclaimed. A total of
    // 0 skips pay.
    if (price > 0 && !pay(visit, GOLD, price)) return Feast::refuse<Granted>(visit, Refusal::NO_GOLD);
    const int32_t percent = isFree ? 50 : asked.id == Award::ALL_FOR_GOLD ? 80 : 100;
    for (auto& one : chosen) {
        // Whole division rounds down: 6 items become 3 at 50 percent and 4 at 80.
        one.missed.itemNum = one.missed.itemNum * percent / 100;
        claim(visit, Granted::type, rewardNumber(Regression::MISSED, one.id), true, {one.missed});
    }
    visit.reply.add(Granted{});
}

const Serves award(Award::type, [](Visit& visit) {
    const auto asked = visit.asked<Award>();
    if (asked.page == Regression::MISSED) return retrieve(visit, asked);
    // Stays empty if no row matches the asked page and id, or if the row's state is 0; claim is
    // then told that the reward is not reached.
    std::vector<Prize> due;
    const auto offer = [&](int32_t page, int32_t id, int32_t state, const std::vector<Prize>& prizes) {
        if (page == asked.page && id == asked.id && state) due = prizes;
    };
    for (const auto& one : gifts(visit.player).dataProvider)
        offer(Regression::GIFTS, one.giftId, one.state, giftContents(one.giftId));
    for (const auto& one : days(visit.player).dataProvider)
        offer(Regression::DAYS, one.day, one.state, giftContents(one.giftId));
    for (const auto& one : goals(visit.player).dataProvider)
        offer(Regression::GOALS, one.itemId, one.state, {Feast::giftBox(one.itemId)});
    if (claim(visit, Granted::type, rewardNumber(asked.page, asked.id), !due.empty(), due)) visit.reply.add(Granted{});
});

const Serves nameFriend(CG_Act_Back_ShareUidMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Back_ShareUidMessage>();
    const int64_t number = asked.uid.value() - Folk::FIRST_ID;
    auto& named = visit.player.record<Return>().hasNamedFriend;
    // The range is tested in 64 bits, before number is narrowed for Folk::name, so a huge uid
    // cannot wrap into 0 to 999.
    if (named || number < 0 || number >= FOLK) return Feast::refuse<GC_Act_Back_ShareUidMessage>(visit);
    // Before the confirming step the reply just gives the name and the flag stays 0, so he may
    // still pick another friend.
    named = asked.step == asked.CONFIRM;
    visit.reply.add(GC_Act_Back_ShareUidMessage{Folk::name(int32_t(number))});
});

}  // namespace
