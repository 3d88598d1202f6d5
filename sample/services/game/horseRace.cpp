// The order of arrival is settled before the bet, so that the insiders have something to tell.
#include "net/message/horseRace.h"

#include "calendar.h"
#include "data/horseRace.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"

namespace {

constexpr int32_t TOKEN = 95, TOKENS_A_DAY = 150, STAKE = 10, LANES = 8;

// The next race is already settled in arrival, and the tips speak of that race only, so draw()
// replaces the one and clears the other together.
struct Races {
    static constexpr const char* name = "horseRaces";
    std::vector<int32_t> arrival;           // of the next race
    std::vector<GC_HR_BuyMsgMessage> tips;  // for it
    std::vector<int32_t> winners;
    std::vector<GC_HR_SilverMessage::Exchanged> exchanged;
    int32_t day = 0, before = 0;  // the day of his last visit, and the races run before it
    void fields(Fields& f) { f(arrival, tips, winners, exchanged, day, before); }

    void draw() {  // better horses come in earlier, more often than not
        arrival.clear();
        tips.clear();
        std::vector<int32_t> weights;
        for (const auto& horse : gambleHorseData()) weights.push_back(horse.trait);
        while (arrival.size() < LANES) {
            // The roll gives a position in the table and arrival holds horse ids, so the rows must
            // be in id order from 1. Setting the weight to 0 keeps a horse from being drawn twice.
            arrival.push_back(rollWeighted(weights) + 1);
            weights[size_t(arrival.back() - 1)] = 0;
        }
    }
};

// Handlers fetch the record here so that it is ready: a race is drawn if there is none, and a new
// day brings 150 tokens, enough for 15 stakes, and fresh exchange limits.
Races& racesOf(Player& player) {
    auto& races = player.record<Races>();
    if (races.arrival.empty()) races.draw();
    if (Calendar::isNewDay(races.day)) {
        grant(player, {{ITEM, TOKEN, TOKENS_A_DAY}});
        races.exchanged.clear();
        // Marks where today's winners begin: after 12 earlier races, those from index 12 on are
        // today's.
        races.before = int32_t(races.winners.size());
    }
    return races;
}
int32_t payout(const GambleHorseTemplateData& horse, int32_t place) {
    // A higher trait means better odds and a smaller payout. With trait 4, first place pays 10 * 6
    // / 2 = 30 and fourth 60 / 8 = 7, rounded down. Places after the sixth pay nothing.
    return place > 6 ? 0 : STAKE * (10 - horse.trait) / (2 * place);
}
const std::string& nameOf(int32_t horse) { return gambleHorseData().find(horse)->name; }

const Serves info(CG_HR_InfoMessage::type, [](Visit& visit) {
    const auto& races = racesOf(visit.player);
    GC_HR_InfoMessage state;
    // Each race costs one stake and adds one winner, so 12 races show as 120.
    state.bet = STAKE * int32_t(races.winners.size());
    state.tips = races.tips;
    state.left = heldOf(visit.player, ITEM, TOKEN);
    for (const auto& horse : gambleHorseData()) {
        RaceEntrant& entrant = state.horses.emplace_back(RaceEntrant{horse.id});
        // Uses the same formula as the race itself, so the table shown matches what is paid.
        for (int32_t place = 1; place <= 6; ++place) entrant.payouts[place - 1] = payout(horse, place);
    }
    visit.reply.add(state);
});

const Serves tip(CG_HR_BuyMsgMessage::type, [](Visit& visit) {
    const int32_t slot = visit.asked<CG_HR_BuyMsgMessage>().slot;
    const auto* price = gambleHorseExpendData().find(slot);
    if (!price || !pay(visit, *price)) return visit.reply.refuse(GC_HR_BuyMsgMessage::type, Refusal::NO_MATERIAL);
    std::string text = gambleHorseSecretData().find(slot)->desc;  // the dearer, the nearer to the winner
    // Slot 3 names arrival[0], the winner, and slot 1 names the third. The price rows therefore
    // have to stay within slots 1 to 3, and the text must contain {0}, or replace() throws.
    text.replace(text.find("{0}"), 3, nameOf(racesOf(visit.player).arrival[size_t(3 - slot)]));
    // Stored as well as sent, so that info can show it again until the race is run.
    visit.reply.add(racesOf(visit.player).tips.emplace_back(GC_HR_BuyMsgMessage{slot, text}));
});

const Serves race(CG_HR_RaceMessage::type, [](Visit& visit) {
    // Comes before the payment, so the day's tokens can already be used for this stake.
    auto& races = racesOf(visit.player);
    const auto* horse = gambleHorseData().find(visit.asked<CG_HR_RaceMessage>().horseId);
    constexpr int32_t NO_TOKENS = -6122;
    if (!horse || !pay(visit, {ITEM, TOKEN, STAKE})) return visit.reply.refuse(GC_HR_RaceMessage::type, NO_TOKENS);
    GC_HR_RaceMessage run;
    run.lane = horse->id;
    // Turns the order of arrival into a rank per horse: if arrival starts with 3, 1, horse 3 gets
    // rank 1 and horse 1 rank 2. The runners are in id order, which is why the lane minus 1 finds
    // the chosen horse.
    for (int32_t id = 1; id <= LANES; ++id)
        run.runners.push_back({id, int32_t(std::ranges::find(races.arrival, id) - races.arrival.begin()) + 1});
    const int32_t place = run.runners[size_t(run.lane - 1)].rank;
    run.rewards = gambleHorseAwardData().find(place)->items;
    // Tokens come on top of the prize for the place; run.rewards is a copy, so the table stays
    // unchanged.
    if (const int32_t tokens = payout(*horse, place)) run.rewards.push_back({ITEM, TOKEN, tokens});
    // The winner must be noted before draw(), which overwrites the arrival.
    races.winners.push_back(races.arrival[0]);
    races.draw();
    visit.reply.add(run);
    give(visit, run.rewards);
});

const Serves records(CG_HR_Info_AllMessage::type, [](Visit& visit) {
    constexpr int32_t EARLIER = 280;  // races before the player came
    const auto& races = racesOf(visit.player);
    const std::span winners(races.winners), todays = winners.subspan(size_t(races.before));
    GC_HR_Info_AllMessage all;
    for (const auto& horse : gambleHorseData()) {
        // Real wins are added to a fixed figure per horse: horse 3 starts the day with 15 % 4 = 3.
        const int32_t today = horse.id * 5 % 4 + int32_t(std::ranges::count(todays, horse.id));
        const int32_t ever = horse.trait * 10 + int32_t(std::ranges::count(winners, horse.id));
        // Only a greater number replaces the leader, so on a tie the earlier horse in the table
        // stays.
        if (ever > all.server.wins) all.server = {horse.id, ever, EARLIER + int32_t(winners.size())};
        if (today > all.today.wins) all.today = {horse.id, today, 12 + int32_t(todays.size())};
        all.ranks.push_back({horse.name, std::to_string(today), std::to_string(ever),
                             gambleHorseStateData().find(horse.state1)->state});
    }
    visit.reply.add(all);
});

const Serves horn(CG_HR_HornMessage::type, [](Visit& visit) {
    GC_HR_HornMessage told;
    for (const std::string player : {"Thiên Hạ", "Tiểu Long", "Vân Trường", "Bạch Hổ"})
        told.news.push_back(player + " đặt cửa " + nameOf(rollBetween(1, LANES)) + " và thắng lớn!");
    visit.reply.add(told);
});

const Serves shop(CG_HR_SilverMessage::type, [](Visit& visit) {
    const auto& races = racesOf(visit.player);
    visit.reply.add(GC_HR_SilverMessage{heldOf(visit.player, ITEM, TOKEN), races.exchanged});
});

const Serves exchange(CG_HR_ExchangeMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_HR_ExchangeMessage>().row;
    const auto row = std::ranges::find(gambleHorseExchangeData(), id, &ExchangeTempData::id);
    if (row == gambleHorseExchangeData().end()) return visit.reply.refuse(GC_HR_ExchangeMessage::type, Refusal::FAILED);
    // These counts are cleared on a new day, so changeMax is a daily limit.
    auto& all = racesOf(visit.player).exchanged;
    auto done = std::ranges::find(all, id, &GC_HR_SilverMessage::Exchanged::row);
    // The iterator has to be taken from insert(), since the vector may have moved.
    if (done == all.end()) done = all.insert(done, {id, 0});
    // The limit is tested first, so a used-up row takes no goods.
    if (done->count >= row->changeMax || !pay(visit, row->needObj))
        return visit.reply.refuse(GC_HR_ExchangeMessage::type, Refusal::NO_MATERIAL);
    give(visit, {row->exchangeObj});
    // The tokens are counted after paying and receiving, and the count rises only for an exchange
    // that went through.
    visit.reply.add(GC_HR_ExchangeMessage{heldOf(visit.player, ITEM, TOKEN), id, ++done->count});
});

}  // namespace
