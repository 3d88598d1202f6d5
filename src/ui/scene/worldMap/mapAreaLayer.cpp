/*
 * Places the map buttons of one chapter, lets the player page through the chapters he has reached,
 * and shows the visiting heroes above them. update() sets the pager from UserData, fills the
 * chapter and then chooses the player's map; paging only refills. Each refill replaces the
 * TabGroup, so its two callbacks are set anew, and a choice leaves through _chosen.
 */
#include "ui/scene/worldMap/mapAreaLayer.h"

#include "com/zolt/global/global.h"
#include "globals/userData.h"

namespace {

struct Place {
    int mapId;
    const WorldMapTemplateData& look;
};

// While the first map is being won, its parts stand for it.
std::vector<Place> placesOf(int chapter) {
    std::vector<Place> places;
    if (UserData.maxMapId == 1) {
        // A part's id is raised above GUIDE_MAP where it isn't already, so 3 becomes GUIDE_MAP +
        // 3; chapterOf() then puts it in chapter 1.
        for (const auto& part : guideworldMapData())  // the table may also name them by their map
            places.push_back({part.id > GUIDE_MAP ? part.id : GUIDE_MAP + part.id, part});
        return places;
    }
    for (const auto& map : worldMapData())
        if (chapterOf(map.id) == chapter) places.push_back({map.id, map});
    return places;
}

int chapters() {  // that the player has reached
    int last = 0;
    for (const auto& map : worldMapData()) last = std::max(last, chapterOf(map.id));
    return std::min(last, UserData.sectionIndex());
}

// A part of the first map is current if it holds the player's wave, as curMapId names only the
// whole map; other maps go by their id.
bool isCurrent(int mapId) {
    const auto* const map = mapData().find(mapId);
    if (mapId <= GUIDE_MAP || !map) return mapId == UserData.curMapId;
    return std::ranges::find(map->waveIds, UserData.curWaveId) != map->waveIds.end();
}

}  // namespace

MapAreaLayer::MapAreaLayer(std::function<void(int)> chosen) : _chosen(std::move(chosen)) {
    addChild(_places);
    addChild(_visitors);
    _chapters =
        put(make<PageButton>([this](int chapter) { showChapter(chapter); }), {Global.GAME_WIDTH() / 2.0 - 35, 420});
}

void MapAreaLayer::update() {
    // The inner max keeps the upper bound at 1 or more, as clamp() needs ordered bounds.
    const int current = std::clamp(UserData.curMapId, 1, std::max(1, UserData.maxMapId));
    _chapters->set(std::min(chapterOf(current), chapters()), chapters());
    _chapters->visible = chapters() > 1;
    _selectedMapId = 0;
    // Fills _maps, so the search below must follow it.
    showChapter(_chapters->curNum());
    const auto& maps = _maps.all();
    const auto here = std::ranges::find_if(maps, [](const auto& map) { return isCurrent(map->id); });
    if (!maps.empty()) _maps.choose(here == maps.end() ? 0 : int(here - maps.begin()));
}

void MapAreaLayer::showChapter(int chapter) {
    _places->removeChildren();
    _maps = {};
    _maps.gate = [this](int index) { return _maps.all().at(size_t(index))->isReached; };
    _maps.chosen = [this](int index) {
        _selectedMapId = _maps.all().at(size_t(index))->id;
        _chosen(_selectedMapId);
    };
    for (const auto& [mapId, look] : placesOf(chapter)) {
        const auto map = _maps.add(make<ButtonMap>(mapId, look));
        // Keeps the choice visible when the player pages away and back.
        map->selected(mapId == _selectedMapId);
        _places->addChild(map);
    }
}

void MapAreaLayer::updataHero(const std::vector<GC_VisitHero_ListMessage::Visitor>& visitors) {
    _visitors->removeChildren();
    for (const auto& visitor : visitors)
        if (const auto* const hero = heroVisitData().find(visitor.heroCode))
            _visitors->addChild(make<HeroVisitItem>(*hero, visitor.leftSeconds));
}

void MapAreaLayer::removePopMenu(const DisplayObject* clicked) {
    // The casts hold because updataHero() alone fills _visitors. A null click closes each menu.
    for (const auto& visitor : _visitors->children())
        if (!clicked || !static_cast<HeroVisitItem&>(*visitor).contains(*clicked))
            static_cast<HeroVisitItem&>(*visitor).closeMenu();
}

void MapAreaLayer::clear() {
    _places->removeChildren();
    _visitors->removeChildren();
    _maps = {};
}
