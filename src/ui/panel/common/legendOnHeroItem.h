#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"
#include "vo/legendVo.h"

// The slot of a hero's legend item.
class LegendOnHeroItem final : public View {
public:
    LegendOnHeroItem();
    void update(const LegendRef&);
    void clear();
    const LegendRef& data() const { return _data; }  // null: empty

    bool legendIsOpen = false;  // the hero wears one
    std::function<void(LegendOnHeroItem&)> clickCallback;

private:
    LegendRef _data;
    Ref<Button> _button;
    const Ref<SWFLoader> _img = make<SWFLoader>();
};
