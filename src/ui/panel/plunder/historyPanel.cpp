/*
 * Lists fights in a table of five rows, each with time, opponent, result and amount. Every message
 * replaces the whole table. Each line carries its own buttons, which send the id of that fight's
 * log to watch it or to take revenge.
 */
#include "net/message/robOre.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "util/utils.h"

namespace {

constexpr int ROWS = 5, WON = 1;

// The latest fights about mines: to be seen again, or avenged.
class HistoryPanel final : public BasePanel {
public:
    HistoryPanel()
        : BasePanel(
              {.panelId = 382, .isMask = true, .isPopType = true, .size = {680, 310}, .title = "oreHistory_title"}) {}

    void clear() override { _table->clear(); }
    void update(const GC_RobOre_Log_ListMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& fight : list.entries) {
            auto& line = lines.emplace_back();
            line.cells = {Utils::transDate(fight.time), fight.name, fight.iswin == WON ? "Thắng" : "Thua",
                          fight.amount};
            // The log id is copied into the button, since the message is gone by the time of a
            // click.
            line.actions = {{"Xem", [log = fight.log] { send(CG_RobOre_Log_ShowMessage{log}); }}};
            // Revenge is offered only for fights that weren't won; any result other than 1 counts
            // as lost.
            if (fight.iswin != WON)
                line.actions.push_back({"Trả thù", [log = fight.log] { send(CG_RobOre_Fight_RevengeMessage{log}); }});
        }
        _table->show(lines);
    }

private:
    void initChildUI() override {
        // Four columns take the cells, and the fifth, without a heading, leaves room for the
        // buttons. The widths add up to 630, which fits the 680 of the panel from x 25.
        const TableLook look{
            .columns = {{"Thời gian", 120}, {"Đối thủ", 160}, {"Kết quả", 80}, {"Số lượng", 90}, {"", 180}},
            .rows = ROWS,
            .step = 40,
            .pager = std::nullopt};
        _table = put(make<TextTable>(look), {25, 52});
    }

    Ref<TextTable> _table;
};
const PanelEntry<HistoryPanel> entry{"historyPanel"};
const ReplyTo<&HistoryPanel::update> onList;

}  // namespace
