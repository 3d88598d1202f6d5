/*
 * Shows a family's members, lets its officers deal with them, and handles applications to join. An
 * info message stores the members in FamilyData, from which the manager panel builds its lines,
 * while the main panel reads the message itself. Dealing with a member asks for that message
 * again, so the lists follow the server's answer rather than a local guess. A change in the
 * player's own office is noticed on the way, and the panels renew what depends on it.
 */
#include "base/number.h"
#include "data/family.h"
#include "globals/familyData.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "runtime/html.h"
#include "ui/component/bar.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/panel/family/familyLook.h"

namespace {

using Info = GC_FamilyStronghold_InfoMessage;
using Dispose = CG_FamilyStronghold_DisposeMemberMessage;
constexpr int ROWS = 5;
constexpr std::string_view BUTTON = "familyNumber_applyBtn";

void takeMembers(const Info& family) {
    FamilyData.numberList = family.members;
    // Compares the office in the new list with the one held so far, and asks for the panel message
    // if they differ. A player missing from the list causes no request.
    const auto own = std::ranges::find(family.members, UserData.uId, &FamilyMember::uid);
    if (own != family.members.end() && own->post != FamilyData.myPosition)
        anew([] { send(CG_FamilyStronghold_PanelMessage{}); });  // he has been raised, or his office has passed on
}
const OnReply<&takeMembers> onMembers;

// The last value marks the player's own line. Actions are left out, as just the manager panel adds
// them.
TableLine lineOf(const FamilyMember& member) {
    const char* const post = member.post == FAMILY_HEAD   ? "Tộc trưởng"
                             : member.post == GREAT_ELDER ? "Đại trưởng lão"
                                                          : "Tộc nhân";
    return {{member.name, member.level, post, member.contribution}, member.uid == UserData.uId};
}

class FamilyNMainPanel final : public FamilyTablePanel {
public:
    FamilyNMainPanel()
        : FamilyTablePanel({.panelId = 730,
                            .picture = "familyNumber_bg",
                            .title = "familyNumber_titleBtm",
                            .table = {.columns = {{"Tên", 170}, {"Cấp", 80}, {"Chức vị", 160}, {"Cống hiến", 150}},
                                      .rows = ROWS,
                                      .step = 42},
                            .top = 116}) {}

    void updata(const Info& family) {
        // May be null when the table has no row for this level. The bar then gets 0 of 0, and the
        // texts that need a limit stay blank.
        const auto* const level = familyinformationData().find(family.level);
        _name->mytext(family.name);
        _id->mytext("ID: " + family.id.text());
        _level->mytext(std::to_string(family.level) + "级");
        _exp->update(level ? family.exp.number() : 0, level ? level->familyexp : 0);
        _exp->text(level ? substitute("{0}/{1}", {family.exp, level->familyexp}) : "");
        _population->mytext(level ? substitute("当前人口:{0}/{1}", {family.members.size(), level->population}) : "");
        std::vector<TableLine> lines;
        for (const auto& member : family.members) lines.push_back(lineOf(member));
        _table->show(lines, Refill::samePage);
    }
    void ask() override { showOffice(); }
    void postTold(const GC_FamilyStronghold_PanelMessage&) { showOffice(); }

private:
    void initChildUI() override {
        FamilyTablePanel::initChildUI();
        picture("familyNumber_nameBg", {20, 46}, {560, 62});
        _name = text({.at = {34, 52}, .color = Ink::gold, .size = 16, .bold = true});
        _name->text("家族名称");
        _id = text({.at = {34, 82}, .color = Ink::faint});
        _level = text({.at = {290, 55}, .width = 50, .align = "right"});
        _exp = put(make<Bar>("familyNumber_bar", "familyNumber_barBg"), {350, 57});
        _population = text({.at = {350, 82}});
        _population->text("当前人口");
        _apply = button({.at = {20, 360}, .word = "familyNumber_applyWord", .background = BUTTON, .id = 1},
                        LinkManager::toFamilyApplyListPanel);
        button({.at = {480, 360}, .word = "familyNumber_managerWord", .background = BUTTON, .id = 2},
               LinkManager::toFamilyManagerPanel);
    }
    // Called both when the panel asks for its data and when the panel message arrives, so the
    // button follows a change of office while the window is open. The manager button needs no such
    // switch: actionsOn gives those without an office no actions.
    void showOffice() { _apply->visible = FamilyData.isOfficer(); }

