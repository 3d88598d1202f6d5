/*
 * Shows the room of a team of three, with a slot for each member, and starts the search for an
 * opponent. Clicks send requests, and the slots, sides and leader's controls change when the
 * server's team message reaches update. VsPanel covers the screen during the search, with a
 * countdown for the leader and a plain notice for members. It and the veil are put on the layer
 * and not into the panel, so clear has to remove both.
 */
#include "com/zolt/global/gameLayers.h"
#include "globals/teamFightData.h"
#include "globals/userData.h"
#include "net/message/teamFight.h"
#include "runtime/html.h"
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/veil.h"
#include "ui/kit/window.h"
#include "ui/panel/battle3V3/teamOperations.h"
#include "ui/scene/pvp/heroPvpNpc.h"
#include "util/utils.h"

namespace {

using Team = GC_Teamfight_MyTeamInfoMessage;

constexpr int VS_TIME = 30;          // seconds that the leader waits for a match
constexpr double PATIENCE = 10'000;  // milliseconds that a member waits without news

// Hands the condition back, so several checks can be joined with || and stop at the first that
// fails, showing one alert.
bool refused(bool condition, std::string_view key) {
    if (condition) ErrorTip::getInstance().alert(getString(key));
    return condition;
}
bool isOver() { return refused(TeamFightData.hasOver, "33_tip22"); }

// One slot of the room. An empty _member means that nobody is in it; then the sides are disabled
// and the buttons do nothing.
class PlayerItem final : public View {
public:
    static constexpr double WIDTH = 196;
    PlayerItem() {
        inset({0, 0, WIDTH, 270});
        _figure = put(make<View>(), {WIDTH / 2, 140});
        _figure->scale(1.6);
        _name = text({.at = {0, 8}, .width = WIDTH, .color = Ink::gold, .align = "center"});
        _vip = text({.at = {8, 30}, .color = Ink::label, .size = 11, .bold = true});
        _ready = picture("team_ready", {112, 112}, {76, 24});
        _figures = text({.at = {16, 154}, .width = WIDTH - 24});
        for (int side = 0; side < 3; ++side)
            _sides.add(tab({.at = {6 + 62.0 * side, 200},
                            .background = "team_btn_default",
                            .selected = "team_btn_selected",
                            .word = "team_word" + std::to_string(side)}));
        _sides.gate = [this](int index) {
            // Sides count from 1 and places from 0, so the middle button, place 1, asks for side
            // 2.
            changeSide(index + 1);
            return false;  // the server's answer selects
        };
        _remove =
            button({.at = {62, 236}, .word = "team_word3", .background = "button_skillbtn"}, [this] { remove(); });
        // Starts as an empty slot; it needs the fields and buttons created above.
        clear();
    }

    void update(const TeamMemberInfo& member, bool viewerLeads) {
        // Team messages come repeatedly, so the figure is rebuilt only if the image differs or the
        // slot was empty.
        if (!_member || _member->image != member.image) {
            _figure->removeChildren();
            if (const auto lord = lordFigure(member.image)) _figure->addChild(lord);
        }
        _member = member;
        _name->mytext(Utils::getFormatName(_name, member.memberName, 62) + " Lv" + std::to_string(member.memberLv));
        _vip->mytext(member.vipLv > 0 ? substitute("VIP {0}", {member.vipLv}) : "");
        _figures->myHtmlText(substitute("{0} {1}<br>{2} {3} / 10", {Ink::label("Lực chiến:"), member.attack,
                                                                    Ink::label("Số trận:"), member.fightNum}));
        _ready->visible = member.state == 1;
        // The leader can remove the others but gets no such button on his own slot.
        _remove->visible = viewerLeads && member.memberUid != UserData.uId;
        // Side 0 stands for none chosen.
        showSide(member.hasSide() ? member.side : 0, viewerLeads);
    }
    void clear() {
        _member.reset();
        _figure->removeChildren();
        for (const auto& field : {_name, _vip, _figures}) field->mytext("");
        _ready->visible = _remove->visible = false;
        showSide(0, false);
    }

private:
    void showSide(int side, bool mayChange) {
        for (const auto& one : _sides.all()) one->enable(mayChange);
        // Side 0 becomes place -1, which marks no button.
        _sides.select(side - 1);
    }
    void changeSide(int side) const {
        if (!isOver() && _member) changeTeam(CG_Teamfight_ChangeSideMessage{_member->memberUid, side});
    }
    void remove() const {
        if (isOver() || !_member) return;
        // The uid is copied now, so the answer applies to the member named in the question even if
        // the slot has been given to another meanwhile. The name is escaped because the question
        // is markup.
        confirmThen(lifeAround(*this),
                    substitute(getString("33_tip9"), {escapeHtml(_member->memberName), _member->attack}),
                    [uid = _member->memberUid] { changeTeam(CG_Teamfight_QuitMessage{uid}); });
    }

