/*
 * Windows for inviting friends: two with one list each, one that holds both lists as tabs, and a
 * small one that sells three offers. The list windows share InviteWindow, which sizes them alike
 * and passes replies on to whatever list() returns at that moment. In the tabbed window the open
 * activities decide which tabs can be used; a press only records the wanted tab and asks the
 * server, and the reply fills that list and brings it into view. The offers window closes the
 * tabbed one along with itself once a purchase is ordered.
 */
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "manager/link/social.h"
#include "ui/component/tickBox.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/invite/inviteList.h"
#include "util/jsUtil.h"

namespace {

// Works on its own copy, and applying it twice changes nothing more: EVENT goes through it here
// and again in InviteWindow's constructor.
constexpr PanelFlags inviteWindow(PanelFlags flags) {
    flags.isMask = true;
    flags.size = {616, 510};
    return flags;
}
constexpr PanelFlags EVENT = inviteWindow({.panelId = 259, .title = "invite_eventTitle"});

// A window with one list of invitations in view.
class InviteWindow : public BasePanel {
public:
    explicit InviteWindow(const PanelFlags& flags) : BasePanel(inviteWindow(flags)) {}
    virtual void update(const GC_Invite_ListMessage& reply) { list().update(reply); }
    void getPrizeSuccess(const GC_Invite_RewardMessage& reply) { list().getPrizeSuccess(reply.tier); }
    void getAwardSuccess(const GC_Last_Invite_RewardMessage&) { list().getAwardSuccess(); }

protected:
    static constexpr Point LIST{28, 106};
    virtual InviteList& list() = 0;
    Ref<GameTextField> line(double y) { return text({.at = {LIST.x, y}, .width = 560, .color = Ink::faint}); }
    // The buttons stand 349 below the top of the list, at y 455. The second, for groups, comes 110
    // further right and needs both groupsToo and the QQ_YELLOW platform.
    void addInviteButtons(const Call& invite, bool groupsToo) {
        const auto add = [&](double x, std::string_view word) {
            return button({.at = {x, LIST.y + 349}, .word = word, .background = ButtonUtil::BigYellow}, invite);
        };
        tooltip(*add(LIST.x, "invite_btn_default"), getString("inviteTooltip"), 150);
        if (groupsToo && GameConfig.platform == PlatformParam.QQ_YELLOW) add(LIST.x + 110, "invite_btn_group");
    }
};
// Bound through the base class: update is virtual, so the tabbed window's own version runs for it,
// while the other two find the right list through list().
const ReplyTo<&InviteWindow::update> onList;
const ReplyTo<&InviteWindow::getPrizeSuccess> onPrize;
const ReplyTo<&InviteWindow::getAwardSuccess> onAward;

class InviteListPanel final : public InviteWindow {
public:
    InviteListPanel(const PanelFlags& flags, InviteList::Kind kind) : InviteWindow(flags), _kind(kind) {}
    void clear() override { _list->clear(); }

private:
    void initChildUI() override {
        const bool isPrizes = _kind == InviteList::prizes;
        if (isPrizes) line(50)->myHtmlText(getString("inviteTitle"));
        // Prizes have two lines of text, at 50 and 78; friends have one, set midway at 64.
        line(isPrizes ? 78 : 64)->myHtmlText(getString(isPrizes ? "inviteLimited" : "lastLogTitle"));
        _list = put(InviteList::of(_kind), LIST);
        addInviteButtons(
            [isPrizes] {
                if (isPrizes)
                    JSUtil::buyItem();
                else
                    JSUtil::inviteFriend();
            },
            isPrizes);
    }
    InviteList& list() override { return *_list; }

    const InviteList::Kind _kind;
    Ref<InviteList> _list;
};
const PanelEntry<InviteListPanel> prizes{"inviteFriendPrizePanel", 0,
                                         PanelFlags{.panelId = 21, .title = "invite_prizeTitle"}, InviteList::prizes};
const PanelEntry<InviteListPanel> active{
    "inviteActivePanel", 0, PanelFlags{.panelId = 35, .title = "invite_activeTitle"}, InviteList::activeFriends};

// Both lists, each for as long as its activity runs.
class InviteFriendActivePanel final : public InviteWindow, public Shows<std::vector<int>> {
public:
    InviteFriendActivePanel() : InviteWindow(EVENT) {}

