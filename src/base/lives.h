#pragma once
#include <algorithm>
#include <concepts>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/life.h"

// Several Lives as one, which is over with the first of them: `{shown, _price}`.
class Lives {
public:
    Lives() = default;  // rests on nothing
    template <std::derived_from<Life>... Each>
    Lives(Each&... each) : _tokens{each.token()...} {}

    explicit operator bool() const { return std::ranges::all_of(_tokens, &LifeToken::operator bool); }

private:
    std::vector<LifeToken> _tokens;
};

// A value that questions quote, a price above all. Another value ends them, news that change nothing leave them open.
//     Quoted<int> _price;
//     _price = reply.cost;
template <class T>
class Quoted : public Life {
public:
    Quoted(T value = {}) : _value(std::move(value)) {}
    Quoted& operator=(T value) {
        if (!(value == _value)) end();
        _value = std::move(value);
        return *this;
    }
    operator const T&() const { return _value; }
    const T& operator*() const { return _value; }
    auto operator->() const {
        if constexpr (std::is_pointer_v<T>)
            return _value;
        else
            return &_value;
    }

private:
    T _value;
};
