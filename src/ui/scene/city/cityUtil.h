#pragma once
#include "base/lives.h"
#include "ui/kit/view.h"

// Where the player stands in the robbing of cities.
struct CityConstState {
    int myCityId = 0, myRichId = 0;
    int robCd = 0;        // seconds; 0: he may rob
    Quoted<int> guWuNum;  // cheers bought
};
inline CityConstState CityConstData;

namespace CityUtil {

constexpr int ROWS = 7, MOST_CHEERS = 5;
int numFuns(int row);  // cities in it
Point placeOf(int row, int index);
int homeOf(int cityId);     // the country whose home it is; 0: nobody's
bool isBattle(int cityId);  // it can be attacked from where the player stands

}  // namespace CityUtil
