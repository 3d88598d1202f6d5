/*
 * Merges what a driver asked for into a feature's file, and lists what somebody still has to
 * write. keepRecord sifts the asked rows, drops those that a file already has, refuses names that
 * look misspelt and only then writes the file anew: other lines first, recorded rows sorted below
 * the divider. keyOf decides throughout which rows count as the same. faultsOf stands apart and
 * changes no file.
 */
#include "record.h"

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <numeric>
#include <set>

#include "runtime/files.h"
#include "wishes.h"

namespace {

constexpr std::string_view DIVIDER = "# Recorded by scripts/art:";

bool isRemark(const ArtRow& row) { return row.kind == "size" || row.kind == "use"; }  // a name has one of each
// Without the rest in the key, two sizes of one name meet in the map and can be compared. Other
// rows are the same only if the whole line is.
std::string keyOf(const ArtRow& row) { return isRemark(row) ? row.kind + " " + row.name : row.line(); }

// Of two sizes the larger is drawn, and a button that is ever written on is blank.
int weight(const ArtRow& row) {
    int width = 0, height = 0;
    // "120x40" weighs 4800. A rest that is no size weighs its length, so a longer one beats an
    // empty one.
    return std::sscanf(row.rest.c_str(), "%dx%d", &width, &height) == 2 ? width * height : int(row.rest.size());
}

std::map<std::string, ArtRow> worthKeeping(const std::vector<ArtRow>& asked) {
    std::map<std::string, ArtRow> rows;
    for (const auto& row : asked) {
        if (row.kind == "text" || (row.kind == "file" && !Wishes::isArt(row.name))) continue;
        // emplace gives back the row that is already there, so of equal weights the first stays.
        ArtRow& kept = rows.emplace(keyOf(row), row).first->second;
        if (weight(row) > weight(kept)) kept = row;
    }
    return rows;
}

std::vector<std::string> wordsOf(std::string_view name) {  // of "farm_wordBuy2": farm, word, Buy
    std::vector<std::string> words;
    bool isInside = false;
    for (const char c : name) {
        const bool isLetter = std::isalpha(static_cast<unsigned char>(c));
        // Inside a run of letters a capital starts a word only after a small one, so "VIPShop"
        // stays whole. isInside is true only once there is a word, which back() needs.
        if (isLetter && (!isInside || (std::isupper(c) && std::islower(words.back().back())))) words.emplace_back();
        if (isLetter) words.back() += c;
        isInside = isLetter;
    }
    return words;
}

size_t lettersBetween(const std::string& one, const std::string& other) {  // changed, added or left out
    std::vector<size_t> row(other.size() + 1);
    std::iota(row.begin(), row.end(), size_t(0));
    for (const char c : one) {
        // One row of the edit distance table, overwritten in place: before holds the value up and
        // to the left, which would be lost otherwise. "Reward" and "Rewrad" are 2 apart.
        size_t before = row[0]++;
        for (size_t i = 0; i < other.size(); ++i) {
            const size_t changed = before + (c != other[i]);
            before = row[i + 1];
            row[i + 1] = std::min({changed, before + 1, row[i] + 1});
        }
    }
    return row.back();
}

// One word of the two differs by a letter or two. Short ones do so rightly: "up" and "on".
bool isNearly(std::string_view one, std::string_view other) {
    constexpr size_t SHORT = 4, SLIPS = 2;
    auto left = wordsOf(one), right = wordsOf(other);
    if (left.size() != right.size()) return false;
    const auto [first, second] = std::ranges::mismatch(left, right);
    // wordsOf drops digits, so "page1" and "page2" have the same words and pass as different
    // names, not as a slip.
    if (first == left.end() || !std::equal(first + 1, left.end(), second + 1)) return false;
    return std::min(first->size(), second->size()) >= SHORT && lettersBetween(*first, *second) <= SLIPS;
}

void refuseMisspelt(const std::map<std::string, ArtRow>& fresh, const std::vector<ArtRow>& known,
                    const std::string& file) {
    for (const auto& [key, row] : fresh)
        for (const auto& other : known)
            if (row.kind == "picture" && other.kind == "picture" && other.file == file &&
                isNearly(row.name, other.name))
                throw std::runtime_error("is " + row.name + " misspelt? There is " + other.name +
                                         ". If it is right, write \"picture " + row.name + "\" at the top of " + file);
}

}  // namespace

size_t keepRecord(const std::filesystem::path& art, const std::string& feature, const std::vector<ArtRow>& asked) {
    const std::string file = feature + ".txt";
    auto fresh = worthKeeping(asked);
    const auto rows = allRows(art);
    for (const auto& row : rows) {
        const auto known = fresh.find(keyOf(row));
        if (known == fresh.end()) continue;
        // In this feature's own file a size gives way to any other, even a smaller one, and a use
        // only to a heavier one. A row in another file, asked.txt and own.txt included, always
        // wins.
        const bool hasChanged =
            row.kind == "size" ? row.rest != known->second.rest : weight(known->second) > weight(row);
        if (row.file != file || !hasChanged) fresh.erase(known);
    }
    if (fresh.empty()) return 0;
    // Throws before anything is written. A picture row put in by hand is among the known rows, so
    // it has left fresh by now and isn't questioned.
    refuseMisspelt(fresh, rows, file);

    std::string byHand;
    // The fresh rows are in first and emplace doesn't overwrite, so they replace old lines with
    // the same key.
    std::map<std::string, ArtRow> recorded = fresh;
    std::ifstream in(art / "features" / file);
    for (std::string line; std::getline(in, line);) {
        if (const ArtRow row = ArtRow::of(line); row.isRecorded())
            recorded.emplace(keyOf(row), row);
        else if (line != DIVIDER)
            byHand += line + "\n";
    }
    while (byHand.ends_with("\n\n") || byHand == "\n") byHand.pop_back();
    // Blank lines at the end of byHand are gone by now; otherwise each run would add one more.
    std::string text = byHand + (byHand.empty() ? "" : "\n") + std::string(DIVIDER) + "\n";
    for (const auto& [key, row] : recorded) text += row.line() + "\n";
    if (const auto error = Folder(art / "features").write(file, text)) throw std::system_error(error, file);
    return fresh.size();
}

std::vector<std::string> faultsOf(const std::vector<ArtRow>& asked, const Looks& looks) {
    // A set, so a fault that several rows share is told once.
    std::set<std::string> faults;
    for (const auto& row : asked) {
        if (row.kind == "text") faults.insert("no text in sample/texts for the key " + row.name);
        if (row.kind != "picture") continue;
        if (const Look look = looks.of(row.name); look.lacksWords)
            faults.insert("no words for this " + look.kind + ": word " + std::string(stateless(row.name)));
    }
    return {faults.begin(), faults.end()};
}
