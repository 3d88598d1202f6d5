/*
 * Declares two plain records, each with an id, and the accessors that lend their tables read-only.
 */
#pragma once
#include "data/table.h"

struct PubHeroEggTemplateData {
    int id = 0;
    std::vector<std::string> heroList, gift;
};
const Table<PubHeroEggTemplateData>& pubHeroEggData();

struct PubHeroStoryTemplateData {
    int id = 0;
    std::string title, content;
};
const Table<PubHeroStoryTemplateData>& pubHeroStoryData();
