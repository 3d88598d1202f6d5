/*
 * Puts one of twelve questions to the player and runs the caller's callback on a yes. ask() picks
 * the row of KINDS for the question; if its prompt has been silenced, the callback runs at once,
 * otherwise setFlag() lays out the window for that row. Which prompts are silenced is kept in the
 * window object itself, apart from the tick on show.
 */
#include "ui/panel/equip/equipBreakSurePanel.h"

#include "base/lang.h"
#include "ui/component/tickBox.h"
#include "ui/factory/widgetArt.h"
#include "ui/kit/question.h"
#include "ui/kit/rewardRow.h"

namespace {

// PROMPTS is the size of _silenced and has to stay last. Kinds that share a prompt are silenced
// together, as BREAK_UP and BREAK_UP_MANY are through BREAK.
enum Prompt { NONE, STARRED_MELT, GOD_MELT, BREAK, EXTRACT, JEWELRY_MELT, COLLECTION_STONE, JEWELRY_EXTRACT, PROMPTS };

struct Question {
    Prompt prompt;  // the tick that switches it off
    double textTop;
    bool hasPrizes = false;
    std::string_view moreKey{};
};
// Rows stand in the order of EquipBreakSurePanel::Kind, which counts from 1: EXTRACT_STONE is 7
// and uses row 6. A new kind needs its row at the same place.
constexpr Question KINDS[]{{STARRED_MELT, 50},
                           {GOD_MELT, 40},
                           {BREAK, 20, true},
                           {EXTRACT, 40, false, "extract_equip_sure_pro"},
                           {NONE, 40, false, "extract_hero_sure_pro"},
                           {BREAK, 20, true},
                           {NONE, 40, false, "extract_stone_sure_pro"},
                           {JEWELRY_MELT, 50},
                           {EXTRACT, 40},
                           {COLLECTION_STONE, 40},
                           {JEWELRY_EXTRACT, 40},
                           {NONE, 40, false, "extract_fragment_sure_pro"}};

class EquipBreakSureWindow final : public QuestionPanel {
public:
    EquipBreakSureWindow()
        : QuestionPanel(
              {.panelId = 171, .isMask = true, .isPopType = true, .frame = FrameStyle::question, .close = {""}}) {}

    // NONE is ruled out first, because the confirm button writes to its slot as well.
    bool isSilenced(Prompt prompt) const { return prompt != NONE && _silenced[prompt]; }
    void setFlag(Lives about, const Question& question, std::string_view html, Call ok, std::vector<Prize> prizes) {
        speakOf(std::move(about));
        _prompt = question.prompt;
        _ok = std::move(ok);
        _text->y = question.textTop + 4;
        _text->myHtmlText(html);
        // At most three prizes are shown, and none for a kind without them, which also empties the
        // row left by an earlier question.
        prizes.resize(question.hasPrizes ? std::min<size_t>(prizes.size(), 3) : 0);
        _prizes->show(prizes);
        _window->height(question.hasPrizes ? 165 : 120);
        _buttons->y = question.hasPrizes ? 150 : 110;
        _more->myHtmlText(question.moreKey.empty() ? "" : getString(question.moreKey));
        _tick->visible = _prompt != NONE;
        _tick->y = question.hasPrizes || !question.moreKey.empty() ? 196 : 164;
    }
    // Only the box is reset; the choices in _silenced outlast the window's closing.
    void clear() override { _tick->selected(false); }

private:
    void initChildUI() override {
        _window = stretched("panel_littleWindow", {8, 8, 17, 17}, {18, 22, 324, 120});
        _text = text({.at = {30, 0}, .width = 300, .bold = true, .align = "center"});
        _prizes =
            put(make<RewardRow>(RewardLook{.step = {75 / 0.8, 0}, .centred = true, .keys = {"common_itemBg_1", ""}}),
                {180, 66});
        _prizes->scale(0.8);
        _buttons = put(make<View>(), {});
        _buttons->button({.at = {90, 0}, .word = "word_sure"}, [this] {
            // Stored on a yes only: ticking the box and then cancelling silences nothing.
            _silenced[_prompt] = _tick->selected();
            // A copy is run, so a callback that asks the next question can replace _ok without
            // disturbing itself.
            const Call ok = _ok;
            closePanel();
            act(ok);
        });
        _buttons->button({.at = {204, 0}, .word = "word_cancel", .id = 1}, [this] { closePanel(); });
        _more = text({.at = {26, 150}, .width = 308, .bold = true});
        _tick = put(make<CheckBox>(), {26, 0});
        _tick->text(getString("equip_sure_no_prompt"));
    }

    std::array<bool, PROMPTS> _silenced{};
    Prompt _prompt = NONE;
    Call _ok;
    Ref<DisplayObject> _window;
    Ref<GameTextField> _text, _more;
    Ref<RewardRow> _prizes;
    Ref<View> _buttons;
    Ref<CheckBox> _tick;
};
const PanelEntry<EquipBreakSureWindow> entry{"equipBreakSurePanel"};

}  // namespace

void EquipBreakSurePanel::ask(Lives about, int kind, std::string_view html, Call ok, const std::vector<Prize>& prizes,
                              int times) {
    // Kinds out of range fall to the nearest end: 0 gives the first row, 20 the last.
    const Question& question = KINDS[std::clamp<int>(kind, MELT_STARRED, EXTRACT_FRAGMENT) - 1];
    if (permanentPanel<EquipBreakSureWindow>().isSilenced(question.prompt)) return ok();
    std::vector<Prize> shown = prizes;
    // The caller's list is left as it was, since the amounts are multiplied in a copy: 2 of an
    // item broken up 5 times show as 10. With times at 0 the amounts stay as given.
    if (kind == BREAK_UP_MANY && times > 0)
        for (Prize& prize : shown) prize.itemNum *= times;
    openWith(&EquipBreakSureWindow::setFlag, std::move(about), question, html, std::move(ok), std::move(shown));
}
