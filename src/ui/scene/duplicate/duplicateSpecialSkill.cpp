#include "ui/scene/duplicate/duplicateSpecialSkill.h"

#include <algorithm>

#include "base/lang.h"
#include "globals/duplicateData.h"
#include "globals/userData.h"
#include "net/message/specialCopy.h"
#include "net/serviceManager.h"
#include "ui/kit/texts.h"

namespace {

DuplicateDataState::Tool* stockOf(int itemId) {
    auto& stock = DuplicateData.toolsNumInfo;
    const auto found = std::ranges::find(stock, itemId, &DuplicateDataState::Tool::itemId);
    return found == stock.end() ? nullptr : &*found;
}

}  // namespace

DuplicateSpecialSkill::DuplicateSpecialSkill(std::string_view key) : SkillSlot("duplicateScene_skillBg") {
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

void DuplicateSpecialSkill::showStock() {
    const auto* const tool = stockOf(_promptId);
    _stock->text(std::to_string(tool ? tool->itemNum : 0));
}

void DuplicateSpecialSkill::ask() {
    if (!isReady() || !UserData.isInPveFighting) return;  // after the battle the item would be lost for nothing
    send(CG_SpecialCopy_USEITEMMessage{.mapId = DuplicateData.mapId, .itemId = _promptId});
}

void DuplicateSpecialSkill::usedOneTime() {
    cdRun();
    if (auto* const tool = stockOf(_promptId)) tool->itemNum = std::max(0, tool->itemNum - 1);
    showStock();
}
