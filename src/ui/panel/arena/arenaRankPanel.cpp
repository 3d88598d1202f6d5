/*
 * Lists arena ranks in two tabs, yesterday's final ones and today's, one server page at a time.
 * Requests go out through askFor, which remembers the level and page for when the reply comes.
 * Each list can arrive as either of two message types, so the handlers are templates over the
 * fields both share. The first list of yesterday after opening decides which tabs exist, and a
 * reply for a tab that is not selected is dropped.
 */
#include "data/arena.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/arena.h"
#include "net/message/side.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

namespace {

std::string arenaName(int level) {
    const auto* const rating = arenaRatingData().find(level);
    // A level without a rating row is shown as its bare number.
    return rating ? rating->name : std::to_string(level);
}

// Yesterday's final ranks, of any arena, and today's of the player's own.
class ArenaRankPanel final : public DropInPanel {
public:
    ArenaRankPanel()
        : DropInPanel({.panelId = 49,
                       .isMask = true,
                       .size = {620, 490},
                       .picture = "panel_bg",
                       .title = "arenaRank_rankTitle"}) {}

    template <class Reply>
    void updataAllData(const Reply& list) {
        // No tab is selected until the first reply. An empty list switches to today's tab, and the
        // next line then drops this reply.
        if (_tabs.selected() == NONE) setPanelState(!list.rows.empty());
        if (_tabs.selected() != YESTERDAY) return;
        // A reply that names no arenas leaves the present buttons in place.
        if (!list.arenaLvs.empty()) showArenas(list.arenaLvs);
        // The page shown is the one last asked for, while today's list below brings its own.
        showRows(list.rows, list.ownRank, _page, list.pages);
    }
    template <class Reply>
    void updataCurData(const Reply& list) {
        if (_tabs.selected() == TODAY) showRows(list.rows, list.ownRank, list.page, list.pages);
    }

    void open(bool centred) override {
        // The level and page are set here without askFor, because the first reply is drawn with
        // them although no request from this class preceded it.
        DropInPanel::open(centred);
        _level = int(UserData.arenaLv);  // as its action asks
        _page = 1;
    }
    void clear() override {
        // With no tab selected, the next opening lets its first reply decide the layout again.
        _tabs.select(NONE);
        _content->visible = false;
        clearView();
    }

private:
    // The values from 0 up are the tabs' indices, so their order must match the order in which the
    // tabs are added.
    enum Tab { NONE = -1, YESTERDAY, TODAY };

    void initChildUI() override {
        stretched("panel_brown_bg", {12, 12, 13, 13}, {18, 66, 584, 408});
        _content = put(make<View>(), {});
        for (const int number : {1, 2})
            _tabs.add(_content->tab({{30 + (number - 1) * 100.0, 37},
                                     "button_menu_default",
                                     "button_menu_selected",
                                     substitute("arenaRank_label{0}_normal", {number}),
                                     substitute("arenaRank_label{0}_select", {number})}));
        // Switching tabs goes back to the player's own arena and its first page. The old rows go
        // first, so they are not seen under the new tab while the reply is on its way.
        _tabs.chosen = [this](int) {
            clearView();
            askFor(int(UserData.arenaLv), 1);
        };
        _own = _content->text({.at = {340, 42}, .width = 250, .align = "right"});
        _arenas = _content->put(make<View>(), {30, 74});
        // The table holds a single page of ten rows and has no pager of its own, since turning a
        // page needs a new request.
        _rows = _content->put(
            make<TextTable>(TableLook{.columns = {{"Hạng", 80}, {"Tên", 220}, {"Cấp", 90}, {"Đấu trường", 170}},
                                      .rows = 10,
                                      .pager = std::nullopt}),
            {30, 106});
        _pager = _content->put(make<ServerPager>([this](int page) { askFor(_level, page); }), {250, 440});
        // Puts a new panel in the same state as a closed one. It has to come last, as it uses the
        // views made above.
        clear();
    }

    void setPanelState(bool hasYesterday) {  // a new arena has only today's list
        _content->visible = true;
        _tabs.all()[YESTERDAY]->visible = hasYesterday;
        // Today's tab moves to the first tab's position when that one is hidden, which leaves no
        // gap.
        _tabs.all()[TODAY]->x = hasYesterday ? 130 : 30;
        // Yesterday's rows are already in hand, so the tab is only marked. Today's still have to
        // be fetched, which is done by the handler that choosing a tab runs.
        if (hasYesterday)
            _tabs.select(YESTERDAY);
        else
            _tabs.choose(TODAY);
    }
    void askFor(int level, int page) {
        // Stored before sending, as the reply's handlers read them to mark the current arena and
        // to number the page.
        _level = level;
        _page = page;
        const int view = _tabs.selected() == TODAY ? SideArenaToday::view : SideArenaYesterday::view;
        askSide({SideKind::ARENA_RANKS, level, view, page});
    }
    void showArenas(const std::vector<int32_t>& levels) {
        _arenas->removeChildren();
        double left = 0;
        for (const int level : levels) {
            const auto arena =
                _arenas->button({.at = {left, 0}, .background = ButtonUtil::MiddleYellow, .label = arenaName(level)},
                                [this, level] { askFor(level, 1); });
            // The arena on show cannot be asked for again.
            arena->enable(level != _level);
            // Each button takes at least 90 and otherwise its width plus a gap of 4: a width of
            // 100 moves the next one by 104.
            left += std::max(90.0, arena->width() + 4);
        }
        fitRow(*_arenas, 560, {left, 28});
    }
    void showRows(const std::vector<SideArenaRow>& rows, int ownRank, int page, int pages) {
        std::vector<TableLine> lines;
        // The second value marks the player's own line, found by uid and not by rank or name.
        for (const auto& one : rows)
            lines.push_back({{one.rank, one.name, one.lv, arenaName(one.arenaLv)}, one.uid == UserData.uId});
        _rows->show(lines);
        _own->myHtmlText(labelValueHtml(getString("myRank") + ": ", rankText(ownRank)));
        _pager->update(page, pages);
    }
    void clearView() {
        _rows->clear();
        _pager->clear();
        _arenas->removeChildren();
        _own->mytext("");
    }

    // What was last asked for. The pager turns pages within this level.
    int _level = 0, _page = 1;
    TabGroup<> _tabs;
    Ref<View> _content, _arenas;
    Ref<GameTextField> _own;
    Ref<TextTable> _rows;
    Ref<ServerPager> _pager;
};

const PanelEntry<ArenaRankPanel> entry{"arenaRankPanel"};
const ReplyTo<&ArenaRankPanel::updataAllData<SideArenaYesterday>> onYesterday;
const ReplyTo<&ArenaRankPanel::updataAllData<GC_Arena_Yester_Rank_InfoMessage>> onYesterdayOfGame;
const ReplyTo<&ArenaRankPanel::updataCurData<SideArenaToday>> onToday;
const ReplyTo<&ArenaRankPanel::updataCurData<GC_Arena_RankListMessage>> onTodayOfGame;

}  // namespace
