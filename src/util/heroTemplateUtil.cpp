/*
 * Builds a roster of ready heroes from table rows and offers the choices that go with it. The
 * constructor makes two passes: the first creates each hero at fixed level, trait and stars and
 * notes his gear, the second puts that gear on him.
 */
#include "util/heroTemplateUtil.h"

#include <utility>

#include "base/number.h"
#include "data/commander.h"
#include "data/gearPosition.h"
#include "util/heroUtil.h"

namespace {

constexpr int LEVEL = 140, TRAIT = 5, STARS = 8, ELEMENT_LEVEL = 100;
enum Slot : size_t { UNIVERSAL = 5, HORSE, JEWEL, SEAL };

// Code 0 gives null, an empty place. A seal is made from its stage row if there is one and
// returned at once, without the level and star steps for other gear.
EquipRef getEquip(int code, size_t slot) {
    if (!code) return {};
    if (slot == SEAL) {
        const auto* const stage = commanderSealData().find(code);
        return stage ? std::make_shared<EquipVo>(*stage) : std::make_shared<EquipVo>(code);
    }
    const auto piece = std::make_shared<EquipVo>(code);
    piece->readLevel(slot == HORSE ? 1'000'000 : slot == JEWEL ? 1'000'140 : 1'600'140);
    // The place in the row settles the position here, whatever the piece's own code says.
    if (slot == UNIVERSAL) piece->position = GearPosition::UNIVERSAL;
    if (slot == JEWEL) piece->starLevel = 10;
    piece->invalidateAttack();
    return piece;
}

}  // namespace

TemplateRoster::TemplateRoster(const SparseList<FinalPvPHero>& rows) {
    for (const auto& [id, row] : rows) {
        const HeroRef hero = heroList[id] = HeroUtil::getHeroItem(Long::of(int64_t{id}), toInt(row[0]));
        hero->level = LEVEL;
        hero->trait = TRAIT;
        hero->wnEquipOpenType = 1;
        hero->lvStar(STARS);
        hero->invalidateAttri();
        hero->invalidateAttack();
        Worn& worn = equipList[hero->heroCode];
        // Column 0 holds the hero's code, so the piece for slot 0 is in column 1 and the last, for
        // slot 8, in column 9.
        for (size_t slot = 0; slot < SLOTS; ++slot) worn[slot] = getEquip(toInt(row[slot + 1]), slot);
    }
    for (const auto& [id, hero] : heroList) {
        // A copy on purpose: horse and seal are taken out of it because they count through their
        // own figures, while equipList keeps all nine places. refillEquipment() still gets nine
        // entries, with null in those two.
        Worn worn = equipList[hero->heroCode];
        if (const EquipRef horse = std::exchange(worn[HORSE], {})) hero->horseAppend = horse->figures;
        if (const EquipRef seal = std::exchange(worn[SEAL], {})) hero->sealAppend = seal->figures;
        HeroUtil::refillEquipment(*hero, {worn.begin(), worn.end()});
    }
}

std::vector<WuXingBean> HeroTemplateUtil::getWuXingBean() {
    std::vector<WuXingBean> elements;
    for (int key = 11; key <= 15; ++key) elements.push_back({key, ELEMENT_LEVEL});
    return elements;
}

std::vector<int> HeroTemplateUtil::choices(int type) {
    std::vector<int> codes;
    for (const auto& row : finalPvPSkillData())
        if (toInt(row.type) == type && toInt(row.skill)) codes.push_back(toInt(row.skill));
    return codes;
}
