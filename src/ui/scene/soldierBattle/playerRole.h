#pragma once
#include "net/message/soldierBattle.h"
#include "ui/kit/view.h"
#include "ui/scene/soldierBattle/battleMovieClip.h"

// One soldier of a battle: his figure, which stands or strikes, and the bars of his hit points and his rage.
class PlayerRole final : public View, public IRenderAble {
public:
    PlayerRole(BattleClipCache&, const SoldierFighter&, bool isLeft, Point home);
    ~PlayerRole() override;
    const SoldierFighter data;
    const bool isLeft;
    const Point home;
    int deep() const;  // the greater, the further back

    void upDate() override;
    void stand();
    BattleMovieClip& strike();  // the clip that he plays once for it
    void react(const SoldierReaction&, bool showsEffects, bool toRageSkill);
    void rage(int);
    void comeIn();  // in a flash of light

    int hp() const { return _hp; }

private:
    void wear(std::string_view pose);
    void flash(const Ref<BattleMovieClip>&);
    void showState();

    BattleClipCache& _cache;
    int _hp, _rage;
    Ref<BattleMovieClip> _figure, _effect;
    Ref<Shape> _bars;
};
