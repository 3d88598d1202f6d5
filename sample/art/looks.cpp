/*
 * Turns the name of a picture into a Look: its kind, size, colour and words. The constructor sorts
 * the given rows by kind and reads looks.txt and words.txt; after that the object is only read.
 * Looks::of has shapeOf settle kind and size, which turns to guess where no general row fits, and
 * then looks for the words, with the name itself as the last resort. An empty word or a width of 0
 * means that nothing has been said yet, and the later steps rely on that.
 */
#include "looks.h"

#include <algorithm>
#include <cctype>
#include <sstream>
#include <stdexcept>

#include "pieces.h"

namespace {

// Says that there shall be no words, whereas an empty word says that nobody has told yet.
constexpr std::string_view NO_WORDS = ".";

// "btnSureWord_over2" is "btn", "sure", "word", "over", "2".
std::vector<std::string> pieces(std::string_view name) {
    std::vector<std::string> all(1);
    char before = 0;
    for (const char c : name) {
        const bool letter = std::isalpha(uint8_t(c)), digit = std::isdigit(uint8_t(c));
        // A piece begins at a capital after anything but a capital, and where digits start or
        // stop: in "titleBG2" at B and at 2, while G stays with B. The casts are needed, as the
        // cctype functions are undefined for negative chars.
        const bool begins = (std::isupper(uint8_t(c)) && !std::isupper(uint8_t(before))) ||
                            bool(digit) != bool(std::isdigit(uint8_t(before)));
        if (begins && !all.back().empty()) all.emplace_back();
        if (letter || digit)
            all.back() += char(std::tolower(uint8_t(c)));
        else if (!all.back().empty())
            all.emplace_back();
        before = c;
    }
    // An empty name or a separator at the end leaves an empty piece. Callers look at piece[0]
    // without asking, so none may stay.
    std::erase(all, "");
    return all;
}

// "mall_titleBG2_over" is "_mall_title_bg".
std::string plain(std::string_view name) {
    // The first piece gets an underscore in front too, so a pattern with "_bg" fits only where a
    // piece begins.
    std::string text;
    for (const auto& piece : pieces(stateless(name)))
        if (!std::isdigit(uint8_t(piece[0]))) text += "_" + piece;
    return text;
}

bool isOneOf(std::string_view kind, std::initializer_list<std::string_view> kinds) {
    return std::ranges::count(kinds, kind);
}
bool needsWords(const Look& look) {
    return isOneOf(look.kind, {"word", "plate", "hung", "button", "tab", "page", "flagged", "titled", "caption"});
}
bool takesWords(const Look& look) { return needsWords(look) || isOneOf(look.kind, {"round", "medal"}); }

// On false the look stays as it was. Sizes are held between 1 and 4096 ("0x5000" becomes 1x4096),
// so a width of 0 can only mean that none was read.
bool readSize(const std::string& text, Look& look) {
    constexpr int LARGEST = 4096;
    int width = 0, height = 0;
    if (std::sscanf(text.c_str(), "%dx%d", &width, &height) != 2) return false;
    look.width = std::clamp(width, 1, LARGEST);
    look.height = std::clamp(height, 1, LARGEST);
    return true;
}

Look lookIn(const ArtRow& row) {  // "button 98x32 gold Mua"; all but the kind may be left out, or be "-"
    std::istringstream in(row.rest);
    std::string size;
    Look look;
    in >> look.kind >> size >> look.colour;
    // The rest of the line, with the spaces in it. If the row ended earlier, the stream has failed
    // by now and the word stays empty.
    std::getline(in >> std::ws, look.word);
    if (!readSize(size, look) && !size.empty() && size != "-")
        throw std::runtime_error(row.file + ": no size in: " + row.line());
    if (row.name.find('/') == row.name.npos && !isKindOfPiece(look.kind))
        throw std::runtime_error(row.file + ": no such kind in: " + row.line());
    return look;
}

Look usual(const std::string& kind) {
    if (kind == "button") return {kind, 98, 32, "gold", ""};
    if (kind == "tab") return {kind, 92, 30, "", ""};
    if (kind == "word") return {kind, 72, 22, "", ""};
    if (kind == "plate") return {kind, 220, 40, "red", ""};
    if (kind == "frame") return {kind, 200, 80, "dark", ""};
    if (kind == "panel") return {kind, 600, 400, "", ""};
    return {kind, 40, 40, "", ""};
}

// Whether a look guessed from the name will do for the client's use of it: a guessed tab used as a
// button stays a tab, a guessed panel does not.
bool serves(std::string_view kind, std::string_view use) {
    if (use == "button") return !isOneOf(kind, {"frame", "panel", "digit"});
    if (use == "frame") return isOneOf(kind, {"frame", "fill", "track", "line", "cell"});
    return kind == use || (use == "word" && kind == "icon");
}

// The second step also takes what the first has just changed: an icon of 200x50 becomes a panel
// and then a dark frame, one of 300x200 stays a panel.
void fitKindToSize(Look& look) {
    constexpr int LARGEST_ICON = 140, SMALLEST_WINDOW = 160;
    if (look.kind == "icon" && std::max(look.width, look.height) > LARGEST_ICON) look.kind = "panel";
    if (look.kind == "panel" && std::min(look.width, look.height) < SMALLEST_WINDOW) {
        look.kind = "frame";
        look.colour = "dark";
    }
}

int widthOf(const Look& look) {  // of its words
    // Bytes of the form 10xxxxxx only continue a letter in UTF-8. Five letters at a height of 22
    // give 8 + 46 = 54.
    const auto letters = std::ranges::count_if(look.word, [](char c) { return (c & 0xC0) != 0x80; });
    return 8 + int(double(letters) * look.height * 0.42);
}

}  // namespace

