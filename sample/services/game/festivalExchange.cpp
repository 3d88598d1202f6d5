/*
 * Trades a player's items, money and hand-picked pieces for festival prizes. One handler hands out
 * the daily supplies and reports how often rows were used, one lists the pieces he may offer, and
 * the last makes the trade. The trade checks the row, its limit and the costs before it takes
 * anything, then counts the use and gives the prize. The counts live in FestivalExchanges, the
 * goods in Stock.
 */
#include "net/message/festivalExchange.h"

#include "data/festival.h"
#include "draws.h"
#include "feastKit.h"

namespace {

using namespace Feast;

constexpr int32_t USED_UP = -18251;

struct FestivalExchanges {
    static constexpr const char* name = "festivalExchange";
    std::vector<FestivalExchangeCount> counts;
    // An id without an entry gets one here. The reference points into the vector, so it is lost
    // when a later call appends another id.
    int32_t& used(int32_t id) {
        const auto found = std::ranges::find(counts, id, &FestivalExchangeCount::exchangeId);
        return (found == counts.end() ? counts.emplace_back(FestivalExchangeCount{id}) : *found).used;
    }
    void fields(Fields& f) { f(counts); }
};

using Piece = GC_DIEEXCHANGE_CHOICE_EQUIPMessage::Piece;

std::vector<Piece> piecesOf(Player& player, bool ofEquipment, int32_t code) {  // what is worn is not offered
    std::vector<Piece> pieces;
    for (const auto& one : player.record<Stock>().equipment)
        if (ofEquipment && one.code == code && one.heroId.isZero()) pieces.push_back({one.id, one.lv});
    for (const auto& one : player.record<Stock>().stacks)
        if (!ofEquipment && one.itemType == BagItemType::GIFT_BOXES && one.codeId == code) pieces.push_back({one.id});
    return pieces;
}

const Serves list(CG_DIEEXCHANGE_OPENPANELMessage::type, [](Visit& visit) {
    giveDaily(visit, GC_DIEEXCHANGE_OPENPANELMessage::type,
              {{ITEM, 18261, 30}, {ITEM, 18262, 20}, {EQUIPMENT, 1001, 2}, {EQUIPMENT, 1002, 1}, giftBox(18251)});
    visit.reply.add(GC_DIEEXCHANGE_OPENPANELMessage{visit.asked<CG_DIEEXCHANGE_OPENPANELMessage>().tab,
                                                    visit.player.record<FestivalExchanges>().counts, Calendar::start(),
                                                    Calendar::end()});
});
const Serves choice(CG_DIEEXCHANGE_CHOICE_EQUIPMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_DIEEXCHANGE_CHOICE_EQUIPMessage>();
    visit.reply.add(GC_DIEEXCHANGE_CHOICE_EQUIPMessage{
        asked.kind, asked.code, piecesOf(visit.player, asked.kind == asked.EQUIPMENT, asked.code)});
});

bool isChosen(const Prize& cost) { return cost.itemType == EQUIPMENT || cost.itemType == Prize::GIFT_BOX; }

// Walks the chosen ids in step with the costs: an equipment or gift box cost uses up the next id,
// so the ids must come in the order of the row. Too few ids, or one that is not among the matching
// pieces, fails. Money is not looked at here; pay decides on it.
bool holdsAll(Player& player, std::span<const Prize> costs, std::span<const Long> chosen) {
    for (const Prize& cost : costs) {
        if (cost.itemType == ITEM && heldOf(player, ITEM, cost.itemId) < cost.itemNum) return false;
        if (!isChosen(cost)) continue;
        const auto pieces = piecesOf(player, cost.itemType == EQUIPMENT, cost.itemId);
        if (chosen.empty() || !std::ranges::count(pieces, chosen.front(), &Piece::id)) return false;
        chosen = chosen.subspan(1);
    }
    return true;
}

const Serves exchange(CG_DIEEXCHANGE::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_DIEEXCHANGE>();
    const auto row = std::ranges::find(qmChangeList(), asked.exchangeId, &QmChangeTempData::changeId);
    if (row == qmChangeList().end()) return refuse<GC_DIEEXCHANGEMessage>(visit);
    int32_t& used = visit.player.record<FestivalExchanges>().used(row->changeId);
    // A limit of 0 or less means no limit.
    if (row->limitNum > 0 && used >= row->limitNum) return refuse<GC_DIEEXCHANGEMessage>(visit, USED_UP);
    // The last entry of a row is the prize and those before it are the costs, so a row must not be
    // empty: size() - 1 would wrap.
    const auto costs = std::span(row->rewards).first(row->rewards.size() - 1);
    if (!holdsAll(visit.player, costs, asked.pieces)) return refuse<GC_DIEEXCHANGEMessage>(visit, Refusal::NO_MATERIAL);
    // Money goes first because pay can still refuse, and up to here nothing else has been taken.
    if (const auto money = std::ranges::find(costs, 1, &Prize::itemType); money != costs.end() && !pay(visit, *money))
        return refuse<GC_DIEEXCHANGEMessage>(visit, Refusal::NO_GOLD);

    auto& stock = visit.player.record<Stock>();
    for (auto piece = asked.pieces.begin(); const Prize& cost : costs) {
        if (cost.itemType == ITEM) pay(visit, cost);
        if (cost.itemType == EQUIPMENT)
            std::erase_if(stock.equipment, [&](const auto& one) { return one.id == *piece; });
        if (cost.itemType == Prize::GIFT_BOX) stock.take(*piece, 1);
        // Adds 1 or 0. With the costs item, equipment, gift box, the iterator stays, moves to the
        // second id, then reaches the end, where it is no longer read.
        piece += isChosen(cost);
    }
    ++used;
    give(visit, {row->rewards.back()});
    visit.reply.add(GC_DIEEXCHANGEMessage{});
});

}  // namespace
