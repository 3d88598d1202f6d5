#include "ui/kit/question.h"

#include "com/zolt/frame.h"

void QuestionPanel::speakOf(Lives theme) {
    _theme = std::move(theme);
    everyFrame(shown, [this] {
        if (!isTimely()) closePanel();
    });
}
