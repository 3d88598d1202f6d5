/*
 * Asks the desktop portal over the session bus to show a save dialog, and hands the chosen path to
 * the caller. The request goes out without waiting: opened() hears whether the portal took it, and
 * answered() gets the choice later as a signal. A filled _save means that a dialog is open; it
 * turns away a second one and keeps deliver() running GLib's loop, until one of the two callbacks
 * empties it.
 */
#include "runtime/saveDialog.h"

#include <SDL.h>
#include <SDL_syswm.h>
#include <gio/gio.h>

#include <utility>

#include "base/utf8.h"
#include "runtime/outside.h"

namespace {

constexpr const char* PORTAL = "org.freedesktop.portal.Desktop";

// The game's window as the portal names it: the dialog stays before that, else it may open unseen behind a full screen.
std::string parentWindow() {
    SDL_SysWMinfo info{};
    SDL_VERSION(&info.version);
    SDL_Window* const game = SDL_GetKeyboardFocus();
    if (!game || !SDL_GetWindowWMInfo(game, &info) || info.subsystem != SDL_SYSWM_X11) return "";
    char name[32];
    SDL_snprintf(name, sizeof name, "x11:%lx", info.info.x11.window);
    return name;
}

// GLib brings the portal's answers. It gets its turns only while a dialog is open.
class SaveDialog final : public OutsideSource {
public:
    void open(const std::string& name, std::function<void(const std::filesystem::path&)> save, Call missing) {
        if (_save) return;  // one is open already
        if (!_bus && !connect()) return missing();
        _save = std::move(save);
        _missing = std::move(missing);
        GVariantBuilder options;
        g_variant_builder_init(&options, G_VARIANT_TYPE_VARDICT);
        // GVariant takes only valid UTF-8, so the name is repaired first.
        g_variant_builder_add(&options, "{sv}", "current_name", g_variant_new_string(utf8::repaired(name).c_str()));
        g_dbus_connection_call(_bus, PORTAL, "/org/freedesktop/portal/desktop", "org.freedesktop.portal.FileChooser",
                               "SaveFile", g_variant_new("(ssa{sv})", parentWindow().c_str(), "", &options),
                               G_VARIANT_TYPE("(o)"), G_DBUS_CALL_FLAGS_NONE, -1, nullptr, opened, this);
    }
    void deliver() override {
        // FALSE keeps this from waiting when nothing is pending. _save is looked at before each
        // turn, so the loop stops as soon as the answer is in.
        while (_save && g_main_context_iteration(nullptr, FALSE)) {
        }
    }

private:
    bool connect() {
        _bus = g_bus_get_sync(G_BUS_TYPE_SESSION, nullptr, nullptr);
        if (!_bus) return false;
        // Otherwise GLib would end the whole program when the bus goes away.
        g_dbus_connection_set_exit_on_close(_bus, FALSE);
        // Subscribed once, for every object path and before the first request, so no answer can
        // come too early.
        g_dbus_connection_signal_subscribe(_bus, PORTAL, "org.freedesktop.portal.Request", "Response", nullptr, nullptr,
                                           G_DBUS_SIGNAL_FLAGS_NONE, answered, this, nullptr);
        return true;
    }
    static void opened(GObject* bus, GAsyncResult* result, void* dialog) {
        // The handle itself is not needed, since answered() hears all paths.
        if (GVariant* const handle = g_dbus_connection_call_finish(G_DBUS_CONNECTION(bus), result, nullptr))
            return g_variant_unref(handle);
        auto& self = *static_cast<SaveDialog*>(dialog);
        self._save = {};
        self._missing();
    }
    static void answered(GDBusConnection*, const char*, const char*, const char*, const char*, GVariant* answer,
                         void* dialog) {
        // Emptied before the call, so that save may open the next dialog.
        const auto save = std::exchange(static_cast<SaveDialog*>(dialog)->_save, {});
        GVariant* const choice = g_variant_get_child_value(answer, 1);
        const char** places = nullptr;
        // A cancelled dialog brings no place, and save is dropped unheard. The array is ours to
        // free, but its strings belong to choice, which therefore goes last.
        if (save && g_variant_lookup(choice, "uris", "^a&s", &places) && *places) {
            if (char* const place = g_filename_from_uri(*places, nullptr, nullptr)) {
                save(place);
                g_free(place);
            }
        }
        g_free(places);
        g_variant_unref(choice);
    }

    std::function<void(const std::filesystem::path&)> _save;
    Call _missing;
    GDBusConnection* _bus = nullptr;  // the program's own, kept to its end
};

}  // namespace

void openSaveDialog(const std::string& name, std::function<void(const std::filesystem::path&)> save, Call missing) {
    static SaveDialog only;
    only.open(name, std::move(save), std::move(missing));
}
