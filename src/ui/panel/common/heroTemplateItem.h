#pragma once
#include "ui/panel/common/equipItem.h"
#include "ui/panel/common/playerFace.h"
#include "vo/heroVo.h"

// One of a tournament's heroes, 60 by 60. An empty one takes no clicks.
class HeroTemplateItem final : public View {
public:
    explicit HeroTemplateItem(std::function<void(HeroTemplateItem&)> select = {});

    void update(const HeroRef&);  // null: empty
    void clear() { update({}); }
    const HeroRef& data() const { return _hero; }
    void selected(bool on) { _ring->visible = on; }
    void battle(bool on) { _mark->visible = on; }  // he is in the line-up

private:
    HeroRef _hero;
    Ref<PlayerFace> _face;
    Ref<Image> _ring, _mark;
};

// A piece of his equipment, 54 by 54.
class EquipTemplateItem final : public EquipItem {
public:
    EquipTemplateItem();
    void update(const EquipRef& piece) {
        if (piece)
            EquipItem::update(piece, false);
        else
            clear();
    }

private:
    void raise(double) override {}  // no name needs the room
};
