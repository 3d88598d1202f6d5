// The small lists of the arena across servers: the player's fights, the best five, the prizes of the top war.
#include "base/clock.h"
#include "globals/userData.h"
#include "runtime/html.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/scene/arena/arenaViews.h"
#include "util/utils.h"

namespace {

// The number depends on who attacked, who won and whether a rank came with the result. For the
// CHALLENGED state, a defeat gives 1, a victory with rank 12 gives 0 and a victory with rank 0
// gives 4. Otherwise a victory gives 2 whatever the rank, a defeat with a rank gives 3 and one
// without gives 5.
int sentenceFor(const SideCrossRecords::Fight& fight) {  // the number of its text
    const bool won = fight.result == 1, ranksNew = fight.rank > 0;
    if (fight.fightState == SideCrossRecords::Fight::CHALLENGED) return !won ? 1 : ranksNew ? 0 : 4;
    return won ? 2 : ranksNew ? 3 : 5;
}

// The result of sentenceFor() picks the text mSArena_record0 to mSArena_record5. All of them get
// the same five values in the same order, so a new text must keep to these places.
std::string recordLine(const SideCrossRecords::Fight& fight) {
    const LocalTime at = localTime(fight.time.value());
    const std::string date = substitute(
        "{0}年{1}月{2}日{3}:{4}", {at.year, at.month, at.day, Utils::getData(at.hour), Utils::getData(at.minute)});
    // Server and player names are escaped because they come from outside and the sentence is
    // treated as HTML; a name with an angle bracket would otherwise be read as markup.
    return substitute(getString(substitute("mSArena_record{0}", {sentenceFor(fight)})),
                      {date, escapeHtml(fight.otherServer), fight.vipLv, escapeHtml(fight.otherName), fight.rank});
}

class MSArenaRecordsPanel final : public DropInPanel {
public:
    MSArenaRecordsPanel()
        : DropInPanel({.panelId = 226,
                       .isMask = true,
                       .size = {700, 490},
                       .picture = "arenaMain_bg",
                       .title = "arenaMain_record"}) {}

    void update(const SideCrossRecords& records) {
        std::vector<TableLine> lines;
        // Each fight is a line with a single cell, which fits the one wide column of the table.
        for (const auto& fight : records.fights) lines.push_back({{recordLine(fight)}});
        _lines->show(lines);
    }
    void clear() override { _lines->clear(); }

private:
    void initChildUI() override {
        _lines = put(
            make<TextTable>(TableLook{.columns = {{"Các trận gần đây", 652, "center", true}}, .rows = 13, .step = 28}),
            {24, 46});
    }
    Ref<TextTable> _lines;
};

class MSArenaTop5Panel final : public BasePanel {
public:
    MSArenaTop5Panel()
        : BasePanel(
              {.panelId = 237, .isMask = true, .size = {540, 360}, .picture = "mSArena_bg", .title = "mSArena_title"}) {
    }

    void update(const SideCrossTopFive& best) {
        // An empty list is ignored, so the rows shown before stay in place.
        if (best.players.empty()) return;
        std::vector<TableLine> lines;
        for (const auto& one : best.players) {
            // The second value marks the player's own line, found by the user id. It gets no
            // challenge button, as nobody can fight himself.
            lines.push_back({{one.rank, one.name, one.server, one.lv}, one.uid == UserData.uId});
            // The opponent is captured by value, since the button is pressed long after the
            // message and the loop are gone.
            if (!lines.back().own)
                lines.back().actions = {{"Thách đấu", [one] { challengeInArena(ArenaUtil::current(), one, 0, true); }}};
        }
        _rows->show(lines);
    }
    void clear() override { _rows->clear(); }

private:
    void initChildUI() override {
        // The last column has no heading because it holds the challenge button. The widths add up
        // to 60 + 180 + 90 + 62 + 100 = 492, the width of the hint below. Five rows hold the best
        // five, so no pager is needed.
        _rows = put(
            make<TextTable>(TableLook{.columns = {{"Hạng", 60}, {"Tên", 180}, {"Máy chủ", 90}, {"Cấp", 62}, {"", 100}},
                                      .rows = 5,
                                      .step = 42,
                                      .pager = std::nullopt}),
            {24, 48});
        text({.at = {24, 298}, .width = 492, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("mSArena_top5_tip"));
    }
    Ref<TextTable> _rows;
};

class MSTopWarPrizeItem final : public View {
public:
    MSTopWarPrizeItem() {
        _bg = picture("topWarPrize_itemBg1", {}, {420, 68});
        // Created without a picture; update() chooses the badge from the place in the list.
        _badge = picture("", {20, 20});
        _prizes = put(make<SmallPrizes>(SmallPrizesLook{.step = {70, 0}, .most = 4}), {136, 7});
    }
    // The index counts from 0 and the badges from 1. Index 2 gets badge 3 and the first
    // background, index 3 gets badge 4 and the second.
    void update(const std::vector<Prize>& prizes, int index) {
        _bg->show(index < 3 ? "topWarPrize_itemBg1" : "topWarPrize_itemBg2");
        _badge->show(substitute("topWarPrize_rank{0}", {index + 1}));
        _prizes->show(prizes);
    }

private:
    Ref<Image> _bg, _badge;
    Ref<SmallPrizes> _prizes;
};

// The prizes come from a data table and not from the server, so the list is filled once when the
// window is built. That is why clear() just goes back to the start and does not empty it.
class MSTopWarPrizePanel final : public BasePanel {
public:
    MSTopWarPrizePanel()
        : BasePanel({.panelId = 328,
                     .isMask = true,
                     .size = {468, 456},
                     .picture = "topWarPrize_bg",
                     .title = "topWarPrize_title"}) {}
    void clear() override { _rows->reveal(0); }

private:
    void initChildUI() override {
        constexpr int TOP_WAR = 500;
        std::vector<std::vector<Prize>> prizes;
        // The order of the matching rows becomes the order of the ranks: the first one found is
        // shown with badge 1. Reordering the table would therefore move prizes to other ranks.
        for (const auto& row : arenaRewardData())
            if (row.arenaLv == TOP_WAR) prizes.push_back(row.items);
        _rows = put(make<PagedCells<MSTopWarPrizeItem>>(CellGrid{.rows = 5, .step = {0, 72}, .pager = Point{152, 364}}),
                    {24, 44});
        _rows->show(prizes);
    }
    Ref<PagedCells<MSTopWarPrizeItem>> _rows;
};

const PanelEntry<MSArenaRecordsPanel> records{"mSArenaRecordsPanel"};
const PanelEntry<MSArenaTop5Panel> topFive{"mSArenaTop5Panel"};
const PanelEntry<MSTopWarPrizePanel> prizes{"mSTopWarPrizePanel"};
const ReplyTo<&MSArenaRecordsPanel::update> onRecords;
const ReplyTo<&MSArenaTop5Panel::update> onTopFive;

}  // namespace
