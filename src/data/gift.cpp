#include "data/gift.h"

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
const std::vector<Prize>& giftContents(int giftId) {
    static const std::vector<Prize> nothing;
    const auto* const gift = gifts.find(giftId);
    return gift ? gift->items : nothing;
}
const Table<HeroFragmentTemplateData>& heroFragmentData() { return fragments; }
