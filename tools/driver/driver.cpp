/*
 * Runs the client inside this process and plays script steps against it. run() finds the function
 * for a step's word, and steps that press, move or wait go through frame(), which first lets
 * outstanding answers come in, then moves the clock and runs one frame of the stage. The clock,
 * the machine and the sound device are handed over as globals, so they have to be in place before
 * the client is built and until it is gone.
 */
#include "driver.h"

#include <cstdio>
#include <fstream>
#include <functional>
#include <stdexcept>

#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/assetRecord.h"
#include "data/gameData.h"
#include "globals/constObject.h"
#include "measure.h"
#include "mobi/global/localConfig.h"
#include "net/message/role.h"
#include "net/serviceManager.h"
#include "playerSteps.h"
#include "roam.h"
#include "runtime/files.h"
#include "runtime/http.h"
#include "runtime/keys.h"
#include "runtime/machine.h"
#include "runtime/outside.h"
#include "runtime/soundDevice.h"
#include "shownTexts.h"
#include "sight.h"
#include "tour/tour.h"
#include "ui/common/loadRun.h"
#include "ui/kit/panel.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"
#include "ways.h"

namespace {

constexpr double FRAME = 1000.0 / 24;

// Control characters other than the line break are dropped. The cast matters because char may be
// signed: the bytes of UTF-8 text above 127 would then be negative and be dropped too.
std::string quoted(const std::string& text) {
    std::string out = "\"";
    for (const char c : text) {
        if (c == '"' || c == '\\') {
            out += '\\';
            out += c;
        } else if (c == '\n') {
            out += "\\n";
        } else if (static_cast<unsigned char>(c) >= 32) {
            out += c;
        }
    }
    return out + '"';
}

// Cuts the address before its last "web/". Without one, rfind gives npos and the whole address
// stays.
std::string services() { return LocalConfig.webUrl.substr(0, LocalConfig.webUrl.rfind("web/")); }

struct Silence final : SoundDevice {
    void effect(const File&, double) override {}
    bool music(const File&, double, Life&, Call) override { return false; }
    void musicVolume(double) override {}
    void stopAll() override {}
};
Silence silence;

}  // namespace

// quit() just leaves a flag, which frame() reports and resets once the frame is over. Browsing,
// saving and writing to the clipboard count as deeds; reading the clipboard does not.
struct Driver::QuietMachine final : Machine {
    bool ended = false;
    void quit() override { ended = true; }
    int deeds = 0;
    std::string copied;
    std::string clipboard() const override { return copied; }
    void clipboard(std::string_view text) override {
        ++deeds;
        copied = text;
    }
    void browse(const std::string& address) override {
        ++deeds;
        std::printf("browser: %s\n", address.c_str());
    }
    void askWhereToSave(const std::string& name, const Save& save) override {
        ++deeds;
        // Saves at once under a free name, since nobody is there to be asked.
        save(freePlace(storageFolder().root(), name));
    }
};

Driver::Driver(Screen screen, int64_t epoch)
    : _clock(epoch), _machine(std::make_unique<QuietMachine>()), _stage(make<Stage>(screen.width, screen.height)) {
    useClock(&_clock);
    useMachine(_machine.get());
    useSoundDevice(&silence);
    const double width = screen.width, height = screen.height;
    _client.emplace(*_stage, SystemFacts{"", width, height, width, height});
    _client->start();
}

Driver::~Driver() {
    // The client goes first, while the clock and the machine can still answer it. Left to the
    // members' own destruction it would go after this body, when the pointers are already null.
    _client.reset();
    useMachine(nullptr);
    useSoundDevice(nullptr);
    useClock(nullptr);
}

// Goes round again while the sockets had something to pass on, since handling it can send new
// requests. The waiting takes real time; the client's clock stays where it is.
void Driver::settle() {
    do {
        deliverOutside();
        while (isSomethingOut()) {
            waitOutside(20);
            deliverOutside();
        }
    } while (_sockets.turn(services()));
}

void Driver::frame() {
    settle();
    _clock.advance(FRAME);
    _stage->frame();
    if (std::exchange(_machine->ended, false)) std::puts("the client ended itself");
}

