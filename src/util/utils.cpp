/*
 * Rounds and converts numbers, cuts names to the width of a field and prints times in several
 * orders of day, month and year. The date functions hand their time to a Moment, which turns it
 * into local time once and gives out padded parts. They differ only in which parts they join and
 * how.
 */
#include "util/utils.h"

#include <cmath>

#include "base/clock.h"
#include "base/number.h"
#include "base/utf8.h"
#include "runtime/textLayout.h"
#include "util/stringUtil.h"

namespace {

struct Moment {
    Moment(double time, bool inSeconds) {
        constexpr double FARTHEST = 8.64e15;  // about the year 275,000
        // Seconds are turned into milliseconds before the clamp, so the limit holds for both
        // units. Without the clamp, a huge time would not fit the integer below, and such a cast
        // is undefined.
        const double milliseconds = std::clamp(inSeconds ? time * 1000 : time, -FARTHEST, FARTHEST);
        at = localTime(static_cast<int64_t>(milliseconds));
    }
    std::string year() const { return std::to_string(at.year); }
    std::string month() const { return Utils::getData(at.month); }
    std::string day() const { return Utils::getData(at.day); }
    std::string minutes() const { return Utils::getData(at.hour) + ":" + Utils::getData(at.minute); }
    std::string seconds() const { return minutes() + ":" + Utils::getData(at.second); }
    LocalTime at;
};

}  // namespace

std::string Utils::formatNum(double number, int decimals) {
    const double scale = std::pow(10, decimals);
    // 3.14159 with 2 decimals becomes 314.159, then 314, then 3.14. Halves round away from zero.
    return numberText(std::round(number * scale) / scale);
}

std::vector<int32_t> Utils::arrFormatStrToInt(const std::vector<std::string>& texts) {
    std::vector<int32_t> numbers;
    for (const std::string& text : texts) numbers.push_back(toInt(text));
    return numbers;
}

std::string Utils::getFormatName(const Ref<TextField>& field, std::string_view name, int width,
                                 std::string_view suffix) {
    if (!field) return "";
    TextFormat format = field->defaultTextFormat();
    // The change is made to a copy and leaves the field alone. The text must begin at the left
    // edge for the measurement below to be right.
    format.align = "left";
    const TextLayout line({utf8::repaired(name), format}, {}, false);
    // Asks which character lies at the right end of the usable width. Index 7 means that the first
    // 7 characters are kept; a negative index means that the text ends before that point and needs
    // no cut. The suffix is not measured, so a shortened name may still be a little wider than
    // asked.
    const int fitting = line.characterAt({width - TextField::MARGIN, line.height() / 2});
    if (fitting < 0) return std::string(name);
    return std::string(utf8::sub(name, 0, static_cast<size_t>(fitting))) + std::string(suffix);
}

std::string Utils::transNumDate(double time, bool inSeconds, bool withYear) {
    const Moment m(time, inSeconds);
    return (withYear ? m.year() + "年" : "") + m.month() + "月" + m.day() + "日" + m.seconds();
}
std::string Utils::transDate(Long time, bool inSeconds, bool withYear) {
    const Moment m(time.number(), inSeconds);
    // Day first, as in "05/03/2024 14:07:09"; without the year it is "05/03 14:07:09".
    return m.day() + "/" + m.month() + (withYear ? "/" + m.year() : "") + " " + m.seconds();
}
std::string Utils::transDate1(Long time, bool inSeconds, bool withYear, bool withTime) {
    const Moment m(time.number(), inSeconds);
    return (withYear ? m.year() + "年" : "") + m.day() + "/" + m.month() + " " + (withTime ? m.seconds() : "");
}
std::string Utils::transDate2(Long time, bool inSeconds, bool withDate) {
    const Moment m(time.number(), inSeconds);
    return (withDate ? m.month() + "月" + m.day() + "日" : "") + m.minutes();
}
// Pads to two places, so 7 gives "07" and 12 stays "12"; Moment relies on this for dates and clock
// times.
std::string Utils::getData(int number) { return (number <= 9 ? "0" : "") + std::to_string(number); }
