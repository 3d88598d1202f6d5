// The player's fights in the championship, the final ranks of the last ones, and its rules.
#include "manager/link/linkWorld.h"
#include "net/message/side.h"
#include "runtime/html.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/scene/msWar/msWarScene.h"
#include "util/arenaUtil.h"
#include "util/textStyle.h"

namespace {

// Opening with scores and a later reply end in the same update, so the window is redrawn whole
// each time and keeps no scores of its own.
class MSWarMyScorePanel final : public BasePanel, public Shows<SideMatchScores> {
public:
    MSWarMyScorePanel() : BasePanel({.panelId = 142, .size = {540, 340}, .title = "msWarPanel_myScoreTitle"}) {}

    void show(SideMatchScores scores) override { update(scores); }
    void update(const SideMatchScores& scores) {
        if (scores.fights.empty()) return clear();
        std::vector<TableLine> lines;
        // The number column counts down, because lines grows while the total stays fixed: with
        // three fights the rows read 3, 2, 1. The first entry therefore bears the highest number.
        // A state outside the three known ones leaves the result column blank.
        for (const auto& one : scores.fights)
            lines.push_back({{scores.fights.size() - lines.size(), msWarStageName(one.stage), one.enemyName,
                              one.state == WON    ? "Thắng"
                              : one.state == LOST ? "Thua"
                              : one.state == BYE  ? "Miễn đấu"
                                                  : ""}});
        _rows->show(lines);
        // Reading the first entry is allowed only because an empty list has returned above. It is
        // the same fight as the top row of the table.
        const auto& last = scores.fights[0];
        const std::string_view key = last.state == WON    ? "mswar_fight_success"
                                     : last.state == LOST ? "mswar_fail"
                                     : last.state == BYE  ? "mswar_no_fight_success"
                                                          : "";
        // The name goes through getSureLenInfo before it is escaped, so an escape sequence is
        // neither counted nor split there. The escaping is needed because the sentence is set as
        // markup. With no key the line is emptied, and no text is looked up.
        _latest->myHtmlText(
            key.empty() ? "" : substitute(getString(key), {escapeHtml(TextStyle::getSureLenInfo(last.enemyName, 12))}));
    }
    void clear() override {
        _rows->clear();
        _latest->mytext("");
    }

private:
    // These are compared with the state in the message, so the numbers matter: LOST is 2 and BYE
    // is 3.
    enum State { WON = 1, LOST, BYE };
    void initChildUI() override {
        _latest = text({.at = {24, 46}, .width = 492, .align = "center"});
        _rows = put(
            make<TextTable>(TableLook{.columns = {{"Trận", 70}, {"Vòng đấu", 120}, {"Đối thủ", 202}, {"Kết quả", 100}},
                                      .rows = 5,
                                      .step = 36,
                                      .leastPages = 1}),
            {24, 74});
    }
    Ref<GameTextField> _latest;
    Ref<TextTable> _rows;
};

// A text row that also owns a badge, shown behind the place of the first two ranks.
class HtyRankItem final : public TextRow {
public:
    HtyRankItem() : TextRow({.columns = {{100}, {130}, {120}, {90}}, .ownColor = 0xFEEF00}) {
        // Child index 0 puts the badge beneath the texts the base row has already added; added
        // last, it would cover them.
        addChildAt(_badge, 0);
        _badge->moveTo({10, -2});
        _badge->visible = false;
        if (_badge->picture()) _badge->resize(80, 24);
    }
    void update(const SideMatchHistory::Row& row) {
        // Ranks 1 and 2 have a wording of their own and the badge, while rank 3 already reads
        // "Hạng 3" and has none. The badge is set both ways on each update, since a row is used
        // again for other ranks.
        const bool isFinalist = row.rank < 3;
        const std::string place = row.rank == 1   ? getString("mswar_hty_1")
                                  : row.rank == 2 ? getString("mswar_hty_2")
                                                  : substitute("Hạng {0}", {row.rank});
        TextRow::update({{place, ArenaUtil::getShowStr(row.name, 80), row.uid, row.server}, isFinalist});
        _badge->visible = isFinalist;
    }

private:
    const Ref<Image> _badge = make<Image>("common_numBgSmall");
};

// Past seasons are picked by the buttons at the left, and their ranks fill the table at the right.
// Ranks once received stay in MSWarData.htyRecordList, so going back to a season needs no second
// request.
class MSWarHtyRankPanel final : public DropInPanel, public Shows<int>, public Shows<SideMatchHistory> {
public:
    MSWarHtyRankPanel() : DropInPanel({.panelId = 141, .size = {640, 400}, .close = {.at = Point{604, 4}}}, 0) {}

