#pragma once
#include <string_view>

#include "com/zolt/global/resources.h"

// Pictures and clips by symbol name. What is missing is no error: null, or an object that shows nothing. A translated
// copy brings its symbols under the prefix "vn_", and they come first; what the client named itself and ships with
// comes last.
class ResourceManager {
public:
    static Ref<Picture> getBitmapData(std::string_view symbol);
    static Ref<Bitmap> getBitmap(std::string_view symbol);
    static Ref<Container> getBitmapObject(std::string_view symbol);
    static Ref<Picture> getCloneBitmapData(std::string_view symbol);  // on opaque white
    static bool isExistBitmapData(std::string_view symbol);
    static bool isOwn(std::string_view symbol);  // a picture that only the client itself brings
    static void addBitmapDataToCache(std::string_view symbol, Ref<Picture>);

    static Ref<Clip> getMovieClip(std::string_view symbol, std::string_view domain = "");  // a new one each time
    static std::shared_ptr<const ClipSymbol> clipSymbol(std::string_view symbol);  // what its clips are made from
    static Ref<Picture> getBitmapDataByDomain(std::string_view symbol, std::string_view domain = "");
    static bool isDomainExist(std::string_view domain) { return Resources.domainCache.contains(domain); }
    static bool hasDefinition(std::string_view symbol, std::string_view domain = "");
    static bool isExistAsset(std::string_view path);  // fetched as an asset package
};
