/*
 * Lets a player stake silver on single matches and on the champion of a football tournament.
 * Results are not stored: day, sides, winner and odds follow from the first day, the match id and
 * the country table, and only the stakes are kept beside that first day. A match id of 0 stands
 * for the champion bet throughout. The handlers reach the record through gameOf, which starts a
 * new tournament once the old one is over and paid out.
 */
#include "data/football.h"

#include "draws.h"
#include "net/message/football.h"
#include "newCharacter.h"
#include "purse.h"

namespace {

// A tournament lasts four days, and the first one began yesterday. The next one begins once its winnings are taken, but
// not before he could see who won. The lower number always wins.
constexpr int32_t DAYS = 4, MATCHES = 5, MOST = 500'000, CHAMPION = 3, OPEN = 1, CLOSED = 2;

struct Football {
    static constexpr const char* name = "football";
    int32_t firstDay = Calendar::today() - 1;
    std::vector<FootballStake> stakes;  // whose winnings have not been claimed

    // Counts from 1, so a firstDay of yesterday makes today day 2.
    int32_t day() const { return Calendar::today() - firstDay + 1; }
    void fields(Fields& f) { f(firstDay, stakes); }
};

// Match 10 is country 1 against country 2 on day 1, which is over by day 2. The lower number won,
// so this stake is worth 20'000 times 2, or 40'000 silver.
const Past staked([](Player& player) { player.record<Football>().stakes = {{1, 10, 20'000}}; });

// Match 23 is place 3 of day 2 and sets country 8 against country 9; a table with fewer countries
// wraps round to the start.
std::pair<int32_t, int32_t> sidesOf(int32_t matchId) {  // its day times ten, and its place
    const auto countries = int32_t(footballData().size()), day = matchId / 10, place = matchId % 10;
    return {(2 * place + day - 1) % countries + 1, (2 * place + day) % countries + 1};
}

// The id indexes the table for champion bets, so it must lie between 1 and the table's size. A
// match closes when its day has passed, the champion bet after day 4, and until then win is false.
// Matches pay double, the champion pays the odds of the table.
FootballCountry countryOf(const Football& game, int32_t id, int32_t matchId) {
    const bool isOver = game.day() > (matchId ? matchId / 10 : DAYS);
    const int32_t winner = matchId ? std::min(sidesOf(matchId).first, sidesOf(matchId).second) : CHAMPION;
    FootballCountry country{
        id, 0, MOST, isOver ? CLOSED : OPEN, matchId ? 2 : footballData()[size_t(id - 1)].odds, isOver && id == winner};
    for (const auto& stake : game.stakes)
        if (stake.countryId == id && stake.matchId == matchId) country.sliver += stake.amount;
    return country;
}

bool hasWon(const Football& game, const FootballStake& stake, bool onMatches) {
    return (stake.matchId != 0) == onMatches && countryOf(game, stake.countryId, stake.matchId).win;
}
FootballWinnings winningsOf(const Football& game, bool onMatches) {
    int32_t silver = 0;
    for (const auto& stake : game.stakes)
        if (hasWon(game, stake, onMatches))
            silver += stake.amount * countryOf(game, stake.countryId, stake.matchId).odds;
    return {silver > 0, silver};
}

// On day 5 a finished tournament can still be looked at. From day 6 on it is replaced if no
// winnings are left, which also drops the lost stakes. The fresh record begins yesterday, so it is
// on day 2 at once.
Football& gameOf(Visit& visit) {
    auto& game = visit.player.record<Football>();
    if (game.day() > DAYS + 1 && !winningsOf(game, true).silver && !winningsOf(game, false).silver) game = {};
    return game;
}

const Serves matches(CG_Get_FIFA_ListMessage::type, [](Visit& visit) {
    const auto& game = gameOf(visit);
    GC_Get_FIFA_ListMessage reply{winningsOf(game, true), "Nhận cược đến 24:00 của ngày thi đấu", {}, game.day() - 2};
    for (int32_t day = 1; day <= DAYS; ++day) {
        reply.days.push_back({day, "Ngày " + std::to_string(day)});
        for (int32_t id = day * 10; id < day * 10 + MATCHES; ++id)
            reply.days.back().matches.push_back(
                {id, countryOf(game, sidesOf(id).first, id), countryOf(game, sidesOf(id).second, id)});
    }
    visit.reply.add(reply);
});

const Serves countries(CG_Get_FIFA_ChampionMessage::type, [](Visit& visit) {
    const auto& game = gameOf(visit);
    GC_Get_FIFA_ChampionMessage reply{winningsOf(game, false)};
    for (const auto& row : footballData()) reply.countries.push_back(countryOf(game, row.countryId, 0));
    visit.reply.add(reply);
});

template <class Reply>
void place(Visit& visit, const FootballStake& stake) {
    auto& game = gameOf(visit);
    // Must come before countryOf, which uses the country number as an index.
    if (stake.countryId < 1 || stake.countryId > std::ssize(footballData()) || stake.amount < 1)
        return visit.reply.refuse(Reply::type, Refusal::FAILED);
    const FootballCountry country = countryOf(game, stake.countryId, stake.matchId);
    // Subtracting from the limit, instead of adding to the stakes, cannot overflow on a huge
    // amount. With 450'000 staked, up to 50'000 more is accepted.
    if (country.status != OPEN || stake.amount > MOST - country.sliver)
        return visit.reply.refuse(Reply::type, Refusal::OVER);
    if (!pay(visit, SILVER, stake.amount)) return visit.reply.refuse(Reply::type, Refusal::NO_SILVER);
    game.stakes.push_back(stake);
    visit.reply.add(Reply{stake});
}
const Serves matchBet(CG_Bet_FIFAMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Bet_FIFAMessage>();
    place<GC_Bet_FIFAMessage>(visit, {asked.countryId, asked.matchId, asked.stake});
});
const Serves championBet(CG_Bet_FIFA_ChampionMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Bet_FIFA_ChampionMessage>();
    place<GC_Bet_FIFA_ChampionMessage>(visit, {asked.countryId, 0, asked.stake});
});

const Serves winnings(CG_Get_FIFA_RewardMessage::type, [](Visit& visit) {
    const int32_t tab = visit.asked<CG_Get_FIFA_RewardMessage>().tab;
    auto& game = gameOf(visit);
    const int32_t silver = winningsOf(game, tab == 1).silver;
    if (!silver) return visit.reply.refuse(GC_Get_FIFA_RewardMessage::type, Refusal::TAKEN);
    // The test runs on a copy because hasWon loops over the stakes, which erase_if is moving about
    // meanwhile. Lost and undecided stakes stay, as do those of the other tab.
    std::erase_if(game.stakes,
                  [before = game, tab](const FootballStake& stake) { return hasWon(before, stake, tab == 1); });
    give(visit, {{CURRENCY, SILVER, silver}});
    visit.reply.add(GC_Get_FIFA_RewardMessage{tab});
});

}  // namespace
