#pragma once
#include "ui/kit/view.h"
#include "ui/scene/pvp/duel.h"

// What lies over the duel scene before the first bout: the start clip, and the banners, five elements and pets that
// both sides bring.
class DuelOpening final : public View {
public:
    DuelOpening();

    void play(Life&, const Duel&, Call over);
    void showBanners(int side, const std::vector<int>& banners);
    void showElements(int side, const std::vector<WuXingBean>&);

private:
    void playPet(Life&, int side, const PvpPet&);
    Ref<View> _clips;
    std::array<Ref<View>, 2> _banners;
};
