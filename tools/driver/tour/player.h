#pragma once
#include <set>
#include <string>
#include <vector>

#include "place.h"
#include "report.h"

class Button;

// A player who takes a way and tries one of each kind of control there, then the same behind each tab. What he does
// with it, each kind of player knows.
class Player {
public:
    Player(Driver& driver, const FeatureWay& way) : _driver(driver), _way(way), _place(driver, way) {}
    virtual ~Player() = default;

    void visit(const Report&);

protected:
    // Milliseconds
    static constexpr double SHOWN = 1200;
    static constexpr double GLANCE = 200;     // from one press to the next
    static constexpr double ANSWERED = 2500;  // all answers have come
    static constexpr double LONGEST_SHOW = 20'000;

    using Tabs = std::vector<Target>;  // pressed on the way to where he is
    virtual void tryAll(const Report&, const Tabs&, std::set<std::string> known);
    virtual void tryOut(const Report&, const Tabs&, const Target&) = 0;

    bool closesAndOpens(const Tabs&);    // the window; a scene is left for home, and entered again
    Ref<Button> agreement() const;       // the button that says yes in a window before the place
    static bool mayTurn(const Target&);  // it only shows something else

    Driver& _driver;
    const FeatureWay& _way;
    const Place _place;

private:
    bool arrive(const Tabs&);
    void lookBehind(const Report&, const Tabs&, const Target& tab, const std::set<std::string>& known);
};
