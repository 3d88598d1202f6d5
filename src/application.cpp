/*
 * Makes a stage of the asked size and passes each frame on to it.
 */
#include "application.h"

Application::Application(Screen screen) : _stage(make<Stage>(screen.width, screen.height)) {}

void Application::frame() { _stage->frame(); }
