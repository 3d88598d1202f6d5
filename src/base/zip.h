#pragma once
#include <cstddef>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// A ZIP archive held in memory. Entries keep the archive's order, and a name may stand in it twice.
class ZipArchive {
public:
    static std::shared_ptr<ZipArchive> open(std::vector<uint8_t> bytes);  // null: damaged
    ~ZipArchive();

    size_t size() const { return _names.size(); }
    const std::string& name(size_t entry) const { return _names[entry]; }
    std::optional<std::string> read(size_t entry) const;           // none: damaged, or larger than the limit
    std::optional<std::string> read(std::string_view name) const;  // the first entry of exactly this name

    static constexpr uint64_t LARGEST_ENTRY = uint64_t(512) << 20;

private:
    struct Open;
    ZipArchive() = default;
    std::unique_ptr<Open> _open;
    std::vector<std::string> _names;
};

// A zlib or gzip stream; none: damaged, empty, or larger than the limit of an entry.
std::optional<std::vector<uint8_t>> inflated(const std::vector<uint8_t>&);
