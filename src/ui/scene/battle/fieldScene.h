#pragma once
#include "ui/kit/scene.h"

class BackButtton;

// The player's towers on a battlefield away from home, before and between the fights there. The map itself lies beneath
// every scene, and the rings around its towers close by themselves.
//     void enter() override { arrive(UIManager::backButton()); ... }
class FieldScene : public Scene {
public:
    void clear() override;

protected:
    FieldScene() { mouseEnabled = false; }
    void arrive(BackButtton& wayOut, Call leadsTo = {});  // with the switches for sounds; the button's own way without
};

bool readyForBattle();  // towers stand and heroes man them; if not, the adviser says what is missing
