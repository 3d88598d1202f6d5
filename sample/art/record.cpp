#include "record.h"

#include <cstdio>
#include <fstream>
#include <set>

#include "runtime/files.h"
#include "wishes.h"

namespace {

constexpr std::string_view DIVIDER = "# Recorded by scripts/art:";

bool isRemark(const ArtRow& row) { return row.kind == "size" || row.kind == "use"; }  // a name has one of each
std::string keyOf(const ArtRow& row) { return isRemark(row) ? row.kind + " " + row.name : row.line(); }

// Of two sizes the larger is drawn, and a button that is ever written on is blank.
int weight(const ArtRow& row) {
    int width = 0, height = 0;
    return std::sscanf(row.rest.c_str(), "%dx%d", &width, &height) == 2 ? width * height : int(row.rest.size());
}

std::map<std::string, ArtRow> worthKeeping(const std::vector<ArtRow>& asked) {
    std::map<std::string, ArtRow> rows;
    for (const auto& row : asked) {
        if (row.kind == "text" || (row.kind == "file" && !Wishes::isArt(row.name))) continue;
        ArtRow& kept = rows.emplace(keyOf(row), row).first->second;
        if (weight(row) > weight(kept)) kept = row;
    }
    return rows;
}

}  // namespace

size_t keepRecord(const std::filesystem::path& art, const std::string& feature, const std::vector<ArtRow>& asked) {
    const std::string file = feature + ".txt";
    auto fresh = worthKeeping(asked);
    for (const auto& row : allRows(art)) {
        const auto known = fresh.find(keyOf(row));
        if (known == fresh.end()) continue;
        const bool hasChanged =
            row.kind == "size" ? row.rest != known->second.rest : weight(known->second) > weight(row);
        if (row.file != file || !hasChanged) fresh.erase(known);
    }
    if (fresh.empty()) return 0;

    std::string byHand;
    std::map<std::string, ArtRow> recorded = fresh;
    std::ifstream in(art / "features" / file);
    for (std::string line; std::getline(in, line);) {
        if (const ArtRow row = ArtRow::of(line); row.isRecorded())
            recorded.emplace(keyOf(row), row);
        else if (line != DIVIDER)
            byHand += line + "\n";
    }
    while (byHand.ends_with("\n\n") || byHand == "\n") byHand.pop_back();
    std::string text = byHand + (byHand.empty() ? "" : "\n") + std::string(DIVIDER) + "\n";
    for (const auto& [key, row] : recorded) text += row.line() + "\n";
    if (const auto error = Folder(art / "features").write(file, text)) throw std::system_error(error, file);
    return fresh.size();
}

std::vector<std::string> faultsOf(const std::vector<ArtRow>& asked, const Looks& looks) {
    std::set<std::string> faults;
    for (const auto& row : asked) {
        if (row.kind == "text") faults.insert("no text in sample/texts for the key " + row.name);
        if (row.kind != "picture") continue;
        if (const Look look = looks.of(row.name); look.lacksWords)
            faults.insert("no words for this " + look.kind + ": word " + std::string(stateless(row.name)));
    }
    return {faults.begin(), faults.end()};
}
