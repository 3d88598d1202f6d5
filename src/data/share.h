#pragma once
#include "data/table.h"

struct ShareTemplateData {
    int id = 0;
    std::string des, summary, title, shareTitle;  // des and title may hold {0}, {1} ...
    int shareType = 0;
    std::string imgKey;  // empty: no picture
    int openType = 2;    // the layout of the dialog
    std::vector<Prize> normalRewards, vipRewards;
};
const Table<ShareTemplateData>& shareData();

struct LvUpShareTemplateData {  // a level whose arrival is offered for sharing
    int id = 0, needLevel = 0;
    std::vector<std::string> descArr;
};
const Table<LvUpShareTemplateData>& lvUpShareData();

struct InvitePrizeTemplateData {
    int id = 0;
    std::string name, des;
    std::vector<Prize> prizeItems;
};
const Table<InvitePrizeTemplateData>& invitePrizeData();
