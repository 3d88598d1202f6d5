/*
 * Builds one slot of the monster bar and turns a press into an event. A marked slot asks for the
 * selection to be cancelled; an unmarked one offers itself, if the fight runs, no cooldown covers
 * it and the magic pays for it. The press leaves the mark as it is: that is set from outside
 * through selected(). cdRun() starts the cooldown after a drop.
 */
#include "ui/scene/sixWar/monsterItemInSixPve.h"

#include "com/zolt/events/eventManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/cdUtil.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "events/myEvent.h"
#include "globals/userData.h"
#include "runtime/graphics.h"
#include "util/colorUtil.h"

namespace {

constexpr Box CELL{0, 0, 136, 56};
constexpr int COOLDOWN = 1000;

}  // namespace

MonsterItemInSixPve::MonsterItemInSixPve(const SixMonsterTemplateData& monster, int index) : data(monster) {
    handCursor = true;
    mouseChildren = false;
    inset(CELL);
    put(make<SWFLoader>(ResourcePath.getPropUrl(data.picture)), {4, 4})->resize(48, 48);
    text({.at = {54, 7}, .width = 82, .height = 23, .bold = true})->mytext(data.name);
    text({.at = {54, 30}, .width = 82, .color = Ink::link})
        ->mytext(substitute("[{0}] {1} phép", {index + 1, data.costAbility}));
    _veil = put(make<Shape>(), {});
    _mark = put(make<Shape>(), {});
    _mark->graphics().line(3, Ink::gold);
    _mark->graphics().roundRect(CELL, 6);
    _mark->visible = _veil->visible = false;
    tooltip(*this, data.des, 170);
    onClick([this] { press(); });
    // Both can change what is affordable: the clock adds magic, a drop takes it.
    for (const auto change : {MyEvent::UPDATA_MAGIC, MyEvent::MONSTER_USE})
        EventManager::addEventListener(change, _life, [this] { checkMagic(); });
    checkMagic();
}

void MonsterItemInSixPve::checkMagic() { ColorUtil::greyUnless(data.costAbility <= UserData.magic, *this); }

void MonsterItemInSixPve::press() {
    if (_mark->visible)
        EventManager::dispatchEvent(Event(MyEvent::MONSTER_CANCEL_SELECTED));
    else if (UserData.isInPveFighting && !_veil->visible && data.costAbility <= UserData.magic)
        EventManager::dispatchEvent(Event(MyEvent::MONSTER_SELECT, Ref<MonsterItemInSixPve>(this)));
}

// The veil is also the cooldown's flag: press() offers nothing while it is visible, so the
// callback has to hide it again. clear() takes away what the last run drew.
void MonsterItemInSixPve::cdRun() {
    _veil->visible = true;
    _veil->graphics().clear();
    _veil->graphics().beginFill(0, 0.4);
    _veil->graphics().rect(CELL);
    CDUtil::addCDRect(_life, *_veil, COOLDOWN, [this] { _veil->visible = false; });
}
