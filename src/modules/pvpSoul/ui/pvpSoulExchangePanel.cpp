/*
 * Lists the trades of a fixed table and has the server carry them out. On opening, the panel asks
 * what the player holds; update() joins that answer with the table's rows into Offers, and a cell
 * shows one Offer and sends its row id when pressed. The answer to a trade is matched to its row
 * through the request, so the gain is read from the table, and refresh() then sees to the counts.
 */
#include "data/pvpSoul.h"
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/common/rewards.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

struct Offer {
    SoulExchangeTemplateData row;
    // How many of the needed item the player has; 0 when the answer does not list it.
    int held = 0;
};

class PvpSoulExchangeItem final : public View {
public:
    PvpSoulExchangeItem() {
        inset({0, 0, 440, 98});
        _need = put(make<PrizeItem>(), {12, 1});
        _held = text({.at = {100, 40}, .width = 120, .size = 13, .align = "center"});
        _gain = put(make<PrizeItem>(), {224, 1});
        // _row is read at the press, so a cell refilled with another offer sends that offer's id.
        _exchange = button({.at = {340, 34}, .label = "Đổi"}, [this] { send(CG_PvpSoul_ExchangeMessage{_row}); });
    }
    void update(const Offer& offer) {
        _row = offer.row.id;
        _need->update(offer.row.need);
        _gain->update(offer.row.gain);
        _held->myHtmlText(haveNeed(offer.held, offer.row.need.itemNum) + "  →");
        // Exactly the needed number is enough: 5 of 5 enables the button, 4 of 5 does not.
        _exchange->enable(offer.held >= offer.row.need.itemNum);
    }

private:
    int _row = 0;
    Ref<PrizeItem> _need, _gain;
    Ref<GameTextField> _held;
    Ref<Button> _exchange;
};

// Gems for what is left of others.
class PvpSoulExchangePanel final : public BasePanel {
public:
    PvpSoulExchangePanel()
        : BasePanel({.panelId = 704,
                     .isMask = true,
                     .size = {490, 310},
                     .picture = "PvpSoulGem_exchangebg",
                     .title = "PvpSoulGem_title2",
                     .close = SoulPanels::CLOSE}) {}

    void ask() override { send(CG_PvpSoul_ExchangeOpenMessage{}); }
    void update(const GC_PvpSoul_ExchangeOpenMessage& held) {
        std::vector<Offer> offers;
        for (const auto& row : pvpSoulExchangeData()) {
            // Type and id must both agree; the id alone could pick an item of another type.
            const auto have = std::ranges::find_if(held.list, [&](const Prize& one) {
                return one.itemType == row.need.itemType && one.itemId == row.need.itemId;
            });
            offers.push_back({row, have == held.list.end() ? 0 : have->itemNum});
        }
        _rows->show(offers, Refill::samePage);
    }
    void exchanged(const GC_PvpSoul_ExchangeMessage&, const CG_PvpSoul_ExchangeMessage& asked) {
        const auto row = std::ranges::find(pvpSoulExchangeData(), asked.row, &SoulExchangeTemplateData::id);
        // An id that the table lacks shows no reward, but the panel is refreshed all the same.
        if (row != pvpSoulExchangeData().end()) showRewards({row->gain});
        refresh();
    }
    void clear() override { _rows->show(std::vector<Offer>()); }

private:
    void initChildUI() override {
        _rows = put(make<PagedCells<PvpSoulExchangeItem>>(
                        CellGrid{.rows = 2, .step = {0, 100}, .pager = Point{172, 212}, .leastPages = 0}),
                    {25, 50});
    }
    Ref<PagedCells<PvpSoulExchangeItem>> _rows;
};
const PanelEntry<PvpSoulExchangePanel> entry{"pvpSoulExchangePanel"};
const ReplyTo<&PvpSoulExchangePanel::update> onHeld;
const ReplyTo<&PvpSoulExchangePanel::exchanged> onExchange;

}  // namespace
