/*
 * Records of the activity tables with their read-only accessors. Prizes are held in vectors, whose
 * length can differ from record to record, so check the size before indexing.
 */
#pragma once
#include "data/table.h"

struct ActivityTemplateData {
    int id = 0;
    std::string name, des;
};
const Table<ActivityTemplateData>& activityData();

struct Activity3DayTemplateData {
    int id = 0, cdTime = 0;
    std::vector<Prize> items;
};
const Table<Activity3DayTemplateData>& activity3Day();

struct ActivityOnLineTemplateData {
    int id = 0;
    std::vector<Prize> items;
};
const Table<ActivityOnLineTemplateData>& activityOnLine();

struct Activity7DayTemplateData {
    int id = 0;
    std::string preWord, endWord;
    std::vector<Prize> items;
};
const Table<Activity7DayTemplateData>& activity7Day();

struct ActiveGiftTemplateData {  // a friend gift of the last day
    int num = 0, type = 0;
    std::string desc;
    std::vector<Prize> items;
};
const Table<ActiveGiftTemplateData>& activeGiftData();

struct LvUpEventTemplateData {
    struct Item {
        int key = 0;  // the column it stands in, 5 to 12
        int num = 0;
    };
    int lv = 0;
    // Blank and zero columns have no entry here, so an item must be found by its key and not by
    // its position in the list.
    std::vector<Item> items;
};
const Table<LvUpEventTemplateData>& lvUpEventData();

struct DialyActiveTemplateData {  // a line of the list of daily activities
    int codeId = 0, position = 0;
    std::string des, time;
    // The reader drops rows with state 2, so no record in the list carries it.
    int state = 0, openLevel = 0;
};
const std::vector<DialyActiveTemplateData>& dailyActive();  // by position
