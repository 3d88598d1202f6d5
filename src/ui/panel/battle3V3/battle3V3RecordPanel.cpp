/*
 * Lists the player's past team fights, five to a page, each with its six names, its outcome from
 * the player's point of view and a button that fetches the report. The server's list enters
 * through update, which passes the records to paged cells and shows a notice if there are none. A
 * cell keeps just the report's name for its button.
 */
#include "globals/serverParam.h"
#include "globals/userData.h"
#include "net/httpServerManager.h"
#include "net/message/teamFight.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "util/utils.h"

namespace {

class RecordItem final : public View {
public:
    RecordItem() {
        picture("record33_bg1", {}, {520, 76});
        _place = picture("", {14, 22});
        // Even places go to the left column and odd ones to the right, two to a line: name 3
        // stands at x 210, y 28.
        for (size_t i = 0; i < _names.size(); ++i)
            _names[i] = text({.at = {i % 2 ? 210.0 : 66.0, 8 + 20.0 * double(i / 2)}, .width = 110, .align = "center"});
        text({.at = {176, 26}, .width = 34, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext("VS");
        _outcome = picture("", {336, 26});
        button({.at = {414, 22}, .word = "record33_word", .background = "record33_btn"}, [this] {
            // Uses the name stored by the last update, so the button follows the record now shown
            // in the cell.
            HttpServerManager::getInstance().getFight(ServerParam.battle3V3Url, _reportName,
                                                      GC_Teamfight_ReportMessage::type);
        });
    }
    void update(const TeamFightRecord& record, int place) {
        // The first side consists of uid1, uid3 and uid5. A player who is none of these is taken
        // to be on the other side.
        const bool isFirst = record.uid1 == UserData.uId || record.uid3 == UserData.uId || record.uid5 == UserData.uId;
        _place->show("record33_" + std::to_string(place + 1));
        for (size_t i = 0; i < _names.size(); ++i)
            _names[i]->mytext(Utils::getFormatName(_names[i], record.memberName[i], 90));
        // The field win is told from the first side's view. For a player who is uid4, isFirst is
        // false, so a win of ENEMY shows record33_result1 and a win of OWN shows record33_result2.
        _outcome->show(record.win == (isFirst ? FightSide::OWN : FightSide::ENEMY) ? "record33_result1"
                                                                                   : "record33_result2");
        _reportName = record.reportName;
    }

private:
    Ref<Image> _place, _outcome;
    std::array<Ref<GameTextField>, 6> _names;
    std::string _reportName;
};

class Battle3V3RecordPanel final : public DropInPanel {
public:
    Battle3V3RecordPanel()
        : DropInPanel({.panelId = 254,
                       .isPopType = true,
                       .size = {570, 500},
                       .picture = "record33_bg",
                       .title = "record33_title"},
                      70) {}

    void update(const GC_Teamfight_RegInfoMessage& list) {
        _rows->show(list.records);
        _none->visible = list.records.empty();
    }
    void clear() override {
        // An empty list also turns the notice on, so it is hidden again in the next line: before
        // an answer it is not known that there were no fights.
        update({});
        _none->visible = false;
    }

private:
    void initChildUI() override {
        _rows = put(make<PagedCells<RecordItem>>(CellGrid{
                        .rows = 5, .step = {0, 81}, .pager = Point{215, 412}, .pagerLook = {60}, .leastPages = 0}),
                    {25, 44});
        _none = text({.at = {0, 220}, .width = frameWidth(), .color = Ink::faint, .size = 14, .align = "center"});
        _none->mytext("Chưa có trận đấu nào");
        // Stays hidden until update has received a list and found it empty.
        _none->visible = false;
    }
    Ref<PagedCells<RecordItem>> _rows;
    Ref<GameTextField> _none;
};
const PanelEntry<Battle3V3RecordPanel> entry{"battle3V3RecordPanel"};
const ReplyTo<&Battle3V3RecordPanel::update> onRecords;

}  // namespace
