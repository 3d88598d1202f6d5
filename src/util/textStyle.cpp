/*
 * Applies formats, outlines and typing limits to text fields, and leaves the cutting of long names
 * to StringUtil::shortened().
 */
#include "util/textStyle.h"

#include "util/stringUtil.h"

void TextStyle::setTextFormat(TextField& field, const TextFormat& format) {
    field.defaultTextFormat(format);
    field.setTextFormat(format);
}

void TextStyle::addTextFrame(const Ref<TextField>& field, uint32_t color, double blurX, double blurY, double strength) {
    // A null field is passed over, so callers need not test for it first.
    if (field) field->effect(OUTLINE, Effect::glow(color, 1, blurX, blurY, strength));
}

Effect TextStyle::getButtonTextFilter(uint32_t color) { return Effect::glow(color, 1, 2, 2, 4); }
void TextStyle::lengthLimit(TextField& input, int characters) { input.maxChars = characters; }
std::string TextStyle::getSureLenInfo(std::string_view name, int count) { return StringUtil::shortened(name, count); }
