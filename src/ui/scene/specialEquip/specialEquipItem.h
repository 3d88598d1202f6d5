#pragma once
#include "net/message/specialEquip.h"
#include "ui/kit/view.h"

// A piece as the windows are given it: whose it is, and how much one piece can hold.
struct HeroSpecialPiece : SpecialPiece {
    Long heroID{};
    int heroCode = 0;
    int hujiaMax = 0, pojiaMax = 0;
};

// One of a hero's five special pieces, 110 wide.
class SpecialEquipItem final : public View {
public:
    explicit SpecialEquipItem(std::function<void(const SpecialPiece&)> click = {});
    void update(const SpecialPiece&, bool withState = false);
    void clear();

private:
    std::optional<SpecialPiece> _data;
    Ref<Image> _icon;
    Ref<GameTextField> _values;
};
