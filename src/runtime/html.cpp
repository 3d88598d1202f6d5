/*
 * Turns simple HTML into styled text, and prepares plain text for use in HTML. The reader walks
 * the source once: tag() and entity() either consume what stands at the current place or leave it
 * to be taken as plain letters. Open tags lie on a stack with the format each one adds; the format
 * of the next letters is the base with all of these merged in order. Line breaks between
 * paragraphs are held back until more letters come.
 */
#include "runtime/html.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <utility>

#include "base/utf8.h"

namespace {

constexpr std::string_view OBJECT = "\uFFFC";  // what a picture counts as among the letters
constexpr std::string_view POINT = "• ";       // of a list
constexpr size_t DEEPEST = 64, LONGEST_ENTITY = 10;
constexpr double LARGEST_LETTERS = 200, LARGEST_PICTURE = 1000;

bool isLetter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }
bool isBlank(char c) { return c == ' ' || c == '\t' || c == '\r' || c == '\n'; }

// Reads as far as the number goes, so "12px" is 12, then brings it into the range. Text that
// begins with no number gives none, and so do "inf" and "nan", which from_chars() would accept.
std::optional<double> number(std::string_view text, double least, double most) {
    double value = 0;
    if (std::from_chars(text.data(), text.data() + text.size(), value, std::chars_format::fixed).ec != std::errc() ||
        !std::isfinite(value))
        return {};
    return std::clamp(value, least, most);
}

std::optional<uint32_t> colour(std::string_view text) {
    if (text.starts_with('#'))
        text.remove_prefix(1);
    else if (text.starts_with("0x") || text.starts_with("0X"))
        text.remove_prefix(2);
    // Digits after the sixth are dropped: "#FF0000AA" reads as FF0000.
    text = text.substr(0, 6);
    uint32_t value = 0;
    if (std::from_chars(text.data(), text.data() + text.size(), value, 16).ec != std::errc()) return {};
    return value;
}

class HtmlReader {
public:
    // The base is kept by reference and must outlive the reader. In readHtml() both last for the
    // one expression.
    HtmlReader(std::string_view html, const TextFormat& base)
        : _html(html), _base(base), _format(base), _out("", base) {}

    StyledText read() {
        while (_at < _html.size()) {
            if (_html[_at] == '<' && tag()) continue;
            if (_html[_at] == '&' && entity()) continue;
            // The search starts one further on, so a "<" or "&" that began nothing becomes a
            // letter and the loop still moves ahead.
            const size_t end = std::min(_html.find_first_of("<&", _at + 1), _html.size());
            add(_html.substr(_at, end - _at));
            _at = end;
        }
        return std::move(_out);
    }

private:
    struct Open {
        std::string name;
        TextFormat format;
    };

    void add(std::string_view text, const std::optional<TextGap>& gap = {}) {
        // The break is written only now, so a paragraph at the very end leaves no empty line
        // behind it.
        if (std::exchange(_paragraphEnded, false)) _out.append("\n", _format);
        _out.append(text, _format, gap);
    }

    bool entity() {
        // Only ten characters are searched, counted from the "&". In "&lt;" the semicolon is at 3,
        // the name is 2 long and the place moves on by 4.
        const size_t end = _html.substr(_at, LONGEST_ENTITY).find(';');
        if (end == std::string_view::npos) return false;
        const std::string_view name = _html.substr(_at + 1, end - 1);
        static constexpr std::pair<std::string_view, std::string_view> NAMED[] = {
            {"lt", "<"}, {"gt", ">"}, {"amp", "&"}, {"quot", "\""}, {"apos", "'"}, {"nbsp", "\u00A0"}};
        const auto known =
            std::find_if(std::begin(NAMED), std::end(NAMED), [&](const auto& one) { return one.first == name; });
        if (known != std::end(NAMED))
            add(known->second);
        else if (!numbered(name))
            return false;
        _at += end + 1;
        return true;
    }
    bool numbered(std::string_view name) {
        if (!name.starts_with('#')) return false;
        name.remove_prefix(1);
        const bool hex = name.starts_with('x') || name.starts_with('X');
        if (hex) name.remove_prefix(1);
        uint32_t code = 0;
        const auto [end, error] = std::from_chars(name.data(), name.data() + name.size(), code, hex ? 16 : 10);
        // The digits must fill the whole name: "&#12x;" stays as it is written, and so do a code
        // of 0 and one too large for 32 bits.
        if (error != std::errc() || end != name.data() + name.size() || !code) return false;
        add(code > 0x10FFFF ? "\uFFFD" : utf8::repaired(utf8::encode(code)));
        return true;
    }

