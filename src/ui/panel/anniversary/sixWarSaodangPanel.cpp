/*
 * Asks how many times the chosen wave is to be swept and shows the cost as the number changes. The
 * wave, the vitality and the line-up come from SixWarData, where the event window puts them. After
 * the player agrees it sends the request, and the prizes in the reply are shown by a function
 * outside the panel.
 */
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/sixWarData.h"
#include "net/message/robWar.h"
#include "ui/common/received.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/window.h"
#include "ui/panel/anniversary/sixWarRules.h"

namespace {

// Wins a wave of the anniversary's war again and again, without fighting it.
class SixWarSaodangPanel final : public BasePanel, public Shows<> {
public:
    SixWarSaodangPanel()
        : BasePanel({.panelId = 378,
                     .isMask = true,
                     .isPopType = true,
                     .size = {WIDTH, 200},
                     .picture = "sixYear_sdBg",
                     .close = {.at = Point{WIDTH - 31, 10}}}) {}

    void show() override {
        _vitality->mytext(std::to_string(cost().vitality));
        _gold->mytext(std::to_string(cost().gold));
    }
    void clear() override {
        // Back to the number set in initChildUI(), so the last count is not carried over.
        _count->num(1);
        _vitality->mytext("");
        _gold->mytext("");
    }

private:
    static constexpr double WIDTH = 320;

    void initChildUI() override {
        text({.at = {0, 50}, .width = WIDTH, .align = "center"})->mytext("Vượt" + std::string(30, ' ') + "lần");
        _count = put(make<InputTxt>(InputLook{.maxChars = 5},
                                    [this] {
                                        // A number below 1 becomes 1 before show() works out the
                                        // cost.
                                        _count->num(std::max(1, _count->num()));
                                        show();
                                    }),
                     {134, 46});
        _count->minNum = 1;
        _count->total = 99;
        _count->num(1);
        picture("sixYear_bloodBtm", {76, 98});
        _vitality = text({.at = {102, 99}, .color = Ink::gold});
        picture("sixYear_goldBtm", {182, 98});
        _gold = text({.at = {208, 99}, .color = Ink::gold});
        centreAcross(*button({.at = {0, 146}, .word = "sixYear_startSd"}, [this] { start(); }));
    }

    // Worked out anew from the field, so the labels and the question share one formula.
    SixWar::Cost cost() const { return SixWar::sweepCost(_count->num(), SixWarData.hasBloodNum); }
    void start() {
        const int count = _count->num();
        // `count` is copied, so the number sent is the one the question was asked with, even if
        // the field changes meanwhile.
        SixWar::confirmWars(shown, count, substitute(getString("startWarInfo2"), {cost().vitality, cost().gold}),
                            [this, count] {
                                // No battle is fought here to set a result, so the win is entered
                                // directly.
                                CampaignData.fightResult = GlobalVarData.winNum;
                                send(CG_RobWar_FastMessage{SixWarData.selectCanFigthWaveId, count});
                                closePanel();
                                UIManager::closePanel(SixWar::EVENT_PANEL);
                            });
    }

    Ref<InputTxt> _count;
    Ref<GameTextField> _vitality, _gold;
};
const PanelEntry<SixWarSaodangPanel> entry{"sixWarSaodangPanel", SixWar::ACTIVITY};

// Needs no panel object, since start() closes the window right after sending.
void showPrizes(const GC_RobWar_FastMessage& swept) { showReceived(swept.prizes); }
const GoOnReply<&showPrizes> onSwept;

}  // namespace
