/*
 * Runs one order at a time: load() fetches the bytes by web request or from storage, arrived()
 * decrypts and opens them, and finish() reports the result. Both ways of fetching end in the same
 * two methods, and a failure is passed on as empty content. _order stays in place until finish(),
 * since the steps between read the address from it.
 */
#include "com/zolt/views/component/controls/gameLoader.h"

#include "base/clock.h"
#include "com/zolt/utils/gameUtil.h"
#include "globals/platformParam.h"
#include "mobi/util/damagedContent.h"
#include "runtime/http.h"
#include "runtime/outside.h"

void GameLoader::load(Order order) {
    // An order refused here is dropped without a call to its complete.
    if (!_idle || order.url.empty()) return;
    _order = std::move(order);
    _idle = false;
    _start = clockMilliseconds();
    if (PlatformParam.device == PlatformParamState::D_WEB) {
        http::get(
            GameUtil::versioned(_order.url), _run,
            [this](http::Answer answer) {
                if (answer.ok())
                    arrived(std::move(answer.body));
                else
                    finish({});
            },
            _order.progress);
        return;
    }
    fromOutside(_run.token(), [this] {
        auto file = AssetUtil::loadFile(_order.url);
        if (file)
            arrived(std::move(*file));
        else
            finish({});
    });
}

bool GameLoader::isTimeout() const { return clockMilliseconds() - _start >= timeout; }

void GameLoader::arrived(std::vector<uint8_t> bytes) {
    if (_order.resourceMode == ResourceModeState::ENCRYPT) {
        auto file = AssetUtil::decryptData(std::move(bytes));
        if (!file) return finish({});
        // Stored under the address without its version, which is the key SWFLoader looks up.
        if (file->trim) Resources.dynamicPngData.insert_or_assign(_order.url, *file->trim);
        bytes = std::move(file->payload);
    }
    const LoadedFile content = openContent(_order.url, std::move(bytes));
    // emplace leaves a picture that is already cached under this address in place.
    if (cache && content.picture) Resources.loadCache.emplace(_order.url, content.picture);
    finish(content);
}

void GameLoader::finish(const LoadedFile& content) {
    // The loader must be idle before complete runs, or a load() from there would be refused.
    stop();
    if (!content) DamagedContent::failedToLoad(_order.url);
    const auto complete = std::move(_order.complete);  // which may give this loader its next order
    if (complete) complete(content);
}
