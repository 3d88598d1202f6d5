/*
 * Lets the player pick the wave at which a run on a map starts. show builds the list of milestones
 * from the map's table and the wave reached, and the cells draw from that list. A click on a cell
 * calls choose, which moves the selection within the list and redraws; start reads the selection
 * back from there, turns it into a wave id and passes it on.
 */
#include "data/wave.h"
#include "ui/kit/outsideClick.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/panel.h"
#include "ui/kit/shows.h"
#include "ui/scene/dieWar/dieWarWorldScene.h"
#include "util/waveUtil.h"

namespace {

struct Milestone {
    int wave = 0;  // counted from 1
    bool isReached = false, isSelected = false;
};

class WaveItem final : public View {
public:
    explicit WaveItem(std::function<void(int wave)> chosen) {
        _tab = tab({.background = "tranScript_item_default", .selected = "tranScript_item_over"});
        _tab->clickCallback = [this, chosen = std::move(chosen)](Button&) { chosen(_wave); };
        _number = text(
            {.at = {0, _tab->height() / 2 - 12}, .width = _tab->width(), .size = 18, .bold = true, .align = "center"});
    }
    void update(const Milestone& milestone) {
        _wave = milestone.wave;
        _number->text(std::to_string(_wave));
        _tab->enable(milestone.isReached);
        _tab->selected(milestone.isSelected);
    }

private:
    int _wave = 0;
    Ref<ButtonTab> _tab;
    Ref<GameTextField> _number;
};

// Where in a copy area a run begins: at its first wave, or at a milestone that the player has reached before.
class ChooseWavePanel final : public BasePanel, public Shows<int, int> {
public:
    ChooseWavePanel()
        : BasePanel({.panelId = 80,
                     .isMask = true,
                     .size = {WIDTH, 312},
                     .picture = "panel_quickBattle_bg",
                     .lines = GridLines{18, 18, 19, 19},
                     .close = {""}}) {}

    void show(int mapId, int reachedWave) override {
        _mapId = mapId;
        // reachedWave is turned into a place on this map first, because milestones count from 1.
        // With place 12 and milestones 1, 11 and 21, the first two can be chosen.
        const int reachedPlace = WaveUtil::placeOnMap(mapId, reachedWave);
        const auto* const jumps = mapJumpWaveData().find(mapId);
        _milestones.clear();
        // A map without a table entry offers wave 1 alone. A listed one needs at least one wave,
        // since front is called on the result.
        for (const int wave : jumps ? *jumps : std::vector{1}) _milestones.push_back({wave, wave <= reachedPlace});
        // Nothing is selected when the first milestone is not reached, and start then returns
        // without effect.
        _milestones.front().isSelected = _milestones.front().isReached;
        _slots->show(_milestones);
        // The title picture goes by the last four digits: map 120003 uses number 3.
        _title->show("copyArea_panelTitle_" + std::to_string(mapId % 10000));
        centreAcross(*_title);
    }
    void open(bool centred) override {
        BasePanel::open(centred);
        onOutsideClick(shown, *this, [this] { closeHandler(); });
    }
    void clear() override {
        _milestones.clear();
        _slots->show(_milestones);
    }

private:
    static constexpr double WIDTH = 364;

    void initChildUI() override {
        centreAcross(*picture("panel_titleBg", {0, -12}));
        _title = picture("", {0, -2});
        centreAcross(*picture("copyArea_panelLabel_1", {0, 42}));
        // Four steps of 82.5 take 330 of the 364, which leaves a margin of 17 on either side.
        _slots = put(make<PagedCells<WaveItem>>(CellGrid{.columns = 4, .step = {STEP, 0}, .pager = Point{105, 122}},
                                                [this] { return make<WaveItem>([this](int wave) { choose(wave); }); }),
                     {(WIDTH - 4 * STEP) / 2, 66});
        centreAcross(
            *button({.at = {0, 218}, .word = "tranScript_label_default", .background = ButtonUtil::BigBrown, .id = 1},
                    [this] { start(); }));
        text({.at = {20, 262}, .width = WIDTH - 40, .size = 11})
            ->myHtmlText(
                "1: Khi đã vượt ải đạt mốc, có thể bắt đầu lại từ mốc đó<br>"
                "2: Chọn mốc ải để bắt đầu, tốn 1 lượt khiêu chiến");
    }

    void choose(int wave) {
        // Sets each flag anew, so the earlier selection is dropped in the same pass.
        for (auto& milestone : _milestones) milestone.isSelected = milestone.wave == wave;
        _slots->show(_milestones, Refill::samePage);
    }
    void start() {
        const auto* const map = mapData().find(_mapId);
        const auto chosen = std::ranges::find(_milestones, true, &Milestone::isSelected);
        // Waves count from 1, so wave 11 is waveIds[10]; a milestone beyond the map's waves is
        // refused here before it is used as an index.
        if (!map || chosen == _milestones.end() || size_t(chosen->wave) > map->waveIds.size()) return;
        DieWarWorldScene::toWarStart(_mapId, map->waveIds[size_t(chosen->wave - 1)]);
    }

    static constexpr double STEP = 82.5;
    int _mapId = 0;
    std::vector<Milestone> _milestones;
    Ref<Image> _title;
    Ref<PagedCells<WaveItem>> _slots;
};
const PanelEntry<ChooseWavePanel> panel{"chooseWavePanel"};

}  // namespace
