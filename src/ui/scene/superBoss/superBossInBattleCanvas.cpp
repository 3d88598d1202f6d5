/*
 * Lays out a side panel with the boss's face, name, level and description, and keeps a running
 * total of harm unless it is a food boss. DEFENCE_HERO_HURT events add to _lastHurt through
 * totalHurt(), which can also be called from outside to set the sum they go on from.
 */
#include "ui/scene/superBoss/superBossInBattleCanvas.h"

#include <cmath>

#include "com/zolt/events/eventManager.h"
#include "events/myEvent.h"
#include "globals/bossData.h"
#include "ui/panel/common/playerFace.h"
#include "ui/scene/pvp/duelStage.h"
#include "ui/scene/pvp/heroPvpBattleCanvas.h"
#include "util/constUtil.h"

SuperBossInBattleCanvas::SuperBossInBattleCanvas(const HeroVo& boss, bool isFoodBoss) {
    const bool isNianShou = !isFoodBoss && SuperBossData.bossType() == SuperBossData.TYPE_NIAN_SHOU;
    const std::string name = isNianShou ? getString("superBoss_nianShou_name") : boss.name;
    picture("pvpMain_bigCRedBgNew", {}, SIDE_PANEL);
    put(make<PlayerFace>(), {66, 16})->showHero(boss.imgKey);
    picture("pvpMain_labelBg", {14, 78}, {154, 22});
    text({.at = {14, 80}, .width = 154, .size = 11, .align = "center"})
        ->myHtmlText(substitute("<font color='#{0}'>{1}</font>&nbsp;&nbsp;&nbsp;&nbsp;&nbsp;Lv{2}",
                                {colorStr(boss.grade), name, boss.level}));
    text({.at = {182, 12}, .width = 290, .color = Ink::faint})
        ->myHtmlText(isNianShou ? getString("superBoss_nianShou_desc") : boss.desc);
    // From here on _totalHurtSp stays null and no listener is added, which is why totalHurt()
    // tests the slot.
    if (isFoodBoss) return;

    picture("pvpMain_sufferHurtLabel", {182, 78}, {110, 22});
    _totalHurtSp = put(make<DigitSlot>(), {298, 78});
    totalHurt(0);
    EventManager::addEventListener(MyEvent::DEFENCE_HERO_HURT, _life, [this](Event& event) {
        // Each hit is cut to whole hundredths by itself: two hits of 150 add 1 and 1, not 3.
        totalHurt(_lastHurt + std::trunc(std::any_cast<const FighterNews&>(event.data).harm * 0.01));
    });
}

void SuperBossInBattleCanvas::totalHurt(double shown) {
    _lastHurt = shown;
    if (_totalHurtSp) _totalHurtSp->show(shown);
}
