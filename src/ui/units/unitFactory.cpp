/*
 * Chooses the bullet for a shot and makes it. createBullet() first separates the lord's shots,
 * marked by a nonzero attType, from those of towers. For a tower it asks bulletKind() whether the
 * hero has a row of his own for this tower, and otherwise takes the plain bullet of the attack
 * type. A hero's kind also names his pictures; if these are not loaded, the plain bullet steps in.
 * The tables are constant, so the choice depends only on the bullet's data, the hero's present
 * skin and what has been loaded.
 */
#include "ui/units/unitFactory.h"

#include <algorithm>
#include <array>

#include "com/zolt/manager/resourceManager.h"
#include "data/heroSkin.h"
#include "ui/units/bullet.h"
#include "ui/units/towerFigure.h"
#include "util/heroUtil.h"

namespace {

// The shots there are. Heroes share them, with clips of their own.
constexpr Shot HIT{}, HIT_ASIDE{.mirrored = true};
// Fields that are not named keep the defaults of Shot. Those that are named must follow the order
// of its declaration, or the initializer does not compile.
constexpr Shot ARROW{.flight = Shot::STRAIGHT, .mirrored = true, .fades = true, .shrinks = 0.8};
// Differs from ARROW only in not being mirrored.
constexpr Shot BEAM{.flight = Shot::STRAIGHT, .fades = true, .shrinks = 0.8};
constexpr Shot BLADE{.flight = Shot::STRAIGHT, .ground = Shot::INSTEAD, .fades = true, .shrinks = 0.6};
constexpr Shot BLADE_ASIDE{
    .flight = Shot::STRAIGHT, .ground = Shot::INSTEAD, .mirrored = true, .fades = true, .shrinks = 0.6};
// The one shot here that sets a speed; the others keep the default.
constexpr Shot ORB{.flight = Shot::STRAIGHT, .flips = true, .shrinks = 0.75, .speed = 500};
constexpr Shot AIMED{.flight = Shot::AIMED, .ground = Shot::BESIDE, .mirrored = true, .flips = true};
// Both fly in a curve; only BALL sets a ground part.
constexpr Shot ARC{.flight = Shot::CURVED}, BALL{.flight = Shot::CURVED, .ground = Shot::BESIDE};
constexpr Shot CHARGE{.flight = Shot::TRAIL};

// Heroes who shoot in their own way, from one of two towers of their kind. The last name is for a skin they wear.
struct HeroBullet {
    // The hundreds of the tower number are the attack type, and bulletKind() relies on it: 124
    // belongs to type 1, 214 to type 2. A row must therefore name the lower tower of its pair.
    int hero, tower;  // the higher of the two has the next number
    Shot shot;
    // Left empty, a worn skin changes neither the name nor the pictures of the bullet.
    std::string_view name, skin{};
};
// The search takes the first row that fits, so a second row for the same hero and tower would have
// no effect; otherwise the order is free. A skin name equal to the plain one, as for 158001, still
// matters: it makes bulletKind() look up the skin, and the pictures then follow it.
constexpr HeroBullet heroBullets[]{{154011, 124, ORB, "BulletLB"},
                                   {156011, 124, ORB, "BulletFinalLB"},
                                   {158011, 124, ORB, "BulletSaintLVB", "BulletSaintLVB1"},
                                   {154001, 114, ARROW, "BulletZY"},
                                   {154008, 114, ARC, "BulletHZ"},
                                   {144007, 124, BLADE_ASIDE, "BulletGN"},
                                   {254004, 124, HIT, "BulletMC"},
                                   {154003, 124, ARROW, "BulletDA"},
                                   {154012, 114, ARROW, "BulletPD"},
                                   {154007, 114, ARROW, "BulletXHD"},
                                   {129004, 114, HIT, "BulletYY"},
                                   {156001, 114, ARROW, "BulletFinalZHY"},
                                   {158001, 114, ARROW, "BulletSaintZHY", "BulletSaintZHY"},
                                   {144004, 114, ARROW, "BulletSC"},
                                   {129006, 114, ARROW, "BulletWTG"},
                                   {146007, 124, BLADE_ASIDE, "BulletFinalGN"},
                                   {148007, 124, BLADE_ASIDE, "BulletSaintGN"},
                                   {256004, 124, HIT, "BulletFinalMC"},
                                   {258004, 124, HIT, "BulletSaintMC"},
                                   {156007, 114, ARROW, "BulletFinalXHD"},
                                   {158007, 114, ARROW, "BulletSaintXHD", "BulletSaintXHD1"},
                                   {156008, 114, ARC, "BulletFinalHZ"},
                                   {158008, 114, ARC, "BulletSaintHZ"},
                                   {129104, 114, HIT, "BulletFinalYY"},
                                   {129204, 114, HIT, "BulletSaintYY", "BulletSaintYY1"},
                                   {146004, 114, ARROW, "BulletFinalSC"},
                                   {148004, 114, ARROW, "BulletSaintSC", "BulletSaintSC1"},
                                   {254003, 214, BLADE_ASIDE, "BulletGY"},
                                   {256003, 214, BLADE_ASIDE, "BulletFinalGY"},
                                   {258003, 214, BLADE_ASIDE, "BulletSaintGY", "BulletSaintGY1"},
                                   {154005, 214, CHARGE, "BulletZF"},
                                   {254009, 214, HIT, "BulletDW"},
                                   {254006, 224, HIT, "BulletZL"},
                                   {156005, 214, CHARGE, "BulletFinalZF"},
                                   {158005, 214, CHARGE, "BulletSaintZF", "BulletSaintZF1"},
                                   {354027, 224, HIT, "BulletLJ"},
                                   {254011, 224, HIT, "BulletHJ"},
                                   {444005, 214, AIMED, "BulletHG"},
                                   {244007, 224, HIT_ASIDE, "BulletGS"},
                                   {256009, 214, HIT, "BulletFinalDW"},
                                   {258009, 214, HIT, "BulletSaintDW"},
                                   {144020, 214, AIMED, "BulletXC"},
                                   {146020, 214, AIMED, "BulletFinalXC"},
                                   {148020, 214, AIMED, "BulletSaintXC", "BulletSaintXC1"},
                                   {146001, 214, AIMED, "BulletMYL"},
                                   {446005, 214, AIMED, "BulletFinalHG"},
                                   {448005, 214, AIMED, "BulletSaintHG", "BulletSaintHG1"},
                                   {356027, 224, HIT, "BulletFinalLJ"},
                                   {256006, 224, HIT, "BulletFinalZL"},
                                   {258006, 224, HIT, "BulletSaintZL", "BulletSaintZL1"},
                                   {346005, 324, BEAM, "BulletGJ"},
                                   {354010, 314, HIT, "BulletSMY"},
                                   {354018, 314, HIT, "BulletHXD"},
                                   {348005, 324, BEAM, "BulletFinalGJ"},
                                   {349005, 324, BEAM, "BulletSaintGJ"},
                                   {354007, 324, HIT, "BulletPT"},
                                   {354008, 324, ORB, "BulletDZ"},
                                   {356010, 314, HIT, "BulletFinalSMY"},
                                   {354019, 314, HIT, "BulletZGG"},
                                   {352021, 314, HIT, "BulletSJXS"},
                                   {356007, 324, HIT, "BulletFinalPT"},
                                   {358007, 324, HIT, "BulletSaintPT"},
                                   {356018, 314, HIT, "BulletFinalHXD"},
                                   {356008, 324, ORB, "BulletFinalDZ"},
                                   {358008, 324, ORB, "BulletSaintDZ", "BulletSaintDZ1"},
                                   {454003, 414, HIT, "BulletZGL"},
                                   {454002, 424, BLADE, "BulletCC"},
                                   {354002, 414, HIT, "BulletZHOUYU"},
                                   {444021, 414, HIT, "BulletDC"},
                                   {354004, 414, HIT, "BulletSQ"},
                                   {354003, 424, HIT, "BulletLiuBei"},
                                   {344004, 424, HIT, "BulletZJ"},
                                   {454030, 414, HIT, "BulletNHLX"},
                                   {356002, 414, HIT, "BulletFinalZY"},
                                   {358002, 414, HIT, "BulletSaintZY", "BulletSaintZY1"},
                                   {454001, 414, HIT, "BulletLX"},
                                   {456002, 424, BLADE, "BulletFinalCC"},
                                   {458002, 424, BLADE, "BulletSaintCC", "BulletSaintCC1"},
                                   {254007, 424, HIT, "BulletJW"},
                                   {456003, 414, HIT, "BulletFinalZGL"},
                                   {458003, 414, HIT, "BulletSaintZGL", "BulletSaintZGL1"},
                                   {356003, 424, HIT, "BulletFinalLBE"},
                                   {446021, 414, HIT, "BulletFinalDC"},
                                   {448021, 414, HIT, "BulletSaintDC", "BulletSaintDC1"},
                                   {356004, 414, HIT, "BulletFinalSQ"},
                                   {456001, 414, HIT, "BulletFinalLX"},
                                   {458001, 414, HIT, "BulletSaintLX", "BulletSaintLX1"},
                                   {346004, 424, HIT, "BulletFinalZJ"},
                                   {348004, 424, HIT, "BulletSaintZJ", "BulletSaintZJ1"},
                                   {256007, 424, HIT, "BulletFinalJW"},
                                   {258007, 424, HIT, "BulletSaintJW"},
                                   {454008, 414, HIT, "BulletHT"},
                                   {456008, 414, HIT, "BulletFinalHT"},
                                   {458008, 414, HIT, "BulletSaintHT"},
                                   {358003, 424, HIT, "BulletSaintLB", "BulletSaintLB1"},
                                   {358004, 414, HIT, "BulletSaintSQ", "BulletSaintSQ01"}};

struct PlainBullet {
    std::string_view name;
    Shot shot;
};
// The attack type is the index. Row 0 is empty because the types begin at 1; a new type needs a
// row at its own number and a larger array size, which createBullet() then accepts by itself.
constexpr std::array<PlainBullet, 5> plainBullets{
    // by kind of attack
    {{}, {"BulletArrow", AIMED}, {"BulletShell", BALL}, {"BulletMagic", AIMED}, {"BulletWushu", HIT}}};
// These change the name of the bullet only for attacks of the arrow kind.
constexpr int BOLT_TOWERS[]{122, 123, 124, 125};

}  // namespace

