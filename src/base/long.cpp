/*
 * Makes Longs from reals and from digits without ever failing: what is no number becomes 0, and
 * what is too large becomes a limit of the type it is read as.
 */
#include "base/long.h"

#include <charconv>
#include <cmath>
#include <limits>

namespace {

template <class Number>
Number parse(std::string_view digits, int base, Number least, Number most) {
    Number value = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value, base);
    // Digits followed by anything else, as in "12x", give 0, even if the digits alone are too
    // many.
    if (end != digits.data() + digits.size()) return 0;
    if (error == std::errc::result_out_of_range) return digits.front() == '-' ? least : most;
    return error == std::errc{} ? value : 0;
}

}  // namespace

Long Long::of(double value) {
    using Limits = std::numeric_limits<int64_t>;
    if (std::isnan(value)) return {};
    // The largest int64_t has no exact double; 2^63 is the first one beyond it, hence >= here but
    // < below, where -2^63 still fits.
    if (value >= 0x1p63) return of(Limits::max());
    if (value < -0x1p63) return of(Limits::min());
    return of(static_cast<int64_t>(value));
}

Long Long::stringToLong(std::string_view text) {
    using Limits = std::numeric_limits<int64_t>;
    return of(parse<int64_t>(text, 10, Limits::min(), Limits::max()));
}

Long Long::hexToLong(std::string_view text) {
    // Read without a sign, so that all 64 bits can be used: sixteen "f" give -1.
    return of(static_cast<int64_t>(parse<uint64_t>(text, 16, 0, std::numeric_limits<uint64_t>::max())));
}
