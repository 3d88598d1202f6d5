/*
 * Asks the player to confirm something, with a tick that records the wish not to be asked again.
 * show() opens the panel and hands its arguments to pose(), which sets the text and prepares what
 * the confirm button will do. The flag is written here but not read, so testing it beforehand is
 * up to the caller.
 */
#include "ui/panel/search/searchAlertPanel.h"

#include "base/lang.h"
#include "ui/component/tickBox.h"
#include "ui/kit/question.h"

namespace {

class Panel final : public QuestionPanel {
public:
    Panel()
        : QuestionPanel(
              {.panelId = 235, .isMask = true, .isPopType = true, .frame = FrameStyle::question, .close = {""}}) {}

    void pose(Lives about, SearchFlag& flag, std::string_view html, Call ok) {
        speakOf(std::move(about));
        _text->myHtmlText(html);
        // Keeps a reference to the flag, which must outlive the question. The tick is read on
        // agreement, and agreeing without it sets the flag to 0.
        _ok = [this, &flag, ok = std::move(ok)] {
            ok();
            flag.value = _tick->selected() ? SearchFlag::OFF : 0;
        };
    }
    // Keeps a tick given to one question from carrying over to the next.
    void clear() override { _tick->selected(false); }

private:
    void initChildUI() override {
        stretched("panel_littleWindow", {50, 50, 51, 51}, {30, 20, 300, 165});
        _text = text({.at = {40, 70}, .width = 280, .size = 11, .bold = true, .align = "center"});
        _tick->textWidth(250);
        _tick->htmlText(getString("equip_sure_no_prompt"));
        put(_tick, {55, 150});
        button({.at = {80, 192}, .word = "word_sure"}, [this] { agree(); });
        const auto cancel = button({.word = "word_cancel", .id = 1}, [this] { closePanel(); });
        cancel->moveTo({280 - cancel->width(), 192});
    }

    void agree() {
        // Runs a copy, because a next question would replace _ok through pose() while it is still
        // being executed.
        act(Call(_ok));  // it may ask the next question
        closePanel();
    }

    Call _ok;
    Ref<GameTextField> _text;
    const Ref<CheckBox> _tick = make<CheckBox>();
};

const PanelEntry<Panel> entry{"searchAlertPanel"};

}  // namespace

void SearchAlertPanel::show(Lives about, SearchFlag& flag, std::string_view html, Call ok) {
    openWith(&Panel::pose, std::move(about), flag, html, std::move(ok));
}
