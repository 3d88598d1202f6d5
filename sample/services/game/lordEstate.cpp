#include "lordEstate.h"

#include "base/clock.h"

void clotheLord(Player& player) {
    constexpr int32_t ON_LORD = 4;
    for (int32_t position = 1; position <= 6; ++position) addPiece(player, 800'000 + position * 100, ON_LORD);
    for (const int32_t code : {1, 2, 3}) grant(player, {{LordPrizeKind::LORD_MATERIAL, code, 40 / code}});
}

void furnishLord(Player& player) {
    for (const int32_t code : {18011, 18011, 18011, 18021, 18021, 18032}) addPiece(player, code);
    pieceOf(player, addPiece(player, 18021).id)->lv = 200'001;  // two stars

    grant(player, {{ITEM, LordItem::REFINE_STONE, 200}});
    for (int32_t item = LordItem::JEWEL_STONE; item <= LordItem::LAST; ++item) grant(player, {{ITEM, item, 600}});
    for (const int32_t code : {1, 2, 3, 4}) grant(player, {{LordPrizeKind::PEERLESS_MATERIAL, code, 30}});
    for (const int32_t code : {10910, 10920, 10930, 10940}) grant(player, {{LordPrizeKind::SOUL_STONE, code, 5}});
    for (const int32_t code : {10930, 10940, 10920, 10910, 5002})
        grant(player, {{LordPrizeKind::SPECIAL_MATERIAL, code, 80}});
}

EquipItemBean* pieceOf(Player& player, const Long& id) {
    auto& all = player.record<Stock>().equipment;
    const auto found = std::ranges::find(all, id, &EquipItemBean::id);
    return found == all.end() ? nullptr : &*found;
}

EquipItemBean addPiece(Player& player, int32_t code, int32_t place) {
    auto& stock = player.record<Stock>();
    stock.equipment.push_back(
        {.id = Long::of(int64_t(++stock.lastId)), .code = code, .place = place, .heroId = {}, .lv = 1});
    return stock.equipment.back();
}

void dropPiece(Player& player, Long id) {
    std::erase_if(player.record<Stock>().equipment, [&](const EquipItemBean& piece) { return piece.id == id; });
}

std::vector<Prize> allHeld(Player& player, int32_t kind) {
    std::vector<Prize> held;
    for (const auto& stack : player.record<Stock>().stacks)
        if (stack.itemType == kind) held.push_back({kind, stack.codeId, stack.num});
    return held;
}

bool lucky(int32_t percent) { return randomNumber() * 100 < percent; }
int32_t anyBelow(size_t count) { return int32_t(randomNumber() * double(count)); }
