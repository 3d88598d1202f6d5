/*
 * Shows three levels of draws in a window with two overlaid views, normal and crazy, of which one
 * is visible at a time. The info reply fills tickets, coins, tabs and crazy state. A press sends a
 * turn request; the reply to a normal turn lowers the ticket count kept here, and both kinds of
 * turn reply redraw the chosen level. The crazy view's visibility doubles as the mode flag, which
 * turn() reads to pick its message. Turn replies are bound twice: to the panel, and to free
 * functions that lead to the result window.
 */
#include "base/number.h"
#include "base/seconds.h"
#include "data/globalDes.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/lotteries.h"
#include "ui/common/winnersNews.h"
#include "ui/component/newsRoll.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/prizeGrid.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/gamble/crazyPacks.h"
#include "ui/panel/gamble/gambleResult.h"
#include "util/textStyle.h"

namespace {

// The way into the crazy view is shown if UserData holds this activity when an info reply comes
// in.
constexpr int CRAZY_ACTIVITY = 326;
// Figures for the description, indexed by level minus one: level 3 reads LEVELS[2], so 2000 and 4.
// The level must lie within 1 to 3.
constexpr struct { int silver, propNum; } LEVELS[]{{500, 1}, {1000, 2}, {2000, 4}};

// Level 1 reads row 2 and level 3 reads row 4. A des1 of "5,100|7|8,20" gives two prizes, {5, 100,
// 1} and {8, 20, 1}; the middle entry has fewer than two parts and is dropped. Without a row the
// list stays empty.
std::vector<Prize> prizesOf(int level) {
    std::vector<Prize> prizes;
    if (const auto* const row = globalDes().find(level + 1))
        for (const auto& pair : splitText(row->des1, "|"))
            if (const auto parts = splitText(pair, ","); parts.size() >= 2)
                prizes.push_back({toInt(parts[0]), toInt(parts[1]), 1});
    return prizes;
}

// Mouse input is off for the clip and its children, so an effect lying over a button does not
// catch the clicks meant for it.
Ref<Clip> addEffect(View& view, std::string_view name, Point at) {
    const auto effect = view.clip({name, "GambleMc"}, at);
    effect->mouseEnabled = effect->mouseChildren = false;
    return effect;
}

// One turn or ten, for the tickets of one of three levels. While a crazy time runs, the turns cost none.
class GamblePanel final : public BasePanel {
public:
    GamblePanel() : BasePanel({.panelId = 30, .isMask = true, .size = {640, 500}, .frame = FrameStyle::notice}) {}

    // The shift follows the base call, so that the base's own placing does not overwrite it.
    void open(bool centred) override {
        BasePanel::open(centred);
        if (centred) y += 20;
    }

    // The tickets are stored before showMode(), because choosing a tab leads to showLevel(), which
    // reads them.
    void update(const GC_Turn_InfoMessage& info) {
        _tickets = info.tickets;
        _packs = {{info.purchases1, info.purchases2, info.purchases3}, info.startTime, info.endTime};
        _coins->show(info.coins);
        // Flags pair with tabs in order, tab1 with level 1; a value other than 1 hides the tab.
        for (size_t i = 0; const int flag : {info.tab1, info.tab2, info.tab3}) _levels.all()[i++]->visible = flag == 1;
        // addGambleMsg() appends, so without this a second info reply would add its notices to the
        // old ones.
        _news->clear();
        addGambleMsg(info.notices);
        _toCrazy->visible = UserData.hasActivity(CRAZY_ACTIVITY);
        _purchases->mytext(
            substitute("Lượt mua còn: {0} / {1} / {2}", {info.purchases1, info.purchases2, info.purchases3}));
        showCrazyState(info.crazy);
        showMode(_crazy->visible);  // the state may have been asked for anew
    }
    // The ticket count is worked out here until the next info reply brings a new list. A ten-turn
    // takes 10, another turn 1, and the count stops at 0, so 7 tickets become 0 after a ten-turn.
    // This must precede gambleSuccess(), whose showLevel() prints the count. A level without a
    // ticket entry changes nothing.
    void turned(const GC_TurnMessage& reply) {
        const GambleTurn& turn = reply.turn;
        if (turn.level >= 1 && turn.level <= std::ssize(_tickets)) {
            int32_t& held = _tickets[static_cast<size_t>(turn.level - 1)].num;
            held = std::max(0, held - (turn.ten == 1 ? 10 : 1));
        }
        if (!_skip->selected()) playOnce(shown, {"GambleShouMc", "GambleMc"}, {.at = Point{120, 245}, .parent = this});
        gambleSuccess(turn);
    }
    // No ticket is taken. The crazy state goes the same way as that of a start message, which also
    // brings back the hand that turn() hid.
    void turnedCrazily(const GC_Turn_CrazyMessage& reply) {
        startCrazyAnmin({reply.crazy});
        gambleSuccess(reply.turn);
    }
    void startCrazyAnmin(const GC_Turn_Crazy_StartMessage& start) {
        showCrazyState(start.crazy);
        _hand->visible = true;
    }