    bool tag() {
        size_t at = _at + 1;
        const bool closes = at < _html.size() && _html[at] == '/';
        if (closes) ++at;
        // A tag needs a letter right after "<" or "</", so "3 < 4" remains text.
        if (at >= _html.size() || !isLetter(_html[at])) return false;
        const size_t end = tagEnd(at);
        if (end == std::string_view::npos) return false;
        const size_t nameEnd = std::min(_html.find_first_of(" \t\r\n/>", at), end);
        const std::string name = utf8::lowered(_html.substr(at, nameEnd - at));
        _at = end + 1;
        if (closes)
            close(name);
        else
            open(name, _html.substr(nameEnd, end - nameEnd));
        return true;
    }

    // The ">" behind a tag. One inside quotes counts only when the quotes never end.
    size_t tagEnd(size_t from) {
        if (_noMoreTags) return std::string_view::npos;
        char quote = 0;
        for (size_t at = from; at < _html.size(); ++at) {
            const char c = _html[at];
            if (quote ? c == quote : c == '"' || c == '\'')
                quote = quote ? 0 : c;
            else if (!quote && c == '>')
                return at;
        }
        const size_t first = _html.find('>', from);
        // If no ">" follows here, none follows later either. Remembering it spares a scan to the
        // end for every further "<".
        _noMoreTags = first == std::string_view::npos;
        return first;
    }

    void open(const std::string& name, std::string_view attributes) {
        if (name == "br") return add("\n");
        if (name == "img") return picture(attributes);
        // Holds only what this tag adds, so that close() can merge the remaining tags anew.
        TextFormat format;
        if (name == "b")
            format.bold = true;
        else if (name == "i")
            format.italic = true;
        else if (name == "u")
            format.underline = true;
        else if (name == "p")
            paragraph();
        else if (name == "li") {
            paragraph();
            add(POINT);
        } else if (name != "font" && name != "a")
            return;
        eachAttribute(attributes, [&](const std::string& key, std::string_view value) {
            if (name == "font" && key == "color") format.color = colour(value);
            if (name == "font" && key == "size") format.size = number(value, 1, LARGEST_LETTERS);
            if (name == "font" && key == "face" && !value.empty()) format.font = value;
            if (name == "p" && key == "align") format.align = utf8::lowered(value);
            // The address may contain entities of its own: "?x=1&amp;y=2" becomes "?x=1&y=2".
            if (name == "a" && key == "href") format.url = readHtml(value, {}).text;
        });
        // With 64 tags open, a further one changes no format and isn't remembered. This bounds the
        // merging in close().
        if (_open.size() >= DEEPEST) return;
        _format.merge(format);
        _open.push_back({name, std::move(format)});
    }

    void close(const std::string& name) {
        // The innermost tag of this name is closed even if others were opened after it: when b
        // closes before an i inside it, the i stays in force. A closing tag without a partner does
        // nothing.
        const auto last = std::find_if(_open.rbegin(), _open.rend(), [&](const Open& one) { return one.name == name; });
        if (last == _open.rend()) return;
        if (name == "p" || name == "li") _paragraphEnded = true;
        // A reverse iterator's base() lies one element behind it, so next() is needed to hit the
        // same element.
        _open.erase(std::next(last).base());
        // A merge can't be taken back, so the format is built again from the base.
        _format = _base;
        for (const Open& still : _open) _format.merge(still.format);
    }

    void paragraph() {
        // A paragraph right after a list point stays on the point's line. One that closes just
        // before another opens sets the same flag twice and still gives a single break.
        const bool beginsLine = _out.text.empty() || _out.text.ends_with('\n') || _out.text.ends_with(POINT);
        if (!beginsLine) _paragraphEnded = true;
    }

