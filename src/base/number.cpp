/*
 * Converts between text, reals and 32-bit whole numbers. Text goes through toReal() first, and
 * whole numbers are cut and wrapped by toUint(double), so NaN from a bad text ends as 0.
 */
#include "base/number.h"

#include <charconv>
#include <cmath>
#include <limits>

namespace {

constexpr std::string_view BLANKS = " \t\r\n\f\v";
constexpr double WORD = 4294967296.0;

std::string_view trimmed(std::string_view text) {
    const auto first = text.find_first_not_of(BLANKS);
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(BLANKS) - first + 1);
}

}  // namespace

uint32_t toUint(double value) {
    if (!std::isfinite(value)) return 0;
    double rest = std::fmod(std::trunc(value), WORD);
    // fmod keeps the sign of the value: -1 becomes 4294967295 here, which toInt() turns back into
    // -1.
    if (rest < 0) rest += WORD;
    return static_cast<uint32_t>(rest);
}

int32_t toInt(double value) { return static_cast<int32_t>(toUint(value)); }

double toReal(std::string_view text) {
    constexpr double none = std::numeric_limits<double>::quiet_NaN();
    text = trimmed(text);
    if (text.empty()) return 0;
    // from_chars takes no leading plus.
    if (text.front() == '+') text.remove_prefix(1);
    const auto digit = text.find_first_not_of('-');  // from_chars also takes "inf" and "nan"
    // Lets through at most one minus, and then a digit or a point must follow.
    if (digit == text.npos || digit > 1 || !(text[digit] == '.' || (text[digit] >= '0' && text[digit] <= '9')))
        return none;
    double value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (end != text.data() + text.size() || error == std::errc::invalid_argument) return none;
    // Too large and too close to zero are both out of range, so "1e999" is NaN, not infinity.
    return error == std::errc::result_out_of_range ? none : value;
}

int32_t toInt(std::string_view text) { return toInt(toReal(text)); }
uint32_t toUint(std::string_view text) { return toUint(toReal(text)); }

std::string numberText(double value) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
    // Also catches negative zero, which would be written as "-0".
    if (value == 0) return "0";
    const double size = std::fabs(value);
    // Plain digits from 0.000001 up to just below 1e21, an exponent outside of that; either way
    // the text fits the buffer.
    const auto format = size >= 1e21 || size < 1e-6 ? std::chars_format::scientific : std::chars_format::fixed;
    char buffer[64];
    return {buffer, std::to_chars(buffer, buffer + sizeof buffer, value, format).ptr};
}
