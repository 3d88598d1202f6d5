/*
 * Takes the player's gift of wood and iron to the guild. Each change in a field recounts the
 * points shown beneath, and the button sends both amounts with those points. The reply comes to
 * update() together with the request it answers, so the same method confirms a donation and
 * refreshes what the player holds.
 */
#include "data/guild.h"
#include "globals/unionData.h"
#include "net/message/union.h"
#include "ui/kit/window.h"
#include "ui/panel/union/contributeNum.h"
#include "ui/panel/union/unionLook.h"

namespace {

using Offer = CG_Alliance_offerMessage;

// Wood and iron for the guild.
class UnionContributePanel final : public BasePanel {
public:
    UnionContributePanel()
        : BasePanel(UnionLook::popUp(
              {.panelId = 113, .size = {380, 270}, .picture = "unionPanel_small1Bg", .title = "unionMain_donate_2"})) {}

    void update(const GC_Alliance_offerMessage& held, const Offer& asked) {
        // The points are read from the request, so the tip names what was sent even if the fields
        // have changed since.
        if (asked.kind == Offer::donate) {
            AutoTip::addItem(substitute("Cống hiến +{0}", {asked.points}));
            send(CG_Alliance_myInfoMessage{});
        }
        if (!unionInfoData().has(UnionData.unionLevel)) return;
        _iron->maxNum(held.iron);
        _iron->hold(getString("union_iron"), held.iron);
        _wood->hold(getString("union_wood"), held.wood);
    }
    void clear() override {
        _wood->clear();
        _iron->clear();
        _caption->text("");
    }

private:
    void initChildUI() override {
        const auto line = [this](std::string_view material, double top, int most) {
            text({.at = {14, top + 3}, .width = 120, .color = Ink::label, .align = "right"})
                ->mytext(getString("union_donateStr") + getString(material));
            return put(make<ContributeNum>(most, [this] { showPoints(); }), {145, top});
        };
        _wood = line("union_wood", 52, 9999);
        // Iron starts with a limit of 0, which update() replaces with the iron held; wood keeps
        // its 9999.
        _iron = line("union_iron", 118, 0);
        _caption = text({.at = {20, 184}, .width = 340, .align = "center"});
        // Reads both fields and writes the caption, so it must follow their making.
        showPoints();
        _donate =
            button({.at = {0, 220}, .word = "unionMain_donate_1", .background = UnionLook::SMALL, .id = 3}, [this] {
                if (!points()) return AutoTip::addItem("Hãy nhập số gỗ hoặc sắt muốn góp");
                // Iron goes before wood in the message, the other way round from the window.
                send(Offer{Offer::donate, _iron->curPromptNum(), _wood->curPromptNum(), points()}, shown,
                     {.until = _donate->off()});
            });
        centreAcross(*_donate);
    }

    int32_t points() const {
        const int64_t sum =
            int64_t(_wood->curPromptNum()) * Offer::WOOD_POINTS + int64_t(_iron->curPromptNum()) * Offer::IRON_POINTS;
        // Summed in 64 bits and then clamped: 3000000000 becomes 2147483647 instead of wrapping to
        // a negative number.
        return static_cast<int32_t>(std::clamp<int64_t>(sum, 0, INT32_MAX));
    }
    void showPoints() { _caption->myHtmlText(substitute(getString("union_donateCaption"), {points()})); }

    Ref<ContributeNum> _wood, _iron;
    Ref<GameTextField> _caption;
    Ref<Button> _donate;
};
const PanelEntry<UnionContributePanel> entry{"unionDonatePanel"};
const ReplyTo<&UnionContributePanel::update> onHeld;

}  // namespace