    Ref<GameTextField> _name, _id, _level, _population;
    Ref<Bar> _exp;
    Ref<Button> _apply;
};
const PanelEntry<FamilyNMainPanel> mainEntry{"familyNMainPanel"};
const ReplyTo<&FamilyNMainPanel::updata> onInfo;
const ReplyTo<&FamilyNMainPanel::postTold> onPost;

// The head deals with all others, an elder may only expel the ordinary ones.
std::vector<RowAction> actionsOn(Life& shown, const FamilyMember& member) {
    // The inner callback runs at a later press, so it holds its own copies of request and text.
    // shown is kept by reference and must therefore outlive the buttons. The outer capture by
    // reference is fine, as asking is used just within this call.
    const auto asking = [&](Dispose::Action action, std::string_view question) -> Call {
        return [&shown, request = Dispose{member.uid, action}, text = substitute(question, {escapeHtml(member.name)})] {
            confirmThen(shown, text, request);
        };
    };
    const bool isElder = member.post == GREAT_ELDER;
    std::vector<RowAction> actions;
    // The head's line gets no actions, not even for himself: he gives up his office through the
    // line of the one who takes it over.
    if (member.post == FAMILY_HEAD) return actions;
    // For the head an ordinary member gets three actions: raise, hand over, expel. An elder gets
    // lower in place of raise. An elder looking at the list has expel on ordinary members and
    // nothing on elders, himself included.
    if (FamilyData.myPosition == FAMILY_HEAD)
        actions = {isElder ? RowAction{"Giáng", asking(Dispose::makeOrdinary, "Bãi chức đại trưởng lão của {0}?")}
                           : RowAction{"Thăng", asking(Dispose::makeElder, "Phong {0} làm đại trưởng lão?")},
                   {"Nhường", asking(Dispose::handOver, "Nhường chức tộc trưởng cho {0}?")}};
    if (FamilyData.myPosition == FAMILY_HEAD || (FamilyData.isOfficer() && !isElder))
        actions.push_back({"Đuổi", asking(Dispose::expel, "Đuổi {0} khỏi gia tộc?")});
    return actions;
}

class FamilyManagerPanel final : public FamilyTablePanel, public Shows<> {
public:
    FamilyManagerPanel()
        : FamilyTablePanel(
              {.panelId = 729,
               .picture = "familyList_bg",
               .title = "familyManager_title",
               .table = {.columns = {{"Tên", 130}, {"Cấp", 55}, {"Chức vị", 120}, {"Cống hiến", 95}, {"", 230}},
                         .rows = ROWS,
                         .step = 46}}) {}

    void show() override {
        std::vector<TableLine> lines;
        // Reads the shared list and not the reply, so on an info message takeMembers must have
        // stored the new members before this runs.
        for (const auto& member : FamilyData.numberList)
            lines.emplace_back(lineOf(member)).actions = actionsOn(shown, member);
        _table->show(lines, Refill::samePage);
    }
    // The content of the reply does not matter here: a new member list and a new office both
    // change which actions each line gets.
    template <class Reply>
    void changed(const Reply&) {
        show();
    }
};
const PanelEntry<FamilyManagerPanel> managerEntry{"familyManagerPanel"};
const ReplyTo<&FamilyManagerPanel::changed<Info>> onNewMembers;
const ReplyTo<&FamilyManagerPanel::changed<GC_FamilyStronghold_PanelMessage>> onNewPost;

// Starts the refresh after each decision. If the head has handed over his office, the info reply
// shows him with another post, and takeMembers then asks for the panel message.
void disposed(const GC_FamilyStronghold_DisposeMemberMessage&) { send(CG_FamilyStronghold_InfoMessage{}); }
const OnReply<&disposed> onDisposed;

class FamilyApplyListPanel final : public FamilyTablePanel {
public:
    FamilyApplyListPanel()
        : FamilyTablePanel(
              {.panelId = 731,
               .picture = "familyNumber_bg",
               .title = "familyNumber_title1Btm",
               .table = {.columns = {{"Tên", 190}, {"Cấp", 90}, {"VIP", 90}, {"", 190}}, .rows = ROWS, .step = 42},
               .top = 140}) {}

