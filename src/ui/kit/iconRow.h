#pragma once
#include "ui/kit/view.h"

struct RowIcon {
    Symbol symbol;
    Call action;
    bool (*isOpen)() = nullptr;  // false: its place stays empty

    // What a player looks after before a fight.
    static RowIcon lord(), heroes(), lineUp(), banners();
};

// Animated icons side by side, each with its action. Made once their packages are in.
//     put(make<IconRow>(), {80, 520});  // lord, heroes, line-up, banners
//     put(make<IconRow>(std::vector{RowIcon::heroes(), {{"ExchangeIcon", "arenaIcon"}, toShop}}), {80, 520});
class IconRow final : public View {
public:
    explicit IconRow(std::vector<RowIcon> = {RowIcon::lord(), RowIcon::heroes(), RowIcon::lineUp(), RowIcon::banners()},
                     double step = 90);
    void update();  // asks again which of them are open

    std::vector<Ref<Clip>> icons;  // in the order given

private:
    const std::vector<RowIcon> _row;
};
