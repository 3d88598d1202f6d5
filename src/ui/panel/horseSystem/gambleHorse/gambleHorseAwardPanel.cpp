/*
 * After a race this window shows the runners in order of finish, with the one the player bet on
 * marked, and the rewards below them. Both parts come from a single race message, which show()
 * turns into rows for two paged grids. Emptying the window takes the same path with a blank
 * message.
 */
#include "data/horseRace.h"
#include "net/message/horseRace.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/horseSystem/gambleHorse/raceWindows.h"
#include "util/constUtil.h"

namespace {

// Adds to a runner whether the player bet on it, which has to be worked out while the runners are
// still in lane order.
struct RaceResult : RaceRunner {
    bool beted = false;
};

class HorseRankInfoItem final : public View {
public:
    HorseRankInfoItem() {
        _ground = picture("");
        _highlight = picture("horseResult_redBg", {4, 98});
        _stand = put(make<View>(), {64, 92});
        _place = picture("", {4, 4});
        _beted = picture("horseResult_beted", {80, 6});
        _name = text({.at = {0, 100}, .width = 136, .height = 20, .align = "center"});
    }
    void update(const RaceResult& horse) {
        _ground->show(horse.beted ? "horseResult_itemBg1" : "horseResult_itemBg0");
        // Places 1 to 3 get the red band; from 4 on it is hidden. It is set on every update
        // because cells are used again for other horses.
        _highlight->visible = horse.rank < 4;
        _place->show("horseResult_" + std::to_string(horse.rank));
        _beted->visible = horse.beted;
        showRaceHorse(*_stand, horse.id, 1);
        const auto* row = gambleHorseData().find(horse.id);
        // A horse without a data row still shows its place and figure, only with a blank name.
        _name->myHtmlText(row ? substitute(getString("horseMsg_word"), {"#" + colorStr(row->trait), row->name}) : "");
    }
    // Only the figure is taken away; the grid is set to hide empty cells, so the other pictures
    // may keep their old state.
    void clear() { _stand->removeChildren(); }

private:
    Ref<Image> _ground, _highlight, _place, _beted;
    Ref<View> _stand;
    Ref<GameTextField> _name;
};

class GambleHorseAwardPanel final : public RaceSidePanel, public Shows<GC_HR_RaceMessage> {
public:
    GambleHorseAwardPanel()
        : RaceSidePanel({.panelId = 201,
                         .size = {640, 560},
                         .picture = "horseResult_bg",
                         .title = "horseResult_result",
                         .close = {.at = Point{604, 4}}},  // it rests at the upper edge of the screen
                        sliding) {}

    void show(GC_HR_RaceMessage race) override {
        std::vector<RaceResult> results;
        // Lanes are counted from 1 in the order of the message. For the third runner two results
        // are already stored, so 2 + 1 = 3 is compared with the lane bet on. This must come before
        // the sort, which loses that order.
        for (const auto& runner : race.runners) results.push_back({runner, int(results.size()) + 1 == race.lane});
        // The sort is stable, so runners with an equal rank stay in lane order.
        std::ranges::stable_sort(results, {}, &RaceResult::rank);
        _horses->show(results);
        _rewards->show(race.rewards);
    }
    void clear() override { show({}); }

private:
    void initChildUI() override {
        centreAcross(*picture("horseResult_topBg", {0, 34}));
        inset({24, 44, 592, 308});
        // Four columns by two rows show 8 runners at once; further ones go to the next page.
        _horses =
            put(make<PagedCells<HorseRankInfoItem>>(CellGrid{
                    .columns = 4, .rows = 2, .step = {144, 134}, .empty = EmptyCell::hidden, .pager = Point{224, 270}}),
                {36, 54});
        inset({24, 360, 592, 140});
        picture("horseResult_bg1", {34, 402});
        picture("horseResult_item", {34, 506});
        _rewards = put(make<PagedCells<PrizeItem>>(CellGrid{
                           .columns = 5, .step = {94, 0}, .empty = EmptyCell::cleared, .pager = Point{168, 102}}),
                       {142, 368});
        centreAcross(*button({.at = {0, 508}, .word = "horseResult_sure", .background = "horseResult_btn"},
                             [this] { closeHandler(); }));
    }

    Ref<PagedCells<HorseRankInfoItem>> _horses;
    Ref<PagedCells<PrizeItem>> _rewards;
};
const PanelEntry<GambleHorseAwardPanel> entry{"horseResultPanel"};

}  // namespace
