/*
 * Fills the stock of new and veteran lords, and holds the small helpers for stock and chance that
 * the workshops share. Pieces go straight into Stock, while items and materials go through grant.
 * Neither filling function looks at what is already held.
 */
#include "lordEstate.h"

#include "base/clock.h"

void clotheLord(Player& player) {
    auto& stock = player.record<Stock>();
    for (int32_t position = 1; position <= 6; ++position) stock.addPiece(800'000 + position * 100, 1, Stock::ON_LORD);
    // Integer division gives 40, 20 and 13 of materials 1, 2 and 3.
    for (const int32_t code : {1, 2, 3}) grant(player, {{LordPrizeKind::LORD_MATERIAL, code, 40 / code}});
}

void furnishLord(Player& player) {
    auto& stock = player.record<Stock>();
    for (const int32_t code : {18011, 18011, 18011, 18021, 18021, 18032}) stock.addPiece(code);
    stock.addPiece(18021, 200'001);  // two stars

    grant(player, {{ITEM, LordItem::REFINE_STONE, 200}});
    // Counts through the enumerators from 8001 to 8010, so LordItem must keep them without gaps
    // and LAST at the end.
    for (int32_t item = LordItem::JEWEL_STONE; item <= LordItem::LAST; ++item) grant(player, {{ITEM, item, 600}});
    for (const int32_t code : {1, 2, 3, 4}) grant(player, {{LordPrizeKind::PEERLESS_MATERIAL, code, 30}});
    for (const int32_t code : {10910, 10920, 10930, 10940}) grant(player, {{LordPrizeKind::SOUL_STONE, code, 5}});
    for (const int32_t code : {10930, 10940, 10920, 10910, 5002})
        grant(player, {{LordPrizeKind::SPECIAL_MATERIAL, code, 80}});
}

std::vector<Prize> allHeld(Player& player, int32_t kind) {
    std::vector<Prize> held;
    for (const auto& stack : player.record<Stock>().stacks)
        if (stack.itemType == kind) held.push_back({kind, stack.codeId, stack.num});
    return held;
}

bool lucky(int32_t percent) { return randomNumber() * 100 < percent; }
int32_t anyBelow(size_t count) { return int32_t(randomNumber() * double(count)); }
