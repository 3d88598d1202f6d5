#pragma once
#include "com/zolt/manager/soundManager.h"
#include "ui/kit/dropInPanel.h"

// The window of a large wheel: it comes and goes with a sound, and rests with its top above the screen.
class PointerWheelPanel : public DropInPanel {
public:
    explicit PointerWheelPanel(PanelFlags flags) : DropInPanel(flags, -30) {}

    void open(bool centred) override {
        DropInPanel::open(centred);
        SoundManager::playAudio("openPanel");
    }
    void close() override {
        DropInPanel::close();
        SoundManager::playAudio("closePanel");
    }
};
