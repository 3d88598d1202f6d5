/*
 * Shows a charity event on two tabs, one for the sum given by the whole server and one for the
 * player's own. Choosing a tab sends a request for its kind, and the reply fills the canvas of
 * that kind with the sum, a text and a paged list of prizes. A claim goes out from a row's button;
 * when it is confirmed, the row is marked as taken in the list already held, without asking for
 * the state again.
 */
#include "base/settings.h"
#include "data/gift.h"
#include "manager/link/platform.h"
#include "net/message/platformEvents.h"
#include "ui/common/linkText.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

using Charity = CG_CharityAct_InfoMessage;

// What has been given, by all or by the player, and the prizes for it.
class LoveCanvas final : public View {
public:
    LoveCanvas(int kind, std::string_view caption) : _caption(caption) {
        _value = text({.color = Ink::gold, .size = 14, .bold = true});
        _about = text({.at = {0, 22}, .width = 520, .color = Ink::faint});
        const CellGrid grid{.rows = 3, .step = {0, 100}, .pager = Point{400, -46}, .pagerOnlyIfNeeded = true};
        const auto take = [kind](int index) { send(CG_CharityAct_Award{.kind = kind, .index = index}); };
        _rows = put(make<PagedCells<ClaimRow>>(grid, ClaimRow::maker({.size = {520, 96}}, take)), {0, 44});
        // Has to come last, as it writes through update into the two texts and the rows made
        // above.
        clear();
    }
    void update(int value, std::string_view html, const std::vector<GC_CharityAct_InfoMessage::Tier>& tiers) {
        _value->myHtmlText(labelValueHtml(_caption, value));
        _about->myHtmlText(html);
        _lines.clear();
        // A tier whose gift is not in the table is left out, so a row's position may differ from
        // its index. That is why the line carries tier.index, which getPrizeSuccess looks for
        // later.
        for (const auto& tier : tiers)
            if (const auto* const gift = gifBoxData().find(tier.giftId))
                _lines.push_back({tier.index, gift->name, giftContents(gift->id), tier.state});
        _rows->show(_lines);
    }
    void getPrizeSuccess(int index) {
        // An index that is not in the list changes nothing. The lines are shown again on the same
        // page, so the player does not lose his place.
        for (auto& line : _lines)
            if (line.id == index) line.state = ClaimState::TAKEN;
        _rows->show(_lines, Refill::samePage);
    }
    void clear() {
        update(0, "", {});
        // The update before this leaves the caption with a 0 behind it; emptying the field avoids
        // showing a sum that nobody has reported yet.
        _value->mytext("");
    }

private:
    const std::string _caption;
    std::vector<ClaimLine> _lines;
    Ref<GameTextField> _value, _about;
    Ref<PagedCells<ClaimRow>> _rows;
};

// The platform's charity: gold that is bought counts as given.
class QQLoveActivePanel final : public BasePanel {
public:
    QQLoveActivePanel() : BasePanel({.panelId = 224, .size = {576, 500}, .title = "QQLoveActive_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Relative to where the base has left the window, so it must follow the base's open.
        y += 25;
    }
    // Sends nothing itself: the chosen tab calls showTab, which makes the request.
    void ask() override { _tabs.choose(0); }
    // Goes by the kind in the reply, not by the tab on show, so a late answer lands in its own
    // canvas even while that is hidden.
    void update(const GC_CharityAct_InfoMessage& state) {
        if (state.kind == Charity::ALL) _all->update(state.value, state.text, state.tiers);
        if (state.kind == Charity::OWN) _own->update(state.value, "", state.tiers);
    }
    void getPrizeSuccess(const GC_CharityAct_AwardMessage& claim) {
        AutoTip::claimed();
        if (claim.kind == Charity::ALL) _all->getPrizeSuccess(claim.index);
        if (claim.kind == Charity::OWN) _own->getPrizeSuccess(claim.index);
    }
    void clear() override {
        _all->clear();
        _own->clear();
    }

private:
    void initChildUI() override {
        _all = put(make<LoveCanvas>(Charity::ALL, "Toàn máy chủ đã góp: "), {28, 88});
        _own = put(make<LoveCanvas>(Charity::OWN, "Chúa công đã góp: "), {28, 88});
        addTab("QQLoveActive_dedLoveLabel", 28);
        addTab("QQLoveActive_tranLoveLabel", 142);
        // Tab 0 gives ALL, and tab 1 must give OWN. This holds as long as the two kinds are
        // consecutive numbers and the tabs are added in the same order.
        _tabs.chosen = [this](int tab) { showTab(Charity::ALL + tab); };
        centreAcross(
            *button({.at = {0, 444}, .word = "QQLoveActive_loveBtn", .background = ButtonUtil::BigYellow, .id = 70},
                    LinkManager::toVirtual));
        put(makeLinkText(getString("love_txt3"), [] { JSUtil::openURL(setting("charity_url")); }), {400, 450});
    }
    void addTab(const std::string& word, double left) {
        _tabs.add(tab({.at = {left, 46},
                       .background = "QQLoveActive_tabBtn_defaul",
                       .selected = "QQLoveActive_tabBtn_click",
                       .word = word + "_defaul",
                       .selectedWord = word + "_click"}));
    }
    // The canvas that is hidden is emptied, so that old figures do not appear when its tab is
    // chosen again and the answer is still on its way.
    void showTab(int kind) {
        _all->visible = kind == Charity::ALL;
        _own->visible = kind == Charity::OWN;
        (kind == Charity::ALL ? _own : _all)->clear();
        send(Charity{.kind = kind});
    }

    TabGroup<> _tabs;
    Ref<LoveCanvas> _all, _own;
};
const PanelEntry<QQLoveActivePanel> entry{"qqLoveActivePanel", 264};
const OpenOnReply<&QQLoveActivePanel::update> onState;
const ReplyTo<&QQLoveActivePanel::getPrizeSuccess> onPrize;

}  // namespace
