/*
 * Reads gift boxes and hero fragments, both keyed by id. giftContents answers from the gifts and,
 * for boxes that give a card, from pokerData, so both tables must be filled before it is asked.
 */
#include "data/gift.h"

#include "data/poker.h"

namespace {

Table<GiftTemplateData> gifts;
const TableFile giftFile("app_gift.csv", gifts, [](const Row& row, GiftTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.openType, d.openFactor);
    d.imgKey = "giftBox/" + d.imgKey;
    row(7, d.sellPriceBase, d.openAll);
    d.items = row.run(9, 30);
    row(36, d.syntheticType);
    return d.id;
});

Table<HeroFragmentTemplateData> fragments;
const TableFile fragmentFile("app_heroFragment.csv", fragments, [](const Row& row, HeroFragmentTemplateData& d) {
    row(0, d.id, d.name, d.grade, d.des, d.imgKey, d.moneyType, d.moneyCost, d.sellPriceBase);
    d.imgKey = "heroFragment/" + d.imgKey;
    row(10, d.spirit);
    return d.id;
});

}  // namespace

const Table<GiftTemplateData>& gifBoxData() { return gifts; }
// Returns a copy, so the list outlives a clearing of the tables. A card box whose set is unknown
// gives an empty list, as an unknown gift does.
std::vector<Prize> giftContents(int giftId) {
    constexpr int GIVES_A_CARD = 3;
    const auto* const gift = gifts.find(giftId);
    if (!gift) return {};
    if (gift->openType != GIVES_A_CARD) return gift->items;
    std::vector<Prize> cards;
    if (const auto* const set = pokerData().find(gift->openFactor))
        for (const auto& [slot, card] : set->items) cards.push_back(card);
    return cards;
}
const Table<HeroFragmentTemplateData>& heroFragmentData() { return fragments; }
