/*
 * Fills the tables that all loaded content shares. They differ in what a repeated name does:
 * packages and symbols keep the first entry, while cached pictures and versions take the latest.
 */
#include "com/zolt/global/resources.h"

#include "com/zolt/resource/resourcePath.h"

void ResourcesState::define(std::string_view path, const std::shared_ptr<const Package>& package) {
    packages.emplace(path, package);
    for (const auto& [name, symbol] : package->symbols()) symbols.try_emplace(name, symbol);
}

void ResourcesState::addToAssetResources(const Package& package) {
    for (const auto& [name, symbol] : package.symbols()) dictionary.insert(name);
}

void ResourcesState::addToDomain(std::string_view name) {
    // The first registration goes into domainCache, a second one of the same name into
    // domainCacheVN; further ones change nothing.
    if (!domainCache.emplace(name).second) domainCacheVN.emplace(name);
}

void ResourcesState::addToCacheResources(std::string_view path, const Ref<Picture>& picture) {
    if (!path.empty() && picture) loadCache.insert_or_assign(std::string(path), picture);
}

// "map/1.jpg=1-9-2:3:4" says that map/1.jpg has the version 1234. The first malformed line ends the list.
void ResourcesState::addVersionConfig(std::string_view lines) {
    while (true) {
        const size_t end = lines.find('\n');
        const std::string_view line = lines.substr(0, end);
        const size_t equals = line.find('=');
        // A missing separator is passed along as npos down to the check below, so an empty line,
        // such as the one after a final newline, ends the list too.
        const size_t first = equals == line.npos ? equals : line.find('-', equals);
        const size_t second = first == line.npos ? first : line.find('-', first + 1);
        if (second == line.npos) return;
        // Without a further dash the length comes out huge, and substr cuts it to the rest of the
        // line.
        std::string last(line.substr(second + 1, line.find('-', second + 1) - second - 1));
        for (int i = 0; i < 2; ++i)
            if (const size_t colon = last.find(':'); colon != last.npos) last.erase(colon, 1);
        // The part between the two dashes is dropped. The key carries the resource path in front,
        // so lookups need the full address.
        versionDic.insert_or_assign(ResourcePath.resourcePath + std::string(line.substr(0, equals)),
                                    std::string(line.substr(equals + 1, first - equals - 1)) + last);
        if (end == lines.npos) return;
        lines.remove_prefix(end + 1);
    }
}
