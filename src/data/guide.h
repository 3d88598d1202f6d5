#pragma once
#include "data/table.h"

struct DialogGuideTemplateData {  // a line of a story dialogue
    int id = 0, heroCode = 0;
    std::string dialogTxt;
    int x = 0, y = 0;
    int direction = 0;  // 1: the left-hand speech box
};
struct NewGuideTemplateData {  // a prompt of the guided tutorial
    int codeId = 0, stepId = 0;
    std::string guideTxt;  // empty: it points at the rectangle
    int wordX = 0, wordY = 0;
    int x = 0, y = 0, width = 0, height = 0;
    int direction = 0;      // of the arrow: 1 above, 2 right, 3 below, 4 left
    int dialogBgIndex = 0;  // 2: a small notice that waits for no click

    bool isArrow() const { return guideTxt.empty(); }
    bool isNote() const { return !isArrow() && dialogBgIndex == 2; }
    bool operator==(const NewGuideTemplateData&) const = default;
};

// The steps that the code knows by name; what each of them teaches stands in the table. Those from NEW_MAP on are
// guides beside the tutorial.
struct GuideStep {
    enum : int {
        THREE_DAYS_GIFT = 10,
        GIFT_BOX = 16,
        NEW_MAP = 23,
        STRENGTHENING = 25,
        LINE_UP,
        TRAINING,
        TAX,
        TRAIT_UP = 30
    };
};

const Table<DialogGuideTemplateData>& dialogGuide();
const Table<std::vector<NewGuideTemplateData>>& newGuide();  // by step
