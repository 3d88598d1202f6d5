#pragma once
#include "ui/kit/view.h"

// Leads to the tasks, and tells how many of them are done.
class TaskButton final : public View {
public:
    TaskButton();
    void taskBtnShine();
    void taskComplete(int finished);

private:
    void open();
    Ref<Clip> _shine, _finished;
};
