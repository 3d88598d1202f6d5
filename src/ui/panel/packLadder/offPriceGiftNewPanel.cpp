/*
 * Runs two windows of packs bought in sequence from one class, with a table for each giving its
 * pictures, its positions and the kind of offer it asks for. An answer is turned into sorted tiers
 * for the TierLadder base, which shows them. In the kind that begins with a free pack, place 0 has
 * its own words and its own request; the other places are left to the base.
 */
#include "ui/kit/tierLadder.h"
#include "ui/kit/window.h"
#include "ui/panel/packLadder/ladderPeriod.h"

namespace {

using Ask = CG_Get_Buy_Next_InfoMessage;
using Pack = GC_Get_Buy_Next_InfoMessage::Pack;

// All that differs between the two windows. The kind also decides the sorting and whether place 0
// is free.
struct Ladder {
    uint32_t panelId;
    std::string_view prefix, background, title;
    Ask::Kind kind;
    int tiers;
    double left, step;
};
constexpr Ladder OFF_PRICE{.panelId = 230,
                           .prefix = "offPriceGiftNew_",
                           .background = "offPriceGiftNew_bg",
                           .title = "offPriceGiftNew_title",
                           .kind = Ask::PAID,
                           .tiers = 4,
                           .left = 100,
                           .step = 140};
constexpr Ladder DOUBLE_DISCOUNT{.panelId = 463,
                                 .prefix = "doubleDis_",
                                 .background = "doubleDis_bg",
                                 .title = "doubleDis_title",
                                 .kind = Ask::FIRST_FREE,
                                 .tiers = 5,
                                 .left = 80,
                                 .step = 110};

// Spaces the boxes evenly from the left: 100, 240, 380 and 520 for four tiers at a step of 140,
// and 80, 190, 300, 410 and 520 for five at a step of 110.
LadderLook lookOf(const Ladder& ladder) {
    LadderLook look{.prefix = ladder.prefix, .boxes = {}};
    for (int i = 0; i < ladder.tiers; ++i) look.boxes.push_back({ladder.left + ladder.step * i, 180});
    return look;
}

// Gift packs that are bought one after the other; in the double discount the first is free.
class OffPriceGiftNewPanel final : public TierLadder {
public:
    explicit OffPriceGiftNewPanel(const Ladder& ladder)
        : TierLadder({.panelId = ladder.panelId,
                      .isMask = true,
                      .size = {626, 520},
                      .picture = ladder.background,
                      .title = ladder.title},
                     lookOf(ladder)),
          _ladder(ladder) {}

    void ask() override { send(Ask{.kind = _ladder.kind}); }
    void update(const GC_Get_Buy_Next_InfoMessage& offer, const Ask& asked) {
        // Both windows receive the same type of answer, and only the request tells which of them
        // it is for. Without this test one would show the other's packs.
        if (asked.kind != _ladder.kind) return;
        auto packs = offer.dataProvider;
        // The order decides each pack's place. By price, the cheapest comes to place 0, the one
        // that word() and take() treat as free; otherwise the server's orderId counts. Packs with
        // equal keys keep the order in which they arrived.
        std::ranges::stable_sort(packs, {}, startsFree() ? &Pack::price : &Pack::orderId);
        std::vector<Tier> tiers;
        for (const Pack& pack : packs) tiers.push_back({pack.id, pack.id1, pack.price, pack.worth});
        showTiers(tiers, offer.num);
        _period->mytext(ladderPeriod(offer));
    }
    void clear() override { forget(); }

private:
    bool startsFree() const { return _ladder.kind == Ask::FIRST_FREE; }

    void initChildUI() override {
        _period = text({.at = {0, 60}, .width = frameWidth(), .bold = true, .align = "center"});
        inset({30, 264, 566, 112});
        buildLadder();
        // Runs only in the ladder with a free pack and skips place 0, so its five tiers get the
        // number pictures 2 to 5, each 15 to the right of its box's left edge.
        for (int tier = 1; startsFree() && tier < _ladder.tiers; ++tier)
            picture(symbol(std::to_string(tier + 1)), {_look.boxes[size_t(tier)].x + 15, 110});
    }

    // Only the free place has words of its own, one for before it is taken and one for after.
    std::string word(int place, bool taken) const override {
        return place == 0 && startsFree() ? symbol(taken ? "hasGet" : "get") : TierLadder::word(place, taken);
    }
    void take(int place, const Tier& tier) override {
        // A paid pack goes the base's way. The free one needs no purchase: it sends its own award
        // request and closes the window.
        if (place > 0 || !startsFree()) return TierLadder::take(place, tier);
        send(CG_BuyNextInfoAwardMessage{});
        closePanel();
    }

    const Ladder _ladder;
    Ref<GameTextField> _period;
};
constexpr int OFF_PRICE_ACTIVITY = 257, DOUBLE_DISCOUNT_ACTIVITY = 351;
// Two entries build the same class from different tables, each with its own name and activity.
const PanelEntry<OffPriceGiftNewPanel> offPrice{"offPriceGiftNewPanel", OFF_PRICE_ACTIVITY, OFF_PRICE};
const PanelEntry<OffPriceGiftNewPanel> doubleDiscount{"doubleDisPanel", DOUBLE_DISCOUNT_ACTIVITY, DOUBLE_DISCOUNT};
const ReplyTo<&OffPriceGiftNewPanel::update> onOffer;

// A free function and not a method of the panel, because take() has already closed the window when
// it asks for the free pack.
void tellTaken(const GC_BuyNextInfoAwardMessage&) { AutoTip::claimed(); }
const OnReply<&tellTaken> onFreePack;

}  // namespace
