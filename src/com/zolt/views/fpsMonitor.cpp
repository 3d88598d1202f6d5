/*
 * Counts frames while it is on a stage and, once more than a second has passed, writes the count,
 * the memory in use and the highest memory reported so far.
 */
#include "com/zolt/views/fpsMonitor.h"

#include <cmath>

#include "base/clock.h"
#include "runtime/machine.h"
#include "runtime/stage.h"

FPSMonitor::FPSMonitor() : _text(make<TextField>()) {
    _text->defaultTextFormat({.size = 25, .color = 0xFF0000, .bold = true});
    _text->autoSize(AutoSize::Left);
    _text->mouseEnabled = false;
    addChild(_text);
}

void FPSMonitor::placed(Stage* stage) {
    // Ended first, so that a change of stage does not count frames twice; a null stage leaves it
    // ended.
    _shown.end();
    if (stage) stage->on(event::ENTER_FRAME, _shown, [this] { frame(); });
}

void FPSMonitor::frame() {
    const auto now = static_cast<uint32_t>(clockMilliseconds());
    if (now - _preTime > 1000) {
        const auto oneDecimal = [](double value) {
            // Rounded before it is split, so that a carry reaches the whole part: 9.96 gives 100
            // tenths and reads 10.0.
            const auto tenths = std::lround(value * 10);
            return std::to_string(tenths / 10) + "." + std::to_string(tenths % 10);
        };
        const double memory = static_cast<double>(machine().memoryInUse()) / (1 << 20);
        _preTime = now;
        _maxMem = std::max(_maxMem, memory);
        _text->text("FPS:" + std::to_string(_fps) + "  Memory: " + oneDecimal(memory) + "/" + oneDecimal(_maxMem));
        _fps = 0;
    }
    ++_fps;
}
