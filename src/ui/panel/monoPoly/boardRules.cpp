/*
 * Turns the comma-separated lists and the favor table of the board into numbers, prizes and bar
 * lengths. It keeps no state. Both list readers go through eachEntry, and favorFill builds on
 * favorStep, so a change to how thresholds are counted moves the bar as well.
 */
#include "ui/panel/monoPoly/boardRules.h"

#include <algorithm>
#include <charconv>

namespace {

// Cuts the list at each comma; the min keeps the last entry, which has no comma after it, from
// cutting too much. An entry without a leading number is skipped: "7,,12_" gives 7 plain and 12
// marked.
template <class Visitor>
void eachEntry(std::string_view list, Visitor visit) {
    while (!list.empty()) {
        const auto entry = list.substr(0, list.find(','));
        list.remove_prefix(std::min(list.size(), entry.size() + 1));
        int number = 0;
        if (std::from_chars(entry.data(), entry.data() + entry.size(), number).ec == std::errc())
            visit(number, entry.ends_with('_'));
    }
}

}  // namespace

std::vector<int> DiceBoard::numbersIn(std::string_view list) {
    std::vector<int> numbers;
    eachEntry(list, [&](int number, bool) { numbers.push_back(number); });
    return numbers;
}

std::vector<Prize> DiceBoard::landedRewards(std::string_view landed) {
    std::vector<Prize> rewards;
    eachEntry(landed, [&](int id, bool doubled) {
        // MATERIAL is left out here although pays() accepts it, and a marked entry is listed twice
        // instead of with twice the amount.
        const auto* const cell = monoPolyGridDic().find(id);
        if (cell && pays(cell->imgType) && cell->imgType != MATERIAL)
            rewards.insert(rewards.end(), doubled ? 2 : 1, cell->giftItem);
    });
    return rewards;
}

// Stops at the first row not reached, so the rows must rise in needFavor. Rows after the fifth do
// not count.
int DiceBoard::favorStep(int favor) {
    const auto& rows = monoPolyFavorArr();
    int step = 0;
    while (step < THRESHOLDS && step < std::ssize(rows) && favor >= rows[size_t(step)].needFavor) ++step;
    return step;
}

int DiceBoard::favorFill(int favor) {
    constexpr int BAR_LENGTH[]{63, 119, 175, 231, BAR_WIDTH};
    const auto& rows = monoPolyFavorArr();
    const auto step = size_t(favorStep(favor));
    // Also keeps rows[step] below within the table; an empty table gives a full bar.
    if (step == THRESHOLDS || step == rows.size()) return BAR_WIDTH;
    if (step == 0) return 30 + int(std::max(favor, 0) * 38.0 / std::max(1, rows[0].needFavor));
    const double from = rows[step - 1].needFavor, span = BAR_LENGTH[step] - BAR_LENGTH[step - 1];
    // With thresholds 100 and 200, a favor of 150 is step 1: 63 + 50 * 56 / 100 = 91 pixels.
    return BAR_LENGTH[step - 1] + int((favor - from) * span / (rows[step].needFavor - from));
}
