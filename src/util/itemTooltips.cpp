/*
 * Builds the HTML text shown for an item, with a layout chosen by its kind. getBagItemToolTip adds
 * the sale price to what getPrizeToolTip returns; the latter hands equipment, gift boxes and hero
 * fragments to helpers of their own, and gives other kinds little more than name and description.
 */
#include "util/itemTooltips.h"

#include <array>

#include "base/lang.h"
#include "data/banner.h"
#include "data/gearPosition.h"
#include "data/gift.h"
#include "data/hero.h"
#include "globals/constObject.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/equipTexts.h"
#include "util/equipTooltips.h"

namespace {

constexpr int FULL_TOOLTIP = 1;           // type of equipment
constexpr int FRAGMENTS_OF_A_HERO = 100;  // codes that one hero's fragments may take

std::string equipment(const EquipVo& equip) {
    // The order decides: a lord's piece is taken first whatever its position, and a seal before
    // its equipType is looked at. Only what is left gets the short text below.
    if (equip.isLord) return EquipUtil::getRoleEquipTooltips(equip);
    if (equip.position == GearPosition::SEAL) return EquipUtil::getSealTooltip(equip);
    if (equip.equipType == FULL_TOOLTIP) return EquipUtil::getEquipTooltip(equip);
    return tip::label("name") + coloured(equip.trait, equip.name) +
           tip::line("type", ConstObject.equipTypeName(equip.position)) + EquipUtil::getAttriTipStr(equip.figures) +
           tip::line("putPost", EquipUtil::getHeroPostName(equip)) +
           tip::line("putLevel", equip.tempData->requireHeroLv) + tip::line("desc", equip.des);
}

bool namesEquipment(const BagItemVo& item) {
    const bool isOne =
        item.itemType == Prize::EQUIPMENT || item.itemType == Prize::OTHER_EQUIPMENT || item.itemType == Prize::JEWELRY;
    // The item type alone is not enough. Without a template for the code no EquipVo is built from
    // it, and the item gets the plain description.
    return isOne && wornTemplate(item.codeId);
}

std::string gift(const BagItemVo& item) {
    std::string text = tip::described(coloured(item.trait, item.name), item.des);
    for (const auto& content : EquipUtil::parseGift(item.codeId))
        text += "<br>" + coloured(content.trait, content.name) + " * " + std::to_string(content.num);
    return text;
}

std::string heroFragment(const BagItemVo& item) {
    // Integer division drops the last two digits, so 12800401 and 12800417 both lead to hero
    // 128004.
    const auto* hero = heroData().find(item.codeId / FRAGMENTS_OF_A_HERO);
    if (!hero) return tip::described(coloured(item.trait, item.name), item.des);
    return tip::label("name") + coloured(item.heroGrade, hero->name) + " (" + getString("patch") + ")" +
           tip::line("heroPost", heroPostNameData(hero->type, 1)) + "<br>" +
           tip::line("attack", hero->attackDisplay()) + tip::line("attackSpeed", hero->speed) +
           tip::line("range", hero->square) + tip::line("blood", hero->hpDisplay()) + tip::line("desc", item.des);
}

}  // namespace

std::string BagItemUtil::getPrizeToolTip(const BagItemVo& item) {
    // An item that is equipment itself comes first, so that its own figures are shown. A prize may
    // carry just a code, from which the next line builds a temporary piece.
    if (const auto* equip = dynamic_cast<const EquipVo*>(&item)) return equipment(*equip);
    if (namesEquipment(item)) return equipment(EquipVo(item.codeId));
    if (item.itemType == Prize::GIFT_BOX) return gift(item);
    if (item.itemType == Prize::HERO_FRAGMENT) return heroFragment(item);
    if (item.itemType == Prize::ARTIFACT_STONE)  // its description has a heading of its own
        return tip::label("name") + coloured(item.trait, item.name) + "<br>" + item.des;
    const std::string text = tip::described(coloured(item.trait, item.name), item.des);
    return item.itemType == Prize::BANNER ? text + "<br>" + getVexilAddDes(item.codeId) : text;
}

std::string BagItemUtil::getBagItemToolTip(const BagItemVo& item) {
    const auto* prop = dynamic_cast<const PropVo*>(&item);
    // A price is shown only for a PropVo whose canSell is exactly 1 and which names an item to
    // give back; everything else keeps the plain tooltip.
    if (!prop || prop->canSell != 1 || !prop->sellBackItemId) return getPrizeToolTip(item);
    const BagItemVo price = EquipUtil::getBagItemVo({prop->type, prop->sellBackItemId, prop->sellPrice});
    return getPrizeToolTip(item) + "<br>" + StringUtil::setColor("Giá bán: ", tip::LABEL) + price.name + " * " +
           std::to_string(price.num);
}

std::string BagItemUtil::getVexilAddDes(int bannerCode) {
    constexpr std::array<std::string_view, 6> kinds{"", "attack", "attackSpeed", "blood", "range", "lucky"};
    const auto* row = vexilData().find(bannerCode);
    if (!row) return "";
    std::string text;
    // The kind is an index into kinds. Type 1 with value 50 and type 3 with value 200 give attack
    // +50 and blood +200, two spaces apart. A kind of 0 or above 5, or a value of 0, is left out,
    // so the text can be empty.
    for (const auto& [kind, value] : {std::pair(row->addType, row->addValue), {row->addType1, row->addValue1}})
        if (kind > 0 && kind < int(kinds.size()) && value)
            text += (text.empty() ? "" : "  ") + tip::label(kinds[size_t(kind)]) + " +" + std::to_string(value);
    return text;
}
