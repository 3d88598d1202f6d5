/*
 * Five kinds of work on a jewel, each a bench built on WorkBench. Where a bench has its own takes,
 * it decides which jewels are accepted; preview fills the work table for the chosen one, and the
 * action sends a request about chosen(). Stepping up and activation also depend on counts that
 * arrive in separate replies, so updateStoneNum and updateItem work out the table again when these
 * come. Nothing here changes a jewel itself.
 */
#include "ui/panel/jewelry/jewelryBenches.h"

#include "data/equip.h"
#include "data/jewelryActivity.h"
#include "globals/localCacheData.h"
#include "net/message/jewelry.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/equip/equipBreakSurePanel.h"
#include "util/bagItem.h"
#include "util/constUtil.h"

namespace {

constexpr int MOST_STARS = 20, POTENTIALS = 5;
constexpr int ASK_BREAK_UP = 8, ASK_EXTRACT = 11;  // kinds of the question
// Starts at 1, which leaves 0 to stand for an empty potential.
enum Nature { ATTACK = 1, SPEED, BLOOD, RANGE };

std::string natureName(int type) {
    return getString(type == ATTACK ? "attack" : type == SPEED ? "attackSpeed" : type == BLOOD ? "addBlood" : "range");
}
// Attack and blood are stored a hundred times larger than shown and cut to whole numbers: 1250
// shows as 12. Speed and range show as they are.
int shown(int type, int value) { return type == ATTACK || type == BLOOD ? value / 100 : value; }

// Adds up entries of the same type before dividing: 150 and 150 of attack give 3, where dividing
// each first would give 2.
int bonusOf(const EquipTemplateData& grade, int type) {
    int sum = 0;
    for (const auto& nature : grade.degreeUpNatureList)
        if (nature.natureType == type) sum += nature.natureNum;
    return shown(type, sum);
}

std::string nameOf(const EquipVo& jewel) { return coloured(jewel.trait, jewel.name); }
ButtonLook labelled(std::string_view label) { return {.background = ButtonUtil::FourWord, .label = label}; }

}  // namespace

JewelryStarUpContiner::JewelryStarUpContiner()
    : WorkBench({.table = {.note = "Mỗi trang sức cùng loại chưa có sao và chưa đeo tăng 1 sao."}}) {
    const auto raise = [this](size_t most) {
        auto materials = spares(*chosen());
        // The smallest of what is asked, what there is and the stars still free: at 18 stars with
        // 3 spares, most = 20 gives min(20, 3, 2) = 2. starLevel must not exceed MOST_STARS, since
        // the difference becomes a size_t.
        materials.resize(std::min({most, materials.size(), size_t(MOST_STARS - chosen()->starLevel)}));
        send(CG_Jewelry_Star_UpMessage{.id = chosen()->id, .materials = std::move(materials)});
    };
    table->action(labelled("Thăng Sao"), [raise] { raise(1); });
    table->action(labelled("Dùng Tất Cả"), [raise] { raise(MOST_STARS); });
}

// Spares are other jewels of the material's kind that no hero wears, with no star and not active,
// since they are handed in as material. They keep the order of pieces(), so a smaller request
// takes the earliest.
std::vector<Long> JewelryStarUpContiner::spares(const EquipVo& jewel) const {
    std::vector<Long> ids;
    for (const auto& other : pieces())
        if (other->id != jewel.id && other->codeId == jewel.tempData->equipStarMaterial.itemId &&
            other->heroId.isZero() && other->starLevel == 0 && !other->isActive)
            ids.push_back(other->id);
    return ids;
}

void JewelryStarUpContiner::preview(const EquipVo& jewel) {
    if (jewel.starLevel >= MOST_STARS) return table->status("Đã đạt số sao tối đa");
    table->changes(EquipUtil::getJewelryStarUpNature(jewel));
    table->status(labelValueHtml("Số sao: ", substitute("{0} → {1}", {jewel.starLevel, jewel.starLevel + 1})));
    table->ready(table->materials({{jewel.tempData->equipStarMaterial, std::ssize(spares(jewel))}}));
}

