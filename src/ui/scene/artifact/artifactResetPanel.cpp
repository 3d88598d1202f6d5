/*
 * Asks the player to confirm a reset and lists the three materials it gives back.
 * confirmArtifactReset opens the panel with the amounts and the action to run, and show keeps that
 * action until a button is pressed. The red button runs it and closes the panel, the other only
 * closes, so nothing is sent to the server from here.
 */
#include "com/zolt/global/gameLayers.h"
#include "ui/kit/veil.h"
#include "ui/kit/window.h"
#include "ui/scene/artifact/artifactWindows.h"

namespace {

// Says what a reset gives back, above all other windows and on a veil of its own.
class ArtifactResetPanel final : public BasePanel {
public:
    ArtifactResetPanel()
        : BasePanel({.panelId = 432, .isPopType = true, .frame = FrameStyle::small, .title = "reset_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // The veil joins the layer before the panel does, so it lies beneath the panel and above
        // what the layer already held.
        drawVeil(_veil->graphics());
        Global.game->topLayer->addChild(_veil);
        Global.game->topLayer->addChild(this);
    }
    // The veil hangs on the layer and not on the panel, so taking away the panel alone would leave
    // it on the screen.
    void clear() override { _veil->removeFromParent(); }
    void show(const std::array<int, 3>& refund, bool withCard, Call reset) {
        _wording->mytext(withCard ? "Mất 1 thẻ Reset thần binh phổ, trả về: " : "Reset sẽ trả về: ");
        for (size_t i = 0; i < refund.size(); ++i) _counts[i]->mytext(std::to_string(refund[i]));
        _reset = std::move(reset);
    }

private:
    void initChildUI() override {
        _wording = text({.at = {0, 48}, .width = 360, .size = 13, .align = "center"});
        for (size_t i = 0; i < _counts.size(); ++i) {
            const double left = 50 + double(i) * 90;
            picture("Artifact_item" + std::to_string(i + 1), {left + 20, 82});
            _counts[i] = text({.at = {left, 124}, .width = 80, .bold = true, .align = "center"});
        }
        text({.at = {0, 158}, .width = 360, .color = Ink::gold, .size = 13, .align = "center"})
            ->mytext("xác nhận Reset ?");
        button({.at = {66, 192}, .word = "reset_txt2", .background = "button2_redBtn"}, [this] {
            _reset();
            closePanel();
        });
        button({.at = {196, 192}, .word = "reset_txt3", .background = "button2_normalBtn", .id = 1},
               [this] { closePanel(); });
    }

    // Starts as a call that does nothing, so the red button has something to run even before show
    // has set an action.
    Call _reset = [] {};
    const Ref<Container> _veil = make<Container>();
    Ref<GameTextField> _wording;
    std::array<Ref<GameTextField>, 3> _counts;
};
const PanelEntry<ArtifactResetPanel> entry{"artifactResetPanel"};

}  // namespace

void confirmArtifactReset(const std::array<int, 3>& refund, bool withCard, Call reset) {
    openWith(&ArtifactResetPanel::show, refund, withCard, std::move(reset));
}
