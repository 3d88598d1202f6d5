/*
 * Keeps one screen of each type in a map and gives the screens what they share: stepping onto the
 * stage in each other's place, and building their text fields, pictures and buttons as children. A
 * picture is read from the application folder through shipped(), which reports a missing one and
 * returns null; picture() and button() pass that null on, so their callers have to check for it.
 */
#include "mobi/scene/startScreen.h"

#include <map>

#include "base/fault.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/textStyle.h"
#include "mobi/scene/startLoader.h"
#include "runtime/files.h"
#include "runtime/stage.h"

namespace {

std::map<std::type_index, Ref<StartScreen>> screens;

}  // namespace

Ref<StartScreen>& keptStartScreen(std::type_index screen) { return screens[screen]; }

// The request ends before the screens are let go, so that no answer arrives for one that clear()
// has just dropped.
void forgetStartScreens() {
    stopLoading();
    screens.clear();
}

// The next screen is added first, while this one can still say which stage it is on. Off the stage
// nothing takes its place.
void StartScreen::goTo(StartScreen& next) {
    if (Stage* on = stage()) on->addChild(&next);
    removeFromParent();
}

// A null stage means that the screen has left it: colour and scale stay, and shown() is not
// called.
void StartScreen::placed(Stage* stage) {
    if (!stage) return;
    stage->color = _stageColour;
    scale(Global.STAGE_SCALE);
    shown();
}

Ref<TextField> StartScreen::text(const TextLook& look, std::string_view words) {
    const auto field = make<TextField>();
    field->mouseEnabled = false;
    field->defaultTextFormat(zolt::TextStyle::getTextFormat(look.colour, look.size, false, look.align));
    field->moveTo({look.at.x, look.at.y});
    field->resize(look.at.width, look.at.height);
    field->text(words);
    addChild(field);
    return field;
}

Ref<Picture> StartScreen::shipped(std::string_view file) {
    auto bytes = applicationFolder().read(file);
    if (!bytes) reportFault((applicationFolder().root() / file).string() + ": missing");
    return bytes ? Picture::fromFile(std::move(*bytes)) : nullptr;
}

Ref<Bitmap> StartScreen::picture(std::string_view file, Point at) {
    const auto pixels = shipped(file);
    if (!pixels) return {};
    const auto bitmap = make<Bitmap>(pixels);
    bitmap->moveTo(at);
    addChild(bitmap);
    return bitmap;
}

// Both pictures are needed, the second serving for hovering as well as pressing. The place is
// reckoned from the normal one alone.
Ref<Button> StartScreen::button(std::string_view file, std::string_view pressedFile, double top, Call click) {
    const auto normal = shipped(file), pressed = shipped(pressedFile);
    if (!normal || !pressed) return {};
    const auto button =
        make<Button>(ButtonPictures{.up = normal, .over = pressed, .down = pressed}, [click](Button&) { click(); });
    button->moveTo({centred(normal->width()), top});
    addChild(button);
    return button;
}

// In a game 1000 wide, something 200 wide begins at 400; something wider than the game gets a
// negative x.
double StartScreen::centred(double width) { return (Global.GAME_WIDTH() - width) / 2; }
