/*
 * A button that opens the tasks, with a shine and a badge for the number finished. taskComplete()
 * stores the number and showCount() draws it; opening the tasks clears both marks.
 */
#include "ui/face/taskButton.h"

#include "base/lang.h"
#include "com/zolt/manager/resourceManager.h"
#include "manager/link/daily.h"
#include "manager/link/linkWorld.h"

TaskButton::TaskButton() {
    mouseEnabled = false;
    const auto task = button({.background = "task_icon_default", .id = 3}, [this] { open(); });
    tooltip(*task, getString("checkTask"));
    _shine = clip({"TaskShine", "iconMovie"});
    _shine->visible = _shine->mouseEnabled = _shine->mouseChildren = false;
}

void TaskButton::taskBtnShine() { _shine->visible = true; }

void TaskButton::taskComplete(int finished) {
    constexpr uint32_t TASK_PANEL = 15;
    _count = finished;
    // While the panel is open the number is just remembered, and a later showCount() displays it.
    if (!isOpen(TASK_PANEL)) showCount();
}

void TaskButton::showCount() {
    // As long as the movie is missing, each call tries again; _count is kept meanwhile.
    if (!_finished) _finished = ResourceManager::getMovieClip("HadTaskCompleteNum", "upMovie");  // it is loaded late
    if (!_finished) return;
    _finished->mouseEnabled = _finished->mouseChildren = false;
    _finished->moveTo({44, 2});
    // A count of 0 takes the badge away.
    setChild(_finished, _count > 0);
    _finished->gotoAndPlay(1);
    if (auto* const number = _finished->child<TextField>("numTxt")) number->text(std::to_string(_count));
}

void TaskButton::open() {
    _shine->visible = false;
    removeChild(_finished);
    LinkManager::toMainTask();
}
