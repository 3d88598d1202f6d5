/*
 * Lets the player roll experience for five elements and plays the results on a pentagon. A roll's
 * reply fills _selectedList; then a light circles to the first result and the rest follow with
 * pauses, or large rolls appear summed up. Whatever the path, finish() ends the show, redraws from
 * RoleData, frees the buttons and announces new skills. While _selectedList holds results, the
 * figures lag behind RoleData on purpose, and informed() respects that.
 */
#include <deque>

#include "com/zolt/utils/gameTimer.h"
#include "data/roleSkill.h"
#include "globals/globalVarData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/lordGrowth.h"
#include "net/newestState.h"
#include "ui/component/bar.h"
#include "ui/component/tickBox.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/panel/common/wuXingItem.h"
#include "ui/panel/wuXing/newSkillOpenShowPanel.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/lordForms.h"
#include "util/numUtil.h"
#include "util/utils.h"

namespace {

constexpr double TIME_SCAPE = 80, RESULT_PAUSE = 500;  // milliseconds
constexpr int LAPS = 5, HUNDRED_VIP = 4, METAL = 11;
// Ten results still appear one after the other; from eleven on they are merged.
constexpr size_t MOST_SHOWN_SINGLY = 10;

struct Element {
    int key;
    Point at;
    std::string_view bonus;
};
// Listed by rising key. The bonus texts are built in this order and later addressed by the same
// index.
constexpr std::array<Element, 5> ELEMENTS{{{11, {215, 48}, "zhu_gong_attackSpeed_addition"},
                                           {12, {340, 330}, "zhu_gong_attackPhical_addition"},
                                           {13, {394, 156}, "zhu_gong_nature_addition"},
                                           {14, {90, 330}, "zhu_gong_blood_addition"},
                                           {15, {36, 156}, "zhu_gong_attackMagic_addition"}}};
// Clockwise from the top by the positions above: top, right, lower right, lower left, left.
constexpr std::array<int, 5> TURNING_ORDER{11, 13, 12, 14, 15};

// One element on the pentagon, as far as the player has been shown it.
class WuXingLevel final : public View {
public:
    WuXingLevel() {
        _sign = put(make<WuXingItem>(), {10, 0});
        _exp = put(make<Bar>("fiveAttribute_expBar", "fiveAttribute_expBarBg"), {0, 104});
    }

    // Also records the level, which showResult() compares with the next result to detect a rise.
    void show(const WuXingBean& element) {
        _level = element.lv;
        _sign->update(element);
        const int need = HeroUtil::getWuXingExpTotal(element.lv);
        _exp->update(element.exp, need);
        _exp->text(substitute("{0}/{1}", {element.exp, need}));
    }
    void shine(bool on) { ColorUtil::ringIf(on, *_sign, Ink::gold, 18, 18); }
    int level() const { return _level; }

private:
    int _level = 0;
    Ref<WuXingItem> _sign;
    Ref<Bar> _exp;
};

// Rolls experience for the lord's five elements. The rolls are booked when they arrive; here they are only shown.
class WuXingPanel final : public DropInPanel, public Shows<> {
public:
    WuXingPanel()
        : DropInPanel({.panelId = 99, .size = {760, 500}, .picture = "panel_bg", .title = "fiveAttribute_wuxingD"}) {}

    void show() override { upDataWuxingLve(); }
    // Goes through finish(), so an interrupted show is dropped but new skills are still announced.
    void clear() override { finish(); }

    void informed(const GC_GET_WXINFOMessage& state) {
        // Redrawing in the middle of a show would reveal results still waiting and enable the
        // buttons too early. The cost is updated in either case.
        if (_selectedList.empty()) upDataWuxingLve();
        showCost(state.costKey, state.held);
    }

