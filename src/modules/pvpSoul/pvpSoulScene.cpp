/*
 * Shows the altar's level, experience and essence, and leads to the panels for war souls. The
 * upgrade button sends its request and asks for the altar again, and that reply reaches update().
 * Replies to buying and selling carry only the remaining essence, so the scene keeps the last
 * altar state and traded() merges the new figure into it.
 */
#include "com/zolt/global/global.h"
#include "manager/link/lord.h"
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"

namespace {

// The altar of war souls, and the ways to all that is done with them.
class PvpSoulScene final : public Scene {
public:
    PvpSoulScene() {
        sceneGround(*this, "PvpSoul_bg", "");
        View& view = *put(make<View>(), {Global.STAGE_MOVECENTER(), 0});
        view.picture("PvpSoul_title", {360, 20}, {260, 46});
        view.clip({"PvpSoulAltar", "PvpSoulEffect"}, {490, 320});
        view.stretched("panel_brown_bg", {12, 12, 13, 13}, {340, 340, 300, 140});
        _altar = view.text({.at = {340, 352}, .width = 300, .size = 14, .align = "center"});
        view.text({.at = {340, 412}, .width = 300, .align = "center"})
            ->myHtmlText(stepPrice(CG_PvpSoul_Altar_UpgradeMessage::type));
        view.button({.at = {441, 438}, .background = ButtonUtil::FourWord, .label = "Tế đàn"},
                    [] { Session::sendThenAsk(CG_PvpSoul_Altar_UpgradeMessage{}, CG_PvpSoul_AltarMessage{}); });

        // addWay moves x on by 120 at each call, so the five buttons stand at 200, 320, 440, 560
        // and 680, in the order of the calls.
        double x = 200;
        const auto addWay = [&](std::string_view label, Link way) {
            // exchange returns the old x for this button and stores the next one. The link is
            // copied into the handler, because the parameter is gone once addWay returns.
            view.button({.at = {std::exchange(x, x + 120), 520}, .background = ButtonUtil::FourWord, .label = label},
                        [way] { way(); });
        };
        addWay("Chiến hồn", {.panel = SoulPanels::MAIN});
        addWay("Tiệm hồn", {.panel = SoulPanels::SHOP});
        addWay("Tinh hoa", {.panel = SoulPanels::ESSENCE});
        addWay("Đổi ngọc", {.panel = SoulPanels::EXCHANGE});
        addWay("Chuyên thuộc", LinkManager::toPvpZhuanShuPanel);
    }
    void enter() override { UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 85.0, 510}); }
    // Only the text is emptied; _state keeps its last values until the next reply.
    void clear() override { _altar->mytext(""); }

    // Stores the state before drawing it, so that a later trade starts from the latest level and
    // experience.
    void update(const GC_PvpSoul_AltarMessage& altar) {
        _state = altar;
        _altar->myHtmlText(substitute("{0}<br>{1} {2}<br>{3} {4}",
                                      {Ink::gold(substitute("Tế Đàn cấp {0}", {altar.level})),
                                       Ink::label("Kinh nghiệm:"), altar.exp, Ink::label("Tinh hoa:"), altar.essence}));
    }
    // Takes level and experience from the stored state and only the essence from the reply. With
    // level 3, experience 40 and a reply of 15, the altar shows 3, 40 and 15. One template serves
    // both kinds of trade, as each reply has a number.
    template <class Reply>
    void traded(const Reply& left) {
        update({_state.level, _state.exp, left.number});
    }

private:
    GC_PvpSoul_AltarMessage _state;
    Ref<GameTextField> _altar;
};
const SceneEntry<PvpSoulScene> entry{SceneType.PVPSOUL_SCENE};
const ReplyTo<&PvpSoulScene::update> onAltar;
const ReplyTo<&PvpSoulScene::traded<GC_PvpSoul_ShopBuyMessage>> onBought;
const ReplyTo<&PvpSoulScene::traded<GC_PvpSoul_SellMessage>> onSold;

}  // namespace
