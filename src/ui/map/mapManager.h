#pragma once
#include "base/life.h"
#include "net/message/homeMap.h"
#include "ui/map/grid.h"
#include "vo/heroVo.h"

// The map on the battlefield.
struct CurrentMapState {
    const MapTemplateData* mapData = nullptr;  // the latest with a row; null after one that should have but hasn't
    Grid grid;                                 // the lord's ways on it
    bool hadInitHero = false;                  // its heroes need not wait for the server
    int scene = 0;  // whose towers and heroes stand on it, as MAIN for the player's home; 0: a friend's, or none yet

    std::string_view spaceKey() const { return mapData ? std::string_view(mapData->spaceImage) : "1"; }
};
inline CurrentMapState CurrentMap;

// What a placement's request carries: by the answer the player may look at another map. One without a request is about
// the map that he looks at.
struct PlacedOn {
    const MapTemplateData* map = CurrentMap.mapData;
};

// Lays a map out on the battlefield: towers, picture, free build cells, the lord's ways, heroes. Who stands where from
// then on is kept in placement.h.
namespace MapManager {

void loadTowers(Life&, const MapBean&, Call loaded);  // towers show only once their packages are in

void updateMyHomeMap(const MapBean&);
void updateDungeon(const MapBean&, int difficulty);  // from 1 to 4
void updateDieWarMap(const MapBean&);
void updateHidePassMap(const MapBean&);
void updateDuplicateWarMap(const MapBean&);

struct Manned {  // a tower that comes with its hero
    int towerId = 0;
    GridPoint cell{};
    HeroRef hero{};
};
void updateFriendHomeMap(const MapBean&, const std::vector<Manned>&);  // whose towers stand in the map already
void updateSixMap(int mapId, const std::vector<Manned>&);
void updateParadeMap(int siteId, const std::vector<Manned>&);

void showTitle(const MapTemplateData&, int waveId);  // in the label of the map
void initNpcWalk();  // the lord and the townspeople go about, unless a battle is to begin
bool mayPlace();     // towers and free cells answer the player's clicks
void clear();

}  // namespace MapManager

struct MapTitle {                  // what the label of the map says, see GameEvent::MAP_CHANGED
    int wave = 0, difficulty = 0;  // one of them; 0 also for a wave that the map does not know
    std::string des, name;
};
