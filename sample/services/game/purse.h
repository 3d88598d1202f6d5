#pragma once
#include "../game.h"
#include "data/row.h"
#include "net/message/purse.h"

// Kinds of things, and the currencies among them.
inline constexpr int32_t CURRENCY = Prize::CURRENCY, EQUIPMENT = Prize::EQUIPMENT, ITEM = Prize::ITEM,
                         HERO = Prize::HERO;
enum CurrencyCode : int32_t { SILVER = 1, GOLD, EXPLOIT, EXPERIENCE, ARMY_ORDER, METEOR_GOLD = 9001 };
void addMeteorGold(Player&, int32_t num);  // which legend items cost

// Tells the client what an answer cost him or brought: change<GCAddMessage>(visit, {CURRENCY, SILVER, 300}).
template <class Change>
void change(Visit& visit, const Prize& thing) {
    Change message;
    message.itemType = thing.itemType;
    message.unitId = thing.itemId;
    message.num = Long::of(int64_t{thing.itemNum});
    visit.reply.add(message);
}
