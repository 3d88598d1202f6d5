#pragma once
#include "ui/scene/battle/fieldScene.h"

class FieldFace;

// The map of a special copy between its battles. The player places towers and heroes there.
class DuplicateWorldScene final : public FieldScene {
public:
    DuplicateWorldScene();
    void enter() override;
    void update();  // what DuplicateData says of the copy

    static void ask(int mapId);  // the way there: the server tells what stands on the map

private:
    const Ref<FieldFace> _faceLayer;
};
