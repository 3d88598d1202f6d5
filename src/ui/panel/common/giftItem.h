#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// The bare picture of an article of the shop or of a gift box, without name or count. It stays in the middle of its
// background, whichever that is.
class GiftItem final : public View {
public:
    enum Kind { article = 1, gift };

    GiftItem();
    void setIconPng(int id, Kind);
    void clear();

    void setScale(double factor);  // of the picture
    void setBgVisible(bool on) { _bg->visible = on; }
    void updateBg(std::string_view symbol);

private:
    Ref<Image> _bg;
    const Ref<SWFLoader> _img = make<SWFLoader>();
    double _scale = 1;
};
