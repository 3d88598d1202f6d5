/*
 * Moves one action through three phases, driven by the render list that start() joins. upDate()
 * walks the attacker out, strike() starts his clip, and turnBack() sends him home. The clip's key
 * frame calls hit(), and turnBack() calls it again in case none came. At the end the runner leaves
 * the render list and then reports EVENT_END.
 */
#include "ui/scene/soldierBattle/abActionRunner.h"

#include "data/soldier.h"
#include "ui/common/autoTip.h"

namespace {

constexpr int WALK_TICKS = 5, LONGEST_STRIKE = 240;
constexpr double REACH = 70;

}  // namespace

// The initialisers build on each other: find() reads _players, and _isRageSkill reads _attacker,
// so the order of the fields matters. A rage skill with the same number as the plain one counts as
// plain.
AbActionRunner::AbActionRunner(SoldierAction action, const PlayerList& players, const BattleConfiger& config)
    : _action(std::move(action)),
      _players(players),
      _config(config),
      _attacker(find(_action.attacker)),
      _isRageSkill(_attacker && _action.action == _attacker->data.rageSkill &&
                   _action.action != _attacker->data.attackSkill) {}

PlayerRole* AbActionRunner::find(int hid) const {
    const auto found = std::ranges::find_if(_players, [hid](const auto& role) { return role->data.hid == hid; });
    return found == _players.end() ? nullptr : found->get();
}

void AbActionRunner::start(RenderManager& render) {
    render.addToRenderList(*this);
    if (!_attacker) return;
    const auto* const skill = soldierSkillData().find(_action.action);
    const auto* const aim = find(_action.defender);
    // He strikes from his own place if he has no target, aims at his own side or shoots. Otherwise
    // he stops 70 before the target: at 370 for one on the left at 300, at 230 for one on the
    // right.
    const bool stays = !aim || aim->isLeft == _attacker->isLeft || (skill && skill->isBullet);
    _strikesFrom = stays ? _attacker->home : aim->home + Point{aim->isLeft ? REACH : -REACH, 0};
    if (skill && _isRageSkill) AutoTip::alertRise(skill->name, Ink::gold, *_attacker, {.at = {0, -110}, .by = -30});
}

void AbActionRunner::dispose() {
    rendered.end();
    _playing.end();
}

void AbActionRunner::upDate() {
    const Ref<AbActionRunner> held = this;  // its end lets go of it
    ++_ticks;
    if (_phase == STRIKING) {
        if (_ticks >= LONGEST_STRIKE) turnBack();  // a clip that never comes to its last frame
        return;
    }
    if (_attacker) {
        if (_phase == APPROACHING)
            walk(_attacker->home, _strikesFrom);
        else
            walk(_strikesFrom, _attacker->home);
    }
    // Without an attacker the ticks still pass, so both walks keep their length.
    if (_ticks < WALK_TICKS) return;
    if (_phase == APPROACHING) return strike();
    dispose();
    Event end(BattleMovieClip::EVENT_END);
    events.dispatch(end);
}

void AbActionRunner::walk(Point from, Point to) {
    // After 3 of 5 ticks the part is 0.6: from 100 to 200 he is at 160.
    const double part = double(_ticks) / WALK_TICKS;
    _attacker->moveTo({from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part});
}

void AbActionRunner::strike() {
    _phase = STRIKING;
    _ticks = 0;
    auto* const clip = _attacker ? &_attacker->strike() : nullptr;
    if (!clip || !clip->totalFrames()) return turnBack();
    clip->on(BattleMovieClip::EVENT_PRE_END, _playing, [this] { hit(); });
    clip->on(BattleMovieClip::EVENT_END, _playing, [this] { turnBack(); });
}

void AbActionRunner::hit() {
    if (std::exchange(_hasHit, true)) return;
    if (_attacker) _attacker->rage(_action.rage);
    for (const auto& reaction : _action.arrReaction)
        if (auto* const role = find(reaction.defender)) role->react(reaction, _config.showAnimation, _isRageSkill);
}

void AbActionRunner::turnBack() {
    hit();
    _playing.end();
    _phase = RETURNING;
    _ticks = 0;
    if (_attacker) {
        _attacker->stand();
        _attacker->moveTo(_strikesFrom);
    }
}
