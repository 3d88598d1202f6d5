/*
 * Runs the workshop window, with seven tabs and one bench behind each. Showing a tab clears the
 * benches and asks the server for what that tab needs. A bag list fills _listed, and relist()
 * gives the selected bench those pieces of UserData.equip whose ids are in it. The registrations
 * at the end lead replies to the panel's methods, which pass them to a bench, fill the bench again
 * or ask for a new bag list.
 */
#include <set>

#include "globals/constantType.h"
#include "globals/lockedEquip.h"
#include "globals/userData.h"
#include "net/message/cooldown.h"
#include "net/message/equipList.h"
#include "net/message/refine.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/window.h"
#include "ui/panel/equip/equipBenches.h"
#include "ui/panel/equip/equipRefineContainer.h"

namespace {

// The workshop for the equipment of heroes. It holds no rule itself: each tab is a bench.
class EquipStrongPanel final : public DropInPanel, public Shows<int, Long, int> {
public:
    EquipStrongPanel()
        : DropInPanel(
              {.panelId = 9, .size = {708, 490}, .picture = "panel_bg", .title = "word_panelTitle_equipStrong"}) {}

    void show(int tab, Long equipId, int) override {
        // Kept until the bag list arrives, as a bench has to be given its pieces before one can be
        // chosen.
        _wanted = equipId;
        showTab(std::clamp<int>(tab, STRONG, IMPROVE));
    }
    void ask() override {
        send(CG_Get_Bag_ListMessage{});
        askForTab();
    }
    void updateEquipList(const GC_Send_Bag_ListMessage& list) {
        _listed.clear();
        for (const auto& bean : list.dataProvider) _listed.insert(bean.id);
        // Tabs, benches and levels are matched by index. At level 40 the first four tabs show,
        // their levels being 0, 30, 40 and 40.
        for (size_t i = 0; i < _benches.size(); ++i) _tabs.all()[i]->visible = UserData.level >= OPENS_AT[i];
        relist();
        // Must follow relist(), which hands over the pieces. The exchange empties _wanted, so that
        // a later list does not pull the player back to this piece.
        if (!_wanted.isZero()) bench().choose(std::exchange(_wanted, {}));
    }
    void clear() override {
        for (const auto& one : _benches) one->clear();
        // The countdown is ended separately here; showTab() also clears the benches but leaves out
        // this step.
        _strong->cooldown(0);
    }

    template <class Reply>
    void changed(const Reply&) {
        // The reply's content is not read: the list is built anew from UserData.equip.
        relist();
    }
    template <class Reply>
    void locked(const Reply&) {
        // With no piece chosen, relist() would turn back to the first page, so a reply about locks
        // then leaves the list as it is.
        if (bench().chosen()) relist();
    }
    template <class Reply>
    void improved(const Reply&) {
        AutoTip::addItem("Thành công!");
        // No relist here; updateEquipList() does that when the answer comes.
        send(CG_Get_Bag_ListMessage{});  // with the stars that the piece has now
    }
    void upOrDownSuccess(const GC_Equip_Update_OperatorMessage& result) {
        _strong->upOrDownSuccess(result);
        relist();
    }
    void updateMagic(const GC_Equip_Update_ShowMessage& forge, const CG_Equip_Update_ShowMessage& asked) {
        // The id is taken from the request, so the bench knows which piece the reply is about.
        _strong->updateMagic(asked.id, forge);
    }
    void speedCdSuccess(const GC_Reduce_CDMessage&, const CG_Reduce_CDMessage& asked) {
        // The same request also serves other cooldowns, such as the lord's, and those must not end
        // this one.
        if (asked.kind == ConstantType.CD_UP_TYPE_QIANG_HUA) _strong->cooldown(0);
    }
    void updateGodMaterialList(const GC_GodEquip_MaterialMessage& held) { _synthesis->updateMaterialList(held.things); }
    void updateRefineNum(const GC_Get_Refine_ItemMessage& held) { _refine->updateRefineNum(held.stones); }
    void refineSuccess(const GC_Refinement_EquipMessage& result) {
        // The list comes first, because it may choose a piece again; refineSuccess() then sets the
        // new count and ends with nothing chosen.
        _refine->updateEquipList(held());
        _refine->refineSuccess(result.stones);
        AutoTip::addItem("Thành công!");
    }
    void updateOfferingMaterialList(const GC_JILIAN_OPENMessage& held, const CG_JILIAN_OPENMessage& asked) {
        _offering->updateMaterialList(asked.id, held.things);
    }
    void setImproveMaterial(const GC_ImpEquip_CostInfosMessage& held) {
        _improve->updateMaterialList(held.id, held.things);
    }

private:
    // The values index _benches, _tabs and OPENS_AT, and the word pictures are numbered one
    // higher. A tab put in between has to be added at the same place in each.
    enum Tab { STRONG, SYNTHESIS, BREAK_UP, REFINE, MELT, OFFERING, IMPROVE };
    static constexpr uint32_t OPENS_AT[]{0, 30, 40, 40, 50, 60, 60};

