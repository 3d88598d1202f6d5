/*
 * Runs the lord's workshop, a panel of five pages of which the last two have no tab button.
 * Selecting a page empties them all and asks the server for the data of the selected one; the
 * answers go to the page they belong to. Star raising and recasting share FeedingBench and differ
 * by a Feeding table of texts and functions, while the peerless pages are two kinds of
 * PeerLessCanvas. After an upgrade the data is asked for again instead of being reckoned here. The
 * replies are bound to their handlers at the end.
 */
#include "data/peerless.h"
#include "data/roleEquip.h"
#include "globals/constantType.h"
#include "globals/roleData.h"
#include "net/message/cooldown.h"
#include "net/message/equipList.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabbedPages.h"
#include "ui/kit/window.h"
#include "ui/kit/workBench.h"
#include "ui/panel/equip/workMeans.h"
#include "ui/panel/zhuGong/peerless/peerLessCanvas.h"
#include "ui/panel/zhuGong/zhuGongEquip/zhuGongEquipStrongCanvas.h"

namespace {

// A kind of work that takes materials until they fill the experience of a step.
struct Feeding {
    std::string_view button, note;
    int (*needExp)(const EquipVo&);  // 0: it has no further step
    std::vector<GrowthLine> (*changes)(const EquipVo&);
    void (*feed)(const Long& piece, std::vector<LordMaterialUse>);
};

// Turns a request type into a function that fits Feeding::feed; the type is the one thing that
// differs between the two messages.
template <class Request>
void feedWith(const Long& piece, std::vector<LordMaterialUse> materials) {
    send(Request{piece, std::move(materials)});
}

constexpr Feeding ZhuGongEquipSynthesisCanvas{
    "Thăng Sao", "Nguyên liệu cấp thấp được dùng trước, vừa đủ để tăng 1 sao.",
    [](const EquipVo& piece) {
        // A piece whose next code is not in the table is at its last star and needs 0.
        return roleEquipData().has(piece.tempData->nextEquipCodeId) ? piece.tempData->needExp : 0;
    },
    EquipUtil::getZhuGongAttriLvUp, feedWith<CG_ZG_EQUIP_SXMessage>};
constexpr Feeding RecastCanvas{"Đúc Lại", "Mỗi cấp đúc lại tăng thêm thuộc tính của trang bị.",
                               [](const EquipVo& piece) {
                                   // The row of the next level holds the experience it takes;
                                   // without such a row the piece cannot be recast further.
                                   const auto* next = recastData().find(piece.recastLevel + 1);
                                   return next ? next->exp : 0;
                               },
                               EquipUtil::getZhuGongRecastLvUp, feedWith<CG_MainRole_Equip_RecastMessage>};

int expOf(const Prize& material) {
    const auto* row = roleEquipMaterial().find(material.itemId);
    // Unknown items are worth 0, and Meal leaves them out.
    return row ? row->addExp : 0;
}

class FeedingBench final : public WorkBench {
public:
    explicit FeedingBench(const Feeding& work)
        : WorkBench({.ofLord = true, .table = {.note = work.note}}), _work(work) {
        // Sends what the last preview() chose, so the meal and the chosen piece must belong
        // together.
        table->action({.background = ButtonUtil::FourWord, .label = work.button},
                      [this] { _work.feed(chosen()->id, _meal.used()); });
    }

    void updateMaterialList(std::vector<Prize> held) {
        // Stored before the refresh, because preview() builds the meal from it.
        _held = std::move(held);
        refreshCurrentLevelUpEquip();
    }
    void refreshCurrentLevelUpEquip() {
        // Empty slots are dropped, as preview() takes a piece and not a reference that may be
        // null.
        std::vector<EquipRef> worn;
        std::ranges::copy_if(RoleData.equipOnRole, std::back_inserter(worn),
                             [](const EquipRef& one) { return bool(one); });
        list(std::move(worn), Refill::samePage);
    }

private:
    void preview(const EquipVo& piece) override {
        const int need = _work.needExp(piece);
        // At the last step there is no change to show. The meal of need 0 is still built and
        // shown, which puts the notice of the highest level on the table and turns its button off.
        if (need > 0) table->changes(_work.changes(piece));
        _meal = Meal(need, _held, expOf);
        _meal.showOn(*table);
    }

    const Feeding _work;
    std::vector<Prize> _held;
    Meal _meal;
};

// The workshop for what the lord wears.
class ZhuGongEquipStrongPanel final : public DropInPanel, public Shows<int> {
public:
    ZhuGongEquipStrongPanel()
        : DropInPanel(
              {.panelId = 106, .size = {720, 484}, .picture = "panel_bg", .title = "word_panelTitle_equipStrong"}) {}

    // Callers count tabs from 1 and Tab counts from 0: 3 becomes RECAST. Numbers outside the range
    // go to the nearest end, so 0 gives STRENGTHEN and 9 gives STRATEGY.
    void show(int tab) override { _firstTab = std::clamp(tab - 1, int(STRENGTHEN), int(STRATEGY)); }
    void open(bool centred) override {
        DropInPanel::open(centred);
        // The page is selected here and not in show(), which just remembers the number.
        _tabs->select(_firstTab);
    }
    void ask() override { askForTab(); }
    void clear() override {
        _strong->clear();
        _synthesis->clear();
        _recast->clear();
        _peerless->clear();
        _strategy->clear();
    }

