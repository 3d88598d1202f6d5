#pragma once
#include "runtime/clip.h"
#include "ui/kit/view.h"

// The food store at the end of the monsters' ways: how many more may get through, and the warning while one is near.
class BloodMc final : public View {
public:
    BloodMc();
    void num(int);
    int num() const { return _num; }
    void reducePlay(int amount);  // so many are lost
    void gotoAndStop(int frame) { mc().gotoAndStop(frame); }
    int currentFrame() const { return _mc ? _mc->currentFrame() : 1; }

    // The warning, for the whole battle.
    static void setPveHpPosition(Point base);
    static void run();
    static void pveFightEnd();

private:
    Clip& mc();  // made at its first use: a dungeon builds the battle's scene before the packages are in

    int _num = 0;
    Life _life;
    Ref<Clip> _mc;
    Ref<GameTextField> _text;
};
