/*
 * Lets the player set up heroes for the expedition, scout its cities and start the run over. The
 * info reply is the hub: updata() keeps its status, switches the buttons and icons by it and hands
 * the cities to the map, whose clicks come back through scout(). A saved attendance list and a
 * reset both ask for that info again instead of changing the screen themselves. A separate handler
 * takes the list of attending heroes, fills the shared ExpeditionData and opens the selection for
 * a fight.
 */
#include "com/zolt/global/global.h"
#include "globals/expeditionData.h"
#include "manager/link/bosses.h"
#include "manager/link/fights.h"
#include "net/message/lineUp.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/kit/ask.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/scene/expedition/passView.h"
#include "util/colorUtil.h"
#include "util/heroUtil.h"
#include "vo/heroVo.h"

namespace {

using namespace LinkManager;

// The player chooses who goes with him, then takes one city after the other with those who still stand.
class ExpeditionScene final : public Scene {
public:
    ExpeditionScene() {
        const double width = Global.GAME_WIDTH(), middle = width / 2;
        sceneBackground(
            wholeRun(), *this, "pvpMap/expeditionMain.jpg", [] {}, "pvp_expeditionBg");
        _map = put(make<PassView>(current, [this](Long defender) { scout(defender); }), {40, 100});
        _hero = button(
            {.at = {middle - 110, 500}, .word = "expeditionMain_heroWord", .background = ButtonUtil::YellowMetalBtn},
            [] { toHeroPvpSelectPanel(ExpeditionData.attendance); });
        _reset = button({.at = {middle + 12, 500},
                         .word = "expeditionMain_restartWord",
                         .background = ButtonUtil::YellowMetalBtn,
                         .id = 1},
                        [this] {
                            confirmThen(current, getString("exPedition_resetAlert"), [this] {
                                // The info is requested together with the reset because updata()
                                // is what redraws the buttons and the map.
                                Session::sendThenAsk(CG_Expedition_ResetMessage{}, CG_Expedition_InfoMessage{},
                                                     _reset->off());
                            });
                        });
        _icons = put(make<IconRow>(std::vector{RowIcon::heroes(), RowIcon::banners()}), {50, 515});
        put(make<IconRow>(std::vector<RowIcon>{{{"ExchangeIcon", "arenaIcon"}, toExpeditionExchangePanel}}),
            {width - 190, 515});
        picture("expeditionMain_title", {middle - 150, 28}, {300, 46});
        ruleButton({.at = {width - 110, 36},
                    .word = "dailySign_yBtn",
                    .background = ButtonUtil::MiddleYellow,
                    .window = RuleLook::guildWar},
                   "exPedition_allRule")
            ->id = 2;
        // Starts with both buttons off, the same state in which clear() leaves the scene for its
        // next showing.
        clear();
    }
    void enter() override { UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 70.0, 540}); }
    void clear() override {
        for (const auto& one : {_hero, _reset}) one->enable(false);  // until it is known how far he is
    }

    void updata(const GC_Expedition_InfoMessage& info) {
        _status = info.status;
        // Status 0 means that no run has begun: heroes can be set and there is nothing to reset.
        // With another status the heroes are fixed, and a reset is open only while hasResetNum is
        // 0; at 1 both buttons are off.
        showState(info.status != 0, info.status != 0 && info.hasResetNum == 0);
        _map->updata(info.cities);
    }
    // The reply's content is not read. Its arrival closes the hero picker, and the info requested
    // next brings the new status and unlocks the cities.
    void attended(const GC_Expedition_Hero_AttendMessage&) {
        constexpr uint32_t PICKER = 23;
        UIManager::closePanel(PICKER);
        send(CG_Expedition_InfoMessage{});
    }

private:
    void showState(bool underWay, bool mayReset) {
        _hero->enable(!underWay);
        tooltip(*_hero, getString(underWay ? "exPedition_set2Tips" : "exPedition_set1Tips"), 150);
        _reset->enable(mayReset);
        tooltip(*_reset, getString(mayReset ? "exPedition_reset1Tips" : "exPedition_reset2Tips"), 150);
        // Both flags are needed: one covers the row itself, the other the icons inside it. Heroes
        // and banners stay locked as long as a run is under way.
        _icons->mouseEnabled = _icons->mouseChildren = !underWay;
        ColorUtil::greyIf(underWay, *_icons);
    }
    void scout(Long defender) const {
        // Before the first info _status is 0 as well, so an early click gets the hint to set
        // heroes rather than an empty panel.
        if (!_status) return AutoTip::addItem(getString("exPedition_sethero"));
        // A zero id stands for a city without a known defender, and the click is dropped.
        if (!defender.isZero()) toExpeditionWaveInfoPanel(defender);
    }

    int _status = 0;
    Ref<PassView> _map;
    Ref<Button> _hero, _reset;
    Ref<IconRow> _icons;
};
const SceneEntry<ExpeditionScene> entry{SceneType.EXPEDITION_SCENE};
const ReplyTo<&ExpeditionScene::updata> onInfo;
const ReplyTo<&ExpeditionScene::attended> onAttended;

// Prepares the hero choice for one fight. The list in ExpeditionData has to be complete before the
// panel opens, as the panel is told only which kind of selection it is.
void pickFighters(const GC_Expedition_HeroAttend_ListMessage& attending) {
    ExpeditionData.pvpHeroNum1 = attending.pvpHeroNum1;
    // Without this, heroes from an earlier reply would be listed again.
    ExpeditionData.heroList.clear();
    // Heroes that the player does not own are left out. The others are copied, so pvpState marks
    // the entry in this list and leaves the player's own hero as it is.
    for (const auto& one : attending.heroes)
        if (const HeroRef own = HeroUtil::getHeroByHeroID(one.heroId))
            ExpeditionData.heroList.emplace_back(std::make_shared<HeroVo>(*own))->pvpState = one.pvpState;
    toHeroPvpSelectPanel(ExpeditionData.fight);
}
const GoOnReply<&pickFighters> onAttending;

}  // namespace
