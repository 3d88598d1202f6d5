/*
 * The benches on which a piece of equipment is strengthened, fused for stars, broken up, melted,
 * offered or improved. For each bench takes() decides which pieces fit, preview() fills the shared
 * table, and the action buttons send a request for the chosen piece. Some previews also ask the
 * server for costs or materials, and the reply completes the table later. The actions use chosen()
 * unchecked and so need a piece on the bench, while the reply handlers that use it test it first.
 */
#include "ui/panel/equip/equipBenches.h"

#include "data/cost.h"
#include "data/equip.h"
#include "data/equipGrowth.h"
#include "data/equipImprove.h"
#include "data/offeringCost.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/lockedEquip.h"
#include "manager/link/equipment.h"
#include "manager/link/home.h"
#include "manager/link/link.h"
#include "ui/common/newGuide.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/equip/equipBreakSurePanel.h"
#include "ui/panel/equip/workMeans.h"
#include "ui/panel/search/searchAlertPanel.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/equipPool.h"

namespace {

// The star level from which fusing offers no next step.
constexpr int MOST_STARS = 20;
constexpr uint32_t BATCH_PANEL = 433, RETURN_PANEL = 244;

// The basic test for the benches here; isGod() and liesInBag() narrow it.
bool isGear(const EquipVo& piece) { return EquipUtil::suits(EquipUtil::EquipUse::strengthen, piece); }
bool isGod(const EquipVo& piece) { return isGear(piece) && piece.tempData->godType == 1; }
bool liesInBag(const EquipVo& piece) { return isGear(piece) && piece.place == ConstantType.EQUIP_PLACE_BEIBAO; }
std::string nameOf(const EquipVo& piece) { return coloured(piece.trait, piece.name); }
int piecesForStar(const EquipVo& piece) {
    // The cost is kept in the row of the star to be reached: a piece with 4 stars reads row 5.
    // Without such a row the need is 0.
    const auto* const step = equipStarUpData().find(piece.starLevel + 1);
    return step ? step->needEquipNum : 0;
}

}  // namespace

EquipStrongCanvas::EquipStrongCanvas()
    : WorkBench(
          {.table = {
               .materials = "Điều kiện",
               .note = "Mỗi lần cường hóa cộng thêm thời gian chờ. Cấp trang bị không vượt quá cấp Chúa Công."}}) {
    table->hideMaterials();
    _rate = table->text({.at = {16, 148}, .size = 13});
    _protect = table->put(make<CheckBox>(), {16, 176});
    _protect->htmlText(substitute(getString("use_f1"), {"#feef00"}));
    _cooldown = table->put(make<TimerLabel>(getString("coolTime") + ": "), {16, 208});
    _cooldown->limit = ConstObject.cdTimerLimit;
    _clearCd = table->put(
        make<ClearWait>("cancelTrainCD", [] { LinkManager::reduceCd(ConstantType.CD_UP_TYPE_QIANG_HUA); }), {190, 204});
    // Must be set before cooldown(0) below, which calls it at once. It keeps the button that
    // shortens the wait in step with the time left.
    _cooldown->tick = [this] { _clearCd->wait(_cooldown->leaveTime(), &CDTemplateData::equipUpLvCostNum); };
    cooldown(0);
    table->action({.label = "Cường Hóa"}, [this] {
        send(CG_Equip_Update_OperatorMessage{chosen()->id, _protect->selected()});
        NewGuide::getInstance().obeyedAll(SideGuide::equipStrongGuide);
    });
    table->action({.label = "Tự Động"}, [this] {
        LinkManager::toOneKeyStrong(0);
        showIn(ONE_KEY_PANEL, given(chosen(), _cooldown->leaveTime()));
    });
    table->action({.label = "Hạ Cấp"}, [this] {
        // The request is built at the press, with the id of the piece named in the question, so a
        // later choice of another piece does not redirect it.
        confirmThen(lifeAround(*this), substitute("Hạ {0} xuống một cấp?", {nameOf(*chosen())}),
                    CG_Equip_Demotion_OperatorMessage{chosen()->id});
    });
    table->action({.label = "Hạ Hết"}, [this] {
        confirmThen(lifeAround(*this), substitute("Hạ {0} về cấp thấp nhất?", {nameOf(*chosen())}),
                    CG_Demote_lowestMessage{chosen()->id});
    });
}
bool EquipStrongCanvas::takes(const EquipVo& piece) const { return isGear(piece); }
// Attributes and price are known here and shown at once. The success rate is blanked until the
// reply brings it, so that the former piece's rate does not stand beside this one.
void EquipStrongCanvas::preview(const EquipVo& piece) {
    table->changes(EquipUtil::getAttriStrong(piece));
    table->status(labelValueHtml("Giá: ", substitute("{0} {1}", {piece.upNeedPrice(), getString("silver")})));
    table->ready(true);
    _rate->mytext("");
    send(CG_Equip_Update_ShowMessage{piece.id}, wholeRun(),
         {.until = table->rest()});  // it tells what protection costs
}
void EquipStrongCanvas::clicked(const EquipRef& piece) {
    choose(piece->id);
    NewGuide::getInstance().obeyed(SideGuide::equipStrongGuide, 2);
}

