#pragma once
#include "ui/kit/view.h"

class GiftItem;
class InputTxt;
struct SideInvite;

// Sells the leader's pack while there are places for leaders, and after that the pack of those who were invited.
class BuyCanvas final : public View {
public:
    explicit BuyCanvas(Call bought);
    ~BuyCanvas() override;
    void updata(const SideInvite&);
    void uodataRaleName(std::string_view roleText);  // of who invited the player
    void clear();

private:
    void checkButton();
    void buy();

    int _leaderNum = 0, _status = 0;
    std::vector<std::string> _role;  // its third field is the code, its fourth goes back with the purchase
    Ref<GameTextField> _period, _info, _places, _listPrice, _price;
    Ref<InputTxt> _code;
    Ref<GiftItem> _pack;
    Ref<Button> _buy;
};
