#pragma once
#include "net/followUp.h"
#include "ui/scene/battle/fieldScene.h"

class DieFaceLayer;

// A copy area between its runs: here the player places towers and heroes, and picks the wave at which a run begins.
class DieWarWorldScene final : public FieldScene {
public:
    DieWarWorldScene();
    void enter() override;
    void update();  // what DieWarData says of the area

    // Asks for a wave, or tells the player what he lacks. A run costs an order; the waves that follow in it are free.
    static void toWarStart(int mapId, int waveId, bool follows = false, FollowUp::Refused refused = {});

private:
    const Ref<DieFaceLayer> _faceLayer;
};
