/*
 * Shows up to seven recharge tiers in a row and, below them, the rewards of the selected one. Each
 * state message is copied into _state, and showTiers redraws cells, bar and button from that copy
 * before it selects a tier. select then rebuilds _details and copies the tier into _selected,
 * which decides what press does: claim a ready tier or lead to the payment. A successful claim
 * alters the copy and redraws, with no new request.
 */
#include "data/continueRecharge.h"
#include "manager/link/platform.h"
#include "net/message/recharge.h"
#include "runtime/html.h"
#include "ui/component/bar.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"

namespace {

using Tier = GC_MoreRecharge_InfoMessage::Tier;

class ContinueRechargeItem final : public View {
public:
    explicit ContinueRechargeItem(std::function<void(size_t place)> chosen) {
        _box = picture("continueRecharge_boxIcon", {8, 0}, {54, 54});
        _need = text({.at = {-10, 56}, .width = 90, .color = Ink::gold, .bold = true, .align = "center"});
        handCursor = true;
        mouseChildren = false;
        onClick([this, chosen = std::move(chosen)] { chosen(_place); });
    }
    void update(const Tier& tier, int place) {
        const auto* const row = continueRechargeData().find(tier.rechargeId);
        _place = size_t(place);
        _need->mytext(row ? std::to_string(row->needNum) : "");
        // A cell can be updated again with another status, so the normal colour comes first;
        // otherwise the box would keep its earlier tint.
        ColorUtil::setNomalColor(*_box);
        if (tier.status == Tier::TAKEN) ColorUtil::setBlackColor(*_box);
        if (tier.status < Tier::READY) ColorUtil::setHalfColor(*_box, 0.7);
    }
    void selected(bool on) { ColorUtil::ringIf(on, *_box, Ink::gold, 8, 8); }

private:
    size_t _place = 0;
    Ref<Image> _box;
    Ref<GameTextField> _need;
};

// Tiers of gold bought in all. One button leads to the payment, or takes the selected tier's gift.
class ContinueRechargePanel final : public BasePanel {
public:
    ContinueRechargePanel()
        : BasePanel({.panelId = 332,
                     .isMask = true,
                     .size = {800, 450},
                     .picture = "continueRecharge_bg",
                     .title = "continueRecharge_title"}) {}

    void update(const GC_MoreRecharge_InfoMessage& state) {
        _state = state;
        // select uses a tier's place as the index of its cell, and there is a single row of TIERS
        // cells, so a longer list must be cut.
        if (_state.tiers.size() > TIERS) _state.tiers.resize(TIERS);
        _total->myHtmlText(substitute(getString("continueRecharge_total"), {state.recharged}));
        // The end is inserted into HTML text, so its own special characters must be escaped to
        // show as they are.
        _end->myHtmlText(substitute(getString("continueRecharge_over"), {escapeHtml(state.end)}));
        showTiers();
    }
    // Marks the tier as taken in the local copy; the redraw then moves the selection to the first
    // ready tier, if there is one. An id that is not in the list changes no tier.
    void getAwardSucc(const GC_MoreRecharge_AwardMessage& taken) {
        AutoTip::claimed();
        const auto tier = std::ranges::find(_state.tiers, taken.rechargeId, &Tier::rechargeId);
        if (tier != _state.tiers.end()) tier->status = Tier::TAKEN;
        showTiers();
    }

    void clear() override {
        _state = {};
        _total->mytext("");
        _end->mytext("");
        showTiers();
    }

private:
    void initChildUI() override {
        _total = text({.at = {40, 48}, .color = Ink::gold, .size = 13});
        _end = text({.at = {440, 48}, .width = 320, .align = "right"});
        _bar = put(make<Bar>("continueRecharge_bar", "continueRecharge_barBg"), {72, 168});
        _cells = put(make<PagedCells<ContinueRechargeItem>>(
                         CellGrid{.columns = TIERS, .step = {112, 0}},
                         [this] { return make<ContinueRechargeItem>([this](size_t place) { select(place); }); }),
                     {30, 85});
        inset({30, 208, 740, 122});
        _details = put(make<View>(), {});
        _button = button({{0, 385}, "continueRecharge_charge", ButtonUtil::BigActBtn}, [this] { press(); });
        centreAcross(*_button);
    }