JewelryStepUpContiner::JewelryStepUpContiner() {
    table->action(labelled("Tiến Bậc"), [this] { send(CG_Jewelry_Grade_UpMessage{.id = chosen()->id}); });
}

// The count comes apart from the jewel, before or after one is chosen. It is kept either way, and
// the table is redone if there is a jewel to show.
void JewelryStepUpContiner::updateStoneNum(int count) {
    _stones = count;
    if (chosen()) preview(*chosen());
}

void JewelryStepUpContiner::preview(const EquipVo& jewel) {
    const auto& now = *jewel.tempData;
    const auto* const following = jewelryData().find(jewel.codeId + 1);
    // The next grade is the row with the next id. A jewel also counts as being at its top when its
    // own row asks for no material.
    if (!following || now.degreeUpNeed.itemNum <= 0) return table->status("Đã đạt bậc tối đa");
    const auto& next = *following;
    std::vector<GrowthLine> lines{{"Bậc sau", next.name}};
    for (const int type : {ATTACK, SPEED, BLOOD, RANGE})
        if (bonusOf(next, type) > 0)
            lines.push_back({natureName(type), substitute("{0} → {1}", {bonusOf(now, type), bonusOf(next, type)})});
    table->changes(lines);
    table->status(labelValueHtml("Tỉ lệ thành công: ", std::to_string(now.degreeUpPercent) + "%"));
    table->ready(table->materials({{now.degreeUpNeed, _stones}}));
}

JewelryBreakUpContiner::JewelryBreakUpContiner()
    : WorkBench({.table = {.materials = "Nhận được", .note = "Trang sức trở về 0 sao, mỗi sao trả lại 1 trang sức."}}) {
    table->action(labelled("Phân Giải"), [this] {
        // The id is fixed when the question is put, so choosing another jewel before answering
        // can't change which one is split.
        EquipBreakSurePanel::ask(lifeAround(*this), ASK_BREAK_UP, "Phân giải " + nameOf(*chosen()) + "?",
                                 [id = chosen()->id] { send(CG_Split_JewelryMessage{.ids = {id}}); });
    });
}

bool JewelryBreakUpContiner::takes(const EquipVo& jewel) const {
    return jewel.tempData->canSplit == 1 && jewel.starLevel > 0;
}

void JewelryBreakUpContiner::preview(const EquipVo& jewel) {
    // A copy, so that setting the number leaves the template as it is; a jewel with 4 stars shows
    // 4 → 0 and gives 4 back.
    Prize back = jewel.tempData->equipStarMaterial;
    back.itemNum = jewel.starLevel;
    table->changes({{"Số sao", substitute("{0} → 0", {jewel.starLevel})}});
    table->materials({{back}});
    // A jewel on a hero can still be looked at here, but the action isn't ready until the hero no
    // longer wears it.
    table->status(jewel.heroId.isZero() ? "" : Ink::lacking("Hãy tháo trang sức khỏi tướng trước"));
    table->ready(jewel.heroId.isZero());
}

JewelryExtractContiner::JewelryExtractContiner()
    : WorkBench({.table = {.materials = "Nhận được", .note = "Trang sức sẽ biến mất sau khi chiết xuất."}}) {
    table->action(labelled("Chiết Xuất"), [this] {
        EquipBreakSurePanel::ask(lifeAround(*this), ASK_EXTRACT, "Chiết xuất " + nameOf(*chosen()) + "?",
                                 [id = chosen()->id] { send(CG_Leach_JewelryMessage{.ids = {id}}); });
    });
}

bool JewelryExtractContiner::takes(const EquipVo& jewel) const { return jewel.tempData->extractGet.itemNum > 0; }

void JewelryExtractContiner::preview(const EquipVo& jewel) {
    table->changes({{"Số sao", std::to_string(jewel.starLevel)}});
    table->materials({{jewel.tempData->extractGet}});
    table->status(jewel.heroId.isZero() ? "" : Ink::lacking("Hãy tháo trang sức khỏi tướng trước"));
    table->ready(jewel.heroId.isZero());
}

