/*
 * Shows one soldier as a figure clip with two bars above it in the drawing order, and keeps his
 * hit points and rage as the battle changes them. Clips are taken through the shared cache and
 * handed back when a pose or an effect is replaced, so the cache has to outlive him. A reaction
 * changes the numbers first and the bars last, while the fading of a fallen soldier goes on tick
 * by tick in upDate().
 */
#include "ui/scene/soldierBattle/playerRole.h"

#include "data/soldier.h"
#include "runtime/graphics.h"
#include "ui/common/autoTip.h"
#include "ui/scene/soldierBattle/battleGrid.h"
#include "ui/scene/soldierBattle/soldierClips.h"

namespace {

constexpr int FULL_RAGE = 100;
constexpr Rise OVERHEAD{.at = {0, -100}, .by = -50};

// The dark frame is one pixel larger on each side than the bar of 60 by 5. A part of 0.25 fills 15
// pixels; the clamp keeps a value above its maximum inside the frame.
void drawBar(Graphics& bars, double y, double part, uint32_t colour) {
    constexpr double WIDTH = 60;
    bars.beginFill(0x000000, 0.7);
    bars.rect({-WIDTH / 2 - 1, y - 1, WIDTH + 2, 7});
    bars.beginFill(colour);
    bars.rect({-WIDTH / 2, y, WIDTH * std::clamp(part, 0.0, 1.0), 5});
}

}  // namespace

PlayerRole::PlayerRole(BattleClipCache& cache, const SoldierFighter& fighter, bool isLeft, Point home)
    : data(fighter), isLeft(isLeft), home(home), _cache(cache), _hp(fighter.currHp), _rage(fighter.currRage) {
    mouseChildren = false;
    // The bars have to be there before stand() and showState(): the first slides the figure
    // beneath them, the second draws on them.
    _bars = put(make<Shape>(), {});
    stand();
    showState();
}

PlayerRole::~PlayerRole() {
    _figure->dispose();
    if (_effect) _effect->dispose();
}

// Row 0 gives the greatest depth; the scene sorts by this to draw the back rows first.
int PlayerRole::deep() const { return BattleGrid::ROWS - BattleGrid::rowOf(data.position); }

void PlayerRole::upDate() {
    _figure->upDate();
    if (_effect) _effect->upDate();
    // A fallen soldier fades over about ten ticks and is then hidden, but he stays in the battle,
    // since healing can bring him back.
    if (_hp <= 0 && visible) {
        alpha = std::max(0.0, alpha - 0.1);
        visible = alpha > 0;
    }
}

void PlayerRole::wear(std::string_view pose) {
    if (_figure) {
        // Handing the old clip back before the new one is made lets the cache give it out again at
        // once.
        _figure->dispose();
        removeChild(_figure);
    }
    _figure = make<BattleMovieClip>(_cache, soldierFigure(data.htid) + std::string(pose), true);
    _figure->scaleX = isLeft ? 1 : -1;
    addChildAt(_figure, 0);
}

void PlayerRole::stand() {
    moveTo(home);
    wear("_stand");
}

BattleMovieClip& PlayerRole::strike() {
    wear("_attack");
    _figure->loop = false;
    return *_figure;
}

void PlayerRole::flash(const Ref<BattleMovieClip>& effect) {
    if (_effect) {
        _effect->dispose();
        removeChild(_effect);
    }
    _effect = put(effect, {0, -40});
    _effect->loop = false;
    // The clip goes back to the cache as soon as its pass ends. The emptied effect stays in
    // _effect until the next flash or the destructor, so dispose() can reach it twice.
    _effect->recalFunction = [this] { _effect->dispose(); };
}

void PlayerRole::comeIn() {
    const auto light = make<BenchMovieClip>(_cache, "battleShowEff");
    light->toPlayerUI = this;
    flash(light);
}

void PlayerRole::react(const SoldierReaction& reaction, bool showsEffects, bool toRageSkill) {
    const bool dodges = reaction.reaction == reaction.DODGED;
    if (dodges) AutoTip::alertRise("Né tránh", Ink::link, *this, OVERHEAD);
    if (showsEffects && !dodges) flash(make<BattleMovieClip>(_cache, toRageSkill ? "meffect_013" : "soldierHurtEff"));
    Rise rise = OVERHEAD;
    for (const auto& [kind, value] : reaction.arrDamage) {
        const bool heals = kind == SoldierDamage::HEALING;
        // The sum is made in 64 bits so that large values cannot overflow. With 30 of 200 hit
        // points, damage of 50 gives -20 and is held at 0, while healing of 500 is held at 200.
        // The inner max keeps the upper bound from falling below the lower one, which std::clamp
        // forbids.
        _hp = int(std::clamp<int64_t>(_hp + (heals ? value : -int64_t{value}), 0, std::max(data.maxHp, 0)));
        const std::string amount = (heals ? "+" : "-") + std::to_string(value);
        if (heals)
            AutoTip::alertRise(amount, Ink::gain, *this, rise);
        else
            (kind == SoldierDamage::CRITICAL ? AutoTip::alertBaoBlood : AutoTip::alertBlood)(amount, *this, rise);
        // Several numbers of one reaction start below each other, at -100, -80, -60, and so stay
        // readable.
        rise.at.y += 20;
    }
    // Undoes the fading if healing has lifted him above 0 again.
    if (_hp > 0) {
        alpha = 1;
        visible = true;
    }
    rage(reaction.rage);
}

void PlayerRole::rage(int now) {
    _rage = now;
    showState();
}

void PlayerRole::showState() {
    const auto* const kind = soldierData().find(data.htid);
    // A kind that is unknown or has no limit of its own fills the rage bar at 100.
    const int fullRage = kind && kind->limitRage > 0 ? kind->limitRage : FULL_RAGE;
    _bars->graphics().clear();
    drawBar(_bars->graphics(), 6, double(_hp) / std::max(1, data.maxHp), 0xe03c31);
    drawBar(_bars->graphics(), 13, double(_rage) / fullRage, Ink::gold);
    tooltip(*this, substitute("{0} Cấp {1}<br>Máu: {2}/{3}<br>Nộ khí: {4}",
                              {Ink::gold(kind ? kind->name : ""), data.level, _hp, data.maxHp, _rage}));
}
