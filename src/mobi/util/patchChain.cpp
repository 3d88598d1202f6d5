/*
 * Brings stored content up to date in three steps: VersionList reads what patches there are,
 * PatchChain finds which of them follow on from the device's version, and Unpacking writes an
 * archive into the storage folder. next() is called with each version reached, slice() again and
 * again until done() or an error.
 */
#include "mobi/util/patchChain.h"

#include <algorithm>
#include <pugixml.hpp>

#include "base/xml.h"
#include "base/zip.h"
#include "com/zolt/utils/sharedObjectUtil.h"
#include "mobi/global/localConfig.h"
#include "runtime/files.h"

namespace {

constexpr size_t SLICE_ENTRIES = 50, SLICE_BYTES = 4 << 20;  // some 20 ms of work

// What the client keeps for itself is none of a patch's business.
bool isOwnFile(std::string_view path) { return path == LocalConfigState::FILE || path == SharedObjectUtil::FILE; }

}  // namespace

std::optional<VersionList> VersionList::parse(std::string_view xml) {
    const auto document = parseXml(xml);
    if (!document) return {};
    const auto root = document->document_element();
    VersionList list;
    readFields(root.child("game"), {{"version", &list.gameVersion}});
    readFields(root.child("resource"), {{"version", &list.resourceVersion}});
    if (list.gameVersion.empty()) return {};  // some other document
    // A newer game may say it otherwise; the player is then told of the game, not of his connection.
    if (list.gameVersion == LocalConfigState::gameVer && list.resourceVersion.empty()) return {};
    for (const auto& element : root.child("patchs").children()) {
        Patch& patch = list.patchs.emplace_back();
        readFields(element, {{"from", &patch.from},
                             {"to", &patch.to},
                             {"file", &patch.file},
                             {"md5", &patch.md5},
                             {"size", &patch.size}});
    }
    return list;
}

// Walks the chain once just to count it. The versions met on the way are then forgotten, or next()
// would take the real walk for a circle and end it at once.
PatchChain::PatchChain(std::vector<Patch> patchs, const std::string& version) : _patchs(std::move(patchs)) {
    for (const Patch* patch = next(version); patch; patch = next(patch->to)) ++_length;
    _reached.clear();
}

// The search runs from the back, so of several patches from one version the last listed wins. The
// version is noted first, so a patch that leads to itself ends the chain too. With 0001 to 0002
// and 0002 to 0001, starting at 0001 gives one patch, then null. The pointer leads into _patchs.
const Patch* PatchChain::next(const std::string& version) {
    _reached.insert(version);
    const auto patch =
        std::find_if(_patchs.rbegin(), _patchs.rend(), [&](const Patch& p) { return p.from == version; });
    return patch == _patchs.rend() || _reached.contains(patch->to) ? nullptr : &*patch;
}

// Counts the versions that next() was asked about: in a chain of two it is "1/2" after the first
// call and "2/2" after the second.
std::string PatchChain::counter() const { return std::to_string(_reached.size()) + "/" + std::to_string(_length); }

std::string PatchChain::newest() const {  // wherever it stands in the list
    // Versions compare as text, which agrees with their order as numbers only while all have the
    // same number of digits.
    return _patchs.empty() ? "0000" : std::ranges::max(_patchs, {}, &Patch::to).to;
}

Unpacking::Unpacking(std::vector<uint8_t> archive) : _archive(ZipArchive::open(std::move(archive))) {}

// An archive that couldn't be opened is not done, and slice() gives an error for it. An empty one
// is done from the start.
bool Unpacking::done() const { return _archive && _next == _archive->size(); }

std::error_code Unpacking::slice() {
    if (!_archive) return std::make_error_code(std::errc::io_error);
    // The percentage is renewed about a hundred times in all. Of 250 entries every second one does
    // it: entry 124 gives 125 * 100 / 250 = 50. The minimum of 1 keeps `%` from dividing by zero
    // in small archives.
    const size_t last = std::min(_next + SLICE_ENTRIES, _archive->size()),
                 step = std::max<size_t>(_archive->size() / 100, 1);
    // The bytes are checked before an entry, so a big file is still written whole and may exceed
    // the limit.
    for (size_t written = 0; _next < last && written < SLICE_BYTES; ++_next) {
        // _next stays on the entry that failed.
        if (const auto error = unpack(_next, written)) return error;
        if (_next % step == 0) _percent = static_cast<int>((_next + 1) * 100 / _archive->size());
    }
    // Writing is completed by one sync after the last entry, whose error becomes that of the last
    // slice.
    return done() ? storageFolder().sync() : std::error_code();
}

std::error_code Unpacking::unpack(size_t entry, size_t& written) const {
    const std::string& name = _archive->name(entry);
    const auto path = safePath(name);
    // Such entries are passed over without an error and add nothing to the bytes written.
    if (!path || isOwnFile(*path)) return {};
    if (name.ends_with('/') || name.ends_with('\\')) return storageFolder().makeFolder(*path);
    const auto content = _archive->read(entry);
    if (!content) return std::make_error_code(std::errc::io_error);
    written += content->size();
    return storageFolder().writeSoon(*path,
                                     std::span(reinterpret_cast<const uint8_t*>(content->data()), content->size()));
}
