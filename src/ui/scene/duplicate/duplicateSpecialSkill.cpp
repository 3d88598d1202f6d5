/*
 * Runs a skill slot that is paid for with an item. ask() only sends the request; the strike, the
 * cooldown and the lower count all come in usedOneTime(), after the answer. The count is not held
 * by the slot but looked up by item id in DuplicateData.toolsNumInfo.
 */
#include "ui/scene/duplicate/duplicateSpecialSkill.h"

#include <algorithm>

#include "base/lang.h"
#include "globals/duplicateData.h"
#include "globals/userData.h"
#include "net/message/specialCopy.h"
#include "net/serviceManager.h"
#include "ui/kit/texts.h"
#include "ui/scene/sceneManager.h"

namespace {

// The pointer leads into the shared list itself, which is how usedOneTime() lowers the count. Use
// it at once and do not keep it.
DuplicateDataState::Tool* stockOf(int itemId) {
    auto& stock = DuplicateData.toolsNumInfo;
    const auto found = std::ranges::find(stock, itemId, &DuplicateDataState::Tool::itemId);
    return found == stock.end() ? nullptr : &*found;
}

}  // namespace

DuplicateSpecialSkill::DuplicateSpecialSkill(std::string_view key, Strike strike)
    : SkillSlot("duplicateScene_skillBg"), _strike(std::move(strike)) {
    text({.at = {18, 10}, .bold = true})->text("[" + std::string(key) + "]");
    _stock = text({.at = {18, 58}, .width = 58, .size = 14, .align = "right"});
}

void DuplicateSpecialSkill::update(const SkillVo& skill, int itemId) {
    SkillSlot::update(skill);
    _promptId = itemId;
    showStock();
    tooltip(*this,
            labelValueHtml(getString("name"), skill.name) + "<br>" + labelValueHtml(getString("desc"), skill.des), 200);
}

void DuplicateSpecialSkill::clear() {
    SkillSlot::clear();
    _promptId = 0;
    _stock->text("");
}

int DuplicateSpecialSkill::stock() const {
    const auto* const tool = stockOf(_promptId);
    return tool ? tool->itemNum : 0;
}
void DuplicateSpecialSkill::showStock() { _stock->text(std::to_string(stock())); }

void DuplicateSpecialSkill::ask() {
    if (!isReady() || !UserData.isInPveFighting) return;  // after the battle the item would be lost for nothing
    // Only the feedback LOST with stock left counts as a use; any other refusal changes nothing
    // here.
    const auto lost = [this](int feedback) {              // the item may have gone, and is not to go for nothing
        if (feedback == Feedback::LOST && stock() > 0) usedOneTime();
    };
    send(CG_SpecialCopy_USEITEMMessage{.mapId = DuplicateData.mapId, .itemId = _promptId}, sceneLife(),
         {.done = [this] { usedOneTime(); }, .refused = lost});
}

void DuplicateSpecialSkill::usedOneTime() {
    if (isInCD()) return;  // pressed twice before the one answer
    _strike(*data());
    // The running cooldown is what makes the check above drop a second answer; without it two
    // answers would strike twice.
    cdRun();
    if (auto* const tool = stockOf(_promptId)) tool->itemNum = std::max(0, tool->itemNum - 1);
    showStock();
}
