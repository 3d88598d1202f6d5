/*
 * Gathers the ways that the feature files register at start-up into one list, and picks from it by
 * the name of a way or of a whole feature.
 */
#include "ways.h"

#include <algorithm>
#include <stdexcept>

namespace {

// A local static is built at its first use, so a Ways object can register in whatever order the
// files are initialised.
std::vector<FeatureWay>& registered() {  // filled by static objects of other files
    static std::vector<FeatureWay> all;
    return all;
}

}  // namespace

Ways::Ways(const std::string& feature, std::vector<Way> ways) {
    for (auto& way : ways) registered().push_back({std::move(way), feature});
}

const std::vector<FeatureWay>& allWays() { return registered(); }

std::vector<const FeatureWay*> waysNamed(const std::vector<std::string>& names) {
    // One unknown name throws before anything is picked, so a misspelt name can't pass as a
    // shorter tour.
    for (const auto& name : names)
        if (std::ranges::none_of(allWays(), [&](const auto& way) { return way.name == name || way.feature == name; }))
            throw std::runtime_error("no such feature or way: " + name);
    // The pointers lead into the registered list, so no Ways may be made while they are in use.
    // Asking for "bag" and "toBag" gives toBag once, and the order is that of registration, not of
    // the names.
    std::vector<const FeatureWay*> ways;
    for (const auto& way : allWays())
        if (names.empty() || std::ranges::count(names, way.name) || std::ranges::count(names, way.feature))
            ways.push_back(&way);
    return ways;
}