    // With the panel closed there is nothing to animate, so just the new skills are announced.
    void startTurning(const GC_WX_RANDOMMessage& roll) {
        if (!isOpened) return showNewSkillOpenPanel();
        // Results left from an earlier roll are shown at once, before the new ones, so levels do
        // not step back. The exchange leaves the list empty for the new roll.
        for (const auto& result : std::exchange(_selectedList, {})) showResult(result);
        // Stops the turning or pause of the earlier roll, whose callback would otherwise run on
        // the new list.
        _showing.end();
        // Unknown keys are dropped here: turn() would circle without ever meeting one, and
        // showResult() would throw on it.
        for (const auto& result : roll.elements)
            if (_figures.contains(result.wuXingKey)) _selectedList.push_back(result);
        showCost(roll.costKey, roll.held);
        if (_selectedList.empty()) return finish();

        enableButtons(false);
        if (_selectedList.size() > MOST_SHOWN_SINGLY) return showMerged();
        if (_checkbox->selected()) return showNext();
        _steps = 0;
        // Reset for each roll, because turn() lengthens the delay as it goes.
        _timer.delay = TIME_SCAPE;
        _timer.start(_showing, [this] { turn(); });
    }

private:
    void initChildUI() override {
        picture("fiveAttribute_bg", {20, 38}, {500, 444});
        picture("fiveAttribute_wuxingX", {32, 46});
        inset({528, 38, 212, 444});
        picture("fiveAttribute_wuxingc", {540, 48});
        double y = 82;
        for (const auto& element : ELEMENTS) {
            _figures[element.key] = put(make<WuXingLevel>(), element.at);
            // Element keys run from 11 and picture numbers from 1, so key 13 uses "role_3".
            picture("role_" + std::to_string(element.key - METAL + 1), {540, y}, {20, 20});
            // The exchange hands over the current y and moves it down 36 for the next row; the
            // picture above must therefore be placed first.
            _bonuses.push_back(text({.at = {564, std::exchange(y, y + 36)}, .width = 172, .size = 11, .leading = 1}));
        }
        text({.at = {556, 280}, .width = 150, .color = Ink::faint, .size = 11})
            ->myHtmlText(getString("zhu_gong_system_prompt"));

        using Roll = CG_WX_RANDOMMessage;
        const auto add = [this](Roll::Kind kind, double top, std::string_view word, std::string_view ground) {
            const auto made = button({{0, top}, word, ground, uint32_t(kind)}, [this, kind] {
                send(Roll{kind}, wholeRun(), {.until = _rolling.off()});  // each makes the next one dearer
            });
            // Centred on x = 270, which is possible only once the button exists and its width is
            // known.
            made->x = 270 - made->width() / 2;
            _buttons.push_back(made);
            _rolling.add(*made);
        };
        add(Roll::ONCE, 266, "fiveAttribute_playOneTimeLabel", "button_blueBtn");
        add(Roll::TEN, 228, "fiveAttribute_playTenTimeLabel", "button_blueBtn");
        // Has to be added last: upDataWuxingLve() shows or hides the button at the back of
        // _buttons by VIP level.
        add(Roll::HUNDRED, 190, "fiveAttribute_playHundredTimeLabel", "button_yellowBtn");
        _costShow = text({.at = {170, 302}, .width = 200, .height = 18, .size = 11, .align = "center"});
        _propNumTxt = text({.at = {170, 320}, .width = 200, .size = 11, .align = "center"});
        _checkbox = put(make<CheckBox>(), {212, 450});
        _checkbox->htmlText(substitute(getString("zhu_gong_pass_effect"), {"#f0bd48"}));
    }

    void upDataWuxingLve() {
        enableButtons(true);
        _buttons.back()->visible = UserData.vipLv() >= HUNDRED_VIP;
        for (size_t i = 0; i < ELEMENTS.size(); ++i) {
            const int key = ELEMENTS[i].key;
            // An element the player has no entry for is drawn from a bean holding just its key.
            _figures[key]->show(RoleData.wuXing.contains(key) ? RoleData.wuXing[key] : WuXingBean{key});
            // The bonus of key 11 is shown as it is, the others as tenths: 35 becomes 3.5.
            const double bonus = HeroUtil::getWuXingBuffNum(key) * (key == METAL ? 1 : 0.1);
            _bonuses[i]->myHtmlText(substitute(getString(ELEMENTS[i].bonus), {Ink::gain(Utils::formatNum(bonus))}));
        }
    }

