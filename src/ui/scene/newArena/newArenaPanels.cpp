// The qualifying's ranks, the gifts of its tiers, and the result of a fight.
#include "com/zolt/global/global.h"
#include "data/gift.h"
#include "data/newArena.h"
#include "globals/pvpFight.h"
#include "manager/link/arenas.h"
#include "manager/link/fights.h"
#include "net/message/qualifying.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/fightPrizePanel.h"
#include "util/colorUtil.h"

namespace {

// Turning the pager or calling ask() requests a page by its range of ranks, and the reply fills
// the table through update(). The player's own score and rank come with each page, so they are
// right whichever page is open.
class NewArenaRankPanel final : public BasePanel {
public:
    NewArenaRankPanel()
        : BasePanel(
              {.panelId = 539, .isMask = true, .isPopType = true, .size = {580, 460}, .title = "NewArenaRank_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        _pager->set(1, PAGES);
    }
    void ask() override { askFor(_pager->curNum()); }
    void update(const GC_QUALIFYING_GET_RANKMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.rows)
            lines.push_back({{one.rank, one.name, one.server, one.lv, one.score}, one.rank == list.ownRank});
        _rows->show(lines);
        _score->mytext(std::to_string(list.ownScore));
        // An own rank of 0 means not ranked, and is shown in words.
        _rank->mytext(list.ownRank ? std::to_string(list.ownRank) : "未上榜");
    }
    void clear() override { _rows->clear(); }

private:
    static constexpr int ROWS = 10, PAGES = 10;
    // Ranks count from 1 and both ends are included: page 3 asks for 21 to 30.
    static void askFor(int page) { send(CG_QUALIFYING_GET_RANKMessage{(page - 1) * ROWS + 1, page * ROWS}); }

    void initChildUI() override {
        picture("NewArenaRank_txt2", {30, 46}, {100, 22});
        _score = text({.at = {134, 48}, .color = Ink::gold, .bold = true});
        picture("NewArenaRank_txt1", {370, 46}, {100, 22});
        _rank = text({.at = {474, 48}, .color = Ink::gold, .bold = true});
        // The table gets no pager of its own, because it holds just the page that was asked for;
        // the button below turns the pages by asking anew.
        _rows = put(make<TextTable>(
                        TableLook{.columns = {{"Hạng", 70}, {"Tên", 202}, {"Máy chủ", 90}, {"Cấp", 70}, {"Điểm", 100}},
                                  .rows = ROWS,
                                  .pager = std::nullopt}),
                    {24, 76});
        _pager = put(make<PageButton>(askFor), {230, 414});
    }

    Ref<GameTextField> _score, _rank;
    Ref<TextTable> _rows;
    Ref<PageButton> _pager;
};

// A staircase of the six tiers, of which the player's is lit.
class NewArenaRankPrizePanel final : public BasePanel, public Shows<int> {
public:
    NewArenaRankPrizePanel()
        : BasePanel({.panelId = 541,
                     .isMask = true,
                     .isPopType = true,
                     .size = {656, 490},
                     .title = "NewArenaRank_prizeTitle"}) {}

