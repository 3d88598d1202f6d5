/*
 * Turns a prize, which is a kind, a code and a count, into an item ready for display. getBagItemVo
 * copies those three, then asks kinds() for the function that describes the kind; it finds the row
 * by the item's codeId and fills in name, description, picture and quality. The code must
 * therefore be set before that function runs. The functions for lists, gift boxes and poker cards
 * all go through getBagItemVo, and getPropVo adds the fields of the item table on top.
 */
#include "util/bagItem.h"

#include <map>

#include "base/number.h"
#include "data/banner.h"
#include "data/collection.h"
#include "data/equip.h"
#include "data/food.h"
#include "data/gift.h"
#include "data/heroSkillBook.h"
#include "data/lordBattle.h"
#include "data/peerless.h"
#include "data/poker.h"
#include "data/pvpSoul.h"
#include "data/roleEquip.h"
#include "data/roleSkill.h"
#include "data/sixYearWar.h"
#include "data/soldier.h"
#include "data/specialEquip.h"
#include "data/stone.h"
#include "data/tax.h"
#include "globals/userData.h"
#include "util/heroUtil.h"

namespace {

constexpr int TAX_SILVER = 6;  // the score that follows the player's level

using Describe = std::function<void(BagItemVo&)>;

// The two overloads let byTrait serve rows that hold their trait as a number and rows that hold it
// as text.
int quality(int value) { return value; }
int quality(const std::string& value) { return toInt(value); }

// A row names its picture and its quality in one of a few ways; `more` takes what the common three lines don't.
template <class Row, class More>
Describe from(const Table<Row>& (*table)(), More more) {
    // Captures by value, because the function lives on in the static map of kinds() after from()
    // has returned.
    return [=](BagItemVo& item) {
        const Row* row = table().find(item.codeId);
        // Without a row the item keeps its kind, code and amount, and nothing else is filled in.
        if (!row) return;
        item.name = row->name;
        // Decided at compile time for each row type: des is called where it is a function and read
        // where it is a field.
        if constexpr (requires { row->des(); })
            item.des = row->des();
        else
            item.des = row->des;
        // Row types without an imgKey compile too. Those that name their picture otherwise set it
        // in `more`, which runs last and so may also replace what the common lines wrote.
        if constexpr (requires { row->imgKey; }) item.imgKey = row->imgKey;
        more(item, *row);
    };
}

void describeHero(BagItemVo& item) {  // also an upgraded one, whose code has no row
    const HeroRef hero = HeroUtil::getHeroItem({}, item.codeId);
    // Leaves the item undescribed when there is no template to take the name and picture from.
    if (!hero->hasTemplate()) return;
    item.name = hero->name;
    item.des = hero->desc;
    item.trait = hero->grade;
    item.imgKey = "hero/" + hero->imgKey;
}

const std::map<int, Describe>& kinds() {
    const auto plain = [](BagItemVo&, const auto&) {};
    const auto byTrait = [](BagItemVo& item, const auto& row) { item.trait = quality(row.trait); };
    const auto byGrade = [](BagItemVo& item, const auto& row) { item.trait = row.grade; };
    const auto equipment = [](BagItemVo& item, const EquipTemplateData& row) {
        item.trait = row.trait;
        item.equipType = row.type;
    };
    // Built at the first call and shared by later ones. A new kind needs an entry here, else
    // getBagItemVo returns it without name and picture.
    static const std::map<int, Describe> all{
        {Prize::CURRENCY, from(sysScoreData, plain)},
        {Prize::EQUIPMENT, from(equipData, equipment)},
        {Prize::ITEM, from(propData, byTrait)},
        {Prize::GIFT_BOX, from(gifBoxData, plain)},
        {Prize::HERO_FRAGMENT,
         from(heroFragmentData, [](BagItemVo& item, const auto& row) { item.heroGrade = row.grade; })},
        {Prize::BANNER, from(vexilData, plain)},
        {Prize::COLLECTION_ITEM, from(collectionItemData, byTrait)},
        {9, from(materialData, byTrait)},
        {Prize::HERO, describeHero},
        {11, from(roleEquipMaterial, byTrait)},
        {13, from(rolePvpSkillBookData, plain)},
        {Prize::OTHER_EQUIPMENT, from(equipData, equipment)},
        {Prize::JEWELRY, from(jewelryData, byTrait)},
        {19, from(soldierData, byGrade)},
        {20, from(sixYearMonsterData,
                  [](BagItemVo& item, const auto& row) {
                      item.trait = row.grade;
                      item.imgKey = row.picture;
                  })},
        {21, from(foodData, byTrait)},
        {22, from(marsEquipData,
                  [](BagItemVo& item, const auto& row) {
                      item.trait = row.trait;
                      item.place = row.position;
                  })},
        {23, from(peerlessMaterialData,
                  [](BagItemVo& item, const auto& row) {
                      item.trait = row.quality;
                      item.imgKey = row.img;
                  })},
        {Prize::ARTIFACT_STONE, from(stoneData,
                                     [](BagItemVo& item, const auto& row) {
                                         item.trait = row.trait;
                                         item.imgKey = row.icon;
                                     })},
        {25, from(specialEquipMaterialData, byTrait)},
        {26, from(heroSkillData, byTrait)},
        {Prize::GEM, from(pvpSoulGemData, plain)}};
    return all;
}

}  // namespace

