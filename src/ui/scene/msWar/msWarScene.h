#pragma once
#include "globals/msWarData.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/shows.h"
#include "ui/scene/warScene.h"

// What the two scenes of the championship share. Each is shown the state that has led there.
class MSWarScene : public WarScene, public Shows<SideMatch> {
public:
    void enter() override;

protected:
    explicit MSWarScene(bool blurred) : _isBlurred(blurred) {}
    virtual void build() = 0;
    virtual void stageEnds() {}   // also while the scene is not shown
    void claimPrize(int stage);   // of a player who is out
    void countDown(int seconds);  // then it asks for the next stage, each player a little later than the other

    Ref<View> _middle;  // what is laid out for the design's width
    const Ref<TimerLabel> _time = make<TimerLabel>();

private:
    const bool _isBlurred;
    Ref<IconRow> _icons;
};

std::string msWarStageName(int stage);
