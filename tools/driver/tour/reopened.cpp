/*
 * Finds what a place shows differently once it is closed and opened again after a press. tryAll()
 * first looks twice, with a reopening between, to learn which marks hold still; the base class
 * then hands over the targets. tryOut() compares in one trial without waiting for shows and, if
 * something differs, in a second one that waits them out, and that one alone reports. Trials are
 * copies of the process, so they find the two first looks in _first and _before, while a round
 * behind a tab sets its own without touching the outer ones.
 */
#include "reopened.h"

#include "driver.h"
#include "face.h"
#include "marks.h"
#include "player.h"
#include "trial.h"
#include "ui/component/buttonTab.h"
#include "watch.h"

namespace {

constexpr size_t MOST_TOLD = 3;  // for one press

class ReturningPlayer final : public Player {
public:
    using Player::Player;

private:
    void tryAll(const Report& report, const Tabs& tabs, std::set<std::string> known) override {
        if (!_place.get() || holdsSocket()) return;
        _first = look();
        if (!closesAndOpens(tabs)) return;
        _before = look();
        Player::tryAll(report, tabs, std::move(known));
    }

    void tryOut(const Report& report, const Tabs& tabs, const Target& target) override {
        // What a tab shows is compared in the round that lookBehind() starts, not here.
        if (dynamic_cast<const ButtonTab*>(target.object.get())) return;
        const Report here = report.after(target.deed).after("reopened");
        const Outcome soon = trial(
            _driver, here, [&](Outcome& outcome) { outcome.hasChanged = !differencesAfter(target, 0, tabs).empty(); });
        if (!soon.hasChanged) return;
        trial(_driver, here, [&](Outcome&) {  // once every show is over
            for (const auto& one : differencesAfter(target, LONGEST_SHOW, tabs)) here.fault(one);
        });
    }

    // Nothing is returned also when no fair comparison was possible: the press asked for nothing,
    // the place did not come back, or it came back with other tabs chosen.
    std::vector<std::string> differencesAfter(const Target& target, double show, const Tabs& tabs) {
        if (!press(target, show)) return {};
        const auto chosen = faceOf(*_place.get()).chosenTabs;
        const Marks shown = look();
        const bool isBack = closesAndOpens(tabs) && faceOf(*_place.get()).chosenTabs == chosen;
        return isBack ? compare(shown, look()) : std::vector<std::string>();
    }

    bool press(const Target& target, double show) {  // true: it has asked for something, and he is still there
        Watch watch(true);
        _driver.tap(target.at);
        // Questions may follow one another, so it looks for a yes again before each pause: 2500 ms
        // in steps of 200 make 13 rounds.
        for (double spent = 0; spent < ANSWERED; spent += GLANCE) {
            if (const auto yes = agreement())
                if (const auto where = pointOn(*yes)) _driver.tap(*where);
            _driver.wait(GLANCE);
        }
        if (!watch.hasAsked || watch.leadsNowhere()) return false;
        _driver.wait(show);
        if (!_place.get()) return false;
        _driver.waitFor([&] { return !_place.isCovered(); }, LONGEST_SHOW, SHOWN);
        if (_place.get()) _place.closeWhatCovers();
        return _place.get() && _place.front() == _place.get();
    }

    Marks look() { return ::look(_driver, _place); }

    std::vector<std::string> compare(const Marks& shown, const Marks& fresh) const {
        std::vector<std::string> differences;
        std::set<std::string> places;
        for (const Marks* const marks : {&_before, &shown, &fresh})
            for (const auto& [place, mark] : *marks) places.insert(place);
        for (const std::string& place : places) {
            const Mark &before = at(place, _before), &now = at(place, shown), &later = at(place, fresh);
            // A mark that showed 5 in both first looks, still shows 5 after the press and 4 once
            // reopened is told. If it showed 4 right after the press, later equals now and nothing
            // is told.
            const bool isSteady = at(place, _first) == before && before != MOVING && now != MOVING && later != MOVING;
            if (isSteady && later != before && later != now && differences.size() < MOST_TOLD)
                differences.push_back("shows " + now.shown() + ", opened again " + later.shown() + " at " + place);
        }
        return differences;
    }

    Marks _first, _before;  // as he has opened it twice: what differs changes by itself
};

}  // namespace

void visitAgain(Driver& driver, const FeatureWay& way, const Report& report) {
    ReturningPlayer(driver, way).visit(report);
}