    void updateStrongInfo(const GC_GET_QH_INFOMessage& forge) {
        _strong->updateCurSelectedEquip();
        _strong->updateMagic(forge);
    }
    void updateStrongCost(const GC_ZG_EQUIP_ENHANCEMessage& attempt) {
        tellStrengthening(attempt.stopCode, attempt.success);
        // The piece is drawn anew with its gain marked, unlike after a plain request for the
        // forge's state.
        _strong->updateCurSelectedEquip(true);
        _strong->updateMagic(attempt.forge);
    }
    void speedCdSuccess(const GC_Reduce_CDMessage&, const CG_Reduce_CDMessage& asked) {
        // The kind is read from the request that was answered. Waits of other kinds end elsewhere
        // and must not stop this countdown.
        if (asked.kind == ConstantType.CD_UP_TYPE_ZHUGONG_QIANG_HUA) _strong->speedCdSuccess();
    }
    void updateGodMaterialList(const GC_ZG_GET_ITEMMessage& held) { _synthesis->updateMaterialList(held.things); }
    void updateRecastData(const GC_MainRole_Equip_Recast_OpenPanelMessage& held) {
        _recast->updateMaterialList(held.things);
    }
    void updatePeerLessData(const GC_MainRole_Equip_Consecrate_OpenPanelMessage& stock) {
        _peerless->updateMaterialList(stock);
    }
    void updateStrategyData(const GC_MainRole_Equip_Strategy_OpenPanelMessage& stock) {
        _strategy->updateMaterialList(stock);
    }
    // Serves both peerless replies. It asks again even when value is 0, so the levels and
    // materials shown are the server's.
    template <class Reply>
    void peerlessUpgrade(const Reply& rose) {
        if (rose.value) AutoTip::addItem("Thăng cấp thành công");
        askForTab();
    }
    // Last link of a chain: takeFeeding() asks for the bag list, and its arrival makes the
    // selected page ask for its materials, whose answer refreshes the pieces.
    void listed(const GC_Send_Bag_ListMessage&) { askForTab(); }

private:
    // Gives the places of the pages, so initChildUI() must add them in the same order; askForTab()
    // compares the selected place with these names.
    enum Tab { STRENGTHEN, SYNTHESIS, RECAST, PEERLESS, STRATEGY };

    void initChildUI() override {
        _tabs = put(make<TabbedPages>([this](int) {
                        // Old contents go first, so that a page does not show outdated data until
                        // its answer arrives.
                        clear();
                        askForTab();
                    }),
                    {30, 38});
        _strong = _tabs->add("roleEquipStrong_txt1", "roleEquipStrong_txt1_select", make<ZhuGongEquipStrongCanvas>());
        _synthesis = _tabs->add("roleEquipStrong_txt3", "roleEquipStrong_txt3_select",
                                make<FeedingBench>(ZhuGongEquipSynthesisCanvas));
        _recast = _tabs->add("roleEquipStrong_txt2", "roleEquipStrong_txt2_select", make<FeedingBench>(RecastCanvas));
        // Has no tab of its own; show(4) leads here and show(5) to the strategies.
        _peerless = _tabs->addWithoutTab(make<PeerLessCanvas>(PeerLessCanvas::PIECES));
        _strategy = _tabs->addWithoutTab(make<PeerLessCanvas>(PeerLessCanvas::STRATEGIES));
    }

    void askForTab() const {
        if (_tabs->selected() == STRENGTHEN) send(CG_GET_QH_INFOMessage{});
        if (_tabs->selected() == SYNTHESIS) send(CG_ZG_GET_ITEMMessage{});
        if (_tabs->selected() == RECAST) send(CG_MainRole_Equip_Recast_OpenPanelMessage{});
        if (_tabs->selected() == PEERLESS) send(CG_MainRole_Equip_Consecrate_OpenPanelMessage{});
        if (_tabs->selected() == STRATEGY) send(CG_MainRole_Equip_Strategy_OpenPanelMessage{});
    }

    int _firstTab = STRENGTHEN;
    Ref<TabbedPages> _tabs;
    Ref<ZhuGongEquipStrongCanvas> _strong;
    Ref<FeedingBench> _synthesis, _recast;
    Ref<PeerLessCanvas> _peerless, _strategy;
};
const PanelEntry<ZhuGongEquipStrongPanel> entry{"zhuGongEquipStrongPanel"};
const ReplyTo<&ZhuGongEquipStrongPanel::updateStrongInfo> onForge;
const ReplyTo<&ZhuGongEquipStrongPanel::updateStrongCost> onAttempt;
const ReplyTo<&ZhuGongEquipStrongPanel::speedCdSuccess> onWaitEnded;
const ReplyTo<&ZhuGongEquipStrongPanel::updateGodMaterialList> onStarMaterials;
const ReplyTo<&ZhuGongEquipStrongPanel::updateRecastData> onRecastMaterials;
const ReplyTo<&ZhuGongEquipStrongPanel::updatePeerLessData> onPeerless;
const ReplyTo<&ZhuGongEquipStrongPanel::updateStrategyData> onStrategies;
const ReplyTo<&ZhuGongEquipStrongPanel::peerlessUpgrade<GC_MainRole_Equip_ConsecrateMessage>> onConsecrated;
const ReplyTo<&ZhuGongEquipStrongPanel::peerlessUpgrade<GC_MainRole_Equip_StrategyMessage>> onStudied;
const ReplyTo<&ZhuGongEquipStrongPanel::listed> onEquipment;

template <class Reply>
void takeFeeding(const Reply& rose) {  // the list tells what has become of the piece
    if (rose.value) AutoTip::addItem("Thăng cấp thành công");
    // Asked for after a failure too, so that the page is refreshed either way.
    send(CG_Get_Bag_ListMessage{});
}
const OnReply<&takeFeeding<GC_ZG_EQUIP_SXMessage>> onStar;
const OnReply<&takeFeeding<GC_MainRole_Equip_RecastMessage>> onRecast;

}  // namespace
