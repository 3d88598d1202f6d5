/*
 * Reads files from storage, takes off their wrapper (a length, the payload, sometimes a trim
 * record) and turns the payload into a picture or a package. Packages are registered under their
 * path, so opening the same path again gives the one already read.
 */
#include "mobi/util/assetUtil.h"

#include "runtime/files.h"

namespace {

// Highest byte first: 0, 0, 1, 2 gives 258. The caller makes sure that four bytes follow.
int32_t readInt(const std::vector<uint8_t>& bytes, size_t at) {
    return static_cast<int32_t>(uint32_t(bytes[at]) << 24 | uint32_t(bytes[at + 1]) << 16 |
                                uint32_t(bytes[at + 2]) << 8 | bytes[at + 3]);
}

}  // namespace

std::optional<std::vector<uint8_t>> AssetUtil::loadFile(std::string_view path) { return storageFolder().read(path); }

std::optional<AssetUtil::Unwrapped> AssetUtil::decryptData(std::vector<uint8_t> bytes) {
    constexpr size_t LENGTH = 4, TRIM = 16;
    if (bytes.size() < LENGTH) return {};
    const int32_t length = readInt(bytes, 0);
    // Subtracting from the size, which is at least LENGTH here, can't overflow as a sum might. Of
    // ten bytes, a length of 6 passes and 7 doesn't.
    if (length < 0 || size_t(length) > bytes.size() - LENGTH) return {};
    const size_t end = LENGTH + size_t(length);
    Unwrapped file;
    // Fewer than 16 bytes behind the payload are no error; the file just has no trim record.
    if (bytes.size() - end >= TRIM)
        file.trim = {readInt(bytes, end), readInt(bytes, end + 4), readInt(bytes, end + 8), readInt(bytes, end + 12)};
    // The tail goes first, since `end` counts from the front of the whole file.
    bytes.resize(end);
    bytes.erase(bytes.begin(), bytes.begin() + LENGTH);
    file.payload = std::move(bytes);
    return file;
}

LoadedFile openContent(std::string_view path, std::vector<uint8_t> payload) {
    // For a known path the payload is not even looked at.
    if (const auto known = Resources.packages.find(path); known != Resources.packages.end())
        return {.package = known->second};
    LoadedFile file;
    if (!Package::marks(payload)) {
        file.picture = Picture::fromFile(std::move(payload));
        return file;
    }
    std::string error;
    file.package = Package::read(std::move(payload), error);
    // A package that can't be read is not registered, so a later try reads it afresh.
    if (file.package) Resources.define(path, file.package);
    return file;
}