    void showCost(int costKey, int held) {
        // When takes() refuses the state, both lines keep what they show.
        if (!_costs.takes()) return;
        // A key beyond the table falls back to the highest cost row; if that is missing too, the
        // cost line is blank.
        const auto* row = wuXingCost().find(wuXingCost().has(costKey) ? costKey : GlobalVarData.max_WuXing_Cost_Key);
        _costShow->myHtmlText(
            row ? substitute(getString("zhu_gong_cost"),
                             {EquipUtil::getBagItemVo({row->itemType, row->itemId, 1}).name, row->costNum})
                : "");
        _propNumTxt->myHtmlText(substitute(getString("zhu_gong_propNum"), {held}));
    }

    void enableButtons(bool on) {
        for (const auto& one : _buttons) one->enable(on);
    }
    void shineOn(int key) {
        for (const auto& [own, figure] : _figures) figure->shine(own == key);
    }

    // Runs at least five full laps, then stops at the first result's element. For key 12, third in
    // the order, that is at _steps = 27. Each lap adds 80 ms to the delay: 80 in the first, 400 in
    // the fifth, 480 in the sixth.
    void turn() {
        const int key = TURNING_ORDER[_steps % TURNING_ORDER.size()];
        if (_steps >= LAPS * TURNING_ORDER.size() && key == _selectedList.front().wuXingKey) {
            _timer.stop();
            return showNext();
        }
        shineOn(key);
        if (++_steps % TURNING_ORDER.size() == 0) _timer.delay += TIME_SCAPE;
    }

    // Expects a non-empty list. Only the first result is preceded by the turning light; three
    // results appear 500 ms apart, and finish() comes together with the third.
    void showNext() {
        showResult(_selectedList.front());
        _selectedList.pop_front();
        if (_selectedList.empty())
            finish();
        else
            after(_showing, RESULT_PAUSE, [this] { showNext(); });
    }

    // Adds up the experience per element and keeps level and progress of the last result. Gains of
    // 20 at level 3 and 30 at level 4 become one result with +50 at level 4. This relies on the
    // roll listing its results in the order they happened.
    void showMerged() {
        std::map<int, ElementRoll> merged;
        for (ElementRoll result : _selectedList) {
            result.addExp += merged[result.wuXingKey].addExp;
            merged[result.wuXingKey] = result;
        }
        for (const auto& [key, result] : merged) showResult(result);
        finish();
    }

    void showResult(const ElementRoll& result) {
        auto& figure = *_figures.at(result.wuXingKey);
        // Has to come before figure.show(), which overwrites the level compared here.
        if (result.lv > figure.level()) {
            playOnce(shown, {"UpSuccess" + std::to_string(result.wuXingKey), "wuxingUp"}, ClipShow{});
            playOnce(shown, {"Star", "wuxingUp"}, {.at = Point{figure.x + 55, figure.y + 90}, .parent = this});
        }
        figure.show({result.wuXingKey, result.lv, result.exp});
        shineOn(result.wuXingKey);
        const auto gain = NumUtil::getNumSpHasPlus("+" + std::to_string(result.addExp));
        put(gain, {figure.x + 55 - gain->width() / 2, figure.y + 15});
        // Tied to _numbers rather than _showing, so finish() does not cut off a number that is
        // still rising.
        tween(_numbers, *gain, 2, {.y = by(-10), .end = [risen = gain.get()] { risen->removeFromParent(); }});
    }

    // Pending callbacks end first and the list is emptied, so nothing shows an old result after
    // the redraw from RoleData.
    void finish() {
        _showing.end();
        _selectedList.clear();
        // Element keys run from 11 to 15, so 0 matches none and puts out every ring.
        shineOn(0);
        upDataWuxingLve();
        showNewSkillOpenPanel();
    }

    std::map<int, Ref<WuXingLevel>> _figures;
    std::vector<Ref<GameTextField>> _bonuses;
    std::vector<Ref<Button>> _buttons;
    ButtonLock _rolling;
    Ref<GameTextField> _costShow, _propNumTxt;
    Ref<CheckBox> _checkbox;
    std::deque<ElementRoll> _selectedList;  // still to be shown
    size_t _steps = 0;
    GameTimer _timer{TIME_SCAPE};
    Life _showing, _numbers;
    NewestState _costs;
};
const PanelEntry<WuXingPanel> entry{"wuXingPanel"};
const ReplyTo<&WuXingPanel::informed> onState;
const ReplyToBuilt<&WuXingPanel::startTurning> onRoll;

}  // namespace
