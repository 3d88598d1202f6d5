/*
 * Runs the event for calling friends back, with four tiers of friends and a gift for each. Opening
 * asks the server for the state of the tiers, setStatus() turns the answer into rows, and a row's
 * button sends a claim that setRewardBack() marks as granted. A second window, made on demand,
 * explains the event in two pages.
 */
#include "data/gift.h"
#include "net/message/invitations.h"
#include "ui/component/pageButton.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

// Not in the registry: only its own button closes it.
class IntroPanel final : public BasePanel {
public:
    IntroPanel()
        : BasePanel({.isMask = true, .isPopType = true, .size = {546, 387}, .title = "inviteBack_introTitle"}) {}
    void open(bool centred) override {
        // Nothing else builds this window, so it builds itself on the first opening. exchange()
        // returns the old value while setting the flag, so later openings skip this.
        if (!std::exchange(hadInitChild, true)) {
            initUI();
            initChildUI();
        }
        BasePanel::open(centred);
        // Every opening starts again at the first of two pages.
        _pager->set(1, 2);
        showPage(1);
    }

private:
    void initChildUI() override {
        picture("inviteBack_cloud", {30, 46}, {486, 286})->alpha = 0.6;
        _text = text({.at = {46, 58}, .width = 454, .size = 13, .leading = 8});
        _pager = put(make<PageButton>([this](int page) { showPage(page); }, PageLook{.scaleBtn = 0.7}), {220, 344});
    }
    void showPage(int page) { _text->myHtmlText(getString("invite_intro" + std::to_string(page))); }
    // Closes the window directly, as it has no registry entry to go through.
    void closeHandler() override { close(); }

    Ref<GameTextField> _text;
    Ref<PageButton> _pager;
};

class InviteBackPanel final : public BasePanel {
public:
    InviteBackPanel() : BasePanel({.panelId = 172, .size = {610, 480}, .title = "inviteBack_title"}) {}

    void ask() override { send(CG_getInviteActInfosMessage{}); }
    // Tiers count from 1, the arrays from 0. For i = 1 that gives tier 2, which takes 3 friends
    // and shows gift 1988 + 1 = 1989.
    void setStatus(const GC_getInviteActInfosMessage& reply) {
        std::vector<ClaimLine> lines;
        for (int i = 0; i < TIERS; ++i) {
            lines.push_back({i + 1, substitute("Gọi {0} người bạn trở lại", {Ink::gold(std::to_string(STATUS_ARR[i]))}),
                             giftContents(FIRST_GIFT + i), reply.status[i]});
        }
        _rows->show(lines);
    }
    void setRewardBack(const GC_getInviteAct_AwardMessage& reply) {
        // Anything but a granted claim for a known tier is ignored, so neither the rows nor the
        // notice change.
        if (reply.result != reply.GRANTED || reply.tier < 1 || reply.tier > TIERS) return;
        for (const auto& row : _rows->cells) row->granted(reply.tier);
        AutoTip::claimed();
    }
    // A default reply still gives all four rows, so the window has its full shape before the
    // server answers.
    void clear() override { setStatus({}); }

private:
    static constexpr int TIERS = 4, FIRST_GIFT = 1988;
    static constexpr int STATUS_ARR[TIERS]{1, 3, 6, 9};  // friends that each tier takes

    void initChildUI() override {
        text({.at = {25, 44}, .width = 560, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("invite_txt"));
        const auto take = [](int tier) { send(CG_getInviteAct_AwardMessage{tier}); };
        // Rows are 84 high at steps of 87, which leaves gaps of 3; the fourth ends at 72 + 3 * 87
        // + 84 = 417, above the buttons at 428.
        _rows = put(make<PagedCells<ClaimRow>>(CellGrid{.rows = TIERS, .step = {0, 87}},
                                               ClaimRow::maker({.size = {560, 84}, .labelWidth = 180}, take)),
                    {25, 72});
        button({.at = {190, 428}, .word = "inviteBack_tip", .background = ButtonUtil::BigYellow}, [this] {
            // Made at the first press and kept, so later presses open the same window.
            if (!_intro) _intro = make<IntroPanel>();
            _intro->open(true);
        });
        button({.at = {322, 428}, .word = "inviteBack_invite", .background = ButtonUtil::BigYellow, .id = 1},
               JSUtil::inviteFriend);
        clear();
    }

    Ref<PagedCells<ClaimRow>> _rows;
    Ref<IntroPanel> _intro;
};
const PanelEntry<InviteBackPanel> entry{"inviteBackPanel"};
const ReplyTo<&InviteBackPanel::setStatus> onStatus;
const ReplyTo<&InviteBackPanel::setRewardBack> onReward;

}  // namespace
