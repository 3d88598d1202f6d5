/*
 * Shows one element as a sign picture with its level written at the lower edge, or shows nothing
 * when the element's key is not one of the five.
 */
#include "ui/panel/common/wuXingItem.h"

#include "com/zolt/resource/expectedSize.h"
#include "globals/constantType.h"
#include "vo/roleVo.h"

WuXingItem::WuXingItem() {
    _sign = picture("");
    _level = text({.width = SIZE, .size = 11, .align = "center"});
    mouseChildren = false;
}

void WuXingItem::update(const WuXingBean& element, double scale) {
    constexpr std::array<std::string_view, 5> NAMES{"jin", "mu", "shui", "huo", "tu"};
    const auto place = static_cast<size_t>(element.wuXingKey) - ConstantType.WU_XING_JIN;
    // The subtraction is unsigned, so a key below WU_XING_JIN wraps to a huge number and this one
    // check catches it too.
    if (place >= NAMES.size()) return clear();
    const std::string symbol = "common_wuXing_" + std::string(NAMES[place]);
    expectSize(symbol, SIZE, SIZE);
    _sign->show(symbol);
    _sign->scale(scale);
    _level->text("Lv" + std::to_string(element.lv));
    _level->width(SIZE * scale);
    _level->y = SIZE * scale - 6;
}

void WuXingItem::clear() {
    _sign->show("");
    _level->text("");
}
