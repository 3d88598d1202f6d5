#include "ui/panel/qqMember/privilegeParts.h"

#include "data/globalDes.h"
#include "runtime/graphics.h"
#include "ui/panel/common/prizeIcons.h"
#include "util/bagItem.h"

DayGiftRow::DayGiftRow(std::string_view caption, bool withRule) {
    if (!caption.empty()) text({.at = {8, 12}, .color = Ink::gold, .size = 13, .bold = true})->mytext(caption);
    _gifts = put(make<PrizeIcons>(PrizeIcons::Look{.columns = 3, .step = {46, 0}, .side = 38}), {120, 3});
    _label = picture("", {266, 11});
    if (!withRule) return;
    Graphics& rule = put(make<Shape>(), {0, HEIGHT - 1})->graphics();
    rule.beginFill(Ink::label, 0.3);
    rule.rect({0, 0, WIDTH, 1});
}
DayGiftRow::~DayGiftRow() = default;

void DayGiftRow::updata(const std::vector<Prize>& gifts) { _gifts->show(EquipUtil::parseArr(gifts)); }

std::string privilegeText(int row) {
    const auto* const found = globalDes().find(row);
    return found ? found->des1 : "";
}

Ref<View> makePrivilegeLines(int row, double width) {
    constexpr double INDENT = 22;
    const auto lines = make<View>();
    const auto field = lines->text({.at = {INDENT, 0}, .width = width - INDENT, .leading = 8});
    field->myHtmlText(privilegeText(row));
    if (field->text().empty()) return lines;
    for (int line = 0; line < field->numLines(); ++line) lines->picture("common_star", {0, field->lineBox(line).y - 2});
    field->mouseEnabled = true;
    View::tooltip(*field, privilegeText(row + 1), 200);
    return lines;
}
