/*
 * Offers the same packages of gold in two windows, one with cells side by side and one as a
 * numbered list. Both take their rows from packages(), which joins the table with what the opener
 * knows about the player, and share the wording of goldOf and extraOf. Buying itself happens
 * elsewhere: the buttons lead to LinkManager::toVirtual. The first window also runs a countdown
 * for the bonus time, which the list does not know.
 */
#include "base/seconds.h"
#include "data/recharge.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "manager/link/platform.h"
#include "ui/component/timerLabel.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"

namespace {

// Sets the columns of one window and the rows, stripes and box height of the other.
constexpr int PACKAGES = 5;

// The two flags are equal for the whole list. They are carried in each entry so that a cell can
// draw itself from a single value.
struct Package {
    VirtualMoneyTemplateData row;
    bool hadBuy = false, isBonusTime = false;
};
std::vector<Package> packages(bool hadBuy, bool isBonusTime) {
    std::vector<Package> all;
    for (const auto& row : virtualMoneyData()) all.push_back({row, hadBuy, isBonusTime});
    // The order is turned before places are given out, so on this platform the last table row
    // becomes number 1 and gets the first heap picture.
    if (GameConfig.platform == PlatformParam.FACE_BOOK) std::ranges::reverse(all);
    return all;
}
std::string goldOf(const VirtualMoneyTemplateData& row) {
    return Ink::gold(substitute("{0} Vàng", {row.getWingNumber}));
}
std::string extraOf(const VirtualMoneyTemplateData& row) {
    // Without a gift the text is empty but its line break stays, which keeps the price at the same
    // height in neighbouring cells.
    return row.givingWingNumber > 0 ? Ink::gain(substitute("tặng {0}", {row.givingWingNumber})) : "";
}

class BuyGoldItem final : public View {
public:
    BuyGoldItem() {
        constexpr double WIDTH = 126;
        inset({0, 0, WIDTH, 210});
        _heap = picture("", {23, 22});
        _first = picture("virtualMoney_firstBuy", {-4, -4});
        _bonus = picture("virtualMoney_bonus", {80, -4});
        _terms = text({.at = {0, 108}, .width = WIDTH, .bold = true, .align = "center"});
        const auto buy = button({.at = {0, 172}, .label = "Nạp"}, LinkManager::toVirtual);
        // The width is known once the button has its label: one 80 wide goes to (126 - 80) / 2 =
        // 23.
        buy->x = (WIDTH - buy->width()) / 2;
    }
    void update(const Package& package, int place) {
        // Places count from 0 and the pictures from 1.
        _heap->show(substitute("virtualMoney_goldIcon{0}", {place + 1}));
        _first->visible = !package.hadBuy;
        _bonus->visible = package.isBonusTime;
        _terms->myHtmlText(goldOf(package.row) + "<br>" + extraOf(package.row) + "<br>" +
                           labelValueHtml("Giá: ", package.row.qDian));
    }

private:
    Ref<Image> _heap, _first, _bonus;
    Ref<GameTextField> _terms;
};

// The packages of gold side by side. It is opened with whether the player has bought before, and the bonus time left.
class BuyGoldPanel final : public BasePanel, public Shows<bool, Long> {
public:
    BuyGoldPanel()
        : BasePanel({.panelId = 16,
                     .isMask = true,
                     .size = {720, 400},
                     .picture = "virtualMoney_bg_1",
                     .title = "virtualMoney_panelTitle"}) {}

    // The argument is ignored: the window is opened centred, then moved down by 35, which has to
    // follow the base call that places it.
    void open(bool) override {
        BasePanel::open(true);
        y += 35;
    }
    void show(bool hadBuy, Long bonusMilliseconds) override {
        const int seconds = wholeSeconds(bonusMilliseconds.value());
        // Takes away the heading and clock of an earlier showing, which would otherwise stay when
        // no bonus time is left now.
        endBonus();
        // With 90,000 milliseconds the clock starts at 90 seconds and the packages carry the bonus
        // mark; with 0 there is neither heading, clock nor mark.
        if (seconds > 0) {
            _bonusTime->show("virtualMoney_time");
            _time->countDown(seconds, [this] { endBonus(); });
        }
        _packages->show(packages(hadBuy, seconds > 0));
    }
    void clear() override {
        _packages->show(std::vector<Package>());
        endBonus();
    }

private:
    void initChildUI() override {
        picture("virtualMoney_girl", {-20, -60}, {120, 160});
        _bonusTime = picture("", {250, 56});
        _time = put(make<TimerLabel>(), {410, 58});
        // A step of 134 leaves 8 between cells 126 wide; the fifth ends at 29 + 4 * 134 + 126 =
        // 691, within the 720 of the window.
        _packages = put(make<PagedCells<BuyGoldItem>>(CellGrid{.columns = PACKAGES, .step = {134, 0}}), {29, 105});
        text({.at = {35, 330}, .width = 650, .color = Ink::faint})->myHtmlText(getString("virtualMoney_website"));
    }

