/*
 * Lets the player choose heroes in an order. The ids in `_offer.chosen` are the one record of the
 * choice: the cells derive their marks from it, and the count and the confirm button follow it.
 * Presses go through toggle or chooseFirst, which call `changed`; show and choose do not.
 */
#include "ui/kit/heroPicker.h"

#include "ui/common/newGuide.h"
#include "ui/scene/sceneType.h"

std::vector<HeroRef> lineUpOf(std::vector<HeroRef> heroes) {
    std::erase_if(heroes, [](const HeroRef& hero) { return hero->pvpState < 1; });
    // States 2, 0, 1, -1 leave the heroes with 1 and 2, in that order; the sort is stable, so
    // equal states keep the order they came in.
    std::ranges::stable_sort(heroes, {}, &HeroVo::pvpState);
    return heroes;
}

HeroOffer& HeroOffer::asLinedUp() {
    chosen.clear();
    for (const auto& hero : lineUpOf(heroes)) chosen.push_back(hero->id);
    return *this;
}

HeroOffer& HeroOffer::cutToLimit() {
    // Cuts from the end: five chosen with a limit of 3 keep their first three.
    if (std::ssize(chosen) > limit) chosen.resize(size_t(limit));
    return *this;
}

HeroPicker::Cell::Cell(HeroPicker& picker) : picker(picker) {
    item = put(make<HeroPvpSelectItem>([&picker](HeroPvpSelectItem& clicked) { picker.toggle(clicked); }), {});
}

HeroPicker::HeroPicker(Call confirm, int rows) {
    constexpr Point STEP{107, 116};
    const double foot = rows * STEP.y + 2;
    const CellGrid grid{
        .columns = 5, .rows = rows, .step = STEP, .empty = EmptyCell::cleared, .pager = Point{200, foot + 4}};
    _cells = put(make<PagedCells<Cell>>(grid, [this] { return make<Cell>(*this); }), {});
    _freeHeroTxt = text({.at = {0, foot + 5}, .width = 195, .size = 14});
    button({.at = {322, foot}, .word = "word_autoSelect", .background = ButtonUtil::FourWord, .id = 0},
           [this] { chooseFirst(); });
    _sureBtn = button({.at = {430, foot}, .word = "word_sure", .background = ButtonUtil::FourWord, .id = 1},
                      std::move(confirm));
    _sureBtn->enable(false);
}

void HeroPicker::show(HeroOffer offer) {
    _offer = std::move(offer);
    // Ends the lock of awaitFormation. It must come before showCount, which enables the button
    // only while this is set.
    mouseChildren = true;
    // Ids that are not offered would take up room although the player has no cell to release them.
    // This comes before the cells are filled, since they mark themselves by the result.
    std::erase_if(_offer.chosen, [this](Long id) { return !std::ranges::count(_offer.heroes, id, &HeroVo::id); });
    _cells->show(_offer.heroes);
    showCount(chosen().size());
}

void HeroPicker::choose(std::vector<Long> ids) {
    _offer.chosen = std::move(ids);
    for (const auto& cell : _cells->cells) mark(*cell->item);
    showCount(chosen().size());
}

void HeroPicker::awaitFormation() {
    mouseChildren = false;
    _sureBtn->enable(false);
}

void HeroPicker::showFormation(const std::vector<Long>& ids) {
    _offer.chosen = ids;
    show(_offer);
    // show has dropped the ids that are not offered, so the full number is written over its count:
    // five ids of which three are offered read as 5.
    showCount(ids.size());
}

void HeroPicker::toggle(HeroPvpSelectItem& item) {
    if (item.death()) return;
    auto ids = chosen();
    // Nothing erased means that the hero was not chosen yet, and only then is room needed.
    // Releasing the second of three moves the third up to place 2, so choose marks all cells
    // again.
    if (!std::erase(ids, item.heroId())) {
        if (!hasRoom()) return;
        ids.push_back(item.heroId());
    }
    choose(std::move(ids));
    if (changed) changed();
}

void HeroPicker::chooseFirst() {
    _offer.chosen.clear();
    // Takes heroes in the order of the offer until the limit is reached, passing over the fallen.
    for (const auto& hero : _offer.heroes)
        if (hasRoom() && !hasFallen(*hero)) _offer.chosen.push_back(hero->id);
    _cells->reveal(0);
    showCount(chosen().size());
    if (changed) changed();
    NewGuide::getInstance().obeyed(SideGuide::pvpGuide, 3);
}

void HeroPicker::mark(HeroPvpSelectItem& item) const {
    if (!item.data()) return;
    const auto place = std::ranges::find(chosen(), item.heroId());
    const bool isChosen = place != chosen().end();
    item.selected(isChosen);
    // The order counts from 1; 0 stands for a hero who is not chosen.
    item.updateOrder(isChosen ? int(place - chosen().begin()) + 1 : 0);
    item.death(hasFallen(*item.data()));
}

void HeroPicker::showCount(size_t count) {
    _freeHeroTxt->myHtmlText(substitute(getString("pvp_selectHero"),
                                        {hasRoom() ? "#00FF00" : "#FF0000", "Arial Black", count, _offer.limit}));
    // While a formation is awaited `mouseChildren` is false, so the button stays off even if
    // choose is called meanwhile.
    _sureBtn->enable(!chosen().empty() && mouseChildren);
}
