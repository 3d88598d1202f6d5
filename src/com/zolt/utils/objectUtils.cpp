/*
 * Fits marked-up text onto one line by setting it in the field, measuring, and cutting letters
 * until the width is enough.
 */
#include "com/zolt/utils/objectUtils.h"

#include "runtime/html.h"

void ObjectUtils::formatTxtField(const Ref<TextField>& field, std::string_view html, std::string_view prefix,
                                 std::string_view suffix) {
    if (!field) return;
    std::string shown(html);
    const auto show = [&](std::string_view dots) {
        field->htmlText(std::string(prefix) + shown + std::string(dots) + std::string(suffix));
        return field->textWidth() > field->width();
    };
    bool tooWide = show("");
    // Where the text wraps, its width says nothing about its length, so it stays whole.
    if (field->numLines() > 1) return;
    while (tooWide) {
        const std::string shorter = withoutLastLetter(shown);
        // A cut that changes nothing also ends the loop, which would otherwise not stop.
        if (shorter == shown || readHtml(shorter, {}).text.empty()) return;  // one letter stays
        shown = shorter;
        tooWide = show("...");
    }
}
