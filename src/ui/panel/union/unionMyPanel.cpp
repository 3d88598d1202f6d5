/*
 * Runs the home window of a guild's member, with the guild's facts and the buttons his rights
 * allow on the left and the table of members on the right. Replies drive it in a chain:
 * updataMyInfo() redraws the facts and asks for the page of members again, and updataMemberInfo()
 * fills the table. An upgrade, another member's dismissal, a saved declaration or a handover ends
 * by sending CG_Alliance_myInfoMessage, which starts the chain afresh. Rights are read from
 * UnionData, not from the replies.
 */
#include "data/guild.h"
#include "globals/unionData.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "runtime/html.h"
#include "ui/component/bar.h"
#include "ui/component/inputTxt.h"
#include "ui/component/tickBox.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/union/memberRankModule.h"
#include "ui/panel/union/sendsUnionMessage.h"
#include "ui/panel/union/unionLook.h"

namespace {

using namespace LinkManager;
using Operation = CG_Alliance_operateMessage;

// What the guild is, and what the player's rights let him do with it.
class UnionMyInfoModule final : public View {
public:
    static constexpr double WIDTH = 236;

    UnionMyInfoModule() {
        inset({0, 0, WIDTH, 478});
        _facts = text({.at = {10, 8}, .width = WIDTH - 20, .leading = 6});
        _exp = put(make<Bar>("activity_dayBarFont", "activity_dayBarBg"), {0, 160});
        _exp->x = (WIDTH - _exp->width()) / 2;
        text({.at = {10, 184}, .color = Ink::label})->mytext("Tuyên ngôn:");
        _declaration = put(
            make<InputTxt>(InputLook{
                .maxChars = 80, .allowed = "", .width = WIDTH - 20, .height = 84, .align = "left", .multiline = true}),
            {10, 206});
        _enrolment = put(make<CheckBox>(), {10, 298});
        _enrolment->text("Nhận thành viên không cần duyệt");
        _enrolment->on(event::CHANGE, [this] {
            // The box has already changed when this runs. Going from off to on, wanted is true,
            // the box is put back to off, and the done handler ticks it; after a refusal it stays
            // off.
            const bool wanted = _enrolment->selected();
            _enrolment->selected(!wanted);  // until the server says so
            send(Operation{Operation::enrolment, wanted}, lifeAround(*this),
                 {.done = [this, wanted] { _enrolment->selected(wanted); }});
        });
        _buttons = put(make<View>(), {12, 328});
        // Uses the children made above, so it comes last.
        clear();
    }