    std::optional<TeamMemberInfo> _member;
    Ref<View> _figure;
    Ref<GameTextField> _name, _vip, _figures;
    Ref<Image> _ready;
    TabGroup<> _sides;
    Ref<Button> _remove;
};

// Covers the screen while an opponent is sought.
class VsPanel final : public View {
public:
    VsPanel() {
        constexpr Extent BOX{320, 110};
        drawVeil(graphics());
        const Point at{(Global.GAME_WIDTH() - BOX.width) / 2, (Global.GAME_HEIGHT - BOX.height) / 2};
        picture("panel_newDialog1Bg", at)->resize(BOX.width, BOX.height);
        _time = put(make<TimerLabel>(getString("33_tip10"), TimeForm::minutes), at + Point{70, 45});
        _waiting = text({.at = at + Point{0, 45}, .width = BOX.width, .align = "center"});
    }
    bool isShown() const { return parent(); }
    void countDown() {
        // A search that is already shown keeps its remaining time; asking again does not start the
        // 30 seconds anew.
        if (isShown()) return;
        Global.game->panelLayer->addChild(this);
        _time->countDown(VS_TIME, [this] { close(); });
    }
    void wait() {
        if (!isShown()) _waiting->mytext(getString("33_tip13"));
        Global.game->panelLayer->addChild(this);
        // Drops the pending close before a new one is set, so each sign of matching gives another
        // 10 seconds and the cover goes away once such news stops.
        _patience.end();
        after(_patience, PATIENCE, [this] { close(); });
    }
    void close() {
        _time->clear();
        _waiting->mytext("");
        // Without this a close set by wait could still fire and end a later search.
        _patience.end();
        removeFromParent();
    }

private:
    Ref<TimerLabel> _time;
    Ref<GameTextField> _waiting;
    Life _patience;
};

// The room of the player's team. It shows what the server has told last.
class Battle3V3ReadyPanel final : public BasePanel {
public:
    Battle3V3ReadyPanel()
        : BasePanel({.panelId = 256,
                     .isPopType = true,
                     .size = {660, 490},
                     .picture = "team_bg",
                     .title = "team_title",
                     .close = {""}}) {}

