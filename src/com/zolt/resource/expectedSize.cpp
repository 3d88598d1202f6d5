/*
 * Turns a picture's expected size or use into text and hands it to AssetRecord::asked.
 */
#include "com/zolt/resource/expectedSize.h"

#include <cmath>
#include <string>

#include "com/zolt/manager/assetRecord.h"

void expectSize(std::string_view symbol, double width, double height) {
    // Sizes below 1 are not recorded; 99.6 by 40.2 becomes "100x40".
    if (width < 1 || height < 1) return;
    AssetRecord::asked("size", symbol, std::to_string(std::lround(width)) + "x" + std::to_string(std::lround(height)));
}

void expectUse(std::string_view symbol, PictureUse use) {
    // The enum value is the index, so the order must match PictureUse.
    constexpr std::string_view LOOKS[] = {"button", "button - - .", "tab", "tab - - .", "word", "frame"};
    AssetRecord::asked("use", symbol, LOOKS[static_cast<size_t>(use)]);
}
