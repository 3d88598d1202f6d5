#pragma once
#include <array>
#include <compare>
#include <cstdint>
#include <vector>

// What may be laid over a drawn object: a colour matrix, or a glow around its outline.
struct Effect {
    enum Kind { Colours, Glow } kind = Colours;
    // Colours: four rows (red, green, blue, alpha) of five factors; the fifth is added, in 0 to 255.
    std::array<float, 20> matrix{1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0};
    // Glow
    uint32_t colour = 0;
    float alpha = 1, blurX = 6, blurY = 6, strength = 2;

    static Effect colours(const std::array<float, 20>&);
    static Effect glow(uint32_t colour, double alpha = 1, double blurX = 6, double blurY = 6, double strength = 2);
    friend auto operator<=>(const Effect&, const Effect&) = default;
};
using Effects = std::vector<Effect>;
