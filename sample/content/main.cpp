// Makes the content of the sample world, which the sample services then offer:
//   sample_content SOURCES OUT
// SOURCES is this repository's sample folder. OUT/content gets data.zip, and a chain of patches made of everything in
// OUT/files. What somebody has put into SOURCES/own takes the place of both. With --check in place of OUT it fails
// where two features say different things of one text or row.
//   sample_content DATA.ZIP OUT.ZIP full|bare|long
// writes the tables as another server may have them.
#include <algorithm>
#include <array>
#include <iostream>
#include <map>
#include <set>

#include "base/zip.h"
#include "languages.h"
#include "otherTables.h"
#include "package/makeZip.h"
#include "package/stamp.h"
#include "runtime/files.h"
#include "tables.h"

namespace {

constexpr size_t PATCHES = 3;
constexpr std::string_view TABLES = "data.zip";

std::set<std::string> filesBelow(const std::filesystem::path& folder) {
    std::set<std::string> names;
    if (std::filesystem::is_directory(folder))
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (entry.is_regular_file()) names.insert(entry.path().lexically_relative(folder));
    return names;
}

void write(const Folder& folder, std::string_view name, const std::vector<uint8_t>& content) {
    if (folder.read(name) == content) return;  // what is made of it need not be made again
    if (const auto error = folder.write(name, content)) throw std::system_error(error, std::string(name));
}

void makePatches(const Folder& files, const Folder& own, const Folder& content) {
    auto names = filesBelow(files.root());
    names.merge(filesBelow(own.root()));
    names.erase(std::string(TABLES));
    std::array<std::vector<std::pair<std::string, std::string>>, PATCHES> patches;
    for (size_t next = 0; const auto& name : names)
        patches[next++ % PATCHES].emplace_back(name, (own.has(name) ? own : files).readText(name).value());
    for (size_t i = 0; i < PATCHES; ++i) write(content, "patch/000" + std::to_string(i) + ".zip", makeZip(patches[i]));
}

void make(const std::filesystem::path& sources, const std::filesystem::path& out) {
    const Folder content(out / "content"), files(out / "files"), own(sources / "own");
    const Stamp ofSources(out / "content.stamp",
                          {"/proc/self/exe", sources / "tables", sources / "texts", own.root() / TABLES});
    if (!ofSources.isCurrent()) {
        auto [tables, clashes] = writtenTables(sources / "tables");
        const auto ownTables = own.read(TABLES);
        write(content, TABLES, ownTables ? *ownTables : makeZip(withMadeUp(std::move(tables))));
        write(files, "VN.pkg", languagePackage(sources / "texts", clashes));
        for (const auto& clash : clashes) std::cerr << "sample content: " << clash << "\n";
        ofSources.keep();
    }
    const Stamp ofFiles(out / "patches.stamp", {files.root(), own.root()});
    if (ofFiles.isCurrent()) return;
    makePatches(files, own, content);
    ofFiles.keep();
}

int check(const std::filesystem::path& sources) {
    auto [tables, clashes] = writtenTables(sources / "tables");
    languagePackage(sources / "texts", clashes);
    std::ranges::copy(misread(tables), std::back_inserter(clashes));
    for (const auto& clash : clashes) std::cerr << clash << "\n";
    return clashes.empty() ? 0 : 1;
}

void makeOther(const std::filesystem::path& from, const std::filesystem::path& to, std::string_view extent) {
    static const std::map<std::string_view, Extent> extents{
        {"full", Extent::full}, {"bare", Extent::bare}, {"long", Extent::longNames}};
    const auto tables = ZipArchive::open(Folder(from.parent_path()).read(from.filename().string()).value());
    write(Folder(to.parent_path()), to.filename().string(), makeZip(otherTables(*tables, extents.at(extent))));
}

}  // namespace

int main(int count, char** arguments) try {
    if (count == 4) {
        makeOther(arguments[1], arguments[2], arguments[3]);
        return 0;
    }
    if (count != 3) {
        std::cerr << "sample_content SOURCES OUT\nsample_content SOURCES --check\n"
                     "sample_content DATA.ZIP OUT.ZIP full|bare|long\n";
        return 2;
    }
    if (arguments[2] == std::string_view("--check")) return check(arguments[1]);
    make(arguments[1], arguments[2]);
    return 0;
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
