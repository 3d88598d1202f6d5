/*
 * Offers the legend items that suit a purpose and passes on the one picked. show only notes the
 * hero and the mode; the cells are filled when the list reply arrives, and again whenever another
 * grade is chosen. Both go through fill, which filters UserData.legendList with fits and sorts the
 * rest. A pick is either sent to the server as an item to wear or handed to the inheritance
 * window, and then this window closes.
 */
#include "com/zolt/views/component/comboBox.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/legend/legendPanel.h"
#include "util/heroUtil.h"

namespace {

// Picks an item that nobody wears: for a hero, or for one of the two places of an inheritance.
class LegendBagPanel final : public BasePanel, public Shows<Long, int> {
public:
    // The numbers matter: the inheritance window asks with 1 for its source place and 2 for its
    // target.
    enum Mode { PUT_ON, SOURCE, TARGET };
    LegendBagPanel()
        : BasePanel(legendWindow({.panelId = 760, .isPopType = true, .size = {510, 440}, .title = "legendBag_title"})) {
    }

    void show(Long heroId, int mode) override {
        _heroId = heroId;
        _mode = mode;
    }
    void updata(const GC_LegendEquip_ListMessage&) {
        _quality->selectedIndex(0);
        fill(Refill::samePage);
    }
    // Empties the cells, so that items for the previous purpose cannot be picked before the next
    // list arrives.
    void clear() override { _cells->show(std::vector<LegendRef>{}); }

private:
    void initChildUI() override {
        const CellGrid grid{.columns = 5,
                            .rows = 3,
                            .step = {92, 102},
                            .empty = EmptyCell::cleared,
                            .pager = Point{166, 314},
                            .leastPages = 0};
        const auto cell = [this] { return make<LegendItem>([this](const LegendRef& item) { pick(item); }); };
        _cells = put(make<PagedCells<LegendItem>>(grid, cell), {28, 78});
        _quality = put(make<ComboBox>(), {28, 46});
        _quality->rowCount(5);
        _quality->dataProvider({"全部", "品质:1", "品质:2", "品质:3", "品质:4", "品质:5"});
        _quality->on(event::CHANGE, [this] { fill(Refill::firstPage); });
    }

    // For inheritance an item counts as raised if its level is not 1 or it has any star: level 1
    // with 2 stars fits SOURCE, level 1 without stars fits TARGET. To be worn, an item with
    // heroCode 0 fits everyone, others only the hero with the same code.
    bool fits(const LegendVo& item) const {
        if (_mode != PUT_ON) return (item.level != 1 || item.starLv != 0) == (_mode == SOURCE);
        const HeroRef hero = HeroUtil::getHeroByHeroID(_heroId);
        return !item.heroCode || (hero && hero->heroCode == item.heroCode);
    }
    void fill(Refill refill) {
        // The index equals the grade because the first entry stands for all; 0 or less therefore
        // means no filter.
        const int grade = _quality->selectedIndex();
        std::vector<LegendRef> items;
        for (const auto& item : UserData.legendList)
            if (fits(*item) && (grade <= 0 || item->grade == grade)) items.push_back(item);
        // Highest first by grade, then level, then codeId: grade 5 at level 1 comes before grade 4
        // at level 9.
        std::ranges::stable_sort(items, std::greater{},
                                 [](const LegendRef& one) { return std::tuple(one->grade, one->level, one->codeId); });
        _cells->show(items, refill);
    }
    void pick(const LegendRef& item) {
        constexpr uint32_t INHERITANCE = 766;
        // An empty cell reports null; the window then stays open.
        if (!item) return;
        if (_mode == PUT_ON)
            send(CG_LegendEquip_PutOnMessage{_heroId, item->id});
        else
            showIn(INHERITANCE, given(_mode == SOURCE, item));
        closePanel();
    }

    Long _heroId;
    int _mode = PUT_ON;
    Ref<PagedCells<LegendItem>> _cells;
    Ref<ComboBox> _quality;
};
const PanelEntry<LegendBagPanel> entry{"legendBagPanel"};
const ReplyTo<&LegendBagPanel::updata> onList;

}  // namespace
