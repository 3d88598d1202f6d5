#pragma once
#include "data/table.h"

struct FbCountryBean {  // a country to bet on
    int countryId = 0;
    std::string countryName;
    int sliver = 0, sliverMax = 0, status = 1;  // bets, for the screen's own copy
    int odds = 0;                               // 1 to this
    int win = 0;                                // 1 is the champion; for the screen's own copy
};
const std::vector<FbCountryBean>& footballData();  // country n at n - 1