// Takes off one ending at most: "buy_over_down" becomes "buy_over". The result points into the
// caller's characters and must not outlive them.
std::string_view stateless(std::string_view name) {
    for (const std::string_view ending :
         {"_default", "_over", "_down", "_disable", "_selected", "_up", "_normal", "_hover"})
        if (name.ends_with(ending)) return name.substr(0, name.size() - ending.size());
    return name;
}

bool fits(std::string_view name, std::string_view pattern) {
    const size_t star = pattern.find('*');
    if (star == pattern.npos) return name == pattern;
    if (!name.starts_with(pattern.substr(0, star))) return false;
    name.remove_prefix(star);
    const std::string_view rest = pattern.substr(star + 1);
    if (rest.empty()) return true;
    // The star swallows nothing at first, then one character more each time: "button_*_over" fits
    // "button_buy_over" once "buy" is skipped. The last round, with no name left, is needed for a
    // rest that is itself a star.
    for (size_t skip = 0; skip <= name.size(); ++skip)
        if (fits(name.substr(skip), rest)) return true;
    return false;
}

std::string Look::text() const {
    return kind + " " + std::to_string(width) + "x" + std::to_string(height) + " " + (colour.empty() ? "-" : colour) +
           " " + (word.empty() ? std::string(NO_WORDS) : word);
}

void Looks::Rows::add(const ArtRow& row) {
    if (row.name.starts_with('*'))
        throw std::runtime_error(row.file + ": this would fit the pictures of other features: " + row.line());
    if (row.name.find('*') == row.name.npos) {
        _named.try_emplace(row.name, row);
        return;
    }
    // Keeps the longest pattern in front, as find takes the first that fits. Among equally long
    // ones the earlier row stays ahead.
    const auto shorter = [&](const ArtRow& other) { return other.name.size() < row.name.size(); };
    _patterns.insert(std::ranges::find_if(_patterns, shorter), row);
}

const ArtRow* Looks::Rows::find(std::string_view name) const {
    // "buy_over" may have a row of its own and otherwise shares that of "buy". Patterns come last
    // and are held against the full name.
    for (const auto key : {name, stateless(name)})
        if (const auto row = _named.find(key); row != _named.end()) return &row->second;
    const auto row = std::ranges::find_if(_patterns, [&](const ArtRow& row) { return fits(name, row.name); });
    return row == _patterns.end() ? nullptr : &*row;
}

Looks::Looks(const std::filesystem::path& art, const std::vector<ArtRow>& rows) {
    const std::map<std::string, Rows*> places{{"look", &_looks}, {"word", &_words}, {"like", &_likes},
                                              {"size", &_sizes}, {"use", &_uses},   {"own", &_own}};
    for (const auto& row : rows) {
        if (row.kind == "look") lookIn(row);  // a bad row is told now, not while drawing
        if (places.contains(row.kind)) places.at(row.kind)->add(row);
    }
    for (const auto& line : linesOf(art / "looks.txt")) {
        // Made a "look" row so that the same parser serves, with the file set for error messages.
        // Unlike in Rows, the order of lines counts: the first that fits wins, so narrow patterns
        // belong above wide ones.
        ArtRow row = ArtRow::of("look " + line);
        row.file = "looks.txt";
        if (row.name.starts_with('~'))
            _guesses.emplace_back(row.name.substr(1), lookIn(row));
        else
            _general.emplace_back(row.name, lookIn(row));
    }
    // Without a space, npos + 1 is 0 and the piece stands for itself. Pieces are looked up in
    // lower case, so a key with a capital is never found.
    for (const auto& line : linesOf(art / "words.txt"))
        _dictionary.emplace(line.substr(0, line.find(' ')), line.substr(line.find(' ') + 1));
}

