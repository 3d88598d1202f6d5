/*
 * Seats heroes in the slots a list of codes asks for. show() sets the codes and fills the slots
 * that name a hero, autoFilling() fills those open to a grade, and pickFor() lets the player
 * choose for one of the latter. They pass taken() to the search, so that a seated hero is not
 * offered again. Filling and picking end in the changed rule, but show() does not, so its caller
 * has to follow it up.
 */
#include "ui/panel/heroList/materialSlots.h"

#include "base/lang.h"
#include "ui/kit/ask.h"
#include "ui/kit/cells.h"
#include "ui/panel/heroList/alertTxt.h"
#include "ui/panel/heroList/heroSelectPanel.h"
#include "util/constUtil.h"
#include "util/heroMaterials.h"

namespace {

std::string needText(int code) {
    if (const int grade = MaterialSlots::wildcardGrade(code))
        return coloured(grade, getString("heroGrade_" + std::to_string(grade))) + "<br>Nhấn để chọn";
    const auto* const hero = heroData().find(code);
    return hero ? coloured(hero->grade, hero->name) + "<br>" + Ink::lacking("Chưa có") : "";
}

}  // namespace

// The place in the list gives the grade: 88888 has index 2 and so means grade 4. An unused slot,
// with code 0, gives 0 as well.
int MaterialSlots::wildcardGrade(int code) {
    constexpr int CODES[]{22222, 33333, 88888, 99999, 66666, 77777, 90000};  // from grade 2 on
    const auto* const found = std::ranges::find(CODES, code);
    return found == std::end(CODES) ? 0 : int(found - CODES) + 2;
}

MaterialSlots::MaterialSlots(Rules rules) : _rules(std::move(rules)) {
    for (size_t i = 0; i < _slots.size(); ++i) {
        const Point at{double(i % 3) * 109, double(i / 3) * 116};
        _slots[i].card = put(make<HeroItem>([this, i](HeroItem&) { pickFor(_slots[i]); }, HeroItem::inFull), at);
        _slots[i].need = text({.at = {at.x + 3, at.y + 36}, .width = 96, .align = "center"});
    }
}

void MaterialSlots::show(const std::vector<int>& codes, const HeroRef& raised) {
    _raised = raised;
    // All slots are emptied before any is filled; otherwise taken() would still count heroes from
    // the last showing. Codes after the sixth are ignored.
    for (size_t i = 0; i < _slots.size(); ++i) {
        _slots[i].code = i < codes.size() ? codes[i] : 0;
        seat(_slots[i], {});
    }
    for (Slot& slot : _slots) {
        if (!slot.code || wildcardGrade(slot.code)) continue;
        // The raised hero takes the first slot with his code. A second such slot gets somebody
        // else, since taken() includes him whether he is seated or not.
        const bool isOwn = raised && slot.code == raised->heroCode && !std::ranges::count(chosen(), raised);
        seat(slot, isOwn ? raised : HeroUtil::getLeast(taken(), slot.code));
    }
}

void MaterialSlots::autoFilling() {
    for (Slot& slot : _slots)
        if (const int grade = wildcardGrade(slot.code); grade && !slot.card->data())
            seat(slot, HeroUtil::getSelected(taken(), grade));
    // Called even if nobody could be seated, so the owner can rely on it to settle its buttons.
    _rules.changed();
}

std::vector<HeroRef> MaterialSlots::chosen() const {
    std::vector<HeroRef> heroes;
    for (const Slot& slot : _slots)
        if (slot.card->data()) heroes.push_back(slot.card->data());
    return heroes;
}

int MaterialSlots::needed() const {
    return int(std::ranges::count_if(_slots, [](const Slot& slot) { return slot.code != 0; }));
}

std::vector<Long> MaterialSlots::taken() const {
    std::vector<Long> ids;
    for (const HeroRef& hero : chosen()) ids.push_back(hero->id);
    if (_raised) ids.push_back(_raised->id);
    return ids;
}

void MaterialSlots::pickFor(Slot& slot) {
    if (!wildcardGrade(slot.code)) return;
    const auto picked = [this, &slot](const HeroRef& hero) {
        // Holds its own copy of the hero, as the warning may be answered long after this call has
        // returned.
        const Call accept = [this, &slot, hero] {
            HeroSelectPanel::closePanel();
            seat(slot, hero);
            _rules.changed();
        };
        const std::string warning = _rules.warning(*hero);
        if (warning.empty())
            accept();
        else
            AlertTxt::show(lifeAround(*this), warning, accept);
    };
    HeroSelectPanel::update(HeroUtil::getSelectedHeroData(taken(), _rules.gradeOffered(slot.code)), picked,
                            getString("heroTraitUp_desc_4"));
}

// Card and text change together, so the request is seen only while the slot is empty.
void MaterialSlots::seat(Slot& slot, const HeroRef& hero) {
    fillCell(*slot.card, hero ? &hero : nullptr);
    slot.need->myHtmlText(hero ? "" : needText(slot.code));
}
