/*
 * Asks a question with a tick box and tells the asker, on confirmation, whether the box was
 * ticked. show() takes the text, the callback and the lives that the question depends on;
 * cancelling closes the panel without calling back. clear() drops callback and tick, so that
 * neither reaches the next question.
 */
#include "ui/component/tickBox.h"
#include "ui/kit/question.h"
#include "ui/kit/window.h"

namespace {

// A question with a tick. Whoever asks decides what it means.
class PolySoulSpeedAlert final : public QuestionPanel, public Shows<Lives, std::string, std::function<void(bool)>> {
public:
    PolySoulSpeedAlert()
        : QuestionPanel(
              {.panelId = 287, .isMask = true, .isPopType = true, .size = {270, 222}, .picture = "panel_smallBg"}) {}

    void show(Lives about, std::string html, std::function<void(bool)> confirmed) override {
        speakOf(std::move(about));
        _backHandler = std::move(confirmed);
        _text->myHtmlText(html);
        // The height is known only once the text is set. A text 43 high stands at 20 + (123 - 43)
        // / 2 = 60.
        _text->y = BOX_TOP + (BOX_HEIGHT - _text->height()) / 2;
    }
    void clear() override {
        _backHandler = {};
        _tick->selected(false);
    }

private:
    void initChildUI() override {
        const double middle = frameWidth() / 2;
        inset({middle - 108, BOX_TOP, 216, BOX_HEIGHT});
        _text = text({.at = {middle - 102, 0}, .width = 205, .align = "center"});
        _tick = put(make<CheckBox>(), {middle - 70, BOX_TOP + BOX_HEIGHT + 4});
        _tick->text("không cần nhắc lại");
        const double bottom = frameHeight() - 42;
        button({.at = {middle - 95, bottom}, .word = "word_sure", .id = 0}, [this] {
            // Handler and tick are copied before the panel closes, because clear() resets both.
            const auto confirmed = _backHandler;
            const bool ticked = _tick->selected();
            closePanel();  // first, so that the answer may ask again
            if (confirmed) act([&] { confirmed(ticked); });
        });
        button({.at = {middle + 15, bottom}, .word = "word_cancel", .id = 1}, [this] { closePanel(); });
    }

    static constexpr double BOX_TOP = 20, BOX_HEIGHT = 123;
    std::function<void(bool)> _backHandler;
    Ref<GameTextField> _text;
    Ref<CheckBox> _tick;
};
const PanelEntry<PolySoulSpeedAlert> entry{"polySoulSpeedAlert"};

}  // namespace
