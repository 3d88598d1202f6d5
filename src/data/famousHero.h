#pragma once
#include "data/table.h"

// The hotel of the famous heroes.

struct SuperManTaskTemplateData {
    int codeId = 0;
    std::string name, des;
    int gainNum = 0, open = 0, picture = 0, finishRank = 0;
    int finished = 0;                            // for the screen's own copy
    std::vector<std::string> formerId, afterId;  // the tasks before and after it
};
const std::vector<SuperManTaskTemplateData>& superManTaskInfoArray();

struct SuperManLabTemplateData {
    int codeId = 0;    // the kind of hotel
    int totalPop = 0;  // the fame that fills its bar
    int canShou = 0;
    Table<std::string> prizeInfoDic;  // the fame that a gift needs, by gift
};
const std::vector<SuperManLabTemplateData>& superManLabList();  // by the codeId's text: 12 comes before 3
