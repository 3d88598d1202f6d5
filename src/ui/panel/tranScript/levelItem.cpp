/*
 * Builds a level's tab from pictures whose names count from 1, while index counts from 0. The
 * constructor makes and places them through add, and updata later only exchanges the stars and the
 * tooltip.
 */
#include "ui/panel/tranScript/levelItem.h"

#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/manager/soundManager.h"
#include "manager/tooltipManager.h"

LevelItem::LevelItem(int index) : ButtonTab(ButtonPictures::named("tranScript_item_default")) {
    selectedBgBtmData(ResourceManager::getBitmapData("tranScript_item_over"));
    const std::string number = std::to_string(index + 1);
    const auto figure = add("tranScript_people_" + number);
    figure->y = (_bg->height() - figure->height()) / 2;
    const auto label = add("tranScript_label_" + number);
    label->y = _bg->height() - label->height() / 2;
    for (int i = 0; i < 3; ++i) {
        _stars[i] = add("tranScript_star_dark");
        // add has centred the star already; this moves the three by about -16.7, 0 and 16.7.
        _stars[i]->x += (i - 1) * 50.0 / 3;
        _stars[i]->y = _bg->height() - 32;
    }
    _over = add("tranScript_over");
    _over->visible = false;
    onOverHandler = [this](Button&) {
        _over->visible = true;
        SoundManager::playAudio("btnOver");
    };
    onOutHandler = [this](Button&) { _over->visible = false; };
}

void LevelItem::updata(const GCDungeonInfoMessage::Level& level) {
    // With 2 stars the first two are light and the third is dark.
    for (int i = 0; i < 3; ++i) _stars[i]->show(i < level.stars ? "tranScript_star_light" : "tranScript_star_dark");
    TooltipManager::addTooltip(*this, level.tip);
}

Ref<Image> LevelItem::add(std::string_view symbol) {
    const auto made = make<Image>(symbol);
    // The picture must not take the mouse from the tab beneath it.
    made->mouseEnabled = false;
    made->x = (_bg->width() - made->width()) / 2;
    addChild(made);
    return made;
}
