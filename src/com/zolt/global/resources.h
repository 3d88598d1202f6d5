#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/package.h"

// Where a trimmed picture lies in the frame that it was cut from.
struct TrimRecord {
    int32_t offsetX = 0, offsetY = 0, sourceWidth = 0, sourceHeight = 0;
};

// All that packages and pictures brought. It only grows: nothing is let go before the program ends.
//
// All packages share one space of names, in which a name keeps its first meaning. A domain is a name that somebody
// registered for a package; a symbol is found under any registered one.
struct ResourcesState {
    template <class Value>
    using ByName = std::map<std::string, Value, std::less<>>;
    using Names = std::set<std::string, std::less<>>;

    ByName<Package::Symbol> symbols;
    Names dictionary;                       // the symbols of merged asset packages, which pictures are looked up among
    ByName<Ref<Picture>> pictures, clones;  // what ResourceManager has settled; the second: on white
    Names domainCache, domainCacheVN;       // the second: names registered again, by a translated copy
    ByName<Ref<Picture>> loadCache;         // pictures by their path
    ByName<TrimRecord> dynamicPngData;
    Names merged;    // asset files whose symbols or picture are in
    Names urlCache;  // what a queue has fetched: path, "_", request type
    std::vector<std::string> filterNoVersion;
    ByName<std::string> versionDic;

    ByName<std::shared_ptr<const Package>> packages;  // by path, so that no file is read twice

    // Whoever loads a package does this first, however the package is then used.
    void define(std::string_view path, const std::shared_ptr<const Package>&);
    void addToAssetResources(const Package&);
    void addToDomain(std::string_view name);
    void addToCacheResources(std::string_view path, const Ref<Picture>&);
    void addVersionConfig(std::string_view lines);
};
inline ResourcesState Resources;
