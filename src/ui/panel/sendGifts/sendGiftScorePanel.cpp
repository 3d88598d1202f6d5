/*
 * Shows the points that a sent gift has brought as a row of rolling number pictures. A reply with
 * points opens the panel; update() splits them into numbers and gives each one a reel. The claim
 * button is enabled by the end of the first reel and leads back to the gifts panel.
 */
#include "base/clock.h"
#include "manager/link/events.h"
#include "net/message/giftSending.h"
#include "ui/kit/reel.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"

namespace {

std::string numberPicture(int number) { return "sendGifts_sendGiftNum_" + std::to_string(number); }

// Random faces first and the wanted number last, where the reel comes to rest. A random value of
// 0.5 gives 15 faces before it.
std::vector<std::string> stripTo(int number) {
    std::vector<std::string> faces(10 + size_t(randomNumber() * 10));
    for (auto& face : faces) face = numberPicture(1 + int(randomNumber() * 9));
    faces.push_back(numberPicture(number));
    return faces;
}

// Hundreds, and the rest. As there are pictures up to 99 only, more points than that are told digit by digit.
std::vector<int> numbersFor(int points) {
    // 1234 becomes 12 and 34, and 50 becomes 0 and 50; 12345 becomes five single digits.
    if (points < 10'000) return {points / 100, points % 100};
    std::vector<int> digits;
    for (const char digit : std::to_string(points)) digits.push_back(digit - '0');
    return digits;
}

// The points that a gift has brought roll in.
class SendGiftScorePanel final : public BasePanel {
public:
    SendGiftScorePanel() : BasePanel({.panelId = 527, .size = {340, 250}, .picture = "sendGifts_bg3"}) {}

    void update(int points) {
        // Clears the old reels while _reels still holds them. The vector must then be empty, as
        // rollIn() takes the place of a reel from its size.
        clear();
        _reels.clear();
        _row->removeChildren();
        for (const int number : numbersFor(points)) rollIn(number);
        // Two reels take 92 + 80 = 172. Five would take 448, more than ROOM, so the centring below
        // counts 300 instead.
        const double width = STEP * double(_reels.size() - 1) + SIDE;
        fitRow(*_row, ROOM, {width, SIDE});
        _row->x = (frameWidth() - std::min(ROOM, width)) / 2;
    }
    void clear() override {
        for (const auto& reel : _reels) reel->clear();
    }

private:
    static constexpr double SIDE = 80, STEP = 92, ROOM = 300;

    void initChildUI() override {
        text({.at = {0, 32}, .width = 340, .color = Ink::gold, .size = 16, .bold = true, .align = "center"})
            ->mytext("Điểm yêu thương nhận được");
        _row = put(make<View>(), {0, 78});
        _claim = untilTold(button({.at = {0, 190}, .word = "sendGifts_txt3", .background = "button2_blueBtn"}, [this] {
            closePanel();
            LinkManager::toSendGiftsPanel();
        }));
        centreAcross(*_claim);
    }
    void rollIn(int number) {
        const double x = STEP * double(_reels.size());
        _row->inset({x, 0, SIDE, SIDE});
        _reels.push_back(_row->put(make<Reel>(ReelLook{.size = {SIDE, SIDE}}), {x, 0}));
        if (_reels.size() > 1) return _reels.back()->roll(shown, stripTo(number));
        const Call end = [this] { _claim->enable(true); };
        _reels.back()->roll(shown, stripTo(number), end, 0.5);  // the left one ends last
    }

    Ref<View> _row;
    std::vector<Ref<Reel>> _reels;
    Ref<Button> _claim;
};
const PanelEntry<SendGiftScorePanel> entry{"sendGiftScorePanel"};

void showPoints(const GC_Act_BuySend_SendMessage& sent) {
    if (sent.love > 0) openWith(&SendGiftScorePanel::update, sent.love);
}
const GoOnReply<&showPoints> onSent;

}  // namespace
