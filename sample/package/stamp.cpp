/*
 * Boils the sizes and times of the inputs, and the names inside folders, down to one MD5 digest,
 * and compares it with the one in the stamp file. The constructor takes the digest, so keep()
 * stores the state from before the work. An input that changes meanwhile therefore makes the next
 * stamp differ.
 */
#include "package/stamp.h"

#include <sys/stat.h>

#include "base/digest.h"
#include "runtime/files.h"

namespace {

std::string stateOf(const std::filesystem::path& file) {
    // Starts as zeros, so a missing input counts as size 0 and time 0, and the digest changes once
    // it appears.
    struct stat facts {};
    stat(file.c_str(), &facts);
    return " " + std::to_string(facts.st_size) + " " + std::to_string(facts.st_mtim.tv_sec) + "." +
           std::to_string(facts.st_mtim.tv_nsec) + "\n";
}

}  // namespace

Stamp::Stamp(std::filesystem::path file, const std::vector<std::filesystem::path>& inputs) : _file(std::move(file)) {
    std::string all;
    for (const auto& input : inputs) {
        all += stateOf(input);
        if (!std::filesystem::is_directory(input)) continue;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(input))
            all += entry.path().lexically_relative(input).string() + stateOf(entry.path());
    }
    _now = md5(all);
}

bool Stamp::isCurrent() const { return Folder(_file.parent_path()).readText(_file.filename().string()) == _now; }

void Stamp::keep() const {
    if (const auto error = Folder(_file.parent_path()).write(_file.filename().string(), _now))
        throw std::system_error(error, _file);
}
