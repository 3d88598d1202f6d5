/*
 * Offers field layouts as templates over the message id, so that messages of equal shape remain
 * distinct types. Ids are Long, plain numbers int32_t and goods Prize.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Layouts that the messages of the workshops have in common.
template <int Type>
struct AboutId {
    static constexpr int type = Type;
    Long id{};
    void fields(Fields& f) { f(id); }
};
template <int Type>
struct AboutIds {
    static constexpr int type = Type;
    std::vector<Long> ids{};
    void fields(Fields& f) { f(ids); }
};
template <int Type>
struct AboutNumber {
    static constexpr int type = Type;
    int32_t value = 0;
    void fields(Fields& f) { f(value); }
};
template <int Type>
struct AboutIdAndNumber {
    static constexpr int type = Type;
    Long id{};
    int32_t value = 0;
    // The id goes first; swapping the two would change the layout for every message that uses this
    // template.
    void fields(Fields& f) { f(id, value); }
};
template <int Type>
struct AboutThings {
    static constexpr int type = Type;
    std::vector<Prize> things{};
    void fields(Fields& f) { f(things); }
};
template <int Type>
struct GivenUp {
    static constexpr int type = Type;
    std::vector<Long> gone{};
    std::vector<Prize> gained{};
    // Two separate lists, which need not be equally long.
    void fields(Fields& f) { f(gone, gained); }
};
