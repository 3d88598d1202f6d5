/*
 * Race tokens are exchanged for goods here. The window keeps how often each row was already taken
 * and rebuilds its offers from that and the token balance whenever the server reports either a
 * full state or a finished purchase.
 */
#include "data/horseRace.h"
#include "net/message/horseRace.h"
#include "ui/kit/window.h"
#include "ui/panel/common/tokenShop.h"
#include "ui/panel/horseSystem/gambleHorse/raceWindows.h"
#include "util/horseUtil.h"

namespace {

class GambleHorseExchangePanel final : public RaceSidePanel {
public:
    GambleHorseExchangePanel()
        : RaceSidePanel(
              {.panelId = 200, .size = {670, 505}, .picture = "panel_bg", .title = "arenaExchange_titleLabel"},
              atOnce) {}

    // The message is the complete state, so old counts go first; a row it does not name falls back
    // to 0.
    void updata(const GC_HR_SilverMessage& state) {
        _exchanged.clear();
        for (const auto& one : state.exchanged) _exchanged[one.row] = one.count;
        showOffers(state.tokens);
    }
    void buySucc(const GC_HR_ExchangeMessage& bought) {
        AutoTip::claimed();
        // The reply brings the new count of one row, so it replaces that entry and leaves the
        // others as they were.
        _exchanged[bought.row] = bought.count;
        showOffers(bought.tokens);
        HorseUtil::askAnew();  // the ranch beneath counts its ropes
    }
    void clear() override {
        _exchanged.clear();
        _shop->show(std::vector<ExchangeOffer>{}, Refill::firstPage);
    }

private:
    void initChildUI() override {
        picture("gambleHorse_exchangeToken", {32, 42});
        // Buying only sends the row id. Counts and tokens on screen change when the reply reaches
        // buySucc.
        _shop =
            put(make<TokenShop>([](const ExchangeTempData& row) { send(CG_HR_ExchangeMessage{row.id}); }), {25, 72});
    }
    void showOffers(int tokens) {
        const Token token{"gambleHorse_horseToken", Ink::gold(getString("gambleHorse_token")), tokens};
        std::vector<ExchangeOffer> offers;
        // Looking up a row that was never exchanged creates its entry with 0, which is the count
        // wanted.
        for (const auto& row : gambleHorseExchangeData()) offers.push_back({row, token, _exchanged[row.id]});
        _shop->show(offers);
        _shop->showHeld(token);
    }

    std::map<int, int> _exchanged;  // by row
    Ref<TokenShop> _shop;
};
const PanelEntry<GambleHorseExchangePanel> entry{"gambleHorseExchangePanel"};
const ReplyTo<&GambleHorseExchangePanel::updata> onTokens;
const ReplyTo<&GambleHorseExchangePanel::buySucc> onExchanged;

}  // namespace
