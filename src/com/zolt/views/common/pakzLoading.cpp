/*
 * Downloads one data package, unpacks it into a ZipArchive and hands that to the caller. load()
 * opens the window and starts fetch(); arrived() then either delivers the archive or plans another
 * fetch through later(). Requests and pauses all hang on _run, and _url holds the address that the
 * next request uses.
 */
#include "com/zolt/views/common/pakzLoading.h"

#include "base/clock.h"
#include "base/digest.h"
#include "base/lang.h"
#include "base/zip.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/tween.h"
#include "com/zolt/views/common/loadingWindow.h"
#include "globals/gameConfig.h"
#include "mobi/util/assetUtil.h"

namespace {

constexpr double PAUSE = 1;  // seconds
// These count repeats, not requests: the first three requests go to the caller's address, the
// fourth and fifth to the common one.
constexpr int OWN_TRIES = 2, ALL_TRIES = 4;

class MapWindow final : public LoadingWindow {
    void background() override {
        const auto map = make<Bitmap>(ResourceManager::getBitmapData("map_mapBg"));
        map->width(Global.GAME_WIDTH());
        map->height(Global.GAME_HEIGHT);
        addChild(map);
    }
};

// In ENCRYPT mode the zip lies inside a compressed and encrypted wrapper, so the order is decrypt,
// inflate, open. Null tells arrived() that the package is unusable.
std::shared_ptr<const ZipArchive> open(http::Bytes file) {
    if (ResourceMode.mode == ResourceModeState::ENCRYPT) {
        const auto unwrapped = AssetUtil::decryptData(std::move(file));
        auto package = unwrapped ? inflated(unwrapped->payload) : std::nullopt;
        if (!package) return nullptr;
        file = std::move(*package);
    }
    return ZipArchive::open(std::move(file));
}

}  // namespace

PakzLoading::PakzLoading() : _window(make<MapWindow>()) {}
PakzLoading::~PakzLoading() = default;

void PakzLoading::load(std::string url, Opened opened) {
    _url = std::move(url);
    _opened = std::move(opened);
    _window->text(getString("initIng"));
    _window->progress(0, 1);
    _window->open();
    fetch(Global.version);
}

void PakzLoading::fetch(const std::string& version) {
    // The version's digest is the query, so a new version has a new address and an older cached
    // copy does not answer for it.
    http::get(
        _url + "?" + md5(version), _run, [this](http::Answer answer) { arrived(std::move(answer)); },
        [this](double loaded, double total) { _window->progress(loaded, total); });
}

void PakzLoading::arrived(http::Answer answer) {
    if (!answer.ok()) return failed(answer.error);
    if (const auto package = open(std::move(answer.body))) {
        _window->close();
        // _opened is emptied before it runs, so a load() made from inside the callback keeps its
        // own callback.
        return std::exchange(_opened, {})(package);
    }
    // A cache on the way may hold the damaged copy, so the next question is a new one.
    later([this] { fetch(Global.version + std::to_string(static_cast<int>(randomNumber() * 1001))); });
}

void PakzLoading::failed(const std::string& reason) {
    if (_failures == ALL_TRIES) return _window->text("找不到数据包，可能网络阻塞引起的。" + reason);
    // Failures one and two leave the address alone, the third and fourth set the common one, and
    // the fifth ends above with the message.
    if (++_failures > OWN_TRIES) _url = GameConfig.resourcePreUrl + FILE;
    later([this] { fetch(Global.version); });
}

// By the clock: the game's own frame does not run yet.
void PakzLoading::later(Call call) { tween(_run, *_window, PAUSE, {.end = std::move(call)}); }
