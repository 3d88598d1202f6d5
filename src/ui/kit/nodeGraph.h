#pragma once
#include "data/artifact.h"
#include "ui/kit/view.h"

// One point of a hero's tree: its steps in their order.
using GraphPoint = std::vector<const HeroTreeNode*>;

// The points of that hero in a table of groups, such as artifactItemData().
template <class Node>
std::vector<GraphPoint> graphPoints(const Table<std::vector<Node>>& groups, int heroCode) {
    std::vector<GraphPoint> points;
    for (const auto& steps : groups) {
        if (steps.empty() || steps.front().group == 0 || steps.front().heroID != heroCode) continue;
        auto& point = points.emplace_back();
        for (const auto& step : steps) point.push_back(&step);
    }
    return points;
}

struct GraphState {
    std::vector<int> reached{};  // ids of steps; their number is the level
    bool hasHero = true;         // the player owns him
    bool isActive = true;        // and may raise his tree
};

// The tree that a hero's artifact or his beast grows along: points, the lines between them, their awakening at the
// first step, and the effects of a step and of a reset. It stands at the origin of its scene.
//     _graph = put(make<NodeGraph>([](const HeroTreeNode& step) { send(CG_GOD_DOMessage{.id = step.id}); }), {});
//     _graph->show(graphPoints(artifactItemData(), heroCode), {.reached = info.ids, .isActive = ...});
class NodeGraph final : public View {
public:
    using Raise = std::function<void(const HeroTreeNode& step)>;  // only of one that can be taken now
    explicit NodeGraph(Raise);

    std::function<std::string(const HeroTreeNode&)> moreTip;  // lines beneath what a step gives, such as its needs

    void show(const std::vector<GraphPoint>&, const GraphState&);
    int level() const { return _level; }  // as last shown; -1: nothing yet
    void forgetLevel() { _level = -1; }   // the next drawing is a first one, without awakening
    void clear();                         // for another hero, and when the scene is left
    void playLevelUp();                   // at the point clicked last
    void playReset();                     // and forgets the level

private:
    void wipe();
    bool link(const GraphPoint&, Point from, const std::vector<GraphPoint>& all, const GraphState&);
    void showLines(bool);

    const Raise _raise;
    int _level = -1, _framesLeft = 0;
    const HeroTreeNode* _clicked = nullptr;
    Ref<Shape> _closedLines, _openLines;
    Ref<View> _points;
    Life _awakening, _levelUp, _reset;
};