    // Given season 5, this marks season 4 as chosen and draws the buttons, but loads no ranks
    // itself.
    void show(int match) override {  // the one that runs; its action shows or asks for the one before
        clear();
        showMatches(match, match - 1);
    }
    void show(SideMatchHistory history) override {
        // In the first season there is no earlier one to list, so the flag takes the place of the
        // rows.
        _nobody->visible = MSWarData.matchNum <= 1;
        if (!_nobody->visible) _rows->show(history.rows);
    }
    // Each answer is kept under the season it was asked for, but drawn only while that season is
    // still the chosen one. If the player clicks season 4 and then 3, a late answer for 4 is
    // stored and does not replace the ranks of 3.
    void take(const SideMatchHistory& history, const MatchAsked& asked) {
        MSWarData.htyRecordList[asked.match] = history;
        if (isOpened && asked.match == _chosen) show(history);
    }
    void clear() override {
        _rows->show(std::vector<SideMatchHistory::Row>());
        _matches->removeChildren();
    }

private:
    void initChildUI() override {
        centreAcross(*picture("msWarPanel_historyTitle"));  // it rests at the very top
        inset({24, 46, 142, 300});
        _matches = put(make<View>(), {30, 58});
        put(make<TextTable>(TableLook{.columns = {{"Hạng", 100}, {"Tên", 130}, {"Mã số", 120}, {"Máy chủ", 90}},
                                      .rows = 8,
                                      .step = 34,
                                      .pager = std::nullopt}),
            {176, 46});
        _rows = put(make<PagedCells<HtyRankItem>>(CellGrid{.rows = 8, .step = {0, 34}, .pager = Point{160, 272}}),
                    {176, 81});
        _nobody = picture("msWarPanel_noWinnerFlag", {296, 180}, {200, 30});
        _nobody->visible = false;
    }
    // Builds the buttons again on each choice, since the highlight is a background given when a
    // button is made.
    void showMatches(int current, int chosen) {
        _chosen = chosen;
        _matches->removeChildren();
        // Runs from the newest finished season down, three at most: 5 gives 4, 3 and 2, while 2
        // gives just 1, and 1 gives no button.
        for (int match = current - 1; match >= std::max(1, current - 3); --match) {
            // The height comes from the buttons already there, so they stand at 0, 42 and 84.
            _matches->button({.at = {0, _matches->numChildren() * 42.0},
                              .background = match == chosen ? ButtonUtil::LongYellow : "msWarPanel_matchBtn",
                              .label = substitute("Mùa {0}", {match})},
                             [this, current, match] {
                                 showMatches(current, match);
                                 choose(match);
                             });
        }
    }
    // Expects _chosen to be set by showMatches already, because take does not draw the answer for
    // a season that is not chosen.
    void choose(int match) {
        if (const auto known = MSWarData.htyRecordList.find(match); known != MSWarData.htyRecordList.end())
            return show(known->second);
        // The season travels with the request and comes back to take as its second argument, which
        // is where the key for storing the ranks comes from.
        askSide({SideKind::CHAMPIONSHIP, MSWarType::SERVER_MESSAGE_HTY_RANK, match}, {.carries = MatchAsked{match}});
    }

    int _chosen = 0;
    Ref<View> _matches;
    Ref<PagedCells<HtyRankItem>> _rows;
    Ref<Image> _nobody;
};

// Its text is set once while the children are made, so there is nothing to update or clear.
class MSWarRulePanel final : public BasePanel {
public:
    MSWarRulePanel()
        : BasePanel({.panelId = 140, .isMask = true, .size = {540, 380}, .title = "msWarPanel_ruleTitle"}) {}

private:
    void initChildUI() override {
        inset({24, 46, 492, 308});
        text({.at = {38, 58}, .width = 464, .leading = 6})->myHtmlText(getString("mswar_rule_1"));
    }
};

void keepScores(const SideMatchScores& scores) { MSWarData.myScoreInfoList = scores; }

const PanelEntry<MSWarMyScorePanel> scores{"msWarMyScorePanel"};
const PanelEntry<MSWarHtyRankPanel> history{"msWarHtyRankPanel"};
const PanelEntry<MSWarRulePanel> rules{"msWarRulePanel"};
// The same reply is used twice: here it is stored in MSWarData, and below it goes to the score
// window.
const OnReply<&keepScores> scoresKept;
const OpenOnReply<&MSWarMyScorePanel::update> onScores;
const ReplyToBuilt<&MSWarHtyRankPanel::take> onHistory;

}  // namespace