    void open(bool centred) override {
        // Comes first because it puts the panel on the layer, and parent() below is that layer.
        // The veil then goes to the very bottom of it.
        BasePanel::open(centred);
        drawVeil(_veil->graphics());
        parent()->addChildAt(_veil, 0);
    }
    void update(const Team& team) {
        _members = team.members;
        // There are three slots, so members beyond the third are dropped. The player himself is
        // looked up in the full list of the message.
        _members.resize(std::min(_members.size(), _rows.size()));
        _match->enable(team.state == Team::MAY_MATCH);
        _number->myHtmlText(getString("33_tip21") + Ink::gold(team.teamId.text()));
        const auto own = std::ranges::find(team.members, UserData.uId, &TeamMemberInfo::memberUid);
        if (own != team.members.end()) {
            _ready->enable(!own->isReady());
            // Has to precede the loop below, which passes _isLeader to the slots.
            lead(own->isLeader == 1);
        } else {
            _vs->close();
        }
        for (size_t i = 0; i < _rows.size(); ++i) {
            if (i < _members.size())
                _rows[i]->update(_members[i], _isLeader);
            else
                _rows[i]->clear();
        }
        // Runs before the automatic request below, so the present message is not counted against a
        // search that it starts itself.
        showMatching(team.state == Team::MATCHING && own != team.members.end());
        if (!_isLeader || !_automatic->selected() || !all(&TeamMemberInfo::isReady) || !all(&TeamMemberInfo::hasSide))
            return;
        // Unticked before asking; otherwise the next message with the same ready team would ask
        // again.
        _automatic->selected(false);
        askForMatch();
    }
    void clear() override {
        _members.clear();
        for (const auto& row : _rows) row->clear();
        lead(false);
        _grace = false;
        _vs->close();
        _veil->removeFromParent();
        _number->myHtmlText(getString("33_tip21"));
    }

private:
    void initChildUI() override {
        // Only made here and not put into the panel: it adds itself to the layer when a search
        // begins.
        _vs = make<VsPanel>();
        _number = text({.at = {30, 44}, .width = 300, .size = 14});
        // The slots start at 28, 232 and 436: each is 196 wide, with a gap of 8.
        for (size_t i = 0; i < _rows.size(); ++i) _rows[i] = put(make<PlayerItem>(), {28 + 204.0 * double(i), 72});
        picture("team_tip", {30, 352}, {72, 22});
        text({.at = {108, 354}, .width = 520, .color = Ink::faint})->myHtmlText(getString("33_tip"));
        const auto add = [this](uint32_t id, std::string_view word, Call click) {
            // The id also sets the place: ids 1, 2 and 3 stand at 120, 270 and 420.
            return button({.at = {id * 150.0 - 30, 430}, .word = word, .background = ButtonUtil::BigYellow4, .id = id},
                          click);
        };
        _ready = add(1, "team_word4", [] {
            if (!isOver()) changeTeam(CG_Teamfight_ReadyMessage{});
        });
        _match = add(2, "team_word6", [this] { match(); });
        add(3, "team_word7", [this] { confirmThen(shown, getString("33_tip8"), leaveTeam); });
        _automatic = put(make<CheckBox>(), {270, 402});
        _automatic->text(getString("33_check"));
        lead(false);
    }

    // Compares with 3 and not with the size of the team, so two members who are both ready do not
    // pass.
    bool all(bool (TeamMemberInfo::*holds)() const) const { return std::ranges::count_if(_members, holds) == 3; }
    void lead(bool isLeader) { _isLeader = _match->visible = _automatic->visible = isLeader; }
    void match() {
        // The checks run in order, so the player hears first that the event is over, then that
        // someone is not ready, then that a side is missing.
        if (isOver() || refused(!all(&TeamMemberInfo::isReady), "33_tip11") ||
            refused(!all(&TeamMemberInfo::hasSide), "33_tip12"))
            return;
        askForMatch();
    }
    void askForMatch() {
        send(CG_Teamfight_MatchMessage{}, shown, {.refused = [this](int feedback) {
                 if (PollWhile::isOver(feedback)) _vs->close();
             }});
        // The cover appears at once, without waiting for the answer; a refusal that PollWhile
        // counts as over takes it away again.
        _vs->countDown();
    }
    // An answer that was on its way before the match was asked for must not end the waiting: the second one does.
    void showMatching(bool isMatching) {
        // The leader is left out because his own countdown is already running.
        if (isMatching && !_isLeader) _vs->wait();
        if (isMatching) return;
        // With the cover shown, the first answer without matching finds _grace false and only sets
        // it; the second finds it true, closes the cover and sets it back to false. An answer with
        // matching returns above and leaves _grace as it was.
        if (_grace) _vs->close();
        _grace = !_grace && _vs->isShown();
    }

    std::vector<TeamMemberInfo> _members;
    bool _isLeader = false, _grace = false;
    std::array<Ref<PlayerItem>, 3> _rows;
    Ref<GameTextField> _number;
    Ref<Button> _ready, _match;
    Ref<CheckBox> _automatic;
    Ref<VsPanel> _vs;
    const Ref<Shape> _veil = make<Shape>();
};
const PanelEntry<Battle3V3ReadyPanel> entry{"battle3V3ReadyPanel"};
const ReplyTo<&Battle3V3ReadyPanel::update> onTeam;

}  // namespace