// attackType goes into the table as it comes, so it must be 1 to 4; createBullet() checks this
// before it calls. The result has no pictures, which marks it as a kind that needs no hero's
// clips.
BulletKind UnitFactory::plainBullet(int attackType, int towerCode) {
    const auto& [name, shot] = plainBullets[static_cast<size_t>(attackType)];
    // A bolt changes only the name; the shot stays that of the table row.
    const bool bolt = attackType == TowerKind::ARROW && std::ranges::count(BOLT_TOWERS, towerCode);
    return {.name = bolt ? "BulletBolt" : name, .shot = shot, .alwaysShown = true};
}

// Needs the same range of attackType as plainBullet(), to which it hands every hero without a
// fitting row.
BulletKind UnitFactory::bulletKind(int attackType, int towerCode, int heroCode) {
    const auto own = std::ranges::find_if(heroBullets, [&](const HeroBullet& one) {
        // Hero 154011 has tower 124: the division gives type 1, and towers 124 and 125 both fit.
        // On tower 123 he has no row and shoots the plain bullet.
        return one.hero == heroCode && one.tower / 100 == attackType &&
               (one.tower == towerCode || one.tower + 1 == towerCode);
    });
    if (own == std::end(heroBullets)) return plainBullet(attackType, towerCode);
    // The hero is looked up only if his row names a skin bullet. When he is not found or shows no
    // skin, skin is null and the ordinary name and pictures are used.
    const HeroRef hero = own->skin.empty() ? nullptr : HeroUtil::getHeroVoByCodeID(heroCode);
    const auto* skin = hero ? skinShown(*hero) : nullptr;
    // Name and pictures change together. Hero 158011 gives "BulletSaintLVB" with pictures
    // "158011"; with his skin shown he gives "BulletSaintLVB1" with the skin's pveImg.
    return {.name = skin ? own->skin : own->name,
            .shot = own->shot,
            .pictures = skin ? skin->pveImg : std::to_string(heroCode)};
}

