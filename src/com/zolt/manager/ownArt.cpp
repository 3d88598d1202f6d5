/*
 * Reads the client's own package on the first call and keeps it. If the file is missing or
 * unreadable, the fault is reported and an empty package takes its place.
 */
#include "com/zolt/manager/ownArt.h"

#include "base/fault.h"
#include "runtime/files.h"

namespace {

std::shared_ptr<const Package> shipped() {
    std::string error = "missing";
    if (auto file = applicationFolder().read("assets/own.pkg"))
        if (auto package = Package::read(std::move(*file), error)) return package;
    reportFault("assets/own.pkg: " + error);
    return std::make_shared<const Package>();
}

}  // namespace

// Returns the static pointer itself, so assigning through it replaces the package for every later
// caller.
std::shared_ptr<const Package>& ownArt() {
    static auto package = shipped();
    return package;
}
