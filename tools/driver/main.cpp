// driver [--script FILE] [--live] [--screen 980x600] [--seed N] [--epoch MILLISECONDS] [--record FILE]
//        [--storage FOLDER] [--files FOLDER]
// A record gets the pictures, clips and texts that the client asked for; scripts/art keeps what is new in it.
// A restart adds --from, and the tour gives --helps to its helpers.
#include <unistd.h>

#include <cstdio>
#include <cstring>
#include <optional>

#include "com/zolt/manager/assetRecord.h"
#include "driver.h"
#include "live.h"
#include "plainCredentials.h"
#include "runtime/http.h"
#include "tour/tour.h"

namespace {

constexpr int64_t FIRST_DAY = 1'767'250'800'000;  // 1 January 2026, morning: every run lives through the same days

struct Options {
    std::string script, record;
    Driver::Screen screen;
    uint64_t seed = 1;
    size_t from = 0;  // the step to go on with after a restart
    int64_t epoch = FIRST_DAY;
    std::optional<size_t> helps;  // the tour in that step, and ends with it
    bool isLive = false;          // goes on with the steps of the standard input
    std::vector<std::string> shared;
};

void useStorage(const std::string& folder) {
    storageFolder() = Folder(folder);
    useCredentials(std::make_unique<PlainCredentials>(folder + "/credentials"));
}

Options read(int count, char** arguments) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--live") {
            options.isLive = true;
            continue;
        }
        const std::string value = ++i < count ? arguments[i] : "";
        if (name == "--script")
            options.script = value;
        else if (name == "--record")
            options.record = value;
        else if (name == "--screen")
            std::sscanf(value.c_str(), "%dx%d", &options.screen.width, &options.screen.height);
        else if (name == "--seed")
            options.seed = std::stoull(value);
        else if (name == "--epoch")
            options.epoch = std::stoll(value);
        else if (name == "--files")
            applicationFolder() = Folder(value);
        else if (name == "--storage")
            useStorage(value);
        else if (name == "--from")
            options.from = std::stoul(value);
        else if (name == "--helps")
            options.helps = std::stoul(value);
        else  // a mistyped round of the tour would count as passed
            throw std::runtime_error("the driver has no option " + name);
        if (name == "--script" || name == "--record" || name == "--seed" || name == "--screen" || name == "--epoch")
            options.shared.insert(options.shared.end(), {name, value});
    }
    return options;
}

struct Recording {
    explicit Recording(std::string file) : file(std::move(file)) { AssetRecord::start(); }
    ~Recording() { AssetRecord::addTo(file); }
    const std::string file;
};

// The client starts anew in this very process: nothing of the old one is left but its storage and the services.
[[noreturn]] void restart(char** arguments, size_t next, int64_t epoch) {
    std::vector<std::string> words;
    for (char** word = arguments; *word; ++word) {
        if (!std::strcmp(*word, "--from") || !std::strcmp(*word, "--epoch"))
            ++word;
        else
            words.emplace_back(*word);
    }
    for (const std::string& word :
         {std::string("--from"), std::to_string(next), std::string("--epoch"), std::to_string(epoch)})
        words.push_back(word);
    std::vector<char*> list;
    for (auto& word : words) list.push_back(word.data());
    list.push_back(nullptr);
    std::fflush(stdout);
    execv("/proc/self/exe", list.data());
    std::perror("restart");
    std::_Exit(1);
}

}  // namespace

int main(int count, char** arguments) try {
    const Options options = read(count, arguments);
    if (options.script.empty() && !options.isLive) throw std::runtime_error("What to play? --script FILE or --live");
    const auto steps = options.script.empty() ? std::vector<Step>() : readScript(options.script);
    seedChance(options.seed);
    http::repeatable(true);
    std::optional<Recording> recording;
    if (!options.record.empty()) recording.emplace(options.record);
    auto driver = std::make_optional<Driver>(options.screen, options.epoch);
    driver->sharedOptions = options.shared;
    driver->record = options.record;
    const auto run = [&](const Step& step, size_t next) {
        if (step.word != "restart") return driver->run(step);
        const int64_t epoch = driver->epoch();
        if (step.arguments.empty()) driver.reset();  // "hard" leaves it no time to tidy up
        recording.reset();
        restart(arguments, next, epoch);
    };
    for (size_t i = options.from; i < (options.helps ? *options.helps + 1 : steps.size()); ++i) {
        if (options.helps && i < *options.helps && isTour(steps[i])) continue;
        try {
            run(steps[i], i + 1);
        } catch (const std::exception& error) {
            std::fprintf(stderr, "%s:%s\n%s\n", options.script.c_str(), steps[i].shown().c_str(), error.what());
            return 1;
        }
    }
    if (options.isLive) playLive([&](const Step& step) { run(step, steps.size()); });
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
