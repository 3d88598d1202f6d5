/*
 * Lists the pieces in the bag, or the free horses, that a hero might put on, and sends the request
 * when one is clicked. The owner hands over the pieces with stock() and the hero and slot with
 * update(); fill() then picks by tab, sorts and passes the result to the paged cells. stock()
 * redraws nothing by itself, so an update() or showTab() has to follow it. The sorting, the look
 * of a cell and the check on a click share one verdict, that of wearing().
 */
#include "ui/panel/heroList/equipWillOnPanel.h"

#include "base/number.h"
#include "data/gearPosition.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "net/message/heroGrowth.h"
#include "net/message/horse.h"
#include "ui/common/newGuide.h"
#include "ui/kit/window.h"
#include "ui/panel/common/equipItem.h"
#include "util/colorUtil.h"
#include "util/equipTooltips.h"
#include "util/horseUtil.h"

namespace {

using EquipUtil::Wearing;

// The hero's type is judged before his level, so a piece that fails on both counts is reported as
// wrongHero.
Wearing wearing(const EquipVo& piece, const HeroVo& hero) {
    if (!piece.tempData->isForAll() && !std::ranges::count(piece.tempData->heroTypeItems, hero.type))
        return Wearing::wrongHero;
    return hero.level < piece.tempData->requireHeroLv ? Wearing::levelTooLow : Wearing::possible;
}

}  // namespace

class EquipWillOnPanel::Cell final : public EquipItem {
public:
    explicit Cell(EquipWillOnPanel& chooser)
        : EquipItem([&chooser](EquipItem& cell) { chooser.putOn(static_cast<const EquipVo&>(*cell.data())); }),
          _chooser(chooser) {
        scale(0.88);
    }
    void update(const EquipRef& piece) {
        // Judged before the base class draws the piece, so that tip() speaks of this piece and not
        // of the one the cell held before.
        _wearing = wearing(*piece, *_chooser._hero);
        EquipItem::update(piece);
        if (_wearing == Wearing::possible)
            ColorUtil::setNomalColor(*this);
        else
            ColorUtil::setHalfColor(*this);
    }
    void clear() override {
        EquipItem::clear();
        // Cells are reused from page to page; without this an emptied cell would keep the half
        // colour of its last piece.
        ColorUtil::setNomalColor(*this);
    }

private:
    std::string tip(const BagItemVo& piece) const override {
        return EquipUtil::getWillOnHeroTip(static_cast<const EquipVo&>(piece), _wearing);
    }
    const EquipWillOnPanel& _chooser;
    Wearing _wearing = Wearing::possible;
};

EquipWillOnPanel::EquipWillOnPanel() {
    double x = 8;
    for (const auto* label : {"Trang Bị", "Ngựa", "Trang Sức"}) {
        _tabs.add(tab(
            {.at = {x, 0}, .background = "button_menu_default", .selected = "button_menu_selected", .label = label}));
        x += 106;
    }
    // Selected before the handler is set, as fill() needs _cells, which is still null here.
    _tabs.select(gear);
    _tabs.chosen = [this](int) { fill(Refill::firstPage); };
    const CellGrid grid{
        .columns = 4, .rows = 2, .step = {80, 86}, .empty = EmptyCell::cleared, .pager = Point{100, 173}};
    _cells = put(make<PagedCells<Cell>>(grid, [this] { return make<Cell>(*this); }), {9, 32});
}
EquipWillOnPanel::~EquipWillOnPanel() = default;

void EquipWillOnPanel::update(const HeroRef& hero, int position) {
    _hero = hero;
    _position = position;
    fill(Refill::samePage);
}

void EquipWillOnPanel::fill(Refill refill) {
    // Without a hero there is nothing to judge by, and wearing() below would dereference null.
    if (!_hero) return _cells->show(std::vector<EquipRef>());
    std::vector<EquipRef> offered;
    if (_tabs.selected() == horses)
        offered = HorseUtil::freeHorses();
    else
        for (const EquipRef& piece : _pieces)
            if (piece->place == ConstantType.EQUIP_PLACE_BEIBAO &&
                (piece->tempData->position == GearPosition::ORNAMENT) == (_tabs.selected() == jewelry))
                offered.push_back(piece);
    // Sorts by the verdict, in the order of its enum, then pieces for the clicked slot (false
    // comes before true), then the higher trait and the higher level. Traits 3 and 5 become -3 and
    // -5, so the 5 comes first. Equal pieces keep the order of the stock.
    std::ranges::stable_sort(offered, {}, [this](const EquipRef& piece) {
        return std::tuple(wearing(*piece, *_hero), piece->tempData->position != _position, -piece->trait,
                          -piece->level);
    });
    _cells->show(std::move(offered), refill);
}

void EquipWillOnPanel::putOn(const EquipVo& piece) const {
    // Cells with an unsuitable piece are dimmed but still take clicks, so the verdict is checked
    // again here and the reason shown.
    if (const Wearing fits = wearing(piece, *_hero); fits != Wearing::possible)
        return AutoTip::addItem(getString(fits == Wearing::wrongHero ? "heroNotMatch" : "levelNot"));
    if (_tabs.selected() == horses) return send(CG_On_HorseMessage{piece.id, _hero->id});
    using On = CG_Equip_OnMessage;
    // Both conditions are needed: with the universal slot clicked but not yet opened for this
    // hero, the request names the ordinary place.
    const bool universal = _position == GearPosition::UNIVERSAL && _hero->wnEquipOpenType;
    auto& guide = NewGuide::getInstance();
    send(On{.equipId = piece.id, .heroId = _hero->id, .place = universal ? On::UNIVERSAL_SLOT : On::WORN}, wholeRun(),
         guide.asksForAnother() ? FollowUp() : guide.awaitNext());
}
