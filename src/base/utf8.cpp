/*
 * Handles UTF-8 at byte level. next and repaired rely on validSize, a strict decoder, and step
 * over a single byte whenever it refuses, so a loop over damaged text still moves on. length and
 * sub look only at which bytes continue a character, so on damaged text their counts can differ
 * from the number of characters that next yields.
 */
#include "base/utf8.h"

namespace {

constexpr char32_t REPLACEMENT = 0xFFFD;

bool continues(char byte) { return (static_cast<uint8_t>(byte) & 0xC0) == 0x80; }

// The size of the valid character at this place, or 0.
size_t validSize(std::string_view text, size_t at, char32_t& character) {
    const auto lead = static_cast<uint8_t>(text[at]);
    // C0 and C1 could only begin overlong forms, and F5 upwards would exceed U+10FFFF, so these
    // leads are refused like a stray continuation byte.
    const size_t size = lead < 0x80                   ? 1
                        : lead >= 0xC2 && lead < 0xE0 ? 2
                        : lead >= 0xE0 && lead < 0xF0 ? 3
                        : lead >= 0xF0 && lead < 0xF5 ? 4
                                                      : 0;
    if (!size || at + size > text.size()) return 0;
    // The mask keeps the payload of the lead: for E2 with size 3 it is 0x0F, which leaves 2.
    character = size == 1 ? lead : lead & (0x7F >> size);
    for (size_t i = 1; i < size; ++i) {
        if (!continues(text[at + i])) return 0;
        character = character << 6 | (static_cast<uint8_t>(text[at + i]) & 0x3F);
    }
    const bool overlong = (size == 3 && character < 0x800) || (size == 4 && character < 0x10000);
    const bool surrogate = character >= 0xD800 && character < 0xE000;
    // After a refusal the character may hold a partial value, so callers must go by the size.
    return overlong || surrogate || character > 0x10FFFF ? 0 : size;
}

}  // namespace

namespace utf8 {

size_t length(std::string_view text) {
    size_t count = 0;
    for (const char byte : text) count += !continues(byte);
    return count;
}

std::string_view sub(std::string_view text, size_t first, size_t count) {
    const auto skip = [&](size_t at, size_t characters) {
        while (at < text.size() && characters) {
            ++at;
            while (at < text.size() && continues(text[at])) ++at;
            --characters;
        }
        return at;
    };
    const size_t begin = skip(0, first);
    // A start beyond the end gives an empty view, since skip stops at the size of the text. The
    // view points into the caller's bytes.
    return text.substr(begin, skip(begin, count) - begin);
}

char32_t next(std::string_view text, size_t& at) {
    char32_t character = REPLACEMENT;
    const size_t size = validSize(text, at, character);
    at += size ? size : 1;
    return size ? character : REPLACEMENT;
}

std::string encode(char32_t c) {
    if (c < 0x80) return {static_cast<char>(c)};
    std::string text;
    const int size = c < 0x800 ? 2 : c < 0x10000 ? 3 : 4;
    // The shifted 0xF00 gives the lead's marker: C0, E0 or F0 for 2, 3 or 4 bytes. U+20AC becomes
    // E2 82 AC.
    text.push_back(static_cast<char>((0xF00 >> size & 0xFF) | c >> (6 * (size - 1))));
    for (int i = size - 2; i >= 0; --i) text.push_back(static_cast<char>(0x80 | (c >> (6 * i) & 0x3F)));
    return text;
}

std::string repaired(std::string_view text) {
    std::string result;
    result.reserve(text.size());
    for (size_t at = 0; at < text.size();) {
        char32_t character = 0;
        const size_t size = validSize(text, at, character);
        if (size)
            result += text.substr(at, size);
        else
            result += encode(REPLACEMENT);
        at += size ? size : 1;
    }
    return result;
}

std::string lowered(std::string_view text) {
    std::string small(text);
    for (char& letter : small)
        if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter + ('a' - 'A'));
    return small;
}

}  // namespace utf8
