/*
 * Shows the best horse of the whole server and of today, a ranking table and a roll of race news
 * in one hanging panel. ask() sends two requests after a short delay, and the two ReplyTo entries
 * at the end lead the answers back into update() and updateHorn(). The children are made in
 * initChildUI(), which has to run before a reply or clear() touches them.
 */
#include "net/message/horseRace.h"
#include "runtime/html.h"
#include "ui/component/newsRoll.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/horseSystem/gambleHorse/raceWindows.h"

namespace {

class HorseExperienceInfoItem final : public View {
public:
    explicit HorseExperienceInfoItem(bool ofServer) {
        inset({0, 0, 326, 150});
        text({.at = {0, 8}, .width = 326, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext(ofServer ? "Mã Vương toàn máy chủ" : "Mã Vương hôm nay");
        _stand = put(make<View>(), {80, 132});
        _record = text({.at = {176, 52}, .width = 145, .leading = 8});
    }
    void updateInfo(const GC_HR_Info_AllMessage::Best& horse) {
        // An id of 0 means that there is no such horse: the item then keeps what it showed before,
        // for only clear() empties it.
        if (!horse.id) return;
        showRaceHorse(*_stand, horse.id, 1.4);
        // A horse missing from the table has an empty name, so its first line stays blank while
        // the two counts still appear.
        _record->myHtmlText(raceHorseName(horse.id) + "<br>" + labelValueHtml("Về nhất: ", horse.wins) + "<br>" +
                            labelValueHtml("Số trận: ", horse.races));
    }
    void clear() {
        _stand->removeChildren();
        _record->text("");
    }

private:
    Ref<View> _stand;
    Ref<GameTextField> _record;
};

// The horses' records, and news of other players' races.
class HorseExperiencesPanel final : public HangingPanel {
public:
    HorseExperiencesPanel()
        : HangingPanel({.panelId = 199,
                        .isMask = true,
                        .isPopType = true,
                        .size = {710, 540},
                        .picture = "horseResult_bg",
                        .title = "horseMsg_title"}) {}

    void ask() override {
        after(shown, 700, [] {
            send(CG_HR_HornMessage{});
            send(CG_HR_Info_AllMessage{});
        });
    }
    void update(const GC_HR_Info_AllMessage& all) {
        _server->updateInfo(all.server);
        _today->updateInfo(all.today);
        std::vector<TableLine> lines;
        // The four values follow the order of the columns set up in initChildUI(); change both
        // together.
        for (const auto& one : all.ranks) lines.push_back({{one.name, one.today, one.history, one.state}});
        _ranks->show(lines);
    }
    void updateHorn(const GC_HR_HornMessage& horn) {
        std::vector<std::string> lines;
        // Escaping keeps signs such as < and & in the server's text from being read as markup.
        for (const auto& line : horn.news) lines.push_back(escapeHtml(line));
        _news->add(lines);
    }
    void clear() override {
        _server->clear();
        _today->clear();
        _ranks->clear();
        _news->clear();
    }

private:
    void initChildUI() override {
        _server = put(make<HorseExperienceInfoItem>(true), {24, 42});
        _today = put(make<HorseExperienceInfoItem>(false), {360, 42});
        // Four columns of 114 make 456, so the table runs from 24 to 480 and stays clear of the
        // news box at 494.
        const auto column = [](std::string_view caption) { return TableColumn{caption, 114, "center", true}; };
        picture("horseMsg_bg1", {24, 200});
        _ranks = put(make<TextTable>(TableLook{
                         .columns = {column("Ngựa"), column("Hôm nay"), column("Lịch sử"), column("Phong độ")},
                         .rows = 8,
                         .step = 28,
                         .leastPages = 1}),
                     {24, 232});
        inset({494, 270, 192, 230});
        picture("horseResult_item", {566, 212});
        picture("horseMsg_word", {540, 278});
        // Three lines of 60 reach from 311 to 491, just inside the box, which ends at 270 + 230 =
        // 500.
        _news = put(make<NewsRoll>(NewsRollLook{.lines = 3, .width = 170, .lineHeight = 60}), {505, 311});
    }

    Ref<HorseExperienceInfoItem> _server, _today;
    Ref<TextTable> _ranks;
    Ref<NewsRoll> _news;
};
const PanelEntry<HorseExperiencesPanel> entry{"horseMsgPanel"};
const ReplyTo<&HorseExperiencesPanel::update> onRecords;
const ReplyTo<&HorseExperiencesPanel::updateHorn> onHorn;

}  // namespace
