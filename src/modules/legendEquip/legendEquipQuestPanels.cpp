/*
 * Shows the goal windows of the legend event and the small menu that leads to them. Two panels
 * share a base that lays out the heading, a running count and a paged list of claim rows; they
 * turn a server reply into lines and show them. Taking a reward sends its index, and the answer
 * makes the window refresh, so a row's state comes from the server and is not changed here. layOut
 * must have run before a reply is shown, as it creates the fields that update writes to.
 */
#include "manager/link/equipment.h"
#include "net/message/legendEvent.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/legend/legendPanel.h"

namespace {

// Sets what the three goal windows share before legendWindow builds on it; a size or isPopType
// given by the caller is overwritten.
constexpr PanelFlags goalsWindow(PanelFlags flags) {
    flags.isPopType = true;
    flags.size = {500, 540};
    return legendWindow(flags);
}
constexpr PanelFlags TOWER = goalsWindow({.panelId = 1056, .title = "LegendEquip_towerTitle"}),
                     USING = goalsWindow({.panelId = 1057, .title = "LegendEquip_questTitle"}),
                     LEADING = goalsWindow({.panelId = 1080, .title = "LegendEquip_questTitle"});

// Five goals to a page, each with its reward, beneath two lines about the event.
class LegendGoalsPanel : public BasePanel {
public:
    using BasePanel::BasePanel;
    // The content of the answer is ignored and a refresh follows, so one template serves the claim
    // replies of both panels.
    template <class Reply>
    void changed(const Reply&) {
        refresh();
    }

protected:
    void layOut(std::string_view about, std::string_view label, ClaimRow::Take take) {
        text({.at = {30, 42}, .color = Ink::faint})->mytext(about);
        text({.at = {30, 86}, .color = Ink::label})->mytext(label);
        count = text({.at = {130, 86}, .color = Ink::gold, .bold = true});
        // Five rows 76 apart begin at 0, 76, 152, 228 and 304; the last, 68 high, ends at 372,
        // which leaves 11 above the pager at 383.
        const CellGrid grid{.rows = 5, .step = {0, 76}, .empty = EmptyCell::hidden, .pager = Point{175, 383}};
        rows = put(
            make<PagedCells<ClaimRow>>(grid, ClaimRow::maker({.size = {440, 68}, .labelWidth = 200}, std::move(take))),
            {30, 112});
    }
    Ref<GameTextField> count;
    Ref<PagedCells<ClaimRow>> rows;
};

class LegendEquipRewardPanel final : public LegendGoalsPanel {
public:
    LegendEquipRewardPanel() : LegendGoalsPanel(TOWER) {}
    void ask() override { send(CG_LegendEquip_TowerOpenMessage{}); }
    void update(const GC_LegendEquip_TowerOpenMessage& tower) {
        count->mytext(std::to_string(tower.floor));
        std::vector<ClaimLine> lines;
        for (const auto& floor : tower.floors) {
            // The floor number is not read from the entry but counted from the lines so far: with
            // none it is 1, with four it is 5. The reply must therefore list the floors from the
            // first upward without gaps.
            const int number = int(lines.size()) + 1;
            lines.push_back({number, substitute("Lên tới tầng {0}", {number}), {floor.reward}, floor.state});
        }
        rows->show(lines, Refill::samePage);
    }

private:
    void initChildUI() override {
        layOut("Mỗi tầng của Tháp Truyền Thuyết có một phần thưởng.",
               "Tầng hiện tại:", [](int index) { send(CG_LegendEquip_TowerRewardMessage{index}); });
    }
};
const PanelEntry<LegendEquipRewardPanel> towerEntry{"legendEquipRewardPanel"};
const ReplyTo<&LegendEquipRewardPanel::update> onTower;
const ReplyTo<&LegendGoalsPanel::changed<GC_LegendEquip_TowerRewardMessage>> onFloorTaken;

// Rewards for using stones. One of the two windows uses them itself, the other leads to the legend scene.
class LegendEquipQuestPanel final : public LegendGoalsPanel {
public:
    using LegendGoalsPanel::LegendGoalsPanel;

