/*
 * Shows one window in two modes, each with its own pictures, text and gift, and lets the player
 * claim that gift. A call to show() fixes the mode and draws its content; a list reply then goes
 * through update(), which finds the activity id and switches the button on only for a ready state.
 * A click sends that id in the request that belongs to the mode, and a successful claim switches
 * the button off again. The mode is the state that these steps share, so it has to be right before
 * a list is read.
 */
#include "base/number.h"
#include "data/textPieces.h"
#include "net/message/festivalGift.h"
#include "net/message/platformGifts.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"

namespace {

enum Mode { FEEDBACK, TIME_LIMIT };
struct Content {
    std::string_view title, corner, label, description;
    int giftId;
};
// Indexed by Mode, so the rows must keep the order of the enumerators: FEEDBACK is 0 and
// TIME_LIMIT is 1.
constexpr Content CONTENTS[]{
    {"aprilGift_panelTitle_1", "", "",
     "活动期间，登录游戏即可领取回馈礼包，每天可获得一个，可领4天。 <br>活动时间：10月20日11:00-10月23日23:59 </b>",
     3637},
    {"timelimitTwo_panelTitle_1", "timelimitTwo_label_1", "timelimitTwo_label_2",
     "<b> 12月11日---12月13日期间，每天的20:00—20:30登录即可领奖</b>", 1734}};

// A gift for logging in: once a day, or within half an hour of each evening.
class GeneralGiftPanel final : public BasePanel, public Shows<int> {
public:
    GeneralGiftPanel() : BasePanel({.panelId = 148, .isMask = true, .size = {520, 330}, .picture = "aprilGift_bg5"}) {}

    void show(int mode) override {
        // The number is used as an index into CONTENTS below, so anything but 0 or 1 is dropped
        // and the window stays as it was.
        if (mode != FEEDBACK && mode != TIME_LIMIT) return;
        _mode = Mode(mode);
        // updateView() only adds children, so without this a second call would draw over the
        // first.
        clear();
        updateView(CONTENTS[mode]);
    }
    template <class List>
    void update(const List& list) {  // by the rule of the mode that is shown, whichever list it is
        constexpr int TIME_LIMIT_ACTIVITY = 90016, READY = 2;
        const TextPieces pieces(list.states, ',');
        // Stays 0 when no usable entry is found, which keeps the button off.
        int state = 0;
        if (_mode == TIME_LIMIT) {
            _activityId = TIME_LIMIT_ACTIVITY;
            state = toInt(pieces[0]);
        }
        // The mode is part of the condition, so TIME_LIMIT skips the loop. The first entry with
        // both an id and a state wins: "x,12:2,13:1" passes over "x", takes id 12 with state 2,
        // and never reaches 13.
        for (size_t i = 0; _mode == FEEDBACK && i < pieces.size(); ++i) {
            const TextPieces pair(pieces[i], ':');
            if (pair.size() < 2) continue;
            _activityId = toInt(pair[0]);
            state = toInt(pair[1]);
            break;
        }
        _claim->enable(state == READY);
    }
    template <class Grant>
    void getRewardSuccess(const Grant&) {
        AutoTip::claimed();
        _claim->enable(false);
    }
    void clear() override { _content->removeChildren(); }

private:
    void initChildUI() override {
        _content = put(make<View>(), {});
        _claim = untilTold(button({{0, 278}, "activity_btnGetWord", ButtonUtil::SmallActBtn}, [this] {
            if (_mode == FEEDBACK)
                send(CG_Brush_RewardMessage{_activityId});
            else
                send(CG_Online_RewardMessage{_activityId});
        }));
        centreAcross(*_claim);
    }
    void updateView(const Content& content) {
        centreAcross(*_content->picture(content.title, {0, -10}));
        _content->picture(content.corner, {-24, 14});
        centreAcross(*_content->picture(content.label, {0, 244}));
        _content->text({.at = {0, 58}, .width = frameWidth(), .align = "center"})->myHtmlText(content.description);

        // Added before the prizes so that the stands lie behind them. They share the origin of the
        // row and, once showGift() has filled it, its scale, so the coordinates of a cell can be
        // used for its stand directly.
        const auto bottoms = _content->put(make<View>(), {frameWidth() / 2, 116});
        const RewardLook look{.step = {95, 0},
                              .centred = true,
                              .keys = {"activity_equipBg_default", "activity_equipBg_over"},
                              .room = 480};
        const auto prizes = _content->put(make<RewardRow>(look), {bottoms->x, bottoms->y});
        prizes->showGift(content.giftId);
        bottoms->scale(prizes->scaleX);
        for (const auto& cell : prizes->cells) {
            cell->bgVisible(false);
            bottoms->picture("aprilGift_itemBottom", {cell->x - 10, cell->y + 92});
        }
    }

    Mode _mode = FEEDBACK;
    int _activityId = 0;
    Ref<View> _content;
    Ref<Button> _claim;
};
const PanelEntry<GeneralGiftPanel> entry{"generalGiftPanel"};
const ReplyTo<&GeneralGiftPanel::update<GC_Brush_ListMessage>> onFeedbackList;
const ReplyTo<&GeneralGiftPanel::update<GC_Online_ListMessage>> onTimeLimitList;
const ReplyTo<&GeneralGiftPanel::getRewardSuccess<GC_Brush_RewardMessage>> onFeedbackGift;
const ReplyTo<&GeneralGiftPanel::getRewardSuccess<GC_Online_RewardMessage>> onTimeLimitGift;

}  // namespace
