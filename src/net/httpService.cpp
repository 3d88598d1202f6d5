/*
 * Posts frames to the game server through a fixed set of loaders. A frame waits in `_dataItems`
 * until an entry of `_netQueue` is free; when its answer comes, the loader takes the next frame
 * before `_onComplete` hears of the finished one.
 */
#include "net/httpService.h"

#include <algorithm>
#include <utility>

#include "globals/gameConfig.h"

void HTTPService::send(Bytes frame) {
    _dataItems.push_back(std::move(frame));
    doLoad();
}

void HTTPService::sendOnly(Bytes frame) { http::post(GameConfig.serverUrl, std::move(frame), _posts, {}); }

bool HTTPService::isIdle() const {
    return _dataItems.empty() && std::ranges::all_of(_netQueue, [](const Bytes& frame) { return frame.empty(); });
}

void HTTPService::doLoad() {
    // An empty entry means a free loader. A frame must therefore not be empty, or its loader would
    // look free while still posting.
    const auto loader = std::ranges::find(_netQueue, Bytes{});
    if (loader == _netQueue.end() || _dataItems.empty()) return;
    *loader = std::move(_dataItems.front());
    _dataItems.pop_front();
    http::post(GameConfig.serverUrl, *loader, _posts,
               [this, loader](const http::Answer& answer) { complete(*loader, answer); });
}

void HTTPService::complete(Bytes& loader, const http::Answer& answer) {
    const Bytes frame = std::exchange(loader, {});  // idle again: the same may be asked anew while this is handled
    doLoad();
    _onComplete(frame, answer);
}
