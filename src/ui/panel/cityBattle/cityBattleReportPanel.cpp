/*
 * Lists the battle reports sent for the player and lets him watch the fight behind each one.
 * GC_Robcity_MyRegMessage reaches updata() through the reply binding at the end, which fills the
 * paged rows, or shows a line of text when there are none. A row keeps the report name from its
 * last update, and its button hands that name to requestCity(), which asks the HTTP server for the
 * fight.
 */
#include "globals/serverParam.h"
#include "manager/sendFight.h"
#include "net/httpServerManager.h"
#include "net/message/pvpFight.h"
#include "net/message/robCity.h"
#include "runtime/html.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"

namespace {

void requestCity(const std::string& reportName) {
    HttpServerManager::getInstance().getFight(ServerParam.cityBattleUrl, reportName, GC_PVP_Fight_showMessage::type,
                                              {.carries = expectFight(FightType::PVP_CITYBATTLE)});
}

class ReportItem final : public View {
public:
    ReportItem() {
        _text = text({.at = {0, 6}, .width = 350});
        button({.at = {360, 0}, .word = "cityReport_view", .background = "cityReport_viewBtn"},
               [this] { requestCity(_reportName); });
    }
    void update(const RobcityReport& report) {
        // The type completes the key of the string, so type 2 reads city_battle2. The name is
        // escaped because the field parses its text as HTML, where a name containing a bracket
        // would spoil the line.
        _text->myHtmlText(
            substitute(getString("city_battle" + std::to_string(report.type)), {escapeHtml(report.name)}));
        // Read by the button only when it is pressed, so a row that has been filled anew asks for
        // the report it shows now.
        _reportName = report.reportName;
    }

private:
    Ref<GameTextField> _text;
    std::string _reportName;
};

// The player's fights for cities, each of which can be watched.
class CityBattleReportPanel final : public DropInPanel {
public:
    CityBattleReportPanel()
        : DropInPanel({.panelId = 271, .size = {520, 440}, .picture = "cityReport_bg", .title = "cityReport_title"}) {}

    void updata(const GC_Robcity_MyRegMessage& list) {
        _rows->show(list.reports, Refill::samePage);
        _none->visible = list.reports.empty();
    }
    void clear() override { _rows->show(std::vector<RobcityReport>()); }

private:
    void initChildUI() override {
        tab({{34, 42}, "button_menu_default", "button_menu_selected", "cityReport_word1", "cityReport_word1_selected"})
            ->selected(true);
        inset({26, 74, 468, 310});
        // Seven rows of 42 take 294 pixels and fit into the inset of 310 behind them.
        _rows =
            put(make<PagedCells<ReportItem>>(CellGrid{.rows = 7, .step = {0, 42}, .pager = Point{170, 308}}), {40, 86});
        _none = text({.at = {26, 216}, .width = 468, .color = Ink::faint, .align = "center"});
        _none->mytext("Chưa có chiến báo nào.");
    }
    Ref<PagedCells<ReportItem>> _rows;
    Ref<GameTextField> _none;
};
const PanelEntry<CityBattleReportPanel> entry{"cityBattleReportPanel"};
const ReplyTo<&CityBattleReportPanel::updata> onReports;

}  // namespace
