/*
 * Shows the open teams of the three-player war one server page at a time, and lets the player
 * create, find, join or open a team. A poll runs from entry to exit and asks for the wanted page,
 * and for the player's own team if he has one. The replies reach the scene through the entries at
 * the end, and the scene passes them to the panel. TeamFightData holds the player's membership and
 * the end of the activity, so rows and buttons are worked out from it again after each reply.
 */
#include "com/zolt/global/global.h"
#include "globals/platformParam.h"
#include "globals/teamFightData.h"
#include "manager/link/fights.h"
#include "net/message/teamFight.h"
#include "ui/component/backButtton.h"
#include "ui/component/timerLabel.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/serverPager.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "ui/panel/battle3V3/teamOperations.h"

namespace {

using namespace LinkManager;

TextRowLook columns(uint32_t color) { return {.columns = {{110}, {210}, {100}, {90}, {100}}, .color = color}; }

class TeamRow final : public TextRow {
public:
    TeamRow() : TextRow(columns(Ink::plain)) {
        _join = button({.at = {618, -6}, .label = "Gia nhập"}, [this] { join(); });
    }
    void update(const TeamListed& team) {
        // The copy comes first because isMatching() and the join button both read _team; otherwise
        // the status text would describe the row's previous team.
        _team = team;
        TextRow::update({{team.teamId, team.leader, substitute("{0}/{1}", {team.members, FULL}),
                          team.locked ? "Có" : "Không", isMatching() ? "Đang ghép" : "Đang chờ"}});
        showMembership();
    }
    // Joining needs three things at once: the player has no team, a seat is free and the team is
    // not being matched. At 2 of 3 members the button can be on, at 3 of 3 it is off. This is
    // separate from update() because the player's own membership can change while the listed team
    // stays the same.
    void showMembership() { _join->enable(!TeamFightData.hasInTeam && _team.members < FULL && !isMatching()); }

private:
    static constexpr int FULL = 3;
    bool isMatching() const { return _team.state == GC_Teamfight_MyTeamInfoMessage::MATCHING; }
    void join() const {
        if (!_team.locked) return enterTeam(CG_Teamfight_JoinOneMessage{_team.teamId});
        // The id is stored before the panel opens, since the call itself passes only the kind of
        // panel.
        TeamFightData.teamId = _team.teamId;
        to3V3PopPanel(TeamPop::PASSWORD);
    }
    TeamListed _team;
    Ref<Button> _join;
};

// The teams that wait, page by page.
class Battle3V3Panel final : public View {
public:
    Battle3V3Panel() {
        addChild(PanelBgFactory::createPanelBg(FrameStyle::wide, 770, 480));
        picture("battle33_title", {275, -10}, {220, 40});
        _time = put(make<TimerLabel>(), {30, 42});
        ruleButton({.at = {712, 36}, .window = RuleLook::guildWar}, "battle3V3_tip");
        inset({24, 70, 722, 310});
        put(make<TextRow>(columns(Ink::label)), {34, 76})
            ->update({{"Số đội", "Đội trưởng", "Thành viên", "Mật khẩu", "Trạng thái"}});
        _teams = put(make<PagedCells<TeamRow>>(CellGrid{.rows = 10, .step = {0, 27}}), {34, 108});
        _pager = put(make<ServerPager>([this](int page) {
                         // Recorded before asking, so that update() can tell a reply for this page
                         // from a late one for another.
                         _wanted = page;
                         ask();
                     }),
                     {338, 386});
        // The lambda owns x and moves it on by 124 per call, hence mutable: the four buttons stand
        // at 150, 274, 398 and 522.
        auto add = [this, x = 150.0](std::string_view label, Call click) mutable {
            return button({.at = {std::exchange(x, x + 124), 422}, .background = ButtonUtil::FourWord, .label = label},
                          click);
        };
        _create = add("Lập đội", [] { to3V3PopPanel(TeamPop::NEW_PASSWORD); });
        _find = add("Tìm đội", [] { to3V3PopPanel(TeamPop::NUMBER); });
        _room = add("Đội của tôi", [] { toBattle3V3ReadyPanel(); });
        add("Chiến báo", [] { toBattle3V3RecordPanel(); });
    }

