#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

// A fault of the tour that is meant to be.
struct Excuse {
    std::string fault;  // a piece of the line that the tour prints
    std::string reason;
};

inline Excuse callsPage(const std::string& button) { return {"press \"" + button, "it calls the hosting page"}; }
inline Excuse choosesAnew(const std::string& button) {
    return {"press \"" + button + "\", reopened", "the way has chosen something, and then chooses another"};
}

// A way into a window or a scene. A script takes one with `go toMall`, and all of them with `tour`.
struct Way {
    std::string name;  // that of its action, where it has one
    std::function<void()> go;
    int panel = 0, scene = 0;  // where it leads

    // What must be so before it is taken
    std::optional<int> platform{};  // PlatformParam.QQ_BLUE
    std::string_view pf{};          // PlatformParam.PF_QZONE
    std::vector<int> activities{};  // the sample lists them, with their icons
    std::string order{};            // to the sample services: "cityWar=stage2&level=60"

    std::vector<std::string> steps{};  // lines of a script that lead on from there: "press bag_wordSell"
    std::vector<Excuse> excuses{};
};

// The ways of one feature: a static object in its own file in ways/.
struct Ways {
    Ways(const std::string& feature, std::vector<Way>);
};

struct FeatureWay : Way {
    std::string feature;
};
const std::vector<FeatureWay>& allWays();
std::vector<const FeatureWay*> waysNamed(const std::vector<std::string>&);  // of features or ways; none: all
