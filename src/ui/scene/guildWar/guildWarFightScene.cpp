// The show of a battle of the map war, and its result.
#include "com/zolt/global/global.h"
#include "com/zolt/utils/gameTimer.h"
#include "globals/serverParam.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "net/httpServerManager.h"
#include "net/message/mapWar.h"
#include "runtime/html.h"
#include "ui/kit/window.h"
#include "ui/scene/guildWar/panel/guildWarWindow.h"
#include "ui/scene/pvp/skipButton.h"
#include "ui/scene/unionWar/warShow.h"
#include "ui/scene/warScene.h"

namespace {

// Sets the two sides of a finished battle next to each other, each with its guild, outcome and
// losses; the button leads back to the guild war scene.
class GuildWarResultPanel final : public BasePanel {
public:
    GuildWarResultPanel() : BasePanel(guildWarWindow({.panelId = 469, .size = {480, 290}, .title = "Result_title"})) {}

    // The old views go first, or a second record would be drawn over them. The right side wins
    // exactly when the left does not, so a draw cannot be shown.
    void updatea(const SideMapWarRecord& record) {
        _sides->removeChildren();
        addSide(24, record.leftName, record.leftWin, record.leftLost);
        addSide(246, record.rightName, !record.leftWin, record.rightLost);
    }

private:
    void initChildUI() override {
        _sides = put(make<View>(), {});
        button({{191, 236}, "Result_submit", ButtonUtil::BigYellow}, [this] {
            closePanel();
            LinkManager::toGuildWarScene();
        });
    }
    void addSide(double x, std::string_view guild, bool won, int lost) {
        _sides->inset({x, 46, 210, 178});
        _sides->text({.at = {x, 56}, .width = 210, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext(guild);
        _sides->picture(won ? "Result_win" : "Result_lose", {x + 65, 88}, {80, 80});
        _sides->picture("Result_loseNum", {x + 34, 186}, {100, 22});
        _sides->text({.at = {x + 138, 188}, .bold = true})->mytext(std::to_string(lost));
    }
    Ref<View> _sides;
};

// Plays a record blow by blow. show() makes one fighter for each entry of attackerList in the same
// order, so an index in a blow fits both lists; this must hold for deal() and lineUp() to name and
// place the right one. The timer or the skip button ends the show in showSoldierResult().
class GuildWarFightScene final : public WarScene, public Shows<SideMapWarRecord> {
public:
    void enter() override {
        showBackdrop({"", "pvpMap/guildWarBG.jpg"});
        // The views are built on the first visit and kept; later visits only need the backdrop.
        if (_title) return;
        _title = put(make<WarShowTitle>(), {});
        _field = put(make<View>(), {});
        put(make<SkipButton>([this] { showSoldierResult(); }), {Global.GAME_WIDTH() - 170.0, 540});
        _reports = put(make<WarShowReports>(), {});
    }
    void clear() override {
        // The timer stops before the fighters go, so that no tick works on an emptied list.
        _timer.reset();
        _soldiers.clear();
        _field->removeChildren();
        _reports->clear();
    }

    void show(SideMapWarRecord record) override {
        clear();
        _record = std::move(record);
        _title->setUnionName(_record.leftName, _record.rightName);
        for (const auto& one : _record.attackerList)
            _soldiers.push_back(make<WarShowFighter>(Symbol{"GuildWarSoldier", "GuildWarBattleEffect"}, one.side == 1,
                                                     one.name, one.hp.number()));
        lineUp();
        _timer.start(current, [this] {
            // The count is 1 at the first tick, which deals blow 0. With 5 blows, ticks 1 to 5
            // deal them and the sixth shows the result, so the last blow stays visible for one
            // interval.
            const auto next = size_t(_timer.currentCount() - 1);
            if (next < _record.blows.size())
                deal(_record.blows[next]);
            else
                showSoldierResult();
        });
    }

private:
    // Called again after each fall, so those behind move up into the gap. Each side shows twelve
    // at most, in columns of four going outwards: place 5 is in column 1, row 1, 200 from the
    // middle at height 250. shown[1] counts the left side and shown[0] the right.
    void lineUp() {  // the foremost of those who still stand
        constexpr int ROWS = 4, PLACES = 12;
        _field->removeChildren();
        std::array<int, 2> shown{};
        for (size_t i = 0; i < _soldiers.size(); ++i) {
            const bool isLeft = _record.attackerList[i].side == 1;
            if (_soldiers[i]->hasFallen() || shown[isLeft] == PLACES) continue;
            const int place = shown[isLeft]++;
            const double fromMiddle = 70 + place / ROWS * 130;
            _field->put(_soldiers[i],
                        {Global.GAME_WIDTH() / 2.0 + (isLeft ? -fromMiddle : fromMiddle), 150 + place % ROWS * 100.0});
        }
    }
    void deal(const SideMapWarRecord::Blow& blow) {
        const auto from = size_t(blow.attacker), to = size_t(blow.defender);
        // A negative index turns into a huge one by the cast and fails the same test as one that
        // is too large. Blows against somebody who has already fallen are passed over.
        if (from >= _soldiers.size() || to >= _soldiers.size() || _soldiers[to]->hasFallen()) return;
        _soldiers[from]->strike();
        _soldiers[to]->suffer(blow.harm.number());
        // Only a blow that fells its target goes on to a report and a new line-up.
        if (!_soldiers[to]->hasFallen()) return;
        const std::string &winner = _record.attackerList[from].name, &loser = _record.attackerList[to].name;
        // The names are escaped before the colour markup is added, as the line is HTML and a name
        // may contain its signs.
        const std::string line = Ink::gold(escapeHtml(winner)) + " đã đánh bại " + Ink::link(escapeHtml(loser));
        if (winner == UserData.userName || loser == UserData.userName)
            _reports->addSelfReport(line);
        else
            _reports->addUnionReport(line);
        lineUp();
    }
    void showSoldierResult() {
        _timer.reset();
        // The record is captured by value, because the panel opens after the change of scene, when
        // _record may no longer hold it.
        LinkManager::toGuildWarScene.then([record = _record] { openWith(&GuildWarResultPanel::updatea, record); });
    }

    SideMapWarRecord _record;
    GameTimer _timer{300};
    std::vector<Ref<WarShowFighter>> _soldiers;
    Ref<WarShowTitle> _title;
    Ref<View> _field;
    Ref<WarShowReports> _reports;
};

// The record arrives some time after it was asked for. If the player has left the guild war scene
// by then, it is dropped, and so is one that comes while another show is running.
void recordLoaded(const SideMapWarRecord& record) {
    if (SceneType.curType != SceneType.GUILDWAR_SCENE) return;
    Link{.load = {"UnionAssets PvpAssets", "pvpScene"}, .scene = SceneType.GUILDWAR_FIGHT_SCENE}(record);
}

const SceneEntry<GuildWarFightScene> entry{SceneType.GUILDWAR_FIGHT_SCENE};
const PanelEntry<GuildWarResultPanel> result{"guildWarResultPanel"};
const OnReply<&recordLoaded> onRecord;

}  // namespace

void replayGuildWarBattle(Long recordId) {
    HttpServerManager::getInstance().getFight(ServerParam.guildWarRecordUrl, recordId.text(), SideMapWarRecord::type);
}
