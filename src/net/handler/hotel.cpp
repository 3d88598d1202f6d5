/*
 * Keeps the latest ranks for each task type, replacing the former ones.
 */
#include "globals/superManHotelData.h"
#include "net/reply.h"

namespace {

void takeRanks(const SideHotelRanks& ranks) { SuperManHotelData.rankListData[ranks.taskType] = ranks; }
const OnReply<&takeRanks> onRanks;

}  // namespace
