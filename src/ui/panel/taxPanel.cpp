/*
 * Shows the tax levies and sends the player's choice between a normal and a forced one. Each state
 * message refreshes the silver, the counts, the wait and both buttons. The normal levy is governed
 * by a countdown whose tick enables the button and updates the control that clears the wait, while
 * the forced levy depends only on its own count. When a request to clear the tax wait is answered,
 * the countdown is dropped at once, without a new state message.
 */
#include "com/zolt/manager/resourceManager.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "manager/link/home.h"
#include "net/message/cooldown.h"
#include "net/message/tax.h"
#include "ui/component/buttonIcon.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/clearWait.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/window.h"
#include "util/textStyle.h"

namespace {

// One of the two ways to levy. A second press too soon after the first is dropped.
class LevyButton final : public View {
public:
    // The button starts disabled and is enabled from the panel once the state is known.
    LevyButton(CG_Tax_RewardMessage::Kind kind, std::string_view word) : _word(word) {
        _button = put(make<ButtonIcon>(ButtonPictures::named(ButtonUtil::BigBrown),
                                       [this, kind](Button&) {
                                           // The guard is started before the message goes out, so
                                           // further presses are ignored until it is over.
                                           // Resetting it in clear() lets a reopened panel take a
                                           // press at once.
                                           if (!_guard.isOver()) return;
                                           _guard.start();
                                           send(CG_Tax_RewardMessage{.kind = kind});
                                       }),
                      {});
        _button->id = uint32_t(kind);
        enable(false);
    }
    // The picture's name is built from the word and the state: "tax_levy" becomes
    // "tax_levy_default" when on and "tax_levy_disable" when off.
    void enable(bool on) {
        _button->enable(on);
        _button->updateIcons(ResourceManager::getBitmapData(_word + (on ? "_default" : "_disable")), {});
    }
    void tip(std::string_view html, double width = 0) { tooltip(*_button, html, width); }
    void clear() {
        _guard.reset();
        tip("");
    }

private:
    const std::string _word;
    Cooldown _guard{1200};
    Ref<ButtonIcon> _button;
};

// Silver from the player's land: some levies a day with a wait after each, and a few more for tax orders.
class TaxPanel final : public DropInPanel {
public:
    TaxPanel() : DropInPanel({.panelId = 19, .size = {480, 500}, .picture = "panel_bg_2"}, 75) {}

    void update(const GC_Tax_InfoMessage& info) {
        _silver->mytext(substitute(getString("taxGet"), {info.silver}));
        _used->mytext(substitute(getString("taxNum"), {info.used, info.allowed}));
        _forcedUsed->mytext(substitute(getString("taxForceNum"), {info.forcedUsed, info.forcedAllowed}));
        _orders->myHtmlText(substitute("<font face='{0}' size='16'>{1}</font>", {"Arial Black", info.orders}));

        showWait(info);
        _levy->tip(getString("taxSilver"));

        // When the forced levies are used up, the button goes off, its tip is not renewed, and the
        // line below gains a bold notice above the number of orders needed.
        const bool usedUp = info.forcedUsed == info.forcedAllowed;
        _forced->enable(!usedUp);
        if (!usedUp) _forced->tip(substitute(getString("taxUseProp"), {info.orders}), 120);
        const std::string needed = substitute(getString("taxUsePropTip"), {info.ordersNeeded});
        _ordersNeeded->myHtmlText(usedUp ? "<b>" + getString("taxUseUpper") + "</b><br>" + needed : needed);
    }
    // The kind of wait is read from the request that was answered, so clearing some other cooldown
    // leaves this panel alone.
    void onCleared(const GC_Reduce_CDMessage&, const CG_Reduce_CDMessage& asked) {
        if (asked.kind == ConstantType.CD_UP_TYPE_ZHENG_SHOU) speedCdSuccess();
    }

    // Stops the countdown and blanks its label, so that no tick touches the panel between closing
    // and the next state message.
    void clear() override {
        _cdLabel->clear();
        waited();  // what is left to pay for comes with the next answer
        _levy->clear();
        _forced->clear();
    }

private:
    static constexpr double COLUMN = 214, TOP = 62;

