/*
 * Lets the player line up heroes for one of several kinds of fight. The mode given to show()
 * decides the title, which heroes are offered and what confirm() sends. In QUALIFYING a stored
 * formation is also asked for, and showCurFormationList() puts it into the picker when it arrives.
 * LineUpPanel, at the end, supplies the window, title and picker and calls confirm() with the
 * chosen ids, so a panel derived from it has to add only its own rules.
 */
#include "ui/panel/heroPvpSelectPanel.h"

#include "com/zolt/views/component/comboBox.h"
#include "globals/constObject.h"
#include "globals/expeditionData.h"
#include "globals/userData.h"
#include "manager/sendFight.h"
#include "net/message/lineUp.h"
#include "ui/common/newGuide.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"

namespace {

constexpr std::string_view TO_BATTLE = "pvpHero_panelTitle_toBattle";

class HeroPvpSelectPanel final : public LineUpPanel, public Shows<int> {
public:
    HeroPvpSelectPanel() : LineUpPanel({.panelId = 23}) {}

    void show(int mode) override {
        constexpr int ATTENDING_HEROES = 900, QUALIFYING_HEROES = 20;  // a row of the constants, and a number
        _panelType = ExpeditionData.panelType = mode;
        _attendance->visible = mode == ATTEND;
        showTitle(mode == ATTEND ? "pvpHero_panelTitle_toCanzhan" : TO_BATTLE);
        _formationCombox->visible = mode == QUALIFYING;
        // Attending offers all the player's heroes and needs none of the line-up settings below.
        if (mode == ATTEND) return _picker->show({UserData.hero, ConstObject.constData[ATTENDING_HEROES]});
        HeroOffer offer = mode == QUALIFYING ? HeroOffer{UserData.hero, QUALIFYING_HEROES}
                                             : HeroOffer{ExpeditionData.heroList, ExpeditionData.pvpHeroNum1};
        offer.withFallen = mode != 0;
        _picker->show(offer.asLinedUp());
        // 0 names no formation; the reply then tells which one it brings.
        if (mode == QUALIFYING) askFormation(0);
    }

    void showCurFormationList(const GC_QUALIFYING_MOULD_SETMessage& stored,
                              const CG_QUALIFYING_MOULD_SETMessage& asked) {
        // Only the answer to the latest request counts: if the player goes from 1 to 2 quickly,
        // the late answer for 1 is dropped.
        if (_panelType != QUALIFYING || asked.formation != _asked) return;
        // Formations count from 1 and the box from 0, so formation 2 selects index 1. Other
        // numbers leave the selection alone.
        if (stored.formation == 1 || stored.formation == 2) _formationCombox->selectedIndex(stored.formation - 1);
        // Remembered as the one to return to if a later request is refused.
        _shownFormation = formation();
        _picker->showFormation(stored.heroIds);
    }
    void saved(const GC_QUALIFYING_MOULD_CONFIRMMessage&) { AutoTip::addItem("Đã lưu đội hình"); }

private:
    enum Mode { ATTEND = 1, EXPEDITION, QUALIFYING };

    void initChildUI() override {
        _attendance = put(make<View>(), {});
        _attendance->ruleButton({.at = {30, 22}, .word = "pvpHero_info", .window = RuleLook::guildWar},
                                "exPedition_rule");
        LineUpPanel::initChildUI();
        _formationCombox = put(make<ComboBox>(110), {30, 26});
        _formationCombox->dataProvider({"模板一", "模板二"});
        _formationCombox->selectedIndex(_shownFormation - 1);
        _formationCombox->on(event::CHANGE, [this] { askFormation(formation()); });
    }

    int formation() const { return _formationCombox->selectedIndex() + 1; }
    // Notes the wish before sending, since both the reply and the refusal are checked against it.
    // A refusal of the latest request puts the box back to the formation last shown and gives the
    // picker its own choice again, as a copy because the list belongs to the picker being filled.
    void askFormation(int wanted) {
        _asked = wanted;
        _picker->awaitFormation();
        send(CG_QUALIFYING_MOULD_SETMessage{.formation = wanted}, shown, {.refused = [this, wanted] {
                 if (wanted != _asked) return;
                 _formationCombox->selectedIndex(_shownFormation - 1);
                 _picker->showFormation(std::vector(_picker->chosen()));
             }});
    }

    // QUALIFYING stores the formation, ATTEND asks first, EXPEDITION starts the fight. Any other
    // mode sends the line-up and is the one case that closes the panel here. The guide is told in
    // each case, for ATTEND without waiting for the answer.
    void confirm(const std::vector<Long>& heroIds) override {
        if (_panelType == QUALIFYING) {
            send(CG_QUALIFYING_MOULD_CONFIRMMessage{.formation = formation(), .heroIds = heroIds});
        } else if (_panelType == ATTEND) {
            confirmThen(shown, getString("exPedition_Prompt"), CG_Expedition_Hero_AttendMessage{heroIds});
        } else if (_panelType == EXPEDITION) {
            sendFight(FightType::PVP_EXPEDITION, CG_Expedition_Hero_Up2FightMessage{heroIds});
        } else {
            sendLineUp(formation(), heroIds, true);
            closePanel();
        }
        NewGuide::getInstance().obeyedAll(SideGuide::pvpGuide);
    }

    int _panelType = 0;
    int _asked = 0, _shownFormation = 2;
    Ref<View> _attendance;
    Ref<ComboBox> _formationCombox;
};
const PanelEntry<HeroPvpSelectPanel> entry{"heroPvpSelectPanel"};
const ReplyTo<&HeroPvpSelectPanel::showCurFormationList> onFormation;
const ReplyTo<&HeroPvpSelectPanel::saved> onSaved;

// Sets the look shared by all line-up windows over the flags passed in, so a derived panel's own
// size or picture would be replaced.
PanelFlags lineUpWindow(PanelFlags flags) {
    flags.isMask = flags.isPopType = true;
    flags.size = {590, 470};
    flags.picture = "panel_bg";
    return flags;
}

}  // namespace

LineUpPanel::LineUpPanel(PanelFlags flags) : DropInPanel(lineUpWindow(flags)) {}

void LineUpPanel::initChildUI() {
    centreAcross(*picture("panel_titleBg_long", {0, -12}, {340, 50}));
    _title = picture("");
    showTitle(TO_BATTLE);
    _picker = put(make<HeroPicker>([this] { confirm(_picker->chosen()); }), {30, 62});
}

// Centred again at each change, because the title pictures may differ in width.
void LineUpPanel::showTitle(std::string_view symbol) {
    _title->show(symbol);
    _title->y = -7;
    centreAcross(*_title);
}
