/*
 * Makes menu entries whose selected look is drawn from their ordinary picture: framed() lays a
 * pale veil and a border over it and takes a snapshot, which the tab shows while selected. A task
 * entry also carries a coloured dot and a tick, and clear() makes it blank, unticked and
 * unselected for its next use.
 */
#include "ui/component/menuButtons.h"

#include "runtime/graphics.h"
#include "ui/factory/widgetArt.h"

namespace {

Ref<Picture> framed(const Ref<Picture>& picture) {
    if (!picture) return {};
    const auto all = make<Container>();
    const auto ground = make<Bitmap>();
    ground->picture(picture);
    const double width = ground->width(), height = ground->height();
    const auto frame = make<Shape>();
    frame->graphics().beginFill(0xffffff, 0.2);
    frame->graphics().line(2, 0xffe680);
    // Inset by 1, half the thickness of the line, so that the border fits within the snapshot.
    frame->graphics().roundRect({1, 1, width - 2, height - 2}, 5);
    all->addChild(ground);
    all->addChild(frame);
    return snapshot(*all, {0, 0, width, height});
}

}  // namespace

ButtonTaskMenu::ButtonTaskMenu(Handler click)
    : ButtonText("", {.up = widgetPicture("component_menuEntry")}, std::move(click)) {
    selectedBgBtmData(framed(_pictures.up));
    _tick->picture(widgetPicture("component_checkTick"));
    _tick->moveTo({WIDTH - 21, (HEIGHT - _tick->height()) / 2});
    addChild(_mark);
    addChild(_tick);
    clear();
}

void ButtonTaskMenu::update(std::string_view name, int type) {
    constexpr uint32_t COLOURS[]{0xcccccc, 0xffd800, 0x4aa8ff, 0x7fe04a, 0xd070ff};
    constexpr double MARK = 13, RADIUS = 4;
    text(name);
    // Must follow text(), which centres the label on the whole button. Here it is centred between
    // the dot's right edge at 17 and the tick at 149: a name 60 wide starts at 53.
    label->x = (MARK + RADIUS + _tick->x - label->width()) / 2;
    _mark->graphics().clear();
    // The cast keeps a negative type from giving a negative index; type 7 takes colour 7 % 5 = 2.
    _mark->graphics().beginFill(COLOURS[static_cast<unsigned>(type) % std::size(COLOURS)]);
    _mark->graphics().circle({MARK, HEIGHT / 2}, RADIUS);
}

void ButtonTaskMenu::clear() {
    text("");
    _mark->graphics().clear();
    finish(false);
    selected(false);
}

ButtonVipMenu::ButtonVipMenu(std::string_view text, const Ref<Picture>& skin) : ButtonText(text, {.up = skin}) {
    selectedBgBtmData(framed(skin));
}