    void ask() const { send(CG_Teamfight_InfoMessage{_wanted}); }
    void update(const GC_Teamfight_InfoMessage& list, int askedPage) {
        // If the player has turned from page 1 to page 2, a late reply for page 1 is dropped
        // instead of putting the old rows back.
        if (askedPage != _wanted) return;
        _pager->update(list.page, list.pages);
        // The pager has the last word: the next poll asks for the page it now stands on, even if
        // that is not the one requested.
        _wanted = _pager->curPage();
        _teams->show(list.teams);
        showTime(list.leftTime);
        showMembership();
    }
    void showMembership() {
        _room->enable(TeamFightData.hasInTeam);
        _create->enable(!TeamFightData.hasInTeam);
        _find->enable(!TeamFightData.hasInTeam);
        for (const auto& row : _teams->cells) row->showMembership();
    }
    void clear() {
        _wanted = 1;
        _teams->show(std::vector<TeamListed>());
        _pager->clear();
        _time->clear();
    }

private:
    // Zero or fewer seconds means that the activity is over. The countdown ends by calling this
    // again with 0, which sets hasOver and changes the text without waiting for another reply.
    void showTime(int seconds) {
        TeamFightData.hasOver = seconds <= 0;
        _time->clear();
        if (TeamFightData.hasOver) return _time->mytext(getString("33_tip22"));
        _time->prefixText("Hoạt động còn: ");
        _time->countDown(seconds, [this] { showTime(0); });
    }

    int _wanted = 1;
    Ref<TimerLabel> _time;
    Ref<PagedCells<TeamRow>> _teams;
    Ref<ServerPager> _pager;
    Ref<Button> _create, _find, _room;
};

class Battle33Scence final : public Scene {
public:
    void enter() override {
        // The children are made on the first entry and kept for later ones.
        if (!_list) build();
        _icons->update();
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 75.0, 520});
        // Started after build(), because the poll's action uses _list.
        _poll.holds(current);
    }
    void exit() override { _poll.stop(); }
    void clear() override { _list->clear(); }

    void update(const GC_Teamfight_InfoMessage& list, const CG_Teamfight_InfoMessage& asked) {
        _list->update(list, asked.page);
    }
    // The buttons read TeamFightData and not this reply, so it must be up to date by the time this
    // runs.
    void teamTold(const GC_Teamfight_MyTeamInfoMessage&) { _list->showMembership(); }

private:
    void build() {
        sceneGround(*this, "pvp_battle33Map", "pvpMap/battle33Map.png");
        _icons = put(make<IconRow>(), {PlatformParam.device == PlatformParam.D_MOBI ? 80.0 : 450.0, 524});
        _list = put(make<Battle3V3Panel>(), {105 + Global.STAGE_MOVECENTER(), 27});
    }
    void askTeam() {
        // A refusal is taken to mean that the player has no team any more. A lost request says
        // nothing about that, so the membership is left alone.
        const auto hasNone = [this](int feedback) {
            if (feedback == Feedback::LOST) return;
            forgetTeam();
            _list->showMembership();
        };
        send(CG_Teamfight_MyTeamInfoMessage{}, current, {.refused = hasNone});
    }

    Ref<IconRow> _icons;
    Ref<Battle3V3Panel> _list;
    PollWhile _poll{3000, [this] {
                        _list->ask();
                        if (TeamFightData.hasInTeam) askTeam();
                    }};
};
const SceneEntry<Battle33Scence> entry{SceneType.BATTLE_3V3};
const ReplyTo<&Battle33Scence::update> onList;
const ReplyTo<&Battle33Scence::teamTold> onTeam;

}  // namespace
