#pragma once
#include "ui/scene/soldierBattle/battleConfig.h"
#include "ui/scene/soldierBattle/playerRole.h"

using PlayerList = std::vector<Ref<PlayerRole>>;

// Plays one action: the attacker runs up to whom he aims at, strikes, and runs back. All who are hit react at the first
// key frame of his clip. A fighter or a clip that is missing shortens it, and changes nothing of its outcome.
class AbActionRunner final : public Counted, public IRenderAble {
public:
    AbActionRunner(SoldierAction, const PlayerList&, const BattleConfiger&);

    void start(RenderManager&);
    void dispose();
    void upDate() override;
    Dispatcher events;  // BattleMovieClip::EVENT_END, when it has played out

private:
    enum Phase { APPROACHING, STRIKING, RETURNING };
    PlayerRole* find(int hid) const;
    void walk(Point from, Point to);
    void strike();
    void hit();
    void turnBack();

    const SoldierAction _action;
    const PlayerList& _players;
    const BattleConfiger& _config;
    const Ref<PlayerRole> _attacker;
    const bool _isRageSkill;
    Point _strikesFrom;
    Phase _phase = APPROACHING;
    int _ticks = 0;  // of this phase
    bool _hasHit = false;
    Life _playing;
};
