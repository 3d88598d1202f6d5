/*
 * Shows leaderboards in five tabs, fifteen rows to a page, with the heroes of one listed player
 * beside the table. Choosing a tab sets the kind and its headings and asks for page 1; the reply
 * fills _rows, from which the table and the request for heroes are made. Guild pages come by send
 * and are recast by updataGuilds, so that updata serves them as well as the pages from
 * HttpServerManager. _kind, _page and _lookedAt hold what was asked for last, and the reply
 * handlers compare against them to drop late answers.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "net/httpServerManager.h"
#include "net/message/heroList.h"
#include "net/message/otherHeroes.h"
#include "net/message/side.h"
#include "net/message/union.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/newComboSuitImage.h"
#include "ui/panel/rank/screenWindow.h"

namespace {

using RankVo = SideRankRow;
using RankHero = SideRankHeroes::Hero;

// A kind is its tab's index plus one. It also goes out with the page request and names the tab's
// word pictures, so the order here is bound to all three.
enum Kind { COLLECTION = 1, ATTACK, BEST_HERO, GUILDS, STARS };
// ROWS and DEEPEST give MOST_PAGES: 10,000 / 15 is 666.7, so 667 pages. A page whose first row
// ranks 20 or better shows that row's heroes unasked; with unbroken ranks these are pages 1 and 2,
// which begin at 1 and 16.
constexpr int ROWS = 15, DEEPEST = 10'000, MOST_PAGES = 667, HEROES_UNASKED = 20;

// Numbered as their heading pictures.
enum Column {
    RANK = 1,
    YELLOW,
    RED,
    POWER,
    PLAYER,
    HERO,
    BLOOD,
    // The numbers 8 and 13 are left out, hence the explicit values here and at GUILD_LEVEL. A
    // column inserted without its own value would shift the pictures of those after it.
    GOLD = 9,
    GUILD,
    GUILD_HEAD,
    MEMBERS,
    GUILD_LEVEL = 14,
    LEVEL,
    STAR_POINTS,
    HERO_COUNT,
    SHENG,
    GOD,
    END
};
using Columns = std::array<Column, 5>;

// Both the headings and the cells are laid out from this one list, which keeps them in step.
Columns columnsOf(int kind, int chapter) {  // later chapters count better heroes
    constexpr Columns BY_CHAPTER[2][3]{
        {{RANK, GOLD, YELLOW, RED, PLAYER}, {RANK, GOD, GOLD, YELLOW, PLAYER}, {RANK, END, SHENG, GOD, PLAYER}},
        {{RANK, GOLD, YELLOW, POWER, PLAYER}, {RANK, GOD, GOLD, POWER, PLAYER}, {RANK, END, SHENG, POWER, PLAYER}}};
    if (kind == BEST_HERO) return {RANK, HERO, POWER, BLOOD, PLAYER};
    if (kind == GUILDS) return {RANK, GUILD, GUILD_LEVEL, MEMBERS, GUILD_HEAD};
    if (kind == STARS) return {RANK, LEVEL, PLAYER, HERO_COUNT, STAR_POINTS};
    return BY_CHAPTER[kind == ATTACK][chapter >= 7 ? 2 : chapter >= 3];
}

Value cellOf(const RankVo& row, Column column, int kind) {
    switch (column) {
        case RANK:
            return row.rank;
        case YELLOW:
            return row.yellowNum;
        case RED:
            return row.redNum;
        case POWER:
            // BEST_HERO ranks single heroes, so it shows the row's attack; the other kinds with
            // this column show the total.
            return kind == BEST_HERO ? row.attack : row.totalAttack;
        case PLAYER:
            return row.userName;
        case HERO:
            return row.heroName;
        case BLOOD:
            return row.blood;
        case GOLD:
            return row.goldNum;
        case GUILD:
            return row.unionName;
        case GUILD_HEAD:
            return row.unionHead;
        case MEMBERS:
            return row.unionNum;
        case GUILD_LEVEL:
            return row.unionLv;
        case LEVEL:
            return row.lv;
        case STAR_POINTS:
            return row.starPoint;
        case HERO_COUNT:
            return row.heroNum;
        case SHENG:
            return row.shengNum;
        case GOD:
            return row.godNum;
        case END:
            return row.endNum;
    }
    // Reached just for a number that is no enumerator; the cell then stays blank.
    return "";
}

struct RankHeroCell final : View {
    RankHeroCell() { scale(0.96); }  // or the names lie beneath the next row
    void update(const RankHero& hero) {
        image->update(hero.heroCode, true);
        image->showStar(hero.lvStar);
    }
    const Ref<NewComboSuitImage> image = put(make<NewComboSuitImage>(), {});
};

class RankPanel final : public ScreenWindow, public Shows<> {
public:
    RankPanel() : ScreenWindow({.panelId = 36, .isMask = true, .picture = "rank_screenBg"}) {}

    void show() override {
        // The chapter must be set before the tab is chosen, because showKind and askPage read it
        // for the columns and the request.
        _chapter = UserData.sectionIndex();
        _title->show("rank_panelTitleLabel_" + std::to_string(_chapter));
        centreAcross(*_title);
        _tabs.choose(0);
    }
    void askAnew() override { askPage(_page); }
    void updata(const SideRanks& list) {
        showHeroes({});
        pointAt(0);
        // The player may have changed tabs since asking; a page of another kind would not fit the
        // headings on show.
        if (list.rankType != _kind) return;
        showMyRank(list.ownRank);
        _rows.clear();
        // The last page is cut by rank as well as by count: page 667 would hold ranks 9,991 to
        // 10,005, and ten of them stay.
        for (const auto& row : list.rows)
            if (_rows.size() < ROWS && row.rank <= DEEPEST) _rows.push_back(row);
        const bool isTop = !_rows.empty() && _rows.front().rank <= HEROES_UNASKED;
        showRows(isTop);
        if (isTop) askHeroes(_rows.front().uid);
        // The page number is taken from the reply, so jumpToMe and askAnew go by the page really
        // shown.
        _pager->set(_page = list.page, std::min(list.pages, MOST_PAGES));
        _heroTitle->show(_kind == STARS ? "rank_title1" : "rank_title");
    }
    // The request comes along with the reply. It must be a leaderboard request for the page now
    // wanted, or the answer belongs to something else or to a page already turned.
    void updataGuilds(const GC_Alliance_RankMessage& reply, const CG_Alliance_RankMessage& asked) {
        if (asked.kind != asked.leaderboard || asked.page != _page) return;
        SideRanks list{GUILDS, reply.page, reply.pages, reply.myRank, {}};
        for (const auto& guild : reply.unions) {
            RankVo& row = list.rows.emplace_back();
            // A guild without a head gets an empty uid, for which askHeroes clears the heroes and
            // sends nothing.
            row.uid = guild.headUid.isZero() ? "" : guild.headUid.text();
            row.rank = guild.rank;
            row.unionName = guild.name;
            row.unionLv = guild.level;
            row.unionNum = guild.members;
            row.unionHead = guild.head;
        }
        updata(list);
    }
    void updataHeroList(const SideRankHeroes& list) {
        // askPage empties _lookedAt, so heroes that arrive after a page was turned, and before
        // another player is looked at, are dropped.
        if (_kind == STARS && !_lookedAt.empty()) showHeroes(list.heroes);
    }
    void updataOtherHeroes(const GC_Loading_Other_HeroMessage& list, const CG_Loading_Other_HeroMessage& asked) {
        // Quick clicks on several rows bring several answers; the one for the uid asked last is
        // shown.
        if (asked.uid == _lookedAt && _kind != STARS) showHeroes(list.heroes);
    }
    void clear() override {
        _stay.end();
        _table->clear();
        _myRankText->mytext("");
        // With rank 0, jumpToMe does nothing until the next page reply sets it again.
        _myRank = 0;
        _pager->clear();
        showHeroes({});
    }

private:
    static constexpr Point TABLE{60, 112};
    static constexpr double COLUMN = 120, ROW = 27;

    void initChildUI() override {
        picture("rank_boardBg", {26, 62}, {900, 530});
        put(make<SWFLoader>(ResourcePath.getMapEffect("fire")), {952, 130})->mouseEnabled = false;
        _title = picture("", {0, 14});
        for (int kind = COLLECTION; kind <= STARS; ++kind) {
            // The digit added later tells the two states apart: kind 1 uses rank_menuWord_10 and
            // rank_menuWord_11.
            const std::string word = "rank_menuWord_" + std::to_string(kind);
            _tabs.add(tab(
                {{TABLE.x + (kind - 1) * COLUMN, 78}, "social_tab", "social_tab_selected", word + "0", word + "1"}));
        }
        _tabs.chosen = [this](int tab) {
            showKind(tab + 1);
            askPage(1);
        };
        _table = put(make<TextTable>(TableLook{std::vector(5, TableColumn{"", COLUMN}), ROWS, ROW, false, {}}), TABLE);
        for (auto& heading : _headings) heading = picture("");
        _pointer = picture("rank_pointer", {TABLE.x - 24, 0}, {22, 22});
        pointAt(0);
        _pager = put(make<PageButton>([this](int page) { askPage(page); }, PageLook{.gap = 90}), {500, 553});

        _myRankCaption = picture("", {TABLE.x, 554});
        _myRankText = text({.at = {TABLE.x + 140, 556}, .color = Ink::gold, .size = 14, .bold = true});
        _myRankText->mouseEnabled = true;
        // The rank is drawn as a link, whose event leads to jumpToMe. On D_MOBI a plain click on
        // the text does instead.
        _myRankText->on(PlatformParam.device == PlatformParam.D_MOBI ? mouse::CLICK : event::LINK,
                        [this] { jumpToMe(); });

        inset({676, TABLE.y, 220, 433});
        _heroTitle = picture("rank_title", {706, 82});
        const CellGrid grid{
            .columns = 2, .rows = 4, .step = {104, 106}, .pager = Point{42, 435}, .pagerOnlyIfNeeded = true};
        _heroes = put(make<PagedCells<RankHeroCell>>(grid), {686, TABLE.y + 6});
        showHeroes({});
    }
    void showKind(int kind) {
        _kind = kind;
        _page = 1;
        const Columns columns = columnsOf(kind, _chapter);
        for (size_t i = 0; i < columns.size(); ++i) {
            Image& heading = *_headings[i];
            heading.show("rank_label_" + std::to_string(columns[i]));
            // Centres the picture in its column, so it must be shown before its width is read.
            // Column 0 has its middle at 60 + 60 = 120, and a picture 80 wide starts at 80.
            heading.moveTo({TABLE.x + COLUMN * (double(i) + 0.5) - heading.width() / 2, TABLE.y + 3});
        }
    }
    // Empties the table and forgets the player looked at before asking. _page is set first because
    // updataGuilds compares it with the reply's request, and the old _stay is ended before the new
    // request is tied to it.
    void askPage(int page) {
        _table->clear();
        _lookedAt.clear();
        _page = page;
        _stay.end();
        if (_kind == GUILDS)
            send(CG_Alliance_RankMessage{CG_Alliance_RankMessage::leaderboard, page});
        else
            HttpServerManager::getInstance().setMsg({SideKind::RANKS, _kind, page, _chapter}, _stay);
    }
    // Rebuilds the whole table from _rows. The flag marks the first line as own, which is wanted
    // when its heroes are shown unasked; a picked row redraws without that mark and moves the
    // pointer instead.
    void showRows(bool firstStandsOut) {
        std::vector<TableLine> lines;
        for (size_t i = 0; i < _rows.size(); ++i) {
            lines.push_back({.own = firstStandsOut && i == 0, .pick = [this, i] {
                                 showRows(false);
                                 pointAt(i);
                                 askHeroes(_rows[i].uid);
                             }});
            for (const Column column : columnsOf(_kind, _chapter))
                lines.back().cells.push_back(cellOf(_rows[i], column, _kind));
        }
        _table->show(lines);
    }
    void pointAt(size_t row) { _pointer->y = TABLE.y + TextTable::HEAD + ROW * double(row) + 2; }
    void showMyRank(int rank) {
        _myRank = rank;
        _myRankCaption->show(_kind == GUILDS ? "rank_unionRank" : "rank_myRank");
        // A guild rank of 0 means no guild and gets its own text, while -1 means not ranked. In
        // the other kinds 0, negative ranks and those beyond DEEPEST count as not ranked.
        const bool isListed = _kind == GUILDS ? rank != 0 && rank != -1 : rank > 0 && rank <= DEEPEST;
        _myRankText->myHtmlText(isListed ? substitute("<a href='event:1'><u> {0}</u></a>", {rank})
                                         : getString(_kind == GUILDS && rank == 0 ? "unionNoJoin" : "notRank"));
    }
    void jumpToMe() {
        if (_myRank < 1 || _myRank > DEEPEST) return;
        // Rounds up to the page that holds the rank: 30 gives 44 / 15 = 2 and 31 gives 45 / 15 =
        // 3. If that page is already on view, nothing is asked.
        if (const int page = (_myRank + ROWS - 1) / ROWS; page != _page) askPage(page);
    }
    void askHeroes(const std::string& uid) {
        // Noted before sending, since the reply handlers test against it. It is also set for an
        // empty uid, so an earlier player's answer no longer matches.
        _lookedAt = uid;
        if (uid.empty()) return showHeroes({});
        if (_kind == STARS)
            HttpServerManager::getInstance().setMsg({SideKind::RANKS, SideRankHeroes::view, 0, uid, _chapter}, _stay);
        else
            send(CG_Loading_Other_HeroMessage{uid});
    }
    void showHeroes(std::vector<RankHero> heroes) {
        // Kinds other than STARS show no more heroes than there are cells, so they need no second
        // page. The cut takes the first ones and never lengthens the list.
        if (_kind != STARS) heroes.resize(std::min(heroes.size(), _heroes->cells.size()));
        _heroes->show(std::move(heroes));
    }

    int _kind = COLLECTION, _page = 1, _chapter = 1, _myRank = 0;
    std::vector<RankVo> _rows;
    std::string _lookedAt;  // the player whose heroes were asked for last
    Life _stay;             // on a page: once he turns it, a lost answer is not asked for again
    TabGroup<> _tabs;
    Ref<Image> _title, _headings[5], _pointer, _myRankCaption, _heroTitle;
    Ref<TextTable> _table;
    Ref<PageButton> _pager;
    Ref<GameTextField> _myRankText;
    Ref<PagedCells<RankHeroCell>> _heroes;
};
const PanelEntry<RankPanel> entry{"rankPanel"};
const ReplyTo<&RankPanel::updata> onPage;
const ReplyTo<&RankPanel::updataGuilds> onGuilds;
const ReplyTo<&RankPanel::updataHeroList> onStars;
const ReplyTo<&RankPanel::updataOtherHeroes> onHeroes;

}  // namespace
