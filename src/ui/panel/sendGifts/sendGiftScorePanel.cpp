#include "base/clock.h"
#include "manager/link/events.h"
#include "net/message/giftSending.h"
#include "ui/kit/reel.h"
#include "ui/kit/window.h"

namespace {

std::string numberPicture(int number) { return "sendGifts_sendGiftNum_" + std::to_string(number); }

std::vector<std::string> stripTo(int number) {
    std::vector<std::string> faces(10 + size_t(randomNumber() * 10));
    for (auto& face : faces) face = numberPicture(1 + int(randomNumber() * 9));
    faces.push_back(numberPicture(number));
    return faces;
}

// The points that a gift has brought roll in as two numbers: hundreds, and the rest.
class SendGiftScorePanel final : public BasePanel {
public:
    SendGiftScorePanel() : BasePanel({.panelId = 527, .size = {340, 250}, .picture = "sendGifts_bg3"}) {}

    void update(int points) {
        _right->roll(shown, stripTo(points % 100));
        _left->roll(
            shown, stripTo(points / 100), [this] { _claim->enable(true); }, 0.5);
    }
    void clear() override {
        _left->clear();
        _right->clear();
    }

private:
    void initChildUI() override {
        text({.at = {0, 32}, .width = 340, .color = Ink::gold, .size = 16, .bold = true, .align = "center"})
            ->mytext("Điểm yêu thương nhận được");
        _left = reel({84, 78});
        _right = reel({176, 78});
        _claim = untilTold(button({.at = {0, 190}, .word = "sendGifts_txt3", .background = "button2_blueBtn"}, [this] {
            closePanel();
            LinkManager::toSendGiftsPanel();
        }));
        centreAcross(*_claim);
    }
    Ref<Reel> reel(Point at) {
        inset({at.x, at.y, 80, 80});
        return put(make<Reel>(ReelLook{}), at);
    }

    Ref<Reel> _left, _right;
    Ref<Button> _claim;
};
const PanelEntry<SendGiftScorePanel> entry{"sendGiftScorePanel"};

void showPoints(const GC_Act_BuySend_SendMessage& sent) {
    if (sent.love > 0) openWith(&SendGiftScorePanel::update, sent.love);
}
const GoOnReply<&showPoints> onSent;

}  // namespace
