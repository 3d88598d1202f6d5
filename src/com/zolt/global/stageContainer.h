#pragma once
#include "com/zolt/global/global.h"
#include "runtime/stage.h"

// The stage as the running game reaches it, with the pointer in logical units.
class StageContainer {
public:
    explicit StageContainer(Stage& stage) : stage(stage) {}
    Stage& stage;
    double mouseX() const { return stage.pointer().x / Global.STAGE_SCALE; }
    double mouseY() const { return stage.pointer().y / Global.STAGE_SCALE; }
};
