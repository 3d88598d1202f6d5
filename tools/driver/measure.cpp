/*
 * Times how long windows take to open, and how much memory stays in use, while a driver leads the
 * client along its ways. takeAll tries each way that keeps to this edition once and returns the
 * timings that print sums up; measureHour repeats a fixed choice of windows instead. An opening is
 * counted in processor time of this thread, but the length of play in clockMilliseconds, so the
 * two can't be compared.
 */
#include "measure.h"

#include <malloc.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>

#include "driver.h"
#include "sight.h"
#include "tour/wayHome.h"
#include "ui/kit/panel.h"
#include "ways.h"

namespace {

constexpr int SLOWEST = 10;
constexpr double SHOWN = 1200, HOUR = 3'600'000;
const auto STARTED = std::chrono::steady_clock::now();

double computed() {  // milliseconds; waiting for the services is not the client's cost
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

struct Opening {
    double milliseconds;
    std::string way;
};

// From the action to the first picture with the reply in it. None: the window needs more than the action.
std::optional<Opening> timeOpening(Driver& driver, const Way& way) {
    const double start = computed();
    way.go();
    const bool isOpen =
        driver.waitFor([&] { return std::ranges::count(windowsShown(), uint32_t(way.panel)) > 0; }, 200);
    // The frame and the picture come before the check, so that the cost of showing the window is
    // part of the measured time.
    driver.frame();
    driver.draw();
    if (!isOpen) return {};
    return Opening{computed() - start, way.name};
}

std::vector<Opening> takeAll(Driver& driver) {
    std::vector<Opening> openings;
    driver.order("mark=0");
    for (const Way& way : allWays()) {
        if (way.platform || !way.pf.empty()) continue;  // another edition stays for good
        try {
            driver.prepare(way);
            // Only a window that opens by the action alone is timed; a way without a window, or
            // with further steps, is merely taken.
            if (!way.panel || !way.steps.empty())
                driver.take(way);
            else if (const auto opening = timeOpening(driver, way))
                openings.push_back(*opening);
        } catch (const std::runtime_error&) {  // an earlier way has used up what this one needs
        }
        driver.wait(SHOWN);
        driver.draw();
        findsHome(driver);
        driver.order("backTo=0");
    }
    return openings;
}

void print(const char* what, std::vector<Opening> openings) {
    // Falling order puts the slowest in front and leaves the median in the middle: of 40, 30, 20
    // and 10 ms it is 20. With no openings at() throws.
    std::ranges::sort(openings, std::greater{}, &Opening::milliseconds);
    std::printf("%zu %s, median %.1f ms; the slowest:\n", openings.size(), what,
                openings.at(openings.size() / 2).milliseconds);
    openings.resize(std::min<size_t>(openings.size(), SLOWEST));
    for (const auto& [milliseconds, way] : openings) std::printf("%8.1f ms %s\n", milliseconds, way.c_str());
}

void printMemory(const std::string& when) {
    // uordblks leaves out the blocks that malloc maps on their own, so hblkhd is added; memory
    // freed but kept in the heap doesn't count.
    const auto heap = mallinfo2();
    std::printf("memory %s: %.1f MB\n", when.c_str(), double(heap.uordblks + heap.hblkhd) / (1 << 20));
    std::fflush(stdout);
}

void watch(Driver& driver, double milliseconds) {  // as a player does, who sees each frame
    for (const double end = clockMilliseconds() + milliseconds; clockMilliseconds() < end; driver.draw())
        driver.frame();
}

}  // namespace

void measure(Driver& driver) {
    takeAll(driver);  // loads all packages
    UIManager::reset();
    UIManager::init();
    driver.reload();
    print("first openings", takeAll(driver));
    printMemory("once every window has been opened");
    print("openings again", takeAll(driver));  // of windows whose pictures have been let go
    printMemory("after another round");
}

void measureHour(Driver& driver) {
    constexpr size_t WINDOWS = 20;
    constexpr int PARTS = 6;
    constexpr double AT_HOME = 20'000, WAVE = 60'000;
    std::vector<const FeatureWay*> windows;
    for (const auto& way : allWays())
        if (way.panel && way.steps.empty() && !way.platform && way.pf.empty() && way.activities.empty())
            windows.push_back(&way);
    // Picks evenly and in place: of 100 windows, numbers 0, 5, 10 and so on. The list needs at
    // least WINDOWS entries; then none is overwritten before it is read.
    for (size_t i = 0; i < WINDOWS; ++i) windows[i] = windows[i * windows.size() / WINDOWS];  // of all features
    windows.resize(WINDOWS);

    const double start = clockMilliseconds();
    for (int part = 1; part <= PARTS; ++part) {
        // A part ends at a time counted from the start, the first at 600,000 ms. So a round that
        // overruns, and one takes at least 104 seconds, doesn't shift the later parts.
        while (clockMilliseconds() < start + part * HOUR / PARTS) {
            for (const auto* way : windows) {
                driver.take(*way);
                watch(driver, SHOWN);
                findsHome(driver);
            }
            driver.run(readStep("go startWave"));
            watch(driver, WAVE);
            findsHome(driver);
            watch(driver, AT_HOME);
        }
        printMemory("after " + std::to_string(part * 60 / PARTS) + " minutes of play");
    }
}

void printTimeSinceStart(const std::string& what) {
    const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - STARTED;
    std::printf("%s: %.0f ms\n", what.c_str(), time.count());
}
