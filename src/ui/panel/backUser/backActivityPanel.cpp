/*
 * Runs three posters for returning players with one class, which differs between them only in its
 * message types, window id and picture. An offer from the server either puts up a link to the
 * window or withdraws it. The button in the window sends the claim, and the server's grant
 * withdraws the offer and locks the button.
 */
#include "net/message/activityList.h"
#include "net/message/comeback.h"
#include "ui/common/session.h"
#include "ui/kit/offer.h"
#include "ui/kit/window.h"

namespace {

// Sets what the posters share, so an entry needs to give only its id and picture.
PanelFlags posterWindow(PanelFlags flags) {
    flags.isMask = true;
    flags.size = {520, 360};
    return flags;
}

// A poster with one gift for a returning player. Only the server's offer opens it.
template <class Offer, class Request, class Granted>
class BackActivityPanel final : public BasePanel, public Shows<> {
public:
    explicit BackActivityPanel(const PanelFlags& flags) : BasePanel(posterWindow(flags)) {}

    // It is static because an offer comes without a window to receive it, so it fetches the
    // permanent one itself. Any mayClaim other than 1 withdraws the offer. The leading :: is
    // needed in the call below, as the plain name would mean the parameter.
    static void offer(const Offer& offer) {
        auto& window = permanentPanel<BackActivityPanel>();
        if (offer.mayClaim != 1) return window.end();
        ::offer(Link{.load = {"backActivityAssets"}, .panel = window.panelId, .shows = true});
    }
    void show() override { _getAwardBtn->enable(true); }  // it may be another one than he has claimed
    void getSuccess(const Granted&) {
        end();
        AutoTip::claimed();
    }

    // Bundles the window with its two message handlers, so that one object for each set of message
    // types registers all of it.
    struct Entry {
        Entry(std::string_view field, const PanelFlags& flags) : window{field, 0, flags} {}
        PanelEntry<BackActivityPanel> window;
        OnReply<&BackActivityPanel::offer> onOffer;
        ReplyToBuilt<&BackActivityPanel::getSuccess> onGranted;
    };

private:
    void end() {  // he has got it, perhaps by an answer that got lost
        endOffer(panelId);
        // An offer can be withdrawn before the window has ever been built, and then there is no
        // button yet.
        if (_getAwardBtn) _getAwardBtn->enable(false);
    }
    void initChildUI() override {
        _getAwardBtn = button({.at = {0, 290}, .word = "backActivity_getAward", .background = ButtonUtil::BigActBtn},
                              [this] {  // the offers come with the list
                                  Session::sendOrAsk(Request{}, CG_Get_Act_Type_ListMessage{}, _getAwardBtn->off());
                              });
        centreAcross(*_getAwardBtn);
    }
    Ref<Button> _getAwardBtn;
};

const BackActivityPanel<GC_BACKACTIVITYY_OPENPANELMessage, CG_BACKACTIVITY_AWARDMessage,
                        GC_BACKACTIVITYD_AWARDMessage>::Entry first{"backActivityPanel",
                                                                    {.panelId = 264, .picture = "backActivity_bg"}};
const BackActivityPanel<GC_JUMP_BACKUSER_PANNALMessage, CG_GETJUMP_BACKUSERGIFTMessage,
                        GC_GETJUMP_BACKUSERGIFTMessage>::Entry temp{"backActivityTempPanel",
                                                                    {.panelId = 282, .picture = "backActivity_tempBg"}};
const BackActivityPanel<GC_TENYEAR_BACKUSER_PANNALMessage, CG_GETTENYEAR_BACKUSERGIFTMessage,
                        GC_GETTENYEAR_BACKUSERGIFTMessage>::Entry tenYear{
    "backActivityTenYearPanel", {.panelId = 303, .picture = "backActivity_bg3"}};

}  // namespace
