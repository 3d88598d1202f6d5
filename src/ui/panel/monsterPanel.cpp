/*
 * Shows name, health, type and hits of a clicked monster, and in some battles its description.
 * Events drive it: a click fills and opens it, harm refreshes the health, and the death or
 * disappearance of the shown monster closes it. _life holds these listeners, while _opened holds
 * only what belongs to one opening, the listener for clicks elsewhere.
 */
#include "ui/panel/monsterPanel.h"

#include <cmath>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/stageContainer.h"
#include "data/combat.h"
#include "ui/scene/sceneType.h"

MonsterPanel::MonsterPanel() {
    picture("battle_monsterPanel");
    picture("battle_monsterBloodIcon", {112, 16});
    picture("battle_monsterEquipIcon", {200, 12});
    picture("battle_monsterHarmIcon", {289, 15});
    _name = text({.at = {35, 20}, .width = 75, .leading = 0});
    _name->wordWrap(true);
    _blood = text({.at = {154, 20}});
    _type = text({.at = {250, 20}});
    _hit = text({.at = {335, 20}});
    _desBox = picture("battle_introduceBg", {383, 5});
    _des = text({.at = {393, 15}, .width = 170});
    _des->wordWrap(true);

    using Hub = EventManager;
    Hub::addEventListener(GameEvent::MONSTER_CLICK, _life, [this](const Event& event) {
        // The event must carry exactly a MonsterHarm, or the any_cast throws.
        const auto& [monster, blood] = std::any_cast<const MonsterHarm&>(event.data);
        update(blood, monster);
        open();
    });
    Hub::addEventListener(GameEvent::MONSTER_HARM, _life, [this](const Event& event) {
        const auto& [monster, blood] = std::any_cast<const MonsterHarm&>(event.data);
        if (shows(monster->id)) showBlood(blood);
    });
    Hub::addEventListener(GameEvent::MONSTER_DIE, _life, [this](const Event& event) {
        const auto& death = std::any_cast<const MonsterDeath&>(event.data);
        // A death event with died unset leaves the panel open.
        if (death.died) remove(death.data->id);
    });
    Hub::addEventListener(GameEvent::MONSTER_GONE, _life,
                          [this](const Event& event) { remove(std::any_cast<const MonsterVoRef&>(event.data)->id); });
}

void MonsterPanel::update(double blood, const MonsterVoRef& monster) {
    _monster = monster;
    _name->mytext(monster->name);
    // Centres the name on y 28, which needs the wrapped text to be set already: a height of 20
    // gives 18.
    _name->y = 28 - _name->textHeight() / 2;
    showBlood(blood);
    const auto* const kind = harmRateData().find(monster->type);
    _type->mytext(kind ? kind->typeName : "");
    _hit->mytext(std::to_string(monster->hit));

    // Only a monster with a skill, in this one kind of scene, gets the description, and the
    // panel's place depends on it too.
    const bool tells = SceneType.curType == SceneType.DUPLICATE_BATTLE_SCENE && monster->skillId;
    const Point place = tells ? Point{110, 443} : Point{235, 465};  // clear of the skills beside and below it
    moveTo(Point{Global.STAGE_MOVECENTER(), 0} + place);
    setChild(_desBox, tells);
    setChild(_des, tells);
    if (!tells) return;
    _des->myHtmlText(monster->des);
    _des->y = _desBox->y + (_desBox->height() - _des->textHeight()) / 2;
}

void MonsterPanel::showBlood(double blood) {
    constexpr double SHOWN = 0.0001;
    const bool asItIs = SceneType.curType == SceneType.PARADE_WARBATTLE_SCENE;
    // Rounded up, so that a monster with little health left does not show 0: 25000 becomes 2.5 and
    // shows as 3. The parade battle shows the value unscaled.
    _blood->mytext(std::to_string(static_cast<int64_t>(std::ceil(asItIs ? blood : blood * SHOWN))));
}

void MonsterPanel::open() {
    _isOpen = true;
    Global.game->panelLayer->addChild(this);
    // Drops the delay or listener of an earlier opening, so that clicking one monster after
    // another does not pile them up.
    _opened.end();
    after(_opened, 100, [this] {  // the click that opened it does not close it
        Global.stage->stage.on(mouse::CLICK, _opened, [this](const Event& event) {
            if (!content().contains(toLocal(event.stagePoint))) close();
        });
    });
}

// Ending _opened also cancels a listener still waiting out its delay, which could otherwise close
// a later opening.
void MonsterPanel::close() {
    _opened.end();
    _isOpen = false;
    _monster = {};
    removeFromParent();
}

void MonsterPanel::remove(uint32_t monsterId) {
    if (shows(monsterId)) close();
}
