#pragma once
#include <cstdint>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "runtime/packageFile.h"

// Puts an asset package together. Pieces are made from the inside out: a clip names parts that were added before it.
class PackageWriter {
public:
    using Part = uint32_t;

    Part picture(std::string_view name, int width, int height, std::vector<uint8_t> pngOrJpeg);
    Part clip(std::string_view name, ClipSymbol slotsFramesNumbers, std::vector<Part> parts);
    Part text(ClipText);
    void text(std::string_view key, std::string_view text) {
        _directory.texts.push_back({std::string(key), std::string(text)});
    }
    void include(const std::vector<uint8_t>& file);  // the symbols and the root of a package that a writer made
    void root(Part clip) { _directory.root = clip + 1; }

    std::vector<uint8_t> file() const;

private:
    Part add(package_file::Symbol);
    package_file::Directory _directory;
    std::unordered_map<std::string, Part> _named;
    std::vector<uint8_t> _pictures;
};

// The small wrapper that files of the content server stand in: their length, then the bytes.
std::vector<uint8_t> wrapped(const std::vector<uint8_t>& payload);