BulletKind UnitFactory::roleBulletKind(int attType) {
    // TowerMaster numbers its kinds from 1000 by place in its list, so these two are the second
    // and third skills. Any other number, the normal 1000 among them, gets the aimed single
    // bullet. A change in that numbering must be made here too.
    if (attType == 1001 || attType == 1002)
        return {.name = "BulletMasterGroup", .shot = HIT_ASIDE, .alwaysShown = true};
    return {.name = "BulletMasterAlone", .shot = AIMED, .alwaysShown = true};
}

// The result is null for a tower's shot of unknown attack type, so the caller has to allow for
// that.
Ref<Bullet> UnitFactory::createBullet(const BulletVo& data) {
    // The lord's bullets leave here, before the check of attackType, which therefore does not
    // apply to them.
    if (data.attType) return make<Bullet>(roleBulletKind(data.attType));
    // The lower bound also keeps out the empty row 0; the upper one follows the size of the table.
    if (data.attackType < 1 || static_cast<size_t>(data.attackType) >= plainBullets.size()) return {};
    const auto kind = bulletKind(data.attackType, data.towerCode, data.heroCode);
    // A hero whose clips never arrived must not fight in vain.
    const bool complete = kind.pictures.empty() || ResourceManager::isDomainExist(kind.domain());
    // Only the look falls back, as the bullet is chosen anew without the hero: 154001 on tower 114
    // then shoots "BulletArrow" in place of "BulletZY". The test is made for each bullet, so his
    // own returns as soon as the clips are there.
    return make<Bullet>(complete ? kind : plainBullet(data.attackType, data.towerCode));
}
