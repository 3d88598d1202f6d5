/*
 * A window of three pages beside a column of news: buying the pack, the player's code with those
 * who used it, and gold that comes back. A SideInvite reply fills and shows one of the first two,
 * while the reply about gold brings up the third. Most buttons on the pages send their requests
 * themselves, and the answers come to InviteRechargePanel, which shows a notice or passes them to
 * the page they concern.
 */
#include "com/zolt/views/component/viewStack.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "net/message/inviteRecharge.h"
#include "net/message/side.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "ui/panel/inviteRecharge/buyCanvas.h"

namespace {

constexpr ClaimLook CLAIM = ClaimRowLook{}.button;

// The player's own code, and who has used it.
class InviteCanvas final : public View {
public:
    InviteCanvas() {
        _period = text({.at = {15, 10}, .width = 400, .color = Ink::gold});
        _code = text({.at = {15, 36}, .width = 400, .size = 14, .bold = true});
        _count = text({.at = {15, 62}, .width = 400});
        // Six rows of 24 take 144, so the pager at 148 comes just below them.
        const CellGrid grid{.rows = 6, .step = {0, 24}, .pager = Point{140, 148}, .pagerOnlyIfNeeded = true};
        _invited = put(make<PagedCells<TextRow>>(grid, TextRow::maker({.columns = {{240, "left"}, {140}}})), {25, 94});
        _announce =
            button({.at = {25, 280}, .label = "Gửi lời mời"}, [] { send(CG_Act_PyramidSelling_RadioMessage{}); });
        _award = button({.at = {170, 280}, .label = "Nhận quà"}, [] { send(CG_Act_PyramidSelling_AwardMessage{}); });
        // The answer to this is what brings up the third page, through updateGet.
        button({.at = {300, 280}, .label = "Hoàn Vàng"}, [] { send(CG_Act_PyramidSelling_LuckMessage{}); });
    }
    void updata(const SideInvite& state) {
        constexpr int BOUGHT = 1;
        _period->mytext(periodText(state.start, state.end, " - ", DateForm::withoutYear));
        // An empty code brings up the hint to buy a pack instead, and also keeps the announce
        // button disabled below.
        _code->mytext(state.inviteText.empty() ? "Mua gói để nhận mã mời" : "Mã mời: " + state.inviteText);
        const std::string inviter = state.inviteRecord.name.empty() ? "" : " · Người mời: " + state.inviteRecord.name;
        _count->mytext(substitute("Đã mời {0}, còn {1} lượt", {state.inviteNumber, state.lastNumber}) + inviter);
        std::vector<TextLine> lines;
        for (const auto& one : state.inviteList)
            lines.push_back({{one.name, one.state >= BOUGHT ? "Đã mua" : "Chưa mua"}});
        _invited->show(lines);
        _announce->enable(state.status == 1 && !state.inviteText.empty());
        // A friend's state from 1 up is shown as having bought, but the gift needs a friend at
        // exactly 1: states {0, 2} leave the button disabled, {0, 1, 2} enable it.
        _award->enable(std::ranges::count(state.inviteList, BOUGHT, &SideInvite::Friend::state) > 0);
    }
    // Stays so until the next updata works it out anew from the status and the code.
    void updataInviteBtn() { _announce->enable(false); }

private:
    Ref<GameTextField> _period, _code, _count;
    Ref<PagedCells<TextRow>> _invited;
    Ref<Button> _announce, _award;
};

// Gold that comes back for what the player and those he invited have bought.
class RechargeContainer final : public View {
public:
    RechargeContainer() {
        _figures = text({.at = {25, 25}, .width = 380, .size = 14, .leading = 12});
        _about = text({.at = {25, 170}, .width = 380, .color = Ink::faint});
        button({.at = {80, 280}, .label = "Nạp Vàng"}, LinkManager::toVirtual);
        _claim = put(make<ClaimButton>(CLAIM, [] { send(CG_Act_PyramidSelling_Luck_AwardMessage{}); }), {250, 280});
    }
    void updata(const GC_Act_PyramidSelling_LuckMessage& state) {
        _figures->myHtmlText(labelValueHtml("Đã nạp: ", haveNeed(state.recharged, state.needed)) + "<br>" +
                             labelValueHtml("Bạn bè đã mua: ", state.invited) + "<br>" +
                             labelValueHtml("Vàng hoàn lại: ", state.gold));
        _about->mytext(state.text);
        _claim->state(state.state);
    }
    void updataRechargBtn() { _claim->granted(); }

private:
    Ref<GameTextField> _figures, _about;
    Ref<ClaimButton> _claim;
};

class InviteRechargePanel final : public BasePanel {
public:
    InviteRechargePanel()
        : BasePanel({.panelId = 491,
                     .isMask = true,
                     .size = {700, 410},
                     .picture = "inviteRecharge_bg",
                     .title = "inviteRecharge_title",
                     .close = {"button2_close"}}) {}