    // initChildUI() ends with this call, so the children must exist by then. Tickets go before
    // showMode(false), so that the level drawn anew finds none and blanks its needs and prizes.
    void clear() override {
        _toCrazy->visible = false;
        _tickets.clear();
        _news->clear();
        showMode(false);
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        inset({20, 34, 446, 70});
        button({.at = {484, 76}, .word = "gamble_storeBtnIcon", .background = ButtonUtil::LongYellow},
               [] { LinkManager::toGambleStorePanel(); });
        // Tabs stand 96 apart, at x 22, 118 and 214. Until an info reply says otherwise, level 1
        // alone is visible.
        for (int level = 1; level <= 3; ++level)
            _levels
                .add(tab({.at = {96.0 * level - 74, 112},
                          .background = "vip_menu_default",
                          .selected = "vip_menu_selected",
                          .word = "gamble_menuWord_" + std::to_string(level)}))
                ->visible = level == 1;
        // The index passed in is ignored, since level() reads the selection from the group itself.
        _levels.chosen = [this](int) { showLevel(); };
        if (Launch.platform == PlatformParam.QQ_BLUE) tooltip(*_levels.all()[1], getString("blueGambleTip1"), 165);
        put(PanelBgFactory::createGradualShape(600, 228), {20, 144});
        _adornment = picture("", {36, 170});
        // Kept in a member because showMode() disables it in crazy mode; the ten-turn button needs
        // no such handle.
        _one = addTurn({250, 186}, "gamble_btnWord_1", ButtonUtil::BigBlueBtn, 0);
        addTurn({400, 180}, "gamble_btnWord_2", ButtonUtil::BigActBtn, 1);
        _skip = put(make<CheckBox>(), {230, 288});
        _skip->htmlText(substitute(getString("zhu_gong_pass_effect"), {"#00FF00"}));
        _description = text({.at = {230, 318}, .width = 380, .color = Ink::faint});
        _prizes = put(makePrizeGrid({.columns = 6, .step = {100, 0}}), {27, 384});
        addNormalView();
        addCrazyView();
        clear();
    }
    // The lambda copies ten, a parameter that is gone by the time of a press: 0 asks for one turn,
    // 1 for ten.
    Ref<Button> addTurn(Point at, std::string_view word, std::string_view background, int ten) {
        const auto made = button({.at = at, .word = word, .background = background}, [this, ten] { turn(ten); });
        tooltip(*made, getString("gambleTooltip"), 150);
        return made;
    }
    void addNormalView() {
        _normal = put(make<View>(), {});
        _news = _normal->put(make<NewsRoll>(NewsRollLook{.lines = 3, .width = 430, .lineHeight = 19.5}), {28, 40});
        _normal->picture("gamble_label_1", {428, 28});
        _normal->picture("gamble_numBg", {490, 42}, {128, 28});
        tooltip(*_normal->picture("gamble_numIcon", {474, 36}, {40, 40}), getString("gamble_money_tips"), 150);
        _coins = _normal->put(make<DigitSlot>(), {520, 46});
        _oneNeed = _normal->text({.at = {222, 230}, .width = 155, .size = 11, .align = "center"});
        _tenNeed = _normal->text({.at = {387, 230}, .width = 155, .size = 11, .align = "center"});
        // A child of _normal, so it is seen when both its own flag and that of the normal view are
        // set.
        _toCrazy = _normal->put(make<View>(), MODE);
        _toCrazy->button({.background = "gamble_btn2Bg"}, [this] { showMode(true); });
        addEffect(*_toCrazy, "GambleOpenMc", {37, 37});
    }
    void addCrazyView() {
        _crazy = put(make<View>(), {});
        _time = _crazy->put(make<TimerLabel>(Ink::plain(getString("crazyCd"))), {34, 42});
        _time->defaultTextFormat(TextStyle::getTextFormat(0xFFB400, 18, true));
        _values = _crazy->text({.at = {34, 76}});
        _purchases = _crazy->text({.at = {474, 46}});
        _crazy->button({.at = MODE, .background = "gamble_btn1Bg"}, [this] { showMode(false); });
        // _packs is read at the press, so purchases and times come from the latest info reply.
        _buy = _crazy->button({.at = {415, 236}, .background = "gamble_buyBtn"},
                              [this] { LinkManager::toCrazyAnminBuyPanel(_packs); });
        _hand = addEffect(*_crazy, "GambleShouMc", {530, 215});
    }

