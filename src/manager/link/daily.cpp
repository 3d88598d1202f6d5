#include "manager/link/daily.h"

#include "globals/constObject.h"
#include "globals/duplicateData.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/task.h"
#include "ui/common/newGuide.h"

void LinkManager::to3Activity(bool open) {
    if (open) Link{.panel = 13}();
    ask(11202, 101);
}
void LinkManager::toOnLineActivity(bool open) {
    if (open) Link{.panel = 14}();
    ask(11202, 104);
}
void LinkManager::toMainTask(bool open) {
    if (open) NewGuide::getInstance().goOn();
    if (open) ConstObject.mainTaskPanelOpen = true;  // until the answer comes, whoever else asks for it meanwhile
    linkWorld().send(CG_Get_Task_Main_ListMessage{}, {.refused = [] { ConstObject.mainTaskPanelOpen = false; }});
}
void LinkManager::toSpecialCopies() {
    DuplicateData.curType = 1;
    ask(5122, DuplicateData.curType);
}
