/*
 * Shows tiers of recharge with their prizes, and cards and a charm that work with points. The
 * server's list is the one source: update copies it into _itemList and redraws the bars, icons and
 * counts from it. A click on an icon goes to select, which claims a ready tier and then shows its
 * prizes through showTier. Replies to a claim or to the use of a card make changed ask for the
 * list again, so statuses and points are not reckoned here.
 */
#include "data/globalDes.h"
#include "manager/link/platform.h"
#include "net/message/recharge.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using Tier = GC_RechargeStandard_ListMessage::Tier;
using Use = CG_RechargeStandard_ItemMessage;

// Kept as text because they are just put into sentences, not calculated with.
struct CardTerms {
    std::string points, gold;
};
// Reads a card's terms from one text split at the bar: "300|100" gives 300 points and 100 gold.
// The resize guarantees two parts, so a missing row or a short text yields empty strings instead
// of a read past the end.
CardTerms termsOf(int card) {
    const auto* const row = globalDes().find(Use::FIRST_CARD_TEXT + card);
    auto numbers = splitText(row ? row->des2 : "", "|");
    numbers.resize(2);
    return {numbers[0], numbers[1]};
}

class TierIcon final : public View {
public:
    explicit TierIcon(std::function<void(int aid)> chosen) {
        _box = picture("Recharge_giftIcon", {}, {48, 48});
        _mark = picture("Recharge_received", {-2, 16});
        _need = text({.at = {-12, -20}, .width = 72, .color = Ink::gold, .size = 11, .align = "center"});
        handCursor = true;
        // Clicks on the pictures or the number count as clicks on the icon itself.
        mouseChildren = false;
        // The icon is reused for other tiers, so the aid is read at the click and not fixed when
        // the icon is made.
        onClick([this, chosen = std::move(chosen)] { chosen(_aid); });
    }
    void update(const Tier& tier) {
        _aid = tier.aid;
        _need->mytext(std::to_string(tier.num));
        // Grey means not reached, a gold ring ready to claim, and the mark already taken.
        ColorUtil::greyIf(tier.status == ClaimState::NOT_YET, *_box);
        ColorUtil::ringIf(tier.status.isReady(), *_box, Ink::gold, 8, 8);
        _mark->visible = tier.status.isTaken();
    }

private:
    int _aid = 0;
    Ref<Image> _box, _mark;
    Ref<GameTextField> _need;
};

// Tiers of recharge, and gold cards for the points that recharging brings.
class RechargePanel final : public BasePanel {
public:
    RechargePanel()
        : BasePanel({.panelId = 573,
                     .isMask = true,
                     .size = {740, 560},
                     .picture = "Recharge_bg",
                     .title = "Recharge_title"}) {}

    void update(const GC_RechargeStandard_ListMessage& state) {
        _itemList = state.tiers;
        // There is one icon per tier and showTier looks up the icon by the tier's place, so more
        // tiers than icons must not get in.
        if (_itemList.size() > TIERS) _itemList.resize(TIERS);
        _period->mytext(periodText(state.start, state.end, " - ", DateForm::withoutYear));
        _recharged->myHtmlText(labelValueHtml("Đã nạp: ", state.recharged));
        _points->update(state.points, MOST_POINTS);
        _points->text(substitute("{0}/{1}", {state.points, MOST_POINTS}));
        for (size_t card = 0; card < _cards.size(); ++card)
            _cards[card]->mytext(card < state.cards.size() ? std::to_string(state.cards[card]) : "");

        // The last tier's amount is the full length of the bar, and the search below takes the
        // first tier above the sum. Both need the tiers in rising order.
        _progress->update(state.recharged, _itemList.empty() ? 0 : _itemList.back().num);
        _icons->show(_itemList);
        const auto next = std::ranges::find_if(_itemList, [&](const Tier& tier) { return tier.num > state.recharged; });
        // With tiers of 100, 500 and 1000 and 300 recharged, 200 is missing. Past the last tier it
        // says 0.
        _missing->myHtmlText(
            labelValueHtml("Mốc sau còn thiếu: ", next == _itemList.end() ? 0 : next->num - state.recharged));
        // Without tiers front() has nothing to give, and size() - 1 would wrap round to a huge
        // number.
        if (_itemList.empty()) return;
        // The visible arrow stands for an earlier selection. That place is then kept, cut to the
        // list: place 6 of a list of five becomes 4. The first list goes through select instead,
        // which also claims the first tier if it is ready; showTier does not claim.
        if (_arrow->visible)
            showTier(std::min(_chosen, _itemList.size() - 1));  // another event has others
        else
            select(_itemList.front().aid);
    }
    // One body for both replies, whose content is not read. A claim or a used card can alter
    // several values at once, so the whole list is fetched.
    template <class Reply>
    void changed(const Reply&) {
        AutoTip::claimed();
        send(CG_RechargeStandard_ListMessage{});
    }

private:
    void initChildUI() override {
        _period = text({.at = {0, 38}, .width = frameWidth(), .color = Ink::gold, .align = "center"});
        addCards();
        addTiers();
        text({.at = {30, 492}, .width = 680, .color = Ink::faint, .size = 11, .leading = 2})
            ->mytext(
                "1、活动期间充值达到对应档次即可领取达标大礼，同时还可以获得特惠积分。\n"
                "2、特惠积分达到折扣金币卡使用条件后即可使用折扣金币卡参与充值！使用对应金币卡之后，特惠积分自动扣除对"
                "应的分数值！");
    }

