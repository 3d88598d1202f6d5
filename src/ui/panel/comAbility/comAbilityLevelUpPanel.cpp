/*
 * Each call of show() sets the hero and works out the highest amount, then starts again from 0.
 * The amount changes by typing or through the button that pours the limit, and submitting sends it
 * with the hero's id and closes the panel without waiting for an answer.
 */
#include "globals/userData.h"
#include "net/message/commander.h"
#include "ui/kit/countField.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"

namespace {

// Pours the player's own experience into a hero's ability to command.
class ComAbilityLevelUpPanel final : public BasePanel, public Shows<Long, int> {
public:
    ComAbilityLevelUpPanel()
        : BasePanel({.panelId = 367, .isPopType = true, .size = {360, 220}, .picture = "comAbility_abilityPanel"}) {}

    void show(Long heroId, int needExp) override {
        _heroId = heroId;
        // With 500 held and 120 needed the limit is 120. A negative need is raised to 0 first,
        // because std::clamp requires that the upper bound is not below the lower. Clamping before
        // the cast keeps a large double within int.
        _limit = static_cast<int>(std::clamp(UserData.curExp, 0.0, double(std::max(0, needExp))));
        _held->show(static_cast<int64_t>(UserData.curExp));
        // The bounds of this hero must be set before pour() writes a value.
        _amount->bounds(0, _limit);
        _all->enable(UserData.curExp > 0);
        pour(0);
    }

private:
    void initChildUI() override {
        stretched("panel_littlePanelTitleBg", {25, 50, 27, 52}, {105, -12, 150, 0});
        centreAcross(*picture("comAbility_abilityTitle", {0, -10}));
        picture("comAbility_abilityCurrentExp", {36, 56});
        _held = put(make<DigitSlot>(), {190, 56});
        text({.at = {36, 108}, .color = Ink::label})->myHtmlText(getString("snowMan2"));
        picture("comAbility_abilityTxtInputBG", {112, 104}, {110, 26});
        const CountField::Look look{.least = 0, .buttons = false, .width = 110, .framed = false, .digits = 9};
        // _submit is made further down, which works because the callback reads the member only
        // when it runs.
        _amount = put(make<CountField>(look, [this](int amount) { _submit->enable(amount > 0); }), {112, 108});
        text({.at = {230, 108}, .color = Ink::label})->myHtmlText(getString("comAbilityUseExp"));
        _all = button({{92, 162}, "comAbility_abilityAllBtn", "button_smallYellow"}, [this] { pour(_limit); });
        _submit = button({{202, 162}, "comAbility_abilitySubmitBtn", "button_smallYellow"}, [this] {
            send(CG_CommanderAbility_LvUpMessage{_heroId, _amount->value()});
            closePanel();
        });
    }

    // Switches the submit button itself, so that it is right whether or not setting the value runs
    // the field's callback.
    void pour(int amount) {
        _amount->value(amount);
        _submit->enable(amount > 0);
    }

    Long _heroId;
    int _limit = 0;
    Ref<DigitSlot> _held;
    Ref<CountField> _amount;
    Ref<Button> _all, _submit;
};
const PanelEntry<ComAbilityLevelUpPanel> entry{"comAbilityLevelUpPanel"};

}  // namespace
