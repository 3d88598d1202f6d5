/*
 * Joins the rows of the hero table with the player's purchase records into one ordered list, and
 * reads from it whether a hero's turn to be bought has come. Each listing replaces the one before,
 * so getCurEnable() answers for the last one built.
 */
#include "ui/panel/freeCallHero/heroDataManager.h"

#include "data/hero.h"
#include "data/heroOffer.h"

template <class Wanted>
void HeroDataManager::build(Wanted wanted, int grade, const std::vector<BoughtHero>& bought) {
    _list.clear();
    for (const auto& row : heroListData()) {
        if (!wanted(row)) continue;
        const auto found = std::ranges::find(bought, row.petId, &BoughtHero::petId);
        const BoughtHero record = found == bought.end() ? BoughtHero{} : *found;
        _list.push_back({row.petId, record.isGotHero, record.gotGold, row.price});
    }
    // The marker keeps the default flags and takes part in getCurEnable(), which is true for it
    // once the last hero is bought.
    _list.push_back({.petId = grade == HeroGrade::FIRST_RATE ? RED_END : GOLD_END});
}

void HeroDataManager::listGrade(int grade, const std::vector<BoughtHero>& bought) {
    build([grade](const BuyHeroTemplateData& row) { return row.grade == grade; }, grade, bought);
}
void HeroDataManager::listExtra(int petId, int grade, const std::vector<BoughtHero>& bought) {
    build([petId](const BuyHeroTemplateData& row) { return row.petId == petId; }, grade, bought);
}

bool HeroDataManager::getCurEnable(int petId) const {
    const auto found = std::ranges::find(_list, petId, &Entry::petId);
    // Only the direct predecessor is looked at. An unknown id gives false, the first entry true.
    return found != _list.end() && (found == _list.begin() || !std::prev(found)->isgotHero);
}

int HeroDataManager::getBackGold(int petId) {
    const auto* const row = heroBackListData().find(petId);
    return row ? row->backGold : 0;
}
