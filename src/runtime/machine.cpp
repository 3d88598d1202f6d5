/*
 * Asks SDL, GLib and /proc about the system, and acts outside the window through them. Callers go
 * through machine(), which gives the object last set by useMachine, or `real`. That pointer isn't
 * owned, so a substitute must outlive its use. openBrowser checks the address before it reaches
 * the virtual browse(), so the check holds for substitutes too.
 */
#include "runtime/machine.h"

#include <SDL.h>
#include <glib.h>

#include <unistd.h>

#include <algorithm>
#include <fstream>

#include "runtime/saveDialog.h"

namespace {

Machine real;
Machine* current = &real;

}  // namespace

SystemFacts Machine::facts() const {
    SystemFacts facts{.maker = SDL_GetPlatform()};
    SDL_DisplayMode mode{};
    // If SDL can't tell the mode, the sizes stay 0.
    if (SDL_GetDesktopDisplayMode(0, &mode) == 0) {
        facts.screenWidth = facts.stageWidth = mode.w;
        facts.screenHeight = facts.stageHeight = mode.h;
    }
    return facts;
}

size_t Machine::memoryInUse() const {
    size_t all = 0, resident = 0;
    // The second number is the resident part, counted in pages: 5000 pages of 4096 bytes give
    // 20,480,000. An unreadable file leaves 0.
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * static_cast<size_t>(sysconf(_SC_PAGESIZE));
}

void Machine::quit() {
    SDL_Event event{};
    event.type = SDL_QUIT;
    SDL_PushEvent(&event);
}

void Machine::askWhereToSave(const std::string& name, const Save& save) {
    // Name and callback are captured by copy, so the fallback doesn't depend on the caller's
    // arguments still being there.
    openSaveDialog(name, save, [name, save] {
        const char* const downloads = g_get_user_special_dir(G_USER_DIRECTORY_DOWNLOAD);
        save(freePlace(downloads ? downloads : g_get_home_dir(), name));
    });
}

std::string Machine::clipboard() const {
    char* text = SDL_GetClipboardText();
    const std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

void Machine::clipboard(std::string_view text) { SDL_SetClipboardText(std::string(text).c_str()); }

// In a session of its own: Ctrl+C in the game's terminal, or closing that, would end the player's browser as well.
void Machine::browse(const std::string& address) {
    std::string program = "xdg-open", page = address;
    char* command[]{program.data(), page.data(), nullptr};
    const bool isOpening = g_spawn_async(
        nullptr, command, nullptr, G_SPAWN_SEARCH_PATH, [](void*) { setsid(); }, nullptr, nullptr, nullptr);
    // Many desktops leave the page behind a game that fills the screen.
    SDL_Window* const game = SDL_GetKeyboardFocus();
    if (isOpening && game && SDL_GetWindowFlags(game) & SDL_WINDOW_FULLSCREEN) SDL_MinimizeWindow(game);
}

Machine& machine() { return *current; }
void useMachine(Machine* machine) { current = machine ? machine : &real; }

std::filesystem::path freePlace(const std::filesystem::path& folder, const std::string& name) {
    // Without a dot, rfind gives npos and this becomes the length, so the ending is empty: "notes"
    // turns into "notes (2)", "map.png" into "map (2).png".
    const size_t dot = std::min(name.rfind('.'), name.size());
    std::filesystem::path place = folder / name;
    for (int i = 2; std::filesystem::exists(place); ++i)
        place = folder / (name.substr(0, dot) + " (" + std::to_string(i) + ")" + name.substr(dot));
    return place;
}

bool isWebAddress(std::string_view address) {
    // Unsigned, or the bytes of UTF-8 letters could be negative and count as control characters.
    const auto isControl = [](unsigned char c) { return c <= ' ' || c == 127; };
    return (address.starts_with("http://") || address.starts_with("https://")) &&
           std::ranges::none_of(address, isControl);
}

bool openBrowser(std::string_view address) {
    if (!isWebAddress(address)) return false;
    machine().browse(std::string(address));
    return true;
}
