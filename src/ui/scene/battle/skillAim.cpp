/*
 * Leads a chosen skill from its button to the place where it is cast. start draws the ring and
 * listens for releases on the scene, tap decides whether one counts, and cancel ends the aiming,
 * also after a cast. All listeners and timers hang on _aiming, so ending it stops them together.
 */
#include "ui/scene/battle/skillAim.h"

#include "base/clock.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/stageContainer.h"
#include "globals/globalVarData.h"
#include "globals/platformParam.h"
#include "ui/common/autoTip.h"
#include "util/componentUtil.h"

namespace {
Point pointer() { return {Global.stage->mouseX(), Global.stage->mouseY()}; }
}  // namespace

void SkillAim::start(const Ref<SkillItemInPve>& item) {
    // Must come first: it removes the former ring and listeners, and it would empty an _item set
    // before it.
    cancel();
    _item = item;
    GlobalVarData.pveSkillSelected = true;
    _ring = ComponentUtil::getSkillRing(item->data()->range);
    if (_ring) {
        _ring->mouseEnabled = false;
        const auto follow = [this] { _ring->moveTo(_ring->parent()->toLocal(Global.stage->stage.pointer())); };
        Global.game->sceneLayer->addChild(_ring);
        follow();
        everyFrame(_aiming, follow);
    }
    // Monsters walk: a click may begin on one and end beside it, and the second tap may meet another one than the
    // first.
    Global.game->sceneLayer->on(mouse::UP, _aiming, [this](const Event& event) {
        if (!dynamic_cast<SkillSlot*>(event.target)) tap();  // another skill is meant, as the pet's
    });
}

void SkillAim::tap() {
    constexpr double DOUBLE_TAP = 400;
    if (onBar(pointer())) return;
    const double now = clockMilliseconds(), before = std::exchange(_tapped, now);
    const bool wantsTwo = _rules.castByDoubleTap && PlatformParam.device == PlatformParam.D_MOBI;
    // On phones under this rule, taps at 1000 and 1300 cast, while one at 1500 would count as a
    // first tap again. The hint waits out the same 400 milliseconds, and a cast in between ends
    // _aiming and with it the hint.
    if (wantsTwo && now - before >= DOUBLE_TAP)
        return after(_aiming, DOUBLE_TAP, [] { AutoTip::alert("Chạm hai lần liền để dùng kỹ năng"); });
    // Keeps the button alive through the cast, even if that leads to cancel, which empties _item.
    const auto item = _item;
    _cast(*item);
    cancel();
}

bool SkillAim::onBar(Point at) const {
    constexpr double TOP = 535;
    return at.y >= TOP && at.x >= _rules.barLeft && at.x <= _rules.barRight;
}

void SkillAim::cancel() {
    _aiming.end();
    if (_ring) _ring->removeFromParent();
    _ring = {};
    if (const auto item = std::exchange(_item, {})) item->selected(false);
    GlobalVarData.pveSkillSelected = false;
}
