#pragma once
#include "runtime/event.h"
#include "ui/kit/shell.h"

// The beat of the chat's widgets, apart from the frame rate. Late beats are made up.
class CenterFrame final : public Counted {
public:
    static CenterFrame& instance() { return shell<CenterFrame>(); }
    static constexpr std::string_view ENTER_FRAME = "c_enter_frame", SECOND = "second";

    void star(int ticksPerSecond);
    void stop() { _running.end(); }
    void enterFrame();  // one beat
    void on(std::string_view type, Life& life, const Listener& listener) { _listeners.on(type, life, listener); }

    int SPEED = 33;  // milliseconds from beat to beat
    int second_intval = 30, time = 1;

private:
    void catchUp();
    double _last = -1;
    Dispatcher _listeners;
    Life _running;
};
