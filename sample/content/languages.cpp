/*
 * Merges the "key=text" lines of a folder's files into one map and writes it as a wrapped package.
 * The files pass through a sorted set, so which of two texts counts as the first depends on the
 * paths and not on how the directory lists them. A second map keeps the file that first gave each
 * key, which the clash messages name.
 */
#include "languages.h"

#include <fstream>
#include <map>
#include <set>

#include "package/packageWriter.h"

std::vector<uint8_t> languagePackage(const std::filesystem::path& folder, std::vector<std::string>& clashes) {
    std::map<std::string, std::string> texts, sources;
    for (const auto& path : std::set<std::filesystem::path>(std::filesystem::directory_iterator(folder), {})) {
        std::ifstream file(path);
        for (std::string line; std::getline(file, line);) {
            const size_t equals = line.find('=');
            if (line.empty() || line.starts_with('#') || equals == line.npos) continue;
            const std::string key = line.substr(0, equals);
            std::string text = line.substr(equals + 1);
            for (size_t at = 0; (at = text.find("\\n", at)) != text.npos; ++at) text.replace(at, 2, "\n");
            const std::string name = path.filename(), first = sources.emplace(key, name).first->second;
            if (texts.emplace(key, text).first->second != text)
                clashes.push_back("two texts for the key " + key + ": in " + first + " and in " + name);
        }
    }
    PackageWriter package;
    for (const auto& [key, text] : texts) package.text(key, text);
    return wrapped(package.file());
}