    // Serves three cases: before a new showing, on clearing, and when the countdown reaches its
    // end.
    void endBonus() {  // the packages keep their look until the next reply
        _bonusTime->show("");
        _time->clear();
    }

    Ref<Image> _bonusTime;
    Ref<TimerLabel> _time;
    Ref<PagedCells<BuyGoldItem>> _packages;
};
const PanelEntry<BuyGoldPanel> cells{"virtualMoneyPanel"};

class VirtualMoneyItem final : public View {
public:
    VirtualMoneyItem() {
        _terms = text({.at = {12, 10}, .width = 370});
        _first = picture("virtualMoney_firstBuy", {385, 10});
        button({.at = {465, 6}, .label = "Nạp"}, LinkManager::toVirtual);
    }
    // Puts number, price, gold and gift on one line. The bonus flag is not used here.
    void update(const Package& package, int place) {
        _terms->myHtmlText(substitute("{0}.  {1}  {2} {3}", {place + 1, labelValueHtml("Giá: ", package.row.qDian),
                                                             goldOf(package.row), extraOf(package.row)}));
        _first->visible = !package.hadBuy;
    }

private:
    Ref<GameTextField> _terms;
    Ref<Image> _first;
};

// Gives the key of the notice for the platform; platforms not named share the last one. The views
// point to literals, so they stay valid after the return.
std::string_view noticeKey() {
    switch (GameConfig.platform) {
        case PlatformParamState::FACE_BOOK:
            return "virtualMoney_faceBook";
        case PlatformParamState::QQ_YELLOW:
            return "virtualMoney_qqYellow";
        case PlatformParamState::XIN_MA:
            return "virtualMoney_xinMa";
        case PlatformParamState::WEBSITE:
        case PlatformParamState::TGP:
            return "virtualMoney_website";
        default:
            return "virtualMoney_other";
    }
}

// The same packages as a list.
class VirtualMoneyPanel final : public BasePanel, public Shows<bool> {
public:
    VirtualMoneyPanel()
        : BasePanel({.panelId = 369, .isMask = true, .size = {615, 385}, .title = "virtualMoney_panelTitle"}) {}

    // This window is not told of a bonus time, so the flag is passed as false.
    void show(bool hadBuy) override { _packages->show(packages(hadBuy, false)); }

private:
    void initChildUI() override {
        constexpr double LEFT = 25, WIDTH = 565, NOTICE = 100, ROW = 40, LIST = 158;
        inset({LEFT, 46, WIDTH, NOTICE});
        inset({LEFT, LIST, WIDTH, ROW * PACKAGES});
        // Shades every second row, here rows 1 and 3 counted from 0, at 158 + 40 = 198 and 158 +
        // 120 = 278.
        for (int row = 1; row < PACKAGES; row += 2)
            put(PanelBgFactory::createGradualShape(WIDTH, ROW), {LEFT, LIST + ROW * row});
        const auto adviser = picture("panel_npc", {LEFT + 6, 46});
        // The height is the divisor, so scaling waits on there being a picture. One 200 high is
        // halved to fit the notice box.
        if (adviser->picture()) adviser->scale(NOTICE / adviser->height());
        const auto notice = text({.at = {140, 0}, .width = 435});
        notice->myHtmlText(getString(noticeKey()));
        // The height depends on the text, so this follows the setting of it. A notice 60 high
        // starts at 46 + 20 = 66.
        notice->y = 46 + (NOTICE - notice->height()) / 2;
        _packages = put(make<PagedCells<VirtualMoneyItem>>(CellGrid{.rows = PACKAGES, .step = {0, ROW}}), {LEFT, LIST});
        // Fills the list at once, as for a player who has not bought yet, until a later call of
        // show says otherwise.
        show(false);
    }

    Ref<PagedCells<VirtualMoneyItem>> _packages;
};
const PanelEntry<VirtualMoneyPanel> list{"virtualMoueyPanel"};

}  // namespace
