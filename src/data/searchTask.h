#pragma once
#include "data/table.h"

struct SearchTaskTemplateData {  // a route of the search event
    int lineId = 0;
    int point1 = 0, point2 = 0, point3 = 0, point4 = 0, point5 = 0;
    std::vector<Prize> items;  // at most one
};
const Table<SearchTaskTemplateData>& searchLineDataList();

struct SearchTaskInfoTemplateData {
    int pointID = 0;
    std::string pointName, pointDes;
    int pointPic = 0;
};
const Table<SearchTaskInfoTemplateData>& searchLineDataInfoList();
