/*
 * Draws a hero's tree from its steps and the ids reached, and passes on clicks on points that can
 * be raised. show() rebuilds points and lines each time and compares the new level with the one
 * shown last, which decides whether the tree sleeps, awakens in waves or simply appears. clear()
 * and playReset() forget that level, so that the next drawing has nothing to compare with. Points
 * and the last click refer to the caller's steps, which must outlive them.
 */
#include "ui/kit/nodeGraph.h"

#include <set>
#include <sstream>

#include "base/number.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/tween.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "runtime/graphics.h"
#include "ui/kit/playOnce.h"
#include "util/colorUtil.h"

namespace {

constexpr int FRAMES_A_WAVE = 7, FROM_THE_START = 1;
constexpr double RADIUS = 26;
constexpr uint32_t OPEN_LINE = 0xFFE400, CLOSED_LINE = 0x777777;

bool has(const GraphState& state, int step) { return std::ranges::count(state.reached, step) > 0; }

// Reads the ids from the point's first step alone: "12|15" gives 12 and 15. An empty text or a
// leading 0 means that nothing comes before.
std::vector<int> stepsBefore(const GraphPoint& point) {
    std::vector<int> steps;
    std::istringstream list(point.front()->previous);
    for (std::string id; std::getline(list, id, '|');) steps.push_back(toInt(id));
    if (!steps.empty() && steps.front() == 0) steps.clear();
    return steps;
}

const HeroTreeNode* findStep(const std::vector<GraphPoint>& points, int id) {
    for (const auto& point : points)
        for (const auto* step : point)
            if (step->id == id) return step;
    return nullptr;
}

// One point, drawn for a fixed state; a change of state needs a new one.
class PointView final : public View {
public:
    PointView(const HeroTreeNode& step, size_t reached, size_t steps, bool canUpgrade) {
        graphics().line(3, canUpgrade || reached > 0 ? OPEN_LINE : CLOSED_LINE);
        graphics().beginFill(0x1F160F);
        graphics().circle({}, RADIUS);
        graphics().endFill();
        const auto icon = put(make<SWFLoader>(ResourcePath.getPropUrl(step.picture)), {-20, -20});
        icon->resize(40, 40);
        // Grey only if nothing is reached and nothing can be taken; a point that can be raised
        // keeps its colours from the start.
        if (!canUpgrade && reached == 0) ColorUtil::setBlackColor(*icon);
        text({.at = {-RADIUS, RADIUS + 1},
              .width = 2 * RADIUS,
              .color = reached == steps ? Ink::gold
                       : canUpgrade     ? Ink::gain
                                        : Ink::off,
              .bold = true,
              .align = "center"})
            ->mytext(std::to_string(reached) + "/" + std::to_string(steps));
        mouseChildren = false;
        handCursor = canUpgrade;
    }

    void playShow(int wave) {
        visible = false;
        // Wave 2 waits 14 frames, then fades in.
        _framesLeft = wave * FRAMES_A_WAVE;
        everyFrame(_waiting, [this] {
            if (--_framesLeft > 0) return;
            // The countdown must end before the same life carries the fade.
            _waiting.end();
            visible = true;
            alpha = 0;
            tween(_waiting, *this, 0.3, {.alpha = 1});
        });
    }

private:
    int _framesLeft = 0;
    Life _waiting;
};

}  // namespace

NodeGraph::NodeGraph(Raise raise) : _raise(std::move(raise)) {
    // Lines are added before the points and so lie beneath them, the open ones above the closed.
    for (auto* lines : {&_closedLines, &_openLines}) {
        *lines = put(make<Shape>(), {});
        (*lines)->mouseEnabled = false;
        (*lines)->effect("shade", Effect::glow(0x1F160F, 0.7, 8, 8, 4));
    }
    _points = put(make<View>(), {});
}

