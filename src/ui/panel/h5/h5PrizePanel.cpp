/*
 * Shows two gift codes, one for iOS and one for Android, with a button to claim them. The game
 * server's state message sets the button and the codes; a click asks HttpServerManager for a
 * claim, and its answer arrives in getPrizeSuccess. The claim is then sent on to the game server
 * and held in _granted until that send is done, so that a later state message can set off another
 * try.
 */
#include "net/httpServerManager.h"
#include "net/message/giftCodes.h"
#include "net/message/side.h"
#include "ui/kit/window.h"

namespace {

// One claim fetches two codes from the gift-code service; the game server keeps them from then on.
class H5PrizePanel final : public BasePanel {
public:
    H5PrizePanel()
        : BasePanel(
              {.panelId = 329, .isMask = true, .size = {520, 330}, .picture = "H5Prize_bg", .title = "H5Prize_title"}) {
    }

    // Status 0 means that the server has no claim on record. If one is still held here, it is sent
    // again and the button stays off, so the player can't claim twice. With no claim held, status
    // 0 turns the button on.
    void update(const GC_Cdkey_InfoMessage& state) {
        const bool canClaim = state.status == 0;
        if (canClaim && _granted) return keepCodes();  // its answer was no, or got lost
        _granted.reset();
        showCodes(canClaim, state.cdkeyContent1, state.cdkeyContent2);
    }
    void getPrizeSuccess(const SideGiftClaim& claim) {
        AutoTip::addItem("奖励领取成功！");
        _granted = claim;
        keepCodes();
    }
    void clear() override { showCodes(false, "", ""); }

private:
    void initChildUI() override {
        static constexpr int GIFT = 1424;
        picture("H5Prize_role", {10, 60}, {180, 240});
        tooltip(*picture("H5Prize_gift", {300, 50}, {90, 90}), itemTip(Prize{Prize::GIFT_BOX, GIFT, 1}), 150);
        _ios = addLine("iOS", 155);
        _android = addLine("Android", 200);
        _claim = button({.at = {290, 260}, .word = "H5Prize_btnWord", .background = "H5Prize_btnImage"}, [] {
            HttpServerManager::getInstance().setMsg({SideKind::GIFT_CODE, "", "", "", "", SideGiftClaim::view});
        });
        clear();
    }
    Ref<GameTextField> addLine(std::string_view system, double top) {
        text({.at = {200, top + 7}, .color = Ink::label})->mytext(system);
        inset({262, top, 235, 34});
        return text({.at = {270, top + 5}, .size = 16, .bold = true});
    }
    // Needs _granted to be set: getPrizeSuccess fills it just before, and update tests it.
    void keepCodes() {
        const auto& [activity, type, item, count, ios, android] = *_granted;
        showCodes(false, ios, android);
        send(CG_Cdkey_UpdateMessage{activity, {type, item, count}, ios, android}, wholeRun(),
             {.done = [this] { _granted.reset(); }});
    }
    void showCodes(bool canClaim, std::string_view ios, std::string_view android) {
        _claim->enable(canClaim);
        _ios->mytext(ios);
        _android->mytext(android);
    }

    std::optional<SideGiftClaim> _granted;  // until the game server tells that it keeps the codes
    Ref<GameTextField> _ios, _android;
    Ref<Button> _claim;
};
const PanelEntry<H5PrizePanel> entry{"h5PrizePanel", 297};
const ReplyTo<&H5PrizePanel::update> onState;
const ReplyToBuilt<&H5PrizePanel::getPrizeSuccess> onClaim;
const Layouts<GC_Cdkey_UpdateMessage> recorded;

}  // namespace
