/*
 * Keeps named values in a map in memory, mirrored in an XML file. The first access reads the file,
 * each write changes the map and then writes the whole file anew, and forgetting drops the map but
 * leaves the file.
 */
#include "com/zolt/utils/sharedObjectUtil.h"

#include <pugixml.hpp>

#include <map>
#include <optional>
#include <string>

#include "base/number.h"
#include "base/xml.h"
#include "runtime/files.h"

namespace {

using Flags = std::map<std::string, std::string, std::less<>>;
std::optional<Flags> loaded;

Flags& flags() {
    if (loaded) return *loaded;
    // The empty map is set before reading, so a file that is missing or can't be parsed counts as
    // loaded too.
    loaded.emplace();
    if (const auto document = parseXml(storageFolder().readText(SharedObjectUtil::FILE).value_or("")))
        for (const auto& flag : document->document_element().children("flag"))
            (*loaded)[flag.attribute("key").value()] = xmlText(flag);
    return *loaded;
}

void store(std::string_view key, std::string value) {
    // flags() loads first, so values already in the file survive its being rewritten.
    flags().insert_or_assign(std::string(key), std::move(value));
    std::string text = "<flags>\n";
    for (const auto& [name, flag] : flags()) text += "\t<flag key=\"" + xmlEscaped(name) + "\">" + flag + "</flag>\n";
    storageFolder().write(SharedObjectUtil::FILE, text + "</flags>\n");
}

}  // namespace

bool SharedObjectUtil::hasKey(std::string_view key) { return flags().contains(key); }

int32_t SharedObjectUtil::read(std::string_view key) {
    const auto found = flags().find(key);
    if (found == flags().end()) return 0;
    return found->second == "true" ? 1 : toInt(found->second);
}

void SharedObjectUtil::write(std::string_view key, bool value) { store(key, value ? "true" : "false"); }
void SharedObjectUtil::write(std::string_view key, int32_t value) { store(key, std::to_string(value)); }
void SharedObjectUtil::forget() { loaded.reset(); }
