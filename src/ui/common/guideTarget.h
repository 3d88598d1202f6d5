#pragma once
#include <algorithm>
#include <map>

#include "ui/common/guidePointer.h"

// What the arrow of a lesson points at. The lesson shows only where the player can press that:
//     at home       while no other window is open
//     in a window   while no other one lies over it; once it has closed, the player has left it
class GuideTarget {
public:
    static constexpr int UNTIL_GONE = 12;  // frames: a window still tells of its end when it has slid away

    GuideTarget(Container& lesson, GuidePointer& arrow);
    Call pressed;    // it stood outside of any window, and may open one
    Call left;       // its window has closed, and what it asks for there is not done
    Call atNothing;  // he has pressed bare ground there: its window closed before it came, or never opened

    enum Place { atHome, inOpenWindow, inLateWindow };  // late: an earlier arrow has had him open it
    void follow(int scene, Place mayBe, size_t row);
    // What this row points at lies in a window that may still slide in.
    void isToCome(size_t row) { _seen.try_emplace(row, false); }
    void leadAnew() { _seen.clear(); }      // its windows have yet to open
    void forget();                          // the lesson speaks or waits, and shows everywhere
    void panWith(const Container& ground);  // an arrow at one of its houses stays there while the player pans

    // He has pressed another icon of the home instead: what its window does is no part of the lesson.
    bool isPassedOver() const { return _isPassedOver; }
    void passOver() { _isPassedOver = true; }

    bool isInside() const { return _scene && _seen.contains(_row); }  // it has been seen in a window
    bool isInside(uint32_t window) const { return isInside() && std::ranges::count(_windows, window); }
    bool isAtCross() const { return isInside() && _seen.at(_row); }

private:
    bool appear();
    void look();
    bool isCovered() const;
    bool isInWindow() const;
    void notePress(const Event&);
    bool isAtArrow(const Event& press) const;
    bool isAside(const Event& press);  // at something else than it asks for
    bool isAtOtherIcon(const Event& press);

    Container& _lesson;
    GuidePointer& _arrow;
    std::optional<int> _scene;  // in others the lesson does not show; none: in all
    Place _mayBe = atHome;
    size_t _row = 0;
    std::map<size_t, bool> _seen;    // rows that were inside, and whether at the cross: it may point there again
    std::vector<uint32_t> _windows;  // those that were there with it
    int _goneFor = 0;                // frames
    bool _isPassedOver = false;
    std::optional<Point> _otherIcon;  // where he has pressed instead
    Life _following, _life;
};
