#pragma once
#include <any>
#include <array>

#include "runtime/clip.h"
#include "runtime/text.h"

// One of several of which one is selected. See Cgroup.
class SelectItem {
public:
    virtual bool select() const = 0;
    virtual void select(bool) = 0;

protected:
    ~SelectItem() = default;
};

struct CbuttonLook {
    std::string_view lable{};
    std::string_view skin = "res.normalButtonSkin";  // a clip whose parts are named below
    std::string_view textPicture{};
    Point moved{};  // the label or its picture, from the middle
};

// A button that wears the parts of its skin: bg0 always, bg1 under the pointer, bg2 disabled, bg3 selected, bg4
// pressed, and txt for its label. What a skin lacks another part stands in for.
class Cbutton final : public Container, public SelectItem {
public:
    explicit Cbutton(const CbuttonLook& = {});
    Cbutton(Ref<Clip> skin, const CbuttonLook&);

    enum State { NORMAL, UP, ENABLE, SELECT, DOWN };

    std::string lable() const { return _label ? _label->text() : ""; }
    void lable(std::string_view);
    bool select() const override { return _select; }
    void select(bool) override;
    bool enabled() const { return _enabled; }
    void enabled(bool);
    using Container::height;
    using Container::width;
    void width(double) override;
    void height(double) override;

    const Ref<Clip>& getSkin() const { return _skin; }
    std::any data;
    std::string tips;

private:
    void wear(State);
    void answer(std::string_view pointer, State);
    void layOut();

    const Ref<Clip> _skin;
    std::array<DisplayObject*, 5> _parts{};  // by state; the skin holds them
    TextField* _label = nullptr;
    Ref<Bitmap> _textImg;
    const Ref<Shape> _area = make<Shape>();  // takes the pointer
    const Point _moved;
    State _state = NORMAL;
    bool _select = false, _enabled = true;
};
