#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>

#include "runtime/clip.h"
#include "runtime/picture.h"

// A loaded asset package: symbols by name, and a root that may itself be a display tree. Data only, never code; pixels
// are decoded when first shown. The file is bounded in every count, size and path.
class Package {
public:
    static std::shared_ptr<const Package> read(std::span<const uint8_t> file, std::string& error);  // null: damaged

    Ref<Picture> picture(std::string_view symbol) const;  // null: no such picture
    Ref<Clip> clip(std::string_view symbol) const;        // a new one each time; null: no such clip
    const std::string* text(std::string_view key) const;
    bool has(std::string_view symbol) const;
    std::vector<std::string> symbols() const;
    const std::map<std::string, std::string, std::less<>>& texts() const;
    Ref<Clip> root() const;  // null: the package is a dictionary alone

private:
    friend class PackageReader;
    struct Content;
    std::shared_ptr<const Content> _content;
};
