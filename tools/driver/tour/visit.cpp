/*
 * Opens a place, looks for flaws and tries its buttons in good and bad conditions. visit()
 * prepares the way in an outer trial, explores the place in a nested one, and from the Outcome of
 * that decides which troubles at opening are worth a trial. While exploring, pressAll() chooses
 * targets, tryOut() puts each through its trials, and press() calls pressAll() again inside the
 * copy where the button is down, so the search goes deeper without turning anything back by hand.
 * From a copy nothing returns but the Outcome and the lines of the report.
 */
#include "visit.h"

#include "com/zolt/views/component/scrollBar.h"
#include "driver.h"
#include "looks.h"
#include "place.h"
#include "runtime/outside.h"
#include "shownTexts.h"
#include "trial.h"
#include "ui/common/errorTip.h"
#include "ui/component/pageButton.h"
#include "ui/kit/countField.h"
#include "ui/kit/panel.h"
#include "watch.h"
#include "wayHome.h"
#include "ways.h"

namespace {

// Milliseconds
constexpr double SHOWN = 1200;  // windows have flown in, and an error tip still stands
constexpr double MIDDLE = 200;  // a reply is in, and its show has begun
constexpr double SHOW = 5000, LONGEST_SHOW = 20'000;

constexpr int DEEPEST = 3;  // a tab, a button on it, the answer to its question
constexpr int ALIKE = 6;    // of a list's buttons so many are pressed

struct Trouble {
    const char *name, *order;
    bool isCarriedOut;  // the server has done what it was asked, and a part of its answer may say so
};
// A path is added to each order before it is sent, as in "refuse=-1&path=game".
constexpr Trouble TROUBLES[]{{"refused", "refuse=-1", false}, {"cut", "cut=1", true}};

// Object and picture addresses go into the hash, so two values can be compared within one process
// only. The order of the objects counts as well.
size_t fingerprint(Stage& stage) {  // of all that is shown, but for effects
    size_t all = 0;
    const auto add = [&](const auto& value) { all = all * 31 + std::hash<std::decay_t<decltype(value)>>{}(value); };
    for (const Seen& seen : seenOn(stage)) {
        add(seen.object);
        add(seen.object->x);
        add(seen.object->y);
        add(seen.object->alpha);
        add(seen.object->scaleX);
        if (const auto* const field = dynamic_cast<const TextField*>(seen.object)) add(field->text());
        if (const auto* const bitmap = dynamic_cast<const Bitmap*>(seen.object)) add(bitmap->picture().get());
    }
    return all;
}

// What stands at its end, or is chosen already, rightly does nothing; so may a cell, which is no button.
bool mayRest(const DisplayObject& object) {
    const auto* const tab = dynamic_cast<const ButtonTab*>(&object);
    if (!dynamic_cast<const Button*>(&object) || (tab && tab->selected())) return true;
    // An arrow or knob is known by what it sits in, at whatever depth, not by its own type.
    for (const Container* owner = object.parent(); owner; owner = owner->parent())
        if (dynamic_cast<const PageButton*>(owner) || dynamic_cast<const CountField*>(owner) ||
            dynamic_cast<const ScrollBar*>(owner))
            return true;
    return false;
}

// A state of the place, from which each press is tried.
struct Scenery {
    Report report;
    // The index of a target here is its bit in Outcome::lost, and copies made from this state rely
    // on it, so the order must hold until all trials from here are over.
    std::vector<Target> targets{};
    std::vector<Target> beneath{};  // of the window, while a question stands before it
    std::set<std::string> known{};  // pressed on the way here, or beside it
    // 1 is the place as it has opened; press() adds one for each step further.
    int depth = 1;
    // Presses are then watched but lead no deeper, and no second trouble is laid on top.
    bool isTroubled = false;
};

class Visit {
public:
    Visit(Driver& driver, const FeatureWay& way) : _driver(driver), _way(way), _place(driver, way) {}

    bool arrive(const Report& report, const std::string& picture) {
        Watch watch(false);
        _driver.take(_way);
        // The picture is taken after the windows have flown in, and before look() can spend more
        // time, so an error tip still stands in it.
        _driver.wait(SHOWN);
        _driver.waitFor([this] { return place() != nullptr; }, SHOW);
        _driver.shot(picture);
        if (auto& tip = ErrorTip::getInstance(); tip.parent())
            for (const auto& shown : textsOn(tip)) report.fault("error tip \"" + shown.text + '"');
        if (!place()) report.fault("did not open");
        if (place() && _way.panel && isEmpty(*place())) report.fault("is empty");
        look(report);
        watch.tell(report);
        // Read after look(), so requests that come a little late still count as part of the
        // opening.
        _asksAtOpening = watch.hasAsked;
        return place();
    }
    bool asksAtOpening() const { return _asksAtOpening; }

