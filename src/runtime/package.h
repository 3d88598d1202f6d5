#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "runtime/clip.h"
#include "runtime/picture.h"

// A loaded asset package: symbols by name, texts by key, and a root that may itself be a display tree. Data only, never
// code; pictures stay files until they are first shown. A damaged or hostile file is refused as a whole.
class Package {
public:
    using Symbol = std::variant<Ref<Picture>, std::shared_ptr<const ClipSymbol>>;

    static std::shared_ptr<const Package> read(std::vector<uint8_t> file, std::string& error);  // null: damaged
    static bool marks(const std::vector<uint8_t>& file);  // whether it claims to be a package

    const std::map<std::string, Symbol, std::less<>>& symbols() const { return _symbols; }
    const std::map<std::string, std::string, std::less<>>& texts() const { return _texts; }

    Ref<Picture> picture(std::string_view symbol) const;  // null: no such picture
    Ref<Clip> clip(std::string_view symbol) const;        // a new one each time; null: no such clip
    Ref<Clip> root() const;  // a new one each time; null: the package is a dictionary alone

private:
    friend class PackageReader;
    std::map<std::string, Symbol, std::less<>> _symbols;
    std::map<std::string, std::string, std::less<>> _texts;
    std::shared_ptr<const ClipSymbol> _root;
};
