// Gifts for other players, and the matchmaking.
#include "giftLove.h"

#include "../order.h"
#include "data/loveEvent.h"
#include "data/shop.h"
#include "feastKit.h"
#include "folk.h"
#include "lord.h"
#include "mailBox.h"
#include "net/message/giftGiver.h"
#include "net/message/giftSending.h"
#include "net/message/qianXian.h"
#include "net/message/side.h"
#include "newCharacter.h"

namespace {

using Award = GC_Act_BuySend_AwardMessage;
// The articles are 17401 to 17406. The purchase handler below lists the same ids by hand, so both
// must change together.
constexpr int32_t FIRST_ARTICLE = 17401, ARTICLES = 6, NOBODY = -11;

// Ids within the Folk range are answered from Folk before the players are searched. Text that is
// no number becomes 0 in atoll. A player who asks for his own id finds nobody, so he cannot send
// gifts or contacts to himself.
std::optional<GC_Act_BuySend_BindMessage> lookUp(const Player& asker, const std::string& playerId) {
    const int64_t uid = std::atoll(playerId.c_str()), number = uid - Folk::FIRST_ID;
    if (number >= 0 && number < Folk::COUNT)
        return {{Folk::name(int32_t(number)), Folk::level(int32_t(number)), playerId}};
    for (auto& player : World.players)
        if (player.uid == uid && uid != asker.uid) return {{player.name, player.record<Lord>().level, playerId}};
    return {};
}

struct GiftScores {  // for the two rankings
    static constexpr const char* name = "giftScores";
    struct Day {
        int32_t money = 0, love = 0;
        void fields(Fields& f) { f(money, love); }
    };
    // The scoring day, which begins at 22:00 and so differs from the calendar day for two hours.
    int32_t day = 0;
    Day today, yesterday;
    void fields(Fields& f) { f(day, today, yesterday); }
};
// Brings the scores up to date on access, as no timer does it. Reading the record directly would
// show scores of a day that is over.
GiftScores& scoresOf(Player& player) {
    constexpr int64_t BEFORE_MIDNIGHT = 2 * 3'600'000;  // they are settled at 22:00
    auto& scores = player.record<GiftScores>();
    // The clock is set two hours ahead: 21:59 still counts for the same day, 22:00 already for the
    // next.
    const int32_t day = Calendar::dayOf(epochMilliseconds() + BEFORE_MIDNIGHT);
    // Today's scores become yesterday's only if exactly one scoring day has passed. From day 9 to
    // day 10 they move over; from day 9 to day 12 yesterday is left empty. The new value is built
    // in full before it replaces the old one.
    if (scores.day != day) scores = {day, {}, scores.day == day - 1 ? scores.today : GiftScores::Day{}};
    return scores;
}

// Sets the love to the given number instead of adding to it.
const Order loved("love", [](const Ordered& o) { o.player().record<GiftLove>().love = o.number(); });

const Past given([](Player& player) {
    player.record<GiftLove>().received = {{Folk::name(2), {ITEM, 5120, 9}}, {Folk::name(5), {ITEM, 5121, 1}}};
});

const Serves state(CG_Act_BuySend_OpenPanelMessage::type, [](Visit& visit) {
    const auto& own = visit.player.record<GiftLove>();
    GC_Act_BuySend_OpenPanelMessage state{Calendar::start(), Calendar::end(), own.love};
    for (int32_t id = FIRST_ARTICLE; id < FIRST_ARTICLE + ARTICLES; ++id)
        state.offers.push_back({id, visit.player.record<Till>().count(id)});
    state.records = own.received;
    for (const auto& tier : buyAndSendData())
        state.tiers.push_back({tier.id, Feast::claimState<Award>(visit.player, tier.id, own.love >= tier.score)});
    visit.reply.add(state);
});
const Serves receiver(CG_Act_BuySend_BindMessage::type, [](Visit& visit) {
    const auto found = lookUp(visit.player, visit.asked<CG_Act_BuySend_BindMessage>().playerId);
    if (found)
        visit.reply.add(*found);
    else
        Feast::refuse<GC_Act_BuySend_BindMessage>(visit, NOBODY);
});
const Serves giving(CG_Act_BuySend_SendMessage::type, [](Visit& visit) {  // a gift brings its price as love
    using Reply = GC_Act_BuySend_SendMessage;
    const auto asked = visit.asked<CG_Act_BuySend_SendMessage>();
    const Prize gift{ITEM, asked.itemId, asked.count};
    // Stays 0 if the item belongs to none of the six articles, and the request is then refused
    // below.
    int32_t price = 0;
    for (int32_t id = FIRST_ARTICLE; id < FIRST_ARTICLE + ARTICLES; ++id)
        if (shopData().find(id)->itemId == gift.itemId) price = shopData().find(id)->cost;
    // The receiver is checked before payment, so no gift is taken when there is nobody to get it.
    if (!lookUp(visit.player, asked.receiver)) return Feast::refuse<Reply>(visit, NOBODY);
    // pay has to stand last, since it takes the items; an unknown item or a count below 1 must end
    // the test first.
    if (!price || gift.itemNum < 1 || !pay(visit, gift)) return Feast::refuse<Reply>(visit, Refusal::NO_MATERIAL);
    // Adds the giver and the gift to the receiver's own list, which his panel shows as records.
    for (auto& player : World.players)
        if (player.uid == std::atoll(asked.receiver.c_str()))
            player.record<GiftLove>().received.push_back({visit.player.name, gift});
    // Three gifts at a cost of 20 bring 60 love, both to the total that opens the tiers and to the
    // day's score for the ranking.
    visit.player.record<GiftLove>().love += price * gift.itemNum;
    scoresOf(visit.player).today.love += price * gift.itemNum;
    visit.reply.add(Reply{price * gift.itemNum});
});
const Serves award(CG_Act_BuySend_AwardMessage::type, [](Visit& visit) {
    const auto* const tier = buyAndSendData().find(visit.asked<CG_Act_BuySend_AwardMessage>().aid);
    if (!tier) return Feast::refuse<Award>(visit);
    Feast::grantOnce<Award>(visit, tier->id, visit.player.record<GiftLove>().love >= tier->score,
                            Feast::giftBox(tier->item.itemId));
});

// The gift giver thanks for each day on which gifts are bought.
struct GiftGiverDebt {
    static constexpr const char* name = "giftGiverDebt";
    int32_t day = 0;
    void fields(Fields& f) { f(day); }
};
// Spending counts for the money ranking at the time of purchase, whereas love counts only when the
// gift is sent.
const OnPurchase thanks({17401, 17402, 17403, 17404, 17405, 17406}, [](Visit& visit, const auto& bought) {
    scoresOf(visit.player).today.money += shopData().find(bought.id)->due() * bought.num;
    visit.player.record<GiftGiverDebt>().day = Calendar::today();
    const auto& claims = visit.player.record<Claims>();
    // The claim is numbered by the date, so buying again on a day whose thanks were already taken
    // opens no second gift.
    visit.reply.add(
        GC_Get_Cost_QDian_ActInfoMessage{!claims.has(GC_Get_Cost_QDian_RewardMessage::type, Calendar::today())});
});
constexpr Prize THANKS{ITEM, 7, 3};
// A debt holds for the calendar day of the purchase and lapses at its end if the thanks were not
// fetched.
bool isOwed(Player& player) { return player.record<GiftGiverDebt>().day == Calendar::today(); }
const Serves thanksGift(CG_Get_Cost_QDian_RewardMessage::type, [](Visit& visit) {
    Feast::grantOnce<GC_Get_Cost_QDian_RewardMessage>(visit, Calendar::today(), isOwed(visit.player), THANKS);
});
// Lists the gift only while it can be fetched (state 1); if it is not owed or already taken, the
// list is empty.
const Perishable thanksLeft("Tặng Quà", [](Player& player) {
    const int32_t state = Feast::claimState<GC_Get_Cost_QDian_RewardMessage>(player, Calendar::today(), isOwed(player));
    return state == 1 ? std::vector{THANKS} : std::vector<Prize>();
});

using Ranking = std::vector<SideGiftRanks::Row>;
// Sets the player among five folk whose scores fall in even steps. With firstFolk 10 they are 250,
// 200, 150, 100 and 50. Six rows are sorted and the last is dropped, so five remain.
Ranking ranking(const Player& player, int32_t firstFolk, int32_t ownScore) {
    Ranking rows;
    for (int32_t i = 0; i < 5; ++i) rows.push_back({Folk::name(firstFolk + i), (firstFolk + 40) * (5 - i)});
    rows.push_back({player.name, ownScore});
    // The sort is stable and the player was added last, so he stands behind folk with an equal
    // score: with 50 against the list above he is the one dropped.
    std::ranges::stable_sort(rows, std::greater(), &SideGiftRanks::Row::score);
    rows.pop_back();
    return rows;
}
Ranking byMoney(const Player& player, GiftScores::Day day) { return ranking(player, 10, day.money); }
// Starting at folk 23 changes both the names and the step: the scores are 315, 252, 189, 126 and
// 63.
Ranking byLove(const Player& player, GiftScores::Day day) { return ranking(player, 23, day.love); }

const ServesSide money(SideKind::GIFTS_BY_MONEY, [](SideVisit& visit) {
    if (visit.player) visit.reply.add(SideGiftRanks{byMoney(*visit.player, scoresOf(*visit.player).today)});
});
const ServesSide love(SideKind::GIFTS_BY_LOVE, [](SideVisit& visit) {
    if (visit.player) visit.reply.add(SideGiftRanks{byLove(*visit.player, scoresOf(*visit.player).today)});
});

// One body for both of yesterday's rankings: Last is the message to send and ranked is byMoney or
// byLove. Going through scoresOf first makes sure that yesterday means the scoring day just before
// the current one.
template <class Last>
void tellLast(SideVisit& visit, Ranking (*ranked)(const Player&, GiftScores::Day)) {
    if (!visit.player) return;
    Last last;
    for (const auto& [name, score] : ranked(*visit.player, scoresOf(*visit.player).yesterday))
        last.rows.push_back({name, score, score});
    visit.reply.add(last);
}
const ServesSide lastMoney(SideKind::YESTERDAY_BY_MONEY,
                           [](SideVisit& visit) { tellLast<SideGiftsByMoney>(visit, byMoney); });
const ServesSide lastLove(SideKind::YESTERDAY_BY_LOVE,
                          [](SideVisit& visit) { tellLast<SideGiftsByLove>(visit, byLove); });

using Match = GC_Act_BuyGoldContact_OpenPanelMessage;
struct Matchmaking {
    static constexpr const char* name = "matchmaking";
    // Contacts made so far. It doubles as the number of tiers used up, which matches reads off.
    int32_t sent = 0;
    std::vector<QianXianRecord> log;
    void fields(Fields& f) { f(sent, log); }
};
const Past courted([](Player& player) {
    player.record<Matchmaking>().log = {{QianXianRecord::RECEIVED, Calendar::start(), Folk::name(5)}};
});
const Serves matches(CG_Act_BuyGoldContact_OpenPanelMessage::type, [](Visit& visit) {
    const auto& own = visit.player.record<Matchmaking>();
    // One contact sent marks tier 1 as used, two mark both. A 0 does not say that the tier is
    // reached; the recharged sum sent along tells that.
    const auto status = [&](int32_t tier) { return own.sent >= tier ? Match::USED : 0; };
    visit.reply.add(Match{visit.player.record<Till>().recharged, status(1), status(2), own.log, Calendar::start(),
                          Calendar::end()});
});
const Serves contact(CG_Act_BuyGoldContact_FriendMessage::type, [](Visit& visit) {
    using Reply = GC_Act_BuyGoldContact_FriendMessage;
    constexpr int32_t PRIZES = 9793;
    const auto asked = visit.asked<CG_Act_BuyGoldContact_FriendMessage>();
    const auto found = lookUp(visit.player, asked.playerId);
    if (!found) return Feast::refuse<Reply>(visit, NOBODY);
    // Any other kind only looks the person up, and costs no turn.
    if (asked.kind == asked.SEND) {
        auto& own = visit.player.record<Matchmaking>();
        const int32_t score = visit.player.record<Till>().recharged;
        // The two comparisons add up to the contacts allowed: 0 below the first tier, 1 from
        // there, 2 from the second. With one already sent and only the first tier reached, 1 >= 1
        // refuses.
        if (own.sent >= (score >= Match::FIRST_TIER) + (score >= Match::SECOND_TIER))
            return Feast::refuse<Reply>(visit, Refusal::NO_TURNS);
        // Taken once, so that both logs show the same moment.
        const Long now = Long::of(epochMilliseconds());
        ++own.sent;
        own.log.push_back({QianXianRecord::SENT, now, found->name});
        // The other player sees the contact in his own log, under the sender's name.
        for (auto& other : World.players)
            if (other.uid == std::atoll(asked.playerId.c_str()))
                other.record<Matchmaking>().log.push_back({QianXianRecord::RECEIVED, now, visit.player.name});
        give(visit, giftContents(PRIZES));
    }
    visit.reply.add(Reply{found->name, found->level});
});

}  // namespace
