/*
 * Lays out one strip for each entry of ROWS, with its hours, the items of its gift and a claim
 * button. The hours are only text here; the state reply goes to showStates of the base class, and
 * addClaim is given the activity id of each button. WINDOW supplies the panel id to both the
 * constructor and the reply, so the two stay the same.
 */
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/onlineRewardPanel.h"
#include "util/bagItem.h"

namespace {

constexpr PanelFlags WINDOW{
    .panelId = 81, .isMask = true, .size = {620, 380}, .frame = FrameStyle::gift, .title = "timeLimitGift_panelTitle"};
constexpr struct {
    std::string_view time;
    int giftId, activityId;
} ROWS[]{{"20:30-21:00", 1985, 90020}, {"21:01-21:15 ", 1986, 90021}, {"21:16-21:30", 1987, 90022}};

// Three gifts for those who are online at certain times of the evening.
class TimeLimitGiftPanel final : public OnlineRewardPanel {
public:
    TimeLimitGiftPanel()
        : OnlineRewardPanel(
              WINDOW, {"activity_btnLabel_4", "activity_btnLabel_1", "activity_btnLabel_2", "activity_btnLabel_3"}) {}

private:
    void initChildUI() override {
        text({.at = {0, 50}, .width = frameWidth(), .size = 14, .align = "center"})
            ->mytext("Thời gian hoạt động: mỗi tối từ 20:30 đến 21:30");
        text({.at = {48, 88}, .color = Ink::gold, .size = 14, .bold = true})->mytext("Khung giờ");
        text({.at = {170, 88}, .color = Ink::gold, .size = 14, .bold = true})->mytext("Phần thưởng");
        for (double top = 116; const auto& row : ROWS) {
            inset({28, top, 564, 72});
            text({.at = {44, top + 26}, .size = 14, .bold = true})->mytext(row.time);
            addGift(row.giftId, {170, top + 20});
            addClaim(row.activityId, {505, top + 22}, ButtonUtil::SmallYellow);
            top += 80;
        }
    }
    void addGift(int giftId, Point at) {
        const auto gift = put(make<View>(), at);
        double left = 0;
        for (const auto& item : EquipUtil::parseGift(giftId)) {
            // Keeps what follows the first slash: "a/b" gives "b". Without a slash, find returns
            // npos and adding 1 wraps to 0, so the whole key is used.
            const std::string name = item.imgKey.substr(item.imgKey.find('/') + 1);
            tooltip(*gift->picture("smallProp_" + name, {left, 0}, {32, 32}), itemTip(item), 150);
            const auto count = gift->text({.at = {left + 36, 8}});
            count->mytext(substitute("x {0}", {item.num}));
            // The next icon starts 16 past the end of the count: one that ends at 56 puts it at
            // 72.
            left = count->bounds().right() + 16;
        }
        // The row starts at 170, so a width of 330 ends at 500, just before the claim button at
        // 505.
        fitRow(*gift, 330, {left, 32});
    }
};
const PanelEntry<TimeLimitGiftPanel> entry{"timeLimitGiftPanel"};  // of activity 211, or on Qzone of 250
const ReplyTo<&OnlineRewardPanel::showStates> onStates{WINDOW.panelId};

}  // namespace
