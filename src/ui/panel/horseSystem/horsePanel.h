#pragma once
#include "ui/panel/horseSystem/horseFigure.h"
#include "vo/equipVo.h"

// The ranch's sheet about the chosen horse. It lies among the windows but is none: they do not close it.
class HorsePanel final : public View {
public:
    HorsePanel();
    void update(const EquipVo&);
    void open();
    void close();

private:
    Ref<HorseFigure> _figure;
    Ref<View> _properties;
    Ref<GameTextField> _name, _level, _left, _right, _description;
    std::vector<Ref<Image>> _stars;
    Life _open, _fade;
};
