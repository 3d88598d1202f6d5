#pragma once
#include <any>
#include <concepts>
#include <functional>
#include <memory>

#include "base/life.h"
#include "net/wire/message.h"

// What stands in place of a result code.
struct Feedback {
    static constexpr int LOST = 0;    // nobody knows what the server has done
    static constexpr int SILENT = 1;  // an answer came, but the reply that belongs to the request was not in it
};

// What follows on a request. Exactly one of `done` and `refused` is called, once everything that came with the reply is
// in place, unless whoever asked has gone.
struct FollowUp {
    // Given the result code, if it wants to know, or a `Feedback`.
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
    std::any carries{};             // what the reply's handlers must know of the moment in which it was asked for
    std::shared_ptr<void> until{};  // let go once the answer has been handled, whatever it is and whoever has gone
    bool afterTwin = false;         // an equal request under way is no answer to this one: it is sent after that one

    void settle(int feedback) const {
        if (feedback != SUCCESS)
            refused(feedback);
        else if (done)
            done();
    }
};
