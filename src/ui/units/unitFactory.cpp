#include "ui/units/unitFactory.h"

#include <algorithm>
#include <array>

#include "data/heroSkin.h"
#include "ui/units/bullet.h"
#include "util/heroUtil.h"

namespace {

// Heroes who shoot in their own way, from one of two towers of their kind. The last name is for a skin they wear.
struct HeroBullet {
    int hero, tower;  // the higher of the two has the next number
    std::string_view name, skin{};
};
constexpr HeroBullet heroBullets[]{{154011, 124, "BulletLB"},
                                   {156011, 124, "BulletFinalLB"},
                                   {158011, 124, "BulletSaintLVB", "BulletSaintLVB1"},
                                   {154001, 114, "BulletZY"},
                                   {154008, 114, "BulletHZ"},
                                   {144007, 124, "BulletGN"},
                                   {254004, 124, "BulletMC"},
                                   {154003, 124, "BulletDA"},
                                   {154012, 114, "BulletPD"},
                                   {154007, 114, "BulletXHD"},
                                   {129004, 114, "BulletYY"},
                                   {156001, 114, "BulletFinalZHY"},
                                   {158001, 114, "BulletSaintZHY", "BulletSaintZHY"},
                                   {144004, 114, "BulletSC"},
                                   {129006, 114, "BulletWTG"},
                                   {146007, 124, "BulletFinalGN"},
                                   {148007, 124, "BulletSaintGN"},
                                   {256004, 124, "BulletFinalMC"},
                                   {258004, 124, "BulletSaintMC"},
                                   {156007, 114, "BulletFinalXHD"},
                                   {158007, 114, "BulletSaintXHD", "BulletSaintXHD1"},
                                   {156008, 114, "BulletFinalHZ"},
                                   {158008, 114, "BulletSaintHZ"},
                                   {129104, 114, "BulletFinalYY"},
                                   {129204, 114, "BulletSaintYY", "BulletSaintYY1"},
                                   {146004, 114, "BulletFinalSC"},
                                   {148004, 114, "BulletSaintSC", "BulletSaintSC1"},
                                   {254003, 214, "BulletGY"},
                                   {256003, 214, "BulletFinalGY"},
                                   {258003, 214, "BulletSaintGY", "BulletSaintGY1"},
                                   {154005, 214, "BulletZF"},
                                   {254009, 214, "BulletDW"},
                                   {254006, 224, "BulletZL"},
                                   {156005, 214, "BulletFinalZF"},
                                   {158005, 214, "BulletSaintZF", "BulletSaintZF1"},
                                   {354027, 224, "BulletLJ"},
                                   {254011, 224, "BulletHJ"},
                                   {444005, 214, "BulletHG"},
                                   {244007, 224, "BulletGS"},
                                   {256009, 214, "BulletFinalDW"},
                                   {258009, 214, "BulletSaintDW"},
                                   {144020, 214, "BulletXC"},
                                   {146020, 214, "BulletFinalXC"},
                                   {148020, 214, "BulletSaintXC", "BulletSaintXC1"},
                                   {146001, 214, "BulletMYL"},
                                   {446005, 214, "BulletFinalHG"},
                                   {448005, 214, "BulletSaintHG", "BulletSaintHG1"},
                                   {356027, 224, "BulletFinalLJ"},
                                   {256006, 224, "BulletFinalZL"},
                                   {258006, 224, "BulletSaintZL", "BulletSaintZL1"},
                                   {346005, 324, "BulletGJ"},
                                   {354010, 314, "BulletSMY"},
                                   {354018, 314, "BulletHXD"},
                                   {348005, 324, "BulletFinalGJ"},
                                   {349005, 324, "BulletSaintGJ"},
                                   {354007, 324, "BulletPT"},
                                   {354008, 324, "BulletDZ"},
                                   {356010, 314, "BulletFinalSMY"},
                                   {354019, 314, "BulletZGG"},
                                   {352021, 314, "BulletSJXS"},
                                   {356007, 324, "BulletFinalPT"},
                                   {358007, 324, "BulletSaintPT"},
                                   {356018, 314, "BulletFinalHXD"},
                                   {356008, 324, "BulletFinalDZ"},
                                   {358008, 324, "BulletSaintDZ", "BulletSaintDZ1"},
                                   {454003, 414, "BulletZGL"},
                                   {454002, 424, "BulletCC"},
                                   {354002, 414, "BulletZHOUYU"},
                                   {444021, 414, "BulletDC"},
                                   {354004, 414, "BulletSQ"},
                                   {354003, 424, "BulletLiuBei"},
                                   {344004, 424, "BulletZJ"},
                                   {454030, 414, "BulletNHLX"},
                                   {356002, 414, "BulletFinalZY"},
                                   {358002, 414, "BulletSaintZY", "BulletSaintZY1"},
                                   {454001, 414, "BulletLX"},
                                   {456002, 424, "BulletFinalCC"},
                                   {458002, 424, "BulletSaintCC", "BulletSaintCC1"},
                                   {254007, 424, "BulletJW"},
                                   {456003, 414, "BulletFinalZGL"},
                                   {458003, 414, "BulletSaintZGL", "BulletSaintZGL1"},
                                   {356003, 424, "BulletFinalLBE"},
                                   {446021, 414, "BulletFinalDC"},
                                   {448021, 414, "BulletSaintDC", "BulletSaintDC1"},
                                   {356004, 414, "BulletFinalSQ"},
                                   {456001, 414, "BulletFinalLX"},
                                   {458001, 414, "BulletSaintLX", "BulletSaintLX1"},
                                   {346004, 424, "BulletFinalZJ"},
                                   {348004, 424, "BulletSaintZJ", "BulletSaintZJ1"},
                                   {256007, 424, "BulletFinalJW"},
                                   {258007, 424, "BulletSaintJW"},
                                   {454008, 414, "BulletHT"},
                                   {456008, 414, "BulletFinalHT"},
                                   {458008, 414, "BulletSaintHT"},
                                   {358003, 424, "BulletSaintLB", "BulletSaintLB1"},
                                   {358004, 414, "BulletSaintSQ", "BulletSaintSQ01"}};

constexpr std::array<std::string_view, 5> PLAIN{"", "BulletArrow", "BulletShell", "BulletMagic", "BulletWushu"};
constexpr int BOLT_TOWERS[]{122, 123, 124, 125};

const HeroSkinTemplateData* skinShown(int heroCode) {
    const HeroRef hero = HeroUtil::getHeroVoByCodeID(heroCode);
    return hero && hero->skinID() && hero->isShowSkin ? heroSkinData().find(hero->skinID()) : nullptr;
}

}  // namespace

