/*
 * Shows the state of the reverse-defence war and tells when it is stuck. init() stores the blood
 * limit and begins to listen for magic changes, update() adds the slots, and the other setters
 * write what the scene passes in. Each magic change runs checkGameOver(), which may raise the end
 * of the fight. clear() undoes all of this, so that the next init() starts with no slots, marks or
 * listener.
 */
#include "ui/scene/sixWar/sixWarLayer.h"

#include "com/zolt/events/eventManager.h"
#include "events/myEvent.h"
#include "runtime/graphics.h"
#include "ui/kit/texts.h"
#include "ui/map/battlefield.h"
#include "ui/units/units.h"

SixWarLayer::SixWarLayer() {
    mouseEnabled = false;
    _marks = put(make<View>(), {});
    _marks->mouseEnabled = _marks->mouseChildren = false;
    inset({135, 535, 715, 64});
    _blood = text({.at = {146, 544}, .width = 136, .size = 14, .bold = true});
    _magic = text({.at = {146, 568}, .width = 136, .size = 14, .bold = true});
}

void SixWarLayer::init(int bloodLimit) {
    // Stored first, as updateHp() prints it behind the slash.
    _bloodLimit = bloodLimit;
    updateHp(bloodLimit, 0);
    EventManager::addEventListener(MyEvent::UPDATA_MAGIC, _fight, [this] { checkGameOver(); });
}

void SixWarLayer::update(const std::vector<int32_t>& monsterCodes) {
    for (const int code : monsterCodes)
        if (const auto* const row = sixYearMonsterData().find(code)) {
            // Counted from the slots made so far, so an unknown code leaves no gap. The third slot
            // stands at 286 + 140 * 2 = 566.
            const int index = int(_slots.size());
            _slots.push_back(put(make<MonsterItemInSixPve>(*row, index), {286 + 140.0 * index, 539}));
        }
}

void SixWarLayer::updateHp(int blood, int lost) {
    _blood->myHtmlText(labelValueHtml("Máu địch: ", substitute("{0}/{1}", {blood, _bloodLimit})));
    _base->num(blood);
    if (lost > 0) _base->reducePlay(lost);
}

void SixWarLayer::updateMagic(int magic, int limit) {
    _magicLimit = limit;
    _magic->myHtmlText(labelValueHtml("Phép: ", substitute("{0}/{1}", {magic, limit})));
}

void SixWarLayer::checkGameOver() const {
    // Measured against the limit, not the magic at hand, since that grows back. With a limit of 40
    // a monster for 35 keeps the war open even at 0 magic; if all cost more than 40, it ends once
    // the field is empty.
    const auto affordable = [this](const auto& slot) { return slot->data.costAbility <= _magicLimit; };
    if (Units.monsters.empty() && std::ranges::none_of(_slots, affordable))
        EventManager::dispatchEvent(Event(MyEvent::GAME_OVER));
}

void SixWarLayer::initStartRange(const std::vector<SixWarMapTemplateData::PutPoint>& points) {
    for (const auto& point : points) {
        const auto mark = _marks->put(make<View>(), {double(point.x), double(point.y)});
        mark->graphics().beginFill(0x000000, 0.45);
        mark->graphics().ellipse({-40, -16, 80, 32});
        mark->text({.at = {-40, -10}, .width = 80, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext("Điểm thả");
    }
}

void SixWarLayer::initHpXY(Point base) {
    _base->moveTo(base);
    battlefield().unitGround->addChild(_base);
}

void SixWarLayer::updateMonsterSelected(const MonsterItemInSixPve* chosen) {
    for (const auto& slot : _slots) slot->selected(slot.get() == chosen);
}

void SixWarLayer::selectedIndex(int index) {
    // Keys without a slot arrive here too, some as negative numbers.
    if (index >= 0 && index < int(_slots.size())) _slots[size_t(index)]->press();
}

void SixWarLayer::clear() {
    _fight.end();
    for (const auto& slot : std::exchange(_slots, {})) removeChild(slot);
    _marks->removeChildren();
    _base->removeFromParent();
}
