/*
 * Lays out a paged grid of offers above a line with the tokens held. The show() for rows pairs
 * each row with the same token, passes the offers on and fills that line. The show() for finished
 * offers leaves the line alone, so its caller has to use showHeld() too.
 */
#include "ui/panel/common/tokenShop.h"

#include "ui/factory/panelBgFactory.h"

TokenShop::TokenShop(const ExchangeItem::Exchange& exchange) {
    constexpr double FRAME = 376;
    stretched("panel_brown_bg", {12, 12, 13, 13}, {0, 0, WIDTH, FRAME});
    stretched("arenaRank_bg_3", {12, 12, 13, 13}, {0, 0, WIDTH, FRAME});
    put(PanelBgFactory::getBgDecorate(WIDTH, FRAME), {});
    // Five columns of 120 from x = 12 end at 612, within the WIDTH of 619. The lambda holds
    // exchange by reference and may run only while that argument lives.
    _cells = put(
        make<PagedCells<ExchangeItem>>(CellGrid{.columns = 5, .rows = 2, .step = {120, 180}, .pager = Point{238, 372}},
                                       [&exchange] { return make<ExchangeItem>(exchange); }),
        {12, 12});
    // Its right edge is at 369 + 215 = 584, 5 short of the token's picture at 589.
    _held = text({.at = {WIDTH - 250, FRAME + 10}, .width = 215, .bold = true, .align = "right"});
    _token = picture("", {WIDTH - 30, FRAME + 6});
}

void TokenShop::show(const std::vector<ExchangeTempData>& rows, const Token& token, Refill refill) {
    std::vector<ExchangeOffer> offers;
    for (const auto& row : rows) offers.push_back({row, token});
    show(std::move(offers), refill);
    showHeld(token);
}

void TokenShop::show(std::vector<ExchangeOffer> offers, Refill refill) { _cells->show(std::move(offers), refill); }

void TokenShop::showHeld(const Token& token, std::string_view html) {
    _held->myHtmlText(html.empty() ? substitute(getString("arena_lastToken"), {token.held}) : html);
    _token->show(token.picture);
    tooltip(*_token, token.tip);
}
