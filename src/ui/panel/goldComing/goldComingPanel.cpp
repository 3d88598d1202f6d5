/*
 * Runs a series of gold draws, one row of goldComingData() for each. The replies for opening and
 * for drawing both pass through setData(), which works out the draw's number, fills in the figures
 * and sets the button, rolling the counter first when gold was won. press() then either buys the
 * first draw from the shop or asks for a later one. _curTimes, _needVip and _isBefore carry the
 * state from reply to press.
 */
#include "data/godWealth.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "net/message/goldComing.h"
#include "runtime/html.h"
#include "ui/common/session.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"
#include "ui/panel/goldComing/numScrollCanva.h"

namespace {

// A few draws of gold: the first is bought, the later ones need a VIP level.
class GoldComingPanel final : public BasePanel {
public:
    GoldComingPanel()
        : BasePanel({.panelId = 283,
                     .isMask = true,
                     .size = {640, 420},
                     .picture = "goldComing_bg",
                     .title = "goldComing_title",
                     .close = {.at = Point{594, -10}}}) {}

    template <class Reply>
    void setData(const Reply& draw) {
        // Escaped because the field reads HTML: a "<" in these texts would otherwise be taken for
        // markup.
        say(*_about, "6", {escapeHtml(draw.from), escapeHtml(draw.until)});
        say(*_left, "5", {draw.left});
        say(*_gold, "2", {draw.gold});
        // With 5 draws in all and 3 left, this gives 2, the draw last made, or 3 in state NEXT,
        // when the window speaks of the coming one. setButton() reads it, so it must be set first.
        _curTimes = GlobalVarData.goldComingTimes - draw.left + (draw.state == WealthDraw::NEXT);
        // Without a row, the figures and _needVip keep their earlier values.
        if (const auto* const row = goldComingData().find(_curTimes)) {
            _needVip = row->needVip;
            say(*_vip, "7", {row->needVip});
            say(*_price, _curTimes == 1 ? "3" : "4", {row->needGold});
            say(*_most, "1", {row->maxGold});
        }
        if (draw.state == WealthDraw::NEXT) _counter->resetNum();
        if (draw.state != WealthDraw::DRAWN || draw.won <= 0) return setButton(draw.state);
        // This state holds while the counter rolls; the callback sets DRAWN once the digits rest.
        setButton(WealthDraw::DRAWN_SHUT);
        _counter->rollTo(draw.won, [this] { setButton(WealthDraw::DRAWN); });
    }

    // resetNum() also ends a running roll, so its callback no longer changes the button.
    void clear() override {
        _needVip = 0;
        _counter->resetNum();
    }

private:
    static void say(GameTextField& field, std::string_view number, std::initializer_list<Value> values) {
        field.myHtmlText(substitute(getString("goldComing_text_" + std::string(number)), values));
    }

    void initChildUI() override {
        const auto line = [this](double left, double top, double width) {
            return text({.at = {left, top}, .width = width, .align = "center"});
        };
        _about = line(40, 56, 560);
        _counter = put(make<NumScrollCanva>(5), {frameWidth() / 2, 115});
        _most = text({.at = {40, 202}, .width = 560, .color = Ink::gold, .size = 15, .bold = true, .align = "center"});
        _button = button({.at = {0, 250}, .background = ButtonUtil::BigActBtn}, [this] { press(); });
        centreAcross(*_button);
        _next = line(40, 308, 560);
        inset({25, 330, 590, 62});
        _gold = line(30, 342, 145);
        _price = line(175, 342, 145);
        _vip = line(320, 342, 145);
        _left = line(465, 342, 145);
        setButton(WealthDraw::NEXT_SHUT);
    }

    // Even states stand before a draw and odd ones after it, which decides the caption. States
    // from NEXT_SHUT upwards disable the button.
    void setButton(int state) {
        _isBefore = state % 2 == 0;
        _button->setIcon2(_isBefore ? "goldComing_btnWord_1" : "goldComing_btnWord_2");
        _button->enable(state < WealthDraw::NEXT_SHUT);
        tooltip(*_button, isBought() ? getString("goldComing_tip") : "");
        // The figures beneath still speak of the draw just made, but another press makes the next one at once.
        const auto* const next = state == WealthDraw::DRAWN ? goldComingData().find(_curTimes + 1) : nullptr;
        // press() compares this with the player's level, so after a draw it must hold the demand
        // of the next one.
        if (next) _needVip = next->needVip;
        _next->mytext(next ? substitute("Lần tới: cần đặt {0} Vàng, VIP {1}", {next->needGold, next->needVip}) : "");
    }
    // True for the first draw while it is still to come; once that is made, _isBefore is false and
    // press() takes the other way.
    bool isBought() const { return _isBefore && _curTimes == 1; }

    void press() {
        if (isBought()) {
            buyShopRow(WealthDraw::FIRST_DRAW_ARTICLE);
            awaitWindow(panelId);  // with what was won
            return closePanel();
        }
        // Tested before sending, so too low a level gives a hint and no request.
        if (static_cast<int>(UserData.vipLv()) < _needVip) return AutoTip::addItem(getString("goldComing_needVip"));
        Session::sendOrAsk(CG_WHEALTH_AWARDMessage{}, CG_OPEN_WHEALTH_PANNALMessage{}, _button->off());
    }

    int _curTimes = 0, _needVip = 0;
    bool _isBefore = true;  // the window speaks of a draw that is still to come
    Ref<NumScrollCanva> _counter;
    Ref<GameTextField> _about, _most, _next, _gold, _price, _vip, _left;
    Ref<Button> _button;
};
// The constructor gives the same number as panelId, so a change must reach both.
constexpr int GOLD_COMING = 283;
const PanelEntry<GoldComingPanel> entry{"goldComingPanel", GOLD_COMING};
const OpenOnReply<&GoldComingPanel::setData<GC_OPEN_WHEALTH_PANNALMessage>> onState;
const ReplyTo<&GoldComingPanel::setData<GC_WHEALTH_AWARDMessage>> onDrawn;

}  // namespace
