/*
 * Shows the guild's war chariot and lets points be put into it, in two windows. The first draws
 * level, experience and strengths from GC_Alliance_getBuildingInfoMessage and keeps its block
 * hidden until that reply comes. Its buttons open the second window through LinkManager with the
 * kind of operation, and that one sends the amount and closes. When the server answers the
 * operation, operated() asks for the chariot and the player's standing again, and the replies
 * bring the first window up to date.
 */
#include "data/cityWar.h"
#include "data/guild.h"
#include "globals/constObject.h"
#include "globals/unionData.h"
#include "manager/link/guild.h"
#include "net/message/union.h"
#include "ui/component/bar.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionLook.h"

namespace {

using Operation = CG_Alliance_operateBuildingMessage;
using Strength = UnionWarCarStrengData;

// What all points given so far have added to the chariot's attack or blood, and how far they are from the next step.
std::string strengthHtml(std::string_view label, int base, int points, int Strength::*add, int Strength::*need) {
    // Works through the table in order, paying for one step after another, so the rows must run
    // from the lowest step up. With made-up needs of 10 and 20, 25 points pay for the first step
    // and show 15/20 toward the second.
    int added = 0, steps = 0, lacking = 0;
    for (const auto& step : technologyStrengthData()) {
        lacking = step.*need;
        if (points < lacking) break;
        // The need is set to 0 once its step is paid, so lacking is non-zero only if the loop
        // broke off at an unpaid step. After the last step, or with an empty table, it is 0 and
        // the line of progress is left out.
        points -= std::exchange(lacking, 0);
        // Replaces the figure of the step before, so a row has to hold the whole gain up to its
        // step.
        added = step.*add;
        steps = step.strengLv;
    }
    return labelValueHtml(label, base, substitute("+{0} (cấp {1})", {added, steps})) +
           (lacking ? "<br>" + Ink::faint(substitute("Điểm cường hóa: {0}/{1}", {points, lacking})) : "");
}

// The war chariot: the guild's funds raise its level, its members strengthen its attack and its blood.
class UnionChariotPanel final : public BasePanel {
public:
    UnionChariotPanel()
        : BasePanel(UnionLook::popUp(
              {.panelId = 414, .size = {560, 330}, .picture = "unionPanel_bg3", .title = "unionChariot_title"})) {}

    void updataWarCar(const GC_Alliance_getBuildingInfoMessage& car) {
        // A level without a row gives null; the bases, the speed and the experience limit then
        // show as 0 and the bar has no text.
        const auto* const level = unionTechnologyData().find(car.level);
        _level->myHtmlText(labelValueHtml("Cấp chiến xa: ", car.level));
        _exp->update(car.exp, level ? level->unionWarCarExp : 0);
        _exp->text(level ? substitute("{0}/{1}", {car.exp, level->unionWarCarExp}) : "");
        _attack->myHtmlText(strengthHtml("Công: ", level ? level->unionWarCarAttack : 0, car.attackPoints,
                                         &Strength::attackAdd, &Strength::attackNeed));
        _blood->myHtmlText(strengthHtml("Máu: ", level ? level->unionWarCarHp : 0, car.bloodPoints, &Strength::hpAdd,
                                        &Strength::hpNeed));
        _more->myHtmlText(labelValueHtml("Tốc độ: ", level ? level->unionWarCarSpeed : 0) + "<br>" +
                          labelValueHtml("Lượt cường hóa còn: ", car.triesLeft));
        showRights();
        _block->visible = true;
    }
    void ask() override { send(CG_Alliance_myInfoMessage{}); }  // he may have been given another post
    void postTold(const GC_Alliance_myInfoMessage&) { showRights(); }
    void clear() override { _block->visible = false; }

private:
    void showRights() {
        // Reads the post from UnionData, not from the reply, so postTold() can ignore its
        // argument. A post without a row gives no right, and the head needs none.
        const auto* const post = unionPositionPower().find(UnionData.curPosition);
        _upgrade->visible = UnionData.isHead() || (post && post->upgradeWarCar == 1);
    }
    void initChildUI() override {
        inset({20, 46, 200, 264});
        picture("unionChariot_car", {35, 92}, {170, 170});
        inset({228, 46, 312, 264});
        _block = put(make<View>(), {242, 60});
        _level = _block->text({.width = 190});
        _exp = _block->put(make<Bar>("activity_dayBarFont", "activity_dayBarBg"), {0, 26});
        _attack = _block->text({.at = {0, 82}, .width = 200});
        _blood = _block->text({.at = {0, 128}, .width = 200});
        _more = _block->text({.at = {0, 174}, .width = 280, .leading = 14});
        const auto offer = [this](double top, std::string_view word, int kind) {
            return _block->button({.at = {208, top}, .word = word, .background = UnionLook::SMALL},
                                  [kind] { LinkManager::toUnionTechnology(kind); });
        };
        // This button is kept because showRights() hides it by the player's post; the two for
        // strengthening are shown to whoever sees the block.
        _upgrade = offer(18, "unionTechnology_up", Operation::upgrade);
        offer(78, "unionTechnology_st", Operation::attack);
        offer(124, "unionTechnology_st", Operation::blood);
        // Hides the block until updataWarCar() has figures to show.
        clear();
    }

