#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/exchangeItem.h"

// The inside of a token shop's window: ten offers to a page, and beneath them the tokens that are left.
//     _shop = put(make<TokenShop>([](const auto& row) { send(CG_Cross_ExchangeMessage{row.id}); }), {30, 70});
//     _shop->show(rows, {"arenaExchange_token_4", getString("arena_token_4"), reply.tokens});
class TokenShop final : public View {
public:
    static constexpr double WIDTH = 619, HEIGHT = 412;

    explicit TokenShop(const ExchangeItem::Exchange&);
    void show(const std::vector<ExchangeTempData>&, const Token&, Refill = Refill::samePage);
    void show(std::vector<ExchangeOffer>, Refill = Refill::samePage);  // with several tokens or with limits
    void showHeld(const Token&, std::string_view html = {});           // without a text of its own: how many are left
    void firstPage() { _cells->reveal(0); }

private:
    Ref<PagedCells<ExchangeItem>> _cells;
    Ref<Image> _token;
    Ref<GameTextField> _held;
};
