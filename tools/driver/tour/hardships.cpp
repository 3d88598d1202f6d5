/*
 * Puts one way through two rough rounds. visitWithExtremes switches a kind of extreme reply on by
 * an order, does a deed, presses through what is shown and switches it off again; roamFrom plays
 * by chance for a set time. Both take over the debug log, so that handlers which broke off reach
 * the report.
 */
#include "hardships.h"

#include <set>

#include "base/debugLog.h"
#include "driver.h"
#include "roam.h"
#include "sight.h"
#include "trial.h"
#include "wayHome.h"
#include "ways.h"

namespace {

constexpr int KINDS = 8;  // see sample/services/extremes.h
constexpr int PRESSES = 10;
constexpr double SHOWN = 1200, SHOW = 6000;  // milliseconds
constexpr int PATIENCE = 4;                  // seconds of computing for one deed and what follows from it
constexpr double ROAMED = 1;                 // minutes

// A handler may turn down what it is given, but not for want of memory.
void reportThrowingHandlers(const Report& report) {
    // The log keeps this function after the call has ended, so it holds a report of its own. A
    // line with "std::bad_alloc" in it becomes a fault, other broken handlers only a remark.
    debugLog = [report](std::string_view line) {
        const auto has = [&](std::string_view words) { return line.find(words) != line.npos; };
        if (!has("was not handled to its end")) return;
        if (has("alloc") || has("max_size"))
            report.fault(std::string(line));
        else
            report.remark(std::string(line));
    };
}

void watchFor(Driver& driver, double milliseconds) {
    // Asked for anew at each wait, so the limit holds for one deed and not for the whole round.
    // The drawing falls under it too.
    allowSeconds(PATIENCE);
    driver.wait(milliseconds);
    driver.draw();
}

void pressThrough(Driver& driver) {
    std::map<std::string, int> pressed;  // by the place and the name
    for (int i = 0; i < PRESSES; ++i) {
        auto all = pressablesOn(driver.stage());
        const bool hasWindow = !windowsShown().empty();
        if (!hasWindow && isHome()) break;
        // With a window open only what lies in a window stays in the list, without one only what
        // lies outside.
        std::erase_if(
            all, [&](const Pressable& one) { return !one.isEnabled || leadsOut(one) || hasWindow != isInWindow(one); });
        const auto times = [&](const Pressable& one) -> int& { return pressed[whereabouts() + one.names.front()]; };
        // The least pressed comes first, and among equals the lowest: a button at y 300 not yet
        // pressed goes before one at y 500 pressed once.
        const auto next = std::ranges::min_element(all, {}, [&](const Pressable& one) {
            return std::tuple(times(one), -one.at.y);  // what sends something mostly stands below
        });
        // The test itself counts the press. When even the least pressed has had its two, nothing
        // is left to try.
        if (next == all.end() || ++times(*next) > 2) break;
        driver.tap(next->at);
        watchFor(driver, SHOWN);
    }
    watchFor(driver, SHOW);
}

}  // namespace

void visitWithExtremes(Driver& driver, const FeatureWay& way, const Report& report) {
    const auto inEachKind = [&](const std::string& when, const std::function<void()>& deed) {
        for (int kind = 1; kind <= KINDS; ++kind) {
            const std::string order = "extreme=" + std::to_string(kind);
            const Report extreme = report.after(order + " " + when);
            trial(driver, extreme, [&](Outcome&) {
                reportThrowingHandlers(extreme);
                driver.order(order);
                deed();
                pressThrough(driver);
            });
            driver.order("extreme=0");
        }
    };
    trial(driver, report, [&](Outcome&) {
        driver.prepare(way);
        inEachKind("from the opening", [&] {
            way.go();  // its further steps count on good replies
            watchFor(driver, SHOWN);
        });
        // In the second half the way is taken with ordinary replies, and the extremes begin only
        // at the open place. The deed is empty because pressThrough does the rest.
        driver.take(way);
        driver.wait(SHOWN);
        if (!holdsSocket()) inEachKind("once it is open", [] {});
    });
}

void roamFrom(Driver& driver, const FeatureWay& way, const Report& report) {
    trial(driver, report, [&](Outcome&) {
        reportThrowingHandlers(report);
        driver.prepare(way);
        driver.take(way);
        driver.wait(SHOWN);
        roam(driver, ROAMED, uint32_t(randomNumber() * 1e9) + uint32_t(std::hash<std::string>{}(way.name)));
    });
    driver.order("clear=1");
}
