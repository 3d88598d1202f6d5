/*
 * Plays the start clip and the pets' skill clips, and lays out the banners and elements of both
 * sides. The sides mirror each other: inward turns a count of steps into an x measured from the
 * left or the right edge, and pets, banners and elements are placed by it. The start clip comes
 * first, and the pets follow only if it could be set up.
 */
#include "ui/scene/pvp/duelOpening.h"

#include "com/zolt/global/global.h"
#include "data/pvpSkill.h"
#include "ui/common/loadRun.h"
#include "ui/kit/playOnce.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/panel/common/wuXingItem.h"
#include "vo/vexilAppend.h"
#include "vo/vexilVo.h"

namespace {

constexpr double STEP = 53;

// The left edge of something as wide as a step, so many steps from its side's edge of the screen.
double inward(int side, double steps) {
    // With no black area, two steps give 16 + 106 = 122 for the own side; on a screen 980 wide the
    // other side gets 980 - 122 - 53 = 805.
    const double fromEdge = 16 + Global.IOS_BLACKAREA + steps * STEP;
    return side == FightSide::OWN ? fromEdge : Global.GAME_WIDTH() - fromEdge - STEP;
}

}  // namespace

DuelOpening::DuelOpening() {
    _clips = put(make<View>(), {});
    for (auto& row : _banners) row = put(make<View>(), {0, 104});
}

void DuelOpening::play(Life& life, const Duel& duel, Call over) {
    const auto hasSkill = [](const PvpPet& pet) { return pet.isOpen && pet.pvpSkillId; };
    const auto start = playOnce(life, {"PvpBeginFight", "pvpScene"}, {Point{}, _clips.get(), Clip::LAST_FRAME}, over);
    if (!start) return;
    start->scaleX = Global.SCALE_WIDTH();
    if (!hasSkill(duel.own.pet) && !hasSkill(duel.enemy.pet)) return;
    // The pets are copied into the callback, as it runs after loading, when duel may be gone.
    LoadRun::loadResources(life, {}, {"pvpPetSkill"}, [this, &life, own = duel.own.pet, enemy = duel.enemy.pet] {
        playPet(life, FightSide::OWN, own);
        playPet(life, FightSide::ENEMY, enemy);
    });
}

void DuelOpening::playPet(Life& life, int side, const PvpPet& pet) {
    constexpr double SIZE = 0.7;
    const auto* const skill = pet.isOpen ? skillPvpData().find(pet.pvpSkillId) : nullptr;
    if (!skill) return;
    const Point at{inward(side, 3) + STEP / 2, 400};
    const auto clip = playOnce(life, {"PetSkill" + skill->imgKey, "pvpPetSkill"}, {at, _clips.get(), Clip::LAST_FRAME});
    if (!clip) return;
    clip->scale(SIZE);
    if (side == FightSide::OWN) return;
    // Mirrors the enemy's clip to face the other way; its word is flipped a second time so that it
    // stays readable.
    clip->scaleX = -SIZE;
    if (const auto* const animal = clip->child<Container>("pet"))
        if (auto* const word = animal->child("word")) word->scaleX = -1;
}

void DuelOpening::showBanners(int side, const std::vector<int>& banners) {
    constexpr size_t SLOTS = 6;
    View& row = *_banners[side == FightSide::OWN ? 0 : 1];
    row.removeChildren();
    for (size_t i = 0; i < std::min(banners.size(), SLOTS); ++i)
        row.put(make<VexilSimpleItem>(), {inward(side, double(i)), 0})->update(VexilVo(banners[i]));
    // The level is worked out from all banners, also those beyond the six shown.
    const int level = VexilAppend::getLvByData(banners);
    if (!level) return;
    const auto set = row.clip({"VexilAppendMc", "vexilEffect"}, {inward(side, SLOTS), 0});
    if (auto* const number = set->child<Clip>("numMc")) number->gotoAndStop(level);
    tooltip(*set, VexilAppend::getTipStrByLv(level));
}

void DuelOpening::showElements(int side, const std::vector<WuXingBean>& elements) {
    constexpr double MOST = 5;
    double place = 0;
    // place grows only with what is shown, so a zero key leaves no gap and a sixth element is
    // dropped.
    for (const auto& element : elements)
        if (element.wuXingKey && place < MOST)
            put(make<WuXingItem>(), {inward(side, place++), 166})->update(element, 50 / WuXingItem::SIZE);
}
