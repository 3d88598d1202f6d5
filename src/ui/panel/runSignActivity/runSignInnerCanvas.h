#pragma once
#include <map>

#include "net/message/signRounds.h"
#include "ui/kit/view.h"

// The board of the run: squares in a snake, along which the lord walks. He claims the gift of the one that he stops on.
class RunSignInnerCanvas final : public View {
public:
    static constexpr Extent SIZE{690, 300};
    RunSignInnerCanvas(std::function<void(bool)> setClickable, std::string_view awardName);

    void setData(int previous, int step, int moved, const std::vector<GC_RunSign_InfoMessage::Square>&);
    void getSuccess(int step);
    void stop();  // ends a move at once, and claims nothing

private:
    Point middleOf(int step) const;
    void addSquare(int step, std::string_view awardName);
    void showFigure();
    void arrive();

    const std::function<void(bool)> _setClickable;
    const int _last, _columns;
    int _step = 0;
    std::map<int, Ref<DisplayObject>> _stamps;  // by step, for those with a gift
    Ref<View> _figure;
    Life _walk;
};
