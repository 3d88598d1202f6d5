/*
 * Draws a boss as an animated figure with a plate for name and blood above it. Both public ways to
 * show one find a template and meet in the private show(), which rebuilds the figure only for a
 * changed id.
 */
#include "ui/scene/superBoss/superBossMonster.h"

#include "util/colorUtil.h"
#include "util/heroBuilders.h"

namespace {

constexpr double HEIGHT = 190;

// Ids from 1001 to 2000 belong to the new year and share the rows of the world: 1005 uses row 5
// under another name.
constexpr int LAST_OF_THE_WORLD = 1000, LAST_OF_THE_YEAR = 2000;

}  // namespace

SuperBossMonster::SuperBossMonster() {
    _figure = put(make<View>(), {});
    _plate = put(make<View>(), {0, -HEIGHT});
    _name = _plate->text(
        {.at = {-100, -24}, .width = 200, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
    _blood = _plate->put(make<Bar>("superBoss_bloodBar", "superBoss_bloodBarBg"), {});
    _blood->x = -_blood->width() / 2;
    mouseChildren = false;
}

void SuperBossMonster::show(int bossId) {
    const bool isOfYear = bossId > LAST_OF_THE_WORLD && bossId <= LAST_OF_THE_YEAR;
    const auto* const row = superBossBattleData().find(isOfYear ? bossId % LAST_OF_THE_WORLD : bossId);
    // A copy, because the name may be replaced. Without a row it stays empty, and no figure is
    // drawn.
    BossTemplateData boss = row ? *row : BossTemplateData();
    if (isOfYear) boss.name = getString("superBoss_nianShou_name");
    show(bossId, boss);
}

void SuperBossMonster::showContract(int bossId) { show(bossId, HeroUtil::getUnionBoss(bossId)); }

void SuperBossMonster::show(int bossId, const BossTemplateData& boss) {
    // A repeated id leaves the running animation alone, so frequent updates don't restart it.
    if (std::exchange(_bossId, bossId) == bossId) return;
    _name->mytext(boss.name);
    _figure->removeChildren();
    if (boss.pvpImg.empty()) return;
    const auto clip = _figure->clip({"SuperBoss" + boss.pvpImg, "superBoss"});
    clip->scaleX = -1;  // towards the lord, who stands at the left
    clip->gotoAndPlay("stand");
}

void SuperBossMonster::pick(bool on) { ColorUtil::ringIf(on, *_figure, Ink::gold); }

void SuperBossMonster::resetHpHigh(double y) {
    _plate->y = y;
    // y is negative, upwards from the feet: -95 gives a scale of 0.5, -190 full size.
    _figure->scale(-y / HEIGHT);
}

void SuperBossMonster::showBlood(int percent) {
    _blood->update(percent, 100);
    _blood->text(std::to_string(percent) + "%");
    ColorUtil::greyIf(percent <= 0, *_figure);
}

void SuperBossMonster::showHp(int64_t left) {
    _blood->update(left > 0, 1);
    _blood->text(std::to_string(left));
}
