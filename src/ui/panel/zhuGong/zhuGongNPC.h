#pragma once
#include <deque>

#include "data/map.h"
#include "runtime/clip.h"

struct TalkPartner {        // whom the lord goes to
    bool mirrored = false;  // looks to the left
    Call talk{};            // says the next line: on arrival, and after each line of the lord
    explicit operator bool() const { return bool(talk); }
};

// The lord as a figure on the home map and the maps like it. In one half of its forms it walks on the map's free cells,
// in the other it flies. It idles about, goes where the player sends it, and talks with townspeople.
class ZhuGongNPC final : public Container {
public:
    ZhuGongNPC();

    void initUI();               // takes on the lord's current form
    void initZhuGongPosition();  // where it begins on a map that has just been laid out
    void move();                 // one frame

    void starPointMove(Point, bool fast, TalkPartner = {});
    void startTalking(std::string_view html);
    void initZhugong();  // the conversation is over: it goes about by itself

    void selected(bool);                           // the next click on the ground sends it there
    bool isTalking() const { return _isTalking; }  // or on its way to do so
    void clear();

private:
    bool isWalker() const;
    void click();
    void setOut(Point target, bool fast, TalkPartner);
    void walkTo(Point);
    void walk();
    void arriveWalking();
    void fly();
    void flySomewhere();
    double wayTo(Point) const;
    void stepTo(Point, bool face);
    void face(Point);
    void meetPartner();
    void later(void (ZhuGongNPC::*step)());
    void hush();

    Ref<Clip> _figure, _bubble;
    std::string _pic;
    Point _target;
    double _speed = 2;
    std::deque<GridPoint> _path;
    TalkPartner _partner;
    bool _isMoving = false, _isTalking = false, _isPrompting = false;
    Life _pause, _speech;
};