    void initChildUI() override {
        // The assignments inside the list keep typed handles to the benches that replies address
        // directly; the other two are reached through bench() alone.
        _benches = {_strong = make<EquipStrongCanvas>(),
                    _synthesis = make<EquipSynthesisCanvas>(),
                    make<EquipBreakUpContainer>(),
                    _refine = make<EquipRefineContainer>(),
                    make<EquipMeltContainer>(),
                    _offering = make<EquipOfferingContainer>(),
                    _improve = make<EquipImproveContainer>()};
        for (size_t i = 0; i < _benches.size(); ++i) {
            const std::string word = "equipStrong_btnTWord_" + std::to_string(i + 1);
            _tabs
                .add(tab({.at = {24 + double(i) * 94.5, 44},
                          .background = "button_menu_new_default",
                          .selected = "button_menu_new_selected",
                          .word = word,
                          .selectedWord = word + "_selected"}))
                ->visible = false;
            put(_benches[i], {24, 78});
        }
        showTab(STRONG);
        _tabs.chosen = [this](int tab) {
            showTab(tab);
            // This tab waits for a fresh bag list, whose arrival fills the bench. The others are
            // filled at once from the pieces already known.
            if (tab == STRONG) return send(CG_Get_Bag_ListMessage{});
            // Called without an id, it makes the refining bench forget any piece it was to choose.
            if (tab == REFINE) _refine->getEquipList();
            relist();
        };
    }
    WorkBench& bench() const { return *_benches.at(size_t(_tabs.selected())); }
    void showTab(int tab) {
        // Comes first, since bench() goes by the selected tab, both for visibility here and in
        // askForTab().
        _tabs.select(tab);
        for (const auto& one : _benches) {
            one->clear();
            one->visible = one.get() == &bench();
        }
        askForTab();
    }
    void askForTab() {
        const int tab = _tabs.selected();
        if (tab == REFINE) send(CG_Get_Refine_ItemMessage{});
        // Below level 50, LockedEquip is set here without a request, whichever tab is open. From
        // 50 on the server is asked, but only for the synthesis and melting tabs.
        if (UserData.level < OPENS_AT[MELT])
            LockedEquip.emplace();  // nothing could be locked yet, and the server may not tell
        else if (tab == SYNTHESIS || tab == MELT)
            send(CG_CHECK_LOCK_EQUIPMessage{}, wholeRun(), {.until = bench().rest()});
    }
    std::vector<EquipRef> held() const {  // what the list no longer names may have gone in ways that nobody tells
        auto pieces = UserData.equip;
        // Filters a copy, so UserData.equip keeps its pieces. Until the first bag list has come,
        // _listed is empty and so is the result.
        std::erase_if(pieces, [this](const EquipRef& piece) { return !_listed.contains(piece->id); });
        return pieces;
    }
    void relist() {
        auto pieces = held();
        // The refining bench gets its pieces unsorted, by its own method, which also sees to the
        // choice.
        if (_tabs.selected() == REFINE) return _refine->updateEquipList(std::move(pieces));
        sortForWork(pieces);
        // A chosen piece keeps the player on the same page; otherwise the list starts from the
        // first.
        bench().list(std::move(pieces), bench().chosen() ? Refill::samePage : Refill::firstPage);
    }

    std::set<Long> _listed;
    Long _wanted;  // to be chosen when the list has come
    TabGroup<> _tabs;
    std::array<Ref<WorkBench>, 7> _benches;
    Ref<EquipStrongCanvas> _strong;
    Ref<EquipSynthesisCanvas> _synthesis;
    Ref<EquipRefineContainer> _refine;
    Ref<EquipOfferingContainer> _offering;
    Ref<EquipImproveContainer> _improve;
};
using Workshop = EquipStrongPanel;
const PanelEntry<Workshop> entry{"equipStrongPanel"};
const LatestReplyTo<&Workshop::updateEquipList> onList;
const ReplyTo<&Workshop::updateMagic> onForge;
const ReplyTo<&Workshop::upOrDownSuccess> onStrengthened;
const ReplyTo<&Workshop::speedCdSuccess> onCooled;
// Demotion, breaking up, melting and taking back offerings need nothing but a new listing, so they
// share changed().
const ReplyTo<&Workshop::changed<GC_Equip_Demotion_OperatorMessage>> onDemoted;
const ReplyTo<&Workshop::changed<GC_Demote_lowestMessage>> onDemotedWholly;
const ReplyTo<&Workshop::updateGodMaterialList> onGodMaterials;
// Synthesis, offering and improving go to improved(), which fetches the bag list again.
const ReplyToBuilt<&Workshop::improved<GC_GodEquip_SynthesisMessage>> onSynthesised;
const ReplyTo<&Workshop::changed<GC_SPLIT_GOD_EQUIPMessage>> onBrokenUp;
const ReplyTo<&Workshop::changed<GC_Split_Fast_EquipMessage>> onAllBrokenUp;
const ReplyTo<&Workshop::updateRefineNum> onRefineStones;
const ReplyTo<&Workshop::refineSuccess> onRefined;
const ReplyTo<&Workshop::changed<GC_SPLIT_COMMON_EQUIPMessage>> onMelted;
const ReplyTo<&Workshop::changed<GC_ONEKEY_SPLIT_EQUIPMessage>> onAllMelted;
const ReplyTo<&Workshop::locked<GC_CHECK_LOCK_EQUIPMessage>> onLocks;
const ReplyTo<&Workshop::locked<GC_CHANGE_STATUS_EQUIPMessage>> onLocked;
const ReplyTo<&Workshop::updateOfferingMaterialList> onOfferingMaterials;
const ReplyTo<&Workshop::improved<GC_JILIAN_STARTMessage>> onOffered;
const ReplyTo<&Workshop::changed<GC_BACK_JILIAN_EQUIPMessage>> onTakenBack;
const ReplyTo<&Workshop::setImproveMaterial> onImproveMaterials;
const ReplyTo<&Workshop::improved<GC_GetEquip_ImproveMessage>> onImproved;

}  // namespace
