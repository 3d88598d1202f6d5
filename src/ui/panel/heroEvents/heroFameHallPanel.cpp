/*
 * Lists notable heroes by grade and, below them, heroes that can be had once fame is high enough.
 * The server's message fills _fame, _had and _exchanged, from which both lists are built: the tabs
 * pick heroes by grade, and showFame works out the status of the offers. A successful exchange
 * updates the same three locally and redraws, without asking the server again.
 */
#include <set>

#include "manager/link/heroes.h"
#include "net/message/heroEvents.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroItem.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"
#include "util/heroTooltips.h"

namespace {

// A view of one hero for either list. row points into the hero table and is not owned; the upper
// list uses had, the lower one changeStatus.
struct HeroFameVo {
    enum Status { LOCKED, EXCHANGEABLE, EXCHANGED };
    const HeroTemplateData* row;
    bool had = false;
    Status changeStatus = LOCKED;
};

// A hero of the hall, grey until the player has owned him. A click shows his next form.
class FameCell : public View {
public:
    FameCell() {
        _card = put(make<HeroItem>([](HeroItem& card) {
                        // Only a hero whose canTraitUp is 1 leads on to the next form; a click on
                        // an empty card does nothing.
                        if (card.data() && card.data()->canTraitUp == 1) LinkManager::toHeroTraitUpPanel(card.data());
                    }),
                    {});
    }
    void update(const HeroFameVo& one) { show(*one.row, one.row->awardStar, one.had); }

protected:
    // Shared by both kinds of cell, which differ in the stars they show and in what makes the card
    // lit.
    void show(const HeroTemplateData& row, int stars, bool lit) {
        const HeroRef hero = HeroUtil::getHeroVo(row.id);
        _card->update(hero);
        _card->showStar(stars, {66, 75});
        ColorUtil::greyUnless(lit, *_card);
        tooltip(*_card, HeroUtil::getHeroTooltip(*hero), 160);
    }
    Ref<HeroItem> _card;
};

class ChangeCell final : public FameCell {
public:
    ChangeCell() {
        _change = button({.at = {18, 114}, .label = "Đổi"}, [this] {
            confirmThen(lifeAround(*this),
                        substitute("Nhận {0}? Mỗi tướng chỉ đổi được một lần.", {_card->data()->colorName()}),
                        CG_SROAD_EXCHANGE_INFOMessage{_card->data()->heroCode});
        });
    }
    // Hides the base's update and doesn't override it, so it runs only when called on a
    // ChangeCell. An exchanged hero stays lit like one that can be exchanged; only a locked one is
    // grey.
    void update(const HeroFameVo& one) {
        show(*one.row, one.row->changeStar, one.changeStatus != HeroFameVo::LOCKED);
        _change->label(one.changeStatus == HeroFameVo::EXCHANGED ? "Đã đổi" : "Đổi");
        _change->enable(one.changeStatus == HeroFameVo::EXCHANGEABLE);
    }

private:
    Ref<Button> _change;
};

// The notable heroes by grade. Owning them brings fame, and fame brings some of them.
class HeroFameHallPanel final : public BasePanel {
public:
    HeroFameHallPanel()
        : BasePanel({.panelId = 162, .isMask = true, .size = {820, 540}, .title = "heroFameHall_title"}) {}

