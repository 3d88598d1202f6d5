#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// Where the portrait of a player lies: on the web, or among the game's own. "" for whatever else a server names.
std::string faceAddress(std::string_view image);

// A head of 50 by 50 in its frame.
class PlayerFace final : public View {
public:
    explicit PlayerFace(std::string_view ground = "face_noneHeadBg", std::string_view frame = "face_headFrame");
    void showPlayer(std::string_view image) { show(faceAddress(image)); }
    void showHero(std::string_view imgKey);
    void clear() { _head->clear(); }

private:
    void show(const std::string& address);
    const Ref<SWFLoader> _head = make<SWFLoader>();
};
