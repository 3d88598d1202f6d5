#pragma once
#include <poll.h>

#include <vector>

#include "base/life.h"

// Whatever happens outside the program comes in by one door, on the main thread: answers over HTTP, what a socket
// brings, the results of other threads. The main loop opens it once each turn.
void deliverOutside();

// Sleeps until something stands before the door. The way for a main loop to spend its spare time.
void waitOutside(int milliseconds);

// True while an answer is on its way. A driver's virtual clock stands still meanwhile.
bool isSomethingOut();

// For results of other threads: the call runs at the next opening, unless its Life has ended.
void fromOutside(LifeToken, Call);

// What looks out of the door itself: the requests over HTTP, each socket.
class OutsideSource {
public:
    OutsideSource();
    virtual ~OutsideSource();
    OutsideSource(const OutsideSource&) = delete;
    OutsideSource& operator=(const OutsideSource&) = delete;

    virtual void deliver() = 0;  // may end any source, this one too
    virtual bool isOut() const { return false; }
    virtual void waitsFor(std::vector<pollfd>&) const {}
};
