#pragma once
#include "ui/kit/view.h"

// Leads to the tasks, and tells how many of them are done.
class TaskButton final : public View {
public:
    TaskButton();
    void taskBtnShine();
    void taskComplete(int finished);
    void showCount();  // of the last list, again once the tasks themselves close

private:
    void open();
    int _count = 0;
    Ref<Clip> _shine, _finished;
};
