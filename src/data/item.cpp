/*
 * Loads props, materials, system scores and rewards into tables keyed by id. The first three
 * extend the common bag item and have their picture names completed with a folder while loading,
 * so that callers get ready paths; rewards keep theirs as written.
 */
#include "data/item.h"

namespace {

Table<PropTemplateData> props;
Table<MaterialTemplateData> materials;
Table<BagItemTemplate> scores;
Table<RewardsTemplateData> rewards;

const TableFile propFile("app_item.csv", props, [](const Row& row, PropTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.isAdd, d.addMax, d.trait, d.moneyType, d.cost, d.canSell, d.discount,
        d.type, d.sellBackItemId, d.sellPriceBase, d.lastTime);
    d.imgKey = "prop/" + d.imgKey;
    return d.id;
});
const TableFile materialFile("app_material.csv", materials, [](const Row& row, MaterialTemplateData& d) {
    // The order differs from that of props: here discount and type come before canSell.
    row(0, d.id, d.name, d.des, d.imgKey, d.isAdd, d.addMax, d.trait, d.moneyType, d.cost, d.discount, d.type,
        d.canSell, d.recyclingPrice, d.lastTime, d.trumpet, d.shopModel, d.trumpetCanal, d.add1, d.add2, d.add3, d.add4,
        d.add5, d.add6);
    d.imgKey = "material/" + d.imgKey;
    return d.id;
});
const TableFile scoreFile("app_sysScore.csv", scores, [](const Row& row, BagItemTemplate& d) {
    row(0, d.id, d.name, d.des, d.imgKey);
    // Scores have no folder of their own and share that of the props.
    d.imgKey = "prop/" + d.imgKey;
    return d.id;
});
const TableFile rewardFile("app_rewards.csv", rewards, [](const Row& row, RewardsTemplateData& d) {
    // The file gives maxnum before minnum.
    row(0, d.id, d.des, d.imgKey, d.propsId, d.maxnum, d.minnum, d.rate);
    return d.id;
});

}  // namespace

const Table<PropTemplateData>& propData() { return props; }
const Table<MaterialTemplateData>& materialData() { return materials; }
const Table<BagItemTemplate>& sysScoreData() { return scores; }
const Table<RewardsTemplateData>& rewardsData() { return rewards; }
