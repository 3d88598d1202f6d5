/*
 * Puts a question with one or two buttons over a veil and calls back with the answer. Dialog does
 * the work from a constant Skin, and three small classes choose the skin; the last of them adds a
 * tick box that can turn off a ConfirmFlag. The functions at the end are the way in: each one
 * takes the permanent window of its kind and calls show() on it, so a new question of the same
 * kind reuses the window and replaces the stored answers. An answer runs its call first and closes
 * the window afterwards.
 */
#include "ui/panel/alert.h"

#include "com/zolt/global/gameLayers.h"
#include "globals/platformParam.h"
#include "ui/common/paperText.h"
#include "ui/component/tickBox.h"
#include "ui/kit/question.h"
#include "ui/kit/veil.h"
#include "util/textStyle.h"

namespace {

// Ties the text of a button to the picture that shows it. Callers give the word, and iconOf()
// finds the picture.
struct Word {
    std::string_view word, icon;
};
struct Skin {  // on paper, unless it says otherwise
    uint32_t panelId;
    std::string_view background = "panel2_smallBg", title = "panel2_alertTitle";
    double boxTop = 71, boxHeight = 103;  // the text stands in its middle
    std::string_view okButton = "button2_redBtn", cancelButton = "button2_normalBtn";
    bool outline = true;  // of its text
    Word ok{"Đồng Ý", "text_submit"}, cancel{"Hủy Bỏ", "text_cancel"};
};
// The empty title has a meaning: initUI() then draws a framed box behind the text instead of a
// title picture.
constexpr Skin BROWN{.panelId = 10,
                     .background = "panel_smallBg",
                     .title = {},
                     .boxTop = 35,
                     .boxHeight = 123,
                     .okButton = ButtonUtil::TowWord,
                     .cancelButton = ButtonUtil::TowWord,
                     .ok = {"确定", "word_sure"},
                     .cancel = {"取消", "word_cancel"}};
constexpr Skin PAPER{.panelId = 418};
constexpr Skin TICKED{
    .panelId = 453, .outline = false, .ok = {"Đồng Ý", "word2_sure"}, .cancel = {"Hủy Bỏ", "word2_cancel"}};

class Dialog : public QuestionPanel {
public:
    explicit Dialog(const Skin& skin, uint32_t textColor = 0xffffff)
        : QuestionPanel({.panelId = skin.panelId, .isMask = true, .isPopType = true}),
          _skin(skin),
          _textColor(textColor) {}

    void show(Lives about, std::string_view html, Answers answers) {
        // The lines below use the buttons and the text that initUI() makes, so the window has to
        // be opened first.
        UIManager::openPanel(*this);
        speakOf(std::move(about));
        _ok->setIcon2(iconOf(answers.okWord.empty() ? _skin.ok.word : answers.okWord));
        _cancel->setIcon2(iconOf(answers.cancelWord.empty() ? _skin.cancel.word : answers.cancelWord));
        setChild(_cancel, answers.buttons != 1);
        const double middle = frameWidth() / 2;
        // A single button stands in the middle. With two, this one ends GAP left of the middle and
        // the other starts GAP right of it: in a frame 300 wide, a button of 80 goes to 150 - 6 -
        // 80 = 64 and ends at 144, and cancel starts at 156.
        _ok->x = answers.buttons == 1 ? middle - _ok->width() / 2 : middle - GAP - _ok->width();
        // White text keeps its markup as given; with any other colour the markup goes through
        // onPaper() first.
        _text->myHtmlText(_textColor == 0xffffff ? std::string(html) : onPaper(html));
        // Has to follow the text, whose height depends on it. In a box at 71 with height 103, a
        // text 43 high goes to 71 + 30 = 101.
        _text->y = _skin.boxTop + (_skin.boxHeight - _text->height()) / 2;
        // Moved only here, because the lines above still read the words and the number of buttons.
        _answers = std::move(answers);
    }

private:
    static constexpr double GAP = 6;  // from the middle to either button

