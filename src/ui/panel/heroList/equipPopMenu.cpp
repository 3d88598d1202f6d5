/*
 * Builds a column of picture buttons afresh at each opening and hides it after a choice or a click
 * on the stage. The life _open holds both the delay and the stage listener that follows it, so
 * close() stops whichever of them is pending.
 */
#include "ui/panel/heroList/equipPopMenu.h"

#include "com/zolt/frame.h"
#include "com/zolt/global/stageContainer.h"

void EquipPopMenu::open(Point leftMiddle, std::vector<MenuChoice> choices) {
    constexpr double WIDTH = 96, ROW = 34, EDGE = 6;
    close();
    removeChildren();
    stretched("panel_txtBG", {12, 12, 13, 13}, {0, 0, WIDTH, double(choices.size()) * ROW + 2 * EDGE - 4});
    double y = EDGE;
    for (auto& choice : choices) {
        const auto row = button({.word = choice.iconKey}, [this, choose = std::move(choice.choose)] {
            // Closing first ends the stage listener, so this click does not also count as leaving
            // without a choice.
            close();
            choose();
        });
        row->moveTo({(WIDTH - row->width()) / 2, y});
        row->enable(choice.enable);
        y += ROW;
    }
    moveTo({leftMiddle.x, leftMiddle.y - height() / 2});
    visible = true;
    constexpr int SAME_CLICK = 60;  // milliseconds: the click that opened it still rises to the stage
    after(_open, SAME_CLICK, [this] {
        Global.stage->stage.on(mouse::CLICK, _open, [this] {
            close();
            if (left) left();
        });
    });
}

void EquipPopMenu::close() {
    _open.end();
    visible = false;
}