    int level() const { return _levels.selected() + 1; }

    // Normal mode goes to tab 0, level 1, and crazy mode to tab 2, level 3. The title is centred
    // after its picture is set, as the two pictures may differ in width.
    void showMode(bool crazy) {
        _normal->visible = !crazy;
        _crazy->visible = crazy;
        _hand->visible = false;
        _one->enable(!crazy);
        _title->show(crazy ? "gamble_crazyTitle" : "gamble_panelTitle");
        centreAcross(*_title);
        _levels.choose(crazy ? 2 : 0);
    }
    void showLevel() {
        const auto& gives = LEVELS[level() - 1];
        _adornment->show("gamble_adorn_" + std::to_string(level()));
        _description->myHtmlText(substitute(getString("gambleDesc"), {gives.silver, gives.propNum}));
        // Null when the list is too short for the level, as after clear(): with two tickets, level
        // 3 fails the test 3 <= 2. The pointer is not kept beyond this call, because update()
        // replaces the list.
        const auto* const ticket =
            level() <= std::ssize(_tickets) ? &_tickets[static_cast<size_t>(level() - 1)] : nullptr;
        const auto need = [ticket](std::string_view key) {
            return ticket ? substitute(getString(key), {"#F1850E", ticket->name, "#F1850E", ticket->num}) : "";
        };
        _oneNeed->myHtmlText(need("gambleOneNeed"));
        _tenNeed->myHtmlText(need("gambleTenNeed"));
        _prizes->show(ticket ? prizesOf(level()) : std::vector<Prize>());
    }
    // Buying is shut while crazy time is left: at 0 seconds the button is enabled at once, with 90
    // left when the countdown ends.
    void showCrazyState(const CrazyGamble& state) {
        const int seconds = wholeSeconds(state.left.value());
        _values->mytext(
            substitute("Số lần đã quay ở ba cấp: {0} / {1} / {2}", {state.value1, state.value2, state.value3}));
        _buy->enable(seconds == 0);
        _time->countDown(seconds, [this] { _buy->enable(true); });
    }

    // In crazy mode ten is dropped and the message carries the level alone.
    void turn(int ten) {
        _hand->visible = false;
        if (_crazy->visible)
            send(CG_Turn_CrazyMessage{.level = level()});
        else
            send(CG_TurnMessage{.level = level(), .ten = ten});
    }
    void gambleSuccess(const GambleTurn& turn) {
        _coins->show(turn.coins);
        showLevel();
        addGambleMsg(turn.notices);
    }
    void addGambleMsg(const std::vector<WheelRecord>& notices) {
        _news->add(newsOf(notices, {.icon = 16, .html = true}));
    }

    // The buttons into and out of the crazy view share this place, so the switch stays put when
    // the views change.
    static constexpr Point MODE{545, 150};
    std::vector<GambleTicket> _tickets;
    CrazyPacks _packs;
    TabGroup<> _levels;
    Ref<View> _normal, _crazy, _toCrazy;
    Ref<Image> _title, _adornment;
    Ref<NewsRoll> _news;
    Ref<DigitSlot> _coins;
    Ref<Button> _one, _buy;
    Ref<CheckBox> _skip;
    Ref<GameTextField> _oneNeed, _tenNeed, _description, _values, _purchases;
    Ref<TimerLabel> _time;
    Ref<Clip> _hand;
    Ref<PrizeGrid> _prizes;
};
const PanelEntry<GamblePanel> entry{"gamblePanel"};
const ReplyTo<&GamblePanel::update> onInfo;
const ReplyTo<&GamblePanel::turned> onTurn;
const ReplyTo<&GamblePanel::turnedCrazily> onCrazyTurn;
const ReplyTo<&GamblePanel::startCrazyAnmin> onCrazyStart;

// Who has closed the window meanwhile sees what he has won all the same.
void showWon(const GC_TurnMessage& reply) { LinkManager::toGambleResult(GambleResult{reply.turn, false}); }
// The second argument marks a crazy turn; showWon() passes false.
void showWonCrazily(const GC_Turn_CrazyMessage& reply) { LinkManager::toGambleResult(GambleResult{reply.turn, true}); }
const GoOnReply<&showWon> onWon;
const GoOnReply<&showWonCrazily> onWonCrazily;

}  // namespace
