#pragma once
#include <deque>

#include "ui/kit/view.h"

struct RadioLook {
    double width = 300, height = 24;
    int size = 12;
    std::string_view background = "common_hornBg";
};

// A strip of news. Each line runs through once, one after the other, and without any the strip is gone.
class RadioMsg final : public View {
public:
    explicit RadioMsg(const RadioLook& = {});
    void addMsg(std::string html);

private:
    void next();
    const RadioLook _look;
    std::deque<std::string> _waiting;
    Ref<GameTextField> _line;
    Life _life;
};