    void updata(const GC_Alliance_myInfoMessage& info) {
        _level = info.level;
        const UnionRights& may = UnionData.curPostLimistData;
        // The title that comes with the rights wins; without one the name is looked up by rank.
        const std::string standing = may.positionName.empty() ? UnionData.getPosition(info.rankId) : may.positionName;
        // The guild's name is escaped because it goes into HTML, where an angle bracket in it
        // would be read as markup.
        _facts->myHtmlText("<b>" + Ink::gold(escapeHtml(info.name)) + "</b><br>" + labelValueHtml("Cấp: ", info.level) +
                           "<br>" + labelValueHtml("Thành viên: ", substitute("{0}/{1}", {info.members, info.cap})) +
                           "<br>" + labelValueHtml("Ngân quỹ: ", info.money) + "<br>" +
                           labelValueHtml("Chức vị: ", standing) + "<br>" +
                           labelValueHtml("Cống hiến của bạn: ", info.contribution));
        _exp->update(info.exp, info.expLimit);
        _exp->text(substitute("Xây dựng: {0}/{1}", {info.exp, info.expLimit}));
        // What he is writing stays: the guild is told anew with each donation.
        if (_declaration->text() == _toldDeclaration) _declaration->text(info.declaration);
        // Updated even when the player's own text was kept. With A told and B typed, the field
        // keeps B; once B is saved and comes back as told, the two match again and later changes
        // show.
        _toldDeclaration = info.declaration;
        _enrolment->selected(info.enrolment);
        setLimit(may);
    }
    void clear() {
        _facts->text("");
        _exp->update(0, 0);
        _exp->text("");
        // The field and the told text are emptied together, so the next updata() sees no edit and
        // fills the field.
        _declaration->text(_toldDeclaration = "");
        _enrolment->visible = _declaration->mouseChildren = false;
        _buttons->removeChildren();
    }

private:
    void setLimit(const UnionRights& may) {
        _declaration->mouseChildren = may.changeDescribe;
        _enrolment->visible = may.setCondition;
        // The buttons are built anew at each reply, since rights and prices may have changed.
        _buttons->removeChildren();
        const auto offer = [this](bool allowed, std::string_view label, Call action) {
            // Counted before the button is added, and an offer that is not allowed adds none, so
            // the grid of two columns has no gaps: place 4 lands at x 0, y 72.
            const size_t place = _buttons->children().size();
            if (!allowed) return;
            _operating.add(*_buttons->button({.at = {double(place % 2) * 112, double(place / 2) * 36},
                                              .background = UnionLook::WIDE,
                                              .label = label},
                                             action));
        };
        // Null when the table has no row for the level. Upgrade and expansion are then not
        // offered, so their handlers can read level without a check.
        const auto* const level = unionInfoData().find(UnionData.unionLevel);
        offer(true, "Phúc Lợi", toUnionDaikySign);
        offer(true, "Quyên Góp", toUnionDonate);
        offer(may.changeDescribe, "Lưu Lời",
              [this] { send(CG_Alliance_editDeclarationMessage{_declaration->text()}); });
        offer(may.upgradeUnion && level, "Nâng Cấp", [this, level] {
            operate(Operation::upgrade, substitute("Dùng {0} điểm xây dựng để nâng cấp quân đoàn?", {level->buildUse}));
        });
        offer(may.expandUnion && level, "Mở Rộng", [this, level] {
            operate(Operation::extend,
                    substitute("Dùng {0} ngân quỹ để thêm chỗ cho thành viên?", {level->silverSwop}));
        });
        offer(UnionData.isHead(), "Đổi Tên", toGuildRenamePanel);
        offer(may.outUnion, "Rời Quân Đoàn", [this] { part(Operation::leave, "Bạn muốn rời quân đoàn?"); });
        offer(may.dissolveUnion, "Giải Tán",
              [this] { part(Operation::dissolve, "Giải tán quân đoàn? Không thể hoàn tác."); });
    }

    void operate(Operation::Kind kind, const std::string& question) {
        // Tied to _level as well as to this view, because the question quotes a price for that
        // level.
        confirmThen({lifeAround(*this), _level}, question, [this, kind] {
            const auto rest = _operating.off();  // until what the next one costs is there
            // Runs after success and refusal alike. It carries rest into the second request, so
            // the lock is held until the guild's info has been asked for again, not just until the
            // operation is answered.
            const auto ask = [rest] { send(CG_Alliance_myInfoMessage{}, wholeRun(), {.until = rest}); };
            send(Operation{kind}, wholeRun(), {.done = ask, .refused = ask});
        });
    }
    // No price is quoted here, so the question is tied to the view alone and not to the guild's
    // level.
    void part(Operation::Kind kind, const std::string& question) {
        confirmThen(lifeAround(*this), question,
                    [this, kind] { SendsUnionMessage::sendMembershipMsg(Operation{kind}, _operating.off()); });
    }

    Quoted<int> _level;  // of the guild: prices go by it
    ButtonLock _operating;
    Ref<GameTextField> _facts;
    Ref<Bar> _exp;
    Ref<InputTxt> _declaration;
    std::string _toldDeclaration;
    Ref<CheckBox> _enrolment;
    Ref<View> _buttons;
};

// Fills a member's line with the actions that the player's rights allow. The handlers hold copies
// of the member's data but a reference to shown, so shown must outlive them.
void offerActions(Life& shown, const UnionMemberBean& member, TableLine& line) {
    // Set before the return, so the player's own line is marked although it gets no actions. The
    // head's line gets none either.
    line.own = member.uid == UserData.uId;
    if (line.own || member.rankId == UnionData.HEAD) return;
    // The question is worded now, with the name escaped for HTML, while the request waits in the
    // handler until the player confirms.
    const auto asking = [&](std::string_view question, Request request) -> Call {
        return [&shown, text = substitute(question, {escapeHtml(member.name)}), request] {
            confirmThen(shown, text, request);
        };
    };
    const UnionRights& may = UnionData.curPostLimistData;
    if (UnionData.isHead())
        line.actions.push_back({"Phong", [member] { toUnionSetPosition(member.post, member.uid); }});
    if (may.transfer)
        line.actions.push_back(
            {"Nhường", asking("Nhường chức đoàn trưởng cho {0}?", CG_Alliance_transferHeadMessage{member.uid})});
    if (may.fireMember)
        line.actions.push_back({"Đuổi", asking("Đuổi {0} khỏi quân đoàn?", CG_Alliance_fireMessage{member.uid})});
}

// The home window of a guild's member. Shown anew, it asks again for the page of members that it is on.
class UnionMyPanel final : public BasePanel, public Shows<> {
public:
    UnionMyPanel()
        : BasePanel(UnionLook::window(
              {.panelId = 109, .size = {940, 560}, .picture = "unionPanel_bg1", .title = "unionMain_myTitle"})) {}

