#include "ui/common/networkNotices.h"

#include "data/progress.h"
#include "globals/userData.h"
#include "net/message/bag.h"
#include "net/networkView.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadSign.h"
#include "util/purse.h"

namespace {

class Connection final : public Counted {
public:
    Connection() {
        NetworkView.errorTip = [](std::string_view text, int seconds) { ErrorTip::getInstance().alert(text, seconds); };
        NetworkView.floatingTip = [](std::string_view text) { AutoTip::addItem(text); };
        NetworkView.busy = [](bool busy) { shell<LoadSign>().change(busy); };
        NetworkView.outOfStep = [] {
            if (UserData.uId.isZero()) return;  // he has not come yet, and brings it all
            askForPurse();
            send(CG_Get_Item_ListMessage{});
        };
        NetworkView.errorText = [](int code) -> std::optional<std::string> {
            const auto* text = errorData().find(code);
            return text ? std::optional(*text) : std::nullopt;
        };
    }
    ~Connection() override { NetworkView = {}; }
};

}  // namespace

void showNetworkNotices() { shell<Connection>(); }
