#pragma once
#include "runtime/text.h"

// Frames of the last second and memory in use, in red above everything.
class FPSMonitor final : public Container {
public:
    FPSMonitor();

private:
    void placed(Stage*) override;
    void frame();

    Ref<TextField> _text;
    uint32_t _preTime = 0;  // of the last report
    int _fps = 0;
    double _maxMem = 0;  // MiB
    Life _shown;
};