    void showTiers() {
        constexpr int STEPS = 6;
        const auto& tiers = _state.tiers;
        _cells->show(tiers);
        _details->removeChildren();
        _button->enable(false);
        _bar->update(0, STEPS);
        // select needs a tier to index, so an empty list ends here with the button disabled and
        // the bar at 0.
        if (tiers.empty()) return;
        if (tiers.front().status == Tier::BELOW) return select(0);
        // Gives the size of the list when no tier has the status, which the comparisons below rely
        // on.
        const auto first = [&](int status) {
            return size_t(std::ranges::find(tiers, status, &Tier::status) - tiers.begin());
        };
        const size_t ready = first(Tier::READY), underWay = first(Tier::UNDER_WAY);
        // Seven tiers have six gaps between them, so the index of the tier under way is the filled
        // length. For TAKEN, READY, UNDER_WAY the bar shows 2 of 6 and place 1, the ready one, is
        // selected. With none under way the bar is full.
        _bar->update(underWay < tiers.size() ? double(underWay) : STEPS, STEPS);
        // With no tier ready or under way, underWay equals the size, and the minimum turns that
        // into the last place.
        select(ready < tiers.size() ? ready : std::min(underWay, tiers.size() - 1));
    }

    void select(size_t place) {
        _selected = _state.tiers[place];
        for (size_t i = 0; i < _cells->cells.size(); ++i) _cells->cells[i]->selected(i == place);
        const auto* const row = continueRechargeData().find(_selected.rechargeId);
        const int status = _selected.status;
        _button->setIcon2(status == Tier::TAKEN   ? "continueRecharge_hadGet"
                          : status == Tier::READY ? "continueRecharge_get"
                                                  : "continueRecharge_charge");
        // A tier not yet reached keeps the button enabled, since it then leads to the payment.
        _button->enable(row && status != Tier::TAKEN);

        // Everything below goes into _details, so the parts of the previous tier must be removed
        // first or they would pile up.
        _details->removeChildren();
        _details->picture("continueRecharge_marker", {_cells->x + _cells->cells[place]->x + 23, 190});
        if (!row) return;
        showRewards(*row);
        if (status == Tier::TAKEN)
            centreAcross(*_details->picture("continueRecharge_stamp", {0, 342}));
        else if (status == Tier::READY)
            centreAcross(*_details->picture("continueRecharge_desc2", {0, 342}));
        else
            showWhatIsMissing(*row);
    }

    void showRewards(const ContinueRechargeTemplateData& row) {
        const CellKeys keys{"continueRecharge_itemBg", "continueRecharge_itemBg"};
        const auto rewards =
            _details->put(make<RewardRow>(RewardLook{.step = {99, 0}, .centred = true, .keys = keys, .room = 740}),
                          {frameWidth() / 2, 220});
        rewards->showGift(row.itemId);
        if (_selected.status == Tier::TAKEN) return;
        for (const auto& cell : rewards->cells) {
            const auto glow = cell->clip({"ItemEffect", "FirstChargeNew"});
            // The glow belongs to the cell's look and must not take the mouse events meant for the
            // cell.
            glow->mouseEnabled = glow->mouseChildren = false;
        }
    }

    // The gap is filled with what is still to be bought: 500 needed and 320 recharged give 180.
    // The row with id 1 has a fixed picture there instead, 30 further left.
    void showWhatIsMissing(const ContinueRechargeTemplateData& row) {
        constexpr Point WORDS{150, 342}, MISSING{290, 346}, WORTH{600, 346};  // the sentence leaves gaps for both
        const bool isFirst = row.id == 1;
        _details->picture(isFirst ? "continueRecharge_desc0" : "continueRecharge_desc1", WORDS);
        if (isFirst)
            _details->picture("continueRecharge_1", MISSING - Point{30, 0});
        else
            _details->put(make<DigitSlot>(NumUtil::STYLE, DigitSlot::Align::middle), MISSING)
                ->show(row.needNum - _state.recharged);
        _details->put(make<DigitSlot>(), WORTH)->show(row.totalNum);
    }

    void press() const {
        if (_selected.status != Tier::READY) return LinkManager::toVirtual();
        send(CG_MoreRecharge_AwardMessage{.actId = _state.actId, .rechargeId = _selected.rechargeId});
    }

    static constexpr int TIERS = 7;
    GC_MoreRecharge_InfoMessage _state;
    Tier _selected;
    Ref<GameTextField> _total, _end;
    Ref<Bar> _bar;
    Ref<PagedCells<ContinueRechargeItem>> _cells;
    Ref<View> _details;
    Ref<Button> _button;
};
constexpr int CONTINUOUS_RECHARGE = 298;
const PanelEntry<ContinueRechargePanel> entry{"continueRechargePanel", CONTINUOUS_RECHARGE};
const OpenOnReply<&ContinueRechargePanel::update> onState;
const ReplyTo<&ContinueRechargePanel::getAwardSucc> onClaimed;

}  // namespace
