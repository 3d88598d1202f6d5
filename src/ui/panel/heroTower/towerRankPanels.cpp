/*
 * Two rank windows share a base that builds the table, the line with the player's own rank and a
 * hint. They differ in where the pages come from. The hero tower gets its ranks in one reply and
 * leaves paging to the table, while the thousand tower asks the server for one page at a time and
 * remembers the page it asked for last. A waiting time limits how often its pager can be used.
 */
#include "globals/bossData.h"
#include "net/message/towers.h"
#include "ui/common/errorTip.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

namespace {

constexpr int ROWS = CG_BASIL_OPEN_RANKMessage::PER_PAGE, LAST_PLACE = 1000;

// Zero, negative ranks and places past the limit count as unranked: 1000 passes, 1001 does not.
bool isRanked(int rank) { return rank > 0 && rank <= LAST_PLACE; }

PanelFlags rankWindow(PanelFlags flags) {
    flags.isMask = flags.isPopType = true;
    flags.size = {440, 384};
    flags.frame = FrameStyle::tidings;
    return flags;
}

// Who has climbed highest in one of the towers. Its pictures all begin with one name.
class TowerRankPanel : public BasePanel {
public:
    explicit TowerRankPanel(PanelFlags flags) : BasePanel(rankWindow(flags)) {}

    void clear() override {
        _table->clear();
        _myRank->text("");
    }

protected:
    // Must run from initChildUI before ranks are shown or cleared, since it creates the fields
    // those methods use. Picture names are put together from the prefix: "heroTowerRank" gives
    // "heroTowerRank_label_1" for the rank column.
    void build(const std::string& pictures, std::optional<PageLook> pager) {
        const std::string label = pictures + "_label_", rank = label + "1", name = label + "2", floor = label + "3";
        _table = put(make<TextTable>(TableLook{{{rank, 90}, {name, 206}, {floor, 110}}, ROWS, 35, true, pager, 1}),
                     {17, 62});
        picture(pictures + "_rankNum", {210, 38}, {110, 20});
        _myRank = text({.at = {322, 39}, .width = 100, .size = 11});
        text({.at = {300, 340}, .width = 120, .size = 11})->myHtmlText(getString("thousandTower_rankTip"));
    }
    // The player's own row is recognised by its rank, not by name.
    void showRanks(const std::vector<TowerRank>& ranks, int own) {
        std::vector<TableLine> lines;
        for (const auto& one : ranks) lines.push_back({{one.rank, one.name, one.floor}, one.rank == own});
        _table->show(lines);
    }
    // A ranked player's place is written as a link in both windows, but only
    // ThousandTowerRankPanel listens for the click.
    void showOwn(int rank) {
        _myRank->myHtmlText(isRanked(rank) ? substitute("<a href='event:1'><u> {0}</u></a>", {rank})
                                           : getString("notRank"));
    }

    Ref<TextTable> _table;
    Ref<GameTextField> _myRank;
};

class HeroTowerRankPanel final : public TowerRankPanel {
public:
    HeroTowerRankPanel() : TowerRankPanel({.panelId = 292, .title = "heroTowerRank_title"}) {}

    void ask() override { send(CG_KillHero_RankMessage{}); }
    void update(const GC_KillHero_RankMessage& list) {
        showRanks(list.ranks, list.myRank);
        showOwn(list.myRank);
    }

private:
    void initChildUI() override { build("heroTowerRank", PageLook{}); }
};
const PanelEntry<HeroTowerRankPanel> heroEntry{"heroTowerRankPanel"};
const ReplyTo<&HeroTowerRankPanel::update> onHeroRanks;

class ThousandTowerRankPanel final : public TowerRankPanel, public Shows<> {
public:
    ThousandTowerRankPanel() : TowerRankPanel({.panelId = 180, .title = "thousandTowerRank_title"}) {}

    // The own rank comes from data already at hand, so it appears before the reply. The page asked
    // for is 1 after clear() and otherwise the one being viewed, which is what askAnew relies on.
    void show() override {
        showOwn(ThousandTowerData.currRank);
        request(_curPage);
    }
    void askAnew() override { show(); }
    void updateRankInfo(const GC_BASIL_OPEN_RANKMessage& list, const CG_BASIL_OPEN_RANKMessage& asked) {
        // Drops late replies: if page 3 and then page 5 were asked for, the answer for 3 must not
        // overwrite the table.
        if (asked.page != _curPage) return;
        _pager->update(list.page, list.pages);
        showRanks(list.ranks, ThousandTowerData.currRank);
    }
    void clear() override {
        TowerRankPanel::clear();
        _curPage = 1;
        _pager->clear();
        _timeOut.reset();
    }

private:
    void initChildUI() override {
        // The table gets no pager of its own here, because ServerPager below does the turning.
        build("thousandTowerRank", std::nullopt);
        _pager = put(make<ServerPager>([this](int page) { turnTo(page); }), {0, 341});
        centreAcross(*_pager);
        _myRank->mouseEnabled = true;
        _myRank->on(event::LINK, [this] {
            // Rounds up to the page that holds the rank: ranks 1 to ROWS give page 1, and ROWS + 1
            // gives page 2.
            const int page = (ThousandTowerData.currRank + ROWS - 1) / ROWS;
            if (page != _curPage) request(page);
        });
    }
    // Turning too soon only shows a message and leaves the page as it is. Otherwise the old rows
    // are removed at once, so they do not stand under the new page while the reply is on its way.
    void turnTo(int page) {
        if (!_timeOut.isOver()) return ErrorTip::getInstance().alert(getString("thousandTower_timeOut"));
        _timeOut.start();
        _table->clear();
        request(page);
    }
    // The page is stored in the same step as it is sent, so updateRankInfo compares replies with
    // the latest request.
    void request(int page) { send(CG_BASIL_OPEN_RANKMessage{_curPage = page}); }

    int _curPage = 1;
    Cooldown _timeOut{1500};
    Ref<ServerPager> _pager;
};
const PanelEntry<ThousandTowerRankPanel> thousandEntry{"thousandTowerRankPanel"};
const ReplyTo<&ThousandTowerRankPanel::updateRankInfo> onThousandRanks;

}  // namespace
