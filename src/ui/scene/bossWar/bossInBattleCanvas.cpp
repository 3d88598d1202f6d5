/*
 * Fills a side panel with a boss's name, level, strength, skill and banner icon. The constructor
 * writes the lines once and keeps handles to attack and speed alone, because fighter news rewrites
 * those two later. The news brings totals, which are turned into bonuses over the figures copied
 * at construction.
 */
#include "ui/scene/bossWar/bossInBattleCanvas.h"

#include <cmath>

#include "com/zolt/events/eventManager.h"
#include "events/myEvent.h"
#include "ui/panel/common/skillItem.h"
#include "ui/scene/pvp/duelStage.h"
#include "ui/scene/pvp/heroPvpBattleCanvas.h"
#include "util/constUtil.h"
#include "util/itemTooltips.h"
#include "util/tipHtml.h"
#include "vo/vexilAppend.h"
#include "vo/vexilVo.h"

namespace {

// The bonus is cut toward zero: 12.9 gives 12 and -12.9 gives -12.
std::string figureLine(std::string_view key, const Value& value, double bonus, bool withLoss = false) {
    return tip::label(key) + tip::figure(value, tip::gain(std::trunc(bonus), withLoss));
}

}  // namespace

BossInBattleCanvas::BossInBattleCanvas(const HeroVo& boss, FightKind::Sheet sheet, bool withBanners) : _data(boss) {
    picture("face2_bg2", {}, SIDE_PANEL);
    int lines = 0;
    // Line n sits at 6 + 17n, and a line left out leaves no gap: attack stands at 57 below the
    // post, or at 40 without it.
    const auto line = [&](std::string_view html) {
        const auto field = text({.at = {20, 6 + 17.0 * lines++}, .width = 250, .leading = 0});
        field->myHtmlText(html);
        return field;
    };
    line(Ink::label("Tên: ") + coloured(boss.grade, boss.name));
    line(Ink::label("Lv: ") + Ink::plain(std::to_string(boss.level)));
    if (sheet != FightKind::boss) line(tip::label("heroPost") + coloured(boss.trait, boss.postName));
    // Attack and speed are left empty to keep their places above the blood line until
    // showStrength() fills them.
    _attack = line("");
    _speed = line("");
    line(figureLine("blood", boss.hpDisplay(), boss.hpPvpAdd * 0.01));
    const bool withBonus = sheet == FightKind::visitor;
    showStrength(withBonus ? boss.attackPvpAdd : 0, withBonus ? boss.attSpeedPvpAdd : 0, false);

    text({.at = {280, 8}, .width = 100, .color = Ink::label, .align = "center"})
        ->myHtmlText(getString("bossWar_label_1"));
    put(make<SkillItem>(), {298, 34})->update(boss.pvpSkillId, SkillItem::pvp);
    _mc = clip({"PvpIcon", "pvpScene"}, {SIDE_PANEL.width - 80, 14});
    _mc->visible = withBanners;
    EventManager::addEventListener(MyEvent::PVP_HERO_DATA_CHANGE, _life,
                                   [this](Event& event) { follow(std::any_cast<const FighterNews&>(event.data)); });
}

void BossInBattleCanvas::follow(const FighterNews& news) {
    constexpr Long NOT_THE_BOSS = Long::of(int64_t{-102});
    // News of the player's own side or of the id -102 is skipped; the rest is taken as the boss's.
    if (news.isMe == FightSide::OWN || news.curHeroId == NOT_THE_BOSS) return;
    // An attack total of 1500 over a base of 1200 gives 300, which showStrength() shows as 3.
    // Speed is not divided.
    showStrength(news.attackTotal - _data.attack, news.attSpeedTotal - _data.speed, true);
}

void BossInBattleCanvas::showStrength(double attackBonus, double speedBonus, bool withLosses) {
    _attack->myHtmlText(figureLine("attack", _data.attackDisplay(), attackBonus * 0.01, withLosses));
    _speed->myHtmlText(figureLine("attackSpeed", _data.speed, speedBonus, withLosses));
}

void BossInBattleCanvas::updateVexil(const std::vector<int>& banners) {
    std::string html = StringUtil::setColor("Cờ Chiến", "#FE6601") + "<br>";
    for (const int code : banners)
        html += Ink::label(VexilVo(code).name + "：") + BagItemUtil::getVexilAddDes(code) + "<br>";
    html += VexilAppend::getTipStrByLv(VexilAppend::getLvByData(banners));
    // An empty list gives an empty tooltip instead of a bare heading.
    tooltip(*_mc, banners.empty() ? "" : html, 230);
}
