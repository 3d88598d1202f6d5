/*
 * Runs a game of three kinds in which the player stakes gold, waits for the seats to fill and then
 * watches the gold being shared out. Joining appends a game with its ready time to the player's
 * record; leaving before that time removes it and returns the stake. Watching rolls the shares,
 * pays the player's own and stores them all, which turns the game into history. The state of a
 * kind is not stored but worked out from its unwatched game and the clock.
 */
#include "net/message/monkeyYear.h"

#include <numeric>

#include "../order.h"
#include "feastKit.h"

namespace {

constexpr int64_t FILLS_IN = 8000;  // milliseconds until the other seats are taken
struct MonkeyKind {
    int32_t seats, stake;
};
// Indexed by kind - 1. The prize shown is seats times stake: 10 * 50 = 500, 8 * 200 = 1600 and 4 *
// 1000 = 4000 gold.
constexpr MonkeyKind KINDS[]{{10, 50}, {8, 200}, {4, 1000}};

struct PrizeMonkeys {
    static constexpr const char* name = "prizeMonkeys";
    struct Game {
        int32_t monkeyType = 0;
        Long time{};
        std::vector<MonkeyShare> shares{};  // the player's first; none while it has not been watched
        void fields(Fields& f) { f(monkeyType, time, shares); }
    };
    std::vector<Game> games;

