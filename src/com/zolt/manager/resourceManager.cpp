/*
 * Looks up pictures and clips by symbol name, first in the shared tables of Resources and then in
 * the art from ownArt(). getBitmapData stores what it finds among the loaded symbols in
 * Resources.pictures, and getCloneBitmapData builds on it and fills Resources.clones, so later
 * calls are answered from there. The lookups that take a domain use it as a gate: they test
 * whether the domain is loaded, then search one symbol table common to all domains. Own art is
 * asked without that test.
 */
#include "com/zolt/manager/resourceManager.h"

#include "base/debugLog.h"
#include "com/zolt/manager/assetRecord.h"
#include "com/zolt/manager/ownArt.h"

namespace {

const Package::Symbol* defined(std::string_view symbol) {
    const auto known = Resources.symbols.find(symbol);
    return known == Resources.symbols.end() ? nullptr : &known->second;
}
Ref<Picture> picture(const Package::Symbol* symbol) {
    const auto* picture = symbol ? std::get_if<Ref<Picture>>(symbol) : nullptr;
    return picture ? *picture : nullptr;
}
Ref<Clip> clip(std::string_view name) {
    const auto* symbol = defined(name);
    const auto* clip = symbol ? std::get_if<std::shared_ptr<const ClipSymbol>>(symbol) : nullptr;
    return clip ? make<Clip>(*clip) : nullptr;
}
// Checks the plain name, without the "vn_" prefix. A picture put in by addBitmapDataToCache counts
// as brought too.
bool isBrought(std::string_view symbol) {
    return Resources.dictionary.contains(symbol) || Resources.pictures.contains(symbol);
}
std::string translated(std::string_view symbol) { return "vn_" + std::string(symbol); }

template <class Art>
Ref<Art> logged(Ref<Art> found, const std::string& kind, std::string_view symbol, std::string_view domain = "") {
    if (!found && !symbol.empty())
        debugLog("no " + kind + ": " + std::string(symbol) + (domain.empty() ? "" : " in ") + std::string(domain));
    return found;
}

}  // namespace

Ref<Picture> ResourceManager::getBitmapData(std::string_view symbol) {
    if (const auto known = Resources.pictures.find(symbol); known != Resources.pictures.end()) return known->second;
    AssetRecord::asked("picture", symbol);
    // For "door" this tries "vn_door" and then "door". Either way the result is stored under
    // "door", so the next call finds it at the top. A name whose symbol is not a picture gives
    // null here, and the loop goes on.
    for (const auto& name : {translated(symbol), std::string(symbol)}) {
        if (!Resources.dictionary.contains(name)) continue;
        if (auto found = picture(defined(name))) return Resources.pictures.emplace(symbol, found).first->second;
    }
    return logged(ownArt()->picture(symbol), "picture", symbol);  // not settled: the content's may still come
}

Ref<Bitmap> ResourceManager::getBitmap(std::string_view symbol) { return make<Bitmap>(getBitmapData(symbol)); }

Ref<Container> ResourceManager::getBitmapObject(std::string_view symbol) {
    auto object = make<Container>();
    object->addChild(getBitmap(symbol));
    return object;
}

Ref<Picture> ResourceManager::getCloneBitmapData(std::string_view symbol) {
    if (const auto known = Resources.clones.find(symbol); known != Resources.clones.end()) return known->second;
    const auto original = getBitmapData(symbol);
    // Nothing is stored for a missing original, so a later call can still succeed once the picture
    // has come.
    if (!original) return {};
    const auto onWhite = [original] {
        Pixels pixels = original->pixels();
        for (uint32_t& pixel : pixels.argb) {  // premultiplied, so the white behind fills up what is missing
            const uint32_t white = 255 - (pixel >> 24);
            // A premultiplied channel is at most its alpha, so no byte carries into the next.
            // 0x80402010 has alpha 128, white is 127 (0x7F), and the sum is 0xFFBF9F8F.
            pixel += white * 0x01010101u;
        }
        return pixels;
    };
    const auto clone = make<Picture>(original->width(), original->height(), onWhite);
    return Resources.clones.emplace(symbol, clone).first->second;
}

bool ResourceManager::isExistBitmapData(std::string_view symbol) {
    return isBrought(symbol) || ownArt()->picture(symbol);
}

bool ResourceManager::isOwn(std::string_view symbol) { return !isBrought(symbol) && ownArt()->picture(symbol); }

void ResourceManager::addBitmapDataToCache(std::string_view symbol, Ref<Picture> picture) {
    // Replaces an earlier entry. From then on getBitmapData returns this picture without looking
    // at the symbols.
    Resources.pictures.insert_or_assign(std::string(symbol), std::move(picture));
}

Ref<Clip> ResourceManager::getMovieClip(std::string_view symbol, std::string_view domain) {
    AssetRecord::asked("clip", symbol, domain);
    if (Resources.domainCacheVN.contains(domain))
        if (auto found = clip(translated(symbol))) return found;
    // Either of these two domains may stand in for the other: a clip asked for in "pvpHero" is
    // also found when just "pvpSkill" is loaded. Other domains are their own twin, so the second
    // test changes nothing for them.
    const std::string_view twin = domain == "pvpHero" ? "pvpSkill" : domain == "pvpSkill" ? "pvpHero" : domain;
    const auto found = isDomainExist(domain) || isDomainExist(twin) ? clip(symbol) : nullptr;
    return logged(found ? found : ownArt()->clip(symbol), "clip", symbol, domain);
}

Ref<Picture> ResourceManager::getBitmapDataByDomain(std::string_view symbol, std::string_view domain) {
    AssetRecord::asked("picture", symbol, domain);
    const auto found = isDomainExist(domain) ? picture(defined(symbol)) : nullptr;
    return logged(found ? found : ownArt()->picture(symbol), "picture", symbol, domain);
}

bool ResourceManager::hasDefinition(std::string_view symbol, std::string_view domain) {
    return (isDomainExist(domain) && defined(symbol)) || ownArt()->symbols().contains(symbol);
}

std::shared_ptr<const ClipSymbol> ResourceManager::clipSymbol(std::string_view name) {
    // as_const gives both addresses the same pointer type, which the braced list needs. An entry
    // that is no clip does not end the search; own art is still tried.
    for (const auto* const symbols : {&std::as_const(Resources.symbols), &ownArt()->symbols()})
        if (const auto known = symbols->find(name); known != symbols->end())
            if (const auto* const clip = std::get_if<std::shared_ptr<const ClipSymbol>>(&known->second)) return *clip;
    return nullptr;
}

bool ResourceManager::isExistAsset(std::string_view path) {
    return Resources.urlCache.contains(std::string(path) + "_2");
}
