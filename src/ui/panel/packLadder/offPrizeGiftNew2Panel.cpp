/*
 * Offers up to three packs in columns, of which just one can be taken at a time. The request names
 * its kind, and update drops replies to other kinds, sorts the packs by price and builds the
 * columns anew. The count in the reply decides which button works. Taking a pack sends a claim for
 * the first column or a purchase for the others and then closes the panel.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"
#include "ui/panel/packLadder/ladderPeriod.h"
#include "util/bagItem.h"

namespace {

using Ask = CG_Get_Buy_Next_InfoMessage;
using Pack = GC_Get_Buy_Next_InfoMessage::Pack;

// A ladder of three stacks side by side, of which the first is free.
class OffPrizeGiftNew2Panel final : public BasePanel {
public:
    OffPrizeGiftNew2Panel()
        : BasePanel({.panelId = 506,
                     .isMask = true,
                     .size = {710, 420},
                     .picture = "offPriceGiftNew2_bg",
                     .title = "offPriceGiftNew2_title",
                     .close = {"offPriceGiftNew2_closeBtn"}}) {}

    void ask() override { send(Ask{.kind = Ask::FIRST_FREE}); }
    void update(const GC_Get_Buy_Next_InfoMessage& offer, const Ask& asked) {
        // The seven-tier ladder uses the same pair of messages with a default request, so the
        // reply alone doesn't tell whose it is; the request it answers does.
        if (asked.kind != Ask::FIRST_FREE) return;
        auto packs = offer.dataProvider;
        // The columns treat index 0 as the free pack, so the pack with price 0 must come first.
        // Equal prices keep the order of the reply.
        std::ranges::stable_sort(packs, {}, &Pack::price);
        _columns->removeChildren();
        // The bound keeps the index within MIDDLES; packs beyond the third are left out.
        for (size_t tier = 0; tier < std::min(packs.size(), MIDDLES.size()); ++tier)
            addColumn(int(tier), packs[tier], offer.num);
        _period->mytext(ladderPeriod(offer));
    }
    void clear() override { _columns->removeChildren(); }

private:
    void initChildUI() override {
        centreAcross(*picture("offPriceGiftNew2_info", {0, 48}, {520, 30}));
        // Each backing is 176 wide and starts 88 left of its middle, so the first covers 72 to
        // 248.
        for (const double middle : MIDDLES) picture("offPriceGiftNew2_itemBg", {middle - 88, 100}, {176, 255});
        _columns = put(make<View>(), {});
        _period = text({.at = {0, 372}, .width = frameWidth(), .bold = true, .align = "center"});
    }

    // The column's own x is the middle, so its parts are placed about 0: a text 160 wide starts at
    // -80.
    void addColumn(int tier, const Pack& pack, int taken) {
        const auto column = _columns->put(make<View>(), {MIDDLES[size_t(tier)], 0});
        const auto item = EquipUtil::getBagItemVo({pack.freeType, pack.id, pack.freeNum});
        const auto box = column->put(make<View>(), {0, 170});
        for (const auto* const frame : {"offPriceGiftNew_giftBg", "offPriceGiftNew_noselectBg"}) {
            const auto layer = box->picture(frame);
            layer->moveTo({-layer->width() / 2, -layer->height() / 2});
        }
        box->put(make<SWFLoader>(ResourcePath.getPropUrl(item.imgKey)), {-32, -32})->resize(64, 64);
        tooltip(*box, item.des, 180);
        column->text({.at = {-80, 220}, .width = 160, .align = "center"})
            ->mytext(item.name + "*" + std::to_string(pack.freeNum));
        column->text({.at = {-78.5, 268}, .width = 157, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext(pack.price == 0 ? "免费" : substitute("价格：{0}Q点", {pack.price}));

        // With taken at 1, the second column can be bought and the third waits its turn. With 2,
        // the second reads as bought and the third opens; with 3, no button works. The first keeps
        // its word even when it has been claimed.
        const std::string_view word = tier == 0      ? "offPriceGiftNew2_get"
                                      : tier < taken ? "offPriceGiftNew2_hasBuy"
                                                     : "offPriceGiftNew2_buy";
        // The id is copied because pack belongs to a vector that is gone once update returns, long
        // before a click.
        const auto take = column->button({{0, 300}, word, "button2_longBlueBtn"}, [this, tier, shopId = pack.id1] {
            if (tier == 0)
                send(CG_BuyNextInfoAwardMessage{});
            else
                buyShopRow(shopId);
            closePanel();
        });
        take->x = -take->width() / 2;
        take->enable(tier == taken);
    }

    static constexpr std::array<double, 3> MIDDLES{160, 356, 550};
    Ref<View> _columns;
    Ref<GameTextField> _period;
};
constexpr int THREE_TIERS = 368;
const PanelEntry<OffPrizeGiftNew2Panel> entry{"offPrizeGiftNew2Panel", THREE_TIERS};
const ReplyTo<&OffPrizeGiftNew2Panel::update> onOffer;

}  // namespace
