#include "ui/face/taskButton.h"

#include "base/lang.h"
#include "manager/link/daily.h"
#include "manager/link/linkWorld.h"

TaskButton::TaskButton() {
    mouseEnabled = false;
    const auto task = button({.background = "task_icon_default", .id = 3}, [this] { open(); });
    tooltip(*task, getString("checkTask"));
    _shine = clip({"TaskShine", "iconMovie"});
    _finished = clip({"HadTaskCompleteNum", "upMovie"}, {44, 2});
    for (const auto& mark : {_shine, _finished}) mark->visible = mark->mouseEnabled = mark->mouseChildren = false;
}

void TaskButton::taskBtnShine() { _shine->visible = true; }

void TaskButton::taskComplete(int finished) {
    constexpr uint32_t TASK_PANEL = 15;
    if (isOpen(TASK_PANEL)) return;
    _finished->visible = finished > 0;
    _finished->gotoAndPlay(1);
    if (auto* const number = _finished->child<TextField>("numTxt")) number->text(std::to_string(finished));
}

void TaskButton::open() {
    _shine->visible = _finished->visible = false;
    LinkManager::toMainTask();
}
