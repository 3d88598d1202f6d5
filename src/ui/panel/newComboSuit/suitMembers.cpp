/*
 * Picks one code for each group of a suit template and says whether the hero has it. The group's
 * codes are tried from the highest down by way of holds(), and the result is then reordered so
 * that owned members lead. A suit of another type than equipment, hero or jewelry gives an empty
 * list.
 */
#include "ui/panel/newComboSuit/suitMembers.h"

#include "data/suit.h"
#include "util/equipPool.h"
#include "util/heroUtil.h"
#include "util/horseUtil.h"
#include "util/utils.h"

namespace {

// Heroes are looked up by code alone, while worn things must be on this hero's id. The horse
// lookup is reached for EQUIPMENT only, so jewelry stops at the equipment lookup.
bool holds(int kind, int code, const HeroVo& hero) {
    if (kind == Prize::HERO) return bool(HeroUtil::getCodeHeroFormPool(code));
    if (EquipUtil::getCodeEquipOnHeroFromPool(code, hero.id)) return true;
    return kind == Prize::EQUIPMENT && HorseUtil::getCodeHorseOnHeroFromPool(code, hero.id);
}

}  // namespace

std::vector<SuitMember> suitMembers(const ComboSuitTemplateData& suit, const HeroVo& hero) {
    if (suit.type != Prize::EQUIPMENT && suit.type != Prize::HERO && suit.type != Prize::JEWELRY) return {};
    std::vector<SuitMember> members;
    for (const auto& group : suit.items) {
        auto codes = Utils::arrFormatStrToInt(group);
        if (codes.empty()) continue;
        // Descending order lets the search meet the best code first and leaves the least at the
        // back. With 101, 103, 102 and only 102 held, the result is 102 owned; with none held it
        // is 101 not owned.
        std::ranges::sort(codes, std::greater());
        auto found =
            suit.type == Prize::HERO ? std::ranges::find(codes, hero.heroCode) : codes.end();  // he stands for his own
        if (found == codes.end())
            found = std::ranges::find_if(codes, [&](int code) { return holds(suit.type, code, hero); });
        members.push_back(found == codes.end() ? SuitMember{codes.back(), false} : SuitMember{*found, true});
    }
    // Being stable, the sort keeps the template's order of groups within the owned and within the
    // lacking.
    std::ranges::stable_sort(members, std::greater(), &SuitMember::owned);
    return members;
}
