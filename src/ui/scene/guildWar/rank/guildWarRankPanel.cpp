/*
 * Shows seven rankings page by page, and on an eighth tab the prizes for two of them. Choosing a
 * ranking runs showTab, which sets the headings and calls turnTo to request the first page; the
 * page buttons call turnTo as well. The reply goes to update, which fills the lines and the reward
 * box and moves the pager through showPage. _page holds the page on show, while the pager keeps
 * the number of pages. Claiming from the box leads to getRewardHandler, which loads the page
 * again.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "net/message/mapWar.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"

namespace {

// ROWS is the height of the grid and also the page size in the requests, so turnTo and update have
// to use the same value.
constexpr int ROWS = 10, REWARDS = 7;  // the tab behind those of the lists
constexpr double COLUMN = 158;

// The caption has two pictures, the second numbered 8 higher: caption 3 uses GuildWarRank_txt3 and
// GuildWarRank_txt11.
struct RankTab {
    int caption;  // the numbers of its pictures
    std::array<int, 4> headings;
};
// The order is that of the tabs, and rankType() is the index plus 1, so moving an entry changes
// which ranking the server is asked for. The last entry needs no headings, because showTab returns
// before it reads them.
constexpr RankTab TABS[]{{8, {17, 19, 20, 24}}, {7, {17, 19, 20, 24}}, {3, {18, 20, 21, 24}}, {6, {18, 20, 21, 24}},
                         {4, {17, 19, 20, 24}}, {5, {17, 20, 21, 24}}, {2, {26, 20, 21, 25}}, {1, {}}};

std::string word(int number) { return substitute("GuildWarRank_txt{0}", {number}); }

// The seven rankings of the map war, and what the best of two of them get.
class GuildWarRankPanel final : public BasePanel {
public:
    GuildWarRankPanel()
        : BasePanel(guildWarWindow({.panelId = 485, .size = {680, 540}, .title = "GuildWarRank_title"})) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        _tabs.choose(0);
    }
    // Requests the page on show once more; the prizes come from local data and need no request.
    void ask() override {
        if (_tabs.selected() != REWARDS) turnTo(_page);
    }
    void update(const GC_GET_CROSS_RANKMessage& list, const CG_GET_CROSS_RANKMessage& asked) {
        // Drops a reply that comes after the player has changed tabs. On the prize tab rankType()
        // is 8, so replies for the seven rankings are dropped there too.
        if (asked.rankType != rankType()) return;
        std::vector<TextLine> lines;
        for (const auto& row : list.rows) {
            const bool isCity = list.rankType == asked.CITIES;
            // In the ranking of cities, row.rank holds a city id instead of a rank. An unknown
            // city leaves an empty line, so the others keep their places, and no line is marked as
            // the player's own.
            if (isCity && !guildWarCityData().has(row.rank))
                lines.emplace_back();
            else
                lines.push_back({{isCity ? Value(guildWarCityName(row.rank)) : Value(row.rank), row.p1, row.p2, row.p3},
                                 !isCity && row.rank == list.ownRank});
        }
        _rows->show(lines);
        _ownRank->mytext(list.ownRank ? std::to_string(list.ownRank) : "未上榜");
        // Turns the requested offset back into a page: 20 / 10 + 1 = 3. The count is rounded up:
        // 41 entries make 40 / 10 + 1 = 5 pages, 40 make 4, and none make 0.
        showPage(asked.first / ROWS + 1, list.total > 0 ? (list.total - 1) / ROWS + 1 : 0);
        // The box shows only for a player with a rank, and can be clicked only while rewardState
        // is 1.
        _box->visible = list.ownRank != 0;
        _box->resetBgBitmapData(
            ButtonPictures::named(list.rewardState == 1 ? "GuildWarRank_box" : "GuildWarRank_box2"));
        _box->enable(list.rewardState == 1);
    }
    void getRewardHandler(const GC_GET_CROSS_REWARDMessage&) {
        AutoTip::claimed();
        // The page is loaded again so that update() sets the box by the new reward state.
        if (_tabs.selected() != REWARDS) turnTo(_pager->curNum());
    }

private:
    void initChildUI() override {
        for (int i = 0; const RankTab& one : TABS) {
            _tabs.add(tab({{28 + i % 4 * COLUMN, 42 + i / 4 * 32.0},
                           "GuildWarRank_tab",
                           "GuildWarRank_tabSelected",
                           word(one.caption),
                           word(one.caption + 8)}));
            ++i;
        }
        _tabs.chosen = [this](int index) { showTab(index); };

        _list = put(make<View>(), {24, 110});
        _ground = _list->picture("GuildWarRank_bg2", {}, {4 * COLUMN, 356});
        for (size_t i = 0; i < _headings.size(); ++i) _headings[i] = _list->picture("", {double(i) * COLUMN + 29, 8});
        _rows =
            _list->put(make<PagedCells<TextRow>>(CellGrid{.rows = ROWS, .step = {0, 31}},
                                                 TextRow::maker({.columns = {{COLUMN}, {COLUMN}, {COLUMN}, {COLUMN}}})),
                       {0, 42});
        _first = _list->button({.at = {186, 374}, .label = "Đầu"}, [this] { turnTo(1); });
        _pager = _list->put(make<PageButton>([this](int page) { turnTo(page); }), {258, 375});
        _last = _list->button({.at = {382, 374}, .label = "Cuối"}, [this] { turnTo(_pager->totalNum()); });
        _own = _list->put(make<View>(), {0, 376});
        _own->picture("GuildWarRank_txt", {}, {100, 22});
        _ownRank = _own->text({.at = {102, 2}, .color = Ink::gold, .bold = true});
        _box = _list->button({.at = {560, 360}, .background = "GuildWarRank_box2"}, [this] {
            const auto askAgain = [this] { ask(); };  // a new season may have begun
            send(CG_GET_CROSS_REWARDMessage{rankType()}, shown, {.refused = askAgain});
        });
        _box->visible = false;

        _rewards = put(make<View>(), {24, 110});
        addRewards(0, 27, guildWarDamageData());
        addRewards(320, 28, guildWarKillData());
    }
    void addRewards(double x, int heading, const std::vector<GuildWarRewardTemplateData>& all) {
        _rewards->inset({x, 0, 312, 400});
        _rewards->picture(word(heading), {x + 56, 14}, {200, 22});
        const auto list = _rewards->put(make<ScrollContainer>(308, 323, make<ScrollBar>()), {x + 2, 52});
        for (double y = 0; const auto& reward : all) {
            const auto row = make<View>();
            row->picture(substitute("GuildWarRank_{0}", {reward.img}), {10, 11});
            row->put(make<SmallPrizes>(SmallPrizesLook{"GuildWarRank_slotBG", 0.45, {52, 0}}), {128, 0})
                ->show(reward.items);
            // Gives the row the current y and moves y on by 48 in one step, so the rows stand at
            // 0, 48, 96 and so on.
            row->y = std::exchange(y, y + 48);
            list->addMyChild(row);
        }
        list->updateDisplayList();
    }

    int rankType() const { return _tabs.selected() + 1; }
    void showTab(int index) {
        _rewards->visible = index == REWARDS;
        _list->visible = !_rewards->visible;
        _own->visible = index <= 1;
        // Hidden until the reply tells whether the player has a rank here; otherwise the box of
        // the previous tab would stay in view.
        _box->visible = false;
        if (index == REWARDS) return;
        for (size_t i = 0; i < _headings.size(); ++i) _headings[i]->show(word(TABS[index].headings[i]));
        // Sets _page back to 1 before the request, as turnTo() puts the pager on _page. The number
        // of pages is still that of the previous ranking until the reply comes.
        showPage(1, _pager->totalNum());
        turnTo(1);
    }
    void turnTo(int page) {
        _pager->set(_page, _pager->totalNum());  // it turns when the page has come
        // Page 3 asks for 20 to 30; update() works the page out again from the first of the two.
        send(CG_GET_CROSS_RANKMessage{rankType(), (page - 1) * ROWS, page * ROWS});
    }
    void showPage(int page, int pages) {
        _pager->set(_page = page, pages);
        _ground->show(page == 1 ? "GuildWarRank_bg2" : "GuildWarRank_bg1");
        // With 0 pages the page is still 1, so both buttons are disabled.
        _first->enable(page > 1);
        _last->enable(page < pages);
    }

    int _page = 1;
    TabGroup<> _tabs;
    Ref<View> _list, _rewards, _own;
    Ref<Image> _ground;
    std::array<Ref<Image>, 4> _headings;
    Ref<PagedCells<TextRow>> _rows;
    Ref<PageButton> _pager;
    Ref<GameTextField> _ownRank;
    Ref<Button> _first, _last, _box;
};

const PanelEntry<GuildWarRankPanel> entry{"guildWarRankPanel"};
const ReplyTo<&GuildWarRankPanel::update> onRanks;
const ReplyTo<&GuildWarRankPanel::getRewardHandler> onReward;

}  // namespace
