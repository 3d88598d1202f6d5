/*
 * Plays a short clip and lets the player leave once it has ended. The button is hidden on opening
 * and comes back when the clip reaches its last frame, or at once if there is no clip to play.
 */
#include "com/zolt/global/global.h"
#include "runtime/clip.h"
#include "ui/kit/window.h"

namespace {

// Introduces the artifacts at the player's first visit.
class ArtifactTipsPanel final : public BasePanel {
public:
    ArtifactTipsPanel() : BasePanel({.panelId = 429, .isMask = true}) {}

    void open(bool) override {
        BasePanel::open(false);
        // Rewinds the clip and hides the button, so that each opening starts from the same state.
        clear();
        if (_story->totalFrames() <= 1) {  // without its clip there is still a way out
            _button->visible = true;
            return;
        }
        _story->gotoAndPlay(1);
    }
    void clear() override {
        _story->gotoAndStop(1);
        _button->visible = false;
    }

private:
    void initUI() override {
        const double middle = Global.GAME_WIDTH() / 2.0;
        _story = clip({"ArtifactTipsTxt", "ArtifactEffect"}, {middle, 260});
        _story->on(Clip::LAST_FRAME, [this] {
            _story->stop();
            _button->visible = true;
        });
        _button = button({.at = {0, 440}, .background = "Artifact_openBtn", .id = 1}, [this] { closePanel(); });
        // Centred only now, because the width can be asked for only once the button exists.
        _button->x = middle - _button->width() / 2;
    }

    Ref<Clip> _story;
    Ref<Button> _button;
};
const PanelEntry<ArtifactTipsPanel> entry{"artifactTipsPanel"};

}  // namespace