    // The game of this kind that has no shares yet, or null. The pointer leads into the vector, so
    // adding or erasing games makes it invalid.
    Game* running(int32_t kind) {
        const auto found = std::ranges::find_if(
            games, [=](const Game& game) { return game.monkeyType == kind && game.shares.empty(); });
        return found == games.end() ? nullptr : &*found;
    }
    // No unwatched game means the kind is open to join; one whose time lies ahead is running, and
    // one whose time has come is ready to watch.
    PrizeMonkey monkey(int32_t kind) {
        const Game* const game = running(kind);
        const auto state = !game                                      ? PrizeMonkey::OPEN
                           : Calendar::millisecondsTo(game->time) > 0 ? PrizeMonkey::RUNNING
                                                                      : PrizeMonkey::READY;
        return {kind, state, Feast::gold(KINDS[kind - 1].seats * KINDS[kind - 1].stake)};
    }
    void fields(Fields& f) { f(games); }
};
// The ready time is the present moment, so the game can be watched without the wait.
const Order ready("monkey", [](const Ordered& o) {
    o.player().record<PrizeMonkeys>().games.push_back({o.number(), Long::of(epochMilliseconds())});
});

// Checks the kind before any answer runs, so the answers may index KINDS by kind - 1 without a
// check of their own. An answer is a plain function pointer, so the lambdas passed here cannot
// capture anything.
template <class Request, class Reply>
Serves servesMonkey(void (*answer)(Visit&, PrizeMonkeys&, const Request&)) {
    return {Request::type, [answer](Visit& visit) {
                const auto asked = visit.asked<Request>();
                if (asked.monkeyType < 1 || asked.monkeyType > 3) return Feast::refuse<Reply>(visit);
                answer(visit, visit.player.record<PrizeMonkeys>(), asked);
            }};
}

const Serves all(CG_Monkey_PanelMessage::type, [](Visit& visit) {
    auto& monkeys = visit.player.record<PrizeMonkeys>();
    visit.reply.add(GC_Monkey_PanelMessage{{monkeys.monkey(1), monkeys.monkey(2), monkeys.monkey(3)}});
});
const Serves one = servesMonkey<CG_Monkey_InfoMessage, GC_Monkey_InfoMessage>(
    [](Visit& visit, PrizeMonkeys& monkeys, const auto& asked) {
        visit.reply.add(GC_Monkey_InfoMessage{monkeys.monkey(asked.monkeyType)});
    });
const Serves operate = servesMonkey<CG_Monkey_OperateMessage, GC_Monkey_OperateMessage>(
    [](Visit& visit, PrizeMonkeys& monkeys, const auto& asked) {
        const int32_t kind = asked.monkeyType, stake = KINDS[kind - 1].stake;
        const bool joins = asked.action == CG_Monkey_OperateMessage::JOIN;
        // Joining needs an open kind, which keeps a second unwatched game of the kind from being
        // added here. Leaving needs a running one: once the seats are filled the stake stays in.
        if (monkeys.monkey(kind).state != (joins ? PrizeMonkey::OPEN : PrizeMonkey::RUNNING))
            return Feast::refuse<GC_Monkey_OperateMessage>(visit);
        if (joins) {
            if (!pay(visit, GOLD, stake)) return Feast::refuse<GC_Monkey_OperateMessage>(visit, Refusal::NO_GOLD);
            monkeys.games.push_back({kind, Long::of(epochMilliseconds() + FILLS_IN)});
        } else {
            // The state was just found to be RUNNING, so running() is not null, and its distance
            // from data() is the index to erase.
            monkeys.games.erase(monkeys.games.begin() + (monkeys.running(kind) - monkeys.games.data()));
            give(visit, {Feast::gold(stake)});
        }
        const PrizeMonkey now = monkeys.monkey(kind);
        visit.reply.add(GC_Monkey_OperateMessage{kind, asked.action, now.state, now.prize});
    });
const Serves watch = servesMonkey<CG_Monkey_CheckMessage, GC_Monkey_CheckMessage>(
    [](Visit& visit, PrizeMonkeys& monkeys, const auto& asked) {
        if (monkeys.monkey(asked.monkeyType).state != PrizeMonkey::READY)
            return Feast::refuse<GC_Monkey_CheckMessage>(visit);
        const MonkeyKind kind = KINDS[asked.monkeyType - 1];
        // READY guarantees a game here. As soon as it has shares, running() passes over it and the
        // kind is open again.
        auto& shares = monkeys.running(asked.monkeyType)->shares;
        GC_Monkey_CheckMessage result{asked.monkeyType};
        for (int32_t place = 0; place < kind.seats; ++place) {
            MonkeySeat seat{place ? Feast::LORDS[place - 1] : visit.player.name};
            // Each roll goes up to two fifths of the stake: 20, 80 or 400 gold for the three
            // kinds. A seat's share is the sum of its rolls.
            for (int32_t& gold : seat.gold) gold = rollBetween(1, kind.stake * 2 / 5);
            shares.push_back({seat.name, std::reduce(seat.gold.begin(), seat.gold.end())});
            result.seats.push_back(seat);
        }
        give(visit, {Feast::gold(shares[0].gold)});
        visit.reply.add(result);
    });
const Serves history = servesMonkey<CG_Monkey_HistoryMessage, GC_Monkey_HistoryMessage>(
    [](Visit& visit, PrizeMonkeys& monkeys, const auto& asked) {
        GC_Monkey_HistoryMessage list{asked.monkeyType};
        // Newest first. The test comes before the decrement, so the body sees size - 1 down to 0,
        // and an empty list ends at once. The id sent is the game's position in the record, by
        // which the details are asked for.
        for (size_t id = monkeys.games.size(); id-- > 0;) {
            const auto& game = monkeys.games[id];
            if (game.monkeyType != asked.monkeyType || game.shares.empty()) continue;
            list.records.push_back({int32_t(id), game.time, Feast::gold(game.shares[0].gold)});
            list.gold += game.shares[0].gold;
        }
        visit.reply.add(list);
    });
const Serves detail = servesMonkey<CG_Monkey_HistoryDetailMessage, GC_Monkey_HistoryDetailMessage>(
    [](Visit& visit, PrizeMonkeys& monkeys, const auto& asked) {
        // A negative id becomes a huge size_t and is refused as well.
        if (size_t(asked.id) >= monkeys.games.size()) return Feast::refuse<GC_Monkey_HistoryDetailMessage>(visit);
        // Sorted as a copy: in the record the player's share must stay first, since the history
        // reads shares[0].
        auto shares = monkeys.games[size_t(asked.id)].shares;
        std::ranges::stable_sort(shares, std::greater(), &MonkeyShare::gold);
        visit.reply.add(GC_Monkey_HistoryDetailMessage{asked.monkeyType, shares});
    });

}  // namespace
