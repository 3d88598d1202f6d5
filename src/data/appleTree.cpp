/*
 * Loads what each pick from the apple tree can give, keyed by the number of the pick.
 */
#include "data/appleTree.h"

namespace {

Table<AppleTreeTemplateData> picks;
const TableFile pickFile("app_apple.csv", picks, [](const Row& row, AppleTreeTemplateData& d) {
    row(0, d.dayId);
    // Values and times alternate from column 1 to 14: 50 and 2 in columns 3 and 4 add {50, 2}. A
    // pair with value 0 is skipped.
    for (size_t column = 1; column <= 13; column += 2)
        if (const int value = row.i(column)) d.valueItemArr.push_back({value, row.i(column + 1)});
    return d.dayId;
});

}  // namespace

const Table<AppleTreeTemplateData>& appleTreeDic() { return picks; }
