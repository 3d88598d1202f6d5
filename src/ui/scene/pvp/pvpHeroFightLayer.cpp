/*
 * Lays out the places of a duel stage, passes the stage's news on to the event hub and lets the
 * player collect what hits drop. A hit with a drop throws a bag to the ground; a click on it adds
 * the drop to HeroBossData.willGetPropList while fewer than _room are in there. The tweens and
 * timers of the bags hang on _lying.
 */
#include "ui/scene/pvp/pvpHeroFightLayer.h"

#include "base/clock.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/utils/tween.h"
#include "globals/heroBossData.h"
#include "ui/common/autoTip.h"

namespace {

constexpr double DROP_LIES = 3000;  // milliseconds

StageLook threeRanks() {
    StageLook look{.size = 1.25};
    // Each column gets the same three offsets: x 230 gives (250, -5), (230, -65) and (270, 55).
    for (const double x : {230.0, 315.0, 400.0})
        for (const Point place : {Point{20, -5}, Point{0, -65}, Point{40, 55}})
            look.ranks.push_back({x + place.x, place.y});
    return look;
}

}  // namespace

PvpHeroFightLayer::PvpHeroFightLayer(size_t roomForDrops) : DuelStage(threeRanks()), _room(roomForDrops) {
    _bags = put(make<View>(), {});
}

void PvpHeroFightLayer::clearMoveBuff() {
    _lying.end();
    _bags->removeChildren();
}

void PvpHeroFightLayer::tell(std::string_view event, const FighterNews& news) {
    DuelStage::tell(event, news);
    EventManager::dispatchEvent(Event(event, news));
}

void PvpHeroFightLayer::landed(const PvpHit& hit) {
    if (!hit.dropInfo) return;
    const auto bag = _bags->picture("pvp_dropBag", {70, -90}, {48, 48});
    bag->handCursor = true;
    // The drop is copied into the handler, as hit may be gone by the time of the click.
    bag->onClick([this, drop = *hit.dropInfo, &bag = *bag] { pickUp(drop, bag); });
    const Point ground{130 + randomNumber() * 200, -20 + randomNumber() * 40};
    tween(_lying, *bag, 0.4, {.x = ground.x, .y = ground.y, .bend = Point{ground.x * 0.8, -170}, .ease = ease::linear});
    after(_lying, DROP_LIES, [bag] { bag->removeFromParent(); });
}

void PvpHeroFightLayer::pickUp(const BossDrop& drop, Image& bag) {
    auto& taken = HeroBossData.willGetPropList;
    if (taken.size() >= _room) return AutoTip::addItem("Không thể nhặt thêm");
    taken.push_back(drop);
    // Without this a second click during the 0.3 second rise would take the same drop twice.
    bag.mouseEnabled = false;
    AutoTip::alertRise(substitute("Đã nhặt {0}/{1}", {taken.size(), _room}), Ink::gain, *this,
                       {{bag.x + 24, bag.y}, -50});
    tween(_lying, bag, 0.3, {.y = by(-60), .alpha = 0});
}