BagItemVo EquipUtil::getBagItemVo(const Prize& prize, int times) {
    BagItemVo item;
    item.itemType = prize.itemType;
    item.codeId = prize.itemId;
    // The product is formed in double, so that it cannot overflow an int before toInt gets it.
    item.num = toInt(double(prize.itemNum) * times);
    // For this score itemNum is a percentage of the silver in the tax row of the player's level:
    // with 2000 silver in the row, an itemNum of 50 gives 1000. If the level has no row, the
    // amount from above stands.
    if (prize.itemType == Prize::CURRENCY && prize.itemId == TAX_SILVER)
        if (const auto* tax = taxLvData().find(static_cast<int>(UserData.level)))
            item.num = toInt(double(tax->silver) * prize.itemNum / 100);
    if (const auto kind = kinds().find(prize.itemType); kind != kinds().end()) kind->second(item);
    return item;
}

PropVo EquipUtil::getPropVo(int code) {
    PropVo prop;
    // Assigns only the BagItemVo part of prop, so the fields that PropVo adds keep their defaults
    // until the row fills them.
    static_cast<BagItemVo&>(prop) = getBagItemVo({Prize::ITEM, code, 1});
    const auto* row = propData().find(code);
    // An unknown code still returns an item with its kind, its code and an amount of 1.
    if (!row) return prop;
    prop.sellPrice = row->sellPriceBase;
    prop.isAdd = row->isAdd;
    prop.addMax = row->addMax;
    prop.moneyType = row->moneyType;
    prop.cost = row->cost;
    prop.canSell = row->canSell;
    prop.discount = row->discount;
    prop.type = row->type;
    prop.sellBackItemId = row->sellBackItemId;
    prop.canChange = row->canChange;
    return prop;
}

std::vector<BagItemVo> EquipUtil::parseArr(const std::vector<Prize>& prizes) {
    std::vector<BagItemVo> items;
    for (const Prize& prize : prizes) items.push_back(getBagItemVo(prize));
    return items;
}

std::vector<BagItemVo> EquipUtil::parseGift(int giftId) { return parseArr(giftContents(giftId)); }

std::vector<BagItemVo> EquipUtil::parsePoker(int pokerId) {
    std::vector<BagItemVo> cards;
    // An unknown set gives an empty list.
    if (const auto* set = pokerData().find(pokerId))
        for (const auto& [slot, prize] : set->items) cards.push_back(getBagItemVo(prize));
    return cards;
}

std::optional<BagItemVo> EquipUtil::getPokerItem(int pokerId, int slot, int times) {
    const auto* set = pokerData().find(pokerId);
    // An unknown set and an unknown slot both end as a null prize, so the one check below covers
    // them.
    const Prize* prize = set ? set->items.find(slot) : nullptr;
    if (!prize) return std::nullopt;
    return getBagItemVo(*prize, times);
}
