#pragma once
#include <concepts>
#include <functional>

#include "base/life.h"

// What follows on a request. Exactly one of the two is called, once everything that came with the reply is in place.
struct Answer {
    // Given the result code, or 0 when no reply came, if it wants to know.
    class Refused {
    public:
        Refused() = default;
        template <std::invocable<int> Function>
        Refused(Function call) : _call(std::move(call)) {}
        template <std::invocable Function>
        Refused(Function call) : _call([call = std::move(call)](int) mutable { call(); }) {}
        void operator()(int feedback) const {
            if (_call) _call(feedback);
        }

    private:
        std::function<void(int)> _call;
    };
    Call done{};
    Refused refused{};

    void settle(int feedback) const {
        if (feedback != 1000)
            refused(feedback);
        else if (done)
            done();
    }
};
