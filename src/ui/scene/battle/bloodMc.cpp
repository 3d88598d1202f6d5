/*
 * Shows the blood of the base as a number on a food clip and plays a warning at the base when
 * UnitsManager reports danger. The warning is one record shared by all instances:
 * setPveHpPosition() fills it before a fight, run() reads it, and pveFightEnd() silences it.
 */
#include "ui/scene/battle/bloodMc.h"

#include "com/zolt/utils/tween.h"
#include "ui/kit/playOnce.h"
#include "ui/map/battlefield.h"
#include "ui/units/unitQueries.h"
#include "ui/units/units.h"

namespace {

struct Warning {
    Point base;
    Weak<Clip> playing;
    bool fightEnded = false;
};
Warning warning;

}  // namespace

BloodMc::BloodMc() {
    _text = text({.at = {-30, -20}, .width = 30, .color = 0xFEEF00, .size = 11, .bold = true, .align = "center"});
}

Clip& BloodMc::mc() {
    if (!_mc) addChildAt(_mc = clip({"Food", "fightScene"}), 0);
    return *_mc;
}

void BloodMc::num(int num) {
    mc();
    _num = num;
    _text->mytext(std::to_string(num));
}

void BloodMc::reducePlay(int amount) {
    if (auto* bag = mc().child<Clip>("foodBag")) bag->gotoAndPlay(1);
    const auto loss = text({.at = {-10, -60}, .color = 0xFF0000, .size = 20, .bold = true});
    loss->mytext("-" + std::to_string(amount));
    tween(_life, *loss, 0.4, {.y = -85, .alpha = 0, .end = [loss = loss.get()] { loss->removeFromParent(); }});
}

// Replaces the whole record, which also sets fightEnded back to false for the new fight.
void BloodMc::setPveHpPosition(Point base) { warning = {.base = base, .playing = {}}; }
void BloodMc::pveFightEnd() { warning.fightEnded = true; }

void BloodMc::run() {
    // A clip that has left its parent counts as over, so the warning can play again.
    if (warning.fightEnded || (warning.playing && warning.playing->parent()) || !UnitsManager::hadInDanger()) return;
    warning.playing =
        playOnce(Units.wave, {"Danger", "pveSkilShout"}, battlefield().onScreen(warning.base - Point{15, 75}));
}
