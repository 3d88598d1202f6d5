/*
 * Keeps a text as one string and a row of runs, each noting the byte where it ends and the next
 * begins. The ends may not decrease, the last one is the size of the text, and even an empty text
 * keeps a run for its look.
 */
#include "runtime/textFormat.h"

#include <algorithm>
#include <utility>

void TextFormat::merge(const TextFormat& over) {
    const auto take = [](auto& mine, const auto& given) {
        // A given false or 0 counts too; only what is unset leaves the old value.
        if (given) mine = given;
    };
    take(font, over.font);
    take(size, over.size);
    take(color, over.color);
    take(align, over.align);
    take(url, over.url);
    take(bold, over.bold);
    take(italic, over.italic);
    take(underline, over.underline);
    take(leading, over.leading);
    take(letterSpacing, over.letterSpacing);
}

StyledText::StyledText(std::string text, const TextFormat& format)
    : text(std::move(text)), runs{{this->text.size(), format, {}}} {}

// A place on a border belongs to the later run, one at or past the end to the last.
size_t StyledText::runAt(size_t place) const {
    const auto found =
        std::upper_bound(runs.begin(), runs.end(), place, [](size_t at, const Run& run) { return at < run.end; });
    return found == runs.end() ? runs.size() - 1 : static_cast<size_t>(found - runs.begin());
}

void StyledText::append(std::string_view more, const TextFormat& format, const std::optional<TextGap>& gap) {
    if (text.empty()) runs.clear();
    text += more;
    if (!gap && !runs.empty() && !runs.back().gap && runs.back().format == format)
        runs.back().end = text.size();
    else
        runs.push_back({text.size(), format, gap});
}

void StyledText::replace(size_t from, size_t to, std::string_view with) {
    const size_t holder = runAt(from ? from - 1 : 0);
    const TextFormat look = runs[holder].format;
    text.replace(from, to - from, with);
    for (size_t i = holder; i < runs.size(); ++i) {
        size_t& end = runs[i].end;
        // Runs that end within the replaced bytes now end behind the new ones: with ends 3 and 6,
        // putting "x" for the bytes 2 to 4 gives 3 and 5.
        end = end <= to ? from + with.size() : end + with.size() - (to - from);
    }
    std::erase_if(runs,
                  [begin = size_t(0)](const Run& run) mutable { return run.end == std::exchange(begin, run.end); });
    if (runs.empty()) runs.push_back({0, look, {}});
}

void StyledText::format(size_t from, size_t to, const TextFormat& over) {
    std::vector<Run> parts;
    size_t begin = 0;
    for (const Run& run : runs) {
        // Cuts the range down to this run: 2 to 4 in a run from 0 to 6 leaves parts ending at 2, 4
        // and 6.
        const size_t left = std::clamp(from, begin, run.end), right = std::clamp(to, left, run.end);
        if (left > begin) parts.push_back({left, run.format, run.gap});
        if (right > left || text.empty()) {
            parts.push_back({right, run.format, run.gap});
            parts.back().format.merge(over);
        }
        if (run.end > right) parts.push_back(run);
        begin = run.end;
    }
    runs = std::move(parts);
}
