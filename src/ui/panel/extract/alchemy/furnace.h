#pragma once
#include "net/message/alchemy.h"
#include "ui/kit/pagedCells.h"

class FurnaceSlot;
class HelpInfoItem;
class PlayerFace;
class PrizeItem;

// A furnace as its owner and his friends see it, 660 x 390: the product amid its four materials, and who has helped.
class Furnace : public View {
public:
    struct State {
        Long now{};
        int formula = 0, additions = 0;  // that the viewer has left today
        std::string head{}, name{};
        std::vector<FurnaceMaterial> materials{};
        std::vector<FurnaceHelp> helps{};
    };

    explicit Furnace(std::string_view note);
    ~Furnace() override;

    bool show(const State&);  // false: it has no formula
    bool isFull() const;      // all its materials are in
    void clear();
    void playAddEffect(int material);
    void playAlchemyEffect();

    std::string friendUid;  // whose it is; "": the player's own
    Ref<GameTextField> status, additions;

private:
    void playOver(const DisplayObject&);

    Ref<PlayerFace> _head;
    Ref<GameTextField> _name;
    Ref<PrizeItem> _product;
    std::vector<Ref<FurnaceSlot>> _slots;
    Ref<PagedCells<HelpInfoItem>> _helps;
    Life _effect;
};
