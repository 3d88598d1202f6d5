#pragma once
#include "net/wire/message.h"

// Whether a reward can be taken, as most events tell it. Any other number is none to be taken.
struct ClaimState {
    enum : int32_t { NOT_YET, READY, TAKEN };
    int32_t number = NOT_YET;

    ClaimState() = default;
    ClaimState(int32_t told) : number(told) {}
    operator int32_t() const { return number; }
    bool isReady() const { return number == READY; }
    bool isTaken() const { return number == TAKEN; }
    void fields(Fields& f) { f(number); }
};
