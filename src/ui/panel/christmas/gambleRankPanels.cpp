/*
 * Three panels that show rankings in a TextTable. GambleAllRankPanel asks for its rows itself:
 * choosing a tab sends the request, and update draws the answer. The other two are handed their
 * rows when they are shown and ask for nothing; both leave out the server through withoutServers.
 */
#include "globals/userData.h"
#include "manager/link/events.h"
#include "manager/link/linkWorld.h"
#include "net/message/side.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/rank/serverLabel.h"

namespace {

using Ranking = std::vector<SideServerRow>;

// Puts three cells into a line, so it fits only tables whose columns are rank, name and score.
std::vector<TableLine> withoutServers(const Ranking& rows) {
    std::vector<TableLine> lines;
    for (const auto& row : rows) lines.push_back({{row.rank, row.name, row.score}});
    return lines;
}

// A ranking over all servers, on five boards.
class GambleAllRankPanel final : public BasePanel, public Shows<int> {
public:
    GambleAllRankPanel()
        : BasePanel({.panelId = 460,
                     .isMask = true,
                     .isPopType = true,
                     .size = {540, 390},
                     .picture = "sixYearScoreAllRank_bg1",
                     .title = "sixYearScoreAllRank_title1"}) {}

    // Choosing the selected tab once more serves to send its request again.
    void askAnew() override { _tabs.choose(_tabs.selected()); }
    void show(int ranking) override {
        constexpr int GLORY = 241;
        // Must be set before a tab is chosen, because the tabs' handler sends it along.
        _ids = ranking;
        _tabs.choose(0);
        // The way to the glory panel is open only to a player who has that activity.
        _glory->visible = UserData.hasActivity(GLORY);
    }
    void update(const SideGambleRanks& ranking) {
        // Four cells to a line, in the order of the columns set in initChildUI: rank, server,
        // name, score.
        std::vector<TableLine> lines;
        for (const auto& row : ranking.rows)
            lines.push_back({{row.rank, serverLabel(row.server), row.name, row.score}});
        _rows->show(lines);
    }
    void clear() override { _rows->clear(); }

private:
    void initChildUI() override {
        constexpr int BOARDS = 5;
        // The word pictures count from 1 and the tabs from 0: tab 2 stands at x = 224 and shows
        // word3.
        for (int i = 0; i < BOARDS; ++i)
            _tabs.add(tab({{30 + 97.0 * i, 48},
                           "sixYearScoreAllRank_btnbg",
                           "sixYearScoreAllRank_btnbg_over",
                           "sixYearScoreAllRank_word" + std::to_string(i + 1)}));
        // The request counts boards from 1 as well, so tab 0 asks for board 1. _ids is read at
        // each choice, so the tabs follow the ranking that was shown last.
        _tabs.chosen = [this](int board) { askSide({SideKind::GAMBLE_RANKS, _ids, board + 1}); };
        // Five rows, 44 apart. The column widths add up to 480, which leaves 30 on either side of
        // the panel's 540.
        _rows =
            put(make<TextTable>(TableLook{{{"Hạng", 70}, {"Máy chủ", 100}, {"Người chơi", 200}, {"Điểm", 110}}, 5, 44}),
                {30, 86});
        _glory = button({.at = {412, 340}, .background = ButtonUtil::BigYellow, .label = "Vinh Diệu"},
                        LinkManager::toGambleGloryPanel);
    }

    int _ids = 0;
    TabGroup<> _tabs;
    Ref<TextTable> _rows;
    Ref<Button> _glory;
};
const PanelEntry<GambleAllRankPanel> allServers{"gambleAllRankPanel"};
const ReplyTo<&GambleAllRankPanel::update> onBoard;

// A ranking without its servers, given whole by whoever shows the panel.
class GamebleServerRankPanel final : public BasePanel, public Shows<Ranking> {
public:
    GamebleServerRankPanel()
        : BasePanel({.panelId = 513,
                     .isMask = true,
                     .isPopType = true,
                     .size = {440, 350},
                     .picture = "sixYearScoreAllRank_bg2",
                     .title = "sixYearScoreAllRank_title2"}) {}

    void show(Ranking rows) override { _rows->show(withoutServers(rows)); }
    void clear() override { _rows->clear(); }

private:
    void initChildUI() override {
        // The widths 70, 200 and 110 make 380, the panel's 440 less 30 on either side.
        _rows = put(make<TextTable>(TableLook{{{"Hạng", 70}, {"Người chơi", 200}, {"Điểm", 110}}, 5, 44}), {30, 48});
    }
    Ref<TextTable> _rows;
};
const PanelEntry<GamebleServerRankPanel> oneServer{"gamebleServerRankPanel"};

// The ranking of an event, with the player's own place.
class ChristmasGambleRankPanel final : public BasePanel, public Shows<int, Ranking> {
public:
    ChristmasGambleRankPanel()
        : BasePanel({.panelId = 343,
                     .isMask = true,
                     .isPopType = true,
                     .size = {367, 500},
                     .picture = "pubStandardRank_bg",
                     .title = "pubStandardRank_title2"}) {}

    // The player's own rank comes apart from the rows, so it can be told even when he is not among
    // them.
    void show(int myRank, Ranking rows) override {
        _myRank->myHtmlText(substitute(getString("collectionStone_myRank"), {rankText(myRank)}));
        _rows->show(withoutServers(rows));
    }
    void clear() override {
        _myRank->mytext("");
        _rows->clear();
    }

private:
    void initChildUI() override {
        constexpr int COUNT = 10;
        picture("pubStandardRank_lineBg", {24, 42}, {320, 30});
        _myRank = text({.at = {24, 47}, .width = 320, .color = Ink::gold, .align = "center"});
        // The captions are names of pictures here, which captionsArePictures tells the table. The
        // widths 70, 160 and 90 make 320, as wide as the strip with the player's rank above.
        const TableLook look{.columns = {{"pubStandardRank_label_1", 70},
                                         {"pubStandardRank_label_2", 160},
                                         {"pubStandardRank_label_3", 90}},
                             .rows = COUNT,
                             .step = 34,
                             .captionsArePictures = true};
        _rows = put(make<TextTable>(look), {24, 80});
    }
    Ref<GameTextField> _myRank;
    Ref<TextTable> _rows;
};
const PanelEntry<ChristmasGambleRankPanel> ofEvent{"christmasGambleRankPanel"};

}  // namespace
