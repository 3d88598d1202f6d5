/*
 * Provides the two lists of the invitation window, one of prizes for invited friends and one of
 * friends who are active. Callers get either through InviteList::of() and drive it through the
 * virtual methods of the base class, which also draws the count and its tip. Each list keeps its
 * own copy of the server's data, so a claim can change that copy and redraw the same page without
 * a new request. The notices of success are separate from the lists.
 */
#include "ui/panel/invite/inviteList.h"

#include "data/share.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "runtime/html.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/playerFace.h"

namespace {

constexpr Point ROW{560, 66};
// Rows are 66 high at steps of 69, so the fifth ends at 4 * 69 + 66 = 342, just above the pager at
// 352.
const CellGrid GRID{.rows = 5, .step = {0, 69}, .pager = Point{440, 352}, .leastPages = 0};

class PrizeList final : public InviteList {
public:
    PrizeList() : InviteList("invite", "inviteDesc") {
        const auto take = [](int tier) { send(CG_Invite_RewardMessage{tier}); };
        _rows = put(make<PagedCells<ClaimRow>>(GRID, ClaimRow::maker({.size = ROW, .labelWidth = 200}, take)), {});
    }
    void update(const GC_Invite_ListMessage& list) override {
        _tiers = list.tiers;
        // Sorted by id first, so the check below need look only at the front.
        std::ranges::stable_sort(_tiers, {}, &InviteTier::id);
        // The tier with id 1 is offered on QQ_YELLOW alone; elsewhere it is dropped.
        if (GameConfig.platform != PlatformParam.QQ_YELLOW && !_tiers.empty() && _tiers.front().id == 1)
            _tiers.erase(_tiers.begin());
        showCount(list.invited);
        fill(Refill::firstPage);
    }
    // A claimed tier leaves the list instead of staying as taken. An id that is not in it changes
    // nothing.
    void getPrizeSuccess(int tier) override {
        if (const auto taken = std::ranges::find(_tiers, tier, &InviteTier::id); taken != _tiers.end())
            _tiers.erase(taken);
        fill(Refill::samePage);
    }
    void clear() override {
        _tiers.clear();
        showCount({});
        fill(Refill::firstPage);
    }

private:
    void fill(Refill refill) {
        std::vector<ClaimLine> lines;
        for (const auto& tier : _tiers) {
            lines.push_back({.id = tier.id, .state = tier.state});
            const auto* const row = invitePrizeData().find(tier.id);
            // A tier without a data row keeps its line and its state, but has no text or prizes.
            if (!row) continue;
            lines.back().html = Ink::gold(row->name) + "<br>" + row->des;
            lines.back().prizes = row->prizeItems;
        }
        _rows->show(lines, refill);
    }
    std::vector<InviteTier> _tiers;
    Ref<PagedCells<ClaimRow>> _rows;
};

class ActiveFriendItem final : public View {
public:
    ActiveFriendItem() {
        put(PanelBgFactory::createSimpleCtBg(1, ROW.x, ROW.y), {});
        _face = put(make<PlayerFace>(), {10, 5});
        _name = text({.at = {84, 12}, .color = Ink::gold, .size = 13, .bold = true});
        _level = text({.at = {84, 36}, .color = Ink::faint});
        _claim = put(make<ClaimButton>(ClaimRowLook{}.button, [] { send(CG_Last_Invite_RewardMessage{}); }), {486, 20});
    }
    void update(const ActiveFriend& one) {
        _face->showPlayer(one.image);
        _name->mytext(one.name);
        _level->mytext(substitute("Lv {0}", {one.level}));
        // Any state but 0 means that there is something to claim.
        _claim->state(one.state ? ClaimState::READY : ClaimState::TAKEN);
    }

private:
    Ref<PlayerFace> _face;
    Ref<GameTextField> _name, _level;
    Ref<ClaimButton> _claim;
};

class ActiveFriendList final : public InviteList {
public:
    ActiveFriendList() : InviteList("lastLog", "lastLogInDesc") {
        _rows = put(make<PagedCells<ActiveFriendItem>>(GRID), {});
    }
    // Keeps the friends as well as showing them, since getAwardSuccess() works on them later.
    void update(const GC_Invite_ListMessage& list) override {
        showCount(list.active);
        _rows->show(_friends = list.friends);
    }
    // The claim names no friend, so one success covers all of them: every state becomes 0 and each
    // button turns to taken.
    void getAwardSuccess() override {
        for (auto& one : _friends) one.state = 0;
        _rows->show(_friends, Refill::samePage);
    }
    void clear() override {
        showCount({});
        _rows->show(_friends = {});
    }

private:
    std::vector<ActiveFriend> _friends;
    Ref<PagedCells<ActiveFriendItem>> _rows;
};

void tellPrize(const GC_Invite_RewardMessage&) { AutoTip::claimed(); }
void tellAward(const GC_Last_Invite_RewardMessage&) { AutoTip::claimed(); }
const OnReply<&tellPrize> onPrize;
const OnReply<&tellAward> onAward;

}  // namespace

// Any kind other than prizes gives the list of active friends.
Ref<InviteList> InviteList::of(Kind kind) {
    if (kind == prizes) return make<PrizeList>();
    return make<ActiveFriendList>();
}

InviteList::InviteList(std::string_view countKey, std::string_view tipKey) : _countKey(countKey) {
    tooltip(*inset({230, 351, 190, 28}), getString(tipKey), 150);
    _count = text({.at = {230, 356}, .width = 190, .align = "center"});
}

// No value clears the text, as before an answer, whereas a count of 0 is shown as a number.
void InviteList::showCount(std::optional<int> count) {
    _count->myHtmlText(count ? substitute(getString(_countKey), {*count}) : "");
}
