#pragma once
#include "ui/scene/pvp/duelStage.h"

// The stage of the duel scene. What happens on it is told on the hub as well, and bosses drop things on it.
class PvpHeroFightLayer final : public DuelStage {
public:
    explicit PvpHeroFightLayer(size_t roomForDrops);
    void clearMoveBuff();  // takes away what still lies about

private:
    void tell(std::string_view event, const FighterNews&) override;
    void landed(const PvpHit&) override;
    void pickUp(const BossDrop&, Image& bag);

    const size_t _room;
    Ref<View> _bags;
    Life _lying;
};
