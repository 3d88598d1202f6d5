#pragma once
#include "net/messageRegister.h"

// Finds out from a function's signature which reply it takes, and whether it wants the request as well.
template <class Function>
struct ReplySignature;

template <class Reply, class... Question>
struct ReplySignature<void(const Reply&, const Question&...)> {
    static_assert(sizeof...(Question) <= 1);
    template <class Callable>
    static void bind(HandlerOrder order, Callable call) {
        addLayout(layoutOf<Reply>());
        addHandler(Reply::type, order, [call](const void* message, const Asked& asked) {
            call(*static_cast<const Reply*>(message), asked.as<Question>()...);
        });
    }
};
template <class... Argument>
struct ReplySignature<void (*)(Argument...)> : ReplySignature<void(Argument...)> {};
template <class Class, class... Argument>
struct ReplySignature<void (Class::*)(Argument...)> : ReplySignature<void(Argument...)> {
    using Owner = Class;
};

// One line beside a function makes it the handler of the reply that it takes, and that reply's layout known:
//     void applyMinus(const GCMinusMessage& cost) { ... }
//     const OnReply<&applyMinus> onMinus;
// With a second parameter it is given the request, too, `const CG_Y& asked`, or what the request carries
// (net/followUp.h).
template <auto Function>
struct OnReply {
    OnReply() { ReplySignature<decltype(Function)>::bind(HandlerOrder::state, Function); }
};