    void show() override {
        // On a first opening nothing is asked here; updataMyInfo() asks for the page once the
        // guild's info arrives.
        if (isOpened) _members->askAgain();
    }
    void updataMyInfo(const GC_Alliance_myInfoMessage& info) {
        _info->updata(info);
        // The label clears itself when the time runs out. A reply without a countdown clears one
        // that is still running.
        if (info.countdown > 0)
            _wait->countDown(info.countdown, [this] { _wait->clear(); });
        else
            _wait->clear();
        _members->askAgain();
    }
    void updataMemberInfo(const GC_Alliance_memberRankInfoMessage& page) {
        // Hidden at first; each page of members brings the button in line with the rights.
        _conditions->visible = UnionData.curPostLimistData.setCondition;
        _members->updata(page);
    }
    void fired(const GC_Alliance_fireMessage& member) {
        // If it is the player himself who was dismissed, the window closes instead of asking for
        // the info of a guild he is no longer in.
        if (member.uid == UserData.uId) return closePanel();
        send(CG_Alliance_myInfoMessage{});
    }
    // A template so that one body serves several replies: declared() calls it, and it is bound
    // below to the handover of the head's post, which changes the player's rights.
    template <class Reply>
    void changed(const Reply&) {
        if (UnionData.unionId) send(CG_Alliance_myInfoMessage{});  // not after leaving it
    }
    void declared(const GC_Alliance_editDeclarationMessage& reply) {
        AutoTip::addItem("Đã lưu tuyên ngôn");
        changed(reply);
    }

    void open(bool centred) override {
        // UnionLook::window() has set isMask to true, so it is turned off just across the base
        // opening and put back after it.
        isMask = false;  // it is modal only beneath its pop-ups
        BasePanel::open(centred);
        isMask = true;
    }
    void clear() override {
        _info->clear();
        _members->clear();
        _wait->clear();
        _conditions->visible = false;
    }

private:
    void initChildUI() override {
        _info = put(make<UnionMyInfoModule>(), {18, 56});
        _members = put(make<MemberRankModule>(220, [this](const UnionMemberBean& member,
                                                          TableLine& line) { offerActions(shown, member, line); }),
                       {262, 56});
        _wait = put(make<TimerLabel>("Đuổi tiếp sau: "), {262, 454});
        const auto way = [this](double x, std::string_view word, uint32_t id, Call go) {
            return button({.at = {x, 500}, .word = word, .background = UnionLook::WIDE, .id = id}, std::move(go));
        };
        way(420, "unionVersion_2_unionEvents", 2, toUnionEvents);
        way(540, "unionPosition_checkPosition", 3, toUnionCheckPosition);
        _conditions = way(660, "unionMain_setupInUnionCondition", 0, [] { toSetupInUnion(0); });
        _conditions->visible = false;
    }

    Ref<UnionMyInfoModule> _info;
    Ref<MemberRankModule> _members;
    Ref<TimerLabel> _wait;
    Ref<Button> _conditions;
};
const PanelEntry<UnionMyPanel> entry{"unionMyPanel"};
const ReplyTo<&UnionMyPanel::updataMyInfo> onInfo;
const ReplyTo<&UnionMyPanel::updataMemberInfo> onMembers;
const ReplyTo<&UnionMyPanel::fired> onFired;
const ReplyTo<&UnionMyPanel::declared> onDeclared;
const ReplyTo<&UnionMyPanel::changed<GC_Alliance_transferHeadMessage>> onHandedOver;

}  // namespace
