#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "app.h"
#include "base/clock.h"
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
    void wait(double milliseconds);
    void prepare(const Way&);  // its platform, activities and order
    void take(const Way&);
    void order(const std::string&);  // to the sample services: "slow=500&path=game"
    void shot(const std::string& file);
    int64_t epoch() const { return _clock.epoch(); }

private:
    void frame();
    void settle();  // until nothing is out
    void until(const Step&);
    bool holds(const Step&) const;
    void click(Point, int times = 1);
    Point place(const Step&, size_t index = 0) const;  // two numbers, or a text that stands on the screen
    void drag(Point from, Point to);
    void open(const Step&);
    void go(const std::string& way);
    void reload();  // asks again for the player and the activities
    void passDays(double days);
    std::string state() const;

    struct QuietMachine;  // opens no browser, notes that the client wants to end

    ManualClock _clock;
    SocketPace _sockets;
    std::unique_ptr<QuietMachine> _machine;
    const Ref<Stage> _stage;
    std::optional<Main> _client;
};
