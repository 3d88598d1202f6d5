/*
 * Shows one gift row for each range of levels and lets the player claim the gift of the range he
 * is in. The position in BANDS ties the parts together: it picks the row, the gift shown there and
 * the gift that claim asks for. Both the state reply and a successful claim end in mark, which
 * labels the player's row and sets the button.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/platformGift.h"
#include "globals/userData.h"
#include "net/message/dayGifts.h"
#include "ui/kit/window.h"
#include "ui/panel/qqMember/privilegeParts.h"

namespace {

struct Band {
    int low, high;
};
constexpr Band BANDS[]{{1, 5}, {6, 10}, {11, 20}, {21, 30}, {31, 45}, {46, 100}};

// Both ends of a band count: level 10 gives index 1 and level 11 gives 2. A level below 1 or above
// 100 gives nothing.
std::optional<size_t> ownBand() {
    for (size_t band = 0; band < std::size(BANDS); ++band)
        if (BANDS[band].low <= UserData.thr366Lv && UserData.thr366Lv <= BANDS[band].high) return band;
    return {};
}

// A gift each day, by the player's level on the 3366 platform.
class Thr366VipPanel final : public BasePanel {
public:
    Thr366VipPanel() : BasePanel({.panelId = 54, .isMask = true, .size = {640, 470}}) {}

    void updata(const GC_Vip_Gift_threeSixInfoMessage& gift) {
        const bool isKnown = gift.status == gift.READY || gift.status == gift.CLAIMED;
        // Without a level, mark runs whatever the status is; as no band matches, it clears the
        // labels and disables the button. With a level, a missing band or an unknown status leaves
        // the display as it was.
        if (UserData.thr366Lv <= 0 || (ownBand() && isKnown)) mark(gift.status == gift.READY);
        _picture->load(ResourcePath.resourcePath + "thr366/decorate.png");
    }
    void getGiftSuccess(const GC_Vip_Get_threeSixGiftMessage&) {
        AutoTip::claimed();
        mark(false);
    }

private:
    void initChildUI() override {
        text({.at = {0, 32}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Quà Hội Viên 3366");
        _picture = put(make<SWFLoader>(), {24, 70});
        _picture->resize(216, 270);
        text({.at = {24, 352}, .width = 216, .color = Ink::faint})->myHtmlText(getString("thr366Vip_tishi"));
        inset({250, 70, 370, 334});
        picture("thr366_grade", {264, 80});
        picture("thr366_reward", {395, 80});
        const auto gifts = dayGiftsFrom(thr366VipData(), DayGift::ofLevel(1));
        for (const Band& band : BANDS) {
            const size_t place = _rows.size();
            _rows.push_back(put(make<DayGiftRow>(substitute("Lv{0}-{1}", {band.low, band.high})),
                                {260, 108 + 48.0 * double(place)}));
            // A band beyond the end of the gift list keeps its row, but without an item.
            if (place < gifts.size()) _rows.back()->updata(gifts[place]->item);
        }
        _claim = untilTold(
            button({.at = {375, 414}, .word = "thr366_getReward", .background = "button_longYellow", .id = 1}, claim));
    }

    void mark(bool waits) {
        const std::string_view label = waits ? "qqBlueVip_label_canGet" : "qqBlueVip_label_haveGet";
        for (size_t band = 0; band < _rows.size(); ++band) _rows[band]->setLabelIcon(band == ownBand() ? label : "");
        _claim->enable(waits && ownBand());
    }
    static void claim() {
        CG_Vip_Get_threeSixGiftMessage request;
        // Bands count from 0 and gift levels from 1, so a player of level 12, in band 2, asks for
        // the gift of level 3.
        if (const auto band = ownBand()) request.giftIds.push_back(DayGift::ofLevel(int(*band) + 1));
        send(request);
    }

    Ref<SWFLoader> _picture;
    std::vector<Ref<DayGiftRow>> _rows;
    Ref<Button> _claim;
};
const PanelEntry<Thr366VipPanel> entry{"thr366VipPanel"};
const ReplyTo<&Thr366VipPanel::updata> onState;
const ReplyTo<&Thr366VipPanel::getGiftSuccess> onGift;

}  // namespace
