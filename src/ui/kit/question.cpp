#include "ui/kit/question.h"

#include "base/during.h"
#include "com/zolt/frame.h"
#include "runtime/stage.h"

void QuestionPanel::speakOf(Lives theme) {
    _theme = std::move(theme);
    _asked = Pressed;
    everyFrame(shown, [this] {
        if (!_theme) closePanel();
    });
}

void QuestionPanel::act(const Call& call) const {
    Stage::hasOrdered = true;  // also if that leads to the next question, which may stand in the same place
    const During now(Pressed, _asked);
    if (call && _theme) call();
}
