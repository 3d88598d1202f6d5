/*
 * Lists the copy areas that the server reports, two to a page, and lets the player ask to enter
 * one. Each reply rebuilds _areas; fill() then sets the mark by _selectedIndex and hands the
 * entries to the cells, and showMarked() turns to the marked page. The index and the reply may
 * come in either order, as both end in fill().
 */
#include "ui/scene/worldMap/copyLayer.h"

#include "data/map.h"
#include "globals/dieWarData.h"
#include "net/serviceManager.h"
#include "util/waveUtil.h"

CopyAreaItem::CopyAreaItem(ButtonLock& entering) {
    stretched("panel_noticeBg", {15, 15, 16, 16}, {0, 0, 214, 44});
    _mark = picture("worldmap_copyMark", {2, 12});
    _name = text({.at = {22, 4}, .width = 120, .height = 19, .size = 12, .bold = true});
    _reached = text({.at = {22, 23}, .width = 120, .color = 0xd8c8a0, .size = 11});
    // The lock is the layer's and is shared by its cells, so this reference relies on the layer
    // outliving them.
    entering.add(*button({.at = {142, 8}, .word = "worldmap_wordEnter"}, [this, &entering] {
        send(CG_InDieWarMapMessage{.mapId = _mapId}, wholeRun(), {.until = entering.off()});
    }));
}

void CopyAreaItem::update(const Entry& area) {
    _mapId = area.mapId;
    _mark->visible = area.isMarked;
    const auto* const map = mapData().find(area.mapId);
    _name->mytext(map ? map->name : "");
    if (!map) return _reached->text("");
    _reached->text("Đợt " + std::to_string(WaveUtil::placeOnMap(area.mapId, area.waveId)) + "/" +
                   std::to_string(map->waveIds.size()));
}

CopyLayer::CopyLayer() {
    stretched("worldmap_waveBar", {15, 15, 16, 16}, {0, 0, 230, 147});
    text({.at = {10, 7}, .color = 0xffd800, .size = 13, .bold = true})->text("Phụ bản");
    _orders = text({.at = {120, 8}, .width = 100, .size = 11, .align = "right"});
    const CellGrid grid{
        .rows = 2, .step = {0, 47}, .pager = Point{46, 93}, .pagerLook = {.scaleBtn = 0.8}, .pagerOnlyIfNeeded = true};
    _cells = put(make<PagedCells<CopyAreaItem>>(grid, [this] { return make<CopyAreaItem>(_entering); }), {8, 28});
}

void CopyLayer::selectedIndex(int index) {
    // Choosing the same chapter again leaves the page where the player has turned it.
    if (std::exchange(_selectedIndex, index) == index) return;
    fill();
    showMarked();
}

void CopyLayer::update(const GC_DieWarListMessage& reply) {
    // Must be read before the list is rebuilt. clear() keeps _areas, so a return to the scene
    // doesn't count as the first reply.
    const bool isFirst = _areas.empty();
    DieWarData.orderNum = reply.orderNum;
    _orders->text("Lượt: " + std::to_string(reply.orderNum));
    _areas.clear();
    for (const auto& [mapId, waveId] : reply.areas) _areas.push_back({mapId, waveId});
    fill();
    if (isFirst) showMarked();  // from then on he stays where he has turned to
}

void CopyLayer::clear() {
    _orders->text("");
    for (const auto& cell : _cells->cells) cell->removeFromParent();  // their page stays
}

void CopyLayer::fill() {
    // An index of -1 equals no i, so then nothing is marked.
    for (size_t i = 0; i < _areas.size(); ++i) _areas[i].isMarked = int(i) == _selectedIndex;
    _cells->show(_areas, Refill::samePage);
}

void CopyLayer::showMarked() {
    if (_selectedIndex >= 0 && _selectedIndex < int(_areas.size())) _cells->reveal(size_t(_selectedIndex));
}
