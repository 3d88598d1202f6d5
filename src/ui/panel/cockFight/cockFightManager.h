#pragma once
#include "net/message/cockFight.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/shell.h"

inline constexpr std::string_view COCK_FIGHT_TIMER =
    "TIMER";  // an event at each tick, and when the wait for a room ends

// Takes a bout from the wait for a room to its prize, whether or not a window shows it.
class CockFightManager final : public Counted {
public:
    enum State { IDLE, PREPARING, FIGHTING };
    static CockFightManager& getInstance() { return shell<CockFightManager>(); }

    State currentState() const { return _state; }
    bool isWaiting() const { return _isWaiting; }  // for a room, perhaps while a bout that he has left goes on
    int time() const { return _time; }             // seconds of preparation left

    void waitForRoom();
    void stopWaiting();
    void prepare(int seconds);
    void finish(const GC_CHICKEN_WAR_ENDMessage&);

private:
    void enter(State);
    void poll();
    void tick();
    void askForResult();

    State _state = IDLE;
    int _time = 0, _answersWithoutResult = 0;
    bool _isWaiting = false, _isDecided = false;
    Life _life;
    PollWhile _timer{1000, [this] { tick(); }};
};

// How long the fight is shown. The prize comes when it is over.
struct CockFightTimes {
    static constexpr double CHARGE = 0.5, ROUND = 2, TRIUMPH = 2.5;  // seconds
    static constexpr double WHOLE = CHARGE + ROUND * (COCKS_A_BOUT - 1) + TRIUMPH;
};
