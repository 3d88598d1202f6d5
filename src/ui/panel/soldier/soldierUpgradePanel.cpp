/*
 * Lets the player choose how many souls to spend on a kind and previews the experience that gives.
 * show() keeps the figures it was opened with, preview() redraws the line when the number changes,
 * and the submit button sends code and number and closes the window.
 */
#include "net/message/barracks.h"
#include "ui/kit/countField.h"
#include "ui/kit/window.h"

namespace {

// Spends souls as experience on one kind of soldiers.
class SoldierUpgradePanel final : public BasePanel, public Shows<int, int, int, int> {
public:
    SoldierUpgradePanel()
        : BasePanel({.panelId = 393,
                     .isMask = true,
                     .isPopType = true,
                     .size = {280, 230},
                     .picture = "comAbility_upgradeBG",
                     .title = "soldier_upgradeTitle"}) {}

    void show(int exp, int needExp, int code, int souls) override {
        constexpr int MOST = 999;
        _exp = exp;
        _needExp = needExp;
        _code = code;
        _souls->mytext("Binh Hồn hiện có: " + std::to_string(souls));
        // The lower clamp keeps the range from turning round: 0 souls gives 1 to 1, and 5000 gives
        // 1 to 999.
        _amount->bounds(1, std::clamp(souls, 1, MOST));
        preview();
    }
    void clear() override { _amount->value(1); }

private:
    void initChildUI() override {
        _souls = text({.at = {0, 54}, .width = 280, .color = Ink::gold, .align = "center"});
        _amount = put(make<CountField>(CountField::Look{.width = 60}, [this](int) { preview(); }), {86, 90});
        _need = text({.at = {0, 132}, .width = 280, .align = "center"});
        button({.at = {60, 176}, .word = "comAbility_abilitySubmitBtn"}, [this] {
            send(CG_Soldier_StrengthenMessage{_code, _amount->value()});
            closePanel();
        });
        button({.at = {154, 176}, .word = "word_cancel1"}, [this] { closePanel(); });
    }

    // Each soul counts as one point: 40 held and 5 chosen show 45. The sum is made in 64 bits, so
    // it cannot overflow an int.
    void preview() { _need->mytext(substitute("Tăng cấp cần: {0}/{1}", {int64_t{_exp} + _amount->value(), _needExp})); }

    int _exp = 0, _needExp = 0, _code = 0;
    Ref<GameTextField> _souls, _need;
    Ref<CountField> _amount;
};
const PanelEntry<SoldierUpgradePanel> entry{"soldierUpgradePanel"};

}  // namespace
