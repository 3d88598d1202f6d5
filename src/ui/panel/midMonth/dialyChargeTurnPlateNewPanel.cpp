/*
 * Runs a wheel of ten slots on which the player uses up his turns. A click asks the server for a
 * draw, the reply names the slot, and the prizes appear only when the pointer has stopped. The
 * number of turns is never counted down here but asked for after each draw or refusal. While a
 * draw is under way _animated bars another, and each way out of it passes through release.
 */
#include "data/luckyWheel.h"
#include "manager/link/platform.h"
#include "net/message/turnPlate.h"
#include "ui/common/rewards.h"
#include "ui/common/winnersNews.h"
#include "ui/component/newsRoll.h"
#include "ui/kit/pointerWheel.h"
#include "ui/kit/window.h"
#include "ui/panel/midMonth/pointerWheelPanel.h"

namespace {

// The newer wheel of daily recharges. Its prizes are booked with those of the lamp wheels, when the reply arrives.
class DialyChargeTurnPlateNewPanel final : public PointerWheelPanel {
public:
    DialyChargeTurnPlateNewPanel()
        : PointerWheelPanel(
              {.panelId = 223, .isMask = true, .size = {480, 620}, .close = {ButtonUtil::LuckClose, Point{420, 90}}}) {}

    void update(const GC_GET_LUCK_INFOMessage& state) {
        _news->update(newsOf(state.records));
        tooltip(*_luck,
                "1. Mỗi ngày miễn phí 1 lần quay, làm mới lúc 0h.<br>"
                "2. Mỗi lần nạp 100 Vàng, được thêm 1 lần quay (không tính Vàng khuyến mãi).",
                200);
        showSpins(state.turns);
    }
    void showResult(const GC_Turntable_RandomMessage& won) {
        send(CG_GET_LUCK_INFOMessage{});  // how many turns are left
        // Holds its own copy of the prizes, because it may run long after the message is gone, at
        // the end of the spin.
        const auto present = [this, prizes = won.itemList] {
            release();
            if (!prizes.empty()) showRewards(prizes);
        };
        // The pointer can show just one slot. With no position or several, the prizes are
        // presented at once without a spin.
        if (won.positionList.size() != 1) return present();
        // Set again although the click has done so, because clear may have released the wheel
        // between request and reply.
        _animated = true;
        _luck->mouseEnabled = _luck->mouseChildren = false;
        _wheel->spin(shown, won.positionList[0], present);
    }
    void clear() override {
        _wheel->reset();
        _news->clear();
        tooltip(*_luck, "");
        // Without this, a panel closed during a spin would open again with its button dead.
        release();
    }

private:
    static constexpr Point MIDDLE{240, 300};

    void updateBg() override {
        _bgBox = make<Container>();
        // The circle is 440 wide, so moving it by half of that puts its centre on MIDDLE, where
        // the wheel turns.
        _bgBox->addChild(picture("turnPlateNew_CircleBg", MIDDLE + Point{-220, -220}, {440, 440}));
    }
    void initChildUI() override {
        const WheelLook look{
            .slots = 10, .pointer = {"Arrow", "turnPlateNew"}, .sector = "turnPlateNew", .lampRadius = 202};
        _wheel = put(make<PointerWheel>(look), MIDDLE);
        // A prize goes to the slot of its codeId, whatever its place in the table.
        for (const auto& row : firstChargeTurnPlateData()) _wheel->fill(row.codeId, row, row.itemColor);
        _luck = button({.label = "Quay"}, [this] { askForDraw(); });
        // Centred by its own size, which is known only once the button has been made.
        _luck->moveTo(MIDDLE + Point{-_luck->width() / 2, -_luck->height() / 2});

        picture("turnPlateNew_infoBg", {20, 528}, {440, 88});
        _news =
            put(make<NewsRoll>(NewsRollLook{.lines = 1, .width = 415, .lineHeight = 32, .moveSeconds = 1}), {32, 533});
        centreAcross(*picture("turnPlateNew_titleBg", {0, 40}));
        button({.at = {330, 572}, .word = "turnPlateNew_charge", .background = ButtonUtil::CentreActBtn},
               [] { LinkManager::toVirtual(); });
        _spins = text({.at = {34, 572}, .color = Ink::gold, .size = 14, .bold = true});
        text({.at = {34, 593}, .color = Ink::faint})->mytext("Nạp 100 Vàng: thêm 1 lượt");
        // Shows 0 turns until the first state arrives.
        showSpins(0);
    }

    void askForDraw() {
        // Tests and sets in one step: the first click gets false and goes on, and a second gets
        // true and sends nothing.
        if (std::exchange(_animated, true)) return;
        _wheel->unlight();
        // A refusal brings no spin that could release the button, so it has to be done here.
        const auto refused = [this] {
            release();
            send(CG_GET_LUCK_INFOMessage{});  // it may have been used up
        };
        send(CG_Turntable_RandomMessage{}, shown, {.refused = refused});
    }
    void release() {
        _animated = false;
        _luck->mouseEnabled = _luck->mouseChildren = true;
    }
    void showSpins(int left) { _spins->mytext("Lượt quay còn: " + std::to_string(left)); }

    bool _animated = false;  // from the click to the end of the spin
    Ref<PointerWheel> _wheel;
    Ref<Button> _luck;
    Ref<NewsRoll> _news;
    Ref<GameTextField> _spins;
};
const PanelEntry<DialyChargeTurnPlateNewPanel> entry{"dialyChargeTurnPlateNewPanel"};
const ReplyTo<&DialyChargeTurnPlateNewPanel::update> onState;
const ReplyTo<&DialyChargeTurnPlateNewPanel::showResult> onDrawn;

}  // namespace