    void show(std::vector<int> openActivities) override { _open = std::move(openActivities); }
    // Tab i stands for ACTIVITIES[i] and also for InviteList::Kind i, so these orders must agree.
    // The first open activity becomes the chosen tab: with {202} tab 0 is disabled and _type is 1,
    // with both it is 0, and with neither it stays empty.
    void open(bool centred) override {
        constexpr int ACTIVITIES[]{201, 202};
        InviteWindow::open(centred);
        // Without this the choice of an earlier opening would stay, since the loop sets _type only
        // while it is empty.
        _type.reset();
        for (size_t i = 0; i < std::size(ACTIVITIES); ++i) {  // others may run by now than when it was last opened
            const bool isOpen = std::ranges::count(_open, ACTIVITIES[i]);
            _tabs.all()[i]->enable(isOpen);
            if (isOpen && !_type) _type = i;
        }
    }
    // The request doesn't say which list is wanted; _type remembers it until the reply.
    void ask() override {
        if (_type) send(CG_Invite_ListMessage{});
    }
    void update(const GC_Invite_ListMessage& reply) override {
        if (!_type) return;
        InviteWindow::update(reply);
        for (size_t i = 0; i < 2; ++i) _lists[i]->visible = i == *_type;
        _tabs.select(int(*_type));
        _description->myHtmlText(getString(*_type == InviteList::prizes ? "inviteTitle" : "lastLogTitle"));
        _day->myHtmlText(substitute(getString("invite_dayNum"), {reply.day}));
    }
    void clear() override {
        for (const auto& one : _lists) one->clear();
    }

private:
    void initChildUI() override {
        constexpr std::string_view NAMES[]{"Quà mời bạn", "Bạn năng động"};
        for (size_t i = 0; i < 2; ++i) {
            _tabs.add(tab({{LIST.x + 124.0 * double(i), 42}, "social_tab", "social_tab_selected", {}, {}, NAMES[i]}));
            (_lists[i] = put(InviteList::of(InviteList::Kind(i)), LIST))->visible = false;
        }
        // Returning false leaves the marking to update. _type has to be set before ask, which
        // sends nothing while it is empty, and update reads it to pick the list.
        _tabs.gate = [this](int wanted) {  // it is marked when its list has come
            _type = size_t(wanted);
            ask();
            return false;
        };
        _description = line(80);
        _day = text({.at = {290, 48}, .width = 190, .align = "right"});
        button({.at = {490, 40}, .word = "invite_buyBtm", .background = ButtonUtil::BigYellow},
               [] { LinkManager::toInviteBuyShowPanel(); });
        addInviteButtons(JSUtil::inviteFriend, true);
    }
    // Falls back on the prizes, so a reply about a reward that comes while no tab is chosen still
    // has a list to go to.
    InviteList& list() override { return *_lists[_type.value_or(0)]; }

    std::vector<int> _open;
    std::optional<size_t> _type;
    TabGroup<> _tabs;
    Ref<InviteList> _lists[2];
    Ref<GameTextField> _description, _day;
};
const PanelEntry<InviteFriendActivePanel> both{"inviteFriendActivePanel"};

class InviteBuyShowPanel final : public BasePanel {
public:
    InviteBuyShowPanel()
        : BasePanel(
              {.panelId = 285, .isMask = true, .isPopType = true, .size = {365, 245}, .title = "invite_buyTitle"}) {}
    void open(bool centred) override {
        BasePanel::open(centred);
        _choice->selectedIndex(0);
    }

private:
    // Radio button i buys OFFERS[i]; the rows are 36 apart, at y 52, 88 and 124, with pictures
    // invite_info1 to invite_info3.
    static constexpr int OFFERS[]{10355, 10356, 10357};
    void initChildUI() override {
        for (int i = 0; i < int(std::size(OFFERS)); ++i) {
            _choice->addRadioButton(put(make<RadioButton>(), {44, 52.0 + 36 * i}));
            picture("invite_info" + std::to_string(i + 1), {72, 47.0 + 36 * i}, {250, 28});
        }
        text({.at = {20, 160}, .width = 325, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("invite_buyInfo"));
        centreAcross(*button({.at = {0, 194}, .word = "invite_buyNowBtm", .background = ButtonUtil::BigYellow}, [this] {
            buyShopRow(OFFERS[_choice->selectedIndex()]);
            UIManager::closePanel(EVENT.panelId);
            closePanel();
        }));
    }
    const Ref<RadioButtonGroup> _choice = make<RadioButtonGroup>();
};
const PanelEntry<InviteBuyShowPanel> offers{"inviteBuyShowPanel"};

}  // namespace
