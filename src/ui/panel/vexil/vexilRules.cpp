/*
 * Answers the banner window's questions before it acts: what a server bean is as a banner, how
 * high it can be mixed, who carries what, and whether a formation can take it.
 */
#include "ui/panel/vexil/vexilRules.h"

#include "globals/userData.h"

VexilVo VexilRules::bannerOf(const VexilBean& bean) {
    VexilVo banner(bean.codeId);
    banner.id = bean.id;
    banner.num = bean.num;
    banner.place = bean.place;
    return banner;
}

bool VexilRules::isAtTop(const VexilVo& banner) {
    // The hero test comes first, so a hero's banner goes to 12 whatever its type. Otherwise type
    // 10 is done at Lv10, while type 8 still has Lv11 to reach.
    const int top = isOfHero(banner) ? 12 : banner.type == 10 ? 10 : banner.type == 8 || banner.type == 12 ? 11 : 12;
    return banner.lv >= top;
}

std::vector<HeroRef> VexilRules::carriers() {
    std::vector<HeroRef> heroes;
    for (const auto& hero : UserData.hero)
        if (hero->grade >= HeroGrade::ULTIMATE) heroes.push_back(hero);
    return heroes;
}

std::vector<VexilVo> VexilRules::carriedBy(const Long& heroId) {
    std::vector<VexilVo> banners;
    for (const auto& banner : UserData.vexilList)
        if (banner->heroId == heroId) banners.push_back(*banner);
    return banners;
}

VexilRules::Wearing VexilRules::wearing(const VexilVo& banner, const std::vector<VexilVo>& worn) {
    Wearing way;
    for (const auto& other : worn) {
        if (other.id == banner.id) return {"vexil_flagEquip"};
        // The loop goes on, as a later entry may be this very banner. A replacement needs no free
        // place, so with six worn only a new addType is refused.
        if (other.addType == banner.addType) way.replaces = other.id;
    }
    if (way.replaces.isZero() && worn.size() >= ON_FORMATION) way.refusal = "vexil_unsnatchFlag";
    return way;
}
