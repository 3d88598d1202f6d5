/*
 * Draws one report of three fights from the viewer's side and, on closing, goes on to
 * enter3V3Scence. Everything that depends on the report goes into _content, which show() empties
 * and refills and clear() empties, while the insets and the button from initChildUI stay. The side
 * worked out first decides all that follows: the marked column, the win or fail mark of each
 * fight, the score and the movie.
 */
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "net/message/teamFight.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/utils.h"

namespace {

// How the three fights went for the viewer's team, and what he gets.
class Battle3V3ResultPanel final : public BasePanel, public Shows<GC_Teamfight_ReportMessage> {
public:
    Battle3V3ResultPanel()
        : BasePanel({.panelId = 255,
                     .size = {472, 440 + ABOVE},
                     .picture = "result33_bg",
                     .close = {.at = Point{434, 8 - ABOVE}}}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Set after the base has opened the panel, so that this value stands: the ground is drawn
        // 70 above the panel's origin, which puts its top edge at 0.
        y = 70;
    }
    void show(GC_Teamfight_ReportMessage report) override {
        // Finding the viewer as uid1 in one fight is enough to make his side OWN; otherwise he is
        // taken to be on the ENEMY side.
        const int side =
            std::ranges::count(report.fights, UserData.uId, &TeamFightInfo::uid1) ? FightSide::OWN : FightSide::ENEMY;
        _content->removeChildren();
        _content->picture("result33_bg1", {side == FightSide::OWN ? 44.0 : 204.0, 122}, {140, 126});
        int wins = 0;
        for (size_t i = 0; i < report.fights.size(); ++i) {
            const PvpFightBean& fight = report.fights[i].beanData;
            const double y = 136 + 38.0 * double(i);
            addName(fight.myName, {44, y});
            addName(fight.enemyName, {204, y});
            // iswin names the winning side, so it is compared with the viewer's side and not read
            // as a yes or no.
            _content->picture(fight.iswin == side ? "result33_win" : "result33_fail", {364, y - 2}, {64, 24});
            wins += fight.iswin == side;
        }
        // The second digit is counted out of three: two wins give result33_21, none gives
        // result33_03.
        _content->picture(substitute("result33_{0}{1}", {wins, 3 - wins}), {186, 76}, {100, 40});
        const auto prizes = _content->put(
            make<RewardRow>(RewardLook{
                .step = {86, 0}, .centred = true, .iconScale = 0.6, .keys = {"common_itemBg_1", "common_itemBg_1"}}),
            {236, 286});
        prizes->show(report.prizeArr);
        for (const auto& cell : prizes->cells) cell->nameTextField()->visible = false;
        const bool isWon = wins > 1;
        const auto verdict =
            _content->clip({isWon ? "PvpWinMovie" : "PvpFailMovie", "pvpScene"}, {236, isWon ? 260.0 : 198.0});
        // The movie is put in after the prizes and lies over them, so it must not take the mouse.
        verdict->mouseEnabled = verdict->mouseChildren = false;
        closeCallback([] { LinkManager::enter3V3Scence(); });
    }
    void clear() override { _content->removeChildren(); }

private:
    static constexpr double ABOVE = 70;  // what of its ground lies above its own place

    void updateBg() override {
        BasePanel::updateBg();
        _bg->y = -ABOVE;
    }
    void initChildUI() override {
        inset({30, 116, 412, 138});
        inset({30, 264, 412, 100});
        _content = put(make<View>(), {});
        centreAcross(
            *button({.at = {0, 380}, .word = "result33_ok", .background = "result33_btn"}, [this] { closeHandler(); }));
    }
    void addName(std::string_view name, Point at) {
        const auto field = _content->text({.at = at, .width = 140, .align = "center"});
        field->mytext(Utils::getFormatName(field, name, 95));
    }
    Ref<View> _content;
};
const PanelEntry<Battle3V3ResultPanel> entry{"battle3V3ResultPanel"};

}  // namespace
