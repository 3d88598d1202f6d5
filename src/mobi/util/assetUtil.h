#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "com/zolt/global/resources.h"

// Files of the resource folder, as the patches left them in storage or as the content server sends them.
namespace AssetUtil {

std::optional<std::vector<uint8_t>> loadFile(std::string_view path);

// Takes a file out of its wrapper. None: it is shorter than it says.
struct Unwrapped {
    std::vector<uint8_t> payload{};
    std::optional<TrimRecord> trim{};
};
std::optional<Unwrapped> decryptData(std::vector<uint8_t>);

}  // namespace AssetUtil

// What a file turned out to be: a picture or a package.
struct LoadedFile {
    std::vector<uint8_t> bytes{};  // where nothing but the bytes was asked for
    std::shared_ptr<const Package> package{};
    Ref<Picture> picture{};
    explicit operator bool() const { return package || picture; }
};
LoadedFile openContent(std::string_view path,
                       std::vector<uint8_t> payload);  // a package's symbols are known from then on
