#include "looks.h"

#include <algorithm>
#include <cctype>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace {

std::vector<std::string> linesOf(const std::filesystem::path& file) {
    std::ifstream in(file);
    if (!in) throw std::runtime_error("cannot read " + file.string());
    std::vector<std::string> lines;
    for (std::string line; std::getline(in, line);)
        if (!line.empty() && line[0] != '#') lines.push_back(line);
    return lines;
}

// "btnSureWord_over2" is "btn", "sure", "word", "over", "2".
std::vector<std::string> pieces(std::string_view name) {
    std::vector<std::string> all(1);
    char before = 0;
    for (const char c : name) {
        const bool letter = std::isalpha(uint8_t(c)), digit = std::isdigit(uint8_t(c));
        const bool begins = (std::isupper(uint8_t(c)) && !std::isupper(uint8_t(before))) ||
                            bool(digit) != bool(std::isdigit(uint8_t(before)));
        if (begins && !all.back().empty()) all.emplace_back();
        if (letter || digit)
            all.back() += char(std::tolower(uint8_t(c)));
        else if (!all.back().empty())
            all.emplace_back();
        before = c;
    }
    std::erase(all, "");
    return all;
}

}  // namespace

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
    for (size_t skip = 0; skip <= name.size(); ++skip)
        if (fits(name.substr(skip), rest)) return true;
    return false;
}

Looks::Looks(const std::filesystem::path& folder) {
    for (const auto& line : linesOf(folder / "looks.txt")) {
        std::istringstream in(line);
        std::string pattern, size;
        Look look;
        in >> pattern >> look.kind >> size >> look.colour;
        std::getline(in >> std::ws, look.word);
        if (std::sscanf(size.c_str(), "%dx%d", &look.width, &look.height) != 2)
            throw std::runtime_error("no size in: " + line);
        _rows.emplace_back(pattern, look);
    }
    for (const auto& line : linesOf(folder / "words.txt")) {
        const size_t gap = line.find(' ');
        _words.emplace_back(line.substr(0, gap), line.substr(gap + 1));
    }
    std::ranges::sort(_words);
}

Look Looks::of(std::string_view name) const {
    const auto row = std::ranges::find_if(_rows, [&](const auto& row) { return fits(name, row.first); });
    if (row == _rows.end()) return {"icon", 40, 40, "", ""};
    Look look = row->second;
    if (look.word.empty()) look.word = wordsOf(name);
    if (look.word == ".") look.word.clear();
    return look;
}

std::string Looks::wordsOf(std::string_view name) const {
    const auto said = [&](std::string_view part) {
        std::string text;
        for (const auto& piece : pieces(part)) {
            const auto word = std::ranges::lower_bound(_words, piece, {}, &std::pair<std::string, std::string>::first);
            if (word == _words.end() || word->first != piece || word->second == "-") continue;
            text += (text.empty() ? "" : " ") + word->second;
        }
        return text;
    };
    const size_t feature = name.find('_');
    const std::string own = feature == name.npos ? "" : said(name.substr(feature));
    return own.empty() ? said(name.substr(0, feature)) : own;
}
