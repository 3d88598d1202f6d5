/*
 * Shows a shared watering event: a can to click, the server's and the player's totals, a countdown
 * and a reward box. Opening asks for the state, and update() turns the reply into texts, box
 * picture and clickability. A pour or a box claim sends its own message, and both replies end in
 * refresh() rather than changing figures here.
 */
#include "net/message/watering.h"
#include "ui/common/rewards.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using State = GC_Act_Watering_OpenMessage;
constexpr Prize BOX{Prize::GIFT_BOX, 11240, 1};

class WateringPanel final : public BasePanel {
public:
    WateringPanel()
        : BasePanel({.panelId = 559,
                     .size = {560, 400},
                     .picture = "ActWatering_bg",
                     .title = "ActWatering_title",
                     .close = {"ActWatering_close"}}) {}

    void ask() override { send(CG_Act_Watering_OpenMessage{}); }
    void update(const State& event) {
        const bool isWatering = event.state == State::WATERING;
        _allWaterTxt->mytext(event.allWater.text());
        _myWaterTxt->mytext(std::to_string(event.myWater));
        _timerTxt->prefixText(isWatering ? "灌水时间：" : "领奖时间：");
        // The time arrives in milliseconds and the countdown is given seconds, so 90000 becomes
        // 90.
        _timerTxt->countDown(event.millisecondsLeft / 1000);
        _boxBM->show(event.state == State::BOX_OPENED ? "ActWatering_box_open" : "ActWatering_box");
        // Grey covers just the watering phase. An opened box keeps its colours but takes no click,
        // because _canReceive is true in BOX_READY alone.
        ColorUtil::greyIf(isWatering, *_box);
        _box->handCursor = _canReceive = event.state == State::BOX_READY;
    }
    void poured(const GC_Act_WateringMessage&) { refresh(); }
    void opened(const GC_Act_Watering_RewardMessage& box) {
        showRewards(box.prizes);
        refresh();
    }

private:
    void initChildUI() override {
        _timerTxt = put(make<TimerLabel>(), {30, 46});
        inset({24, 76, 300, 300});
        text({.at = {24, 346}, .width = 300, .color = Ink::faint, .align = "center"})->mytext("Nhấn vào bình để tưới");
        _mc = clip({"WateringEffect", "WateringEffect"}, {174, 210});
        _mc->handCursor = true;
        _mc->onClick([this] { pour(); });
        // Reaching the last frame is what permits the next pour; the server's reply has no part in
        // it.
        _mc->on(Clip::LAST_FRAME, [this] { _isPlay = false; });

        inset({334, 76, 202, 300});
        line(88, Ink::label)->mytext("Cả máy chủ đã tưới");
        _allWaterTxt = line(108, Ink::gold, 26);
        line(160, Ink::label)->mytext("Bạn đã tưới");
        _myWaterTxt = line(180, Ink::plain, 16);
        _box = put(make<View>(), {385, 240});
        _boxBM = _box->picture("ActWatering_box", {}, {100, 100});
        tooltip(*_box, EquipUtil::getBagItemVo(BOX).des);
        _box->onClick([this] {
            if (_canReceive) send(CG_Act_Watering_RewardMessage{});
        });
        line(346, Ink::faint)->mytext("Rương thưởng");
    }
    // Left edge and width match the right-hand inset, so centred text sits in the middle of that
    // box.
    Ref<GameTextField> line(double top, uint32_t color, int size = 12) {
        return text({.at = {334, top}, .width = 202, .color = color, .size = size, .align = "center"});
    }

    // Clicks during the animation are dropped, not queued. If the clip has no "pour" label,
    // _isPlay stays false and each click sends a message.
    void pour() {
        if (_isPlay) return;
        _isPlay = _mc->hasLabel("pour");  // else no last frame would free the can
        _mc->gotoAndPlay("pour");
        send(CG_Act_WateringMessage{});
    }

    bool _isPlay = false, _canReceive = false;
    Ref<GameTextField> _allWaterTxt, _myWaterTxt;
    Ref<TimerLabel> _timerTxt;
    Ref<View> _box;
    Ref<Image> _boxBM;
    Ref<Clip> _mc;
};
const PanelEntry<WateringPanel> entry{"wateringPanel"};
const ReplyTo<&WateringPanel::update> onState;
const ReplyTo<&WateringPanel::poured> onPoured;
const ReplyTo<&WateringPanel::opened> onOpened;

}  // namespace
