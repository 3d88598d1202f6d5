/*
 * Draws a number as a row of pictures, one for each character of its text, with a styled letter
 * standing in where a picture is missing.
 */
#include "util/numUtil.h"

#include "com/zolt/manager/resourceManager.h"
#include "util/textStyle.h"

namespace {

// Spells out signs for the picture's name: "1/5" in style "num" uses num_1, num_slash and num_5.
std::string nameOf(char character) {
    switch (character) {
        case '.':
            return "dot";
        case '+':
            return "plus";
        case '/':
            return "slash";
        default:
            return {character};
    }
}

}  // namespace

Ref<DisplayObject> NumUtil::glyph(std::string_view symbol, char character) {
    if (const auto picture = ResourceManager::getBitmapData(symbol)) return make<Bitmap>(picture);
    const auto letter = make<TextField>();
    letter->defaultTextFormat(TextStyle::getTextFormat(0xffe9a8, 16, true));
    TextStyle::addTextFrame(letter);
    letter->autoSize(AutoSize::Left);
    // The length is given because a single char has no terminator.
    letter->text({&character, 1});
    return letter;
}

Ref<Container> NumUtil::getNum(const Value& number, std::string_view style, double pitch) {
    auto all = make<Container>();
    double x = 0;
    for (const char character : number.text) {
        const auto digit = glyph(std::string(style) + "_" + nameOf(character), character);
        digit->x = x;
        // Without a pitch each glyph's own width counts, so uneven pictures don't overlap.
        x += pitch > 0 ? pitch : digit->width();
        all->addChild(digit);
    }
    return all;
}
