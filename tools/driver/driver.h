#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "app.h"
#include "base/clock.h"
#include "runtime/surface.h"
#include "script.h"
#include "socketPace.h"

struct Way;

// Runs the whole client without a window on a clock of its own: 24 frames to a second, as fast as the machine allows.
// While an answer is on its way the clock stands still, so the same script gives the same pictures.
class Driver {
public:
    struct Screen {
        int width = 980, height = 600;
    };
    Driver(Screen, int64_t epoch);
    ~Driver();

    void run(const Step&);  // throws what did not hold
    Stage& stage() const { return *_stage; }

    void frame();
    void wait(double milliseconds);
    bool waitFor(const std::function<bool()>&, double limit, double pause = 1);  // false: in vain
    int64_t epoch() const { return _clock.epoch(); }

    void rest();      // or the next press might be taken for half of a double click
    void tap(Point);  // a click that takes no time
    void drag(Point from, Point to);
    void prepare(const Way&);  // its platform, activities and order
    void take(const Way&);
    void reload();  // asks again for the player and the activities

    std::string askServices(const std::string& path);
    void order(const std::string& order) { askServices("control?" + order); }  // "slow=500&path=game"

    Surface& draw();
    void shot(const std::string& file);
    size_t pixelsHash();
    std::string state() const;
    int deedsOfMachine() const;  // pages opened and texts copied so far

    std::vector<std::string> sharedOptions;  // with which another driver plays the same script
    std::string record;                      // the file for what the client asks for by name; "": none
    void keepRecord();                       // adds to it what has been asked for since the last time

private:
    void settle();  // until nothing is out
    void click(Point, int times = 1);
    Point place(const Step&, size_t index = 0) const;  // two numbers, or a text that stands on the screen
    void open(const Step&);
    void go(const std::string& way);
    void passDays(double days, bool asleep = false);

    struct QuietMachine;  // opens no browser, notes that the client wants to end

    ManualClock _clock;
    double _pressed = 0;  // when he did so last
    SocketPace _sockets;
    std::unique_ptr<QuietMachine> _machine;
    const Ref<Stage> _stage;
    std::optional<Surface> _screen;
    std::optional<Main> _client;
};
