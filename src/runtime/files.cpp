/*
 * Reads and writes whole files below one folder. Every name first passes safePath(), and a refused
 * name gives no content, false or invalid_argument before the disk is touched. A write goes to a
 * part file beside the target, which is then renamed over it, so a reader finds either the old
 * content or the new. write() also waits for the disk, while writeSoon() leaves that to a later
 * sync(). Both clear part files of dead processes from a folder before their first write there.
 */
#include "runtime/files.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>
#include <fcntl.h>
#include <signal.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <fstream>
#include <mutex>
#include <set>

namespace {

// A stream can fail without setting errno. EIO then stands in, because a code of 0 would read as
// success.
std::error_code lastError() { return {errno ? errno : EIO, std::generic_category()}; }

std::filesystem::path userData() {
    // A relative XDG_DATA_HOME is passed over, as it would depend on the working folder.
    if (const char* chosen = std::getenv("XDG_DATA_HOME"); chosen && *chosen == '/') return chosen;
    const char* home = std::getenv("HOME");
    return std::filesystem::path(home ? home : ".") / ".local/share";
}

std::filesystem::path besideProgram() {
    char* base = SDL_GetBasePath();
    const std::filesystem::path path = base ? base : ".";
    // The path holds its own copy by now, so SDL's buffer can go. SDL_free() accepts null.
    SDL_free(base);
    return path;
}

// Waits until a file, or the names in a folder, are on the disk.
std::error_code flush(const std::filesystem::path& path) {
    // Reading rights are enough for fsync(), and a folder can't be opened for writing at all.
    const int handle = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (handle < 0) return lastError();
    const bool failed = fsync(handle) != 0 && errno != EINVAL;  // some file systems don't know how
    const std::error_code error = failed ? lastError() : std::error_code();
    close(handle);
    return error;
}

// Nobody else's ending: the player also saves files where his browser keeps half-loaded ones.
constexpr const char* UNFINISHED = ".kmv8-part";

// A file in the making bears the number of its process: two clients may write to one storage at once.
std::filesystem::path unfinished(const std::filesystem::path& target) {
    // Process 41 writes "a.txt" as "a.txt.41.kmv8-part". It lies in the target's own folder
    // because rename() can't cross file systems.
    return target.string() + "." + std::to_string(getpid()) + UNFINISHED;
}
bool isLeftOver(const std::filesystem::path& file) {  // by a process that was killed
    if (file.extension() != UNFINISHED) return false;
    // The stem of "a.txt.41.kmv8-part" is "a.txt.41", whose extension ".41" gives 41 once the dot
    // is skipped.
    const std::string owner = file.stem().extension();
    const pid_t process = owner.empty() ? 0 : std::atoi(owner.c_str() + 1);
    // Signal 0 only asks whether the process exists. EPERM means it lives under another user, so
    // only ESRCH counts. Numbers of 0 or less must not reach kill(), where they mean whole groups;
    // such files count as left over.
    return process <= 0 || (kill(process, 0) && errno == ESRCH);
}
bool isFirstIn(const std::filesystem::path& folder) {  // several threads may write at once
    static std::mutex guard;
    static std::set<std::filesystem::path> known;
    const std::lock_guard lock(guard);
    return known.insert(folder).second;
}
void tidyOnce(const std::filesystem::path& folder) {
    if (!isFirstIn(folder)) return;
    std::error_code error;
    // Gathered first and removed afterwards, so that the folder doesn't change under its iterator.
    std::vector<std::filesystem::path> leftOver;
    for (std::filesystem::directory_iterator file(folder, error), end; !error && file != end; file.increment(error))
        if (isLeftOver(*file)) leftOver.push_back(*file);
    for (const auto& file : leftOver) std::filesystem::remove(file, error);
}

template <class Content>
std::optional<Content> readWhole(const std::filesystem::path& path) {
    std::error_code error;
    if (!std::filesystem::is_regular_file(path, error)) return {};
    std::ifstream file(path, std::ios::binary | std::ios::ate);
    if (!file) return {};
    // The file was opened at its end, so the position is its size.
    Content content(static_cast<size_t>(file.tellg()), {});
    file.seekg(0);
    file.read(reinterpret_cast<char*>(content.data()), static_cast<std::streamsize>(content.size()));
    // Fewer bytes than expected set the fail bit: the caller gets nothing rather than a file cut
    // short.
    if (!file) return {};
    return content;
}

}  // namespace