    void explore(const Report& report, bool isTroubled) {
        pressAll({.report = report, .isTroubled = isTroubled});
        // Has to come last: it leaves the place in this very process, while the presses before it
        // happened in copies.
        if (!findsHome(_driver)) report.fault("no way home: the player is left in " + whereabouts());
    }

    void arriveInTrouble(const Report& report, const Trouble& trouble) {
        Watch watch(true);
        order(trouble);
        _way.go();  // its further steps count on good replies
        _driver.wait(SHOWN);
        // Good replies are back before explore() begins, so what it meets comes from the troubled
        // opening alone.
        _driver.order("clear=1");
        watch.tell(report);
        explore(report, true);
    }

    void closeWhileItOpens(const Report& report) {
        Watch watch(true);
        _driver.take(_way);
        _driver.wait(MIDDLE);
        // If no window has come yet, there is nothing to close in the middle, and the trial ends
        // without a fault.
        if (!place()) return;
        _place.closeAll();
        _driver.take(_way);
        _driver.wait(SHOWN);
        if (!_driver.waitFor([this] { return place() != nullptr; }, SHOW)) report.fault("did not open again");
        watch.tell(report);
    }

private:
    Container* place() const { return _place.get(); }
    Container* front() const { return _place.front(); }
    void order(const Trouble& trouble) {
        for (const char* path : {"&path=game", "&path=side"}) _driver.order(trouble.order + std::string(path));
    }
    void look(const Report& report) {
        // A place without flaws at first sight costs no waiting. Otherwise a flaw is told if it is
        // there again 600 ms later.
        const auto first = front() ? flawsOf(*front()) : std::set<std::string>();
        if (first.empty()) return;
        _driver.wait(SHOWN / 2);  // what only passes by is no flaw
        if (!front()) return;
        for (const auto& flaw : flawsOf(*front()))
            if (first.contains(flaw)) report.fault(front() == place() ? flaw : "in its question: " + flaw);
    }

    // Takes the scenery by value, because it fills in the targets and adds to the known keys
    // without changing the caller's.
    void pressAll(Scenery from) {
        if (!front() || holdsSocket()) return;
        std::map<std::string, int> pressed;
        std::vector<size_t> fresh;
        for (const Target& one : targetsOn(*front())) {
            if (!one.isEnabled || from.targets.size() == Outcome::BUTTONS) continue;
            // Every enabled target is kept up to the 256 bits of Outcome::lost, also those not
            // pressed, because later checks want them all to come back.
            from.targets.push_back(one);
            // In a question the known keys are neither asked nor added to: the same yes may answer
            // something else this time.
            const bool isNew = front() != place() || from.known.insert(one.key()).second;
            // Of ten like buttons in a list six are pressed. Of like targets that are no buttons,
            // or of any after a trouble, two are enough.
            const int most = dynamic_cast<Button*>(one.object.get()) && !from.isTroubled ? ALIKE : 2;
            if (isNew && ++pressed[one.names.front()] <= most) fresh.push_back(from.targets.size() - 1);
        }
        // Appended after the question's own targets, so the indices in `fresh` still fit.
        if (front() != place())  // they must come back as well
            for (const Target& one : from.beneath)
                if (from.targets.size() < Outcome::BUTTONS) from.targets.push_back(one);
        for (const size_t index : fresh) tryOut(from, from.targets[index]);
    }

    void tryOut(const Scenery& from, const Target& target) {
        const Report report = from.report.after(target.deed);
        const Outcome good = trial(_driver, report, [&](Outcome& outcome) { press(from, target, outcome); });
        // A press that crashed or threw has left an incomplete outcome, and the further trials
        // would only repeat its fault.
        if (!good.isOver || from.isTroubled) return;
        // The cheap signs come first; isDead() needs several more trials and runs only if none of
        // them speaks for the button.
        if (!good.hasChanged && !mayRest(*target.object) && isDead(from, target))
            from.report.fault(target.deed + " does nothing");
        // Troubles concern replies, so a press that asked for nothing has none to suffer.
        if (!good.hasAsked) return;
        for (const Trouble& trouble : TROUBLES) {
            const Report troubled = report.after(trouble.name);
            trial(_driver, troubled, [&](Outcome&) { pressInTrouble(from, target, trouble, good, troubled); });
        }
        if (!_way.panel) return;
        const Report closed = report.after("closed in the middle and opened again");
        trial(_driver, closed, [&](Outcome&) { pressAndClose(from, target, good, closed); });
    }

