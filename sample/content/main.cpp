// Makes the content of the sample world, which the sample services then offer:
//   sample_content SOURCES OUT
// SOURCES is this repository's sample folder. OUT gets data.zip, and a chain of patches made of everything in
// OUT/files. With --check in place of OUT it fails where two features say different things of one text or row.
#include <algorithm>
#include <iostream>

#include "languages.h"
#include "package/makeZip.h"
#include "package/stamp.h"
#include "runtime/files.h"
#include "tables.h"

namespace {

constexpr size_t PATCHES = 3;

std::vector<std::string> filesBelow(const std::filesystem::path& folder) {
    std::vector<std::string> names;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        if (entry.is_regular_file()) names.push_back(entry.path().lexically_relative(folder));
    std::ranges::sort(names);
    return names;
}

void write(const Folder& folder, const std::string& name, const std::vector<uint8_t>& content) {
    if (folder.read(name) == content) return;  // what is made of it need not be made again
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

void make(const std::filesystem::path& sources, const std::filesystem::path& out) {
    const Folder content(out / "content"), application(out / "application"), files(out / "files");
    const Stamp ofSources(out / "content.stamp",
                          {"/proc/self/exe", sources / "tables", sources / "texts", sources / "settings.xml"});
    if (!ofSources.isCurrent()) {
        auto [tables, clashes] = writtenTables(sources / "tables");
        write(application, "settings.xml", Folder(sources).read("settings.xml").value());
        write(content, "data.zip", makeZip(withMadeUp(std::move(tables))));
        write(files, "VN.pkg", languagePackage(sources / "texts", clashes));
        for (const auto& clash : clashes) std::cerr << "sample content: " << clash << "\n";
        ofSources.keep();
    }
    const Stamp ofFiles(out / "patches.stamp", {files.root()});
    if (ofFiles.isCurrent()) return;
    makePatches(files, content);
    ofFiles.keep();
}

int check(const std::filesystem::path& sources) {
    auto [tables, clashes] = writtenTables(sources / "tables");
    languagePackage(sources / "texts", clashes);
    std::ranges::copy(misread(tables), std::back_inserter(clashes));
    for (const auto& clash : clashes) std::cerr << clash << "\n";
    return clashes.empty() ? 0 : 1;
}

}  // namespace

int main(int count, char** arguments) try {
    if (count != 3) {
        std::cerr << "sample_content SOURCES OUT\nsample_content SOURCES --check\n";
        return 2;
    }
    if (arguments[2] == std::string_view("--check")) return check(arguments[1]);
    make(arguments[1], arguments[2]);
    return 0;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
