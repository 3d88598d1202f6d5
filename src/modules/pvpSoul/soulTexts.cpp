/*
 * Turns the codes and ids of war souls into what their windows show, by lookups in the tables and
 * among the heroes that end in a fallback or an empty text when nothing is found.
 */
#include "modules/pvpSoul/soulTexts.h"

#include "com/zolt/resource/resourcePath.h"
#include "data/pvpSoul.h"
#include "ui/kit/actionCard.h"
#include "util/heroUtil.h"

std::string soulName(int soulCode) {
    if (!soulCode) return Ink::off("Chưa có chiến hồn");
    const auto* const row = pvpSoulData().find(soulCode);
    return Ink::gold(row ? row->name : substitute("Chiến hồn {0}", {soulCode}));
}
std::string wearerName(Long heroId) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(heroId);
    return hero ? hero->colorName() : "";
}
std::string stepPrice(int requestId, int times) {
    const Prize* const cost = pvpSoulCostData().find(requestId);
    // The row holds the price of one step: an itemNum of 5 with times 10 is shown as 50.
    return cost ? "Tiêu hao: " + priceHtml({cost->itemType, cost->itemId, cost->itemNum * times}) : "";
}
std::string soulPicture(int soulCode) {
    const auto* const row = pvpSoulData().find(soulCode);
    return row ? ResourcePath.in("pvpSoul/", row->imgKey, ".png") : "";
}
