#pragma once
#include "runtime/stage.h"

// One client from its start to its end, on whatever shows it: a window, or the driver's memory.
class Application {
public:
    struct Screen {
        int width = 980, height = 600;
    };
    explicit Application(Screen);

    void frame();
    Stage& stage() { return *_stage; }

private:
    Ref<Stage> _stage;
};
