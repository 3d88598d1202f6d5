/*
 * Shows what a special copy has earned: two lists of rows, each with a monster, its count and the
 * prize, and a line of item cells for the total. show fills the three from the end message and
 * decides whether to tell of a defeat. The button goes through the close handler, and close asks
 * for the map of the copy again.
 */
#include "data/monster.h"
#include "globals/duplicateData.h"
#include "globals/globalVarData.h"
#include "net/message/specialCopy.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/panel.h"
#include "ui/kit/shows.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/scene/duplicate/duplicateWorldScene.h"
#include "util/bagItem.h"

namespace {

using Earned = GC_SpecialCopy_EndMessage::Earned;

// Offsets from the left edge of a list. The fields of a row and the headings in addRows both use
// them, which keeps them in line.
constexpr double NAME = 0, COUNT = 150, PRIZE = 230;  // columns

class PrizeRow final : public View {
public:
    PrizeRow() {
        _name = text({.at = {NAME, 0}, .width = 145});
        _count = text({.at = {COUNT, 0}, .width = 60, .align = "center"});
        _prize = text({.at = {PRIZE, 0}, .width = 180});
    }
    // A monster missing from the table leaves its name blank, while count and prize still show. An
    // item named Gold with a number of 5 reads "Gold + 5".
    void update(const Earned& earned) {
        const auto* const monster = monsterDieWarData().find(earned.monsterId);
        const BagItemVo item = EquipUtil::getBagItemVo(earned);
        _name->text(monster ? monster->name : "");
        _count->text(std::to_string(earned.count));
        _prize->text(item.name + " + " + std::to_string(item.num));
    }
    // Blanks the row for places that the list does not fill, as both grids ask for cleared cells.
    void clear() {
        for (const auto& field : {_name, _count, _prize}) field->text("");
    }

private:
    Ref<GameTextField> _name, _count, _prize;
};

// What a special copy has brought. Whatever closes it leads back to the map of the copy.
class DuplicateWarPrizePanel final : public BasePanel, public Shows<GC_SpecialCopy_EndMessage> {
public:
    DuplicateWarPrizePanel() : BasePanel({.panelId = 214, .picture = "duplicatePanel_prizePanelBg1"}) {}

    void show(GC_SpecialCopy_EndMessage end) override {
        _normal->show(end.normalPrizeList);
        _special->show(end.specialPrizeList);
        _total->show(end.alllPrizeList);
        // Needs both a lost result and an empty total, so a defeat that still brought something
        // shows the prizes without this line. The result comes from shared data and must be set
        // before show runs.
        _lost->visible = DuplicateData.warResult == GlobalVarData.loseNum && end.alllPrizeList.empty();
    }
    void close() override {
        BasePanel::close();
        // A map id of 0 means that there is no map to return to, so nothing is asked.
        if (DuplicateData.mapId) DuplicateWorldScene::ask(DuplicateData.mapId);
    }

private:
    static constexpr double LEFT = 36, ROW = 23;

    void initChildUI() override {
        centreAcross(*picture("duplicatePanel_prizeTitle", {0, -14}));
        _normal = addRows(38, "duplicatePanel_prompt1", {.rows = 6, .step = {0, ROW}, .empty = EmptyCell::cleared});
        // Only this list has a pager. It sits just below the three rows, at 3 * 23 = 69 from the
        // top of the list.
        _special = addRows(
            224, "duplicatePanel_prompt2",
            {.rows = 3, .step = {0, ROW}, .empty = EmptyCell::cleared, .pager = Point{140, 3 * ROW}, .leastPages = 0});
        picture("duplicatePanel_prompt3", {LEFT, 368});
        // Lies across the area of the first list, whose six rows run from y = 82 to 220.
        _lost = text({.at = {LEFT, 120}, .width = 450, .size = 16, .bold = true, .align = "center"});
        _lost->text("Thất bại! Không có chiến lợi phẩm.");
        const CellKeys look{"duplicatePanel_prizeItemBg", ""};
        // The cells are made by a function because each needs a handler and its own background,
        // which the other two grids do without.
        _total = put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 4, .step = {112, 0}, .empty = EmptyCell::cleared},
                                                 [&] { return make<PrizeItem>(EquipItem::Handler(), look); }),
                     {LEFT, 390});
        centreAcross(*button({.at = {0, 492}, .word = "activity_btnSureWord", .background = ButtonUtil::BigYellow},
                             [this] { closeHandler(); }));
    }

    // Builds one list from its title down: column headings 22 below the title and rows 44 below.
    // For y = 224 they stand at 246 and 268, and a pager in the grid is placed relative to the
    // rows.
    Ref<PagedCells<PrizeRow>> addRows(double y, std::string_view title, const CellGrid& grid) {
        picture(title, {LEFT, y});
        picture("duplicatePanel_prompt4", {LEFT + NAME, y + 22});
        picture("duplicatePanel_prompt5", {LEFT + COUNT, y + 22});
        picture("duplicatePanel_prompt6", {LEFT + PRIZE, y + 22});
        return put(make<PagedCells<PrizeRow>>(grid), {LEFT, y + 44});
    }

    Ref<PagedCells<PrizeRow>> _normal, _special;
    Ref<PagedCells<PrizeItem>> _total;
    Ref<GameTextField> _lost;
};
const PanelEntry<DuplicateWarPrizePanel> entry{"duplicateWarPrizePanel"};

}  // namespace
