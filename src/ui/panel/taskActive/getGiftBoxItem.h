#pragma once
#include "ui/kit/claimButton.h"

class PrizeItem;

// A line with a gift box, what it is given for, and the button that takes it.
class GetGiftBoxItem final : public View {
public:
    static constexpr double WIDTH = 470, HEIGHT = 62;
    explicit GetGiftBoxItem(std::string_view buttonSkin = ButtonUtil::BigYellow);

    void initData(int giftId, std::string_view html, Call claim);
    void getStatus(ClaimState);
    void clear() { visible = false; }

private:
    Call _take;
    Ref<PrizeItem> _gift;
    Ref<GameTextField> _text;
    Ref<ClaimButton> _claim;
};
