/*
 * Lists the pieces that can still be refined, previews the next step of the chosen one and sends
 * the request for it. Pieces and stone counts come from the owning panel; _curEquipId holds the
 * piece that a new list should choose, and _materialNum the latest count, which the preview
 * compares with the cost.
 */
#include "ui/panel/equip/equipRefineContainer.h"

#include "data/equip.h"
#include "data/equipGrowth.h"
#include "net/message/refine.h"
#include "ui/common/newGuide.h"
#include "ui/kit/window.h"

namespace {

constexpr int REFINE_STONE = 86;

std::vector<GrowthLine> refining(const JingLianTemplateData& now, const JingLianTemplateData& next) {
    std::vector<GrowthLine> lines;
    const auto add = [&](int gives, std::string_view key, int from, int to) {
        // A value gets a line only if the next step gives some of it, so a step with attack alone
        // shows one line.
        if (gives > 0) lines.push_back({getString(key), substitute("{0} → {1}", {from, to}), double(from)});
    };
    add(next.attack, "attack", now.attackDisplay(), next.attackDisplay());
    add(next.speed, "attackSpeed", now.speed, next.speed);
    add(next.hp, "addBlood", now.hpDisplay(), next.hpDisplay());
    return lines;
}

}  // namespace

EquipRefineContainer::EquipRefineContainer() : WorkBench({.positions = true}) {
    table->picture("equipStrong_proJingLian", {230, 118});
    table->picture("equipStrong_wordShouMing", {8, 334});
    table->text({.at = {12, 360}, .color = Ink::faint})->mytext("tinh luyện Trang Bị sẽ tiêu hao Tinh Luyện Thạch !");
    table->action({.word = "equipStrong_btnWordJingLian", .background = ButtonUtil::FourWord},
                  [this] { send(CG_Refinement_EquipMessage{.id = chosen()->id}); });
}

// Only notes the id, because the piece can be chosen no sooner than updateEquipList() brings the
// list.
void EquipRefineContainer::getEquipList(Long equipId, int slot) {
    _curEquipId = equipId;
    position(slot);
}

void EquipRefineContainer::updateEquipList(std::vector<EquipRef> all) {
    list(std::move(all));
    if (!_curEquipId.isZero()) choose(_curEquipId);
}

void EquipRefineContainer::updateRefineNum(int stones) {
    _materialNum = stones;
    // The cost line depends on the count, so an open preview is drawn again; with no piece chosen,
    // the count waits for the next preview.
    if (chosen()) renew();
}

void EquipRefineContainer::refineSuccess(int stones) {
    _materialNum = stones;
    unchoose();
}

bool EquipRefineContainer::takes(const EquipVo& piece) const {
    // With a limit of 5, pieces refined 0 to 4 times are taken and one refined 5 times is left
    // out.
    return piece.jingLianTime < piece.tempData->canJingLianTime;
}

void EquipRefineContainer::preview(const EquipVo& piece) {
    table->ready(true);  // the server decides
    const auto* next = piece.nextJingLianTemplate();
    if (!next) return;
    // The present step is the row just before the next one. Before the first step there may be no
    // such row, and a default template serves as the starting point.
    const auto* now = jingLianData().find(next->id - 1);
    table->changes(refining(now ? *now : JingLianTemplateData{}, *next));
    table->materials({{Prize{Prize::ITEM, REFINE_STONE, next->cost}}});
    // Having exactly the cost is enough: 5 held for 5 counts as a gain, 4 as lacking.
    const Pigment ink = next->cost > _materialNum ? Ink::lacking : Ink::gain;
    table->status("cần Tinh Luyện Thạch " + ink(substitute("{0}/{1}", {_materialNum, next->cost})));
}

void EquipRefineContainer::clicked(const EquipRef& piece) {
    choose(piece->id);
    NewGuide::getInstance().obeyed(SideGuide::equipStrongGuide, 2);
}