void NodeGraph::show(const std::vector<GraphPoint>& points, const GraphState& state) {
    wipe();
    // The set counts a repeated id once.
    const int level = static_cast<int>(std::set(state.reached.begin(), state.reached.end()).size());
    // Only a change from a drawn 0 to 1 awakens; a first drawing at level 1 (from -1) does not. A
    // fall from a higher level to 0 is no sleep either, unless the level was forgotten before.
    const bool awakens = _level == 0 && level == 1, sleeps = _level <= 0 && level == 0;
    int lastWave = 0;
    for (const auto& point : points) {
        const auto reached =
            static_cast<size_t>(std::ranges::count_if(point, [&](const auto* step) { return has(state, step->id); }));
        // Shows the next step to take: with 3 steps and 1 reached, the one at index 1. A full
        // point wraps round to its first step. A point must have at least one step, or this
        // divides by zero.
        const HeroTreeNode& step = *point[reached % point.size()];
        // link() stands first because it also draws the lines, which are needed even where nothing
        // can be raised.
        const bool canRaise = link(point, step.position, points, state) && reached < point.size() && state.isActive;

        const auto view = _points->put(make<PointView>(step, reached, point.size(), canRaise), step.position);
        const auto* gift = artifactAttrData().find(step.attr);
        const std::string more = reached == point.size() ? Ink::gold("Cấp tối đa") : moreTip ? moreTip(step) : "";
        if (gift)
            tooltip(*view, Ink::gold(gift->name) + "<br>" + gift->desc + (more.empty() ? "" : "<br>" + more), 180);
        view->onClick([this, &step, canRaise] {
            // Remembered for any point clicked, since playLevelUp() takes its place and symbol
            // from here.
            _clicked = &step;
            if (canRaise) _raise(step);
        });

        // These are visible at every level, and without the hero too; the rest depend on both.
        if (step.play == FROM_THE_START) continue;
        view->visible = state.hasHero && !sleeps;
        if (!state.hasHero || !awakens) continue;
        view->playShow(step.play);
        lastWave = std::max(lastWave, step.play);
    }

    showLines(!awakens && !(_level == -1 && level == 0));
    // Stored only now, since everything above compares with the previous level.
    _level = level;
    if (!awakens) return;
    // The same count as for the last wave of points, so the lines appear as those begin to fade
    // in.
    _framesLeft = lastWave * FRAMES_A_WAVE;
    everyFrame(_awakening, [this] {
        if (--_framesLeft > 0) return;
        _awakening.end();
        showLines(true);
    });
}

// Draws the lines to the steps that lead to a point, and tells whether one of them has opened it.
bool NodeGraph::link(const GraphPoint& point, Point from, const std::vector<GraphPoint>& all, const GraphState& state) {
    // An id without a step in this tree gets no line, but still opens the point if it is reached.
    // One reached predecessor is enough.
    const auto before = stepsBefore(point);
    for (const int id : before) {
        const auto* step = findStep(all, id);
        if (!step) continue;
        auto& lines = (has(state, id) ? _openLines : _closedLines)->graphics();
        lines.line(10, has(state, id) ? OPEN_LINE : CLOSED_LINE);
        lines.moveTo(from);
        lines.lineTo(step->position);
    }
    return before.empty() || std::ranges::any_of(before, [&](int id) { return has(state, id); });
}

void NodeGraph::showLines(bool on) { _closedLines->visible = _openLines->visible = on; }

void NodeGraph::wipe() {
    // Otherwise the countdown of an earlier drawing could show the lines of the new one.
    _awakening.end();
    _points->removeChildren();
    _closedLines->graphics().clear();
    _openLines->graphics().clear();
}

void NodeGraph::clear() {
    wipe();
    forgetLevel();
    _levelUp.end();
    _clicked = nullptr;
}

void NodeGraph::playLevelUp() {
    // Ends a running effect even if no click is remembered.
    _levelUp.end();
    if (!_clicked) return;
    const std::string symbol = "ArtifactLevelUP_" + std::to_string(_clicked->bg);
    playOnce(_levelUp, {symbol, "ArtifactEffect"}, {.at = _clicked->position, .parent = this});
}

void NodeGraph::playReset() {
    forgetLevel();
    _reset.end();
    const Point middle{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0};
    playOnce(_reset, {"Artifact_Reset", "ArtifactEffect"}, {.at = middle, .parent = this});
}
