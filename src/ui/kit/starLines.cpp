/*
 * Stacks a star and a text field for each line, then shrinks the whole view if it is too high.
 * Prizes and gifts are first turned into the same markup.
 */
#include "ui/kit/starLines.h"

#include "data/gift.h"
#include "util/bagItem.h"

void StarLines::show(std::string_view html) {
    clear();
    double top = 0;
    for (const auto& piece : splitText(html, "<br>"))
        for (const auto& line : splitText(piece, "<br/>")) {
            // Also drops the empty piece after the last break that the prize list leaves.
            if (line.empty()) continue;
            const auto star = picture(_star, {0, top});
            TextLook look = _look;
            look.at = {star->width() + 4, top};
            const auto field = text(look);
            field->myHtmlText(line);
            top += std::max(star->height(), field->height());
        }
    // With room for 130, a height of 200 gives 0.65; short lists are not enlarged.
    scale(std::min(1.0, _room / std::max(1.0, top)));
}

void StarLines::show(const std::vector<Prize>& prizes) {
    std::string html;
    for (const auto& item : EquipUtil::parseArr(prizes)) html += substitute("{0}x{1}<br>", {item.name, item.num});
    show(html);
}

void StarLines::showGift(int giftId) { show(giftContents(giftId)); }
