/*
 * Lays out one gift row and fills it on demand: initData sets the gift, text and claim action and
 * shows the row, then getStatus sets the button's state.
 */
#include "ui/panel/taskActive/getGiftBoxItem.h"

#include "ui/panel/common/festivalParts.h"

GetGiftBoxItem::GetGiftBoxItem(std::string_view buttonSkin) {
    inset({0, 0, WIDTH, HEIGHT});
    _gift = put(Festival::smallCell(0.6), {6, 2});
    _text = text({.at = {74, 0}, .width = 280, .leading = 2});
    ClaimLook look = Festival::CLAIM;
    look.background = buttonSkin;
    // The button calls whatever _take holds when pressed, so a refilled row runs its newest
    // action.
    _claim = put(make<ClaimButton>(look, [this] { _take(); }), {360, 15});
    clear();
}

void GetGiftBoxItem::initData(int giftId, std::string_view html, Call claim) {
    _take = std::move(claim);
    _gift->update(Festival::giftBox(giftId));
    _text->myHtmlText(Ink::gold(_gift->data()->name) + (html.empty() ? "" : "<br>") + std::string(html));
    // Centres the text on the row: a height of 20 gives (62 - 20) / 2 = 21.
    _text->y = (HEIGHT - _text->height()) / 2;
    _claim->state(ClaimState::NOT_YET);
    visible = true;
}

void GetGiftBoxItem::getStatus(ClaimState status) { _claim->state(status); }