void EquipStrongCanvas::updateMagic(const Long& id, const GC_Equip_Update_ShowMessage& forge) {
    // The reply may arrive after another piece was chosen or the bench was emptied; it is then
    // dropped whole, its cooldown included.
    if (!chosen() || chosen()->id != id) return;
    _rate->myHtmlText(labelValueHtml("Tỉ lệ thành công: ", substitute("{0}%", {forge.rate})) +
                      labelValueHtml("    Bảo đảm: ", substitute("{0} {1}", {forge.protectGold, getString("gold")})));
    cooldown(forge.cooldown);
}
void EquipStrongCanvas::upOrDownSuccess(const GC_Equip_Update_OperatorMessage& result) {
    tellStrengthening(result.stopCode, result.success);
}
// Stops a running countdown before starting another. When the time is up it calls itself with 0,
// and the tick by hand updates the button at once even if no countdown runs.
void EquipStrongCanvas::cooldown(int seconds) {
    _cooldown->clear();
    if (seconds > 0) _cooldown->countDown(seconds, [this] { cooldown(0); });
    _cooldown->tick();
}

// Common to the offering and improving benches: needs() joins costs and held items, the table
// shows them and tells whether they suffice, and counted() acts on that. Besides the id, takes()
// is tested again, because needs() of the improving bench relies on what it guarantees.
void MaterialBench::updateMaterialList(const Long& id, const std::vector<Prize>& held) {
    if (chosen() && chosen()->id == id && takes(*chosen())) counted(table->materials(needs(*chosen(), held)));
}

EquipSynthesisCanvas::EquipSynthesisCanvas()
    : WorkBench({.table = {.note = "Thần trang tăng một sao khi hợp với các trang bị cùng loại trong túi, chưa có sao "
                                   "và chưa khóa."}}) {
    table->action({.background = ButtonUtil::BigYellow, .label = "Hợp Thành"}, [this] {
        // The spare pieces of the same code that will be used up; the chosen one is not among them
        // yet.
        auto pieces = spareFor(*chosen(), chosen()->codeId, piecesForStar(*chosen()));
        const std::string loss = trainedLoss("Trang bị đã luyện", pieces);
        const std::string question =
            substitute("Hợp thành sẽ tiêu hao {0} {1} trong túi?", {pieces.size(), nameOf(*chosen())});
        // Added only after the loss and the question are worded, since the chosen piece is kept.
        // With two spare pieces the question says 2 and the request carries three ids, the chosen
        // one first.
        pieces.insert(pieces.begin(), chosen());
        const Call fuse = [ids = idsOf(pieces)] { send(CG_GodEquip_SynthesisMessage{ids}); };
        // If trained pieces would be lost, the warning about them replaces the usual question and
        // goes through confirmThen rather than askOnce.
        if (loss.empty())
            askOnce(lifeAround(*this), LocalCacheData.equipSynthesis, question, fuse);
        else
            confirmThen(lifeAround(*this), loss, fuse);
    });
}
bool EquipSynthesisCanvas::takes(const EquipVo& piece) const { return isGod(piece); }
void EquipSynthesisCanvas::preview(const EquipVo& piece) {
    // At 20 stars there is nothing to compare or to count, so no request is sent either.
    if (piece.starLevel >= MOST_STARS) return table->status("Đã đạt số sao tối đa");
    auto lines = EquipUtil::getJewelryStarUpNature(piece);
    lines.insert(lines.begin(), stepLine(getString("godStarLevel"), piece.starLevel, piece.starLevel + 1));
    table->changes(lines);
    // Spare pieces must be unlocked, so they are counted only once the set of locked ones is
    // there.
    if (LockedEquip) table->ready(table->materials({spareMaterial(piece, piece.codeId, piecesForStar(piece))}));
    send(CG_GodEquip_MaterialMessage{});
}
void EquipSynthesisCanvas::updateMaterialList(const std::vector<Prize>& held) {
    std::string line;
    for (const BagItemVo& item : EquipUtil::parseArr(held)) line += labelValueHtml(item.name + ": ", item.num) + "  ";
    // At the highest star the line is left alone, or it would overwrite the text that preview()
    // put there.
    if (chosen() && chosen()->starLevel < MOST_STARS) table->status(line);
}