// Time passes in whole frames, so a wait can run over: 100 ms takes three frames, which is 125 ms.
// Zero or less takes none, and rest() relies on that.
void Driver::wait(double milliseconds) {
    for (const double end = _clock.milliseconds() + milliseconds; _clock.milliseconds() < end;) frame();
}

void Driver::rest() {
    // What is left of the double-click time since the last press. Once that is over the number is
    // negative and nothing waits.
    if (Stage::hasOrdered) wait(_pressed + Stage::DOUBLE_CLICK - _clock.milliseconds());
}

// A frame passes between down and up, so the client sees the button held. With times = 2 the
// second press comes one frame after the first, about 42 ms; resting between them would split the
// double click.
void Driver::click(Point at, int times) {
    rest();
    Stage& stage = *_stage;
    stage.pointerMove(at);
    for (int i = 0; i < times; ++i) {
        stage.pointerDown(at);
        frame();
        stage.pointerUp(at);
    }
    _pressed = _clock.milliseconds();
    frame();
}

// Runs no frame and does not rest, so both are up to the caller. Noting _pressed keeps a later
// rest() right.
void Driver::tap(Point at) {
    _stage->pointerMove(at);
    _stage->pointerDown(at);
    _stage->pointerUp(at);
    _pressed = _clock.milliseconds();
}

void Driver::drag(Point from, Point to) {
    Stage& stage = *_stage;
    constexpr int STEPS = 8;
    stage.pointerMove(from);
    stage.pointerDown(from);
    // Eight moves with a frame before each: from x = 0 to 400 the pointer goes 50 at a time and
    // has reached the goal before it is let go.
    for (int i = 1; i <= STEPS; ++i) {
        frame();
        stage.pointerMove({from.x + (to.x - from.x) * i / STEPS, from.y + (to.y - from.y) * i / STEPS});
    }
    stage.pointerUp(to);
    frame();
}

// Two arguments from index on are read as coordinates, a single one as part of a text on the
// screen. In a game 1000 wide, "middle-100" gives 400 and a bare "middle" 500, before the scaling
// to the stage.
Point Driver::place(const Step& step, size_t index) const {
    constexpr std::string_view MIDDLE = "middle";
    if (step.arguments.size() > index + 1) {
        const std::string& across = step.text(index);
        const double x = across.starts_with(MIDDLE)
                             ? Global.GAME_WIDTH() / 2.0 + std::atof(across.c_str() + MIDDLE.size())
                             : step.number(index);
        return {x * Global.STAGE_SCALE, step.number(index + 1) * Global.STAGE_SCALE};
    }
    auto texts = textsOnScreen(*_stage);
    for (auto shown = texts.rbegin(); shown != texts.rend(); ++shown)  // what lies on top first
        if (shown->text.find(step.text(index)) != std::string::npos) return shown->place.centre();
    throw std::runtime_error("no such text on the screen: " + step.text(index));
}

bool Driver::waitFor(const std::function<bool()>& holds, double limit, double pause) {
    // A condition that already holds costs no time, as it is checked before the first pause. The
    // pause must be above zero, or the clock stands still and the loop has no end.
    for (const double end = _clock.milliseconds() + limit; !holds(); wait(pause))
        if (_clock.milliseconds() > end) return false;
    return true;
}

void Driver::open(const Step& step) {
    const auto panel = uint32_t(step.number(0));
    const std::vector<std::string> packages(step.arguments.begin() + 1, step.arguments.end());
    if (!UIManager::getPanelByID(panel)) throw std::runtime_error("no such window");
    // The window opens once its packages are loaded. The number is copied because the call may
    // come after this function has returned.
    LoadRun::loadResources(wholeRun(), packages, {}, [panel] { UIManager::openPanel(panel); });
    frame();
}