    // Page 0 is the shop; any other number shows the player's code, so this reply never leads to
    // RECHARGING.
    void update(const SideInvite& state) {
        _pages->selectedIndex(state.page == 0 ? BUYING : INVITING);
        if (state.page == 0)
            _buying->updata(state);
        else
            _inviting->updata(state);
        // Comes after updata, which empties the code field that this may fill.
        if (!state.roleText.empty()) _buying->uodataRaleName(state.roleText);
        constexpr size_t LINES = 7;
        // A copy, because the reply is const; beyond seven lines the rest is dropped from the end.
        auto news = state.infoList;
        if (news.size() > LINES) news.resize(LINES);
        _info->mytext(StringUtil::join(news, "\n"));
    }
    void updateGet(const GC_Act_PyramidSelling_LuckMessage& state) {
        _pages->selectedIndex(RECHARGING);
        _recharging->updata(state);
    }
    void announced(const GC_Act_PyramidSelling_RadioMessage&) {
        AutoTip::addItem("Đã gửi lời mời.");
        _inviting->updataInviteBtn();
    }
    void goldTaken(const GC_Act_PyramidSelling_Luck_AwardMessage&) {
        AutoTip::claimed();
        _recharging->updataRechargBtn();
    }
    // Unlike goldTaken, this goes back through LinkManager for page 1: the gift button depends on
    // the friends' states, and nothing is read from this answer to update them.
    void awarded(const GC_Act_PyramidSelling_AwardMessage&) {
        AutoTip::claimed();
        LinkManager::toInviteRechargePanel(INVITING);
    }

    // The other two pages have nothing to ask for here; their state comes with SideInvite.
    void askAnew() override {
        if (_recharging->visible) send(CG_Act_PyramidSelling_LuckMessage{});
    }
    // The other two pages keep their contents, which their updata overwrites when a reply next
    // shows them.
    void clear() override {
        _buying->clear();
        _pages->selectedIndex(BUYING);
        _info->mytext("");
    }

private:
    // The values are the order in which initChildUI adds the pages, and INVITING is also the page
    // number given to LinkManager.
    enum Page { BUYING, INVITING, RECHARGING };

    void initChildUI() override {
        inset({25, 50, 430, 335});
        inset({465, 50, 210, 335});
        _pages = put(make<ViewStack>(), {25, 50});
        // The window closes as soon as the order is sent, without waiting for the server's answer.
        _pages->add(_buying = make<BuyCanvas>([this] { closePanel(); }));
        _pages->add(_inviting = make<InviteCanvas>());
        _pages->add(_recharging = make<RechargeContainer>());
        text({.at = {465, 58}, .width = 210, .color = Ink::gold, .bold = true, .align = "center"})->mytext("Tin mới");
        _info = text({.at = {475, 84}, .width = 190, .size = 11});
    }

    Ref<ViewStack> _pages;
    Ref<BuyCanvas> _buying;
    Ref<InviteCanvas> _inviting;
    Ref<RechargeContainer> _recharging;
    Ref<GameTextField> _info;
};
constexpr int INVITE_RECHARGE = 363;
const PanelEntry<InviteRechargePanel> entry{"inviteRechargePanel", INVITE_RECHARGE};
const ReplyTo<&InviteRechargePanel::update> onState;
const ReplyTo<&InviteRechargePanel::updateGet> onGold;
const ReplyTo<&InviteRechargePanel::announced> onAnnounced;
const ReplyTo<&InviteRechargePanel::goldTaken> onGoldTaken;
const ReplyTo<&InviteRechargePanel::awarded> onAwarded;

}  // namespace
