// The snowman, the lanterns and the games: something is counted, and tiers of it bring rewards.
#include "../order.h"
#include "data/lantern.h"
#include "data/newSnowMan.h"
#include "draws.h"
#include "feastKit.h"
#include "mailBox.h"
#include "net/message/lantern.h"
#include "net/message/olympic.h"
#include "net/message/snowman.h"

namespace {

constexpr int32_t SNOWBALL = 17001, FIRST_PIECE = 17002;

// One player's own counts; the snowman that everybody builds is in SharedSnowman.
struct FeastCounts {
    static constexpr const char* name = "feastCounts";
    int32_t snowballs = 0, lanterns = 0;
    void fields(Fields& f) { f(snowballs, lanterns); }
};
// A single record held by World, so the donations of all players add to the same total.
struct SharedSnowman {
    static constexpr const char* name = "sharedSnowman";
    int32_t total = 6200, day = Calendar::today();
    void fields(Fields& f) { f(total, day); }
};
// Reach the total through here, so that the share of the others is added before it is read or
// changed: three days add 4,500.
SharedSnowman& sharedSnowman() {
    constexpr int32_t OF_OTHERS = 1500;  // a day, or its last tiers would stay out of reach
    auto& snowman = World.record<SharedSnowman>();
    snowman.total += OF_OTHERS * Calendar::daysSince(snowman.day);
    return snowman;
}
const Order snow("snowman", [](const Ordered& o) { sharedSnowman().total = o.number(); });

// Tiers of type 1 go by his own snowballs, the others by the shared total. The panel and the prize
// request both ask here and so agree.
bool isReached(Player& player, const SnowManRewardTemplateData& tier) {
    return (tier.type == 1 ? player.record<FeastCounts>().snowballs : sharedSnowman().total) >= tier.score;
}
const Serves snowman(CG_SnowmanPanelOpenMessage::type, [](Visit& visit) {
    constexpr int32_t DAILY_SNOWBALLS = 30, PER_PIECE = 2500;
    // Comes before the state is filled in, so that the snowballs given now are among those held.
    giveDaily(visit, GC_SnowmanPanelOpenMessage::type, {{ITEM, SNOWBALL, DAILY_SNOWBALLS}});
    GC_SnowmanPanelOpenMessage state{Calendar::start(), Calendar::end(), visit.player.record<FeastCounts>().snowballs,
                                     sharedSnowman().total, heldOf(visit.player, ITEM, SNOWBALL)};
    // One piece for each 2,500: the starting total of 6,200 shows two, 17002 and 17003, and 12,500
    // shows all five.
    for (int32_t piece = 0; piece < 5 && state.world >= (piece + 1) * PER_PIECE; ++piece)
        state.equipment[size_t(piece)] = FIRST_PIECE + piece;
    // Ids serve as positions from 1; at() throws if a tier's id does not fit the array.
    for (const auto& tier : snowManRewardData())
        state.states.at(size_t(tier.id - 1)) =
            Feast::claimState<GC_SnowmanPrizeMessage>(visit.player, tier.id, isReached(visit.player, tier));
    visit.reply.add(state);
});
const Serves donate(CG_SnowmanDonateMessage::type, [](Visit& visit) {
    const int32_t count = visit.asked<CG_SnowmanDonateMessage>().count;
    // The count is tested first, so zero or a negative number does not reach pay().
    if (count < 1 || !pay(visit, {ITEM, SNOWBALL, count}))
        return Feast::refuse<GC_SnowmanDonateMessage>(visit, Refusal::NO_MATERIAL);
    visit.player.record<FeastCounts>().snowballs += count;
    sharedSnowman().total += count;
    // One roll serves the whole donation: ten snowballs bring one kind of item tenfold. The prize
    // is a copy, so multiplying it leaves the table as it was.
    Prize prize = snowManItemData()[size_t(rollBetween(0, int32_t(snowManItemData().size()) - 1))].item;
    prize.itemNum *= count;
    give(visit, {prize});
    visit.reply.add(GC_SnowmanDonateMessage{{prize}});
});
const Serves snowmanTier(CG_SnowmanPrizeMessage::type, [](Visit& visit) {
    const auto* const tier = snowManRewardData().find(visit.asked<CG_SnowmanPrizeMessage>().tier);
    if (!tier) return Feast::refuse<GC_SnowmanPrizeMessage>(visit);
    Feast::grantOnce<GC_SnowmanPrizeMessage>(visit, tier->id, isReached(visit.player, *tier), tier->item);
});

const Serves lanterns(CG_Act_GoldMinus_OpenMessage::type, [](Visit& visit) {
    GC_Act_GoldMinus_OpenMessage state{Calendar::start(), Calendar::end(), visit.player.record<FeastCounts>().lanterns};
    for (const auto& tier : lanternReachData())
        state.states.push_back(
            Feast::claimState<GC_Act_GoldMinus_AwardMessage>(visit.player, tier.id, state.count >= tier.count));
    visit.reply.add(state);
});
const Serves light(CG_Act_GoldMinus_EatActionMessage::type, [](Visit& visit) {
    const auto* const lantern = lanternData().find(visit.asked<CG_Act_GoldMinus_EatActionMessage>().lantern);
    // The cost is text in the table, and std::stoi throws if it does not start with a number. An
    // unknown lantern is refused with the same code as missing gold.
    if (!lantern || !pay(visit, GOLD, std::stoi(lantern->cost)))
        return Feast::refuse<GC_Act_GoldMinus_EatActionMessage>(visit, Refusal::NO_GOLD);
    ++visit.player.record<FeastCounts>().lanterns;
    give(visit, {lantern->reward});
    visit.reply.add(GC_Act_GoldMinus_EatActionMessage{});
});
// Compares the count with the tier anew instead of relying on the state sent with the panel.
const Serves lanternTier(CG_Act_GoldMinus_AwardMessage::type, [](Visit& visit) {
    const auto* const tier = lanternReachData().find(visit.asked<CG_Act_GoldMinus_AwardMessage>().tier);
    if (!tier) return Feast::refuse<GC_Act_GoldMinus_AwardMessage>(visit);
    Feast::grantOnce<GC_Act_GoldMinus_AwardMessage>(
        visit, tier->id, visit.player.record<FeastCounts>().lanterns >= tier->count, tier->reward);
});

struct Medal {
    int32_t spent;  // gold, today
    Prize reward;
};
// The place in this list, counted from 1, is the entry that the client names. The first medal
// needs no spending.
constexpr Medal MEDALS[]{{0, {1, 1, 20'000}}, {100, {ITEM, 4, 5}}, {500, {Prize::GIFT_BOX, 17006, 1}}};
// Gives each day its own claim ids, so medals can be claimed anew without a reset: day 100 has 401
// to 403, day 101 starts at 405. A fifth medal would collide with the next day's first.
int32_t todays(int32_t medal) { return Calendar::today() * 4 + medal; }

const Serves games(CG_Olympic_InfoMessage::type, [](Visit& visit) {
    GC_Olympic_InfoMessage info{Calendar::secondsTo(Calendar::midnight(1))};
    const int32_t spent = visit.player.record<Till>().spentToday();
    for (int32_t entry = 0; const Medal& medal : MEDALS)
        info.entries.push_back(
            {Feast::claimState<GC_Olympic_OperateMessage>(visit.player, todays(++entry), spent >= medal.spent),
             medal.reward});
    visit.reply.add(info);
});
// Collects the medals in state 1. The one that needs no gold is left out, or it would turn up for
// players who spent nothing.
const Perishable medalsLeft("Thế Vận Hội", [](Player& player) {  // that he has spent something for
    std::vector<Prize> left;
    const int32_t spent = player.record<Till>().spentToday();
    for (int32_t entry = 0; const Medal& medal : MEDALS)
        if (const int32_t state =
                Feast::claimState<GC_Olympic_OperateMessage>(player, todays(++entry), spent >= medal.spent);
            state == 1 && medal.spent)
            left.push_back(medal.reward);
    return left;
});
const Serves takeMedal(CG_Olympic_OperateMessage::type, [](Visit& visit) {
    const int32_t entry = visit.asked<CG_Olympic_OperateMessage>().entry;
    // Guards the index below; the 3 has to follow the length of MEDALS.
    if (entry < 1 || entry > 3) return Feast::refuse<GC_Olympic_OperateMessage>(visit);
    const Medal& medal = MEDALS[entry - 1];
    // The spending is looked up again here, and todays() must match the id used for the panel, or
    // the medal would still show as open.
    Feast::grantOnce(visit, todays(entry), visit.player.record<Till>().spentToday() >= medal.spent, medal.reward,
                     GC_Olympic_OperateMessage{entry});
});

}  // namespace
