#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// A colour of letters, for text fields and markup alike:
//     text({.color = Ink::gold})->myHtmlText("Cần " + Ink::lacking("3/5"));
struct Pigment {
    uint32_t rgb;

    constexpr operator uint32_t() const { return rgb; }
    std::string code() const;                             // "#ffd800"
    std::string operator()(std::string_view html) const;  // the markup in this colour
};

namespace Ink {
inline constexpr Pigment plain{0xffffff};
inline constexpr Pigment gold{0xffd800};     // headings, prices, what matters
inline constexpr Pigment label{0xf0bd48};    // what stands before a value
inline constexpr Pigment faint{0xd8c8a0};    // explanations
inline constexpr Pigment off{0x999999};      // not reached yet, or over
inline constexpr Pigment gain{0x00ff00};     // a bonus, or enough of something
inline constexpr Pigment lacking{0xff0000};  // too little, or a warning
inline constexpr Pigment link{0x66ccff};     // names of players, and what can be clicked
inline constexpr Pigment onPaper{0x300201};  // dark, without outline
}  // namespace Ink
