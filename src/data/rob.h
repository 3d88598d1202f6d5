#pragma once
#include "data/table.h"

struct RobFoodTemplateData {  // a robbing target
    int id = 0, type = 0;
    std::string name;
    int trait = 0, needTime = 0;
    std::string des;
    int sucTime = 0, qqPFSucTime = 0;  // seconds until success; the second one on the QQ platforms
    std::vector<Prize> sucPrizeItems;
};
const Table<RobFoodTemplateData>& robFoodData();

struct RobNickTemplateData {  // a title for robbers
    int codeId = 0;
    std::string name;
    int addRate = 0, imgKey = 0, openCondition = 0, trait = 1;
    int openState = 0;  // for the screen's own copy
};
const Table<std::vector<RobNickTemplateData>>& robNickData();  // lists 1 and 2
