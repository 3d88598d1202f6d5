/*
 * Adds a count and a state picture to the equipment cell. A Prize is first turned into a BagItemVo
 * and then takes the same way as one; equipment goes to the base class and shows no count. The
 * state picture is changed through addState(), which clear() calls as well.
 */
#include "ui/panel/common/prizeItem.h"

#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/stringUtil.h"

namespace {
// A cell without room for a name keeps the count in its corner.
bool isSmall(const Image& ground) { return ground.picture() && ground.height() < 70; }
}  // namespace

PrizeItem::PrizeItem(Handler click, const CellKeys& keys) : EquipItem(std::move(click), keys) {
    const double width = _bg->picture() ? _bg->width() : 78;
    // On a small ground the count is measured from the bottom: 54 high gives 54 - 19 = 35. On a
    // taller one, or with no ground, it stands at 58.
    _numTxt = text({.at = {0, isSmall(*_bg) ? _bg->height() - 19 : 58},
                    .width = width - 5,
                    .size = 11,
                    .bold = true,
                    .align = "right"});
    _state = picture("");
    _state->mouseEnabled = false;
}

void PrizeItem::update(const BagItemVo& item) {
    // The cell gets a copy of its own, so the caller's item need not outlive the call.
    show(std::make_shared<BagItemVo>(item), coloured(item.rank(), item.name));
    _numTxt->mytext(item.num > 0 ? StringUtil::getFormatNum(item.num) : "");
}
void PrizeItem::update(const EquipRef& equip) {
    EquipItem::update(equip);
    _numTxt->text("");
}
void PrizeItem::update(const Prize& prize) { update(EquipUtil::getBagItemVo(prize)); }

void PrizeItem::clear() {
    EquipItem::clear();
    _numTxt->text("");
    addState("");
}

void PrizeItem::raise(double by) {
    EquipItem::raise(by);
    // In a small cell the count belongs to the corner and stays there.
    if (!isSmall(*_bg)) _numTxt->y -= by;
}

std::string PrizeItem::levelText(int level, int stars) {
    return "Lv" + std::to_string(level) + (stars ? " ★" + std::to_string(stars) : "");
}

void PrizeItem::addState(std::string_view symbol) { _state->show(symbol); }
