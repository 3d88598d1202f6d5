#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

// The 64-bit number of the game server: ids, times and large quantities, held as the two words that travel.
struct Long {
    uint32_t high = 0, low = 0;

    constexpr Long() = default;
    constexpr Long(uint32_t high, uint32_t low) : high(high), low(low) {}
    static constexpr Long of(int64_t value) {
        return {static_cast<uint32_t>(static_cast<uint64_t>(value) >> 32), static_cast<uint32_t>(value)};
    }
    static Long of(double);  // cut toward zero; beyond 64 bits the nearest value
    static Long stringToLong(
        std::string_view);  // decimal, optional minus; no number gives 0, too much the nearest value
    static Long hexToLong(std::string_view);

    constexpr int64_t value() const { return static_cast<int64_t>(uint64_t(high) << 32 | low); }
    constexpr double number() const { return static_cast<double>(value()); }
    constexpr bool isZero() const { return !high && !low; }
    constexpr bool isEqual(const Long& other) const { return *this == other; }
    std::string text() const { return std::to_string(value()); }

    friend constexpr bool operator==(const Long&, const Long&) = default;
    friend constexpr auto operator<=>(const Long& a, const Long& b) { return a.value() <=> b.value(); }
};

template <>
struct std::hash<Long> {
    size_t operator()(const Long& id) const { return std::hash<int64_t>{}(id.value()); }
};
