#pragma once
#include <functional>

#include "runtime/display.h"

class Canvas;
class TextField;

enum class Cursor { Arrow, Hand, Text, Hidden };

// The root of the display and the place where pointer and keyboard come in. Coordinates are screen pixels divided by
// nothing: the application scales its top-level objects.
class Stage final : public Container {
public:
    Stage(double width, double height);

    static constexpr double DOUBLE_CLICK = 400;  // milliseconds at most between its halves
    // By the last click; whoever sends the player's orders notes it. The second half of a double click then counts for
    // nothing: something else may stand there by now, or cost more.
    static inline bool hasOrdered = false;
    double stageWidth, stageHeight;
    uint32_t color = 0;
    double detail = 1;  // screen pixels to a logical unit, set by whoever scales the top-level objects

    // Each frame: the clip clock, the "enterFrame" listeners, one "render" event if it was asked for. Drawing follows.
    void frame();
    void invalidate() { _renderAsked = true; }
    void drawOn(Canvas&) const;

    // Input, in stage coordinates.
    void pointerMove(Point, bool touch = false);
    void pointerDown(Point, bool touch = false);
    void pointerUp(Point, bool touch = false);
    void dropPress();  // it comes to nothing, as if it were let go of beside everything
    void pointerLeave();
    void wheel(Point, int steps);
    void keyDown(int code, bool control = false, bool shift = false);
    void keyUp(int code, bool control = false, bool shift = false);
    void typed(std::string_view text);
    Point pointer() const { return _pointer; }
    Cursor cursor() const;
    bool cursorHidden = false;

    DisplayObject* focus() const { return _focus.get(); }
    void focus(DisplayObject*);  // null: nobody
    TextField* entry() const;    // the field that takes what is typed; null: none has the focus

    // A bounded drag of one object that keeps the pointer's offset. It ends at the release, wherever that happens.
    void startDrag(DisplayObject&, const Box& positions);
    void stopDrag() { _dragged = {}; }
    bool dragging() const { return bool(_dragged); }

private:
    DisplayObject* at(Point);
    void hover(DisplayObject*);
    void send(std::string_view type, DisplayObject&, bool bubbles = true, int delta = 0);
    void click(DisplayObject&);

    struct Click {
        Weak<DisplayObject> target{};
        Weak<Container> around{};  // what held it
        Box place{};               // where it stood
        Point at{};
        double done = -1e9;  // when all had been done that it asked for
    };
    bool staysAt(const Click& first) const;
    bool hasComeBetween(const DisplayObject&, const Click& first) const;

    Point _pointer;
    Weak<DisplayObject> _over, _pressed, _focus, _dragged;
    Click _lastClick;
    double _begun = 0;  // the last frame
    Point _dragOffset;
    Box _dragPositions;
    bool _renderAsked = false, _touch = false;
};
