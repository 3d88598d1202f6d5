/*
 * Serves a set of separate hero events: a number-guessing game, an invitation reward, a daily
 * discount offer, a hall of fame, and gifts tied to the heroes a player owns. The game and the
 * offer each keep a record of their own, which guessingOf and todaysOffer bring up to the current
 * day. The other events work out whether the goal is reached and pass that to claim, with the
 * reply type and a reward number as the key; panels look up the same key in Claims.
 */
#include "net/message/heroEvents.h"

#include "calendar.h"
#include "data/hero.h"
#include "data/protectInvite.h"
#include "data/sale.h"
#include "heroes.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

constexpr int32_t GIFT = 7001, SECOND_GIFT = 7002, YELLOW_GIFT = 3115;

// Compares whole codes, so a hero whose code has changed with his form no longer counts under the
// old one. The lines handler relies on this to tell forms apart.
bool owns(Visit& visit, int32_t code) {
    return std::ranges::count(visit.player.record<Heroes>().all, code, &HeroBean::heroCode);
}
int32_t stateOf(Visit& visit, int32_t reply, int32_t reward, bool reached) {
    return visit.player.record<Claims>().state(reply, reward, reached);
}

struct Guessing {
    static constexpr const char* name = "heroGuess";
    // guessStart fills these by position in this declared order, which differs from the order in
    // fields, where freeGames comes last. hidden doubles as the sign of a running game: 0 means
    // none.
    int32_t played = 0, freeGames = 0, telescopes = 2, hidden = 0, wrong = 0, narrowed = 0;
    Long end{};
    int32_t day = 0;
    void fields(Fields& f) { f(played, telescopes, hidden, wrong, narrowed, end, day, freeGames); }
};
constexpr int32_t FREE_GAMES = 2, GAMES = 10;  // a day

Guessing& guessingOf(Visit& visit) {
    auto& game = visit.player.record<Guessing>();
    // The new day touches the two daily counts alone, so a game running over midnight goes on and
    // unused telescopes are kept.
    if (Calendar::isNewDay(game.day)) {
        game.played = 0;
        game.freeGames = FREE_GAMES;
    }
    return game;
}