    void addCards() {
        inset({25, 62, 690, 190});
        text({.at = {40, 70}, .color = Ink::label})->mytext("Điểm ưu đãi");
        _points = put(make<Bar>("Recharge_pointBar", "Recharge_pointBarBg"), {135, 72});
        _points->update(1, 1);
        button({.at = {590, 66}, .id = 5, .label = "Bùa may mắn"}, [this] {
            confirmThen<AlertNew>(shown, "您将使用幸运符增加特惠积分，若特惠积分额度不足，则只可使用对应数量。",
                                  Use{.code = Use::CHARM});
        });
        // The position in _cards is the position in the message's counts. Card buttons take the
        // ids from 1 on, and 4 and 5 belong to other buttons, so a fourth card would need those
        // moved.
        for (int card = 0; card < Use::CARDS; ++card) {
            const double left = 85 + card * 210.0;
            _cards.push_back(
                text({.at = {left, 102}, .width = 150, .color = Ink::gold, .bold = true, .align = "center"}));
            picture(substitute("Recharge_card{0}", {card + 1}), {left, 124}, {150, 64});
            text({.at = {left, 190}, .width = 150, .align = "center"})->mytext("(需" + termsOf(card).points + "积分)");
            button({.at = {left + 33, 214}, .id = uint32_t(card + 1), .label = "Dùng"},
                   [this, card] { useCard(card); });
        }
    }
    void useCard(int card) {
        // Indexed by card, so it needs an entry for each of Use::CARDS. Card 1 asks about a 500
        // card and sends FIRST_CARD + 1.
        constexpr int WORTH[]{100, 500, 1000};
        const CardTerms terms = termsOf(card);
        confirmThen<AlertNew>(
            shown,
            substitute("您将使用 1 张{0}金币充值券，可以完成{1}金币充值，同时消耗{2}点特惠积分。是否确认充值？",
                       {WORTH[card], terms.gold, terms.points}),
            Use{.code = Use::FIRST_CARD + card});
    }

    void addTiers() {
        inset({25, 260, 690, 226});
        // The icons need a callback to this panel, so the grid is given a function that makes
        // them.
        _icons = put(make<PagedCells<TierIcon>>(CellGrid{.columns = TIERS, .step = {84, 0}},
                                                [this] { return make<TierIcon>([this](int aid) { select(aid); }); }),
                     {52, 286});
        _progress = put(make<Bar>("Recharge_tierBar", "Recharge_tierBarBg"), {45, 340});
        _progress->update(1, 1);
        _arrow = picture("Recharge_arrow", {0, 356});
        _arrow->visible = false;
        _prizes = put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 6, .step = {84, 0}},
                                                  [] {
                                                      const auto cell = make<PrizeItem>();
                                                      // Set when the cell is made, so it holds for
                                                      // whatever prizes the cell shows later.
                                                      cell->setIconScale(0.7);
                                                      return cell;
                                                  }),
                      {40, 382});
        _tierNeed = text({.at = {560, 376}});
        _recharged = text({.at = {560, 398}});
        _missing = text({.at = {560, 420}});
        button({.at = {575, 446}, .id = 4, .label = "Nạp Vàng"}, LinkManager::toVirtual);
    }

    // Icons know a tier by its aid, and an aid no longer in the list is ignored. The prizes are
    // shown without waiting for the claim's reply; the icon keeps its state until the new list
    // comes.
    void select(int aid) {
        const auto tier = std::ranges::find(_itemList, aid, &Tier::aid);
        if (tier == _itemList.end()) return;
        if (tier->status.isReady()) send(CG_RechargeStandard_RewardMessage{.aid = aid});
        showTier(size_t(tier - _itemList.begin()));
    }
    // The place must lie within both the tiers and the icons. update sees to that with its cut to
    // TIERS, and select by searching the list.
    void showTier(size_t place) {
        _chosen = place;
        _arrow->visible = true;
        // The cell's x counts from the row of icons, so the row's own x is added. For a cell at
        // 168 the arrow goes to 52 + 168 + 8 = 228.
        _arrow->x = _icons->x + _icons->cells[place]->x + 8;
        _tierNeed->myHtmlText(labelValueHtml("Mốc nạp: ", _itemList[place].num));
        _prizes->show(EquipUtil::parseGift(_itemList[place].giftId));
    }

    static constexpr int TIERS = 8, MOST_POINTS = 5000;
    std::vector<Tier> _itemList;
    // A place in _itemList, not an aid, so after a new list it can stand for a different tier.
    size_t _chosen = 0;
    std::vector<Ref<GameTextField>> _cards;
    Ref<GameTextField> _period, _tierNeed, _recharged, _missing;
    Ref<Bar> _points, _progress;
    Ref<PagedCells<TierIcon>> _icons;
    Ref<PagedCells<PrizeItem>> _prizes;
    Ref<Image> _arrow;  // shows from the first selection on
};
const PanelEntry<RechargePanel> entry{"rechargePanel"};
const ReplyTo<&RechargePanel::update> onState;
const ReplyTo<&RechargePanel::changed<GC_RechargeStandard_RewardMessage>> onClaimed;
const ReplyTo<&RechargePanel::changed<GC_RechargeStandard_ItemMessage>> onUsed;

}  // namespace
