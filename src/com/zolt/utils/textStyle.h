#pragma once
#include <cstdint>
#include <string_view>

#include "runtime/text.h"

// Letters and outlines of the start screens and the widgets. See util/textStyle.h for those of the game's panels.
namespace zolt {

class TextStyle {
public:
    static TextFormat getTextFormat(uint32_t color = 0xFFFFFF, int size = 11, bool bold = false,
                                    std::string_view align = "left", int leading = 4, double letterSpacing = 0,
                                    std::string_view font = "Tahoma");

    // A second outline changes the first one, but not its strength.
    static void addTextFrame(const Ref<TextField>&, uint32_t color = 0xFFFFFF, double blurX = 2, double blurY = 2);

    // Draws a text smaller that takes a second line and then is higher than this; 0: one line. Set anew, it is as large
    // as ever.
    static void fit(TextField&, double height);

    static constexpr std::string_view OUTLINE = "outline";  // the effect's name
};

}  // namespace zolt
