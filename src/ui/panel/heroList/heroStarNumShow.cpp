/*
 * Draws a star level as a line of star pictures or as one star with the number beside it. state
 * and flag are read at each updateStarNum(), so they have to be set before it.
 */
#include "ui/panel/heroList/heroStarNumShow.h"

void HeroStarNumShow::updateStarNum(int level) {
    if (state == number) return showNumber(level);
    constexpr int TIER = 5, MOST_DRAWN = 50;
    constexpr const char* TIERS[]{"", "new", "Red", "Color"};
    // Level 7 is tier 1 with 2 stars, level 10 still tier 1 with 5. Tier 3 is the last, so level
    // 23 has 8 of its stars; level 0 has none.
    const int tier = std::clamp((level - 1) / TIER, 0, 3);
    const auto count = static_cast<size_t>(std::clamp(level - tier * TIER, 0, MOST_DRAWN));
    const double overlap = tier > 0 && (state == row || flag == 1) ? 8 : 0;

    while (_stars.size() < count) _stars.push_back(make<Image>());
    for (size_t i = 0; i < _stars.size(); ++i) {
        setChild(_stars[i], i < count);
        if (i >= count) continue;
        _stars[i]->show("heroRiseStar_star" + std::to_string(flag) + TIERS[tier]);
        const double offset = double(i) * (_stars[i]->width() - overlap);
        _stars[i]->moveTo(state == row ? Point{offset, 0} : Point{0, -offset});
    }
}

// The star and the number are made at the first use, and both are taken away at level 0.
void HeroStarNumShow::showNumber(int level) {
    if (!_single) {
        _single = picture("");
        _number = text({.width = 30, .bold = true, .align = "center"});
    }
    _single->show("heroRiseStar_star" + std::to_string(flag));
    _number->x = _single->width();
    _number->mytext(std::to_string(level));
    setChild(_single, level > 0);
    setChild(_number, level > 0);
}
