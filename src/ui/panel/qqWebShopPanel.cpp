#include "base/settings.h"
#include "net/message/platformEvents.h"
#include "ui/common/session.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/jsUtil.h"

namespace {

using Offers = GC_GROUPON_OPENMessage;
constexpr int ROWS = 3, GIFT = 1950;

// Neither step has an answer of its own.
void earn(const Request& step) { Session::sendThenAsk(step, CG_GROUPON_OPENMessage{}); }

class WebShopRow final : public View {
public:
    explicit WebShopRow(int row) {
        inset({0, 0, 500, 74});
        _link = button({.at = {16, 23}, .word = "webShop_linkBtn", .id = uint32_t(row)}, [row] {
            JSUtil::openURL(setting("web_shop_url"));
            earn(CG_GROUPON_LINKMessage{.row = row});
        });
        put(make<SmallPrizes>(SmallPrizesLook{.background = "common_itemBg", .step = {64, 0}, .room = 260}), {116, 8})
            ->showGift(GIFT);
        _reward = button({.at = {384, 20},
                          .word = "activity_btnGetWord",
                          .background = ButtonUtil::BigYellow,
                          .id = uint32_t(row + ROWS)},
                         [row] { earn(CG_GROUPON_AWARDMessage{.row = row}); });
        update(Offers::CLOSED);
    }
    void update(int state) {
        if (state < Offers::TO_VISIT || state > Offers::CLOSED) return;
        if (state == Offers::CLAIMED) {
            _reward->setIcon2("word_haveReceive");
            if (_reward->enable()) AutoTip::alert(getString("success_getAndInBag"));  // a claim has no other answer
        }
        _link->enable(state == Offers::TO_VISIT);
        _reward->enable(state == Offers::READY);
    }

private:
    Ref<Button> _link, _reward;
};

// Each visit to the platform's shop earns a reward.
class QQWebShopPanel final : public BasePanel {
public:
    QQWebShopPanel()
        : BasePanel({.panelId = 166, .size = {560, 380}, .picture = "webShop_bg", .title = "webShop_title"}) {}

    void open(bool) override { BasePanel::open(); }
    void ask() override { send(CG_GROUPON_OPENMessage{}); }
    void update(const Offers& list) {
        for (const auto& offer : list.offers)
            if (offer.type >= 1 && offer.type <= ROWS) _rows[size_t(offer.type - 1)]->update(offer.state);
    }
    void clear() override {
        for (const auto& row : _rows) row->update(Offers::CLOSED);
    }

private:
    void initChildUI() override {
        text({.at = {30, 52}, .width = 500})->myHtmlText(getString("qq_webShop"));
        for (int row = 1; row <= ROWS; ++row) _rows.push_back(put(make<WebShopRow>(row), {30, 26 + 82.0 * row}));
    }
    std::vector<Ref<WebShopRow>> _rows;
};
const PanelEntry<QQWebShopPanel> entry{"qqWebShopPanel", 247};
const ReplyTo<&QQWebShopPanel::update> onOffers;

}  // namespace
