#include "manager/link/daily.h"

#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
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
    if (open && UserData.inTutorial()) NewGuide::getInstance().nextGuide();
    ConstObject.mainTaskPanelOpen = open;
    ask(11100);
}
