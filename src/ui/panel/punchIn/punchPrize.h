#pragma once
#include "ui/kit/view.h"

class PrizeItem;

void punchIn(int32_t day);

// The prize for punching in on several days in a row, with the button that takes it.
class PunchPrize final : public View {
public:
    PunchPrize(std::string_view background, std::string_view notYetWord);
    void enable(bool on) { _claim->enable(on); }
    void update(int giftId, int state);  // an unknown gift or state leaves what is shown

private:
    const std::string _notYetWord;
    Ref<PrizeItem> _gift;
    Ref<Button> _claim;
};
