/*
 * Asks a question in a small masked window with a picture for its title, an HTML text and one
 * confirming button. AlertTxt::show() passes its arguments through to update(), which fills the
 * window and keeps the callback until the button is clicked.
 */
#include "ui/panel/heroList/alertTxt.h"

#include "ui/kit/question.h"

namespace {

class AlertTxtWindow final : public QuestionPanel {
public:
    AlertTxtWindow()
        : QuestionPanel(
              {.panelId = 67, .isMask = true, .isPopType = true, .size = {330, 220}, .picture = "panel_smallBg_2"}) {}

    void update(Lives about, std::string_view html, Call ok, std::string_view title) {
        speakOf(std::move(about));
        _title->show(title);
        centreAcross(*_title);
        _textField->myHtmlText(html);
        // Set after the text, because its height counts here: a frame 220 high and a text of 40
        // give y = 65.
        _textField->y = (frameHeight() - 50 - _textField->height()) / 2;
        _okHandler = std::move(ok);
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        _textField = text({.at = {40, 0}, .width = 250, .align = "center"});
        centreAcross(*button(
            {.at = {0, 168}, .word = "activity_btnSureWord", .background = ButtonUtil::BigYellow, .id = 1}, [this] {
                // Hands over a copy, so _okHandler stays set until the next update().
                act(Call(_okHandler));
                closePanel();
            }));
    }

    Call _okHandler;
    Ref<Image> _title;
    Ref<GameTextField> _textField;
};
const PanelEntry<AlertTxtWindow> entry{"alertTxt"};

}  // namespace

void AlertTxt::show(Lives about, std::string_view html, Call ok, std::string_view title) {
    openWith(&AlertTxtWindow::update, std::move(about), html, std::move(ok), title);
}
