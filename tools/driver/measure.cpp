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

constexpr int ROUNDS = 2, SLOWEST = 10;
constexpr double SHOWN = 1200;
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

void print(std::vector<Opening> openings) {
    std::ranges::sort(openings, std::greater{}, &Opening::milliseconds);
    std::printf("%zu first openings, median %.1f ms; the slowest:\n", openings.size(),
                openings.at(openings.size() / 2).milliseconds);
    openings.resize(std::min<size_t>(openings.size(), SLOWEST));
    for (const auto& [milliseconds, way] : openings) std::printf("%8.1f ms %s\n", milliseconds, way.c_str());
}

}  // namespace

void measure(Driver& driver) {
    takeAll(driver);  // loads all packages
    UIManager::reset();
    UIManager::init();
    driver.reload();
    for (int round = 1; round <= ROUNDS; ++round) {
        const auto openings = takeAll(driver);
        if (round == 1) print(openings);
        const auto heap = mallinfo2();
        std::printf("memory after round %d: %.1f MB\n", round, double(heap.uordblks + heap.hblkhd) / (1 << 20));
        std::fflush(stdout);
    }
}

void printTimeSinceStart(const std::string& what) {
    const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - STARTED;
    std::printf("%s: %.0f ms\n", what.c_str(), time.count());
}
