/*
 * Reads story dialogues and tutorial prompts. Each prompt passes through fitToScreen once, while
 * its row is parsed, and is then gathered with the others of its stepId. The stored positions
 * therefore already suit the screen, and a later change of its width needs the file parsed again.
 */
#include "data/guide.h"

#include <set>

#include "base/launch.h"
#include "base/number.h"

namespace {

Table<DialogGuideTemplateData> dialogs;
Table<std::vector<NewGuideTemplateData>> steps;

// Prompts are written for the standard screen. On a wider one a prompt follows what it speaks of: things that stand
// in the middle, at the right edge, at the left edge, or things that stretch.
const std::set<int> atCentre{6,   7,   17,  18,  21,  22,  26,  27,  28,  29,  31,  32,  41,  42,  44,  45,  52,
                             53,  55,  56,  65,  66,  72,  73,  74,  75,  76,  77,  79,  80,  83,  84,  85,  86,
                             87,  88,  90,  91,  98,  99,  105, 106, 108, 109, 113, 114, 116, 117, 124, 125, 130,
                             131, 132, 133, 139, 140, 141, 142, 149, 150, 153, 154, 160, 161, 163, 164};
const std::set<int> atRight{9,  10, 34, 35, 36, 37, 39, 40,  46,  47,  49,  50,  57,
                            58, 59, 60, 62, 63, 92, 93, 100, 101, 122, 123, 157, 158};
const std::set<int> atLeft{13, 14, 19, 20, 23, 24, 69, 70, 81, 82, 95, 96, 103, 104, 111, 112, 137, 138, 146, 147};
const std::set<int> besideCentre{127, 128};

// An x of 0 or less stays put while the words still move: with both shifts 100, wordX 200 and x 0
// become 300 and 0.
void shift(NewGuideTemplateData& d, double words, double target) {
    d.wordX = toInt(d.wordX + words);
    if (d.x > 0) d.x = toInt(d.x + target);
}

// Goes by codeId, not stepId; a code in none of the sets is stretched by the last line. Vertical
// values stay as written.
void fitToScreen(NewGuideTemplateData& d) {
    const double centre = Launch.STAGE_MOVECENTER(), right = Launch.STAGE_MOVERIGHT(), scale = Launch.SCALE_WIDTH();
    if (atLeft.contains(d.codeId)) return;
    if (atCentre.contains(d.codeId)) return shift(d, centre, centre);
    if (atRight.contains(d.codeId)) return shift(d, right, right);
    // The target moves 50 less than the words: with a centre shift of 120, wordX gains 120 and a
    // positive x gains 70.
    if (besideCentre.contains(d.codeId)) return shift(d, centre, centre - 50);
    for (int* value : {&d.wordX, &d.x, &d.width}) *value = toInt(*value * scale);
}

const TableFile dialogFile("app_dialogGuide.csv", dialogs, [](const Row& row, DialogGuideTemplateData& d) {
    row(0, d.id, d.heroCode, d.dialogTxt, d.x, d.y, d.direction);
    return d.id;
});
const TableFile stepFile("app_newGuide.csv", steps, [](const Row& row, NewGuideTemplateData& d) {
    row(0, d.codeId, d.stepId, d.guideTxt, d.wordX, d.wordY, d.x, d.y, d.width, d.height, d.direction, d.dialogBgIndex);
    // Must follow the read, since it needs codeId and the positions.
    fitToScreen(d);
    return d.stepId;
});

}  // namespace

const Table<DialogGuideTemplateData>& dialogGuide() { return dialogs; }
const Table<std::vector<NewGuideTemplateData>>& newGuide() { return steps; }
