/*
 * Compares a place reached over a broken line with the same place reached undisturbed. visit makes
 * one usual run, then for each kind of break a broken run and, if that showed something, one more
 * undisturbed run that puts names to what is lacking. Between the runs only an Outcome is handed
 * on, so marks travel as bits and not as texts.
 */
#include "interrupted.h"

#include "base/clock.h"
#include "driver.h"
#include "marks.h"
#include "net/networkView.h"
#include "place.h"
#include "trial.h"
#include "ways.h"

namespace {

constexpr double BREAK = 1500, RECOVERY = 20'000;  // milliseconds
constexpr size_t MOST_TOLD = 3;                    // for one channel

struct Line {
    const char *name, *order;
};
constexpr Line WHOLE{"", "clear=1"};
constexpr Line BROKEN[]{{"answers of the game lost", "lose=1&path=game"},
                        {"answers of the services beside it lost", "lose=1&path=side"}};

// Folds a part and its mark into one bit. Two marks may share a bit, so a set bit means "probably
// there" and only a clear one is certain.
size_t numberOf(const std::string& part, const Mark& mark) {
    return std::hash<std::string>()(part + mark.shown()) % Outcome::MARKS;
}

class InterruptedPlayer {
public:
    InterruptedPlayer(Driver& driver, const FeatureWay& way) : _driver(driver), _way(way), _place(driver, way) {}

    // Each time in a process of its own: what he has seen before may be shown from memory.
    void visit(const Report& report) {
        const Outcome usual = trial(_driver, report, [&](Outcome& outcome) { note(arrive(WHOLE), outcome); });
        if (usual.shown.none()) return;
        for (const Line& line : BROKEN) {
            const Report here = report.after(line.name);
            const Outcome late = trial(_driver, here, [&](Outcome& outcome) {
                // Taken before the arrival, so that only a failure told during this run counts.
                const double began = clockMilliseconds();
                note(arrive(line), outcome);
                const bool isTold = NetworkView.lastFailure >= began;
                if (outcome.shown.none() && !isTold) here.fault("does not open, and nobody says why");
            });
            // Bits cannot be turned back into names, so the marks of a fresh visit are looked up
            // in both sets.
            if (late.shown.any()) trial(_driver, here, [&](Outcome&) { compare(arrive(WHOLE), usual, late, here); });
        }
    }

private:
    Marks arrive(const Line& line) {
        // The same seed for each run, so that chance does not make them differ.
        seedChance(1);
        Way way = _way;
        std::string last;  // the step at which it breaks
        if (!way.steps.empty()) {
            // Of the steps a, b and c the first two go over a whole line and only c meets the
            // break. A way without steps is taken under the break as a whole.
            last = way.steps.back();
            way.steps.pop_back();
            _driver.take(way);
            _driver.wait(BREAK);
        }
        _driver.order(line.order);
        try {
            last.empty() ? _driver.take(way) : _driver.run(readStep(last));
        } catch (const std::runtime_error&) {  // it waits in vain
            // Comparing the pointers is enough, because WHOLE itself is passed in. On a whole line
            // nothing excuses a step that fails, so the error goes on.
            if (line.order == WHOLE.order) throw;
        }
        _driver.wait(BREAK);
        _driver.order(WHOLE.order);
        // The line is whole again by now; what is still lacking after this time counts as lost.
        _driver.wait(RECOVERY);
        if (_place.get()) _place.closeWhatCovers();
        return look(_driver, _place);
    }

    static void note(const Marks& marks, Outcome& outcome) {
        for (const auto& [part, mark] : marks) outcome.shown.set(numberOf(part, mark));
    }
    static void compare(const Marks& marks, const Outcome& usual, const Outcome& late, const Report& report) {
        size_t told = 0;
        for (const auto& [part, mark] : marks) {
            // A fault needs a mark that stands still now, was there in the usual run and was
            // neither there nor moving in the late one. The count goes up only for such marks,
            // which keeps the list at three.
            const bool isSteady = mark != MOVING && usual.shown[numberOf(part, mark)];
            const bool isThere = late.shown[numberOf(part, mark)] || late.shown[numberOf(part, MOVING)];
            if (isSteady && !isThere && told++ < MOST_TOLD)
                report.fault("stays without " + mark.shown() + " at " + part);
        }
    }

    Driver& _driver;
    const FeatureWay& _way;
    const Place _place;
};

}  // namespace

void visitInterrupted(Driver& driver, const FeatureWay& way, const Report& report) {
    trial(driver, report, [&](Outcome&) {
        driver.prepare(way);
        InterruptedPlayer(driver, way).visit(report);
    });
}
