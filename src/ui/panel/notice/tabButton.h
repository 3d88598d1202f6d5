#pragma once
#include "ui/kit/view.h"

// One entry of a list of tabs, for a TabGroup. Unlike a ButtonTab it answers a click also while it is selected.
class TabButton final : public View {
public:
    TabButton(std::string_view plain, std::string_view selected, Extent size) {
        picture(plain, {}, size);
        _selected = picture(selected, {}, size);
        _selected->visible = false;
        _label = text({.at = {6, 0}, .width = size.width - 12, .bold = true, .align = "center"});
        mask = Box{0, 0, size.width, size.height};
        handCursor = true;
    }
    void selected(bool on) { _selected->visible = on; }
    void label(std::string_view words) {
        _label->mytext(words);
        _label->y = std::max(0.0, (mask->height - _label->height()) / 2);
    }

private:
    Ref<Image> _selected;
    Ref<GameTextField> _label;
};
