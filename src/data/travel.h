#pragma once
#include "base/point.h"
#include "data/table.h"

struct TravelTemplateData {  // a point of the map
    int id = 0;
    Point position;  // column and row, from 0
    int chapter = 0;
    std::string chapterName;
    int eventType = 0;
    std::string eventStr;
};
const Table<TravelTemplateData>& travelData();

struct TravelEventTemplateData {
    struct Action {
        std::string actionParam;
        std::vector<std::string> actionDesc;  // the label, and what is told once it was chosen
    };
    int eventId = 0, eventType = 0, proportion = 0;
    std::string title;
    std::string head, headDesc;  // the speaker's portrait and name
    std::string eventDesc;
    std::vector<Action> actionList;
};
const Table<TravelEventTemplateData>& travelEventData();
