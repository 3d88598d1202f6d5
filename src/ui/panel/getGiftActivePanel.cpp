/*
 * Offers the gift for one of two platform services, picked by the string that show() gets. _gift
 * points at one of two constant rows, which supply the pictures, note, prizes, link action and the
 * code that replies are matched against. The link runs the row's action and closes the window,
 * while the claim button sends a request whose reply ends in update().
 */
#include "base/settings.h"
#include "net/message/fastPay.h"
#include "net/message/platformGifts.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftShelf.h"
#include "util/jsUtil.h"

namespace {

struct ServiceGift {
    std::string_view prefix;  // of its pictures
    // giftCode goes out with a claim and is compared in update(); giftId picks what the prize
    // shelf shows.
    int giftCode, giftId;
    std::string_view note;
    // A plain function pointer, so the lambdas in the rows below can capture nothing.
    void (*join)();
};
constexpr ServiceGift TENPAY{"tenpayGift_", 1014, 1307,
                             "注：礼包需通过本页面开通财付通快捷支付方可获得，活动期间仅可领取一次！",
                             [] { send(CG_FastPay_InfoMessage{.kind = 1}); }};
constexpr ServiceGift QQ_RED{"qqRedGift_", 1016, 1221, "", [] { JSUtil::openURL(setting("qq_show_pay_url")); }};

// A gift for joining a service of the platform.
class GetGiftActivePanel final : public BasePanel, public Shows<std::string> {
public:
    GetGiftActivePanel() : BasePanel({.panelId = 91, .isMask = true, .size = {520, 380}}) {}

    // A type other than "tenpay" falls to QQ_RED. Picture names are joined from the prefix:
    // "tenpayGift_" and "title" give "tenpayGift_title".
    void show(std::string type) override {
        _gift = type == "tenpay" ? &TENPAY : &QQ_RED;
        const std::string prefix(_gift->prefix);
        _title->show(prefix + "title");
        centreAcross(*_title);
        _label->show(prefix + "label");
        centreAcross(*_label);
        _link->setIcon2(prefix + "btn");
        _note->mytext(_gift->note);
        _prizes->showGift(_gift->giftId);
    }
    void update(const GC_NewAct_InfoMessage& reply) {
        if (reply.giftCode != _gift->giftCode) return;
        const bool isClaim = reply.operation == CG_NewAct_InfoMessage::CLAIM;
        // The reply to a claim counts as taken without a look at its state field; other operations
        // show the state they bring.
        _claim->state(isClaim ? ClaimState::TAKEN : reply.state);
        if (isClaim) AutoTip::claimed();
    }

private:
    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(484, 240), {18, 42});
        _title = picture("", {0, -10});
        _label = picture("", {0, 56});
        _link = button({.at = {0, 100}, .background = "tenpayGift_btn"}, [this] {
            _gift->join();
            closePanel();
        });
        _prizes = put(makeGiftShelf(), {frameWidth() / 2, 165});
        const ClaimLook look{.background = ButtonUtil::SmallActBtn, .ready = "activity_btnGetWord"};
        const auto claim = [this] { send(CG_NewAct_InfoMessage{_gift->giftCode, CG_NewAct_InfoMessage::CLAIM}); };
        _claim = untilTold(put(make<ClaimButton>(look, claim), {0, 292}));
        centreAcross(*_link);
        centreAcross(*_claim);
        _note = text({.at = {30, 334}, .width = 460, .color = Ink::lacking, .align = "center"});
    }

    // Set from the start, so update() can compare codes even before show(). The rows live as long
    // as the program, so the pointer stays valid.
    const ServiceGift* _gift = &QQ_RED;
    Ref<Image> _title, _label;
    Ref<RewardRow> _prizes;
    Ref<Button> _link;
    Ref<ClaimButton> _claim;
    Ref<GameTextField> _note;
};
const PanelEntry<GetGiftActivePanel> entry{"getGiftActivePanel"};
const ReplyTo<&GetGiftActivePanel::update> onState;

}  // namespace
