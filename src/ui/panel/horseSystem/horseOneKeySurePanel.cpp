/*
 * Puts a question before an action, unless a stored setting lets the action run at once.
 * askHorseOneKey() decides between the two; the panel keeps the text and the action that update()
 * gave it until its button is pressed.
 */
#include "ui/panel/horseSystem/horseOneKeySurePanel.h"

#include "globals/localCacheData.h"
#include "ui/component/tickBox.h"
#include "ui/kit/panel.h"

namespace {

class HorseOneKeySurePanel final : public BasePanel {
public:
    HorseOneKeySurePanel()
        : BasePanel({.panelId = 273,
                     .isMask = true,
                     .isPopType = true,
                     .size = {340, 210},
                     .picture = "horseStrongPanel_sureBg"}) {}

    void update(std::string html, Call action) {
        _message->myHtmlText(html);
        // Replaces the action of an earlier question, so the button runs the latest one.
        _action = std::move(action);
    }

private:
    void initChildUI() override {
        _message = text({.at = {25, 42}, .width = 290, .align = "center"});
        _tick = put(make<CheckBox>(), {100, 116});
        _tick->text("Không cần hỏi lại!");
        const auto confirm = [this] {
            if (_action) _action();
            // The tick counts only together with a confirmed action; closing the panel in another
            // way leaves the setting as it was.
            if (_action && _tick->selected()) LocalCacheData.horseOneKeyNoPro.value = ConfirmFlag::OFF;
            closePanel();
        };
        centreAcross(*button(
            {.at = {0, 150}, .word = "horseStrongPanel_upIcon", .background = ButtonUtil::BlueMetalBtn}, confirm));
    }

    Ref<GameTextField> _message;
    Ref<CheckBox> _tick;
    Call _action;
};
const PanelEntry<HorseOneKeySurePanel> entry{"horseOneKeySurePanel"};

}  // namespace

void askHorseOneKey(std::string html, Call action) {
    if (LocalCacheData.horseOneKeyNoPro.value) return action();
    openWith(&HorseOneKeySurePanel::update, std::move(html), std::move(action));
}