    void update(const GC_SROAD_INFOMessage& hall) {
        _fame = hall.fame;
        // Owned heroes are added to those already known, while the exchanged ones are replaced by
        // the server's list.
        _had.insert(hall.owned.begin(), hall.owned.end());
        _exchanged = {hall.exchanged.begin(), hall.exchanged.end()};
        showFame(Refill::firstPage);
        // Comes after the sets are filled, since the tab's list reads _had.
        _tabs.choose(0);
    }
    void exchangeSuccess(const GC_SROAD_EXCHANGE_INFOMessage& deal) {
        const auto* const row = heroData().find(deal.value);
        if (!row) return;
        _exchanged.insert(row->id);
        // Fame rises only for a listed hero that is new to _had, so one already owned isn't
        // counted twice: at fame 10, a new hero with awardStar 3 makes it 13. This has to precede
        // showFame, as the new total may unlock other offers.
        if (isListed(*row) && _had.insert(row->id).second) _fame += row->awardStar;
        AutoTip::addItem(substitute(getString("heroFame_exchange_success"), {row->name}));
        showFame(Refill::samePage);
        // Moves to the tab of the new hero's grade, HIGHEST being tab 0 and one grade lower tab 1.
        // A hero whose grade has no tab leaves the player on the present one.
        _tabs.choose(row->grade >= LOWEST && row->grade <= HIGHEST ? HIGHEST - row->grade : _tabs.selected());
    }
    void clear() override {
        _fameTxt->mytext("");
        _heroes->show(std::vector<HeroFameVo>());
        _changes->show(std::vector<HeroFameVo>());
    }

private:
    static constexpr int LOWEST = HeroGrade::FIRST_RATE, HIGHEST = HeroGrade::HOLY;
    // Sets no upper bound on the grade, which is why exchangeSuccess tests HIGHEST itself before
    // choosing a tab.
    static bool isListed(const HeroTemplateData& row) { return row.grade >= LOWEST && row.awardStar > 0; }

    void initChildUI() override {
        // The names must run from the highest grade down, because a tab's number is subtracted
        // from HIGHEST to find its grade.
        for (const std::string name : {"rusheng", "zhongji", "shenjiang", "wushuang", "chuanqi", "yiliu"})
            _tabs.add(tab({.at = {22, 64 + double(_tabs.all().size()) * 44},
                           .background = "heroFameHall_" + name + "_default",
                           .selected = "heroFameHall_" + name + "_selected"}));
        _tabs.chosen = [this](int tab) {
            std::vector<HeroFameVo> listed;
            for (const auto& row : heroData())
                if (isListed(row) && row.grade == HIGHEST - tab) listed.push_back({&row, _had.contains(row.id)});
            _heroes->show(std::move(listed));
        };
        text({.at = {630, 38}, .color = Ink::label, .size = 14, .bold = true})->mytext("Danh vọng ★");
        _fameTxt = text({.at = {740, 38}, .color = Ink::gold, .size = 14, .bold = true});
        inset({136, 64, 662, 272});
        _heroes = put(
            make<PagedCells<FameCell>>(CellGrid{.columns = 6, .rows = 2, .step = {108, 116}, .pager = Point{262, 234}}),
            {146, 72});
        inset({22, 344, 776, 178});
        text({.at = {30, 400}, .width = 104, .color = Ink::gold, .size = 13, .bold = true, .align = "center"})
            ->mytext("Đủ danh vọng, nhận danh tướng");
        _changes = put(make<PagedCells<ChangeCell>>(CellGrid{.columns = 6, .step = {108, 0}, .pager = Point{262, 143}}),
                       {146, 350});
    }
    // Fame is a threshold here and isn't spent. With changeStar 50, a fame of 40 leaves the hero
    // locked and 50 makes him exchangeable; once exchanged he stays so whatever the fame, because
    // that is tested first. Rows with changeStar 0 are not offered.
    void showFame(Refill refill) {
        _fameTxt->mytext(std::to_string(_fame));
        std::vector<HeroFameVo> offers;
        for (const auto& row : heroData()) {
            const auto status = _exchanged.contains(row.id) ? HeroFameVo::EXCHANGED
                                : row.changeStar <= _fame   ? HeroFameVo::EXCHANGEABLE
                                                            : HeroFameVo::LOCKED;
            if (row.changeStar > 0) offers.push_back({.row = &row, .changeStatus = status});
        }
        _changes->show(std::move(offers), refill);
    }

    int _fame = 0;
    std::set<int> _had, _exchanged;
    TabGroup<> _tabs;
    Ref<GameTextField> _fameTxt;
    Ref<PagedCells<FameCell>> _heroes;
    Ref<PagedCells<ChangeCell>> _changes;
};
const PanelEntry<HeroFameHallPanel> entry{"heroFameHallPanel"};
const ReplyTo<&HeroFameHallPanel::update> onHall;
const ReplyTo<&HeroFameHallPanel::exchangeSuccess> onExchanged;

}  // namespace
