#pragma once
#include "com/zolt/utils/textStyle.h"

// Letters and outlines of the game's panels.
class TextStyle : public zolt::TextStyle {
public:
    static void setTextFormat(TextField&, const TextFormat&);  // for what it shows now and later
    static void addTextFrame(const Ref<TextField>&, uint32_t color = 0, double blurX = 2, double blurY = 2,
                             double strength = 4);
    static Effect getButtonTextFilter(uint32_t color);
    static void lengthLimit(TextField& input, int characters);  // for typing
    static std::string getSureLenInfo(std::string_view name, int count);
};