    bool tap(const Target& target) {  // true: something has changed at once
        // The pointer leaves before both fingerprints, so that the look of a button under the
        // pointer doesn't pass for a change.
        _driver.stage().pointerLeave();
        const size_t before = fingerprint(_driver.stage());
        const int deeds = _driver.deedsOfMachine();
        _driver.tap(target.at);
        _driver.stage().pointerLeave();
        return fingerprint(_driver.stage()) != before || _driver.deedsOfMachine() != deeds || isSomethingOut();
    }

    static std::bitset<Outcome::BUTTONS> lostOf(const Scenery& from) {
        std::bitset<Outcome::BUTTONS> lost;
        for (size_t i = 0; i < from.targets.size(); ++i) {
            const auto* const button = dynamic_cast<const Button*>(from.targets[i].object.get());
            // Lost means disabled or with no point left to press it. The bits of targets that are
            // no buttons stay 0.
            lost[i] = button && (!button->enable() || !pointOn(*button));
        }
        return lost;
    }

    void press(const Scenery& from, const Target& target, Outcome& outcome) {
        const Report report = from.report.after(target.deed);
        Watch watch(from.isTroubled);
        const std::string before = whereabouts();
        outcome.hasChanged = tap(target);
        // Has to be read right after the tap, before the wait gives it time to go away.
        const bool isOut = isSomethingOut();
        _driver.wait(SHOWN);
        outcome.hasAsked = (watch.hasAsked || isOut) && !watch.leadsNowhere();
        outcome.hasChanged |= watch.hasAsked || watch.leadsNowhere() || whereabouts() != before;
        // A show is waited for only if something was asked and the player is still where he was.
        if (outcome.hasAsked && place() && whereabouts() == before) {
            _driver.wait(SHOW);
            _driver.waitFor([&] { return !_place.isCovered(); }, LONGEST_SHOW, SHOWN);
        }
        // Taken after the waiting, so a button that was disabled just until the answer came is not
        // counted as lost.
        outcome.lost = lostOf(from);
        if (!from.isTroubled) look(report);
        watch.tell(report);
        if (_place.isCovered() && !findsHome(_driver)) return report.fault("a mask stays for good");
        // The copy, with the button pressed, is now the new state. Depth 1 leads to 2 and 2 to 3;
        // a press at depth 3 ends here. The targets go along as `beneath`, so that answering a
        // question is also checked against the window's buttons.
        if (outcome.hasChanged && from.depth < DEEPEST && !from.isTroubled)
            pressAll({.report = report, .beneath = from.targets, .known = from.known, .depth = from.depth + 1});
    }

    // Waits for the buttons to come back; not for those that `spent` names, nor for what has gone from the window.
    void expectButtons(const Scenery& from, std::bitset<Outcome::BUTTONS> spent, const Report& report) {
        // Names the first button that is still disabled though it can be reached by the pointer.
        // Those that may rest are passed over, such as an arrow on the last page.
        const auto stuck = [&]() -> const Target* {
            for (size_t i = 0; i < from.targets.size(); ++i) {
                const auto* const button = dynamic_cast<const Button*>(from.targets[i].object.get());
                if (!spent[i] && button && !button->enable() && pointOn(*button) && !mayRest(*button))
                    return &from.targets[i];
            }
            return nullptr;
        };
        // A stuck button is told before a mask, and a mask only if there is no way home past it
        // either.
        if (_driver.waitFor([&] { return !stuck() && !_place.isCovered(); }, LONGEST_SHOW, SHOWN)) return;
        if (stuck()) return report.fault("button " + stuck()->deed.substr(stuck()->deed.find('"')) + " stays disabled");
        if (!findsHome(_driver)) report.fault("a mask stays for good");
    }

    void pressInTrouble(const Scenery& from, const Target& target, const Trouble& trouble, const Outcome& good,
                        const Report& report) {
        Watch watch(true);
        order(trouble);
        tap(target);
        _driver.wait(SHOWN);
        // The trouble meets just what was asked during this wait. It is cleared before the buttons
        // are judged, so later requests get good replies.
        _driver.order("clear=1");
        watch.tell(report);
        const bool turnsPage = dynamic_cast<ButtonTab*>(target.object.get()) || mayRest(*target.object);
        // Say a good press on a button disables it for good, so its bit is set in good.lost. After
        // "cut" the server has done the deed, and the button may stay disabled; after "refused"
        // nothing was done, and it has to come back. Tabs and page arrows lose buttons merely by
        // turning, so for them good.lost applies in both cases.
        expectButtons(from, trouble.isCarriedOut || turnsPage ? good.lost : decltype(good.lost)(), report);
    }

