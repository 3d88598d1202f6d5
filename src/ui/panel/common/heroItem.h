#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"
#include "vo/heroVo.h"

// The cell of one hero in the hero lists.
class HeroItem final : public View {
public:
    // The click is also that of an empty cell. In full: with his stars, and his figures under the pointer.
    explicit HeroItem(std::function<void(HeroItem&)> click = {}, bool inFull = false);

    void update(const HeroRef&);
    void clear();
    const HeroRef& data() const { return _hero; }  // null: empty
    bool enable() const { return bool(_hero); }
    void selected(bool on) { _ring->visible = on; }
    void setIcon(std::string_view symbol, Point at);  // a small sign; "" takes it off
    void showStar(int stars, Point at = {80, 75});

private:
    const bool _inFull;
    HeroRef _hero;
    const Ref<SWFLoader> _portrait;
    Ref<Image> _ring, _icon;
    Ref<GameTextField> _name, _level, _stars;
};
