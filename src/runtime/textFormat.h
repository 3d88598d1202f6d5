#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// How letters look. What is left out keeps what the field has.
struct TextFormat {
    std::optional<std::string> font{};
    std::optional<double> size{};
    std::optional<uint32_t> color{};
    std::optional<bool> bold{}, italic{}, underline{};
    std::optional<std::string> align{};  // "left", "center", "right"
    std::optional<double> leading{}, letterSpacing{};
    std::optional<std::string> url{};  // "event:..." or the address of a page; a click on it sends a link event

    void merge(const TextFormat& over);  // takes every value that `over` gives
    friend bool operator==(const TextFormat&, const TextFormat&) = default;
};

// Room left in a text for a picture, which stands there as one character.
struct TextGap {
    std::string source{};  // what the text says belongs there
    double width = 0, height = 0;
    friend bool operator==(const TextGap&, const TextGap&) = default;
};

// A text with its looks: runs of letters side by side, which cover all of it. Places are in bytes.
struct StyledText {
    struct Run {
        size_t end = 0;
        TextFormat format{};
        std::optional<TextGap> gap{};
        friend bool operator==(const Run&, const Run&) = default;
    };
    std::string text{};
    std::vector<Run> runs{Run{}};

    StyledText() = default;
    StyledText(std::string text, const TextFormat&);
    size_t runAt(size_t place) const;  // behind the last letter: the last run
    void append(std::string_view, const TextFormat&, const std::optional<TextGap>& = {});
    void replace(size_t from, size_t to, std::string_view with);  // in the look of what stands before it
    void format(size_t from, size_t to, const TextFormat&);
};
