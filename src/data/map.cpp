/*
 * Loads maps, paths and world maps, and turns the coordinate text in their cells into points. The
 * readers call the point functions defined further down, which other readers can use too. Ordinary
 * and guide maps share one table, while the two sets of world maps stay apart.
 */
#include "data/map.h"

#include "base/launch.h"
#include "base/number.h"

namespace {

Table<MapTemplateData> maps;
Table<PathTemplateData> paths;
Table<WorldMapTemplateData> worldMaps, guideWorldMaps;

int readMap(const Row& row, MapTemplateData& d) {
    row(0, d.id, d.waveIds, d.imgKey, d.pathIds);
    d.mapSpace = gridPoints(row.text(4));
    row(5, d.name, d.des);
    d.endPoint = scaledPoint(row.text(7), '|');
    row(8, d.spaceImage, d.monsterDomainType, d.movie, d.hasOpened, d.levelLimit, d.protagonistWalkingPath);
    // Needs the read above, which has just set protagonistWalkingPath.
    d.startPointArr = gridPoints(d.protagonistWalkingPath);
    return d.id;
}

int readWorldMap(const Row& row, WorldMapTemplateData& d) {
    row(0, d.id, d.name, d.image, d.des);
    d.position = scaledPoint(row.text(4), ',');
    return d.id;
}

const TableFile mapFile("app_mapSite.csv", maps, readMap);
const TableFile guideMapFile("app_guidemapSite.csv", maps, [](const Row& row, MapTemplateData& d) {
    // Both files fill maps, so the offset keeps their ids apart: 3 becomes 100003. It is written
    // back to d.id as well, so that record and key agree. Ordinary ids must stay below GUIDE_MAP.
    return d.id = toInt(double(GUIDE_MAP) + readMap(row, d));
});
const TableFile pathFile("app_mapPath.csv", paths, [](const Row& row, PathTemplateData& d) {
    row(0, d.id, d.mapId);
    d.path = gridPoints(row.text(2));
    return d.id;
});
const TableFile worldMapFile("app_mapWorld.csv", worldMaps, readWorldMap);
const TableFile guideWorldMapFile("app_guidemapWorld.csv", guideWorldMaps, readWorldMap);

}  // namespace

std::vector<GridPoint> gridPoints(std::string_view text) {
    std::vector<GridPoint> points;
    if (text.empty()) return points;
    for (const auto& point : splitText(text, "|")) {
        const auto parts = splitText(point, ",");
        // A point without a comma gets row 0: "5" gives (5, 0).
        points.push_back({toInt(parts[0]), parts.size() > 1 ? toInt(parts[1]) : 0});
    }
    return points;
}

Point plainPoint(std::string_view text, char separator) {
    // The braces make a view of one character, as splitText takes its separator as text.
    const auto parts = splitText(text, {&separator, 1});
    return {toReal(parts[0]), parts.size() > 1 ? toReal(parts[1]) : 0};
}

Point scaledPoint(std::string_view text, char separator) {
    const Point point = plainPoint(text, separator);
    // Only x is scaled: with a factor of 1.5, "500|300" gives (750, 300).
    return {point.x * Launch.SCALE_WIDTH(), point.y};
}

const Table<MapTemplateData>& mapData() { return maps; }
const Table<PathTemplateData>& pathData() { return paths; }
const Table<WorldMapTemplateData>& worldMapData() { return worldMaps; }
const Table<WorldMapTemplateData>& guideworldMapData() { return guideWorldMaps; }
