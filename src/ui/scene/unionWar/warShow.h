#pragma once
#include "ui/component/bar.h"
#include "ui/kit/playOnce.h"

// What the shows of both guild wars are put together with.

// The banner at the top, with a guild on each half.
class WarShowTitle final : public View {
public:
    WarShowTitle();
    void setUnionName(std::string_view left, std::string_view right);

private:
    Ref<GameTextField> _left, _right;
};

// What has happened to the player and to his guild, side by side at the foot. Lines are markup.
class WarShowReports final : public View {
public:
    WarShowReports();
    void addSelfReport(std::string line) { _lists[0].add(std::move(line)); }
    void addUnionReport(std::string line) { _lists[1].add(std::move(line)); }
    void clear();

private:
    struct List {
        std::vector<std::string> lines;
        Ref<GameTextField> field;
        void add(std::string line);
    };
    std::array<List, 2> _lists;
};

// One who fights in a show: a clip that stands on its origin, with a name and what is left of him.
class WarShowFighter final : public View {
public:
    WarShowFighter(Symbol, bool looksRight, std::string_view name, double hp);
    void strike();
    void suffer(double harm);
    bool hasFallen() const { return _hp <= 0; }

private:
    const double _whole, _forward;
    double _hp;
    Ref<Clip> _figure;
    Ref<Bar> _blood;
    Life _moving;
};

ClipShow inWarCentre(Container* parent = nullptr);  // for clips that are drawn round their origin

enum class WarPhase { vanguards = 1, chariots, soldiers };
void showWarWinner(Life&, WarPhase, std::string_view guild, Container* parent, Call end);  // null: above all windows
