#pragma once
#include <optional>
#include <vector>

#include "data/row.h"
#include "vo/bagItemVo.h"

// What a prize, price or cost names, ready to be shown. The kind of a prize says which table describes it; an unknown
// kind or code gives an item without name and picture.
namespace EquipUtil {

BagItemVo getBagItemVo(const Prize&, int times = 1);
PropVo getPropVo(int code);  // with what only items have

std::vector<BagItemVo> parseArr(const std::vector<Prize>&);                   // each at its place
std::vector<BagItemVo> parseGift(int giftId);                                 // what a gift box may hold
std::vector<BagItemVo> parsePoker(int pokerId);                               // every card of a set
std::optional<BagItemVo> getPokerItem(int pokerId, int slot, int times = 1);  // slots count from 1

}  // namespace EquipUtil
