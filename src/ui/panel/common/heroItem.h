#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"
#include "vo/heroVo.h"

// The cell of one hero in the hero lists.
class HeroItem final : public View {
public:
    enum Detail { brief, inFull };  // in full: with his stars, and his figures under the pointer
    explicit HeroItem(std::function<void(HeroItem&)> click = {}, Detail = brief);  // the click also of an empty cell

    void update(const HeroRef&);
    void clear();
    const HeroRef& data() const { return _hero; }  // null: empty
    bool enable() const { return bool(_hero); }
    void selected(bool on) { _ring->visible = on; }
    void setIcon(std::string_view symbol, Point at);  // a small sign; "" takes it off
    void showStar(int stars, Point at = {80, 75});

private:
    double higher() const;  // what a name of two lines takes more than one of one

    const Detail _detail;
    HeroRef _hero;
    const Ref<SWFLoader> _portrait;
    Ref<Image> _ring, _icon;
    Ref<GameTextField> _name, _level, _stars;
};