Look Looks::guess(std::string_view name) const {
    const std::string pieces = plain(name);
    const auto row = std::ranges::find_if(_guesses, [&](const auto& row) { return fits(pieces, row.first); });
    Look look = row == _guesses.end() ? usual("icon") : row->second;
    const ArtRow* const use = _uses.find(name);
    // With no use known the guess stands, unless a row has words for a thing that cannot carry
    // them; that becomes a word.
    if (!use)
        return takesWords(look) || !_words.find(name) || _words.find(name)->rest == NO_WORDS ? look : usual("word");
    const std::string kind = lookIn(*use).kind;
    // The icon taken for want of a guess does not count here, or it would pass for a button or a
    // word.
    return row != _guesses.end() && serves(look.kind, kind) ? look : usual(kind);
}

Look Looks::shapeOf(std::string_view name, bool& isSized) const {
    const auto general = std::ranges::find_if(_general, [&](const auto& row) { return fits(name, row.first); });
    isSized = general != _general.end();
    Look look = isSized ? general->second : guess(name);
    const ArtRow* const row = _looks.find(name);
    Look own = row ? lookIn(*row) : Look{};
    // Another kind discards the general look with its size and colour; the same kind changes only
    // what the row tells.
    if (row && own.kind != look.kind) {
        look = usual(own.kind);
        isSized = false;
    }
    if (!own.colour.empty()) look.colour = own.colour;
    if (!own.word.empty()) look.word = own.word;
    if (own.width) {
        look.width = own.width;
        look.height = own.height;
        isSized = true;
    } else if (const ArtRow* const size = _sizes.find(name); size && readSize(size->rest, look)) {
        isSized = true;
        if (!row) fitKindToSize(look);
    }
    return look;
}

Look Looks::of(std::string_view name) const {
    bool isSized = false;
    Look look = shapeOf(name, isSized);
    // The word of a use only fills a gap, a "word" row overrides whatever came before, and the
    // name is read only if all of them say nothing.
    if (const ArtRow* const use = _uses.find(name); use && look.word.empty()) look.word = lookIn(*use).word;
    if (const ArtRow* const words = _words.find(name)) look.word = words->rest;
    if (look.word.empty() && takesWords(look)) {
        const Reading reading = read(name);
        look.lacksWords = needsWords(look) && !reading.isSure;
        // "mall_buyAll" shows as "?buyAll"; a name without an underscore shows whole, since npos +
        // 1 is 0.
        look.word = look.lacksWords ? "?" + std::string(name.substr(name.find('_') + 1)) : reading.text;
    }
    // Not earlier, or the step above would fill the gap from the name.
    if (look.word == NO_WORDS) look.word.clear();
    constexpr int ON_BUTTON = 60;  // room on the smallest
    if (look.kind == "word" && !isSized) look.width = _uses.find(name) ? ON_BUTTON : widthOf(look);
    return look;
}

Look Looks::ofFile(std::string_view path) const {
    const ArtRow *const row = _looks.find(path), *const size = _sizes.find(path), *const words = _words.find(path);
    Look look = row ? lookIn(*row) : Look{};
    if (size && !look.width) readSize(size->rest, look);
    if (words) look.word = words->rest;
    if (look.word == NO_WORDS) look.word.clear();
    return look;
}

std::string Looks::wordsOf(std::string_view name) const {
    const ArtRow* const words = _words.find(name);
    return words ? words->rest : read(name).text;
}

std::string Looks::modelOf(std::string_view clip) const {
    const ArtRow* const like = _likes.find(clip);
    return like ? like->rest : std::string(clip);
}

// Sure only of one known word behind the feature's name: several would stand in the order of another language.
Looks::Reading Looks::read(std::string_view name) const {
    // Numbers do not count as unknown, and "-" marks a piece that is known but silent. If only
    // "buy" is known, "_buy2" is sure and "_buyFoo" is not, though both give the same text.
    const auto said = [&](std::string_view part) {
        std::string text;
        int words = 0, unknown = 0;
        for (const auto& piece : pieces(part)) {
            const auto word = _dictionary.find(piece);
            if (word == _dictionary.end())
                unknown += !std::isdigit(uint8_t(piece[0]));
            else if (word->second != "-")
                text += (words++ ? " " : "") + word->second;
        }
        return Reading{text, words == 1 && !unknown};
    };
    const size_t feature = name.find('_');
    if (feature == name.npos) return said(name);
    const Reading own = said(name.substr(feature));
    // The feature's name speaks only when the part behind it says nothing, and then never as sure.
    return own.text.empty() ? Reading{said(name.substr(0, feature)).text} : own;
}