JewelryActivation::JewelryActivation()
    : WorkBench({.table = {.note = "Chọn một tiềm năng để kích hoạt; tiềm năng đã có sẽ được tẩy lại."}}) {
    _lines = table->put(make<View>(), WorkTable::CHANGES);
    for (int i = 0; i < POTENTIALS; ++i)
        _choice->addRadioButton(_potentials.emplace_back(_lines->put(make<RadioButton>(), {0, i * 21.0})));
    _choice->selectedIndex(0);
    _lines->visible = false;
    _choice->on(event::CHANGE, [this] { showCosts(); });
    _roll = table->action(labelled("Kích Hoạt"), [this] { roll(); });
}

// preview looks up the same row without checking it, so a jewel without one must be refused here.
bool JewelryActivation::takes(const EquipVo& jewel) const {
    const auto* const row = jewelryPotentialData().find(jewel.codeId);
    return row && std::ranges::any_of(row->poten, &JewelryPotentialTemplateData::Potential::type);
}

void JewelryActivation::preview(const EquipVo& jewel) {
    const auto& row = *jewelryPotentialData().find(jewel.codeId);
    _lines->visible = true;
    // Entry 0 of poten and activeList is skipped: potentials count from 1, the buttons from 0.
    for (size_t index = 1; index <= POTENTIALS; ++index) {
        const int type = row.poten[index].type, value = jewel.activeList[index];
        const std::string amount = value ? Ink::gain(std::to_string(shown(type, value))) : Ink::off("chưa kích hoạt");
        _potentials[index - 1]->htmlText(
            substitute("{0} {1} / {2}", {Ink::label(natureName(type)), amount, shown(type, row.poten[index].max)}));
        _potentials[index - 1]->visible = type;  // some pieces have fewer
    }
    const auto isOffered = [](const auto& line) { return line->visible; };
    // The choice carries over from jewel to jewel; if its line is hidden for this one, the first
    // line in view takes over.
    if (!isOffered(_potentials[size_t(_choice->selectedIndex())]))
        _choice->selectedIndex(int(std::ranges::find_if(_potentials, isOffered) - _potentials.begin()));
    // The answer reaches updateItem, which shows the costs against what is held.
    send(CG_Jewelry_Activation_ItemMessage{.id = jewel.id});
}

void JewelryActivation::updateItem(std::vector<Prize> held) {
    _held = std::move(held);
    showCosts();
}

bool JewelryActivation::isActive() const { return chosen()->activeList[size_t(_choice->selectedIndex()) + 1] != 0; }

void JewelryActivation::showCosts() {
    if (!chosen()) return;
    std::vector<WorkMaterial> costs;
    // The flag tells a first activation from a later roll. A cost that isn't found in _held counts
    // as 0 held.
    for (const Prize& cost : potentialCost(chosen()->codeId, !isActive())) {
        auto& line = costs.emplace_back(WorkMaterial{cost, 0});
        for (const Prize& one : _held)
            if (one.itemType == cost.itemType && one.itemId == cost.itemId) line.held = one.itemNum;
    }
    table->ready(table->materials(costs));
}

void JewelryActivation::roll() {
    using Request = CG_Jewelry_ActivationMessage;
    const int index = _choice->selectedIndex() + 1;
    const bool again = isActive();
    std::vector<std::string> costs;
    for (const Prize& cost : potentialCost(chosen()->codeId, !again))
        if (cost.itemType) costs.push_back(substitute("{0} * {1}", {EquipUtil::getBagItemVo(cost).name, cost.itemNum}));
    // Built before the question, so the answer acts on the jewel and potential it was asked about
    // even if the choice has moved on.
    const Request request{chosen()->id, again ? Request::ROLL_AGAIN : Request::ACTIVATE, index};
    askOnce(lifeAround(*this), again ? LocalCacheData.JewelryReset : LocalCacheData.JewelryActive,
            "Tiêu hao " + StringUtil::join(costs, ", ") + (again ? " để tẩy lại tiềm năng?" : " để kích hoạt?"),
            [this, request] { send(request, wholeRun(), {.until = _roll->off()}); });
}
