/*
 * Draws a boss's portrait, name and level over a bar, and refreshes the bar and its figures
 * together.
 */
#include "ui/scene/bossWar/bossHpModule.h"

#include <cmath>

#include "ui/panel/common/playerFace.h"
#include "util/constUtil.h"

BossHpModule::BossHpModule(const HeroVo& boss) {
    picture("bossWar_hpBg", {}, {WIDTH, 70});
    put(make<PlayerFace>(), {WIDTH - 60, 10})->showHero(boss.imgKey);
    text({.at = {12, 9}, .width = WIDTH - 84, .size = 14, .bold = true, .align = "right"})
        ->myHtmlText(substitute("{0}  Lv{1}", {coloured(boss.grade, boss.name), boss.level}));
    _bar = put(make<Bar>("bossWar_hpFront", "bossWar_hpBar"), {12, 38});
}

void BossHpModule::updateHp(double current, double total) {
    // Rounding up keeps a boss with 1 hundredth left at 1 instead of 0. So 12345 shows as 124, and
    // a negative value as 0.
    const auto shown = [](double hundredths) { return std::ceil(std::max(0.0, hundredths) / 100); };
    _bar->update(current, total);
    _bar->text(substitute("{0}/{1}", {shown(current), shown(total)}));
}
