#pragma once
#include "manager/link/link.h"

// What comes unasked takes the player out of no fight, nor out of a game that he has paid for.
void whenFree(Life&, const Call&);  // at once, or as soon as he is in none: for a match that has been found
void occupy(Life& game);            // a window says so of its game, which lasts until that ends; scenes are known

// A window that the server offers unasked waits its turn, until he looks at no other. It stays until he has closed it
// himself: if a battle takes its place, it comes again.
//     offer(LinkManager::toQQBondPanel, coupon.num);
void offer(uint32_t panelId, const Call& open);
void offer(const Link& way, const auto&... data) {
    offer(way.panel, [=] { way(data...); });
}
template <class... Data>
void offer(const LinkWith<Data...>& way, const auto&... data) {
    offer(way.link.panel, [=] { way(data...); });
}
bool isOffered(uint32_t panelId);
void endOffer(uint32_t panelId);
