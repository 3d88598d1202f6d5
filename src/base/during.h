#pragma once
#include <type_traits>
#include <utility>

// Gives a variable another value until the end of the block, also if something fails in it.
//     const During now(_isBusy, true);
template <class T>
class During {
public:
    During(T& variable, std::type_identity_t<T> value)
        : _variable(variable), _before(std::exchange(variable, std::move(value))) {}
    ~During() { std::swap(_variable, _before); }  // so the other value goes last: it may hold something that acts then
    During(const During&) = delete;
    During& operator=(const During&) = delete;

private:
    T& _variable;
    T _before;
};
