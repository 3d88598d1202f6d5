#pragma once
#include "base/lives.h"
#include "net/pressed.h"
#include "ui/kit/panel.h"

// A window that asks. It closes by itself as soon as what the question speaks of is over.
class QuestionPanel : public BasePanel {
public:
    using BasePanel::BasePanel;

protected:
    void speakOf(Lives);          // at each question, once the window is open
    void act(const Call&) const;  // on the player's answer; one that comes too late does nothing

private:
    Lives _theme;
    PressedButton _asked;  // which led to the question
};
