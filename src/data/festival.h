#pragma once
#include "data/table.h"

struct ChristmasTemplateData {
    int id = 0;
    std::string des;
};
const Table<ChristmasTemplateData>& christmasData();

struct XmasTemplateData {  // a reward step of an activity
    int actType = 0;       // the activity it belongs to
    int award = 0, giftId = 0, condition = 0;
    bool canReward = false;  // for the screen's own copy
};
const std::vector<XmasTemplateData>& xmasData();
const std::vector<XmasTemplateData>& xmasDataAct();

struct ChristmasScoreTemplateData {  // what a collection item scores
    int itemId = 0, score = 0;
};
const std::vector<ChristmasScoreTemplateData>& christmasScoreData();

struct QmChangeTempData {  // an offer of the festival exchange
    int changeId = 0;
    int kind = 0;  // its tab, 1 to 3
    int limitType = 0, limitNum = 0;
    std::vector<Prize> rewards;
};
const std::vector<QmChangeTempData>& qmChangeList();

struct ThanksGivingData {
    int id = 0;  // 1000 + VIP level: the VIP gift
    int type = 0, need = 0;
    Prize item;
};
const std::vector<ThanksGivingData>& thanksGivingData();  // by the id's text: 10 comes before 2
