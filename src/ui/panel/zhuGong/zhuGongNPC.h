#pragma once
#include "runtime/clip.h"
#include "ui/units/lordWay.h"
#include "ui/units/talkBubble.h"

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
    void startTalking(const std::string& html);
    void initZhugong();  // the conversation is over: it goes about by itself

    bool isThere() const { return _figure != nullptr; }  // its package has come
    bool isTalking() const { return _isTalking; }        // or on its way to do so
    void clear();

private:
    void dress();
    bool isWalker() const;
    void click();
    void setOut(Point target, bool fast, TalkPartner);
    void arrive();
    void pose();
    void flySomewhere();
    void face(Point);
    void meetPartner();
    void later(void (ZhuGongNPC::*step)());
    void hush();

    Ref<Clip> _figure;
    TalkBubble _bubble;
    std::string _pic;
    double _speed = 2;
    LordWay _way;
    TalkPartner _partner;
    bool _isMoving = false, _isTalking = false, _isPrompting = false;
    Life _dressing, _pause;
};