void Driver::prepare(const Way& way) {
    if (way.platform) {
        order("platform=" + std::to_string(*way.platform));
        Launch.platform = *way.platform;
    }
    if (!way.pf.empty()) GameParam.pf = way.pf;
    if (way.platform || !way.pf.empty()) parseGameData(ConstObject.gameData);  // rows depend on them
    for (const int activity : way.activities) order("open=" + std::to_string(activity));
    if (!way.order.empty()) order(way.order);
    // Comes last, when the services already know the platform, the activities and the order. A way
    // that sets none of these needs no reload.
    if (way.platform || !way.pf.empty() || !way.activities.empty() || !way.order.empty()) reload();
}

void Driver::take(const Way& way) {
    way.go();
    settle();
    frame();
    // Through run(), so a way may itself go another way.
    for (const auto& line : way.steps) run(readStep(line));
}

void Driver::go(const std::string& name) {
    const auto way = std::ranges::find(allWays(), name, &Way::name);
    if (way == allWays().end()) throw std::runtime_error("no such way: " + name);
    prepare(*way);
    take(*way);
}

std::string Driver::askServices(const std::string& path) {
    // Lets requests already under way be answered before the new one can change what the services
    // say.
    settle();
    http::Answer answer;
    Life asking;
    http::get(services() + path, asking, [&](http::Answer given) { answer = std::move(given); });
    // The callback writes into the locals above, so the answer has to arrive before they are gone.
    settle();
    if (!answer.ok()) throw std::runtime_error("the services say: " + answer.error + std::string(answer.text()));
    return std::string(answer.text());
}

void Driver::keepRecord() {
    if (record.empty()) return;
    AssetRecord::addTo(record);
    AssetRecord::start();
}

int Driver::deedsOfMachine() const { return _machine->deeds; }

void Driver::reload() {
    send(CG_Loading_RoleMessage{});
    wait(500);
}

// Moves the date but not the running milliseconds, so that _pressed and running waits stay right.
// With 5,000 ms on the clock and one day to pass, the new clock starts at epoch() - 5,000 +
// 86,400,000 and is then advanced by 5,000. The time slept is carried over by hand, as the new
// clock knows nothing of it. Assigning in place keeps the pointer given to useClock() good.
void Driver::passDays(double days, bool asleep) {
    const double passed = days * 86'400'000, now = _clock.milliseconds(), slept = _clock.asleep();
    _clock = ManualClock(_clock.epoch() - int64_t(now) + int64_t(passed));
    _clock.advance(now);
    _clock.sleep(slept + (asleep ? passed : 0));
}

// The surface is made once, for the stage's size at the first call, and drawn over later, so a
// result holds until the next draw.
Surface& Driver::draw() {
    if (!_screen) _screen.emplace(int(_stage->stageWidth), int(_stage->stageHeight));
    _stage->drawOn(_screen->canvas());
    return *_screen;
}

size_t Driver::pixelsHash() {
    const auto pixels = draw().pixels().argb;
    // std::hash promises equal numbers just within one run of the program, so they can't be stored
    // for a later one.
    return std::hash<std::string_view>{}(
        {reinterpret_cast<const char*>(pixels.data()), pixels.size() * sizeof(uint32_t)});
}

void Driver::shot(const std::string& file) {
    const auto png = encodePng(draw().pixels());
    // A bare file name has no parent folder until it is made absolute.
    std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
    std::ofstream out(file, std::ios::binary);
    // A file that could not be opened fails here as well.
    if (!out.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size())))
        throw std::runtime_error("can't write " + file);
}

std::string Driver::state() const {
    std::string texts;
    // place() multiplies by the same scale, so a position told here can go straight back into a
    // click.
    const double scale = Global.STAGE_SCALE;
    for (const auto& shown : textsOnScreen(*_stage)) {
        char place[96];
        std::snprintf(place, sizeof place, ", \"x\": %.0f, \"y\": %.0f, \"width\": %.0f, \"height\": %.0f}",
                      shown.place.x / scale, shown.place.y / scale, shown.place.width / scale,
                      shown.place.height / scale);
        texts += (texts.empty() ? "\n  {\"text\": " : ",\n  {\"text\": ") + quoted(shown.text) + place;
    }
    std::string panels;
    for (const uint32_t id : UIManager::openedIds()) panels += (panels.empty() ? "" : ", ") + std::to_string(id);
    return "{\"time\": " + std::to_string(int64_t(_clock.milliseconds())) +
           ", \"scene\": " + std::to_string(SceneType.curType) + ", \"panels\": [" + panels + "], \"texts\": [" +
           texts + "]}";
}

