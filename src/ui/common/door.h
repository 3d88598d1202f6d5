#pragma once
#include "ui/kit/view.h"

// Two wings close over a battle that has ended, and open again on what follows it. They stay while the scene changes.
//     shell<Door>().close([] { ... });
class Door final : public View {
public:
    void close(Call closed = {}, bool brief = false);       // brief: the wings stop on their way
    void open(Call opened = {}, bool alternative = false);  // at once while they have never been closed

private:
    bool play(std::string_view label);  // false: its pictures are not there, so nothing is to be waited for
    void closed();
    void opened();
    Ref<Clip> _wings;
    bool _isClose = false, _brief = false;
    Call _closeCallback, _openCallback;
};