    Ref<View> _block;
    Ref<GameTextField> _level, _attack, _blood, _more;
    Ref<Bar> _exp;
    Ref<Button> _upgrade;
};
const PanelEntry<UnionChariotPanel> chariotEntry{"unionChariotPanel"};
const ReplyTo<&UnionChariotPanel::updataWarCar> onChariot;
const ReplyTo<&UnionChariotPanel::postTold> onPost;

void operated(const GC_Alliance_operateBuildingMessage&) {
    send(CG_Alliance_getBuildingInfoMessage{});
    send(CG_Alliance_myInfoMessage{});
}
const OnReply<&operated> onOperated;

// Asks how much goes into one of those.
class UnionTechnologyPanel final : public BasePanel, public Shows<int> {
public:
    UnionTechnologyPanel()
        : BasePanel(UnionLook::popUp({.panelId = 187, .size = {300, 230}, .picture = "unionPanel_smallBg"})) {}

    void show(int kind) override {
        constexpr int MOST = 9999;
        // Set first, since isUpgrade() reads it for everything below.
        _index = kind;
        _amount->num(0);
        // Clamped while still 64 bits wide, so large funds cannot wrap when cut to int: 25000
        // gives 9999, 700 gives 700 and a negative sum gives 0.
        _amount->total = isUpgrade() ? int(std::clamp<int64_t>(UnionData.unionMoney, 0, MOST)) : MOST;
        _gain->text("");
        _held->myHtmlText(isUpgrade() ? substitute(getString("union_own_1"), {UnionData.unionMoney})
                                      : substitute(getString("union_own_2"), {UnionData.strengthNum}));
        _title->show(isUpgrade() ? "unionTechnology_unionGoup" : "unionTechnology_unionStreng");
        // Centred after the picture is chosen, as the two titles may differ in width.
        centreAcross(*_title);
        _go->setIcon2(isUpgrade() ? "unionTechnology_up" : "unionTechnology_st");
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        _amount = put(make<InputTxt>(InputLook{}, [this] { showGain(); }), {120, 52});
        _amount->addSteps(UnionLook::MINUS, UnionLook::PLUS, 0);
        _held = text({.at = {20, 92}, .width = 260, .align = "center"});
        _gain = text({.at = {20, 120}, .width = 260, .align = "center"});
        _go = button({.at = {0, 180}, .background = UnionLook::SMALL, .id = 3}, [this] {
            // An amount of 0 sends nothing and leaves the window open.
            if (_amount->num() <= 0) return;
            send(Operation{_index, _amount->num()});
            closePanel();
        });
        centreAcross(*_go);
    }
    bool isUpgrade() const { return _index == Operation::upgrade; }
    void showGain() {
        // Held in 64 bits so that the product with contributeNum is not worked out in int.
        const int64_t amount = _amount->num();
        _gain->myHtmlText(substitute(getString(isUpgrade() ? "union_get_1" : "union_get_2"),
                                     {amount, amount * ConstObject.contributeNum}));
    }

    int _index = Operation::upgrade;
    Ref<Image> _title;
    Ref<InputTxt> _amount;
    Ref<GameTextField> _held, _gain;
    Ref<Button> _go;
};
const PanelEntry<UnionTechnologyPanel> operationEntry{"unionTechnology"};

}  // namespace
