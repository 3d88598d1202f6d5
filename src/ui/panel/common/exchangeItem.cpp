/*
 * Shows one offer of goods for tokens and lets the player take it after a question. update keeps
 * the row and the token's name, and the button builds its question from them; the callback runs
 * once that is confirmed.
 */
#include "ui/panel/common/exchangeItem.h"

#include "com/zolt/resource/expectedSize.h"
#include "ui/kit/ask.h"
#include "util/bagItem.h"

ExchangeItem::ExchangeItem(Exchange exchange) {
    expectSize("common_exchangeBg", WIDTH, HEIGHT);
    picture("common_exchangeBg");
    _goods = put(make<PrizeItem>(), {0, 6});
    _goods->x = (WIDTH - _goods->width()) / 2;
    _token = picture("", {8, 111});
    _price = text({.at = {32, 113}, .width = 70});
    _limit = text({.at = {WIDTH - 56, 114}, .width = 50, .size = 11, .align = "right"});
    _button = button({.word = "common_wordExchange"}, [this, exchange = std::move(exchange)] {
        const BagItemVo goods = EquipUtil::getBagItemVo(_row.exchangeObj);
        confirmThen(lifeAround(*this),
                    substitute("Dùng {0} {1} đổi {2} x{3}?", {_row.needObj.itemNum, _tokenName, goods.name, goods.num}),
                    [exchange, row = _row] { exchange(row); });
    });
    _button->moveTo({(WIDTH - _button->width()) / 2, HEIGHT - _button->height() - 5});
    clear();
}

void ExchangeItem::update(const ExchangeOffer& offer) {
    _row = offer.row;
    // Without a tip the token is named after the needed item.
    _tokenName = offer.token.tip.empty() ? EquipUtil::getBagItemVo(_row.needObj).name : offer.token.tip;
    const bool affordable = offer.token.held >= _row.needObj.itemNum;
    const bool limited = _row.changeMax > 0;
    _goods->update(_row.exchangeObj);
    _token->show(offer.token.picture);
    // Back to full size before measuring, or the last token's scale would distort the height. A
    // picture 44 high is then halved to 22.
    _token->scale(1);
    if (_token->height() > 22) _token->scale(22 / _token->height());
    tooltip(*_token, offer.token.tip);
    _price->myHtmlText((affordable ? Ink::plain : Ink::lacking)(std::to_string(_row.needObj.itemNum)));
    _limit->text(limited ? substitute("{0}/{1}", {offer.exchanged, _row.changeMax}) : "");
    // A changeMax of 0 means no limit. With 5, the button goes off once 5 have been exchanged,
    // however many tokens are held.
    _button->enable(affordable && (!limited || offer.exchanged < _row.changeMax));
}

void ExchangeItem::clear() {
    _goods->clear();
    _token->show("");
    tooltip(*_token, "");
    _price->text("");
    _limit->text("");
    _button->enable(false);
}