    void ask() override { send(CG_LegendEquip_ActMainMessage{}); }
    void update(const GC_LegendEquip_ActMainMessage& quest) {
        showCounts(quest.canNum, quest.useNum);
        std::vector<ClaimLine> lines;
        for (const auto& goal : quest.goals)
            lines.push_back({int(lines.size()) + 1,
                             substitute("Dùng {0} Thiên Thanh Thạch", {goal.need}),
                             {goal.reward},
                             goal.state});
        rows->show(lines, Refill::samePage);
    }
    // The counts are in the answer and are shown at once; the goal states are not taken from it,
    // hence the refresh.
    void used(const GC_LegendEquip_ActOneOptMessage& stones) {
        showCounts(stones.canNum, stones.value);
        refresh();
    }

private:
    void initChildUI() override {
        layOut("活动期间使用完美天青石达到\n一定数量即可领取达标奖励！", "当前使用：",
               [](int index) { send(CG_LegendEquip_ActTwoOptMessage{.index = index}); });
        // panelId tells the two windows of this class apart: here for the wording, below for what
        // a press does, and in showCounts for the stones still held.
        const ButtonLook look{.at = {360, 48},
                              .word = panelId == LEADING.panelId ? "LegendEquip_txt5" : "LegendEquip_useWord",
                              .background = "LegendEquip_btn3"};
        button(look, [this] {
            if (panelId == LEADING.panelId)
                LinkManager::toLegendMainScene();
            else
                send(CG_LegendEquip_ActOneOptMessage{});
        });
        _held = text({.at = {334, 86}, .width = 160, .align = "center"});
    }
    void showCounts(int held, int used) {
        count->mytext(std::to_string(used) + "个");
        if (panelId == USING.panelId) _held->myHtmlText(labelValueHtml("Hiện có: ", held));
    }
    Ref<GameTextField> _held;
};
const PanelEntry<LegendEquipQuestPanel> questEntry{"legendEquipQuestPanel", 0, USING};
const PanelEntry<LegendEquipQuestPanel> quest2Entry{"legendEquipQuest2Panel", 0, LEADING};
const ReplyTo<&LegendEquipQuestPanel::update> onQuest;
const ReplyTo<&LegendEquipQuestPanel::used> onUsed;
const ReplyTo<&LegendGoalsPanel::changed<GC_LegendEquip_ActTwoOptMessage>> onGoalTaken;

class LegendEquipEnterPanel final : public BasePanel {
public:
    LegendEquipEnterPanel()
        : BasePanel(legendWindow(
              {.panelId = 1055, .isPopType = true, .size = {400, 260}, .title = "LegendEquip_enterTitle"})) {}

private:
    void initChildUI() override {
        constexpr std::pair<uint32_t, std::string_view> WAYS[]{{TOWER.panelId, "Phần thưởng Tháp Truyền Thuyết"},
                                                               {USING.panelId, "Dùng Thiên Thanh Thạch"},
                                                               {LEADING.panelId, "Thưởng đạt mốc"}};
        double top = 46;
        // The boxes start at 46, 110 and 174, and the last ends at 232 of the window's 260. A
        // further way would need a taller window.
        for (const auto& way : WAYS) {
            inset({24, top, 352, 58});
            text({.at = {36, top + 19}, .color = Ink::gold, .bold = true})->mytext(way.second);
            // The id is copied into the callback because WAYS is gone once this function returns.
            button({.at = {284, top + 14}, .label = "Xem"}, [id = way.first] { UIManager::openPanel(id); });
            top += 64;
        }
    }
};
const PanelEntry<LegendEquipEnterPanel> enterEntry{"legendEquipEnterPanel"};

}  // namespace