BulletKind UnitFactory::bulletKind(int attackType, int towerCode, int heroCode) {
    const auto own = std::ranges::find_if(heroBullets, [&](const HeroBullet& one) {
        return one.hero == heroCode && one.tower / 100 == attackType &&
               (one.tower == towerCode || one.tower + 1 == towerCode);
    });
    if (own == std::end(heroBullets)) {
        const bool bolt = attackType == 1 && std::ranges::count(BOLT_TOWERS, towerCode);
        return {.name = bolt ? "BulletBolt" : PLAIN[static_cast<size_t>(attackType)], .alwaysShown = true};
    }
    const auto* skin = own->skin.empty() ? nullptr : skinShown(heroCode);
    if (skin) return {.name = own->skin, .pictures = skin->pveImg};
    return {.name = own->name, .pictures = std::to_string(heroCode)};
}

BulletKind UnitFactory::roleBulletKind(int attType) {
    return {.name = attType == 1001 || attType == 1002 ? "BulletMasterGroup" : "BulletMasterAlone",
            .alwaysShown = true};
}

Ref<Bullet> UnitFactory::createBullet(const BulletVo& data) {
    if (data.attType) return make<Bullet>(roleBulletKind(data.attType));
    if (data.attackType < 1 || static_cast<size_t>(data.attackType) >= PLAIN.size()) return {};
    return make<Bullet>(bulletKind(data.attackType, data.towerCode, data.heroCode));
}
