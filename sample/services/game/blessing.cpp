/*
 * Sells draws from a chosen pool of prizes for gold, one or ten at a time. A draw pays for the
 * whole batch first, then rolls, records the winnings and hands them out. The opening panel reads
 * the same record for its news and totals.
 */
#include "net/message/blessing.h"

#include "data/altarShop.h"
#include "draws.h"
#include "purse.h"

namespace {

struct Blessing {
    static constexpr const char* name = "blessing";
    int32_t draws = 0, gold = 0;
    Winnings won;
    void fields(Fields& f) { f(draws, gold, won); }
};

const Serves state(CG_BLESSING_OPENMessage::type, [](Visit& visit) {
    const auto& own = visit.player.record<Blessing>();
    visit.reply.add(GC_BLESSING_OPENMessage{
        own.won.news,
        {"Bạn đã cầu phúc " + std::to_string(own.draws) + " lần.", "Đã dâng " + std::to_string(own.gold) + " vàng."},
        Long::of(Calendar::start().value() / 1000),
        Long::of(Calendar::end().value() / 1000)});
});

const Serves draw(CG_BLESSINGMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_BLESSINGMessage>();
    const auto* const altar = cliffordData().find(asked.pool);
    const int32_t draws = asked.ten ? 10 : 1;
    if (!altar || !pay(visit, GOLD, altar->gold * draws))
        return visit.reply.refuse(GC_BLESSINGMessage::type, Refusal::NO_GOLD);
    std::vector<CliffordAwaryTemplateData> pool;
    // The hundreds of poolCode name the pool: 203 belongs to pool 2.
    for (const auto& row : cliffordAwaryData())
        if (row.poolCode / 100 == asked.pool) pool.push_back(row);
    // The order by point fixes the places: drawOf answers with a place counted from 1, so place 3
    // is pool[2].
    std::ranges::sort(pool, {}, &CliffordAwaryTemplateData::point);
    GC_BLESSINGMessage won;
    for (int32_t i = 0; i < draws; ++i) {
        won.places.push_back(drawOf(visit.player, int32_t(pool.size())));
        won.prizes.push_back(pool[size_t(won.places.back() - 1)]);
    }
    auto& own = visit.player.record<Blessing>();
    own.draws += draws;
    own.gold += altar->gold * draws;
    own.won.add(visit.player, won.prizes);
    give(visit, won.prizes);
    visit.reply.add(won);
});

}  // namespace