void Driver::run(const Step& step) {
    if (isTour(step)) return tour(*this, step);
    // The functions capture nothing, so they turn into plain pointers; written inside a member,
    // they may use the Driver's private parts.
    static const std::map<std::string, void (*)(Driver&, const Step&)> words{
        {"wait", [](Driver& d, const Step& s) { d.wait(s.number(0)); }},
        {"click", [](Driver& d, const Step& s) { d.click(d.place(s)); }},
        {"return",
         [](Driver& d, const Step&) {
             Event back(event::ACTIVATE);
             d._stage->dispatch(back);
             d.frame();
         }},
        {"follow",
         [](Driver& d, const Step&) {
             const auto place = whereTheTutorialPoints();
             if (!place) throw std::runtime_error("the tutorial points at nothing");
             d.click(*place);
         }},
        {"double", [](Driver& d, const Step& s) { d.click(d.place(s), 2); }},
        {"move",
         [](Driver& d, const Step& s) {
             d._stage->pointerMove(d.place(s));
             d.frame();
         }},
        {"wheel",
         [](Driver& d, const Step& s) {
             d._stage->pointerMove(d.place(s));
             // The turn is the third argument, so the place has to be two numbers here.
             d._stage->wheel(d.place(s), int(s.number(2)));
             d.frame();
         }},
        {"drag", [](Driver& d, const Step& s) { d.drag(d.place(s), d.place(s, 2)); }},
        {"type",
         [](Driver& d, const Step& s) {
             d._stage->typed(s.text(0));
             d.frame();
         }},
        {"key",
         [](Driver& d, const Step& s) {
             // A press takes two frames, one down and one up; without a count the key is pressed
             // once.
             for (double times = s.arguments.size() > 1 ? s.number(1) : 1; times > 0; --times) {
                 d._stage->keyDown(int(s.number(0)));
                 d.frame();
                 d._stage->keyUp(int(s.number(0)));
                 d.frame();
             }
         }},
        {"open", [](Driver& d, const Step& s) { d.open(s); }},
        {"until", script::until},
        {"press", script::press},
        {"icon", script::pressIcon},
        {"house", script::pressHouse},
        {"note", [](Driver& d, const Step&) { d.order("note=1"); }},
        {"expect", script::expect},
        {"go", [](Driver& d, const Step& s) { d.go(s.text(0)); }},
        {"texts", script::tellTexts},
        {"reach", script::tellReach},
        {"state", [](Driver& d, const Step&) { std::puts(d.state().c_str()); }},
        {"service", [](Driver& d, const Step& s) { d.order(s.text(0)); }},
        {"roam", [](Driver& d, const Step& s) { roam(d, s.number(0), uint32_t(randomNumber() * 1e9 + s.index)); }},
        {"learn",
         [](Driver& d, const Step& s) {
             learn(d, s.arguments.empty() ? 0 : int(s.number(0)), uint32_t(randomNumber() * 1e9 + s.index));
         }},
        {"measure", [](Driver& d, const Step&) { measure(d); }},
        {"measureHour", [](Driver& d, const Step&) { measureHour(d); }},
        {"stopwatch",
         [](Driver& d, const Step& s) {
             // Drawing first makes the time include the painting.
             d.draw();
             printTimeSinceStart(s.text(0));
         }},
        {"reload", [](Driver& d, const Step&) { d.reload(); }},
        {"days", [](Driver& d, const Step& s) { d.passDays(s.number(0)); }},
        {"sleep", [](Driver& d, const Step& s) { d.passDays(s.number(0) / 24, true); }},
        {"shot", [](Driver& d, const Step& s) { d.shot(s.text(0)); }},
    };
    const auto word = words.find(step.word);
    if (word == words.end()) throw std::runtime_error("unknown word: " + step.word);
    word->second(*this, step);
}
