/*
 * Collects the names that the client asks for and appends them to a file on request. The set drops
 * repeats and sorts the lines.
 */
#include "com/zolt/manager/assetRecord.h"

#include <fstream>
#include <optional>
#include <set>

#include "base/lang.h"

namespace {

// Empty until start is called, which is what makes asked and addTo do nothing.
std::optional<std::set<std::string>> lines;

}  // namespace

void AssetRecord::start() {
    lines.emplace();
    LangManager.missing = [](std::string_view key) { asked("text", key); };
}

void AssetRecord::asked(std::string_view kind, std::string_view name, std::string_view domain) {
    if (!lines || name.empty()) return;
    std::string line = std::string(kind) + " ";
    // A space separates the fields of a line, so "big door" is written as "big%20door".
    for (const char c : name) line += c == ' ' ? "%20" : std::string(1, c);
    if (!domain.empty()) line += " " + std::string(domain);
    lines->insert(std::move(line));
}

void AssetRecord::addTo(const std::filesystem::path& file) {
    if (!lines) return;
    std::string all;
    for (const auto& line : *lines) all += line + "\n";
    std::ofstream(file, std::ios::app) << all;  // in one piece: several drivers may share the file
}