std::vector<Prize> endGame(Visit& visit, bool won) {
    auto& game = visit.player.record<Guessing>();
    game.hidden = 0;
    // Box 1 is for a loss, 2 for a win after a wrong guess, 3 for a win at the first try. wrong is
    // not cleared here; the next start does that.
    const std::vector<Prize> prizes{{Prize::GIFT_BOX, !won ? 1 : game.wrong ? 2 : 3, 1}};
    give(visit, prizes);
    return prizes;
}
template <class Reply>
void tellGame(Visit& visit) {
    const auto& game = guessingOf(visit);
    const auto left = int32_t(std::max<int64_t>(0, Calendar::millisecondsTo(game.end)));
    // A game past its end is settled as lost here, when the player's panel is told. endGame clears
    // hidden in the same record that game refers to, so the reply below already shows no game
    // while lost carries the box.
    const auto lost = game.hidden && !left ? endGame(visit, false) : std::vector<Prize>();
    visit.reply.add(Reply{Calendar::start(), Calendar::end(), game.freeGames, GAMES - game.played, game.telescopes,
                          game.hidden ? left : 0, game.hidden, game.hidden ? game.wrong : 0, game.narrowed, lost});
}
const Serves guessState(CG_HeroGuess_OpenMessage::type, tellGame<GC_HeroGuess_OpenMessage>);
const Serves guessStart(CG_HeroGuess_StartMessage::type, [](Visit& visit) {
    auto& game = guessingOf(visit);
    const bool telescope = visit.body.readInt() == CG_HeroGuess_StartMessage::TELESCOPE;
    const auto refuse = [&](int32_t why) { visit.reply.refuse(GC_HeroGuess_StartMessage::type, why); };
    if (game.hidden) return refuse(Refusal::FAILED);
    if (game.played >= GAMES) return refuse(Refusal::NO_ATTEMPTS);
    if (telescope && !game.telescopes) return refuse(Refusal::NO_MATERIAL);
    // A telescope spares both the free game and the gold, yet the start still counts in played.
    // Payment comes last, so the refusals above cost nothing.
    const bool isFree = !telescope && game.freeGames;
    if (!telescope && !isFree && !pay(visit, GOLD, 100)) return refuse(Refusal::NO_GOLD);
    // The right side is built from the old values before it is stored. The hidden number lies in 1
    // to 60: with played at 0, 1 and 2 it is 7, 30 and 53. As 23 shares no factor with 60, a day's
    // ten games get different numbers. The game ends 15 seconds from now.
    game = {game.played + 1,
            game.freeGames - isFree,
            game.telescopes - telescope,
            1 + (game.played * 23 + 6) % 60,
            0,
            telescope,
            Long::of(epochMilliseconds() + 15'000),
            game.day};
    tellGame<GC_HeroGuess_StartMessage>(visit);
});
const Serves guess(CG_HeroGuess_GuessMessage::type, [](Visit& visit) {
    auto& game = visit.player.record<Guessing>();
    if (!game.hidden) return visit.reply.refuse(GC_HeroGuess_GuessMessage::type, Refusal::FAILED);
    const bool right = visit.body.readInt() == game.hidden;
    game.wrong += !right;
    // A third miss ends the game as lost; a right guess after two misses still wins, with box 2.
    // While the game goes on the prize list stays empty.
    visit.reply.add(
        GC_HeroGuess_GuessMessage{game.wrong, right || game.wrong == 3 ? endGame(visit, right) : std::vector<Prize>()});
});

const Serves invitation(CG_ProtectInvite_AwardMessage::type, [](Visit& visit) {
    const int32_t id = visit.body.readInt();
    const auto* const row = heroGetData().find(id);
    if (claim(visit, GC_ProtectInvite_AwardMessage::type, id, row, {row ? Prize(*row) : Prize()}))
        visit.reply.add(GC_ProtectInvite_AwardMessage{id});
});

struct Discounts {
    static constexpr const char* name = "heroDiscount";
    int32_t day = 0, discount = 7, freeRefreshes = 1, firstPack = 0, purchases = 0;
    std::vector<int32_t> bought;
    // Gives 1 to 10, wrapping round: firstPack 9 offers packs 10, 1 and 2, so the three cells
    // differ.
    int32_t pack(int32_t cell) const { return 1 + (firstPack + cell) % 10; }
    void fields(Fields& f) { f(day, discount, freeRefreshes, firstPack, purchases, bought); }
};
Discounts& todaysOffer(Visit& visit) {
    auto& offer = visit.player.record<Discounts>();
    if (Calendar::isNewDay(offer.day)) offer = {.day = offer.day};
    return offer;
}
const Serves discountState(CG_Act_Poker_OpenPanelMessage::type, [](Visit& visit) {
    const auto& offer = todaysOffer(visit);
    GC_Act_Poker_OpenPanelMessage reply{Calendar::start(),
                                        Calendar::end(),
                                        offer.discount,
                                        offer.freeRefreshes,
                                        {},
                                        offer.purchases,
                                        Long::of(Calendar::millisecondsTo(Calendar::midnight(1)))};
    for (const int32_t cell : {0, 1, 2})
        reply.packs.push_back({offer.pack(cell), std::ranges::count(offer.bought, offer.pack(cell)) > 0});
    visit.reply.add(reply);
});
const Serves discountRefresh(CG_Act_Poker_OperationTypeMessage::type, [](Visit& visit) {
    using Ask = CG_Act_Poker_OperationTypeMessage;
    auto& offer = todaysOffer(visit);
    const int32_t operation = visit.asked<Ask>().operation;
    // ALL_FREE is refused when the free refresh is spent and fewer than three packs were bought.
    // After three purchases it costs nothing and leaves freeRefreshes untouched. The statement
    // that spends the free refresh reads purchases, so it has to run before they are zeroed.
    if (operation == Ask::ALL_FREE ? offer.purchases < 3 && !offer.freeRefreshes
                                   : !pay(visit, GOLD, operation == Ask::PACKS ? 50 : 100))
        return visit.reply.refuse(GC_Act_Poker_OperationTypeMessage::type, Refusal::NO_GOLD);
    offer.freeRefreshes -= operation == Ask::ALL_FREE && offer.purchases < 3;
    // A PACKS refresh keeps the discount and the purchase count: it changes which packs are on
    // offer but does not allow more than three purchases.
    if (operation != Ask::PACKS) {
        // Steps of 4 modulo 9 visit all of 0 to 8: 7, 2, 6, 1, 5, 0, 4, 8, 3, then 7 again.
        // discountBuy dereferences the row it finds, so the table needs each of them.
        offer.discount = (offer.discount + 4) % 9;
        offer.purchases = 0;
    }
    offer.firstPack += 3;
    offer.bought.clear();
    visit.reply.add(GC_Act_Poker_OperationTypeMessage{});
});
const Serves discountBuy(CG_Act_Poker_BuyMessage::type, [](Visit& visit) {
    auto& offer = todaysOffer(visit);
    const int32_t aid = visit.body.readInt();
    if ((aid != offer.pack(0) && aid != offer.pack(1) && aid != offer.pack(2)) || offer.purchases >= 3 ||
        std::ranges::count(offer.bought, aid))
        return visit.reply.refuse(GC_Act_Poker_BuyMessage::type, Refusal::SOLD_OUT);
    const auto& good = heroDiscountData().find(offer.discount)->items[size_t(aid)];
    if (!pay(visit, GOLD, good.itemPrize)) return visit.reply.refuse(GC_Act_Poker_BuyMessage::type, Refusal::NO_GOLD);
    offer.bought.push_back(aid);
    ++offer.purchases;
    give(visit, {good});
    visit.reply.add(GC_Act_Poker_BuyMessage{});
});

GC_SROAD_INFOMessage hallOf(Visit& visit) {
    const auto& owned = heroesEverOwned(visit.player);
    GC_SROAD_INFOMessage hall;
    for (const auto& row : heroData()) {
        if (row.grade >= 4 && std::ranges::count(owned, row.id)) {
            hall.owned.push_back(row.id);
            hall.fame += row.awardStar;
        }
        if (visit.player.record<Claims>().has(GC_SROAD_EXCHANGE_INFOMessage::type, row.id))
            hall.exchanged.push_back(row.id);
    }
    return hall;
}
const Serves hall(CG_SROAD_INFOMessage::type, [](Visit& visit) { visit.reply.add(hallOf(visit)); });
const Serves famous(CG_SROAD_EXCHANGE_INFOMessage::type, [](Visit& visit) {
    const int32_t code = visit.body.readInt();
    const auto* const row = heroData().find(code);
    // Fame is compared, not spent: hallOf sums it afresh from the heroes ever owned. A row with
    // changeStar 0 cannot be exchanged. The reply type and code used here are the key hallOf looks
    // up for its exchanged list.
    if (claim(visit, GC_SROAD_EXCHANGE_INFOMessage::type, code,
              row && row->changeStar > 0 && row->changeStar <= hallOf(visit).fame, {{HERO, code, 1}}))
        visit.reply.add(GC_SROAD_EXCHANGE_INFOMessage{code});
});

const Serves lines(CG_Act_LightUpHeroList_OpenMessage::type, [](Visit& visit) {
    GC_Act_LightUpHeroList_OpenMessage reply;
    for (const int32_t line : {132011, 132012, 132013, 132014})
        for (int32_t form = 0; form < 4; ++form)
            reply.entries.push_back({line + 2000 * form, owns(visit, line + 2000 * form), line, form + 1});
    visit.reply.add(reply);
});
const Serves lightUp(CG_Act_LightUpHeroList_AwardMessage::type,
                     [](Visit& visit) {  // once free; once for gold for each line
                         using Reply = GC_Act_LightUpHeroList_AwardMessage;
                         const auto asked = visit.asked<CG_Act_LightUpHeroList_AwardMessage>();
                         const int32_t reward = asked.offer == 1 ? 0 : asked.line;
                         // A reward already taken skips the payment, so a repeated request costs
                         // no gold and is left to claim. Reward 0 is the free one.
                         if (reward && !visit.player.record<Claims>().has(Reply::type, reward) &&
                             !pay(visit, GOLD, 200))
                             return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
                         if (claim(visit, Reply::type, reward, true, giftContents(SECOND_GIFT)))
                             visit.reply.add(Reply{});
                     });

constexpr int32_t COLLECTED[]{101001, 103001, 104001, 132011};
bool hasAll(Visit& visit) {
    return std::ranges::all_of(COLLECTED, [&](int32_t code) { return owns(visit, code); });
}
const Serves collection(CG_HeroAct_InfosMessage::type, [](Visit& visit) {
    GC_HeroAct_InfosMessage reply{GIFT, stateOf(visit, GC_HeroAct_AwardMessage::type, 0, hasAll(visit))};
    for (const int32_t code : COLLECTED) reply.heroes.push_back({code, owns(visit, code)});
    visit.reply.add(reply);
});
const Serves collected(CG_HeroAct_AwardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_HeroAct_AwardMessage::type, 0, hasAll(visit), giftContents(GIFT)))
        visit.reply.add(GC_HeroAct_AwardMessage{});
});

