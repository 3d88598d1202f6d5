#include "languages.h"

#include <fstream>
#include <map>
#include <stdexcept>

#include "package/packageWriter.h"

std::vector<uint8_t> languagePackage(const std::filesystem::path& folder) {
    std::map<std::string, std::string> texts;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        std::ifstream file(entry.path());
        for (std::string line; std::getline(file, line);) {
            const size_t equals = line.find('=');
            if (line.empty() || line.starts_with('#') || equals == line.npos) continue;
            const std::string key = line.substr(0, equals);
            std::string text = line.substr(equals + 1);
            for (size_t at = 0; (at = text.find("\\n", at)) != text.npos; ++at) text.replace(at, 2, "\n");
            const auto [known, added] = texts.emplace(key, text);
            if (!added && known->second != text) throw std::runtime_error("Two texts for the key " + key);
        }
    }
    PackageWriter package;
    for (const auto& [key, text] : texts) package.text(key, text);
    return wrapped(package.file());
}
