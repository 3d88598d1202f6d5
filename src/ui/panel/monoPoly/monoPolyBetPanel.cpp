/*
 * Plays one hand game against the board's hero and shows its outcome. A choice button sends the
 * hand together with the board's present moment; the reply comes back to update with that moment,
 * which passes the gain to MonoPolyPanel before anything is drawn here. The favor is not kept in
 * this panel but read from the board each time, so the board has to be told first. The choice and
 * the result share one place, and showResult swaps them.
 */
#include "globals/constObject.h"
#include "globals/userData.h"
#include "ui/kit/window.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/panel/monoPoly/boardRules.h"
#include "ui/panel/monoPoly/monoPolyPanel.h"
#include "util/heroBuilders.h"
#include "vo/heroVo.h"

namespace {

// An outcome that the table does not have gains nothing.
int gainOf(int outcome) {
    const int* const gain = monoPolyBetDic().find(outcome);
    return gain ? *gain : 0;
}

// Stone, scissors, paper against the board's hero: one game at each opening.
class MonoPolyBetPanel final : public BasePanel {
public:
    MonoPolyBetPanel()
        : BasePanel({.panelId = 221,
                     .isMask = true,
                     .isPopType = true,
                     .size = {600, 340},
                     .picture = "monoPoly_bg5",
                     .title = "monoPoly_title1"}) {}

    void open(bool centre) override {
        BasePanel::open(centre);
        showFavor();
    }
    void update(const GC_MONOPOLY_HANDMessage& game, const BoardMoment& begun) {
        const int gain = gainOf(game.outcome);
        // Comes before the check for an open panel, so that the board hears of the game even if
        // this window was closed meanwhile, and before showFavor, which reads the sum back from
        // the board.
        panel<MonoPolyPanel>()->handPlayed(gain, begun);
        if (!isOpened) return;
        showResult(true);
        showFavor();
        // After showFavor, as the number rises from where the spark now stands.
        if (gain) showGain(gain);
        playClipStep(*_own, game.own);
        playClipStep(*_heros, game.heros);
    }
    // Puts the choice back for the next opening and drops a number still in flight.
    void clear() override {
        showResult(false);
        _gain->removeChildren();
    }

private:
    void initChildUI() override {
        const auto hero = HeroUtil::getHeroVo(ConstObject.monoPolyHeroId);
        picture("monoPoly_bg1", {20, 50}, {170, 270});
        picture("monoPoly_bg2", {200, 50}, {380, 270});
        const auto card = put(make<PubHeroItem>(), {36, 64});
        // Without hero data the card stays unfilled and the name under the result is empty.
        if (hero) card->update(*hero);
        card->levelVisible(false);
        text({.at = {30, 284}, .color = Ink::gold})->mytext("Thắng: hảo cảm +");
        put(NumUtil::getNumSp(gainOf(1), "monoPolyNum1"), {142, 280});
        _bar = put(make<FavorBar>(), {242, 74});
        _spark = _bar->clip({"FavorEffect", "monoPolyEffect"}, {0, 13});
        _gain = put(make<View>(), {242, 51});
        _choice = put(make<View>(), {200, 110});
        // The three buttons share one lock, which the chosen one hands over with its request.
        _choice->picture("monoPoly_bet", {70, 16}, {240, 30});
        for (int i = 0; i < 3; ++i)
            _choosing.add(*_choice->button(
                {.at = {35 + 110.0 * i, 80}, .background = "monoPoly_btn" + std::to_string(i)}, [this, i] {
                    // The hands are numbered from 1, and the first button stands for 3: buttons 0,
                    // 1, 2 send 3, 1, 2. The moment is taken at the click, so that the board can
                    // later tell whether it has been updated since.
                    send(CG_MONOPOLY_HANDMessage{i ? i : 3}, shown,
                         {.carries = panel<MonoPolyPanel>()->moment(), .until = _choosing.off()});
                }));
        addResult(hero ? hero->name : "");
        showResult(false);
    }
    void addResult(const std::string& heroName) {
        _result = put(make<View>(), {200, 110});
        _result->picture("monoPoly_bg3", {165, 45}, {50, 40});
        _own = _result->clip({"BetEffect", "monoPolyEffect"}, {90, 65});
        // Mirrored, so that the player's hand faces the hero's.
        _own->scaleX = -1;
        _heros = _result->clip({"BetEffect", "monoPolyEffect"}, {290, 65});
        _result->text({.at = {30, 124}, .width = 120, .size = 14, .bold = true, .align = "center"})
            ->mytext(UserData.userName);
        _result->text({.at = {245, 124}, .width = 90, .size = 14, .bold = true, .align = "center"})->mytext(heroName);
        _result->button({.at = {145, 164}, .background = "monoPoly_sure"}, [this] { closePanel(); });
    }
    void showResult(bool on) {
        _result->visible = on;
        _choice->visible = !on;
    }
    void showFavor() {
        const int favor = panel<MonoPolyPanel>()->favor();
        _bar->update(favor);
        // The spark is a child of the bar, so the filled length is directly its x at the end of
        // the filling.
        _spark->x = DiceBoard::favorFill(favor);
    }
    void showGain(int gain) {
        // _gain and _bar have the same x in the panel, which lets the spark's x be used here
        // unchanged.
        const auto number = _gain->clip({"UpNumbers", "iconMovie"}, {_spark->x, 0});
        number->call("setNumber", gain);
        tween(shown, *number, 1, {.y = -30, .alpha = 0, .delay = 1, .end = [this] { _gain->removeChildren(); }});
    }

    ButtonLock _choosing;
    Ref<FavorBar> _bar;
    Ref<View> _choice, _result, _gain;
    Ref<Clip> _own, _heros, _spark;
};
const PanelEntry<MonoPolyBetPanel> entry{"monoPolyBetPanel", DiceBoard::ACTIVITY};
const ReplyToBuilt<&MonoPolyBetPanel::update> onGame;

}  // namespace
