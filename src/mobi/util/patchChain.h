#pragma once
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

class ZipArchive;

struct Patch {
    std::string from, to;  // patch versions, four digits each
    std::string file, md5, size;
};

// What the content server offers: `resourceVersion.xml`.
struct VersionList {
    std::string gameVersion, resourceVersion;
    std::vector<Patch> patchs;
    static std::optional<VersionList> parse(std::string_view xml);  // none: damaged, or without its version
};

// The way from the version that the device holds to the newest one.
class PatchChain {
public:
    PatchChain(std::vector<Patch>, const std::string& version);

    // The patch that applies to a version. Null ends the chain, also where it would lead back to where it came from.
    const Patch* next(const std::string& version);
    std::string counter() const;  // "1/7": which of all that lead to the newest version
    std::string newest() const;

private:
    std::vector<Patch> _patchs;
    int _length = 0;
    std::set<std::string> _reached;
};

// Unpacks a patch into the storage folder a slice at a time, so that the picture goes on meanwhile.
class Unpacking {
public:
    explicit Unpacking(std::vector<uint8_t> archive);

    std::error_code slice();  // an error ends it
    bool done() const;
    int percent() const { return _percent; }

private:
    std::error_code unpack(size_t entry, size_t& written) const;
    std::shared_ptr<const ZipArchive> _archive;
    size_t _next = 0;
    int _percent = 0;
};
