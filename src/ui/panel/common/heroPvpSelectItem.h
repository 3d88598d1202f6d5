#pragma once
#include "ui/panel/common/heroItem.h"

// A hero who can be chosen for a line-up. An empty cell takes no clicks.
class HeroPvpSelectItem final : public View {
public:
    explicit HeroPvpSelectItem(std::function<void(HeroPvpSelectItem&)> click = {});

    void update(const HeroRef&);
    void clear();
    const HeroRef& data() const { return _cell->data(); }  // null: empty
    Long heroId() const { return data() ? data()->id : Long(); }

    void selected(bool on) { _cell->selected(on); }
    void updateOrder(int place);  // in the line-up, from 1; 0: none
    void death(bool);
    bool death() const { return _fallen->visible; }

private:
    Ref<HeroItem> _cell;
    Ref<Image> _badge, _fallen;
    Ref<GameTextField> _order;
};
