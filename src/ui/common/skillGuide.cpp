/*
 * Moves one pointing hand between the skill and a monster as the battle calls for it. Having a
 * parent is what marks the guide as running, so seekMonster does nothing until useSkillGuide has
 * put it on the top layer.
 */
#include "ui/common/skillGuide.h"

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/tween.h"

void SkillGuide::useSkillGuide() {
    if (_alreadySkillGuide) return;
    if (!_hand) {
        _hand = ResourceManager::getMovieClip("newGuideSkillMC", "newGuideSkill");
        if (!_hand) return;
        mouseEnabled = mouseChildren = false;
        addChild(_hand);
        _hand->on("seekMonster", [this] { leadToMonster(0.2); });
    }
    _shown.end();
    moveTo(skill);
    _hand->gotoAndPlay("clickSkill");
    Global.game->topLayer->addChild(this);
}

void SkillGuide::seekMonster() { leadToMonster(0.5); }

void SkillGuide::leadToMonster(double seconds) {
    if (!inSkillGuide()) return;
    const Point place = monster();
    _hand->gotoAndPlay("move");
    tween(_shown, *this, seconds, {.x = place.x, .y = place.y, .end = [this] { _hand->gotoAndPlay("clickMonster"); }});
}

void SkillGuide::closeSkillGuide() {
    // Only a guide that is on show gets used up; closing it before it ever appeared leaves it
    // available.
    _alreadySkillGuide = _alreadySkillGuide || inSkillGuide();
    _shown.end();
    removeFromParent();
}
