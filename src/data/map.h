#pragma once
#include "base/point.h"
#include "data/table.h"

struct GridPoint {  // column and row: of build cells on a map, of half cells on a path
    int x = 0, y = 0;
    friend auto operator<=>(const GridPoint&, const GridPoint&) = default;
};
std::vector<GridPoint> gridPoints(std::string_view text);  // "3,7|4,7"; "" gives none

Point plainPoint(std::string_view text, char separator);   // "500|300" as it stands
Point scaledPoint(std::string_view text, char separator);  // in pixels, the x stretched to the screen

struct MapTemplateData {
    int id = 0;
    std::string name, imgKey;
    std::vector<int> waveIds, pathIds;
    std::vector<GridPoint> mapSpace;  // build cells
    std::string des;
    Point endPoint;  // the base
    std::string spaceImage = "1", monsterDomainType = "1", movie;
    int levelLimit = 0, hasOpened = 0;
    std::string protagonistWalkingPath;
    std::vector<GridPoint> startPointArr;  // the same text as points
};
struct PathTemplateData {
    int id = 0, mapId = 0;
    std::vector<GridPoint> path;
};
struct WorldMapTemplateData {
    int id = 0;
    std::string name, image, des;
    Point position;
};

constexpr int GUIDE_MAP = 100000;  // added to the ids of the opening chapter's maps
const Table<MapTemplateData>& mapData();
const Table<PathTemplateData>& pathData();
const Table<WorldMapTemplateData>& worldMapData();
const Table<WorldMapTemplateData>& guideworldMapData();
