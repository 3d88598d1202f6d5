#pragma once
#include "ui/kit/view.h"

// Over a map away from home: the way into its battle, and how many the player has left.
class FieldFace : public View {
public:
    explicit FieldFace(Call fight);
    void updateDieOrder(int left);

protected:
    Ref<GameTextField> line(double y, uint32_t colour);  // above the button

private:
    Ref<GameTextField> _orders;
};

// In the upper corner of such a map and of its battle: its name, and a few words beneath.
class FieldMapName : public View {
public:
    FieldMapName();
    void show(int mapId, std::string_view more);

protected:
    Ref<GameTextField> _name, _more;
};