    void updata(const GC_FamilyStronghold_ApplyMessage& list) {
        if (!_officers->visible) {  // else what he has entered stays
            _level->num(list.level);
            _vip->num(list.vipLevel);
        }
        std::vector<TableLine> lines;
        for (const auto& one : list.applicants) {
            // The id is copied into each callback, since the list it comes from is gone when the
            // button is pressed.
            const auto deciding = [uid = one.uid](bool accept) -> Call {
                return [=] { send(CG_FamilyStronghold_DisposeApplyMessage{uid, accept}); };
            };
            lines.push_back({{one.name, one.level, one.vipLevel}});
            if (FamilyData.isOfficer()) lines.back().actions = {{"Nhận", deciding(true)}, {"Từ Chối", deciding(false)}};
        }
        _table->show(lines, Refill::samePage);
        // Must come after the check above, which takes a visible _officers as the sign that the
        // fields were already filled. For an ordinary member it stays hidden, so each list writes
        // the limits again.
        _officers->visible = FamilyData.isOfficer();
    }
    // Serves three replies. Saving and clearing tell the player so, a decision on one applicant
    // says nothing, and all three ask for the list again, from which updata rebuilds the lines.
    template <class Reply>
    void changed(const Reply&) {
        if (Reply::type == GC_FamilyStronghold_CleanApplyMessage::type) AutoTip::alert("清空列表成功");
        if (Reply::type == GC_FamilyStronghold_UpdateApplyMessage::type) AutoTip::addItem("Đã lưu điều kiện gia nhập");
        send(CG_FamilyStronghold_ApplyMessage{});
    }
    // Hiding the buttons also makes the next list overwrite both fields, so limits typed but not
    // saved are dropped.
    void clear() override { _officers->visible = false; }  // until he sees what they would change

private:
    void initChildUI() override {
        FamilyTablePanel::initChildUI();
        picture("familyNumber_acBtm", {20, 44}, {560, 90});
        // Builds one line of the conditions, label, field and suffix, and returns the field. It
        // starts at 0, so it holds a number before the first list arrives.
        const auto field = [this](std::string_view label, double top, int length) {
            text({.at = {30, top + 3}, .width = 60, .color = Ink::label, .align = "right"})->text(label);
            text({.at = {160, top + 3}})->text("级以上");
            const auto box = put(make<InputTxt>(InputLook{.maxChars = length, .allowed = "0-9 \\-"}), {94, top});
            box->num(0);
            return box;
        };
        _level = field("主公：", 50, 3);
        _vip = field("Vip：", 80, 2);
        text({.at = {44, 109}, .color = Ink::faint})->text("低于标准的玩家不能申请");
        // Holds the save and clear buttons together, so one flag shows or hides both.
        _officers = put(make<View>(), {});
        _officers->button({.at = {240, 64}, .background = "familyNumber_saveBtn", .id = 1}, [this] {
            send(CG_FamilyStronghold_UpdateApplyMessage{toInt(_level->text()), toInt(_vip->text())});
        });
        _officers->button(
            {.at = {480, 384}, .word = "familyNumber_clearWord", .background = "familyNumber_clearBtn", .id = 2},
            [] { send(CG_FamilyStronghold_CleanApplyMessage{}); });
        _officers->visible = false;
    }
    Ref<InputTxt> _level, _vip;
    Ref<View> _officers;
};
const PanelEntry<FamilyApplyListPanel> applyEntry{"familyApplyListPanel"};
const ReplyTo<&FamilyApplyListPanel::updata> onApplicants;
const ReplyTo<&FamilyApplyListPanel::changed<GC_FamilyStronghold_UpdateApplyMessage>> onSaved;
const ReplyTo<&FamilyApplyListPanel::changed<GC_FamilyStronghold_CleanApplyMessage>> onCleaned;
const ReplyTo<&FamilyApplyListPanel::changed<GC_FamilyStronghold_DisposeApplyMessage>> onDecided;

}  // namespace
