/*
 * Lists the heroes that can carry banners and hands the chosen one on. The window opens with or
 * without a callback; show keeps it, sorts the heroes and fills the pages, and choose then gives
 * the hero to the banner window if that is open, calls the callback if there is one, and closes.
 */
#include "manager/link/link.h"
#include "manager/link/linkWorld.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroPvpSelectItem.h"
#include "ui/panel/vexil/vexilRules.h"

namespace {

using Entry = std::function<void(HeroRef)>;  // of the book of skills

// Picks one of the highest heroes, for the banner window or for an entry of the book.
class SelectHeroPanel final : public BasePanel, public Shows<>, public Shows<Entry> {
public:
    SelectHeroPanel()
        : BasePanel({.panelId = 546,
                     .isPopType = true,
                     .size = {590, 340},
                     .picture = "vexilNew_contentBg",
                     .close = {.background = "button_panelClose_default"}}) {}

    // The empty entry also replaces one kept from an earlier opening, so that it is not called
    // again.
    void show() override { show(Entry()); }
    void show(Entry entry) override {
        _entry = std::move(entry);
        auto heroes = VexilRules::carriers();
        // Has to be read before the list is moved into the cells below.
        _none->visible = heroes.empty();
        // Lowest pvpState first; heroes with equal states keep the order in which carriers gave
        // them.
        std::ranges::stable_sort(heroes, {}, &HeroVo::pvpState);
        _cells->show(std::move(heroes));
    }
    void clear() override { _cells->show(std::vector<HeroRef>()); }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_titleBg_short", {0, -12}));
        centreAcross(*picture("vexilNew_title", {0, -10}));
        const CellGrid grid{.columns = 5,
                            .rows = 2,
                            .step = {108, 120},
                            .empty = EmptyCell::cleared,
                            .pager = Point{219, 244},
                            .leastPages = 0};
        const auto cell = [this] { return make<HeroPvpSelectItem>([this](auto& item) { choose(item.data()); }); };
        _cells = put(make<PagedCells<HeroPvpSelectItem>>(grid, cell), {28, 46});
        _none = text({.at = {28, 296}, .width = 210});
        _none->mytext("Chưa có " + getString("heroGrade_8") + " trở lên");
    }

    void choose(HeroRef hero) {
        constexpr uint32_t BANNERS = 51;
        // The banner window receives the hero just when it is already open; choosing does not open
        // it.
        if (isOpen(BANNERS)) showIn(BANNERS, given(hero));
        if (_entry) _entry(hero);
        closePanel();
    }

    Entry _entry;
    Ref<PagedCells<HeroPvpSelectItem>> _cells;
    Ref<GameTextField> _none;
};
const PanelEntry<SelectHeroPanel> entry{"selectHeroPanel"};

}  // namespace
