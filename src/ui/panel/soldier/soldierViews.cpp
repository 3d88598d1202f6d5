/*
 * Draws the card of a kind of soldiers and the row of category tabs that the soldier windows
 * share. updata() and clear() switch a card between a kind and a blank, and a tab press runs the
 * owner's callback, then sends the request.
 */
#include "ui/panel/soldier/soldierViews.h"

#include "com/zolt/resource/resourcePath.h"
#include "net/message/barracks.h"
#include "ui/kit/window.h"
#include "util/constUtil.h"

SoldierHead::SoldierHead() {
    _ground = picture("common_heroBg");
    _picture = put(make<SWFLoader>(), {12, 4});
    _level = text({.at = {6, 4}, .size = 11});
    _name = text({.at = {0, 92}, .width = 102, .height = 20, .size = 11, .align = "center"});
    mouseChildren = false;
}

void SoldierHead::updata(const SoldierVo& soldier) {
    // Without a template there is no level to read, so the card goes blank.
    if (!soldier.soldierTemp) return clear();
    _ground->show("soldierList_contentBg" + std::to_string(soldier.grade()));
    _picture->load(ResourcePath.getPropUrl(soldier.imgKey));
    _level->mytext("Lv" + std::to_string(soldier.soldierTemp->level()));
    _name->myHtmlText(coloured(soldier.grade(), soldier.name));
    tooltip(*this, itemTip(soldier), 170);
}

void SoldierHead::clear() {
    _ground->show("common_heroBg");
    _picture->clear();
    _level->mytext("");
    _name->mytext("");
    tooltip(*this, "");
}

SoldierTabs::SoldierTabs(Call pressed) {
    double x = 0;
    for (int i = 0; i < 5; ++i) {
        const std::string word = "soldier_soldier" + std::to_string(i);
        // x runs on by the tab's width plus a gap of 4: tabs 70 wide would start at 0, 74 and 148.
        x += _tabs
                 .add(tab(
                     {{x, 0}, "button_menu_default", "button_menu_selected", word + "_default", word + "_selected"}))
                 ->width() +
             4;
    }
    _tabs.chosen = [this, pressed = std::move(pressed)](int) {
        // The owners empty their rows here, before the request goes out, so no old rows stay under
        // the new tab.
        pressed();
        askAgain();
    };
    reset();
}

void SoldierTabs::askAgain() const { send(CG_Soldier_InfosMessage{category()}); }
