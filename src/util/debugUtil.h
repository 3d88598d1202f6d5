#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/text.h"

// A log inside the game for whoever looks for a fault, hidden at start. Control with 1 on the number pad shows and
// hides it, with 0 empties it.
class DebugUtil final : public Container {
public:
    static DebugUtil& instance();
    DebugUtil();

    static inline bool OPEN_LOG = false;  // a deployment's `open_log`; false: nothing is logged
    static constexpr size_t LOG_MAX = 1000;

    void listen(Stage&);  // to its keys; the window opens there

    void addLog(std::string_view);
    void addInfo(std::string_view);
    void addWorning(std::string_view);
    [[noreturn]] void addError(std::string_view);  // throws it too
    void clearLog();
    void showControl(std::string_view prefix = "");  // shows or hides the window

    const std::vector<std::string>& logArr() const { return _lines; }  // oldest first
    const TextField& logTxt() const { return *_window; }

private:
    std::vector<std::string> _lines;
    Ref<TextField> _window;
    Weak<Stage> _stage;
    Life _keys;
};
