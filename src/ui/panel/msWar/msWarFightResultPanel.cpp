/*
 * Tells the outcome of a fight in one sentence and runs a follow-up once the window closes. Opened
 * by show(), it leads back to the arena that the mode names; opened by showWarFightResult(), it
 * runs what the caller gave. Both ways go through update(), which stores the follow-up for
 * clear().
 */
#include "ui/panel/msWar/msWarFightResultPanel.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "manager/link/arenas.h"
#include "runtime/html.h"
#include "ui/kit/window.h"

namespace {

using namespace LinkManager;

std::string sentenceOf(const WarFightResult& result) {
    constexpr int WON = 1, LOST = 2;
    const std::string mine = escapeHtml(result.myName), other = escapeHtml(result.enemyName);
    // Any other value is told without a winner, in the same words for every mode.
    if (result.iswin != WON && result.iswin != LOST) return substitute(getString("mswar_fight_result0"), {mine, other});
    const std::string form = getString(result.mode == "unionWar" ? "unionWar_fight_result" : "mswar_fight_result");
    // The form takes the winner first, so a defeat swaps the names.
    return result.iswin == WON ? substitute(form, {mine, other}) : substitute(form, {other, mine});
}

class MSWarFightResultPanel final : public BasePanel, public Shows<WarFightResult> {
public:
    MSWarFightResultPanel()
        : BasePanel({.panelId = 163, .size = {500, 190}, .picture = "panel_newGuide", .close = {""}}) {}

    void show(WarFightResult result) override {
        update(result, [mode = result.mode](const std::string&) {
            // Other modes close without going anywhere.
            if (mode == "msWar") toMSWarScene(true);
            if (mode == "topWar") toTopWarScene();
        });
    }
    void update(const WarFightResult& result, std::function<void(const std::string&)> followUp) {
        const std::string sentence = sentenceOf(result);
        _sentence->myHtmlText(sentence);
        // The sentence is kept along with the follow-up, which receives it as HTML with the names
        // escaped.
        _followUp = [followUp = std::move(followUp), sentence] { followUp(sentence); };
    }
    // In the next frame, and not when a change of scene closes it: the player is not to be fetched back from there.
    void clear() override {
        // Emptying the field first means that a second clear() does not run it again.
        if (Call followUp = std::exchange(_followUp, {})) after(sceneLife(), 0, std::move(followUp));
    }

private:
    void initChildUI() override {
        put(make<SWFLoader>(ResourcePath.getHeroUrl("24")), {12, 22});
        _sentence =
            text({.at = {160, 40}, .width = 320, .color = Ink::onPaper, .size = 13, .bold = true, .outline = false});
        button({{286, 140}, "word_sure"}, [this] { closePanel(); });
    }
    Call _followUp;
    Ref<GameTextField> _sentence;
};

const PanelEntry<MSWarFightResultPanel> entry{"msWarFightResultPanel"};

}  // namespace

// The follow-up must hold a function, since it is called without a test.
void showWarFightResult(const WarFightResult& result, std::function<void(const std::string&)> followUp) {
    openWith(&MSWarFightResultPanel::update, result, std::move(followUp));
}
