#pragma once
#include "net/message/heroChallenge.h"
#include "ui/kit/view.h"
#include "ui/scene/pvp/boutPlayer.h"

std::string shownName(const std::vector<HeroPvpBean>& side);  // of the hero or lord who stands for it; "": nobody

// One fight of a challenge: a cloud of dust with numbers rising from it, and then who has stood there.
class ChallengeFightLayer final : public View, private BoutShow {
public:
    static constexpr Extent SIZE{140, 140};
    ChallengeFightLayer(int index, ChallengeFightBean, Call ended);

    void play() { _player.play(_fight.beanData.items); }
    void jumpEnd();  // one that has ended stays as it is

private:
    void boutBegins(const PvpFightOneBean&) override;
    void hitFalls(const PvpHit&) override;
    void boutEnds(const PvpFightOneBean&) override { placeFigure(); }
    void fightEnds() override;
    void placeFigure();

    const ChallengeFightBean _fight;
    Call _ended;
    BoutPlayer _player{*this, {.comingOn = 350, .hit = 350, .between = 0}};
    Ref<View> _figure;
    Ref<Clip> _smoke;
};
