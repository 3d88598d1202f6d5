/*
 * Ties a slot of the skill bar to its key and to the battle's events. A press sends SKILL_SELECT
 * or SKILL_CANCEL_SELECTED, and deaths of monsters and used skills make it compare magic and cost
 * again. The listeners live in _bound from update until clear.
 */
#include "ui/scene/battle/skillItemInPve.h"

#include "com/zolt/events/eventManager.h"
#include "globals/userData.h"
#include "ui/scene/sceneType.h"
#include "ui/units/tower.h"
#include "util/skillUtil.h"

namespace {
bool inParade() { return SceneType.curType == SceneType.PARADE_WARBATTLE_SCENE; }
}  // namespace

// Index 0 gets key 1, and index 9 gets 10 % 10 = 0.
SkillItemInPve::SkillItemInPve(int index) : _shortcut((index + 1) % 10) {
    _label = text({.at = {18, 10}, .bold = true});
}

void SkillItemInPve::update(const SkillVo& skill) {
    // Without this the former skill's listeners would stay beside the new ones.
    clear();
    SkillSlot::update(skill);
    _label->mytext("[ " + std::to_string(_shortcut) + " ]");
    renew(skill);
    using Hub = EventManager;
    Hub::addEventListener(GameEvent::MONSTER_DIE, _bound, [this] { checkMagic(); });
    Hub::addEventListener(GameEvent::SKILL_USE, _bound, [this] {
        checkMagic();
        selected(false);
    });
    Hub::addEventListener(GameEvent::SKILL_NO, _bound, [this](const Event& event) {
        const bool stands = data()->tower && !data()->tower->hasFallen();  // another hero had the same skill
        if (std::any_cast<int>(event.data) == data()->id && !stands) _canUse = false;
    });
    checkMagic();
}

void SkillItemInPve::renew(const SkillVo& skill) {
    SkillSlot::renew(skill);
    tooltip(*this, inParade()
                       ? SkillUtil::getInParadePveSkillTip(skill, _shortcut)
                       : SkillUtil::getInPveSkillTip(skill, skill.tower ? skill.tower->heroNameHtml() : "", _shortcut));
}

void SkillItemInPve::clear() {
    // Has to happen while the skill is still there, before the listeners and the data go.
    if (_selected) onClickHandler();  // its hero leaves while it is aimed, as those who help do at the end
    _bound.end();
    SkillSlot::clear();
    _canUse = true;
    _label->mytext("");
}

// In the parade neither magic nor a fallen tower veils the button.
void SkillItemInPve::checkMagic() { lacks(!inParade() && (!_canUse || UserData.magic < data()->magicCost)); }

void SkillItemInPve::onClickHandler() {
    // Asked before isReady, so that a chosen skill can be taken back even when the magic has sunk
    // below its cost.
    if (_selected) {
        selected(false);
        EventManager::dispatchEvent(GameEvent(GameEvent::SKILL_CANCEL_SELECTED));
    } else if (isReady()) {
        selected(true);
        EventManager::dispatchEvent(GameEvent(GameEvent::SKILL_SELECT, Ref<SkillItemInPve>(this)));
    }
}

void SkillItemInPve::selected(bool selected) {  // all buttons share one mark
    _selected = selected;
    const auto sign = SkillUtil::getPveSelectedSign();
    if (!sign) return;
    if (!selected) return removeChild(sign);
    sign->moveTo(PICTURE);
    // Index 2 puts the mark above the ground and the picture but beneath the frame.
    addChildAt(sign, 2);
}