    void show(int ownTier) override {
        // The panel can be shown again with another tier, so the old staircase goes first.
        _columns->removeChildren();
        for (int tier = 1; tier <= 6; ++tier) addColumn(tier, tier == ownTier);
    }

private:
    void initChildUI() override {
        _columns = put(make<View>(), {30, 276});
        text({.at = {0, 446}, .width = 656, .color = Ink::faint, .align = "center"})
            ->mytext("每赛季达到相应分数，可在每赛季结算后领取相应奖励");
    }
    void addColumn(int tier, bool isOwn) {
        constexpr double WIDTH = 94, LOWEST = 158;
        // Each tier is one cell taller than the one before. The column moves up by the same amount
        // as it grows, so all feet stay level: tier 1 is 158 high at y 0, tier 6 is 388 high at y
        // -230, and both end at 158.
        const double rise = (tier - 1) * CELL;
        View& column = *_columns->put(make<View>(), {(tier - 1) * 100.0, -rise});
        column.stretched(isOwn ? "NewArenaRank_bg" : "NewArenaRank_enableBG", {20, 20, 21, 21},
                         {0, 0, WIDTH, LOWEST + rise});
        column.picture(substitute(isOwn ? "NewArenaRank_rank{0}" : "NewArenaRank_rankEnable{0}", {tier}), {4, 8},
                       {86, 28});
        const auto* const row = newArenaRankData().find(tier);
        // A tier without a row keeps its column and rank picture, but has no score or gift.
        if (!row) return;
        column.text({.at = {0, 38}, .width = WIDTH, .size = 11, .align = "center"})
            ->mytext(substitute("{0} điểm", {row->score}));
        addGift(column, giftContents(row->item.itemId), {0, 60, WIDTH, LOWEST + rise - 64}, isOwn);
    }
    // Fits a gift of any size into the column by trying one cell per line, then two, and so on,
    // until the lines are no higher than the room. The cells are then laid out at full size and
    // scaled as a whole.
    static void addGift(View& column, const std::vector<Prize>& gift, const Box& room, bool isOwn) {
        int beside = 0;
        double size = 0;
        do {  // the more stand side by side, the smaller and the fewer lines
            // With 5 prizes in a room of 94 by 94: one beside gives 5 lines of 46 = 230, two give
            // 3 lines = 138, three give 2 lines of 31.3 = 63, which fits. An empty gift needs no
            // lines and stops at the first try.
            size = std::min(CELL, room.width / ++beside);
        } while (size * std::ceil(double(gift.size()) / beside) > room.height);
        // Centres the lines by their scaled width: a single column of 46 in 94 starts at 24.
        const auto cells = column.put(make<SmallPrizes>(SmallPrizesLook{"NewArena_slotBG", 0.5, {CELL, CELL}, beside}),
                                      {(room.width - size * beside) / 2, room.y});
        cells->show(gift);
        // The cells were laid at CELL, so this ratio brings them to the size found above, such as
        // 31.3 / 46 = 0.68.
        cells->scale(size / CELL);
        if (!isOwn) ColorUtil::setBlackColor(*cells);
    }
    static constexpr double CELL = 46;
    Ref<View> _columns;
};

// show() fills in the score, the prizes and the countdown that closes the panel. clear() then
// leads back to the qualifying's scene, provided the player is still where the panel found him.
class NewArenaPrizePanel final : public FightPrizePanel, public Shows<LinkManager::QualifyingResult> {
public:
    NewArenaPrizePanel() : FightPrizePanel({.panelId = 540, .isMask = true, .isPopType = true}) {}

    void open(bool centred) override {
        DropInPanel::open(centred);
        // Remembers the life of the scene beneath at the moment of opening; clear() tests it to
        // learn whether that scene has been left.
        _overScene = sceneLife().token();
    }
    void show(LinkManager::QualifyingResult result) override {
        constexpr int LEAVE_SECONDS = 15;
        _isWin = result.isWin;
        const std::string change = std::to_string(result.addScore);
        // A gain needs its plus sign added, while a loss brings its own minus: 1200 with 15 reads
        // "1200 +15", with -8 it reads "1200 -8". A change of 0 takes the second colour.
        _score->myHtmlText(std::to_string(result.oldScore) +
                           (result.addScore > 0 ? Pigment{0x48f54d}(" +" + change) : Pigment{0xef4725}(" " + change)));
        _propItems->show(result.itemList);
        _btn->enable(true);
        _timeLabel->countDown(LEAVE_SECONDS, [this] { closePanel(); });
    }
    void clear() override {
        FightPrizePanel::clear();
        _score->mytext("");
        // Both conditions are needed: the token for the player's place, the type because the fight
        // data may by now belong to another mode.
        if (_overScene && PvpFight.type == FightType::PVP_NEWARENA) LinkManager::toNewArenaScene();
    }

private:
    void initUI() override {
        layOut(false);
        // Has to run before the two texts below are added. They stand at y 103 and 136, inside the
        // range hidden here, and would vanish with the amounts.
        for (const auto& part : std::vector(children()))  // the amounts give way to the score
            if (part->y >= 100 && part->y < 190) part->visible = false;
        // Half of the score's width of 434, so that the score is centred in the frame.
        const double left = frameWidth() / 2 - 217;
        text({.at = {left + 14, 103}, .color = Ink::gold, .size = 14, .bold = true})->mytext("Điểm mùa giải");
        _score = text({.at = {left, 136}, .width = 434, .size = 20, .align = "center", .font = "Arial Black"});
    }
    void creatMc() override {
        constexpr int WON = 1, LOST = 2;
        // A result outside 0 to 2 plays nothing. Of the rest, just 1 plays as a victory.
        if (_isWin < 0 || _isWin > LOST) return;
        showDuelMc(_isWin == WON, 30);
    }

    int _isWin = 0;
    LifeToken _overScene;  // who has gone elsewhere meanwhile is not fetched back
    Ref<GameTextField> _score;
};

const PanelEntry<NewArenaRankPanel> ranks{"newArenaRankPanel"};
const PanelEntry<NewArenaRankPrizePanel> tiers{"newArenaRankPrizePanel"};
const PanelEntry<NewArenaPrizePanel> result{"newArenaPrizePanel"};
const LatestReplyTo<&NewArenaRankPanel::update> onRanks;

}  // namespace
