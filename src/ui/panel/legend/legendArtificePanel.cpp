/*
 * Smelts legend items in four ways: the selected one, all on the shown page, or, through a second
 * window, all of the ticked grades. Each way sends the same request with another operation,
 * filling either the list of ids or the joined grades. The main window handles the replies for
 * both windows: success drops the selection, refills the cells from UserData.legendList and
 * reports the result. Selecting an item also previews what smelting it returns, once for the item
 * itself and once for its level.
 */
#include "globals/userData.h"
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/legend/legendPanel.h"
#include "ui/scene/legend/legendHero.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

using Smelt = CG_LegendEquip_RefineMessage;

// Which grades are to be smelted, all at once.
class LegendArtificeOnePanel final : public BasePanel {
public:
    LegendArtificeOnePanel()
        : BasePanel(legendWindow(
              {.panelId = 769, .isPopType = true, .size = {300, 280}, .title = "legendArtifice_allTitle"})) {}
    // Unticks everything, so that a choice made earlier is not smelted along with the next one.
    void clear() override {
        for (const auto& box : _boxes) box->selected(false);
    }

private:
    void initChildUI() override {
        inset({24, 44, 252, 170});
        // The boxes are added by rising grade, from y 57 to y 181; start derives the grade from
        // this order.
        for (int grade = 1; grade <= 5; ++grade) {
            const auto box = _boxes.emplace_back(put(make<CheckBox>(), {80, 26 + 31.0 * grade}));
            box->textWidth(120);
            box->htmlText("<b>" +
                          substitute(getString("legendequipBreak_" + std::to_string(grade)), {"#" + colorStr(grade)}) +
                          "</b>");
        }
        centreAcross(*button({.at = {0, 226}, .background = "legendArtifice_artAllBtn"}, [this] { start(); }));
    }
    // Box i stands for grade i + 1, so ticking the first and the third sends "1,3". With nothing
    // ticked it only warns and keeps the window open.
    void start() {
        std::vector<std::string> grades;
        for (size_t i = 0; i < _boxes.size(); ++i)
            if (_boxes[i]->selected()) grades.push_back(std::to_string(i + 1));
        if (grades.empty()) return ErrorTip::getInstance().alert(getString("horse_batch_error"));
        send(Smelt{Smelt::GRADES, StringUtil::join(grades, ","), legendHeroId(), {}});
        closePanel();
    }
    std::vector<Ref<CheckBox>> _boxes;
};
const PanelEntry<LegendArtificeOnePanel> gradesEntry{"legendArtificeOnePanel"};

// Smelts the items that nobody wears.
class LegendArtificePanel final : public BasePanel, public Shows<std::vector<LegendRef>> {
public:
    LegendArtificePanel()
        : BasePanel(legendWindow({.panelId = 765, .size = {640, 450}, .title = "legendArtifice_title"})) {}

    // Keeps the current page, so that the player can go on smelting where he was.
    void show(std::vector<LegendRef> items) override { _cells->show(std::move(items), Refill::samePage); }
    // One body serves both replies registered below, since nothing in it depends on the reply's
    // contents.
    template <class Reply>
    void success(const Reply&) {
        // The selected item may be among those just smelted; dropping it keeps the button from
        // sending its id again.
        select(nullptr);
        show(UserData.legendList);
        AutoTip::addItem("炼化成功");
    }
    void clear() override { select(nullptr); }

private:
    void initChildUI() override {
        inset({22, 44, 298, 384});
        text({.at = {22, 50}, .width = 298, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext("选择传说装备");
        const CellGrid grid{
            .columns = 3, .rows = 3, .step = {92, 102}, .empty = EmptyCell::cleared, .pager = Point{76, 312}};
        const auto cell = [this] { return make<LegendItem>([this](const LegendRef& item) { select(item); }); };
        // Cells are made by the factory so that each of them reports its item to select.
        _cells = put(make<PagedCells<LegendItem>>(grid, cell), {36, 76});
        inset({328, 44, 290, 384});
        _selected = put(make<LegendItem>(), {430, 76});
        _rewards = text({.at = {334, 190}, .width = 278, .color = Ink::gold, .align = "center", .leading = 8});
        button({.at = {419, 270}, .background = "legendArtifice_artBtn"}, [this] {
            if (_selected->data())
                send(Smelt{Smelt::ONE, "", legendHeroId(), {_selected->data()->id}});
            else
                nothingChosen();
        });
        button({.at = {354, 350}, .background = "legendArtifice_artPageBtn"}, [this] {
            // The ids are gathered at the press, before the question, so the player confirms the
            // page he was looking at.
            const Smelt page{Smelt::PAGE, "", legendHeroId(), pageIds()};
            if (page.ids.empty())
                nothingChosen();
            else
                confirmThen<AlertNew>(shown, "确定要炼化本页装备么？", page);
        });
        button({.at = {484, 350}, .background = "legendArtifice_artAllPageBtn"}, [this] {
            // The grade window opens only if the current page holds at least one item.
            if (pageIds().empty())
                nothingChosen();
            else
                openPanel<LegendArtificeOnePanel>();
        });
    }
    static void nothingChosen() { AutoTip::addItem("请先选择要回收的装备"); }
    // Collects the ids of the cells that hold an item. The grid has nine cells, so a last page
    // with two items gives two ids.
    std::vector<Long> pageIds() const {
        std::vector<Long> ids;
        for (const auto& cell : _cells->cells)
            if (cell->data()) ids.push_back(cell->data()->id);
        return ids;
    }

    // Puts the item into the single cell and shows what it returns; a null item empties both. The
    // newline stays even when one of the table rows is missing, so the level's reward keeps to the
    // second line.
    void select(const LegendRef& item) {
        _selected->update(item);
        const auto* own = item ? legendEquipData().find(item->codeId) : nullptr;
        const auto* level = item ? legendStrengthData().find(item->level) : nullptr;
        _rewards->mytext(
            (own ? rewardLine("装备回收获得:", *own) : "") + "\n" +
            (level ? rewardLine("等级回收获得:", {level->reverType, level->reverId, level->reverNum}) : ""));
    }
    // A prize without a name gives an empty line instead of a label with nothing behind it. With a
    // count of 3 the line ends in "* 3".
    static std::string rewardLine(std::string_view label, const Prize& reward) {
        const std::string name = EquipUtil::getBagItemVo(reward).name;
        return name.empty() ? "" : substitute("{0}{1}* {2}", {label, name, reward.itemNum});
    }

    Ref<PagedCells<LegendItem>> _cells;
    Ref<LegendItem> _selected;
    Ref<GameTextField> _rewards;
};
const PanelEntry<LegendArtificePanel> entry{"legendArtificePanel"};
const ReplyTo<&LegendArtificePanel::success<GC_LegendEquip_RefineMessage>> onSmelted;
const ReplyTo<&LegendArtificePanel::success<GC_LegendEquip_RecoverMessage>> onRecovered;

}  // namespace