    void picture(std::string_view attributes) {
        TextGap gap;
        eachAttribute(attributes, [&](const std::string& key, std::string_view value) {
            if (key == "src") gap.source = value;
            if (key == "width") gap.width = number(value, 0, LARGEST_PICTURE).value_or(0);
            if (key == "height") gap.height = number(value, 0, LARGEST_PICTURE).value_or(0);
        });
        // The picture takes up one character, which carries its source and size. A missing or
        // unreadable size is 0.
        add(OBJECT, gap);
    }

    template <class Take>
    static void eachAttribute(std::string_view text, Take take) {
        // Cuts off and returns everything before the first character that stop accepts, or all the
        // rest if there is none.
        const auto skip = [&](auto stop) {
            size_t at = 0;
            while (at < text.size() && !stop(text[at])) ++at;
            const std::string_view passed = text.substr(0, at);
            text.remove_prefix(at);
            return passed;
        };
        while (true) {
            skip(isLetter);
            if (text.empty()) return;
            const std::string key = utf8::lowered(skip([](char c) { return c == '=' || isBlank(c); }));
            skip([](char c) { return !isBlank(c); });
            // A key without a value is passed over, and the search goes on with what follows it.
            if (!text.starts_with('=')) continue;
            text.remove_prefix(1);
            skip([](char c) { return !isBlank(c); });
            if (text.empty()) return;
            const char quote = text[0] == '"' || text[0] == '\'' ? text[0] : 0;
            if (quote) text.remove_prefix(1);
            // A quoted value ends at the same kind of quote, a bare one at the next blank. If the
            // quote never ends, the value is all the rest.
            take(key, skip([&](char c) { return quote ? c == quote : isBlank(c); }));
            if (quote && !text.empty()) text.remove_prefix(1);
        }
    }

    std::string_view _html;
    const TextFormat& _base;
    TextFormat _format;  // of the next letters
    StyledText _out;
    std::vector<Open> _open;
    size_t _at = 0;
    bool _paragraphEnded = false;  // the next letters begin a new line
    bool _noMoreTags = false;
};

}  // namespace

StyledText readHtml(std::string_view html, const TextFormat& base) { return HtmlReader(html, base).read(); }

// Replaces each character once and in one pass, so the "&" of a new entity isn't escaped again.
std::string escapeHtml(std::string_view text) {
    std::string safe;
    safe.reserve(text.size());
    for (const char c : text) {
        if (c == '&')
            safe += "&amp;";
        else if (c == '<')
            safe += "&lt;";
        else if (c == '>')
            safe += "&gt;";
        else if (c == '"')
            safe += "&quot;";
        else if (c == '\'')
            safe += "&#39;";
        else if (c == '{')
            safe += "&#123;";  // a player called "{1}" is no place for the next value
        else
            safe += c;
    }
    return safe;
}

std::string withoutLastLetter(std::string_view html) {
    size_t end = html.size();
    // Steps back over the tags at the end, which are kept: with a bold "c" last, the letter goes
    // and its closing tag stays. A ">" meant as a letter has to be written as an entity, as
    // escapeHtml() does, or it is taken for the end of a tag.
    while (end && html[end - 1] == '>') {
        const size_t tag = html.rfind('<', end - 1);
        if (tag == std::string_view::npos) break;
        end = tag;
    }
    // Nothing but tags, or nothing at all: there is no letter to take.
    if (!end) return std::string(html);
    size_t begin = end - 1;
    while (begin && (html[begin] & 0xC0) == 0x80) --begin;  // the bytes behind a letter's first
    // An entity is one letter to the reader and goes as a whole: "x&amp;" becomes "x". A ";" with
    // no "&" close before it is an ordinary letter.
    if (html[begin] == ';')
        if (const size_t entity = html.rfind('&', begin);
            entity != std::string_view::npos && begin - entity < LONGEST_ENTITY)
            begin = entity;
    return std::string(html.substr(0, begin)) + std::string(html.substr(end));
}
