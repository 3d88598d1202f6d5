/*
 * Shows the prizes of a finished gambling turn, with a hint about the VIP level that opens more,
 * and can repeat the turn. show() keeps the result, because playAgain() later takes the level, the
 * size and the kind of the turn from it.
 */
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/gamble/gambleResult.h"

namespace {

std::string vipHint() {  // from which VIP level on the next level of gambling is open
    constexpr std::string_view LEVEL_KEYS[]{"gambleBase", "gambleMiddle", "gambleFinal"};
    const auto& opened = UserData.gambleLvs;
    // Both values serve as an index below, so they are checked first. The names cover a gambleLv
    // of 0 to 2; beyond that the hint stays empty.
    if (UserData.vipLv() >= opened.size() || UserData.gambleLv < 0 || UserData.gambleLv >= std::ssize(LEVEL_KEYS))
        return "";
    // The place in the list is the VIP level. With {0, 1, 1, 2} and VIP level 1 the search is for
    // 2, found at 3, so the hint names level 3. If no entry is exactly one higher, there is no
    // hint.
    const auto next = std::ranges::find(opened, opened[UserData.vipLv()] + 1);
    if (next == opened.end()) return "";
    constexpr Pigment ORANGE{0xF1850E};
    return substitute(getString("vipGambleDesc"), {ORANGE(substitute(" {0} ", {next - opened.begin()})),
                                                   ORANGE("【" + getString(LEVEL_KEYS[UserData.gambleLv]) + "】")});
}

class GambleResultPanel final : public BasePanel, public Shows<GambleResult> {
public:
    GambleResultPanel()
        : BasePanel({.panelId = 31,
                     .isMask = true,
                     .isPopType = true,
                     .size = {420, 340},
                     .frame = FrameStyle::small,
                     .title = "gamble_result_PanelTitle"}) {}

    void show(GambleResult result) override {
        _result = std::move(result);
        auto& prizes = _result.turn.prizes;
        // Two rows of five are the most that is shown.
        prizes.resize(std::min<size_t>(prizes.size(), 10));
        _prizes->show(prizes);
        // Up to five prizes fill one row, which sits lower; a sixth starts a second row, and the
        // block moves up to make room.
        _prizes->y = prizes.size() > 5 ? 74 : 115;
        _hint->myHtmlText(vipHint());
    }

private:
    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(390, 280), {15, 40});
        text({.at = {15, 46}, .width = 390, .size = 14, .bold = true, .align = "center"})
            ->mytext(getString("task_award"));
        _prizes = put(make<RewardRow>(RewardLook{.columns = 5, .centred = true}), {frameWidth() / 2, 0});
        _prizes->scale(0.8);
        _hint = text({.at = {15, 246}, .width = 390, .size = 11, .align = "center"});
        button({.at = {90, 278}, .word = "activity_btnSureWord", .background = ButtonUtil::SmallActBtn},
               [this] { closePanel(); });
        button({.at = {210, 272}, .word = "gamble_btnPlayAgain", .background = ButtonUtil::BigActBtn, .id = 1},
               [this] { playAgain(); });
    }
    void playAgain() {
        constexpr uint32_t GAMBLE = 30;
        const GambleTurn& turn = _result.turn;
        // The turn is repeated only while the gambling window is still open; otherwise the button
        // just closes this one.
        if (isOpen(GAMBLE)) {
            // A crazy turn has a message of its own, so the repeat has to be of the same kind as
            // the turn on show.
            if (_result.isCrazy)
                send(CG_Turn_CrazyMessage{turn.level, turn.ten});
            else
                send(CG_TurnMessage{turn.level, turn.ten});
        }
        closePanel();
    }

    GambleResult _result;
    Ref<RewardRow> _prizes;
    Ref<GameTextField> _hint;
};
const PanelEntry<GambleResultPanel> entry{"gambleResultPanel"};

}  // namespace
