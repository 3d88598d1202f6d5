/*
 * Keeps the list of items that want ticks and calls them frame by frame. An item is listed with a
 * token of its own life, so ending that life is enough to take it off, and the dead entry is swept
 * out at the next tick.
 */
#include "ui/scene/soldierBattle/renderManager.h"

#include <utility>

#include "com/zolt/frame.h"

void RenderManager::addToRenderList(IRenderAble& item) {
    // Ends an earlier listing, so that an item added twice still gets one tick at a time.
    item.rendered.end();
    _items.emplace_back(item.rendered.token(), &item);
}

void RenderManager::removeAll() {
    for (const auto& [listed, item] : std::exchange(_items, {}))
        if (listed) item->rendered.end();
}

void RenderManager::startRender() {
    stopRender();
    for (int ticks = speedUp ? 2 : 1; ticks > 0; --ticks) everyFrame(_rendering, [this] { tick(); });
}

void RenderManager::tick() {
    std::erase_if(_items, [](const auto& item) { return !item.first; });
    // Walks a copy, because an update may add items. The token is tested again here since one item
    // can end another within the same tick.
    for (const auto& [listed, item] : std::vector(_items))
        if (listed) item->upDate();
}

void DelayCall::upDate() {
    if (--_ticks > 0) return;
    // Both the listing and the call are given up before the call runs, so that it may set this
    // delay anew.
    rendered.end();
    if (const Call call = std::exchange(_call, {})) call();
}
