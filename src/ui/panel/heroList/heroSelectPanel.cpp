/*
 * Offers a list of heroes in pages of four and passes the one clicked to the caller's callback.
 * HeroSelectPanel is the outward face: its update opens the window with the heroes, callback and
 * text, and closePanel closes it. The window does not close itself on a pick; that is left to the
 * callback.
 */
#include "ui/panel/heroList/heroSelectPanel.h"

#include "ui/kit/pagedCells.h"
#include "ui/kit/panel.h"
#include "ui/panel/common/heroItem.h"

namespace {

class HeroSelectWindow final : public BasePanel {
public:
    HeroSelectWindow()
        : BasePanel({.panelId = 66,
                     .isMask = true,
                     .isPopType = true,
                     .size = {470, 230},
                     .picture = "panel_giftBoxBg",
                     .title = "word_selectPanelLabel"}) {}

    // An empty html leaves the description as it was, which is why clear blanks it separately.
    void update(std::vector<HeroRef> heroes, std::function<void(const HeroRef&)> picked, std::string_view html) {
        _cards->show(std::move(heroes));
        _picked = std::move(picked);
        if (!html.empty()) _descTxt->myHtmlText(html);
    }
    void clear() override {
        // Dropping the callback also releases whatever it has captured.
        update({}, {}, {});
        _descTxt->mytext("");
    }
    using BasePanel::closeHandler;

private:
    void initChildUI() override {
        const CellGrid grid{
            .columns = 4, .step = {106, 0}, .empty = EmptyCell::cleared, .pager = Point{150, 122}, .leastPages = 0};
        const auto card = [this] { return make<HeroItem>([this](HeroItem& card) { pick(card); }, HeroItem::inFull); };
        _cards = put(make<PagedCells<HeroItem>>(grid, card), {25, 62});
        _descTxt = text({.at = {0, 36}, .width = frameWidth(), .align = "center"});
    }
    void pick(const HeroItem& card) const {
        const HeroRef hero = card.data();  // both are gone once the call closes the window
        // The copy keeps the callback alive while it runs, since closing may lead to clear, which
        // replaces _picked. Empty cards are ignored.
        if (const auto picked = _picked; picked && hero) picked(hero);
    }

    std::function<void(const HeroRef&)> _picked;
    Ref<PagedCells<HeroItem>> _cards;
    Ref<GameTextField> _descTxt;
};
const PanelEntry<HeroSelectWindow> entry{"heroSelectPanel"};

}  // namespace

void HeroSelectPanel::update(std::vector<HeroRef> heroes, std::function<void(const HeroRef&)> picked,
                             std::string_view html) {
    openWith(&HeroSelectWindow::update, std::move(heroes), std::move(picked), html);
}
void HeroSelectPanel::closePanel() { permanentPanel<HeroSelectWindow>().closeHandler(); }
