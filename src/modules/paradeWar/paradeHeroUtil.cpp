/*
 * Computes a run hero's fighting figures from his table row and the pieces he wears, and makes the
 * card faces for heroes, equipment and skills. towers and heroFace both go through
 * getParadeHeroVo, so the map and the cards agree on the figures. ParadeData is read afresh at
 * each call and no result is kept, so a caller must ask again after the run changes. A code
 * without a row yields a null hero or an empty card.
 */
#include "modules/paradeWar/paradeHeroUtil.h"

#include "base/number.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/combat.h"
#include "data/parade.h"
#include "util/constUtil.h"

namespace {

// What a piece adds, and by how many percent it raises the sum.
struct Figure {
    double points = 0, percent = 0;
    void add(int more, int morePercent) {
        points += more;
        percent += morePercent;
    }
    // Percentages add up before they are applied: 200 points with pieces of +30 and +20 at 10
    // percent each give 250 * 120 / 100 = 300.
    int total() const { return toInt(points * (100 + percent) / 100); }
};

}  // namespace

HeroRef ParadeHeroUitl::getParadeHeroVo(int heroCode, const Long& id) {
    const auto* const row = paradeHeroData().find(heroCode);
    if (!row) return {};
    Figure attack{double(row->attack)}, speed{double(row->speed)}, range{double(row->square)}, hp{double(row->hp)};
    Figure critProb{double(row->critProb)}, critEffect{double(row->critEffect)};
    for (const auto& piece : ParadeData.equipList) {
        // A piece that nobody wears has a zero heroId, so a hero asked for without an id would
        // seem to wear all of those; the zero test prevents it.
        const auto* const worn = !id.isZero() && piece.heroId == id ? paradeEquipData().find(piece.code) : nullptr;
        if (!worn) continue;
        attack.add(worn->attack, worn->attackPer);
        speed.add(worn->speed, worn->speedPer);
        range.add(worn->square, worn->squarePer);
        hp.add(worn->hp, worn->hpPer);
        critProb.add(toInt(worn->critProb), worn->critProbPer);
        critEffect.add(worn->critEffect, worn->critEffectPer);
    }
    const auto hero = std::make_shared<HeroVo>();
    hero->isReadOly = true;
    hero->id = id;
    hero->heroCode = heroCode;
    hero->name = row->name;
    hero->desc = row->description;
    hero->imgKey = row->piture;
    hero->type = row->type;
    hero->grade = row->grade;
    hero->superSkill = row->superSkill;
    hero->attack = attack.total();
    hero->speed = speed.total();
    hero->range = range.total();
    hero->hp = hp.total();
    hero->critProbTotal = critProb.total();
    hero->critEffectTotal = critEffect.total();
    return hero;
}

std::vector<MapManager::Manned> ParadeHeroUitl::towers() {
    std::vector<MapManager::Manned> all;
    // A hero off the map or without a table row is skipped, so the hero stored in an entry is not
    // null.
    for (const auto& one : ParadeData.heroList)
        if (const auto* const row = one.isPlaced() ? paradeHeroData().find(one.heroCode) : nullptr)
            all.push_back({row->towerId, {one.xIndex, one.yIndex}, getParadeHeroVo(one.heroCode, one.id)});
    return all;
}

CardFace ParadeHeroUitl::heroFace(int heroCode, const Long& id) {
    const HeroRef hero = getParadeHeroVo(heroCode, id);
    if (!hero) return {};
    // critProbTotal counts tenths of a percent and critEffectTotal hundredths of the factor: 125
    // becomes 12.5 and 150 becomes 1.5.
    return {ResourcePath.getHeroUrl(hero->imgKey), hero->colorName(),
            substitute("Công {0}   Tốc {1}<br>Bạo kích {2}% (x{3})",
                       {hero->attack, hero->speed, hero->critProbTotal / 10.0, hero->critEffectTotal / 100.0})};
}

CardFace ParadeHeroUitl::equipFace(int equipCode) {
    const auto* const row = paradeEquipData().find(equipCode);
    if (!row) return {};
    return {ResourcePath.in("parade/", row->piture, ".png"), coloured(toInt(row->trait), row->name), row->display};
}

CardFace ParadeHeroUitl::skillFace(int skillId) {
    const auto* const row = skillData().find(skillId);
    if (!row) return {};
    return {ResourcePath.getSkillUrl(row->imgKey), Ink::gold(row->name), row->des};
}
