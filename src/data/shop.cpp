/*
 * Loads the articles of the shop and the stage shop and computes their prices. Both files share
 * one column layout, read in layers: readArticle takes the common columns, readStageArticle adds
 * dates and pf, and the shop's own reader adds the wave and gift columns.
 */
#include "data/shop.h"

#include "base/number.h"
#include "base/utf8.h"

namespace {

Table<ShopTemplateData> articles, stageArticles;

// Turns 20140701 into 2014/07/01 by position, so it needs all eight digits.
std::string day(const std::string& digits) {  // 20140701
    const auto part = [&](size_t first, size_t count) { return std::string(utf8::sub(digits, first, count)); };
    return part(0, 4) + "/" + part(4, 2) + "/" + part(6, 2);
}

int readStageArticle(const Row& row, ShopTemplateData& d) {
    readArticle(row, d);
    d.shelfTime = day(row.text(22));
    d.nextFrameTime = day(row.text(23));
    d.pf = row.text(24);
    return d.id;
}

const TableFile articleFile("app_shop.csv", articles, [](const Row& row, ShopTemplateData& d) {
    row(26, d.waveId, d.waveTip, d.giveGift, d.limitNum);
    return readStageArticle(row, d);
});
const TableFile stageArticleFile("app_stageStore.csv", stageArticles, readStageArticle);

}  // namespace

// Multiplies as double, so a large cost cannot overflow int: 200 at a discount of 75 gives 150.
int ShopTemplateData::price() const { return toInt(double(cost) * discount * 0.01); }
// A discount of 0 means none; price() would then be 0.
int ShopTemplateData::due() const { return discount ? price() : cost; }
// Takes its 80 percent of the discounted price, memberCost of the full one: cost 100 with discount
// 50 gives 40 here and 80 there.
int ShopTemplateData::qqVipCost() const { return toInt(price() * 0.8); }
int ShopTemplateData::memberCost() const { return toInt(cost * 0.8); }

void readArticle(const Row& row, ShopTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.sortIndex, d.isOn, d.vipLv, d.isHot, d.isDiscount, d.discount);
    // Has to follow the read, which overwrites the field.
    d.imgKey = "shop/" + d.imgKey;
    row(10, d, d.costType, d.costId, d.cost);
}

const Table<ShopTemplateData>& shopData() { return articles; }
const Table<ShopTemplateData>& duplicateShopData() { return stageArticles; }
