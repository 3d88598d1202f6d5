#pragma once
#include "ui/kit/view.h"

// What lies over the home battlefield. It shows with the home scene, which takes back what other scenes have borrowed:
//     scene.addChild(&shell<MapNameFace>());
//     scene.addChild(&shell<MusicUnit>());
class FaceLayer final : public View {
public:
    FaceLayer();
    void collect();

private:
    void addChatBtn();
    void showOwner(bool isOwnHome);
    Life _life;
};
