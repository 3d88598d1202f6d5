#pragma once
#include "data/exchange.h"
#include "ui/panel/common/prizeItem.h"

struct Token {                 // what a shop is paid with
    std::string picture, tip;  // the tip is its name, in markup
    int held = 0;
};
struct ExchangeOffer {
    ExchangeTempData row;
    Token token;
    int exchanged = 0;  // so far; counts where the row has a limit
};

// An offer of a token shop. Its button asks with the price, then calls; it is off while tokens or limit forbid it.
class ExchangeItem final : public View {
public:
    using Exchange = std::function<void(const ExchangeTempData&)>;  // sends the shop's own request, for one
    static constexpr double WIDTH = 114, HEIGHT = 172;

    explicit ExchangeItem(Exchange);
    void update(const ExchangeOffer&);
    void clear();

private:
    ExchangeTempData _row;
    std::string _tokenName;
    Ref<PrizeItem> _goods;
    Ref<Image> _token;
    Ref<GameTextField> _price, _limit;
    Ref<Button> _button;
};