bool hasHeroesFor(Visit& visit, int32_t row) {
    // Rows other than 1 and 2 give false, so an unknown number from a request goes to claim as not
    // reached.
    return (row == 1 || row == 2) && visit.player.record<Heroes>().all.size() >= (row == 1 ? 5u : 25u);
}
const Serves gifts(CG_HeroGift_InfosMessage::type, [](Visit& visit) {
    GC_HeroGift_InfosMessage reply;
    for (const int32_t row : {1, 2})
        reply.gifts.push_back(
            {row, GIFT + row - 1, stateOf(visit, GC_HeroGift_AwardMessage::type, row, hasHeroesFor(visit, row))});
    visit.reply.add(reply);
});
const Serves gift(CG_HeroGift_AwardMessage::type, [](Visit& visit) {
    const int32_t row = visit.body.readInt();
    if (claim(visit, GC_HeroGift_AwardMessage::type, row, hasHeroesFor(visit, row), giftContents(GIFT + row - 1)))
        visit.reply.add(GC_HeroGift_AwardMessage{row, ClaimState::TAKEN});
});

const Serves yellow(CG_YELLOWDIAMON_REFERENCEMessage::type, [](Visit& visit) {
    using Reply = GC_YELLOWDIAMON_REFERENCEMessage;
    auto& claims = visit.player.record<Claims>();
    // The order decides the answer: once claimed, asking and claiming both get NOTHING; before
    // that, ASK reports READY without claiming.
    if (claims.has(Reply::type, 0)) return visit.reply.add(Reply{Reply::NOTHING});
    if (visit.body.readInt() == CG_YELLOWDIAMON_REFERENCEMessage::ASK) return visit.reply.add(Reply{Reply::READY});
    claim(visit, Reply::type, 0, true, giftContents(YELLOW_GIFT));
    visit.reply.add(Reply{Reply::CLAIMED});
});

}  // namespace