EquipBreakUpContainer::EquipBreakUpContainer()
    : WorkBench({.table = {.materials = "Nhận được",
                           .note = "Chỉ thần trang trong túi có thể phân giải, và sẽ mất vĩnh viễn."}}) {
    table->action({.background = ButtonUtil::BigYellow, .label = "Phân Giải"}, [this] {
        // The same item that preview() lists as the yield is shown again in the question. The id
        // is copied into the call, since the answer comes later than the press.
        EquipBreakSurePanel::ask(
            lifeAround(*this), EquipBreakSurePanel::BREAK_UP, substitute("Phân giải {0} để nhận:", {nameOf(*chosen())}),
            [id = chosen()->id] { send(CG_SPLIT_GOD_EQUIPMessage{id}); }, {chosen()->tempData->transForm});
    });
    table->button({.at = {250, 116}, .label = "Hàng loạt"}, [] { Link{.panel = BATCH_PANEL}(); });
}
// Only pieces in the bag qualify, and of these only the ones whose template allows splitting.
bool EquipBreakUpContainer::takes(const EquipVo& piece) const { return liesInBag(piece) && piece.tempData->canSplit; }
void EquipBreakUpContainer::preview(const EquipVo& piece) {
    table->materials({{piece.tempData->transForm}});
    table->ready(true);
}

EquipMeltContainer::EquipMeltContainer()
    : WorkBench(
          {.table = {
               .materials = "Nung luyện",
               .note = "Trang bị nung sẽ mất vĩnh viễn, đổi lại một phần thưởng. Trang bị đã khóa không bị nung."}}) {
    table->hideMaterials();
    _melt = table->action({.background = ButtonUtil::BigYellow, .label = "Nung"}, [this] {
        using Sure = EquipBreakSurePanel;
        // The message takes a list of ids, here with a single one.
        const Call melt = [id = chosen()->id] { send(CG_SPLIT_COMMON_EQUIPMessage{{id}}); };
        const std::string question = substitute("Nung {0}? Trang bị sẽ mất vĩnh viễn.", {nameOf(*chosen())});
        // God pieces get the stricter panel, with a separate warning if they have stars; other
        // gear gets a plain question.
        if (isGod(*chosen()))
            Sure::ask(lifeAround(*this), chosen()->starLevel ? Sure::MELT_STARRED : Sure::MELT_GOD, question, melt);
        else
            confirmThen(lifeAround(*this), question, melt);
    });
    _lock = table->action({.background = ButtonUtil::BigYellow, .label = "Khóa"}, [this] {
        // Sends the opposite of the present state: a locked piece asks for false, an unlocked one
        // for true.
        send(CG_CHANGE_STATUS_EQUIPMessage{chosen()->id, !LockedEquip->contains(chosen()->id)});
    });
    table->button({.at = {250, 116}, .label = "Nung hết"}, [this] {
        confirmThen(lifeAround(*this), "Nung hết trang bị chưa khóa trong túi? Hãy khóa trước những món muốn giữ.",
                    CG_ONEKEY_SPLIT_EQUIPMessage{});
    });
}
bool EquipMeltContainer::takes(const EquipVo& piece) const { return liesInBag(piece); }
void EquipMeltContainer::preview(const EquipVo& piece) {
    // Until the locked pieces are known, neither button could be set correctly, so nothing is
    // offered.
    if (!LockedEquip) return;
    const bool locked = LockedEquip->contains(piece.id);
    table->status(locked ? Ink::lacking("Trang bị này đã khóa") : "");
    table->ready(true);
    // Follows ready(true), so that a locked piece ends with melting disabled but can still be
    // unlocked.
    _melt->enable(!locked);
    _lock->label(locked ? "Mở Khóa" : "Khóa");
}

