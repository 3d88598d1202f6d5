// The autumn bosses, each of whom drops his own token, and thanksgiving.
#include "net/message/harvest.h"

#include "calendar.h"
#include "data/festival.h"
#include "data/festivalExchange.h"
#include "data/shop.h"
#include "duel.h"
#include "lord.h"
#include "mailBox.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"
#include "till.h"

namespace {

constexpr int32_t DROPS = 3;
using Tokens = GC_Food_Exchange_InfoMessage;

// Fights left for each boss today, and the boss whose tokens still lie on the ground, 0 for none.
struct AutumnBosses {
    static constexpr const char* name = "autumnBosses";
    int32_t day = 0, droppedBy = 0;
    std::vector<int32_t> left;
    void fields(Fields& f) { f(day, droppedBy, left); }
};
AutumnBosses& bossesOf(Visit& visit) {
    auto& bosses = visit.player.record<AutumnBosses>();
    // A new day refills the fights, three for the first boss down to one for the third. What was
    // dropped is carried over, so that it can still be picked up or mailed.
    if (bosses.day != Calendar::today()) bosses = {Calendar::today(), bosses.droppedBy, {3, 2, 1}};
    return bosses;
}
struct BossFight {
    static constexpr int type = 5752;
    int32_t boss = 0;
    void fields(Fields& f) { f(boss); }
};

const Serves bosses(CG_Food_BossInfoMessage::type, [](Visit& visit) {
    const auto left = bossesOf(visit).left;
    visit.reply.add(GC_Food_BossInfoMessage{Calendar::start(), Calendar::end(), left[0], left[1], left[2]});
});
const Serves fighting(BossFight::type, [](Visit& visit) {
    const int32_t boss = visit.asked<BossFight>().boss;
    auto& bosses = bossesOf(visit);
    // The range must be tested before the number is used as an index.
    if (boss < 1 || boss > 3 || bosses.left[size_t(boss - 1)] < 1)
        return visit.reply.refuse(GC_Food_FightBossMessage::type, Refusal::NO_ATTEMPTS);
    --bosses.left[size_t(boss - 1)];
    // Only one drop can be remembered, so tokens not picked up go out by mail before the new boss
    // takes their place. Bosses count from 1 and TOKENS from 0.
    if (const int32_t former = std::exchange(bosses.droppedBy, boss))  // what he has left lying there
        mailLateReward(visit.player, {{ITEM, Tokens::TOKENS[former - 1], DROPS}}, "Trùm Mùa Thu");
    GC_Food_FightBossMessage dropped;
    // The three drops are numbered 1 to 3 and all carry the boss's number.
    for (int64_t i = 1; i <= DROPS; ++i) dropped.drops.push_back({Long::of(i), boss});
    visit.reply.add(dropped);
    fight(visit, FightType::PVP_FIGHT_FOOTBOSS, {.code = boss});
});
const Serves picking(CG_Food_PickAwardMessage::type, [](Visit& visit) {
    const auto picked = visit.asked<CG_Food_PickAwardMessage>();
    // Reading the drop also clears it, so a second request finds 0 and is refused.
    const int32_t boss = std::exchange(bossesOf(visit).droppedBy, 0);
    if (!boss || boss != picked.bossId) return visit.reply.refuse(GC_Food_PickAwardMessage::type, Refusal::FAILED);
    visit.reply.add(GC_Food_PickAwardMessage{});
    // The number of codes sent decides how many tokens are given, with DROPS as the limit.
    give(visit, {{ITEM, Tokens::TOKENS[boss - 1], std::min(DROPS, int32_t(picked.codes.size()))}});
});
const Serves tokens(CG_Food_Exchange_InfoMessage::type, [](Visit& visit) {
    Tokens state;
    // The size is read before the entry is added, so the numbers run from 1.
    for (const int32_t item : Tokens::TOKENS)
        state.tokens.push_back({int32_t(state.tokens.size()) + 1, item, heldOf(visit.player, ITEM, item)});
    visit.reply.add(state);
});
const Serves exchange(CG_Food_ExchangeMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_Food_ExchangeMessage>().id;
    // Rows are grouped by the id's hundreds: 1203 is looked for in group 12. Payment comes last in
    // the condition, so only the row asked for is charged, and an unknown id gets the same refusal
    // as missing material.
    if (const auto* const rows = festivalExchangeData().find(id / 100))
        for (const auto& row : *rows)
            if (row.id == id && pay(visit, row.needObj)) {
                visit.reply.add(GC_Food_ExchangeMessage{});
                return give(visit, {row.exchangeObj});
            }
    visit.reply.refuse(GC_Food_ExchangeMessage::type, Refusal::NO_MATERIAL);
});

using namespace Thanksgiving;

