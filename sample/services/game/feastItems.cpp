/*
 * Sells random couplet words for gold, trades full counts of openings for a gift box, and turns
 * collection items into a Christmas score. One FeastItems record for each player carries the
 * counts between requests: openGifts raises the openings, grandPrize spends them. The functions
 * after the namespace let other services show these counts and run the exchange.
 */
#include "feastItems.h"

#include "../order.h"
#include "data/festival.h"
#include "feastKit.h"
#include "globals/constObject.h"
#include "net/message/couplet.h"

namespace {

constexpr int32_t FIRST_WORD = 17001, WORDS = 12;

// thatDay belongs to the date in `day`; today() reads it as 0 on another date, so nothing has to
// be reset at midnight.
struct FeastItems {
    static constexpr const char* name = "feastItems";
    int32_t openings = 0, thatDay = 0, day = 0, christmasScore = 0;
    int32_t today() const { return day == Calendar::today() ? thatDay : 0; }
    void fields(Fields& f) { f(openings, thatDay, day, christmasScore); }
};
const Order opened("coupletOpenings", [](const Ordered& o) { o.player().record<FeastItems>().openings = o.number(); });

const Serves openGifts(CG_Act_CollectSpring_OpenGiftMessage::type, [](Visit& visit) {
    using Reply = GC_Act_CollectSpring_OpenGiftMessage;
    const int32_t count = visit.asked<CG_Act_CollectSpring_OpenGiftMessage>().count;
    auto& record = visit.player.record<FeastItems>();
    if (count < 1 || count > ConstObject.totalGet - record.today())
        return Feast::refuse<Reply>(visit, Refusal::NO_ATTEMPTS);
    if (!pay(visit, GOLD, count * ConstObject.coupletCost)) return Feast::refuse<Reply>(visit, Refusal::NO_GOLD);
    record.openings += count;
    // Must come before `day` is set: after 5 openings yesterday, 3 now give 0 + 3, while the other
    // order would give 8.
    record.thatDay = record.today() + count;
    record.day = Calendar::today();
    // Gathers equal words, so each drawn word becomes one prize with its count.
    std::map<int32_t, int32_t> drawn;
    for (int32_t i = 0; i < count; ++i) ++drawn[FIRST_WORD + rollBetween(0, WORDS - 1)];
    Reply reply;
    for (const auto& [word, times] : drawn) reply.prizes.push_back({BagItemType::COLLECTION_ITEMS, word, times});
    give(visit, reply.prizes);
    visit.reply.add(reply);
});
const Serves grandPrize(CG_Act_CollectSpring_AwardMessage::type, [](Visit& visit) {
    auto& record = visit.player.record<FeastItems>();
    if (record.openings < ConstObject.curGet)
        return Feast::refuse<GC_Act_CollectSpring_AwardMessage>(visit, Refusal::NOT_REACHED);
    // Subtracts instead of clearing, so openings beyond the price count towards the next box.
    record.openings -= ConstObject.curGet;
    give(visit, {Feast::giftBox(ConstObject.coupletGiftId)});
    visit.reply.add(GC_Act_CollectSpring_AwardMessage{});
});

}  // namespace

void addCoupletOpenings(Player& player, GC_Get_Gather_ListMessage& list) {
    const auto& record = player.record<FeastItems>();
    list.useNum = record.openings;
    list.dayUseNum = record.today();
}

void tellChristmasScore(Visit& visit) {
    using Told = GC_Exchange_GatherGift_ListMessage;
    if (const int32_t score = visit.player.record<FeastItems>().christmasScore)
        visit.reply.add(Told{Told::SCORE_ALONE, score, EXCHANGE_FOR_SCORE, {}});
}

void exchangeForChristmasScore(Visit& visit) {
    auto& score = visit.player.record<FeastItems>().christmasScore;
    for (const auto& row : christmasScoreData()) {
        const int32_t held = heldOf(visit.player, BagItemType::COLLECTION_ITEMS, row.itemId);
        // The score grows only if pay() took the items; with none held it would grow by 0.
        if (pay(visit, {BagItemType::COLLECTION_ITEMS, row.itemId, held})) score += held * row.score;
    }
    visit.reply.add(GC_Exchange_GatherGift_ListMessage{0, score, EXCHANGE_FOR_SCORE, {}});
}
