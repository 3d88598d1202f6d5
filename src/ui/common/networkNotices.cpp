/*
 * Fills the hooks of NetworkView with the game's own tips, waiting sign and session handling. They
 * stay set for as long as the Connection in the shell lives.
 */
#include "ui/common/networkNotices.h"

#include "data/progress.h"
#include "net/networkView.h"
#include "ui/common/autoTip.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadSign.h"
#include "ui/common/session.h"
#include "ui/kit/shell.h"

namespace {

class Connection final : public Counted {
public:
    Connection() {
        NetworkView.errorTip = [](std::string_view text, int seconds) { ErrorTip::getInstance().alert(text, seconds); };
        NetworkView.floatingTip = [](std::string_view text) { AutoTip::addItem(text); };
        // The sign is looked up at each call, so no reference to it is kept here.
        NetworkView.busy = [](bool busy) { shell<LoadSign>().change(busy); };
        NetworkView.outOfStep = Session::bringUpToDate;
        NetworkView.insist = [](const auto& ask, Life& place, const FollowUp& then) {
            Session::insistOnLast(ask, place, then);
        };
        NetworkView.errorText = [](int code) -> std::optional<std::string> {
            const auto* text = errorData().find(code);
            // No value means that the table has no text for this code; the caller decides what to
            // say.
            return text ? std::optional(*text) : std::nullopt;
        };
    }
    // Clears all hooks together, so none is left behind from a Connection that has ended.
    ~Connection() override { NetworkView = {}; }
};

}  // namespace

void showNetworkNotices() { shell<Connection>(); }
