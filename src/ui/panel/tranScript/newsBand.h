#pragma once
#include "ui/component/textFieldIcon.h"

// News, two lines at a time: they rise into the band, rest, and leave above it while the next ones come.
class NewsBand final : public View {
public:
    NewsBand();
    void show(std::vector<std::string> html);  // in place of what it still had to say

private:
    void rise();
    Ref<TextIconGroup> _groups[2];
    size_t _last = 0;
    std::vector<std::string> _pending;
    Life _run;
};
