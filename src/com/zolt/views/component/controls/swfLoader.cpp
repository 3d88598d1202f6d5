/*
 * Requests content by address, places it within its untrimmed frame and reports when it is there.
 * load() remembers the address and asks LoaderManager; resetContent() and notFound() take the
 * outcome and compare addresses, so an answer for an earlier request changes nothing. arrange()
 * does the scaling for both and again at each change of size.
 */
#include "com/zolt/views/component/controls/swfLoader.h"

#include "com/zolt/manager/assetRecord.h"
#include "com/zolt/manager/loaderManager.h"
#include "runtime/graphics.h"

void SWFLoader::load(std::string_view url, int mode) {
    // Asking for the address already held does nothing; clear() empties it, after which the same
    // address loads anew.
    if (url == _url) return;
    forget();
    _url = url;
    if (url.empty()) return;
    AssetRecord::asked("file", url);
    // The request holds the widget only weakly and so does not keep it alive.
    LoaderManager::loadSwf(_url, mode == GLOBAL_MODE ? ResourceMode.mode : mode,
                           {Weak<SWFLoader>(this), errorCallback, progressCallback});
}

void SWFLoader::clear() {
    _url.clear();
    forget();
}

void SWFLoader::forget() {
    if (_loaded) removeChild(_loaded);
    _loaded = {};
    _trim = {};
}

void SWFLoader::resetContent(const Ref<DisplayObject>& content, std::string_view url) {
    if (url != _url) return;  // a late answer
    forget();
    if (content) {
        _loaded = content;
        // Taken before arrange() resizes the content, so that later scaling starts from these
        // sizes and does not add up.
        _ownWidth = content->width();
        _ownHeight = content->height();
        const auto trimmed = Resources.dynamicPngData.find(_url);
        // Without a record the content counts as untrimmed: offset 0 and a frame of its own size.
        _trim = trimmed != Resources.dynamicPngData.end() ? trimmed->second
                                                          : TrimRecord{0, 0, int32_t(_ownWidth), int32_t(_ownHeight)};
        arrange();
        smoothing(_smoothing);
        if (completeCallback) completeCallback(*this);
        // The callback may have cleared this loader or given it another address, and then the
        // content must not be added.
        if (_loaded == content) addChild(content);
    }
    Event complete(event::COMPLETE);
    dispatch(complete);
}

void SWFLoader::notFound(std::string_view url) {
    // Only a widget that listens for clicks, itself or through its parent, needs an area to hit.
    const bool isPressed = listens(mouse::CLICK) || (parent() && parent()->listens(mouse::CLICK));
    if (url != _url || !isPressed) return;
    constexpr double SIDE = 64;
    const auto plate = make<Shape>();
    plate->graphics().beginFill(0x6B5537);
    plate->graphics().rect({0, 0, SIDE, SIDE});
    plate->graphics().endFill();
    forget();
    _loaded = plate;
    _ownWidth = _ownHeight = SIDE;
    _trim = {0, 0, int32_t(SIDE), int32_t(SIDE)};
    arrange();
    addChild(plate);
}

void SWFLoader::arrange() {
    if (!_loaded) return;
    // A picture 40 wide at offset 30 in a frame of 100, wanted at 200, gets factor 2: 80 wide at x
    // 60.
    const double byX = _width > 0 && _trim.sourceWidth > 0 ? _width / _trim.sourceWidth : 1;
    const double byY = _height > 0 && _trim.sourceHeight > 0 ? _height / _trim.sourceHeight : 1;
    _loaded->resize(_ownWidth * byX, _ownHeight * byY);
    _loaded->moveTo({_trim.offsetX * byX, _trim.offsetY * byY});
}

void SWFLoader::smoothing(bool on) {
    _smoothing = on;
    if (auto* bitmap = dynamic_cast<Bitmap*>(_loaded.get())) bitmap->smoothing = on;
}

void SWFLoader::width(double wanted) {
    _width = wanted;
    arrange();
}
void SWFLoader::height(double wanted) {
    _height = wanted;
    arrange();
}

Box SWFLoader::content() const {
    // Reports the frame's size and not the trimmed picture's, unless a size was set.
    const double width = _width > 0 || !_loaded ? _width : _trim.sourceWidth;
    const double height = _height > 0 || !_loaded ? _height : _trim.sourceHeight;
    return {0, 0, width, height};
}
