// The battles of a city of the map war, and the player's own fights in it.
#include "net/message/mapWar.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"

namespace {

// Builds the table once in initChildUI; the two panels below differ in their columns and in how
// they turn battles into lines. Both pass their lines to _rows->show, and clear() empties the
// table while leaving it in place.
class GuildWarRecords : public BasePanel {
public:
    GuildWarRecords(const PanelFlags& flags, std::vector<TableColumn> columns)
        : BasePanel(guildWarWindow(flags)), _columns(std::move(columns)) {}
    void clear() override { _rows->clear(); }

protected:
    static constexpr Extent SIZE{600, 330};
    // The cells number one fewer than the columns of either panel, as the last column, with the
    // empty heading, is left for the replay button. The id is captured by value, so the button
    // still works when the list it came from is gone.
    static TableLine line(std::vector<Value> cells, Long recordId) {
        return {.cells = std::move(cells), .actions = {{"Xem", [recordId] { replayGuildWarBattle(recordId); }}}};
    }
    Ref<TextTable> _rows;

private:
    void initChildUI() override { _rows = put(make<TextTable>(TableLook{_columns, 5, 40}), {24, 46}); }
    const std::vector<TableColumn> _columns;
};

// The battles are handed to show() by whoever opens the panel, so it sends no request of its own.
class GuildWarRecordPanel final : public GuildWarRecords, public Shows<std::vector<MapWarBattle>> {
public:
    GuildWarRecordPanel()
        : GuildWarRecords({.panelId = 467, .size = SIZE, .title = "GuildWar_txt21"},
                          {{"Ngày", 60}, {"Bên công", 170}, {"", 72}, {"Bên thủ", 170}, {"", 80}}) {}
    void show(std::vector<MapWarBattle> battles) override {
        std::vector<TableLine> lines;
        // The third cell stands under an empty heading and tells how the attacker on the left
        // fared, so a win for the defender reads as "thua".
        for (const auto& one : battles)
            lines.push_back(line({one.day, one.leftName, one.leftWin ? "thắng" : "thua", one.rightName}, one.recordId));
        _rows->show(lines);
    }
};

// Unlike the panel above, it fetches its own data: ask() sends the request and the reply arrives
// in update().
class GuildWarUserRecordPanel final : public GuildWarRecords {
public:
    GuildWarUserRecordPanel()
        : GuildWarRecords(
              {.panelId = 493, .size = SIZE, .title = "GuildWar_txt27"},
              {{"Trận", 50}, {"Thành", 110}, {"Đối thủ", 172}, {"Kết quả", 70}, {"Liên trảm", 70}, {"", 80}}) {}
    void ask() override { send(CG_PVP_RECORD_LISTMessage{}); }
    void update(const GC_PVP_RECORD_LISTMessage& list) {
        std::vector<TableLine> lines;
        // The number is taken before the line is added, so the first fight gets 0 + 1 = 1. A win
        // value other than 1 reads as a loss.
        for (const auto& one : list.fights)
            lines.push_back(line(
                {lines.size() + 1, guildWarCityName(one.cityId),
                 substitute("{0}-{1}", {one.enemyServer, one.enemyName}), one.win == 1 ? "Thắng" : "Thua", one.kills},
                one.recordId));
        _rows->show(lines);
    }
};

const PanelEntry<GuildWarRecordPanel> city{"guildWarRecordPanel"};
const PanelEntry<GuildWarUserRecordPanel> own{"guildWarUserRecordPanel"};
const ReplyTo<&GuildWarUserRecordPanel::update> onOwnFights;

}  // namespace