    void pressAndClose(const Scenery& from, const Target& target, const Outcome& good, const Report& report) {
        Watch watch(true);
        tap(target);
        _driver.wait(MIDDLE);
        // The press itself may have closed the place or led away from it, and then there is
        // nothing to interrupt.
        if (!place()) return;
        _place.closeAll();
        try {
            _driver.take(_way);
        } catch (const std::runtime_error&) {  // the press may have used up what the way needs
            return;
        }
        _driver.wait(SHOW);
        watch.tell(report);
        // Only for presses from the opened place itself: deeper targets may stand on a tab or in a
        // question that opening again doesn't bring back.
        if (from.depth == 1 && !mayRest(*target.object)) expectButtons(from, good.lost, report);
    }

    // It changes no pixel, neither now nor after one of its neighbours: "less" waits for "more".
    bool isDead(const Scenery& from, const Target& target) {
        constexpr size_t NEIGHBOURS = 4;
        // Both trials start from the same state and wait alike, so what moves by itself looks the
        // same in both and a difference must come from the press. Pixels are hashed 200 ms and
        // 1400 ms after the start, which catches a change that is brief as well as one that is
        // late.
        const auto pixelsAfter = [&](bool isPressed) {
            return trial(_driver, from.report,
                         [&](Outcome& outcome) {
                             if (isPressed) tap(target);
                             for (const double pause : {MIDDLE, SHOWN}) {
                                 _driver.wait(pause);
                                 outcome.pixels = outcome.pixels * 31 + _driver.pixelsHash();
                             }
                         })
                .pixels;
        };
        if (pixelsAfter(true) != pixelsAfter(false)) return false;

        auto others = from.targets;
        std::ranges::sort(
            others, {}, [&](const Target& one) { return std::hypot(one.at.x - target.at.x, one.at.y - target.at.y); });
        // Sorted by distance, the target itself comes first with 0 and is skipped below, which
        // leaves at most its four nearest neighbours.
        others.resize(std::min(others.size(), 1 + NEIGHBOURS));
        return std::none_of(others.begin() + 1, others.end(), [&](const Target& neighbour) {
            return trial(_driver, from.report.after(neighbour.deed),
                         [&](Outcome& outcome) {
                             tap(neighbour);
                             _driver.wait(SHOWN);
                             // In this copy the neighbour has been pressed first. If the target
                             // then does something, it was waiting and is not dead; if the
                             // neighbour has hidden it, this neighbour proves nothing.
                             outcome.hasChanged = pointOn(*target.object) && tap(target);
                         })
                .hasChanged;
        });
    }

    Driver& _driver;
    const FeatureWay& _way;
    const Place _place;
    bool _asksAtOpening = false;
};

}  // namespace

void visit(Driver& driver, const FeatureWay& way, const Report& report, const std::string& picture, bool allRounds) {
    trial(driver, report, [&](Outcome&) {
        // Done once in the outer trial, so the nested ones all begin from the prepared state, and
        // its effects end with this copy.
        driver.prepare(way);
        Visit visit(driver, way);
        const Outcome good = trial(driver, report, [&](Outcome& outcome) {
            outcome.hasChanged = visit.arrive(report, picture);
            // arrive() sets its flag inside the copy; the object out here never sees it, so the
            // Outcome has to carry it.
            outcome.hasAsked = visit.asksAtOpening();
            if (!allRounds || !outcome.hasChanged) return;
            // pressAll() returns at once in that case, so explore() then checks little more than
            // the way home.
            if (holdsSocket()) report.remark("holds a socket, so its buttons are left to its script");
            visit.explore(report, false);
        });
        if (!allRounds || !good.hasChanged) return;
        if (way.panel) {
            const Report closed = report.after("closed while it opens");
            trial(driver, closed, [&](Outcome&) { visit.closeWhileItOpens(closed); });
        }
        // An opening that asks for nothing can't be troubled by bad replies.
        if (!good.hasAsked) return;
        for (const Trouble& trouble : TROUBLES) {
            const Report troubled = report.after(std::string("opening ") + trouble.name);
            trial(driver, troubled, [&](Outcome&) { visit.arriveInTrouble(troubled, trouble); });
        }
    });
}
