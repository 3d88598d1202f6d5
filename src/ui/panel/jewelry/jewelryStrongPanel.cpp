/*
 * The jewellery workshop window: five benches behind tabs, fed from one list of the player's
 * jewels. The bag reply fills _jewelryList, showTab hands it to the bench in view, and the replies
 * to finished work go through changed, which mends the list and shows it again without asking for
 * the bag anew. Replies about stones and potentials go straight to the benches that need them,
 * whichever tab is in view.
 */
#include "net/message/equipList.h"
#include "net/message/jewelry.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabbedPages.h"
#include "ui/kit/window.h"
#include "ui/panel/jewelry/jewelryBenches.h"
#include "util/equipPool.h"
#include "util/equipUtil.h"

namespace {

// Five kinds of work on the player's jewels, which all tabs list.
class JewelryStrongPanel final : public DropInPanel {
public:
    JewelryStrongPanel()
        : DropInPanel({.panelId = 284, .size = {720, 484}, .picture = "panel_bg", .title = "jewelryStrong_title"}) {}

    void askAnew() override {
        if (_tabs->selected() == STEP_UP) send(CG_Get_Jewelry_ItemMessage{});
    }
    void clear() override {
        for (const auto& bench : _benches) bench->clear();
        _tabs->select(0);
    }

    void updateEquipList(const GC_Send_Bag_ListMessage& list) {
        _jewelryList = EquipUtil::listedFor(EquipUtil::EquipUse::jewelry, list);
        // A chosen jewel means the player is in the middle of something, so the page stays;
        // otherwise the list starts from its first page.
        bench().list(_jewelryList, bench().chosen() ? Refill::samePage : Refill::firstPage);
    }
    void updateStoneNum(const GC_Get_Jewelry_ItemMessage& held) { _stepUp->updateStoneNum(held.count); }
    // The request comes along with its reply, so that a late answer about a jewel no longer chosen
    // is dropped.
    void updateItem(const GC_Jewelry_Activation_ItemMessage& held, const CG_Jewelry_Activation_ItemMessage& asked) {
        if (_activation->chosen() && _activation->chosen()->id == asked.id) _activation->updateItem(held.things);
    }

    void starUpSuccess(const GC_Jewelry_Star_UpMessage& done) { changed({done.jewel}, "Thăng sao thành công"); }
    void stepUpSuccess(const GC_Jewelry_Grade_UpMessage& done) {
        changed({done.jewel}, "");
        // Comes after changed, so the preview is redone for the renewed list with the new number
        // of stones.
        _stepUp->updateStoneNum(done.count);
    }
    void splitSuccess(const GC_Split_JewelryMessage& done) { changed(done.added, "Phân giải thành công"); }
    void extraceSuccess(const GC_Leach_JewelryMessage&) { changed({}, ""); }
    void activeSuccess(const GC_Jewelry_ActivationMessage&) { changed({}, "Đã nhận tiềm năng mới"); }

private:
    // The place of the step-up bench in the order of the add calls below; moving a bench there
    // means changing this too.
    enum Tab { STEP_UP = 1 };

    void initChildUI() override {
        _tabs = put(make<TabbedPages>([this](int) { showTab(); }), {30, 38});
        add(make<JewelryStarUpContiner>());
        add(_stepUp = make<JewelryStepUpContiner>());
        add(make<JewelryBreakUpContiner>());
        add(make<JewelryExtractContiner>());
        add(_activation = make<JewelryActivation>());
        // Comes after the benches are added, as showTab looks up the selected one in _benches.
        _tabs->select(0);
        ruleButton({.at = {622, 38}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "jewelry_rule");
    }

    void add(const Ref<WorkBench>& bench) {
        // Pushed first so that the size gives a number from 1: the first tab's word is
        // jewelryStrong_btnTWord1.
        _benches.push_back(bench);
        const std::string word = "jewelryStrong_btnTWord" + std::to_string(_benches.size());
        _tabs->add(word, word + "_selected", bench);
    }
    WorkBench& bench() const { return *_benches[size_t(_tabs->selected())]; }

    void showTab() {
        for (const auto& one : _benches) one->clear();
        askAnew();
        bench().list(_jewelryList);
    }

    // The jewels have changed in their places; what is gone leaves the list, and what is new joins its end.
    void changed(const std::vector<JewelBean>& beans, std::string_view notice) {
        // With A, B and C listed and B spent on A, B is no longer found and goes, while A is
        // already listed, so its bean adds nothing.
        std::erase_if(_jewelryList, [](const EquipRef& jewel) { return !EquipUtil::getEquipByID(jewel->id); });
        for (const auto& bean : beans)
            if (const auto jewel = EquipUtil::getEquipByID(bean.id); jewel && !std::ranges::count(_jewelryList, jewel))
                _jewelryList.push_back(jewel);
        bench().list(_jewelryList, Refill::samePage);
        if (!notice.empty()) AutoTip::addItem(notice);
    }

    std::vector<EquipRef> _jewelryList;
    Ref<TabbedPages> _tabs;
    std::vector<Ref<WorkBench>> _benches;
    Ref<JewelryStepUpContiner> _stepUp;
    Ref<JewelryActivation> _activation;
};
const PanelEntry<JewelryStrongPanel> entry{"jewelryStrongPanel"};
const LatestReplyTo<&JewelryStrongPanel::updateEquipList> onList;
const ReplyTo<&JewelryStrongPanel::updateStoneNum> onStones;
const ReplyTo<&JewelryStrongPanel::updateItem> onItems;
const ReplyTo<&JewelryStrongPanel::starUpSuccess> onStars;
const ReplyTo<&JewelryStrongPanel::stepUpSuccess> onGrade;
const ReplyTo<&JewelryStrongPanel::splitSuccess> onSplit;
const ReplyTo<&JewelryStrongPanel::extraceSuccess> onExtraction;
const ReplyTo<&JewelryStrongPanel::activeSuccess> onPotential;

}  // namespace
