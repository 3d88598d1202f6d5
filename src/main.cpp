#include <clocale>
#include <cstdio>
#include <cstring>

#include "app.h"
#include "base/clock.h"
#include "base/fault.h"
#include "globals/userData.h"
#include "runtime/files.h"
#include "runtime/outside.h"
#include "runtime/window.h"

namespace {

constexpr double FRAME = 1000.0 / 24;

// --window 980x600 instead of the whole screen; --storage FOLDER for what the client keeps; --files FOLDER for what
// ships with it.
Window::Options read(int count, char** arguments) {
    Window::Options options;
    for (int i = 1; i + 1 < count; ++i) {
        if (!std::strcmp(arguments[i], "--window"))
            std::sscanf(arguments[i + 1], "%dx%d", &options.width, &options.height);
        if (!std::strcmp(arguments[i], "--storage")) storageFolder() = Folder(arguments[i + 1]);
        if (!std::strcmp(arguments[i], "--files")) applicationFolder() = Folder(arguments[i + 1]);
    }
    return options;
}

// What one click, timer or tween fails at must not end the game.
void attempt(const Call& deed) try { deed(); } catch (const std::exception& error) {
    if (UserData.uId.isZero()) throw;  // before the player has come, a loading screen would stand for ever
    reportFault(error.what());
}

}  // namespace

int main(int count, char** arguments) try {
    std::setlocale(LC_CTYPE, "");  // the window's title is told in the user's character set
    Window window("Tam Quốc", read(count, arguments));
    SystemFacts facts = machine().facts();
    facts.stageWidth = window.width();
    facts.stageHeight = window.height();
    const auto stage = make<Stage>(facts.stageWidth, facts.stageHeight);
    Main client(*stage, facts);
    client.start();
    double due = clockMilliseconds();
    for (bool isOpen = true; isOpen;) {
        attempt([&] { isOpen = window.input(*stage); });
        attempt(deliverOutside);
        const double early = due - clockMilliseconds();
        if (early > 1) {
            waitOutside(static_cast<int>(early));
            continue;
        }
        due = early < -FRAME ? clockMilliseconds() + FRAME : due + FRAME;  // a late frame is not repeated
        attempt([&] { stage->frame(); });
        window.show(*stage);
    }
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