std::optional<std::string> safePath(std::string_view name) {
    // The length is given because a NUL would otherwise end the list of characters.
    if (name.find_first_of(std::string_view(":\0", 2)) != name.npos) return {};
    std::string path(name);
    std::ranges::replace(path, '\\', '/');
    if (path.starts_with('/')) return {};
    std::string safe;
    // "a\.\b//c" becomes "a/b/c". A ".." is refused even where it would stay inside, as in
    // "a/../b".
    for (size_t from = 0; from < path.size();) {
        const size_t end = std::min(path.find('/', from), path.size());
        const std::string part = path.substr(from, end - from);
        from = end + 1;
        if (part == "..") return {};
        if (part.empty() || part == ".") continue;
        safe += (safe.empty() ? "" : "/") + part;
    }
    if (safe.empty()) return {};
    return safe;
}

bool Folder::has(std::string_view name) const {
    const auto path = safePath(name);
    std::error_code error;
    return path && std::filesystem::is_regular_file(_root / *path, error);
}

std::optional<std::vector<uint8_t>> Folder::read(std::string_view name) const {
    const auto path = safePath(name);
    return path ? readWhole<std::vector<uint8_t>>(_root / *path) : std::nullopt;
}

std::optional<std::string> Folder::readText(std::string_view name) const {
    const auto path = safePath(name);
    return path ? readWhole<std::string>(_root / *path) : std::nullopt;
}

std::error_code Folder::write(std::string_view name, std::span<const uint8_t> content) const {
    return write(name, content, Wait::yes);
}
std::error_code Folder::writeSoon(std::string_view name, std::span<const uint8_t> content) const {
    return write(name, content, Wait::no);
}

std::error_code Folder::write(std::string_view name, std::span<const uint8_t> content, Wait wait) const {
    const auto path = safePath(name);
    if (!path) return std::make_error_code(std::errc::invalid_argument);
    const std::filesystem::path target = _root / *path, part = unfinished(target);
    std::error_code error;
    std::filesystem::create_directories(target.parent_path(), error);
    if (error) return error;
    tidyOnce(target.parent_path());

    // Otherwise a failing stream could report an error left by some earlier call.
    errno = 0;
    std::ofstream file(part, std::ios::binary | std::ios::trunc);
    file.write(reinterpret_cast<const char*>(content.data()), static_cast<std::streamsize>(content.size()));
    // Closing writes out what is still buffered, so the stream's state is asked only after it.
    file.close();
    if (!file) error = lastError();
    // The content must reach the disk before the rename does, or a power cut could leave the new
    // name on incomplete content.
    if (!error && wait == Wait::yes) error = flush(part);
    if (!error) std::filesystem::rename(part, target, error);
    // The rename is a change to the folder, which needs a flush of its own.
    if (!error && wait == Wait::yes) error = flush(target.parent_path());
    if (error) {
        std::error_code ignored;
        std::filesystem::remove(part, ignored);
    }
    return error;
}

std::error_code Folder::write(std::string_view name, std::string_view text) const {
    return write(name, std::span(reinterpret_cast<const uint8_t*>(text.data()), text.size()));
}

std::error_code Folder::sync() const {
    // syncfs() covers the whole file system that holds the root, so one handle serves for many
    // files.
    const int handle = open(_root.c_str(), O_RDONLY | O_CLOEXEC);
    if (handle < 0) return lastError();
    const std::error_code error = syncfs(handle) ? lastError() : std::error_code();
    close(handle);
    return error;
}

std::error_code Folder::makeFolder(std::string_view name) const {
    const auto path = safePath(name);
    if (!path) return std::make_error_code(std::errc::invalid_argument);
    std::error_code error;
    std::filesystem::create_directories(_root / *path, error);
    return error;
}

Folder& storageFolder() {
    // Built on the first call: later changes to the environment don't move it.
    static Folder folder(userData() / "nivelco.kmv8");
    return folder;
}

Folder& applicationFolder() {
    static Folder folder(besideProgram());
    return folder;
}
