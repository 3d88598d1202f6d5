#include <cstdio>
#include <cstring>

#include "application.h"
#include "base/clock.h"
#include "runtime/outside.h"
#include "runtime/window.h"

namespace {

constexpr double FRAME = 1000.0 / 24;

Window::Options windowOptions(int count, char** arguments) {
    Window::Options options;
    for (int i = 1; i + 1 < count; ++i)
        if (!std::strcmp(arguments[i], "--window")) std::sscanf(arguments[i + 1], "%dx%d", &options.width, &options.height);
    return options;
}

}  // namespace

int main(int count, char** arguments) try {
    Window window("Tam Quốc", windowOptions(count, arguments));
    Application application({window.width(), window.height()});
    double due = clockMilliseconds();
    while (window.input(application.stage())) {
        deliverOutside();
        const double early = due - clockMilliseconds();
        if (early > 1) {
            waitOutside(static_cast<int>(early));
            continue;
        }
        due = early < -FRAME ? clockMilliseconds() + FRAME : due + FRAME;  // a late frame is not repeated
        application.frame();
        window.show(application.stage());
    }
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