EquipOfferingContainer::EquipOfferingContainer()
    : MaterialBench({.table = {.note = "Thần trang từ 10 sao có thể tế luyện."}}) {
    _offer = table->action({.background = ButtonUtil::BigYellow, .label = "Tế Luyện"},
                           [this] { send(CG_JILIAN_STARTMessage{chosen()->id}); });
    _back = table->action({.background = ButtonUtil::BigYellow, .label = "Hoàn Trả"}, [this] {
        // Nothing is sent here: the other panel gets the offering level and the call that sends
        // the request.
        Link{.panel = RETURN_PANEL}(chosen()->offerLv,
                                    Call([id = chosen()->id] { send(CG_BACK_JILIAN_EQUIPMessage{id}); }));
    });
}
bool EquipOfferingContainer::takes(const EquipVo& piece) const {
    return EquipUtil::suits(EquipUtil::EquipUse::offer, piece);
}
void EquipOfferingContainer::preview(const EquipVo& piece) {
    // An empty cost for the next level means that the highest is reached. If level 6 has no cost,
    // a piece at level 5 shows "Max" and no materials are asked for.
    const bool hasNext = !offeringCost(piece.offerLv + 1).empty();
    table->changes(
        {stepLine(getString("godOfferingLevel"), piece.offerLv, hasNext ? Value(piece.offerLv + 1) : "Max")});
    // Giving back needs only a level above 0, regardless of the materials at hand.
    _back->enable(piece.offerLv > 0);
    if (hasNext) send(CG_JILIAN_OPENMessage{piece.id});
}
std::vector<WorkMaterial> EquipOfferingContainer::needs(const EquipVo& piece, const std::vector<Prize>& held) const {
    return withHeld(offeringCost(piece.offerLv + 1), held);
}
void EquipOfferingContainer::counted(bool enough) {
    // The second test keeps the button off at the highest level, whatever the count says. The
    // chosen piece was checked by updateMaterialList() before this call.
    _offer->enable(enough && !offeringCost(chosen()->offerLv + 1).empty());
}

EquipImproveContainer::EquipImproveContainer()
    : MaterialBench({.table = {.note = "Thần trang thăng cấp giữ nguyên cấp cường hóa và số sao."}}) {
    table->action({.background = ButtonUtil::BigYellow, .label = "Thăng Cấp"},
                  [this] { send(CG_GetEquip_ImproveMessage{chosen()->id}); });
}
bool EquipImproveContainer::takes(const EquipVo& piece) const {
    // Both a target code and a row of materials are required; preview() builds on the first and
    // needs() on the second.
    return isGear(piece) && piece.tempData->improveEquipCode && equipImproveData().has(piece.codeId);
}
void EquipImproveContainer::preview(const EquipVo& piece) {
    EquipVo next(piece.tempData->improveEquipCode);
    // The improved piece is made fresh from its code, so the offering level is copied for both
    // sides of the comparison to match.
    next.offerLv = piece.offerLv;
    table->changes(nextPieceLines(piece, next));
    table->status(nameOf(piece) + "  →  " + nameOf(next));
    send(CG_ImpEquip_CostInfosMessage{piece.id});
}
std::vector<WorkMaterial> EquipImproveContainer::needs(const EquipVo& piece, const std::vector<Prize>& held) const {
    // Dereferenced without a check, because takes() has made sure of the row; call this only for
    // pieces that pass it.
    const auto& list = equipImproveData().find(piece.codeId)->materialList;
    return withHeld({list.begin(), list.end()}, held);
}
