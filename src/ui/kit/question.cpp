#include "ui/kit/question.h"

#include "base/during.h"
#include "com/zolt/frame.h"

void QuestionPanel::speakOf(Lives theme) {
    _theme = std::move(theme);
    _asked = Pressed;
    everyFrame(shown, [this] {
        if (!_theme) closePanel();
    });
}

void QuestionPanel::act(const Call& call) const {
    const During now(Pressed, _asked);
    if (call && _theme) call();
}
