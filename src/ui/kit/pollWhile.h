#pragma once
#include "com/zolt/utils/gameTimer.h"
#include "net/followUp.h"
#include "net/occasion.h"

// Asks the server again and again while a state holds, such as waiting for a match.
//     PollWhile _waiting{5000, [] { send(CG_Fuzion_FightMessage{.action = POLL}); }};
//     _waiting.holds(current, reply.status == WAITING);  // with wholeRun() it goes on in other scenes
class PollWhile {
public:
    PollWhile(double milliseconds, Call ask) : _timer(milliseconds), _ask(std::move(ask)) {}

    void holds(Life& life, bool state = true) {  // saying it again keeps the beat
        if (!state)
            stop();
        else if (!isRunning())
            _timer.start(life, [this] { unprompted(_ask); });
    }
    void stop() { _timer.reset(); }
    bool isRunning() const { return _timer.running(); }

    // For `refused` of the question itself: an answer that got lost, or had nothing to say, ends no waiting.
    static bool isOver(int feedback) { return feedback != Feedback::LOST && feedback != Feedback::SILENT; }

private:
    GameTimer _timer;
    const Call _ask;
};
