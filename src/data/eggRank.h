#pragma once
#include "data/table.h"

struct NewEggsTemplateData {  // the gift of a place in the egg and hero-training rankings
    int codeId = 0;           // the place
    int actType = 0, award = 0;
    int giftId = 0;  // a gift box
    int condition = 0;
};
const Table<NewEggsTemplateData>& newEggsData();
