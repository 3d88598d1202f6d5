#pragma once
#include <cstdint>
#include <filesystem>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

// A name from a server, an archive or a table as a path below a folder of ours: "\" counts as "/". None: it could lead
// elsewhere (absolute, "..", ":", NUL) or names nothing.
std::optional<std::string> safePath(std::string_view name);

// A folder whose files are read and written whole. Every name goes through safePath().
class Folder {
public:
    explicit Folder(std::filesystem::path root) : _root(std::move(root)) {}

    bool has(std::string_view name) const;  // a file of this name
    std::optional<std::vector<uint8_t>> read(std::string_view name) const;
    std::optional<std::string> readText(std::string_view name) const;

    // The file keeps its old content until the new one stands complete. Folders on the way are made.
    std::error_code write(std::string_view name, std::span<const uint8_t> content) const;
    // Many files, which are safe only after sync(): it waits for the disk once.
    std::error_code writeSoon(std::string_view name, std::span<const uint8_t> content) const;
    std::error_code sync() const;
    std::error_code write(std::string_view name, std::string_view text) const;
    std::error_code makeFolder(std::string_view name) const;

    const std::filesystem::path& root() const { return _root; }

private:
    enum class Wait { no, yes };  // until the disk has it
    std::error_code write(std::string_view name, std::span<const uint8_t> content, Wait) const;
    std::filesystem::path _root;
};

// Assign another Folder to run on another place, as tests and the driver do.
Folder& storageFolder();      // what the client keeps: patched content, the local configuration, flags
Folder& applicationFolder();  // what ships beside the program
