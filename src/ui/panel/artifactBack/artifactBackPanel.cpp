/*
 * Shows a row of gifts for each band of artifact levels and lets the player claim the one for the
 * band that his highest level falls in. Drawing needs two things from the server, the artifact
 * list for the level and the status that tells whether the gift was taken, and they may come in
 * either order. Both therefore end in the same redraw, which waits until the status is known.
 */
#include "net/message/artifact.h"
#include "net/message/artifactBack.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/artifactUtil.h"

namespace {

// One gift, by the highest level that an artifact of the player has reached.
class ArtifactBackPanel final : public BasePanel {
public:
    ArtifactBackPanel()
        : BasePanel({.panelId = 459,
                     .isMask = true,
                     .size = {660, 520},
                     .picture = "ArtifactBack_bg",
                     .title = "ArtifactBack_title",
                     .close = {.background = "button2_close"}}) {}

    void ask() override {  // the levels first: the window's own answer may have come before them
        send(CG_GOD_FIND_LISTMessage{}, shown, {.done = [this] { redraw(); }});
    }
    // Forgetting the status makes redraw wait for a new one when the window opens again.
    void clear() override {
        _received.reset();
        for (const auto& row : _rows) row.gifts->show({});
    }

    void update(const GC_GOD_BAKC_PANELMessage& status) {
        _received = status.value == 1;
        redraw();
    }
    void claimed(const GC_GOD_BAKC_REWARDMessage&) {  // whatever status it tells
        AutoTip::claimed();
        _received = true;
        redraw();
    }

private:
    struct ArtifactBackItem {
        Ref<RewardRow> gifts;
        Ref<Button> take;
    };

    void initChildUI() override {
        _level = text({.at = {0, 40}, .width = 660, .size = 14, .bold = true, .align = "center"});
        // The rows are built in the order of ARTIFACT_GIFTS, and redraw pairs the two by index.
        // They stand 108 apart and are 104 high, so the second starts at y = 178.
        for (const ArtifactGift& band : ARTIFACT_GIFTS) {
            const double y = 70 + 108 * double(_rows.size());
            inset({22, y, 616, 104});
            text({.at = {30, y + 30}, .width = 110, .color = Ink::gold, .bold = true, .align = "center"})
                ->myHtmlText(band.below == ArtifactGift::NO_END
                                 ? substitute("Thần Binh<br>từ cấp {0}", {band.from})
                                 : substitute("Thần Binh<br>cấp {0} - {1}", {band.from, band.below - 1}));
            _rows.push_back(
                {put(make<RewardRow>(RewardLook{.room = 376}), {146, y + 4}),
                 untilTold(
                     button({.at = {528, y + 36}, .word = "ArtifactBack_receive", .background = "ArtifactBack_btn"},
                            [] { send(CG_GOD_BAKC_REWARDMessage{}); }))});
        }
    }

    void redraw() {
        if (!_received) return;
        const int level = ArtifactUtil::maxLevel();
        _level->myHtmlText(
            labelValueHtml("Cấp Thần Binh cao nhất: ", level) +
            (*_received ? Ink::gain("  (đã nhận)") : Ink::faint("  (chỉ nhận được một trong bốn phần quà)")));
        for (size_t i = 0; i < _rows.size(); ++i) {
            const ArtifactGift& band = ARTIFACT_GIFTS[i];
            _rows[i].gifts->showGift(band.giftId);
            // A level on a border belongs to the upper band: 20 fits the band from 20, not the one
            // below 20. Once the gift is taken, no row can be pressed.
            _rows[i].take->enable(!*_received && level >= band.from && level < band.below);
        }
    }

    std::optional<bool> _received;  // none: not told yet
    Ref<GameTextField> _level;
    std::vector<ArtifactBackItem> _rows;
};
const PanelEntry<ArtifactBackPanel> entry{"artifactBackPanel"};
const ReplyTo<&ArtifactBackPanel::update> onState;
const ReplyTo<&ArtifactBackPanel::claimed> onClaimed;

}  // namespace
