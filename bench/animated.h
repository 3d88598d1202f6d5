/*
 * Registers under a given name a clip whose eight frames each put their own picture into one
 * shared slot, replacing whatever symbol had that name before.
 */
#pragma once
#include "com/zolt/global/resources.h"
#include "runtime/clip.h"

// A symbol of eight half-transparent pictures.
inline void animated(const std::string& name, int width, int height) {
    auto symbol = std::make_shared<ClipSymbol>();
    symbol->slots = {""};
    for (uint32_t i = 0; i < 8; ++i) {
        symbol->parts.emplace_back(make<Picture>(Pixels(width, height, 0x80404040)));
        symbol->frames.emplace_back().placed = {{.slot = 0, .part = i}};
    }
    symbol->frames.front().label = "stand";
    Resources.symbols.insert_or_assign(name, std::shared_ptr<const ClipSymbol>(symbol));
}
