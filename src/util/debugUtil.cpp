/*
 * Keeps log lines in memory and shows them on demand in a text field. Information, warnings and
 * errors get a prefix and go through addLog, which writes to the window only while it is visible.
 * showControl rebuilds the whole text from the stored lines, so what was logged while hidden
 * appears then. listen has to come first, as it supplies both the keys and the stage.
 */
#include "util/debugUtil.h"

#include <stdexcept>

#include "runtime/keys.h"
#include "runtime/stage.h"

DebugUtil& DebugUtil::instance() {
    static const Ref<DebugUtil> only = make<DebugUtil>();
    return *only;
}

DebugUtil::DebugUtil() : _window(make<TextField>()) {
    _window->input = true;
    _window->multiline(true);
    _window->wordWrap(true);
    _window->resize(800, 600);
    _window->border = 0xFFFFFF;
    _window->background = 0xA6EA26;
    _window->defaultTextFormat({.size = 12});
    _window->visible = false;
    addChild(_window);
}

void DebugUtil::listen(Stage& stage) {
    _stage = &stage;
    // Ends the earlier listening, so that a second call doesn't make one key press act twice.
    _keys.end();
    stage.on(event::KEY_UP, _keys, [this](Event& event) {
        if (!event.control) return;
        if (event.keyCode == key::Numpad0) clearLog();
        if (event.keyCode == key::Numpad0 + 1) showControl();
    });
}

void DebugUtil::addLog(std::string_view text) {
    if (!OPEN_LOG) return;
    _lines.push_back(std::string(text) + "\n");
    if (_lines.size() > LOG_MAX) {
        _lines.erase(_lines.begin(), _lines.begin() + LOG_MAX / 2);
        _window->text("");
    }
    if (_window->visible) _window->appendText(_lines.back());
}

void DebugUtil::addInfo(std::string_view text) { addLog("[流程信息]:" + std::string(text)); }
void DebugUtil::addWorning(std::string_view text) { addLog("[警告]:" + std::string(text)); }
void DebugUtil::addError(std::string_view text) {
    const std::string line = "错误: " + std::string(text);
    addLog(line);
    // Thrown even when logging is off.
    throw std::runtime_error(line);
}

void DebugUtil::clearLog() {
    _lines.clear();
    if (_window->visible) _window->text("");
}

void DebugUtil::showControl(std::string_view prefix) {
    _window->visible = !_window->visible;
    std::string all = std::string(prefix) + "\n";
    for (const std::string& line : _lines) all += line;
    _window->text(all);
    if (Stage* stage = _stage.get()) stage->addChild(this);
}
