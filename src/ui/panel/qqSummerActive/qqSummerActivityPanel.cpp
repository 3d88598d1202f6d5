#include "data/gift.h"
#include "net/message/platformEvents.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"

namespace {

constexpr int GIFT_LIST[]{1361, 1362, 1363};

class QQSummerActiveItem final : public View {
public:
    explicit QQSummerActiveItem(size_t place) : _giftId(GIFT_LIST[place]) {
        constexpr double WIDTH = 170;
        inset({0, 0, WIDTH, 224});
        picture(substitute("qqSummer_gift_{0}", {place}), {35, 12}, {100, 100});
        const ClaimLook look{.background = "qqSummer_getBtn", .ready = "qqSummer_getIcon"};
        _claim = put(make<ClaimButton>(look, [this] { send(CG_Get_RwardMessage{.conDay = _conDay}); }), {0, 120});
        _claim->x = (WIDTH - _claim->width()) / 2;
        if (const auto* const gift = gifBoxData().find(_giftId))
            text({.at = {8, 162}, .width = WIDTH - 16, .align = "center"})->myHtmlText(gift->des);
    }
    void upData(const GC_Find_Rward_ListMessage& list) {
        for (const auto& gift : list.gifts) {
            if (gift.giftId != _giftId) continue;
            _conDay = gift.conDay;
            _claim->state(gift.status);
        }
    }
    void enable(bool on) { _claim->enable(on); }
    void granted(int conDay) {
        if (conDay != _conDay) return;
        AutoTip::addItem(getString("success_getAndInBag"));
        _claim->granted();
    }

private:
    const int _giftId;
    int _conDay = 0;
    Ref<ClaimButton> _claim;
};

// Gifts for logging in on one, three and five days in a row.
class QQSummerActivityPanel final : public BasePanel {
public:
    QQSummerActivityPanel()
        : BasePanel({.panelId = 103,
                     .isMask = true,
                     .size = {600, 430},
                     .picture = "qqSummer_panelBg",
                     .close = {"qqSummer_closeBtn"}}) {}

    void updata(const GC_Find_Rward_ListMessage& list) {
        for (const auto& item : _items) item->upData(list);
    }
    void getAwardSuccess(const GC_Get_RewardMessage& claim) {
        for (const auto& item : _items) item->granted(claim.conDay);
    }

private:
    void initChildUI() override {
        text({.at = {0, 28}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Quà Đăng Nhập Mùa Hè");
        for (size_t place = 0; place < std::size(GIFT_LIST); ++place)
            _items.push_back(untilTold(put(make<QQSummerActiveItem>(place), {33 + 182.0 * double(place), 70})));
        text({.at = {33, 310}, .width = 534, .leading = 6})
            ->myHtmlText(
                "1. Đăng nhập 1 ngày nhận quà trị giá 5 QB, 3 ngày liên tiếp nhận quà 20 QB, 5 ngày liên tiếp nhận quà "
                "50 QB.<br>2. Mỗi phần quà đăng nhập, mỗi người chỉ nhận một lần.<br>"
                "3. Hoạt động diễn ra từ <b>2013.7.10</b> đến <b>2013.7.16</b>.");
    }
    std::vector<Ref<QQSummerActiveItem>> _items;
};
const PanelEntry<QQSummerActivityPanel> entry{"qqSummerActivityPanel"};
const ReplyTo<&QQSummerActivityPanel::updata> onGifts;
const ReplyTo<&QQSummerActivityPanel::getAwardSuccess> onClaim;

}  // namespace
