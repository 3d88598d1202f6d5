/*
 * Shows heroes four to a page and keeps one of them chosen. show picks the hero and his page,
 * choose records him, redraws and tells the owner, and fill draws the current page from `_heroes`.
 * `_wanted` keeps the kind of hero apart from `_chosen`, so a new list can open on the same kind
 * even if that hero is gone.
 */
#include "ui/kit/heroRail.h"

#include "util/colorUtil.h"

namespace {
constexpr size_t ROWS = 4;
}

HeroRail::HeroRail(Chosen tell, const PageLook& arrows) : _tell(std::move(tell)) {
    const auto click = [this](HeroItem& cell) {
        if (cell.data()) choose(HeroRef(cell.data()));
    };
    for (size_t row = 0; row < ROWS; ++row) _cells.push_back(put(make<HeroItem>(click), {8, 122.0 * double(row)}));
    const auto turned = [this](int) {
        fill();
        const bool isHere = std::ranges::any_of(_cells, [this](const auto& cell) { return cell->data() == _chosen; });
        // Turning a page chooses nobody new; the owner hears of the old choice again only if he
        // stands on this page.
        if (choosesOnReturn && _chosen && isHere) _tell(*_chosen);
    };
    _pager = put(make<PageButton>(turned, arrows), {8, 494});
}

void HeroRail::turnPagerUpright() {
    constexpr double ARROW = 24;
    // Moves the cells from where they are, so a second call would shift them by another 24.
    for (const auto& cell : _cells) cell->y += ARROW;
    _pager->rotation = 90;
    _pager->moveTo({59 + ARROW / 2, -4});
}

void HeroRail::setSelectHero(const HeroRef& hero) {
    _chosen = hero;
    _wanted = curHeroCodeID();
}

void HeroRail::show(std::vector<RailHero> heroes) {
    _heroes = std::move(heroes);
    size_t place = 0;
    // Walking backwards lets an earlier match overwrite a later one. With kinds A, B, A, B and B
    // wanted, place is 3 and then 1, unless the hero at 3 is the current one, which ends the
    // search there. Without a match it stays 0.
    for (size_t i = _heroes.size(); i-- > 0;)  // ends with the first of the wanted kind
        if (const HeroVo& hero = *_heroes[i].hero; hero.heroCode == _wanted) {
            place = i;
            if (hero.id == curHeroId()) break;  // the one chosen before, not another of his kind
        }
    // Pages count from 1: place 5 of 9 heroes gives page 5 / 4 + 1 = 2 of (9 + 3) / 4 = 3.
    _pager->set(static_cast<int>(place / ROWS) + 1, static_cast<int>((_heroes.size() + ROWS - 1) / ROWS));
    _chosen = {};
    if (_heroes.empty())
        fill();
    else
        choose(_heroes[place].hero);
}

void HeroRail::clear() {
    show({});
    // show with an empty list leaves the wanted kind in place; here it is forgotten too.
    _wanted = 0;
}

void HeroRail::fill() {
    // Page 2 begins at place 4; a page number of 0 is treated like the first.
    size_t place = static_cast<size_t>(std::max(0, _pager->curNum() - 1)) * ROWS;
    for (const auto& cell : _cells) {
        cell->clear();
        cell->visible = place < _heroes.size();
        if (!cell->visible) continue;
        const auto& [hero, isMarked] = _heroes[place++];
        cell->update(hero);
        cell->selected(hero == _chosen);
        cell->setIcon(isMarked ? "heroRail_awake" : "", {62, 4});
        ColorUtil::greyIf(hero->id.isZero(), *cell);
    }
}

void HeroRail::choose(const HeroRef& hero) {
    _chosen = hero;
    _wanted = hero->heroCode;
    // fill compares each hero with `_chosen`, so it runs after that is set, and the owner is told
    // last.
    fill();
    _tell(*hero);
}
