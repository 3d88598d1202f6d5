// Makes the content of the sample world, which the sample services then offer:
//   sample_content SOURCES OUT
// SOURCES is this repository's sample folder. OUT gets data.zip, and a chain of patches made of everything in
// OUT/files.
#include <algorithm>
#include <iostream>

#include "base/zip.h"
#include "languages.h"
#include "runtime/files.h"
#include "tables.h"

namespace {

constexpr size_t PATCHES = 3;

std::vector<std::string> filesBelow(const std::filesystem::path& folder) {
    std::vector<std::string> names;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        if (entry.is_regular_file()) names.push_back(std::filesystem::relative(entry.path(), folder));
    std::ranges::sort(names);
    return names;
}

void write(const Folder& folder, const std::string& name, const std::vector<uint8_t>& content) {
    if (const auto error = folder.write(name, content)) throw std::system_error(error, name);
}

void makePatches(const Folder& files, const Folder& content) {
    const auto names = filesBelow(files.root());
    for (size_t patch = 0; patch < PATCHES; ++patch) {
        std::vector<std::pair<std::string, std::string>> entries;
        for (size_t i = patch; i < names.size(); i += PATCHES)
            entries.emplace_back(names[i], files.readText(names[i]).value());
        write(content, "patch/000" + std::to_string(patch) + ".zip", makeZip(entries));
    }
}

}  // namespace

int main(int count, char** arguments) try {
    if (count != 3) {
        std::cerr << "sample_content SOURCES OUT\n";
        return 2;
    }
    const std::filesystem::path sources = arguments[1];
    const std::filesystem::path out = arguments[2];
    const Folder content(out / "content"), application(out / "application"), files(out / "files");
    write(application, "settings.xml", Folder(sources).read("settings.xml").value());
    write(content, "data.zip", makeZip(sampleTables(sources / "tables")));
    write(files, "VN.pkg", languagePackage(sources / "texts"));
    makePatches(files, content);
    return 0;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