    void initChildUI() override {
        // The two columns stand 6 to each side of the middle, so together they span 2 * 214 + 12 =
        // 440. The background reaches 10 further at both ends, which is the 2 * COLUMN + 32 = 460
        // used below.
        const double width = frameWidth(), left = width / 2 - COLUMN - 6, right = width / 2 + 6,
                     foot = frameHeight() - 96, height = foot - TOP - 18, press = TOP + height / 2 - 30;
        centreAcross(*picture("panel_titleBg", {0, -12}));
        centreAcross(*picture("word_panelTitle_tax", {0, -2}));
        picture("tax_icon", {18, 10});

        stretched("panel_taxBg", {12, 12, 13, 13}, {left - 10, TOP - 10, 2 * COLUMN + 32, height + 20});
        for (const double x : {left, right}) put(PanelBgFactory::createGradualShape(COLUMN, height), {x, TOP});
        picture("tax_silverPicture", {left + 47, TOP + 28}, {120, 100});
        picture("tax_scrollPicture", {right + 47, TOP + 28}, {120, 100});
        inset({left - 10, foot, 2 * COLUMN + 32, 74});
        picture("tax_label_1", {left, foot + 6});

        makeLevy({left, press});
        makeForcedLevy({right, press});
        _silver = line({0, foot + 10}, width, true);
        line({left, foot + 34}, 2 * COLUMN + 12, false)->mytext(getString("taxDesc"));
    }
    void makeLevy(Point at) {
        _used = line({at.x, TOP + 14}, COLUMN, true);
        _levy = levyButton(CG_Tax_RewardMessage::NORMAL, "tax_levy", at);
        _cdLabel = put(make<TimerLabel>(), at + Point{62, 50});
        _cdLabel->defaultTextFormat(TextStyle::getTextFormat(0xffffff, 11, false, "left", 4, 0, "Arial Black"));
        TextStyle::addTextFrame(_cdLabel);
        _cdLabel->limit = ConstObject.taxcdTimerLimit;
        // Each tick goes through checkWait, so the levy button comes on during the countdown as
        // soon as the time left falls below the limit.
        _cdLabel->tick = [this] { checkWait(); };
        _cdBtn = put(make<ClearWait>("cancelTaxCD", [] { LinkManager::reduceCd(ConstantType.CD_UP_TYPE_ZHENG_SHOU); }),
                     at + Point{134, 46});
    }
    void makeForcedLevy(Point at) {
        _forcedUsed = line({at.x, TOP + 14}, COLUMN, true);
        _forced = levyButton(CG_Tax_RewardMessage::FORCED, "tax_forceLevy", at);
        // The order icon hangs on the right edge of the forced button, so it can be placed only
        // after levyButton has centred that button in its column.
        const Point order{_forced->x + _forced->width() - 8, at.y - 8};
        picture("tax_orderIcon", order);
        _orders = text({.at = order + Point{26, 2}, .width = 40});
        _ordersNeeded = line(at + Point{0, 50}, COLUMN, false);

        if (GameConfig.platform != PlatformParam.QQ_BLUE) return;
        _forcedUsed->mouseEnabled = true;
        tooltip(*_forcedUsed, getString("blueForceTaxTip1"), 165);
    }
    // Places the button at the column's left edge, then shifts it by half the spare width: a
    // button 94 wide moves (214 - 94) / 2 = 60.
    Ref<LevyButton> levyButton(CG_Tax_RewardMessage::Kind kind, std::string_view word, Point column) {
        const auto levy = untilTold(put(make<LevyButton>(kind, word), column));
        levy->x += (COLUMN - levy->width()) / 2;
        return levy;
    }
    Ref<GameTextField> line(Point at, double width, bool bold) {
        return text({.at = at, .width = width, .size = 11, .bold = bold, .align = "center"});
    }

    // Picks one of three cases in order: no levies left, no wait, or a wait still running. The
    // used-up case comes first, so it wins even if the message also carries seconds.
    void showWait(const GC_Tax_InfoMessage& info) {
        if (info.used == info.allowed) {
            // speedCdSuccess blanks the label and enables the button, so the two lines that
            // disable it and write the notice must come after it.
            speedCdSuccess();
            _levy->enable(false);
            _cdLabel->myHtmlText(getString("taxUseUpper"));
        } else if (info.secondsLeft <= 0) {
            speedCdSuccess();
        } else {
            // A running countdown is restarted only if the message gives more time than it has
            // left, so a refresh with the same or a shorter time does not disturb it.
            if (info.secondsLeft > _cdLabel->leaveTime()) _cdLabel->countDown(info.secondsLeft, [this] { waited(); });
            checkWait();
        }
    }
    // Ends the wait: stops the countdown, empties its label, sets the clearing control to 0 and
    // enables the levy.
    void speedCdSuccess() {
        _cdLabel->clear();
        waited();
        _levy->enable(true);
    }
    void waited() {
        _cdLabel->mytext("");
        _cdBtn->wait(0);
    }
    void checkWait() {  // the last ten minutes don't count
        const int seconds = _cdLabel->leaveTime();
        // The comparison is strict, so with exactly the limit left the button is still disabled.
        // The clearing control gets the full seconds, even while the levy is already possible.
        _levy->enable(seconds < ConstObject.taxcdTimerLimit);
        _cdBtn->wait(seconds);
    }

    Ref<GameTextField> _silver, _used, _forcedUsed, _orders, _ordersNeeded;
    Ref<LevyButton> _levy, _forced;
    Ref<TimerLabel> _cdLabel;
    Ref<ClearWait> _cdBtn;
};
const PanelEntry<TaxPanel> entry{"taxPanel"};
const ReplyTo<&TaxPanel::update> onInfo;
const ReplyTo<&TaxPanel::onCleared> onCleared;

}  // namespace