struct ThanksCards {
    static constexpr const char* name = "thanksCards";
    // A new record begins with 45 days already played, on which the first gift and the date shown
    // depend.
    int32_t joined = Calendar::today() - 45, lastDay = 0;
    std::vector<Gift> gifts;
    int32_t daysPlayed() const { return Calendar::today() - joined; }
    void fields(Fields& f) { f(joined, lastDay, gifts); }
};
// Works out the whole state from a copy of the cards, the claims and the till, and changes none of
// the cards. Other handlers use it both to check a request and to answer it.
GC_Thanksgiving_InfoMessage thanksOf(Player& player) {
    const ThanksCards cards = player.record<ThanksCards>();
    const auto opened = int32_t(cards.gifts.size());
    // Goes back from today's midnight by the days played to find the date of joining.
    const LocalTime joined = localTime(Calendar::midnight(-cards.daysPlayed()).value());
    GC_Thanksgiving_InfoMessage state{
        .numbers = std::to_string(joined.year) + "-" + std::to_string(joined.month) + "-" + std::to_string(joined.day),
        .count = cards.daysPlayed(),
        .day = opened + 1,
        .cardState = opened < STEPS && cards.lastDay != Calendar::today(),
        .gifts = cards.gifts,
        .step = std::min(opened, STEPS - 1),  // who waits for the lowest price can still buy
        .giftState = ON_SALE};
    // Builds text such as "1,1;2,0;", a row and whether it is done. Gifts and bought goods are
    // claimed under different types, so both are asked.
    for (const int32_t row : {1, 2, 3, 4, 5, 6, 7, 8, VIP_ROWS}) {
        const auto& claims = player.record<Claims>();
        const bool isDone = claims.has(GC_Thanksgiving_AwardMessage::type, row) ||
                            claims.has(GC_Thanksgiving_BuyInfoMessage::type, row);
        state.states += std::to_string(row) + (isDone ? ",1;" : ",0;");
    }
    // Each price step has an article of its own, and buying at any one of them marks the offer as
    // sold.
    for (int32_t step = 0; step < STEPS; ++step)
        if (player.record<Till>().count(FIRST_ARTICLE + step)) state.giftState = SOLD;
    return state;
}
// Null for an unknown id; callers rely on it to refuse.
const ThanksGivingData* thanksRow(int32_t id) {
    const auto row = std::ranges::find(thanksGivingData(), id, &ThanksGivingData::id);
    return row == thanksGivingData().end() ? nullptr : &*row;
}
const Serves thanks(CG_Thanksgiving_InfoMessage::type, [](Visit& visit) { visit.reply.add(thanksOf(visit.player)); });
const Serves thanksGift(CG_Thanksgiving_AwardMessage::type, [](Visit& visit) {
    constexpr int32_t EXPLOIT = 3;
    const int32_t id = visit.asked<CG_Thanksgiving_AwardMessage>().number;
    const Lord lord = visit.player.record<Lord>();
    // The VIP gift lies in the row for the lord's level, VIP_ROWS plus vipLevel, yet it is claimed
    // below under VIP_ROWS. A later rise in level therefore leads to the same claim.
    const auto* const row = thanksRow(id == VIP_ROWS ? id + lord.vipLevel : id);
    std::vector<Prize> prizes;
    if (row && id == VIP_ROWS) prizes = {row->item};
    const int32_t days = visit.player.record<ThanksCards>().daysPlayed();
    // After 45 days this is 270 gold and 45 tablets.
    if (row && row->type == 1) prizes = {{1, GOLD, days * 6}, {ITEM, Lord::ORDER_TABLET, days}};
    // Grows with the lord's level: at level 10 it is 20 gold, 20 of item 4, 6000 of currency 1 and
    // 660 exploit.
    if (row && row->type == 3)
        prizes = {{1, GOLD, lord.level * 2},
                  {ITEM, 4, lord.level * 2},
                  {1, 1, lord.level * 600},
                  {1, EXPLOIT, lord.level * 66}};
    // An empty list means that the number has no gift here, and claim is told so by its condition.
    if (claim(visit, GC_Thanksgiving_AwardMessage::type, id, !prizes.empty(), prizes))
        visit.reply.add(GC_Thanksgiving_AwardMessage{});
});
const Serves thanksGoods(CG_Thanksgiving_BuyMessage::type, [](Visit& visit) {
    using Reply = GC_Thanksgiving_BuyInfoMessage;
    const auto* const row = thanksRow(visit.asked<CG_Thanksgiving_BuyMessage>().number);
    const auto* const article = row ? shopData().find(row->need) : nullptr;
    // Asked before the payment, so that goods already bought are not charged again.
    if (!article || visit.player.record<Claims>().has(Reply::type, row->id))
        return visit.reply.refuse(Reply::type, Refusal::SOLD_OUT);
    if (!pay(visit, GOLD, article->cost)) return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
    // Claimed under the answer's type, the one that thanksOf looks up for the state of the rows.
    if (claim(visit, Reply::type, row->id, true, {*article})) visit.reply.add(Reply{});
});
const Serves thanksCard(CG_Act_Thanksgiving_OpenCardMessage::type, [](Visit& visit) {
    using Reply = GC_Act_Thanksgiving_OpenCardMessage;
    // Taken before anything changes, so its day is the number of the card now being opened.
    const auto before = thanksOf(visit.player);
    // Only the next card in order may be opened: with two opened, the number must be 3.
    if (!before.cardState || before.day != visit.asked<CG_Act_Thanksgiving_OpenCardMessage>().number)
        return visit.reply.refuse(Reply::type, Refusal::TAKEN);
    // The card's number is also the amount, so the third card gives three of the item rolled.
    const Prize prize{ITEM, rollBetween(2, 9), before.day};
    auto& cards = visit.player.record<ThanksCards>();
    cards.lastDay = Calendar::today();
    cards.gifts.push_back({prize, before.day});
    // The step is worked out again, as the new card may have moved it on.
    visit.reply.add(Reply{before.giftState, cards.gifts, thanksOf(visit.player).step, 0});
    give(visit, {prize});
});

}  // namespace
