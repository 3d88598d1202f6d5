/*
 * Shares the ways among several drivers and gathers their faults. tour() runs in the first process
 * and in its helpers alike: the first finds no DESK in its environment, makes the folder and
 * starts helpers with DESK set, and these go straight to takeShare(). There each process claims
 * ways one at a time by making a file in the folder and writes to the report that lies beside it.
 * The first process has to wait for its helpers before it reads the report and removes the folder.
 */
#include "tour.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <filesystem>
#include <map>
#include <set>
#include <stdexcept>
#include <thread>

#include "driver.h"
#include "hardships.h"
#include "impatient.h"
#include "interrupted.h"
#include "reopened.h"
#include "report.h"
#include "ui/scene/sceneManager.h"
#include "ui/uiManager.h"
#include "visit.h"
#include "ways.h"

namespace fs = std::filesystem;

namespace {

constexpr std::string_view ALL = "tour", LOOK = "look";  // of the rounds that visit.h knows

// Each is a step of that name.
const std::map<std::string_view, void (*)(Driver&, const FeatureWay&, const Report&)> FURTHER_ROUNDS{
    {"extremes", visitWithExtremes},   {"chances", roamFrom}, {"impatient", visitImpatiently}, {"reopened", visitAgain},
    {"interrupted", visitInterrupted},
};

constexpr const char* PHONE = "1300x600";
constexpr const char* DESK = "TOUR_DESK";  // in a helper's environment: the folder that all drivers of a tour share

bool claim(const fs::path& desk, const std::string& job) {  // true for the first who asks
    // O_EXCL lets the creation fail if the file is there already, so of several processes that ask
    // at once a single one wins, without a lock. The empty file stays behind as the mark that the
    // job is taken.
    const int file = open((desk / job).c_str(), O_CREAT | O_EXCL | O_WRONLY, 0600);
    return file >= 0 && close(file) == 0;
}

pid_t startHelper(const Driver& driver, const Step& step, const fs::path& desk, bool onPhone) {
    const char* const play = std::getenv("PLAY");
    if (!play) throw std::runtime_error("a tour is started by scripts/play");
    // "env" sets the variables for the helper alone. DESK among them is what makes tour() there
    // take a share instead of starting helpers of its own.
    std::vector<std::string> words{"env", DESK + ("=" + desk.string()), "WORLD_IS_MADE=1", play, "--headless"};
    words.insert(words.end(), driver.sharedOptions.begin(), driver.sharedOptions.end());
    words.insert(words.end(), {"--helps", std::to_string(step.index)});
    if (onPhone) words.insert(words.end(), {"--screen", PHONE});
    // The pointers lead into the strings of `words`, which must not change from here until the
    // spawn.
    std::vector<char*> list;
    for (auto& word : words) list.push_back(word.data());
    list.push_back(nullptr);
    pid_t helper = 0;
    if (posix_spawnp(&helper, "env", nullptr, nullptr, list.data(), environ)) throw std::runtime_error("no helper");
    return helper;
}

// Each helper has to log in first, so a few ways are not worth one.
std::vector<pid_t> startHelpers(const Driver& driver, const Step& step, const fs::path& desk, size_t ways) {
    const size_t waysForOne = step.word == LOOK ? 40 : 4;
    // Counts this process too, hence the loop from 1. With 8 cores, "tour" over 12 ways gives 12 /
    // 4 = 3 drivers, so two helpers and the one for the phone; "look" gives 12 / 40 = 0 and no
    // helper.
    const size_t drivers = std::min<size_t>(std::thread::hardware_concurrency(), ways / waysForOne);
    std::vector<pid_t> helpers;
    for (size_t i = 1; i < drivers; ++i) helpers.push_back(startHelper(driver, step, desk, false));
    if (step.word == ALL) helpers.push_back(startHelper(driver, step, desk, true));
    return helpers;
}

// The report given here belongs to no way, so no excuse applies to these faults.
void findLeftOut(const Report& report) {
    constexpr int NUMBERS = 1000;  // all windows and scenes have smaller ones
    for (int id = 1; id < NUMBERS; ++id) {
        if (UIManager::getPanelByID(uint32_t(id)) && !std::ranges::count(allWays(), id, &Way::panel))
            report.fault("no way leads to window " + std::to_string(id));
        if (SceneManager::hadRegister(id) && !std::ranges::count(allWays(), id, &Way::scene))
            report.fault("no way leads to scene " + std::to_string(id));
    }
    std::set<std::string> names;
    for (const auto& way : allWays())
        if (!names.insert(way.name).second) report.fault("two ways are called " + way.name);
}

void takeShare(Driver& driver, const Step& step, const std::vector<const FeatureWay*>& ways, const fs::path& desk) {
    const bool onPhone = driver.stage().stageWidth > Driver::Screen{}.width;
    // The phone helper of a "tour" looks without pressing. A driver that was itself started with a
    // wide stage has no DESK and goes through the full rounds.
    const bool onlyLooks = step.word == LOOK || (onPhone && std::getenv(DESK));
    const auto further = FURTHER_ROUNDS.find(step.word);
    for (size_t i = 0; i < ways.size(); ++i) {
        const FeatureWay& way = *ways[i];
        // The suffix keeps the phone's looks apart from the other jobs: way 7 is claimed once as
        // "7" and once as "7phone", so it is visited on both screens.
        if (!claim(desk, std::to_string(i) + (onPhone && onlyLooks ? "phone" : ""))) continue;
        const Report report(desk, &way, onPhone);
        const fs::path picture = step.text(0) / fs::path(way.feature) / (onPhone ? "phone" : "") / (way.name + ".png");
        if (further != FURTHER_ROUNDS.end())
            further->second(driver, way, report);
        else
            visit(driver, way, report, picture, !onlyLooks);
    }
}

}  // namespace

bool isTour(const Step& step) { return step.word == ALL || step.word == LOOK || FURTHER_ROUNDS.contains(step.word); }

void tour(Driver& driver, const Step& step) {
    // The first argument is the folder for the pictures and has to be there; names begin after it.
    const std::vector<std::string> names(step.arguments.begin() + 1, step.arguments.end());
    const auto ways = waysNamed(names);
    if (const char* const desk = std::getenv(DESK)) return takeShare(driver, step, ways, desk);

    std::string desk = fs::temp_directory_path() / "tour-XXXXXX";
    // mkdtemp() writes the real name over the X's, in the string itself.
    if (!mkdtemp(desk.data())) throw std::runtime_error("No temporary folder");
    const Report report(desk);
    const auto helpers = startHelpers(driver, step, desk, ways.size());
    try {
        // An exception becomes a fault here, so that the helpers are still waited for and the
        // folder is still removed.
        takeShare(driver, step, ways, desk);
    } catch (const std::exception& error) {
        report.fault(error.what());
    }
    // A status other than 0 covers both a failing exit code and a death by signal.
    for (const pid_t helper : helpers)
        if (int status = 0; waitpid(helper, &status, 0) != helper || status) report.fault("a helper failed, see above");
    // Ways left out can be judged for a whole tour only, not when some were picked by name.
    if (names.empty()) findLeftOut(report);

    const auto [faults, remarks] = report.read();
    fs::remove_all(desk);
    std::printf("%s%zu ways, pictures in %s\n", remarks.c_str(), ways.size(), step.text(0).c_str());
    std::fflush(stdout);
    if (!faults.empty()) throw std::runtime_error("the tour met with\n" + faults);
}
