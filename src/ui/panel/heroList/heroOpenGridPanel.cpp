/*
 * Lets the player choose how many hero slots to buy, showing the price beside what he holds. The
 * window opens on the server's offer, from which update() takes the slots already added and the
 * holding. Each change of the count runs updateShow(), and the confirming button sends the count
 * and closes the window.
 */
#include "net/message/heroGrowth.h"
#include "ui/kit/countField.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"

namespace {

// Buys room for more heroes.
class HeroOpenGridPanel final : public BasePanel {
public:
    HeroOpenGridPanel()
        : BasePanel({.panelId = 465,
                     .isMask = true,
                     .isPopType = true,
                     .size = {250, 206},
                     .picture = "panel_smallBg",
                     .close = {""}}) {}

    void update(const GC_Hero_OpenGridOpenPanelMessage& slots) {
        // Kept within 0 and MOST so that the remainder below cannot turn negative: 130 added slots
        // count as 100 and leave 0, while 30 leave 70.
        _added = std::clamp(slots.added, 0, MOST);
        _held = slots.held;
        _count->bounds(0, MOST - _added);
        _most->mytext(substitute("mở tối đa {0} Ô", {MOST - _added}));
        // Comes last, since the price depends on _added and the ink on _held.
        updateShow();
    }
    void clear() override {
        _count->value(0);
        for (const auto& field : {_most, _cost, _holding}) field->mytext("");
    }

private:
    static constexpr int MOST = 100;

    void initChildUI() override {
        stretched("panel_brown_bg", {8, 8, 17, 17}, {20, 22, 210, 125});
        const auto line = [this](double y, std::string_view words) {
            const auto field = text({.at = {20, y}, .width = 210, .align = "center"});
            field->mytext(words);
            return field;
        };
        line(28, "số Ô Tướng cần mở:");
        // The callback writes to _cost, _holding and _open, which are made further down, so the
        // count must not be changed before this method has finished.
        _count = put(
            make<CountField>(CountField::Look{.least = 0, .most = MOST, .digits = 3}, [this](int) { updateShow(); }),
            {0, 52});
        centreAcross(*_count);
        _most = line(82, "mở tối đa");
        _cost = line(102, "Tiêu hao: ");
        _holding = line(122, "Hiện có: ");
        _open = button({.at = {30, 156}, .word = "word_open_lock", .background = ButtonUtil::EggSmallBtn}, [this] {
            send(CG_Hero_OpenGridMessage{.count = _count->value()});
            closePanel();
        });
        // Closed until updateShow() finds a count above zero.
        _open->enable(false);
        button({.at = {134, 156}, .word = "word_cancel", .background = ButtonUtil::EggSmallBtn, .id = 1},
               [this] { closePanel(); });
    }
    void updateShow() {
        // The price depends on the slots added before as well as on the count, so it is worked out
        // afresh here.
        const int price = heroSlotsPrice(_added, _count->value());
        _cost->mytext("Tiêu hao: " + std::to_string(price));
        // A price equal to the holding still counts as covered: with 50 held, 50 is drawn in the
        // gain ink and 51 in the lacking one.
        _holding->myHtmlText("Hiện có: " + (price > _held ? Ink::lacking : Ink::gain)(std::to_string(_held)));
        _open->enable(_count->value() > 0);
    }

    int _added = 0, _held = 0;
    Ref<CountField> _count;
    Ref<GameTextField> _most, _cost, _holding;
    Ref<Button> _open;
};
const PanelEntry<HeroOpenGridPanel> entry{"heroOpenGridPanel"};
const OpenOnReply<&HeroOpenGridPanel::update> onOffer;

}  // namespace
