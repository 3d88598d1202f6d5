#pragma once
#include "net/message/wheelRecord.h"

struct NewsForm {
    int icon = 24;      // the size of the prize's picture
    bool html = false;  // the server sends markup, and has escaped the names in it
};

// What others have won, as lines for a NewsRoll.
std::vector<std::string> newsOf(const std::vector<WheelRecord>&, const NewsForm& = {});
