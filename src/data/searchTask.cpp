/*
 * Loads the routes of the search event and the descriptions of its points into two tables, keyed
 * by lineId and pointID.
 */
#include "data/searchTask.h"

namespace {

Table<SearchTaskTemplateData> routes;
const TableFile routeFile("app_locGroup.csv", routes, [](const Row& row, SearchTaskTemplateData& d) {
    // The points stand in every second column; those between them are not read.
    row(0, d.point1);
    row(2, d.point2);
    row(4, d.point3);
    row(6, d.point4);
    row(8, d.point5);
    // One start only, so the list is empty when the triple has type 0.
    d.items = row.run(10, 10);
    row(13, d.lineId);
    return d.lineId;
});

Table<SearchTaskInfoTemplateData> points;
const TableFile pointFile("app_locInfo.csv", points, [](const Row& row, SearchTaskInfoTemplateData& d) {
    row(0, d.pointID, d.pointName, d.pointDes, d.pointPic);
    return d.pointID;
});

}  // namespace

const Table<SearchTaskTemplateData>& searchLineDataList() { return routes; }
const Table<SearchTaskInfoTemplateData>& searchLineDataInfoList() { return points; }