    void initUI() override {
        _bg->show(_skin.background);
        addChild(_bg);
        const double width = frameWidth();
        if (_skin.title.empty()) {
            stretched("panel_brown_bg", {12, 12, 13, 13}, {(width - 215) / 2, _skin.boxTop, 215, _skin.boxHeight});
        } else {
            centreAcross(*picture(_skin.title, {0, 12}));
        }
        _text = text({.at = {(width - 205) / 2, 0},
                      .width = 205,
                      .color = _textColor,
                      .size = 11,
                      .align = "center",
                      .outline = _skin.outline});

        const double bottom = frameHeight() - 46;
        _ok = button({.at = {0, bottom}, .background = _skin.okButton}, [this] { answer(true); });
        _cancel = button({.at = {width / 2 + GAP, bottom}, .background = _skin.cancelButton, .id = 1},
                         [this] { answer(false); });
    }

    // Replaces the opening of the base class, so it ignores the flag, always centres, and sets
    // isOpened itself. The veil goes into the layer before the dialog, so that it covers what was
    // there but not the question.
    void open(bool) override {
        centre();
        drawVeil(_veil->graphics());
        Global.game->topLayer->addChild(_veil);
        Global.game->topLayer->addChild(this);
        isOpened = true;
    }
    void close() override {
        BasePanel::close();
        // The veil is a child of the top layer and not of this dialog, so it has to be taken out
        // separately or it would stay behind.
        _veil->removeFromParent();
    }

    void answer(bool ok) {
        // A copy, so that the call stays whole even if a new question replaces _answers while it
        // runs.
        const Call call = ok ? _answers.ok : _answers.cancel;
        act(call);
        closePanel();
    }

    std::string_view iconOf(std::string_view word) const {
        // Both words of the skin are tried for either button, so a caller may swap them. A word
        // that the skin doesn't have gives an empty picture name.
        for (const Word& known : {_skin.ok, _skin.cancel})
            if (known.word == word) return known.icon;
        return {};
    }

    // Held by reference, so a skin has to outlive its dialog, as the constants above do.
    const Skin& _skin;
    const uint32_t _textColor;
    Answers _answers;
    const Ref<Container> _veil = make<Container>();
    Ref<GameTextField> _text;
    Ref<Button> _ok, _cancel;
};

class BrownDialog final : public Dialog {
public:
    BrownDialog() : Dialog(BROWN) {}
};
class PaperDialog final : public Dialog {
public:
    // On D_MOBI the text is black, which also makes show() adapt the markup for paper.
    PaperDialog() : Dialog(PAPER, PlatformParam.device == PlatformParam.D_MOBI ? 0 : 0xffffff) {}
};

class TickedDialog final : public Dialog {
public:
    TickedDialog() : Dialog(TICKED, INK) {}
    void show(Lives about, ConfirmFlag& flag, std::string_view html, Answers answers) {
        // The tick is read when the player agrees, after the caller's own action; cancelling
        // leaves the flag alone, and so does a question without an ok call. The flag is captured
        // by reference and must still exist when the answer comes.
        if (answers.ok)
            answers.ok = [this, &flag, act = std::move(answers.ok)] {
                act();
                if (_tick->selected()) flag.value = ConfirmFlag::OFF;
            };
        Dialog::show(std::move(about), html, std::move(answers));
    }
    void clear() override { _tick->selected(false); }

private:
    static constexpr uint32_t INK = 0x3c2733;
    void initChildUI() override {
        _tick->resetBgBitmapData({"button2_checkboxBG", "button2_checkboxTick"});
        _tick->resetTextFormat({.color = INK});
        _tick->text("không nhắc lại");
        put(_tick, {0, frameHeight() - 68});
        centreAcross(*_tick);
    }
    const Ref<CheckBox> _tick = make<CheckBox>();
};

const PanelEntry<BrownDialog> brown{"alert"};
const PanelEntry<PaperDialog> paper{"alertNew"};
const PanelEntry<TickedDialog> ticked{"confirmPanelNew"};

}  // namespace

void Alert::show(Lives about, std::string_view html, Answers answers) {
    permanentPanel<BrownDialog>().show(std::move(about), html, std::move(answers));
}
bool Alert::isOpened() { return permanentPanel<BrownDialog>().isOpened; }
void AlertNew::show(Lives about, std::string_view html, Answers answers) {
    permanentPanel<PaperDialog>().show(std::move(about), html, std::move(answers));
}
void ConfirmPanelNew::show(Lives about, ConfirmFlag& flag, std::string_view html, Answers answers) {
    permanentPanel<TickedDialog>().show(std::move(about), flag, html, std::move(answers));
}
